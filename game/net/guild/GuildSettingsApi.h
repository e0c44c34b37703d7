/*
 * Describes the calls that change a guild's roles, its profile and recruiting, and the player's
 * own guild settings. Only SetGuildTitle and SetGuildUserConfig are given a store function, and
 * both functions do nothing when the answer's success is false. The other answers reach the
 * callback only, so their callers have to bring stored or displayed data up to date themselves.
 * Several answers share one struct through aliases, and some have no success flag.
 */
#pragma once
#include "game/net/common/PlainCall.h"
#include "game/net/guild/GuildRecords.h"

// Requests list slots from 0 and activities from 1; the guild's record has masks of them.
namespace Varek::Net::Http::Guild {

// Its answer is a GuildMemberRemoveRes: the guild and the full member list, in which the roles can
// be read anew.
struct GuildMasterMigrationReq {
  int migratedUserId{};
  RECORD(GuildMasterMigrationReq, migratedUserId)
};
using GuildMasterMigrationRes = GuildMemberRemoveRes;

struct SetGuildSubMasterReq {
  int guildSubMasterUserId{};
  // One request serves both directions. It starts at false, so giving the role has to be asked for
  // explicitly.
  bool isSetting{};

  RECORD(SetGuildSubMasterReq, guildSubMasterUserId, isSetting)
};

// Shaped like SetGuildSubMasterReq, but the user id has another name, so the two requests aren't
// interchangeable.
struct SetGuildShipCreaterReq {
  int guildMemberUserId{};
  bool isSetting{};

  RECORD(SetGuildShipCreaterReq, guildMemberUserId, isSetting)
};

// Returns the members but no guild record and no flag, so there is nothing here that could update
// the stored guild.
struct SetGuildSubMasterRes {
  std::vector<GuildMemberInfo> guildMemberList;
  std::string message;

  RECORD(SetGuildSubMasterRes, guildMemberList, message)
};
using SetGuildShipCreaterRes = SetGuildSubMasterRes;

struct SetBasicGuildDataReq {
  std::string guildName, guildDescription;
  // The slots themselves and not a mask: slots 0 and 2 go as the list {0, 2}. A mask from the
  // guild's record has to be taken apart first.
  std::vector<int> gvgTimeType;
  int guildLanguageUserCode{}, guildCountryCode{};
  bool isRecording{};

  RECORD(SetBasicGuildDataReq, guildName, guildDescription, gvgTimeType, guildLanguageUserCode, guildCountryCode,
         isRecording)
};

struct SetRecruitSettingsReq {
  bool isAutoAccept{}, isRecruit{};
  int subscriptionPowerType{}, subscriptionGvgJoinType{};
  // Counted from 1, unlike the slots, so an index from 0 needs 1 added: the first activity is sent
  // as 1.
  std::vector<int> subscriptionActionType;
  int subscriptionStyleType{};
  std::string subscriptionComment;

  RECORD(SetRecruitSettingsReq, isAutoAccept, isRecruit, subscriptionPowerType, subscriptionGvgJoinType,
         subscriptionActionType, subscriptionStyleType, subscriptionComment)
};

struct SetGuildTitleReq {
  int guildTitleMstId{};
  RECORD(SetGuildTitleReq, guildTitleMstId)
};

struct SetFavoriteMemberReq {
  int favoriteKavriMember{};
  RECORD(SetFavoriteMemberReq, favoriteKavriMember)
};

struct SetBasicGuildDataRes {
  // Not optional, so it exists even when success is false; test the flag before using it, as
  // GuildSettingsApi::StoreGuild does.
  GuildDataRecord guildData;
  bool success{};
  std::string message;

  RECORD(SetBasicGuildDataRes, guildData, success, message)
};
using SetRecruitSettingsRes = SetBasicGuildDataRes;
using SetGuildTitleRes = SetBasicGuildDataRes;
using SetFavoriteMemberRes = SetBasicGuildDataRes;

struct SetGvgPushCallReq {
  std::string gvgPushCallComment;
  RECORD(SetGvgPushCallReq, gvgPushCallComment)
};

// Like SetBasicGuildDataRes but without success, so code that tests the flag can't be shared
// between them.
struct SetGvgPushCallRes {
  GuildDataRecord guildData;
  std::string message;

  RECORD(SetGvgPushCallRes, guildData, message)
};

// Answered with a CommonRes, which is no guild record, so the caller keeps the text it has sent if
// it wants to show it.
struct SetGuildTacticsReq {
  std::string tacticsDescription;
  RECORD(SetGuildTacticsReq, tacticsDescription)
};

// Changes the language alone; SetBasicGuildDataReq has a field of the same name but sends it along
// with the rest of the profile.
struct SetGuildLanguageUserCodeReq {
  int guildLanguageUserCode{};
  RECORD(SetGuildLanguageUserCodeReq, guildLanguageUserCode)
};

struct SetGuildCountryCodeReq {
  int guildCountryCode{};
  RECORD(SetGuildCountryCodeReq, guildCountryCode)
};

using SetGuildTacticsRes = CommonRes;
using SetGuildLanguageUserCodeRes = CommonRes;
using SetGuildCountryCodeRes = CommonRes;

struct SetGuildUserConfigReq {
  // A list, whereas invitationGvgTimeType below is a single int, although both are time types.
  std::vector<int> rearguardGvgTimeType;
  int invitationGvgJoinType{}, invitationGuildRankType{};
  std::vector<int> invitationActionType;
  int invitationGvgTimeType{};
  // Both start at false, and the request has no way to leave a setting out. Fill in every field
  // from the current settings before changing one, or the defaults are sent for the others.
  bool isInvitationSearch{}, isFrontRowChange{};
  int guildLanguageUserCode{}, guildCountryCode{};

  RECORD(SetGuildUserConfigReq, rearguardGvgTimeType, invitationGvgJoinType, invitationGuildRankType,
         invitationActionType, invitationGvgTimeType, isInvitationSearch, isFrontRowChange, guildLanguageUserCode,
         guildCountryCode)
};

struct SetGuildUserConfigRes {
  bool success{};
  // Always constructed, even on a refusal; GuildSettingsApi::StoreSettings returns before reading
  // it when success is false.
  GuildUserConfigDataRecord myGuildUserConfigData;

  RECORD(SetGuildUserConfigRes, success, myGuildUserConfigData)
};

class GuildSettingsApi {
  static void StoreGuild(const SetGuildTitleRes& answer);
  static void StoreSettings(const SetGuildUserConfigRes& answer);

 public:
  static constexpr PlainCall<GuildMasterMigrationRes, GuildMasterMigrationReq> GuildMasterMigration{
      "/api/guild/guild_master_migration"};
  static constexpr PlainCall<SetGuildSubMasterRes, SetGuildSubMasterReq> SetGuildSubMaster{
      "/api/guild/set_guild_sub_master"};
  static constexpr PlainCall<SetGuildShipCreaterRes, SetGuildShipCreaterReq> SetGuildShipCreater{
      "/api/guild/change_customize_role"};

  // The answer has the changed guild in it, but no store function is given here, in contrast to
  // SetGuildTitle, which gives the same type of answer.
  static constexpr PlainCall<SetBasicGuildDataRes, SetBasicGuildDataReq> SetGuildBasicData{
      "/api/guild/set_basic_guild_data"};
  static constexpr PlainCall<SetRecruitSettingsRes, SetRecruitSettingsReq> SetRecruitSettings{
      "/api/guild/set_recruit_settings"};
  static constexpr PlainCall<SetGvgPushCallRes, SetGvgPushCallReq> SetGvgPushCall{"/api/guild/set_gvg_push_call"};
  static constexpr PlainCall<SetGuildTacticsRes, SetGuildTacticsReq> SetGuildTactics{"/api/guild/set_guild_tactics"};
  // StoreGuild passes on the guildData of the answer, so after a success the stored guild is the
  // one the server sent.
  static constexpr PlainCall<SetGuildTitleRes, SetGuildTitleReq> SetGuildTitle{"/api/guild/set_guild_title",
                                                                               StoreGuild};
  static constexpr PlainCall<SetFavoriteMemberRes, SetFavoriteMemberReq> SetFavoriteMember{
      "/api/guild/set_favorite_member"};
  static constexpr PlainCall<SetGuildLanguageUserCodeRes, SetGuildLanguageUserCodeReq> SetGuildLanguageUserCode{
      "/api/guild/set_guild_language_user_code"};
  static constexpr PlainCall<SetGuildCountryCodeRes, SetGuildCountryCodeReq> SetGuildCountryCode{
      "/api/guild/set_guild_country_code"};

  // Drops the player's own row, which the caller fetches again.
  static constexpr PlainCall<SetGuildUserConfigRes, SetGuildUserConfigReq> SetGuildUserConfig{
      "/api/guild/set_guild_user_config", StoreSettings};
};

}  // namespace Varek::Net::Http::Guild
