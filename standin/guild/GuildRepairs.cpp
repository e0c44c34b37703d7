/*
 * Converts saved guilds, league and tournament entries, battles and players' wishes to the present
 * meaning of roles and slots. BringUpToDate runs each step once per world and remembers it in a
 * flag. The steps keep their order because later ones build on earlier ones: second slots and
 * guests can only be worked out after the slots have been moved to their new places.
 */
#include "standin/guild/GuildRepairs.h"

#include <algorithm>
#include <utility>

#include "game/net/guild/GuildRecords.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild/GuildLife.h"
#include "standin/guild/GuildSeason.h"
#include "standin/guild/SampleGuilds.h"
#include "standin/player/AllPlayers.h"

namespace Standin {

using namespace Varek;

namespace {

// Role 3 once meant an ordinary member.
void IntroduceShipBuilderRole(std::vector<StoredGuild>& guilds) {
  for (StoredGuild& guild : guilds) {
    // The separate list of builders is emptied, since from here on the role alone tells who is
    // one.
    const auto builders = std::exchange(guild.shipBuilders, {});
    for (auto& member : guild.members)
      if (member.guildRoleMstId == guildShipBuilderRole)
        member.guildRoleMstId = std::ranges::count(builders, member.userId) ? guildShipBuilderRole : guildMemberRole;
  }
}

// The day once had five slots, of which a guild had one.
void SpreadOverTheDay(World& world, std::vector<StoredGuild>& guilds) {
  // The index is the old slot and the value the new one.
  constexpr int placesNow[] = {5, 7, 9, 11, 12};
  const auto& samples = world.Master().All<SampleGuildRecord>();
  for (StoredGuild& guild : guilds) {
    const auto sample = std::ranges::find(samples, guild.Id(), &SampleGuildRecord::guildDataId);
    // A sample guild takes its hours from the table, and the loop below is skipped for it. For
    // others each bit moves: slots 0 and 2, a mask of 5, become slots 5 and 9, a mask of 544.
    const int before = std::exchange(guild.data.gvgTimeType, sample == samples.end() ? 0 : sample->gvgTimeType);
    for (int slot = 0; sample == samples.end() && slot < std::ssize(placesNow); slot++)
      guild.data.gvgTimeType |= (before >> slot & 1) << placesNow[slot];
  }
  const auto move = [&](auto& each) {
    // A slot of -1 means none and stays.
    if (each.slot >= 0 && each.slot < std::ssize(placesNow)) each.slot = placesNow[each.slot];
  };
  auto& seasons = world.shared.One<GuildSeasons>();
  for (GuildLeague& league : seasons.leagues) std::ranges::for_each(league.entries, move);
  for (GuildTournament& tournament : seasons.tournaments) std::ranges::for_each(tournament.entries, move);
  std::ranges::for_each(MatchesIn(world), move);
  const int all = (1 << SlotsOn(world, world.Now()).size()) - 1;
  for (Player* player : AllPlayers(world)) {
    auto& wishes = player->One<GuildUserConfigDataRecord>();
    int& hour = wishes.invitationGvgTimeType;
    // This hour counts from 1, with 0 for no wish. The old 3 is index 2, which is now slot 9, and
    // so becomes 10.
    if (hour > 0 && hour <= std::ssize(placesNow)) hour = placesNow[hour - 1] + 1;
    if (wishes.rearguardGvgTimeType) wishes.rearguardGvgTimeType = all;  // players wish for it at all hours or at none
  }
}

// Who has one slot also fights in the day's first one, but some had chosen just that.
void AddSecondSlots(World& world, std::vector<StoredGuild>& guilds) {
  for (StoredGuild& guild : guilds)
    if (guild.data.gvgTimeType == 1) guild.data.gvgTimeType = WithSecondSlot(world, 0);
}

// A month's battles once didn't tell who was a guest in them.
void MarkGuests(World& world, const std::vector<StoredGuild>& guilds) {
  for (GuildMatch& match : MatchesIn(world)) {
    // Finals and tournament rounds are fought between guilds that have qualified, so they have no
    // guests.
    if (match.round > 0 || match.type == static_cast<int>(gvgType::UltimateGvg)) continue;
    const auto guild = std::ranges::find(guilds, match.guildB, &StoredGuild::Id);
    // Only guild B can be a guest: one that no player leads and that doesn't fight in this slot by
    // its own hours.
    match.hasGuest =
        guild != guilds.end() && !IsLedByPlayer(world, *guild) && !(SlotsInForce(*guild) >> match.slot & 1);
  }
}

// Once no guild spoke Spanish or Thai, and none had tactics.
void SpreadOverTheWorld(World& world, std::vector<StoredGuild>& guilds) {
  for (const auto& sample : world.Master().All<SampleGuildRecord>()) {
    const auto guild = std::ranges::find(guilds, sample.guildDataId, &StoredGuild::Id);
    if (guild == guilds.end() || IsLedByPlayer(world, *guild)) continue;
    guild->data.guildLanguageUserCode = sample.guildLanguageUserCode;
    guild->data.guildCountryCode = sample.guildCountryCode;
    // Tactics that a guild already has are kept.
    if (guild->data.tacticsDescription.empty()) guild->data.tacticsDescription = TacticsOf(world, sample);
  }
}

}  // namespace

void BringUpToDate(World& world, GuildRepairs& done, std::vector<StoredGuild>& guilds) {
  // The exchange sets the flag before the step runs, so a step that leads back here finds itself
  // done already.
  if (!std::exchange(done.hasShipBuilderRole, true)) IntroduceShipBuilderRole(guilds);
  if (!std::exchange(done.fightsRoundTheClock, true)) SpreadOverTheDay(world, guilds);
  if (!std::exchange(done.fightsTwice, true)) AddSecondSlots(world, guilds);
  if (!std::exchange(done.marksGuests, true)) MarkGuests(world, guilds);
  if (!std::exchange(done.comesFromEverywhere, true)) SpreadOverTheWorld(world, guilds);
  if (!std::exchange(done.speaksToAll, true))
    for (StoredGuild& guild : guilds)
      if (!IsLedByPlayer(world, guild)) SpeakToAll(guild.data);
}

}  // namespace Standin
