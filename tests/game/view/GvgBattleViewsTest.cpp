/*
 * Taps and calls the views of a guild battle's display and checks what they tell their screen and
 * how they look afterwards. The test screen takes the part of the event handler: it writes each
 * message down as a short text, and Told hands the list out and empties it. The fixture loads the
 * scene, lays out the panel that slides and connects the two buttons of the hunt. Time passes by
 * StepFor alone, and the start of the battle is set with StartIn, so nothing depends on the real
 * clock.
 */
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "engine/ui/layout/PlainColumn.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/data/gvg_replay/GvgReplayBattleContext.h"
#include "game/data_asset/GvgBattleResourceData.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/view/background/BackgroundBase.h"
#include "game/view/common/button/TouchScreenButtonView.h"
#include "game/view/gvg_battle/GvgBattleButtons.h"
#include "game/view/gvg_battle/GvgBattleChatTextShow.h"
#include "game/view/gvg_battle/GvgBattleStartAnimationView.h"
#include "game/view/gvg_battle/GvgBattleViewFade.h"
#include "game/view/gvg_battle/menu/GvgMenuButtons.h"
#include "tests/game/model/TablesFixture.h"
#include "tests/support/Frames.h"

namespace Varek::View::GvgBattle {
namespace {

// A battle's screen with the views of its display, which writes down what they tell it.
class GvgViewsTestScreen : public BaseController, public IGvgBattleUiEventHandler {
 public:
  std::vector<std::string> told;

  using BaseController::OnSendInstance;
  // An overload declared here would hide those of the base class, hence the using above. The
  // scene's name tells which display has reported.
  void OnSendInstance(Ref<GvgBattleUiManager> display) override {
    told.push_back(display->GetObject().GetScene()->Name());
  }
  void OnSetScreenDirection(Direction direction) override { Tell("looks", static_cast<int>(direction)); }
  void OnDisplaySlide(bool isRight, Ref<SceneObject> area) override {
    // To look to the right, the content has to move to the left, so the direction is turned round.
    area->GetComponent<Common::TouchScreenButtonView>()->SlideButtonClicked(isRight ? Direction::Left
                                                                                    : Direction::Right);
  }
  void OnNotifyToGuildMember() override { Tell("calls"); }
  void OnResultTransition() override { Tell("result"); }
  void OnSpRecoveryModeEnd() override { Tell("back"); }
  void OnSpRecoveryModeStart(Ref<SceneObject> closeButton) override {
    // The close button counts a tap only after this flag is set, which is why a tap before the
    // hunt does nothing.
    closeButton->GetComponent<GvgBattleCloseRecoverySP>()->viewCheck = true;
  }
  // Empties the list as it reads it, so each expectation sees just what has come since the last
  // one.
  std::vector<std::string> Told() { return std::exchange(told, {}); }

  WIRED(SceneObject, statusUiRoot);
  WIRED(Common::TouchScreenButtonView, slideArea);
  WIRED(GvgBattleResultButton, resultButton);
  WIRED(GvgBattleNotifyToGuildMemberButton, notifyButton);
  WIRED(GvgBattleViewRecoverySP, spButton);
  WIRED(GvgBattleCloseRecoverySP, spCloseButton);
  WIRED(GvgBattleSupportGreedView, crowd);
  WIRED(GvgBattleStartAnimationView, start);
  WIRED(GvgBattleViewFade, fade);
  WIRED(GvgBattleChatStrip, chatStrip);
  WIRED(GvgBattleChatTextShow, chatLine);
  WIRED(BackgroundBase, background);
  WIRED(DataAsset::GvgBattleResourceData, resources);

 private:
  // Messages without a number get a 0, as in "result 0".
  void Tell(const char* what, int value = 0) { told.push_back(fmt::format("{} {}", what, value)); }
};
SCENE("GvgViewsTest", GvgViewsTestScreen);

using Words = std::vector<std::string>;

struct GvgBattleViewsTest : TablesFixture {
  GvgBattleViewsTest() {
    // The sound config has to be bound before the scene is loaded, as its objects may ask for it
    // when they start.
    DefaultContainer::Bind<Config::Common::ICharacterSoundConfig>(
        std::make_shared<Config::Common::ICharacterSoundConfig>());
    Stage::Open();
    SceneManager::Load("GvgViewsTest");
    StepFor(1);
    screen = SceneObject::FindFirst<GvgViewsTestScreen>();
    // The panel is laid out and put to 0 first, so that PanelX measures the slide alone: -750 when
    // looking to the right, 750 to the left.
    PlainColumn::TakeOver(*screen->statusUiRoot, true);
    screen->statusUiRoot->GetTransform().SetAnchoredPosition({});
    screen->spButton->closeButton = screen->spCloseButton;
  }
  float PanelX() const { return screen->statusUiRoot->GetTransform().AnchoredPosition().x; }
  int Crowd() const {
    int shown = 0;
    // Counts the active ones; a bool adds 0 or 1.
    for (const auto& object : screen->crowd->GetObject().Child("parent")->Children()) shown += object->IsActiveSelf();
    return shown;
  }
  // The battle starts in so many seconds.
  static void StartIn(double seconds) {
    // Noon is the present of the battle, whatever the real time. StartIn(10) puts the start ten
    // seconds after it, and StartIn(-1) means that the battle began a second ago.
    const DateTime noon(2026, 5, 1, 12, 0, 0);
    GvgBattleDataManager::Instance().SetGvgBattleDataForReplay(
        {.gvgData = {{.gvgDataId = 5}}, .general = {{.time = noon, .startTime = noon.AddSeconds(seconds)}}});
  }

  Ref<GvgViewsTestScreen> screen;
};

TEST_F(GvgBattleViewsTest, ThePlayerLooksToBothSides) {
  Input::Tap("rightButton");
  Input::Tap("leftButton");  // it still slides
  StepFor(0.5);
  // Just one message: the tap on the left button came during the slide and was dropped.
  EXPECT_EQ(screen->Told(), Words{"looks 1"});
  EXPECT_FLOAT_EQ(PanelX(), -750);
  // There is nothing further to the right, so the arrow to that side is gone.
  EXPECT_FALSE(screen->slideArea->GetObject().Child("rightButton")->IsActiveSelf());
  Input::Tap("leftButton");
  StepFor(0.5);
  Input::Tap("leftButton");
  StepFor(0.5);
  // Two steps to the left, from the right side over the middle to the left side.
  EXPECT_EQ(screen->Told(), (Words{"looks 0", "looks -1"}));
  EXPECT_FLOAT_EQ(PanelX(), 750);
}

TEST_F(GvgBattleViewsTest, ThePlayerLooksToTheSidesOfAReplayThatStands) {
  // A replay that stands has scale 0. The slide has to run on real time, otherwise it would never
  // end and the next tap would be dropped, too.
  Time::SetScale(0);
  Input::Tap("rightButton");
  StepFor(0.5);
  EXPECT_FLOAT_EQ(PanelX(), -750);
  Input::Tap("leftButton");
  EXPECT_EQ(screen->Told(), (Words{"looks 1", "looks 0"}));
  Time::SetScale(1);
}

// A change of mode in the middle of a slide: the view stays in the middle, and the arrows work again at once.
TEST_F(GvgBattleViewsTest, AResetEndsASlide) {
  screen->slideArea->SlideButtonClicked(Direction::Left);
  StepFor(0.1, 0.05);
  screen->slideArea->PositionReset();
  // The reset puts the panel back at once. Half a second later it is still at 0, so the slide was
  // ended and not just overwritten for a frame.
  EXPECT_EQ(PanelX(), 0);
  StepFor(0.5);
  EXPECT_EQ(PanelX(), 0);
  screen->slideArea->SlideButtonClicked(Direction::Right);
  // The reset itself tells of the middle with "looks 0". The last entry shows that the new slide
  // was taken without a wait.
  EXPECT_EQ(screen->Told(), (Words{"looks 1", "looks 0", "looks -1"}));
}

// Old lines would flash up as the strip is shown again.
TEST_F(GvgBattleViewsTest, TheChatsLatestLineStaysUntilTheNextOneComes) {
  const auto lines = [&] { return screen->chatStrip->GetObject().Child("chatTextScrollPos")->Children(); };
  // Shown twice and then hidden twice, so a line follows another one in both states. After 20 s
  // there is exactly one each time: the latest doesn't run out, and the one before is gone even
  // when the strip was hidden and nobody saw it move.
  for (const bool isShown : {true, true, false, false}) {
    screen->chatStrip->GetObject().SetActive(isShown);
    screen->chatStrip->ShowMessage(screen->chatLine, {.text = "Bells first"});
    StepFor(20);
    ASSERT_EQ(lines().size(), 1u);
    if (isShown) EXPECT_EQ(lines()[0]->GetComponent<CanvasGroup>()->Alpha(), 1);
  }
}

TEST_F(GvgBattleViewsTest, TwoTapsLeaveOnce) {
  for (int i = 0; i < 2; i++) Input::Tap("resultButton");
  Input::Tap("spCloseButton");  // nobody has opened the hunt
  // The second tap on the result button is dropped, and so is the one on the close button.
  EXPECT_EQ(screen->Told(), Words{"result 0"});
  // Opening the hunt arms the close button for one tap; the second of the two below finds it used
  // up.
  Input::Tap("spButton");
  for (int i = 0; i < 2; i++) Input::Tap("spCloseButton");
  EXPECT_EQ(screen->Told(), Words{"back 0"});
}

TEST_F(GvgBattleViewsTest, TheGuildIsCalledEveryTwoSecondsAtMost) {
  const auto called = [&](double wait) {
    StepFor(wait);
    Input::Tap("notifyButton");
    return screen->Told().size();
  };
  const auto label = screen->notifyButton->GetObject().Child("imageText")->GetComponent<Text>();
  const Color unchanged = label->Color();
  EXPECT_EQ(called(0), 1u);
  EXPECT_EQ(called(1), 0u);
  // 1 + 1.2 = 2.2 s after the first call. The refused tap in between must not start the wait anew,
  // for 1.2 s alone would be too short.
  EXPECT_EQ(called(1.2), 1u);
  // Twice on purpose: a button that noted the label's colour again on the second call would note
  // the dimmed one and never get back to the original.
  for (int i = 0; i < 2; i++) screen->notifyButton->SetInteractable(false);
  // The two seconds are long over, but a button that is switched off stays silent.
  EXPECT_EQ(called(3), 0u);
  screen->notifyButton->SetInteractable(true);
  EXPECT_EQ(label->Color(), unchanged);
  EXPECT_EQ(called(0), 1u);
}

TEST_F(GvgBattleViewsTest, TheCrowdGrowsAndShrinks) {
  // The steps go up, down, up and to none, so figures have to be both added and taken away. Each
  // level is worth four.
  const std::pair<SupportRate, int> steps[] = {
      {SupportRate::Big, 12}, {SupportRate::Small, 4}, {SupportRate::Middle, 8}, {SupportRate::None, 0}};
  screen->crowd->Reset();
  for (const auto& [rate, count] : steps) {
    screen->crowd->SetSupportGreed(rate);
    EXPECT_EQ(Crowd(), count);
  }
}

// Fighters see the announcement three seconds after the start, spectators at the start, and latecomers not at all.
TEST_F(GvgBattleViewsTest, TheStartIsAnnounced) {
  // silence is the number of seconds from the call until the announcement: 10 + 3 = 13 for
  // fighters, 10 for spectators. For a battle that has already begun it is simply a long time in
  // which nothing may happen.
  struct Case {
    double start;
    bool isSpectate;
    double silence;
  };
  const auto animator = screen->start->GetComponent<Animator>();
  for (const auto& [start, isSpectate, silence] : {Case{-1, false, 30}, {10, false, 13}, {10, true, 10}}) {
    StartIn(start);
    screen->start->StartAnimation(isSpectate, false);
    StepFor(0.5);
    StartIn(start - 1);  // as the next push says
    // With the 0.5 s from before, this is half a second short of the announcement, 12.5 s for
    // fighters. The next full second leads half a second past it, to 13.5 s.
    StepFor(silence - 1);
    EXPECT_FALSE(animator->IsEnabled());
    if (start < 0) EXPECT_EQ(screen->start->GetComponent<CanvasGroup>()->Alpha(), 0);
    if (start < 0) continue;
    StepFor(1);
    EXPECT_TRUE(animator->IsEnabled());
    // Switched off again, so that the next case starts from silence.
    animator->SetEnabled(false);
  }
  animator->SetEnabled(true);
  StepFor(5);
  // Once the animation has played to its end, the view removes itself, and the reference reads as
  // null.
  EXPECT_FALSE(screen->start);
}

TEST_F(GvgBattleViewsTest, AFadeCoversATallScreen) {
  const auto cover = screen->fade->GetComponentInChildren<SpriteRenderer>(true);
  EXPECT_EQ(cover->Alpha(), 0);
  screen->fade->Init(0.5f, true);
  StepFor(1);
  EXPECT_EQ(cover->Alpha(), 1);
  // The cover has to be much taller than a usual screen, or strips would stay open at the top and
  // bottom.
  EXPECT_GT(cover->Size().y, 50);
}

TEST_F(GvgBattleViewsTest, TheDisplayOfEveryKindOfBattleMeetsItsScreen) {
  const Words scenes{"GvgBattleUIVer2", "GvgReplayUIVer2", "GvgVOZSupporterUIVer2", "GvgVOZPlayerUIVer2"};
  // The four displays are loaded beside the test screen, which has to stay alive to hear from
  // them. Each reports once, in the order of loading.
  for (const auto& scene : scenes) SceneManager::Load(scene);
  StepFor(0.5);
  EXPECT_EQ(screen->Told(), scenes);
}

// The stage waits for each of these before its figures go on.
TEST_F(GvgBattleViewsTest, ABackgroundWithoutPicturesHoldsNobodyUp) {
  BackgroundBase& background = *screen->background;
  int ends = 0;
  const Callback<> end = [&] { ends++; };
  screen->StartTask(background.SetupAsync(screen->resources, 0, end));
  // The setup is given time to finish before the changes start.
  StepFor(0.5);
  screen->StartTask(background.ChangeFieldToSiegeSequence(2, 1, 0.4f, false, end));
  screen->StartTask(background.ChangeFieldToEnemySiegeSequence(2, 1, 0.4f, false, end));
  // This change has two callbacks and gets end for both. With the setup and the other four that
  // makes 1 + 4 + 2 = 7 calls; a missing one would leave the stage waiting.
  screen->StartTask(background.ChangeSiegeToFieldSequence(2, 0.4f, false, end, end));
  screen->StartTask(background.ChangeFieldToRecoverySequence(2, 0.4f, false, end));
  screen->StartTask(background.ChangeRecoveryToFieldSequence(2, 0.4f, false, end));
  StepFor(0.5);
  EXPECT_EQ(ends, 7);
}

}  // namespace
}  // namespace Varek::View::GvgBattle
