/*
 * Shows skills as a scrolling list of buttons, and a single one in a popup. Each button looks up
 * its skill by the record's id and keeps it; the popup gets a skill ready made and picks its
 * heading by the category.
 */
#include "game/view/card_customize/CustomizeSkillListViews.h"

#include "game/view/card/CardTileParts.h"

namespace Varek::View::CardCustomize {

using Card::ShowPart;
using Model::Skill::SkillMstModelRepository;

PREFAB("Popup/CustomizeSkillList/CustomizeSkillPopUp", CustomizeSkillPopUpView);

void SkillListButtonView::SetSkillMstModel(const Data::CardCustomize::SkillListRecord& record) {
  skillMstModel = SkillMstModelRepository::GetBySkillId(record.skillMstId);
  skillListButtonText->SetText(skillMstModel->name);
  ShowPart(customSettingIcon, record.isCurrentSkill);
}

void CustomizeSkillListMainView::ReloadListData(const std::vector<Data::CardCustomize::SkillListRecord>& records) {
  ShowPart(nothingText, records.empty());
  // The callback owns a copy of the records, so rows can be filled after the caller's vector is
  // gone.
  scroller->Show<SkillListButtonView>(
      skillListButtonPrefab, static_cast<int>(records.size()),
      [records](SkillListButtonView& row, int index) { row.SetSkillMstModel(records[index]); });
}

bool CustomizeSkillPopUpView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  constexpr TextKey storySkill{927205}, colosseumSkill{927207}, colosseumSupportSkill{927208};
  const auto& skill = given->skillMstModel;
  const auto& row = scrollRect->rows->skillParts;
  // Without a use, sp goes out as 0 and the range as an empty text, whatever the skill holds. It
  // returns true so that a case can end SetData with it.
  const auto show = [&](const TextKey& heading, bool hasUse) {
    row->headingText->SetText(heading());
    row->SetWithoutLevels({.name = skill->name,
                           .detail = skill->description,
                           .sp = hasUse ? skill->sp : 0,
                           .attackRange = hasUse ? skill->typeLabel : ""});
    return true;
  };
  switch (static_cast<SkillCustomType>(skill->category)) {
    case SkillCustomType::Quest: return show(storySkill, true);
    case SkillCustomType::Front: return show(colosseumSkill, true);
    case SkillCustomType::Auto: return show(colosseumSupportSkill, false);
  }
  // A category outside the three hides the row, but SetData still succeeds.
  ShowPart(row, false);
  return true;
}

}  // namespace Varek::View::CardCustomize
