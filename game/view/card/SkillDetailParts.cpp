/*
 * Decides which skill rows of a popup are visible, and which lines between them. Each stack first
 * settles its rows by the kind of card, then by whether the optional skills exist. The detail
 * stack also passes the values on to its rows, while the evolution stack sets up two sides at once
 * and later only swaps them. Popups can be used again for another card, so the row methods set
 * hidden parts as well as shown ones.
 */
#include "game/view/card/SkillDetailParts.h"

#include "engine/core/Log.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Card {

// The support row takes the place of the quest row for a protector. The second line and the gvg
// support row start hidden each time, so those of an earlier weapon don't linger; only
// SetWeaponSkillDetailView brings them back.
void CardDetailSkillDetailParts::ShowRows(bool isProtector, bool isWeapon) {
  ShowPart(cardDetailQuestSkillDetailParts, !isProtector);
  ShowPart(cardDetailQuestSupportSkillDetailParts, isProtector);
  ShowPart(punctuationLine001, isWeapon);
  ShowPart(cardDetailGvgSkillDetailParts, !isProtector);
  ShowPart(punctuationLine002, false);
  ShowPart(cardDetailGvgSupportSkillDetailParts, false);
}

void CardDetailSkillDetailParts::SetWeaponSkillDetailView(const WeaponSkills& skills) {
  ShowRows(false, true);
  cardDetailQuestSkillDetailParts->SetWeaponSkill(skills.quest);
  cardDetailGvgSkillDetailParts->SetWeaponSkill(skills.gvg);
  // Here an empty name means that the weapon has no such skill, whereas the growth and evolution
  // stacks go by an mstId of 0.
  if (skills.gvgSupport.name.empty()) return;
  ShowPart(punctuationLine002, true);
  ShowPart(cardDetailGvgSupportSkillDetailParts, true);
  cardDetailGvgSupportSkillDetailParts->SetSupportSkill(skills.gvgSupport);
}

void CardDetailSkillDetailParts::SetProtectorSkillDetailView(const SkillRowValues& skill) {
  ShowRows(true, false);
  cardDetailQuestSupportSkillDetailParts->SetProtectorSkill(skill);
}

void CardDetailSkillDetailParts::SetArtSkillDetailView(const ArtSkills& arts) {
  // Neither protector nor weapon: an art gets the quest and gvg rows, but no line between them.
  ShowRows(false, false);
  cardDetailQuestSkillDetailParts->SetArt(arts.quest);
  cardDetailGvgSkillDetailParts->SetArt(arts.gvg);
}

void GachaArtSkillDetailParts::ArtTexts::Show(const SkillRowValues& art) {
  nameValueText->SetText(art.name);
  // Grouped only formats. The check for negative numbers is in ValueText::Show, which is not used
  // here.
  spValueText->SetText(ValueText::Grouped(art.sp));
  leadTime->Write(art.leadTime);
  durationTime->Write(art.duration);
  detailValueText->SetText(art.detail);
}

// Each line is tied to the row below it, so a missing row takes its line along and no two lines
// meet. Fields left out of Rows are false, which is how ShowRows({}) hides the whole stack for
// arts.
void GrowthSkillStack::ShowRows(const Rows& rows) {
  questSkillDetailParts->SetActive(rows.weapon);
  questSupportSkillDetailParts->SetActive(rows.protector);
  ShowPart(punctuationLine001, rows.weapon);
  gvgSkillDetailParts->SetActive(rows.weapon);
  ShowPart(punctuationLine002, rows.gvgSupport);
  gvgSupportSkillDetailParts->SetActive(rows.gvgSupport);
  ShowPart(punctuationLine003, rows.limitBreak);
  limitBreakSkillDetailParts->SetActive(rows.limitBreak);
}

void GrowthSkillStack::ShowWeapon(const WeaponSkills& skills) {
  // The two optional rows are independent: a weapon with a limit break skill but no gvg support
  // shows punctuationLine003 without punctuationLine002.
  ShowRows({.weapon = true, .gvgSupport = skills.gvgSupport.mstId != 0, .limitBreak = skills.limitBreak.mstId != 0});
  PENDING("fills a weapon's rows of a merge or a limit break (CardMergeQuestSkillDetailParts and its like)");
}

void GrowthSkillStack::ShowProtector() {
  ShowRows({.protector = true});
  PENDING("fills a protector's row of a merge or a limit break (CardMergeQuestSupportSkillDetailParts)");
}

void EvolutionCardSkillDetailParts::SetEvolutionSkillViewChange(bool isAfter) {
  // Both sides were set up together by one of the setters below, so the switch needs no skills.
  ShowPart(beforeParts, !isAfter);
  ShowPart(afterParts, isAfter);
}

void EvolutionCardSkillDetailParts::SetWeaponSkillDetailView(const WeaponSkills& skills, const WeaponSkills& after) {
  // Each side judges its rows from its own skills, so a row that only the evolved card has appears
  // on the after side alone.
  beforeParts->Show(skills, {}, false);
  afterParts->Show(after, {}, false);
}

void EvolutionCardSkillDetailParts::SetProtectorSkillDetailView(const SkillRowValues& skill,
                                                                const SkillRowValues& after) {
  beforeParts->Show({}, skill, true);
  afterParts->Show({}, after, true);
}

void EvolutionCardSkillDetailParts::SetArtSkillDetailView(const ArtSkills& arts, const ArtSkills& after) {
  // An art has no gvg support or limit break skill; those two fields keep their defaults.
  beforeParts->Show({.quest = arts.quest, .gvg = arts.gvg}, {}, false);
  afterParts->Show({.quest = after.quest, .gvg = after.gvg}, {}, false);
}

void EvolutionCardSkillDetailParts::Side::Show(const WeaponSkills& skills, const SkillRowValues& protectorSkill,
                                               bool isProtector) {
  // An mstId of 0 stands for no skill. With quest 11, gvg 12, gvg support 0 and limit break 14,
  // three rows and two lines are shown.
  questSkillDetailParts->SetActive(skills.quest.mstId != 0);
  questSupportSkillDetailParts->SetActive(protectorSkill.mstId != 0);
  // Goes by the kind of card instead of an mstId, so arts get this line too, unlike in
  // CardDetailSkillDetailParts.
  ShowPart(gvgLine, !isProtector);
  gvgSkillDetailParts->SetActive(skills.gvg.mstId != 0);
  ShowPart(gvgSupportLine, skills.gvgSupport.mstId != 0);
  gvgSupportSkillDetailParts->SetActive(skills.gvgSupport.mstId != 0);
  ShowPart(limitBreakLine, skills.limitBreak.mstId != 0);
  limitBreakSkillDetailParts->SetActive(skills.limitBreak.mstId != 0);
  PENDING("fills the rows of an evolution (EvolutionQuestSkillDetailParts and its like)");
}

}  // namespace Varek::View::Card
