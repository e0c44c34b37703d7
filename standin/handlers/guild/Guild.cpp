/*
 * Answers the calls by which a player reads, founds, joins, leaves or dissolves a guild and
 * settles its join requests. Each handler ties an address to a lambda that gets the request and
 * the calling player, finds a StoredGuild and changes or copies it. Refusals take two ways:
 * Require and ApiError break the call off, while other handlers return an answer with a false flag
 * and a sentence. Requests to join live in the guild's list of applicants, so asking, cancelling,
 * approving and denying all work on that one list. Checks come before the first change, so a
 * refused call leaves the guild as it was.
 */
#include <algorithm>

#include "engine/data/Text.h"
#include "game/model/guild_ship_customize/CustomizeViewData.h"
#include "game/net/guild/GuildApi.h"
#include "standin/Sentences.h"
#include "standin/guild/Departure.h"
#include "standin/guild/GuildCollections.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild/GuildLife.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

// Founding, joining and leaving guilds, and what can be read of them.
namespace Standin {
namespace {

using namespace Varek;

constexpr int guildNameRefused = 12'090;  // the client stays where the name was typed

// Looks the member up once and the two lists apart from it, so an applicant who isn't a member
// still gets a true isJoinRequest. For somebody outside the guild the pointer is null, and
// joinTime stays a default DateTime.
GuildOwnDataRecord StandingOf(StoredGuild& guild, int userId) {
  const auto* member = guild.FindMember(userId);
  return {.isOwnGuild = member != nullptr,
          .isJoinRequest = std::ranges::count(guild.applicants, userId) > 0,
          .isInvitationRequest = std::ranges::count(guild.invited, userId) > 0,
          .guildRoleMstId = guild.RoleOf(userId),
          .joinTime = member ? member->joinTime : DateTime(),
          .isGuildShipCustomize = guild.MayCustomizeShip(userId)};
}

// Then the client's header counts to it, whatever else the guild fights on that day.
bool FightsFinalNext(World& world, int guildDataId) {
  return NextMatchOf(world, guildDataId).type == static_cast<int>(gvgType::UltimateGvg);
}

// Id 0 stands for the player's own guild, and then the result is null if there is none, so callers
// must test it. With another id the pointer comes from a reference and is never null.
StoredGuild* AskedGuild(Player& player, int guildDataId) {
  return guildDataId ? &RequireGuild(player.world, guildDataId) : GuildOf(player);
}

// Reads the guild and its members as they are now, so it has to be called after the change it
// reports.
GuildMemberRemoveRes Changed(Player& player, const StoredGuild& guild, const std::string& message) {
  return {GuildDataOf(player.world, guild), MembersOf(player.world, guild), message};
}

// The master and the seconds may remove everybody but the master and themselves.
GuildUserDataRecord& RemovableMember(Player& player, int guildDataId, int userId) {
  // Asks for the Lead right first, then checks the target. The reference it returns points into
  // the guild's own member data, so a flag set through it is set in the guild.
  StoredGuild& guild = RequireOwnGuild(player, GuildRight::Lead);
  // The client names the guild it shows. If the player has changed guilds meanwhile, the ids
  // differ and the call is refused. This also makes sure that FindMember gives no null for the
  // last line to dereference.
  Require(guild.Id() == guildDataId && guild.FindMember(userId), "That player is not in your guild.");
  Require(guild.RoleOf(userId) != guildMasterRole && userId != player.account.userId, "Your role doesn't allow that.");
  return *guild.FindMember(userId);
}

// Nothing is advertised that the guild owns already. What can only be won is shown to all.
std::vector<GuildShipPickupRecord> ShipsToShow(World& world, const StoredGuild& guild) {
  using Config::GuildShipCustomize::PickupSeriesType;
  // Captures the guild's parts by reference, which is enough because it's used only within this
  // call.
  const auto isOwned = [&](int partId) { return std::ranges::count(guild.ship.ownedParts, partId) > 0; };
  // This is a copy, so the erasing below leaves the master data whole for the next guild.
  auto pickups = world.Master().All<GuildShipPickupRecord>();
  // A Trade pickup goes only when every part of its series is owned: with parts 1, 2 and 3 in the
  // series and 1 and 2 owned it stays. A series without parts counts as owned, since all_of is
  // true for an empty range.
  std::erase_if(pickups, [&](const GuildShipPickupRecord& pickup) {
    return pickup.pickupSeriesType == static_cast<int>(PickupSeriesType::Trade) &&
           std::ranges::all_of(PartsOfShipSeries(world, pickup.guildShipSeriesMstId), isOwned);
  });
  return pickups;
}

const Handler guildData(GuildApi::GetGuildData.url, [](const GuildDataReq& request, Player& player) {
  GuildDataRes answer{.myGuildUserConfigData = GuildSettingsOf(player)};
  // Uses FindGuild and not AskedGuild, so an id that leads to no guild gives an answer with just
  // the player's settings instead of an error.
  StoredGuild* guild = request.guildDataId ? FindGuild(player.world, request.guildDataId) : GuildOf(player);
  if (!guild) return answer;
  answer.guildData = GuildDataOf(player.world, *guild);
  answer.guildOwnData = StandingOf(*guild, player.account.userId);
  answer.gvgEventRankingData =
      GvgEventRankingDataRecord{.isEntryUltimateBattle = FightsFinalNext(player.world, guild->Id())};
  answer.guildShipData = guild->ship.fitted;
  answer.guildShipPickup = ShipsToShow(player.world, *guild);
  return answer;
});

// One body for two addresses. A player without a guild who sends id 0 gets an empty list, not a
// refusal.
constexpr auto listMembers = [](const GuildMemberListReq& request, Player& player) {
  const StoredGuild* guild = AskedGuild(player, request.guildDataId);
  return guild ? GuildMemberListRes{MembersOf(player.world, *guild)} : GuildMemberListRes();
};
const Handler members(GuildApi::GuildMemberList.url, listMembers);
const Handler ownMembers(GuildApi::GetGuildMemberList.url, listMembers);

// Here id 0 isn't replaced by the player's own guild; the request must name one.
const Handler titles(GuildApi::GuildTitleList.url, [](const GuildTitleListReq& request, Player& player) {
  return GuildTitleListRes{RequireGuild(player.world, request.guildDataId).titles};
});

const Handler winBonus(GuildApi::GetColosseumWinBonusMstList.url,
                       [](const ColosseumWinBonusTopReq& request, Player& player) {
                         World& world = player.world;
                         const int guildId = RequireGuild(world, request.guildDataId).Id();
                         // The month begins by going back from today: on the 17th, 1 - 17 adds -16
                         // days and gives the 1st. The bonus then ends one second before the next
                         // month, for May at 23:59:59 on the 31st.
                         const DateTime today = world.Now().Date(), month = today.AddDays(1 - today.Day());
                         return ColosseumWinBonusTopRes{
                             .winNum = TalliesSince(world, month)[guildId].wins,
                             .bonusLimitDate = month.AddMonths(1) - TimeSpan(0, 0, 1),
                             .colosseumWinBonusMstList = world.Master().All<Data::Mst::ColosseumWinBonusMstRecord>()};
                       });

// DissolveOwn puts the ship into FormerGuild and create takes it out again, so the question is
// asked only while a ship lies there.
const Handler checkShip(GuildApi::CheckShipData.url, [](const BriscEmptyReq&, Player& player) {
  if (!player.One<FormerGuild>().ship) return CheckShipDataRes();
  return CheckShipDataRes{.success = true, .message = "Take over the ship of your former guild?"};
});

const Handler create(GuildApi::CreateGuild.url, [](const CreateGuildReq& request, Player& player) {
  const auto& config = GuildConfigOf(player.world);
  // All checks stand before FoundGuild. A refusal after it would leave a guild behind that the
  // player was told he didn't get.
  Require(!GuildOf(player), "Nobody can be in two guilds.");
  if (const auto refusal = CheckGuildName(player.world, request.guildName); !refusal.empty())
    throw ApiError(guildNameRefused, refusal);
  Require(Utf16Length(request.guildDescription) <= config.maxGuildDescriptionLength, "That comment is too long.");
  StoredGuild& guild = FoundGuild(player, request.guildName);
  // The position of the earliest start in the list is the time type: with starts at 21:00, 15:00
  // and 18:00 it is 1. When the list is empty, the guild keeps the type it was founded with.
  if (const auto starts = NextStarts(player.world); !starts.empty())  // at this hour the founder plays
    guild.data.gvgTimeType = WithSecondSlot(player.world, std::ranges::min_element(starts) - starts.begin());
  guild.data.guildDescription = request.guildDescription;
  guild.data.guildLanguageUserCode = request.guildLanguageUserCode;
  guild.data.guildCountryCode = request.guildCountryCode;
  // The exchange empties FormerGuild whether or not the player wants the ship, so it's offered for
  // one founding only; who declines loses it here.
  if (const auto ship = std::exchange(player.One<FormerGuild>().ship, {}); ship && request.isShipData)
    guild.ship = *ship;
  return CreateGuildRes{.isSuccess = true, .guildDataId = guild.Id()};
});

GuildLeaveRes DissolveOwn(Player& player) {
  const StoredGuild& guild = RequireOwnGuild(player, GuildRight::Own);
  // The ship must be saved before Dissolve, because guild is only a reference to what is about to
  // be dissolved. The settings in the answer are read afterwards and show the player without it.
  player.One<FormerGuild>().ship = guild.ship;
  Dissolve(player.world, guild.Id());
  return {true, "The guild has been dissolved.", GuildSettingsOf(player)};
}

const Handler dissolve(GuildApi::GuildRemove.url,
                       [](const BriscEmptyReq&, Player& player) { return DissolveOwn(player); });

const Handler leave(GuildApi::GuildLeave.url, [](const BriscEmptyReq&, Player& player) {
  StoredGuild& guild = RequireOwnGuild(player);
  // A guild mustn't be left without its master. The last member dissolves it by leaving, and a
  // master with others in the guild gets only the message and stays.
  if (guild.RoleOf(player.account.userId) == guildMasterRole)
    return guild.members.size() == 1
               ? DissolveOwn(player)
               : GuildLeaveRes{.message =
                                   "Hand the guild over before you leave:\nGuild Settings, \"Roles\", \"Hand over\"."};
  Part(player.world, guild, player.account.userId);
  return GuildLeaveRes{true, "You have left the guild.", GuildSettingsOf(player)};
});

const Handler remove(GuildApi::GuildMemberRemove.url, [](const GuildMemberRemoveReq& request, Player& player) {
  StoredGuild& guild = RequireOwnGuild(player);
  // The call above only fetches the guild. Whether the player may remove anybody is decided in
  // RemovableMember, which must succeed before Part is reached.
  Part(player.world, guild, RemovableMember(player, request.guildDataId, request.removeUserId).userId);
  return Changed(player, guild, "The member has been removed.");
});

const Handler reserveRemoval(
    GuildApi::GuildMemberRemoveReservation.url, [](const GuildMemberRemoveReservationReq& request, Player& player) {
      // Called for its effect, as the result is dropped, and before the mark is set, not after.
      SeasonsOf(player.world);  // battles that are over don't count any more
      // Nobody is removed here; only the flag in the member's record changes. Any status but 0
      // sets it and 0 clears it, so sending the same call twice does no harm.
      RemovableMember(player, request.guildDataId, request.removeReservationUserId).isRemoveReservation =
          request.updateStatus != 0;
      return Changed(player, RequireOwnGuild(player),
                     request.updateStatus ? "The member is marked for removal." : "The member stays.");
    });

const Handler askToJoin(GuildApi::GuildJoinRequest.url, [](const GuildJoinRequestReq& request, Player& player) {
  const int userId = player.account.userId;
  StoredGuild& guild = RequireGuild(player.world, request.guildDataId);
  if (const auto refusal = CheckAdmission(player.world, guild, userId); !refusal.empty())
    return CommonRes{false, refusal};
  // A guild that accepts by itself is joined at once, before the questions of recruiting and power
  // below are reached.
  if (guild.data.isAutoAccept) {
    Join(player.world, guild, userId);
    return CommonRes{true, "You have joined the guild."};
  }
  // Where no player leads, nobody would weigh the request, so recruiting and least power are
  // checked here. A guild led by a player gets every admissible request and its leaders decide.
  if (!IsLedByPlayer(player.world, guild)) {
    if (!guild.data.isRecruit) return CommonRes{false, "This guild isn't looking for members."};
    const int leastPower = LeastPowerOf(player.world, guild);
    if (PowerForGuilds(UserDataOf(player)) < leastPower)
      return CommonRes{false, Sentence("This guild asks for a total power of {0}.", leastPower)};
  }
  // Must come before push_back: it is given no guild, so afterwards it could take the new request
  // away as well.
  WithdrawJoinRequest(player.world, userId);
  guild.applicants.push_back(userId);
  return CommonRes{true, "Your request has been sent."};
});

const Handler ownRequests(GuildApi::UserJoinRequestList.url, [](const BriscEmptyReq&, Player& player) {
  UserJoinRequestListRes answer;
  // Requests are kept with the guilds and not with the player, so all guilds have to be searched.
  for (const StoredGuild& guild : GuildsOf(player.world))
    if (std::ranges::count(guild.applicants, player.account.userId))
      answer.guildDataList.push_back(GuildDataOf(player.world, guild));
  return answer;
});

CommonRes EndRequest(StoredGuild& guild, int userId, const std::string& message) {
  // std::erase returns how many entries went. With 0 the request was already cancelled, settled or
  // never made, and the caller learns that instead of a false success.
  return std::erase(guild.applicants, userId) ? CommonRes{true, message}
                                              : CommonRes{false, "There is no such request."};
}

const Handler cancelRequest(GuildApi::UserJoinRequestCancel.url,
                            [](const UserJoinRequestCancelReq& request, Player& player) {
                              StoredGuild& guild = RequireGuild(player.world, request.guildDataId);
                              // Both sides point to the stored guild, so comparing addresses is
                              // enough. Without this test, a player who was let in meanwhile would
                              // only hear that there is no such request.
                              if (GuildOf(player) == &guild)
                                return CommonRes{false, "It is too late for that: you have been let in."};
                              return EndRequest(guild, player.account.userId, "Your request has been withdrawn.");
                            });

const Handler requests(GuildApi::GuildJoinRequestList.url, [](const BriscEmptyReq&, Player& player) {
  GuildJoinRequestListRes answer;
  // Any member may read the list, while approve and deny ask for the Lead right. An applicant for
  // whom CandidateOf has no entry is passed over but stays in the list.
  for (const int userId : RequireOwnGuild(player).applicants)
    if (const auto entry = CandidateOf(player.world, userId)) answer.guildJoinRequestList.push_back(*entry);
  return answer;
});

const Handler approve(GuildApi::GuildJoinRequestApproval.url, [](const GuildJoinRequestApprovalReq& request,
                                                                 Player& player) {
  StoredGuild& guild = RequireOwnGuild(player, GuildRight::Lead);
  Require(std::ranges::count(guild.applicants, request.joinUserId) > 0, "There is no such request.");
  // Admission was checked when the player asked, but much may have changed since, such as the room
  // in this guild, so it's checked again.
  const std::string obstacle = CheckAdmission(player.world, guild, request.joinUserId);
  Require(obstacle.empty(), obstacle.c_str());
  // Find gives null for a user who has no Player here. Such a user skips the battle check and can
  // still be let in.
  Player* other = player.world.Find(request.joinUserId);
  Require(!other || !IsInGuildBattle(*other),
          "This player is fighting in the Colosseum. Try again when the battle is over.");
  LetIn(player.world, guild, request.joinUserId);
  return Changed(player, guild, "The guild has a new member.");
});

const Handler deny(GuildApi::GuildJoinRequestDeny.url, [](const GuildJoinRequestDenyReq& request, Player& player) {
  return EndRequest(RequireOwnGuild(player, GuildRight::Lead), request.denyUserId, "The request has been turned down.");
});

const Handler collection(GuildApi::GetGuildEventData.url, [](const GuildEventDataReq& request, Player& player) {
  return CollectionOf(player, request.guildDataLastTime);
});

}  // namespace
}  // namespace Standin
