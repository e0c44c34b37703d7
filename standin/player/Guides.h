#pragma once
#include "game/data/tutorial/MiniTutorialRecords.h"
#include "standin/World.h"

namespace Standin {

using Varek::MiniTutorialType;

// A talk that waits until the player has cleared a stage, so that not all of them come on one evening. The client asks
// for the flags again when a feature is released or a talk has ended, so choose a stage that releases something.
struct LaterTalk {
  int miniTutorial{}, questStageMstId{};
  RECORD(LaterTalk, miniTutorial, questStageMstId)
};

// What newcomers don't find before they have won a stage of the story, so that they learn one thing after the other:
// areas of events, gachas, banners at home, and the way to the championship with its ballots.
struct LaterOpening {
  int questStageMstId{};
  std::vector<int> questAreaMstIds, gachaSeriesMstIds, bannerMstIds;
  bool opensChampionship{};
  RECORD(LaterOpening, questStageMstId, questAreaMstIds, gachaSeriesMstIds, bannerMstIds, opensChampionship)
};
// For example IsStillToCome(player, &LaterOpening::bannerMstIds, 31).
bool IsStillToCome(Player& player, std::vector<int> LaterOpening::* things, int id);
bool IsChampionshipStillToCome(Player& player);

// Of world.config. The first counts at the moment at which a player's flags are first asked for.
struct GuideSettings {
  bool newPlayersHaveSeenEverything{};
  std::vector<LaterTalk> laterTalks;
  RECORD(GuideSettings, newPlayersHaveSeenEverything, laterTalks)
};

// Ask this, and not player.One: the first call gives a new player the flags that they begin with.
Varek::UserMiniTutorialDataRecord& MiniTutorialsOf(Player& player);
// Releases a feature, or marks something as seen. False for a kind without a flag.
bool SetMiniTutorialFlag(Player& player, MiniTutorialType type);
// Such a player is offered no talk and no energy saving.
bool HasSeenEverything(Player& player);

}  // namespace Standin
