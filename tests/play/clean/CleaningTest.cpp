/*
 * Plays the cleaning game itself: waves of enemies are swept away with one stroke of the finger or
 * the special attack until the time is up, and the result leads home. The tests read the device's
 * running totals and, in some cases, compare them with what the server has booked. Helpers enter
 * the game, wait for a wave and clear it. Others set up the server first, for an interrupted run,
 * an event, a beginner or a failing call, or stretch a frame to meet the moment when the time
 * ends.
 */
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "game/config/clean/CleanConfig.h"
#include "game/controller/clean/CleanController.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/data/clean/CleanDataManager.h"
#include "game/event_handler/clean/CleanEvents.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/clean/CleanPlayManager.h"
#include "game/model/user/UserModel.h"
#include "standin/card/Decks.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Cleaning.h"
#include "tests/play/BackKeys.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using Slot = Ref<View::Clean::CleanEnemySlot>;

struct Cleaning : PlayFixture {
  static std::vector<Slot> Enemies() {
    // Outside the game there is no such object, and the empty result lets callers wait for a wave
    // without asking first.
    const auto field = SceneObject::Find("enemies");
    return field ? field->GetComponent<Manager::Clean::CleanEnemyField>()->Occupied() : std::vector<Slot>();
  }
  // Refers to the running totals, which go on changing; a test that compares them later has to
  // copy them.
  static const CleanDataValue& Totals() { return *CleanDataManager::Instance().CleanData; }
  static float TimeLeft() { return SceneObject::FindFirst<Manager::Clean::CleanUiManager>()->PlayTimeLimit(); }
  static int Wave() { return CleanDataManager::Instance().CleanWaveData->waveNum; }

  // The place is taken where the test calls and handed on to every step, so that a wait which
  // fails can be told by the test's line and not by this helper's.
  void Enter(Place place = Place::current()) {
    Start();
    Tap("cleaningButtonView/button", place);
    Tap("okButton", place);
    SeeScreen("CleanController", place);
    SeeWave(5, place);
  }
  void SeeWave(size_t count, Place place = Place::current()) {
    WaitUntil("a wave of " + std::to_string(count), [&] { return Enemies().size() == count; }, place);
    Pass(1.2, place);
  }
  void Finger(PointerPhase phase, Vector2 place) {
    // The height is turned over, because the event counts it from the other edge: at a height of
    // 1000, 300 becomes 700. Each event gets a moment of its own, so a stroke over five enemies
    // takes seven of them, 0.35 seconds in all.
    Input::Handle(PointerEvent{phase, 0, place.x, Screen::Size().y - place.y});
    Pass(0.05);
  }
  // One colour after the other, without lifting the finger.
  void StrokeOver(std::vector<Slot> enemies) {
    // Sorting brings enemies of one colour together, and within a colour they keep the order of
    // the field. At least one enemy is needed.
    std::ranges::stable_sort(enemies, {}, [](const Slot& slot) { return slot->info->colorTypeNum; });
    // Asked anew for each event, as an enemy may have moved since the one before.
    const auto placeOf = [](const Slot& slot) { return slot->enemy->TouchArea()->PlaceOnScreen(); };
    Finger(PointerPhase::Down, placeOf(enemies.front()));
    for (const Slot& enemy : enemies) Finger(PointerPhase::Move, placeOf(enemy));
    Shot("chain");
    Finger(PointerPhase::Up, placeOf(enemies.back()));
  }
  void ClearWave(Place place = Place::current()) {
    // The number is remembered before the stroke. Waiting for a new number alone would not do: the
    // wave must also have brought its enemies, or the next stroke would have none.
    const int wave = Wave();
    StrokeOver(Enemies());
    WaitUntil("the next wave", [&] { return Wave() != wave && !Enemies().empty(); }, place);
    Pass(0.6, place);
  }
};

// What the device has counted is what the server has booked.
TEST_F(Cleaning, ARunFromHomeToANewRank) {
  OnServer([](Player& ann) { UserDataOf(ann).exp = 30; });
  Enter();
  Shot("first wave");
  ClearWave();
  ClearWave();
  EXPECT_EQ(CleanDataManager::Instance().level, 2);
  Shot("third wave");
  WaitUntil("the last seconds", [] { return IsShown("lastLightFrame"); });
  Pass(0.3);
  Shot("last seconds");
  // A copy, since the run ends and the screen closes before the server's numbers are compared with
  // it.
  const auto counted = Totals();
  Tap("resultPopup/endButton");
  See("rankUpStatusParts/userRank");
  Pass(0.5);
  Tap("effectQuestNewEffectCloseButton");
  SeeScreen("Mypage");
  OnServer([&](Player& ann) {
    EXPECT_EQ(UserDataOf(ann).level, 2);
    EXPECT_EQ(UserDataOf(ann).exp, counted.currentExp);
    EXPECT_EQ(StaminaOf(ann), counted.currentAp);
  });
}

// It used to count up to a rank that there isn't, on the device alone.
TEST_F(Cleaning, TheLastRankNeedsNoMoreExperience) {
  constexpr int lastRank = 50;
  OnServer([](Player& ann) { UserDataOf(ann).level = lastRank; });
  Enter();
  SeeText("expText", "MAX");
  ClearWave();
  EXPECT_EQ(Totals().totalGainExp, 0);
  Tap("resultPopup/endButton");
  SeeScreen("Mypage");
  SeeText("statusParts/expValueText", "MAX");
}

// Only their lower half did.
TEST_F(Cleaning, EnemiesFeelTouchesUpToTheirRoofs) {
  Enter();
  // The nearest enemy has the smallest depth.
  const Slot nearest = std::ranges::min(
      Enemies(), {}, [](const Slot& slot) { return slot->GetObject().GetTransform().StagePosition().z; });
  SceneObject& lantern = nearest->enemy->TouchArea()->GetObject();
  // A point 2.6 above the middle line of the lantern's origin, carried over to the screen. The
  // finger only goes down and up there, so the touch itself must select the enemy.
  const Vector2 roof = Lens::Of(lantern).From(lantern).Apply({0, 2.6f});
  Finger(PointerPhase::Down, roof);
  Finger(PointerPhase::Up, roof);
  EXPECT_TRUE(nearest->enemy->Selected()->IsActive());
}

TEST_F(Cleaning, AWaveThatIsClearedAsTheTimeEndsDoesNotKeepTheResultAway) {
  Enter();
  while (TimeLeft() > 0) Pass(frameLength);
  // The time is up already when the pause is set and lifted. That must neither start the game
  // again nor keep the result from coming.
  for (const bool isPaused : {true, false})
    EventHandler::Common::CurrentScreen::Send<EventHandler::Clean::ICleanUiEventHandler>(
        [&](auto& screen) { screen.OnPauseSetting(isPaused); });
  Tap("resultPopup/endButton");
}

// The clock goes on as the next wave is due, and may have no more than that one frame left.
TEST_F(Cleaning, AfterTheTimeIsUpNoWaveComesThatWouldNotCount) {
  Enter();
  StrokeOver(Enemies());
  WaitUntil("a swept wave", [] { return Enemies().empty(); });
  Pass(0.2);
  // Makes one frame longer than all the time that is left, so the clock runs out in the very frame
  // that could bring the next wave. The usual length is set again right afterwards.
  frameLength = TimeLeft() + 1;
  while (TimeLeft() > 0) Pass(frameLength);
  frameLength = 1.0 / 30;
  See("timeUpEffect");
  Pass(0.5);
  EXPECT_TRUE(Enemies().empty());
  Tap("resultPopup/endButton");
  SeeScreen("Mypage");
}

TEST_F(Cleaning, TheBackKeyDoesNotStopTheWayToTheTitle) {
  Enter();
  server.faults.Add({.path = "/api/cleaning/end_wave", .errorCode = 10'001});
  StrokeOver(Enemies());
  SeePopup("CommonOKPopup");
  Pass(1);
  TapAndGoOn("okBtn");
  WaitUntil("the way to the title", [] { return IEventMask::Instance()->CheckIsMask(MaskType::Transition); });
  // Pressed while the mask of the transition is up, without waiting for a calm screen. The way to
  // the title must go on regardless.
  PressBackAtOnce();
  SeeScreen("Login");
}

TEST_F(Cleaning, TheSpecialAttackSweepsAWholeWave) {
  // Stored before the run is entered, so that the gauge is full from the start.
  StoredValueBase::SetValue(CleanTempValue{.currentSpecialPoint = 100});
  Enter();
  const int before = Totals().currentAp;
  Shot("ready");
  // Goes on without waiting, or the four pictures would come after the attack.
  TapAndGoOn("CharacterSlot");
  for (const char* moment : {"aside", "wind-up", "strike", "hits"}) {
    Pass(0.6);
    Shot(moment);
  }
  WaitUntil("the next wave", [] { return Wave() == 2 && !Enemies().empty(); });
  // The five enemies of the first wave count as if they had been swept by hand, and bring 10 AP.
  EXPECT_EQ(Totals().totalEnemyKillCount, 5);
  EXPECT_EQ(Totals().currentAp, before + 10);
  EXPECT_GT(TimeLeft(), 28);  // the clock stood meanwhile
}

TEST_F(Cleaning, WhoIsCutOffInTheSecondWaveGoesOnThere) {
  // Plays into the second wave and is cut off there. The later start must find the run at that
  // wave, with its seven enemies and the five already counted.
  EarlierRun([this] {
    Enter();
    Pass(3);
    ClearWave();
    Pass(2);
  });
  Start();
  SeeWords("You have unfinished Cleaning.");
  // Set to false here, so that the check below can show that going on with the run sets it again.
  Controller::MyPage::MyPageController::isShowAnnounce = false;
  Tap("okBtn");
  SeeScreen("CleanController");
  EXPECT_TRUE(Controller::MyPage::MyPageController::isShowAnnounce) << "they would come after the run";
  SeeWave(7);
  SeeText("rankFreeText", "");  // only the check before a new run tells whether it is free
  EXPECT_EQ(Wave(), 2);
  EXPECT_EQ(Totals().totalEnemyKillCount, 5);
  EXPECT_LT(Totals().elapsedTime, 28);
  EXPECT_GT(StoredValueBase::GetValue<CleanTempValue>().currentSpecialPoint, 0);
}

TEST_F(Cleaning, ANewPlayerIsShownHowItGoesAndLedOnToTheFirstBattle) {
  OnServer([](Player& ann) { SkipFirstRun(ann, Standin::FirstRunStep::Cleaning); });
  Start();
  while (!IsShown("tutorialCleanParts")) Tap("tutorialConversationParts");
  Tap("cleaningButtonView/button");
  Tap("okButton");
  WaitUntil("a wave", [] { return Enemies().size() == 5; });
  See("tutorial01/guideText");
  Pass(0.8);
  Shot("the hand");
  Pass(2);
  StrokeOver(Enemies());
  See("tutorial02/guideText");
  Pass(0.3);
  Shot("between the waves");
  WaitUntil("a wave", [] { return Enemies().size() == 7; });
  Pass(0.5);
  ClearWave();
  ClearWave();
  See("tutorial03/guideText");
  Pass(1);
  Shot("the full gauge");
  // The clock must stand while the guide explains the full gauge: three seconds later the same
  // time is left.
  const float left = TimeLeft();
  Pass(3);
  EXPECT_EQ(TimeLeft(), left);
  TapAndGoOn("CharacterSlot");
  WaitUntil("a swept wave", [] { return Enemies().empty(); });
  // From here on a wait may have to last through the rest of the run, which takes longer than
  // usual.
  patience = 90;
  Tap("resultPopup/endButton");
  // Whether a new rank was reached depends on the run, so its picture is closed only if it is
  // there.
  if (CanTap("effectQuestNewEffectCloseButton")) Tap("effectQuestNewEffectCloseButton");
  SeeScreen("Mypage");
  WaitUntil("the guides talk", [] { return CanTap("tutorialConversationParts"); });
  while (CanTap("tutorialConversationParts")) Tap("tutorialConversationParts");
  Tap("questButton");
  SeeScreen("QuestMenu");
  Tap("storyQuestButton");
  SeeScreen("QuestAreaMenu");
  Tap("questAreaOpenButton");
  SeeScreen("QuestStageMenu");
  Tap("questSelectStageButton");
  SeeScreen("QuestUnitStandBy");
  Tap("tutorialStartOnButton");
  SeeScreen("QuestTutorialController");
}

TEST_F(Cleaning, EventsChangeItsLooksAndItsCharacterMayHaveCompanions) {
  OnServer([](Player& ann) {
    // Begins with empty settings, so that only what is set below differs from an ordinary run.
    auto& event = ann.world.config.One<Standin::CleaningSettings>() = {};
    event.enemy = {{"enemy_spine_prefab/22/02", "enemy_spine_prefab_22_02"}};
    event.background = {{"cleaning", "SootFall", {}}};
    // No scene goes by this name; the run must start all the same.
    event.scene = "ASceneOfTheNextVersion";
    event.enemyExpBonusRate = 150;
    const int job = Standin::GiveJob(ann, 4).characterDataId;
    Standin::MainDeckOf(ann).characterDataId = job;
  });
  Config::CleanConfig::SetForDebug();
  Enter();
  Shot("looks");
  StrokeOver(Enemies());
  Pass(0.8);
  Shot("companions");
  WaitUntil("the run on", [] { return Enemies().empty(); });
  Pass(0.7);
  Shot("companions run");
  See("resultPopup/expBonusValueText");
  Pass(1);
  Shot("result");
}

TEST_F(Cleaning, ATalkComesBeforeItAndAnExplanationAfterItsResult) {
  OnServer([](Player& ann) {
    auto& event = ann.world.config.One<Standin::CleaningSettings>() = {};
    event.navigatorTalkMstId = 11;
    event.miniTutorialId = 67;
    // Marks the explanation named above as not yet read, or it would not come after the result.
    Standin::MiniTutorialsOf(ann).t67 = false;
  });
  Start();
  Tap("cleaningButtonView/button");
  Tap("okButton");
  Shot("talk");
  Tap("navigatorTalkSkipButton");
  SeeWave(5);
  EXPECT_FALSE(IsShown("footerParts"));
  Pass(20);
  Tap("resultPopup/endButton");
  SeePopup("MiniTutorialPopupParts");
  ReadGuides();
  SeeScreen("Mypage");
  SeeThatPlayerCanGoOn();
}

TEST_F(Cleaning, PauseAndBackKeyStopEverything) {
  Enter();
  PressBack();
  See("resetPauseButton");
  // Five seconds of pause must leave the time as it is, and one second after it must take some
  // away.
  const float left = TimeLeft();
  Pass(5);
  EXPECT_EQ(TimeLeft(), left);
  Tap("resetPauseButton");
  Pass(1);
  EXPECT_LT(TimeLeft(), left);
  Tap("pauseButton");
  // During the pause the back key ends the run and leads to the result; there it leads home.
  PressBack();
  SeeNo("resetPauseButton");
  See("resultPopup/endButton");
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(Cleaning, ThePlayerCanGoOnAfterAnyFailure) {
  // Starts in the game itself, so that each round plays only the calls of a run: entering, a
  // cleared wave and the result.
  const auto play = [this] {
    Start("CleanController");
    SeeWave(5);
    ClearWave();
    Tap("resultPopup/endButton");
    SeeScreen("Mypage");
  };
  FailEachCall(play, "/api/cleaning/*");
}

TEST_F(Cleaning, WithoutTheNewUserDataTheWayLeadsToTheTitleAndTheRunStaysBooked) {
  Enter();
  // Added only after entering, so the calls on the way in still succeed and the one after the wave
  // fails.
  server.faults.Add({.path = "/api/user/get_user_data", .errorCode = 10'001});
  ClearWave();
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeScreen("Login");
  OnServer([](Player& ann) {
    // The failed call only fetches the player's data. The run has been closed before it, with the
    // five enemies of its one wave.
    EXPECT_FALSE(ann.One<Standin::CleaningRun>().isOpen);
    EXPECT_EQ(ann.One<Standin::CleaningRun>().enemyDown, 5);
  });
}

}  // namespace Play
