/*
 * Walks through screens as a player would and checks that moves, popups, the back key and the
 * event mask leave the game usable. One WalkController stands behind all the scenes, and RunFor()
 * steps the frames, so that a test can act in the middle of a move or wait until it is over. Most
 * checks compare the loaded scenes, the current controller and the history in queueDatas. The
 * fixture starts on Walk0, and after each of its tests it demands that the mask is gone and
 * buttons work.
 */
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <random>

#include "engine/core/Frame.h"
#include "engine/core/scene/SceneDouble.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Stage.h"
#include "engine/ui/control/ScrollView.h"
#include "game/config/EnvironmentDefine.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/BaseButtonAndTransitionManager.h"
#include "game/global/CommonUITools.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common/popup/PopupList.h"
#include "game/view/common/popup/ScenarioChoicePopupView.h"
#include "game/view/common_canvas/FooterCanvas.h"

namespace Varek::Controller::Common {
namespace {

// The controller of every scene here. Its step shows which data arrived, and its switches hold a
// move back at two points: before it starts and before the new screen moves in.
class WalkController : public BaseController {
 public:
  struct InitialData {
    int step = 0;
    // Adds up instead of replacing, so that a test can see that both the old and the added data
    // arrived.
    void AddInitialData(const BaseInitialData& added) { step += added.As<InitialData>()->step; }
  };
  WIRED(ScrollView, list);
  // Stays -1 if the screen gets no data of this type.
  int step = -1;
  bool asksFirst = false;
  // Static, because it has to be set before the controller it concerns exists.
  static inline bool waits = false;  // with moving in
  Routine heldBack;

  void PreTransitionSequence(const std::string& sceneName, Routine sequence) override {
    if (!asksFirst) return BaseController::PreTransitionSequence(sceneName, std::move(sequence));
    // Keeps the rest of the move instead of running it. A test can pass it on later, or drop it
    // and so refuse the move.
    heldBack = std::move(sequence);
  }
  bool IsAutoTransition() const override { return !waits; }
  // Makes the content tall enough to scroll, so that a kept position can be told from a fresh one.
  void OnStart() override { list->Content()->GetTransform().SetSize({100, 3000}); }
  void Initialize(const BaseInitialData& data) override {
    if (const auto* initial = data.As<InitialData>()) step = initial->step;
  }
};
SCENE_DOUBLE("Login", WalkController);
SCENE_DOUBLE("Mypage", WalkController);
SCENE("Walk0", WalkController);
SCENE("Walk1", WalkController);
SCENE("Walk2", WalkController);
SCENE("WalkDetail", WalkController);
SCENE_DOUBLE("QuestResult", WalkController);
SCENE_DOUBLE("Scenario", WalkController);

// Steps frames of 0.05 seconds. With 0 no frame passes, so that two requests can fall into the
// same one.
void RunFor(double seconds) {
  for (double passed = 0; passed < seconds; passed += 0.05) Frame::Step(0.05);
}

// Has to be asked anew after a move, since the controller is then another one. It is null if the
// current controller is no WalkController.
Ref<WalkController> Current() { return dynamic_cast<WalkController*>(BaseController::Instance().Get()); }

// Without the one that all screens share.
std::vector<std::string> Screens() {
  // The names come in the order of loading, so the screen in front is the last.
  std::vector<std::string> names;
  for (const auto& scene : SceneManager::Loaded())
    if (scene->Name() != "Common") names.push_back(scene->Name());
  return names;
}
using Names = std::vector<std::string>;

// Steps that follow each other have different screens: 2 is Walk2, 3 is Walk0 again.
std::string NameOfStep(int step) { return "Walk" + std::to_string(step % 3); }

class ScreenWalk : public testing::Test {
 protected:
  void SetUp() override {
    SceneManager::Load("Walk0");
    RunFor(1);
  }
  // Whatever has happened, the player can go on.
  void TearDown() override {
    // Gives moves and popups that are still under way the time to end before the mask is checked.
    RunFor(1);
    EXPECT_FALSE(IEventMask::Instance()->CheckIsMask());
    EXPECT_TRUE(BaseButtonAndTransitionManager::IsButtonEnabled());
  }
};

}  // namespace

TEST_F(ScreenWalk, ElevenMovesAndBackAgain) {
  for (int step = 1; step <= 11; step++) {
    Current()->OnTransitionSceneStart(NameOfStep(step), WalkController::InitialData{.step = step});
    RunFor(1);
    ASSERT_EQ(Screens(), Names{NameOfStep(step)});
    ASSERT_EQ(Current()->step, step);
    // A different position for each step, 0.15 for step 3, so that the check after the detail
    // screen cannot pass with a leftover value.
    Current()->list->SetNormalizedPosition({0, 0.05f * step});

    bool isAgreed = false;
    Current()->OnShowPopup(
        BaseController::CommonQuestionPopupName,
        GeneralPopupView::InitData{.cancelAct = [&] { isAgreed = true; }, .isAndroidBackEnable = true});
    RunFor(1);
    ASSERT_TRUE(Current()->IsOpenPopup());
    // The back key answers the question as its cancel button would, and so calls cancelAct.
    Current()->OnPressAndroidBackKey();
    RunFor(1);
    ASSERT_TRUE(isAgreed);
    ASSERT_FALSE(Current()->IsOpenPopup());

    // This kind of move keeps the present screen loaded below the new one, which is why its scroll
    // position survives.
    Current()->OnAliveTransitionSceneStart("WalkDetail", WalkController::InitialData{.step = 100});
    RunFor(1);
    ASSERT_EQ(Screens(), (Names{NameOfStep(step), "WalkDetail"}));
    ASSERT_EQ(Current()->step, 100);
    Current()->OnTransitionSceneBackStart();
    RunFor(1);
    ASSERT_EQ(Screens(), Names{NameOfStep(step)});
    ASSERT_NEAR(Current()->list->NormalizedPosition().y, 0.05f * step, 1e-4);
  }
  // The history has ten places.
  for (int step = 10; step >= 2; step--) {
    Current()->OnTransitionSceneBackStart();
    RunFor(1);
    ASSERT_EQ(Screens(), Names{NameOfStep(step)});
    ASSERT_EQ(Current()->step, step);
  }
  // Twelve screens were entered, Walk0 and steps 1 to 11, so the ten that are kept begin with step
  // 2. Behind the oldest, the way back leads to Mypage.
  EXPECT_EQ(BaseController::GetBackScene(), "Mypage");
}

TEST_F(ScreenWalk, TheDoorLeadsToTheScreenInFront) {
  // The reference turns false once the screen is destroyed, which is checked after the move.
  const auto former = CurrentScreen::Get();
  // Would run for 100 seconds, so if it has ended after one, it ended with its screen.
  const TaskHandle task = CurrentScreen::Run([]() -> Routine { co_await Seconds(100); }());
  ASSERT_TRUE(task.IsRunning());
  CurrentScreen::GoTo("Walk1", WalkController::InitialData{.step = 3});
  RunFor(1);
  EXPECT_FALSE(former || task.IsRunning());
  EXPECT_EQ(CurrentScreen::SceneName(), "Walk1");
  EXPECT_EQ(CurrentScreen::Get(), &Current()->GetObject());
  int step = 0;
  EXPECT_TRUE(CurrentScreen::Send<WalkController>([&](auto& screen) { step = screen.step; }));
  EXPECT_EQ(step, 3);
  // The front screen has no such component of its own to offer, so nothing is called and the
  // answer is false.
  EXPECT_FALSE(CurrentScreen::Send<ScrollView>([](auto&) {}));
}

// Uses no fixture, so no screen is loaded. Callbacks still have to come, and at once, since no
// frame is run here; otherwise a caller that waits for one would hang.
TEST(WithoutAScreen, TheDoorAnswersAtOnce) {
  int told = 0;
  const auto tell = [&] { told++; };
  CurrentScreen::GoTo("Walk1", {}, tell);
  CurrentScreen::ShowPopup(ScreenNames::CommonOKPopupName, GeneralPopupData{}, tell);
  CurrentScreen::HidePopup({}, tell);
  EXPECT_EQ(told, 3);
  EXPECT_FALSE(CurrentScreen::Run([]() -> Routine { co_return; }()).IsRunning());
}

TEST_F(ScreenWalk, LeavingADetailScreenForwardsTakesTheOnesBelowAlong) {
  Current()->OnAliveTransitionSceneStart("WalkDetail", {});
  RunFor(1);
  Current()->OnAliveTransitionSceneStart("Walk1", {});
  RunFor(1);
  ASSERT_EQ(Screens(), (Names{"Walk0", "WalkDetail", "Walk1"}));
  // A plain move, unlike the two before, unloads the kept screens together with the one in front.
  Current()->OnTransitionSceneStart("Walk2");
  RunFor(1);
  EXPECT_EQ(Screens(), Names{"Walk2"});
}

TEST_F(ScreenWalk, AReplacingMoveLeavesNothingBehind) {
  Current()->OnAliveTransitionSceneStart("WalkDetail", {});
  RunFor(1);
  Current()->OnTransitionSceneStart("Walk1", LoadMode::Replace);
  RunFor(1);
  EXPECT_EQ(Screens(), Names{"Walk1"});
  EXPECT_EQ(Current()->SceneName(), "Walk1");
}

TEST_F(ScreenWalk, TheWayBackPassesOverStories) {
  Current()->OnTransitionSceneStart("Scenario");
  RunFor(1);
  Current()->OnTransitionSceneStart("Walk1");
  RunFor(1);
  Current()->OnTransitionSceneBackStart();
  RunFor(1);
  EXPECT_EQ(Screens(), Names{"Walk0"});
  // The story and Walk1 have both left the history, and only Walk0 remains.
  EXPECT_EQ(BaseController::queueDatas().size(), 1u);
}

TEST_F(ScreenWalk, AScreenThatEntersItselfAnewGetsTheData) {
  // The old and the new screen have the same name, so only this reference, turning false, shows
  // when the old one is gone.
  const auto old = Current();
  old->OnReloadSceneStart("Walk0", WalkController::InitialData{.step = 7});
  while (old) RunFor(0.05);
  EXPECT_TRUE(IEventMask::Instance()->CheckIsMask(MaskType::Transition));  // until it has moved in
  RunFor(1);
  EXPECT_EQ(Screens(), Names{"Walk0"});
  EXPECT_EQ(Current()->step, 7);
}

TEST_F(ScreenWalk, WithoutSuchAScreenThePlayerStaysAndCanGoElsewhere) {
  for (const char* name : {"", "NoSuchScreen"}) {
    Current()->OnReloadSceneStart(name, {});
    RunFor(0.2);
    EXPECT_TRUE(BaseButtonAndTransitionManager::IsButtonEnabled());
    // The failed move must not leave an entry in the history.
    EXPECT_EQ(BaseController::queueDatas().size(), 1u);
  }
  Time::SetScale(0);  // as a battle leaves it
  bool isThere = false;
  // Moves must not depend on scaled time, or this one would never end.
  Current()->OnTransitionSceneStart("Walk1", LoadMode::Additive, [&] { isThere = true; });
  RunFor(1);
  EXPECT_TRUE(isThere);
  EXPECT_EQ(Screens(), Names{"Walk1"});
}

// Tries four moves that come to nothing, one for want of the screen and three because the
// controller holds them back. After each, mask, buttons, history and footer must be as before.
TEST_F(ScreenWalk, ARefusedMoveLeavesEverythingAsItWasAndCallsBack) {
  Current()->OnTransitionSceneStart("Mypage");
  RunFor(1);
  const auto screen = Current();
  const auto footer = FooterCanvas::Instance();
  const auto tabs = footer->GetComponentInChildren<View::CommonCanvas::FooterParts>();
  int told = 0;
  const std::function<void()> moves[] = {
      [&] { screen->OnTransitionSceneStart("NoSuchScreen", LoadMode::Additive, [&] { told++; }); },
      [&] { screen->OnTransitionSceneStart("Walk1", WalkController::InitialData{}, [&] { told++; }); },
      [&] { screen->OnAliveTransitionSceneStart("WalkDetail", {}); }, [&] { screen->OnTransitionSceneBackStart(); }};
  screen->asksFirst = true;
  for (const auto& move : moves) {
    IEventMask::Instance()->Show(MaskType::Scene);
    // The footer already shows the destination, as it does when a tab is pressed. The refused move
    // has to set it back.
    footer->ShowDestination("DeckTop");
    move();
    RunFor(0.2);
    // Dropping the sequence that was held back is the refusal; the cleaning up has to follow from
    // that alone.
    screen->heldBack = {};
    // A refused move may have opened a message, which would otherwise stay in the way of the next
    // one.
    if (const auto message = screen->GetCurrentPopupView()) screen->OnHidePopupImmediate(message);
    EXPECT_FALSE(IEventMask::Instance()->CheckIsMask());
    EXPECT_TRUE(BaseButtonAndTransitionManager::IsButtonEnabled());
    EXPECT_EQ(BaseController::queueDatas().size(), 2u);
    EXPECT_TRUE(tabs->footerButtonViewList[0]->IsForeground() && !tabs->footerButtonViewList[2]->IsForeground());
  }
  // Only the first two moves were given a callback, and each has to come exactly once.
  EXPECT_EQ(told, 2);
  EXPECT_FALSE(screen->isAliveTransition);

  screen->OnTransitionSceneBackStart();
  RunFor(1);
  // Calls the base class directly, past the override that would hold the sequence back again. This
  // is the player's consent, and the move then completes.
  screen->BaseController::PreTransitionSequence("Walk0", std::move(screen->heldBack));
  RunFor(1);
  EXPECT_EQ(Screens(), Names{"Walk0"});
}

TEST_F(ScreenWalk, AKeptScreenBringsItselfBack) {
  const auto kept = Current();
  kept->OnAliveTransitionSceneStart("WalkDetail", {});
  RunFor(1);
  // Wakes the kept screen and unloads the one above it without the usual way back. The kept
  // controller has to become the current one by itself and clear aliveSceneObj.
  BaseController::aliveSceneObj->SetActive(true);
  SceneManager::Unload("WalkDetail");
  RunFor(1);
  EXPECT_EQ(Current(), kept);
  EXPECT_FALSE(BaseController::aliveSceneObj);
}

TEST_F(ScreenWalk, AScreenAddsToTheDataOfTheOneBefore) {
  Current()->OnTransitionSceneStart("Walk1", WalkController::InitialData{.step = 1});
  RunFor(1);
  Current()->OnTransitionSceneStart("QuestResult", WalkController::InitialData{.step = 9});
  RunFor(1);
  EXPECT_EQ(Current()->step, -1);  // a result takes its data by itself
  // Changes the data stored for Walk1 while the result is in front: 1 and 4 make the 5 seen after
  // the return.
  BaseController::GetPreviousSceneInitialData().AddInitialData(WalkController::InitialData{.step = 4});
  Current()->OnTransitionSceneBackStart();
  RunFor(1);
  EXPECT_EQ(Current()->step, 5);
}

// A tap, the back key and an answer of the server may come together: the player goes one way, and whatever was asked
// for, the screens that are loaded are the one he sees and those that wait below it.
TEST_F(ScreenWalk, RequestsThatCrossLeadToOneScreen) {
  const std::function<void(BaseController&)> requests[] = {
      [](auto& screen) { screen.OnTransitionSceneStart("Walk1"); },
      [](auto& screen) { screen.OnTransitionSceneStart("Walk2", WalkController::InitialData{}); },
      [](auto& screen) { screen.OnTransitionSceneStart("Walk0", LoadMode::Replace); },
      [](auto& screen) { screen.OnAliveTransitionSceneStart("WalkDetail", {}); },
      [](auto& screen) { screen.OnTransitionSceneBackStart(); },
      [](auto& screen) { screen.OnPressAndroidBackKey(); },
      [](auto& screen) { screen.OnShowPopup(BaseController::CommonOKPopupName, GeneralPopupView::InitData{}); },
      [](auto& screen) { screen.OnHidePopup(screen.GetCurrentPopupView()); }};
  // A fixed seed gives the same sequence in each run, so a round that fails can be repeated.
  std::mt19937 random(1);
  for (int round = 0; round < 60; round++) {
    for (int i = 0; i < 5; i++) {
      // The controller is looked up for each request, since the one before may have replaced it.
      requests[random() % std::size(requests)](*BaseController::Instance());
      // Waits 0 to 7 frames, at most 0.35 seconds, so that the next request often falls into a
      // move that is still running.
      RunFor(0.05 * static_cast<double>(random() % 8));
    }
    RunFor(2);
    ASSERT_FALSE(IEventMask::Instance()->CheckIsMask()) << round;
    const Names screens = Screens();
    ASSERT_EQ(Current()->SceneName(), screens.back()) << round;
    // Counts the scenes whose first root is active. More than one would be drawn over each other,
    // and none would leave the player without a screen.
    int shown = 0;
    for (const auto& scene : SceneManager::Loaded())
      shown += scene->Name() != "Common" && scene->Roots()[0]->IsActive();
    ASSERT_EQ(shown, 1) << round;
    const auto below = BaseController::aliveSceneObj;
    // The kept object belongs to the scene directly below the front one, or there is none if a
    // single screen is loaded.
    ASSERT_EQ(below ? below->GetScene()->Name() : "", screens.size() > 1 ? screens.end()[-2] : "") << round;
    // Screens opened on top are not in the history; its last entry is the lowest loaded screen.
    ASSERT_EQ(BaseController::queueDatas().back().scene, screens.front()) << round;
  }
}

// An error may say so at any moment.
TEST_F(ScreenWalk, WhoeverMustReturnToTheTitleDuringAMoveGoesThereAfterwardsOnce) {
  // The last of these is the return to the title itself, so that the requests below also meet one
  // already under way.
  const std::function<void()> moves[] = {[] { Current()->OnTransitionSceneStart("Walk1"); },
                                         [] { Current()->OnAliveTransitionSceneStart("WalkDetail", {}); },
                                         Quarn::CommonUITools::GoToTitle};
  for (const auto& move : moves) {
    Current()->OnTransitionSceneStart("Walk2");
    RunFor(1);
    move();
    RunFor(0.2);
    // Two errors may ask for the title during the same move.
    for (int i = 0; i < 2; i++) Quarn::CommonUITools::GoToTitle();
    // Waits at most 2 seconds, frame by frame, to catch the first title screen as soon as it is
    // there.
    for (int i = 0; i < 40 && Current()->SceneName() != "Login"; i++) RunFor(0.05);
    const auto title = Current();
    RunFor(2);
    ASSERT_EQ(Screens(), Names{"Login"});
    // The same controller after 2 more seconds shows that the title was not entered a second time.
    EXPECT_EQ(Current(), title);
  }
}

TEST_F(ScreenWalk, AScreenTooManyIsCleanedUp) {
  // One that knows nothing of how it was entered starts anew, alone; another one tells the player.
  SceneManager::Load("Walk1");
  RunFor(1);
  EXPECT_EQ(Screens(), Names{"Walk1"});
  Current()->OnTransitionSceneStart("Walk2", WalkController::InitialData{});
  RunFor(1);
  SceneManager::Load("Walk0");
  RunFor(1);
  EXPECT_EQ(Screens(), (Names{"Walk2", "Walk0"}));
  // Two screens are loaded, so the controller is asked for by name: the message belongs to the one
  // that was too many.
  EXPECT_TRUE(BaseController::GetController("Walk0")->IsOpenPopup());
}

TEST_F(ScreenWalk, ClearingTheCacheKeepsWhatBelongsToTheDevice) {
  Preferences::SetInt("CountryCode", 392);
  Preferences::SetText("Server#Migration#Id", "moved");
  Preferences::SetInt("PlayerId", 5);
  // The callback runs before anything is deleted. If it throws, the error stays inside and the
  // clearing does not take place, so PlayerId is still there.
  Current()->OnClearCache([] { throw std::runtime_error("ends the clearing, and nothing else"); });
  EXPECT_TRUE(Preferences::Has("PlayerId"));
  Current()->OnClearCache();
  EXPECT_EQ(Preferences::GetInt("CountryCode"), 392);
  EXPECT_EQ(Preferences::GetText("Server#Migration#Id"), "moved");
  EXPECT_FALSE(Preferences::Has("PlayerId"));
}

// The program that looks for one may be missing, or find none.
TEST_F(ScreenWalk, WithoutABrowserAMessageShowsTheAddress) {
  Varek::Config::EnvironmentDefine::Bind({.gameServer = "https://game.example.com"});  // its own pages open in the game
  // A copy, because the text that getenv returns may change with the setenv calls below.
  const std::string path = getenv("PATH");
  // The process id keeps runs at the same time from sharing the folder.
  const auto folder = std::filesystem::temp_directory_path() / fmt::format("browsers-{}", getpid());
  std::filesystem::create_directory(folder);
  // The stream is a temporary and closes at the end of this statement, so the script is complete
  // before it is started.
  std::ofstream(folder / "xdg-open") << "#!/bin/sh\nexit 3\n";
  std::filesystem::permissions(folder / "xdg-open", std::filesystem::perms::owner_all);
  // The first path has no such program, the second one has a program that starts but fails with 3.
  for (const std::string& programs : {std::string("/nowhere"), folder.string()}) {
    setenv("PATH", programs.c_str(), 1);
    Current()->OnOpenUrl("https://example.com/help");
    // The path is put back at once, so that only this call works with the changed one.
    setenv("PATH", path.c_str(), 1);
    siginfo_t ended;
    // Waits until the script has ended, but WNOWAIT leaves its exit status to be collected by the
    // code that started it. With /nowhere there is no script to wait for.
    if (programs != "/nowhere") waitid(P_ALL, 0, &ended, WEXITED | WNOWAIT);
    RunFor(1);
    EXPECT_TRUE(Current()->IsOpenPopup()) << programs;
    Current()->OnPressAndroidBackKey();
    RunFor(1);
  }
  std::filesystem::remove_all(folder);
}

TEST_F(ScreenWalk, TheBackKeyBelongsToTheFrontmost) {
  const auto screen = Current();
  // Returns whether a popup is still open a second after the key.
  const auto press = [&] {
    screen->OnPressAndroidBackKey();
    RunFor(1);
    return screen->IsOpenPopup();
  };
  // Popups without leave for the key stay, as does everything while the game is busy.
  screen->OnShowPopup(BaseController::CommonQuestionPopupName, GeneralPopupView::InitData{});
  RunFor(1);
  EXPECT_TRUE(press());
  screen->GetCurrentPopupView()->isAndroidBackEnable = true;
  // The popup now allows the key, so only the mask can be what keeps it open.
  IEventMask::Instance()->Show(MaskType::Scene);
  EXPECT_TRUE(press());
  IEventMask::Instance()->Hide(MaskType::Scene);
  int own = 0;
  // An action of its own takes the place of closing: it runs once and the popup stays. The empty
  // action below brings the closing back.
  screen->AddAndroidBackKeyActionToLastPopup([&] { own++; });
  EXPECT_TRUE(press());
  EXPECT_EQ(own, 1);
  screen->AddAndroidBackKeyActionToLastPopup({});
  EXPECT_FALSE(press());

  // A story waits for the answer; a web page closes as if by its button.
  screen->OnShowPopup(BaseController::ScenarioChoicePopup,
                      ScenarioChoicePopupView::InitData{.isAndroidBackEnable = true});
  RunFor(1);
  EXPECT_TRUE(press());
}

TEST_F(ScreenWalk, APageIsTouchedOnlyOnceItCanBeSeen) {
  // Set before the move, so that the new screen stops before it moves in.
  WalkController::waits = true;
  Current()->OnTransitionSceneStart("Walk1");
  RunFor(1);
  WalkController::waits = false;
  const auto screen = Current();
  // Gives the page itself something that a touch in the middle of the screen can hit.
  screen->pageParts->AddComponent<Image>();
  const auto isTouched = [&] {
    RunFor(0.5);
    return std::ranges::count(Stage::ObjectsAt(Screen::Size() / 2), Ref<SceneObject>(screen->pageParts)) > 0;
  };
  EXPECT_FALSE(isTouched());
  screen->StartTransitionInAnimation();
  EXPECT_TRUE(isTouched());
}

// Some pages show a result over header and footer, and ask about it.
TEST_F(ScreenWalk, APopupLiesInFrontOfWhatThePageShows) {
  const auto screen = Current();
  const auto result = SceneObject::Create("result", screen->pageParts.Get());
  result->GetTransform().Stretch();
  result->AddComponent<Canvas>()->SetLayer(Layer::PopupUI);
  result->AddComponent<Image>();
  RunFor(0.1);
  const Vector2 middle = Screen::Size() / 2;
  // Makes sure that the result really covers the page; otherwise the last check would prove
  // nothing.
  ASSERT_EQ(Stage::ObjectAt(middle), result);
  screen->OnShowPopup(BaseController::CommonOKPopupName, GeneralPopupView::InitData{});
  RunFor(1);
  EXPECT_TRUE(Stage::ObjectAt(middle)->IsChildOf(*screen->popupParts));
}

TEST_F(ScreenWalk, WhereTheBackKeyIsOffThePlayerIsTold) {
  const auto screen = Current();
  // Returns the number of open popups after the key.
  const auto press = [&] {
    screen->ShowPopupWithAndroidBackkeyDisabled({});
    RunFor(1);
    return screen->popupList->ActivePopupCount();
  };
  screen->OnShowPopup(BaseController::CommonQuestionPopupName,
                      GeneralPopupView::InitData{.isAndroidBackEnable = false});
  RunFor(1);
  // The first press puts a message over the question, which makes two popups. The second removes
  // one again.
  EXPECT_EQ(press(), 2);
  EXPECT_EQ(press(), 1);
}

// A popup on its way in or out keeps the player from touching anything, and goes with its screen.
TEST_F(ScreenWalk, AMovingPopupIsLeftBehindWithItsMask) {
  const auto screen = Current();
  screen->OnShowPopup(BaseController::CommonOKPopupName, GeneralPopupView::InitData{});
  // Closes the popup before a single frame has passed, while it is still on its way in. Its mask
  // has to go with it.
  screen->OnHidePopupImmediate(screen->GetCurrentPopupView());
  EXPECT_FALSE(IEventMask::Instance()->CheckIsMask());
  screen->OnAliveTransitionSceneStart("WalkDetail", {});
  RunFor(1);
  Current()->OnTransitionSceneBackStart();
  RunFor(0.2);
  // The way back has been running for only 0.2 seconds, so this popup opens in the middle of a
  // move.
  Current()->OnShowPopup(BaseController::CommonOKPopupName, GeneralPopupView::InitData{});
  // There is no check here: the fixture finds out afterwards whether a mask was left behind.
  RunFor(1);
}

TEST_F(ScreenWalk, APopupThatCannotOpenLiftsItsMaskAndCallsBack) {
  const std::string ok = BaseController::CommonOKPopupName;
  // Takes the common popup away, so that in the loop its name is as unknown as NoSuchPopup.
  Current()->OnUnsetCommonPopup({ok});
  for (const auto& name : Names{"NoSuchPopup", ok}) {
    bool isTold = false;
    IEventMask::Instance()->Show(MaskType::Scene);
    Current()->OnShowPopup(name, GeneralPopupView::InitData{}, [&] { isTold = true; });
    // No frame has been run since the call, so the callback has to come from within it.
    EXPECT_TRUE(isTold);
    EXPECT_FALSE(Current()->IsOpenPopup());
    EXPECT_FALSE(IEventMask::Instance()->CheckIsMask());
  }
  Current()->OnSetCommonPopup({ok});
  // A screen can have names of its own for popups. This one leads to the same resource as the
  // common popup, and both can be open together.
  Current()->popupMap["Notice"] = View::Common::PopupList::commonPopupResourcesPath + ok;
  for (const auto& name : Names{"Notice", ok}) Current()->OnShowPopup(name, GeneralPopupView::InitData{});
  EXPECT_EQ(Current()->popupList->ActivePopupCount(), 2);
}

}  // namespace Varek::Controller::Common
