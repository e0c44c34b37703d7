// The quest menus together with what lies around them: battles, stories, talks and movies.
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/data/mirrow/MirrowConfigValue.h"
#include "game/data/quest_out_battle/QuestConfigValues.h"
#include "game/event_handler/quest_out_battle/QuestUnitStandByInitialData.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/model/quest_out_battle/QuestOutBattleEffectModel.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/model/user/UserGameProgressModel.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"
#include "game/view/my_page/popup/StampPartsView.h"
#include "standin/card/Decks.h"
#include "standin/quest/QuestResults.h"
#include "standin/shop/Purse.h"
#include "tests/play/gacha/MasterRows.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {
namespace {

using Extension = QuestOutBattleControllerExtension;

// The event's area, holding stages 41 and 42, the group under which its chosen level is stored,
// and the item that pays for skips.
constexpr int market = 4, marketGroup = 6, freeTicket = 901;

struct QuestRoads : QuestPartyFixture {
  // Steps of a tenth of a second take long battles and stories forward in fewer frames.
  QuestRoads() { frameLength = 0.1; }

  void Clear(const std::vector<int>& stages, bool withMissions = false) {
    OnServer([&](Player& ann) { Standin::SetCleared(ann, stages, withMissions); });
  }
  void OpenFirstArea() {
    Tap("storyQuestButton");
    Tap("columns#0/questAreaButtonList#0/questAreaOpenButton");
  }
  // Copies an existing row and gives it a number of its own, so that the original stays. It goes
  // into the client's tables only. The value is an area, a stage or an arc, depending on the type.
  // Since the number is fixed, a test can add just one.
  static void AddMovieThatPlaysOnce(MovieResourceType type, int value) {
    auto movie = *Model::Mst::MovieResourceMstModelRepository::GetByMstId(2);
    movie.movieResourceMstId = 999;
    movie.type = static_cast<int>(type);
    movie.value = value;
    Rdb::Instance().RegistrationDataAtLocalDB(movie);
  }
  // Each tap on plus adds one skip, and they are sent together.
  void SkipThreeTimes() {
    Tap("questSkipButton");
    for (int i = 0; i < 3; i++) Tap("freeTicketUI/plusButton");
    Tap("useButton");
  }
};

TEST_F(QuestRoads, WinningAnAreasLastStageOpensTheNextOnTheMap) {
  Clear({1, 2});
  Start("QuestMenu");
  OpenFirstArea();
  Tap("scroller#2/questSelectStageButton");
  StartQuest();
  SeeFighting();
  // Plays on without knowing what comes: enemies are killed once a second, and messages and
  // stories are tapped away. The limit of 200 rounds ends a battle that gets nowhere, and the wait
  // in ReadFirstPage then reports it.
  for (int second = 0; second < 200 && CurrentScreen() != "QuestResult"; second++, Pass(1)) {
    if (CurrentScreen() == "QuestBattleController") KillEnemies();
    for (const char* button : {"okBtn", "skipButton"})
      if (CanTap(button)) TapAndGoOn(button);
  }
  ReadFirstPage();
  LeaveResult();
  SeeScreen("QuestAreaMenu");
  Tap("effectQuestNewChapter/effectQuestNewEffectCloseButton");
  Tap("columns#0/questAreaButtonList#1/questAreaOpenButton");
  SeeWords("The Ash Orchard");
}

TEST_F(QuestRoads, TheWayBackFromTheMapLeadsToTheMenuAlsoAfterABattleAndANewArea) {
  Clear({1, 2});
  Start("QuestMenu");
  OpenFirstArea();
  Tap("scroller#2/questSelectStageButton");
  SeeScreen("QuestUnitStandBy");
  // The battle is won on the server while the client still shows the stand-by. The result is then
  // opened by hand, on top of menu, map, stages and stand-by. From the new map a single step back
  // must lead to the menu and not into those older screens.
  const int questDataId = FromServer([](Player& ann) { return WinBattle(ann, 3); });
  // A played battle would have left this behind; here it has to be set.
  QuestUserStoredDataModelRepository::SetLastAreaMstIdForDisplayAreaMenu(1);
  CurrentScreen::GoTo("QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = 3});
  ReadFirstPage();
  LeaveResult();
  SeeScreen("QuestAreaMenu");
  Tap("effectQuestNewChapter/effectQuestNewEffectCloseButton");
  Tap("columns#0/questAreaButtonList#1/questAreaOpenButton");
  SeeScreen("QuestStageMenu");
  Tap("backButton");
  SeeScreen("QuestAreaMenu");
  Tap("backButton");
  SeeScreen("QuestMenu");
}

// The second battle's answer once took the news away, and the story went on in the old arc.
TEST_F(QuestRoads, WhoPlaysAnArcsLastStageAgainIsToldOfTheNextArcAfterwards) {
  constexpr int lastStage = 9;
  OpenRoadTo(lastStage);
  Start("QuestMenu");
  QuestUserStoredDataModelRepository::SetLastAreaMstIdForDisplayAreaMenu(3);
  // The same stage is won twice, and the first result is never left. Its news of the next arc is
  // therefore still waiting when the second answer arrives, which brings none.
  for (int battle = 0; battle < 2; battle++) {
    const int questDataId = FromServer([](Player& ann) { return WinBattle(ann, lastStage); });
    CurrentScreen::GoTo("QuestResult",
                        QuestResultInitialData{.questDataId = questDataId, .questStageMstId = lastStage});
    // In the second round the screen is called QuestResult before the new one has come. The pause
    // keeps ReadFirstPage from reading the old result.
    Pass(2);
    ReadFirstPage();
  }
  LeaveResult();
  SeeScreen("QuestAreaMenu");
  Tap("effectQuestNewStory/effectQuestNewEffectCloseButton");
  SeeScreen("QuestLibraryMenu");
}

// The title screen shows the arc that is reached, and knows no event.
TEST_F(QuestRoads, AnEventThatIsWonBeforeANewArcWasSeenIsNoArc) {
  Start("QuestMenu");
  // The new arc is still unannounced when the event's result comes in.
  QuestOutBattleEffectModelRepository::UpdateRecord({.doReleaseNewMap = true});
  const int questDataId = FromServer([](Player& ann) { return WinBattle(ann, 41); });
  CurrentScreen::GoTo("QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = 41});
  ReadFirstPage();
  // The groups are compared by their order, in which the story's arcs reach up to Selection.
  EXPECT_LE(Model::User::UserGameProgressModelRepository::Get().QuestMapGroupType(), QuestMapGroupType::Selection);
}

TEST_F(QuestRoads, WhatAnArcHasOpenedIsNotToldOfAnotherThatIsPlayedFirst) {
  OpenRoadTo(10);
  Start("QuestMenu");
  QuestUserStoredDataModelRepository::SetLastAreaMstIdForDisplayAreaMenu(3);
  // News from the end of the first arc is waiting, but the player goes into a battle of the
  // second, in area 21.
  QuestOutBattleEffectModelRepository::UpdateRecord({.doReleaseNewMap = true, .doNoticeMovie = true});
  // The stand-by is opened without the stage menu, so the area has to be chosen here for the way
  // back.
  QuestUserStoredDataModelRepository::SetQuestAreaMstId(21);
  CurrentScreen::GoTo("QuestUnitStandBy", QuestUnitStandByInitialData{.questStageMstId = 2101});
  StartQuest();
  SeeFighting();
  // Calls the handler directly, as giving up is only the means to return without a victory.
  Screen()->OnClickRetire();
  SeeScreen("QuestStageMenu");
  QuestUserStoredDataModelRepository::SetQuestMapGroupType(QuestMapGroupType::Hatred);
  CurrentScreen::GoTo(SceneType::QuestAreaMenu);
  SeeScreen("TutorialMovie");
  SeeScreen("QuestAreaMenu");
  SeeThatPlayerCanGoOn();
  Pass(4);
  EXPECT_FALSE(IsShown("effectQuestNewStory/effectQuestNewEffectCloseButton"));
}

// The selection outlives logins, so another player on this device may have left the hard level chosen.
TEST_F(QuestRoads, AnEventWhoseHardLevelIsChosenButNotEarnedOpensAtTheNormalOne) {
  Start("QuestMenu");
  // The stored level says Hard although no stage of this player is cleared. The menu has to fall
  // back to Normal and still choose the event's area.
  QuestUserStoredEventMapDataModelRepository::Upsert(marketGroup, QuestLevelType::Hard);
  Extension::TransitionToQuestStageMenuSceneFromEvent(market);
  SeeText("unitQuesttStageMenuTypeNameText", "The Wandering Market");
  EXPECT_EQ(QuestUserStoredDataModelRepository::Get().questAreaMstId, market);
}

// The way back from a lost battle doesn't say that the stages are an event's.
TEST_F(QuestRoads, AfterADefeatInAnEventItsLevelCanStillBeChosen) {
  // With both normal stages cleared the hard level is earned, so its button can be used after the
  // retreat.
  Clear({41, 42});
  Start("QuestStageMenu", QuestStageMenuInitialData{.questAreaMstId = market, .isEventQuest = true});
  Tap("scroller#0/questSelectStageButton");
  StartQuest();
  SeeFighting();
  Screen()->OnClickRetire();
  SeeScreen("QuestStageMenu");
  Tap("questHardButton");
  SeeWords("The Market After Closing");
}

TEST_F(QuestRoads, AnArcBeginsWithItsMovieAndAnAreaWithItsIntroduction) {
  OpenRoadTo(10);
  Start("QuestMenu");
  Tap("libraryButton");
  Tap("questLibraryMenuPartsList#1");
  SeeScreen("TutorialMovie");
  SeeScreen("QuestAreaMenu");
  SeeThatPlayerCanGoOn();
  Tap("columns#0/questAreaButtonList#0/questAreaOpenButton");
  SeeScreen("Scenario");
  SkipStoriesUntil("QuestStageMenu");
  SeeThatPlayerCanGoOn();
  // The header is hidden for the introduction and must be back with the stages.
  EXPECT_TRUE(HeaderCanvas::Instance()->GetComponent<Canvas>()->IsEnabled());
  // The story that was just shown is not a stop on the way back.
  Tap("backButton");
  SeeScreen("QuestAreaMenu");
}

// From the last stage of an arc over its announcement in the Library into the next one.
TEST_F(QuestRoads, TheSecondArcLeadsIntoDaylightAndThatEndsWithAMovie) {
  OpenRoadTo(10);
  // Leaves out 2201 and 2602, the stages that end the second and the third arc. They are won on
  // the screen below.
  Clear({2101, 2401, 2402, 2601});
  Start("QuestMenu");
  // Expects the Library to be open already. Arcs count from 1 and rows from 0, so arc 2 is row 1.
  const auto openArc = [&](int arc) {
    SeeScreen("QuestLibraryMenu");
    SeeThatPlayerCanGoOn();
    Pass(3);
    Shot("library");
    Tap(fmt::format("questLibraryMenuPartsList#{}", arc - 1));
  };
  // Starts on the arc's map and ends after its result. Both arcs have their last area in the
  // second place of the first column, but in the third arc row 0 is stage 2601, already cleared,
  // so row 1 is needed.
  const auto winLastStage = [&](int row) {
    SeeScreen("QuestAreaMenu");
    SeeThatPlayerCanGoOn();
    Shot("arc");
    Tap("columns#0/questAreaButtonList#1/questAreaOpenButton");
    SeeScreen("QuestStageMenu");
    SeeThatPlayerCanGoOn();
    Shot("stages");
    Tap(fmt::format("scroller#{}/questSelectStageButton", row));
    StartQuest();
    WinBattleOnScreen();
    ReadFirstPage();
    LeaveResult();
  };
  Tap("libraryButton");
  openArc(2);
  winLastStage(0);
  SeeScreen("QuestAreaMenu");
  Tap("effectQuestNewStory/effectQuestNewEffectCloseButton");
  openArc(3);
  SeeScreen("TutorialMovie");
  winLastStage(1);
  // The third arc's closing movie comes before the map, and the map then announces the fourth.
  SeeScreen("TutorialMovie");
  SeeScreen("QuestAreaMenu");
  Tap("effectQuestNewStory/effectQuestNewEffectCloseButton");
  openArc(4);
  SeeScreen("TutorialMovie");
  SeeScreen("QuestAreaMenu");
  SeeWords("Both at Once");
  SeeThatPlayerCanGoOn();
  // The opening movie can be called up again from the map, and it returns there.
  Tap("questIntroductionMovieButton");
  SeeScreen("TutorialMovie");
  SeeScreen("QuestAreaMenu");
  SeeThatPlayerCanGoOn();
}

TEST_F(QuestRoads, EachArcThatIsClearedHasAHardLevelToWinAndToComeBackTo) {
  OpenRoadTo(10);
  Clear({2101, 2201, 2301, 2601, 2602, 3001, 3002, 3101, 3201, 3301, 3401, 3501, 3601, 3701, 3801});
  MoveClock(TimeSpan(7, 0, 0, 0));  // the fifth arc ends with the year
  Start("QuestMenu");
  const auto openArc = [&](int arc) {
    Tap("libraryButton");
    Tap(fmt::format("questLibraryMenuPartsList#{}", arc - 1));
    SeeScreen("QuestAreaMenu");
  };
  openArc(5);
  // The panel lies over the map and has to go before the Library can be tapped.
  Tap("effectQuestNewChapter/effectQuestNewEffectCloseButton");
  openArc(1);
  Tap("questHardButton");
  // The hard level is chosen once, in the first arc, and has to hold for the four that follow. The
  // counter is raised when an arc is opened, so the test below sees the next number: after the
  // fourth arc it is 5 and the way leads back, after the fifth it is 6 and the loop ends among the
  // stages.
  for (int arc = 2; const char* road : {"The Colder Square", "The Barer Hill", "The Divided Sky", "The Open Window"}) {
    openArc(arc++);  // at the level that was chosen last
    Shot("hard");
    Tap("columns#0/questAreaButtonList#0/questAreaOpenButton");
    SeeWords(road);
    if (arc <= 5) Tap("backButton");
  }
  Tap("scroller#0/questSelectStageButton");
  StartQuest();
  WinBattleOnScreen();
  ReadFirstPage();
  LeaveResult();
  // The result leads back to the hard stages, and from there to the same arc's map, where the
  // normal level can be chosen again.
  SeeWords("A Shorter Wick");
  Tap("backButton");
  SeeText("questMapNameValue", "The Last Candle");
  Tap("questNormalButton");
  SeeWords("Maren's Wick");
}

TEST_F(QuestRoads, WhoClosesTheGameInAnArcsLastStorySeesItsMovieAtTheNextLoginAndTheNextArcAfterABattle) {
  constexpr int lastStage = 2602;
  OpenRoadTo(10);
  Clear({2101, 2201, 2401, 2402, 2601});
  // The first run stops in front of the last story without skipping it. The battle is over, but
  // its movie and its result haven't been seen.
  EarlierRun([&] {
    OpenStandBy(lastStage);
    StartQuest();
    SeeFighting();
    WinWave();
    WinWave();
    KillEnemies();
    WaitUntil("the last story", [&] { return CanTap("skipButton"); });
  });
  Start("Mypage");
  SeeWords("It is getting dark.");
  SeeScreen("Mypage");
  SeeThatPlayerCanGoOn();
  // The movie has been taken from the server by being shown, so none is left for another login.
  OnServer([](Player& ann) { EXPECT_EQ(Standin::TakeMissedMovie(ann), 0); });
  // A second win of the same stage must still lead to the announcement of the next arc.
  const int questDataId = FromServer([](Player& ann) { return WinBattle(ann, lastStage); });
  CurrentScreen::GoTo("QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = lastStage});
  ReadFirstPage();
  LeaveResult();
  SeeScreen("QuestAreaMenu");
  Tap("effectQuestNewStory/effectQuestNewEffectCloseButton");
  SeeScreen("QuestLibraryMenu");
}

TEST_F(QuestRoads, AnAreasMovieComesOnceAndIsNotOnTheWayBack) {
  Start("QuestMenu");
  // Tied to area 1. It plays between the map and the stages, and the back button has to pass over
  // it.
  AddMovieThatPlaysOnce(MovieResourceType::tapQuestBanner, 1);
  OpenFirstArea();
  SeeScreen("TutorialMovie");
  SeeScreen("QuestStageMenu");
  Tap("backButton");
  SeeScreen("QuestAreaMenu");
}

// The masters alone name the movies of this arc.
TEST_F(QuestRoads, AnArcsFirstMovieCanBeSeenAgain) {
  Start("QuestMenu");
  AddMovieThatPlaysOnce(MovieResourceType::questIntroductionMovie, 1);
  // The server gets a row of another type for the same arc, besides the one on the client.
  // Together they let the movie play by itself at the first visit.
  OnServer([](Player& ann) {
    auto& movies = MasterRows<Data::Mst::MovieResourceMstRecord>(ann);
    movies.push_back(movies.front());
    movies.back().type = static_cast<int>(MovieResourceType::questNoticeMovie);
    movies.back().value = 1;
  });
  Tap("storyQuestButton");
  // The first round is the movie that comes unasked, the second the one called by the button. Both
  // have to end on a map that can be used.
  for (const bool isAgain : {false, true}) {
    SeeScreen("TutorialMovie");
    SeeScreen("QuestAreaMenu");
    SeeThatPlayerCanGoOn();
    if (!isAgain) Tap("questIntroductionMovieButton");
  }
}

TEST_F(QuestRoads, AMovieBeforeAStoryLeadsIntoThatStory) {
  Start("QuestUnitStandBy", QuestUnitStandByInitialData{.questStageMstId = 1});
  // Tied to stage 1, whose story has to follow the movie and not be replaced by it.
  AddMovieThatPlaysOnce(MovieResourceType::beforeQuestStartScenario, 1);
  TapAndGoOn("startOnButton");
  SeeScreen("TutorialMovie");
  SeeScreen("Scenario");
}

// Stories are not skipped as a whole here, because the movie and the poem have to appear in this
// order. ReadFirstPage then passes the poem.
TEST_F(QuestRoads, TheLastNightEndsWithLightBehindTheHillAndAPoem) {
  OpenRoadTo(9);
  OpenStandBy(9);
  StartQuest();
  SeeFighting();
  WinWave();
  WinWave();
  KillEnemies();
  SeeScreen("TutorialMovie");
  SeeWords("it is getting light");
  Shot("light");
  SeeScreen("Poem");
  ReadFirstPage();
}

TEST_F(QuestRoads, AMapsNoticeMovieLeadsBackToTheMap) {
  Start("QuestMenu");
  AddMovieThatPlaysOnce(MovieResourceType::questNoticeMovie, 1);
  // The row alone doesn't start the movie; the flag asks for it. After it the map must have the
  // menu behind it, as if no movie had come between.
  QuestOutBattleEffectModelRepository::UpdateRecord({.doNoticeMovie = true});
  TapAndGoOn("storyQuestButton");
  SeeScreen("TutorialMovie");
  SeeScreen("QuestAreaMenu");
  Tap("backButton");
  SeeScreen("QuestMenu");
}

TEST_F(QuestRoads, TheNoticeOfAnArcsEndIsShownOverTheMap) {
  Start("QuestAreaMenu", QuestAreaMenuInitialData{.doOpenNoticePopup = true});
  SeePopup("QuestNoticePopup");
  Tap("closeButton");
  SeeThatPlayerCanGoOn();
}

TEST_F(QuestRoads, TheMirrorShowsItsNextAreaOnceTheFirstIsCleared) {
  Clear({1, 2, 3});
  Start("QuestMenu");
  // Area 1 is taken once, area 2 after that. All three stages of area 1 are cleared, so a tap on
  // its button shows the stages of area 2, The Ash Orchard.
  StoredValueBase::SetValue(
      Data::Mirrow::MirrowConfigValue{.oneTimeQuestAreaMstId = 1, .loopQuestAreaMstId = 2, .normalQuestAreaMstId = 2});
  OpenFirstArea();
  SeeWords("The Ash Orchard");
}

TEST_F(QuestRoads, TheMirrorAsksTwiceBeforeItLetsThePlayerThrough) {
  constexpr int mirror = 271;
  OpenRoadTo(10);
  // Enough stamina for the three battles in a row.
  OnServer([](Player& ann) { Standin::StaminaOf(ann) = 60; });
  Start("QuestEventTop");
  SeeThatPlayerCanGoOn();
  Shot("events");
  TapEventInList(mirror);
  // Ends on the first page of the result and doesn't leave it. After two of the battles the
  // mirror's question follows there, which is for the next helper to answer.
  const auto win = [&](const char* stage) {
    SeeScreen("QuestStageMenu");
    SeeWords(stage);
    SeeThatPlayerCanGoOn();
    Shot(stage);
    Tap("scroller#0/questSelectStageButton");
    StartQuest();
    WinBattleOnScreen();
    ReadFirstPage();
  };
  const auto answer = [&](const char* balloon, const char* story) {
    // Taps OK through the result until the balloon is there. The balloon is looked for before each
    // tap, so that no OK is sent once the question stands.
    for (;; Tap("okButton")) {
      WaitUntil("the question", [&] { return CanTap(balloon) || CanTap("okButton"); });
      if (CanTap(balloon)) break;
    }
    Shot(balloon);
    Tap(balloon);
    SeeScreen("Scenario");
    SeeWords(story);
    SkipStoriesUntil("QuestStageMenu");
  };
  win("Somebody Your Size");
  answer("answer1BalloonView", "is not used to that");
  win("The Same Evening");
  answer("answer2BalloonView", "to be polite");
  win("Left Is Right");
  // The third battle brings no question, so the result is left in the usual way, and a movie leads
  // to what lies behind the mirror.
  LeaveResult();
  SeeScreen("TutorialMovie");
  SeeScreen("QuestStageMenu");
  SeeWords("Behind the Mirror");
}

// It asks only once in each area, and the player may have closed the game before that.
TEST_F(QuestRoads, WhoLeftBeforeTheMirrorAskedShowsItNightmares) {
  constexpr int mirror = 271, guidesDog = 300, waves = 3;
  OpenRoadTo(10);
  Clear({2719, 2729});
  OnServer([](Player& ann) {
    Standin::StaminaOf(ann) = 60;
    const int dog = Standin::GiveCard(ann, guidesDog).cardDataId;
    // The guide's dog becomes the only card in the slot of main arts, so the first button of the
    // art list is sure to be its.
    Standin::SlotIdsOf(Standin::QuestDeckOf(ann), DeckSlotType::MainArt) = {dog};
  });
  Start("QuestEventTop");
  SeeThatPlayerCanGoOn();
  TapEventInList(mirror);
  // The mirror wants the dog twice before it gives way, and after the first battle the same stage
  // is still there. With 2, one wave is won before the art and one after it; with 3, two before
  // and none after. KillEnemies ends the third wave in both cases.
  for (const int summonedIn : {2, 3}) {
    SeeScreen("QuestStageMenu");
    SeeWords("The Same Evening");
    SeeThatPlayerCanGoOn();
    Tap("scroller#0/questSelectStageButton");
    StartQuest();
    SeeFighting();
    for (int wave = 1; wave < summonedIn; wave++) WinWave();
    Tap("closeSkillTab");
    Tap("artButtonGroup/content#0");
    Tap("prepareButton");
    See("cutinSummonContainer/artSkillName");
    for (int wave = summonedIn; wave < waves; wave++) WinWave();
    KillEnemies();
    ReadFirstPage();
    LeaveResult();
  }
  SeeScreen("QuestStageMenu");
  SeeWords("Left Is Right");
}

TEST_F(QuestRoads, ABattleThatIsLostAsTheStoryWantsLeadsToTheStageBehindIt) {
  // Stage 701 is done, so row 1 of its area is the next stage, the one that can't be won.
  Clear({1, 2, 701});
  Start("QuestMenu");
  Tap("storyQuestButton");
  Tap("columns#3/questAreaButtonList#0/questAreaOpenButton");
  SeeWords("The Hand of the Clock");
  SeeThatPlayerCanGoOn();
  Shot("stages");
  Tap("scroller#1/questSelectStageButton");
  See("startOnButton");
  Shot("stand-by");
  // Not StartQuest, which would skip the story before its words could be seen.
  Tap("startOnButton");
  SeeWords("Casimir has mended it eleven times");
  ReachBattle();
  SeeFighting();
  WinWave();
  WinWave();
  // The third wave is not fought. The battle has to end by itself, and the story goes on as after
  // a victory.
  Pass(2);
  Shot("watchman");
  SeeWords("BATTLE END");
  Pass(0.7);
  Shot("end");
  SeeWords("He counts you at the door");
  Pass(6);
  Shot("after");
  SkipStoryUntil("the clock strikes", [] { return CurrentScreen() == "TutorialMovie"; });
  SeeWords("Four.");
  Shot("four");
  ReadFirstPage();
  // A defeat gives no experience, but the stage counts as cleared, so the next one is open
  // afterwards.
  SeeText("expValueText", "0");
  Pass(2);
  Shot("result");
  LeaveResult();
  SeeScreen("QuestStageMenu");
  SeeWords("One Minute Past Four");
  SeeThatPlayerCanGoOn();
  Shot("cleared");
}

TEST_F(QuestRoads, ThreeSkipsAreShownAndPaidOnceAlsoWithoutTheBalance) {
  Clear({1}, true);
  OnServer([](Player& ann) {
    UserDataOf(ann).level = 9;
    Standin::StaminaOf(ann) = 20;
  });
  OpenStandBy(1);
  // The balance can't be fetched at any time in this test. Skipping must neither wait for it nor
  // be sent again because of it.
  server.faults.Add({.path = "/partner/queryBalance", .times = Fault::Always, .httpStatus = 500});
  SkipThreeTimes();
  ReadFirstPage();
  // One request carries all three skips. They cost five stamina each, which takes 20 down to 5.
  EXPECT_EQ(server.requests.All("*/quest_skip").size(), 1);
  // Compares both sides: what the client holds after the answer must match the server's player,
  // without another fetch having put it right.
  OnServer([](Player& ann) {
    EXPECT_EQ(Standin::StaminaOf(ann), 5);
    EXPECT_EQ(UserModelRepository::GetOwn()->Stamina(), 5);
    EXPECT_EQ(UserModelRepository::GetOwn()->money, UserDataOf(ann).money);
    EXPECT_EQ(Extension::GetItemDataModel({ItemMstModelRepository::GetByItemMstId(freeTicket)})[0]->num,
              Standin::CountOf(ann, freeTicket));
  });
}

TEST_F(QuestRoads, AStampThatIsEarnedOnALongCardIsInSight) {
  using Stamp = Data::Mst::QuestStageRewardMstRecord;
  constexpr int stamps = 60, clearsForEach = 5, earned = 12;
  Start("QuestMenu");
  int questDataId = 0;
  OnServer([&](Player& ann) {
    auto& rows = MasterRows<Stamp>(ann);
    rows.clear();
    for (int i = 1; i <= stamps; i++)
      rows.push_back({.questStageRewardMstId = i,
                      .questStageMstId = 1,
                      .totalCount = i * clearsForEach,
                      .objectType = static_cast<int>(ObjectType::Money),
                      .num = i});
    // Client and server need the same stamps, so the client's old rows go before the new ones are
    // stored.
    Rdb::Instance().DeleteAll<Stamp>();
    Rdb::Instance().RegistrationDataAtLocalDB(rows);
    // Books 59 clears, since the loop stops below 12 times 5. The battle that follows is the
    // sixtieth, and it alone earns the twelfth stamp, which the card must then have scrolled to.
    for (int clear = 1; clear < earned * clearsForEach; clear++) {
      GetResultRes result;
      Standin::BookClear(ann, 1, {}, result);
    }
    questDataId = WinBattle(ann, 1);
  });
  CurrentScreen::GoTo("QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = 1});
  ReadFirstPage();
  // Leads from the first page on to the stamps, which need a moment to scroll.
  Tap("okButton");
  Pass(3);
  Shot("stamps");
  // World coordinates, because the card and a stamp deep inside it have different parents.
  const auto area = [](const SceneObject& object) {
    return object.GetTransform().World().Bounds(object.GetTransform().LocalRect());
  };
  const auto card = ObjectAt("questStageRewardParts");
  const Rect stamp = area(card->GetComponentsInChildren<StampPartsView>().at(earned - 1)->GetObject());
  // Both opposite corners have to lie within the card, so a stamp that is half cut off doesn't
  // count.
  EXPECT_TRUE(area(*card).Contains(stamp.Min()) && area(*card).Contains(stamp.Max()));
}

TEST_F(QuestRoads, AFailedSkipLetsThePlayerGoOn) {
  Clear({1}, true);
  FailEachCall(
      [&] {
        OpenStandBy(1);
        SkipThreeTimes();
        ReadFirstPage();
      },
      "*/quest_skip");
}

TEST_F(QuestRoads, ARecoveryIsPaidOnceAlsoWithoutTheBalanceAndTheQuestStarts) {
  OnServer([](Player& ann) {
    Standin::StaminaOf(ann) = 0;
    // The recovery costs 50 gems. They are counted before and after, so a second payment would
    // show.
    Standin::ChangeGems(ann, 500, "Test");
  });
  const int gems = FromServer(Standin::GemsOf).Total();
  OpenStandBy(1);
  server.faults.Add({.path = "/partner/queryBalance", .times = Fault::Always, .httpStatus = 500});
  for (const char* button : {"startOnButton", "coinButton", "okButton"}) Tap(button);
  SeeWords("Your AP has been restored.");
  Tap("okBtn");
  EXPECT_EQ(FromServer(Standin::GemsOf).Total(), gems - 50);
  StartQuest();
}

// The recovery drops the player's row, and the start button once threw without it.
TEST_F(QuestRoads, TheQuestStartsAlsoWhenThePlayerCouldNotBeFetchedAfterARecovery) {
  OnServer([](Player& ann) {
    Standin::StaminaOf(ann) = 0;
    Standin::ChangeGems(ann, 500, "Test");
  });
  OpenStandBy(1);
  Tap("startOnButton");
  Tap("coinButton");
  // Set only now, so that the recovery itself succeeds and just the fetch of the player after it
  // fails.
  server.faults.Add({.path = "*/get_user_data", .times = Fault::Always, .errorCode = 10'001});
  Tap("okButton");
  SeePopup("CommonOKPopup");
  // The faults end before the messages are closed, so that a retry can bring the player back.
  server.faults.Clear();
  while (!CurrentPopup().empty()) Tap("okBtn");
  StartQuest();
}

TEST_F(QuestRoads, TheWaysToShopAndCleaningLetThePlayerGoOn) {
  OnServer([](Player& ann) { Standin::StaminaOf(ann) = 0; });
  OpenStandBy(1);
  // Each way ends on the stand-by, where the next begins. The last ends in the cleaning, and none
  // of them buys a recovery, as the final check confirms.
  const std::vector<const char*> ways[] = {{"startOnButton", "coinButton", "okButton", "backButton"},
                                           {"useItemButton", "shopButton", "backButton"},
                                           {"startOnButton", "cleanOnButton", "okButton"}};
  for (const auto& buttons : ways) {
    for (const char* button : buttons) Tap(button);
    SeeThatPlayerCanGoOn();
  }
  EXPECT_TRUE(server.requests.All("*/set_stamina_recover").empty());
}

TEST_F(QuestRoads, NoFailureOfABoostHoldsThePlayer) {
  FailEachCall(
      [&] {
        Start("QuestMenu");
        // Uses an item from the list and expects the boost to be shown on the menu.
        for (const char* button : {"useItemButton", "scrollViewParent/content#1/SelectButton", "useButton"})
          Tap(button);
        See("questBoostx2Button");
      },
      "*boost_item");
}

TEST_F(QuestRoads, AStartThatIsRefusedLeadsToAWholeMenu) {
  OpenStandBy(601);
  // Refuses the first call of the start. The player has to land in the quest menu with a footer
  // that works, and no battle may have been set up on the server.
  server.faults.Add({.path = "*/get_unit_info", .errorCode = 10'001});
  Tap("startOnButton");
  SkipStoriesUntil("QuestMenu");
  Tap("footerButtonViewList#0");
  SeeScreen("Mypage");
  EXPECT_TRUE(server.requests.All("*/initialize_stage").empty());
}

}  // namespace
}  // namespace Play
