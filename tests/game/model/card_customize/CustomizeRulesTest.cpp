/*
 * Checks two sets of rules for customizing a card: how materials are shared out among its stats,
 * and how keeping skills is paid for with tickets and crystals. Both objects hold a running
 * selection, so each call builds on those before it and the expectations follow the state step by
 * step. Requests that don't fit are ignored without an error.
 */
#include "game/model/card_customize/KeptSkills.h"
#include "game/model/card_customize/ParameterAllotment.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek::Model::CardCustomize {
namespace {

using enum ParameterCategory;
using testing::ElementsAre;

constexpr int filings = 821, goldLeaf = 822;

struct ParameterAllotmentTest : TablesFixture {
  // Each stat may gain 25 in all. There are three filings worth 1 and five gold leaves worth 10.
  static ParameterAllotment Allotment(Data::Card::CardDataRecord card = {.attack = 500, .defence = 300}) {
    card.cardDataId = 1;
    const auto material = [](int id, int plus, int num) {
      return ParameterAllotment::Material{ModelOf<ItemMstModel>({.itemMstId = id, .plusParameterValue = plus}), num};
    };
    return {CardModel(CardDataModel(card), ModelOf<CardMstModel>({.cardMstId = 7})),
            {.maxPlusAttack = 25, .maxPlusDefence = 25, .maxPlusMagicAttack = 25, .maxPlusMagicDefence = 25},
            {material(filings, 1, 3), material(goldLeaf, 10, 5)}};
  }
};

TEST_F(ParameterAllotmentTest, OnlyTheLastMaterialMayBringMoreThanThereIsRoomFor) {
  auto all = Allotment();
  // AddAll stops before it would overshoot: two leaves give 20, and a third would pass 25. A
  // single Add may overshoot once, so the selection counts 30 while the stat stops at 525. After
  // that nothing more is taken, and three materials stay selected.
  all.AddAll(goldLeaf, Attack);
  EXPECT_EQ(all.Of(Attack).upParameterValue, 20);
  EXPECT_EQ(all.Of(Attack).afterParameterValue, 520);
  all.Add(goldLeaf, Attack);
  EXPECT_EQ(all.Of(Attack).upParameterValue, 30);
  EXPECT_EQ(all.Of(Attack).afterParameterValue, 525);
  EXPECT_FALSE(all.CanAdd(goldLeaf, Attack));
  all.Add(goldLeaf, Attack);
  all.AddAll(filings, Attack);
  EXPECT_EQ(all.AllSelectedNum(), 3);
}

TEST_F(ParameterAllotmentTest, TheLimitCountsWhatEarlierMaterialsHaveAdded) {
  Data::Card::CardDataRecord card{.attack = 500, .defence = 300};
  card.plusAttack = 18;
  card.plusDefence = 25;
  auto all = Allotment(card);
  // With 18 of 25 used there is room for 7. A leaf worth 10 is too much for AddAll, but a single
  // Add takes it and raises attack by 7.
  all.AddAll(goldLeaf, Attack);
  EXPECT_EQ(all.AllSelectedNum(), 0);
  all.Add(goldLeaf, Attack);
  EXPECT_EQ(all.Of(Attack).afterParameterValue, 507);
  EXPECT_TRUE(all.Of(Defence).IsCountStop());
  EXPECT_FALSE(all.CanAdd(goldLeaf, Defence));
}

TEST_F(ParameterAllotmentTest, AllStatsShareTheMaterials) {
  auto all = Allotment();
  for (int i = 0; i < 2; i++) all.Add(filings, Attack);
  // Two of the three filings are bound to attack, so only one is left for defence. Resetting
  // attack frees its two and leaves defence alone.
  all.AddAll(filings, Defence);
  EXPECT_EQ(all.SelectedNum(filings, Defence), 1);
  EXPECT_EQ(all.GetRemainingItemNum(filings), 0);
  all.Reset(Attack);
  EXPECT_EQ(all.GetRemainingItemNum(filings), 2);
  EXPECT_EQ(all.Of(Attack).afterParameterValue, 500);
  EXPECT_EQ(all.Of(Defence).afterParameterValue, 301);
}

TEST(KeptSkillsTest, TicketsArePaidFirstAndCrystalsComeBackFirst) {
  constexpr int front = 10, automatic = 30, quest = 40;
  KeptSkills kept{.ticketNum = 1, .crystalNum = 150, .keepCustomSkillPrice = 100};
  // The ticket pays for the first skill and 100 crystals for the second. The remaining 50 can't
  // pay for a third, so toggling the quest skill changes nothing, but a kept skill can still be
  // given up.
  kept.Toggle(SkillCustomType::Front, front);
  kept.Toggle(SkillCustomType::Auto, automatic);
  EXPECT_EQ(kept.AfterTicketPrice(), 1);
  EXPECT_EQ(kept.AfterCrystalPrice(), 100);
  EXPECT_FALSE(kept.CanToggle(SkillCustomType::Quest));
  EXPECT_TRUE(kept.CanToggle(SkillCustomType::Front));
  kept.Toggle(SkillCustomType::Quest, quest);
  EXPECT_THAT(kept.keepSkillIdList, ElementsAre(front, automatic));

  // The price is worked out again for the one skill left. The ticket covers it, so all 150
  // crystals are back.
  kept.Toggle(SkillCustomType::Front, front);
  EXPECT_THAT(kept.keepSkillIdList, ElementsAre(automatic));
  EXPECT_EQ(kept.AfterTicketPrice(), 1);
  EXPECT_EQ(kept.AfterCrystalNum(), 150);
}

}  // namespace
}  // namespace Varek::Model::CardCustomize
