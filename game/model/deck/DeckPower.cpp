/*
 * Adds up what a deck is worth from plain values, and tells how two such results differ. The two
 * Of functions take what counts out of the models; CalculateTotals then works on a DeckValues
 * alone and fills a record. The main weapons are summed first, because the awakening bonus is a
 * share of their stats, and the whole sum starts from that bonus. No state is kept between calls.
 */
#include "game/model/deck/DeckPower.h"

#include <cmath>

#include "game/model/card/CardModel.h"
#include "game/model/character/CharacterModel.h"

namespace Varek::Model::Deck {

namespace {

using Data::Deck::DeckDataRecord;
using EffectType = Card::JobAwakeningAbilityEffectType;

DeckStats StatsOf(const auto& bonus) {
  return {bonus.attackCharacterBonus, bonus.magicAttackCharacterBonus, bonus.defenceCharacterBonus,
          bonus.magicDefenceCharacterBonus};
}

// Looks at the main cards alone, in full and without any bonus. A type that no main card has gives
// zeros.
DeckStats MainStatsOf(const DeckValues& values, CardType type) {
  DeckStats sum;
  for (const auto& card : values.mainCards)
    if (card.type == type) sum += card.stats;
  return sum;
}

// The targets come in the order of the fields of DeckStats, magic attack before defence. All are
// plain ints, so a swapped pair would still compile.
void Write(const DeckStats& stats, int& attack, int& magicAttack, int& defence, int& magicDefence) {
  attack = stats.attack;
  magicAttack = stats.magicAttack;
  defence = stats.defence;
  magicDefence = stats.magicDefence;
}

// Takes the digits from the last to the first: 13 is tested as 3, then as 1. It stops at the first
// match, so a repeated digit counts once, and 0 has no attribute at all.
bool HasAttribute(int digits, CardAttribute attribute) {
  for (; digits > 0; digits /= 10)
    if (digits % 10 == static_cast<int>(attribute)) return true;
  return false;
}

// Adds to what the record already holds, so the record must come in fresh or the counts and the
// cost double.
void CountMainWeapons(const DeckValues& values, DeckDataRecord& deck) {
  for (const auto& card : values.mainCards) {
    if (card.type != CardType::Weapon) continue;
    // Each test adds 1 or 0. A weapon with two attributes raises both counts, so the three
    // together can exceed the number of weapons.
    deck.fireCardNum += HasAttribute(card.attribute, CardAttribute::Fire);
    deck.waterCardNum += HasAttribute(card.attribute, CardAttribute::Water);
    deck.windCardNum += HasAttribute(card.attribute, CardAttribute::Wind);
    deck.totalDeckCost += card.deckCost;
  }
}

// Abilities for protectors or nightmares add nothing to a deck.
DeckStats AwakeningOf(const DeckValues& values, const DeckStats& mainWeapons) {
  // The shares are summed before the one rounding up. With 15 and 10 thousandths on a base of 1010
  // this gives 25.25, so 26; rounding each by itself would give 16 + 11 = 27.
  const auto bonus = [&](EffectType type, int base) {
    int thousandths = 0;
    for (const auto& ability : values.awakeningAbilities) {
      const auto target = static_cast<CardType>(ability.cardType);
      // An ability without a card type counts too, but its base is still the stats of the main
      // weapons.
      if (ability.effectType == static_cast<int>(type) && (target == CardType::Weapon || target == CardType::None))
        thousandths += ability.effectValue;
    }
    // The cast comes before the division, as whole numbers would turn any share below 1000 into 0.
    return static_cast<int>(std::ceil(static_cast<float>(thousandths) / 1000 * static_cast<float>(base)));
  };
  return {bonus(EffectType::Attack, mainWeapons.attack), bonus(EffectType::MagicAttack, mainWeapons.magicAttack),
          bonus(EffectType::Defence, mainWeapons.defence), bonus(EffectType::MagicDefence, mainWeapons.magicDefence)};
}

int HpOf(const DeckValues& values) {
  int hp = values.baseHp + values.characterBonus.hpCharacterBonus + values.characterBonus.hpArtBonus +
           values.boardBonus.hpCharacterBonus;
  // The flat bonus comes once for each support job, on top of its own health: with a bonus of 50,
  // jobs of 20 and 30 add 70 + 80 = 150.
  for (const auto& job : values.supportJobs) hp += values.hpBonusPerSupportJob + job.hp;
  return hp;
}

}  // namespace

DeckStats& DeckStats::operator+=(const DeckStats& other) {
  attack += other.attack;
  magicAttack += other.magicAttack;
  defence += other.defence;
  magicDefence += other.magicDefence;
  return *this;
}

// 19 attack and 19 defence count as 1 each, though a tenth of their sum would be 3. As this runs
// card by card, a stat below 10 is lost however many such cards there are.
DeckStats DeckStats::InSubDeck() const {
  const auto share = [](int stat) {
    return static_cast<int>(std::floor(subDeckStatusEffect * static_cast<float>(stat)));
  };
  return {share(attack), share(magicAttack), share(defence), share(magicDefence)};
}

DeckValues::CardValues DeckValues::CardValues::Of(const CardModel& card) {
  // Filled by position, so the order here must stay that of the fields in CardValues and
  // DeckStats.
  return {card.CardType(),
          static_cast<int>(card.Attribute()),
          card.DeckCost(),
          {card.Attack(), card.MagicAttack(), card.Defence(), card.MagicDefence()}};
}

DeckValues::SupportJobValues DeckValues::SupportJobValues::Of(const CharacterModel& job) {
  return {job.SupportSkillHp(),
          {job.SupportSkillPhysicalAttackPower(), job.SupportSkillMagicalAttackPower(),
           job.SupportSkillPhysicalDefencePower(), job.SupportSkillMagicalDefencePower()}};
}

DeckTotals CalculateTotals(const DeckValues& values) {
  const DeckStats weapons = MainStatsOf(values, CardType::Weapon);
  DeckTotals totals{.awakening = AwakeningOf(values, weapons)};
  // Starting from the bonus is what makes the record's stats include it; totals.awakening only
  // shows that part separately.
  DeckStats sum = totals.awakening;
  for (const auto& card : values.mainCards) sum += card.stats;
  for (const auto& card : values.subCards) sum += card.stats.InSubDeck();
  for (const auto& job : values.supportJobs) sum += job.stats;
  sum += StatsOf(values.characterBonus);
  sum += StatsOf(values.boardBonus);

  DeckDataRecord& deck = totals.record;
  Write(sum, deck.attackTotalPower, deck.magicAttackTotalPower, deck.defenceTotalPower, deck.magicDefenceTotalPower);
  // The sums by card type hold the bare stats of main cards. Bonuses, sub cards and support jobs
  // are in the total alone, so these parts need not add up to it.
  Write(weapons, deck.totalAttackOnlyMainWeapon, deck.totalMagicAttackOnlyMainWeapon, deck.totalDefenceOnlyMainWeapon,
        deck.totalMagicDefenceOnlyMainWeapon);
  Write(MainStatsOf(values, CardType::Protector), deck.totalAttackOnlyMainProtector,
        deck.totalMagicAttackOnlyMainProtector, deck.totalDefenceOnlyMainProtector,
        deck.totalMagicDefenceOnlyMainProtector);
  Write(MainStatsOf(values, CardType::Art), deck.totalAttackOnlyMainArt, deck.totalMagicAttackOnlyMainArt,
        deck.totalDefenceOnlyMainArt, deck.totalMagicDefenceOnlyMainArt);
  deck.totalPower = sum.attack + sum.magicAttack + sum.defence + sum.magicDefence;
  deck.maxHp = HpOf(values);
  CountMainWeapons(values, deck);
  return totals;
}

DeckDifference DeckDifference::Between(const DeckDataRecord& before, const DeckDataRecord& after) {
  // What is gained is positive, what is lost negative: from 1200 to 1150 gives -50.
  const auto of = [&](int DeckDataRecord::* total) { return after.*total - before.*total; };
  return {.attack = of(&DeckDataRecord::attackTotalPower),
          .defence = of(&DeckDataRecord::defenceTotalPower),
          .magicAttack = of(&DeckDataRecord::magicAttackTotalPower),
          .magicDefence = of(&DeckDataRecord::magicDefenceTotalPower),
          .totalPower = of(&DeckDataRecord::totalPower),
          .fireCount = of(&DeckDataRecord::fireCardNum),
          .waterCount = of(&DeckDataRecord::waterCardNum),
          .windCount = of(&DeckDataRecord::windCardNum),
          .hp = of(&DeckDataRecord::maxHp)};
}

}  // namespace Varek::Model::Deck
