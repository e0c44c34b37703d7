// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/CustomizePieces.h"

#include "game/view/common/Copies.h"

namespace Varek::View::CardCustomize {

// Shows the skills of one type as a column of buttons. SetData only stores the skills;
// SetSkillDataBySkillType must follow to filter them and rebuild the buttons. Each time the view
// is enabled, its content goes back to height 0 and keeps its x.
void CardCustomizeSkillScrollView::OnEnable() {
  auto& content = parent->GetTransform();
  content.SetAnchoredPosition({content.AnchoredPosition().x, 0});
}

void CardCustomizeSkillScrollView::SetSkillDataBySkillType(SkillCustomType type) {
  customizeSkillMstModelList.clear();
  std::ranges::copy_if(skillMstModelList, std::back_inserter(customizeSkillMstModelList),
                       [=](const auto& skill) { return static_cast<SkillCustomType>(skill->category) == type; });
  // Loops over a copy, because destroying a child at once can change the parent's own list.
  for (const auto& child : std::vector(parent->Children())) child->DestroyNow();
  for (size_t i = 0; i < customizeSkillMstModelList.size(); i++) AddCopy(skillListButton, parent.Get());
}

}  // namespace Varek::View::CardCustomize
