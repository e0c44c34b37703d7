/*
 * Puts presents into a player's box on the server, receives them through the screen and compares
 * the result popup, the client's cached models and the server's records. FillBox has to come
 * before the screen is opened, and limits such as slots, gold or crystals are set beside it to
 * decide what can be received. Most walks end with CloseResult, which returns the popup's words
 * for checking. A few tests go past the screen and call the API, the filter or the present model
 * directly.
 */
#include <gmock/gmock.h>

#include "game/controller/present_box/PresentBoxController.h"
#include "game/data/chat_stamp_setting/ChatStampRecords.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/ToStringExtand.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/common/Mapped.h"
#include "game/model/user/UserModel.h"
#include "game/net/config/ConfigApi.h"
#include "game/net/config/GetConfigRes.h"
#include "game/view/card_sale/CardSaleMainView.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Purse.h"
#include "tests/play/CallsFixture.h"

namespace Play {

using namespace Standin;
using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

struct PresentBoxWalk : CallsFixture {
  static constexpr int anItem = 1, aCard = 2, money = 5, aJob = 19, aHero = 21;
  static constexpr const char* result = "PresentAllReceivePopupParts";
  // By default one piece without a deadline. {money, 0, 100} is 100 gold, and {anItem, 1, 1, 5} is
  // one item that expires in five minutes.
  struct Thing {
    int type, id, num = 1, minutesLeft = 0;
  };

  // They get the ids 1, 2, …; the last one stands on top.
  void FillBox(const std::vector<Thing>& things) {
    OnServer([&](Player& ann) {
      // Presents the player had from the start would shift the ids and rows on which the tests
      // rely.
      PresentsOf(ann).clear();
      // Zero minutes give an empty DateTime, which stands for no deadline.
      for (const auto& [type, id, num, minutes] : things)
        PutPresent(ann, type, id, num, "For you",
                   minutes ? ann.world.Now() + TimeSpan::FromMinutes(minutes) : DateTime());
    });
  }
  // Each number is tapped once, which flips its toggle from where an earlier call left it. To
  // begin anew, the popup's reset button has to be tapped first.
  void Filter(std::initializer_list<int> toggles) {
    Tap("presentBoxRefineButton");
    for (const int toggle : toggles) Tap("toggles" + std::to_string(toggle));
    Tap("PresentBoxRefinePopupParts/okButton");
  }
  // The words are read before going back, as the popup is gone afterwards.
  std::string CloseResult() {
    SeePopup(result);
    const std::string words = TextOf(result);
    PressBack();
    return words;
  }
  // Read from the client's own model, so it shows whether a receipt has reached the client and not
  // just the server.
  static int Gold() { return UserModelRepository::GetOwn()->money; }
};

// Only a hold did that once.
TEST_F(PresentBoxWalk, ATapOnAJobShowsIt) {
  FillBox({{aJob, 4}});
  Start("PresentBox");
  Tap("scrollView#0/characterView");
  SeeScreen("CharacterDetail");
  PressBack();
  SeeScreen("PresentBox");
}

TEST_F(PresentBoxWalk, FromHomePresentsAreBrowsedReceivedAndFoundInTheHistory) {
  Start();
  const int goldBefore = Gold();
  Tap("presentboxButton");
  SeeText("pagerCountValueText", "1/3");
  SeeText("scrollView#0/presentDetailValueText", "Welcome to the road. Keep your lantern lit.");
  Tap("pagerNextArrowButton");
  Tap("pagerNextArrowButton");
  EXPECT_EQ(CountRows("scrollView"), 4);
  SeeNo("pagerNextArrowButton");
  Tap("orderOldOffButton");
  SeeText("scrollView#3/presentNameValueText", "Magic Crystals");
  Tap("orderNewOffButton");
  Tap("pagerPrevArrowButton");
  // A change of order keeps the page: the box is still at its third, so one step back leads to the
  // second.
  SeeText("pagerCountValueText", "2/3");

  Filter({0, 20});  // gold with a deadline
  SeeText("pagerCountValueText", "1/1");
  EXPECT_EQ(CountRows("scrollView"), 1);
  Tap("scrollView#0/receiveButton");
  EXPECT_THAT(CloseResult(), HasSubstr("You received these items | Gold | ×1,500"));
  // The filter stays on after the receipt. Nothing matches it any more, so there is no page and
  // nothing to receive, although the box still holds other presents.
  SeeText("pagerCountValueText", "-/-");
  EXPECT_FALSE(CanTap("receiveAllButton"));

  // Without this reset the receipt of all would have nothing to take.
  Tap("presentBoxRefineButton");
  Tap("resetButton");
  Tap("PresentBoxRefinePopupParts/okButton");
  const size_t cardsBefore = Result(CardModelRepository::GetCardModelList())->size();
  Tap("receiveAllButton");
  // Each new companion is announced on its own, in this order, before the result appears.
  for (const char* name : {"Wenna", "Casimir"}) {
    SeeWords(std::string("New companion for your gear sets:\n") + name);
    PressBack();
    Tap("resultJobReleaseViewPrefab/okButton");
  }
  EXPECT_THAT(CloseResult(), HasSubstr("* Jobs you already have and Job Limit Break items"));
  // 1,500 came from the single present and 10,000 from the rest.
  EXPECT_EQ(Gold(), goldBefore + 11'500);
  EXPECT_EQ(UserModel::Coin(), 580);
  SeeWords(ToStringExtand::ToStringWithComma(Gold()));
  EXPECT_EQ(Result(CardModelRepository::GetCardModelList())->size(), cardsBefore + 2);

  Tap("historyButton");
  SeeScreen("PresentHistory");
  Tap("pagerNextArrowButton");
  SeeText("scrollView#0/presentHistoryTitleText", "Gold x 1,500");
  Tap("pagerPrevArrowButton");
  SeeText("pagerCountValueText", "1/2");

  Tap("footerButtonViewList#5");
  Tap("itemListButton");
  SeeText("listScroller#0/itemCountText", "8");
}

TEST_F(PresentBoxWalk, ACardThatWasReceivedStandsInTheCardList) {
  constexpr int crossbow = 114;
  // Opens the sale screen anew on each call and counts what its view lists, not what the server
  // holds.
  const auto listed = [&] {
    BaseController::Instance()->OnTransitionSceneStart("Sale");
    SeeScreen("Sale");
    return std::ranges::count(ObjectAt("mainView")->GetComponent<CardSaleMainView>()->GetCardModel(), crossbow,
                              [](const auto& card) { return card->CardMstId(); });
  };
  FillBox({{aCard, crossbow, 2}});
  Start();
  // The first count also has the card list loaded, so the second would stay the same if the
  // receipt didn't renew it.
  const auto before = listed();
  Tap("footerButtonViewList#5");
  Tap("presentBoxButton");
  Tap("scrollView#0/receiveButton");
  CloseResult();
  EXPECT_EQ(listed(), before + 2);
}

TEST_F(PresentBoxWalk, AStampThatWasReceivedIsHeld) {
  constexpr int aStamp = 23, encore = 6;
  FillBox({{aStamp, encore}});
  Start("PresentBox");
  Tap("scrollView#0/receiveButton");
  CloseResult();
  See("presentNothingText");
  OnServer([](Player& ann) {
    // The newest record is the last one, so back() is the stamp just received.
    const auto& stamp = ann.All<Data::ChatStampSetting::ChatStampDataListRecord>().back();
    EXPECT_TRUE(stamp.chatStampMstId == encore && stamp.validTime > ann.world.Now());
  });
}

TEST_F(PresentBoxWalk, TitlesAndWhatIsForTheGuildAreNamed) {
  constexpr int shipPoints = 202, theirItem = 960, aTitle = 101, regularCustomer = 5;
  // The ship points are put in last and therefore stand in row 0, above the title.
  FillBox({{aTitle, regularCustomer}, {shipPoints, theirItem, 100}});
  Start("PresentBox");
  SeeText("scrollView#0/presentNameValueText", "Ship Points");
  SeeText("scrollView#1/presentNameValueText", "Regular Customer");
}

TEST_F(PresentBoxWalk, AHeroWhoHasComeAlreadyBecomesCrystalsWithAWord) {
  FillBox({{aHero, 2, 2}});
  Start("PresentBox");
  Tap("scrollView#0/receiveButton");
  EXPECT_THAT(CloseResult(), HasSubstr("* Special heroes you already have"));
}

// Her second Arcana lay among the items for good.
TEST_F(PresentBoxWalk, WhatIsOfNoMoreUseInASetBecomesCrystals) {
  constexpr int aSet = 20, lampAndGoose = 4, lamp = 501, goose = 502;
  int crystals = 0;
  OnServer([&](Player& ann) {
    Standin::TakeItem(ann, lamp, 1);
    Standin::FindJob(ann, 1)->limitBreakCount = 1;
    // Read after the setup, so the 100 crystals checked below come from the receipt alone. The job
    // has its limit break already, which leaves the lamp without use: it becomes crystals, while
    // the goose is kept as an item.
    crystals = Standin::GemsOf(ann).Total();
  });
  FillBox({{aSet, lampAndGoose}});
  Start("PresentBox");
  Tap("scrollView#0/receiveButton");
  Shot("a set");
  CloseResult();
  OnServer([&](Player& ann) {
    EXPECT_EQ(Standin::CountOf(ann, lamp), 0);
    EXPECT_EQ(Standin::CountOf(ann, goose), 1);
    EXPECT_EQ(Standin::GemsOf(ann).Total(), crystals + 100);
  });
}

TEST_F(PresentBoxWalk, WhatStaysInTheBoxIsExplained) {
  // One present for each reason to stay behind or be lost: a card without a slot, gold above the
  // limit and an item that expires after five minutes.
  FillBox({{aCard, 101}, {money, 0, 100}, {anItem, 1, 1, 5}});
  OnServer([](Player& ann) {
    UserDataOf(ann).maxCard = 1;
    // The limit is taken from the server's config, so even 100 more gold doesn't fit, whatever the
    // limit is.
    UserDataOf(ann).money = ann.world.config.One<Net::Http::Config::GetConfigRes>().userConfig->moneyLimit;
  });
  Start();
  Tap("footerButtonViewList#5");
  Tap("presentBoxButton");
  SeeScreen("PresentBox");
  // Six minutes pass with the box already open, so the item is still listed when it is received
  // but has expired by then.
  MoveClock(TimeSpan::FromMinutes(6));
  // With the shop for slots blocked, the result has a plain OK button instead of the question that
  // would lead there.
  ContentsBlocker::Instance().Initialize(R"({"ExpandFree": true})");  // no slots are sold
  Tap("receiveAllButton");
  See("okButton");
  const std::string warnings = CloseResult();
  for (const char* reason : {"* Gold could not", "slots are full.", "they have expired"})
    EXPECT_THAT(warnings, HasSubstr(reason));
  // The card and the gold stay; the expired item is gone.
  EXPECT_EQ(CountRows("scrollView"), 2);

  ContentsBlocker::Instance().Initialize("{}");
  // The gold was put in after the card, so the card is now in row 1. The blocker is empty again,
  // and the answer is a question with a cancel button.
  Tap("scrollView#1/receiveButton");
  SeeWords("* It could not be received because your slots are full.\nExpand your slots?");
  SeeNo("okButton");
  Tap("transitionCancelButton");
  Tap("historyButton");
  // Nothing was received, so nothing may stand in the history.
  SeeText("pagerCountValueText", "-/-");
  See("presentNothingText");
}

// Materials of that kind take places that no screen empties.
TEST_F(PresentBoxWalk, CardsOfNoUseComeAsItemsHoweverManyThereAre) {
  constexpr int rust = 402, chandelier = 403;
  FillBox({{aCard, rust, 2}, {aCard, chandelier}});
  // Fills every place for such cards. The receipt below has to succeed all the same, because these
  // cards arrive as items.
  OnServer([](Player& ann) {
    while (RoomFor(ann, aCard, rust, 1)) GiveObject(ann, aCard, rust, 1);
  });
  Start("PresentBox");
  Tap("receiveAllButton");
  // The counts carry over: two of the first card give two whetstones, one of the second gives one
  // candlestick.
  EXPECT_THAT(CloseResult(), AllOf(HasSubstr("Whetstone | ×2"), HasSubstr("Bent Candlestick | ×1")));
  See("presentNothingText");
}

TEST_F(PresentBoxWalk, AFullCardBoxIsWidenedFromItsOwnQuestion) {
  FillBox({{aCard, 101}});
  OnServer([](Player& ann) {
    // Adds the difference to what she holds, which leaves exactly 60 crystals. One step costs 50,
    // so the second can't be paid and 10 remain at the end.
    ChangeGems(ann, 60 - GemsOf(ann).Total(), "Test");
    // The limit equals the number of cards with ids below 200, the ones that count against these
    // slots, so the box is full to the last place.
    UserDataOf(ann).maxCard =
        static_cast<int>(std::ranges::count_if(CardsOf(ann), [](const auto& card) { return card.cardMstId < 200; }));
  });
  Start("PresentBox");
  Tap("scrollView#0/receiveButton");
  Tap("transitionOkButton");
  SeeScreen("ItemShopExpand");
  Tap("extensionParts#0/expandButton");
  Tap("plusButton");
  SeeWords("Not enough Magic Crystals for another step.");
  EXPECT_FALSE(CanTap("plusButton"));
  Shot("one step");
  Tap("okButton");
  SeeWords("Weapon slots at hand have been added.");
  Shot("done");
  Tap("returnButton");
  SeeText("headerCoinButton", "10");
  Tap("backButton");
  SeeScreen("PresentBox");
  // The refused present stayed in the box and fits now.
  Tap("scrollView#0/receiveButton");
  CloseResult();
  See("presentNothingText");
}

// The question once led to the slots at hand.
TEST_F(PresentBoxWalk, AFullWarehouseIsWidenedFromTheQuestionAfterAReceiptIntoIt) {
  // Three cards meet an emptied warehouse with two places, so the receipt can't be complete and
  // ends in the question.
  FillBox({{aCard, 101, 3}});
  OnServer([](Player& ann) {
    ann.All<Data::Storage::CardStorageDataRecord>().clear();
    UserDataOf(ann).maxStorageCard = 2;
  });
  Start("PresentBox");
  Tap("storageSelectButton");
  Tap("allSelectButton");
  Tap("storageButton");
  Tap("transitionOkButton");
  SeeScreen("ItemShopExpand");
  SeeWords("Storage Slots");
}

TEST_F(PresentBoxWalk, AReceiptIsShownOnceWhateverFailsBehindIt) {
  FillBox({{anItem, 1}, {money, 0, 100}});
  Start("PresentBox");
  const int goldBefore = Gold();
  // The first receipt is refused, so neither present may leave the box.
  server.faults.Add({.path = PresentBoxApi::GainPresentUrl, .errorCode = 10'001});
  Tap("receiveAllButton");
  Tap("okBtn");
  EXPECT_FALSE(CanTap("receiveAllButton"));

  // These calls only follow a receipt. Their failure may not hide what was received: the balance
  // query keeps failing, the reload of the box fails once.
  server.faults.Add({.path = "/partner/queryBalance", .times = Fault::Always, .httpStatus = 500});
  server.faults.Add({.path = PresentBoxApi::GetPresentDataUrl, .errorCode = 10'001});
  TapAndGoOn("scrollView#0/receiveButton");
  // Asks for the same present again right after the tap. It may not lead to another request or a
  // second result.
  BaseController::Send<IPresentBoxEventHandler>([](auto& box) { box.OnReceivePresentButtonClick({2}, false, false); });
  Tap("okBtn");
  EXPECT_THAT(CloseResult(), HasSubstr("Gold | ×100"));
  EXPECT_EQ(CountRows("scrollView"), 1);
  // One refused and one successful request. This has to be counted before the direct call below,
  // which would add another.
  EXPECT_EQ(server.requests.All(PresentBoxApi::GainPresentUrl).size(), 2u);
  EXPECT_FALSE(server.requests.All("/partner/queryBalance").empty());
  // Present 2 is gone already, it is named twice here, and 77 was never in the box: nothing is
  // gained and no gold is added.
  EXPECT_EQ(Result(PresentBoxApi::ReceivePresent(false, {2, 2, 77}))->gainCount, 0);
  EXPECT_EQ(Gold(), goldBefore + 100);
}

TEST_F(PresentBoxWalk, AFailedCallLeavesAScreenThatWorks) {
  FailEachCall(
      [&] {
        Start("PresentBox");
        Tap("scrollView#0/receiveButton");
        SeePopup(result);
      },
      "/api/present/*");
}

TEST_F(PresentBoxWalk, CardsAreSoldOrStoredAndJobBooksUsedOnReceipt) {
  FillBox({{aCard, 398, 2}, {aCard, 101, 3}, {anItem, 11, 2}, {aJob, 1}});
  OnServer([](Player& ann) {
    auto& options = ann.One<Net::Http::Config::GetPushNotificationConfigRes>();
    options.isGainPresentAutoSale = options.isGainPresentJobExpAutoUse = true;
    UserDataOf(ann).maxStorageCard = 2;
  });
  Start("PresentBox");
  SeeText("pagerCountValueText", "1/1");

  // Sends present 2, three cards, straight to the warehouse. It takes cards up to its limit of
  // two, and the one that doesn't fit sets the failure flag.
  const auto stored = Result(PresentBoxApi::ReceivePresent(true, {2}));
  EXPECT_TRUE(stored->isCardReceivedFailure);
  EXPECT_EQ(Result(CardModelRepository::GetCardModelListByStorageData())->size(), 2u);
  // The card left over is sold along with the two of present 1, hence ×1 and ×2. The two job books
  // are used at once and give 100 EXP each.
  Tap("receiveAllButton");
  const std::string words = CloseResult();
  for (const char* line : {"sold automatically | Tin Whistle | ×1 | Silver Snuffer | ×2", "Job EXP gained | 200"})
    EXPECT_THAT(words, HasSubstr(line));
}

TEST_F(PresentBoxWalk, PresentsArePickedForTheWarehouseAsFarAsItHasRoom) {
  // The five extra minutes keep the deadline at three full days while the test runs.
  constexpr int threeDays = 3 * 24 * 60 + 5;
  std::vector<Thing> things{{aCard, 101}, {aCard, 102}, {aCard, 201, 1, threeDays}, {money, 0}, {aCard, 103}};
  // Put in last, these fill the top of the box, so the cards that can be stored are found only if
  // the popup looks beyond the first page.
  things.insert(things.end(), 20, {aCard, 402});  // a whole page of materials, which the warehouse doesn't take
  FillBox(things);
  OnServer([](Player& ann) {
    ann.All<Data::Storage::CardStorageDataRecord>().clear();
    UserDataOf(ann).maxStorageCard = 2;
  });
  // The popup's name is part of the path because the box behind it has a scrollView too.
  const auto row = [](int index, const char* part) {
    return fmt::format("PresentStorageSelectPopup/scrollView#{}/{}", index, part);
  };
  Start("PresentBox");
  Tap("storageSelectButton");
  // Gold and materials are left out. From the top the rows are 103, 201, 102 and 101.
  EXPECT_EQ(CountRows("PresentStorageSelectPopup/scrollView"), 4);
  SeeText(row(1, "dateTimeText"), "Left: <color=#B42F00>3</color> d");
  // Nothing is picked yet, so there is nothing to store.
  SeeNo("storageButton");
  Tap("allSelectButton");
  // Picking all takes 103, 201 and 102. This count covers 103 and 102 and is full at 2 of 2, while
  // 201 isn't counted here; so 101 in row 3 finds no room and is disabled.
  SeeText("storageCountViews#0/storageCountValueText", "<color=#B42F00>2</color>/2");
  See("alertText");
  See(row(3, "disableImage"));
  // Dropping 103 frees a place for 101.
  Tap(row(0, "button"));
  SeeNo("alertText");
  Tap(row(3, "button"));
  // With 201 and 102 still picked, 101 is the third in the order of picking.
  SeeText(row(3, "deckSelectCountValueText"), "3");
  Tap("storageButton");
  // All that was picked fitted in, so no question about more slots may follow.
  EXPECT_THAT(CloseResult(), AllOf(HasSubstr("put into storage."), Not(HasSubstr("Expand"))));
  SeeNoPopup();
  const auto stored = *Result(CardModelRepository::GetCardModelListByStorageData());
  EXPECT_THAT(Mapped(stored, [](const auto& card) { return card->CardMstId(); }),
              testing::UnorderedElementsAre(101, 102, 201));

  // The popup offers only what passes the box's filter, and gold can't be stored.
  Filter({20});  // gold
  Tap("storageSelectButton");
  See("PresentStorageSelectPopup/presentNothingText");
  Tap("okButton");
  SeeNoPopup();
}

TEST_F(PresentBoxWalk, FiltersSelectByKindAndMaster) {
  using enum PresentBoxRefineType;
  Start();
  // The numbers in each record are the present's id, its type and the object's id. Presents 1 and
  // 2 share the object id 106 but not the type, so a filter that looked at the object alone would
  // take both for weapons.
  const Presents all = PresentBoxDataModelRepository::GetByRecord({{{}, 1, 2, 106},
                                                                   {{}, 2, 1, 106},
                                                                   {{}, 3, 2, 402},
                                                                   {{}, 4, 5, 402},
                                                                   {{}, 5, 2, 103},
                                                                   {{}, 6, 12, 9999},
                                                                   {{}, 7, 21, 1},
                                                                   {{}, 8, 1, 401},
                                                                   {{}, 9, 11, 419}});
  // Kinds add up: gold and character together give 4 and 7. limitDateExists alone doesn't narrow
  // the kinds, so all nine pass.
  const std::pair<std::vector<PresentBoxRefineType>, std::vector<int>> cases[] = {
      {{limitDateExists}, {1, 2, 3, 4, 5, 6, 7, 8, 9}},
      {{weaponS}, {1}},
      {{item}, {2, 3, 8, 9}},
      {{item, weaponMaterial}, {2, 3, 8, 9}},
      {{weaponMaterial}, {3, 8}},
      {{limitBreakMaterial}, {9}},
      {{protectorB}, {}},
      {{gold, character}, {4, 7}}};
  ContentsBlocker::Instance().Initialize("{}");
  for (const auto& [switches, ids] : cases) {
    // A new filter for each case, as switches set earlier would otherwise stay on.
    PresentBoxControllerExtension filter;
    for (const auto type : switches) filter.presentBoxRefineDic.Set(type);
    EXPECT_EQ(Mapped(filter.GetRefinedList(all), [](const auto& present) { return present->PresentDataId(); }), ids);
  }
}

TEST_F(PresentBoxWalk, DeadlinesAndTheHistoryHaveTheirLimits) {
  Start();
  DateTime now;
  // Both limits are measured from the server's clock, the same one that FillBox uses for
  // deadlines.
  OnServer([&](Player& ann) { now = ann.world.Now(); });
  const auto waits = [&](double days) {
    return PresentBoxDataModel({.objectType = money, .truncateDate = now + TimeSpan::FromDays(days)})
        .IsPresentValid({});
  };
  const auto isKept = [&](double days) {
    return PresentBoxDataModel({.receivedTime = now - TimeSpan::FromDays(days)}).IsHistoryValid();
  };
  // A deadline about 14 minutes past is over, one 360 days ahead is accepted and one 361 days
  // ahead isn't.
  EXPECT_EQ(std::tuple(waits(-0.01), waits(360), waits(361)), std::tuple(false, true, false));
  // An entry leaves the history at an age between 13.4 and 13.6 days.
  EXPECT_EQ(std::tuple(isKept(13.4), isKept(13.6)), std::tuple(true, false));
  EXPECT_FALSE(PresentBoxDataModel({.objectType = anItem, .objectId = 1}).IsPresentValid({}));
}

}  // namespace Play
