/*
 * Groups guild limits and form choices, a player's guild wishes and a pair of ranking numbers as
 * plain data without methods. GuildConfigRecord holds its TimetableRecord rows by value, so a copy
 * of it takes the whole timetable along.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

// Other forms of the guilds' settings, which nothing reads or writes.

namespace Varek::Data::Guild {

// Start and end are independent texts, both empty by default; their order is not checked here.
struct TimetableRecord {
  std::string battleStartTime, battleEndTime;
  RECORD(TimetableRecord, battleStartTime, battleEndTime)
};

struct GuildConfigRecord : RecordBase {
  int maxGuildNameLength{}, maxGuildDataNum{}, maxGuildDescriptionLength{}, maxSubscriptionCommentLength{},
      maxGvgPushCallCommentLength{}, maxTacticsDescriptionLength{};
  std::vector<std::string> guildRank;
  std::vector<int> subscriptionPowerType;
  std::vector<std::string> subscriptionGvgJoinType, subscriptionActionType, subscriptionStyleType,
      invitationGvgJoinType, invitationGuildRankType, invitationActionType;
  std::vector<TimetableRecord> timetable;

  RECORD(GuildConfigRecord, maxGuildNameLength, maxGuildDataNum, maxGuildDescriptionLength,
         maxSubscriptionCommentLength, maxGvgPushCallCommentLength, maxTacticsDescriptionLength, guildRank,
         subscriptionPowerType, subscriptionGvgJoinType, subscriptionActionType, subscriptionStyleType,
         invitationGvgJoinType, invitationGuildRankType, invitationActionType, timetable)
};

// The same wishes as in GuildUserConfigDataRecord, but as a stored value and without
// invitationGvgTimeType and the language and country codes.
struct GuildUserConfigValue : StoredValueBase {
  int guildUserConfigDataId{}, userId{}, rearguardGvgTimeType{}, invitationGvgJoinType{}, invitationGuildRankType{},
      invitationActionType{};
  bool isInvitationSearch{};

  RECORD(GuildUserConfigValue, guildUserConfigDataId, userId, rearguardGvgTimeType, invitationGvgJoinType,
         invitationGuildRankType, invitationActionType, isInvitationSearch)
};

// Has no base, so by itself it is neither a record nor a stored value.
struct GuildRankingData {
  int guildRanking{}, guildRankingComparison{};
  RECORD(GuildRankingData, guildRanking, guildRankingComparison)
};

}  // namespace Varek::Data::Guild
