#pragma once
#include "game/net/common/PlainCall.h"
#include "game/net/guild/GuildRecords.h"

namespace Varek::Net::Http::Guild {

// Guilds and who belongs to them. An answer whose `success` is false reaches the callback too, and has changed nothing.
//
//   co_await GuildApi::GetGuildData({}, onError);  // GuildModelRepository::GetOwn() is up to date from here on
//   GuildApi::GuildJoinRequest({.guildDataId = id}, Guarded(this, [this](const GuildJoinRequestRes& answer) { … }));
class GuildApi {
  static void StoreOwnGuild(const GuildDataRes& answer);
  static void ForgetFormerGuild(const CreateGuildRes& answer);
  static void KeepOnlySettings(const GuildLeaveRes& answer);
  static void StoreWinBonuses(const ColosseumWinBonusTopRes& answer);

 public:
  // The own guild replaces the stored one; of a guild that is asked for by its id nothing is stored.
  static constexpr PlainCall<GuildDataRes> GetGuildData{"/api/guild/guild_data", StoreOwnGuild};
  static constexpr PlainCall<GuildDataRes, GuildDataReq> GetGuildDataById{"/api/guild/guild_data"};
  static constexpr PlainCall<GuildTitleListRes, GuildTitleListReq> GuildTitleList{"/api/guild/guild_title_list"};
  static constexpr PlainCall<GuildEventDataRes, GuildEventDataReq> GetGuildEventData{"/api/guild/get_event_data"};
  static constexpr PlainCall<ColosseumWinBonusTopRes, ColosseumWinBonusTopReq> GetColosseumWinBonusMstList{
      "/api/colosseum_win_bonus/get_top_view_info", StoreWinBonuses};

  // After these the player has no guild until the own one is fetched again.
  static constexpr PlainCall<CreateGuildRes, CreateGuildReq> CreateGuild{"/api/guild/create_guild", ForgetFormerGuild};
  static constexpr PlainCall<CreateGuildRes, CreateGuildReqOld> CreateGuildOld{"/api/guild/create_guild",
                                                                               ForgetFormerGuild};
  static constexpr PlainCall<GuildLeaveRes> GuildLeave{"/api/guild/guild_leave", KeepOnlySettings};
  static constexpr PlainCall<GuildRemoveRequestRes> GuildRemove{"/api/guild/guild_remove", KeepOnlySettings};
  // `success` says that the player has a former guild's ship to carry over.
  static constexpr PlainCall<CheckShipDataRes> CheckShipData{"/api/guild_ship/check_ship_data"};

  static constexpr PlainCall<GuildMemberListRes> GuildMemberList{"/api/guild/guild_member_list"};
  static constexpr PlainCall<GuildMemberListRes, GuildMemberListReq> GuildMemberListById{
      "/api/guild/guild_member_list"};
  static constexpr PlainCall<GuildMemberListRes> GetGuildMemberList{"/api/guild/get_guild_member_list"};
  static constexpr PlainCall<GuildMemberRemoveRes, GuildMemberRemoveReq> GuildMemberRemove{
      "/api/guild/guild_member_remove"};
  static constexpr PlainCall<GuildMemberRemoveReservationRes, GuildMemberRemoveReservationReq>
      GuildMemberRemoveReservation{"/api/guild/guild_member_remove_reservation"};

  // Requests to join: as the player makes them, and as the guild answers them.
  static constexpr PlainCall<GuildJoinRequestRes, GuildJoinRequestReq> GuildJoinRequest{
      "/api/guild/guild_join_request"};
  static constexpr PlainCall<UserJoinRequestListRes> UserJoinRequestList{"/api/guild/user_join_request_list"};
  static constexpr PlainCall<UserJoinRequestCancelRes, UserJoinRequestCancelReq> UserJoinRequestCancel{
      "/api/guild/user_join_request_cancel"};
  static constexpr PlainCall<GuildJoinRequestListRes> GuildJoinRequestList{"/api/guild/guild_join_request_list"};
  static constexpr PlainCall<GuildJoinRequestApprovalRes, GuildJoinRequestApprovalReq> GuildJoinRequestApproval{
      "/api/guild/guild_join_request_approval"};
  static constexpr PlainCall<GuildJoinRequestDenyRes, GuildJoinRequestDenyReq> GuildJoinRequestDeny{
      "/api/guild/guild_join_request_deny"};

  // Guilds of the championship, and of a past battle.
  static constexpr PlainCall<VozGuildDataRes, VozGuildDataReq> GetVozGuildData{
      "/api/voz_final_tournament_received/get_guild_top"};
  static constexpr PlainCall<GuildMemberListRes, VozGuildMemberListReq> VozGuildMemberList{
      "/api/voz_final_tournament_received/guild_member_list"};
  static constexpr PlainCall<GvgHistoryGuildMemberListRes, GvgHistoryGuildMemberListReq> GetGvgHistoryGuildMemberList{
      "/api/gvg_out_battle/get_battle_user_list"};
};

}  // namespace Varek::Net::Http::Guild
