#pragma once
#include <algorithm>
#include <utility>

#include "engine/data/DateTime.h"
#include "game/data/battle/BattleTypes.h"
#include "game/data/quest_battle/BattleRecords.h"
#include "game/data/quest_battle/QuestBattleTypes.h"
#include "standin/MasterData.h"

namespace Varek::Data::Mst {
struct ArtMstRecord;
struct CardMstRecord;
}  // namespace Varek::Data::Mst

// What cards and arts do, and how strongly: the same in quests and between guilds.
namespace Standin {

struct EquippedDeck;
struct Player;
using Varek::ActionFlag;
using Varek::AttackMeansType;
using Varek::Data::QuestBattle::StatusType;

constexpr struct {
  // Damage is attack² / (attack + defence) times this, at a power of 100.
  double damageShare = 0.125, healShare = 0.12;
  double perSkillLevel = 0.02, perBuffLevel = 0.05, spread = 0.08;
  double weakFactor = 1.5, resistFactor = 0.6;
  int maxBuffLevel = 10, skillLevelsPerBuffLevel = 10, leastSkillSp = 2;
  int spReductionPerLevel = 50;  // of a character's board, in thousandths
} strengths;

// --- Cards

struct BattleCard : Varek::Data::QuestBattle::QuestBattleCardRecord {
  int sp{}, attribute{}, cardDetailType{};
  int autoSkillMstId{};  // it has one between guilds only
  int autoSkillLevel = 1;

  RECORD(BattleCard, sp, attribute, cardDetailType, autoSkillMstId, autoSkillLevel)

  bool Is(StatusType place) const { return status == static_cast<int>(place); }
};

// What a nightmare is summoned with.
struct BattleArt : Varek::Data::QuestBattle::QuestBattleUserArtRecord {
  int limitBreakCount{};

  RECORD(BattleArt, limitBreakCount)

  // In seconds. Clients need the least to show the call.
  int LeadTime(int usual) const { return std::max(std::min(usual, 2), usual - 2 * limitBreakCount); }
};

// Throws ApiError for a skill that doesn't exist.
BattleCard CardForBattle(MasterData& master, const Varek::Data::Mst::CardMstRecord& card, int cardDataId,
                         int skillMstId, int skillLevel);

// Shuffles them; roll(n) is a number below n. The first ones are the hand.
void DealCards(std::vector<BattleCard>& cards, int handSize, auto roll) {
  for (int left = static_cast<int>(cards.size()); left > 1; left--) std::swap(cards[left - 1], cards[roll(left)]);
  for (int place = 0; BattleCard & card : cards) {
    card.viewSequence = ++place;
    card.status = static_cast<int>(place <= handSize ? StatusType::Active : StatusType::SubActive);
  }
}

// The card is used, and the next one comes into the hand.
void UseCard(std::vector<BattleCard>& cards, BattleCard& card);

// As the cards show it, while this art of the own side lasts; it may be none.
int CostOf(const BattleCard& card, const Varek::Data::Mst::ArtMstRecord* art);

// When a player who acts now may act again. Clients count from the tap, so an order that a lost connection has held up
// doesn't hold up the next one.
inline Engine::DateTime ReadyAfter(Engine::DateTime readyAt, Engine::DateTime now, double coolTime) {
  constexpr double longestDelay = 2;
  return std::max(readyAt, now.AddSeconds(-longestDelay)).AddSeconds(coolTime);
}

// Raises the deck's totals by what works in battle alone: the skills of its jobs, and limit-break skills, of which some
// are for quests and some for battles between guilds.
void AddBattleSkills(Player& player, EquippedDeck& deck, bool isForQuests);

// --- Effects

// One thing that skills or arts do. Rows of one skill that follow each other with the same target hit the same members.
struct SkillEffectMstRecord {
  std::string target;  // "foes", "allies" or "self"
  std::vector<int> skillMstIds, artMstIds, lethalArtMstIds;
  std::vector<int> powers;         // for each of the ids: percent, or buff levels
  int actionFlag{};                // None: slows the enemies down for as many seconds
  int attackType{};                // None: with the better of the actor's two attacks
  int targetCount{}, maybeMore{};  // 0: all

  RECORD(SkillEffectMstRecord, target, skillMstIds, artMstIds, lethalArtMstIds, powers, actionFlag, attackType,
         targetCount, maybeMore)

  ActionFlag Flag() const { return static_cast<ActionFlag>(actionFlag); }
};

// Calls apply(effect, power, hitsTheSame) for each effect, in their order. False when there is none.
bool ForEachEffect(MasterData& master, std::vector<int> SkillEffectMstRecord::* ids, int id, auto apply) {
  const SkillEffectMstRecord* last = nullptr;
  for (const auto& effect : master.All<SkillEffectMstRecord>()) {
    const auto found = std::ranges::find(effect.*ids, id);
    if (found == (effect.*ids).end()) continue;
    apply(effect, effect.powers.at(found - (effect.*ids).begin()), last && last->target == effect.target);
    last = &effect;
  }
  return last;
}

bool Heals(MasterData& master, int skillMstId);

// --- Strength, of all records that have the members' values

inline double Buffed(int value, int level) { return std::max(1.0, value * (1 + strengths.perBuffLevel * level)); }
inline double SkillFactor(int level) { return 1 + strengths.perSkillLevel * (level - 1); }
// What a skill raises or lowers a value by, in whole levels: one more from its level 10 on, and two at 20.
inline int BuffLevels(int levels, int skillLevel) {
  const int more = skillLevel / strengths.skillLevelsPerBuffLevel;
  return levels < 0 ? levels - more : levels + more;
}
inline double Luck(auto roll) { return 1 + strengths.spread * (roll(201) - 100) / 100; }
double AttributeFactor(int attribute, int targetAttribute);

template <class Fighter>
AttackMeansType MeansOf(const Fighter& actor, int attackType) {
  if (attackType) return static_cast<AttackMeansType>(attackType);
  return actor.attack >= actor.magicAttack ? AttackMeansType::Physics : AttackMeansType::Magic;
}

// At a power of 100. The values may count for less or more than they say.
template <class Fighter>
double DamageOf(const Fighter& actor, const Fighter& target, AttackMeansType means, double actorsWorth = 1,
                double targetsWorth = 1) {
  const bool isMagic = means == AttackMeansType::Magic;
  const double attack = actorsWorth * (isMagic ? Buffed(actor.magicAttack, actor.magicAttackEffectLevel)
                                               : Buffed(actor.attack, actor.attackEffectLevel));
  const double defence = targetsWorth * (isMagic ? Buffed(target.magicDefence, target.magicDefenceEffectLevel)
                                                 : Buffed(target.defence, target.defenceEffectLevel));
  return strengths.damageShare * attack * attack / (attack + defence);
}

template <class Fighter>
double HealingOf(const Fighter& actor) {
  return strengths.healShare * (1.0 * actor.defence + actor.magicDefence);
}

}  // namespace Standin
