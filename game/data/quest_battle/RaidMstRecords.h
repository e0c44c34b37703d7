#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

// What describes the boss of a guild raid. These rows come with each battle, not with the master tables.
namespace Varek::Data::QuestBattle {

// The boss as a whole.
struct GveUniteEnemyMstRecord : RecordBase {
  int gveUniteEnemyMstId{}, questEnemyMstId{}, additionalPositionX{}, additionalPositionY{}, magnificationScale{},
      skyColorRed{}, skyColorGreen{}, skyColorBlue{};

  RECORD(GveUniteEnemyMstRecord, gveUniteEnemyMstId, questEnemyMstId, additionalPositionX, additionalPositionY,
         magnificationScale, skyColorRed, skyColorGreen, skyColorBlue)
};

// One of its parts.
struct GveRegionEnemyMstRecord : RecordBase {
  int gveRegionEnemyMstId{}, gveUniteEnemyMstId{}, questEnemyMstId{};
  std::string skinName;
  int relativePositionX{}, relativePositionY{};

  RECORD(GveRegionEnemyMstRecord, gveRegionEnemyMstId, gveUniteEnemyMstId, questEnemyMstId, skinName, relativePositionX,
         relativePositionY)
};

// Its lethal art: which art follows when the party blocks it, and which when it doesn't.
struct LethalArtMstRecord : RecordBase {
  int lethalArtMstId{}, successArtMstId{}, failureArtMstId{}, lethalArtMethodMstId{};

  RECORD(LethalArtMstRecord, lethalArtMstId, successArtMstId, failureArtMstId, lethalArtMethodMstId)
};

// How it is blocked: by needCount skills of cards whose detail type is one of the elements.
struct LethalArtMethodMstRecord : RecordBase {
  int lethalArtMethodMstId{}, element1{}, element2{}, element3{}, needCount{};
  std::string description;

  RECORD(LethalArtMethodMstRecord, lethalArtMethodMstId, element1, element2, element3, needCount, description)
};

}  // namespace Varek::Data::QuestBattle
