/*
 * Checks the totals that a deck model derives from plain deck values: powers, HP, cost and
 * attribute counts. It also covers the awakening bonus on top of them, and a stored difference
 * that turns the totals of one deck into those of another.
 */
#include <gtest/gtest.h>

#include "game/model/deck/DeckModel.h"

namespace Varek::Model::Deck {

TEST(DeckPower, OnlyMainWeaponsHaveCostAndAttributesAndSubCardsCountATenth) {
  const DeckModel deck(
      DeckValues{.baseHp = 1000,
                 .mainCards = {{CardType::Weapon, 12, 5, {19, 1, 2, 3}},
                               {CardType::Weapon, 11, 6, {}},
                               {CardType::Protector, 3, 7, {100}}},
                 .subCards = {{CardType::Weapon, 3, 8, {19, 9, 70}}, {CardType::Art, 3, 9, {19, 9}}},
                 .characterBonus = {.hpCharacterBonus = 1, .hpArtBonus = 2, .magicDefenceCharacterBonus = 40},
                 .boardBonus = {.hpCharacterBonus = 4, .defenceCharacterBonus = 50},
                 .supportJobs = {{.hp = 8}, {.stats = {.magicAttack = 60}}},
                 .hpBonusPerSupportJob = 100});
  // Each sub card's tenth is rounded down by itself: attack is 19 + 100 + 1 + 1 = 121, where a
  // tenth of the summed 38 would add 3. Defence is 2 + 7 + 50 = 59.
  EXPECT_EQ(std::tuple(deck.AttackTotalPower(), deck.MagicAttackTotalPower(), deck.DefenceTotalPower(),
                       deck.MagicDefenceTotalPower()),
            std::tuple(121, 61, 59, 43));
  // HP is 1000 + 1 + 2 + 4 + 8, and 100 for each of the two support jobs. The cost is 5 + 6, from
  // the main weapons only.
  EXPECT_EQ(std::tuple(deck.TotalPower(), deck.MaxHp(), deck.TotalDeckCost()), std::tuple(284, 1215, 11));
  EXPECT_EQ(std::tuple(deck.FireCardNum(), deck.WaterCardNum(), deck.WindCardNum()), std::tuple(2, 1, 0));
  EXPECT_EQ(std::tuple(deck.TotalAttackOnlyMainWeapon(), deck.TotalAttackOnlyMainProtector()), std::tuple(19, 100));
}

TEST(DeckPower, AwakeningRaisesTheMainWeaponsAndIsRoundedUp) {
  struct Case {
    int attack, cardType, effectType, effectValue, bonus;
  };
  // The effect value is in thousandths: 1001 * 15 / 1000 = 15.015 becomes 16. Card type 0 applies
  // too, but still to the weapon's 1000 and not to the protector's 500, or the bonus would be 75.
  for (const auto& [attack, cardType, effectType, effectValue, bonus] :
       {Case{1001, 1, 1, 15, 16}, {1000, 0, 1, 50, 50}, {1000, 2, 1, 50, 0}, {1000, 1, 2, 50, 0}}) {
    const DeckModel deck(DeckValues{
        .mainCards = {{.type = CardType::Weapon, .stats = {attack}}, {.type = CardType::Protector, .stats = {500}}},
        .awakeningAbilities = {{.cardType = cardType, .effectType = effectType, .effectValue = effectValue}}});
    EXPECT_EQ(deck.awakeningAbilityAddAttackPower(), bonus);
    EXPECT_EQ(deck.TotalPower(), attack + 500 + bonus);
  }
}

TEST(DeckPower, ADeckWithItsDifferenceReadsAsTheOther) {
  DeckModel now(DeckValues{.baseHp = 9, .mainCards = {{CardType::Weapon, 1, 5, {10, 20, 30, 40}}}});
  const DeckModel after(DeckValues{.baseHp = 7, .mainCards = {{CardType::Weapon, 23, 5, {1, 2, 3, 400}}}});
  // The difference has to carry falling values as well as rising ones: attack goes from 10 to 1,
  // magic defence from 40 to 400.
  now.SetDifference(DeckDifference::Between(now.Record(), after.Record()));
  for (const auto total :
       {&DeckModel::AttackTotalPower, &DeckModel::MagicAttackTotalPower, &DeckModel::DefenceTotalPower,
        &DeckModel::MagicDefenceTotalPower, &DeckModel::TotalPower, &DeckModel::MaxHp, &DeckModel::FireCardNum,
        &DeckModel::WaterCardNum, &DeckModel::WindCardNum})
    EXPECT_EQ((now.*total)(), (after.*total)());
}

}  // namespace Varek::Model::Deck
