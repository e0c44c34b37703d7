/*
 * Turns the values of a skill into the lines of its row, choosing for each kind which lines are
 * visible. The plain setters combine texts, use and levels, and each settles both optional lines,
 * so a row can be filled again with another kind. The growth row keeps the texts but hides those
 * two lines, and writes its levels as one string into a line of its own.
 */
#include "game/view/card/skill/SkillRow.h"

#include "game/config/ViewDefine.h"
#include "game/global/language/TextKey.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Card {

void SkillRow::SetWeaponSkill(const SkillRowValues& skill) {
  SetTexts(skill);
  SetUse(skill, false);
  SetLevels(skill);
}

void SkillRow::SetSupportSkill(const SkillRowValues& skill) {
  SetTexts(skill);
  ShowPart(useLine, false);
  SetLevels(skill);
}

void SkillRow::SetProtectorSkill(const SkillRowValues& skill) {
  // Written directly instead of through SetTexts, so that an empty name or detail is passed over
  // and the text already there stays.
  if (!skill.name.empty()) skillNameValue->SetText(skill.name);
  if (!skill.detail.empty()) skillDetailValue->SetText(skill.detail);
  ShowPart(useLine, false);
  SetLevels(skill);
}

void SkillRow::SetArt(const SkillRowValues& art) {
  SetTexts(art);
  SetUse(art, true);
  ShowPart(levelLine, false);
}

void SkillRow::SetWithoutLevels(const SkillRowValues& skill) {
  SetTexts(skill);
  // Either one is enough: a skill with 0 SP and a range still shows the line, and only one with
  // neither loses it.
  if (skill.sp > 0 || !skill.attackRange.empty())
    SetUse(skill, false);
  else
    ShowPart(useLine, false);
  ShowPart(levelLine, false);
}

void SkillRow::SetTexts(const SkillRowValues& skill) {
  skillNameValue->SetQuestSkillNameValueView(skill.name);
  skillDetailValue->SetQuestSkillDetailValueView(skill.detail);
}

void SkillRow::SetUse(const SkillRowValues& skill, bool isArt) {
  ShowPart(useLine, true);
  // Skills and arts share this line, a skill showing its range and an art its two times. All three
  // are set on each call, because the row may have held the other kind before.
  ShowPart(useLine->skillAttackRangeValue, !isArt);
  ShowPart(useLine->skillLeadTimeValue, isArt);
  ShowPart(useLine->skillDurationTimeValue, isArt);
  useLine->skillSpValue->SetQuestSkillSpValueView(skill.sp);
  if (!isArt) return useLine->skillAttackRangeValue->SetQuestSkillAttackRangeValueView(skill.attackRange);
  useLine->skillLeadTimeValue->SetQuestSkillLeadTimeValueView(skill.leadTime);
  useLine->skillDurationTimeValue->SetQuestSkillDurationTimeValueView(skill.duration);
}

void SkillRow::SetLevels(const SkillRowValues& skill) {
  ShowPart(levelLine, true);
  levelLine->skillLevelValue->SetQuestSkillLevelValueView(skill.level);
  levelLine->skillMaxLevelValue->SetQuestSkillMaxLevelValueView(skill.maxLevel);
  levelLine->skillNextLevelExpValue->SetQuestSkillNextLevelExpValueView(skill.nextLevelExp);
  levelLine->skillExpGauge->SetQuestSkillExpPercentGaugeBar(skill.expPercent, skill.isMax, true);
}

// Going from 12 to 15 gives " → 15". The arrow stays outside the part that is compared and
// colored.
static std::string Changed(int after, int before) {
  return " → " + ValueText::Compared(ValueText::Grouped(after), after, before, ViewDefine::BaseDarkBrownColor);
}

void GrowthSkillRow::Show(const SkillRowValues& skill, const std::string& levels) {
  SetTexts(skill);
  ShowPart(useLine, false);
  ShowPart(levelLine, false);
  growthLine->levelsText->SetText(levels);
  // The gauge is off unless the caller turns it on again after this call, as SetMerge does when it
  // has values to come.
  ShowPart(growthLine->skillExpGauge, false);
}

void GrowthSkillRow::SetMerge(const SkillRowValues& skill, AfterValues after) {
  constexpr TextKey level{50576};
  std::string levels = fmt::format("{}{}/{}", level(), skill.level, skill.maxLevel);
  // Level 3 of 10 rising to 5 of 12 reads "3/10 → 5/12" after the prefix. Only the level is
  // compared; the new maximum follows plainly.
  if (after) levels += fmt::format("{}/{}", Changed(after->level, skill.level), after->maxLevel);
  Show(skill, levels);
  if (!after) return;
  ShowPart(growthLine->skillExpGauge, true);
  growthLine->skillExpGauge->SetQuestSkillExpPercentGaugeBar(after->expPercent, after->isMax, true);
}

// Marked as the layouts mark the card's own new highest level.
void GrowthSkillRow::SetLimitBreak(const SkillRowValues& skill, AfterValues after) {
  // A highest level of 40 that becomes 50 reads "40 → 50" after the prefix, and just "40" without
  // after.
  Show(skill, fmt::format("{}{}{}", LocalizationManager::LocalizeScript("最大Lv:"), skill.maxLevel,
                          after ? Changed(after->maxLevel, skill.maxLevel) : ""));
}

void GrowthSkillRow::SetLimitBreakSkill(const SkillRowValues& skill, AfterValues after) {
  constexpr TextKey level{50576}, notOpen{19556};
  // Level 0 is worded instead of numbered. Going from 0 to 1, the row shows that wording followed
  // by " → 1", with no prefix before the new level.
  const std::string now = skill.level == 0 ? notOpen() : fmt::format("{}{}", level(), skill.level);
  Show(skill, after ? now + Changed(after->level, skill.level) : now);
}

}  // namespace Varek::View::Card
