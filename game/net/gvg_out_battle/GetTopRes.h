/*
 * Holds the answers for the lobby of guild battles and for its login bonus, as plain data without
 * logic. Both carry the bonus in the same two fields, so code that reads these by name works with
 * either answer.
 */
#pragma once
#include "game/data/guild/GuildDataRecord.h"
#include "game/data/gvg_out_battle/GvgScheduleRecord.h"

namespace Varek::Net::Http::GvgOutBattle {

using namespace Data::GvgOutBattle;

// What the lobby of guild battles shows. Japan's time.
struct GetTopRes {
  bool isInBattle{};  // then nothing else counts
  int bannerMstId{}, status{};
  bool isCalculateFinished{};  // only then rank, wins and losses are shown
  int rank{}, winCount{}, loseCount{};
  std::string gvgRankSubMsg;
  DateTime nextGvgTime;
  std::vector<GvgScheduleRecord> gvgSchedule;
  std::vector<GvgUltimateArtInfo> gvgUltimateArtInfoList;
  int lastGvgDataId{};
  std::vector<SelfRankVarekRecord> selfRank;
  // Optional, as is the bonus below: test it before reading. The numbers have no such state and
  // are 0 until filled.
  std::optional<GuildDataRecord> guildData;
  std::optional<GvgLoginBonusDataRecord> gvgLoginBonusData;
  int64_t nextGvgLoginBonusRewardMstId{};

  RECORD(GetTopRes, isInBattle, bannerMstId, status, isCalculateFinished, rank, winCount, loseCount, gvgRankSubMsg,
         nextGvgTime, gvgSchedule, gvgUltimateArtInfoList, lastGvgDataId, selfRank, guildData, gvgLoginBonusData,
         nextGvgLoginBonusRewardMstId)
};

// The bonus part of GetTopRes alone, for a caller that doesn't need the rest of the lobby.
struct GetGvgLoginBonusDataRes {
  std::optional<GvgLoginBonusDataRecord> gvgLoginBonusData;
  int64_t nextGvgLoginBonusRewardMstId{};

  RECORD(GetGvgLoginBonusDataRes, gvgLoginBonusData, nextGvgLoginBonusRewardMstId)
};

}  // namespace Varek::Net::Http::GvgOutBattle
