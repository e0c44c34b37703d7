/*
 * Checks which entries of a medal exchange are offered, in which order, and what a row says about
 * the player's possessions. The fixture stores small master tables once and keeps the player's
 * side in one data object, which the tests change step by step. A new MedalExchangeOffers is built
 * from that data for each question, so a change shows in the next answer without any refresh.
 */
#include "framework/common/KorvoCoroutine.h"
#include "game/data/mst/LocalizeMstRecord.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/medal_trade/MedalExchangeOffers.h"
#include "tests/game/model/TablesFixture.h"
#include "tests/support/Frames.h"

namespace Varek {

using Data::Mst::ItemMstRecord;
using testing::ElementsAre;
using View::MedalTrade::MedalExchangeOffers;

// Item 1 is a cake, 2 and 3 are arcana of job 7, and 4 is a stamp. Card 5 is a weapon.
struct ExchangeOffers : TablesFixture {
  static constexpr int item = 1, card = 2, rewardSet = 20;

  ExchangeOffers() {
    Store<ItemMstRecord>({{.itemMstId = 1},
                          {.itemMstId = 2, .type = 11, .limitBreakCharacterMstId = 7, .limitBreakCount = 1},
                          {.itemMstId = 3, .type = 11, .limitBreakCharacterMstId = 7, .limitBreakCount = 2},
                          {.itemMstId = 4, .type = 14}});
    Store<Data::Mst::CardMstRecord>({{.cardMstId = 5, .cardUniqueId = 50, .cardType = 1}});
    // Set 1 holds both arcana. Set 2 pairs job 7 with card 5, so that what is shown for it can
    // depend on whether the player has the job.
    Store<Data::Mst::RewardSetMstRecord>(
        {{.rewardSetMstId = 1, .setMstId = 1, .objectType = item, .objectId = 2, .rewardSetType = 1},
         {.rewardSetMstId = 2, .setMstId = 1, .objectType = item, .objectId = 3, .rewardSetType = 1},
         {.rewardSetMstId = 3, .setMstId = 2, .objectType = 19, .objectId = 7, .rewardSetType = 2},
         {.rewardSetMstId = 4, .setMstId = 2, .objectType = card, .objectId = 5, .rewardSetType = 2}});
    data.cardMstContainer = MakePtr<CardMstContainer>();
  }
  // Makes an entry that is open at the fixture's noon. A count of 0 is taken as not given and
  // becomes 3, so an entry that allows no trade can't be made here.
  MedalTradeMstModel Entry(Data::Mst::MedalTradeMstRecord row) const {
    row.startTime = noon - hour;
    row.endTime = noon.AddDays(40);
    if (row.maxTradeCount == 0) row.maxTradeCount = 3;
    return ModelOf<MedalTradeMstModel>(row);
  }
  // Replaces the list, so a later call changes the job's limit break instead of adding a second
  // job.
  void OwnJob(int limitBreakCount) {
    data.characterModelList = {MakePtr<CharacterModel>(
        Data::Character::CharacterDataRecord{.characterMstId = 7, .limitBreakCount = limitBreakCount},
        CharacterMstModel())};
  }
  // Adds a copy with each call, unlike OwnJob. The master data is the first card in the
  // repository, which is card 5, the one the fixture stores.
  void OwnCard(int limitBreakCount) {
    data.storageCardModelList.push_back(CardModelFactory::CreateByDataAndMst(
        CardDataModel(Data::Card::CardDataRecord{.cardMstId = 5, .limitBreakCount = limitBreakCount}),
        CardMstModelRepository::GetAll().at(0)));
  }
  std::vector<int> Listed() const {
    std::vector<int> ids;
    for (const auto& offer : MedalExchangeOffers(data).All()) ids.push_back(offer.entry->medalTradeMstId);
    return ids;
  }

  MedalTradeMainInitialData data;
};

TEST_F(ExchangeOffers, WhatIsUsedUpForTodayStandsLastAndWhatIsOverNowhere) {
  for (const auto& [id, resetType, priority] :
       {std::tuple(1, 1, 1), {2, 1, 9}, {3, 0, 1}, {4, 1, 2}, {5, 1, 2}, {6, 0, 3}})
    data.selectedMedalTradeMstList.push_back(Entry(
        {.medalTradeMstId = id, .objectType = item, .objectId = 1, .resetType = resetType, .priority = priority}));
  // Item 99 is in no table, so this entry can't be listed.
  data.selectedMedalTradeMstList.push_back(Entry({.medalTradeMstId = 7, .objectType = item, .objectId = 99}));
  for (const int usedUp : {1, 3})
    data.medalTradeDataModelList.push_back(ModelOf<MedalTradeDataModel>({.medalTradeMstId = usedUp, .count = 3}));
  // Both 1 and 3 have used their 3 trades: 1 has reset type 1 and moves to the end, 3 has type 0
  // and goes. The rest stand by rising priority, 2, 2, 3 and 9.
  EXPECT_THAT(Listed(), ElementsAre(4, 5, 6, 2, 1));
  // Five entries with 3 trades left each: 2, 4, 5, 6 and also 7, which counts here though it isn't
  // listed.
  EXPECT_EQ(MedalExchangeOffers(data).TotalRemaining(), 15);
}

TEST_F(ExchangeOffers, AnArcanaIsOfferedWhileItsJobCanUseIt) {
  data.selectedMedalTradeMstList = {Entry({.medalTradeMstId = 1, .objectType = item, .objectId = 2})};
  EXPECT_THAT(Listed(), ElementsAre(1));
  // Arcana 2 has limit break count 1: a job at 1 still gets the offer, a job at 2 is past it.
  OwnJob(1);
  EXPECT_THAT(Listed(), ElementsAre(1));
  OwnJob(2);
  EXPECT_THAT(Listed(), ElementsAre());
  OwnJob(0);
  // The job could use it again at 0, but the one already held is enough to end the offer.
  data.itemDataModelList = {ModelOf<ItemDataModel>({.itemMstId = 2, .num = 1})};
  EXPECT_THAT(Listed(), ElementsAre());
}

TEST_F(ExchangeOffers, ARowTellsWhatThePlayerHas) {
  std::vector<Data::Mst::LocalizeScriptMstRecord> texts;
  // The texts a row is built from need some content, or a row with something to say would look as
  // empty as one without.
  for (const int key : {51376, 51377, 51378, 51379, 52855}) {
    Data::Mst::LocalizeScriptMstRecord row;
    row.id = row.TLM = key;
    row.EN = row.JP = "text";
    texts.push_back(row);
  }
  Store(texts);
  const auto loading = KorvoCoroutine::Process(LocalizationManager::LoadTranslateAllDB());
  // Loading runs over several frames, and the rows below need the texts, so the test stops here if
  // it doesn't finish.
  ASSERT_TRUE(StepUntil([&] { return !loading.IsRunning(); }));
  // Reduces an offer to four facts: whether it has a possession text, whether that has more than
  // one line, whether there is a limit break text, and which object is shown.
  const auto lines = [this](int type, int id) {
    const auto offer = MedalExchangeOffers(data).Of(Entry({.name = "It", .objectType = type, .objectId = id}));
    return std::tuple(!offer.possession.empty(), std::ranges::count(offer.possession, '\n') > 0,
                      !offer.limitBreak.empty(), offer.objectId);
  };
  EXPECT_EQ(lines(card, 5), std::tuple(true, false, false, 5));
  EXPECT_EQ(lines(card, 99), std::tuple(false, false, false, 99));
  EXPECT_EQ(lines(item, 4), std::tuple(false, false, false, 4));
  EXPECT_EQ(lines(rewardSet, 1), std::tuple(true, false, false, 1));
  EXPECT_EQ(lines(rewardSet, 2), std::tuple(true, true, false, 2));
  OwnCard(0);
  OwnCard(2);
  OwnJob(0);
  EXPECT_EQ(lines(card, 5), std::tuple(true, false, true, 5));
  // Before the job was owned, the shown id was 2, the set itself; now it is 5, the card inside it.
  EXPECT_EQ(lines(rewardSet, 2), std::tuple(true, true, true, 5)) << "the card is shown to who has the job";
}

}  // namespace Varek
