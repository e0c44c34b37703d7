/*
 * Draws a knockout tournament from the league standings and takes it round by round to its
 * rewards. DrawTournament cuts the ranking into brackets of up to 32 and gives each guild a
 * nodeNo. Shifted right by the round, nodeNo yields the place fought for: guilds that share it
 * meet, which PairsOf and HasOpponent both rest on. FinishRounds reads the decided battles back,
 * marks losers as out and counts wins. A round has to be settled there before the next is paired,
 * since pairs are made from those still in.
 */
#include <algorithm>
#include <array>

#include "game/data/chat_stamp_setting/ChatStampRecords.h"
#include "standin/guild/Finalists.h"
#include "standin/guild/GuildBattleDays.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild/GuildRewards.h"
#include "standin/player/PlayerRecords.h"

namespace Standin {

using namespace Varek;

namespace {

constexpr int guildsPerBracket = 32, groupCount = 4, tournamentsKept = 2;
constexpr int ultimateDivision = 1, superDivision = 2;

std::vector<QualifierStanding> Standings(World& world, const GuildSeasons& seasons) {
  constexpr int pointsPerPlace = 10, leagueBonus = 500;
  std::map<int, QualifierStanding> byGuild;
  const auto& leagues = seasons.leagues;
  // The test comes before the subtraction because size() is unsigned and would wrap with fewer
  // than two leagues.
  for (size_t i = leagues.size() > 2 ? leagues.size() - 2 : 0; i < leagues.size(); i++) {
    for (const LeagueEntry& entry : leagues[i].entries) {
      if (entry.leagueId < 1 || !FindGuild(world, entry.guildDataId)) continue;
      QualifierStanding& standing = byGuild[entry.guildDataId];
      standing.guildDataId = entry.guildDataId;
      // Points add up over both leagues, but the slot is that of the later one in the list.
      standing.slot = entry.slot;
      standing.eventPoints += entry.points;
      // Ranking 1 brings 310 points, 31 and beyond 10. A league step of 500 outweighs that, so the
      // last of a better league still passes the first of the next one, 510 to 310.
      standing.tournamentPoints +=
          (leagueCount - entry.leagueId) * leagueBonus + std::max(1, guildsPerBracket - entry.ranking) * pointsPerPlace;
    }
  }
  std::vector<QualifierStanding> standings;
  for (const auto& [id, standing] : byGuild) standings.push_back(standing);
  // Stable, so guilds equal in both sums stay in the map's order, by id.
  std::ranges::stable_sort(standings, [](const QualifierStanding& a, const QualifierStanding& b) {
    return std::pair(a.tournamentPoints, a.eventPoints) > std::pair(b.tournamentPoints, b.eventPoints);
  });
  for (int place = 1; QualifierStanding & standing : standings) standing.place = place++;
  return standings;
}

// Where the guilds of a bracket begin, the best first. The four best are in groups of their own, and within a group the
// best meets the last. A group that isn't full has its guilds in its first places.
std::vector<int> PlacesOf(int count) {
  constexpr std::array order{0, 7, 3, 4, 2, 5, 1, 6};
  std::vector<int> places(count);
  for (int group = 0; group < groupCount; group++) {
    // Every second row of four runs backwards: guilds 0 to 3 go to groups 0 to 3, guilds 4 to 7 to
    // groups 3 to 0. In a full bracket group 0 gets 0, 7, 8, 15, 16, 23, 24 and 31.
    std::vector<int> seeds;  // by their order in the bracket
    for (int i = 0; i < count; i++)
      if ((i / groupCount % 2 ? groupCount - 1 - i % groupCount : i % groupCount) == group) seeds.push_back(i);
    int place = group * guildsPerBracket / groupCount;
    // Neighbours in the order meet first, here 0 and 31. With three seeds only 0, 2 and 1 remain,
    // so the second best has no opponent in round 1.
    for (const int seed : order)
      if (seed < std::ssize(seeds)) places[seeds[seed]] = place++;
  }
  return places;
}

std::vector<GuildMatch> MatchesOfRound(World& world, const GuildTournament& tournament, int round) {
  std::vector<GuildMatch> matches;
  // The round alone isn't enough, as battles of an earlier tournament may still be kept; the day
  // tells them apart.
  for (const GuildMatch& match : MatchesIn(world))
    if (match.round == round && match.startTime.Date() == tournament.DayOfRound(round)) matches.push_back(match);
  return matches;
}

// Whatever they have won there, its members get a stamp and a decoration until the next finals, and larger rewards for
// a while.
void GiveToFinalists(World& world, const GuildTournament& tournament, const TournamentEntry& entry) {
  using Stamp = Data::ChatStampSetting::ChatStampDataListRecord;
  constexpr int stampMstId = 15;
  const DateTime nextFinals = tournament.DayOfRound(1).AddDays(daysPerSeason);
  const StoredGuild* guild = FindGuild(world, entry.guildDataId);
  if (!guild) return;
  for (const auto& member : guild->members) {
    Player* player = world.Find(member.userId);
    if (!player) continue;
    GiveObject(*player, static_cast<int>(ObjectType::ChatStamp), stampMstId, 1);
    // The stamp has to be given before this, since the record found is used at once.
    std::ranges::find(player->All<Stamp>(), stampMstId, &Stamp::chatStampMstId)->validTime = nextFinals;
    RememberFinalist(*player, entry.wins, nextFinals);
    RememberFinals(*player, tournament.DayOfRound(roundCount));
  }
}

void GiveRewards(World& world, const GuildSeasons& seasons, const GuildTournament& tournament) {
  // A tournament that began before the world was founded brings nothing.
  if (tournament.firstDay < seasons.FoundingDay()) return;
  for (const TournamentEntry& entry : tournament.entries) {
    if (entry.divisionId == ultimateDivision) GiveToFinalists(world, tournament, entry);
    for (const auto& reward : world.Master().All<TournamentRewardRecord>())
      if (reward.divisionId == entry.divisionId && reward.classNo == entry.wins)
        GiveToGuild(world, entry.guildDataId, reward.objectType, reward.objectId, reward.num, "From the tournament");
  }
}

}  // namespace

TournamentEntry* GuildTournament::Find(int guildDataId) {
  const auto found = std::ranges::find(entries, guildDataId, &TournamentEntry::guildDataId);
  return found == entries.end() ? nullptr : &*found;
}

std::vector<TournamentEntry> GuildTournament::Bracket(int blockId) const {
  std::vector<TournamentEntry> bracket;
  for (const TournamentEntry& entry : entries)
    if (entry.blockId == blockId) bracket.push_back(entry);
  std::ranges::sort(bracket, {}, &TournamentEntry::nodeNo);
  return bracket;
}

// Days and rounds both count from 1, hence the 2: round 1 is firstTournamentDay - 1 days after
// firstDay.
DateTime GuildTournament::DayOfRound(int round) const { return firstDay.AddDays(firstTournamentDay + round - 2); }

// Each bracket can have a guild with all wins. Entries are drawn from block 1 on, so the first one
// found is the ultimate division's; null until the last round is settled.
const TournamentEntry* GuildTournament::Winner() const {
  const auto found = std::ranges::find(entries, roundCount, &TournamentEntry::wins);
  return found == entries.end() ? nullptr : &*found;
}

std::vector<QualifierStanding> QualifierStandings(World& world) { return Standings(world, SeasonsOf(world)); }

void DrawTournament(World& world, GuildSeasons& seasons, DateTime day) {
  const auto standings = Standings(world, seasons);
  const int slotCount = static_cast<int>(SlotsOn(world, day).size());
  GuildTournament tournament{.eventId = seasons.League().gvgEventId, .firstDay = seasons.League().firstDay};
  // Without slots that day the tournament is still stored, but with no entries.
  const int count = slotCount ? static_cast<int>(standings.size()) : 0;
  for (int first = 0, block = 1; first < count; first += guildsPerBracket, block++) {
    const auto places = PlacesOf(std::min(guildsPerBracket, count - first));
    // Each further block plays one slot earlier and wraps around: with 5 slots and main slot 2,
    // blocks 1 to 4 get 2, 1, 0 and 4.
    for (int i = 0; i < std::ssize(places); i++)
      tournament.entries.push_back({.guildDataId = standings[first + i].guildDataId,
                                    .divisionId = block == 1 ? ultimateDivision : superDivision,
                                    .blockId = block,
                                    .slot = (MainSlotOf(world) + slotCount - (block - 1) % slotCount) % slotCount,
                                    .nodeNo = places[i]});
  }
  seasons.tournaments.push_back(std::move(tournament));
  if (seasons.tournaments.size() > tournamentsKept) seasons.tournaments.erase(seasons.tournaments.begin());
}

// The guild that comes first in the entries, the better placed one, leads the pair; 0 stands for
// no opponent. Earlier rounds must be settled, or more than two guilds would share a place and the
// last would overwrite the others.
std::vector<std::pair<TournamentEntry, int>> PairsOf(const GuildTournament& tournament, int round) {
  std::map<std::pair<int, int>, std::pair<TournamentEntry, int>> pairs;  // by bracket and the place that they fight for
  for (const TournamentEntry& entry : tournament.entries) {
    if (entry.isOut) continue;
    const auto [pair, isFirst] = pairs.try_emplace({entry.blockId, entry.nodeNo >> round}, entry, 0);
    if (!isFirst) pair->second.second = entry.guildDataId;
  }
  std::vector<std::pair<TournamentEntry, int>> result;
  for (const auto& [place, pair] : pairs) result.push_back(pair);
  return result;
}

// An opponent comes from the other half of the same place. In round 2 node 0 can meet 2 or 3, but
// not 1, which shares its place in round 1. This also rules out the guild itself.
bool GuildTournament::HasOpponent(const TournamentEntry& guild, int round) const {
  const auto placeIn = [](const TournamentEntry& entry, int ofRound) { return entry.nodeNo >> ofRound; };
  return !guild.isOut && std::ranges::any_of(entries, [&](const TournamentEntry& other) {
    return other.blockId == guild.blockId && !other.isOut && placeIn(other, round) == placeIn(guild, round) &&
           placeIn(other, round - 1) != placeIn(guild, round - 1);
  });
}

// Whoever had no opponent goes on; equal points are a victory of the guild that is named first.
void FinishRounds(World& world, GuildSeasons& seasons) {
  if (seasons.tournaments.empty()) return;
  GuildTournament& tournament = seasons.Tournament();
  while (tournament.decidedRounds < roundCount) {
    const int round = tournament.decidedRounds + 1;
    // Without this a round whose battles haven't been made yet would pass as finished, because
    // all_of is true for an empty list.
    const bool hasBegun = seasons.firstDay.AddDays(seasons.matchedDays) > tournament.DayOfRound(round);
    const auto matches = MatchesOfRound(world, tournament, round);
    // Losers are marked even while other battles of the round are open; doing it again on the next
    // call changes nothing.
    for (const GuildMatch& match : matches)
      if (auto* loser = tournament.Find(match.IsWonBy(match.guildB) ? match.guildA : match.guildB))
        loser->isOut |= match.isDecided;
    if (!hasBegun || !std::ranges::all_of(matches, &GuildMatch::isDecided)) return;
    // Has to follow the marking, so that losers get no win for this round. Raising decidedRounds
    // then keeps it from being counted twice.
    for (TournamentEntry& entry : tournament.entries) entry.wins += !entry.isOut;
    tournament.decidedRounds = round;
    if (round == roundCount) GiveRewards(world, seasons, tournament);
  }
}

std::vector<GuildMatch> TournamentMatches(World& world, int blockId) {
  GuildTournament& tournament = SeasonsOf(world).Tournament();
  std::vector<GuildMatch> matches;
  for (int round = 1; round <= roundCount; round++)
    for (const GuildMatch& match : MatchesOfRound(world, tournament, round))
      if (const auto* entry = tournament.Find(match.guildA); entry && entry->blockId == blockId)
        matches.push_back(match);
  return matches;
}

}  // namespace Standin
