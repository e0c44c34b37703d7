#pragma once
#include "game/model/card_customize/KeptSkills.h"

namespace Varek::Controller::CardCustomize {

// What the screen "ParameterCustomize" can be opened with. Without a card it takes the one that was customised last.
struct ParameterCustomizeInitialData {
  int cardDataId{};
};

// What the screen "SkillCustomize" notes for the way back to it.
struct SkillCustomizeInitialData {
  int cardDataId{};
  KeptSkills keptSkills;
};

// What the screen "CustomizeSkillList" is opened with: the card whose possible skills it lists.
struct CustomizeSkillListInitialData {
  int cardDataId{};
};

}  // namespace Varek::Controller::CardCustomize

namespace Varek {
using Controller::CardCustomize::CustomizeSkillListInitialData;
using Controller::CardCustomize::ParameterCustomizeInitialData;
using Controller::CardCustomize::SkillCustomizeInitialData;
}  // namespace Varek
