/*
 * Fits the merge page to one kind of card and unlocks its execute button only when material is
 * set.
 */
#include "game/view/card_merge/CardMergeConfirmView.h"

#include "game/view/card/CardTileParts.h"

namespace Varek::View::CardMerge {

void CardMergeConfirmView::Initialize(CardType cardType, bool isSetMaterial) {
  SetCardMergeViewType(cardType);
  SetCardMergeButton(isSetMaterial);
}

void CardMergeConfirmView::SetCardMergeViewType(CardType cardType) {
  // Relies on Weapon and Art bounding the kinds that can be shown. Any other kind leaves the page
  // as it was, but Initialize still sets the button.
  if (cardType < CardType::Weapon || cardType > CardType::Art) return;
  if (extraMissionNaviParentParts) extraMissionNaviParentParts->SetActive(cardType == CardType::Weapon);
  material->SetExperienceCostView(cardType);
}

}  // namespace Varek::View::CardMerge
