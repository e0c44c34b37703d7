/*
 * Keeps the guilds of a world and answers who is in them, who may join, and what clients see of
 * them. GuildsOf is the way into the shared list: its first call founds the sample guilds, and the
 * lookups build on it. Stored guilds hold the bare facts, from which GuildDataOf and MembersOf
 * work out rank, master and strength at each request. Admit and Dismiss change the membership and
 * note in the player's GuildNewcomer when that was, and InvitationsOf reads those notes to decide
 * whether another guild should invite the player. Adding or erasing guilds moves the list's
 * elements, so pointers into it must be fetched again afterwards.
 */
#include "standin/guild/Guilds.h"

#include <algorithm>
#include <ranges>

#include "engine/data/Text.h"
#include "game/data/mst/GuildMstRecords.h"
#include "game/global/language/LanguageUserCodeData.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/ChatRooms.h"
#include "standin/WorldClock.h"
#include "standin/guild/GuildBox.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild/GuildLife.h"
#include "standin/guild/GuildRepairs.h"
#include "standin/guild/SampleGuilds.h"
#include "standin/player/Deeds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Profiles.h"
#include "standin/player/Relations.h"
#include "standin/player/SupportMembers.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek;
using Data::User::UserDataRecord;

namespace {

constexpr int firstSiegeHp = 10'000, invitingGuildId = 3, rankSS = 5;

// Adds no fields. As a type of its own it can be asked of the master data apart from the guilds of
// the home region.
struct ForeignGuildRecord : SampleGuildRecord {
  RECORD(ForeignGuildRecord)
};

// Derived from the master data on first use and held apart from GuildRegister, so that searches
// through GuildsOf don't meet these guilds.
struct ForeignGuilds {
  std::vector<StoredGuild> all;
};

struct GuildRegister : GuildRepairs {
  // 0 also means that the sample guilds haven't been founded yet, see GuildsOf.
  int lastId{};  // ids are never given twice
  std::vector<StoredGuild> guilds;
  std::map<int, std::string> formerNames;  // of those that have been dissolved
  RECORD(GuildRegister, lastId, guilds, formerNames)
};

// What decides a player's next invitation. InvitationsOf, Admit and Dismiss write the last guild
// and time; AwaitsInvitation counts the days from them.
struct GuildNewcomer {
  bool wasInvited{};
  bool isInvitedByNextToFight{};  // who has just begun meets a guild battle on the first day
  // The last guild that the player was in or was invited to, and when that was last so.
  int lastGuildId{};
  DateTime lastTime;
  RECORD(GuildNewcomer, wasInvited, isInvitedByNextToFight, lastGuildId, lastTime)
};

// Who comes back at lunch or in the evening finds one of them each time.
bool AreForLunchAndEvening(const std::vector<DateTime>& battles) {
  constexpr int hoursApart = 4;
  // The battles must be sorted and at least one, since the gap is taken from the first to the
  // last.
  const TimeSpan gap = battles.back() - battles.front(), least = TimeSpan::FromHours(hoursApart);
  // The second comparison is the way round midnight to the next day's first battle. 12:00 and
  // 20:00 are 8 and 16 hours apart and pass; 1:00 and 22:00 are 21 hours apart but only 3 the
  // other way, and fail. A single battle has a gap of 0 and fails too.
  return std::ranges::all_of(battles, IsByDay) && gap >= least && TimeSpan::FromDays(1) - gap >= least;
}

// How many of the player's wishes for rank and hour the guild doesn't fulfil.
int CountUnmet(const GuildUserConfigDataRecord& wishes, const StoredGuild& guild) {
  const int rank = wishes.invitationGuildRankType, hour = wishes.invitationGvgTimeType;
  // Both wishes count from 1, and 0 means no wish. A rank wish of 3 is met by guildRank 2. An hour
  // wish of 3 looks at bit 2 of the slots: 0b0101 has it, while a wish of 2 would find bit 1
  // unset. The result is 0 to 2.
  return (rank > 0 && guild.data.guildRank != rank - 1) + (hour > 0 && !(SlotsInForce(guild) >> (hour - 1) & 1));
}

// Of the guilds that take everybody, suit the player best and speak the player's language, the one whose battle begins
// first. Of several at the same hour it is one that fights again when the player may be back. Later invitations also
// look at how the player fights, and come from guilds that want more power.
StoredGuild* NextToFight(World& world, int userId, int exceptGuildId, bool isFirst) {
  const auto wishes = GuildSettingsOf(world, userId);
  const auto starts = NextStarts(world);
  StoredGuild* next = nullptr;
  // With a power of 0, a first invitation can come only from guilds that ask for none. Otherwise
  // the user must be known, as the result of FindUser is used unchecked.
  const int power = isFirst ? 0 : PowerForGuilds(*FindUser(world, userId));
  // Compared from left to right, the smaller being better; false comes before true, so each bool
  // says what is worse.
  std::tuple<int, int, bool, DateTime, bool> nextsRank;
  for (StoredGuild& guild : GuildsOf(world)) {
    std::vector<DateTime> battles;
    // Bit n of a guild's slots belongs to starts[n].
    for (size_t slot = 0; slot < starts.size(); slot++)
      if (SlotsInForce(guild) >> slot & 1) battles.push_back(starts[slot]);
    // The slots needn't be in order of their next start. Both battles[0] below and
    // AreForLunchAndEvening rely on this order.
    std::ranges::sort(battles);
    // Guilds without a battle must be dropped here, before battles[0] is read. CheckAdmission also
    // drops full guilds and the player's own, and leaves none at all to a player who is master of
    // one.
    if (battles.empty() || guild.Id() == exceptGuildId || !guild.data.isRecruit || LeastPowerOf(world, guild) > power ||
        IsLedByPlayer(world, guild) || !CheckAdmission(world, guild, userId).empty())
      continue;
    const std::tuple rank(CountUnmet(wishes, guild), isFirst ? 0 : CountUnmetHabits(wishes, guild.data),
                          guild.data.guildLanguageUserCode != wishes.guildLanguageUserCode, battles[0],
                          !AreForLunchAndEvening(battles));
    // Being strictly less, this keeps the guild that comes first in the list when two are equal in
    // everything.
    if (!next || rank < nextsRank) {
      next = &guild;
      nextsRank = rank;
    }
  }
  return next;
}

// Who is open to invitations and has declined one, or has left a guild, gets another a day later. Members get one a
// week after that, or after they joined.
bool AwaitsInvitation(Player& player) {
  World& world = player.world;
  const DateTime now = world.Now();
  const int days = GuildOf(player) ? 7 : 1;
  auto& newcomer = player.One<GuildNewcomer>();
  // A time in the future would otherwise hold back the next invitation until the clock had caught
  // up with it and the days had passed as well.
  newcomer.lastTime = std::min(newcomer.lastTime, now);  // the clock may have been corrected
  const auto isInviting = [&](const auto& guild) { return std::ranges::count(guild.invited, player.account.userId); };
  // An invitation that is still open in some guild blocks another, so this way adds at most one at
  // a time.
  return world.config.One<GuildLifeSettings>().isOn && newcomer.lastTime.AddDays(days) <= now &&
         GuildSettingsOf(player).isInvitationSearch && std::ranges::none_of(GuildsOf(world), isInviting);
}

// None while nobody does.
StoredGuild* NextToInvite(Player& player) {
  World& world = player.world;
  auto& newcomer = player.One<GuildNewcomer>();
  // The exchange marks the first invitation as used even if the player is in a guild already or no
  // guild is found below. Later calls then go by the waiting time.
  const bool isFirst = !std::exchange(newcomer.wasInvited, true) && !GuildOf(player);
  if (isFirst && !newcomer.isInvitedByNextToFight) return FindGuild(world, invitingGuildId);
  // A first invitation skips the waiting time and the settings that AwaitsInvitation checks. The
  // last guild is passed as the exception, so that it doesn't invite again straight after being
  // declined or left.
  return isFirst || AwaitsInvitation(player) ? NextToFight(world, player.account.userId, newcomer.lastGuildId, isFirst)
                                             : nullptr;
}

// It flies the first series.
StoredGuild NewGuild(World& world, const GuildDataRecord& data) {
  // Throws if the master data has no series at all.
  const auto& series = world.Master().All<Data::Mst::GuildShipSeriesMstRecord>().at(0);
  StoredGuild guild{.data = data};
  guild.ship.fitted = {.guildShipDataId = data.guildDataId,
                       .shipPartsBodyMstId = series.shipPartsBodyMstId,
                       .shipPartsRoofMstId = series.shipPartsRoofMstId,
                       .shipPartsAttachedMstId = series.shipPartsAttachedMstId};
  // These parts leave siegeHpBonus at 0. Since they are owned from the start, GiveShipParts passes
  // them over later and their bonus isn't added then either.
  guild.ship.ownedParts = {series.shipPartsBodyMstId, series.shipPartsRoofMstId, series.shipPartsAttachedMstId};
  return guild;
}

// Doesn't look for the user among the members; callers must not add somebody twice.
void AddMember(StoredGuild& guild, int userId, int role, DateTime time) {
  guild.members.push_back({.userId = userId,
                           .guildDataId = guild.Id(),
                           .guildRoleMstId = role,
                           .joinTime = time,
                           .updatedTime = time,
                           .createdTime = time,
                           .language = "en"});
}

// The id joins both numbers: title 3 of guild 12 becomes 1203. It is unique while title ids stay
// below 100. Duplicates are for the caller to prevent, as GiveGuildTitle does.
void AddTitle(StoredGuild& guild, int guildTitleMstId, DateTime time) {
  guild.titles.push_back({.guildTitleDataId = guild.Id() * 100 + guildTitleMstId,
                          .guildDataId = guild.Id(),
                          .guildTitleMstId = guildTitleMstId,
                          .createdTime = time,
                          .updatedTime = time});
}

// SamplePlayer names the table from which the members come, so that home and foreign guilds are
// built alike.
template <class SamplePlayer>
StoredGuild FromSample(World& world, const SampleGuildRecord& sample) {
  StoredGuild guild = NewGuild(world, sample);
  guild.ship.fitted.guildShipPt = sample.guildShipPt;
  // Must come before SpeakToAll, which rewrites this text along with the others.
  guild.data.tacticsDescription = TacticsOf(world, sample);
  SpeakToAll(guild.data);
  // The best are watched by many. Not all of them give their name for it.
  guild.data.isStreamingPermission = sample.guildRank == rankSS;
  // Ids that are divisible by 3 stay unpublished, and odd ids are streaming. Going by the id gives
  // the same answer whenever the guild is built.
  guild.data.isPublished = sample.guildDataId % 3 > 0;
  guild.data.isStreaming = sample.guildDataId % 2 > 0;
  for (const auto& player : world.Master().All<SamplePlayer>())
    if (player.guildDataId == guild.Id()) AddMember(guild, player.userId, player.guildRoleMstId, sample.createdTime);
  // The current title implies those below it: 3 gives titles 1, 2 and 3, and 0 gives none.
  for (int title = 1; title <= sample.currentGuildTitleMstId; title++) AddTitle(guild, title, sample.createdTime);
  return guild;
}

// They come at the same hour each day, to join a guild, to its battles, and when they have something to say.
DateTime LastVisitOf(World& world, int userId) {
  // The hour and minute follow from the id: user 50 comes at 2:50. If that is still ahead today,
  // yesterday's visit counts.
  const DateTime now = world.Now(), today = now.Date() + TimeSpan(userId % 24, userId % 60, 0);
  DateTime last = today > now ? today.AddDays(-1) : today;
  if (StoredGuild* guild = GuildOf(world, userId)) {
    last = std::max(last, world.Past(guild->FindMember(userId)->joinTime));
    // From the newest back. Matches of one day may stand in any order, so the search goes on until
    // one is two days old instead of stopping at the first that is earlier than the last visit.
    for (const GuildMatch& match : std::views::reverse(MatchesIn(world))) {
      if (match.startTime.AddDays(2) < now) break;  // day by day, but not in order within each
      if (match.startTime <= now && match.Has(guild->Id())) last = std::max(last, match.startTime);
    }
  }
  // Also from the newest back. Once a message isn't later than the visit found so far, those
  // before it can't be either, so the first hit is the latest.
  for (const auto& message : std::views::reverse(world.shared.All<Korvo::Message>())) {
    if (message.createdTime <= last) break;
    if (message.userId == userId) return world.Past(message.createdTime);
  }
  return last;
}

// One in three wears a title that all can earn.
UserDataRecord UserOf(World& world, const SamplePlayerRecord& sample) {
  // User 9 gets 1 + 3 % 6 = title 4, user 18 gets 1 + 6 % 6 = title 1, and user 10 gets 0, which
  // is none.
  constexpr int titles = 6;
  return {.userId = sample.userId,
          .name = sample.name,
          .playerId = firstPlayerId + sample.userId,
          .currentCharacterMstId = sample.characterMstId,
          .currentUserTitleMstId = sample.userId % 3 ? 0 : 1 + sample.userId / 3 % titles,
          .currentTotalPower = sample.totalPower,
          .gvgCharacterMstId = sample.characterMstId,
          .gvgTotalPower = sample.totalPower,
          .level = sample.level,
          .lastAccessTime = LastVisitOf(world, sample.userId)};
}

}  // namespace

// The configuration must contain its guild part, as value() throws without it.
const GuildConfigValue& GuildConfigOf(World& world) {
  return world.config.One<Net::Http::Config::GetConfigRes>().guildConfig.value();
}

// A type outside the table asks for nothing. A negative one becomes a huge number by the cast and
// so ends up there too.
int LeastPowerOf(World& world, const StoredGuild& guild) {
  const auto& powers = GuildConfigOf(world).subscriptionPowerType;
  const auto type = static_cast<size_t>(guild.data.subscriptionPowerType);
  return type < powers.size() ? powers[type] : 0;
}

// The pointer goes into the members and is invalid once somebody is added or removed.
GuildUserDataRecord* StoredGuild::FindMember(int userId) {
  const auto found = std::ranges::find(members, userId, &GuildUserDataRecord::userId);
  return found == members.end() ? nullptr : &*found;
}

int StoredGuild::RoleOf(int userId) {
  const auto* member = FindMember(userId);
  return member ? member->guildRoleMstId : 0;
}

// Brings a saved register up to date on each call before anything is read from it. Founding
// depends on lastId and not on an empty list, so sample guilds that have been dissolved don't come
// back.
std::vector<StoredGuild>& GuildsOf(World& world) {
  auto& known = world.shared.One<GuildRegister>();
  auto& guilds = known.guilds;
  BringUpToDate(world, known, guilds);
  if (known.lastId) return guilds;
  for (const auto& sample : world.Master().All<SampleGuildRecord>()) {
    guilds.push_back(FromSample<SamplePlayerRecord>(world, sample));
    // The highest sample id is where FoundGuild goes on counting.
    known.lastId = std::max(known.lastId, sample.guildDataId);
  }
  return guilds;
}

StoredGuild* FindGuild(World& world, int guildDataId) {
  auto& guilds = GuildsOf(world);
  const auto found = std::ranges::find(guilds, guildDataId, &StoredGuild::Id);
  return found == guilds.end() ? nullptr : &*found;
}

// Built at the first request and then kept, with members from the ForeignPlayer table.
const std::vector<StoredGuild>& ForeignGuildsOf(World& world) {
  auto& all = world.Derived<ForeignGuilds>().all;
  if (all.empty())
    for (const auto& sample : world.Master().All<ForeignGuildRecord>())
      all.push_back(FromSample<ForeignPlayerRecord>(world, sample));
  return all;
}

// Takes the first guild that has the user as a member, which relies on nobody being in two.
StoredGuild* GuildOf(World& world, int userId) {
  for (StoredGuild& guild : GuildsOf(world))
    if (guild.FindMember(userId)) return &guild;
  return nullptr;
}
StoredGuild* GuildOf(Player& player) { return GuildOf(player.world, player.account.userId); }

StoredGuild& RequireGuild(World& world, int guildDataId) {
  if (StoredGuild* guild = FindGuild(world, guildDataId)) return *guild;
  throw ApiError(refusedRequest, "There is no such guild.");
}

// Belong lets every member pass, Lead the master and sub-masters, Own the master alone. Throws
// before the caller has changed anything, so call it first.
StoredGuild& RequireOwnGuild(Player& player, GuildRight right) {
  StoredGuild* guild = GuildOf(player);
  Require(guild, "You are in no guild.");
  const int userId = player.account.userId;
  const bool isAllowed = right == GuildRight::Belong || (right == GuildRight::Lead && guild->MayLead(userId)) ||
                         guild->RoleOf(userId) == guildMasterRole;
  Require(isAllowed, "Your role doesn't allow that.");
  return *guild;
}

// Looks through the home region first, then the other one.
const SamplePlayerRecord* FindSamplePlayer(World& world, int userId) {
  if (const auto* sample = world.Master().Find(&SamplePlayerRecord::userId, userId)) return sample;
  const auto& foreigners = world.Master().All<ForeignPlayerRecord>();
  const auto found = std::ranges::find(foreigners, userId, &ForeignPlayerRecord::userId);
  return found == foreigners.end() ? nullptr : &*found;
}

// A real player comes before a support member, and that before a sample player, should an id occur
// in several. Only the last visit of sample players is worked out from their habits.
std::optional<UserDataRecord> FindUser(World& world, int userId) {
  UserDataRecord user;
  if (Player* player = world.Find(userId)) {
    user = UserDataOf(*player);
  } else if (const auto support = FindSupportMember(world, userId)) {
    user = UserOf(world, *support);
    user.lastAccessTime = world.Now();  // there is always a quest
  } else if (const auto* sample = FindSamplePlayer(world, userId)) {
    user = UserOf(world, *sample);
  } else {
    return std::nullopt;
  }
  // Counted from the later of both times, so that an access time from before the account existed
  // doesn't make the absence longer than its age.
  user.recentLoginTime = InWords(world.Now() - std::max(user.lastAccessTime, user.createdTime));
  return user;
}

// 0 on either side leaves that point open. Attendance must be equal, but activities are bits of
// which one in common is enough: 0b0101 and 0b0100 agree, 0b0001 and 0b0100 don't. The result is 0
// to 2.
int CountUnmetHabits(const GuildUserConfigDataRecord& wishes, const GuildDataRecord& guild) {
  const int attendance = wishes.invitationGvgJoinType, theirs = guild.subscriptionGvgJoinType;
  const int activities = wishes.invitationActionType, sought = guild.subscriptionActionType;
  return (attendance && theirs && attendance != theirs) + (activities && sought && !(activities & sought));
}

// A power of 0 for guild battles means that none is recorded, and the current one stands in.
int PowerForGuilds(const UserDataRecord& user) {
  return user.gvgTotalPower ? user.gvgTotalPower : user.currentTotalPower;
}

// Returns the stored record, so changes to it last. The ids are set on each call because a new
// record has none.
GuildUserConfigDataRecord& GuildSettingsOf(Player& player) {
  GuildsOf(player.world);  // brings the hours of an older world to today's slots
  auto& settings = player.One<GuildUserConfigDataRecord>();
  settings.guildUserConfigDataId = settings.userId = player.account.userId;
  return settings;
}

// The sample guild that a sample player was in at first. Who was in none could be from anywhere, and so could the
// companions of quests.
static const GuildDataRecord* HomeOf(World& world, int userId) {
  const auto* sample = world.Master().Find(&SamplePlayerRecord::userId, userId);
  // Foreign players and unknown ids have no home here; the caller then chooses language and
  // country itself.
  if (!sample && !FindSupportMember(world, userId)) return nullptr;
  const auto& guilds = world.Master().All<SampleGuildRecord>();
  const auto home = std::ranges::find(guilds, sample ? sample->guildDataId : 0, &SampleGuildRecord::guildDataId);
  // The remainder gives the same guild each time: user 45 among 20 guilds gets index 5. The table
  // must have at least one row.
  return home == guilds.end() ? &guilds[static_cast<size_t>(userId) % guilds.size()] : &*home;
}

// The sample players differ by their numbers, so that a search has something to tell apart.
GuildUserConfigDataRecord GuildSettingsOf(World& world, int userId) {
  // For a real player this is a copy, unlike the result of the overload for Player.
  if (Player* player = world.Find(userId)) return GuildSettingsOf(*player);
  constexpr int unitedStates = 840;
  const GuildDataRecord* home = HomeOf(world, userId);
  // User 7 on a day with 5 slots gets attendance 1 + 1 = 2, activity 1 << 3 = 8 and hour 1 + 2 =
  // 3. The lower bound of 1 avoids a division by zero when there are no slots.
  return {.guildUserConfigDataId = userId,
          .userId = userId,
          .invitationGvgJoinType = 1 + userId % 2,
          .invitationActionType = 1 << userId % 4,
          .invitationGvgTimeType = 1 + userId % std::max<int>(1, std::ssize(SlotsOn(world, world.Now()))),
          .isInvitationSearch = true,
          .guildLanguageUserCode = home ? home->guildLanguageUserCode : static_cast<int>(LanguageUserCode::ENGLISH),
          .guildCountryCode = home ? home->guildCountryCode : unitedStates};
}

std::optional<GuildJoinRequestData> CandidateOf(World& world, int userId) {
  auto user = FindUser(world, userId);
  if (!user) return std::nullopt;
  user->currentCharacterMstId = user->gvgCharacterMstId;  // clients show this one beside the power
  const StoredGuild* guild = GuildOf(world, userId);
  return GuildJoinRequestData{*user, GuildSettingsOf(world, userId), PowerForGuilds(*user),
                              guild ? guild->data.guildName : ""};
}

std::vector<GuildDataRecord> InvitationsOf(Player& player) {
  World& world = player.world;
  const int userId = player.account.userId;
  // The new invitation is entered first so that the loop below already lists it.
  if (StoredGuild* next = NextToInvite(player); next && !std::ranges::count(next->invited, userId))
    next->invited.push_back(userId);
  auto& newcomer = player.One<GuildNewcomer>();
  std::vector<GuildDataRecord> inviting;
  for (StoredGuild& guild : GuildsOf(world)) {
    if (!std::ranges::count(guild.invited, userId)) continue;
    inviting.push_back(GuildDataOf(world, guild));
    // Renewed at each request while the invitation is open, so the wait after declining counts
    // from when it was last listed. With several, the last in the list remains.
    newcomer.lastGuildId = guild.Id();
    newcomer.lastTime = world.Now();
  }
  return inviting;
}

// Works on a copy, and the stored record keeps its own values.
GuildDataRecord GuildDataOf(World& world, const StoredGuild& guild) {
  GuildDataRecord data = guild.data;
  data.maxMember = GuildConfigOf(world).maxGuildDataNum;
  data.joinMember = std::ssize(guild.members);
  data.siegeHpBonus = guild.ship.siegeHpBonus;
  data.lastRank = data.guildRank;
  // One more than the number of guilds ahead. With equal points the lower id leads: of guilds 3
  // and 8 with 500 points each, (500, -3) is greater than (500, -8), so 3 is placed before 8.
  data.ranking = 1 + std::ranges::count_if(GuildsOf(world), [&](const StoredGuild& other) {
                   return std::pair(other.data.guildPoint, -other.Id()) > std::pair(data.guildPoint, -guild.Id());
                 });
  for (const auto& member : guild.members) {
    if (member.guildRoleMstId != guildMasterRole) continue;
    const auto master = FindUser(world, member.userId).value_or(UserDataRecord());
    data.guildMasterUserId = member.userId;
    data.masterName = master.name;
    data.masterLeaderCardMstId = master.leaderCardMstId;
    data.masterCharacterMstId = master.gvgCharacterMstId;
  }
  return data;
}

// An id that is neither in the list nor among the former names gives an empty name.
GuildDataRecord FaceOf(World& world, int guildDataId) {
  if (const StoredGuild* guild = FindGuild(world, guildDataId)) return GuildDataOf(world, *guild);
  const auto& names = world.shared.One<GuildRegister>().formerNames;
  const auto found = names.find(guildDataId);
  return {.guildName = found == names.end() ? "" : found->second};
}

std::vector<GuildMemberInfo> MembersOf(World& world, const StoredGuild& guild) {
  std::vector<GuildMemberInfo> members;
  for (const auto& member : guild.members) {
    const auto user = FindUser(world, member.userId);
    // A member whose user can't be found is left out, so this list can be shorter than joinMember
    // says.
    if (!user) continue;
    // Real players have their actual strength; for the others the HP follows from the level.
    const int maxHp =
        world.Find(member.userId) ? StrengthOf(world, member.userId).maxHp : MaxHpOfRank(world.Master(), user->level);
    members.push_back({*user, member, GuildSettingsOf(world, member.userId), PowerForGuilds(*user), maxHp});
  }
  return members;
}

// An ordinary member of another guild passes, which is what lets members be invited elsewhere.
std::string CheckAdmission(World& world, const StoredGuild& guild, int userId) {
  StoredGuild* own = GuildOf(world, userId);
  if (own && own->Id() == guild.Id()) return "This is your guild already.";
  if (own && own->RoleOf(userId) == guildMasterRole) return "Nobody can be in two guilds.";
  return std::ssize(guild.members) < GuildConfigOf(world).maxGuildDataNum ? "" : "This guild is full.";
}

// Doesn't call CheckAdmission and doesn't take the user out of another guild; both must be done
// before.
void Admit(World& world, StoredGuild& guild, int userId, GuildRole role) {
  WithdrawJoinRequest(world, userId);
  for (StoredGuild& other : GuildsOf(world)) std::erase(other.invited, userId);
  AddMember(guild, userId, role, world.Now());
  if (Player* player = world.Find(userId)) {
    auto& newcomer = player->One<GuildNewcomer>();
    // Who joins by another way has no first invitation left to come.
    newcomer.wasInvited = true;
    newcomer.lastGuildId = guild.Id();
    newcomer.lastTime = world.Now();
    CountDeed(*player, Deed::joinGuild);
    WelcomeToBox(*player);
  }
  // Comes after AddMember, because GuildDataOf looks for the master among the members and a
  // founder has only just become one.
  if (!guild.chatRoomId)
    guild.chatRoomId =
        OpenChatRoom(world, ChatRoomType::Guild, guild.data.guildName, GuildDataOf(world, guild).guildMasterUserId)
            .roomId;
  // The room must exist by now, as its id is passed on.
  if (world.Find(userId)) AwaitWelcome(world, guild.chatRoomId, userId);
}

// Removes whoever is named, a master included. The note of guild and time starts the wait for the
// next invitation and keeps this guild from sending it.
void Dismiss(World& world, StoredGuild& guild, int userId) {
  std::erase_if(guild.members, [&](const auto& member) { return member.userId == userId; });
  if (Player* player = world.Find(userId)) {
    auto& newcomer = player->One<GuildNewcomer>();
    newcomer.lastGuildId = guild.Id();
    newcomer.lastTime = world.Now();
  }
}

void WithdrawJoinRequest(World& world, int userId) {
  for (StoredGuild& guild : GuildsOf(world)) std::erase(guild.applicants, userId);
}

void GiveShipParts(World& world, StoredShip& ship, const std::vector<int>& partIds) {
  for (const int id : partIds) {
    const auto* part = world.Master().Find(&Data::Mst::GuildShipPartsMstRecord::guildShipPartsMstId, id);
    // Because each part is entered as soon as it is given, an id that appears twice in partIds
    // adds its bonus once. Unknown ids are passed over.
    if (!part || std::ranges::count(ship.ownedParts, id)) continue;
    ship.ownedParts.push_back(id);
    ship.siegeHpBonus += part->siegeHpBonus;
  }
}

std::vector<int> PartsOfShipSeries(World& world, int guildShipSeriesMstId) {
  using Series = Data::Mst::GuildShipSeriesMstRecord;
  const auto* series = world.Master().Find(&Series::guildShipSeriesMstId, guildShipSeriesMstId);
  if (!series) return {};
  return {series->shipPartsRoofMstId, series->shipPartsBodyMstId, series->shipPartsAttachedMstId};
}

// An unknown series yields no parts and so changes nothing.
void GiveShipSeries(World& world, StoredShip& ship, int guildShipSeriesMstId) {
  GiveShipParts(world, ship, PartsOfShipSeries(world, guildShipSeriesMstId));
}

void GiveGuildTitle(World& world, StoredGuild& guild, int guildTitleMstId) {
  if (!std::ranges::count(guild.titles, guildTitleMstId, &GuildTitleDataRecord::guildTitleMstId))
    AddTitle(guild, guildTitleMstId, world.Now());
}

// Both limits are allowed lengths. Names are compared exactly, and only with guilds that exist, so
// that of a dissolved guild is free again. With an id of 0 no guild is exempt.
std::string CheckGuildName(World& world, const std::string& name, int guildDataId) {
  const auto& config = GuildConfigOf(world);
  const int length = Utf16Length(name);
  if (length < config.minGuildNameLength || length > config.maxGuildNameLength)
    return "That name is too short or too long.";
  const bool isTaken = std::ranges::any_of(GuildsOf(world), [&](const StoredGuild& guild) {
    return guild.data.guildName == name && guild.Id() != guildDataId;
  });
  return isTaken ? "Another guild has that name." : "";
}

StoredGuild& FoundGuild(Player& player, const std::string& name) {
  World& world = player.world;
  // Must come before the new id is taken: the sample guilds raise lastId, and the count goes on
  // from there.
  auto& guilds = GuildsOf(world);
  guilds.push_back(NewGuild(world, {.guildDataId = ++world.shared.One<GuildRegister>().lastId,
                                    .guildName = name,
                                    .guildLevel = 1,
                                    .gvgTimeType = WithSecondSlot(world, std::max(0, MainSlotOf(world))),
                                    .subscriptionActionType = 1,
                                    .isRecruit = true,
                                    .siegeHp = firstSiegeHp,
                                    .createdTime = world.Now(),
                                    .isRecording = true}));
  // The guild has to be in the list first, since Admit works on the stored one. It also opens the
  // chat room.
  Admit(world, guilds.back(), player.account.userId, guildMasterRole);
  return guilds.back();
}

void Dissolve(World& world, int guildDataId) {
  StoredGuild& guild = RequireGuild(world, guildDataId);
  // Kept for FaceOf, which can still name the guild in lists after it is gone.
  world.shared.One<GuildRegister>().formerNames[guildDataId] = guild.data.guildName;
  CloseChatRoom(world, guild.chatRoomId);
  // Goes through a copy, because Dismiss erases from the very list of members.
  for (const auto& member : std::vector(guild.members)) Dismiss(world, guild, member.userId);
  // Comes last, as the reference to the guild is invalid afterwards.
  std::erase_if(GuildsOf(world), [&](const StoredGuild& guild) { return guild.Id() == guildDataId; });
}

}  // namespace Standin
