#pragma once
#include "game/Varek.h"

namespace Varek::Controller::Novel {

// What the screen "Novel" is opened with.
struct NovelInitialData {
  int storyIndex{};
  int questStageMstId{};  // the battle that follows; 0: none
  int deckDataId{};
};

}  // namespace Varek::Controller::Novel

namespace Varek {
using Controller::Novel::NovelInitialData;
}  // namespace Varek
