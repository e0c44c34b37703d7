#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

// What the league gives. Each row is one object; the rows with the same threshold, place or result are given together.
// Rows that announce a reward name no league.
namespace Varek::Data::GvgEvent {

struct GvgUltimateWinPointRewardMstList {
  int gvgUltimateWinPointRewardMstId{}, gvgEventId{}, leagueId{};
  int winPoint{};  // how many a guild needs
  int objectType{}, objectId{}, num{};

  RECORD(GvgUltimateWinPointRewardMstList, gvgUltimateWinPointRewardMstId, gvgEventId, leagueId, winPoint, objectType,
         objectId, num)
};

// Also the titles.
struct GvgUltimateRankingRewardMstList {
  static constexpr int overallRanking = 0, slotRanking = 1;
  static constexpr int openBand = 99'999;  // "and below"

  int gvgUltimateRankingRewardMstId{}, gvgEventId{}, leagueId{}, rankingType{};
  int ranking{};  // the last place that gets it; the first is the one after the band before
  int objectType{}, objectId{}, num{};

  RECORD(GvgUltimateRankingRewardMstList, gvgUltimateRankingRewardMstId, gvgEventId, leagueId, rankingType, ranking,
         objectType, objectId, num)
};

enum class eMainBattleResult { None, Win, Lose, Draw };

struct GvgUltimateRewardMstList {
  int gvgUltimateRewardMstId{}, gvgEventId{}, leagueId{};
  int result{};  // an eMainBattleResult; whatever is no victory is a defeat
  int objectType{}, objectId{}, num{};

  RECORD(GvgUltimateRewardMstList, gvgUltimateRewardMstId, gvgEventId, leagueId, result, objectType, objectId, num)
};

struct GvgEventRewardData {
  int objectType{}, objectId{}, num{};
};

// What a guild has received, for the popup that says so.
struct GvgEventRewardInfoData {
  int winPoint{}, ranking{};
  eMainBattleResult mainBattleResult{};
  std::vector<GvgEventRewardData> winPointRewardList, rankingRewardList, mainBattleRewardList;
};

}  // namespace Varek::Data::GvgEvent
