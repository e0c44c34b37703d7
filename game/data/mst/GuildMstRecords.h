/*
 * Describes what a guild can have: roles, titles, missions, ship parts and its own gacha. The
 * tables stand apart from each other, except that a ship series points to three rows of ship
 * parts. Roles and titles declare no PRIMARY_KEY; the other four do.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// A role a guild member can hold.
struct GuildRoleMstRecord : CachedRecordBase {
  int guildRoleMstId{};
  std::string guildRoleName, guildRoleDetail, roleImage;
  int requireGuildLevel{}, guildRoleType{}, guildRoleNum{};
  DateTime createdTime;

  RECORD(GuildRoleMstRecord, guildRoleMstId, guildRoleName, guildRoleDetail, roleImage, requireGuildLevel,
         guildRoleType, guildRoleNum, createdTime)
};

// A title a guild can earn and display.
struct GuildTitleMstRecord : CachedRecordBase {
  int guildTitleMstId{};
  std::string name, detail, assetBundleName, resourceName;
  DateTime limitTime, createdTime;

  RECORD(GuildTitleMstRecord, guildTitleMstId, name, detail, assetBundleName, resourceName, limitTime, createdTime)
};

// One guild mission.
struct GuildMissionMstRecord : CachedRecordBase {
  // GuildMissionDataRecord, which keeps a guild's progress, holds both guildMissionMstId and
  // guildMissionUniqueId, so both are needed to match it with its mission.
  int guildMissionMstId{}, guildMissionUniqueId{}, guildMissionUniquePriority{}, guildMissionType{}, priority{};
  std::string title, description, transition;
  // Read these in groups: objectType, objectId and num are the reward; the three conditions fields
  // say what has to be done, and how often; optionObjectId goes with optionType.
  // GuildMissionRewardMstRecord repeats num and objectId, but not objectType.
  int missionTitleMstId{}, objectType{}, objectId{}, num{}, resetType{}, resetCycle{}, triggerType{}, conditionsType{},
      conditionsObjectId{}, conditionsCount{}, activeView{}, optionType{}, optionObjectId{}, targetGuildLv{};
  DateTime startTime, endTime;

  RECORD(GuildMissionMstRecord, guildMissionMstId, guildMissionUniqueId, guildMissionUniquePriority, guildMissionType,
         priority, title, description, transition, missionTitleMstId, objectType, objectId, num, resetType, resetCycle,
         triggerType, conditionsType, conditionsObjectId, conditionsCount, activeView, optionType, optionObjectId,
         targetGuildLv, startTime, endTime)
  PRIMARY_KEY(guildMissionMstId)
};

// One part of the guild ship.
struct GuildShipPartsMstRecord : CachedRecordBase {
  int guildShipPartsMstId{};
  std::string name, description;
  int partsType{};
  bool hasReverseImage{};
  int siegeHpBonus{}, gainType{}, fltParam{}, pdlmParam{}, rttParam{};

  RECORD(GuildShipPartsMstRecord, guildShipPartsMstId, name, description, partsType, hasReverseImage, siegeHpBonus,
         gainType, fltParam, pdlmParam, rttParam)
  PRIMARY_KEY(guildShipPartsMstId)
};

// A matching set of three ship parts.
struct GuildShipSeriesMstRecord : CachedRecordBase {
  int guildShipSeriesMstId{};
  std::string name, description;
  // Each is a guildShipPartsMstId, one for each place on the ship.
  int shipPartsBodyMstId{}, shipPartsRoofMstId{}, shipPartsAttachedMstId{};

  RECORD(GuildShipSeriesMstRecord, guildShipSeriesMstId, name, description, shipPartsBodyMstId, shipPartsRoofMstId,
         shipPartsAttachedMstId)
  PRIMARY_KEY(guildShipSeriesMstId)
};

// A gacha for guilds, paid with price of the item payItemId while its period lasts. Unlike
// GachaMstRecord it has no payType and no series.
struct GuildGachaMstRecord : CachedRecordBase {
  int guildGachaMstId{}, payItemId{}, price{};
  DateTime startTime, endTime, createdTime;

  RECORD(GuildGachaMstRecord, guildGachaMstId, payItemId, price, startTime, endTime, createdTime)
  PRIMARY_KEY(guildGachaMstId)
};

}  // namespace Varek::Data::Mst
