/*
 * Answers the client's questions about where the guild battles stand now: the current schedule,
 * and the status and events for the home screen. It all starts from NextBattleOf, which turns the
 * guild's next match into a schedule record whose type is 0 when there is nothing to show.
 * IsInGuildBattle and the status compare that record with the world's clock, and TournamentOf uses
 * it to decide whether a tournament round is due. The home screen's answer begins as a copy of the
 * shared one, and events, tournament and raids are filled in only where that copy has none.
 */
#include "game/model/gvg_out_battle/CurrentGvgScheduleModel.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "standin/guild/GuildEvents.h"
#include "standin/quest/Raids.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::GvgOutBattle;
using Korvo::BriscEmptyReq;
using Varek::Model::GvgOutBattle::CurrentGvgScheduleRecord;

// The battle of the player's guild that is on or comes next; of the type None without a guild.
static CurrentGvgScheduleRecord NextBattleOf(Player& player) {
  const StoredGuild* guild = GuildOf(player);
  const auto& config = player.world.config.One<Varek::Net::Http::Config::GetConfigRes>().gvgConfig;
  // Without a guild or a battle configuration the record stays at its defaults, and callers
  // recognise that by the type of 0.
  if (!guild || !config) return {};
  const GuildMatch match = NextMatchOf(player.world, guild->Id());
  if (!match.type) return {};
  // The eve opens battleWaitTime seconds before the start: with 600, a battle at 21:00 has its eve
  // at 20:50.
  return {.type = match.type,
          .classNo = match.round,
          .eveTime = match.startTime.AddSeconds(-config->battleWaitTime),
          .startTime = match.startTime,
          .endTime = match.endTime};
}

bool IsInGuildBattle(Player& player) {
  const CurrentGvgScheduleRecord battle = NextBattleOf(player);
  // Only the start is compared; that the battle isn't over rests on NextMatchOf having moved on by
  // then.
  return battle.type != 0 && battle.startTime <= player.world.Now();
}

// The guild in the tournament, while a round is its next battle: the header counts to that one.
static std::optional<GvgTournament> TournamentOf(Player& player, const CurrentGvgScheduleRecord& nextBattle) {
  if (nextBattle.type != static_cast<int>(gvgType::TournamentGvg)) return std::nullopt;
  const StoredGuild* guild = GuildOf(player);
  GuildTournament& tournament = SeasonsOf(player.world).Tournament();
  // A player without a guild ends up with a null entry too, so the one check below covers both
  // cases.
  const TournamentEntry* entry = guild ? tournament.Find(guild->Id()) : nullptr;
  if (!entry) return std::nullopt;
  return GvgTournament{
      tournament.eventId,
      {{.guildDataId = guild->Id(), .nodeNo = entry->nodeNo + 1, .classNo = entry->wins, .isLose = entry->isOut}}};
}

static const Handler schedule(GvgOutBattleApi::GetCurrentGvgScheduleUrl, [](const BriscEmptyReq&, Player& player) {
  return GetCurrentGvgScheduleRes{NextBattleOf(player)};
});

static GveInfo RaidsFor(Player& player) {
  constexpr int closed = 1, open = 3;
  return {RaidEventOf(player.world).isEntranceOpen ? open : closed, IsRaidBossThere(player)};
}

// The home screen names a battle by the event that it is part of, and offers the tournament on all of its days.
static void AddEvents(Player& player, GetGvgViewParamsRes& answer) {
  GuildSeasons& seasons = SeasonsOf(player.world);
  const int day = seasons.DayOfSeason(player.world.Now());
  const StoredGuild* guild = GuildOf(player);
  const GuildMatch next = guild ? NextMatchOf(player.world, guild->Id()) : GuildMatch();
  const auto type = static_cast<gvgType>(next.type);
  // A value already set is kept. Otherwise 1 means that the next battle is of this event, 2 that
  // merely the day is, and 0 neither; the next battle outweighs the day.
  const auto add = [](int& event, bool isToday, bool isNext) {
    if (!event) event = isNext ? 1 : isToday ? 2 : 0;
  };
  add(answer.isGrandColosseum, day < firstTournamentDay,
      type == gvgType::UltimateGvg || (guild && seasons.League().EntryIn(next, guild->Id())));
  // The last day is excluded: the event spans exactly roundCount days from firstTournamentDay.
  add(answer.isGvgTournament, day >= firstTournamentDay && day < firstTournamentDay + roundCount,
      type == gvgType::TournamentGvg);
  add(answer.isGvgColosseumSpecialEvent, day >= firstColosseumDay, type == gvgType::SpecialGvg);
}

// What stands in world.shared runs whatever the calendar says.
static const Handler viewParams(GvgOutBattleApi::GetGvgViewParamsUrl, [](const BriscEmptyReq&, Player& player) {
  constexpr int notOpen = 1, matching = 2, open = 3;
  const CurrentGvgScheduleRecord battle = NextBattleOf(player);
  const Engine::DateTime now = player.world.Now();
  const bool isNear = battle.type != 0 && battle.eveTime <= now;
  // A copy, so that the changes below don't reach the shared answer.
  GetGvgViewParamsRes answer = player.world.shared.One<GetGvgViewParamsRes>();
  // Not open before the eve, matching from the eve to the start, open from the start on. Unlike
  // the events, the status is overwritten whatever the shared answer holds.
  answer.status = !isNear ? notOpen : now < battle.startTime ? matching : open;
  answer.isBattleWaitTime = answer.status == matching;
  AddEvents(player, answer);
  if (!answer.gvgTournament) answer.gvgTournament = TournamentOf(player, battle);
  if (!answer.gve) answer.gve = RaidsFor(player);
  return answer;
});

}  // namespace Standin
