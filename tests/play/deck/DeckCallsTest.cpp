#include "game/config/ObjectType.h"
#include "game/data/mst/RewardMstRecords.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/user/UserModel.h"
#include "game/net/clean/CleanApi.h"
#include "game/net/item/ItemApi.h"
#include "game/net/present_box/PresentBoxApi.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "standin/card/DeckRules.h"
#include "standin/card/Growth.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/server/ApiError.h"
#include "tests/play/deck/DeckFixture.h"

namespace Play {

using namespace Standin;
using testing::ElementsAre;

struct DeckCalls : DeckFixture {
  // Loads the whole list as a side effect. Some tests drop the result and call it only so that
  // GetByDeckDataId and GetAll, which are read without Await, have current records to return.
  std::vector<int> DeckIds() {
    std::vector<int> ids;
    const auto decks = Await(DeckModelRepository::GetDeckModelList());
    for (const auto& deck : decks.value()) ids.push_back(deck->DeckDataId());
    return ids;
  }
  // The card list is awaited first because the lookup after it is read directly and dereferenced
  // at once. The id must therefore belong to a card that the player owns.
  bool IsEquipped(int cardDataId) {
    EXPECT_TRUE(Await(CardModelRepository::GetCardModelList()));
    return CardDataModelRepository::GetByCardDataId(cardDataId)->isDeck;
  }
};

TEST_F(DeckCalls, EveryLoadEndsAndWhatIsKnownIsNotFetchedAgain) {
  Start();
  DeckApi::DeleteRecordsAtGetDeckData();
  // Both awaits below have to come back empty, and a count of exactly 2 shows that each failed
  // load told its handler once, neither staying silent nor reporting twice.
  int errors = 0;
  server.faults.Add({.path = "/api/deck/*", .errorCode = 10'001});
  EXPECT_FALSE(Await(DeckModelRepository::GetDeckModel(1, [&](const auto&) { errors++; })));
  EXPECT_FALSE(Await(DeckDetailModelRepository::GetDeckDetailModelList(9, [&](const auto&) { errors++; })));
  EXPECT_EQ(errors, 2);
  // An unknown id is not an error: the load succeeds with a model that has no record, so callers
  // must ask HasRecord and not test for null.
  EXPECT_FALSE(Await(DeckModelRepository::GetDeckModel(9))->HasRecord());
  EXPECT_EQ(Await(CardModelFactory::CreateGvgAvatarWeaponCardModel())->CardMstId(), spear);

  // The number of deck requests is taken before two more loads and must be the same after them,
  // which proves that both were answered from records already held.
  const size_t calls = server.requests.All("/api/deck/*").size();
  const auto deck = Await(DeckModelRepository::GetDeckModel(1));
  EXPECT_EQ(Await(DeckDetailModelRepository::GetDeckDetailModelList(1))->size(), 10u);
  EXPECT_EQ(server.requests.All("/api/deck/*").size(), calls);
  EXPECT_TRUE(deck->IsGvg());
  EXPECT_GT(deck->TotalPower(), 0);
  EXPECT_EQ(UserModelRepository::GetOwn()->gvgTotalPower, deck->TotalPower());
}

TEST_F(DeckCalls, CardsAndPlayerFollowTheDecks) {
  Start();
  const int strongKnife = Owned(knife), hammer = Owned(clapper);
  EXPECT_TRUE(IsEquipped(strongKnife) && !IsEquipped(hammer));
  // The ids follow from the order of the calls: this deck becomes 2, its copy becomes 3, and the
  // later calls rely on these numbers.
  EXPECT_EQ(Await(DeckApi::CreateDeck({.cardDataIds = {hammer, Owned(hood)}, .deckName = "Bells"}))->deckDataId, 2);
  EXPECT_TRUE(Await(DeckApi::CopyDeck({2}))->result);
  EXPECT_TRUE(Await(DeckApi::RenameDeck({3, "More bells"}))->result);
  EXPECT_TRUE(Await(DeckApi::UpdateIsGvgSubSetDeck({{2, 3}}))->result);
  // Deck 3 was made a sub set just before. Making it the main set has to take that mark away
  // again, which the check on isGvgSubSet below looks at.
  EXPECT_TRUE(Await(DeckApi::UpdateIsGvgDeck({3}))->result);
  EXPECT_THAT(Await(DeckApi::GetBonusDeck({.questAreaMstId = 4}))->deckDataIdList, ElementsAre(1));
  // Deck 1 goes last, when deck 3 has taken over as the main set.
  // ARefusalHasAMessageAndDropsNothing shows that a deletion naming deck 1 is refused while it
  // still has that role.
  EXPECT_TRUE(Await(DeckApi::DeleteDeck({{1}}))->result);

  EXPECT_THAT(DeckIds(), ElementsAre(2, 3));
  const auto main = DeckModelRepository::GetByDeckDataId(3);
  EXPECT_TRUE(main->IsGvg() && main->IsQuest() && !main->isGvgSubSet());
  EXPECT_EQ(main->DeckName(), "More bells");
  EXPECT_EQ(Await(UserModelRepository::GetUserData())->currentTotalPower, main->TotalPower());
  // The knife was worn in deck 1 and the hammer only in the new decks, so both flags must have
  // turned over since the first check.
  EXPECT_TRUE(!IsEquipped(strongKnife) && IsEquipped(hammer));
}

TEST_F(DeckCalls, WhatThePlayerHasNamedIsNotTranslated) {
  Start();
  OnServer([](Player& ann) { ann.account.locale = "de_DE"; });
  EXPECT_EQ(Await(DeckApi::CreateDeck({.cardDataIds = {Owned(clapper)}, .deckName = "Master"}))->deckDataId, 2);
  // Loads the decks after the change of locale, so that the names read below are the ones sent for
  // de_DE.
  DeckIds();
  EXPECT_EQ(DeckModelRepository::GetByDeckDataId(1)->DeckName(), "Erstes Set");
  // The name typed by the player stays letter for letter, while deck 1, which nobody has renamed,
  // arrives with its German name.
  EXPECT_EQ(DeckModelRepository::GetByDeckDataId(2)->DeckName(), "Master");
}

TEST_F(DeckCalls, TheirTotalsFollowTheRankAndNewJobs) {
  constexpr int ticket = 901, gossip = 10, newJob = 7, cleaningExp = 100;
  OnServer([](Player& ann) {
    // The cleared quest and the present with id 1 have to exist before the gains are run, as the
    // quest skip and the present box refer to them.
    SetCleared(ann, {1}, true);
    PutPresent(ann, static_cast<int>(Varek::Config::ObjectType::Character), newJob, 1, "Welcome");
  });
  Start();
  const std::pair<const char*, std::function<void()>> gains[] = {
      {"a quest", [this] { Await(QuestOutBattleApi::QuestSkip({1, ticket, 1, 1})); }},
      {"an item", [this] { Await(ItemApi::UseItemData({gossip, 1})); }},
      {"the present box", [this] { Await(PresentBoxApi::ReceivePresent(false, {1})); }},
      {"Cleaning", [this] {
         Await(CleanApi::CleanStart({}, {}));
         Await(CleanApi::CleanEnd({.currentWave = 1, .getExp = cleaningExp}));
       }}};
  for (const auto& [what, gain] : gains) {
    // Puts the experience one point below the next rank, so that even a gain of 1 crosses it. This
    // is repeated for each gain because the one before may have moved both level and experience.
    OnServer([](Player& ann) {
      auto& user = UserDataOf(ann);
      user.exp = ann.world.Master().Find(&Varek::Data::Mst::UserLevelupMstRecord::level, user.level)->levelupExp - 1;
    });
    // The old value comes from the client and the new one from the server. The first check shows
    // that the gain raised the stored total, the second that the client did not keep its old
    // record.
    const int before = Await(DeckModelRepository::GetDeckModel(1))->Record().maxHp;
    gain();
    int now = 0;
    OnServer([&](Player& ann) { now = ReadDeck(ann, 1).totals.maxHp; });
    EXPECT_GT(now, before) << what;
    EXPECT_EQ(Await(DeckModelRepository::GetDeckModel(1))->Record().maxHp, now) << what;
  }
}

TEST_F(DeckCalls, ARefusalHasAMessageAndDropsNothing) {
  Start();
  // Four copies and the first deck make five, which is the number that isRefused expects to find
  // after each refusal. DeckIds then brings all five into the repository that GetAll counts.
  for (int copy = 0; copy < 4; copy++) Await(DeckApi::CopyDeck({1}));
  DeckIds();
  const auto isRefused = [&](auto call) {
    const auto answer = Await(call);
    return !answer->result && !answer->message.empty() && DeckModelRepository::GetAll().size() == 5;
  };
  // With five decks held, a sixth is refused. The calls after it try the main set in a deletion,
  // three sub sets where two are accepted, the main set as a sub set, and an id that does not
  // exist.
  EXPECT_TRUE(isRefused(DeckApi::CopyDeck({1})));
  EXPECT_TRUE(isRefused(DeckApi::DeleteDeck({{2, 1}})));
  EXPECT_TRUE(isRefused(DeckApi::UpdateIsGvgSubSetDeck({{2, 3, 4}})));
  EXPECT_TRUE(isRefused(DeckApi::UpdateIsGvgSubSetDeck({{1}})));
  EXPECT_TRUE(isRefused(DeckApi::UpdateIsGvgDeck({9})));

  // Moves the server's clock in steps of five minutes until the guild is in battle. From then on
  // neither the main set nor the sub sets may change, even for deck 2, which exists.
  OnServer([](Player& ann) {
    FoundGuild(ann, "Larks").data.gvgTimeType = -1;
    while (!IsInGuildBattle(ann)) ann.world.SetNow(ann.world.Now().AddMinutes(5));
  });
  EXPECT_TRUE(Await(DeckApi::GetIsGvgOpen())->isGvgOpen);
  EXPECT_TRUE(isRefused(DeckApi::UpdateIsGvgDeck({2})));
  EXPECT_TRUE(isRefused(DeckApi::UpdateIsGvgSubSetDeck({{2}})));
}

TEST_F(DeckCalls, TheServerSavesNoDeckThatBreaksARule) {
  Start();
  using Deck = UpdateDeckCardDataReq;
  const Deck sound = Stored(1);
  // Each entry spoils one thing in a valid request and names words that the refusal must contain.
  // Swapping two protectors keeps the same cards but puts both in a wrong slot. The support jobs
  // {2, 0, 3} name only two jobs but take three slots, and that is already too many.
  const std::pair<const char*, std::function<void(Deck&)>> faults[] = {
      {"no such gear set", [](Deck& deck) { deck.deckDataId = 9; }},
      {"this job", [](Deck& deck) { deck.characterDataId = 9; }},
      {"in its slot", [](Deck& deck) { deck.characterDataId = 3; }},
      {"in its slot", [&](Deck& deck) { deck.subNightMareCardDataIds = {Owned(fiddle)}; }},
      {"in its slot", [](Deck& deck) { std::swap(deck.protectorCardDataIds[2], deck.protectorCardDataIds[3]); }},
      {"twice", [&](Deck& deck) { deck.subWeaponCardDataIds = {Owned(knife, false)}; }},
      {"first slot", [](Deck& deck) { deck.weaponCardDataIds[0] = 0; }},
      {"cost", [&](Deck& deck) { deck.weaponCardDataIds.push_back(Owned(clapper)); }},
      {"no limit-break skill", [&](Deck& deck) { deck.activateLimitBreakSkillCardDataIds = {Owned(knife)}; }},
      {"only once", [](Deck& deck) { deck.supportJobCharacterMstIds = {1}; }},
      {"too many support", [](Deck& deck) { deck.supportJobCharacterMstIds = {2, 0, 3}; }},
      {"appear", [](Deck& deck) { deck.multipleCharacterMstId = 8; }}};
  for (const auto& [reason, spoil] : faults) {
    // A fresh copy for each fault, so that a refusal can only come from the one thing spoiled
    // here.
    Deck deck = sound;
    spoil(deck);
    EXPECT_THAT([&] { CallAs<UpdateDeckCardDataRes>(uuid, DeckApi::UpdateDeckCardData.url, deck); },
                testing::ThrowsMessage<ApiError>(testing::HasSubstr(reason)));
    // A refused request must leave the stored deck exactly as it was, with no part of it written.
    EXPECT_EQ(Pack<Deck>(Stored(1)), Pack(sound)) << reason;
  }
}

TEST_F(DeckCalls, RankAndJobsRaiseWhatTheWeaponsMayCost) {
  OnServer([](Player& ann) {
    constexpr int maren = 8, deeperPockets = 30, firstRank = 40;
    // Settles the cost first, so that the value read next already includes what the player had
    // before and the differences of 5 and 2 come from the gains alone.
    FollowDeckPower(ann);
    const int before = UserDataOf(ann).deckCost;
    GiveJob(ann, maren).level = deeperPockets;
    FollowDeckPower(ann);
    EXPECT_EQ(UserDataOf(ann).deckCost, before + 5);
    // FollowDeckPower is not called after this, so GiveExp has to bring the cost up to date
    // itself. A cost of 62 would go to 67 with the job and to 69 with the rank.
    GiveExp(ann, firstRank);
    EXPECT_EQ(UserDataOf(ann).deckCost, before + 5 + 2);
  });
}

TEST_F(DeckCalls, OfWeaponsThatAreNotWornTogetherTheBetterIsRecommended) {
  constexpr int unfinishedBlade = 117, beanpole = 118;
  std::vector<int> weapons;
  OnServer([&](Player& ann) {
    CardsOf(ann).clear();
    for (const int cardMstId : {unfinishedBlade, knife}) GiveCard(ann, cardMstId);
    const int best = GiveCard(ann, beanpole, 50).cardDataId;
    const auto answer = RecommendDeck({.characterDataId = 1}, ann);
    weapons = answer.weaponCardDataIds;
    EXPECT_EQ(weapons.at(0), best);
  });
  // Three weapons are owned but only two slots may be filled, since two of the three exclude each
  // other. In a list of ten ids, eight would have to be 0.
  EXPECT_EQ(std::ranges::count(weapons, 0), std::ssize(weapons) - 2);
}

// The watch at level 60 is worth more than the whistle and the broom together, but nobody is healed with it.
TEST_F(DeckCalls, AtTheRearTheStrongestAreRecommendedThatLeaveRoomForAStaff) {
  constexpr int whistle = 101, accounts = 103, thinBook = 104, watch = 105, minuteHand = 106, broom = 107, names = 108;
  // Both levels must lead to the same choice: at 60 the watch is strong enough to tempt, at 8 it
  // is not.
  for (const int levelOfWatch : {8, 60}) {
    const std::map<int, int> levels{{fiddle, 50},  {thinBook, 40},        {minuteHand, 50}, {broom, 8},
                                    {accounts, 8}, {watch, levelOfWatch}, {whistle, 1},     {names, 1}};
    std::set<int> chosen;
    OnServer([&](Player& ann) {
      CardsOf(ann).clear();
      for (const auto [cardMstId, level] : levels) GiveCard(ann, cardMstId, level);
      // Fixes the cost limit, so that the expected choice does not depend on what the player's
      // rank and jobs would allow.
      UserDataOf(ann).deckCost = 62;
      for (const int id : RecommendDeck({.characterDataId = 3}, ann).weaponCardDataIds)
        if (id != 0) chosen.insert(CardOf(ann, id).cardMstId);
    });
    // The set is sorted by cardMstId, so the names stand in the order of their ids and not of
    // their slots.
    EXPECT_THAT(chosen, ElementsAre(whistle, fiddle, thinBook, minuteHand, broom)) << levelOfWatch;
  }
}

TEST_F(DeckCalls, ARecommendationCanBeSavedAndLeavesTheMainSideToTheSubSide) {
  Start();
  // Copies the card ids of each kind of slot from one message to another. It takes its target by
  // value and returns it, so the caller's request stays as it was.
  const auto slots = [](auto to, const auto& from) {
    for (const DeckSlotKind& kind : DeckSlotKind::OfCards()) SlotIdsOf(to, kind.type) = SlotIdsOf(from, kind.type);
    return to;
  };
  // Reads the stored deck anew on each call, so a recommendation builds on whatever was saved
  // last. The order of the saves below therefore matters.
  const auto recommend = [&](DeckRecommendReq wishes) {
    return *Await(DeckApi::GetRecommendDeckData(slots(wishes, Stored(1))));
  };
  const auto save = [&](const DeckRecommendRes& cards, int job) {
    return Await(DeckApi::UpdateDeckCardData(slots(UpdateDeckCardDataReq{1, job, 0, "Best"}, cards)))->deckData;
  };
  const int before = Await(DeckModelRepository::GetDeckModel(1))->TotalPower();
  const auto main = save(recommend({.characterDataId = 1}), 1);
  EXPECT_GT(main.totalPower, before);
  const auto both = save(recommend({.characterDataId = 1, .isSubDeck = true}), 1);
  EXPECT_GT(both.totalPower, main.totalPower);
  // The total rose but the attack of the main weapons did not move, so the sub side was filled
  // without taking anything from the main side.
  EXPECT_EQ(both.totalAttackOnlyMainWeapon, main.totalAttackOnlyMainWeapon);

  // The weapons for the rear come out of the sub slots.
  const auto fire = save(recommend({.attribute = 1, .characterDataId = 3}), 3);
  // When an attribute is wished for, every card counted in the deck must have it, here fire.
  EXPECT_EQ(fire.fireCardNum, fire.deckCardNum);
  // A wish that no weapon can meet is answered with success set to false.
  EXPECT_FALSE(recommend({.characterDataId = 3, .useWeaponCardDetailTypes = {8}}).success);
}

}  // namespace Play
