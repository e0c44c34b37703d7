#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::View::Character {

// Where on the screen a battle's character stands.
ENUM(Side, Center, Left, Right)

// Ends the name of a cue that is heard from there.
constexpr const char* SoundSuffixOf(Side side) { return side == Side::Left ? "_L" : side == Side::Right ? "_R" : ""; }

}  // namespace Varek::View::Character
