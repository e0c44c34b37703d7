#pragma once
#include "game/Varek.h"

namespace Varek::Controller::CharacterBoard {

// "CharacterBoard": without it the screen shows the character that was seen last.
struct CharacterBoardInitialData {
  int CharacterUniqueId{};
};

}  // namespace Varek::Controller::CharacterBoard

namespace Varek {
using Controller::CharacterBoard::CharacterBoardInitialData;
}
