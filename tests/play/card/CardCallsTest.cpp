/*
 * Calls the client's card and job functions without any screens and compares what its local tables
 * then hold with the server's records. A test sets up the player on the server, starts the client,
 * makes its calls and lets ExpectTablesToAgree() look for records that are missing, stale or left
 * over. Result() waits for a call and gives its answer. What is set up before Start() is what the
 * client loads; what a call changes later has to reach the tables through that call.
 */
#include <gmock/gmock.h>

#include "common/core/ObjectExtension.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/config/ObjectType.h"
#include "game/controller/card/CardListControllerExtension.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/job/JobAwakeningAbilityMstModel.h"
#include "game/model/job/JobModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/card/CardApi.h"
#include "game/net/character/CharacterApi.h"
#include "game/net/job/JobApi.h"
#include "standin/card/Growth.h"
#include "standin/server/Handler.h"
#include "standin/shop/Purse.h"
#include "tests/play/CallsFixture.h"

namespace Play {

using namespace Standin;

struct CardCalls : CallsFixture {
  // Of what a new player has, by cardDataId.
  static constexpr int lockedBook = 1, fullKnife = 2, crossbow = 3, whistle = 6, knife = 8, grownCrossbow = 20;
  // These aren't cardDataIds: the first is a cardMstId for StartRich(), the others are items.
  static constexpr int kindledBook = 1104, silverMedal = 4, smithsFavour = 419, token = 811, goldLeaf = 822;

  // Money, items and the extra card are given before Start(), so the client's first load has them.
  // With 0 no card is added and given stays 0. A failed assertion at the end leaves this function
  // but not the test that called it.
  void StartRich(int cardMstId = 0) {
    OnServer([&](Player& ann) {
      UserDataOf(ann).money = 1'000'000;
      for (const int item : {304, token, goldLeaf}) GiveObject(ann, static_cast<int>(ObjectType::Item), item, 20);
      if (cardMstId) given = GiveCard(ann, cardMstId).cardDataId;
    });
    Start();
    ASSERT_TRUE(Result(CardModelRepository::GetCardModelList()));
  }
  // Looks the record up at each call, so the model shows what the last answer has stored. For a
  // card that is gone there is no record to build on.
  static Ptr<CardModel> Card(int id) {
    return CardModelRepository::GetCardModel(CardDataModelRepository::GetByCardDataId(id));
  }
  // Cards, jobs and items as the server has them.
  std::set<std::string> Holdings() {
    std::set<std::string> all;
    OnServer([&](Player& ann) {
      for (const auto& card : CardsOf(ann)) all.insert(Dump(card));
      for (const auto& job : JobsOf(ann)) all.insert(Dump(job));
      for (const auto& item : ItemsOf(ann)) all.insert(Dump(item));
    });
    return all;
  }
  void ExpectTablesToAgree() {
    std::set<std::string> all;
    // If the table is empty, the list call fetches the cards from the server, so a table that was
    // cleared on purpose passes here too.
    const auto cards = Result(CardModelRepository::GetCardModelList()).value();
    const auto jobs = Result(CharacterModelRepository::GetCharacterModelList()).value();
    const auto items = Result(ItemDataModelRepository::GetItemModelList()).value();
    for (const auto& card : cards) all.insert(Dump(*card->DataModel()));
    for (const auto& job : jobs) all.insert(Dump(job->Record()));
    for (const auto& item : items) all.insert(Dump(*item));
    EXPECT_THAT(all, testing::ContainerEq(Holdings()));
  }

  int given = 0;
};

TEST_F(CardCalls, EveryLoadEnds) {
  OnServer([](Player& ann) { CardsOf(ann).clear(); });
  Start();
  // With characters still on the device the list would be answered from there, and the fault would
  // meet no call.
  Rdb::Instance().DeleteAll<Data::Character::CharacterDataRecord>();
  int errors = 0;
  for (const char* path : {"/api/card_info/*", "/api/character/*"})
    server.faults.Add({.path = path, .errorCode = 10'001});
  // Each fault is used up by one call. The failure has to reach both the callback and whoever
  // waits, and the same call then works again.
  EXPECT_FALSE(Result(CardModelRepository::GetCardModelList([&](const auto&) { errors++; })));
  EXPECT_FALSE(Result(CharacterModelRepository::GetCharacterModelList([&](const auto&) { errors++; })));
  EXPECT_EQ(errors, 2);
  // A player without cards gets an empty list, which is a success and not the missing value of a
  // failure.
  EXPECT_TRUE(Result(CardModelRepository::GetCardModelList()).value().empty());
  EXPECT_TRUE(Result(CardModelRepository::GetCardModelListByStorageData()).value().empty());
  EXPECT_EQ(Result(CharacterModelRepository::GetCharacterModelList()).value().size(), 3u);
}

// The locked card alone would have passed for all that the player has.
TEST_F(CardCalls, ALockAfterAPresentLeavesThePlayerAllCards) {
  StartRich();
  // Leaves the client in the state where it has to ask for its cards again. The lock's answer
  // brings one card, and storing it must not make the table look filled.
  CardDataModelRepository::DebugDeleteCardDataRecord();
  EXPECT_TRUE(Result(CardApi::ProtectCard(whistle, true)).isSuccess);
  ExpectTablesToAgree();
  EXPECT_TRUE(Result(CardApi::UpdateCardStoryStep(whistle, 2)).success);
  EXPECT_TRUE(Card(whistle)->IsProtect());
  EXPECT_EQ(Card(whistle)->OpenedStoryStep(), 2);
}

TEST_F(CardCalls, SoldCardsAndAPagesSettingsOutlastARestart) {
  const auto page = [] {
    return CardListExtensionModelRepository::GetByCardListExtension(CardPageType::Sale, CollectionObjectType::Weapon);
  };
  // The sale and the settings are made in one run and looked for in the next, so they have to
  // outlast the first run's memory.
  EarlierRun([&] {
    StartRich(102);
    EXPECT_EQ(Result(CardApi::CardSell({whistle, given})).sellPrice, 3000);
    auto settings = page();
    settings.CardRefineBuffDebuffWeaponTypeDic[CardRefineBuffDeBuffSkillEffectType::PhysicalDefenceDown] = "on";
    settings.SearchString = "Breach";
    CardListExtensionModelRepository::SetCardListExtensionModel(settings);
  });
  Start();
  ExpectTablesToAgree();
  EXPECT_FALSE(CardDataModelRepository::GetByCardDataId(whistle));
  // The 1'000'000 from the start and the 3000 of the sale.
  EXPECT_EQ(UserModelRepository::GetOwn()->money, 1'003'000);
  EXPECT_EQ(ItemModelRepository::GetByItemMstId(silverMedal)->Count(), 14);
  const auto shown =
      CardListControllerExtension().RefineCardList(Result(CardModelRepository::GetCardModelList()).value(), page());
  ASSERT_EQ(shown.size(), 2u);
  // The name has no "Breach" in it, so the search looks at more than the names of the cards.
  EXPECT_EQ(shown[0]->Name(), "Carpenter's Hammer");
}

TEST_F(CardCalls, ARefusalChangesNothing) {
  OnServer([](Player& ann) {
    UserDataOf(ann).money = 10;
    // A card in a deck can't be sold.
    CardOf(ann, crossbow).isDeck = true;
  });
  Start();
  ExpectTablesToAgree();
  const auto before = Holdings();
  // The whistle alone could be sold. Beside it come a locked card, one in a deck, the whistle a
  // second time and a card that doesn't exist. One bad card refuses the whole sale, so the whistle
  // has to stay.
  for (const int other : {lockedBook, crossbow, whistle, 999})
    EXPECT_FALSE(Result(CardApi::CardSell({whistle, other})).success);
  EXPECT_THAT(Result(CardApi::Evolution(crossbow)).message, testing::HasSubstr("level"));
  // This card has the level it needs, but the player's 10 coins don't pay for it.
  EXPECT_THAT(Result(CardApi::Evolution(grownCrossbow)).message, testing::HasSubstr("gold"));
  EXPECT_THAT(Result(CardApi::LimitBreak(fullKnife, {knife}, {})).message, testing::HasSubstr("all its limits"));
  EXPECT_THAT(Result(CardApi::LimitBreak(knife, {whistle}, {})).message, testing::HasSubstr("fit"));
  EXPECT_THAT(Result(CardApi::LimitBreak(knife, {}, {{smithsFavour, 0, 2}})).message, testing::HasSubstr("materials"));
  // The refusals are checked on the server first, then on the client, which must not have taken a
  // card or money off in advance.
  EXPECT_EQ(Holdings(), before);
  ExpectTablesToAgree();
  EXPECT_EQ(UserModelRepository::GetOwn()->money, 10);
}

TEST_F(CardCalls, PreviewsChangeNothingAndAgreeWithTheGrowth) {
  OnServer([](Player& ann) {
    auto& card = CardOf(ann, grownCrossbow);
    card.plusAttack = 50;
    // The stats are worked out again with the bonus before the client loads them, so the previews
    // have to reckon with it too.
    RefreshCard(ann.world, card);
  });
  StartRich(113);
  const auto merged = Result(CardMergeApi::PreMerge(grownCrossbow, {given}, {}));
  EXPECT_GE(merged.preMergeData.value().afterAttack, Card(grownCrossbow)->Attack());
  const std::vector<Data::Card::MaterialData> favour = {{.itemMstId = smithsFavour, .itemNum = 1}};
  const auto evolved = Result(CardApi::PreEvolution(grownCrossbow));
  // Still the old cardMstId: the preview has answered with the new card's values but stored
  // nothing.
  EXPECT_EQ(Card(grownCrossbow)->CardMstId(), 113);
  EXPECT_TRUE(Result(CardApi::Evolution(grownCrossbow)).success);
  EXPECT_EQ(Card(grownCrossbow)->Attack(), evolved.newCardData->attack);
  EXPECT_EQ(Card(grownCrossbow)->EvolutionLevel(), 1);

  const auto broken = Result(CardApi::PreLimitBreak(grownCrossbow, {given}, favour)).preLimitBreakLogData;
  EXPECT_EQ(Result(CardApi::LimitBreak(grownCrossbow, {given}, favour)).logData.afterLimitBreakCount, 2);
  EXPECT_EQ(Card(grownCrossbow)->MaxLevel(), broken.afterMaxLevel);
  EXPECT_EQ(Card(grownCrossbow)->MaxAttack(), broken.afterMaxAttack);
  // The costs of the evolution and the limit break are missing, and nothing else. The previews,
  // the one for merging among them, were free.
  EXPECT_EQ(UserModelRepository::GetOwn()->money, 1'000'000 - evolved.evolutionCost - broken.costMoney);
  ExpectTablesToAgree();
}

TEST_F(CardCalls, CustomisingRaisesStatsToTheirLimitAndKeepsWhatIsPaidFor) {
  // The 150 gems pay for keeping two skills, and 50 are left at the end.
  OnServer([](Player& ann) { ann.One<Gems>() = {.free = 150}; });
  StartRich(kindledBook);
  EXPECT_EQ(Result(CardApi::GetCustomParameterMaterialList()).itemDataList.size(), 1u);
  // Each leaf adds 10. The 11 for attack would make 110 and stop at the limit of 100; the 2 for
  // magic defence make 20.
  Result(CardApi::CustomParameter({given, {{0, goldLeaf, 11, 1}, {0, goldLeaf, 2, 4}}}));
  const auto card = Card(given);
  EXPECT_EQ(std::pair(card->PlusAttack(), card->PlusMagicDefence()), std::pair(100, 20));
  const auto skills = Result(CardApi::GetCustomSkillList(given));
  std::vector<int> aids;
  for (const auto& skill : skills.autoSkillList) aids.push_back(skill.skillMstId);
  EXPECT_THAT(aids, testing::ElementsAre(133, 233, 333, 433));  // none is weaker than its own

  bool isTold = false;
  // The two skills named here are to be kept, so the auto skill is the one that may change, to one
  // from the list above.
  CardApi::CustomSkill(given, 1, {card->QuestSkillMstId(), card->FrontSkillMstId()},
                       [&](const auto&) { isTold = true; });
  WaitUntil("the new skills", [&] { return isTold; });
  // The table has been emptied, so the comparison that follows loads the cards again and with them
  // the new skill.
  EXPECT_TRUE(CardDataModelRepository::GetAll().empty());
  ExpectTablesToAgree();
  EXPECT_EQ(Card(given)->FrontSkillMstId(), card->FrontSkillMstId());
  EXPECT_THAT(aids, testing::Contains(Card(given)->AutoSkillMstId()));
  EXPECT_EQ(ItemModelRepository::GetByItemMstId(token)->Count(), 19);
  OnServer([](Player& ann) { EXPECT_EQ(GemsOf(ann).Total(), 50); });
}

TEST_F(CardCalls, CopiesOfACompleteCardAreExchanged) {
  OnServer([](Player& ann) { GiveCard(ann, 113, 1, 4); });
  StartRich(113);
  EXPECT_EQ(Result(CardApi::GetCardExchangeTargetList()).cardExchangeTargetList.at(0).possibleExchangeCount, 3);
  EXPECT_FALSE(Result(CardApi::ExistsPossibleExchangeCard({whistle})).success);
  // One copy brings one medal, and the card has to leave the client's table without another load.
  EXPECT_EQ(Result(CardApi::ExchangeCard({given})).sumMedalCount, 1);
  EXPECT_FALSE(CardDataModelRepository::GetByCardDataId(given));
}

TEST_F(CardCalls, TheAvatarHoldsTheFirstWeaponOfItsDeckAndNoneAfterAFailure) {
  Start();
  EXPECT_EQ(Result(CardModelFactory::CreateQuestAvatarWeaponCardModel())->CardMstId(), 115);
  // With no cards on the device the avatar needs a load, and that load fails. The call has to end
  // with no weapon instead of waiting on.
  CardDataModelRepository::DebugDeleteCardDataRecord();
  server.faults.Add({.path = CardApi::CardDataListUrl, .errorCode = 10'001});
  EXPECT_FALSE(Result(CardModelFactory::CreateGvgAvatarWeaponCardModel()));
}

TEST_F(CardCalls, AJobGrows) {
  OnServer([](Player& ann) { UserDataOf(ann).characterPoint = 1'000'000; });
  StartRich();
  ExpectTablesToAgree();
  const size_t abilities = JobAwakeningAbilityMstModelRepository::GetAllActiveSkillList().size();
  // More points than the job can take at its present limit. What is left over stays with the
  // player and is spent after the limit break and the awakening have made room.
  Result(CharacterApi::AddCharacterPoint({1, 1'000'000}));
  EXPECT_TRUE(Result(CharacterApi::PreCharacterLimitBreak({1})).item.success);
  Result(CharacterApi::CharacterLimitBreak({1}));
  Result(CharacterApi::CharacterAwakening({1}));
  // The points are read at this moment, so this offers whatever the first round has left. Some
  // still remain at level 65.
  Result(CharacterApi::AddCharacterPoint({1, UserModelRepository::GetOwn()->characterPoint}));
  Result(CharacterApi::UpdateCharacterStoryStep({1, 30}));
  Result(CharacterApi::UpdateAvatarCharacterMstId({1, 8}));
  const auto job = CharacterModelRepository::GetDataOrMstByCharacterMstId(1);
  EXPECT_EQ(std::tuple(job->Level(), job->OpenedStoryStep(), job->AvatarCharacterMstId()), std::tuple(65, 30, 8));
  EXPECT_GT(UserModelRepository::GetOwn()->characterPoint, 0);
  EXPECT_EQ(JobAwakeningAbilityMstModelRepository::GetAllActiveSkillList().size(), abilities + 1);

  int errors = 0;
  // Job 2 may not do either of these. The calls have to report through the error callback, and the
  // tables must not keep the wish.
  CharacterApi::UpdateCharacterStoryStep({2, 9}, {}, [&](const auto&) { errors++; });
  CharacterApi::UpdateAvatarCharacterMstId({2, 8}, {}, [&](const auto&) { errors++; });
  WaitUntil("both refusals", [&] { return errors == 2; });
  ExpectTablesToAgree();
  // Fetched twice, the bonus has to replace its record and not add a second one.
  for (int i = 0; i < 2; i++) Result(CharacterApi::GetCharacterBonusData());
  EXPECT_EQ(Rdb::Instance().GetDataSync<Data::User::UserCharacterBonusData>().size(), 1u);
}

TEST_F(CardCalls, AProfilesJobIsFetchedUntilTheDeviceHasIt) {
  // Answers in place of the server with job 3 and no other. Being static, it stays in force after
  // the test.
  static const Handler jobs(JobApi::GetJobDataList.url, [](const BriscEmptyReq&, Player&) {
    return JobApi::GetJobDataListRes{{{.jobMstId = 3, .level = 7}}};
  });
  Start();
  EXPECT_FALSE(Result(JobDataModelRepository::GetJobDataModel(9)));
  EXPECT_FALSE(Result(JobDataModelRepository::GetJobDataModel(9)));
  EXPECT_EQ(Result(JobDataModelRepository::GetJobDataModel(3))->level, 7);
  // Job 9 is never in the answer, so it is asked for twice. Job 3 came with those answers and
  // needs no third request.
  EXPECT_EQ(server.requests.All("/api/job/*").size(), 2u);
  const auto all = JobModelRepository::GetJobModelList(JobDataModelRepository::GetAll());
  ASSERT_EQ(all.size(), 1u);
  EXPECT_EQ(all[0].jobMstModel->name, "Novice");
}

TEST_F(CardCalls, EveryCardAndJobHasItsPictures) {
  Start();
  Finish([]() -> Routine {
    // A failed expectation doesn't end the routine, so one run names the cards that lack a
    // picture.
    for (const CardMstModel& card : CardMstModelRepository::GetAll()) {
      EXPECT_TRUE(co_await CardAssetLoader::LoadCardSSprite(card)) << card->name;
      EXPECT_TRUE(co_await CardAssetLoader::LoadCardLSprite(card)) << card->name;
      if (card.IsWeapon())
        EXPECT_TRUE(co_await CardAssetLoader::LoadCardWeaponSprite(card->resourceName, card->assetBundleName));
      if (card.IsArt())
        EXPECT_TRUE(co_await CardAssetLoader::LoadCardCrystalSprite(card->assetBundleName, card->resourceName));
    }
    // A model without a master record has no picture to name; the load has to end with nothing.
    EXPECT_FALSE(co_await CardAssetLoader::LoadCardSSprite(CardMstModel()));
    using Loader = CharacterAssetLoader;
    for (const auto& job : CharacterModelRepository::GetAllByCharacterMst()) {
      // The chain stops at the first picture that fails, so the message tells the job but not
      // which picture it was.
      EXPECT_TRUE(co_await Loader::LoadCharacterIconSprite(job) && co_await Loader::LoadCharacterSSprite(job) &&
                  co_await Loader::LoadCharacterLSprite(job) && co_await Loader::LoadCharacterChatSprite(job) &&
                  co_await Loader::LoadCharacterBalloonIconSprite(job->Master()) &&
                  co_await Loader::LoadCharacterMiniIconSprite(job->ResourceName()) &&
                  co_await Loader::LoadCharacterSpineAtlasTexuture(job) &&
                  co_await Loader::LoadCharacterSpineLPrefab(job))
          << job->Name();
    }
    EXPECT_TRUE((co_await Loader::LoadSpiritAssets(1)).material);
  }());
}

}  // namespace Play
