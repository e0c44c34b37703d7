/*
 * Works out what a card is, costs and adds in battle. Cards are built from their master rows, then
 * change places between hand, pile and used ones through their status alone. The deck's totals are
 * raised in two passes, by limit breaks and by jobs, which both take their percentages from one
 * copy of the totals as they were before. The rest answers questions about a single skill or a
 * pair of attributes.
 */
#include "standin/card/BattleSkills.h"

#include "game/config/battle/BattleConfig.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/SkillMstRecords.h"
#include "game/model/mst/CharacterAbilityMstModel.h"
#include "standin/card/Decks.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek::Data::Mst;
using Ability = Varek::Model::Mst::CharacterAbilityMstModel;
using Varek::Config::Battle::BattleConfig;

// What a limit break adds to one of the values: 3 to 6, as the effect that raises the same.
struct LimitBreakValueMstRecord {
  // The distance of actionFlag from AttackBuff is the index into raisedValues, so both must keep
  // the same order.
  int limitBreakSkillMstId{}, actionFlag{}, percent{};
  bool isForQuests{};

  RECORD(LimitBreakValueMstRecord, limitBreakSkillMstId, actionFlag, percent, isForQuests)
};

BattleCard CardForBattle(MasterData& master, const CardMstRecord& card, int cardDataId, int skillMstId,
                         int skillLevel) {
  const auto* skill = master.Find(&SkillMstRecord::skillMstId, skillMstId);
  Require(skill, "The battle needs a skill that doesn't exist.");
  // A level below 1 counts as 1, since SkillFactor would otherwise go below its base.
  return {{.cardDataId = cardDataId,
           .cardMstId = card.cardMstId,
           .name = card.name,
           .resourceName = card.resourceName,
           .skillMstId = skillMstId,
           .skillName = skill->name,
           .skillResourceName = skill->resourceName,
           .skillLevel = std::max(1, skillLevel)},
          skill->sp,
          card.attribute,
          card.cardDetailType};
}

// They stand in the order of their viewSequence.
void UseCard(std::vector<BattleCard>& cards, BattleCard& card) {
  // The used card is marked first, so the search below can't pick it again. The first SubActive
  // card found is the next in the dealt order; when none is left, the hand shrinks by one.
  card.status = static_cast<int>(StatusType::Dead);
  const auto next = std::ranges::find(cards, static_cast<int>(StatusType::SubActive), &BattleCard::status);
  if (next != cards.end()) next->status = static_cast<int>(StatusType::Active);
}

int CostOf(const BattleCard& card, const ArtMstRecord* art) {
  constexpr int lowersSp = 2, raisesAndLowersSp = 5;
  const bool changesSp = art && art->durationEffectAttribute == card.attribute &&
                         (art->durationEffectType == lowersSp || art->durationEffectType == raisesAndLowersSp);
  // Both reductions are in thousandths and add up: 150 of the card and 100 of the art make 250. At
  // most the whole cost goes.
  const int rate = std::min(1000, card.spReductionRate + (changesSp ? art->durationEffectValue : 0));
  // Adding 999 rounds up: 30 sp at a rate of 250 are 22.5 and cost 23. The least cost holds for
  // changed cards; with a rate of 0 a card keeps its own sp, even one below that.
  return rate ? std::max(strengths.leastSkillSp, ((1000 - rate) * card.sp + 999) / 1000) : card.sp;
}

using Totals = Varek::Data::Deck::DeckDataRecord;

// In the order in which abilities and effects number them.
static constexpr std::array raisedValues{&Totals::attackTotalPower, &Totals::defenceTotalPower,
                                         &Totals::magicAttackTotalPower, &Totals::magicDefenceTotalPower};

// Percentages are of the plain totals, not of those already raised, so raises add up instead of
// compounding and the order of slots doesn't matter.
static void AddLimitBreakSkills(MasterData& master, const Totals& plain, EquippedDeck& deck, bool isForQuests) {
  for (const auto& slot : deck.slots) {
    const auto* skill = master.Find(&LimitBreakValueMstRecord::limitBreakSkillMstId, slot.card.limitBreakSkillMstId);
    if (!skill || skill->isForQuests != isForQuests || !slot.isActivatedLimitBreakSkill) continue;
    // The at() throws for a flag outside the four values instead of reaching past the array.
    const auto value = raisedValues.at(skill->actionFlag - static_cast<int>(ActionFlag::AttackBuff));
    // The percent counts once for each limit break: 10000 with 3 percent and 4 limit breaks gains
    // 1200.
    deck.totals.*value += plain.*value * skill->percent * slot.card.limitBreakCount / 100;
  }
}

// The deck's own job wants a weapon of the skill's kind. A support job raises all values by some percent.
static void AddJobSkills(Player& player, const Totals& plain, EquippedDeck& deck) {
  const auto weapons = deck.SlotsOf(DeckSlotType::MainWeapon);
  for (const auto& ability : player.world.Master().All<CharacterAbilityMstRecord>()) {
    const auto* job = FindJob(player, ability.characterMstId);
    // A job that the player doesn't own, or whose level is below the ability's release level, adds
    // nothing.
    if (!job || job->level < ability.releaseLevel) continue;
    const auto isOfItsKind = [&](const auto& slot) { return slot.master->cardDetailType == ability.cardDetailType; };
    const auto isJob = [job](const auto& other) { return other.characterMstId == job->characterMstId; };
    const auto type = static_cast<Ability::AbilitySkillType>(ability.skillType);
    // This adds the effect's value as it is, once, however many main weapons are of the kind.
    if (type == Ability::AbilitySkillType::Job && isJob(deck.job) && std::ranges::any_of(weapons, isOfItsKind))
      deck.totals.*raisedValues.at(ability.effectType - static_cast<int>(Ability::AbilityEffectType::Attack)) +=
          ability.effectValue;
    // Here the effect's value is a percentage, and each of the four values gets its share: 5 on a
    // plain 8000 adds 400.
    if (type == Ability::AbilitySkillType::SupportJobSkill && std::ranges::any_of(deck.supportJobs, isJob))
      for (const auto value : raisedValues) deck.totals.*value += plain.*value * ability.effectValue / 100;
  }
}

void AddBattleSkills(Player& player, EquippedDeck& deck, bool isForQuests) {
  // Must be a copy, taken before the first raise. Another call for the same deck would raise it
  // once more, from the totals already raised.
  const Totals plain = deck.totals;
  AddLimitBreakSkills(player.world.Master(), plain, deck, isForQuests);
  AddJobSkills(player, plain, deck);
}

bool Heals(MasterData& master, int skillMstId) {
  return std::ranges::any_of(master.All<SkillEffectMstRecord>(), [&](const auto& effect) {
    return effect.Flag() == ActionFlag::Recovery && std::ranges::count(effect.skillMstIds, skillMstId);
  });
}

double AttributeFactor(int attribute, int targetAttribute) {
  using Varek::Validness;
  // Resist leaves the switch for the last return, which also serves a result that none of the
  // cases names.
  switch (BattleConfig::CheckAttribute(static_cast<BattleConfig::CardAttribute>(attribute),
                                       static_cast<BattleConfig::CardAttribute>(targetAttribute))) {
    case Validness::Weak: return strengths.weakFactor;
    case Validness::Normal: return 1;
    case Validness::Resist: break;
  }
  return strengths.resistFactor;
}

}  // namespace Standin
