#pragma once
#include <map>

#include "game/model/gvg_out_battle/CurrentGvgScheduleModel.h"
#include "standin/guild/Guilds.h"

// Whom each guild meets, in which event, and how that ended. There is one season for everybody, of fourteen days which
// repeat; the first begins with the day on which the world was founded. It moves by itself to the present whenever it
// is asked, also over weeks in which nobody played. All times are Japan's.
//
//   const GuildMatch match = NextMatchOf(world, guild.Id());
//   if (match.OpponentOf(guild.Id())) …
//
// A battle that players fight counts as they end it, all others are decided by the guilds' strength:
//
//   BeginMatch(world, match.gvgDataId);
//   EndMatch(world, {.gvgDataId = match.gvgDataId, .pointsA = 120'000, .pointsB = 90'000});
namespace Standin {

using Varek::Model::GvgOutBattle::gvgType;

struct GuildMatch {
  int gvgDataId{};  // never given twice; 0: the opponent will be known on the day
  int slot{};       // in the timetable, from 0
  Engine::DateTime startTime, endTime;
  int type{};              // a gvgType
  int round{};             // of the tournament, from 1
  int guildA{}, guildB{};  // guilds that have been dissolved keep their ids; 0: nobody
  int64_t pointsA{}, pointsB{};
  bool isDecided{};
  bool hasGuest{};  // guild B usually rests at that hour

  bool Has(int guildId) const { return guildId > 0 && (guildA == guildId || guildB == guildId); }
  int OpponentOf(int guildId) const { return guildA == guildId ? guildB : guildA; }
  int64_t PointsOf(int guildId) const { return guildA == guildId ? pointsA : pointsB; }
  bool IsWonBy(int guildId) const { return isDecided && PointsOf(guildId) > PointsOf(OpponentOf(guildId)); }
  bool IsDraw() const { return isDecided && pointsA == pointsB; }
  RECORD(GuildMatch, gvgDataId, slot, startTime, endTime, type, round, guildA, guildB, pointsA, pointsB, isDecided,
         hasGuest)
};

// --- Battles. They are kept for a month.

// Of the day that holds this time, in their order. Tomorrow has none yet, but for the league's finals.
std::vector<GuildMatch> MatchesOf(World& world, int guildDataId, Engine::DateTime day);
// The battle that is on or comes next; of the type None for a guild that there isn't.
GuildMatch NextMatchOf(World& world, int guildDataId);
std::optional<GuildMatch> FindMatch(World& world, int gvgDataId);

// What a member has done for the result; it counts for who earns points in an event.
struct MemberPoints {
  int userId{};
  int64_t points{};
};
struct GuildMatchResult {
  int gvgDataId{};
  int64_t pointsA{}, pointsB{};
  std::vector<MemberPoints> members;  // empty: all of a guild have done the same
};

// From now on the season waits for the result, until some minutes after the battle's end.
void BeginMatch(World& world, int gvgDataId);
// False for a battle that has been decided already, or that there isn't: nothing changes.
bool EndMatch(World& world, const GuildMatchResult& result);

// So many wins lead a guild a rank up, so many defeats one down; both are counted anew from there.
constexpr int winsToRise = 5, defeatsToFall = 5;

struct GuildTally {
  int wins{}, defeats{}, draws{};
  int64_t points{};  // as they count in rankings
};
// As a guild's gvgTimeType: this slot, and a second one far from it, by day if there is one. Clients take the first bit
// for the chosen slot, and the day's first slot for a second one without a bit.
int WithSecondSlot(World& world, int slot);
// The former ones hold until the guild's next battle is over. Who chooses the same slot again keeps the second, too.
void ChooseSlot(World& world, StoredGuild& guild, int slot);

// Of all battles that ended since then, by guild id.
std::map<int, GuildTally> TalliesSince(World& world, Engine::DateTime time);

// --- The calendar

constexpr int daysPerSeason = 14;
// From 1 to 14.
int DayOfSeason(World& world);
// The beginning of a day of the running season.
Engine::DateTime SeasonDay(World& world, int day);

// The best of the last season that has ended, the first of them first.
std::vector<int> BestGuildsOf(World& world, size_t count);

}  // namespace Standin
