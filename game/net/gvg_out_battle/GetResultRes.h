#pragma once
#include "game/data/guild/GuildDataRecord.h"
#include "game/data/gvg_out_battle/GvgResultRecords.h"
#include "game/data/mst/GvgMstRecords.h"

namespace Varek::Net::Http::GvgOutBattle {

using namespace Data::GvgOutBattle;

// The result of a battle.
struct GetResultVarekRes {
  GvgResultRecord gvgResult;
  std::optional<std::vector<Data::Mst::GvgRewardMstRecord>> gvgReward;  // what the guild has earned
  std::vector<GvgMvpRankVarekRecord> gvgMvpRank;  // these two are empty while they are being counted
  std::vector<SelfRankVarekRecord> selfRank;
  std::optional<GvgUltimateArtInfo> gvgUltimateArtInfo;
  std::optional<GvgLoginBonusDataRecord> gvgLoginBonusData;
  int64_t nextGvgLoginBonusRewardMstId{};
  std::optional<UseSpReward> useSpReward;
  ReplayData replayData;

  RECORD(GetResultVarekRes, gvgResult, gvgReward, gvgMvpRank, selfRank, gvgUltimateArtInfo, gvgLoginBonusData,
         nextGvgLoginBonusRewardMstId, useSpReward, replayData)
};

// The older form of the same.
struct GetResultRes {
  GvgResultRecord gvgResult;
  GvgMvpRankRecord gvgMvpRank;
  SelfRankRecord selfRank;

  RECORD(GetResultRes, gvgResult, gvgMvpRank, selfRank)
};

struct GetResultListRes {
  std::vector<GvgResultListRecord> history;  // as it is shown

  RECORD(GetResultListRes, history)
};

struct GetUserResultInfoRes {
  GvgUserResultInfoTable table;
  GvgUserResultInfoRanking ranking;

  RECORD(GetUserResultInfoRes, table, ranking)
};

}  // namespace Varek::Net::Http::GvgOutBattle
