/*
 * Shows a card's skills as stacked rows, and hides the rows and lines that the card has no use
 * for. The growth stack decides which rows appear and hands each row to its subclass through Fill
 * and FillLimitBreakSkill, which choose the wording for a merge or a limit break. The evolution
 * popup fills a side for before and a side for after together, so that switching between them
 * changes only what is visible.
 */
#include "game/view/card/skill/SkillDetailParts.h"

#include "game/config/ViewDefine.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Card {

void GachaArtSkillDetailParts::ArtTexts::Show(const SkillRowValues& art) {
  nameValueText->SetText(art.name);
  spValueText->SetText(ValueText::Grouped(art.sp));
  leadTime->Write(art.leadTime);
  durationTime->Write(art.duration);
  detailValueText->SetText(art.detail);
}

// Sets every row and line on each call, so nothing stays from the card shown before, and default
// Rows hide the whole stack. Each line goes with the row below it.
void GrowthSkillStack::ShowRows(const Rows& rows) {
  ShowPart(questSkillDetailParts, rows.weapon);
  ShowPart(questSupportSkillDetailParts, rows.protector);
  ShowPart(punctuationLine001, rows.weapon);
  ShowPart(gvgSkillDetailParts, rows.weapon);
  ShowPart(punctuationLine002, rows.gvgSupport);
  ShowPart(gvgSupportSkillDetailParts, rows.gvgSupport);
  ShowPart(punctuationLine003, rows.limitBreak);
  ShowPart(limitBreakSkillDetailParts, rows.limitBreak);
}

void GrowthSkillStack::ShowWeapon(const WeaponSkills& skills, const WeaponSkills* after) {
  const Rows rows{
      .weapon = true, .gvgSupport = skills.gvgSupport.mstId != 0, .limitBreak = skills.limitBreak.mstId != 0};
  ShowRows(rows);
  Fill(*questSkillDetailParts, skills.quest, after ? &after->quest : nullptr);
  Fill(*gvgSkillDetailParts, skills.gvg, after ? &after->gvg : nullptr);
  if (rows.gvgSupport) Fill(*gvgSupportSkillDetailParts, skills.gvgSupport, after ? &after->gvgSupport : nullptr);
  if (rows.limitBreak)
    FillLimitBreakSkill(*limitBreakSkillDetailParts, skills.limitBreak, after ? &after->limitBreak : nullptr);
}

void GrowthSkillStack::ShowProtector(const SkillRowValues& skill, After after) {
  ShowRows({.protector = true});
  Fill(*questSupportSkillDetailParts, skill, after);
}

void EvolutionCardSkillDetailParts::SetEvolutionSkillViewChange(bool isAfter) {
  ShowPart(beforeParts, !isAfter);
  ShowPart(afterParts, isAfter);
}

void EvolutionCardSkillDetailParts::SetWeaponSkillDetailView(const WeaponSkills& skills, const WeaponSkills& after) {
  beforeParts->ShowWeapon(skills, nullptr);
  // The side after is given the earlier skills to compare with; the side before gets null, so none
  // of its names is marked.
  afterParts->ShowWeapon(after, &skills);
}

void EvolutionCardSkillDetailParts::SetProtectorSkillDetailView(const SkillRowValues& skill,
                                                                const SkillRowValues& after) {
  beforeParts->ShowProtector(skill, nullptr);
  afterParts->ShowProtector(after, &skill);
}

void EvolutionCardSkillDetailParts::SetArtSkillDetailView(const ArtSkills& arts, const ArtSkills& after) {
  beforeParts->ShowArt(arts, nullptr);
  afterParts->ShowArt(after, &arts);
}

// Gives whether there is such a skill.
static bool MarkName(SkillRowValues& skill, const SkillRowValues* before) {
  // The ids are compared, not the names, so skills with ids 12 and 15 differ even when they share
  // a name. This rewrites the name in place, which is why the callers take their skills by value.
  if (before && skill.mstId != 0)
    skill.name = ValueText::Compared(skill.name, skill.mstId, before->mstId, ViewDefine::BaseDarkBrownColor);
  return skill.mstId != 0;
}

// Each Show method starts from here and then only turns parts on, so a side can pass from a weapon
// to a protector or an art.
void EvolutionCardSkillDetailParts::Side::HideRows() {
  for (const auto& part : std::initializer_list<Ref<Component>>{
           questSkillDetailParts, questSupportSkillDetailParts, gvgLine, gvgSkillDetailParts, gvgSupportLine,
           gvgSupportSkillDetailParts, limitBreakLine, limitBreakSkillDetailParts})
    ShowPart(part, false);
}

// A quest skill that comes only with the evolution is not announced.
void EvolutionCardSkillDetailParts::Side::ShowWeapon(WeaponSkills skills, const WeaponSkills* before) {
  HideRows();
  ShowPart(gvgLine, true);
  // The skills are references into this method's own copy, so that MarkName's change reaches
  // SetWithoutLevels. The quest row stands first and has no line, hence the empty Ref.
  const struct {
    SkillRowValues& skill;
    const SkillRowValues* before;
    Ref<SkillRow> row;
    Ref<Component> line;
  } rows[] = {{skills.quest, before ? &before->quest : nullptr, questSkillDetailParts, {}},
              {skills.gvg, before ? &before->gvg : nullptr, gvgSkillDetailParts, gvgLine},
              {skills.gvgSupport, before ? &before->gvgSupport : nullptr, gvgSupportSkillDetailParts, gvgSupportLine},
              {skills.limitBreak, before ? &before->limitBreak : nullptr, limitBreakSkillDetailParts, limitBreakLine}};
  for (const auto& [skill, earlier, row, line] : rows) {
    // The address tells the quest entry from the others. On the side after, a quest id going from
    // 0 to 8 is skipped, while a gvgSupport id doing the same is shown. On the side before,
    // earlier is null and only a missing skill is skipped.
    if (!MarkName(skill, earlier) || (&skill == &skills.quest && earlier && earlier->mstId == 0)) continue;
    ShowPart(row, true);
    ShowPart(line, true);
    row->SetWithoutLevels(skill);
  }
}

void EvolutionCardSkillDetailParts::Side::ShowProtector(SkillRowValues skill, const SkillRowValues* before) {
  HideRows();
  if (!MarkName(skill, before)) return;
  ShowPart(questSupportSkillDetailParts, true);
  questSupportSkillDetailParts->SetWithoutLevels(skill);
}

void EvolutionCardSkillDetailParts::Side::ShowArt(ArtSkills arts, const ArtSkills* before) {
  HideRows();
  ShowPart(gvgLine, true);
  // Unlike a weapon's quest skill, an art that is new with the evolution does appear on the side
  // after.
  if (MarkName(arts.quest, before ? &before->quest : nullptr)) {
    ShowPart(questSkillDetailParts, true);
    questSkillDetailParts->SetArt(arts.quest);
  }
  if (MarkName(arts.gvg, before ? &before->gvg : nullptr)) {
    ShowPart(gvgSkillDetailParts, true);
    gvgSkillDetailParts->SetArt(arts.gvg);
  }
}

}  // namespace Varek::View::Card
