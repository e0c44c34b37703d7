#pragma once
#include "engine/data/PlayersText.h"
#include "engine/data/Record.h"
#include "game/config/gvg_tournament/GvgTournamentDefine.h"

// The guilds' knock-out tournament. Japan's time.
namespace Varek::Net::Http::GvgTournament {

struct RankingTopReq {
  int pageNo{};       // from 1; FirstSelfRankingPageNo: that of the player's guild
  int type{};         // a GvgTournamentRankingType
  int gvgTimeType{};  // a GvgTournamentTimeType

  RECORD(RankingTopReq, pageNo, type, gvgTimeType)
};

struct RankingTopRes {
  struct RankingData {
    int gvgTournamentPoint{};
    int gvgEventPoint{};  // the total of the league's events
    int gvgTimeType{}, ranking{}, guildDataId{};
    PlayersText guildName;
    int guildLevel{}, memberNum{}, guildMasterUserId{};
    PlayersText guildMasterName;
    int guildMasterGvgCharacterMstId{}, guildCountryCode{};

    RECORD(RankingData, gvgTournamentPoint, gvgEventPoint, gvgTimeType, ranking, guildDataId, guildName, guildLevel,
           memberNum, guildMasterUserId, guildMasterName, guildMasterGvgCharacterMstId, guildCountryCode)
  };

  std::vector<RankingData> rankingList;
  int pageNo{}, maxPageNo{};
  // The places that lead to each division.
  int firstDivisionRankTop{}, firstDivisionRankBottom{}, secondDivisionRankTop{}, secondDivisionRankBottom{},
      thirdDivisionRankTop{}, thirdDivisionRankBottom{};

  RECORD(RankingTopRes, rankingList, pageNo, maxPageNo, firstDivisionRankTop, firstDivisionRankBottom,
         secondDivisionRankTop, secondDivisionRankBottom, thirdDivisionRankTop, thirdDivisionRankBottom)
};

// While the league's events select the guilds.
struct EventTopRes {
  struct EventPeriod {
    DateTime startTime, endTime;
    RECORD(EventPeriod, startTime, endTime)
  };
  struct GuildRecord {
    int gvgTournamentPoint{}, gvgEventPoint{}, gvgTimeType{};
    int ranking{};  // below 1: the guild has not entered
    bool isDisplay{};
    DateTime displayRankingStartTime;
    std::string guildScoreAnnounce;

    RECORD(GuildRecord, gvgTournamentPoint, gvgEventPoint, gvgTimeType, ranking, isDisplay, displayRankingStartTime,
           guildScoreAnnounce)
  };

  std::vector<std::string> targetGvgEventNameList;
  EventPeriod eventPeriod;  // of the tournament's battles
  GuildRecord guildRecord;
  int schedulePageAnnounceMstId{}, detailRulePageAnnounceMstId{}, movieResourceMstId{};
  std::vector<int> notEntryTimeTypes;

  RECORD(EventTopRes, targetGvgEventNameList, eventPeriod, guildRecord, schedulePageAnnounceMstId,
         detailRulePageAnnounceMstId, movieResourceMstId, notEntryTimeTypes)
};

// While the tournament is played, and after it.
struct MainEventTopRes {
  struct BattleSchedule {
    int classNo{};  // the round, from 1
    DateTime startTime, endTime;

    std::string classNoStr() const { return GvgTournamentDefine::RoundName(classNo); }
    RECORD(BattleSchedule, classNo, startTime, endTime)
  };
  struct GuildData {
    int guildDataId{};  // below 1: there is none
    PlayersText guildName;
    int guildMasterUserId{};
    PlayersText guildMasterName;
    int guildCountryCode{};

    RECORD(GuildData, guildDataId, guildName, guildMasterUserId, guildMasterName, guildCountryCode)
  };

  int eventId{};
  std::vector<BattleSchedule> battleSchedules;
  int nodeMax{};
  int groupId{};  // below 1: the player's guild doesn't take part
  int nodeNo{};
  int classNo{};  // of the guild's present match, where 0 is the first round
  int nextClassNo{}, mainBattleStatus{};
  GuildData ownGuildData, enemyGuildData, winnerGuildData;
  bool isLose{};
  int resultClassNo{};
  std::string resultClassName, resultClassFinishText;
  int detailRulePageAnnounceMstId{};
  int currentMaxClassNo{};  // the last round that has been decided; 5 is the final
  int divisionId{};         // a GvgTournamentDivisionType; below 1: none
  std::string divisionName;
  int gvgTimeType{}, blockId{};
  std::string blockName;

  static constexpr int inPreparationStatus = 3;
  bool isFinish() const { return currentMaxClassNo == GvgTournamentDefine::roundCount; }
  bool isInPreparation() const { return !isFinish() && mainBattleStatus == inPreparationStatus; }
  std::string classNoStr() const { return GvgTournamentDefine::RoundName(classNo + 1); }
  std::string groupStr() const { return GvgTournamentDefine::GroupName(groupId); }

  RECORD(MainEventTopRes, eventId, battleSchedules, nodeMax, groupId, nodeNo, classNo, nextClassNo, mainBattleStatus,
         ownGuildData, enemyGuildData, winnerGuildData, isLose, resultClassNo, resultClassName, resultClassFinishText,
         detailRulePageAnnounceMstId, currentMaxClassNo, divisionId, divisionName, gvgTimeType, blockId, blockName)
};

struct TournamentDataReq {
  int type{};  // a GvgTournamentTableType
  RECORD(TournamentDataReq, type)
};

// A bracket.
struct TournamentDataRes {
  struct GuildData {
    int guildDataId{};
    PlayersText guildName;
    int entryNodeNo{};  // where it begins in the bracket
    int priority{}, groupId{};
    int currentClassNo{};  // how many rounds it has won
    int guildCountryCode{};

    RECORD(GuildData, guildDataId, guildName, entryNodeNo, priority, groupId, currentClassNo, guildCountryCode)
  };

  int eventId{};
  std::vector<GuildData> guildDataList;
  int currentMaxClassNo{}, divisionId{}, gvgTimeType{}, blockId{};

  RECORD(TournamentDataRes, eventId, guildDataList, currentMaxClassNo, divisionId, gvgTimeType, blockId)
};

struct TournamentBattleResultRes {
  struct BattleResultData {
    struct MatchingData {
      int guildDataId{};
      PlayersText guildName;
      int64_t totalGuildPoint{};
      int guildCountryCode{};

      RECORD(MatchingData, guildDataId, guildName, totalGuildPoint, guildCountryCode)
    };

    int nodeNo{};
    int classNo{};  // the round, from 1
    int groupId{};  // 0 for the semi-finals and the final
    std::vector<MatchingData> matchingDataList;

    RECORD(BattleResultData, nodeNo, classNo, groupId, matchingDataList)
  };

  std::vector<BattleResultData> battleResultDataList;  // of every battle that has been decided
  RECORD(TournamentBattleResultRes, battleResultDataList)
};

struct JoiningGuildDataListReq {
  int eventId{};
  RECORD(JoiningGuildDataListReq, eventId)
};
using ResultGuildDataListReq = JoiningGuildDataListReq;

struct GvgTournamentJoiningGuildData {
  PlayersText guildName;
  int priority{}, guildCountryCode{};
  RECORD(GvgTournamentJoiningGuildData, guildName, priority, guildCountryCode)
};

struct JoiningGuildDataListRes {
  std::vector<GvgTournamentJoiningGuildData> guildDataList;
  int navigatorTalkMstIdForGvgTournament{};  // follows the presentation
  RECORD(JoiningGuildDataListRes, guildDataList, navigatorTalkMstIdForGvgTournament)
};

struct GvgTournamentResultGuildData {
  PlayersText guildName;
  std::vector<PlayersText> memberNames;
  int guildCountryCode{};
  RECORD(GvgTournamentResultGuildData, guildName, memberNames, guildCountryCode)
};

struct ResultGuildDataListRes {
  std::vector<GvgTournamentResultGuildData> guildDataList;  // in the order of the presentation's teams
  RECORD(ResultGuildDataListRes, guildDataList)
};

struct GvgTournamentReward {
  int divisionId{};  // a GvgTournamentDivisionType
  int classNo{};     // how far a guild got: 0 for the best 32, 5 for the champion
  int objectType{}, objectId{}, num{};

  std::string ClassStr() const { return GvgTournamentDefine::ReachedClassName(classNo); }
  RECORD(GvgTournamentReward, divisionId, classNo, objectType, objectId, num)
};

struct RankRewardListRes {
  std::vector<GvgTournamentReward> rankRewardList;
  RECORD(RankRewardListRes, rankRewardList)
};

struct GuildTitleRewardListRes {
  std::vector<GvgTournamentReward> guildTitleRewardList;
  RECORD(GuildTitleRewardListRes, guildTitleRewardList)
};

}  // namespace Varek::Net::Http::GvgTournament
