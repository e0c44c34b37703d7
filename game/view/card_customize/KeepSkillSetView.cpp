/*
 * Shows a weapon's three customisable skills and marks which of them a draw will keep. Initialize
 * fills the rows from the card, then SetSkillKeeplistView sets the marks and the colours of the
 * names. That order matters, since filling a row hides its mark again.
 */
#include "game/view/card_customize/KeepSkillSetView.h"

#include "game/config/ViewDefine.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/card/skill/SkillsOfCard.h"

namespace Varek::View::CardCustomize {

using Card::ShowPart;

std::array<CustomSkill, 3> CustomSkillsOf(const CardModel& card) {
  const auto skills = Card::WeaponSkillsOf(card);
  return {{{SkillCustomType::Quest, skills.quest},
           {SkillCustomType::Front, skills.gvg},
           {SkillCustomType::Auto, skills.gvgSupport}}};
}

void KeepSkillSetView::SetSkillView(const Card::SkillRowValues& skill) {
  // The whole row goes when there is no skill; its texts are written all the same.
  GetObject().SetActive(skill.mstId != 0);
  skillNameValueText->SetText(skill.name);
  skillLevelValueText->SetText(std::to_string(skill.level));
  // Only the mark is reset here. The name keeps its colour until SetKeepSkill runs.
  ShowPart(keepOn, false);
}

void KeepSkillSetView::SetKeepSkill(bool isOn) {
  skillNameValueText->SetColor(isOn ? ViewDefine::BaseDarkBrownColor : ViewDefine::BaseRedColor);
  ShowPart(keepOn, isOn);
}

std::array<std::pair<SkillCustomType, Ref<KeepSkillSetView>>, 3> KeepSkillRows::Rows() const {
  return {{{SkillCustomType::Quest, questSkillSetView},
           {SkillCustomType::Front, gvgSkillSetView},
           {SkillCustomType::Auto, gvgSupportSkillSetView}}};
}

void KeepSkillRows::Initialize(const CardModel& card) {
  const auto skills = CustomSkillsOf(card);
  // Pairs by index, which works because Rows and CustomSkillsOf both give Quest, Front, Auto.
  for (size_t i = 0; const auto& [place, row] : Rows()) row->SetSkillView(skills[i++].skill);
}

void KeepSkillRows::SetSkillKeeplistView(const KeptSkills& keptSkills) {
  for (const auto& [place, row] : Rows()) row->SetKeepSkill(keptSkills.Keeps(place));
}

}  // namespace Varek::View::CardCustomize
