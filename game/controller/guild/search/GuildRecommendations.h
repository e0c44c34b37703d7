#pragma once
#include "engine/core/Routine.h"
#include "game/model/guild/GuildSearchModels.h"

namespace Varek::Controller::Guild {

// What every search for a guild begins with.
struct GuildRecommendations {
  Model::Guild::GuildModels guilds;
  Ptr<GuildModel> applying;  // the one that the player has asked; none, too, when that can't be found out

  // An error leads home, and ends the task that waits here together with its screen.
  static RoutineOf<GuildRecommendations> Load(bool mayHaveAsked);
};

}  // namespace Varek::Controller::Guild
