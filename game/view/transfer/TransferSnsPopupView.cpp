/*
 * Lets a player sign in to a social network and then take over the account linked to it. Each
 * network has a Sequence, and the last one to sign in successfully becomes useMigrationSequence.
 * The go button opens once that sequence is signed in and the region is settled, so both events
 * lead to the same check.
 */
#include "game/view/transfer/TransferSnsPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::Transfer {

using namespace Model::Transfer;

PREFAB("Popup/Login/TransferSelectSnsPopup", TransferSnsPopupView);
PREFAB("Popup/Login/TransferSelectSnsPopupForAP", TransferSnsPopupViewForAP);

void TransferSnsPopupView::OnStart() {
  for (const eSnsType type : snsTypes) {
    // The sequences are appended in the order of snsTypes but later fetched by type, so that list
    // has to run in index order from 0.
    migrationSequecies.push_back(std::make_unique<Sequence>(snsPlatforms[type], *TransferServerRow::Title(),
                                                            [this, type](bool isIn) { onLoginFinished(type, isIn); }));
    snsButtons[type]->GetComponentInChildren<Text>(true)->SetText(SnsName(type));
    snsButtons[type]->onClick.Add([this, type] { OnSelectButtonClick(type); });
  }
  goToMigrationButton->SetInteractable(false);
  goToMigrationButton->onClick.Add({this, &TransferSnsPopupView::OnGoToMigrationOkButtonClick});
  // Set before InitIn, which for AP chooses a region at once and calls onChosen.
  selectServerField->onChosen = {this, &TransferSnsPopupView::CheckGotoMigrationButtonActive};
  selectServerField->InitIn(*this, IsForAP());
}

void TransferSnsPopupView::onLoginFinished(eSnsType type, bool succeeded) {
  constexpr TextKey linkedWith{50922};
  // A failed login keeps the sequence chosen before, and only the button is checked again.
  if (succeeded) {
    useMigrationSequence = migrationSequecies[type].get();
    for (const eSnsType each : snsTypes) OffButtons[each]->GetObject().SetActive(each == type);
    ConnectSnsText->SetText(linkedWith(SnsName(type)));
  }
  CheckGotoMigrationButtonActive();
}

bool TransferSnsPopupView::CanTakeOver() const {
  return useMigrationSequence && useMigrationSequence->SnsLoginSucceeded() && selectServerField->IsSettled();
}

void TransferSnsPopupView::CheckGotoMigrationButtonActive() { goToMigrationButton->SetInteractable(CanTakeOver()); }

void TransferSnsPopupView::OnGoToMigrationOkButtonClick() {
  // Checked again at the click, as useMigrationSequence is null until a login succeeds.
  if (!CanTakeOver()) return;
  TransferServerRow::Title()->TransfertResultView = this;
  useMigrationSequence->Proceed();
}

}  // namespace Varek::View::Transfer
