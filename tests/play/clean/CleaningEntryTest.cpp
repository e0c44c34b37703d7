/*
 * Plays the ways into a cleaning run and what they tell the player: the button at home, the item
 * list and the stamina popup. Server records made beforehand decide whether the run is free, costs
 * a ticket or a key, or has to wait. Two tests go round the server and hand the times to the view
 * or the popup themselves, to see how they are worded and how they run down.
 */
#include "game/controller/my_page/MyPageController.h"
#include "game/net/clean/CleanApi.h"
#include "game/view/quest_out_battle/StaminaRecoveryPopups.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Cleaning.h"
#include "standin/shop/Store.h"
#include "tests/play/PlayFixture.h"

namespace Play {

struct CleaningEntry : PlayFixture {
  static constexpr int ticket = 3, key = 20;
  // Eight frames a second are enough for these tests, which mostly wait for texts and popups.
  CleaningEntry() { frameLength = 0.125; }

  // Books an order at the server's present time and grants it, as a purchase would. Some product
  // must carry the pass. Call it after the clock has been moved, or the order lies in the past.
  void Buy(Standin::RoyalUserType pass) {
    OnServer([=](Player& ann) {
      const auto& products = ann.world.Master().All<Standin::StoreProductRecord>();
      auto& order = OrdersOf(ann).emplace_back(Standin::StoreOrder{
          .productId = std::ranges::find(products, pass, &Standin::StoreProductRecord::Pass)->productId,
          .time = ann.world.Now()});
      Grant(ann, order);
    });
  }
  // Leaves a player whose free days are over, whose last cleaning was this moment, and who has
  // neither ticket nor key, so that only the wait is left. Tests call it before the game starts.
  void HasJustCleaned() {
    OnServer([](Player&) {});  // whose free days begin
    MoveClock(TimeSpan::FromDays(3));
    OnServer([](Player& ann) {
      UserDataOf(ann).cleaningUpdatedTime = ann.world.Now();
      std::erase_if(ItemsOf(ann), [&](const auto& item) { return item.itemMstId == ticket || item.itemMstId == key; });
    });
  }
};

TEST_F(CleaningEntry, ANewPlayerCleansForNothing) {
  Start();
  // Three days are 72 hours; a moment of them has passed, and only whole hours are shown.
  SeeText("unlimitedCleaningTimeText", "Free for 71 h");
  Tap("cleaningButtonView/button");
  SeeText("questConfirmText", "Clean the hall?\nIt brings AP and EXP.");
  EXPECT_TRUE(CanTap("okButton"));
  PressBack();
  SeeNoPopup();
}

TEST_F(CleaningEntry, WithoutATicketThePlayerWaits) {
  HasJustCleaned();
  Start();
  // The wait is eight hours, less the seconds since the start. In the next test a pass takes two
  // hours off it.
  SeeWords("7:59:");
  Tap("cleaningButtonView/button");
  SeeText("questConfirmText", "You have no Cleaning Tickets");
  EXPECT_FALSE(IsShown("okButton"));
}

TEST_F(CleaningEntry, EveryPassShortensTheWait) {
  HasJustCleaned();
  Buy(Standin::RoyalUserType::Fourth);
  Start();
  SeeWords("5:59:");
  See("royalUserEmblem");
}

TEST_F(CleaningEntry, WhoBoughtTheGoldPassAloneSeesItAtHome) {
  HasJustCleaned();
  Buy(Standin::RoyalUserType::Gold);
  Start();
  See("royalUserEmblem");
  Tap("royalUserPopupButton");
  SeeWords("the best drawers for Royal Medals");
  Shot("gold pass");
}

// It used to be kept, and a ticket was spent in its place.
TEST_F(CleaningEntry, AKeyOpensTheHallBeforeItsTime) {
  HasJustCleaned();
  OnServer([](Player& ann) {
    GiveObject(ann, 1, ticket, 1);
    GiveObject(ann, 1, key, 1);
  });
  Start("ItemList");
  Tap("listScroller#3/itemSelectButtonObj");
  SeeText("ItemConfirmPopup/itemNameText", "Chimney Key");
  Tap("useButton");
  SeeScreen("CleanController");
  // Starts at 1, so the wait cannot end before the server has been asked. Both counts are read in
  // the same visit: once the key is gone, the ticket must still be there.
  int keys = 1, tickets = 0;
  WaitUntil("the key is spent", [&] {
    OnServer([&](Player& ann) {
      keys = CountOf(ann, key);
      tickets = CountOf(ann, ticket);
    });
    return keys == 0;
  });
  EXPECT_EQ(tickets, 1);
}

TEST_F(CleaningEntry, ATimeWithoutLimitsGivesWayToWhatIsLeftOfTheWait) {
  Start();
  const auto view = ObjectAt("cleaningButtonView")->GetComponent<CleaningButtonView>();
  // The rate is a percentage, and 150 is shown as ×1.5.
  view->enemyExpBonusRate = 150;
  view->isRoyalUser = true;
  view->SetCleaningTime(2, 0, 120);  // its end must not show in the middle of the next one
  SeeText("ticketCountText", "99+");
  SeeText("enemyExpBonusRateText", "EXP ×1.5!");
  view->GetObject().Parent()->Child("extraMissionOpenButton")->SetActive(true);  // right above, and in front
  // Turns each rectangle into world coordinates, as the objects hang under different parents and
  // their own places could not be compared.
  const auto areaOf = [this](const std::string& path) {
    const Transform& place = ObjectAt(path)->GetTransform();
    return place.World().Bounds(place.LocalRect());
  };
  for (const char* mark : {"enemyExpBonusRateText", "cleaningTicketParts", "royalUserEmblem"})
    EXPECT_FALSE(areaOf(mark).Overlaps(areaOf("extraMissionOpenButton"))) << mark;
  Shot("marks");
  // 90,000 seconds are 25 hours.
  view->SetCleaningTime(0, 90'000, 0);
  SeeText("unlimitedCleaningTimeText", "Free for 25 h");
  // Three free seconds lie over a wait of 603. The wait goes on beneath them: 600 seconds are left
  // when they end, shown as 0:10:00, and a second later 0:09:59.
  view->SetCleaningTime(603, 3, 5);
  SeeText("unlimitedCleaningTimeText", "Less than 1 min");
  SeeText("cleaningTimeText", "0:10:00");
  SeeText("cleaningTimeText", "0:09:59");
  EXPECT_FALSE(IsShown("cleaningTicketParts") || IsShown("readyText"));
}

TEST_F(CleaningEntry, TheBackKeyGivesAnInterruptedRunUp) {
  // The run has to be open before the start, since home asks about it when it is entered. After
  // the back key the button must offer an ordinary run.
  OnServer([](Player& ann) { ann.One<Standin::CleaningRun>().isOpen = true; });
  Start("Mypage");
  SeeWords("You have unfinished Cleaning.");
  Pass(1);
  PressBack();
  Tap("cleaningButtonView/button");
  SeeText("questConfirmText", "Clean the hall?\nIt brings AP and EXP.");
}

TEST_F(CleaningEntry, TheStaminaPopupOffersACleaningOrTellsTheWait) {
  Start("QuestMenu");
  // Shows the popup with an answer made by hand, so that each case needs only the fields it is
  // about.
  const auto open = [](CleanCheckRes res) {
    BaseController::Instance()->OnShowPopup("ApConfirmPopup", ApConfirmPopupView::InitData{res});
  };
  // 3661 seconds are 1:01:01, so the text looked for appears one second later.
  open({.cleaningType = 2, .remainingSecond = 3661});
  SeeText("cleaningTimeText", "1:01:00");
  EXPECT_FALSE(CanTap("cleanOnButton"));
  // One hour, one minute and two seconds make 3662, one more than the wait.
  MoveClock({1, 1, 2});
  Tap("cleanOnButton");
  SeeText("questConfirmText", "Clean the hall?\nIt brings AP and EXP.");
  PressBack();
  SeeNoPopup();
  // Has tickets instead of a time to wait. The 21,600 seconds are the six hours named in the text.
  open({.cleaningType = 2, .itemDataList = {{.itemMstId = 3, .num = 1200}}, .royalUserService = {true, 21600}});
  See("cleanOnButton");
  Tap("cleanOnButton");
  SeeText("itemCountNumValueText", "1,200");
  SeeWords("from 8 to 6 hours");
}

}  // namespace Play
