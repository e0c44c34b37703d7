#pragma once
#include "common/data/RecordBase.h"
#include "engine/data/PlayersText.h"
#include "game/Varek.h"

namespace Varek::Data::Guild {

// What everybody may know of a guild. The local table holds one row: the player's own guild. Times are Japan's.
struct GuildDataRecord : RecordBase {
  int guildDataId{};  // below 1: no guild
  PlayersText guildName, guildDescription;
  int guildMasterUserId{}, maxMember{}, joinMember{}, guildExp{}, guildLevel{};
  int guildRank{};  // a place in the configuration's guildRank
  int guildPoint{}, gvgWin{}, gvgLose{}, gvgDraw{};
  int gvgTimeType{};        // a bit for each of its daily slots
  int beforeGvgTimeType{};  // the slots before the last change; they hold for as long as this isn't 0
  bool isAutoAccept{}, isAutoUnionAccept{};
  int autoExpulsionType{};
  bool isGvgPushCall{};
  PlayersText gvgPushCallComment;
  int currentGuildTitleMstId{}, subscriptionPowerType{}, subscriptionGvgJoinType{};
  int subscriptionActionType{};  // bit i stands for activity i + 1
  int subscriptionStyleType{};
  PlayersText subscriptionComment;
  bool isRecruit{};
  PlayersText tacticsDescription;
  int favoriteKavriMember{};
  PlayersText masterName;
  int masterLeaderCardMstId{}, masterCharacterMstId{}, ranking{}, lastRank{}, bannerMstId{}, siegeHp{}, siegeHpBonus{};
  DateTime createdTime;
  int guildLanguageUserCode{}, guildCountryCode{};
  bool isStreamingPermission{}, isPublished{}, isStreaming{}, isRecording{};

  RECORD(GuildDataRecord, guildDataId, guildName, guildDescription, guildMasterUserId, maxMember, joinMember, guildExp,
         guildLevel, guildRank, guildPoint, gvgWin, gvgLose, gvgDraw, gvgTimeType, beforeGvgTimeType, isAutoAccept,
         isAutoUnionAccept, autoExpulsionType, isGvgPushCall, gvgPushCallComment, currentGuildTitleMstId,
         subscriptionPowerType, subscriptionGvgJoinType, subscriptionActionType, subscriptionStyleType,
         subscriptionComment, isRecruit, tacticsDescription, favoriteKavriMember, masterName, masterLeaderCardMstId,
         masterCharacterMstId, ranking, lastRank, bannerMstId, siegeHp, siegeHpBonus, createdTime,
         guildLanguageUserCode, guildCountryCode, isStreamingPermission, isPublished, isStreaming, isRecording)
};

// The ids of the role master. Ordinary members have none.
enum GuildRole { guildMemberRole, guildMasterRole, guildSubMasterRole, guildShipBuilderRole };

// What the player is to a guild.
struct GuildOwnDataRecord : RecordBase {
  bool isOwnGuild{}, isJoinRequest{}, isInvitationRequest{};
  int guildRoleMstId{};  // 0: none
  DateTime joinTime;
  bool isGuildShipCustomize{};

  RECORD(GuildOwnDataRecord, isOwnGuild, isJoinRequest, isInvitationRequest, guildRoleMstId, joinTime,
         isGuildShipCustomize)
};

// A player's wishes, with or without a guild.
struct GuildUserConfigDataRecord : RecordBase {
  int guildUserConfigDataId{}, userId{};
  int rearguardGvgTimeType{};  // a bit for each slot in which the player wishes to stand behind
  int invitationGvgJoinType{}, invitationGuildRankType{};
  int invitationActionType{};  // bit i stands for activity i + 1
  int invitationGvgTimeType{};
  bool isInvitationSearch{};  // guilds may find and invite the player
  int guildLanguageUserCode{}, guildCountryCode{};

  RECORD(GuildUserConfigDataRecord, guildUserConfigDataId, userId, rearguardGvgTimeType, invitationGvgJoinType,
         invitationGuildRankType, invitationActionType, invitationGvgTimeType, isInvitationSearch,
         guildLanguageUserCode, guildCountryCode)
};

struct GuildShipDataRecord : RecordBase {
  int guildShipDataId{}, shipPartsBodyMstId{}, shipPartsRoofMstId{}, shipPartsAttachedMstId{}, guildShipPt{};
  RECORD(GuildShipDataRecord, guildShipDataId, shipPartsBodyMstId, shipPartsRoofMstId, shipPartsAttachedMstId,
         guildShipPt)
};

// A series of ship parts that is featured.
struct GuildShipPickupRecord : RecordBase {
  int guildShipPickupMstId{}, guildShipSeriesMstId{};
  int pickupSeriesType{};  // 1: traded, 2: a reward
  int priority{};

  RECORD(GuildShipPickupRecord, guildShipPickupMstId, guildShipSeriesMstId, pickupSeriesType, priority)
};

struct GvgEventRankingDataRecord : RecordBase {
  int isEntryUltimateBattle{};  // 1: the guild fights the last battle of the running event
  RECORD(GvgEventRankingDataRecord, isEntryUltimateBattle)
};

// A membership. This record and the next two are never stored.
struct GuildUserDataRecord : RecordBase {
  int userId{}, guildDataId{}, guildPoint{}, guildRoleMstId{};
  DateTime joinTime;
  int isRemoveReservation{};
  DateTime updatedTime, createdTime;
  std::string language;

  RECORD(GuildUserDataRecord, userId, guildDataId, guildPoint, guildRoleMstId, joinTime, isRemoveReservation,
         updatedTime, createdTime, language)
};

struct GuildTitleDataRecord : RecordBase {
  int guildTitleDataId{}, guildDataId{}, guildTitleMstId{};
  DateTime createdTime, updatedTime;

  RECORD(GuildTitleDataRecord, guildTitleDataId, guildDataId, guildTitleMstId, createdTime, updatedTime)
};

struct GvgLoginBonusDataRecord : RecordBase {
  int gvgLoginBonusMstId{};
  int dayCount{};  // 0: there is nothing to show
  int year{}, month{};

  RECORD(GvgLoginBonusDataRecord, gvgLoginBonusMstId, dayCount, year, month)
};

}  // namespace Varek::Data::Guild

namespace Varek {
using namespace Data::Guild;
}
