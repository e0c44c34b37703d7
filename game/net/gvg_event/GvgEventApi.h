#pragma once
#include "game/data/gvg_event/GvgEventRankingDataListRecord.h"
#include "game/data/gvg_event/GvgEventRecords.h"
#include "game/data/gvg_event/GvgEventRewardRecords.h"
#include "game/net/common/PlainCall.h"

// The league of guilds. Leagues are 1 to 3. Hours count from 1, in the order of the server's timetable; 0 is all.
namespace Varek::Net::Http::GvgEvent {

using namespace Data::GvgEvent;

struct GetGvgEventDataRes {
  struct GvgTournament {
    bool isTargetGvgEvent{};  // the league selects the guilds of the tournament
    int gvgTournamentEventId{};
    int prevGvgTimeType{};  // above 0: the next time is the first battle that counts
    DateTime prevGvgBattleStartTime;

    RECORD(GvgTournament, isTargetGvgEvent, gvgTournamentEventId, prevGvgTimeType, prevGvgBattleStartTime)
  };

  int entryStatus{}, eventStateType{}, status{};
  bool isInBattle{};
  int currentCampaignId{}, beforeCampaignId{}, leagueOpen{};
  std::string rankingMakeTimeStart, rankingMakeTimeEnd;
  int guildDataId{};
  bool isCalculateFinished{};
  int selectedGuildNum{};  // so many of a slot go on to the finals; 0: not known
  std::vector<int> notEntryTimeType;
  Data::GvgEvent::GvgEventScheduleDataRecord gvgEventScheduleData;
  std::vector<GvgEventSelectionScheduleRecord> selectionSchedule, nextSelectionSchedule;  // the first counts
  std::optional<Data::GvgEvent::GvgEventRankingDataRecord> gvgEventRankingData;
  // To be announced to the player.
  std::vector<GvgUltimateRewardMstList> gvgUltimateRewardMstList;
  std::vector<GvgUltimateRankingRewardMstList> gvgUltimateRankingRewardMstList;
  std::vector<GvgUltimateWinPointRewardMstList> gvgUltimateWinPointRewardMstList;
  std::optional<GvgTournament> gvgTournament;

  RECORD(GetGvgEventDataRes, entryStatus, eventStateType, status, isInBattle, currentCampaignId, beforeCampaignId,
         leagueOpen, rankingMakeTimeStart, rankingMakeTimeEnd, guildDataId, isCalculateFinished, selectedGuildNum,
         notEntryTimeType, gvgEventScheduleData, selectionSchedule, nextSelectionSchedule, gvgEventRankingData,
         gvgUltimateRewardMstList, gvgUltimateRankingRewardMstList, gvgUltimateWinPointRewardMstList, gvgTournament)
};

struct GetGvgEventRankingReq {
  int guildDataId{};  // 0: the league from its top; else the part of it around this guild
  int pageNo{}, gvgTimeType{}, leagueId{};
  RECORD(GetGvgEventRankingReq, guildDataId, pageNo, gvgTimeType, leagueId)
};

struct GetGvgEventRankingRes {
  std::vector<GvgEventRankingDataListRecord> gvgEventRankingDataList;
  int pageNo{}, maxPageNo{};
  RECORD(GetGvgEventRankingRes, gvgEventRankingDataList, pageNo, maxPageNo)
};

struct GetMainBattleGuildListReq {
  int leagueId{}, pageNo{};
  RECORD(GetMainBattleGuildListReq, leagueId, pageNo)
};

struct GetMainBattleGuildListRes {
  std::vector<GvgEventBattleListRecord> gvgMainBattleGuildList;
  int pageNo{}, maxPageNo{};
  RECORD(GetMainBattleGuildListRes, gvgMainBattleGuildList, pageNo, maxPageNo)
};

struct GetGvgEventRewardDataReq {
  int leagueId{};
  RECORD(GetGvgEventRewardDataReq, leagueId)
};
using GetGvgEventTitleReq = GetGvgEventRewardDataReq;

struct GetGvgEventRewardDataRes {
  std::optional<GvgEventRankingDataListRecord> gvgEventRankingData;  // of the player's guild
  std::vector<GvgUltimateRewardMstList> gvgUltimateRewardMstList;
  std::vector<GvgUltimateRankingRewardMstList> gvgUltimateRankingRewardMstList;
  std::vector<GvgUltimateWinPointRewardMstList> gvgUltimateWinPointRewardMstList;

  RECORD(GetGvgEventRewardDataRes, gvgEventRankingData, gvgUltimateRewardMstList, gvgUltimateRankingRewardMstList,
         gvgUltimateWinPointRewardMstList)
};

struct GetGvgEventTitleRes {
  std::vector<GvgUltimateRankingRewardMstList> gvgEventTitleList;
  RECORD(GetGvgEventTitleRes, gvgEventTitleList)
};

struct EntryGvgEventReq {
  int entryStatus{};  // 1 enters the player's guild, 0 withdraws it
  RECORD(EntryGvgEventReq, entryStatus)
};
using EntryGvgEventRes = EntryGvgEventReq;

// None of the answers is stored: a table of the guild's own rows has the name of one of the league's.
struct GvgEventApi {
  static constexpr PlainCall<GetGvgEventDataRes> GetGvgEventData{"/api/gvg_event/get_gvg_event_data"};
  static constexpr PlainCall<GetGvgEventRankingRes, GetGvgEventRankingReq> GetGvgEventRanking{
      "/api/gvg_event/get_gvg_event_ranking"};
  static constexpr PlainCall<GetMainBattleGuildListRes, GetMainBattleGuildListReq> GetMainBattleGuildList{
      "/api/gvg_event/get_main_battle_guild_list"};
  static constexpr PlainCall<GetGvgEventRewardDataRes, GetGvgEventRewardDataReq> GetGvgEventRewardData{
      "/api/gvg_event/get_gvg_event_reward_data"};
  static constexpr PlainCall<GetGvgEventRewardDataRes> GetGvgEventRewardViewData{
      "/api/gvg_event/get_gvg_event_reward_view_data"};
  // The player has seen the notice of the rewards.
  static constexpr PlainCall<GetGvgEventDataRes> UpdateUserEventCheckDataForGroundColiseum{
      "/api/gvg_event/update_user_event_check_data_for_ground_coliseum"};
  static constexpr PlainCall<EntryGvgEventRes, EntryGvgEventReq> EntryGvgEvent{"/api/gvg_event/apply_entry_gvg_event"};
  static constexpr PlainCall<GetGvgEventTitleRes, GetGvgEventTitleReq> GetGvgEventTitleList{
      "/api/gvg_event/get_gvg_event_title_list"};
};

}  // namespace Varek::Net::Http::GvgEvent
