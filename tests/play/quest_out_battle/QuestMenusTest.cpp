#include "engine/ui/Stage.h"
#include "game/controller/quest_out_battle/QuestAreaMenuController.h"
#include "game/controller/quest_out_battle/QuestStageMenuController.h"
#include "game/model/navigator_talk/NavigatorTalkMstModel.h"
#include "game/model/quest_out_battle/QuestOutBattleEffectModel.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"
#include "game/view/quest_out_battle/stage/StageRoundRewardPopup.h"
#include "standin/card/Decks.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/Sight.h"
#include "tests/play/my_page/BannerStrip.h"

namespace Play {
namespace {

using Burn = View::Effect::CharacterCardBurnHalfAssistance;
using Selection = QuestUserStoredDataModelRepository;

// Stage numbers follow the area here: area 6 holds 601 and up, area 21 holds 2101 and up.
constexpr int stairs = 6, secondArcsFirstArea = 21;
// Three stages for each of the areas 1 to 3. With 1, 2 and 3 cleared area 2 opens, and with all
// nine the second arc does, which is why tests pair this list with area 3 as the area just
// finished.
const std::vector<int> firstArc{1, 2, 3, 4, 5, 6, 7, 8, 9};

// The helpers keep no state but the count of talks. The rest is read from the screen at each call,
// because objects of the map are gone once it is left.
struct QuestMenus : PlayFixture {
  // Works before Start and also in the middle of a test. With missions a stage counts as complete,
  // without them as merely cleared, and the list labels the two differently.
  void Clear(const std::vector<int>& stages, bool withMissions = false) {
    OnServer([&](Player& ann) { Standin::SetCleared(ann, stages, withMissions); });
  }
  // As a result leaves it.
  static void HaveJustCleared(int area, int column, const QuestOutBattleEffectRecord& effects) {
    // The client remembers where the last battle was. The map takes its place, and the column
    // where something new appears, from here.
    Selection::SetLastAreaMstIdForDisplayAreaMenu(area);
    Selection::SetLastCharacterOrderNo(column);
    // Flags that the caller doesn't name keep their defaults, so a test announces just what it
    // lists.
    QuestOutBattleEffectModelRepository::UpdateRecord(effects);
  }
  void OpenMap() {
    Tap("storyQuestButton");
    SeeScreen("QuestAreaMenu");
  }
  // By its banner on the home screen.
  void OpenMarket() {
    // The banner is on the home screen alone, so a caller must have returned there first.
    SeeScreen("Mypage");
    Tap(BannerPath(*ObjectAt(bannerStrip), "wandering_market"));
    SeeScreen("QuestStageMenu");
    // A guide may talk before the stages can be used, and how often isn't known beforehand. Each
    // round waits for one of the two buttons. The back button is asked first, since it can be
    // tapped only when no talk is left in front of it.
    while (true) {
      WaitUntil("the stages or a talk", [&] { return CanTap("backButton") || CanTap("navigatorTalkSkipButton"); });
      if (CanTap("backButton")) return;
      Tap("navigatorTalkSkipButton");
      talks++;
    }
  }
  // Clears the way through the earlier arcs, then the tournament's stages that the caller picks.
  // It stops at the quest menu with the map still closed, so that a test can add effects before it
  // taps storyQuestButton.
  void StartAtTournament(const std::vector<int>& stages) {
    Clear(firstArc);
    Clear({2101, 2201, 2601, 2602, 3001, 3002});
    Clear(stages);
    Start("QuestMenu");
    Selection::SetQuestMapGroupType(QuestMapGroupType::Selection);
  }
  // Area(1, 2) becomes "columns#0/questAreaButtonList#1/questAreaOpenButton": the second area of
  // the first column.
  static std::string Area(int column, int number) {
    return fmt::format("columns#{}/questAreaButtonList#{}/questAreaOpenButton", column - 1, number - 1);
  }
  // Compares with the right edge only, so it tells whether the map has scrolled far enough to the
  // right. The area must exist, even if it lies outside the screen.
  bool IsInSight(const std::string& area) { return Sight::MiddleOf(*ObjectAt(area)).x < Screen::Size().x; }
  // The height of the line that joins a column's areas. It grows when an area is added.
  float LineOf(int column) {
    return ObjectAt(fmt::format("columns#{}/questRootLineImage", column - 1))->GetTransform().Size().y;
  }
  int talks = 0;  // before the market
  // None before the map stands.
  static Ref<Burn> BurnOf(int column) {
    // Searched anew at each call, so it can be polled while the map is still being built: until
    // enough cards exist the answer is null, and callers that wait have to check for that.
    const auto cards = BaseController::Instance()->GetObject().GetComponentsInChildren<Burn>();
    return column <= std::ssize(cards) ? cards[column - 1] : nullptr;
  }
  // Greater than zero once the list has moved away from its start.
  float ListPosition() {
    return ObjectAt("questStageMenuList")->GetComponent<QuestStageMenuList>()->AnchoredPosition();
  }
};

// The area is stored after Start but before the map opens. Area 8 belongs to the story in the
// fifth column, and the scrolling takes time, hence the wait instead of a single check.
TEST_F(QuestMenus, TheStoriesOpenAtTheOnePlayedLast) {
  constexpr int belfry = 8;
  Start("QuestMenu");
  Selection::SetLastAreaMstIdForDisplayAreaMenu(belfry);
  OpenMap();
  WaitUntil("Wenna's story", [this] { return IsInSight(Area(5, 1)); });
}

TEST_F(QuestMenus, FromTheFooterToAStageAndBack) {
  // Three kinds of row come of this: stage 1 complete, stage 2 cleared without its missions, stage
  // 3 open.
  Clear({1}, true);
  Clear({2});
  Start();
  Tap("footerButtonViewList#1");
  SeeScreen("QuestMenu");
  // Holds the pictures back for ten seconds, so that the popup opens before its picture is there.
  // The wait below then shows that it is filled in afterwards.
  server.faults.Add({.path = "*questareaicon*", .delay = std::chrono::seconds(10)});
  OpenMap();
  // Stage 3 is still missing from area 1, so the second area must not be offered yet.
  SeeNo(Area(1, 2));
  Tap("columns#0/questCharacterImage");
  SeePopup("UnitQuestConfirmPopupParts");
  const Ref<Image> picture = ObjectAt("UnitQuestConfirmPopupParts/questCharacterImage")->GetComponent<Image>();
  WaitUntil("the picture has come", [&] { return picture->Sprite()->name == "area_icon_001"; });
  SeeWords("Well then. After you.");
  PressBack();
  Tap(Area(1, 1));
  SeeScreen("QuestStageMenu");
  See("scroller#0/questCompleteLabelImage");
  See("scroller#1/questClearLabelImage");
  // Asks the stage which object a finger on the middle of an icon would reach. The icons lie over
  // the row's button and must let the touch through, or a tap on them would do nothing.
  const auto touchedAt = [this](const char* path) { return Stage::ObjectAt(Sight::MiddleOf(*ObjectAt(path)))->Name(); };
  EXPECT_EQ(touchedAt("scroller#0/questSectionMissionOnIconImageList#0"), "questSelectStageButton");
  EXPECT_EQ(touchedAt("scroller#1/questSectionMissionOffIconImageList#1"), "questSelectStageButton");
  Tap("scroller#2/questListBossDetailButton");
  SeePopup("QuestStageBossEnemyConfirmPopup");
  PressBack();
  // Each tap on this button shows the rows another way: stand-by, then stamps, then stage
  // information.
  Tap("listViewChangeButton");
  See("scroller#0/questStandbyCompleteImage");
  EXPECT_EQ(touchedAt("scroller#0/questSectionMissionOnIconImage"), "questSelectStageButton");
  Tap("listViewChangeButton");
  See("scroller#0/questStampRewardInfoView");
  Tap("listViewChangeButton");
  See("scroller#0/questStageInfoView");
  Tap("backButton");
  SeeScreen("QuestAreaMenu");
  PressBack();
  SeeScreen("QuestMenu");
}

// Enters the stages directly, without map or menu behind them. The back key must therefore return
// from the character to this list, and the list must take taps again.
TEST_F(QuestMenus, ATapOnTheJobThatAStageGivesShowsIt) {
  Clear({1, 2, 3, 4, 5});
  Start("QuestStageMenu", QuestStageMenuInitialData{.questAreaMstId = 2});
  Tap("characterView");
  SeeScreen("CharacterDetail");
  PressBack();
  SeeScreen("QuestStageMenu");
  SeeThatPlayerCanGoOn();
}

TEST_F(QuestMenus, ALongListShowsTheLastOpenStageAndComesBackWhereItWas) {
  Clear({601, 602, 603, 604, 605});
  Start("QuestStageMenu", QuestStageMenuInitialData{.questAreaMstId = stairs});
  // The five stages before it are cleared, yet row 5 is closed. The last open one is thus row 4,
  // stage 605.
  See("scroller#5/notOpenQuestBg");
  // Nothing has been dragged so far, so the list has scrolled by itself.
  EXPECT_GT(ListPosition(), 0);
  // Moves the list off the place it chose when it opened. Without this the last check couldn't
  // tell a remembered position from one that was worked out again.
  Drag("scroller", {0, 160});
  const float position = ListPosition();
  Tap("scroller#4/questSelectStageButton");
  // The choice is stored by the tap itself, before the stand-by screen is there.
  EXPECT_EQ(Selection::Get().questStageMstId, 605);
  SeeScreen("QuestUnitStandBy");
  PressBack();
  SeeScreen("QuestStageMenu");
  SeeThatPlayerCanGoOn();
  EXPECT_NEAR(ListPosition(), position, 1);
}

TEST_F(QuestMenus, AClearedAreaGrowsItsLineAndTellsOfTheNextOnce) {
  Clear({1, 2, 3});
  Start("QuestMenu");
  HaveJustCleared(1, 1, {.doReleaseNewArea = true});
  TapAndGoOn("storyQuestButton");
  SeeScreen("QuestAreaMenu");
  // Must follow the screen's arrival at once, while the line is still growing: at this point it is
  // shorter than 158 and the new area is hidden. See then waits for the area, and by that time the
  // line has its full length.
  EXPECT_LT(LineOf(1), 158);
  EXPECT_FALSE(IsShown(Area(1, 2)));
  See(Area(1, 2));
  EXPECT_EQ(LineOf(1), 158);
  Tap("effectQuestNewChapter/effectQuestNewEffectCloseButton");
  Tap("backButton");
  OpenMap();
  // Four seconds are enough for an announcement to appear if one were still due. Without them the
  // check would pass too early.
  Pass(4);
  EXPECT_FALSE(IsShown("effectQuestNewEffect"));
  Tap(Area(1, 2));
  SeeWords("The Ash Orchard");
}

TEST_F(QuestMenus, ANewlyOpenedAreaTakesItsFirstTap) {
  Clear({1, 2, 3});
  Start("QuestMenu");
  HaveJustCleared(1, 1, {.doReleaseNewArea = true});
  TapAndGoOn("storyQuestButton");
  SeeScreen("QuestAreaMenu");
  See(Area(1, 2));
  Shot("open");
  // Here the announcement is not closed first. The tap comes as soon as the area is seen, and four
  // seconds later the stage menu must still be standing, whatever the map had yet to play.
  TapAndGoOn(Area(1, 2));
  Pass(4);
  SeeScreen("QuestStageMenu");
  SeeThatPlayerCanGoOn();
}

TEST_F(QuestMenus, AClearedArcOpensTheNextInTheLibraryWhichOutlivesARestart) {
  Clear(firstArc);
  EarlierRun([&] {
    Start("QuestMenu");
    HaveJustCleared(3, 1, {.doReleaseNewMap = true});
    OpenMap();
    // The condition has a side effect: at each poll that doesn't find the Library it presses the
    // back key. Skipping the announcement in this way must not cost the player the new arc.
    WaitUntil("the next arc is shown, however often the back key closes the panel", [] {
      if (CurrentScreen() == "QuestLibraryMenu") return true;
      BaseController::Instance()->OnPressAndroidBackKey();
      return false;
    });
    Pass(2);
    // Two seconds in, the opening of the arc is still playing and can't be left.
    EXPECT_FALSE(CanTap("backButton")) << "the arc opens once, and nobody misses it";
    SeeThatPlayerCanGoOn();
    // The request to play the opening is taken out of the scene's data once it has played, so that
    // coming back to this scene doesn't play it again.
    EXPECT_EQ(
        BaseController::GetCurrentSceneInitialData().As<QuestLibraryMenuInitialData>()->doReleaseEffectMapGroupType,
        QuestMapGroupType::None);
    // In the Library the back key only brings a message. The button on the screen is what leads
    // back to the map.
    PressBack();
    SeeWords("back");
    Tap("okBtn");
    Tap("backButton");
    SeeScreen("QuestAreaMenu");
    Tap("libraryButton");
    Tap("backButton");
    SeeScreen("QuestAreaMenu");
    Tap("libraryButton");
    EXPECT_FALSE(CanTap("questLibraryMenuPartsList#4"));
    Tap("questLibraryMenuPartsList#1");
    SeeScreen("QuestAreaMenu");
  });
  // A new start after the earlier run. The second arc was the last one chosen there, and the map
  // has to open with it although nothing in this call names it.
  Start("QuestAreaMenu");
  SeeText("questMapNameValue", "The Morning After");
  Tap("libraryButton");
  Tap("questLibraryMenuPartsList#0");
  Tap("questHardButton");
  SeeWords("The Unlit Road");
  // The level is part of the stored selection, not only of what the screen shows.
  EXPECT_EQ(Selection::Get().QuestLevelType(), QuestLevelType::Hard);
}

// Pages and missions know only the screen's name.
TEST_F(QuestMenus, ALinkToTheMapOpensThePlayersArcAlsoAfterAnEvent) {
  Clear(firstArc);
  Start("QuestMenu");
  // Leaves the selection as an event would: the group is the second arc's, but the type is wrong
  // for a story. The map gets no initial data, so it must find the arc on its own.
  Selection::SetQuestMapGroupType(QuestMapGroupType::Hatred);
  Selection::SetQuestMapType(QuestMapType::Event);
  CurrentScreen::GoTo(SceneType::QuestAreaMenu);
  SeeScreen("TutorialMovie");
  SeeText("questMapNameValue", "The Morning After");
}

// The menu's Library may lead there before the cleared arc has been seen again.
TEST_F(QuestMenus, WhatAnArcHasOpenedIsToldOnItsOwnMapOnly) {
  Clear(firstArc);
  Start("QuestMenu");
  // The news belongs to the first arc, whose last area is 3, while the Library leads into the
  // second. Its map must stay silent on both visits.
  HaveJustCleared(3, 1, {.doReleaseNewArea = true, .doReleaseNewMap = true});
  Tap("libraryButton");
  Tap("questLibraryMenuPartsList#1");
  SeeScreen("TutorialMovie");
  SeeScreen("QuestAreaMenu");
  SeeThatPlayerCanGoOn();
  Pass(4);
  EXPECT_FALSE(IsShown("effectQuestNewEffect"));
  QuestOutBattleControllerExtension::SetLastStoryArea(secondArcsFirstArea);  // a battle there is lost
  Tap("libraryButton");
  Tap("questLibraryMenuPartsList#1");
  SeeScreen("QuestAreaMenu");
  SeeThatPlayerCanGoOn();
  Pass(4);
  EXPECT_FALSE(IsShown("effectQuestNewEffect"));
  See("columns#1");
  SeeNo("columns#2");  // this arc has two tales, and promises no others

  // Now the other way round: the news is the second arc's, and the first arc's map is opened
  // before it. That visit must neither show the news nor use it up, as the last tap needs its
  // panel.
  Clear({2101});
  HaveJustCleared(secondArcsFirstArea, 1, {.doReleaseNewArea = true});
  Tap("libraryButton");
  Tap("questLibraryMenuPartsList#0");
  SeeScreen("QuestAreaMenu");
  SeeThatPlayerCanGoOn();
  Pass(4);
  EXPECT_FALSE(IsShown("effectQuestNewEffect"));
  Tap("libraryButton");
  Tap("questLibraryMenuPartsList#1");
  Tap("effectQuestNewChapter/effectQuestNewEffectCloseButton");
}

TEST_F(QuestMenus, AnEventsHardLevelIsGreyUntilItIsEarnedAndThenRemembered) {
  Start();
  OpenMarket();
  See("collectItemCounterParts");
  EXPECT_FALSE(CanTap("questHardButton"));
  // The hard level opens when both normal stages are cleared. The server learns this while the
  // menu is open, so the event is left and entered again to fetch it.
  Clear({41, 42});
  Tap("footerButtonViewList#0");
  OpenMarket();
  Tap("questHardButton");
  SeeWords("The Market After Closing");
  // Leaving with the hard level chosen and returning must show the hard title at once, without
  // another tap on its button.
  Tap("backButton");
  OpenMarket();
  SeeWords("The Market After Closing");
  Tap("questNormalButton");
  SeeText("unitQuesttStageMenuTypeNameText", "The Wandering Market");
}

// What the server names is told once; what the device finds itself, until the first stage is cleared.
TEST_F(QuestMenus, WhatTheGuidesSayOfAnEvent) {
  // Counts the talks over a number of visits. Each visit ends on the home screen, where OpenMarket
  // has to begin.
  const auto talksIn = [&](int visits) {
    talks = 0;
    while (visits-- > 0) {
      OpenMarket();
      Tap("footerButtonViewList#0");
    }
    return talks;
  };
  Start();
  // Another screen asks for the same list first. That must not use up the talk, which is due at
  // the first visit to the event: one talk in two visits.
  QuestOutBattleApi::GetVarekStageList({.questAreaMstId = 4, .battleNum = 1});  // as a guest's stand-by does
  EXPECT_EQ(talksIn(2), 1);
  auto talk = NavigatorTalkMstModelRepository::GetByMstId(4).OrBlank();
  // Turned into the type that the device finds itself, the same talk comes at each visit, two in
  // two, until stage 41 is cleared.
  talk.type = static_cast<int>(NavigatorTalkType::EventQuestArea);
  Rdb::Instance().RegistrationDataAtLocalDB(talk);
  EXPECT_EQ(talksIn(2), 2);
  Clear({41});
  EXPECT_EQ(talksIn(1), 0);
}

TEST_F(QuestMenus, NoFailedCallOfAnEventLeavesThePlayerStuck) {
  // Preparation stays outside the lambda. What is inside begins with its own Start and can be
  // played from there again for another failing call.
  Clear({41, 42});
  FailEachCall(
      [&] {
        Start();
        OpenMarket();
        Tap("questHardButton");
        SeeWords("The Market After Closing");
      },
      "/api/quest/*");
}

// Two ways out of the event and back: a page in a popup, which is closed, and the exchange, a
// screen of its own.
TEST_F(QuestMenus, AnEventsDescriptionAndExchangeLetThePlayerGoOn) {
  Clear({41});
  Start();
  OpenMarket();
  Tap("questEventPageWebViewButton");
  Tap("EventDescPopup/m_Button");
  Tap("collectItemCounterParts/transitionButton");
  SeeScreen("MedalTradeMain");
  Tap("backButton");
  See("collectItemCounterParts");
  SeeThatPlayerCanGoOn();
}

TEST_F(QuestMenus, TheTournamentsLoserBurnsAndItsNoiseGoes) {
  StartAtTournament({3101, 3401, 3201, 3301});
  HaveJustCleared(33, 1, {.doReleaseNewArea = true});
  TapAndGoOn("storyQuestButton");
  // Catches the fire halfway, while the upper shadow passes zero. It ends at -1.2, so a wait that
  // came too late would never be met.
  WaitUntil("the card burns", [&] { return BurnOf(1) && std::abs(BurnOf(1)->TopShadow()) < 0.2f; });
  Shot("burning");
  Tap("effectQuestNewChapter/effectQuestNewEffectCloseButton");
  EXPECT_FLOAT_EQ(BurnOf(1)->TopShadow(), -1.2f);
  EXPECT_FLOAT_EQ(BurnOf(1)->UnderShadow(), 1);
  // Only the loser's noise disappears. Its neighbours on both sides stay.
  SeeNo("noiseParts4");
  See("noiseParts3");
  See("noiseParts5");
}

TEST_F(QuestMenus, TheFourthChapterAsksOnceBeforeItGivesTheLosersAway) {
  StartAtTournament({3101, 3401, 3201, 3301});
  OpenMap();
  Tap("effectQuestNewChapter/effectQuestNewEffectCloseButton");
  Tap(Area(1, 4));
  // A refusal must not be stored as consent, so the next tap asks again.
  Tap("cancelBtn");
  EXPECT_FALSE(SelectionSpoiler::IsAccepted());
  Tap(Area(1, 4));
  Tap("okBtn");
  SeeScreen("QuestStageMenu");
  Tap("backButton");
  SeeScreen("QuestAreaMenu");
  SeeThatPlayerCanGoOn();
  // Once the player has agreed, the second column's card is burnt as well. One of its two shadows
  // lies below zero then, and the test doesn't mind which.
  EXPECT_LT(std::min(BurnOf(2)->TopShadow(), BurnOf(2)->UnderShadow()), 0);
  Tap(Area(1, 4));
  SeeScreen("QuestStageMenu");
}

TEST_F(QuestMenus, ANewPlayerIsToldWhyEventsAndCoOpAreLocked) {
  // Default settings stand for a player whom the guides have shown nothing yet. They are set
  // before Start, so the menu is built with its locks.
  server.Run([](World& world) { world.config.One<Standin::GuideSettings>() = {}; });
  Start("QuestMenu");
  EXPECT_FALSE(IsShown("questCampaignTextBackground")) << "it praises events";
  for (const std::string entry : {"questMenuEventButton", "questMenuUnitSetButton"}) {
    See(entry + "/lockImage");
    Tap(entry);
    SeePopup("CommonOKPopup");
    Tap("okBtn");
  }
  OpenMap();
}

TEST_F(QuestMenus, InTheTutorialOnlyAFirstChapterCanBeChosenAndTheCompanionsIsInSight) {
  constexpr int wenna = 5;
  Start("QuestMenu");
  OnServer([](Player& ann) {
    Standin::BeginAs(ann, wenna);
    SkipFirstRun(ann, Standin::FirstRunStep::Battle);
  });
  // Drops the client's copy of the player. It has to be fetched again, and with it the tutorial's
  // state that was just set on the server.
  Rdb::Instance().DeleteAll(RecordTypeOf<Data::User::UserDataRecord>());
  TapAndGoOn("storyQuestButton");
  See("tutorialCharacterEffect");
  Tap("tapArea");  // the guide's line, and once more behind it
  Tap("tapArea");
  See("tutorialMask1");
  // Everything but the first chapters is out of reach: the Library as well as the pictures of the
  // characters.
  EXPECT_FALSE(CanTap("libraryButton"));
  EXPECT_FALSE(CanTap("columns#4/questCharacterImage"));
  EXPECT_TRUE(IsInSight(Area(5, 1)));
  Shot("companion's story");
  Tap(Area(5, 1));
  SeeScreen("QuestStageMenu");
}

TEST_F(QuestMenus, TheLibraryScrollsToALateArcAndScrollsAgainAfterOneWithoutAMap) {
  // A value below 0.5 means the lower half of the list. Being scrollable is checked too, since a
  // list could stand at the right place and yet be locked.
  const auto seeScrolling = [this] {
    const auto list = ObjectAt("questLibraryMenuView")->GetComponent<ScrollView>();
    WaitUntil("a list that is scrolled and can be",
              [&] { return list->NormalizedPosition().y < 0.5f && list->IsVertical(); });
  };
  Start("QuestLibraryMenu", QuestLibraryMenuInitialData{QuestMapGroupType::Real});
  seeScrolling();
  Tap("footerButtonViewList#1");
  SeeScreen("QuestMenu");
  // Without the map's master rows the arc has nothing to open and says so. The list must still
  // scroll and be released after that.
  Rdb::Instance().DeleteAll(RecordTypeOf<Standin::VarekQuestMapMstRecord>());
  CurrentScreen::GoTo("QuestLibraryMenu", QuestLibraryMenuInitialData{QuestMapGroupType::Real});
  SeeScreen("QuestLibraryMenu");
  SeeWords("Coming Soon");
  seeScrolling();
}

TEST_F(QuestMenus, CardsAppearOneAfterAnother) {
  Start("QuestAreaMenu");
  const auto list = ObjectAt("questAreaMenuList")->GetComponent<QuestAreaMenuList>();
  const auto shown = [&](int column) {
    return list->GetObject()
        .GetComponentsInChildren<CharacterCardEffectView>()
        .at(column - 1)
        ->dissolveController->Disp();
  };
  list->StartTask(list->PlayCharacterShowEffects(0.4f));
  // The cards are started in turn. After 2.1 seconds the first is ahead of the second and the
  // fourth hasn't begun; after 5.1 the sixth is complete.
  Pass(2.1);
  Shot("appearing");
  EXPECT_GT(shown(1), shown(2));
  EXPECT_EQ(shown(4), 0);
  Pass(3);
  EXPECT_EQ(shown(6), 1);
}

TEST_F(QuestMenus, WhatIsHiddenAroundAnIntroductionComesBackWhenTheListFails) {
  Start("QuestMenu");
  // The header is hidden before the list of stages is asked for. When that call fails, the way
  // back to the menu has to switch it on again, or the player would be left without it.
  server.faults.Add({.path = "*get_varek_stage_list", .errorCode = 12'001});
  QuestOutBattleControllerExtension::TransitionToQuestStageMenuScene(1, false);
  SeePopup("CommonOKPopup");
  const auto header = HeaderCanvas::Instance()->GetComponent<Canvas>();
  EXPECT_FALSE(header->IsEnabled());
  Tap("okBtn");
  SeeScreen("QuestMenu");
  EXPECT_TRUE(header->IsEnabled());
}

TEST_F(QuestMenus, EveryEntryLetsThePlayerGoOn) {
  Start("QuestMenu");
  for (const char* entry : {"questMenuEventButton", "questMenuUnitSetButton", "unitSettingButton"}) {
    Tap(entry);
    SeeThatPlayerCanGoOn();
    // An entry may answer with a popup or a screen of its own. The footer is needed only in the
    // second case.
    if (CurrentScreen() != "QuestMenu") Tap("footerButtonViewList#1");
  }
}

TEST_F(QuestMenus, AnAreaWhoseStagesTheMastersLackShowsAnEmptyList) {
  Start("QuestAreaMenu");
  // The rows are deleted when the map already stands, so the area can be tapped and the stage menu
  // is the first to miss them.
  Rdb::Instance().DeleteAll(RecordTypeOf<Data::Mst::QuestStageMstRecord>());
  Tap(Area(1, 1));
  See("noStageText");
  SeeThatPlayerCanGoOn();
}

TEST_F(QuestMenus, AStampCardShowsWhatIsEarnedAndWhatComesNext) {
  Start("QuestMenu");
  auto card = MakePtr<QuestStageRewardModel>();
  constexpr int gold = static_cast<int>(ObjectType::Money);
  // Eleven stamps worth 500 to 5500, of which the first six are earned and the seventh comes next.
  // The card should show eleven numbers, six stamps and one frame, in three rows.
  for (int id = 1; id <= 11; id++)
    card->stampRewardModelList.push_back(
        {.questStageRewardMstId = id, .objectType = gold, .num = id * 500, .getStatus = id < 7});
  card->stampNextRewardModel = StampNextRewardModel{.questStageRewardMstId = 7, .objectType = gold};
  BaseController::Instance()->OnShowPopup("StageRoundRewardPopup", StageRoundRewardPopup::InitData{card});
  SeePopup("StageRoundRewardPopup");
  Pass(1);
  Shot("card");
  EXPECT_EQ(CountRows("scroller"), 3);
  const auto list = ObjectAt("scroller");
  // The parts exist in each stamp view and are only switched on or off, so the active ones are
  // counted.
  const auto countShown = [&](const char* part) {
    return std::ranges::count_if(list->GetComponentsInChildren<StampPartsView>(),
                                 [&](const auto& stamp) { return stamp->GetObject().Child(part)->IsActive(); });
  };
  EXPECT_EQ(countShown("numberText"), 11);
  EXPECT_EQ(countShown("stampImageObj"), 6);
  EXPECT_EQ(countShown("frameImage"), 1);
}

TEST_F(QuestMenus, NoFailedCallLeavesThePlayerStuck) {
  // Begins with the Library, so the calls behind choosing an arc are among those that fail.
  FailEachCall(
      [&] {
        Start("QuestMenu");
        Tap("libraryButton");
        Tap("questLibraryMenuPartsList#0");
        Tap(Area(1, 1));
        SeeScreen("QuestStageMenu");
      },
      "/api/quest/*");
}

TEST(QuestAreaMap, ScrollsToTheMiddleOfItsColumns) {
  // The values fit a view four columns wide. Of ten columns six remain to be scrolled, and the
  // first view's middle is 2.5, so column 6 gives (6 - 2.5) / 6, while 3 and 8 together have the
  // middle 5.5 and give 0.5. Columns within the first or last four give 0 or 1. With four columns
  // in all there is nothing to scroll, and an empty list stays at the start.
  const struct {
    std::vector<int> columns;
    int total;
    float position;
  } cases[] = {{{4}, 10, 0},    {{7}, 10, 1},    {{6}, 10, 3.5f / 6}, {{3, 8}, 10, 0.5f},
               {{2, 3}, 10, 0}, {{7, 8}, 10, 1}, {{4}, 4, 0},         {{}, 10, 0}};
  for (const auto& [columns, total, position] : cases)
    EXPECT_FLOAT_EQ(QuestAreaMenuModel::GetHorizontalValueByOrderNoList(columns, total), position)
        << testing::PrintToString(columns);
}

}  // namespace
}  // namespace Play
