#pragma once
#include "game/Varek.h"

namespace Varek::Controller::CardCustomize {

// What the screen "ParameterCustomize" can be opened with. Without a card it takes the one that was customised last.
struct ParameterCustomizeInitialData {
  int cardDataId{};
};

// What the screen "CustomizeSkillList" is opened with: the card whose possible skills it lists.
struct CustomizeSkillListInitialData {
  int cardDataId{};
};

}  // namespace Varek::Controller::CardCustomize

namespace Varek {
using Controller::CardCustomize::CustomizeSkillListInitialData;
using Controller::CardCustomize::ParameterCustomizeInitialData;
}  // namespace Varek
