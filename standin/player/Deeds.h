#pragma once
#include "game/data/mission/MissionTypes.h"
#include "standin/World.h"

// The deeds that missions count. A handler tells of each as soon as it stands, whatever missions there are:
//
//   CountDeed(player, Deed::questEnd, questStageMstId);
//   CountDeed(player, Deed::gacha, gachaSeriesMstId, 10);
//
// What a player has reached (a rank, a job's level, a total power, a collection) needs no telling: missions read it.
namespace Standin {

using Deed = Varek::Model::Mission::MissionTriggerType;

// A mission that names an object counts only the deeds done with that one.
void CountDeed(Player& player, Deed deed, int objectId = 0, int count = 1);

// What a player has done on one of Japan's days: player.All<DeedCount>().
struct DeedCount {
  Engine::DateTime day;
  int deed{}, objectId{}, count{};
  RECORD(DeedCount, day, deed, objectId, count)
};

}  // namespace Standin
