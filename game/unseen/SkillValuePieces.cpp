// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/SkillValuePieces.h"

#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Card {

// Holds the longer setters and the samples of the skill pieces. This one hides the level before
// only if ShowAfter reports success and the object has been given. The weapon's levels are checked
// before they are written, and the samples take the same way as real values, so calling Initialize
// later overwrites what was shown.
void AfterQuestSupportSkillLevelValue::SetAfterQuestSupportSkillLevelValueView(int level, int before,
                                                                               std::string_view defaultColor) {
  if (ShowAfter(level, before, defaultColor) && questSupportSkillLevelValueText)
    questSupportSkillLevelValueText->SetActive(false);
}

void WeaponSkillLevels::Show(int quest, int gvg, int gvgSupport) {
  // The test comes before the first write, so a refused quest or gvg level leaves all three texts
  // as they were.
  if (!ValueText::Accepts({quest, gvg})) return;
  questSkillLevelValueText->SetText(ValueText::Grouped(quest));
  gvgSkillLevelValueText->SetText(ValueText::Grouped(gvg));
  gvgSupportSkillLevelValueText->SetText(ValueText::Grouped(gvgSupport));
}

void AfterGvgSupportSkillAttackRangeValue::Initialize() {
  ShowRisen(LocalizationManager::LocalizeScript("進化後コロシアム補助スキル攻撃範囲"));
}

void SkillExpGauge::Initialize() {
  SetQuestSkillExpPercentGaugeBar(50, 100);
  SetGvgSkillExpPercentGaugeBar(60, 100);
  SetGvgSupportSkillExpPercentGaugeBar(70, 100);
}

}  // namespace Varek::View::Card
