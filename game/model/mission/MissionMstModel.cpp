/*
 * Holds the helpers that the class template of the mission masters calls for screen names and time
 * windows, and the search for a mission's twin. Both GetByOptionType lookups share that search and
 * hand it their own type column, because a player's mission and a guild's keep their type in
 * differently named columns.
 */
#include "game/model/mission/MissionMstModel.h"

#include "engine/data/Text.h"

namespace Varek::Model::Mission {

// A column of nothing but blanks becomes empty too, and so counts as leading nowhere.
std::string TransitionOf(const std::string& column) { return Engine::Trim(column); }

DateTime OnDevicesClock(DateTime timeInJapan) { return ServerTime::GetConvertTimeFromJst(timeInJapan); }

bool IsRunning(DateTime startInJapan, DateTime endInJapan) { return Mst::IsOpenNow(startInJapan, endInJapan); }

DateTime MissionTitleMstModel::GetStartTime() const { return OnDevicesClock((*this)->startTime); }
// Ends go through a helper of their own, unlike starts, which are converted directly.
DateTime MissionTitleMstModel::GetEndTime() const { return Mst::EndOnDevicesClock((*this)->endTime); }

// The first row with all four values.
template <class Repository>
static auto FindTwin(int Repository::Record::* typeColumn, int type, int titleId, int condition, OptionType option) {
  const auto found = Repository::GetWhere([&](const auto& row) {
    return row.*typeColumn == type && row.missionTitleMstId == titleId && row.conditionsType == condition &&
           row.optionType == static_cast<int>(option);
  });
  // Without a match this is a model of no row, so callers must test it before they read a column.
  return found.empty() ? typename decltype(found)::value_type() : found.front();
}

MissionMstModel MissionMstModelRepository::GetByOptionType(int missionType, int missionTitleMstId, int conditionsType,
                                                           OptionType option) {
  return FindTwin<MissionMstModelRepository>(&Record::missionType, missionType, missionTitleMstId, conditionsType,
                                             option);
}

GuildMissionMstModel GuildMissionMstModelRepository::GetByOptionType(int guildMissionType, int missionTitleMstId,
                                                                     int conditionsType, OptionType option) {
  return FindTwin<GuildMissionMstModelRepository>(&Record::guildMissionType, guildMissionType, missionTitleMstId,
                                                  conditionsType, option);
}

}  // namespace Varek::Model::Mission
