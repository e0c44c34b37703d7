/*
 * Carries out one command of one member. CarryOut first brings the battle up to the time of the
 * command, then Do picks the handler, which works on an Order tying together the battle, the
 * member, the member's side and the listeners. Handlers test mode, time and SP, change the fighter
 * or the side, and report acts through the listeners. The number they return differs by command: a
 * price, a count, the new SP, or zero.
 */
#include "standin/guild_battle/Battle.h"

// What players command. Each is checked before it changes anything.
namespace Standin::GuildBattle {
namespace {

// The first four are given by the caller, and the side follows from the member, so it must stay
// declared after both battle and member. Some handlers unpack all five by position, so a new field
// or another order has to be carried over there too.
struct Order {
  Battle& battle;
  Fighter& member;
  const BattleCommand& command;
  const Hearers& hearers;
  Side& side = battle.SideOf(member.guildDataId);
};

void Tell(const Order& order, const GvgBattleUserActRes& act) {
  // An act that touched nobody is not reported, and a caller may go without this listener.
  if (order.hearers.onAct && !act.influence.empty()) order.hearers.onAct(act);
}

// Who attacks or plays a card rests, as his client does.
void TellAndRest(const Order& order, const GvgBattleUserActRes& act) {
  // The act is worked out before this call, as it is an argument. The rest is then set before the
  // listener hears of the act.
  order.member.readyAt = ReadyAfter(order.member.readyAt, order.battle.now, rules.coolTime);
  Tell(order, act);
}

void RequireMode(const Order& order, GvgBattleSiegeMode mode) {
  RequireInBattle(order.battle.ModeOf(order.side) == mode, "That can't be done in this part of the battle.");
}

// The numbers are the ranks to hit. More than one makes a chain, with its own SP price.
int Attack(const Order& order) {
  const auto& ranks = order.command.numbers;
  RequireReady(order.battle, order.member, ranks.size() > 1 ? rules.chainSp : rules.attackSp);
  // Who besieges has nobody left to hit but the ship.
  if (order.battle.ModeOf(order.side) == GvgBattleSiegeMode::Siege) {
    // The ranks are ignored here. A guild that is recovering fails the mode check below, so it can
    // strike neither ship nor foes.
    TellAndRest(order, StrikeShip(order.battle, order.member));
    return 0;
  }
  RequireMode(order, GvgBattleSiegeMode::Field);
  TellAndRest(order, Strike(order.battle, order.member, ranks));
  return 0;
}

int AttackShip(const Order& order) {
  RequireMode(order, GvgBattleSiegeMode::Siege);
  RequireReady(order.battle, order.member, rules.attackSp);
  TellAndRest(order, StrikeShip(order.battle, order.member));
  return 0;
}

// The numbers are the card's ID, then the rank aimed at on the own side, then the one on the enemy
// side.
int PlayCard(const Order& order) {
  auto& [battle, member, command, hearers, side] = order;
  RequireMode(order, GvgBattleSiegeMode::Field);
  const auto card = std::ranges::find(member.cards, command.Number(0), &BattleCard::cardDataId);
  // This has to come before the cost is asked for, which reads the card found.
  RequireInBattle(card != member.cards.end() && card->Is(StatusType::Active), "That card is not in your hand.");
  RequireReady(battle, member, CostOf(battle, side, *card));
  // The aim is written to the member before the card is played, and set only once the checks have
  // passed.
  member.ownTargetMemberRank = command.Number(1);
  member.enemyTargetMemberRank = command.Number(2);
  TellAndRest(order, Play(battle, member, *card));
  return 0;
}

// Shared by both kinds of revival. It only compares the SP and takes none.
void RequireRevival(const Order& order) {
  RequireInBattle(!order.battle.IsEve() && !order.battle.IsOver(), "Nobody fights just now.");
  RequireInBattle(order.member.gvgSp >= rules.revivalSp, "Not enough SP.");
}

// For a fallen member outside recovery. Revival goes through Tell alone, so unlike an attack it
// sets no rest here.
int ReviveSelf(const Order& order) {
  RequireRevival(order);
  RequireInBattle(order.battle.ModeOf(order.side) != GvgBattleSiegeMode::Recovery, "Your guild recovers together now.");
  RequireInBattle(order.member.hp <= 0, "You are still standing.");
  Tell(order, Revive(order.battle, order.member, {&order.member}));
  return 0;
}

int ReviveGuild(const Order& order) {
  RequireRevival(order);
  RequireMode(order, GvgBattleSiegeMode::Recovery);
  // With battle and member as arguments this reaches the battle's own ReviveGuild, not this
  // handler again.
  Tell(order, ReviveGuild(order.battle, order.member));
  return 0;
}

// Takes the place of a member in the other row who allows it, named by user ID. It is free on the
// eve and costs SP later.
int SwapRows(const Order& order) {
  auto& [battle, member, command, hearers, side] = order;
  Fighter* other = side.Find(command.Number(0));
  const int sp = battle.IsEve() ? 0 : rules.rowSp;
  RequireInBattle(!battle.IsOver(), "Nobody fights just now.");
  RequireInBattle(other && other->IsFront() != member.IsFront() && other->swapsRows, "You can't take that place.");
  RequireInBattle(battle.ModeOf(side) == GvgBattleSiegeMode::Field, "That can't be done in this part of the battle.");
  RequireInBattle(member.gvgSp >= sp, "Not enough SP.");
  member.gvgSp -= sp;
  // Rank and row change hands together and the members stay where they are in the list. With ranks
  // 3 and 8 each simply takes the other's, so no rank is lost or doubled.
  std::swap(member.memberRank, other->memberRank);
  std::swap(member.partySequence, other->partySequence);
  return sp;
}

int ChangeDeck(const Order& order) {
  auto& [battle, member, command, hearers, side] = order;
  const auto gear =
      std::ranges::find(member.gear, command.Number(0), [](const Gear& each) { return each.deck.deckDataId; });
  const int sp = battle.IsEve() ? 0 : rules.deckSp;
  RequireInBattle(!battle.IsOver(), "Nobody fights just now.");
  // The first set is the one in use, so choosing it again is refused along with unknown IDs.
  RequireInBattle(gear != member.gear.end() && gear != member.gear.begin(), "That gear set is not for this battle.");
  RequireInBattle(battle.now >= member.deckChangeAvailableTime, "It is too early for another change.");
  RequireInBattle(member.gvgSp >= sp, "Not enough SP.");
  member.gvgSp -= sp;
  // Changes on the eve start no waiting time, so they can be repeated freely.
  if (!battle.IsEve()) member.deckChangeAvailableTime = battle.now.AddSeconds(rules.deckInterval);
  // The position is worked out before TakeGear swaps the set to the front. HP keep their share,
  // and the new hand uses the battle's dice.
  TakeGear(battle, member, gear - member.gear.begin());
  if (hearers.onDeckChange) hearers.onDeckChange(member);
  return sp;
}

int BringGear(const Order& order) {
  // Gear that comes too late, or a command without any, is passed over quietly with no error.
  if (!order.battle.IsEve() || !order.command.equipment) return 0;
  Equip(order.battle, order.member, *order.command.equipment);
  if (order.hearers.onDeckChange) order.hearers.onDeckChange(order.member);
  return 0;
}

// The computer may have bought new cards already.
int ReloadDeck(const Order& order) {
  RequireInBattle(!order.battle.IsOver(), "Nobody fights just now.");
  RequireInBattle(order.member.hp > 0, "You have fallen.");
  // A member led by the computer who still has cards pays nothing and keeps them. The zero tells
  // the caller that no SP were taken.
  if (order.member.IsLed() && order.member.HasCards()) return 0;
  RequireInBattle(order.member.gvgSp >= rules.reloadSp, "Not enough SP.");
  order.member.gvgSp -= rules.reloadSp;
  Deal(order.battle, order.member);
  return rules.reloadSp;
}

// Gives the number of rare enemies.
int OpenWave(const Order& order) {
  RequireInBattle(!order.battle.IsOver(), "Nobody fights just now.");
  // Either 0 or 1. A rare enemy takes the place of a normal one: were there 5 enemies at 10 SP and
  // a rare one at 30, the yield would be 40 + 30 = 70 and not 80.
  const int rare = order.battle.Roll(100) < rules.rarePercent;
  const int yield = (rules.mostEnemies - rare) * rules.normalSp + rare * rules.rareSp;
  // Waves add up, and the sum is the most that EndHunt will grant.
  order.member.waveSp += yield * rules.specialPercent / 100;
  return rare;
}

int EndHunt(const Order& order) {
  Fighter& member = order.member;
  // The claimed number is held to what the waves hold and what the member has room for. A claim of
  // 80 with 50 in the waves and room for 30 gives 30, and 20 remain. A negative claim gives
  // nothing.
  const int gained = std::clamp(order.command.Number(0), 0, std::min(member.waveSp, member.gvgSpMax - member.gvgSp));
  member.gvgSp += gained;
  member.deeds.recoveredSp += gained;
  member.waveSp -= gained;  // enemies that are left wait for the next hunt
  return member.gvgSp;
}

// Gives 1 the first time this member joins and 0 after that, since the exchange hands back the old
// mark.
int Join(const Order& order) {
  order.member.isConnected = true;
  order.member.isAi = order.member.IsLed();
  if (!order.member.IsLed()) EndComputersHunt(order.battle, order.member);
  return !std::exchange(order.member.deeds.hasTakenPart, true);
}

int Part(const Order& order) {
  order.member.isConnected = false;
  order.member.isAi = 1;
  EndComputersHunt(order.battle, order.member);
  // The computer takes over after the usual rest of this side, not at once.
  order.member.nextAction = order.battle.now.AddSeconds(RestOf(order.battle, order.side));
  return 0;
}

// A number above zero turns it on. The flag is set before IsLed is asked, and a hunt by the
// computer is ended either way.
int SetAuto(const Order& order) {
  order.member.aiModeStatus = order.command.Number(0) > 0;
  order.member.isAi = order.member.IsLed();
  EndComputersHunt(order.battle, order.member);
  order.member.nextAction = order.battle.now.AddSeconds(1);
  return 0;
}

// Works once per side, until the developers' command clears the mark.
int CallGuild(const Order& order) {
  RequireInBattle(!order.side.isCalled, "Your guild has been called already.");
  order.side.isCalled = true;
  return 0;
}

int SummonArt(const Order& order) {
  RequireSummons(order.battle, order.member, order.command.Number(0));
  Summon(order.battle, order.member, order.command.Number(0));
  return 0;
}

// --- For developers

void FellAll(Battle& battle, Side& side, bool onlyFront) {
  // Those already down are skipped, so nobody falls twice.
  for (Fighter& member : side.members)
    if (member.hp > 0 && (member.IsFront() || !onlyFront)) Fell(battle, member);
}

// The first number picks the deed, and the second and third are its values. An unknown deed
// changes nothing.
int Debug(const Order& order) {
  auto& [battle, member, command, hearers, side] = order;
  Side& foes = battle.FoesOf(side);
  const int value = command.Number(1);
  switch (static_cast<DebugDeed>(command.Number(0))) {
    case DebugDeed::ResetArts:
      for (Side& each : battle.sides) {
        each.art = {.guildDataId = each.Id()};
        each.usedArtUniqueIds.clear();
        each.eternalArts.clear();
        for (Fighter& fighter : each.members) fighter.hasSummoned = false;
      }
      break;
    case DebugDeed::KillSelf: Fell(battle, member); break;
    case DebugDeed::KillOwnFront: FellAll(battle, side, true); break;
    case DebugDeed::KillEnemyFront: FellAll(battle, foes, true); break;
    case DebugDeed::KillOwnGuild: FellAll(battle, side, false); break;
    case DebugDeed::ReviveOwnFront:
      for (Fighter& each : side.members)
        if (each.IsFront()) each.hp = each.maxHp;
      break;
    case DebugDeed::SetTinyHp:
      // A value other than zero means the foes here, while for RaiseGodCount it means the own
      // side. The minimum leaves the fallen at zero.
      for (Fighter& each : (value ? foes : side).members) each.hp = std::min(each.hp, 1);
      break;
    case DebugDeed::ShortenSiege:
      if (battle.IsSiege()) battle.siege.endTime = battle.now.AddSeconds(1);
      break;
    case DebugDeed::DamageShip: battle.siege.hp = std::min(battle.siege.hp, 1); break;
    case DebugDeed::EmptySp: member.gvgSp = 0; break;
    case DebugDeed::FillSp: member.gvgSp = member.gvgSpMax; break;
    case DebugDeed::CallGod: CallGod(battle); break;
    case DebugDeed::RaiseGodCount: (value ? side : foes).godCount += std::clamp(command.Number(2), 0, 100); break;
    case DebugDeed::AllowNotification: side.isCalled = false; break;
    case DebugDeed::SetAllAuto:
      for (Side& each : battle.sides)
        for (Fighter& fighter : each.members) {
          fighter.aiModeStatus = value;
          fighter.isAi = fighter.IsLed();
          if (!fighter.IsLed()) EndComputersHunt(battle, fighter);
        }
  }
  return 0;
}

int Do(const Order& order) {
  switch (order.command.type) {
    case CommandType::Join: return Join(order);
    case CommandType::Part: return Part(order);
    case CommandType::SetAuto: return SetAuto(order);
    case CommandType::Attack: return Attack(order);
    case CommandType::AttackShip: return AttackShip(order);
    case CommandType::PlayCard: return PlayCard(order);
    case CommandType::Revive: return ReviveSelf(order);
    case CommandType::ReviveGuild: return ReviveGuild(order);
    case CommandType::SwapRows: return SwapRows(order);
    case CommandType::ChangeDeck: return ChangeDeck(order);
    case CommandType::Summon: return SummonArt(order);
    case CommandType::ReloadDeck: return ReloadDeck(order);
    case CommandType::OpenWave: return OpenWave(order);
    case CommandType::EndHunt: return EndHunt(order);
    case CommandType::CallGuild: return CallGuild(order);
    case CommandType::Debug: return Debug(order);
    case CommandType::Equip: return BringGear(order);
    // The newcomer was seated in CarryOut before the handler is chosen, so nothing is left to do.
    case CommandType::Enlist:
    case CommandType::Ask: return 0;  // the situation follows
  }
  return 0;
}

}  // namespace

// What was due before the command happens first, so it meets the battle as it stands at that
// moment.
int CarryOut(Battle& battle, const BattleCommand& command, const Hearers& hearers) {
  PassTo(battle, command.time, hearers);
  // Comes before the search, so that a newcomer can be the one who sends this very command.
  if (command.newcomer) Enlist(battle, *command.newcomer);
  Fighter* member = battle.Find(command.userId);
  RequireInBattle(member, "You are not in this battle.");
  // A command with an earlier time does not turn the clock back.
  battle.now = std::max(battle.now, command.time);
  const int answer = Do({battle, *member, command, hearers});
  // Clients take the price of new cards off what they have been told, so that waits for the next second.
  if (hearers.onSituation && command.type != CommandType::ReloadDeck) hearers.onSituation(TakeSituation(battle));
  return answer;
}

}  // namespace Standin::GuildBattle
