/*
 * Plays the board events with their real screens, from the event list over the board to the
 * stand-by, the battle and back. A test first gives the player cleared stages and marks which
 * scenes were already seen, then opens the board. A stage that is cleared but not marked still has
 * its scene to play, which is how a test chooses what happens on arrival. The space where the
 * party stands is read from the client's own stored value, the seen scenes from the server.
 */
#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/SceneManager.h"
#include "game/controller/quest_event_map/QuestEventMap2DSetup.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/view/effect/camera/DotFadeCommandBuffer.h"
#include "game/view/quest_event_map/board/QuestEventMap2DView.h"
#include "standin/player/Guides.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

// The Paper Theater: area 61 with stages 6101 to 6107, and 62 with the hard ones from 6201 on.
struct EventMap2D : QuestPartyFixture {
  // Gives the progress but leaves the scenes unseen. With missions a stage counts as complete and
  // not just as cleared. An empty list is the start of the event.
  void Clear(const std::vector<int>& stages, bool withMissions = false) {
    OnServer([&](Player& ann) {
      UserDataOf(ann).level = 40;
      Standin::SetCleared(ann, stages, withMissions);
    });
  }
  // As if their scenes had played.
  void Watch(const std::vector<int>& stages) {
    // Belongs after Clear: whether a scene is noted as Complete or FirstClear depends on the
    // stage's state at this moment.
    OnServer([&](Player& ann) {
      for (const int stage : stages)
        ann.All<DirectionData>().push_back(
            {stage, Standin::IsStageComplete(ann, stage) ? DirectionType::Complete : DirectionType::FirstClear});
    });
  }
  // The second argument names the screen that the back button leads to.
  void OpenBoard(int area = 61, SceneType from = SceneType::QuestEventTop) {
    Start("QuestEventMap2D", QuestEventMap2DInitialData{.areaMstId = area, .beforeScene = from});
  }
  void Answer(const std::string& words) {
    SeeWords(words);
    Pass(0.5);  // it appears
    TapAndGoOn("backgroundImage");
  }
  // Gives -1 if no space was stored, a value that no space has.
  static int PartySpace(int area = 61) { return LastPlayedInfo::TryGetIndex(area).value_or(-1); }
  // The name of the first background piece that is playing, or an empty string in silence.
  static std::string Music() {
    const auto playing = SoundManager::Instance()->GetPlayingBgm();
    return playing.empty() ? "" : playing.front().cueName;
  }
};

TEST_F(EventMap2D, AWonStageMovesThePartyOn) {
  Clear({});
  Start("QuestMenu");
  Tap("questMenuEventButton");
  SeeScreen("QuestEventTop");
  SeeThatPlayerCanGoOn();
  TapEventInList(61);
  SeeScreen("QuestEventMap2D");
  SeeThatPlayerCanGoOn();
  Shot("the board");
  Tap("spacesParent#0/button");
  SeeScreen("QuestUnitStandBy");
  SeeThatPlayerCanGoOn();
  Shot("behind the stand-by");
  StartQuest();
  WinBattleOnScreen();
  ReadFirstPage();
  LeaveResult();
  SeeScreen("QuestEventMap2D");
  // The scene of the stage just won plays on return, and the party moves from space 0 to 1 with
  // it.
  Answer("Mind the footlights");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(PartySpace(), 1);
  PressBack();
  SeeScreen("QuestEventTop");
  SeeThatPlayerCanGoOn();
  PressBack();
  SeeScreen("QuestMenu");
}

TEST_F(EventMap2D, TheStandByLeadsBackToTheSamePlaceAndMusic) {
  Clear({6101, 6102});
  // Both scenes are marked as seen, so nothing plays on arrival and the board can be dragged at
  // once.
  Watch({6101, 6102});
  OpenBoard();
  SeeThatPlayerCanGoOn();
  const std::string music = Music();
  Drag("backgroundImage", {-200, 0});
  // Taken after the drag, so the comparison below is with the place the player chose and not with
  // the one the board opens at.
  const Vector2 scrolled = ObjectAt("mapObjectsParent")->GetTransform().WorldPosition();
  Tap("spacesParent#1/button");
  SeeScreen("QuestUnitStandBy");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(Music(), music);
  PressBack();
  SeeScreen("QuestEventMap2D");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(Music(), music);
  const Vector2 back = ObjectAt("mapObjectsParent")->GetTransform().WorldPosition();
  EXPECT_NEAR(back.x, scrolled.x, 1);
  EXPECT_NEAR(back.y, scrolled.y, 1);
  // Two stages are won, yet the party stands on space 1, because that is the stage the player
  // chose.
  EXPECT_EQ(PartySpace(), 1);
}

TEST_F(EventMap2D, TheLastCurtainLeadsToTheLatePerformance) {
  Clear({6101, 6102, 6103, 6104, 6105, 6106, 6107}, true);
  // Leaves out 6105, so its scene is the one that plays on arrival. The encore then follows and
  // leads to the hard level.
  Watch({6101, 6102, 6103, 6104, 6106, 6107});
  OpenBoard();
  Answer("A paper morning");
  SeeWords("An encore.");
  SeeThatPlayerCanGoOn();
  Shot("the hard level");
  // The stored area has to follow the change of level, as the player never chose 62 himself.
  EXPECT_EQ(QuestUserStoredDataModelRepository::Get().questAreaMstId, 62);
  Tap("questNormalButton");
  SeeThatPlayerCanGoOn();
  Shot("the normal level");
  Tap("questHardButton");
  SeeThatPlayerCanGoOn();
  // The missions were done before the last scene was seen, so its record has to say Complete as
  // well. Only 6201, which isn't cleared yet, may have another type.
  EXPECT_TRUE(FromServer([](Player& ann) {
    return std::ranges::all_of(ann.All<DirectionData>(), [](const auto& watched) {
      return watched.directionType == DirectionType::Complete || watched.questStageMstId == 6201;
    });
  }));
}

TEST_F(EventMap2D, ASceneOfTheOtherLevelPlaysOnceAndThePartyStaysWhereItLed) {
  // The first run opens the normal board although the unseen scene belongs to 6201. It plays there
  // and moves the party of area 62 to space 1. The second run starts from what this one left, and
  // must not play it again.
  EarlierRun([this] {
    Clear({6101, 6102, 6103, 6104, 6105, 6106, 6107, 6201}, true);
    Watch({6101, 6102, 6103, 6104, 6105, 6106, 6107});
    OpenBoard(61);
    SeeThatPlayerCanGoOn();
    EXPECT_EQ(PartySpace(62), 1);
  });
  OpenBoard(62);
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(PartySpace(62), 1);
  SeeWords("The Understudy");
  Tap("questNormalButton");
  SeeThatPlayerCanGoOn();
  // All seven normal stages are cleared, but the party stands on space 4 and not on the last one.
  EXPECT_EQ(PartySpace(61), 4);
}

TEST_F(EventMap2D, InAnEventThatBeginsAnewThePartyDoesTooAndSeesNoSceneAgain) {
  // The player had come to space 3 before, but now has no stage or just the first one cleared. The
  // stored space must give way to the new progress, 0 or 1, while the scenes stay seen.
  for (const auto& [cleared, place] : {std::pair{std::vector<int>{}, 0}, {{6101}, 1}}) {
    SCOPED_TRACE(place);
    EarlierRun([&] {
      Clear(cleared);
      Watch({6101, 6102, 6103});
      LastPlayedInfo::SaveIndex(61, 3);
      OpenBoard();
      SeeThatPlayerCanGoOn();
      EXPECT_EQ(PartySpace(), place);
    });
  }
}

TEST_F(EventMap2D, AWayBesideTheMainRouteIsExplainedOnce) {
  Clear({6101, 6102});
  // Marks the guide as unread, so that it appears when the board opens.
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t67 = false; });
  OpenBoard();
  SeePopup("MiniTutorialPopupParts");
  SeeWords("A way has opened");
  ReadGuides();
  SeeThatPlayerCanGoOn();
  Tap("transitionButton");
  SeeScreen("MedalTradeMain");
  SeeThatPlayerCanGoOn();
  PressBack();
  // Nothing covers the board this time: the guide has been read and doesn't come back.
  SeeScreen("QuestEventMap2D");
  SeeThatPlayerCanGoOn();
  Tap("eventIntroductionButtonObj");
  Tap("guildButton");
  SeeThatPlayerCanGoOn();
  EXPECT_NE(CurrentScreen(), "QuestEventMap2D");
}

TEST_F(EventMap2D, PanelsAndClosedSpacesTellWhatThePlayerAsks) {
  Clear({6101});
  Watch({6101});
  OpenBoard();
  SeeThatPlayerCanGoOn();
  // Each tap moves the panels on by one kind of information, so the order of these words matters.
  for (const char* shown : {"AP:", "Mission:", "Joining reward:", "The Prompter"}) {
    Tap("changeStageInfoButton");
    SeeWords(shown);
  }
  // With one stage cleared, spaces 0 and 1 can be played and 2 is the first closed one.
  TapAndGoOn("spacesParent#2/button");
  Pass(1);
  Shot("closed");
  SeeThatPlayerCanGoOn();
  Tap("eventIntroductionButtonObj");
  SeePopup("EventDescPopup");
}

TEST_F(EventMap2D, ABoardThatWasCoveredIsntSeenAgain) {
  Clear({6101});
  Watch({6101});
  OpenBoard();
  SeeThatPlayerCanGoOn();
  // Looked up before the board is left. The argument true also finds a component on an object that
  // is switched off, as the cover may be until it is needed.
  const auto cover = CurrentScreen::Get()->GetComponentInChildren<View::Effect::DotFadeCommandBuffer>(true);
  TapAndGoOn("backButton");
  WaitUntil("the cover", [&] { return cover->IsEnabled(); });
  // While the cover closes, the board is still there behind it. Once the cover is gone, the board
  // must be gone too, or it would flash up again.
  EXPECT_TRUE(IsShown("mapObjectsParent"));
  WaitUntil("its end", [&] { return !cover->IsEnabled(); });
  EXPECT_FALSE(IsShown("mapObjectsParent"));
}

TEST_F(EventMap2D, ItsSoundsEndWithAStandByThatWasRefused) {
  Clear({6101});
  Watch({6101});
  OpenBoard();
  SeeThatPlayerCanGoOn();
  // The event ends behind the open board, so the stand-by is refused when the player taps a space.
  EndEvents(61);
  const LuskoCommon::SoundPlayData sound{"se_battle", "se_battle@005"};  // longer than the way to the menu
  SoundManager::Instance()->LoadCueSheet(sound.cueSheetName);
  ObjectAt("mapObjectsParent")
      ->GetComponentInParent<View::QuestEventMap::QuestEventMap2DView>()
      ->PlayEnvironmentSounds({sound});
  TapAndGoOn("spacesParent#1/button");
  WaitUntil("the refusal", [] { return CanTap("okBtn"); });
  // The sound has to last until the refusal is answered, or its silence at the end would prove
  // nothing.
  EXPECT_TRUE(SoundManager::Instance()->IsPlaying(sound));
  TapAndGoOn("okBtn");
  SeeScreen("QuestMenu");
  // Waits until the refused scene is unloaded and not just until the menu appears, since the sound
  // is to end with that scene.
  WaitUntil("the stand-by's end", [] { return !SceneManager::Get("QuestUnitStandBy"); });
  EXPECT_FALSE(SoundManager::Instance()->IsPlaying(sound));
}

// Area 4 is an event with a plain stage menu. Asked for as a board it gives a message, and the way
// back is the list, OpenBoard's default.
TEST_F(EventMap2D, AnAreaWithoutABoardLeadsToTheList) {
  OpenBoard(4);
  SeeWords("can't be shown");
  PressBack();
  SeeScreen("QuestEventTop");
  SeeThatPlayerCanGoOn();
}

TEST_F(EventMap2D, WithoutAPictureAndAfterItsEndABoardLetsThePlayerGo) {
  Clear({6101});
  Watch({6101});
  Start("QuestEventTop");
  // Set after the list has started and before the board is opened, so it hits the board's picture.
  // The fault repeats each time, so trying again doesn't help.
  server.faults.Add({.path = "*questarea*", .times = Fault::Always, .httpStatus = 404});
  CurrentScreen::GoTo("QuestEventMap2D",
                      QuestEventMap2DInitialData{.areaMstId = 61, .beforeScene = SceneType::QuestEventTop});
  SeeScreen("QuestEventMap2D");
  SeeThatPlayerCanGoOn();
  Shot("without a picture");
  // The board was opened while the event still ran. The refusal therefore comes from the tap, and
  // the stand-by must not open.
  EndEvents(61);
  Tap("spacesParent#1/button");
  SeeWords("isn't open now");
  Tap("okBtn");
  SeeThatPlayerCanGoOn();
  EXPECT_NE(CurrentScreen(), "QuestUnitStandBy");
}

TEST_F(EventMap2D, NoFailedCallHoldsThePlayer) {
  Clear({6101, 6102, 6103, 6104, 6105, 6106, 6107}, true);
  // Leaves out 6103, so a scene has to play while calls fail.
  Watch({6101, 6102, 6104, 6105, 6106, 6107});
  const auto play = [this] {
    OpenBoard();
    SeeThatPlayerCanGoOn();
    Tap("questHardButton");
  };
  FailEachCall(play, "/api/quest/*");
}

}  // namespace Play
