/*
 * Writes the numbers of a card into the texts of a view. Most setters first ask
 * ValueText::Accepts, or make a test of their own, and return before they touch a text when the
 * value is refused, so the view keeps what it showed. The stat views share StatTexts::Show, which
 * takes the number format as a function.
 */
#include "game/view/card/CardValues.h"

#include "engine/core/Log.h"
#include "game/config/ViewDefine.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/card/CardModel.h"

namespace Varek::View::Card {

void LevelValue::SetLevelValueView(int level, bool isMax) {
  if (!ValueText::Accepts({level})) return;
  levelValueText->SetText(ValueText::Grouped(level));
  // Without a heading the number stands alone, and isMax has no effect.
  if (!levelHeadingText) return;
  levelHeadingText->SetText(isMax ? LocalizationManager::LocalizeScript("最大Lv:")
                                  : LocalizationManager::LocalizeScript("Lv:"));
}

void TotalPowerValue::SetTotalPowerValueView(const CardModel& cardModel, bool isMax) {
  totalPowerValueText->SetText(ValueText::Grouped(cardModel.TotalPower()));
  totalPowerHeadingText->SetText(isMax ? LocalizationManager::LocalizeScript("最大総合値:")
                                       : LocalizationManager::LocalizeScript("総合値:"));
}

void AfterMaterialCountValue::SetAfterMaterialCountValueView(int count, int maxCount) {
  if (count < 0) return Log::Error("強化素材数値が存在しない");
  SetText(Risen(count) + "/" + Plain(maxCount));
}

void EvolutionCount::SetEvolutionCountView(int count, int maxCount) {
  // Only the count is tested. A count of 2 with a maximum of 5 becomes "2" in one text and "/5" in
  // the other.
  if (!ValueText::Accepts({count})) return;
  evolutionCountValueText->SetText(std::to_string(count));
  evolutionCountMaxText->SetText("/" + std::to_string(maxCount));
}

void MedalTrade::Initialize() {
  SetCostValueView(55);
  SetAttackRangeValueView(LocalizationManager::LocalizeScript("範囲"));
}

void MedalTrade::SetCostValueView(int cost) {
  if (ValueText::Accepts({cost})) costValueText->SetText(std::to_string(cost));
}

void MedalTrade::SetAttackRangeValueView(const std::string& range) {
  if (range.empty()) return Log::Error("画像が存在しない");
  attackRangeValueText->SetText(range);
}

void StatTexts::Show(std::string (*format)(int), int attack, int defence, int magicAttack, int magicDefence) {
  // The test comes before the first SetText, so one refused stat leaves all four texts as they
  // were.
  if (!ValueText::Accepts({attack, defence, magicAttack, magicDefence})) return;
  attackPowerValueText->SetText(format(attack));
  defencePowerValueText->SetText(format(defence));
  magicAttackPowerValueText->SetText(format(magicAttack));
  magicDefencePowerValueText->SetText(format(magicDefence));
}

void StatTexts::ShowAttacks(bool isShown) {
  attackPowerValueText->GetObject().SetActive(isShown);
  magicAttackPowerValueText->GetObject().SetActive(isShown);
}

void StatusValue::SetStatusValueView(int attack, int defence, int magicAttack, int magicDefence, bool isProtecter,
                                     bool isEvolution) {
  // Show makes this test too but returns nothing, so without it here a refused call would still go
  // on to change the style or write the dashes.
  if (!ValueText::Accepts({attack, defence, magicAttack, magicDefence})) return;
  Show(ValueText::Grouped, attack, defence, magicAttack, magicDefence);
  const auto attacks = {attackPowerValueText.Get(), magicAttackPowerValueText.Get()};
  if (!isProtecter) {
    // Taking the style out of the member marks the attacks as numbers again, so the next protector
    // saves it afresh.
    if (const auto style = std::exchange(numberStyle, {}))
      for (Text* text : attacks) text->SetStyle(*style);
    return;
  }
  // Saved only once: for a second protector in a row the text already has the look of the dashes,
  // and saving that would lose the look of the numbers.
  if (!numberStyle) numberStyle = attackPowerValueText->Style();
  for (Text* text : attacks) {
    text->SetText("-");
    text->SetAlign(AlignX::Center, AlignY::Top);
    if (isEvolution) text->GetObject().SetActive(false);
  }
  defencePowerValueText->GetObject().SetActive(true);
  magicDefencePowerValueText->GetObject().SetActive(true);
}

void AfterStatusValue::SetAfterStatusValueView(int attack, int defence, int magicAttack, int magicDefence,
                                               int beforeAttack, int beforeDefence, int beforeMagicAttack,
                                               int beforeMagicDefence) {
  // Only the new stats are tested; the old ones serve for comparison.
  if (!ValueText::Accepts({attack, defence, magicAttack, magicDefence})) return;
  const auto show = [](Text& text, int after, int before) {
    text.SetText(ValueText::Compared(ValueText::Grouped(after), after, before, ViewDefine::BaseDarkBrownColor));
  };
  show(*attackPowerValueText, attack, beforeAttack);
  show(*defencePowerValueText, defence, beforeDefence);
  show(*magicAttackPowerValueText, magicAttack, beforeMagicAttack);
  show(*magicDefencePowerValueText, magicDefence, beforeMagicDefence);
}

// From 1200 to 1350 it writes 1350 in red. From 1200 to 1100, or with no change, it writes 1200 in
// dark brown, so a fall is never shown.
void ParameterCustomizeStatusValue::ShowLarger(Text& text, int current, int after) {
  text.SetColor(after > current ? ViewDefine::BaseRedColor : ViewDefine::BaseDarkBrownColor);
  text.SetText(ValueText::Grouped(std::max(current, after)));
}

}  // namespace Varek::View::Card
