#pragma once
#include <string>

#include "game/Varek.h"

namespace Varek::Controller::CharaTalkEvent {

// What the screen "CharaTalkEvent" is opened with.
struct CharaTalkEventInitialData {
  int uniqueCharaId{}, level{};
  int userTitleMstId{};  // that the talk brings; below 1: none
  std::string charaName;
  int horizonIndex{};  // the page of the selection to come back to
};

}  // namespace Varek::Controller::CharaTalkEvent
