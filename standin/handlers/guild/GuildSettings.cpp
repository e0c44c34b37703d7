/*
 * Lets a guild's leaders change its roles, profile, recruiting and tactics, and lets a player
 * store what is wished for from a guild. The guild handlers take the player's own guild with the
 * right that the act needs, check the request, write to the stored guild and answer with its state
 * after the change. Require ends a request that breaks a rule, so the code behind it counts on the
 * condition.
 */
#include <algorithm>

#include "engine/data/Text.h"
#include "game/data/mst/GuildMstRecords.h"
#include "game/net/guild/GuildSettingsApi.h"
#include "standin/ChatRooms.h"
#include "standin/guild/Departure.h"
#include "standin/guild/GuildEvents.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

// Roles, and the settings of a guild and of a player.
namespace Standin {
namespace {

using namespace Varek;
using Api = GuildSettingsApi;

// Slots count from 0, activities from 1.
int MaskOf(const std::vector<int>& numbers, int first) {
  // Keeps the shift below the sign bit of an int. With first 1, the numbers 1 and 3 set bits 0 and
  // 2, which makes 5; 24 still passes and 25 is refused. An empty list gives 0, and a number given
  // twice sets the same bit again.
  constexpr int bits = 24;
  int mask = 0;
  for (const int number : numbers) {
    Require(number >= first && number < first + bits, "There is no such choice.");
    mask |= 1 << (number - first);
  }
  return mask;
}

// A text of exactly the limit passes. The handlers call this before their first write, so a
// refused text leaves the guild as it was.
void CheckLength(const std::string& text, int limit) { Require(Utf16Length(text) <= limit, "That text is too long."); }

StoredGuild& LedGuild(Player& player) { return RequireOwnGuild(player, GuildRight::Lead); }

SetBasicGuildDataRes Changed(Player& player, const StoredGuild& guild) {
  return {GuildDataOf(player.world, guild), true, "The guild's settings have been changed."};
}

// The master gives all roles, the seconds only that of a ship's builder; each to others.
GuildUserDataRecord& Appointee(Player& player, int userId, GuildRight right = GuildRight::Own) {
  // FindMember gives null for a player outside the guild, which the next line turns into a
  // refusal. The same line bars the caller, so a master can't lose the role by taking another one.
  auto* member = RequireOwnGuild(player, right).FindMember(userId);
  Require(member && userId != player.account.userId, "Choose another member of your guild.");
  return *member;
}

SetGuildSubMasterRes Appointed(Player& player) {
  return {MembersOf(player.world, RequireOwnGuild(player)), "The role has been changed."};
}

const Handler handOver(Api::GuildMasterMigration.url, [](const GuildMasterMigrationReq& request, Player& player) {
  // Must come before MakeMaster: here the caller's right is checked and the heir proved to be
  // another member.
  const int heir = Appointee(player, request.migratedUserId).userId;
  StoredGuild& guild = RequireOwnGuild(player);
  MakeMaster(player.world, guild, heir);
  return GuildMasterMigrationRes{GuildDataOf(player.world, guild), MembersOf(player.world, guild),
                                 "The guild has a new master."};
});

const Handler subMaster(Api::SetGuildSubMaster.url, [](const SetGuildSubMasterReq& request, Player& player) {
  using Role = Data::Mst::GuildRoleMstRecord;
  auto& member = Appointee(player, request.guildSubMasterUserId);
  // Leaves out the member in question, so that naming a second again passes in a full guild. With
  // room for two, held by A and B, A counts one other and passes, while C counts two and is
  // refused. The comparison is by address, so member must be the stored element, not a copy.
  const int others = std::ranges::count_if(RequireOwnGuild(player).members, [&](const auto& other) {
    return other.guildRoleMstId == guildSubMasterRole && &other != &member;
  });
  Require(!request.isSetting ||
              others < player.world.Master().Find(&Role::guildRoleMstId, int{guildSubMasterRole})->guildRoleNum,
          "The guild has all the seconds that it may have.");
  member.guildRoleMstId = request.isSetting ? guildSubMasterRole : guildMemberRole;
  return Appointed(player);
});

const Handler shipRight(Api::SetGuildShipCreater.url, [](const SetGuildShipCreaterReq& request, Player& player) {
  auto& member = Appointee(player, request.guildMemberUserId, GuildRight::Lead);
  // Since the role below replaces whatever the member had, this also keeps a second from unseating
  // the master or another second.
  Require(!RequireOwnGuild(player).MayLead(member.userId), "Who leads the guild may work on its ship anyway.");
  member.guildRoleMstId = request.isSetting ? guildShipBuilderRole : guildMemberRole;
  member.updatedTime = player.world.Now();  // so it isn't given again by itself
  return Appointed(player);
});

const Handler basics(Api::SetGuildBasicData.url, [](const SetBasicGuildDataReq& request, Player& player) {
  StoredGuild& guild = LedGuild(player);
  if (const auto refusal = CheckGuildName(player.world, request.guildName, guild.Id()); !refusal.empty())
    return SetBasicGuildDataRes{.message = refusal};
  CheckLength(request.guildDescription, GuildConfigOf(player.world).maxGuildDescriptionLength);
  Require(!request.gvgTimeType.empty(), "A guild needs a time for its battles.");
  // Only the first hour in the list counts. It is a slot counted from 0, so with three slots today
  // 0 to 2 pass.
  const int slot = request.gvgTimeType[0];
  Require(slot >= 0 && slot < std::ssize(SlotsOn(player.world, player.world.Now())), "There is no such choice.");
  // The first change to the guild; the checks stand above it so that a refusal leaves no setting
  // half changed.
  ChooseSlot(player.world, guild, slot);
  guild.data.guildName = request.guildName;
  guild.data.guildDescription = request.guildDescription;
  guild.data.guildLanguageUserCode = request.guildLanguageUserCode;
  guild.data.guildCountryCode = request.guildCountryCode;
  guild.data.isRecording = request.isRecording;
  // The room keeps its own copy of the name, which would go stale without this. A guild without a
  // room is passed over.
  if (ChatRoom* room = FindChatRoom(player.world, guild.chatRoomId)) room->roomName = request.guildName;
  return Changed(player, guild);
});

const Handler recruiting(Api::SetRecruitSettings.url, [](const SetRecruitSettingsReq& request, Player& player) {
  StoredGuild& guild = LedGuild(player);
  CheckLength(request.subscriptionComment, GuildConfigOf(player.world).maxSubscriptionCommentLength);
  // MaskOf can still refuse, so it belongs before the other assignments.
  guild.data.subscriptionActionType = MaskOf(request.subscriptionActionType, 1);
  guild.data.isAutoAccept = request.isAutoAccept;
  guild.data.isRecruit = request.isRecruit;
  guild.data.subscriptionPowerType = request.subscriptionPowerType;
  guild.data.subscriptionGvgJoinType = request.subscriptionGvgJoinType;
  guild.data.subscriptionStyleType = request.subscriptionStyleType;
  guild.data.subscriptionComment = request.subscriptionComment;
  return Changed(player, guild);
});

const Handler pushCall(Api::SetGvgPushCall.url, [](const SetGvgPushCallReq& request, Player& player) {
  StoredGuild& guild = LedGuild(player);
  CheckLength(request.gvgPushCallComment, GuildConfigOf(player.world).maxGvgPushCallCommentLength);
  guild.data.isGvgPushCall = true;
  guild.data.gvgPushCallComment = request.gvgPushCallComment;
  return SetGvgPushCallRes{GuildDataOf(player.world, guild), "The call to battle has been changed."};
});

const Handler tactics(Api::SetGuildTactics.url, [](const SetGuildTacticsReq& request, Player& player) {
  CheckLength(request.tacticsDescription, GuildConfigOf(player.world).maxTacticsDescriptionLength);
  LedGuild(player).data.tacticsDescription = request.tacticsDescription;
  return CommonRes{.success = true};
});

const Handler title(Api::SetGuildTitle.url, [](const SetGuildTitleReq& request, Player& player) {
  StoredGuild& guild = LedGuild(player);
  // 0 stands for no title and skips the check; another id must be among the titles that the guild
  // holds.
  const int id = request.guildTitleMstId;
  if (id && !std::ranges::count(guild.titles, id, &GuildTitleDataRecord::guildTitleMstId))
    return SetGuildTitleRes{.message = "The guild doesn't hold that title."};
  guild.data.currentGuildTitleMstId = id;
  return Changed(player, guild);
});

const Handler favourite(Api::SetFavoriteMember.url, [](const SetFavoriteMemberReq& request, Player& player) {
  LedGuild(player).data.favoriteKavriMember = request.favoriteKavriMember;
  return Changed(player, LedGuild(player));
});

const Handler language(Api::SetGuildLanguageUserCode.url,
                       [](const SetGuildLanguageUserCodeReq& request, Player& player) {
                         LedGuild(player).data.guildLanguageUserCode = request.guildLanguageUserCode;
                         return CommonRes{.success = true};
                       });

const Handler country(Api::SetGuildCountryCode.url, [](const SetGuildCountryCodeReq& request, Player& player) {
  LedGuild(player).data.guildCountryCode = request.guildCountryCode;
  return CommonRes{.success = true};
});

const Handler wishes(Api::SetGuildUserConfig.url, [](const SetGuildUserConfigReq& request, Player& player) {
  // Replaces the whole record, so nothing of the earlier choice remains. The masks are worked out
  // before the assignment, so a bad number leaves the old record in place.
  GuildSettingsOf(player) = {.rearguardGvgTimeType = MaskOf(request.rearguardGvgTimeType, 0),
                             .invitationGvgJoinType = request.invitationGvgJoinType,
                             .invitationGuildRankType = request.invitationGuildRankType,
                             .invitationActionType = MaskOf(request.invitationActionType, 1),
                             .invitationGvgTimeType = request.invitationGvgTimeType,
                             .isInvitationSearch = request.isInvitationSearch,
                             .guildLanguageUserCode = request.guildLanguageUserCode,
                             .guildCountryCode = request.guildCountryCode};
  UserDataOf(player).isFrontRowChange = request.isFrontRowChange;
  return SetGuildUserConfigRes{true, GuildSettingsOf(player)};
});

}  // namespace
}  // namespace Standin
