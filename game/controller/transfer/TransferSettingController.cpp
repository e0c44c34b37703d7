/*
 * Runs the screen that shows the account's id, sets a password for it, and links or unlinks social
 * accounts. Open sends two independent requests, one for the id and one for the link statuses, and
 * the player can already be using the page when their answers arrive. A confirm click passes the
 * password through a chain of callbacks, which fetches the id first if it is still empty. The link
 * sequences report through one shared callback, and SetSnsDescriptionText redraws buttons and text
 * from snsConnectStatuses after each change.
 */
#include "game/controller/transfer/TransferSettingController.h"

#include "engine/data/Text.h"
#include "framework/game_lib/Initializer.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "partner/Payment.h"

namespace Varek::Controller::Transfer {

using HolvetGameLib::Payment;
using HolvetGameLib::PaymentError;
using namespace Model::Transfer;

SCENE("TransferSetting", TransferSettingController);

constexpr TextKey failedText{21180}, mayHoldText{929218}, nothingLinkedText{50921}, linkedText{50922};

Routine TransferSettingController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  Korvo::Initializer::TryInitialize();
  transferSettingView->Init();
  // A failure leaves the id empty, which later makes a confirm click ask for it again.
  Payment::requestMigrationCode(0, Guarded(this, [this](const std::string& id) { SetId(id); }),
                                Guarded(this, [this](int, const std::string&) { SetId(""); }));
  co_await EndOfFrame();
  StartTransitionInAnimation();
  const Callback<Platform, bool> report(this, &TransferSettingController::RegistAndUnregistSucceededAction);
  // Register and Unregister look a sequence up by its eSnsType, so the order of snsPlatforms must
  // match the values of that enum.
  for (const Platform platform : snsPlatforms)
    registerSequencies.push_back(std::make_unique<Sequence>(platform, report));
  // Drawn once before the statuses are known; until then a network counts as not linked.
  SetSnsDescriptionText();
  // The test in the loop asks whether an entry has a value, so a known false is kept just as a
  // known true is.
  Sequence::CheckRegisterStatus(Guarded(this, [this](const SnsStatuses& statuses) {
    // What the player has linked since is newer.
    for (const eSnsType type : snsTypes)
      if (!snsConnectStatuses[type]) snsConnectStatuses[type] = statuses[type];
    SetSnsDescriptionText();
  }));
}

void TransferSettingController::SetId(const std::string& id) {
  idStr = id;
  transferSettingView->SetId(id);
}

void TransferSettingController::OnIdPasswordConfirmClick() {
  std::string password;
  if (!transferSettingView->CheckInputFields(password)) return;
  // Reads idStr only when the answer arrives, so an id that begin has just fetched is in the
  // popup.
  const auto succeed = [this, password] {
    OnShowPopup(TransferSettingConfirmPopupName,
                View::Transfer::TransferSettingConfirmPopupView::InitData{idStr, password});
    IEventMask::Instance()->Hide(MaskType::Scene);
  };
  // Both succeed and refuse take down the Scene mask; any new way out of the request has to do so
  // too.
  const auto refuse = [this](const std::string& text) {
    OnShowPopup(TransferSettingErrorPopupName,
                GeneralPopupView::InitData{.description = text, .isAndroidBackEnable = true});
    IEventMask::Instance()->Hide(MaskType::Scene);
  };
  // Serves the id request, where no password has been sent yet, so a failure is certain.
  const auto fail = [=](int errorCode, const std::string&) { refuse(failedText(errorCode)); };
  // The service may have taken the password, and only its answer was lost. It refuses the signature of a call that a
  // broken connection has made the device send twice.
  const auto failToRegister = [=](int errorCode, const std::string&) {
    const bool mayHold = errorCode == PaymentError::COMMON_NETWORK_ERROR ||
                         errorCode == PaymentError::JSON_PARSE_ERROR ||
                         errorCode == PaymentError::COMMON_INVALID_SIGNATURE;
    refuse(mayHold ? mayHoldText() : failedText(errorCode));
  };
  const auto registerPassword = [=, this] {
    Payment::registerMigrationPassword(password, Guarded(this, succeed), Guarded(this, failToRegister));
  };
  const auto begin = [=, this](const std::string& id) {
    SetId(id);
    registerPassword();
  };
  // Shown once for the whole chain, which is one request or two.
  IEventMask::Instance()->Show(MaskType::Scene);
  // A password is worth nothing to a player who doesn't know what it belongs to.
  if (idStr.empty())
    Payment::requestMigrationCode(0, Guarded(this, begin), Guarded(this, fail));
  else
    registerPassword();
}

void TransferSettingController::RegistAndUnregistSucceededAction(Platform platform, bool isRegisted) {
  // Giving the entry a value also marks it as known, so a status answer that comes later leaves it
  // alone.
  snsConnectStatuses[SnsTypeOf(platform).value_or(Twitter)] = isRegisted;
  SetSnsDescriptionText();
}

void TransferSettingController::SetSnsDescriptionText() {
  std::vector<std::string> linked;
  for (const eSnsType type : snsTypes) {
    // A network that isn't offered is left out of the text as well, even if it is linked.
    if (!IsOffered(type)) continue;
    if (snsConnectStatuses[type].value_or(false)) {
      snsButtonGroup->DeactivationSnsRegisterButton(type);
      linked.push_back(SnsName(type));
    } else {
      snsButtonGroup->ActivationSnsRegisterButton(type);
    }
  }
  snsDescription->SetText(linked.empty() ? nothingLinkedText() : linkedText(Join(linked, ", ")));
}

}  // namespace Varek::Controller::Transfer
