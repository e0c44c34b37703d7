#include <cmath>

#include "game/data/mst/CardMstRecords.h"
#include "standin/guild_battle/Battle.h"

// How the computer leads members who are away, or want it to.
namespace Standin::GuildBattle {
namespace {

using Varek::Data::Mst::ArtMstRecord;

void Tell(Battle& battle, const GvgBattleUserActRes& act) {
  auto& told = battle.computerActs.influence;
  told.insert(told.end(), act.influence.begin(), act.influence.end());
}

// It hunts for SP as a player would, and is away for so long.
void Hunt(Battle& battle, Fighter& member) {
  member.huntEnd = member.nextAction = battle.now.AddSeconds(rules.computerHunt);
}

bool AnyIsHurt(const Side& side) {
  return std::ranges::any_of(side.members, [](const Fighter& each) {
    return each.IsFront() && each.hp > 0 && each.hp * 100 < each.maxHp * rules.healBelowPercent;
  });
}

// Always the first card that fits: of two alike, that is the one that the client takes from its hand.
BattleCard* ChooseCard(Battle& battle, Fighter& member) {
  const Side& side = battle.SideOf(member.guildDataId);
  const bool anyIsHurt = AnyIsHurt(side);
  for (BattleCard& card : member.cards)
    if (card.Is(StatusType::Active) && CostOf(battle, side, card) <= member.gvgSp &&
        (anyIsHurt || !Heals(battle.master, card.skillMstId)) && Reaches(battle, member, card.skillMstId))
      return &card;
  return nullptr;
}

// Each kind can be called once: what players carry is left to them while they play themselves.
bool IsOfPlayer(Battle& battle, const Side& side, int artUniqueId) {
  for (const Fighter& member : side.members)
    for (const auto& each : member.arts)
      if (const auto* art = battle.master.Find(&ArtMstRecord::artMstId, each.artMstId))
        if (!member.IsLed() && !member.hasSummoned && art->artUniqueId == artUniqueId) return true;
  return false;
}

bool SummonWhenDue(Battle& battle, Side& side, Fighter& member) {
  if (member.hasAccount || member.arts.empty() || side.art.artMstId || battle.now < side.nextSummons) return false;
  const int artMstId = member.arts.front().artMstId;
  const auto* art = battle.master.Find(&ArtMstRecord::artMstId, artMstId);
  if (!art || member.hasSummoned || member.gvgSp < art->sp ||
      std::ranges::count(side.usedArtUniqueIds, art->artUniqueId) || IsOfPlayer(battle, side, art->artUniqueId))
    return false;
  Summon(battle, member, artMstId);
  side.nextSummons = battle.now.AddSeconds(rules.computerSummons);
  return true;
}

void Fight(Battle& battle, Side& side, Fighter& member) {
  if (!battle.FoesOf(side).AnyStandsInFront() || SummonWhenDue(battle, side, member)) return;
  // Also for who is there: a client that is minimised buys none.
  if (!member.HasCards() && !member.cards.empty() && member.gvgSp >= rules.reloadSp) {
    Spend(battle, member, rules.reloadSp);
    return Deal(battle, member);
  }
  if (BattleCard* card = ChooseCard(battle, member)) return Tell(battle, Play(battle, member, *card));
  Tell(battle, Strike(battle, member, {member.enemyTargetMemberRank}));
}

// In the siege of the own ship everybody helps the fallen. Once all stand and the ship burns, the front row mends it
// while it has SP to spare; were it all of them, a large guild's would seldom sink.
void Recover(Battle& battle, const Side& side, Fighter& member) {
  const bool allStand = std::ranges::all_of(side.members, [](const Fighter& each) { return each.hp > 0; });
  const bool burns = battle.siege.hp < battle.siege.maxHp / 2;
  if (!allStand || (burns && member.IsFront() && member.gvgSp >= rules.computerRepairSp))
    Tell(battle, ReviveGuild(battle, member));
}

}  // namespace

// Guilds are of different sizes. The fewer they are, the more often each acts, so that both guilds do about as much.
int RestOf(const Battle& battle, const Side& side) {
  const double perEnemy =
      1.0 * std::ssize(side.members) / std::max<ptrdiff_t>(1, std::ssize(battle.FoesOf(side).members));
  return std::max(1, static_cast<int>(rules.computerInterval * std::sqrt(perEnemy)));
}

// Whoever breaks it off has found as much less.
void EndComputersHunt(const Battle& battle, Fighter& member) {
  const auto end = std::exchange(member.huntEnd, std::nullopt);
  if (!end) return;
  const double left = std::clamp((*end - battle.now).TotalSeconds() / rules.computerHunt, 0.0, 1.0);
  const int found = static_cast<int>(member.gvgSpMax * 2 / 3 * (1 - left));
  const int gained = std::min(member.gvgSpMax - member.gvgSp, found);
  member.gvgSp += gained;
  member.deeds.recoveredSp += gained;
}

void Lead(Battle& battle, Fighter& member) {
  EndComputersHunt(battle, member);
  if (member.gvgSp < rules.revivalSp) return Hunt(battle, member);  // clients then say that it recovers
  Side& side = battle.SideOf(member.guildDataId);
  const auto mode = battle.ModeOf(side);
  if (mode == GvgBattleSiegeMode::Recovery) return Recover(battle, side, member);
  if (member.hp <= 0) {
    if (battle.now < member.fellAt.AddSeconds(rules.computerRevival)) return;
    return Tell(battle, Revive(battle, member, {&member}));
  }
  if (mode == GvgBattleSiegeMode::Field) return Fight(battle, side, member);
  Tell(battle, StrikeShip(battle, member));
}

}  // namespace Standin::GuildBattle
