/*
 * Builds a popup with one button for each way to draw and marks the chosen one. SetData copies the
 * button template for each record and then selects the present choice. Later taps take the same
 * path through SelectProbability, which moves the mark and gives the close button the new id along
 * with the caller's callback.
 */
#include "game/view/drell_shooting_gacha/DrellShootingGachaProbabilitySelectPopUpView.h"

#include "game/config/drell_shooting_gacha/DrellShootingGachaDefine.h"
#include "game/view/common/Copies.h"

namespace Varek::View::DrellShootingGacha {

using Define = DrellShootingGachaDefine;

PREFAB("Popup/DrellShootingGachaTop/DrellShootingGachaProbabilitySelectPopup",
       DrellShootingGachaProbabilitySelectPopUpView);

void DrellShootingGachaProbabilitySelectButtonView::SetUI(
    const Data::DrellShootingGacha::DrellShootingGachaTopButtonDataRecord& draw, int specialMinimumNum) {
  probabilityId = draw.probabilityId;
  // The special draw is described by the least number of tickets it needs, the others by price and
  // repeat count.
  descriptionText->SetText(
      draw.isSpecial ? Define::GetTopProbabilitySelectButtonDescriptionSpecialProbabilityText(specialMinimumNum)
                     : Define::GetTopProbabilitySelectButtonDescriptionText(draw.price, draw.repeatCount));
  execButtonView->SetUI(draw);
  cannotDrawView->SetActive(!draw.isSelectable);
  // A draw that can't be selected stays in the list but takes no taps.
  SetInteractable(draw.isSelectable);
}

void DrellShootingGachaProbabilitySelectButtonView::Select(bool isSelected) {
  selectFrameImage->GetObject().SetActive(isSelected);
  selectIconImage->GetObject().SetActive(isSelected);
}

bool DrellShootingGachaProbabilitySelectPopUpView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  headerText->SetText(Define::TopProbabilitySelectHeaderText());
  descriptionCommonText->SetText(Define::TopProbabilitySelectDescriptionCommonText());
  descriptionProbabilityText->SetText(Define::TopSpecialProbabilitySelectDescriptionText());
  for (const auto& draw : initial->res.boxShootingGachaButtonList) {
    const auto button = AddCopy(Ref(probabilitySelectButtonView), probabilitySelectButtonViewParent.Get());
    button->SetUI(draw, initial->res.boxShootingGachaInfo.minimumTicketNumToDrawSpecial);
    // The id is copied into the handler, so a tap doesn't depend on the initial data still being
    // there.
    button->onClick.Add([this, id = draw.probabilityId] { SelectProbability(id); });
    probabilitySelectButtonViewList.push_back(button);
  }
  // This and the filled button list have to be in place before SelectProbability, which uses both.
  setProbabiltyAction = initial->setProbabiltyAction;
  SelectProbability(initial->probabilityId);
  androidBackKeyAction = [] {};  // only its button takes the choice over
  return true;
}

void DrellShootingGachaProbabilitySelectPopUpView::SelectProbability(int probabilityId) {
  // Goes through all the buttons, so the former choice loses its mark in the same pass.
  for (const auto& button : probabilitySelectButtonViewList) button->Select(button->ProbabilityId() == probabilityId);
  hideButton->SetAction(probabilityId, setProbabiltyAction);
}

}  // namespace Varek::View::DrellShootingGacha
