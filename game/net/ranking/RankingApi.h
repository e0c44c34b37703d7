/*
 * Fetches the guild ranking page by page, filtered by period, mode and country. Nothing is stored
 * locally.
 */
#pragma once
#include "game/data/ranking/GuildRankingDataRecord.h"
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::Ranking {

struct GuildRankingReq {
  int type{}, mode{};  // GuildRankingModel::PeriodType and ModeType
  // The default of 0 lies before the first page, so callers must set this.
  int pageNo{};        // from 1
  int rank{};
  // The default is 0, not -1, so asking for all countries has to be explicit.
  int countryCode{};  // -1: all

  RECORD(GuildRankingReq, type, mode, pageNo, rank, countryCode)
};

struct GuildRankingRes {
  // May be absent altogether, which is not the same as an empty list; check before reading.
  std::optional<std::vector<Data::Ranking::GuildRankingDataRecord>> guildRankingDataList;
  int pageNo{}, maxPageNo{};

  RECORD(GuildRankingRes, guildRankingDataList, pageNo, maxPageNo)
};

struct RankingApi {
  static constexpr const char* RankingUrl = "/api/ranking/";
  static constexpr PlainCall<GuildRankingRes, GuildRankingReq> GuildRanking{"/api/ranking/guild_ranking"};
};

}  // namespace Varek::Net::Http::Ranking

namespace Varek {
using namespace Net::Http::Ranking;
}
