#pragma once
#include "game/Varek.h"

namespace Varek::Controller::CharaTalkEvent {

// What the screen "CharaTalkEventSelect" is opened with.
struct CharaTalkEventSelectInitialData {
  int horizonIndex{};  // the character's page that shows first
};

}  // namespace Varek::Controller::CharaTalkEvent

namespace Varek {
using Controller::CharaTalkEvent::CharaTalkEventSelectInitialData;
}  // namespace Varek
