#pragma once
#include "game/data/ad/UserAdDataRecord.h"
#include "game/data/mission/MissionRecords.h"
#include "game/data/mst/GuildMstRecords.h"
#include "game/net/common/PlainCall.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Mission {

struct GetMissionDataRes {
  std::vector<Data::Mission::MissionDataRecord> missionDataRecordList;
  std::optional<Data::Ad::UserAdDataRecord> userAdData;  // of the films that missions offer
  RECORD(GetMissionDataRes, missionDataRecordList, userAdData)
};

struct MissionDataListReq {
  std::vector<int> distributeMstId;  // missions
  RECORD(MissionDataListReq, distributeMstId)
};
struct GetMissionRewardRes {
  bool success{};
  std::string message;
  std::vector<Data::Mission::MissionDataRecord> missionDataRecordList;
  RECORD(GetMissionRewardRes, success, message, missionDataRecordList)
};

struct GetGuildMissionDataRes {
  std::vector<Data::Mission::GuildMissionDataRecord> guildMissionDataRecordList;
  std::optional<Data::Mission::GuildMissionRewardMstRecord> guildMissionRewardMstRecord;  // one, to compare with
  std::vector<Data::Mst::GuildMissionMstRecord> guildMissionMstRecordList;
  bool isNowWeekJoin{};  // the player has joined the guild this week
  DateTime resetTime;
  RECORD(GetGuildMissionDataRes, guildMissionDataRecordList, guildMissionRewardMstRecord, guildMissionMstRecordList,
         isNowWeekJoin, resetTime)
};

// A mission that leads out of the game, by what its master names.
struct OutsideMissionReq {
  int conditionsObjectId{};
  RECORD(OutsideMissionReq, conditionsObjectId)
};

// Missions, whose progress the server counts. The lists are in the local tables when their callbacks run.
class MissionApi {
  static void StoreGuildMissions(const GetGuildMissionDataRes& answer);
  static void ForgetWhatRewardsChange(const GetMissionRewardRes& answer);

 public:
  using TwitterTweetMissionReq = OutsideMissionReq;
  using UrlTransitionMissionReq = OutsideMissionReq;

  static constexpr StoringCall<GetMissionDataRes> GetMissionDataList{
      "/api/mission/get_mission_data", tablesOf<Data::Mission::MissionDataRecord, Data::Ad::UserAdDataRecord>};
  // Its answer is not stored: who has received something asks for the whole list. Cards, jobs and items are fetched
  // anew.
  static constexpr PlainCall<GetMissionRewardRes, MissionDataListReq> GetMissionReward{
      "/api/mission/get_mission_reward", ForgetWhatRewardsChange};
  static constexpr PlainCall<GetGuildMissionDataRes> GetGuildMissionDataList{
      "/api/guild_mission/get_guild_mission_data", StoreGuildMissions};

  // What only the client sees the player do.
  static constexpr PlainCall<CommonRes> TwitterMission{"/api/mission/twitter_mission"};
  static constexpr PlainCall<CommonRes, TwitterTweetMissionReq> TwitterTweetMission{
      "/api/mission/twitter_tweet_mission"};
  static constexpr PlainCall<CommonRes> AccountLinkedMission{"/api/mission/account_linked"};
  static constexpr PlainCall<CommonRes, UrlTransitionMissionReq> UrlTransitionMission{
      "/api/mission/url_transition_mission"};
};

}  // namespace Varek::Net::Http::Mission

namespace Varek {
using Net::Http::Mission::MissionApi;
}  // namespace Varek
