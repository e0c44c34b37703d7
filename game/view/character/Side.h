#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::View::Character {

// Where on the screen a battle's character stands.
ENUM(Side, Center, Left, Right)

}  // namespace Varek::View::Character
