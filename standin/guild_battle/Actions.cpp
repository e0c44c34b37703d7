/*
 * Carries out what members, arts and gods do in a battle, changing the fighters, the sides and the
 * siege directly. A member's act builds an Action, pays with Spend, gathers its effects and score,
 * mostly through Apply and one of Hurt, Heal and Affect, and ends in Finish, which books the
 * score, grows the combo, writes the log and hands out the answer. Arts run on their own clock
 * instead: Summon sets the times and AdvanceArt strikes, repeats and ends. Refusals have to come
 * before the first change, because nothing here is rolled back. Chance comes from battle.Roll, so
 * the number and order of rolls decide every later result of a replay.
 */
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/SkillMstRecords.h"
#include "standin/guild/GuildBattleResults.h"
#include "standin/guild_battle/Battle.h"
#include "standin/server/ApiError.h"

namespace Standin::GuildBattle {
namespace {

using namespace Varek::Data::Mst;
using Targets = std::vector<Fighter*>;

// One action under way, and what it has done so far.
struct Action {
  // The initialisers below run in the order of declaration: own needs battle and actor, and foes
  // needs own, so these can't be reordered freely.
  Battle& battle;
  Fighter& actor;
  ActionType type;
  const BattleCard* card = nullptr;
  int usedSp = 0;
  double bonus = 1;        // of damage, healing and other effects
  int autoSkillMstId = 0;  // that has come to help
  Side& own = battle.SideOf(actor.guildDataId);
  Side& foes = battle.FoesOf(own);
  // Building an Action already uses up a history id, so whatever may still refuse has to be
  // checked before one is built.
  int gvgHistoryId = ++battle.lastHistoryId;
  GvgBattleUserActRes done{};
  int64_t score = 0;
  int valueOfDeed = 0;  // of the latest, for all whom it has reached

  CardDeeds& Deeds() const;
  void Count(GuildDeed deed, int value, bool isKill = false, bool isNewDeed = true);
  GvgBattleUserActInfluenceData Describe() const;  // what each of its effects says
  GvgBattleUserActInfluenceData& Tell(int receivedUserId, ActionFlag flag, int value, AttackMeansType means);
};

// Finds the actor's tally for this card, or opens one; acts without a card share the entry with id
// 0. The reference points into a vector and holds only until another entry is added.
CardDeeds& Action::Deeds() const {
  auto& cards = actor.deeds.cards;
  const int cardMstId = card ? card->cardMstId : 0;
  const auto found = std::ranges::find(cards, cardMstId, &CardDeeds::cardMstId);
  if (found != cards.end()) return *found;
  return cards.emplace_back(CardDeeds{cardMstId, card ? card->cardDetailType : 0, card ? card->skillLevel : 0});
}

// With isNewDeed the running value starts afresh, otherwise it grows. A skill that hits two foes
// for 300 and 200 passes on 300 with a sum of 300, then 200 with a sum of 500.
void Action::Count(GuildDeed deed, int value, bool isKill, bool isNewDeed) {
  valueOfDeed = isNewDeed ? value : valueOfDeed + value;
  DeedTally& tally = Deeds().deeds[deed];
  tally.Add({value, isNewDeed, valueOfDeed, isKill, 1});
}

GvgBattleUserActInfluenceData Action::Describe() const {
  return {.gvgHistoryId = gvgHistoryId,
          .actionUserId = actor.userId,
          .actionType = static_cast<int>(type),
          .cardMstId = card ? card->cardMstId : 0,
          .usedSp = usedSp,
          .skillMstId = card ? card->skillMstId : 0,
          .attribute = card ? card->attribute : 0};
}

// Starts from Describe and adds the receiver. The returned reference is into a growing vector, so
// finish with it before the next Tell.
GvgBattleUserActInfluenceData& Action::Tell(int receivedUserId, ActionFlag flag, int value, AttackMeansType means) {
  auto& told = done.influence.emplace_back(Describe());
  told.receivedUserId = receivedUserId;
  told.attackType = static_cast<int>(means);
  told.actionFlag = static_cast<int>(flag);
  told.actionValue = value;
  return told;
}

double LuckIn(Battle& battle) {
  return Luck([&](int below) { return battle.Roll(below); });
}

// The start belongs to the art's time and the end doesn't. Null stands for no art, one still being
// prepared, one that is over, or one the master data doesn't know.
const ArtMstRecord* RunningArt(const Battle& battle, const Side& side) {
  const bool lasts = side.art.artMstId && battle.now >= side.art.startTime && battle.now < side.art.endTime;
  return lasts ? battle.master.Find(&ArtMstRecord::artMstId, side.art.artMstId) : nullptr;
}

// As the card shows it.
bool IsBoosted(const Battle& battle, const Side& side, int skillMstId) {
  enum { Losing = 1, WithArt = 3, AtTime = 4 };
  const auto* skill = battle.master.Find(&SkillMstRecord::skillMstId, skillMstId);
  if (!skill) return false;
  const int first = skill->skillEffectParam1, second = skill->skillEffectParam2;
  const int elapsed = battle.start.SecondsTo(battle.now);
  const auto* art = RunningArt(battle, side);
  switch (skill->skillEffectType) {
    // The index is 1 when side is the first one and 0 otherwise, so it picks the opponent. This
    // compares addresses: side must be the battle's own object, not a copy. A tie isn't losing.
    case Losing: return side.score < battle.sides[&side == &battle.sides[0]].score;
    case WithArt: return art && (art->artUniqueId == first || art->artUniqueId == second);
    // Both bounds count, in whole seconds since the battle's start.
    case AtTime: return first <= elapsed && elapsed <= second;
    default: return false;
  }
}

// The god listens to these kinds of weapons.
bool IsOfGod(const Battle& battle, const BattleCard& card) {
  const auto* method =
      battle.master.Find(&UltimateArtMethodMstRecord::ultimateArtMethodMstId, battle.god.ultimateArtMethodMstId);
  return method &&
         std::ranges::count(std::array{method->element1, method->element2, method->element3, method->element4},
                            card.cardDetailType);
}

// Multiplies the bonuses that hold at this moment. The combo adds 0.0008 per hit up to 501 hits:
// 100 hits give 1.08, and the most is about 1.4. As Finish grows the combo only afterwards, an act
// profits from the hits before it, not from its own.
double BonusOf(const Action& action) {
  const Battle& battle = action.battle;
  const Side& own = action.own;
  double bonus = action.bonus * (1 + rules.perComboHit * std::min(own.comboCount, rules.maxComboBonusHits));
  if (battle.now < own.combo48EndTime) bonus *= 1 + rules.combo48Percent / 100.0;
  if (own.counter.startTime < battle.now && battle.now < own.counter.endTime)
    bonus *= 1 + rules.perCounterLevel * own.counter.level;
  // What follows depends on a card's level, skill or kind, so plain attacks, ship attacks and arts
  // stop here.
  if (!action.card) return bonus;
  bonus *= SkillFactor(action.card->skillLevel);
  if (IsBoosted(battle, own, action.card->skillMstId)) bonus *= rules.boost;
  if (battle.god.Status() == GvgBattleUltimateArtStatusType::InTime && battle.god.winGuildDataId == own.Id() &&
      IsOfGod(battle, *action.card))
    bonus *= rules.godFactor;
  return bonus;
}

// Points are given for the whole blow, even beyond the HP that were left: 200 damage to a target
// with 50 HP scores 200, and 300 more for the kill. The target must still stand, or it would fall
// and be paid for twice; Apply sees to that.
void Wound(Action& action, Fighter& target, int damage, GvgBattleUserActInfluenceData& told) {
  target.hp = std::max(0, target.hp - damage);
  action.score += damage;
  if (target.hp > 0) return;
  told.killed = 1;
  action.score += rules.pointsPerKill;
  Fell(action.battle, target);
}

// Whoever stands alone against five would bear what strikes five elsewhere.
double ShareOfBlows(const Action& action) {
  // Counts members whether they stand or not, at most five a side. Five against one gives 1/5, so
  // each blow does a fifth; one against five is capped at 1.
  const auto frontOf = [](const Side& side) { return std::min<double>(rules.frontRow, std::ssize(side.members)); };
  return std::min(1.0, frontOf(action.foes) / frontOf(action.own));
}

// False: a miss.
bool Hurt(Action& action, Fighter& target, int attackType, double power, bool isNewDeed) {
  Battle& battle = action.battle;
  const auto means = MeansOf(action.actor, attackType);
  // The roll is made for cards too, though none is below 0 and they can't miss here. Skipping it
  // would shift all later rolls and change how the battle goes on.
  if (battle.Roll(100) < (action.card ? 0 : rules.missPercent)) {
    action.Tell(target.userId, ActionFlag::Miss, 0, means);
    return false;
  }
  const double damage = DamageOf(action.actor, target, means, action.actor.attackWorth, target.defenceWorth) *
                        rules.damage * power / 100 * BonusOf(action) * LuckIn(battle);
  // Rounding down could leave nothing, so a hit does at least 1.
  const int value = std::max(1, static_cast<int>(damage * ShareOfBlows(action)));
  auto& told = action.Tell(target.userId, ActionFlag::Damage, value, means);
  // Wound comes before Count because it sets told.killed, which the tally takes over.
  Wound(action, target, value, told);
  action.Count(GuildDeed::Damage, value, told.killed, isNewDeed);
  return true;
}

// Told and tallied is the full healing, but points come only from HP really gained, one for every
// 3. At 900 of 1,000 HP, a healing of 400 is shown as 400, yet adds 100 HP and 33 points.
void Heal(Action& action, Fighter& target, double power, bool isNewDeed) {
  const double healing = HealingOf(action.actor) * action.actor.defenceWorth * rules.healing * power / 100 *
                         BonusOf(action) * LuckIn(action.battle);
  const int value = std::max(1, static_cast<int>(healing));
  const int before = target.hp;
  target.hp = std::min(target.hp + value, target.maxHp);
  action.score += (target.hp - before) / rules.healedHpPerPoint;
  action.Tell(target.userId, ActionFlag::Recovery, value, AttackMeansType::None);
  action.Count(GuildDeed::Recovery, value, false, isNewDeed);
}

// Value and level refer to the fighter's own fields, so an Effect mustn't outlive its fighter.
struct Effect {
  int& value;
  int& level;
  GuildDeed buff, debuff;
};
// Picks the pair of fields that a flag changes, and the deeds under which a rise and a fall are
// tallied.
Effect EffectOf(Fighter& target, ActionFlag flag) {
  using enum GuildDeed;
  switch (flag) {
    case ActionFlag::AttackBuff: return {target.attackEffect, target.attackEffectLevel, AttackBuff, AttackDebuff};
    case ActionFlag::DefenceBuff: return {target.defenceEffect, target.defenceEffectLevel, DefenceBuff, DefenceDebuff};
    case ActionFlag::MagicAttackBuff:
      return {target.magicAttackEffect, target.magicAttackEffectLevel, MagicAttackBuff, MagicAttackDebuff};
    case ActionFlag::MagicDefenceBuff:
      return {target.magicDefenceEffect, target.magicDefenceEffectLevel, MagicDefenceBuff, MagicDefenceDebuff};
    // These flags have no such pair and end in the throw. Apply has to handle damage, healing and
    // SP itself before it comes to Affect.
    case ActionFlag::Damage:
    case ActionFlag::Recovery:
    case ActionFlag::AllBuff:
    case ActionFlag::SpRecovery:
    case ActionFlag::Revival:
    case ActionFlag::Miss:
    case ActionFlag::FourConsecutiveHits:
    case ActionFlag::None: break;
  }
  throw std::logic_error("This skill raises nothing");
}

// Keeps the value within the highest level on both sides of zero, then derives the level, which
// rounds away from zero: with 50 to a level, 51 is level 2 and -51 is level -2. Value and level
// have to change together.
void Change(const Effect& effect, int by) {
  const int most = strengths.maxBuffLevel * rules.perBuffLevel;
  effect.value = std::clamp(effect.value + by, -most, most);
  effect.level = LevelOfEffect(effect.value);
}

// Negative levels lower the value and count as a debuff. Only the auto skill's bonus enlarges the
// change, not combo or counter. With a bonus of 1.2, 2 levels add 120 to the value, while 2 is
// what gets told and 40 points are scored, even if the value was at its limit.
void Affect(Action& action, Fighter& target, ActionFlag flag, int levels, bool isNewDeed) {
  const Effect effect = EffectOf(target, flag);
  Change(effect, static_cast<int>(levels * rules.perBuffLevel * action.bonus));
  action.score += rules.pointsPerBuff * std::abs(levels);
  action.Tell(target.userId, flag, levels, AttackMeansType::None);
  action.Count(levels > 0 ? effect.buff : effect.debuff, std::abs(levels), false, isNewDeed);
}

// One deed, however many it reaches.
void Apply(Action& action, const Targets& targets, const SkillEffectMstRecord& effect, double power) {
  // Stays true until somebody is really reached, so a miss or a fallen target at the head of the
  // list doesn't use up the start of the deed.
  bool isNewDeed = true;
  for (Fighter* target : targets) {
    // An earlier effect of the same skill may have felled a target that is still on the list.
    if (target->hp <= 0) continue;
    if (effect.Flag() == ActionFlag::Damage) {
      if (!Hurt(action, *target, effect.attackType, power, isNewDeed)) continue;
    } else if (effect.Flag() == ActionFlag::Recovery) {
      Heal(action, *target, power, isNewDeed);
    } else if (effect.Flag() == ActionFlag::SpRecovery) {
      // SP handed out are capped at the member's maximum and bring no points, no tally and no
      // entry in the answer.
      target->gvgSp = std::min(target->gvgSp + static_cast<int>(power), target->gvgSpMax);
    } else {
      const int skillLevel = action.card ? action.card->skillLevel : 1;
      Affect(action, *target, effect.Flag(), BuffLevels(static_cast<int>(power), skillLevel), isNewDeed);
    }
    isNewDeed = false;
  }
}

// The chosen one comes first, and the others are drawn. Only who stands in front can be reached.
Targets ChooseTargets(Action& action, const SkillEffectMstRecord& effect) {
  // The actor is returned without a look at HP or row.
  if (effect.target == "self") return {&action.actor};
  const bool isForFoes = effect.target == "foes";
  Battle& battle = action.battle;
  Targets targets;
  // Arts are the exception to the front row rule: they reach the back row as well, but not the
  // fallen.
  for (Fighter& each : (isForFoes ? action.foes : action.own).members)
    if (each.hp > 0 && (each.IsFront() || action.type == ActionType::Art)) targets.push_back(&each);
  // A count of 0 means everybody eligible. Leaving here also saves the rolls of the shuffle.
  if (effect.targetCount == 0 || targets.empty()) return targets;
  // Shuffles from the end, with one roll for each place but the first, so each order is equally
  // likely if the dice are even.
  for (int left = static_cast<int>(targets.size()); left > 1; left--)
    std::swap(targets[left - 1], targets[battle.Roll(left)]);
  // Healing goes to those with the smallest share of HP first. The sort is stable, so equals keep
  // their drawn order.
  if (effect.Flag() == ActionFlag::Recovery)
    std::ranges::stable_sort(targets, {}, [](const Fighter* each) { return 1.0 * each->hp / each->maxHp; });
  const int rank = isForFoes ? action.actor.enemyTargetMemberRank : action.actor.ownTargetMemberRank;
  // Runs last, so that the member's chosen target comes before even the most wounded, while the
  // others keep their order.
  std::ranges::stable_partition(targets, [&](const Fighter* each) { return each->memberRank == rank; });
  // With a targetCount of 2 and a maybeMore of 1, the roll gives 2 or 3 targets, though no more
  // than there are.
  targets.resize(std::min<size_t>(targets.size(), effect.targetCount + battle.Roll(effect.maybeMore + 1)));
  return targets;
}

// What the skill does, in the words of AutoSkillMst.
bool Helps(const Battle& battle, const AutoSkillMstRecord& help, int skillMstId) {
  // One matching effect is enough, so a skill that both hurts and weakens can be helped in either
  // way.
  return std::ranges::any_of(battle.master.All<SkillEffectMstRecord>(), [&](const SkillEffectMstRecord& effect) {
    if (!std::ranges::count(effect.skillMstIds, skillMstId)) return false;
    const bool hurts = effect.Flag() == ActionFlag::Damage, heals = effect.Flag() == ActionFlag::Recovery;
    if (help.helps == "damage") return hurts;
    if (help.helps == "magic") return hurts && effect.attackType == static_cast<int>(AttackMeansType::Magic);
    if (help.helps == "healing") return heals;
    // Support means neither damage nor healing and not aimed at foes. Any word not tested above is
    // taken as hindrance, which wants foes as the target.
    return !hurts && !heals && (help.helps == "support") == (effect.target != "foes");
  });
}

// False: the skill misses.
bool CallAutoSkill(Action& action) {
  // Needs an action with a card, whose SP have already been spent. The first table row that lists
  // the auto skill and suits the card's skill decides alone.
  const int id = action.card->autoSkillMstId;
  for (const auto& help : action.battle.master.All<AutoSkillMstRecord>()) {
    const auto found = std::ranges::find(help.skillMstIds, id);
    if (found == help.skillMstIds.end() || !Helps(action.battle, help, action.card->skillMstId)) continue;
    // Above 30 percent HP such a help stays away, and with it the risk of a miss; no roll is made.
    if (help.needsLowHp && action.actor.hp * 100 > action.actor.maxHp * rules.lowHpPercent) return true;
    const int roll = action.battle.Roll(100);
    // One roll decides both. With a chance of 60 and a miss of 10, rolls 0 to 59 help, 60 to 89
    // change nothing and 90 to 99 miss. Where the ranges overlap, the miss wins.
    if (roll >= 100 - help.missPercent) return false;
    if (roll >= help.chancePercent) return true;
    action.autoSkillMstId = id;
    // percents runs parallel to skillMstIds, so the position found there picks the number; a list
    // that is too short makes at() throw.
    const int percent = help.percents.at(found - help.skillMstIds.begin());
    action.bonus *= 1 + percent * SkillFactor(action.card->autoSkillLevel) / 100;
    // Only gives back what Spend took before. Done earlier, the cap would swallow the SP of a
    // member who is full.
    if (help.givesSpBack) action.actor.gvgSp = std::min(action.actor.gvgSp + action.usedSp, action.actor.gvgSpMax);
    return true;
  }
  return true;
}

void CountTowardsGod(Action& action) {
  Battle& battle = action.battle;
  // Cards count only while the god is being called, and only those of its kinds. Clients are shown
  // the higher of both sides' counts.
  if (battle.god.Status() != GvgBattleUltimateArtStatusType::PrePare || !IsOfGod(battle, *action.card)) return;
  action.own.godCount++;
  battle.god.artCount = std::max(battle.sides[0].godCount, battle.sides[1].godCount);
}

// A combo grows with each action of another member.
void GrowCombo(Action& action) {
  Side& own = action.own;
  // exchange notes the actor and yields the one before. Acts by A, A and B make a combo of 2: the
  // second of A neither adds to it nor breaks it.
  if (std::exchange(own.comboUserId, action.actor.userId) == action.actor.userId) return;
  own.comboCount++;
  own.bestCombo = std::max(own.bestCombo, own.comboCount);
  action.actor.deeds.comboCount = std::max(action.actor.deeds.comboCount, own.comboCount);
  // Hits 48, 96 and so on open the bonus; the same constant is also its length in seconds.
  if (own.comboCount % rules.combo48 == 0) own.combo48EndTime = action.battle.now.AddSeconds(rules.combo48);
}

// An act without points, such as a miss or a revival, leaves the combo alone but is still logged.
// The answer is moved out, so the action is used up afterwards.
GvgBattleUserActRes Finish(Action& action) {
  if (action.score > 0) {
    GrowCombo(action);
    action.own.score += action.score;
    action.actor.deeds.guildPoint += action.score;
    action.Count(GuildDeed::GuildPoint, static_cast<int>(action.score));
  }
  Note(action.battle, action.Describe(), action.done.influence,
       static_cast<int>(action.battle.Shown(action.own, action.score)), action.own.comboCount, action.autoSkillMstId);
  return std::move(action.done);
}

// Takes the battle's latest history id, so call it only after the event has raised that id, as a
// new Action does or Summon does by hand.
GvgBattleArtInfluenceData InfluenceOf(const Battle& battle, const GvgBattleArtRecord& art, ArtActionFlag phase) {
  return {.artMstId = art.artMstId,
          .guildDataId = art.guildDataId,
          .artActionFlag = static_cast<int>(phase),
          .name = art.name,
          .startTime = art.startTime,
          .endTime = art.endTime,
          .gvgHistoryId = battle.lastHistoryId,
          .actionUserId = art.initiator,
          .actionFlag = static_cast<int>(ActionFlag::None)};
}

// Arts without a row get an empty rule whose zeros switch each extra off, so callers needn't
// check.
const GuildArtMstRecord& RuleOf(const Battle& battle, int artMstId) {
  static const GuildArtMstRecord none;
  const auto* rule = battle.master.Find(&GuildArtMstRecord::artMstId, artMstId);
  return rule ? *rule : none;
}

// Every effect picks its own targets. Finish isn't used: points go straight to guild and summoner,
// the combo doesn't grow, and the hits are passed on as art influence for the next situation.
void StrikeWithArt(Battle& battle, Side& side, Fighter& summoner) {
  Action action{battle, summoner, ActionType::Art};
  ForEachEffect(
      battle.master, &SkillEffectMstRecord::artMstIds, side.art.artMstId,
      [&](const auto& effect, int power, bool) { Apply(action, ChooseTargets(action, effect), effect, power); });
  for (const auto& hit : action.done.influence) {
    auto& told = battle.arts.artInfluence.emplace_back(InfluenceOf(battle, side.art, ArtActionFlag::Execute));
    told.receivedUserId = hit.receivedUserId;
    told.receivedGuildDataId = battle.Find(hit.receivedUserId)->guildDataId;
    told.actionFlag = hit.actionFlag;
    told.actionValue = hit.actionValue;
  }
  side.score += action.score;
  summoner.deeds.guildPoint += action.score;
}

// Called once, after an art's first strike: a lasting art is kept until the battle ends, and the
// other guild's art may be cut short.
void LeaveTrace(Battle& battle, Side& side) {
  const auto& art = *battle.master.Find(&ArtMstRecord::artMstId, side.art.artMstId);
  if (art.eternalArtType) side.eternalArts.push_back({art.artMstId, 1, battle.start.endTime});
  GvgBattleArtRecord& other = battle.FoesOf(side).art;
  const int seconds = RuleOf(battle, art.artMstId).enemyArtSeconds;
  // The latest of three times wins. If the other art is to begin in 20 seconds and last 30, a cut
  // of 60 would end it 10 seconds ago; it now ends as it begins, and AdvanceArt still lets it
  // strike once.
  if (seconds && other.artMstId && battle.now < other.endTime)  // a lasting one strikes as it ends
    other.endTime = std::max({battle.now.AddSeconds(1), other.startTime, other.endTime.AddSeconds(-seconds)});
}

}  // namespace

void RequireInBattle(bool holds, const char* reason) {
  if (!holds) throw ApiError(commandRefused, reason);
}

// Spend doesn't refuse anybody who has too few SP, it just stops at 0, so this check has to come
// first.
void RequireReady(const Battle& battle, const Fighter& member, int sp) {
  RequireInBattle(!battle.IsEve() && !battle.IsOver(), "Nobody fights just now.");
  RequireInBattle(member.hp > 0, "You have fallen.");
  RequireInBattle(battle.now >= member.readyAt, "It is too early for that.");
  RequireInBattle(member.gvgSp >= sp, "Not enough SP.");
}

// Experience is the difference of two rounded totals, so remainders aren't lost. If a point took
// 10 SP, spending 7 and then 5 would give 0 and then 1.
void Spend(Battle& battle, Fighter& member, int sp) {
  member.gvgSp = std::max(0, member.gvgSp - sp);
  const int expBefore = member.deeds.usedSp / spPerJobExp;
  member.deeds.usedSp += sp;
  member.deeds.jobExp[member.jobMstId] += member.deeds.usedSp / spPerJobExp - expBefore;
  member.nextAction = battle.now.AddSeconds(RestOf(battle, battle.SideOf(member.guildDataId)));
}

int CostOf(const Battle& battle, const Side& side, const BattleCard& card) {
  // The running art, or null, goes into the price, so the same card can cost differently from one
  // moment to the next.
  return Standin::CostOf(card, RunningArt(battle, side));
}

// A front row that has fallen can neither be hit nor helped until its siege begins.
bool Reaches(Battle& battle, const Fighter& member, int skillMstId) {
  const Side& own = battle.SideOf(member.guildDataId);
  // Stays false for a skill without effects, which is therefore refused.
  bool reaches = false;
  ForEachEffect(battle.master, &SkillEffectMstRecord::skillMstIds, skillMstId, [&](const auto& effect, int, bool) {
    const Side& side = effect.target == "foes" ? battle.FoesOf(own) : own;
    reaches = reaches || effect.target == "self" || side.AnyStandsInFront();
  });
  return reaches;
}

GvgBattleUserActRes Strike(Battle& battle, Fighter& member, const std::vector<int>& enemyRanks) {
  RequireInBattle(battle.FoesOf(battle.SideOf(member.guildDataId)).AnyStandsInFront(), "Nobody is left to fight.");
  Action action{battle, member, ActionType::NormalAttack};
  // The price follows the number of ranks asked for, not of those still standing: 10 SP for
  // several, 5 for one or none.
  action.usedSp = enemyRanks.size() > 1 ? rules.chainSp : rules.attackSp;
  Targets targets;
  for (const int rank : enemyRanks)
    if (Fighter* enemy = action.foes.AtRank(rank); enemy && enemy->hp > 0 && enemy->IsFront())
      if (!std::ranges::count(targets, enemy)) targets.push_back(enemy);
  // With nobody left of those named, the blow goes to the member's earlier target if that one can
  // be reached, else to one drawn.
  if (targets.empty()) targets = ChooseTargets(action, {.target = "foes", .targetCount = 1});
  Spend(battle, member, action.usedSp);
  if (!targets.empty()) member.enemyTargetMemberRank = targets.front()->memberRank;
  // Each further enemy weakens the blow for all: 100 for one, about 74 for two, about 59 for
  // three.
  const double power = 100 / (1 + rules.perChainedEnemy * (std::ssize(targets) - 1));
  Apply(action, targets, {.actionFlag = static_cast<int>(ActionFlag::Damage)}, power);
  return Finish(action);
}

GvgBattleUserActRes StrikeShip(Battle& battle, Fighter& member) {
  Action action{battle, member, ActionType::GuildShip};
  action.usedSp = rules.attackSp;
  Spend(battle, member, action.usedSp);
  const auto means = MeansOf(member, 0);
  // The hull is a stand-alone fighter with nothing but defence, so that the usual damage formula
  // can be used.
  const Fighter hull{{.defence = 800, .magicDefence = 800}};
  const int damage = std::max(1, static_cast<int>(DamageOf(member, hull, means, member.attackWorth) * rules.shipDamage *
                                                  BonusOf(action) * LuckIn(battle)));
  // During the first 20 seconds the ship keeps at least 1 HP, so that clients have time to show
  // the siege.
  const bool maySink = battle.now >= battle.siege.startTime.AddSeconds(rules.leastSiege);
  battle.siege.hp = std::max(maySink ? 0 : 1, battle.siege.hp - damage);
  const bool isSunk = battle.siege.hp == 0;
  action.Tell(0, ActionFlag::Damage, damage, means).killed = isSunk;
  action.Count(GuildDeed::Siege, damage, isSunk);
  action.score = damage + (isSunk ? rules.pointsPerShip : 0);
  // isSunk and the score are fixed before this, as EndSiege may change the siege they come from.
  if (isSunk) EndSiege(battle, true);
  return Finish(action);
}

GvgBattleUserActRes Play(Battle& battle, Fighter& member, BattleCard& card) {
  RequireInBattle(Reaches(battle, member, card.skillMstId), "The skill reaches nobody now.");
  // UseCard may change the card in the hand, while the action still needs its skill and levels; so
  // it points to this copy, which has to outlive it.
  const BattleCard played = card;
  Action action{battle, member, ActionType::Skill, &played};
  action.usedSp = CostOf(battle, action.own, card);
  Spend(battle, member, action.usedSp);
  UseCard(member.cards, card);
  // Comes before the auto skill's roll, so a card that misses counts for the god all the same.
  CountTowardsGod(action);
  // A failed skill has still cost its card and SP. One foe is picked to show the miss on, whatever
  // the skill was meant to do.
  if (!CallAutoSkill(action)) {
    for (Fighter* target : ChooseTargets(action, {.target = "foes", .targetCount = 1}))
      action.Tell(target->userId, ActionFlag::Miss, 0, MeansOf(member, 0));
    return Finish(action);
  }
  // Kept outside the lambda, so that an effect marked as hitting the same gets the targets of the
  // one before.
  Targets targets;
  ForEachEffect(battle.master, &SkillEffectMstRecord::skillMstIds, played.skillMstId,
                [&](const auto& effect, int power, bool hitsTheSame) {
                  if (!hitsTheSame) targets = ChooseTargets(action, effect);
                  Apply(action, targets, effect, power);
                });
  return Finish(action);
}

// Takes the list as it is, without checking that its members have fallen. It adds no score, so
// Finish gives neither points nor combo.
GvgBattleUserActRes Revive(Battle& battle, Fighter& member, const std::vector<Fighter*>& fallen) {
  Action action{battle, member, ActionType::Default};
  action.usedSp = rules.revivalSp;
  Spend(battle, member, action.usedSp);
  for (Fighter* each : fallen) {
    // 60 percent of the maximum, but at least 1, as 0 would leave the member fallen.
    each->hp = std::max(1, each->maxHp * rules.revivedPercent / 100);
    each->nextAction = battle.now.AddSeconds(RestOf(battle, action.own));
    action.Tell(each->userId, ActionFlag::Recovery, each->hp, AttackMeansType::None);
  }
  return Finish(action);
}

GvgBattleUserActRes ReviveGuild(Battle& battle, Fighter& member) {
  std::vector<Fighter*> fallen;
  for (Fighter& each : battle.SideOf(member.guildDataId).members)
    if (each.hp <= 0) fallen.push_back(&each);
  GvgBattleSiegeValue& ship = battle.siege;
  RequireInBattle(!fallen.empty() || ship.hp < ship.maxHp, "Nobody has fallen.");
  // The key 0 puts the caller first and the others follow by rank; at most two are then revived.
  std::ranges::stable_sort(fallen, {}, [&](const Fighter* each) { return each == &member ? 0 : each->memberRank; });
  fallen.resize(std::min<size_t>(fallen.size(), 2));
  // Four percent of the full HP, up to the maximum: a ship of 10,000 gains 400.
  ship.hp = std::min(ship.maxHp, ship.hp + ship.maxHp * rules.repairPercent / 100);
  return Revive(battle, member, fallen);
}

// Sets the HP itself, so it also serves for felling somebody without a blow. Call it once for each
// fall: every call can lengthen the enemy's art.
void Fell(Battle& battle, Fighter& member) {
  member.hp = 0;
  member.fellAt = battle.now;
  // A wait left over from before the fall no longer holds after a revival.
  member.readyAt = {};
  member.attackEffect = member.magicAttackEffect = member.defenceEffect = member.magicDefenceEffect = 0;
  member.attackEffectLevel = member.magicAttackEffectLevel = member.defenceEffectLevel =
      member.magicDefenceEffectLevel = 0;
  Side& foes = battle.FoesOf(battle.SideOf(member.guildDataId));
  if (RunningArt(battle, foes))
    foes.art.endTime = foes.art.endTime.AddSeconds(RuleOf(battle, foes.art.artMstId).secondsPerKill);
}

void RequireSummons(Battle& battle, const Fighter& member, int artMstId) {
  const Side& side = battle.SideOf(member.guildDataId);
  const auto* art = battle.master.Find(&ArtMstRecord::artMstId, artMstId);
  RequireInBattle(!battle.IsEve() && !battle.IsOver(), "Nobody fights just now.");
  RequireInBattle(member.hp > 0, "You have fallen.");
  // Also guards the uses of art below, which would otherwise follow a null pointer.
  RequireInBattle(art && std::ranges::count(member.arts, artMstId, &BattleArt::artMstId), "You have no such art.");
  RequireInBattle(!member.hasSummoned, "You have summoned already.");
  // The art stays set from the call until AdvanceArt clears it, so its preparation blocks other
  // summons too.
  RequireInBattle(!side.art.artMstId, "Another summons is under way.");
  RequireInBattle(!std::ranges::count(side.usedArtUniqueIds, art->artUniqueId), "One of its kind has been summoned.");
  RequireInBattle(member.gvgSp >= art->sp, "Not enough SP.");
}

int LeadTimeOf(Battle& battle, const Side& side, const BattleArt& own, const ArtMstRecord& art) {
  // Reductions add up before they are applied: lasting arts of 20 and 15 leave 65 percent, so 40
  // seconds become 26. The sum can't push the time below 0.
  int percent = 100;
  for (const auto& eternal : side.eternalArts) percent -= RuleOf(battle, eternal.artMstId).sooner;
  return own.LeadTime(art.leadTime) * std::max(0, percent) / 100;
}

// Relies on RequireSummons having passed: both the art and the member's own entry for it are used
// without a check.
void Summon(Battle& battle, Fighter& member, int artMstId) {
  Side& side = battle.SideOf(member.guildDataId);
  const auto& art = *battle.master.Find(&ArtMstRecord::artMstId, artMstId);
  Spend(battle, member, art.sp);
  member.hasSummoned = true;
  side.usedArtUniqueIds.push_back(art.artUniqueId);
  const BattleArt& own = *std::ranges::find(member.arts, artMstId, &BattleArt::artMstId);
  const DateTime begin = WholeSecond(battle.now).AddSeconds(LeadTimeOf(battle, side, own, art));
  side.art = {side.Id(), artMstId, member.userId, art.name, begin, begin.AddSeconds(art.duration)};
  // Tells AdvanceArt that the first strike is still to come.
  side.hasArtStruck = false;
  // No Action is built here, so the id is raised by hand for InfluenceOf to take.
  battle.lastHistoryId++;
  battle.arts.artInfluence.push_back(InfluenceOf(battle, side.art, ArtActionFlag::Prepare));
  NoteArt(battle, side, "{0} calls {1}.");
}

// An art may end as it strikes.
void AdvanceArt(Battle& battle, Side& side) {
  // Does at most one thing per call: first strike, end, or repeated strike. The end is tested
  // before the repeat, so an art that strikes every 10 seconds and lasts 30 strikes at 0, 10 and
  // 20 and is gone at 30, if it is advanced every second.
  if (!side.art.artMstId || battle.now < side.art.startTime) return;
  const int every = RuleOf(battle, side.art.artMstId).everySeconds;
  if (!std::exchange(side.hasArtStruck, true)) {
    StrikeWithArt(battle, side, *side.Find(side.art.initiator));
    LeaveTrace(battle, side);
    side.nextArtEffect = battle.now.AddSeconds(every);
    NoteArt(battle, side, "{0} has brought {1}.");
  } else if (battle.now >= side.art.endTime) {
    side.art = {.guildDataId = side.Id()};
  } else if (every && battle.now >= side.nextArtEffect) {
    StrikeWithArt(battle, side, *side.Find(side.art.initiator));
    side.nextArtEffect = battle.now.AddSeconds(every);
  }
}

HeldEffects EffectsHeldOn(const Battle& battle, const Side& side) {
  HeldEffects held{};
  for (const Side& summoner : battle.sides) {
    const ArtMstRecord* art = RunningArt(battle, summoner);
    // Arts that strike again and again work through StrikeWithArt and hold nothing in between.
    if (!art || RuleOf(battle, art->artMstId).everySeconds) continue;
    ForEachEffect(
        battle.master, &SkillEffectMstRecord::artMstIds, art->artMstId,
        [&](const SkillEffectMstRecord& effect, int power, bool) {
          // An effect on foes counts for side when the other guild summoned it, any other effect
          // when side did so itself.
          const bool isForThem = (effect.target == "foes") == (&summoner != &side);
          // The four flags have to stay consecutive in the enum, since their distance from
          // AttackBuff is the index into held.
          if (isForThem && effect.Flag() >= ActionFlag::AttackBuff && effect.Flag() <= ActionFlag::MagicDefenceBuff)
            held.at(effect.actionFlag - static_cast<int>(ActionFlag::AttackBuff)) += power * rules.perBuffLevel;
        });
  }
  return held;
}

// It strikes the front row of the other guild, and leaves everybody standing.
void StrikeWithGod(Battle& battle) {
  Side& winner = battle.SideOf(battle.god.winGuildDataId);
  const auto* art = battle.master.Find(&ArtMstRecord::artMstId, battle.god.artMstId);
  // One id is shared by all the hits of this strike.
  battle.lastHistoryId++;
  NoteGod(battle, winner, ActionType::Ultimate, "{0} strikes for {1}.");
  for (Fighter& target : battle.FoesOf(winner).members) {
    if (target.hp <= 0 || !target.IsFront()) continue;
    // Leaves at least 1 HP: a target with 200 loses 199, and one with 1 loses nothing but is still
    // reported.
    const int damage = std::min(target.hp - 1, rules.godPower);
    target.hp -= damage;
    winner.score += damage;
    // Each member is credited an equal share, rounded down: 350 damage among 20 members gives 17
    // each, while the guild's score gets all 350.
    for (Fighter& each : winner.members) each.deeds.guildPoint += damage / std::ssize(winner.members);
    battle.godActs.ultimateArtInfluence.push_back(
        {.artMstId = battle.god.artMstId,
         .guildDataId = winner.Id(),
         .ultimateArtActionFlag = static_cast<int>(UltimateArtActionFlag::Execute),
         .name = art ? art->name : "",
         .startTime = battle.god.startTime,
         .endTime = battle.god.endTime,
         .gvgHistoryId = battle.lastHistoryId,
         .receivedUserId = target.userId,
         .receivedGuildDataId = target.guildDataId,
         .actionFlag = static_cast<int>(ActionFlag::Damage),
         .actionValue = damage});
  }
}

}  // namespace Standin::GuildBattle
