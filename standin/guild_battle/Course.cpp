/*
 * Moves a battle on, one whole second at a time. PassTo steps the clock and calls Advance, which
 * lets arts, effects, the god, the siege and the led members have their turn in a fixed order,
 * then hands a situation to whoever listens. Sieges and the god's phases are kept as state with
 * due times in the battle, and each step compares these with battle.now. So the code relies on no
 * second being skipped.
 */
#include "game/data/mst/SkillMstRecords.h"
#include "standin/guild_battle/Battle.h"

namespace Standin::GuildBattle {
namespace {

using enum GvgBattleUltimateArtStatusType;
using Varek::Data::Mst::UltimateArtMethodMstRecord;

// --- Sieges

// A front row that has fallen leaves its ship to the others. Were both to fall, the one that is ahead besieges.
void BeginSiegeWhenDue(Battle& battle) {
  if (battle.IsSiege() || battle.now < battle.fieldFrom.AddSeconds(rules.leastField)) return;
  Side& first = battle.sides[battle.sides[1].score > battle.sides[0].score];
  // The besieger needs somebody standing in its own front row, so a second in which nobody stands
  // begins no siege. IsSiege is asked again for each side, as the first may just have begun one.
  for (Side* side : {&first, &battle.FoesOf(first)})
    if (!battle.IsSiege() && side->AnyStandsInFront() && !battle.FoesOf(*side).AnyStandsInFront())
      BeginSiege(battle, *side);
}

// When nobody stands at all, each guild's front row gets up by itself.
void EndStalemate(Battle& battle) {
  if (battle.IsSiege() || battle.sides[0].AnyStandsInFront() || battle.sides[1].AnyStandsInFront()) return;
  // At least 1 HP, or rounding down could leave the weak lying: 3 maxHp at 30 percent would give
  // 0.
  for (Side& side : battle.sides)
    for (Fighter& member : side.members)
      if (member.IsFront()) member.hp = std::max(1, member.maxHp * rules.revivedPercent / 100);
}

// --- Gods

void EnterPhase(Battle& battle, GvgBattleUltimateArtStatusType status, int seconds) {
  battle.god.status = static_cast<int>(status);
  battle.nextGodPhase = battle.now.AddSeconds(seconds);
}

// Ends the call. The guild with the higher count wins, then the one with the higher score, and
// sides[0] if both are equal. If even the winner is below needCount, no god comes and the phase
// goes back to OutTime.
void DecideGod(Battle& battle) {
  const Side &a = battle.sides[0], &b = battle.sides[1];
  GvgBattleUltimateArtValue& god = battle.god;
  const Side& winner = a.godCount > b.godCount || (a.godCount == b.godCount && a.score >= b.score) ? a : b;
  // By these alone the result tells who was heard: of two that reach the number in one second, the other stays below.
  const auto countOf = [&](const Side& side) {
    // With a needCount of 30 and counts of 32 and 31, the winner is noted with 32 and the other
    // with 29.
    return &side == &winner ? side.godCount : std::min(side.godCount, god.needCount - 1);
  };
  for (auto& each : battle.gods) {
    if (each.artMstId != god.artMstId) continue;
    each.guildACount = countOf(a);
    each.guildBCount = countOf(b);
  }
  if (winner.godCount < god.needCount) return EnterPhase(battle, OutTime, 0);
  god.winGuildDataId = winner.Id();
  // The same moment at which AdvanceGod gets to InTime: WaitExec lasts for the movie and AttackEff
  // for godStrike. With 10 and 5 seconds, both come to 15 seconds from now.
  god.startTime = battle.now.AddSeconds(rules.movie + rules.godStrike);
  god.endTime = god.startTime.AddSeconds(rules.godLasts);
  EnterPhase(battle, WaitExec, rules.movie);
  // NoteGod takes lastHistoryId for its line, so the number has to be raised first.
  battle.lastHistoryId++;
  NoteGod(battle, winner, ActionType::PrepareUltimateArt, "{0} has heard {1}.");
}

// In a siege nobody plays cards, so the god waits for its end.
void HoldUpCall(Battle& battle) {
  GvgBattleUltimateArtValue& god = battle.god;
  // Advance comes once a second, so one second more each time keeps the time that is left as it
  // was.
  for (DateTime* time : {&battle.nextGodPhase, &god.startPrepareTime, &god.endPrepareTime}) *time = time->AddSeconds(1);
}

void AdvanceGod(Battle& battle) {
  const GvgBattleUltimateArtValue& god = battle.god;
  if (god.Status() == OutTime) {
    const double length = (battle.start.endTime - battle.start.startTime).TotalSeconds();
    const size_t next = battle.godsCalled;
    // godTimes are shares of the battle's length: in one of 1200 seconds, 0.25 calls the god after
    // 300.
    if (next < battle.gods.size() && battle.start.SecondsTo(battle.now) >= length * rules.godTimes.at(next))
      CallGod(battle);
    return;
  }
  // A count that is reached ends PrePare at once, before its time is up and even during a siege.
  const bool isReached =
      god.Status() == PrePare && std::max(battle.sides[0].godCount, battle.sides[1].godCount) >= god.needCount;
  const bool isCalled = god.Status() == PreEffect || god.Status() == PrePare;
  if (battle.IsSiege() && isCalled && !isReached) return HoldUpCall(battle);
  if (battle.now < battle.nextGodPhase && !isReached) return;
  switch (god.Status()) {
    case PreEffect: return EnterPhase(battle, PrePare, rules.call);
    case PrePare: return DecideGod(battle);
    case WaitExec: StrikeWithGod(battle); return EnterPhase(battle, AttackEff, rules.godStrike);
    case AttackEff: return EnterPhase(battle, InTime, rules.godLasts);
    case OutTime:
    case InTime: break;
  }
  EnterPhase(battle, OutTime, 0);
}

// --- Members

// What cards have changed fades to what arts hold. The fallen feel neither, but get up with the latter.
void Fade(Battle& battle) {
  for (Side& side : battle.sides) {
    const auto [attack, defence, magicAttack, magicDefence] = EffectsHeldOn(battle, side);
    for (Fighter& each : side.members) {
      const auto fade = [stands = each.hp > 0](int& value, int& level, int held) {
        // Moves by at most the fading and never past what is held. With a fading of 5, 50 goes to
        // 45 when 0 is held, but 47 stops at 46 when 46 is held.
        value = stands ? std::clamp(held, value - rules.fading, value + rules.fading) : held;
        level = stands ? LevelOfEffect(value) : 0;
      };
      fade(each.attackEffect, each.attackEffectLevel, attack);
      fade(each.defenceEffect, each.defenceEffectLevel, defence);
      fade(each.magicAttackEffect, each.magicAttackEffectLevel, magicAttack);
      fade(each.magicDefenceEffect, each.magicDefenceEffectLevel, magicDefence);
    }
  }
}

// The guilds take turns in being the first.
void LeadMembers(Battle& battle) {
  const bool isOdd = battle.start.SecondsTo(battle.now) % 2;
  for (Side* side : {&battle.sides[isOdd], &battle.sides[!isOdd]})
    for (Fighter& member : side->members)
      if (member.IsLed() && battle.now >= member.nextAction) Lead(battle, member);
}

// The god comes before the members, so that those who are led already rest in the second in which
// its strike begins. EndStalemate and BeginSiegeWhenDue come last, as they judge who still stands
// after all have acted.
void Advance(Battle& battle) {
  if (battle.IsEve()) return;
  if (battle.IsOver()) {
    battle.siege = {};
    return;
  }
  for (Side& side : battle.sides) AdvanceArt(battle, side);
  Fade(battle);
  AdvanceGod(battle);
  if (battle.IsSiege() && battle.now >= battle.siege.endTime) EndSiege(battle, false);
  if (!IsStruckByGod(battle)) LeadMembers(battle);
  EndStalemate(battle);
  BeginSiegeWhenDue(battle);
}

}  // namespace

void BeginSiege(Battle& battle, Side& besieger) {
  // RestOf gives the seconds between two acts of one member, so this is how many strokes the guild
  // makes in one computerInterval. With an interval of 20, 16 against 4 rest for 40 seconds and
  // make 8 strokes, which gives 8/15 of siegeHp; 15 against 15 make 15 and meet all of it.
  const Side& besieged = battle.FoesOf(besieger);
  // A small guild sinks a ship, too.
  const int64_t strokes = std::ssize(besieger.members) * rules.computerInterval / RestOf(battle, besieger);
  const int64_t hp = std::max<int64_t>(1, besieged.team.siegeHp * strokes / 15);
  battle.siege = {};
  battle.siege.guildDataId = besieger.Id();
  battle.siege.hp = battle.siege.maxHp = static_cast<int>(hp);
  battle.siege.startTime = battle.now;
  battle.siege.endTime = battle.now.AddSeconds(rules.siegeTime);
  // Everybody waits for 4 to 8 seconds, spread by rank so that they don't all act at once; rank 7
  // waits for 6. Who has to wait longer anyway still does.
  for (Side& side : battle.sides)
    for (Fighter& member : side.members)
      member.nextAction = std::max(member.nextAction, battle.now.AddSeconds(4 + member.memberRank % 5));
}

void EndSiege(Battle& battle, bool isSunk) {
  // Both sides are found by way of battle.siege, so this must come before it is cleared.
  Side& besieger = battle.SideOf(battle.siege.guildDataId);
  Side& besieged = battle.FoesOf(besieger);
  battle.siege = {};
  // From here BeginSiegeWhenDue counts leastField, which keeps the next siege from following at
  // once.
  battle.fieldFrom = battle.now;
  besieger.siegeWinCount += isSunk;
  besieged.comboCount = 0;
  besieged.counter.level = 1;
  besieged.counter.startTime = battle.now;
  besieged.counter.endTime = battle.now.AddSeconds(rules.counterTime);
  for (Fighter& member : besieged.members) {
    member.hp = member.maxHp;
    member.nextAction = std::max(member.nextAction, battle.now.AddSeconds(6 + member.memberRank % 5));
  }
}

void CallGod(Battle& battle) {
  if (battle.gods.empty()) return;
  const auto& chosen = battle.gods[battle.godsCalled++ % battle.gods.size()];
  const auto* method =
      battle.master.Find(&UltimateArtMethodMstRecord::ultimateArtMethodMstId, chosen.ultimateArtMethodMstId);
  battle.sides[0].godCount = battle.sides[1].godCount = 0;
  battle.god = {};
  battle.god.artMstId = chosen.artMstId;
  battle.god.ultimateArtMethodMstId = chosen.ultimateArtMethodMstId;
  // Never 0 for an unknown method: counts start at 0, and PrePare would end as reached without any
  // call.
  battle.god.needCount = method ? method->needCount : 1;
  battle.god.startPreEffectTime = battle.now;
  battle.god.startPrepareTime = battle.now.AddSeconds(rules.omen);
  battle.god.endPrepareTime = battle.god.startPrepareTime.AddSeconds(rules.call);
  EnterPhase(battle, PreEffect, rules.omen);
}

// From the decision until the strike is over; Advance leads no members meanwhile.
bool IsStruckByGod(const Battle& battle) { return battle.god.Status() == WaitExec || battle.god.Status() == AttackEff; }

void PassTo(Battle& battle, DateTime time, const Hearers& hearers) {
  const DateTime last = std::min(time, battle.start.endTime.AddSeconds(rules.afterglow));
  // Commands come between two whole seconds.
  for (DateTime next; (next = WholeSecond(battle.now.AddSeconds(1))) <= last;) {
    battle.now = next;
    Advance(battle);
    if (hearers.onSituation) {
      hearers.onSituation(TakeSituation(battle));
    } else {
      // Without a listener nobody takes these, and they would pile up from second to second.
      battle.computerActs = {};
      battle.arts = {};
      battle.godActs = {};
    }
  }
}

}  // namespace Standin::GuildBattle
