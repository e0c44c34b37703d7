#pragma once
#include "engine/motion/Animator.h"
#include "game/event_handler/card_customize/CardCustomizeEvents.h"
#include "game/view/card/skill/SkillDetailParts.h"

namespace Varek::View::CardCustomize {

struct CustomSkill {
  SkillCustomType place{};
  Card::SkillRowValues skill;  // with 0 for its mstId when the weapon has none there
};
// In the order in which all views show them: of quests, of guild battles, and the support skill.
std::array<CustomSkill, 3> CustomSkillsOf(const CardModel& card);

// One skill of a weapon, and whether a draw leaves it alone. The name of one that it will change is red.
class KeepSkillSetView : public Component {
 public:
  void SetSkillView(const Card::SkillRowValues& skill);
  void SetKeepSkill(bool isOn);

  WIRED_SELF(Animator, animator);

 private:
  WIRED(Text, skillNameValueText);
  WIRED(Text, skillLevelValueText);
  WIRED(Image, keepOn);
};

class KeepSkillRows : public Component {
 public:
  void Initialize(const CardModel& card);
  void SetSkillKeeplistView(const KeptSkills& keptSkills);

  WIRED(KeepSkillSetView, questSkillSetView);
  WIRED(KeepSkillSetView, gvgSkillSetView);
  WIRED(KeepSkillSetView, gvgSupportSkillSetView);

 private:
  std::array<std::pair<SkillCustomType, Ref<KeepSkillSetView>>, 3> Rows() const;
};

}  // namespace Varek::View::CardCustomize
