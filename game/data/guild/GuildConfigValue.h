/*
 * Holds the limits and the selectable choices for guilds in one stored value. The two smaller
 * types are the elements of its lists and are copied along with it. The value only carries the
 * limits; the code that reads it has to apply them.
 */
#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::Guild {

struct InvitationTotalPowerTypeValue : StoredValueBase {
  std::string text;  // the key of a server's text
  int min{}, max{};

  RECORD(InvitationTotalPowerTypeValue, text, min, max)
};

struct RecommendGuildBattleTimeValue : StoredValueBase {
  // One entry can hold several times, which makes recommendGuildBattleTime below a list of lists.
  std::vector<std::string> time;  // "12:00"

  RECORD(RecommendGuildBattleTimeValue, time)
};

// Guilds: how long texts and lists may be, and the choices of the forms. A choice is a text or the key of a server's.
struct GuildConfigValue : StoredValueBase {
  int maxGuildNameLength{}, minGuildNameLength{};
  int maxGuildDataNum{};  // members
  int maxGuildDescriptionLength{}, maxSubscriptionCommentLength{}, maxGvgPushCallCommentLength{},
      maxTacticsDescriptionLength{};
  // The order matters: GuildDataRecord::guildRank is a place in this list, so an entry put in the
  // middle would give each later rank another text.
  std::vector<std::string> guildRank;  // from the lowest
  int guildSearchResultNum{}, guildJoinRequestNum{}, guildInvitationNum{}, guildNewInvitationSearch{},
      guildInvitationSearch{}, userInvitationRequestNum{};
  std::vector<int> subscriptionPowerType;
  // A guild's own subscriptionActionType is a set of bits and not a place in the list here: 5 has
  // bits 0 and 2 set, which stands for activities 1 and 3.
  std::vector<std::string> subscriptionGvgJoinType, subscriptionActionType, subscriptionStyleType,
      invitationGvgJoinType, invitationGuildRankType, invitationActionType;
  std::vector<InvitationTotalPowerTypeValue> invitationTotalPowerTypeList;
  std::vector<std::string> invitationAffiliatedType;
  std::vector<RecommendGuildBattleTimeValue> recommendGuildBattleTime;

  RECORD(GuildConfigValue, maxGuildNameLength, minGuildNameLength, maxGuildDataNum, maxGuildDescriptionLength,
         maxSubscriptionCommentLength, maxGvgPushCallCommentLength, maxTacticsDescriptionLength, guildRank,
         guildSearchResultNum, guildJoinRequestNum, guildInvitationNum, guildNewInvitationSearch, guildInvitationSearch,
         userInvitationRequestNum, subscriptionPowerType, subscriptionGvgJoinType, subscriptionActionType,
         subscriptionStyleType, invitationGvgJoinType, invitationGuildRankType, invitationActionType,
         invitationTotalPowerTypeList, invitationAffiliatedType, recommendGuildBattleTime)
};

}  // namespace Varek::Data::Guild
