/*
 * Checks when the mask, its loading circle and the block on the back key appear and go as several
 * callers ask for them at once. SetUp loads a small screen with one button and lets it settle,
 * then takes hold of the shared mask canvas. The large table walks through chosen orders of calls,
 * and the random test covers orders that nobody thought of. The rest taps real buttons to see
 * whether touches get through, and reads the gauge's texts.
 */
#include <gtest/gtest.h>

#include <random>
#include <set>

#include "engine/core/Frame.h"
#include "engine/core/Time.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "game/controller/common/BaseController.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"

namespace Varek::View::CommonCanvas {
namespace {

// Counts the taps that reach its button, so a test can tell a touch that was held back from one
// that came through.
class MaskTestScreen : public BaseController {
 public:
  int taps = 0;

 protected:
  void OnStart() override {
    button->onClick.Add([this] { taps++; });
  }

 private:
  WIRED(Button, button);
};
SCENE("MaskTest", MaskTestScreen);

void RunFor(double seconds) {
  // Steps of 0.05 s; the last one may go beyond the time asked for by up to a step. Delays are
  // therefore tested with some room, 0.4 s and 0.6 s around the moment when the circle comes.
  for (double passed = 0; passed < seconds; passed += 0.05) Frame::Step(0.05);
}

class EventMaskCanvasTest : public testing::Test {
 protected:
  void SetUp() override {
    Stage::Open();
    SceneManager::Load("MaskTest");
    RunFor(1);
    masks = EventMaskCanvas::Instance();
    screen = dynamic_cast<MaskTestScreen*>(BaseController::Instance().Get());
  }

  Ref<EventMaskCanvas> masks;
  Ref<MaskTestScreen> screen;
};

// What can be seen of the canvas after a step. The comparison is needed by ASSERT_EQ, and the
// output operator makes a failure say "mask, no circle, back key" instead of printing bytes.
struct Seen {
  bool mask, circle, blocksBackKey;
  bool operator==(const Seen&) const = default;
  friend std::ostream& operator<<(std::ostream& out, const Seen& seen) {
    return out << (seen.mask ? "mask, " : "no mask, ") << (seen.circle ? "circle, " : "no circle, ")
               << (seen.blocksBackKey ? "no back key" : "back key");
  }
};
// A circle alone still blocks the back key while a move is under way, but leaves it free over a
// web page.
constexpr Seen nothing{false, false, false}, maskOnly{true, false, true}, circleOnly{false, true, true},
    both{true, true, true}, circleOfPage{false, true, false};

}  // namespace

TEST_F(EventMaskCanvasTest, ShowsWhatAnybodyStillAsksFor) {
  using enum MaskType;
  const auto show = [](MaskType type) { return [type](EventMaskCanvas& masks) { masks.Show(type); }; };
  const auto hide = [](MaskType type) { return [type](EventMaskCanvas& masks) { masks.Hide(type); }; };
  const auto wait = [](double seconds) { return [seconds](EventMaskCanvas&) { RunFor(seconds); }; };
  const auto hideAll = [](EventMaskCanvas& masks) { masks.HideAllMasks(); };
  const auto hideCircle = [](EventMaskCanvas& masks) { masks.HideLoadingCircle(); };
  const auto force = [](EventMaskCanvas& masks) { masks.Show(Scene, true); };
  const auto showGauge = [](EventMaskCanvas& masks) { masks.ShowGauge(); };
  const auto hideGauge = [](EventMaskCanvas& masks) { masks.HideGauge(); };

  struct Step {
    std::function<void(EventMaskCanvas&)> run;
    Seen seen;
  };
  // The cases share one canvas, so each has to end with nothing for the next to start clean. Two
  // rules run through them. A type is either asked for or not, never counted: Api shown twice is
  // gone after one Hide. And the circle for a call comes late, so a call answered after 0.4 s
  // never shows one, not even a second later.
  const std::pair<const char*, std::vector<Step>> cases[] = {
      {"a call that is answered soon has no circle",
       {{show(Api), maskOnly}, {wait(0.4), maskOnly}, {hide(Api), nothing}, {wait(1), nothing}}},
      {"a second call does not take the first one's circle away",
       {{show(Api), maskOnly}, {wait(0.6), both}, {show(Api), both}, {hide(Api), nothing}}},
      {"the end of a move leaves what a call waits for",
       {{show(Transition), both},
        {show(Api), both},
        {wait(0.6), both},
        {hide(Transition), both},
        {hide(Api), nothing}}},
      {"the end of a move counts when the hints have gone",
       {{show(Transition), both}, {show(Tips), both}, {hide(Transition), both}, {hide(Tips), nothing}}},
      {"the end of a move counts when the web page is there",
       {{show(Transition), both}, {show(WebView), both}, {hide(Transition), both}, {hide(WebView), nothing}}},
      {"a new move takes back that the last one is over",
       {{show(Transition), both},
        {show(Tips), both},
        {hide(Transition), both},
        {show(Transition), both},
        {hide(Tips), both},
        {hide(Transition), nothing}}},
      {"a web page can be touched and left while it loads", {{show(WebView), circleOfPage}, {hide(WebView), nothing}}},
      {"the circle of a move outlives its mask until a popup has appeared",
       {{show(Transition), both}, {hideAll, circleOnly}, {show(Popup), both}, {hide(Popup), nothing}}},
      {"a hidden circle comes back for the next one",
       {{show(Scene), both},
        {hideCircle, maskOnly},
        {show(Retry), maskOnly},
        {hide(Scene), maskOnly},
        {hide(Retry), nothing},
        {show(Retry), both},
        {hideAll, nothing}}},
      {"a forced circle comes with the next popup, too, until something is hidden",
       {{show(Popup), maskOnly},
        {force, both},
        {show(Popup), both},
        {hide(Scene), both},
        {hide(Popup), nothing},
        {show(Popup), maskOnly},
        {hide(Popup), nothing}}},
      {"the gauge takes the circle's place",
       {{show(Scene), both}, {showGauge, maskOnly}, {hideGauge, both}, {hide(Scene), nothing}}},
  };
  // The circle is read from the object itself, as it may be hidden while the canvas is still
  // masked.
  const auto circle = masks->GetObject().Child("loadingCircleObj");
  for (const auto& [name, steps] : cases) {
    SCOPED_TRACE(name);
    for (size_t i = 0; i < steps.size(); i++) {
      steps[i].run(*masks);
      // It stops at the first difference, because the later steps build on this one. The
      // comparison comes right after the call, without a frame in between, so a change has to take
      // effect at once.
      ASSERT_EQ((Seen{masks->CheckIsMask(), circle->IsActiveSelf(), masks->BlocksBackKey()}), steps[i].seen)
          << "after step " << i + 1;
    }
  }
}

// Whatever the order, a mask stays exactly as long as somebody wants it, and nothing is left at the end.
TEST_F(EventMaskCanvasTest, NoOrderOfShowingAndHidingLeavesOneBehind) {
  // The fixed seed gives the same orders in each run, so a failure can be repeated.
  std::mt19937 random(7);
  for (int round = 0; round < 60; round++) {
    // A set, like the canvas's own rule: asking twice counts once. Hiding something that was never
    // shown is drawn as well and must do no harm.
    std::set<int> asked;
    for (int step = 0; step < 30; step++) {
      const int type = static_cast<int>(random() % 9);
      if (random() % 2) {
        asked.insert(type);
        masks->Show(static_cast<MaskType>(type));
      } else {
        asked.erase(type);
        masks->Hide(static_cast<MaskType>(type));
      }
      // Now and then 0.3 s pass, so that late circles come due in the middle of a round, too.
      if (random() % 16 == 0) Frame::Step(0.3);
      // A web page alone has no mask, since it can be touched while it loads. With any second type
      // the mask must be there.
      const bool isOnlyWebView = asked == std::set{static_cast<int>(MaskType::WebView)};
      if (!asked.empty() && !isOnlyWebView) ASSERT_TRUE(masks->CheckIsMask());
    }
    for (const int type : asked) masks->Hide(static_cast<MaskType>(type));
    // Longer than the wait for a late circle, so one that was not called off would show up in the
    // check below.
    Frame::Step(0.6);
    ASSERT_FALSE(masks->CheckIsMask() || masks->IsLoading()) << "round " << round;
  }
}

TEST_F(EventMaskCanvasTest, ItTakesTheTouchesOfTheScreen) {
  masks->Show(MaskType::Scene);
  // Not only the screen's own button, but those of the header and the footer, too.
  for (const char* button : {"button", "headerCoinButton", "footerButtonViewList0"})
    EXPECT_FALSE(Input::Tap(button)) << button;
  masks->Hide(MaskType::Scene);
  EXPECT_TRUE(Input::Tap("button"));
  // One tap, not two: the touch under the mask is dropped and not delivered later.
  EXPECT_EQ(screen->taps, 1);
}

TEST_F(EventMaskCanvasTest, NoCircleTurnsOverAPopup) {
  masks->Show(MaskType::Transition);
  // The circle of a move outlives HideAllMasks until a popup has appeared. Here the masks are
  // hidden from the popup's own callback, and the circle must not stay behind over its button.
  screen->OnShowPopup("CommonOKPopup", Common::GeneralPopupView::InitData{}, [&] { masks->HideAllMasks(); });
  RunFor(1);
  EXPECT_FALSE(masks->IsLoading());
  EXPECT_TRUE(Input::Tap("okBtn"));
}

// The game's time may stand still when the player comes back.
TEST_F(EventMaskCanvasTest, TouchesCountAMomentAfterThePlayerHasComeBack) {
  // At scale 0 the game's clock doesn't move, so the short wait after the return has to count real
  // time or the screen would stay deaf.
  Time::SetScale(0);
  Input::Handle(PauseEvent{true});
  Input::Handle(PauseEvent{false});
  Frame::Step(0.05);
  EXPECT_FALSE(Input::Tap("button"));
  RunFor(1);
  EXPECT_TRUE(Input::Tap("button"));
}

TEST_F(EventMaskCanvasTest, TheGaugeSaysWhatItIsAboutAndCountsFilesBehindThePercentage) {
  const auto textOf = [&](const char* part) { return masks->GetObject().Child(part)->GetComponent<Text>()->GetText(); };
  const auto line = [&] { return textOf("gaugeParts/loadingNumText"); };
  masks->SetLoadingText("Logging in…");
  masks->ShowGauge();
  EXPECT_EQ(textOf("gaugeParts/loadingText"), "Logging in…");  // not the layout's words, which come with the gauge
  masks->SetTotalLoadingCount(5);
  masks->InitializeGauge(8);
  masks->TotalLoading(0);
  // Files count from 0, so 1 is the second one and reads "2/5".
  masks->TotalLoading(1);
  masks->ProgressGauge();
  // One step of eight is 12.5%, which is cut to 12.
  EXPECT_EQ(line(), "12%(2/5)");
  masks->SetGauge(25, 100, true, "3/9");
  EXPECT_EQ(line(), "25% 3/9");
  // -1 takes the count of files away again, so the line ends with the percentage. Nine goes past
  // the end of the gauge, which stays at 100%.
  masks->TotalLoading(-1);
  masks->SetGauge(9);
  EXPECT_EQ(line(), "100%");
}

}  // namespace Varek::View::CommonCanvas
