/*
 * Runs the account's linking buttons and the popup that repeats the new id and password. OnStart
 * gives each network a pair of buttons that send Register or Unregister to the current screen, and
 * ShowLinked decides which of the pair is seen.
 */
#include "game/view/transfer/TransferSettingView.h"

#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::View::Transfer {

PREFAB("Popup/TransferSetting/TransferSettingConfirmPopup", TransferSettingConfirmPopupView);
PREFAB("Popup/TransferSetting/TransferSettingErrorPopup", GeneralPopupView);

constexpr TextKey keepSafeText{19373}, linkText{929215}, unlinkText{929216};

static void SetUp(Button& button, const std::string& label, void (ITransferSettingEventHandler::*operation)(eSnsType),
                  eSnsType type) {
  button.GetComponentInChildren<Text>(true)->SetText(label);
  // Captures copies, since the handler runs long after SetUp has returned. The screen is looked up
  // at the click, not when the button is set up.
  button.onClick.Add([=] {
    CurrentScreen::Send<ITransferSettingEventHandler>(
        [=](ITransferSettingEventHandler& screen) { (screen.*operation)(type); });
  });
}

void TransferSnsButtonHorizontalGroup::OnStart() {
  for (const eSnsType type : Model::Transfer::snsTypes) {
    SetUp(*snsRegisterButtons[type], linkText(SnsName(type)), &ITransferSettingEventHandler::Register, type);
    SetUp(*snsUnregisterButtons[type], unlinkText(SnsName(type)), &ITransferSettingEventHandler::Unregister, type);
  }
}

void TransferSnsButtonHorizontalGroup::ShowLinked(eSnsType type, bool isLinked) {
  // Networks that aren't offered are left alone, so their buttons and mark keep whatever state
  // they have.
  if (!IsOffered(type)) return;
  snsRegisterButtons[type]->GetObject().SetActive(!isLinked);
  snsUnregisterButtons[type]->GetObject().SetActive(isLinked);
  snsRegistercheckMark[type]->GetObject().SetActive(isLinked);
}

bool TransferSettingConfirmPopupView::SetData(const BaseInitialData& data) {
  const auto* pair = data.As<InitData>();
  // Without data of the right type, or with either half empty, no text is changed. The result is
  // true in both cases.
  if (!pair || pair->idStr.empty() || pair->passwordStr.empty()) return true;
  transferIdValueText->SetText(pair->idStr);
  transferPassValueText->SetText(pair->passwordStr);
  transferSettingDetailText->SetText(LocalizationManager::ReplaceLinebreaker(keepSafeText()));
  return true;
}

}  // namespace Varek::View::Transfer
