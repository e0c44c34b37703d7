#pragma once
#include "game/Varek.h"

namespace Varek::Config::Battle {

// What the quest battle and the guild battle share.
struct BattleConfig {
  // Whether the camera goes near for the player's own skills; the player's settings, kept here for the battles.
  static inline bool QuestCameraZoom = false;
  static inline bool GvgCameraZoom = false;
};

}  // namespace Varek::Config::Battle
