#pragma once
#include "game/data/mission/MissionTypes.h"
#include "game/data/mst/GuildMstRecords.h"
#include "game/data/mst/MissionMstRecords.h"
#include "game/model/mst/MstModel.h"
#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::Mission {

std::string TransitionOf(const std::string& column);  // the name of a screen; empty when a mission leads nowhere
bool IsRunning(DateTime startInJapan, DateTime endInJapan);
DateTime OnDevicesClock(DateTime timeInJapan);

// A mission of a player or of a guild. Two models of one mission are equal.
template <class Record, int Record::* id>
class AnyMissionMstModel : public Mst::MstModel<Record> {
 public:
  using Mst::MstModel<Record>::MstModel;

  std::string Transition() const { return TransitionOf((*this)->transition); }
  DateTime GetStartTime() const { return OnDevicesClock((*this)->startTime); }
  DateTime GetEndTime() const { return Mst::EndOnDevicesClock((*this)->endTime); }

  // What happens outside the game is reported by the client, when the player goes there.
  bool IsTwitterMission() const { return IsTwitterFollowMission() || IsTwitterTweetMission(); }
  bool IsTwitterFollowMission() const { return AsksFor(ConditionsType::TwitterFollow); }
  bool IsTwitterTweetMission() const { return AsksFor(ConditionsType::TwitterTweet); }
  bool IsUrlTransitionMission() const { return AsksFor(ConditionsType::UrlTransition); }
  bool Has(OptionType option) const { return (*this)->optionType == static_cast<int>(option); }

  bool IsValid() const {
    constexpr int shown = 1;
    return (*this)->activeView == shown && IsRunning((*this)->startTime, (*this)->endTime);
  }

  friend bool operator==(const AnyMissionMstModel& a, const AnyMissionMstModel& b) {
    return a && b ? (*a).*id == (*b).*id : !a && !b;
  }

 private:
  bool AsksFor(ConditionsType condition) const { return (*this)->conditionsType == static_cast<int>(condition); }
};

using MissionMstModel = AnyMissionMstModel<Data::Mst::MissionMstRecord, &Data::Mst::MissionMstRecord::missionMstId>;
using GuildMissionMstModel =
    AnyMissionMstModel<Data::Mst::GuildMissionMstRecord, &Data::Mst::GuildMissionMstRecord::guildMissionMstId>;

class MissionTitleMstModel : public Mst::MstModel<Data::Mst::MissionTitleMstRecord> {
 public:
  using MstModel::MstModel;
  // On this device's clock.
  DateTime GetStartTime() const;
  DateTime GetEndTime() const;
};

struct MissionMstModelRepository : Mst::MstRepository<MissionMstModel> {
  static auto GetMissionMstModelList() { return GetAll(); }
  static auto GetByMissionMstId(int missionMstId) { return GetBy(&Record::missionMstId, missionMstId); }
  // The first one of that kind: the twin of a mission whose reward depends on the player's rank.
  static MissionMstModel GetByOptionType(int missionType, int missionTitleMstId, int conditionsType, OptionType option);
};

struct GuildMissionMstModelRepository : Mst::MstRepository<GuildMissionMstModel> {
  static auto GetGuildMissionMstModelList() { return GetAll(); }
  static auto GetByGuildMissionMstId(int id) { return GetBy(&Record::guildMissionMstId, id); }
  static GuildMissionMstModel GetByOptionType(int guildMissionType, int missionTitleMstId, int conditionsType,
                                              OptionType option);
};

struct MissionTitleMstModelRepository : Mst::MstRepository<MissionTitleMstModel> {
  static auto GetMissionTitleMstModelList() { return GetAll(); }
  static auto GetByMissionTitleMstId(int id) { return GetBy(&Record::missionTitleMstId, id); }
};

}  // namespace Varek::Model::Mission
