/*
 * Turns taps on the rows of wishes into choices and gathers them for the recommendation. The lit
 * buttons are the only record of a choice, so Chosen reads them anew each time.
 */
#include "game/view/card_list/DeckRecommendViews.h"

#include "game/view/common/popup/PopupView.h"

namespace Varek::View::CardList {

void DeckRecommendView::OnCreate() {
  row->onTap.Add([this](int value) { Flip(value); });
}

std::vector<int> DeckRecommendView::Chosen() const {
  std::vector<int> values = row->Values();
  std::erase_if(values, [this](int value) { return !row->IsOn(value); });
  return values;
}

void DeckRecommendView::Flip(int value) {
  // Must be read before the reset, which puts the button out. A second tap on a lit button thus
  // leaves it off.
  const bool wasOn = row->IsOn(value);
  if (IsSingleChoice()) ResetAll();
  row->ButtonOf(value)->SetOn(!wasOn);
  onChanged();
}

void DeckRecommendWeaponTypeView::Init(bool isFrontWeapon) {
  // Sword divides the types: from its number upward they are offered for front weapons, below it
  // for the others.
  for (const int type : row->Values())
    row->SetOffered(type, (type >= static_cast<int>(CardDetailType::Sword)) == isFrontWeapon);
}

void DeckRefineOkButton::Execute(IDeckDetailEventHandler& controller) {
  const auto popup = GetComponentInParent<PopupView>();
  std::vector<int> weaponTypes = popup->GetComponentInChildren<DeckRecommendWeaponTypeView>(true)->Chosen();
  // The strongest wish overrides the weapon types: an empty list is passed even if some are lit.
  if (popup->GetComponentInChildren<DeckRecommendStrongestView>(true)->IsSet()) weaponTypes.clear();
  controller.OnRecommendDeckCard(
      false, popup->GetComponentInChildren<DeckRecommendAttributeView>(true)->CurrentSetting(),
      popup->GetComponentInChildren<DeckRecommendAttackTypeView>(true)->CurrentSetting(), std::move(weaponTypes));
}

}  // namespace Varek::View::CardList
