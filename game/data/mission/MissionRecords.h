#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mission {

// How far the player is in a chain of missions: on which step, and in that.
struct MissionDataRecord : RecordBase {
  int missionDataId{}, missionMstId{}, missionUniqueId{}, userId{};
  DateTime resetTime;
  int count{}, status{};
  DateTime trancateTime, createdTime, updatedTime;

  RECORD(MissionDataRecord, missionDataId, missionMstId, missionUniqueId, userId, resetTime, count, status,
         trancateTime, createdTime, updatedTime)
  PRIMARY_KEY(missionDataId)
};

// The same of a guild, whose members share it.
struct GuildMissionDataRecord : RecordBase {
  int guildMissionDataId{}, guildMissionMstId{}, guildMissionUniqueId{}, guildDataId{};
  DateTime resetTime;
  int count{}, status{};
  DateTime trancateTime, createdTime, updatedTime;

  RECORD(GuildMissionDataRecord, guildMissionDataId, guildMissionMstId, guildMissionUniqueId, guildDataId, resetTime,
         count, status, trancateTime, createdTime, updatedTime)
  PRIMARY_KEY(guildMissionDataId)
};

// What one guild mission brings at present. By this a client tells whether its masters are still good.
struct GuildMissionRewardMstRecord : RecordBase {
  int guildMissionMstId{}, num{}, objectId{};
  DateTime createdTime;

  RECORD(GuildMissionRewardMstRecord, guildMissionMstId, num, objectId, createdTime)
  PRIMARY_KEY(guildMissionMstId)
};

}  // namespace Varek::Data::Mission
