/*
 * Describes the calls by which guilds invite players and players respond, with their requests and
 * answers. A guild finds candidates through one of three searches, invites or cancels by user id,
 * and lists whom it has invited; the player lists the inviting guilds and approves or denies by
 * guild id. None of these calls is given a store function, so their results reach the callback
 * only. After an approval the own guild still has to be fetched through GuildApi::GetGuildData.
 */
#pragma once
#include "game/net/common/PlainCall.h"
#include "game/net/guild/GuildRecords.h"

namespace Varek::Net::Http::Guild {

// Names only the player; the request has no field for the inviting guild.
struct GuildInvitationRequestReq {
  int invitationUserId{};
  RECORD(GuildInvitationRequestReq, invitationUserId)
};

struct GuildInvitationCancelReq {
  int cancelUserId{};
  RECORD(GuildInvitationCancelReq, cancelUserId)
};

using GuildInvitationApprovalReq = GuildDataReq;
using GuildInvitationDenyReq = GuildDataReq;
using GuildInvitationRequestRes = CommonRes;
using GuildInvitationCancelRes = CommonRes;
using GuildInvitationApprovalRes = CommonRes;
using GuildInvitationDenyRes = CommonRes;

// By a player's id alone, or by the conditions.
struct GuildInvitationSearchReq {
  // An int, so a player's id fits but a name doesn't.
  int keyword{};
  // Being optional, a list that was never set differs from one that is set but empty. A search by
  // id alone can leave all of these lists unset.
  std::optional<std::vector<int>> invitationActionType;
  int invitationGvgJoinType{};
  std::optional<std::vector<int>> invitationGvgTimeType;
  int invitationTotalPowerType{}, invitationAffiliatedType{};
  std::optional<std::vector<int>> guildLanguageUserCodeList, guildCountryCodeList;

  RECORD(GuildInvitationSearchReq, keyword, invitationActionType, invitationGvgJoinType, invitationGvgTimeType,
         invitationTotalPowerType, invitationAffiliatedType, guildLanguageUserCodeList, guildCountryCodeList)
};

// A player who is invited, or could be.
using GuildInvitationList = GuildJoinRequestData;

struct GuildInvitationListRes {
  std::vector<GuildInvitationList> guildInvitationList;
  RECORD(GuildInvitationListRes, guildInvitationList)
};

// Answers both the search by conditions and the recommendations, so a change here reaches both.
struct GuildInvitationSearchRes {
  std::vector<GuildInvitationList> invitationSearchList;
  RECORD(GuildInvitationSearchRes, invitationSearchList)
};
using RecommendInvitationUserSearchRes = GuildInvitationSearchRes;

struct InvitationGuildListRes {
  std::vector<GuildDataRecord> invitationGuildList;
  RECORD(InvitationGuildListRes, invitationGuildList)
};

struct GuildInvitationSearchSimplicityList {
  Data::User::UserDataRecord userData;
  // May be missing, unlike userData, so test it before reading.
  std::optional<GuildUserConfigDataRecord> guildUserConfigData;
  // The time type is a single int here, whereas GuildInvitationSearchReq takes a list of them.
  int totalPower{}, gvgTimeType{};
  std::string language;

  RECORD(GuildInvitationSearchSimplicityList, userData, guildUserConfigData, totalPower, gvgTimeType, language)
};

struct GuildInvitationSearchSimplicityRes {
  std::vector<GuildInvitationSearchSimplicityList> invitationSearchSimplicityList;
  RECORD(GuildInvitationSearchSimplicityRes, invitationSearchSimplicityList)
};

struct GuildInvitationApi {
  // The guild's side.
  static constexpr PlainCall<GuildInvitationListRes> GuildInvitationList{"/api/guild/guild_invitation_list"};
  static constexpr PlainCall<GuildInvitationRequestRes, GuildInvitationRequestReq> GuildInvitationRequest{
      "/api/guild/guild_invitation_request"};
  static constexpr PlainCall<GuildInvitationCancelRes, GuildInvitationCancelReq> GuildInvitationCancel{
      "/api/guild/guild_invitation_cancel"};

  // The player's side.
  static constexpr PlainCall<InvitationGuildListRes> InvitationGuildList{"/api/guild/invitation_guild_list"};
  // Takes the guild's id because several guilds may have invited the player at once.
  static constexpr PlainCall<GuildInvitationApprovalRes, GuildInvitationApprovalReq> GuildInvitationApproval{
      "/api/guild/guild_invitation_approval"};
  static constexpr PlainCall<GuildInvitationDenyRes, GuildInvitationDenyReq> GuildInvitationDeny{
      "/api/guild/guild_invitation_deny"};

  // Whom to invite.
  static constexpr PlainCall<RecommendInvitationUserSearchRes> RecommendInvitationUserSearch{
      "/api/guild/recommend_invitation_user_search"};
  static constexpr PlainCall<GuildInvitationSearchRes, GuildInvitationSearchReq> GuildInvitationSearch{
      "/api/guild/guild_invitation_search"};
  // Takes no conditions, and its entries are of another type than those of GuildInvitationSearch,
  // so the two results can't share a list.
  static constexpr PlainCall<GuildInvitationSearchSimplicityRes> GuildInvitationSearchSimplicity{
      "/api/guild/guild_invitation_search_simplicity"};
};

}  // namespace Varek::Net::Http::Guild
