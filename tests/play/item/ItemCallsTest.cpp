/*
 * Sends the client's item, boost, storage and collection calls to the test server without going
 * through a screen's buttons, then compares what the client's repositories hold with the expected
 * numbers. Server state is arranged or read inside OnServer, and the client is started with Start
 * before it makes calls. Later numbers build on earlier steps within a test, so the order of calls
 * matters. Further tests cover how rewards are named and pictured by kind, and how much of a gift
 * the player's limits let through.
 */
#include <gmock/gmock.h>

#include "framework/common/KorvoCoroutine.h"
#include "game/asset_bundle/item/LoadRewardSpriteManager.h"
#include "game/config/ObjectType.h"
#include "game/data/mst/CharacterMstRecords.h"
#include "game/data/mst/RewardMstRecords.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/card/CardDataModel.h"
#include "game/model/collection/CollectionDataModel.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/item/BoostItemContainerModel.h"
#include "game/model/item/ItemModel.h"
#include "game/model/item/TimeLimitedItemDataModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/item/ItemApi.h"
#include "game/net/storage/StorageApi.h"
#include "game/view/common/LocalImageAssetProvider.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Purse.h"
#include "tests/play/CallsFixture.h"

namespace Play {

using namespace Standin;
using namespace Varek::Net::Http::Item;
using Data::Storage::CardStorageDataRecord;

struct ItemCalls : CallsFixture {
  static constexpr int cake = 1, studyCandle = 5, tripleCandle = 8, gossip = 10, notebook = 11, coinCandle = 19,
                       silverKey = 101, whetstone = 401, smithsFavour = 419;

  // Loads the holdings before it reads them, so it works after the cache was emptied as well. The
  // item must be among the holdings, because the model found is used without a check.
  int Count(int itemMstId) {
    EXPECT_TRUE(Result(ItemModelRepository::GetAllFromCacheOrDownload()));
    return ItemModelRepository::GetByItemMstId(itemMstId)->Count();
  }
};

TEST_F(ItemCalls, HoldingsAreFetchedOnceAndEveryLoadEnds) {
  Start();
  // Empties the client's cache, so that the next load has to ask the server.
  ItemDataModelRepository::DebugDeleteItemRecord();
  int errors = 0;
  // The failed load must come to an end and report its error once. The fault is spent on that
  // load, as the Count after it succeeds.
  server.faults.Add({.path = "/api/item/*", .errorCode = 10'001});
  EXPECT_FALSE(Result(ItemModelRepository::GetAllFromCacheOrDownload([&](const auto&) { errors++; })));
  EXPECT_EQ(errors, 1);
  EXPECT_EQ(Count(cake), 5);
  // Taken after a load that succeeded. An equal number after the next Count shows that it was
  // answered from the cache.
  const size_t calls = server.requests.All("/api/item/*").size();
  EXPECT_EQ(Count(notebook), 10);
  EXPECT_EQ(server.requests.All("/api/item/*").size(), calls);
  // No boosts at all is still a successful answer with an empty list, not a failure.
  EXPECT_TRUE(Result(BoostItemDataModelRepository::GetAllFromCacheOrDownload()).value().empty());
}

// The one row that a sale answers with would have passed for all that the player holds.
TEST_F(ItemCalls, ASaleAfterAUseLeavesThePlayerEverythingElse) {
  Start();
  const int gold = UserModelRepository::GetOwn()->money;
  EXPECT_TRUE(Result(ItemApi::UseItemData({cake, 1})).success);
  EXPECT_TRUE(Result(ItemApi::ItemSell({whetstone, 2})).success);
  // The player starts with 30 stamina and one cake adds 50.
  EXPECT_EQ(UserModelRepository::GetOwn()->Stamina(), 80);
  // Two whetstones bring 100 gold each.
  EXPECT_EQ(UserModelRepository::GetOwn()->money, gold + 200);
  EXPECT_EQ(std::pair(Count(cake), Count(whetstone)), std::pair(4, 8));

  // The two lists go together by position: three notebooks and one gossip.
  EXPECT_TRUE(Result(ItemApi::UseMultiItemData({{notebook, gossip}, {3, 1}})).success);
  EXPECT_EQ(Count(notebook), 7);
  const auto user = UserModelRepository::GetOwn();
  // The user's exp counts only from the start of the present level, so the cost of each level
  // already passed is added back to get everything that was earned.
  int earned = user->exp;
  OnServer([&](Player& ann) {
    for (int level = 1; level < user->level; level++)
      earned += ann.world.Master().Find(&Data::Mst::UserLevelupMstRecord::level, level)->levelupExp;
  });
  // At level 1 the loop above would add nothing, and the sum would not show that levels were
  // passed.
  EXPECT_GT(user->level, 1);
  EXPECT_EQ(std::pair(user->characterPoint, earned), std::pair(300, 500));
}

TEST_F(ItemCalls, ARefusalChangesNothing) {
  Start();
  // In turn: a count of zero, six cakes where five are held, a key, a boost through the plain use
  // call, and an id that the player doesn't hold. The first element names its type so that the
  // plain braces after it can convert to it.
  for (const UseItemDataReq request : {UseItemDataReq{cake, 0}, {cake, 6}, {silverKey, 1}, {studyCandle, 1}, {9999, 1}})
    EXPECT_NE(Result(ItemApi::UseItemData(request)).message, "") << request.itemMstId;
  // Each six notebooks would fit into the ten held, but twelve together don't. The cake in the
  // same request must then stay too, which the count of 5 below confirms.
  EXPECT_FALSE(Result(ItemApi::UseMultiItemData({{cake, notebook, notebook}, {1, 6, 6}})).success);
  EXPECT_FALSE(Result(ItemApi::ItemSell({smithsFavour, 1})).success);
  // A double and a triple boost exclude each other even within one request, and neither is taken.
  EXPECT_FALSE(Result(ItemApi::SetMultiBoostItem({{studyCandle, tripleCandle}})).success);
  EXPECT_THAT((std::vector{Count(cake), Count(notebook), Count(smithsFavour), Count(studyCandle)}),
              testing::ElementsAre(5, 10, 1, 3));
  EXPECT_EQ(UserModelRepository::GetOwn()->Stamina(), 30);
}

TEST_F(ItemCalls, DoubleBoostsKeepTheTripleOneOutUntilTheyEnd) {
  Start();
  EXPECT_EQ(Count(studyCandle), 3);
  EXPECT_TRUE(Result(ItemApi::SetMultiBoostItem({{studyCandle, coinCandle}})).success);
  const auto boosts = BoostItemContainerModelFactory::Create();
  EXPECT_TRUE(boosts->GoldBoostItemModel()->IsBoost());
  EXPECT_EQ(boosts->ExpBoostItemModel()->Num(), 2);
  EXPECT_THAT(boosts->ExpGoldDropBoostItemModel()->CanNotUseItemText(), testing::HasSubstr("together"));
  EXPECT_FALSE(Result(ItemApi::SetBoostItem({tripleCandle})).success);

  // The container made before the clock moved is asked again, so it has to judge by the present
  // time and not by the time at which it was made.
  MoveClock(TimeSpan(0, 31, 0));
  EXPECT_FALSE(boosts->ExistsBoostedItem());
  EXPECT_TRUE(Result(ItemApi::SetBoostItem({tripleCandle})).success);
  EXPECT_TRUE(BoostItemContainerModelFactory::Create()->ExistsBoostedx3Item());
  // The two boosts that ended are no longer listed beside the new one.
  EXPECT_EQ(BoostItemDataModelRepository::GetAll().size(), 1u);
}

TEST_F(ItemCalls, ABatchSaysWhenItWasBoughtAndHowLongItKeeps) {
  // One o'clock at night lies close to the change of day: a date shifted back by two hours would
  // read 12/19.
  const DateTime night(2026, 12, 20, 1, 0, 0);
  OnServer([&](Player& player) {
    // The end is 30 December at 1:00, so the "3 d left" below depends on the date at which the
    // fixture's clock stands.
    const DateTime end = night + TimeSpan::FromDays(10);
    // Only the first batch comes back, with one of its two cakes left. The second is used up and
    // the third was valid only until 20 December.
    player.All<TimeLimitedItemDataRecord>() = {
        {.itemMstId = cake, .gainNum = 2, .useNum = 1, .validTime = end, .createdTime = night},
        {.itemMstId = cake, .gainNum = 2, .useNum = 2, .validTime = end, .createdTime = night},  // spent
        {.itemMstId = cake, .gainNum = 2, .validTime = night}};
  });
  Start();
  const auto batches = Result(ItemApi::GetTimeLimitedItemDataList(cake)).timeLimitedItemDataList;
  ASSERT_EQ(batches.size(), 1u);
  EXPECT_EQ(TimeLimitedItemDataModel(batches[0]).purchaseDateStr(), "12/20/2026");
  EXPECT_EQ(TimeLimitedItemDataModel(batches[0]).ValidTimeStr(), "Available: 3 d left");
}

TEST_F(ItemCalls, ARewardHasNameAndPictureByItsKind) {
  Start();
  const auto picture = [this](int type, int id) {
    return Result(LoadRewardSpriteManager::LoadSpriteByObjectTypeAndObjectId(type, id));
  };
  // Kinds 11 and 202 both lead to the same cake. Gold, crystals and the gear set slot are named by
  // their kind alone and pass 0 as id.
  for (const auto& [type, id, name] : {std::tuple(11, cake, "Ember Cake"),
                                       {2, 101, "Tin Whistle"},
                                       {19, 3, "Oriel, Novice"},
                                       {5, 0, "Gold"},
                                       {114, 0, "Magic Crystals"},
                                       {20, 1, "Item set"},
                                       {22, 0, "Gear set slot"},
                                       {23, 6, "Encore"},
                                       {101, 1, "Keeper of a Lantern"},
                                       {102, 31, "A Table by the Door"},
                                       {202, cake, "Ember Cake"}}) {
    EXPECT_EQ(ObjectModel::GetObjectName(type, id), name);
    EXPECT_TRUE(picture(type, id)) << name;
  }
  EXPECT_EQ(picture(14, 0), LocalImageAssetProvider::GetCrystalLargeImage());
  EXPECT_FALSE(picture(102, 9999)) << "a title that the masters lack";
  // An unknown id gives a text that names it, or an empty description, instead of ending the
  // program.
  EXPECT_EQ(ObjectModel::GetObjectName(2, 7), "Unknown cardMstId: 7");
  EXPECT_EQ(ObjectModel::GetObjectDescription(1, 9999), "");

  // Ties id 1 of kind 21 to character 3. With the flag set the name is taken through this row and
  // gives Oriel; without the flag the same id gives Maren.
  Rdb::Instance().RegistrationDataAtLocalDB(
      Data::Mst::BattleCharacterMultipleMstRecord{.battleCharacterMultipleMstId = 1, .characterMstId = 3});
  ContentsBlocker::Instance().Initialize(R"({"NewCharacterVisualChange": 1})");
  EXPECT_EQ(ObjectModel::GetObjectName(21, 1), "Oriel, Novice");
  ContentsBlocker::Instance().Initialize("{}");
  EXPECT_EQ(ObjectModel::GetObjectName(21, 1), "Maren, Lamplighter");
}

TEST_F(ItemCalls, TheCollectionAndTheWarehouseComeFromTheServer) {
  OnServer([](Player& player) { player.All<CardStorageDataRecord>().push_back({GiveCard(player, 110, 80, 4), 31}); });
  Start();
  const auto stored = Result(LoadModels<CardDataModel, CardStorageDataRecord>(StorageApi::GetCardStorageDataList, {}));
  ASSERT_EQ(stored.value().size(), 1u);
  EXPECT_EQ(std::tuple((*stored)[0].CardStorageDataId(), (*stored)[0]->level, (*stored)[0]->maxLevel),
            std::tuple(31, 80, 120));

  std::map<CollectionObjectType, std::map<int, int>> entries;
  // The result is named in the loop's head to keep it alive. Before C++23, a range taken straight
  // from the temporary result would refer to a list that is already destroyed.
  for (const auto all = Result(CollectionDataModelRepository::GetAll()); const auto& entry : all.value())
    entries[entry.ObjectType()][entry.ObjectId()] = entry.ObjectMaxLv();
  // The entry holds the card's highest level, 120, and not the 80 that it has reached.
  EXPECT_EQ(entries[CollectionObjectType::Weapon][110], 120);
  EXPECT_EQ(entries[CollectionObjectType::Character].size(), 3u);
}

TEST_F(ItemCalls, WhatALimitKeepsBackIsNotGiven) {
  OnServer([](Player& player) {
    // Works on the server's player directly. Each call changes what the next one finds, so the
    // order of the lines below counts.
    const auto give = [&](ObjectType type, int id, int num) {
      const Given given = GiveObject(player, static_cast<int>(type), id, num);
      return std::tuple(given.keptBack, given.isNew, given.crystals);
    };
    // Under this limit two of the three copies of card 305 find room and one is kept back. Card
    // 101 is not stopped by it.
    UserDataOf(player).maxNightMare = 6;
    UserDataOf(player).money = 999'999'990;
    EXPECT_EQ(give(ObjectType::Card, 305, 3), std::tuple(1, true, 0));
    EXPECT_EQ(give(ObjectType::Card, 101, 1), std::tuple(0, false, 0));
    // The set is kept back whole and none of its gold is paid out, otherwise the next line would
    // find less room.
    EXPECT_EQ(give(ObjectType::RewardSet, 1, 1), std::tuple(1, false, 0));  // it holds gold
    // 999,999,990 and 10 would make one more than 999,999,999, so 9 are given and 1 is kept back.
    EXPECT_EQ(give(ObjectType::Money, 0, 10), std::tuple(1, false, 0));
    // Five cakes are held already, so 99,999 more go over a limit of 99,999 by five.
    EXPECT_EQ(give(ObjectType::Item, cake, 99'999), std::tuple(5, false, 0));
    const int gems = GemsOf(player).Total();
    // The first set brings a new job. The second finds it owned and gives 100 crystals in its
    // place, so the jobs grow by one only.
    EXPECT_EQ(give(ObjectType::RewardSet, 2, 2), std::tuple(0, true, 100));  // a job, twice
    EXPECT_EQ(GemsOf(player).Total(), gems + 100);
    EXPECT_EQ(JobsOf(player).size(), 4u);
  });
}

}  // namespace Play
