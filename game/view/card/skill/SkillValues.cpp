/*
 * Puts together the skill texts that need localized wording or several parts at once, for the
 * small setters of the header to call.
 */
#include "game/view/card/skill/SkillValues.h"

#include "game/global/language/LocalizationManager.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Card {

void ArtLimitBreakSkillNameValue::SetArtLimitBreakSkillNameValueView(const std::string& name, int limitBreakCount) {
  SetText(name);
  ShowPart(unLockedLimitBreakSkillTextObj, limitBreakCount == 0);
}

std::string MaxLevelText::PrefixByKey() { return LocalizationManager::Localize(50576, "Lv."); }

std::string MaxLevelText::PrefixByScript() { return LocalizationManager::LocalizeScript("Lv."); }

void TimeValue::Write(int seconds) {
  // 95 seconds give 1 and 35; 40 seconds hide the minutes and their heading. Whole hours drop out,
  // so 3725 gives 2 and 5.
  const int minutes = seconds / 60 % 60;
  if (minutes > 0) minutesValueText->SetText(std::to_string(minutes));
  ShowPart(minutesValueText, minutes > 0);
  ShowPart(minutesHeadingText, minutes > 0);
  secondsValueText->SetText(std::to_string(seconds % 60));
}

void DescriptionText::ShowLines(const std::string& detail) { Show(LocalizationManager::ReplaceLinebreaker(detail)); }

void EvolutionMark::Mark(bool isEvolution) {
  // An unchanged skill gets an empty text, which clears an earlier mark.
  SetText(isEvolution ? LocalizationManager::Localize(20814, "<color=#B42F00>進化</color>") : "");
}

}  // namespace Varek::View::Card
