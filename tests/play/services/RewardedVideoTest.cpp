/*
 * Watches rewarded videos on a small screen made for the test and checks which events its handler
 * hears, and in which order. The handler's methods add words to one shared string. The two events
 * that end a video add a full stop, by which Outcome knows the end before it hands out the text
 * and empties it for the next round. Faults on the video file and on the report of a watched video
 * decide how a round ends.
 */
#include <gmock/gmock.h>

#include "engine/ui/control/Button.h"
#include "framework/iron_source/KorvoIronSource.h"
#include "game/controller/common/BaseController.h"
#include "standin/server/Reports.h"
#include "tests/play/PlayFixture.h"
#include "tests/support/ExpectCaught.h"

namespace Play {
namespace {

// The scene makes the screen and the tests hold no pointer to it, so the screen's words reach the
// fixture by this global.
std::string heard;

KorvoIronSource& Videos() { return KorvoIronSource::Instance(); }

class VideoScreen : public BaseController, public IRewardedVideoEventHandler {
  WIRED(Button, watchButton);

  void OnStart() override {
    // Registered twice, yet the outcomes below have each word once: a handler that is known
    // already must not be told twice.
    Videos().Register(this);
    Videos().Register(this);
    watchButton->onClick.Add([] { Videos().ShowRewardVideo(); });
  }
  void OnRewardedVideoAdOpenedEvent() override { heard += "opened "; }
  void OnRewardedVideoAdStartedEvent() override { heard += "started "; }
  void OnRewardedVideoAdEndedEvent() override { heard += "ended "; }
  void OnRewardedVideoAdRewardedEvent(const IronSourcePlacement&) override { heard += "rewarded "; }
  void OnRewardedVideoAdClosedEvent() override { heard += "closed."; }
  void OnRewardedVideoAdShowFailedEvent(const IronSourceError&) override { heard += "failed."; }
};
SCENE("VideoScreen", VideoScreen);

struct RewardedVideo : PlayFixture {
  void Watch() {
    WaitUntil("a video is ready", [] { return Videos().IsRewardedVideoAvailable(); });
    TapAndGoOn("watchButton");
    WaitUntil("the screen hears of it", [] { return !heard.empty(); });
  }
  std::string Outcome() {
    WaitUntil("the video is over", [] { return heard.ends_with('.'); });
    SeeThatPlayerCanGoOn();
    return std::exchange(heard, {});
  }
};

TEST_F(RewardedVideo, OnlyAWholeOneIsRewardedOnceAndCountsTowardsTheCap) {
  // Only rewarded videos may fill the cap of 2. Had the two closed early, the two that failed or
  // the one refused with 403 counted, the last two rounds could not be watched.
  server.Run([](World& world) { world.config.One<Standin::AdNetworkRules>().dailyCap = 2; });
  Start("VideoScreen");
  Videos().RegisterRewardedVideoEventCallbacks();  // as a second login does
  Watch();
  Pass(1);
  Shot("video");
  EXPECT_FALSE(CanTap("watchButton"));
  Tap("closeButton");
  EXPECT_EQ(Outcome(), "opened started closed.");
  Watch();
  // Back closes the video alone; the screen below stays and no popup is left.
  PressBack();
  EXPECT_EQ(Outcome(), "opened started closed.");
  EXPECT_EQ(CurrentScreen() + CurrentPopup(), "VideoScreen");

  // Each fault serves one round: first the video is missing, then its answer never comes. The
  // player reads the same words both times and the handler hears only "failed."
  server.faults.Add({.path = "*/RewardedVideo.zid", .httpStatus = 404});
  server.faults.Add({.path = "*/RewardedVideo.zid", .delivery = Delivery::Never});
  for (int i = 0; i < 2; i++) {
    TapAndGoOn("watchButton");
    SeeWords("There is no video to watch right now.");
    Shot("no video");
    Tap("closeButton");
    EXPECT_EQ(Outcome(), "failed.");
  }

  // A refusal is final, so the video ends without "rewarded". The 503 and the cut answer further
  // down are passing troubles: the reward still comes, and once each.
  server.faults.Add({.path = "*/ads/watched", .httpStatus = 403});
  Watch();
  EXPECT_EQ(Outcome(), "opened started ended closed.");
  server.faults.Add({.path = "*/ads/watched", .httpStatus = 503});
  server.faults.Add({.path = "*/ads/watched", .delivery = Delivery::CutInTheMiddle});
  for (int i = 0; i < 2; i++) {
    Watch();
    EXPECT_EQ(Outcome(), "opened started ended rewarded closed.");
  }
  WaitUntil("the cap is reached", [] { return Videos().IsRewardedVideoPlacementCapped("DefaultRewardedVideo"); });
  Tap("watchButton");
  // At the cap a tap starts nothing, not even a failure that the handler would hear of.
  EXPECT_EQ(heard, "");
}

// Its last picture stayed, black and without a word, for as long as the connection was away.
TEST_F(RewardedVideo, ItClosesAlsoWhenItsThanksAreLate) {
  Start("VideoScreen");
  server.faults.Add({.path = "*/ads/watched", .times = Fault::Always, .delivery = Delivery::CutInTheMiddle});
  Watch();
  // The video closes without waiting for its reward. Outcome empties the string, so the "rewarded
  // " that comes once the faults are cleared stands there alone.
  EXPECT_EQ(Outcome(), "opened started ended closed.");
  server.faults.Clear();
  WaitUntil("the thanks", [] { return heard == "rewarded "; });
}

TEST_F(RewardedVideo, AHandlerThatThrowsLeavesOrIsGoneKeepsNothingFromTheOthers) {
  struct Plain final : IRewardedVideoEventHandler {
  } leaving, last;
  Start("VideoScreen");
  Videos().Register(&leaving);
  Videos().Register(&last);
  // Changing the scene takes VideoScreen away, and it must not be among the handlers told below.
  BaseController::Instance()->OnTransitionSceneStart(SceneType::Mypage);
  SeeScreen("Mypage");
  ExpectCaught("Leaving");
  std::vector<IRewardedVideoEventHandler*> told;
  // Each handler takes itself off the list while the list is being walked, and one throws as well.
  // Neither may keep the handlers behind it from being told.
  Videos().NotifiyToAllHandler([&](IRewardedVideoEventHandler& handler) {
    told.push_back(&handler);
    Videos().UnRegister(&handler);
    if (&handler == &leaving) throw std::runtime_error("Leaving");
  });
  EXPECT_THAT(told, testing::ElementsAre(testing::_, &leaving, &last)) << "the purse hears of them first";
}

}  // namespace
}  // namespace Play
