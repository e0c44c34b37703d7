/*
 * Sorts failed calls into two paths. Those that can be repeated set a question and start one
 * polling task, which opens the retry popup when nothing else is in the way. Those that have ended
 * go through Tell and ShowError, which pick a popup by error code, while an HTTP 401 takes a path
 * of its own that first finds out why the session ended. Both paths meet in Open, which records
 * each new popup in told, and that list decides whether a later error is shown or dropped.
 */
#include "game/controller/error_handler/TemporalAppErrorHandler.h"

#include <algorithm>
#include <limits>

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "game/config/AppConfig.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/voz_mvp_award/VozMvpAwardInitialData.h"
#include "game/global/CommonUITools.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common/popup/MaintenancePopupView.h"
#include "partner/Payment.h"

namespace Varek::Controller::ErrorHandler {

using Config::AppConfig;
using HolvetGameLib::Payment;
using HolvetGameLib::PaymentError;

namespace {

namespace TextNumber {
constexpr int AccountMoved = 20781, RetryExpired = 21181, ConnectionLost = 21182, DataChanged = 21183,
              ServerBusy = 21184, SessionExpired = 21186, UnknownError = 51122, AwardBegins = 52426, ToAward = 52427;
}

constexpr int unauthorized = 401;
// What popups are about that have no code of the server.
constexpr int lostConnection = std::numeric_limits<int>::min(), sessionIsOver = lostConnection + 1;

// While a popup with one of these codes is open, IsPassedOver drops every further error, whatever
// its code. The maintenance codes and ForceUpdateCode are not in the list, so their popups hold
// back only a repetition of the same code.
bool SettlesEverything(int code) {
  return code == lostConnection || code == sessionIsOver || code == AppConfig::ForceUpdateMst ||
         code == AppConfig::ForceTransitionMvpAward;
}

// Without a current screen this is false, so callers then act as they would away from the title.
bool IsOnTitle() {
  const auto screen = BaseController::Instance();
  return screen && screen->SceneName() == NameOf(SceneType::Login);
}

// The title's downloads begin anew with the login.
void HideGaugeOfTitle() {
  if (IsOnTitle()) IEventMask::Instance()->HideGauge();
}

// To another device, which only the partner knows.
RoutineOf<bool> HasAccountMoved() {
  // Without a partner session there is nobody to ask, and the caller falls back to the plain text
  // about an expired session.
  if (!Payment::isInitialized() || !Payment::isAuthorized()) co_return false;
  // Shared, because the partner's callbacks may come after this routine has been stopped, when a
  // plain local would be gone. Success stores 0 and failure stores its code, so either one ends
  // the wait below.
  const auto answer = std::make_shared<std::optional<int>>();
  Payment::authorize("", [answer] { *answer = 0; }, [answer](int code, const std::string&) { *answer = code; });
  co_await Until([&] { return answer->has_value(); });
  co_return *answer == PaymentError::COMMON_MIGRATED_DEVICE;
}

std::string BootText(int key) { return LocalizationManager::LocalizeBoot(key).value_or(""); }

}  // namespace

void TemporalAppErrorHandler::OnRetry(IBriscAPI& api, int attemptTimes) {
  Log::Debug("[APIErrorHandler] OnRetry {} {}", attemptTimes, api.Url());
}

void TemporalAppErrorHandler::OnCancel(IBriscAPI& api) { Log::Warning("[APIErrorHandler] OnCancel {}", api.Url()); }

// --- Calls that can be repeated

void TemporalAppErrorHandler::OnRetryExpired(IBriscAPI& api) {
  Log::Warning("[APIErrorHandler] OnRetryExpired {}", api.Url());
  AskForRetry(api, TextNumber::RetryExpired);
}

void TemporalAppErrorHandler::OnNetworkError(IBriscAPI& api, const KorvoHttpException& exception) {
  Log::Warning("[APIErrorHandler] OnNetworkError {}", api.Url());
  AskForRetry(api, TextNumber::ConnectionLost);
}

// Failures that come before the popup opens overwrite each other's text: after RetryExpired and
// then ConnectionLost the player reads 21182. A popup that is open already keeps its text. Only
// the first failure starts the loop; later ones merely leave their mark in the fields for it to
// find.
void TemporalAppErrorHandler::AskForRetry(const IBriscAPI& api, int textKey) {
  AppMsgPackDataApi::Release(api);
  hasNewFailure = true;
  question = textKey;
  if (!asking.IsRunning()) asking = KorvoCoroutine::Process(AskWhileCallsWait());
}

// Lives as long as the error queue holds calls and looks again every 0.2 seconds. If a scene
// change takes the popup away while calls still wait, the next free round therefore asks again on
// the new screen.
Routine TemporalAppErrorHandler::AskWhileCallsWait() {
  constexpr double interval = 0.2;
  while (!BriscAPIErrorQueue::Instance().IsEmpty()) {
    // While this is false the exchange below isn't evaluated, so hasNewFailure survives until the
    // first free round and the masks are still taken away then.
    const bool isFree = !AppMsgPackDataApi::IsBusy() && !ResourceFileDownloadManager::IsShown();
    // A screen's own mask waits for the call, and would lie over the buttons of a popup that stands already.
    if (isFree && std::exchange(hasNewFailure, false)) IEventMask::Instance()->HideAllMasks();
    // Looks only at popups that this handler has opened. An error message counts too, so the
    // question waits until that is closed.
    if (isFree && !IsPopupOpen()) {
      HideGaugeOfTitle();
      Open(lostConnection, BaseController::CommonQuestionPopupName,
           GeneralPopupView::InitData{.description = BootText(question),
                                      .okAct = Then([this] { retrying = KorvoCoroutine::Process(Retry()); }),
                                      .cancelAct = Then(CommonUITools::GoToTitle),
                                      .androidBackKeyAction = [] {}});
    }
    co_await UnscaledSeconds(interval);
  }
}

Routine TemporalAppErrorHandler::Retry() {
  retrying.Stop();
  // The mask stays up until none of the repeated calls is active any more, whether they succeeded
  // or failed. With no calls at all the wait ends at once.
  IEventMask::Instance()->Show(MaskType::Retry);
  const auto calls = BriscAPIErrorQueue::Instance().Retry();
  co_await Until([&] { return std::ranges::none_of(calls, [](const auto& call) { return call->Active(); }); });
  IEventMask::Instance()->Hide(MaskType::Retry);
}

// --- Calls that have ended

void TemporalAppErrorHandler::OnNonRecoverableError(IBriscAPI& api) {
  Log::Warning("[APIErrorHandler] OnNonRecoverableError {}", api.Url());
  Log::Debug("Error code {}", api.FirstResError()->code);
  // Counts on the answer carrying at least one error, and only the first is told.
  Tell(*api.FirstResError());
}

void TemporalAppErrorHandler::Tell(const BriscResError& error) {
  // Comes before the check, so the masks go even when the error itself is dropped; otherwise the
  // player could be left behind a mask with no message.
  IEventMask::Instance()->HideAll();
  if (!IsPassedOver(error.code)) ShowError(error);
}

void TemporalAppErrorHandler::ShowError(const BriscResError& error) {
  switch (error.code) {
    // Has no action of its own on OK, so the player stays on the screen, unlike in the other
    // cases.
    case AppConfig::NotRoomMemberCode: return ShowMessage(error.code, BootText(TextNumber::ServerBusy), {});
    case AppConfig::ForceUpdateCode:
      return ShowMaintenance(
          error.code, "", [] { Device::OpenUrl(Config::ConfigRepository::Get<Config::StoreUrlConfigModel>().Url()); });
    case AppConfig::UrgentMaintenanceCode: return ShowMaintenance(error.code);
    case AppConfig::NormalMaintenanceCode: return ShowMaintenance(error.code, error.Message());
    case AppConfig::ForceUpdateMst:
      // The header goes as soon as the error arrives, not when OK is tapped, so it is gone before
      // the player gets back to the title.
      AppConfig::RemoveApiRequestHeader(AppConfig::ApiRequestHeaderKeyForResuorceMst);
      return ShowMessage(error.code, BootText(TextNumber::DataChanged), CommonUITools::GoToTitle);
    case AppConfig::ForceTransitionMvpAward: return ShowAward(error.reason);
    default:
      Log::Warning("OnNonRecoverableError 不明のエラーコード：{}", error.code);
      Log::Warning("ErrorReason: {}", error.reason);
      ShowMessage(error.code, fmt::format("{}{})", BootText(TextNumber::UnknownError), error.code),
                  CommonUITools::GoToTitle);
  }
}

// The optional step runs first and the move to the title follows in any case. For a forced update
// this means that the store page opens and the game behind it returns to the title.
void TemporalAppErrorHandler::ShowMaintenance(int code, const std::string& description, Callback<> before) {
  Open(code, BaseController::MaintenancePopupName,
       MaintenancePopupView::InitData{.code = code, .description = description, .okAct = Then([before] {
                                                                                  if (before) before();
                                                                                  CommonUITools::GoToTitle();
                                                                                })});
}

void TemporalAppErrorHandler::ShowMessage(int code, const std::string& text, Callback<> okAction,
                                          const std::string& okText) {
  Open(code, BaseController::CommonOKPopupName,
       GeneralPopupView::InitData{
           .description = text, .okAct = Then(std::move(okAction)), .okText = okText, .androidBackKeyAction = [] {}});
}

// The reason names the battle: "12,345" is its number and its id.
void TemporalAppErrorHandler::ShowAward(const std::string& reason) {
  VozMvpAward::VozMvpAwardInitialData award;
  // "12,345" gives battleNum 12 and gvgDataId 345. A part that is no number becomes 0, a third
  // part is ignored, and with fewer than two parts award keeps its initial values.
  const auto numbers = Split(reason, ",");
  if (numbers.size() >= 2) {
    award.battleNum = ParseInt(numbers[0]).value_or(0);
    award.gvgDataId = ParseInt(numbers[1]).value_or(0);
  }
  // Holds a copy of award, since the button is tapped long after this method has returned.
  const auto go = [award] {
    AppMsgPackDataApi::ResetConnectionCount();
    BaseController::Instance()->OnTransitionSceneStart(std::string(NameOf(SceneType::VozMvpAward)), award);
  };
  ShowMessage(AppConfig::ForceTransitionMvpAward,
              LocalizationManager::Localize(TextNumber::AwardBegins,
                                            "まもなくMVP表彰が開催されます。\nMVP表彰画面へお越しください。"),
              go, LocalizationManager::Localize(TextNumber::ToAward, "MVP表彰へ"));
}

void TemporalAppErrorHandler::OnNonRecoverableError(IBriscAPI& api, const KorvoHttpException& exception) {
  Log::Warning("[APIErrorHandler] OnNonRecoverableError {}, {}", api.Url(), exception.ToString());
  Log::Debug("HTTP status {}", exception.StatusCode());
  // Release stands first in the condition below because it must run for each such call; behind the
  // || it would be skipped while a retry is running.
  if (exception.StatusCode() != unauthorized) {
    // Its screen hears nothing of this call again, and may have no way on without it.
    const bool isAwaited = AppMsgPackDataApi::Release(api) || retrying.IsRunning();
    // The HTTP status takes the place of a server code, so a status for which ShowError has no
    // case ends in its default branch, with the number in the text. Calls that nobody waits for
    // fail without this popup.
    if (isAwaited) Tell({.code = exception.StatusCode(), .reason = exception.what()});
    if (const auto screen = BaseController::Instance()) screen->DebugErrorPopup();
    return;
  }
  IEventMask::Instance()->HideAllMasks();
  // Several calls often meet a 401 together. The first goes on, and the others stop here, at first
  // because findingOut is running and then because its popup is open.
  if (IsPassedOver(sessionIsOver) || findingOut.IsRunning()) return;
  BriscUserInfo::sessionId.clear();
  if (IsOnTitle()) return TellThatSessionIsOver(TextNumber::SessionExpired);  // the login has just asked the partner
  findingOut = KorvoCoroutine::Process(FindOutWhySessionIsOver());
}

// The title's next tap does what is due on a device that its account has left.
Routine TemporalAppErrorHandler::FindOutWhySessionIsOver() {
  IEventMask::Instance()->Show(MaskType::Popup);  // one is about to open
  const bool hasMoved = co_await HasAccountMoved();
  IEventMask::Instance()->HideAllMasks();
  TellThatSessionIsOver(hasMoved ? TextNumber::AccountMoved : TextNumber::SessionExpired);
}

// Both texts share the code sessionIsOver, so whichever is shown first keeps the other away.
void TemporalAppErrorHandler::TellThatSessionIsOver(int textKey) {
  ShowMessage(sessionIsOver, BootText(textKey), CommonUITools::GoToTitle);
}

// --- The popup

// One that was left on a screen below the current one doesn't count.
bool TemporalAppErrorHandler::Told::IsOpen() const {
  return popup && popup->GetObject().IsActive() && !popup->GetObject().IsDying();
}

// Entries of told whose popup is closed or hidden may still be in the list, hence the test of each
// one instead of a look at its size.
bool TemporalAppErrorHandler::IsPopupOpen() const { return std::ranges::any_of(told, &Told::IsOpen); }

bool TemporalAppErrorHandler::IsPassedOver(int code) const {
  return std::ranges::any_of(
      told, [code](const Told& each) { return each.IsOpen() && (each.code == code || SettlesEverything(each.code)); });
}

void TemporalAppErrorHandler::Open(int code, const std::string& popupName, const BaseInitialData& data) {
  const auto screen = BaseController::Instance();
  // Nothing is recorded without a screen. The retry question is then tried again in the next
  // round, whereas an error message is lost.
  if (!screen) return;
  // The popup from before is kept for comparison, because the screen may decline to open a new
  // one. Without that, somebody else's popup would be entered in told under this code and would
  // hold back errors.
  const auto before = screen->GetCurrentPopupView();
  screen->OnShowPopup(popupName, data, [] { IEventMask::Instance()->HideAllMasks(); });
  const auto now = screen->GetCurrentPopupView();
  // Drops only entries whose popup no longer exists. A merely inactive one stays, as it counts
  // again once its screen is back.
  std::erase_if(told, [](const Told& each) { return !each.popup; });
  if (!(now == before)) told.push_back({code, now});
}

// The busy check is made at the tap, not when the popup is built. An empty action is allowed and
// leaves a button that does nothing more.
Callback<> TemporalAppErrorHandler::Then(Callback<> action) {
  return [action = std::move(action)] {
    if (AppMsgPackDataApi::IsBusy()) IEventMask::Instance()->Show(MaskType::Api);
    if (action) action();
  };
}

}  // namespace Varek::Controller::ErrorHandler
