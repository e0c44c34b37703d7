#pragma once

#include "game/data/guild/GuildConfigValue.h"
#include "game/net/guild/GuildRecords.h"
#include "standin/World.h"

namespace Standin {

using Varek::GuildDataRecord;

struct StoredShip {
  Varek::GuildShipDataRecord fitted;
  std::vector<int> ownedParts;
  int siegeHpBonus{};
  RECORD(StoredShip, fitted, ownedParts, siegeHpBonus)
};

// All that the server keeps of a guild.
struct StoredGuild {
  GuildDataRecord data;  // answers take GuildDataOf, which adds what follows from the members and the ship
  std::vector<Varek::GuildUserDataRecord> members;
  std::vector<int> applicants, invited, declinedBy;  // user ids
  std::vector<int> shipBuilders;                     // only in worlds that were saved before this was a role
  std::vector<Varek::GuildTitleDataRecord> titles;
  StoredShip ship;
  int chatRoomId{};               // 0 until a real player has joined
  int rankWins{}, rankDefeats{};  // since the guild has its rank
  int nightWins{};

  int Id() const { return data.guildDataId; }
  Varek::GuildUserDataRecord* FindMember(int userId);
  int RoleOf(int userId);  // 0 for who isn't a member
  bool MayLead(int userId) {
    return RoleOf(userId) == Varek::guildMasterRole || RoleOf(userId) == Varek::guildSubMasterRole;
  }
  bool MayCustomizeShip(int userId) { return MayLead(userId) || RoleOf(userId) == Varek::guildShipBuilderRole; }
  RECORD(StoredGuild, data, members, applicants, invited, declinedBy, shipBuilders, titles, ship, chatRoomId, rankWins,
         rankDefeats, nightWins)
};

// A row of the table SamplePlayer: somebody who fills the guilds and lists, and has no account.
struct SamplePlayerRecord {
  int userId{};
  std::string name;
  int level{}, characterMstId{}, totalPower{};
  int guildDataId{}, guildRoleMstId{};  // where they are at first
  int strength{};                       // in battles of guilds; 0: what the power says, as before
  int BattleStrength() const { return strength ? strength : totalPower; }
  RECORD(SamplePlayerRecord, userId, name, level, characterMstId, totalPower, guildDataId, guildRoleMstId, strength)
};

// The same of the table ForeignPlayer: who lives in the other region, and is met in the championship alone.
struct ForeignPlayerRecord : SamplePlayerRecord {
  RECORD(ForeignPlayerRecord)
};
// From either table, or none.
const SamplePlayerRecord* FindSamplePlayer(World& world, int userId);

// What a master keeps of a guild that they have dissolved: player.One<FormerGuild>().
struct FormerGuild {
  std::optional<StoredShip> ship;
  RECORD(FormerGuild, ship)
};

const Varek::Data::Guild::GuildConfigValue& GuildConfigOf(World& world);
// What the guild asks of who joins it; 0: it takes everybody.
int LeastPowerOf(World& world, const StoredGuild& guild);

// Ask this, and not world.shared: the first call founds the sample guilds. Founding or dissolving one makes pointers
// into the list invalid.
std::vector<StoredGuild>& GuildsOf(World& world);
StoredGuild* FindGuild(World& world, int guildDataId);
// The guilds of the other region, the best first. They stand in no list, and none of the other functions finds them.
const std::vector<StoredGuild>& ForeignGuildsOf(World& world);
// None for a player without a guild.
StoredGuild* GuildOf(World& world, int userId);
StoredGuild* GuildOf(Player& player);
// The same where it must exist, and the player must have that right in it; otherwise ApiError.
enum class GuildRight { Belong, Lead, Own };
StoredGuild& RequireGuild(World& world, int guildDataId);
StoredGuild& RequireOwnGuild(Player& player, GuildRight right = GuildRight::Belong);

// Real players and sample ones, as they are now. None for an unknown id.
std::optional<Varek::Data::User::UserDataRecord> FindUser(World& world, int userId);
// That of the main set, whatever they take on quests: guilds ask for it, and their lists show it.
int PowerForGuilds(const Varek::Data::User::UserDataRecord& user);
// By how often and in which way the player likes to fight. A guild may leave either open.
int CountUnmetHabits(const Varek::GuildUserConfigDataRecord& wishes, const Varek::GuildDataRecord& guild);
Varek::GuildUserConfigDataRecord& GuildSettingsOf(Player& player);
Varek::GuildUserConfigDataRecord GuildSettingsOf(World& world, int userId);
std::optional<Varek::GuildJoinRequestData> CandidateOf(World& world, int userId);
// The guilds that have invited the player. A new player has one invitation; another comes a day after that was
// declined, or a guild was left, and to members a week after.
std::vector<GuildDataRecord> InvitationsOf(Player& player);

GuildDataRecord GuildDataOf(World& world, const StoredGuild& guild);
// The same for a list. One that has been dissolved has its name and no id.
GuildDataRecord FaceOf(World& world, int guildDataId);
std::vector<Varek::GuildMemberInfo> MembersOf(World& world, const StoredGuild& guild);

// Why the user can't become a member; empty when they can. Only a master's own guild is in the way.
std::string CheckAdmission(World& world, const StoredGuild& guild, int userId);
// Their open request and their invitations end with it. Who may be in another guild comes by Join (Departure.h).
void Admit(World& world, StoredGuild& guild, int userId, Varek::GuildRole role = Varek::guildMemberRole);
void Dismiss(World& world, StoredGuild& guild, int userId);
void WithdrawJoinRequest(World& world, int userId);

// Each adds its bonus to the ship. Those that the guild owns already are passed over.
void GiveShipParts(World& world, StoredShip& ship, const std::vector<int>& partIds);
void GiveShipSeries(World& world, StoredShip& ship, int guildShipSeriesMstId);
std::vector<int> PartsOfShipSeries(World& world, int guildShipSeriesMstId);  // empty for an unknown one

// One that the guild has already is passed over.
void GiveGuildTitle(World& world, StoredGuild& guild, int guildTitleMstId);

// Why a guild can't have this name; empty when it can. A guild may keep its own.
std::string CheckGuildName(World& world, const std::string& name, int guildDataId = 0);
// With the player as its master. Checks nothing.
StoredGuild& FoundGuild(Player& player, const std::string& name);
void Dissolve(World& world, int guildDataId);

// The battle of the player's guild is being fought now.
bool IsInGuildBattle(Player& player);

}  // namespace Standin
