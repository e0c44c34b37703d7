/*
 * Checks the item models: what the player holds, how long an item is valid, what its card type
 * allows, and whether an arcana is still of use. The boost panel is tried last, as it joins item
 * masters with the boosts that run. Some tests store rows and go through the repositories, others
 * hand the lists straight to the model.
 */
#include "common/util/DateUtil.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/item/BoostItemContainerModel.h"
#include "game/model/item/ItemModel.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek::Model::Item {

using Data::Mst::ItemMstRecord;
using testing::ElementsAre;

struct ItemModelTest : TablesFixture {
  ItemMstRecord Open(ItemMstRecord item) const {
    item.startTime = noon - hour;
    item.endTime = noon + hour;
    return item;
  }
  // Data ids run against the master ids, so a list sorted by the wrong one shows up: item 3 has
  // data id 97, item 10 has 90.
  static ItemDataRecord Held(int id, int num) { return {.itemDataId = 100 - id, .itemMstId = id, .num = num}; }
};

TEST_F(ItemModelTest, WhatIsHeldComesByMasterId) {
  Store<ItemMstRecord>({{.itemMstId = 10}, {.itemMstId = 3}, {.itemMstId = 4}, {.itemMstId = 5}});
  // Item 4 is held zero times and 99 has no master, so neither is listed.
  Store(std::vector{Held(10, 1), Held(3, 2), Held(4, 0), Held(99, 7)});
  std::vector<std::pair<int, int>> held;
  for (const auto& item : ItemModelRepository::GetHoldAll()) held.emplace_back(item->ItemMstId(), item->Count());
  EXPECT_THAT(held, ElementsAre(std::pair(3, 2), std::pair(10, 1)));
  // An item with a master that isn't held still gives a model, with a count of 0. Without a master
  // there is none, so callers have to check for it.
  EXPECT_EQ(ItemModelRepository::GetByItemMstId(5)->Count(), 0);
  EXPECT_FALSE(ItemModelRepository::GetByItemMstId(99));
}

TEST_F(ItemModelTest, AnUnlimitedItemStaysValidPastItsStoredEnd) {
  const auto item = ModelOf<ItemMstModel>({.startTime = noon - hour, .endTime = DateTime(2029, 6, 1, 0, 0, 0)});
  // An end this far off is read as no end at all and replaced by the last time there is, so the
  // item is still valid in 2031.
  EXPECT_EQ(item.EndTime(), DateUtil::EpochEnd());
  EXPECT_FALSE(ModelOf<ItemMstModel>({.startTime = noon - hour, .endTime = noon}).IsValid());
  ServerTime::SetNow(DateTime(2031, 1, 1, 0, 0, 0));
  EXPECT_TRUE(item.IsValid());
}

TEST_F(ItemModelTest, MaterialsAreToldByTheirCardType) {
  std::vector<int> amongCards, merged, unsold;
  for (int type = 0; type <= 14; type++) {
    const ItemModel item(ModelOf<ItemMstModel>({.cardType = type}));
    if (!item.IsNotDisplayItem()) amongCards.push_back(type);
    if (item.IsMergeMaterial()) merged.push_back(type);
    if (item.IsNotSaleMaterialItem()) unsold.push_back(type);
  }
  // Type 6 is displayed but is no merge material. Types 5, 7 and 10 can be merged and also sold.
  EXPECT_THAT(amongCards, ElementsAre(5, 6, 7, 8, 9, 10, 11, 12, 13));
  EXPECT_THAT(merged, ElementsAre(5, 7, 8, 9, 10, 11, 12, 13));
  EXPECT_THAT(unsold, ElementsAre(8, 9, 11, 12, 13));
}

TEST_F(ItemModelTest, AnItemIsOfferedAsPaymentFromTwentyOn) {
  // Both conditions are needed: the content has to be enabled and at least 20 have to be held.
  for (const auto& [isOn, num, isVisible] : {std::tuple(true, 20, true), {true, 19, false}, {false, 20, false}}) {
    ContentsBlocker::Instance().Initialize(isOn ? R"({"VozCrystalCanUse": 1})" : "{}");
    const ItemModel item(ModelOf<ItemMstModel>(Open({})), ModelOf<ItemDataModel>(Held(1, num)));
    EXPECT_EQ(item.IsVisibleOtherPayItem(), isVisible) << num;
  }
}

TEST_F(ItemModelTest, AnArcanaIsOfUseUntilItIsHeldOrOutgrown) {
  using enum ItemModel::ArcanaValidType;
  const auto arcana = [](int id, int job, int count) {
    return ModelOf<ItemMstModel>(
        {.itemMstId = id, .type = 11, .limitBreakCharacterMstId = job, .limitBreakCount = count});
  };
  // Items 2 to 4 raise the limit break of a job, item 5 awakens one, and item 1 is no arcana at
  // all.
  const ItemModel::Masters items{ModelOf<ItemMstModel>({.itemMstId = 1}), arcana(2, 7, 2), arcana(3, 7, 1),
                                 arcana(4, 8, 1),
                                 ModelOf<ItemMstModel>({.itemMstId = 5, .type = 23, .jobAwakeningCharacterMstId = 7})};
  const ItemModel::Holdings held{ModelOf<ItemDataModel>(Held(1, 1)), ModelOf<ItemDataModel>(Held(2, 0)),
                                 ModelOf<ItemDataModel>(Held(4, 1))};
  const ItemModel::Jobs jobs{
      MakePtr<CharacterModel>(CharacterModel({.characterMstId = 7, .limitBreakCount = 2, .isJobAwakening = true}, {}))};
  // A count of 0 isn't a holding, so item 2 stays valid. Item 3 is used up because job 7 has
  // passed its count of 1, and item 5 because that job is awakened. The last number is the job if
  // the player has it, 0 if not, and -1 if the item is no arcana or unknown.
  for (const auto& [id, validity, job] : {std::tuple(1, Valid, -1),
                                          {2, Valid, 7},
                                          {3, AlreadyUse, 7},
                                          {4, AlreadyPossession, 0},
                                          {5, AlreadyUse, 7},
                                          {6, None, -1}}) {
    EXPECT_EQ(ItemModel::GetArcanaValidType(id, items, held, jobs), validity) << id;
    EXPECT_EQ(ItemModel::IsJobPossessionIfArcana(items, id, jobs), job) << id;
  }
}

TEST_F(ItemModelTest, TheBoostPanelShowsTheItemThatRuns) {
  Store<ItemMstRecord>({Open({.itemMstId = 1, .effectType = 2}),
                        Open({.itemMstId = 2, .effectType = 2}),
                        {.itemMstId = 3, .effectType = 4}});
  Store<BoostItemRecord>({{.effectType = 2, .effectItemMstId = 2, .startTime = noon, .endTime = noon + hour}});
  const auto boosts = BoostItemContainerModelFactory::Create();
  // Both items have the effect type 2; the second is shown because the running boost names it,
  // although the first comes earlier.
  EXPECT_EQ(boosts->GetBoostedExpBoostItemModel()->ItemMstModel()->itemMstId, 2);
  EXPECT_TRUE(boosts->ExistsBoostedx2Item());
  EXPECT_FALSE(boosts->ExistsBoostedx3Item() || boosts->HaveBoostItem());
  EXPECT_FALSE(boosts->GetBoostedGoldBoostItemModel());  // its only item has expired

  // The same container is asked again without being rebuilt. With the boost over, it goes back to
  // the first item of that effect.
  ServerTime::SetNow(ServerTime::Now() + hour);
  EXPECT_EQ(boosts->GetBoostedExpBoostItemModel()->ItemMstModel()->itemMstId, 1);
  EXPECT_FALSE(boosts->ExistsBoostedItem());
}

}  // namespace Varek::Model::Item
