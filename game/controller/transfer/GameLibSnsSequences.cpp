/*
 * Signs the player in to a social platform, then uses that account to move a game account or to
 * link and unlink the current one. Each step starts a call and goes on in its callbacks, so the
 * course runs from handler to handler. The social account from the sign-in is kept in the object
 * for the later steps. The mask covers the screen while a sign-in, check, link or release is under
 * way, and its handlers take it down before they show a popup that needs a touch.
 */
#include "game/controller/transfer/GameLibSnsSequences.h"

#include "engine/core/Log.h"
#include "framework/game_lib/Initializer.h"
#include "framework/game_lib/LoginRecords.h"
#include "game/controller/common/BaseController.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "partner/LoginHelper.h"

namespace Korvo::GameLib::Migration {

using HolvetGameLib::Payment;
using HolvetGameLib::PaymentError;
using HolvetGameLib::SocialKit::SocialKit;
using Varek::BaseController;
using Varek::MaskType;

namespace {

constexpr Quarn::TextKey loginFailedText{21180}, signedInText{929204}, notLinkedText{50932}, notMovedText{20780},
    needRebootText{51096}, registerSucceededText{50923}, registerFailedText{50924}, releaseCheckText{50925},
    releaseSucceededText{50926}, releaseFailedText{929217};

// By default a popup with a plain OK and nothing to do afterwards. The cancel action is for the
// popups that ask a question.
void Show(const std::string& text, Callback<> okAct = {}, const std::string& popup = BaseController::CommonOKPopupName,
          Callback<> cancelAct = {}) {
  BaseController::Instance()->OnShowPopup(
      popup, Varek::GeneralPopupView::InitData{
                 .description = text, .okAct = std::move(okAct), .cancelAct = std::move(cancelAct)});
}

// Keeps the pointer and not a copy of the text, so step must outlive the call, as the string
// literals used here do.
HolvetGameLib::OnFailure Logging(const char* step) {
  return [step](int code, const std::string& message) { Log::Warning("{} {} {}", step, code, message); };
}

}  // namespace

// On success it either goes straight on to Verify or reports the sign-in and leaves the next step
// to Proceed. The retry count is just passed along.
void GameLibSnsMigrationSequence::SnsLogin(int retryLeft, bool goToVerify) {
  Initializer::Initialize();  // the sign-in goes through the partner, and a new device may not have come that far
  // Forgets the former account first. If this sign-in fails, Proceed then finds none and can't go
  // on with the old one.
  socialUserAccount.reset();
  mask.emplace(MaskType::Scene);
  const auto succeed = [=, this](const SocialUserAccount& account) {
    // Must be stored before Verify, which reads the user id and the token from it.
    socialUserAccount = account;
    mask.reset();
    if (goToVerify)
      Verify(retryLeft);
    else
      Show(signedInText());
    // Reports the end of the sign-in alone; a verification started above may still be running.
    onLoginFinished(true);
  };
  const auto fail = [this](int code, const std::string& message) {
    Logging("SNS login failed.")(code, message);
    // Ends the platform's session, so that the next try signs in anew.
    SocialKit::Logout(platform);
    mask.reset();
    Show(loginFailedText());
    onLoginFinished(false);
  };
  SocialKit::Login(platform, Guarded(this, succeed), Guarded(this, fail));
}

// Does nothing while a mask is up, which means that a sign-in or check is running, or when nobody
// has signed in. A verification started from here gets the full number of retries.
void GameLibSnsMigrationSequence::Proceed() {
  if (mask || !socialUserAccount) return;
  Initializer::Initialize();
  Verify(RETRY_COUNT);
}

// Needs a signed-in account, as it dereferences it untested: SnsLogin stores one just before, and
// Proceed checks for it. The mask is still up when this returns. The retries aren't counted down
// here but handed to onVerifyFailed with the error.
void GameLibSnsMigrationSequence::Verify(int retryLeft) {
  mask.emplace(MaskType::Scene);
  Payment::verifyMigration3rdPartyUserAccount(
      static_cast<int>(platform), socialUserAccount->userID, socialUserAccount->accessToken,
      Guarded(this, [this](const MigrationVerifyResult& result) { onVerifySucceeded(result); }),
      Guarded(this, [this, retryLeft](int code, const std::string& error) { onVerifyFailed(code, error, retryLeft); }));
}

// Without an answer nobody knows whether it is linked. Who links it anew takes it from the account that was meant.
void GameLibSnsMigrationSequence::refuse(int code, const std::string&) {
  // An answer that didn't arrive or couldn't be parsed proves nothing about the link, so the text
  // that names the platform as not linked is kept for the other codes.
  const bool isLost = code == PaymentError::COMMON_NETWORK_ERROR || code == PaymentError::JSON_PARSE_ERROR;
  const std::string text = isLost ? notMovedText() : notLinkedText(HolvetGameLib::SocialKit::NameOf(platform));
  Show(text + "\n\n" + needRebootText(), {}, "TransferFailedPopup");
}

// Signs in and then runs the action, which is Register or AskToRelease. The action starts with the
// mask down and puts up its own where it needs one.
void GameLibSnsRegisterSequence::execute(void (GameLibSnsRegisterSequence::*action)()) {
  // The sign-in below doesn't wait for this, and a failure is just logged. The login request is
  // built when there is a UUID to authorize with.
  if (!Payment::isAuthorized())
    Payment::authorize(Payment::getUUID().empty() ? "" : LoginReq::Create().ToJson(), {}, Logging("Authorize failed."));
  mask.emplace(MaskType::Scene);
  const auto succeed = [this, action](const SocialUserAccount& account) {
    socialUserAccount = account;
    mask.reset();
    (this->*action)();
  };
  const auto fail = [this, action](int code, const std::string& message) {
    Logging("SNS login failed.")(code, message);
    SocialKit::Logout(platform);
    mask.reset();
    // An action other than Register gets the text of a failed release, so a new action would need
    // its own choice here.
    Show(action == &GameLibSnsRegisterSequence::Register ? registerFailedText() : releaseFailedText());
  };
  SocialKit::Login(platform, Guarded(this, succeed), Guarded(this, fail));
}

void GameLibSnsRegisterSequence::Register() {
  mask.emplace(MaskType::Scene);
  const auto fail = [this](int code, const std::string& message) {
    Logging("Register failed.")(code, message);
    // Reads the flag and clears it in one step. If it was set, the first failure tries again
    // without a word, and the second finds it cleared and tells the player. The mask stays for the
    // retry, whose emplace replaces it.
    if (std::exchange(retryRegister, false)) return Register();
    mask.reset();
    Show(registerFailedText());
  };
  HolvetGameLib::LoginHelper::registerLogin3rdPartyUserAccount(
      static_cast<int>(platform), socialUserAccount.userID, socialUserAccount.accessToken,
      Guarded(this, [this] { Report(true); }), Guarded(this, fail));
}

// The release starts when the player agrees; declining leaves the link as it is.
void GameLibSnsRegisterSequence::AskToRelease() {
  Show(releaseCheckText(), {this, &GameLibSnsRegisterSequence::Release}, BaseController::CommonQuestionPopupName);
}

// Whatever this account is linked with. The social account that has signed in may be another player's by now.
void GameLibSnsRegisterSequence::Release() {
  mask.emplace(MaskType::Scene);
  const auto fail = [this](int code, const std::string& message) {
    Logging("Release failed.")(code, message);
    // An earlier try has unlinked it, though its answer was lost; or another player has taken the link over.
    if (code == PaymentError::UNREGISTER_3RD_PARTY_ACCOUNT_ALREADY_UNREGISTERED) return Report(false);
    mask.reset();
    // There is no limit to the tries: agreeing calls Release again, and declining goes to
    // GiveUpRelease, which finds out what became of the link.
    Show(Quarn::LocalizationManager::LocalizeScript("サーバーへの接続に失敗しました。\nリトライしますか？"),
         {this, &GameLibSnsRegisterSequence::Release}, BaseController::CommonQuestionPopupName,
         {this, &GameLibSnsRegisterSequence::GiveUpRelease});
  };
  Payment::unregisterMigration3rdPartyUserAccount(static_cast<int>(platform), Guarded(this, [this] { Report(false); }),
                                                  Guarded(this, fail));
}

// A try whose answer was lost may have unlinked it. Only that is reported, and not to whoever links it anew: later
// tries may have been quicker than this answer.
void GameLibSnsRegisterSequence::GiveUpRelease() {
  using namespace Varek::Model::Transfer;
  // The count is copied when the question is sent. If it was 3 then and is 4 when the answer
  // arrives, the answer is out of date and is dropped.
  CheckRegisterStatus(Guarded(this, [this, before = linkCount](const SnsStatuses& statuses) {
    if (!statuses[SnsTypeOf(platform).value()] && linkCount == before) registAndUnregistCallback(platform, false);
  }));
}

// The callback hangs on the popup's OK, so the owner learns of the new state after the player has
// read the message.
void GameLibSnsRegisterSequence::Report(bool isLinked) {
  mask.reset();
  Show(isLinked ? registerSucceededText() : releaseSucceededText(),
       Guarded(this, [this, isLinked] { registAndUnregistCallback(platform, isLinked); }));
}

void GameLibSnsRegisterSequence::CheckRegisterStatus(
    std::function<void(const Varek::Model::Transfer::SnsStatuses&)> callback) {
  using namespace Varek::Model::Transfer;
  const auto tell = [callback](const std::vector<HolvetGameLib::Migration3rdPartyUserAccount>& accounts) {
    // Starts with nothing linked, so platforms missing from the answer count as unlinked. Accounts
    // of a platform without an SNS type are passed over.
    SnsStatuses statuses{};
    for (const auto& account : accounts)
      if (const auto type = SnsTypeOf(static_cast<Platform>(account.getPlatform())))
        statuses[*type] = account.isLinked();
    callback(statuses);
  };
  // On failure the callback isn't called at all, so callers mustn't wait for it. It is passed on
  // unguarded, which is why GiveUpRelease wraps its own.
  Payment::requestMigration3rdPartyUserAccount(tell, Logging("Request migration failed."));
}

}  // namespace Korvo::GameLib::Migration
