#pragma once
#include "engine/data/DateTime.h"

namespace Varek::Controller::GvgOutBattle {

// A guild battle's experience raises the player's job, with it the decks, and perhaps what their weapons may cost. The
// server gives it when the battle ends, also to who has left before.
struct GvgGrowth {
  static void Follow();  // the local tables forget what has grown
  static void FollowAfter(Engine::DateTime battleEnd);
  static void FollowIfDue();  // at home
};

}  // namespace Varek::Controller::GvgOutBattle

namespace Varek {
using Controller::GvgOutBattle::GvgGrowth;
}
