#include "game/view/card/skill/SkillValues.h"

#include "game/global/language/LocalizationManager.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Card {

void ArtLimitBreakSkillNameValue::SetArtLimitBreakSkillNameValueView(const std::string& name, int limitBreakCount) {
  SetText(name);
  ShowPart(unLockedLimitBreakSkillTextObj, limitBreakCount == 0);
}

void AfterQuestSupportSkillLevelValue::SetAfterQuestSupportSkillLevelValueView(int level, int before,
                                                                               std::string_view defaultColor) {
  if (ShowAfter(level, before, defaultColor) && questSupportSkillLevelValueText)
    questSupportSkillLevelValueText->SetActive(false);
}

void WeaponSkillLevels::Show(int quest, int gvg, int gvgSupport) {
  if (!ValueText::Accepts({quest, gvg})) return;
  questSkillLevelValueText->SetText(ValueText::Grouped(quest));
  gvgSkillLevelValueText->SetText(ValueText::Grouped(gvg));
  gvgSupportSkillLevelValueText->SetText(ValueText::Grouped(gvgSupport));
}

std::string MaxLevelText::PrefixByKey() { return LocalizationManager::Localize(50576, "Lv."); }

std::string MaxLevelText::PrefixByScript() { return LocalizationManager::LocalizeScript("Lv."); }

void AfterGvgSupportSkillAttackRangeValue::Initialize() {
  ShowRisen(LocalizationManager::LocalizeScript("進化後コロシアム補助スキル攻撃範囲"));
}

void TimeValue::Write(int seconds) {
  const int minutes = seconds / 60 % 60;
  if (minutes > 0) minutesValueText->SetText(std::to_string(minutes));
  ShowPart(minutesValueText, minutes > 0);
  ShowPart(minutesHeadingText, minutes > 0);
  secondsValueText->SetText(std::to_string(seconds % 60));
}

void DescriptionText::ShowLines(const std::string& detail) { Show(LocalizationManager::ReplaceLinebreaker(detail)); }

void EvolutionMark::Mark(bool isEvolution) {
  SetText(isEvolution ? LocalizationManager::Localize(20814, "<color=#B42F00>進化</color>") : "");
}

}  // namespace Varek::View::Card
