#include "common/data/Rdb.h"
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/quest_out_battle/QuestEventTopInitialData.h"
#include "game/event_handler/quest_out_battle/QuestMenusInitialData.h"
#include "standin/guild/GuildCollections.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

struct EventList : QuestPartyFixture {
  void OpenList() {
    Start("QuestMenu");
    Tap("questMenuEventButton");
    SeeScreen("QuestEventTop");
    SeeThatPlayerCanGoOn();
  }
  // Needs the list on screen. The locked events are on tab 1, so that is opened first. The popup
  // is left open for the caller to choose a key.
  void OpenKeys(int row) {
    Tap("questEventTabMenuParts#1");
    Tap(fmt::format("lockQuestScrollView/list#{}/questEventLockQuestButton", row));
    SeePopup("QuestEventLockItemPopup");
  }
  // Asks the server and not the screen, so a test sees what was really spent or given.
  int CountKeys(int itemMstId) {
    return FromServer([=](Player& ann) { return Standin::CountOf(ann, itemMstId); });
  }
  // Goes to area 4's stage menu without passing through the list, then opens the popup with the
  // event's pages.
  void OpenMarket() {
    Start("QuestStageMenu", QuestStageMenuInitialData{.questAreaMstId = 4, .isEventQuest = true});
    SeeThatPlayerCanGoOn();
    Tap("questEventPageWebViewButton");
    SeePopup("EventDescPopup");
  }
  // Ends where it began, on the list, so a caller can check what the list kept in the meantime.
  void LookAtTheFirstEvent() {
    Tap("eventQuestScrollView/list#0/questEventSelectButton");
    SeeScreen("QuestStageMenu");
    SeeThatPlayerCanGoOn();
    Tap("backButton");
    SeeScreen("QuestEventTop");
    SeeThatPlayerCanGoOn();
  }

  static constexpr int cellarKey = 131, moonKey = 133;
};

TEST_F(EventList, ARunningEventIsEnteredAndTheWayBackEndsInTheMenu) {
  OpenList();
  LookAtTheFirstEvent();
  // The helper has already gone back from the event to the list, so this second step back leaves
  // the list itself.
  Tap("backButton");
  SeeScreen("QuestMenu");
}

TEST_F(EventList, AKeyThatAsksIsSpentOnlyAfterTheAnswer) {
  OpenList();
  OpenKeys(3);
  // Nothing is chosen yet, so the button must not react.
  EXPECT_FALSE(CanTap("useButton"));
  Tap("itemScrollViewObj#0");
  Tap("useButton");
  SeeWords("Moon Keys are rare.");
  Tap("cancelBtn");
  EXPECT_EQ(CountKeys(moonKey), 1);
  // Cancelling closes only the question. The key is still chosen in the popup below, so it can be
  // used again at once.
  Tap("useButton");
  Tap("okBtn");
  SeeNoPopup();
  EXPECT_EQ(CountKeys(moonKey), 0);
  Pass(1);
  // The row is the same as before, but it now has a select button in place of the one that asked
  // for a key.
  Tap("lockQuestScrollView/list#3/questEventSelectButton");
  SeeScreen("QuestStageMenu");
  SeeWords("Earthlight");
}

TEST_F(EventList, WhatABattleBroughtIsCountedWhenThePlayerIsBack) {
  constexpr int nightFair = 71, ticket = 841;
  Start("QuestStageMenu", QuestStageMenuInitialData{.questAreaMstId = nightFair, .isEventQuest = true});
  const std::string before = TextOf("medalNumText");
  Tap("questSelectStageButton");
  StartQuest();
  WinBattleOnScreen();
  ReadFirstPage();
  LeaveResult();
  SeeScreen("QuestStageMenu");
  Shot("with what was collected");
  // The first check compares the screen with the server. The second is needed as well, since both
  // could agree on a number that the battle never changed.
  SeeText("medalNumText", std::to_string(CountKeys(ticket)));
  EXPECT_NE(TextOf("medalNumText"), before);
}

TEST_F(EventList, AnEventThatAKeyHasOpenedIsPlayedUntilItCloses) {
  OnServer([](Player& ann) { UserDataOf(ann).level = 40; });
  OpenList();
  OpenKeys(3);
  Tap("itemScrollViewObj#0");
  Tap("useButton");
  Tap("okBtn");
  SeeNoPopup();
  Pass(1);
  Tap("lockQuestScrollView/list#3/questEventSelectButton");
  SeeScreen("QuestStageMenu");
  SeeThatPlayerCanGoOn();
  constexpr int dawnThread = 304;  // in the golden chest
  // Counted just before the battle, so that the increase checked below comes from this win.
  const int before = CountKeys(dawnThread);
  Tap("questSelectStageButton");
  SeeScreen("QuestUnitStandBy");
  SeeThatPlayerCanGoOn();
  StartQuest();
  WinBattleOnScreen();
  ReadFirstPage();
  LeaveResult();
  SeeScreen("QuestStageMenu");
  SeeThatPlayerCanGoOn();
  EXPECT_GT(CountKeys(dawnThread), before);
  // The clock moves while the player is inside the event. On the way back the list has to notice
  // that the time is up: row 3 asks for a key again and can't be entered.
  MoveClock(TimeSpan::FromDays(1));
  PressBack();
  SeeScreen("QuestEventTop");
  SeeThatPlayerCanGoOn();
  EXPECT_FALSE(CanTap("lockQuestScrollView/list#3/questEventSelectButton"));
  See("lockQuestScrollView/list#3/questEventLockQuestButton");
}

TEST_F(EventList, SomeEventsComeOnTheirWeekdaysAndOthersWithTheMonth) {
  constexpr int washingDay = 17, payDay = 18;
  // True if the server finds a running schedule for the area at the time its clock shows.
  const auto runs = [&](int area) {
    return FromServer([=](Player& ann) { return Standin::RunningSchedule(ann.world, area) != nullptr; });
  };
  SetClock(DateTime(2027, 1, 2, 12));  // a Saturday
  EXPECT_EQ(std::pair(runs(washingDay), runs(payDay)), std::pair(false, true));
  // A Wednesday. One event starts and the other stops between the two dates, so each is seen both
  // running and not running.
  SetClock(DateTime(2027, 1, 6, 12));
  EXPECT_EQ(std::pair(runs(washingDay), runs(payDay)), std::pair(true, false));
  // Opened only now, so the list is built with the clock on the sixth, when the washing day runs.
  OpenList();
  TapEventInList(washingDay);
  SeeScreen("QuestStageMenu");
  SeeWords("Four Hundred Sheets");
}

TEST_F(EventList, WithoutAnyEventTheListSaysSo) {
  EndEvents();
  // The list is the first screen here, so the test leaves open where the back button leads and
  // just asks that the player isn't stuck.
  Start("QuestEventTop");
  SeeWords("There are no events right now.");
  Tap("backButton");
  SeeThatPlayerCanGoOn();
}

TEST_F(EventList, AnEventWhoseScheduleIsUnknownIsListedAndEntered) {
  Start("QuestMenu");
  // The schedules vanish while the menu is up, so the list that opens next finds none for its
  // rows.
  Rdb::Instance().DeleteAll<Data::Mst::QuestScheduleMstRecord>();
  Tap("questMenuEventButton");
  SeeScreen("QuestEventTop");
  SeeThatPlayerCanGoOn();
  Tap("eventQuestScrollView/list#0/questEventSelectButton");
  SeeScreen("QuestStageMenu");
  SeeThatPlayerCanGoOn();
}

TEST_F(EventList, ALockedEventIsDescribedBeforeAKeyIsSpent) {
  OpenList();
  Tap("questEventTabMenuParts#1");
  Shot("the locked ones");
  // This is the same row that the Moon Key opens in other tests. The detail button beside it shows
  // a page and not the key popup.
  Tap("lockQuestScrollView/list#3/questEventDetailButton");
  SeePopup("CommonWebViewPopupParts");
}

TEST_F(EventList, WhoComesBackFromAnEventFindsTheTabAndThePlaceThatHeLeft) {
  Start("QuestEventTop", QuestEventTopInitialData{QuestEventTopInitialData::TabType::LockQuest});  // from a key
  See("lockQuestScrollView");
  SeeThatPlayerCanGoOn();
  // The screen was started on the locked tab. Leaving it on the other one shows that the player's
  // last choice counts on return, not the tab it was started with.
  Tap("questEventTabMenuParts#0");
  const auto place = [this] {
    // The list is looked up again on each call, because the player leaves the screen between two
    // readings. A value of 1 means the top.
    return ObjectAt("eventQuestScrollView/list")->GetComponent<ScrollView>()->NormalizedPosition().y;
  };
  Drag("eventQuestScrollView/list", {0, 60});
  const float left = place();
  // Makes sure the drag moved the list. Without this, a list that jumps back to the top could pass
  // the comparison at the end.
  EXPECT_LT(left, 1);
  LookAtTheFirstEvent();
  EXPECT_TRUE(CanTap("eventQuestScrollView/list#0/questEventSelectButton"));
  EXPECT_NEAR(place(), left, 0.001f);
}

TEST_F(EventList, AKeyThatThePlayerLacksCantBeChosen) {
  OpenList();
  OpenKeys(4);
  // A key the player has none of is still listed, with a count of 0, but doesn't take a tap.
  EXPECT_FALSE(CanTap("itemScrollViewObj#0"));
  SeeText("itemScrollViewObj#0/itemNumberValueText", "0");
  Tap("closeButton");
  SeeThatPlayerCanGoOn();
}

TEST_F(EventList, NoFailedCallTakesAKeyOrHoldsThePlayer) {
  // The steps begin with a fresh start of the menu, so they can be repeated for one failing call
  // after another. The pattern picks the quest calls with "lock" in their path.
  FailEachCall(
      [this] {
        OpenList();
        OpenKeys(1);
        Tap("itemScrollViewObj#0");
        Tap("useButton");
        SeeNoPopup();
      },
      "/api/quest/*lock*");
}

TEST_F(EventList, TheGuildsCollectionGivesEachRewardOnce) {
  OnServer([](Player& ann) {
    Standin::FoundGuild(ann, "Larks");
    // The finds of areas 4 and 61 add up to the 7 on the page, 4 + 3. The 500 from area 1 must not
    // be counted.
    Standin::CountCollected(ann, 4, 101, 4);
    Standin::CountCollected(ann, 61, 101, 3);   // on a map
    Standin::CountCollected(ann, 1, 101, 500);  // not where the event is
  });
  OpenMarket();
  SeeWords("Larks");
  SeeText("m_TabButtonContentArray#0/m_TitleValueText", "7");
  See("m_TabButtonContentArray#0/m_EventAchievementImage");
  Tap("m_TabButtonArray/buttons#1");
  SeeWords("In a new guild");
  Tap("m_TabButtonArray/buttons#2");
  SeeWords("Your rank");
  Tap("m_howToPlay");
  SeePopup("CommonWebViewPopupParts");
  EXPECT_EQ(FromServer([](Player& ann) {
              // Asks for the collection once more before counting the presents. If every look gave
              // the reward, there would be more than one.
              Standin::CollectionOf(ann, 0);
              return std::ranges::count(Standin::PresentsOf(ann), "For your finds of the week",
                                        &Data::PresentBox::PresentBoxDataRecord::comment);
            }),
            1);
}

TEST_F(EventList, WithoutAGuildItsPagesLeadToOne) {
  OpenMarket();
  Tap("m_TabButtonArray/buttons#2");
  SeeWords("Not ranked because you are in no guild.");
  Tap("m_TabButtonArray/buttons#1");
  SeeWords("you need to join a guild.");
  Tap("m_Button");
  SeeThatPlayerCanGoOn();
}

TEST_F(EventList, AnEventThatIsOverIsDescribedAndThenHomeIsBack) {
  // The question mark stands for a single character, so the pattern fits both /api/quest and
  // /api/guild.
  const std::string questsAndGuild = "/api/?u*";
  FailEachCall(
      [this] {
        Start("Mypage");
        SeeThatPlayerCanGoOn();
        // Asks the home screen's controller directly for the stage menu. The description opens
        // over the home screen, and closing it must leave the player there.
        BaseController::Instance()->OnTransitionSceneStart(
            "QuestStageMenu", QuestStageMenuInitialData{.questAreaMstId = 56, .isEventQuest = true, .lastTime = 1});
        SeePopup("EventDescPopup");
        SeeWords("It is over");
        PressBack();
        SeeScreen("Mypage");
      },
      questsAndGuild);
}

}  // namespace Play
