#pragma once
#include "engine/data/Record.h"

namespace Standin {

// Where the player has last read the world's chat, and will again after the next login.
struct WorldChatPlace {
  int roomNumber = -1;
  RECORD(WorldChatPlace, roomNumber)
};

}  // namespace Standin
