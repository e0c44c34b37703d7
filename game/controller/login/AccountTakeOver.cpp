/*
 * Moves an account from another device to this one. The player's choice of method and server is
 * noted first, then a consent popup leads to the input form, and the form's id and password start
 * a migration sequence that reports back to this object. The event mask goes up when the form is
 * accepted and must come down at either end, in OnMigrationFailure() or ShowResult(). Success
 * clears the local data before it saves the region and asks the server for the country.
 */
#include "game/controller/login/AccountTakeOver.h"

#include "engine/core/Log.h"
#include "engine/device/Preferences.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/login/CountrySelection.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/CommonUITools.h"
#include "game/global/LackOfRoom.h"
#include "game/global/language/TextKey.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/net/user/UserApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/transfer/TransferInputPopupParts.h"
#include "partner/PaymentError.h"

namespace Varek::Controller::Login {

using namespace View::Transfer;

PREFAB("Popup/Login/TransferFailedPopup", GeneralPopupView);

constexpr TextKey transferSuccesStr{50931}, transferFailureStr{20780}, transferRebootStr{51096};

void AccountTakeOver::OnSelectTakeOver(bool isById, ServerType server, bool isForAP) {
  // Both choices are kept as fields because they are used much later: the method when the consent
  // popup closes, the server when the migration has succeeded.
  selectServerType = server;
  openNormalTransferPopup = isById;
  BaseController::Instance()->OnShowPopup(isForAP ? "TransferConsentConfirmPopupForAP" : "TransferConsentConfirmPopup");
}

void AccountTakeOver::OpenForm(const Ref<PopupView>& consent, const std::string& twin) {
  // The popup's name is put together: by id with the twin "ForAP" it is "TransferInputPopupForAP",
  // otherwise with an empty twin "TransferSelectSnsPopup".
  const std::string form = (openNormalTransferPopup ? "TransferInputPopup" : "TransferSelectSnsPopup") + twin;
  // The name is captured by value, since the callback may run after this method has returned.
  BaseController::Instance()->OnHidePopup(consent, [form] { BaseController::Instance()->OnShowPopup(form); });
}

void AccountTakeOver::OnIdPasswordConfirmClick(Ref<TransferInputPopupParts> view) {
  std::string id, password;
  // Rejected input leaves before the mask goes up, so the form stays usable.
  if (!view->CheckInputFields(id, password)) return;
  IEventMask::Instance()->Show(MaskType::Scene);
  // Remembered so that ShowResult() can hide this form.
  TransfertResultView = view;
  ExecuteMigration(id, password);
}

void AccountTakeOver::OnIdPasswordConfirmClickForAP(Ref<TransferInputPopupPartsForAP> view) {
  OnIdPasswordConfirmClick(view);
}

void AccountTakeOver::ExecuteMigration(const std::string& id, const std::string& password) {
  using Korvo::GameLib::Migration::GameLibMigrationSequence;
  // Held in a field because the sequence calls back into this object and has to outlive this
  // method. A new attempt replaces the former one.
  sequence = std::make_unique<GameLibMigrationSequence>(id, password, *this);
  sequence->Execute(GameLibMigrationSequence::RETRY_COUNT);
}

void AccountTakeOver::OnConfirmRequired(const HolvetGameLib::MigrationVerifyResult& result,
                                        const std::function<void()>& confirmed) {
  Log::Debug("OnConfirmRequired balance: {}", result.getBalance().getTotal());
  // Goes on at once: consent was asked before the form opened, and the balance is only logged.
  confirmed();
}

void AccountTakeOver::OnVerifyFailure(int errorCode, const std::string& errorDescription) {
  Log::Debug("OnVerifyFailure failed: code = {}, desc = {}", errorCode, errorDescription);
  OnMigrationFailure(errorCode, errorDescription);
}

void AccountTakeOver::OnGameLibServerMaintenance() {
  // There is no error code to hand on, but the popup and the lifting of the mask are needed here
  // too.
  OnMigrationFailure(0, "");
  Log::Debug("OnGameLibServerMaintenance gamelibのpaymentサーバーがメンテ中");
}

void AccountTakeOver::OnMigrationFailure(int errorCode, const std::string& errorDescription) {
  // This one code means that the new key pair couldn't be saved, so the player reads about lack of
  // room instead of the general failure text.
  const bool isOutOfRoom = errorCode == HolvetGameLib::PaymentError::UPDATE_USER_TOKEN_SAVE_KEYPAIR_FAILED;
  BaseController::Instance()->OnShowPopup(
      "TransferFailedPopup",
      GeneralPopupView::InitData{.description = isOutOfRoom ? LackOfRoom::Words()
                                                            : transferFailureStr() + "\n\n" + transferRebootStr()});
  IEventMask::Instance()->Hide(MaskType::Scene);
  Log::Debug("OnMigrationFailure failed: code = {}, desc = {}", errorCode, errorDescription);
}

// The account is here for good, so the former one's data goes before anything else can fail.
void AccountTakeOver::OnMigrationSuccess() {
  IEventMask::Instance()->Show(MaskType::Scene);
  BaseController::Instance()->OnClearCache();
  LocalPushManager::Instance().RemoveAllLocalNotifications();
  // Saved once with the country known here, so that the chosen server is stored even if the
  // request below fails. A good answer then overwrites the country.
  SaveCountryAndRegion(LocalizationManager::CountryCode());
  const auto takeCountry = [this](const Net::Http::User::UserCountryRes& answer) {
    SaveCountryAndRegion(answer.numericCountryCode);
    ShowResult();
  };
  // Both outcomes show success, because the account has already moved and only the country is
  // still open.
  Net::Http::User::UserCountryApi::SetUserCountry(Guarded(this, takeCountry),
                                                  Guarded(this, [this](const auto&) { ShowResult(); }));
}

// Without a country the title asks for one.
void AccountTakeOver::SaveCountryAndRegion(int country) const {
  CountrySelection::SaveCountryCodeAndServerType(static_cast<CountryCode>(country), selectServerType);
  // Has to follow the save, which writes this key as well. With the key gone, the ordinary path of
  // CountrySelection::TakeOverStored() finds no choice.
  if (country < 0) Preferences::Delete("CountryCode");
}

void AccountTakeOver::ShowResult() {
  BaseController::Instance()->OnHidePopup(TransfertResultView, [] {
    const auto title = BaseController::Instance();
    title->OnShowPopup("TransferResultPopup", GeneralPopupView::InitData{.description = transferSuccesStr(),
                                                                         .okAct = CommonUITools::GoToTitle});
    // The back key does the same as OK, so both ways out lead to the title. It attaches to the
    // last popup, so that one must be open first.
    title->AddAndroidBackKeyActionToLastPopup(CommonUITools::GoToTitle);
  });
  IEventMask::Instance()->Hide(MaskType::Scene);
  Log::Debug("migration completed successfully");
}

}  // namespace Varek::Controller::Login
