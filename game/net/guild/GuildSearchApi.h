/*
 * Describes the calls by which a player looks for a guild: by name or conditions, or by
 * recommendation. Both give a GuildSearchRes, which is the same list of guilds as in
 * UserJoinRequestListRes.
 */
#pragma once
#include "game/net/common/PlainCall.h"
#include "game/net/guild/GuildRecords.h"

namespace Varek::Net::Http::Guild {

// By a name alone, or by the conditions; there -1 and an empty list mean any.
struct GuildSearchReq {
  std::optional<std::string> guildName;
  std::optional<std::vector<int>> gvgTimeType;
  // Starts at 0, which isn't the -1 for any, so a search by conditions has to set -1 itself
  // wherever the player has chosen nothing. The same goes for subscriptionAutoAcceptType.
  int subscriptionStyleType{}, subscriptionGvgJoinType{};
  std::optional<std::vector<int>> subscriptionActionType, guildRankList;
  int subscriptionAutoAcceptType{};
  std::optional<std::vector<int>> guildLanguageUserCodeList, guildCountryCodeList;

  RECORD(GuildSearchReq, guildName, gvgTimeType, subscriptionStyleType, subscriptionGvgJoinType, subscriptionActionType,
         guildRankList, subscriptionAutoAcceptType, guildLanguageUserCodeList, guildCountryCodeList)
};

struct GuildRecommendSearchReq {
  std::vector<std::string> gvgTimeTypeList;  // groups of the slots' bits, the best first: "1", "2,4"
  RECORD(GuildRecommendSearchReq, gvgTimeTypeList)
};

using GuildSearchRes = UserJoinRequestListRes;

struct GuildSearchApi {
  static constexpr PlainCall<GuildSearchRes, GuildSearchReq> GuildSearch{"/api/guild/guild_search"};
  static constexpr PlainCall<GuildSearchRes, GuildRecommendSearchReq> GuildRecommendSearch{
      "/api/guild/recommend_guild_search"};
  // The same address without the time groups. It reads the url of the member above, which must
  // therefore be declared first.
  static constexpr PlainCall<GuildSearchRes> GuildRecommendSearchOld{GuildRecommendSearch.url};
};

}  // namespace Varek::Net::Http::Guild
