#pragma once
#include "game/data/tutorial/MiniTutorialRecords.h"
#include "standin/World.h"

namespace Standin {

using Varek::MiniTutorialType;

// Of world.config. It counts at the moment at which a player's flags are first asked for.
struct GuideSettings {
  bool newPlayersHaveSeenEverything{};
  RECORD(GuideSettings, newPlayersHaveSeenEverything)
};

// Ask this, and not player.One: the first call gives a new player the flags that they begin with.
Varek::UserMiniTutorialDataRecord& MiniTutorialsOf(Player& player);
// Releases a feature, or marks something as seen. False for a kind without a flag.
bool SetMiniTutorialFlag(Player& player, MiniTutorialType type);
// Such a player is offered no talk and no energy saving.
bool HasSeenEverything(Player& player);

}  // namespace Standin
