#pragma once
#include "engine/core/Routine.h"
#include "game/data/mission/MissionRecords.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Model::Mission {

enum class MissionDataStatus { none, allClear };  // allClear: the chain's last reward has been received
using GuildMissionDataStatus = MissionDataStatus;

bool IsOver(DateTime endInJapan);

// How far the player, or the guild, is in a chain of missions. The times of the record are Japan's.
template <class Record>
struct AnyMissionDataModel : Record {
  bool IsValid() const { return this->status != static_cast<int>(MissionDataStatus::allClear); }
  bool isExpired() const { return IsOver(this->trancateTime); }
  // On this device's clock.
  DateTime GetTrancateTime() const;
  DateTime GetResetTime() const;
};

using MissionDataModel = AnyMissionDataModel<Data::Mission::MissionDataRecord>;
using GuildMissionDataModel = AnyMissionDataModel<Data::Mission::GuildMissionDataRecord>;

struct MissionDataModelRepository {
  using Models = std::vector<MissionDataModel>;

  // Fetched anew each time. None when that fails; onError then has the reason.
  //   const auto missions = co_await MissionDataModelRepository::GetMissionData(onError);
  static RoutineOf<std::optional<Models>> GetMissionData(ApiErrors onError = {});

  // These read what was fetched last.
  static Models GetAll();
  static std::optional<MissionDataModel> GetMissionDataId(int missionDataId);
  static void DebugDeletePresentBoxDataRecord();  // every mission's progress, in spite of its name
};

struct GuildMissions {
  std::vector<GuildMissionDataModel> missions;
  bool isNowWeekJoin{};  // the player has joined the guild this week
  DateTime resetTime;    // Japan's
};

struct GuildMissionDataModelRepository {
  static RoutineOf<std::optional<GuildMissions>> GetGuildMissionData(ApiErrors onError = {});

  static std::vector<GuildMissionDataModel> GetAll();
  static std::optional<GuildMissionDataModel> GetGuildMissionDataId(int guildMissionDataId);
  static std::optional<GuildMissionDataModel> GetGuildMissionDataByMstId(int guildMissionMstId);
  static void DebugDeletePresentBoxDataRecord();
};

}  // namespace Varek::Model::Mission
