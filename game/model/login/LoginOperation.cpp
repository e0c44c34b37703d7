/*
 * Reacts to the events of the login sequence that the operation starts when it is prepared.
 * Success and plain failures end the operation, which lets the waiting LoginModel go on. Where a
 * popup leads to the title instead, the handler returns without ending it, so that the caller
 * stays waiting. After a success the keyword filter loads on its own, and can still send the
 * player to the title.
 */
#include "game/model/login/LoginOperation.h"

#include "engine/core/Log.h"
#include "engine/device/Preferences.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/game_lib/KeywordFilter.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/CommonUITools.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/LackOfRoom.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/popup/MaintenancePopupView.h"
#include "partner/PaymentError.h"

namespace Varek::Model::Login {

using HolvetGameLib::PaymentError;

static void TellAndGoToTitle(const std::string& message) { CommonUITools::ShowPopup(message, true); }

// Goes on beside whatever follows the login. Without these words nobody could publish anything.
static Routine LoadKeywordFilter() {
  constexpr int attempts = 3, errorText = 20785;
  // Three attempts with a second before the second and third: left goes 3, 2, 1, and at 0 the loop
  // ends and the popup follows.
  for (int left = attempts; left > 0;) {
    if (left < attempts) co_await Seconds(1);
    // Shared with both callbacks, which hold copies of the pointer; it stays empty until one of
    // them has answered.
    const auto isLoaded = std::make_shared<std::optional<bool>>();
    KeywordFilter::Load([=] { *isLoaded = true; }, [=] { *isLoaded = false; });
    co_await Until([&] { return isLoaded->has_value(); });
    if (**isLoaded) co_return;
    // The countdown happens in this argument, so the loop depends on this line to end.
    Log::Debug("NGワードリトライ: {}", --left);
  }
  TellAndGoToTitle(LocalizationManager::LocalizeBoot(errorText).value_or(""));
}

// Agrees at once, without asking the player.
void LoginOperation::OnGameLibRestrationRequired(const std::function<void()>& confirmed) {
  Log::Debug("onDeviceChangedUser");
  confirmed();
}

void LoginOperation::OnGameLibRestorationSuccess() { Log::Debug("The partner's token was renewed"); }

void LoginOperation::OnGameLibRestorationFailure(int code, const std::string& error) {
  Log::Warning("The partner's token can't be renewed: {} {}", code, error);
  if (code == PaymentError::UPDATE_USER_TOKEN_SAVE_KEYPAIR_FAILED) return LackOfRoom::Tell();
  if (code == PaymentError::COMMON_MIGRATED_DEVICE) return OnGameLibMigratedDevice();
  // The localized text ends with an open bracket that the format closes after the code: code 12
  // ends the message with "(12)".
  TellAndGoToTitle(fmt::format(
      "{}{})", LocalizationManager::LocalizeScript("データ復旧に失敗しました。\nタイトル画面に戻ります。\n("), code));
}

void LoginOperation::OnGameLibServerMaintenance() {
  Log::Debug("gamelibのpaymentサーバーがメンテ中");
  TellAndGoToTitle(LocalizationManager::LocalizeScript("ログインサーバーがメンテナンス中です。"));
}

void LoginOperation::OnBriscBannedUser(bool isPermanent) {
  Log::Debug("onBanUser");
  CommonUITools::ShowPopup(ScreenNames::BanPopupName,
                           BanPopupView::InitData{.permanentBan = isPermanent, .okAct = CommonUITools::GoToTitle});
}

void LoginOperation::OnGameLibMigratedDevice() {
  Log::Debug("The account has moved on to another device");
  GameLib::GameLibLoginSequence::ResetAuthorization();
  // The operation ends as cancelled before the action, if there is one, tells the player.
  Cancel();
  if (failureAction) failureAction();
}

void LoginOperation::OnGameLibLoginFailure(int code, const std::string& message) {
  Log::Warning("GameLib login failed: code={}, desc={}", code, message);
  // Returns ahead of Cancel, so the operation isn't ended here.
  if (code == PaymentError::UPDATE_USER_TOKEN_SAVE_KEYPAIR_FAILED) return LackOfRoom::Tell();
  // Set before Cancel, because LoginModel reads it once the operation has ended.
  hasLostConnection = code == PaymentError::COMMON_NETWORK_ERROR;
  Cancel();
}

void LoginOperation::OnPaymentLoginSuccess() { Log::Debug("onPaymentLoginSuccess"); }

void LoginOperation::OnLoginSuccess(const LoginRes& answer) {
  Log::Debug("onLoginSuccess");
  // The blocker is set up only for a normal user with a session, yet the operation succeeds for
  // any answer that arrives here.
  if (answer.status == EUserStatus::NormalUserStatus && !answer.sessionId.empty())
    ContentsBlocker::Instance().Initialize(answer.contentsBlocker);
  IEventMask::Instance()->ShowGauge();
  SetResultStatus(OperationResultStatus::Succeeded);
  KorvoCoroutine::Process(LoadKeywordFilter());
}

void LoginOperation::OnBriscLoginFailure(const BriscResError& error, const LoginRes& answer) {
  Log::Warning("The game's server refused the login: {} {}", error.code, error.reason);
  // A refusal may bring blocker data too, which is applied before the login is cancelled.
  if (!answer.contentsBlocker.empty()) ContentsBlocker::Instance().Initialize(answer.contentsBlocker);
  Cancel();
}

// Stored before the player is told: the next start finds the service ended, however this one goes on.
void LoginOperation::OnLoginFailureWithClearUser() {
  constexpr int worldsArePurifiedText = 90632;
  Preferences::SetInt("EndingClearFlag", 1);
  Preferences::Save();
  TellAndGoToTitle(LocalizationManager::Localize(worldsArePurifiedText));
}

}  // namespace Varek::Model::Login
