#pragma once
#include "game/config/ObjectType.h"
#include "game/data/mst/GvgMstRecords.h"
#include "game/global/language/TextKey.h"
#include "game/model/mst/TimeWindow.h"

// What guilds and their members earn in battles.
namespace Varek::Model::GvgReward {

enum class GvgRewardType {
  winLose = 1,
  destruction,  // of the opponent's ship
  participation,
  eventParticipationCount,
  eventWinLose,
  eventDestruction,
  eventParticipation,
  combo,
  eventCombo,
  stamp,
  guildTitle
};

// How often a member has fought in an event, as eventParticipationCount has it in `result`.
enum class GvgRewardParticipationCountResultType { thirteen = 1, ten, seven, four, one };

// A row of the reward table, whose count and comment can be changed for showing: GvgRewardModel{row}.
struct GvgRewardModel : Data::Mst::GvgRewardMstRecord {
  static constexpr int win = 1, lose = 2;           // results of winLose and eventWinLose
  static constexpr int everyRank = 9, noRank = 99;  // both are rows for all guilds
  static constexpr TextKey GuildShipPtDescriptionTextFormat{51915};

  DateTime StartTime() const { return ServerTime::GetConvertTimeFromJst(startTime); }
  DateTime EndTime() const { return Mst::EndOnDevicesClock(endTime); }
  DateTime CreatedTime() const { return ServerTime::GetConvertTimeFromJst(createdTime); }

  bool Is(GvgRewardType type, int wantedResult = 0) const {
    return rewardType == static_cast<int>(type) && (wantedResult == 0 || result == wantedResult);
  }
  bool IsForGuildShip() const { return objectType == static_cast<int>(ObjectType::GuildShipPt); }
  bool IsCombo() const { return Is(GvgRewardType::combo) || Is(GvgRewardType::eventCombo); }
  bool IsOpen() const { return LuskoCommon::DateUtil::AreBothDatesValid(StartTime(), EndTime()); }

  void SetGuildShipReward(int winPt, int losePt) { comment = GuildShipPtDescriptionTextFormat(winPt, losePt); }
};

// In the table's order.
struct GvgRewardModelRepository {
  static std::vector<GvgRewardModel> GetGvgRewardModelList();
  // The last two only have those whose time it is.
  static std::vector<GvgRewardModel> GetGvgRewardModelListByGuildRank(int guildRank);
  static std::vector<GvgRewardModel> GetGvgComboRewardModelList();
};

}  // namespace Varek::Model::GvgReward

namespace Varek {
using Model::GvgReward::GvgRewardModel;
using Model::GvgReward::GvgRewardModelRepository;
using Model::GvgReward::GvgRewardType;
}  // namespace Varek
