/*
 * Fetches the mission progress of the player and of the guild, and reads it back from the local
 * tables. Each of the two fetching routines first awaits its API call and then reads the table
 * through GetAll, which callers may also use alone. The lookups by id search the same tables, so
 * they know only what the last fetch left there.
 */
#include "game/model/mission/MissionDataModel.h"

#include "common/data/Rdb.h"
#include "game/model/mst/TimeWindow.h"
#include "game/net/mission/MissionApi.h"

namespace Varek::Model::Mission {

using Data::Mission::GuildMissionDataRecord;
using Data::Mission::MissionDataRecord;

// The end is brought from Japan's time to the device's clock before it is compared. The comparison
// is strict: at the exact moment of the end the chain isn't over yet.
bool IsOver(DateTime endInJapan) { return ServerTime::Now() > Mst::ActualEnd(Mst::EndOnDevicesClock(endInJapan)); }

template <class Record>
DateTime AnyMissionDataModel<Record>::GetTrancateTime() const {
  return ServerTime::GetConvertTimeFromJst(this->trancateTime);
}
template <class Record>
DateTime AnyMissionDataModel<Record>::GetResetTime() const {
  return ServerTime::GetConvertTimeFromJst(this->resetTime);
}
// The bodies of the two time getters are visible only here, so other sources can link them just
// for the record types instantiated below. A further record type needs its own line.
template struct AnyMissionDataModel<MissionDataRecord>;
template struct AnyMissionDataModel<GuildMissionDataRecord>;

template <class Record>
static auto ReadAll() {
  std::vector<AnyMissionDataModel<Record>> models;
  // The braces copy the row into the model's base, so a model keeps its values when the table is
  // filled anew.
  for (const Record& row : Rdb::Instance().GetDataSync<Record>()) models.push_back({row});
  return models;
}

// The column's type also tells which table is searched. Rows are tried one after another and the
// first match wins; without one the result is nullopt.
template <class Record>
static std::optional<AnyMissionDataModel<Record>> FindBy(int Record::* column, int value) {
  for (const Record& row : Rdb::Instance().GetDataSync<Record>())
    if (row.*column == value) return AnyMissionDataModel<Record>{row};
  return std::nullopt;
}

RoutineOf<std::optional<MissionDataModelRepository::Models>> MissionDataModelRepository::GetMissionData(
    ApiErrors onError) {
  // Leaves before the table is read, so that rows of an earlier fetch aren't passed off as fresh
  // ones.
  if (!co_await MissionApi::GetMissionDataList({}, std::move(onError))) co_return std::nullopt;
  co_return GetAll();
}

MissionDataModelRepository::Models MissionDataModelRepository::GetAll() { return ReadAll<MissionDataRecord>(); }

std::optional<MissionDataModel> MissionDataModelRepository::GetMissionDataId(int missionDataId) {
  return FindBy(&MissionDataRecord::missionDataId, missionDataId);
}

void MissionDataModelRepository::DebugDeletePresentBoxDataRecord() { Rdb::Instance().DeleteAll<MissionDataRecord>(); }

RoutineOf<std::optional<GuildMissions>> GuildMissionDataModelRepository::GetGuildMissionData(ApiErrors onError) {
  const auto answer = co_await MissionApi::GetGuildMissionDataList({}, std::move(onError));
  if (!answer) co_return std::nullopt;
  // The join flag and this reset time are taken from the answer, while GetAll gives just the
  // missions. The time is handed on unconverted.
  co_return GuildMissions{GetAll(), answer->isNowWeekJoin, answer->resetTime};
}

std::vector<GuildMissionDataModel> GuildMissionDataModelRepository::GetAll() {
  return ReadAll<GuildMissionDataRecord>();
}

std::optional<GuildMissionDataModel> GuildMissionDataModelRepository::GetGuildMissionDataId(int guildMissionDataId) {
  return FindBy(&GuildMissionDataRecord::guildMissionDataId, guildMissionDataId);
}

std::optional<GuildMissionDataModel> GuildMissionDataModelRepository::GetGuildMissionDataByMstId(
    int guildMissionMstId) {
  return FindBy(&GuildMissionDataRecord::guildMissionMstId, guildMissionMstId);
}

void GuildMissionDataModelRepository::DebugDeletePresentBoxDataRecord() {
  Rdb::Instance().DeleteAll<GuildMissionDataRecord>();
}

}  // namespace Varek::Model::Mission
