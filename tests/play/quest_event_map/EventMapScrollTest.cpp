/*
 * Plays the events whose map is a long land that scrolls sideways, with a lamp for each stage. A
 * test clears stages up to a number, opens the map and finds a stage's button by its place in the
 * route. The newest stage gets an effect when it opens, and the client stores which one was last
 * presented, so the tests read that value to see that it happened. The stand-by shows the same
 * land behind it, and several tests compare the two places.
 */
#include "game/data/quest_out_battle/QuestStageValues.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/event_handler/quest_out_battle/QuestMenusInitialData.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/view/quest_event_map/scroll/QuestEventMapScrollParts.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

// The Long Snow: area 63 with stages 6301 to 6311, and 64 with the hard ones from 6401 on.
struct EventMapScroll : QuestPartyFixture {
  // The number decides the level: 6311 starts at 6301 and 6402 at 6401. 6300 clears nothing, as
  // 6301 is already past the end, but the player still gets level 40. Each call handles one level,
  // so a test that needs both calls it twice.
  void ClearUpTo(int last, bool withMissions = false) {
    OnServer([&](Player& ann) {
      UserDataOf(ann).level = 40;
      for (int stage = last / 100 * 100 + 1; stage <= last; stage++) Standin::SetCleared(ann, {stage}, withMissions);
    });
  }
  void OpenMap() { Start("QuestEventMapScroll", QuestEventMapScrollInitialData{63}); }
  void SkipTalk() { Tap("navigatorTalkSkipButton"); }
  // Of the normal level, which has six dots between its stages.
  static std::string Stage(int index) {
    // Stages and dots share one list, and each step from one stage to the next is seven rows.
    // Stage(1) is row 6 and Stage(8) is row 55. For the first stage the formula gives -1, which is
    // raised to 0.
    return fmt::format("routeParent#{}/questSelectStageButton", std::max(7 * index - 1, 0));
  }
  float PositionOf(const std::string& land) { return ObjectAt(land)->GetTransform().AnchoredPosition().x; }
  // The stage whose opening effect was shown last, or 0 if there was none yet.
  static int Presented() {
    return StoredValueBase::GetValue<ControllerExtension::QuestOutBattle::LastQuestStageMstIdForNewEffect>()
        .questStageMstId;
  }
};

TEST_F(EventMapScroll, AWonStageLightsTheNextLamp) {
  // No stage of the level is cleared, so 6301 is the first lamp.
  ClearUpTo(6300);
  Start("QuestMenu");
  Tap("questMenuEventButton");
  SeeScreen("QuestEventTop");
  SeeThatPlayerCanGoOn();
  TapEventInList(63);
  SeeScreen("QuestEventMapScroll");
  SkipTalk();
  SeeThatPlayerCanGoOn();
  Shot("the first lamp");
  Tap(Stage(0));
  SeeScreen("QuestUnitStandBy");
  SeeThatPlayerCanGoOn();
  Shot("behind the stand-by");
  StartQuest();
  WinBattleOnScreen();
  ReadFirstPage();
  LeaveResult();
  SeeScreen("QuestEventMapScroll");
  SeeThatPlayerCanGoOn();
  // Winning 6301 opened 6302, and its effect has been shown and stored.
  EXPECT_EQ(Presented(), 6302);
  Shot("the second lamp");
  TapAndGoOn("backButton");
  // Stops in the middle of the way out, while the closing effect can still be seen.
  Pass(0.45);
  Shot("the eyes close");
  SeeScreen("QuestEventTop");
  SeeThatPlayerCanGoOn();
  PressBack();
  SeeScreen("QuestMenu");
}

// The sparks of its stars once took the tap.
TEST_F(EventMapScroll, AStageWhoseMissionsAreAllDoneCanBeChosenAgain) {
  // The missions count as done here, so the stage has its stars and their sparks are on screen.
  ClearUpTo(6301, true);
  OpenMap();
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(ObjectAt("routeParent#0")
                ->GetComponent<View::QuestEventMap::QuestEventMapScrollSelectStageParts>()
                ->RouteObjectLightUpTime(),
            0)
      << "no way leads to the first";
  Tap(Stage(0));
  SeeScreen("QuestUnitStandBy");
}

TEST_F(EventMapScroll, WhoLosesOnTheWayCanTryAgainAtOnce) {
  ClearUpTo(6301);
  OpenMap();
  // 6301 is cleared, so this is the open stage, 6302.
  Tap(Stage(1));
  StartQuest();
  SeeFighting();
  Screen()->OnClickRetire();
  // A lost battle leads back to the stand-by and not to the map, so the player can start again at
  // once.
  SeeScreen("QuestUnitStandBy");
  SeeThatPlayerCanGoOn();
  Shot("again");
  StartQuest();
  SeeFighting();
  Screen()->OnClickRetire();
  SeeScreen("QuestUnitStandBy");
  PressBack();
  // After the retries the way back leads to the menu, since the map isn't what the stand-by
  // returns to any more.
  SeeScreen("QuestMenu");
}

TEST_F(EventMapScroll, BehindTheNinthStageTheIceBreaks) {
  ClearUpTo(6309);
  OpenMap();
  // The picture of the whole ice is hidden at the moment the hole appears.
  WaitUntil("the hole", [] { return !IsShown("noHoleImageObject"); });
  Shot("the ice breaks");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(Presented(), 6310);
  EXPECT_FALSE(IsShown("enemyObjectList#0"));
  Shot("the tenth lamp");

  // The ninth stage, 6309, lies before the break but was cleared already. The land behind its
  // stand-by must show the hole too, although nothing breaks there.
  Tap(Stage(8));
  SeeScreen("QuestUnitStandBy");
  SeeThatPlayerCanGoOn();
  EXPECT_FALSE(IsShown("noHoleImageObject"));
  const float behind = PositionOf("ground");
  Shot("the hole behind the stand-by");
  PressBack();
  SeeScreen("QuestEventMapScroll");
  SeeThatPlayerCanGoOn();
  // Shows that the land had really moved. Otherwise two positions near 0 would agree without
  // proving anything.
  EXPECT_LT(behind, -1000);
  EXPECT_NEAR(PositionOf("scrollRect/content"), behind, 1);
}

TEST_F(EventMapScroll, TheLandIsStillBehindTheStandByAfterALookAtAJob) {
  ClearUpTo(6304);
  OpenMap();
  SeeThatPlayerCanGoOn();
  Tap(Stage(4));
  SeeScreen("QuestUnitStandBy");
  SeeThatPlayerCanGoOn();
  // Measured before the look at the job, because the stand-by has to put the land back in the same
  // place when it returns.
  const float behind = PositionOf("ground");
  Tap("selectDeckScrollSnapSelector/jobParts");
  SeeScreen("CharacterDetail");
  PressBack();
  SeeScreen("QuestUnitStandBy");
  SeeThatPlayerCanGoOn();
  EXPECT_NEAR(PositionOf("ground"), behind, 1);
}

TEST_F(EventMapScroll, WhoLooksAtAnotherEventComesBackToTheSameLand) {
  ClearUpTo(6301);
  OpenMap();
  SeeThatPlayerCanGoOn();
  Tap(Stage(0));
  SeeScreen("QuestUnitStandBy");
  SeeThatPlayerCanGoOn();
  PressBack();
  SeeScreen("QuestEventMapScroll");
  SeeThatPlayerCanGoOn();
  // The other event takes over the stored area while it is open. Going back must lead to this map
  // and put 63 there again.
  CurrentScreen::GoTo("QuestStageMenu", QuestStageMenuInitialData{.questAreaMstId = 4, .isEventQuest = true});
  SeeScreen("QuestStageMenu");
  SeeThatPlayerCanGoOn();
  Tap("backButton");
  SeeScreen("QuestEventMapScroll");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(QuestUserStoredDataModelRepository::Get().questAreaMstId, 63);
}

TEST_F(EventMapScroll, ThePartyGrowsWithItsFirstStages) {
  // One member joins for each of the first four stages, so the rows are 1, 3, 4 and 4.
  for (const int cleared : {1, 3, 8, 11}) {
    EarlierRun([&] {
      ClearUpTo(6300 + cleared);
      OpenMap();
      SeeThatPlayerCanGoOn();
      EXPECT_EQ(CountRows("characterObjectParents"), std::min(cleared, 4));
      Shot(fmt::format("after {} stages", cleared));
    });
  }
}

TEST_F(EventMapScroll, TheHardLevelBeginsWithAMovieOnce) {
  ClearUpTo(6311, true);
  OpenMap();
  SeeThatPlayerCanGoOn();
  Tap("questHardButton");
  // The movie comes between the tap and the hard level. The second tap further down goes there
  // without it.
  SeeScreen("TutorialMovie");
  SeeScreen("QuestEventMapScroll");
  SeeThatPlayerCanGoOn();
  Shot("by moonlight");
  Tap("questNormalButton");
  SeeThatPlayerCanGoOn();
  Shot("the normal level");
  Tap("questHardButton");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(CurrentScreen(), "QuestEventMapScroll");
  // The button leads to the other level, so seeing it means that the hard one is on screen.
  EXPECT_TRUE(IsShown("questNormalButton"));
  PressBack();
  SeeThatPlayerCanGoOn();
  EXPECT_NE(CurrentScreen(), "QuestEventMapScroll");
}

TEST_F(EventMapScroll, AStageThatWaitsForItsTimeIsPresentedThen) {
  ClearUpTo(6311, true);
  // Clears 6401 and 6402, so that 6403 is next but still has to wait for its time.
  ClearUpTo(6402);
  EarlierRun([this] {
    OpenMap();
    SeeThatPlayerCanGoOn();
    Tap("questHardButton");
    SeeScreen("TutorialMovie");
    SeeScreen("QuestEventMapScroll");
    SeeThatPlayerCanGoOn();
    // A stage that can't be played yet isn't presented, so nothing is stored and its effect is
    // saved for later.
    EXPECT_EQ(Presented(), 0);
    EXPECT_EQ(CountRows("characterObjectParents"), 0);
    // The row is written out because Stage counts the dots of the normal level.
    Tap("routeParent#46/questSelectStageButton");
    SeeWords("Not open yet: 1 d left");
    EXPECT_EQ(CurrentScreen(), "QuestEventMapScroll");
    Shot("not yet");
  });
  // Three days are more than the one that was left, so the next visit finds 6403 open and presents
  // it.
  MoveClock(TimeSpan::FromDays(3));
  OpenMap();
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(Presented(), 6403);
}

TEST_F(EventMapScroll, TheLineUnderTheStagesChangesAndClosedOnesSayWhy) {
  ClearUpTo(6301);
  OpenMap();
  SeeThatPlayerCanGoOn();
  // The line goes from missions to joining rewards, and the third tap hides it.
  Tap("changeInformationButton");
  SeeWords("Mission:");
  Shot("missions");
  Tap("changeInformationButton");
  SeeWords("Joining reward:");
  Tap("changeInformationButton");
  EXPECT_FALSE(IsShown("informationTitleText"));
  Tap("questEventPageWebViewButton");
  SeePopup("EventDescPopup");
  PressBack();
  SeeNoPopup();
  Tap("transitionButton");
  SeeScreen("MedalTradeMain");
  SeeThatPlayerCanGoOn();
  PressBack();
  SeeScreen("QuestEventMapScroll");
  SeeThatPlayerCanGoOn();
}

TEST_F(EventMapScroll, WithoutAPictureAndAfterItsEndAMapLetsThePlayerGo) {
  ClearUpTo(6301);
  Start("QuestEventTop");
  // The list has already loaded, so this fault meets the map. It has to open without its picture.
  server.faults.Add({.path = "*questarea*", .times = Fault::Always, .httpStatus = 404});
  CurrentScreen::GoTo("QuestEventMapScroll", QuestEventMapScrollInitialData{63});
  SeeScreen("QuestEventMapScroll");
  SeeThatPlayerCanGoOn();
  Shot("without a picture");
  // The end comes while the map is open, so it shows only when a stage is tapped. Answering the
  // message leads to the menu.
  EndEvents(63);
  Tap(Stage(0));
  SeeWords("isn't open now");
  Tap("okBtn");
  SeeScreen("QuestMenu");
  SeeThatPlayerCanGoOn();
}

TEST_F(EventMapScroll, NoFailedCallHoldsThePlayer) {
  ClearUpTo(6311, true);
  // Progress is given once, outside these steps. The map is started anew each time, so the change
  // to the hard level is tried with each call failing.
  const auto play = [this] {
    OpenMap();
    SeeThatPlayerCanGoOn();
    Tap("questHardButton");
    SeeThatPlayerCanGoOn();
  };
  FailEachCall(play, "/api/quest/*");
}

}  // namespace Play
