/*
 * Carries out what fighters do in a quest battle, and records it for the clients. Attack and
 * PlayCard test a player's command and pass it to Strike and Play, which LeadMember uses as well
 * for members led by the computer. These build an Action, choose targets and send each effect
 * through Apply, which changes the target and adds one entry to the action's influence; Wound
 * deals with lost hp, new forms and falls. Players get the result returned, while Tell puts
 * computer-led acts into the moment's systemAiAct. Arts and lethal arts take the same path but
 * fill histories of their own.
 */
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/QuestEnemyMstRecords.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest_battle/Battle.h"
#include "standin/server/ApiError.h"

namespace Standin::QuestBattle {
namespace {

using Varek::ActionType;
using Varek::Data::Mst::ArtMstRecord;
using Varek::Data::Mst::QuestEnemyMstRecord;
using Targets = std::vector<Fighter*>;

// One action under way, and what it has done so far.
struct Action {
  Moment& moment;
  Fighter& actor;
  ActionType type;
  int skillMstId{}, cardMstId{}, usedSp{}, attribute{}, skillLevel = 1;
  int ownRank{}, enemyRank{};
  // Building an Action draws the next number of the battle, and all its hits share it. Members are
  // initialized in the order of their declaration, so moment has to stand before this one.
  int questHistoryId = ++moment.battle.questHistoryId;
  QuestBattleUserActRes done;

  Battle& TheBattle() const { return moment.battle; }
  bool IsOfParty() const { return actor.Side() == SideType::Lhs; }
};

void RequireInBattle(bool holds, const char* reason) {
  if (!holds) throw ApiError(commandRefused, reason);
}

double LuckIn(Battle& battle) {
  return Luck([&](int below) { return battle.Roll(below); });
}

// Each piece of armour takes its part of what the others let through, and so does the best set in the party.
double ShareLeftByArmour(const Action& action, const Fighter& target) {
  const Fighter& enemy = action.actor;
  double share = 1, shareLeftBySets = 1;
  for (const Fighter& member : action.TheBattle().party)
    for (const Ward& ward : member.wards) {
      const double left = 1 - ward.percent / 100;
      // Wards against certain kinds of enemies protect the whole party, whoever wears them, but
      // only the strongest counts. The others protect just their wearer and multiply; attribute 0
      // is good against every attribute.
      if (std::ranges::count(ward.enemyKinds, enemy.kind))
        shareLeftBySets = std::min(shareLeftBySets, left);
      else if (&member == &target && ward.enemyKinds.empty() && (!ward.attribute || ward.attribute == enemy.attribute))
        share *= left;
    }
  // If the target's own pieces leave 0.9 and 0.8, and the best set leaves 0.7, then 0.9 * 0.8 *
  // 0.7 = 0.504 of the damage gets through.
  return share * shareLeftBySets;
}

int DamageOf(const Action& action, const Fighter& target, AttackMeansType means, double power) {
  double damage = Standin::DamageOf(action.actor, target, means) * power / 100 * SkillFactor(action.skillLevel) *
                  AttributeFactor(action.attribute, target.attribute);
  // Only the party gains from the combo, and only the party wears armour, so each side has its own
  // factor.
  damage *= action.IsOfParty()
                ? 1 + rules.perComboHit * std::min(action.TheBattle().comboCount, rules.maxComboBonusHits)
                : ShareLeftByArmour(action, target);
  // The cast cuts off fractions; whatever armour and luck leave, a hit costs at least 1.
  return std::max(1, static_cast<int>(damage * LuckIn(action.TheBattle())));
}

int& BuffLevelOf(Fighter& target, ActionFlag flag) {
  switch (flag) {
    case ActionFlag::AttackBuff: return target.attackEffectLevel;
    case ActionFlag::DefenceBuff: return target.defenceEffectLevel;
    case ActionFlag::MagicAttackBuff: return target.magicAttackEffectLevel;
    case ActionFlag::MagicDefenceBuff: return target.magicDefenceEffectLevel;
    case ActionFlag::Damage:
    case ActionFlag::Recovery:
    case ActionFlag::AllBuff:
    case ActionFlag::SpRecovery:
    case ActionFlag::Revival:
    case ActionFlag::Miss:
    case ActionFlag::FourConsecutiveHits:
    case ActionFlag::None: break;
  }
  // Apply sends here whatever neither hurts nor heals, so an effect row with AllBuff, SpRecovery
  // or Revival throws.
  throw std::logic_error("This skill raises nothing");
}

void Apply(Action& action, Fighter& target, ActionFlag flag, int attackType, double power) {
  Battle& battle = action.TheBattle();
  const bool hurts = flag == ActionFlag::Damage || flag == ActionFlag::FourConsecutiveHits;
  // An earlier hit of the same action may have felled the target. Then nothing more is told of it,
  // except for healing, which brings the fallen back.
  if (target.hp <= 0 && flag != ActionFlag::Recovery) return;
  const auto means = MeansOf(action.actor, attackType);
  const int form = target.modeType;
  int value = 0;
  // Only plain attacks can miss; skills and arts don't even roll. A miss keeps its attackType and
  // is told with value 0, and it leaves the combo as it was.
  if (hurts && action.type == ActionType::NormalAttack && battle.Roll(100) < rules.missPercent) {
    flag = ActionFlag::Miss;
  } else if (hurts) {
    value = DamageOf(action, target, means, power);
    Wound(action.moment, target, value, action.done.modeChangeMember);
    // The combo grows when the striker is not the one who struck last: after somebody else's blow,
    // A, A, B, A add 1, 0, 1 and 1. An attack on several enemies thus adds one at most. The damage
    // above was still worked out with the old count.
    if (action.IsOfParty() && std::exchange(battle.comboUserId, action.actor.userId) != action.actor.userId)
      battle.comboCount++;
  } else if (flag == ActionFlag::Recovery) {
    const double healing = HealingOf(action.actor) * power / 100 * SkillFactor(action.skillLevel);
    value = std::max(1, static_cast<int>(healing * LuckIn(battle)));
    // What is told is the full healing, even where less was missing: 30 for a fighter with 90 of
    // 100 hp, who ends at 100.
    target.hp = std::min(target.hp + value, target.maxHp);
  } else {
    value = BuffLevels(static_cast<int>(power), action.skillLevel);
    int& level = BuffLevelOf(target, flag);
    level = std::clamp(level + value, -strengths.maxBuffLevel, strengths.maxBuffLevel);
  }
  action.done.influence.push_back({.questHistoryId = action.questHistoryId,
                                   .actionUserId = action.actor.userId,
                                   .actionGuildDataId = action.actor.guildDataId,
                                   .receivedUserId = target.userId,
                                   .receivedGuildDataId = target.guildDataId,
                                   .actionType = static_cast<int>(action.type),
                                   .usedSp = action.usedSp,
                                   .cardMstId = action.cardMstId,
                                   .skillMstId = action.skillMstId,
                                   .attackType = static_cast<int>(hurts ? means : AttackMeansType::None),
                                   .actionFlag = static_cast<int>(flag),
                                   .actionValue = value,
                                   .modeChange = target.modeType != form,
                                   .killed = target.hp <= 0});
}

// The chosen rank comes first. The others are drawn, but healing goes to those who need it most, and to the fallen.
Targets ChooseTargets(Action& action, const SkillEffectMstRecord& effect) {
  if (effect.target == "self") return {&action.actor};
  Battle& battle = action.TheBattle();
  const bool isForFoes = effect.target == "foes";
  const bool heals = effect.actionFlag == static_cast<int>(ActionFlag::Recovery);
  Targets targets;
  // The side is seen from the actor: foes of the party are the enemies, and foes of an enemy are
  // the party. Any other target than "self" and "foes" means the actor's own side. The fallen are
  // included only when the party heals, and never those who have retired.
  for (Fighter& each : action.IsOfParty() == isForFoes ? battle.enemies : battle.party)
    if (each.Fights() || (heals && action.IsOfParty() && !each.isRetire)) targets.push_back(&each);
  if (effect.targetCount == 0) return targets;
  for (int left = static_cast<int>(targets.size()); left > 1; left--)
    std::swap(targets[left - 1], targets[battle.Roll(left)]);
  // The fallen have a share of 0 and so come first. The sort is stable, which keeps the drawn
  // order among equals.
  if (heals) std::ranges::stable_sort(targets, {}, [](const Fighter* each) { return 1.0 * each->hp / each->maxHp; });
  const int rank = isForFoes ? action.enemyRank : action.ownRank;
  std::ranges::stable_partition(targets, [&](const Fighter* each) { return each->memberRank == rank; });
  // With a targetCount of 2 and a maybeMore of 1, this takes two or three, but never more than
  // there are.
  targets.resize(std::min<size_t>(targets.size(), effect.targetCount + battle.Roll(effect.maybeMore + 1)));
  return targets;
}

// What has no row is a plain blow.
void ApplyEffects(Action& action, std::vector<int> SkillEffectMstRecord::* ids, int id) {
  Targets targets;
  const bool isKnown =
      ForEachEffect(action.moment.master, ids, id, [&](const auto& effect, int power, bool hitsTheSame) {
        // An effect that hits the same reuses the targets of the one before, so they are kept
        // outside the callback. Choosing again could draw others.
        if (!hitsTheSame) targets = ChooseTargets(action, effect);
        // For an effect without a flag, power means seconds: that long the enemies take longer
        // between their turns, as LeadEnemy reads from slowedUntil.
        if (effect.Flag() == ActionFlag::None)
          action.TheBattle().slowedUntil = action.moment.now.AddSeconds(power);
        else
          for (Fighter* target : targets) Apply(action, *target, effect.Flag(), effect.attackType, power);
      });
  if (!isKnown)
    for (Fighter* target : ChooseTargets(action, {.target = "foes", .targetCount = 1}))
      Apply(action, *target, ActionFlag::Damage, 0, 100);
  Settle(action.moment);
}

int CostOf(const Moment& moment, const BattleCard& card) {
  const auto& running = moment.battle.art;
  // An art affects costs from its start up to, but not including, its end. While it is still being
  // prepared, cards cost the usual.
  const bool lasts = running.artMstId && moment.now >= running.startTime && moment.now < running.endTime;
  return Standin::CostOf(card, lasts ? moment.master.Find(&ArtMstRecord::artMstId, running.artMstId) : nullptr);
}

void RequireFighting(const Moment& moment, const Fighter& player, int refusal) {
  if (!moment.battle.Is(QuestBattleStatus::InBattle) || moment.battle.fightsFrom == DateTime())
    throw ApiError(refusal, "Nobody to fight just now.");
  if (!player.Fights()) throw ApiError(refusal, "You have fallen.");
}

// An attack may cross with the blow that ends the wave or fells the player. He sees that, so clients don't tell it.
void RequireReady(const Moment& moment, const Fighter& player, int sp) {
  RequireFighting(moment, player, refusedRequest);
  RequireInBattle(moment.now >= player.readyAt, "It is too early for that.");
  RequireInBattle(player.questSp >= sp, "Not enough SP.");
}

void Rest(const Moment& moment, Fighter& player) {
  player.readyAt = ReadyAfter(player.readyAt, moment.now, rules.coolTime);
}

void Spend(Moment& moment, Fighter& member, int sp) {
  // LeadMember lets a member strike without testing SP, so this stops at 0: with 3 left, a blow
  // that costs 5 takes 3.
  member.questSp = std::max(0, member.questSp - sp);
  member.nextAction = moment.now.AddSeconds(rules.computerInterval);
}

QuestBattleUserActRes Strike(Moment& moment, Fighter& member, const std::vector<int>& enemyRanks) {
  Action action{moment, member, ActionType::NormalAttack, 0, 0, rules.attackSp};
  Targets targets;
  // Keeps the order of the request, and drops the fallen and ranks named twice. If nobody is left,
  // one enemy is drawn instead.
  for (const int rank : enemyRanks)
    for (Fighter& enemy : moment.battle.enemies)
      if (enemy.memberRank == rank && enemy.Fights() && !std::ranges::count(targets, &enemy)) targets.push_back(&enemy);
  if (targets.empty()) targets = ChooseTargets(action, {.target = "foes", .targetCount = 1});
  Spend(moment, member, rules.attackSp);
  // More targets weaken each hit: if perChainedEnemy were 0.5, three enemies would get 100 / (1 +
  // 0.5 * 2) = 50 percent each.
  const double power = 100 / (1 + rules.perChainedEnemy * (std::ssize(targets) - 1));
  member.enemyTargetMemberRank = targets.front()->memberRank;
  for (Fighter* target : targets) Apply(action, *target, ActionFlag::Damage, 0, power);
  Settle(moment);
  return std::move(action.done);
}

void CountAgainstLethalArt(Moment& moment, const BattleCard& card) {
  auto& art = moment.battle.lethalArt;
  using enum QuestBattleLethalArtStatusType;
  if (art.Status() != PreEffect && art.Status() != PrePare) return;  // while clients mark the cards that count
  const auto& method = *moment.master.Find(&LethalArtMethodMstRecord::lethalArtMethodMstId, art.lethalArtMethodMstId);
  // Each of the three elements counts by itself: for 2, 2 and 5, a card of type 2 adds 2.
  for (const int kind : {method.element1, method.element2, method.element3})
    art.artCount += kind == card.cardDetailType;
}

QuestBattleUserActRes Play(Moment& moment, Fighter& member, BattleCard& card, int ownRank, int enemyRank) {
  // The cost and the card's numbers are copied here, before UseCard changes the hand.
  Action action{
      moment,         member,          ActionType::Skill, card.skillMstId, card.cardMstId, CostOf(moment, card),
      card.attribute, card.skillLevel, ownRank,           enemyRank};
  Spend(moment, member, action.usedSp);
  UseCard(member.cards, card);
  CountAgainstLethalArt(moment, card);
  ApplyEffects(action, &SkillEffectMstRecord::skillMstIds, card.skillMstId);
  return std::move(action.done);
}

// Always the first card that fits: of two alike, that is the one that the client takes from its hand. A support member
// leaves the show to the players every other turn, and keeps its healing for when it is needed.
BattleCard* ChooseCard(Moment& moment, Fighter& member) {
  const bool anyIsHurt = std::ranges::any_of(moment.battle.party, [](const Fighter& each) {
    return !each.isRetire && each.hp * 100 < each.maxHp * rules.healBelowPercent;
  });
  // Null means a plain blow. A support of rank 2 strikes plainly at counts 0, 2, 4 and one of rank
  // 3 at 1, 3, 5, so neighbours alternate. Players, when the computer leads them, play whenever a
  // card fits.
  if (!member.isPlayer && member.actionCount++ % 2 == member.memberRank % 2) return nullptr;
  for (BattleCard& card : member.cards)
    if (card.Is(StatusType::Active) && CostOf(moment, card) <= member.questSp &&
        (member.isPlayer || anyIsHurt || !Heals(moment.master, card.skillMstId)))
      return &card;
  return nullptr;
}

void Append(auto& list, const auto& more) { list.insert(list.end(), more.begin(), more.end()); }

void Tell(Moment& moment, const QuestBattleUserActRes& act) {
  Append(moment.systemAiAct.influence, act.influence);
  Append(moment.systemAiAct.modeChangeMember, act.modeChangeMember);
}

QuestBattleArtInfluenceData InfluenceOfArt(const Battle& battle) {
  return {.artMstId = battle.art.artMstId,
          .guildDataId = battle.art.guildDataId,
          .artActionFlag = static_cast<int>(ArtActionFlag::Execute),
          .name = battle.art.name,
          .startTime = battle.art.startTime,
          .endTime = battle.art.endTime,
          .questHistoryId = battle.questHistoryId,
          .actionUserId = battle.art.initiator,
          .actionFlag = static_cast<int>(ActionFlag::None)};
}

}  // namespace

void Wound(Moment& moment, Fighter& target, int damage, std::vector<QuestBattleModeChangeMemberData>& newForms) {
  Battle& battle = moment.battle;
  // Also ends the recursion below: when a boss falls, the loop over the enemies meets the boss
  // itself again.
  if (target.hp <= 0) return;
  target.hp = std::max(0, target.hp - damage);
  if (target.modeType < target.maxModeChangeNum) {
    const auto& form = *moment.master.Find(&QuestEnemyMstRecord::questEnemyMstId, target.questEnemyMstId);
    // With a maxHp of 2000 and 50 percent, 1001 hp keeps the form and 1000 changes it. The
    // products are 64 bits wide because 30,000,000 hp times 100 would overflow an int. Whether the
    // target has fallen is tested only after the change, by the hp that TakeNextForm leaves.
    if (int64_t{target.hp} * 100 > int64_t{target.maxHp} * form.modeChangeHpPercent) return;
    TakeNextForm(battle, moment.master, target);
    newForms.push_back(FormOf(target));
  }
  if (target.hp > 0) return;
  target.fellAt = moment.now;
  if (target.Side() == SideType::Lhs) battle.hasAnyoneFallen = true;
  if (target.treasure.treasureType) battle.treasures.push_back(target.treasure);
  if (!battle.wave.gveUniteEnemyMstId || target.Side() == SideType::Lhs) return;
  // The other parts fall along with the boss. They don't count as destroyed, since the boss's hp
  // is 0 by then and the test below finds no living boss, unless there is a second one.
  if (target.isBoss)
    for (Fighter& part : battle.enemies) Wound(moment, part, part.hp, newForms);
  else if (std::ranges::any_of(battle.enemies, [](const Fighter& enemy) { return enemy.isBoss && enemy.hp > 0; }))
    battle.destroyedParts++;
}

QuestBattleUserActRes Attack(Moment& moment, Fighter& player, const std::vector<int>& enemyRanks) {
  RequireReady(moment, player, rules.attackSp);
  // Comes after the tests, so a refused attack costs no cool time.
  Rest(moment, player);
  return Strike(moment, player, enemyRanks);
}

QuestBattleUserActRes PlayCard(Moment& moment, Fighter& player, int cardDataId, int ownRank, int enemyRank) {
  const auto card = std::ranges::find(player.cards, cardDataId, &BattleCard::cardDataId);
  RequireInBattle(card != player.cards.end() && card->Is(StatusType::Active), "That card is not in your hand.");
  RequireReady(moment, player, CostOf(moment, *card));
  Rest(moment, player);
  player.ownTargetMemberRank = ownRank;
  // The choice outlasts this card: a later art of this player aims at the same enemy, and so does
  // the computer when it leads him.
  player.enemyTargetMemberRank = enemyRank;
  return Play(moment, player, *card, ownRank, enemyRank);
}

// Also the fallen, who may be revived.
void ReloadDeck(Battle& battle, Fighter& player) {
  RequireInBattle(player.questSp >= rules.reloadSp, "Not enough SP.");
  player.questSp -= rules.reloadSp;
  DealCards(battle, player);
}

void LeadMember(Moment& moment, Fighter& member) {
  const bool isHandEmpty =
      std::ranges::all_of(member.cards, [](const auto& card) { return card.Is(StatusType::Dead); });
  // A connected player reloads for himself. The new cards are dealt before ChooseCard looks, so
  // the same turn can use them. Testing the SP here keeps ReloadDeck from throwing.
  if (isHandEmpty && !member.isConnected && member.questSp >= rules.reloadSp) ReloadDeck(moment.battle, member);
  BattleCard* card = ChooseCard(moment, member);
  const int rank = member.enemyTargetMemberRank;
  Tell(moment, card ? Play(moment, member, *card, 0, rank) : Strike(moment, member, {rank}));
}

void LeadEnemy(Moment& moment, Fighter& enemy) {
  const int turn = ++enemy.actionCount;
  // The first row that fits wins, so rare skills must stand before common ones: with rows for
  // every 3 and every 1, turns 1 and 2 take the second row and turn 3 the first. The result is
  // used untested, so the table needs a row for each turn of each enemy, such as one with every 1
  // and no enemy ids.
  const auto& skill = *std::ranges::find_if(moment.master.All<QuestEnemySkillMstRecord>(), [&](const auto& row) {
    return turn % row.every == 0 &&
           (row.questEnemyMstIds.empty() || std::ranges::count(row.questEnemyMstIds, enemy.questEnemyMstId));
  });
  // Stretches only the wait that begins now; a turn that has been set already stays where it is.
  const double pace = moment.now < moment.battle.slowedUntil ? rules.slowFactor : 1;
  enemy.nextAction = moment.now.AddSeconds(enemy.actionInterval * pace);
  // This also decides whether the blow can miss, since Apply lets only a NormalAttack do so.
  Action action{moment, enemy, skill.every == 1 ? ActionType::NormalAttack : ActionType::Skill, skill.skillMstId};
  ApplyEffects(action, &SkillEffectMstRecord::skillMstIds, skill.skillMstId);
  Tell(moment, action.done);
}

void Summon(Moment& moment, Fighter& player, int artMstId) {
  Battle& battle = moment.battle;
  // From here to the SP test nothing is changed, so a refused summons costs nothing. It neither
  // waits for the cool time nor starts it.
  RequireFighting(moment, player, commandRefused);
  const auto* art = moment.master.Find(&ArtMstRecord::artMstId, artMstId);
  const auto own = std::ranges::find(player.arts, artMstId, &BattleArt::artMstId);
  RequireInBattle(art && own != player.arts.end(), "You have no such art.");
  RequireInBattle(battle.wave.waveGimmickType != static_cast<int>(QuestBattleWaveGimmickType::NoUseArt),
                  "Summoning is bound here.");
  RequireInBattle(!player.hasSummoned, "You have summoned already.");
  RequireInBattle(!battle.art.artMstId, "Another summons is under way.");
  RequireInBattle(!std::ranges::count(battle.summonedArtUniqueIds, art->artUniqueId),
                  "One of its kind has been summoned.");
  RequireInBattle(player.questSp >= art->sp, "Not enough SP.");
  player.questSp -= art->sp;
  player.hasSummoned = true;
  battle.summonedArtUniqueIds.push_back(art->artUniqueId);
  // With a lead time of 10 and a duration of 30, the art lasts from 10 to 40 seconds after the
  // summons. artMstId is set at once, so nobody else can summon in the meantime.
  const DateTime start = WholeSecond(moment.now).AddSeconds(own->LeadTime(art->leadTime));
  battle.art = {{}, player.guildDataId, artMstId, player.userId, art->name, start, start.AddSeconds(art->duration)};
  battle.hasArtStruck = false;  // nothing is told of its preparation: clients would miss a blow that follows soon
}

void StrikeWithArt(Moment& moment) {
  Battle& battle = moment.battle;
  Fighter& summoner = *battle.FindPlayer(battle.art.initiator);
  Action action{moment, summoner, ActionType::Art};
  // Aims at the enemy whom the summoner has chosen last by now, not at the one from when he
  // summoned.
  action.enemyRank = summoner.enemyTargetMemberRank;
  battle.hasArtStruck = true;
  ApplyEffects(action, &SkillEffectMstRecord::artMstIds, battle.art.artMstId);
  for (const auto& hit : action.done.influence) {
    auto& told = moment.artHistory.artInfluence.emplace_back(InfluenceOfArt(battle));
    told.receivedGuildDataId = hit.receivedGuildDataId;
    told.receivedUserId = hit.receivedUserId;
    told.actionFlag = hit.actionFlag;
    told.actionValue = hit.actionValue;
  }
  Append(moment.systemAiAct.modeChangeMember, action.done.modeChangeMember);  // clients read none of an art's
}

void StrikeWithLethalArt(Moment& moment) {
  const auto& art = moment.battle.lethalArt;
  // The first enemy acts for its whole side, so "foes" in the effect rows means the party. Its
  // strength counts for the damage, and its name is the one told.
  Action action{moment, moment.battle.enemies.front(), ActionType::Ultimate};
  ApplyEffects(action, &SkillEffectMstRecord::lethalArtMstIds, art.lethalArtMstId);
  for (const auto& hit : action.done.influence)
    moment.lethalArtHistory.lethalArtInfluence.push_back(
        {art.failureArtMstId, hit.actionGuildDataId, static_cast<int>(LethalArtActionFlag::Execute), action.actor.name,
         art.startTime, art.endTime, hit.questHistoryId, hit.actionUserId, hit.receivedUserId, hit.receivedGuildDataId,
         hit.actionFlag, hit.actionValue});
}

}  // namespace Standin::QuestBattle
