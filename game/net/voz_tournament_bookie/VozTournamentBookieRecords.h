#pragma once
#include "engine/data/PlayersText.h"
#include "engine/data/Record.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/voz_tournament/VozTournamentBookieConfig.h"

// The polls of the championship. Dates are in Japan's time; the operations give them as the device's clock shows them,
// and leave a date that there isn't at zero.
namespace Varek::Net::Http::VozTournamentBookie {

using Varek::Config::VozTournamentBookie::BetTarget;
using Varek::Config::VozTournamentBookie::BookieStatus;
using Varek::Config::VozTournamentBookie::BookieType;

// The ticket that votes are paid with.
struct BookieItemData {
  int itemMstId{}, itemNum{};
  int maxBookieItemNum{};  // for one vote
  RECORD(BookieItemData, itemMstId, itemNum, maxBookieItemNum)
};

struct BookieData {
  struct BookieInfo {
    int bookieType{};    // a BookieType
    int bookieStatus{};  // a BookieStatus
    DateTime predictionStartDate1, predictionEndDate1, predictionStartDate2, predictionEndDate2;
    int timeListIdx{};  // the present period, for SetBookieReq
    bool isVote{};

    bool IsBookieType(BookieType type) const { return bookieType == static_cast<int>(type); }
    bool IsBookieStatus(BookieStatus status) const { return bookieStatus == static_cast<int>(status); }
    bool IsBetTarget(BetTarget target) const {
      using enum BookieType;
      return target == BetTarget::Winner ? IsBookieType(Winner)
                                         : IsBookieType(ChampionFirst) || IsBookieType(ChampionSecond);
    }
    bool HasNextPeriod() const { return predictionStartDate2 != DateTime() && predictionEndDate2 != DateTime(); }
    DateTime ConvertPredictionStartDate1() const { return ServerTime::GetConvertTimeFromJst(predictionStartDate1); }
    DateTime ConvertPredictionEndDate1() const { return ServerTime::GetConvertTimeFromJst(predictionEndDate1); }
    DateTime ConvertPredictionStartDate2() const { return ServerTime::GetConvertTimeFromJst(predictionStartDate2); }
    DateTime ConvertPredictionEndDate2() const { return ServerTime::GetConvertTimeFromJst(predictionEndDate2); }

    RECORD(BookieInfo, bookieType, bookieStatus, predictionStartDate1, predictionEndDate1, predictionStartDate2,
           predictionEndDate2, timeListIdx, isVote)
  };

  int eventId{};
  int eventStatus{};                   // an EventStatus
  std::vector<BookieInfo> bookieInfo;  // the champion, then the winners

  // None when the server doesn't speak of it.
  const BookieInfo* Find(BetTarget target) const {
    for (const BookieInfo& info : bookieInfo)
      if (info.IsBetTarget(target)) return &info;
    return nullptr;
  }

  RECORD(BookieData, eventId, eventStatus, bookieInfo)
};

struct EntryGuildData {
  int guildDataId{}, characterMstId{};
  PlayersText guildName;
  int qualifierRank{};
  int rank{};         // 0: none yet
  int originApply{};  // an OriginApply
  int guildCountryCode{};
  bool isLose{}, isVote{};

  RECORD(EntryGuildData, guildDataId, characterMstId, guildName, qualifierRank, rank, originApply, guildCountryCode,
         isLose, isVote)
};

struct BookieTopReq {
  int eventId{};
  RECORD(BookieTopReq, eventId)
};
using BookieInfoReq = BookieTopReq;
using BookieHistoryReq = BookieTopReq;
using BookieRateReq = BookieTopReq;

struct BookieTopRes {
  BookieItemData bookieItemData;
  BookieData bookieData;
  std::vector<EntryGuildData> entryGuildDataList;
  bool isReward{};  // there are results to see
  int classNo{};    // a TournamentGameType

  RECORD(BookieTopRes, bookieItemData, bookieData, entryGuildDataList, isReward, classNo)
};

struct BookieInfoRes {
  struct BookieBattleData {
    int guildDataIdA{}, guildDataIdB{};
    int voteGuildDataId{};  // 0: the player hasn't voted
    int classNo{};          // a TournamentGameType
    int nodeNoA{}, nodeNoB{};

    RECORD(BookieBattleData, guildDataIdA, guildDataIdB, voteGuildDataId, classNo, nodeNoA, nodeNoB)
  };

  BookieItemData bookieItemData;
  BookieData bookieData;
  std::vector<EntryGuildData> entryGuildDataList;
  std::vector<BookieBattleData> bookieBattleDataList;  // empty until the matches are known
  DateTime bookieTargetBattleDate;                     // when they are fought

  RECORD(BookieInfoRes, bookieItemData, bookieData, entryGuildDataList, bookieBattleDataList, bookieTargetBattleDate)
};

struct SetBookieReq {
  struct TargetData {
    int guildDataId{};
    int classNo{}, nodeNo{};  // the guild's place in its match; 0 for a champion
    RECORD(TargetData, guildDataId, classNo, nodeNo)
  };

  int eventId{};
  int bookieType{};  // a BookieType
  int votes{};       // tickets
  int timeListIdx{};
  std::vector<TargetData> targetData;

  RECORD(SetBookieReq, eventId, bookieType, votes, timeListIdx, targetData)
};

struct BookieHistoryRes {
  struct ChampionPredictionGuild {
    int guildDataId{};
    PlayersText guildName;
    int guildCountryCode{}, rank{};
    bool isHit{};
    RECORD(ChampionPredictionGuild, guildDataId, guildName, guildCountryCode, rank, isHit)
  };
  struct WinnerPredictionGuild {
    int guildDataId{};
    PlayersText guildName;
    int guildCountryCode{}, winStatus{};
    bool isHit{};
    int classNo{}, nodeNo{};
    RECORD(WinnerPredictionGuild, guildDataId, guildName, guildCountryCode, winStatus, isHit, classNo, nodeNo)
  };

  // What every vote has; the status is a HistoryStatus.
  struct PredictionHistory {
    int votes{}, hitCount{}, rewardNum{};
    DateTime targetPeriodStartDate, targetPeriodEndDate;
    int status{};

    DateTime ConvertTargetPeriodStartDate() const { return ServerTime::GetConvertTimeFromJst(targetPeriodStartDate); }
    DateTime ConvertTargetPeriodEndDate() const { return ServerTime::GetConvertTimeFromJst(targetPeriodEndDate); }
    RECORD(PredictionHistory, votes, hitCount, rewardNum, targetPeriodStartDate, targetPeriodEndDate, status)
  };
  struct ChampionPredictionHistory : PredictionHistory {
    std::vector<ChampionPredictionGuild> targetGuildList;
    RECORD(ChampionPredictionHistory, targetGuildList)
  };
  struct WinnerPredictionHistory : PredictionHistory {
    std::vector<WinnerPredictionGuild> predictionGuildList;
    RECORD(WinnerPredictionHistory, predictionGuildList)
  };

  BookieItemData bookieItemData;
  BookieData bookieData;
  std::vector<ChampionPredictionHistory> championPredictionHistory;
  std::vector<WinnerPredictionHistory> winnerPredictionHistory;
  int movieResourceMstId{};  // to play now, since winnings have been paid; 0: none

  RECORD(BookieHistoryRes, bookieItemData, bookieData, championPredictionHistory, winnerPredictionHistory,
         movieResourceMstId)
};

// What a ticket brings, by the number of hits.
struct BookieRateRes {
  std::vector<float> championPredictionRate, championPredictionRate2, winnerPredictionRate1, winnerPredictionRate2,
      winnerPredictionRate3, winnerPredictionRate4;

  RECORD(BookieRateRes, championPredictionRate, championPredictionRate2, winnerPredictionRate1, winnerPredictionRate2,
         winnerPredictionRate3, winnerPredictionRate4)
};

}  // namespace Varek::Net::Http::VozTournamentBookie
