/*
 * Holds the requests and answers of the guild calls, some of them also used for searching,
 * inviting and changing settings. One struct often serves several calls through aliases, so a
 * changed field changes every call behind those names. Answers report a refusal in different ways:
 * some have a flag, others only a message or the data, so look at the struct before testing for
 * success. A field added to a struct belongs in its RECORD list too. The last lines open the whole
 * namespace to Varek, where a new name must not clash.
 */
#pragma once
#include "engine/data/PlayersText.h"
#include "game/data/guild/GuildEventRecords.h"
#include "game/data/guild/GuildItemInfo.h"
#include "game/data/guild/GuildMemberInfo.h"
#include "game/data/gvg_result/GvgHistoryGuildMemberModel.h"
#include "game/data/mst/GvgMstRecords.h"
#include "game/net/common/AppRecords.h"

namespace Varek::Net::Http::Guild {

// How the player came upon a guild.
enum class GuildSearchRouteType { None, Reccomend, Conditions, Name };

// Of all calls that only name a guild.
struct GuildDataReq {
  // Starts at 0, so the caller has to fill it in; GetGuildData, which asks for the own guild, uses
  // no such request.
  int guildDataId{};
  RECORD(GuildDataReq, guildDataId)
};

using GuildMemberListReq = GuildDataReq;
using UserJoinRequestCancelReq = GuildDataReq;
using GuildTitleListReq = GuildDataReq;
using ColosseumWinBonusTopReq = GuildDataReq;

struct GuildDataRes {
  // Each optional part can be missing on its own, so having a guildData doesn't mean that the ship
  // or the ranking is there. GuildApi::StoreOwnGuild passes the whole answer on to the repository.
  std::optional<GuildDataRecord> guildData;
  std::optional<GuildOwnDataRecord> guildOwnData;
  std::optional<GuildUserConfigDataRecord> myGuildUserConfigData;
  std::optional<GvgEventRankingDataRecord> gvgEventRankingData;
  std::optional<GuildShipDataRecord> guildShipData;
  std::vector<GuildShipPickupRecord> guildShipPickup;

  RECORD(GuildDataRes, guildData, guildOwnData, myGuildUserConfigData, gvgEventRankingData, guildShipData,
         guildShipPickup)
};

struct VozGuildDataReq {
  // Has a field name of its own, so a GuildDataReq can't stand in for it.
  int vozGuildDataId{};
  RECORD(VozGuildDataReq, vozGuildDataId)
};
using VozGuildMemberListReq = VozGuildDataReq;

struct VozGuildDataRes {
  std::optional<GuildDataRecord> guildData;
  std::optional<GuildShipDataRecord> guildShipData;

  RECORD(VozGuildDataRes, guildData, guildShipData)
};

// The same fields as CreateGuildReq but for isShipData, and sent to the same address. It has no
// way to ask for the former ship.
struct CreateGuildReqOld {
  std::string guildName, guildDescription;
  int guildLanguageUserCode{}, guildCountryCode{};

  RECORD(CreateGuildReqOld, guildName, guildDescription, guildLanguageUserCode, guildCountryCode)
};

struct CreateGuildReq {
  std::string guildName, guildDescription;
  int guildLanguageUserCode{}, guildCountryCode{};
  bool isShipData{};  // with the ship of the guild that the player has dissolved

  RECORD(CreateGuildReq, guildName, guildDescription, guildLanguageUserCode, guildCountryCode, isShipData)
};

struct CreateGuildRes {
  // Called isSuccess here and success in GuildLeaveRes. GuildApi::ForgetFormerGuild empties the
  // stored guild only when it is true.
  bool isSuccess{};
  // Only the id comes back, not the guild, which is why the own guild has to be fetched after a
  // creation.
  int guildDataId{};

  RECORD(CreateGuildRes, isSuccess, guildDataId)
};

struct GuildLeaveRes {
  bool success{};
  std::string message;
  // Belongs to the player and so outlives the membership: GuildApi::KeepOnlySettings stores the
  // answer after it has deleted the guild.
  std::optional<GuildUserConfigDataRecord> guildUserConfigData;

  RECORD(GuildLeaveRes, success, message, guildUserConfigData)
};
using GuildRemoveRequestRes = GuildLeaveRes;

struct GuildMemberListRes {
  std::vector<GuildMemberInfo> guildMemberList;
  RECORD(GuildMemberListRes, guildMemberList)
};

// Names both the guild and the member, whereas the approval and denial of a join request name only
// the player.
struct GuildMemberRemoveReq {
  int guildDataId{}, removeUserId{};
  RECORD(GuildMemberRemoveReq, guildDataId, removeUserId)
};

struct GuildMemberRemoveReservationReq {
  int guildDataId{}, removeReservationUserId{};
  int updateStatus{};  // 1 reserves, 0 releases

  RECORD(GuildMemberRemoveReservationReq, guildDataId, removeReservationUserId, updateStatus)
};

// The guild after its members have changed.
struct GuildMemberRemoveRes {
  // There is no success flag in this answer, and guildData isn't optional, so its presence proves
  // nothing; the message is the only other thing to go by. Removals, reservations and approved
  // join requests all give this answer, with the full member list and not just the change.
  GuildDataRecord guildData;
  std::vector<GuildMemberInfo> guildMemberList;
  std::string message;

  RECORD(GuildMemberRemoveRes, guildData, guildMemberList, message)
};
using GuildMemberRemoveReservationRes = GuildMemberRemoveRes;
using GuildJoinRequestApprovalRes = GuildMemberRemoveRes;

struct GuildJoinRequestReq {
  int guildDataId{};
  // An int and not the enum, so it needs a cast: a guild found by conditions is sent as 2, one
  // found by name as 3, and the default 0 is None.
  int routeType{};  // a GuildSearchRouteType

  RECORD(GuildJoinRequestReq, guildDataId, routeType)
};

struct GuildJoinRequestApprovalReq {
  int joinUserId{};
  RECORD(GuildJoinRequestApprovalReq, joinUserId)
};

struct GuildJoinRequestDenyReq {
  int denyUserId{};
  RECORD(GuildJoinRequestDenyReq, denyUserId)
};

using GuildJoinRequestRes = CommonRes;
using GuildJoinRequestDenyRes = CommonRes;
using UserJoinRequestCancelRes = CommonRes;
using CheckShipDataRes = CommonRes;

// A player who has asked to join.
struct GuildJoinRequestData {
  Data::User::UserDataRecord userData;
  // May be missing, while the player's own record is a plain member. Invitations use this same
  // struct under the name GuildInvitationList.
  std::optional<GuildUserConfigDataRecord> guildUserConfigData;
  int totalPower{};
  PlayersText guildName;

  RECORD(GuildJoinRequestData, userData, guildUserConfigData, totalPower, guildName)
};

struct GuildJoinRequestListRes {
  std::vector<GuildJoinRequestData> guildJoinRequestList;
  RECORD(GuildJoinRequestListRes, guildJoinRequestList)
};

// Also answers the guild searches, as GuildSearchRes, so the list isn't always one of guilds that
// the player has asked to join.
struct UserJoinRequestListRes {
  std::vector<GuildDataRecord> guildDataList;
  RECORD(UserJoinRequestListRes, guildDataList)
};

struct GuildTitleListRes {
  std::vector<GuildTitleDataRecord> guildTitleDataList;
  RECORD(GuildTitleListRes, guildTitleDataList)
};

struct ColosseumWinBonusTopRes {
  int prevMonthWinNum{}, winNum{};
  DateTime bonusLimitDate;
  // GuildApi::StoreWinBonuses names only this record's table when it stores the answer; take the
  // win counts and the limit date from the callback.
  std::vector<Data::Mst::ColosseumWinBonusMstRecord> colosseumWinBonusMstList;

  RECORD(ColosseumWinBonusTopRes, prevMonthWinNum, winNum, bonusLimitDate, colosseumWinBonusMstList)
};

struct GvgHistoryGuildMemberListReq {
  int battleNum{}, gvgDataId{};
  RECORD(GvgHistoryGuildMemberListReq, battleNum, gvgDataId)
};

// A is the player's guild.
struct GvgHistoryGuildMemberListRes {
  // Each value comes as a pair with the suffixes A and B. Keep the suffixes matched when reading,
  // since nothing else ties a member list to its guild.
  int guildDataIdA{}, guildDataIdB{};
  PlayersText guildDataNameA, guildDataNameB;
  int guildDataLevelA{}, guildDataLevelB{}, guildDataRankA{}, guildDataRankB{};
  std::vector<GvgHistoryGuildMemberModel> guildMemberA, guildMemberB;

  RECORD(GvgHistoryGuildMemberListRes, guildDataIdA, guildDataIdB, guildDataNameA, guildDataNameB, guildDataLevelA,
         guildDataLevelB, guildDataRankA, guildDataRankB, guildMemberA, guildMemberB)
};

struct GuildEventDataReq {
  int guildDataLastTime{};
  RECORD(GuildEventDataReq, guildDataLastTime)
};

struct GuildEventDataRes {
  int medalItemMstId{}, guildTotalPoint{}, userTotalPoint{}, subjugationPoint{}, howToPlayAnnounceMstId{},
      pointItemTextType{};
  bool isGuildRewardText{};
  // Five separate lists of the same record type, so the compiler won't notice if one is passed for
  // another.
  std::vector<GuildEventRewardDataRecord> guildRewardList, userRewardList, subjugationRewardList,
      guildRankingRewardList, subjugationRankingRewardList;
  std::vector<GuildEventUserDataRecord> guildUserDataList;

  RECORD(GuildEventDataRes, medalItemMstId, guildTotalPoint, userTotalPoint, subjugationPoint, howToPlayAnnounceMstId,
         pointItemTextType, isGuildRewardText, guildRewardList, userRewardList, subjugationRewardList,
         guildRankingRewardList, subjugationRankingRewardList, guildUserDataList)
};

using Data::Guild::GuildItemInfo;

}  // namespace Varek::Net::Http::Guild

namespace Varek {
using namespace Net::Http::Guild;
}
