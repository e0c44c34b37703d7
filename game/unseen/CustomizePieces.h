// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/card_customize/CardCustomizePanels.h"
#include "game/view/card_customize/CustomizeSkillListViews.h"

// For the screens that customise weapons.
namespace Varek::View::CardCustomize {

// Another form of the list of skills.
class CardCustomizeSkillScrollView : public Component {
 public:
  using SkillMstModels = std::vector<Model::Skill::SkillMstModel>;

  void SetData(SkillMstModels value) { skillMstModelList = std::move(value); }
  void SetSkillDataBySkillType(SkillCustomType type);

 protected:
  void OnEnable() override;

 private:
  WIRED(SceneObject, parent);
  WIRED_TEMPLATE(Button, skillListButton);

  SkillMstModels skillMstModelList, customizeSkillMstModelList;
};

class MaterialCountView : public Component {
 public:
  void SetCountData(int count) { countText->SetText("X" + std::to_string(count)); }

 private:
  WIRED(Text, countText);
};

}  // namespace Varek::View::CardCustomize
