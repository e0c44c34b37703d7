/*
 * Keeps the footer of the card choice in step with what is chosen: up to three small pictures,
 * their count, and the reset and confirm buttons. Choosing or dropping a card changes pictures and
 * count only, so the caller follows with SetFooterButtons; OnReset does both.
 */
#include "game/view/gacha/card_choice/LimitBreakGachaMateriaSelectionFooterView.h"

#include "engine/data/Format.h"
#include "game/config/gacha/GachaDefine.h"

namespace Varek::View::Gacha {

static void Put(const Ref<Image>& place, const SpritePtr& sprite) {
  place->SetSprite(sprite);
  place->SetEnabled(static_cast<bool>(sprite));  // behind it the place itself shows
}

std::string LimitBreakGachaMateriaSelectionFooterView::CountText(int count) {
  return Format(GachaDefine::LimitBreakGachaMaterialSelectionCardSelectOnlyNumberText, count,
                GachaContext::LimitBreakGachaMaxSelectableCardCount);
}

void LimitBreakGachaMateriaSelectionFooterView::Init(PickupType pickupType) {
  footerSelectCardGroup->GetObject().SetActive(pickupType == PickupType::BothWeaponAndNightmare);
  footerSelectCardGroup->cardSelectText->SetText(GachaDefine::LimitBreakGachaMaterialSelectionCardSelectOnlyText());
  OnReset();
}

void LimitBreakGachaMateriaSelectionFooterView::SetFooterButtons(int selectedCount) {
  buttons->cardResetButton->SetInteractable(selectedCount > 0);
  // Confirming needs the full number, while a single card is enough for a reset.
  buttons->confirmButton->SetInteractable(selectedCount == GachaContext::LimitBreakGachaMaxSelectableCardCount);
}

void LimitBreakGachaMateriaSelectionFooterView::SelectCard(int count, const SpritePtr& sprite) {
  Put(PlaceOf(count), sprite);
  SetCount(count);
}

void LimitBreakGachaMateriaSelectionFooterView::DeselectCard(int value, int count) {
  // Dropping the first of three copies picture 2 to place 1 and 3 to 2, then empties place 3 and
  // sets the count to 2. Here count is the number before the drop.
  for (int order = value; order < count; order++) Put(PlaceOf(order), PlaceOf(order + 1)->Sprite());
  SelectCard(count, nullptr);
  SetCount(count - 1);
}

void LimitBreakGachaMateriaSelectionFooterView::DeselectAll() {
  for (const auto& place : CardSelectImage()) Put(place, nullptr);
  SetCount(0);
}

void LimitBreakGachaMateriaSelectionFooterView::SetCardImage(int count, const SpritePtr& sprite) {
  // Without a sprite the place keeps what it has, unlike in SelectCard; the count is not touched.
  if (sprite) Put(PlaceOf(count), sprite);
}

void LimitBreakGachaMateriaSelectionFooterView::OnReset() {
  SetFooterButtons(0);
  DeselectAll();
}

}  // namespace Varek::View::Gacha
