/*
 * Gives the views of an event of several days two small screens to stand on and fills them from
 * one shared answer. The test must set that answer before the first screen starts, because both
 * screens read it as they start up. The first shows the days, the second the rewards.
 */
#include "game/config/ConfigModels.h"
#include "game/controller/common/BaseController.h"
#include "game/model/guild/GuildModel.h"
#include "game/unseen/GvgSpecialEventViews.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using Net::Http::GvgSpecialEvent::GetTopRes;

// The event of several days has views and no screen of its own.
struct SpecialEventScreen : BaseController {
  static inline GetTopRes answer;

  BackType ViewBackType() const override { return BackType::GvgSpecialEvent; }
  WIRED(View::GvgSpecialEvent::GvgSpecialEventTopView, top);

 private:
  void OnStart() override { StartTask(Show()); }
  Routine Show() {
    // The view is filled only once the background object exists, which may be some frames after
    // the screen has started.
    co_await Until([] { return static_cast<bool>(View::CommonCanvas::BackCanvas::Instance()->BackGroundObj()); });
    top->Initialize(answer);
  }
};
SCENE("SpecialEventScreen", SpecialEventScreen);

struct SpecialEventRewards : BaseController {
  WIRED(View::GvgSpecialEvent::GvgSpecialEventRewardView, rewards);

 private:
  void OnStart() override { rewards->Initialize(SpecialEventScreen::answer, GuildModel::GuildConfigModel(), 2); }
};
SCENE("SpecialEventRewards", SpecialEventRewards);

struct SpecialEventWalk : PlayFixture {};

TEST_F(SpecialEventWalk, TheDaysHaveStampsAndTheRewardsAreThoseOfARank) {
  SpecialEventScreen::answer = {
      .eventPeriod = {DateTime(2026, 12, 26, 9), DateTime(2026, 12, 30, 21)},
      .maxDayNum = 5,
      .winNum = 5,
      .eventData = {1, 1, 2, 1, 1},
      .rewardList = {{1, 5, 0, 500, 2}, {3, 14, 0, 20, 2}, {1, 1, 102, 3, 2}, {1, 5, 0, 9, 1}},
      .rank = 2};
  Start("SpecialEventScreen");
  SeeWords("Open: 12/26(");
  // Five wins in five days is the finished case, so the background for it must show.
  See("completeBackground");
  EXPECT_TRUE(IsShown("particleType2"));
  Shot("days");
  BaseController::Instance()->OnTransitionSceneStart("SpecialEventRewards");
  SeeScreen("SpecialEventRewards");
  // Three of the four rewards end in 2, the number the screen passes on, and they are expected to
  // fill two rows.
  EXPECT_EQ(CountRows("scrollView"), 2);
}

}  // namespace Play
