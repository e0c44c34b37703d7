/*
 * Fills two popups of the deck screen: one collects wishes for a recommended deck, the other shows
 * base stats with what is added to them. In the first, the change events are crossed over, so a
 * choice on one side clears the other side and then refreshes the OK button. Both SetData methods
 * check the type of the data first and give false, with no view touched, when it is not their own
 * InitData.
 */
#include "game/view/deck/detail/DeckDetailPopups.h"

#include "game/global/ToStringExtand.h"

namespace Varek::View::Deck {

PREFAB("Popup/DeckDetail/DeckRecommendedSettingPopUpParts", DeckRecommendedSettingPopUpParts);
PREFAB("Popup/DeckDetail/DeckMainWeaponPowerDataPopup", DeckMainWeaponPowerDataPopup);

std::array<Ref<CardList::DeckRecommendView>, 3> DeckRecommendedSettingPopUpParts::Wishes() const {
  return {deckRecommendAttributeView, deckRecommendAttackTypeView, deckRecommendWeaponTypeView};
}

void DeckRecommendedSettingPopUpParts::OnCreate() {
  // The handlers are named for what they clear: a change in a wish clears the strongest view, and
  // a change there clears the wishes.
  for (const auto& wish : Wishes()) wish->onChanged.Add({this, &DeckRecommendedSettingPopUpParts::ResetAllUpper});
  deckRecommendStrongestView->onChanged.Add({this, &DeckRecommendedSettingPopUpParts::ResetAllBelow});
  allResetButton->onClick.Add({this, &DeckRecommendedSettingPopUpParts::AllReset});
}

bool DeckRecommendedSettingPopUpParts::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  deckRecommendWeaponTypeView->Init(given->isFrontRole);
  SetOkButton();
  return true;
}

void DeckRecommendedSettingPopUpParts::SetOkButton() {
  const bool hasWish = std::ranges::any_of(Wishes(), [](const auto& wish) { return wish->IsSelected(); });
  okButtonView->SetState(hasWish || deckRecommendStrongestView->IsSet(), false);
}

void DeckRecommendedSettingPopUpParts::ResetAllBelow() {
  for (const auto& wish : Wishes()) wish->ResetAll();
  SetOkButton();
}

void DeckRecommendedSettingPopUpParts::ResetAllUpper() {
  deckRecommendStrongestView->ResetAll();
  SetOkButton();
}

void DeckRecommendedSettingPopUpParts::AllReset() {
  // Both halves refresh the OK button, and just the second refresh sees the two sides cleared.
  ResetAllBelow();
  ResetAllUpper();
}

void MainWeaponPowerDataViewParts::SetValue(int baseValue, int addValue) {
  // A base of 1200 with 300 added gives 1500 as the current value and "(+300)" as the added part.
  baseValueText->SetText(ToStringExtand::ToStringWithComma(baseValue));
  currentValueText->SetText(ToStringExtand::ToStringWithComma(baseValue + addValue));
  addValueText->SetText("(+" + ToStringExtand::ToStringWithComma(addValue) + ")");
}

bool DeckMainWeaponPowerDataPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  attackData->SetValue(given->baseAttackPower, given->addAttackPower);
  magicAttackData->SetValue(given->baseMagicAttackPower, given->addMagicAttackPower);
  defenceData->SetValue(given->baseDefencePower, given->addDefencePower);
  magicDefenceData->SetValue(given->baseMagicDefencePower, given->addMagicDefencePower);
  return true;
}

}  // namespace Varek::View::Deck
