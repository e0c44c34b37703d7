#include "engine/device/Device.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "engine/ui/control/Button.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/IConnectionConfig.h"
#include "framework/http/brisc/BriscAPIErrorQueue.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/BaseButtonAndTransitionManager.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/view/common/popup/PopupList.h"
#include "standin/server/Handler.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {
namespace {

using namespace Varek;

constexpr const char* path = "/api/test/receive_gift";

// Succeeds whenever it is reached, so each failure in these tests comes from a fault that was
// added.
const Handler receiveGift(path, [](const BriscEmptyReq&, Player&) { return CommonRes{.success = true}; });

class GiftScreen : public BaseController {
 public:
  int successes = 0, errors = 0;
  WIRED(Button, giftButton);

  bool IsViewHeader() const override { return false; }  // it would lie over the button
  void OnStart() override { giftButton->onClick.Add({this, &GiftScreen::ReceiveGift}); }
  void ReceiveGift() {
    AppMsgPackDataApi::Post<CommonRes>(path, std::nullopt, Guarded(this, [this](const CommonRes&) { successes++; }),
                                       Guarded(this, [this](const std::vector<BriscResError>&) { errors++; }));
  }
};
SCENE("Gifts", GiftScreen);

// Without retries of its own and with a timeout of one second, the connection reports a fault
// quickly, and a repeated request comes from the player or the caller.
struct ImpatientConfig : ConnectionDefaultConfig {
  float GetRequestTimeout() override { return 1; }
  int GetConnectMaxRetry() override { return 0; }
};

}  // namespace

class FailedCallsTest : public StandinFixture {
 protected:
  // The configuration is bound before the login, so that it is in place before anything is sent.
  FailedCallsTest() {
    DefaultContainer::Bind<IConnectionConfig>(std::make_shared<ImpatientConfig>());
    LogIn();
    Stage::Open();
    Enter();
  }

  // Replacing the scene destroys the old screen, so the reference has to be found anew. Its
  // counters start at 0 again.
  void Enter() {
    const SceneLoad load = SceneManager::Load("Gifts", LoadMode::Replace);
    StepUntil([&] { return load.IsDone() && IsCalm(); });
    screen = SceneObject::FindFirst<GiftScreen>();
  }

  // Nothing blocks the player, and nothing is under way.
  static bool IsCalm() {
    return SceneManager::Get("Common") && !IEventMask::Instance()->CheckIsMask() &&
           BaseButtonAndTransitionManager::IsButtonEnabled();
  }
  std::string PopupName() const {
    return screen->IsOpenPopup() ? screen->GetCurrentPopupView()->GetObject().Name() : "";
  }

  // Touches the button and waits until the game is ready for the next touch.
  void Tap(const char* button) {
    EXPECT_TRUE(StepUntil([&] { return Input::PlaceOf(button).has_value(); })) << button;
    Input::Tap(button);
    Frame::Step(0.1);
    EXPECT_TRUE(StepUntil(IsCalm));
    // A popup or a new request may start just after the first calm moment, so a second passes and
    // the calm is checked again.
    StepFor(1);
    EXPECT_TRUE(StepUntil(IsCalm));
  }

  Ref<GiftScreen> screen;
};

TEST_F(FailedCallsTest, EachEndsOnceAndTheNextTapWorks) {
  // Repeated means a question whose button sends the call again, with success. TakenByCaller means
  // no popup but the error callback. Refused means a notice and neither callback.
  enum End { Repeated, TakenByCaller, Refused };
  struct Case {
    Fault fault;
    End end;
    const char* popup = "";
  };
  constexpr const char *question = "CommonQuestionPopup(Clone)", *notice = "CommonOKPopup(Clone)";
  const Case cases[] = {
      {{.httpStatus = 500}, Repeated, question},
      {{.httpStatus = 502}, Repeated, question},
      {{.httpStatus = 404}, Refused, notice},
      {{.httpStatus = 401}, Refused, notice},
      {{.delivery = HttpAnswer::Delivery::CutInTheMiddle}, Repeated, question},
      {{.delivery = HttpAnswer::Delivery::Never}, Repeated, question},
      {{.changesBytes = true}, Repeated, question},
      {{.errorCode = 1004}, Refused, notice},
      {{.errorCode = 2001}, Refused, "MaintenancePopup(Clone)"},
      {{.errorCode = 2003}, Refused, notice},
      {{.errorCode = 3000}, TakenByCaller},
      {{.errorCode = 10'000}, TakenByCaller},
      {{.errorCode = 20'999}, Repeated, question},
      {{.errorCode = 21'000}, Repeated, question},
      {{.errorCode = 40'010}, Refused, notice},
      {{.errorCode = 41'001}, TakenByCaller},
      {{.errorCode = 48'006}, Refused, notice},
      {{.errorCode = 50'000}, Repeated, question},
      {{.errorCode = 900'003}, TakenByCaller},
  };
  // The case is copied, because the path is filled in here and the table is constant.
  for (auto [fault, end, popup] : cases) {
    SCOPED_TRACE(testing::Message() << fault.httpStatus << " " << fault.errorCode << " " << int(fault.delivery));
    fault.path = path;
    server.faults.Add(fault);
    screen->successes = screen->errors = 0;
    Tap("giftButton");
    ASSERT_EQ(PopupName(), popup);
    EXPECT_EQ(screen->successes, 0);
    if (*popup) Tap("okBtn");
    // The reference turns empty when its screen is destroyed, so the counters below would have
    // nothing to read without a new login and a new screen.
    if (!screen) {  // it went to the title
      LogIn();
      Enter();
    }
    EXPECT_EQ(PopupName(), "");
    // Compares a count with a condition, so it demands exactly 1 for a repeated call and exactly 0
    // for the others.
    EXPECT_EQ(screen->successes, end == Repeated);
    EXPECT_EQ(screen->errors, end == TakenByCaller);

    LogIn();  // again, where the session was over
    screen->successes = 0;
    Tap("giftButton");
    EXPECT_EQ(screen->successes, 1);
    EXPECT_EQ(PopupName(), "");
    EXPECT_TRUE(BriscAPIErrorQueue::Instance().IsEmpty());
  }
}

TEST_F(FailedCallsTest, WhatIsRefusedWhenItIsRepeatedIsToldToo) {
  // The faults are used up in order: the 500 brings the question, and the repeated request then
  // meets the 404 and brings the notice.
  for (const int status : {500, 404}) server.faults.Add({.path = path, .httpStatus = status});
  Tap("giftButton");
  Tap("okBtn");
  EXPECT_EQ(PopupName(), "CommonOKPopup(Clone)");
}

TEST_F(FailedCallsTest, OneQuestionStandsForAllAndRepeatsThemAll) {
  // Two cut answers and one 500 make three faults, one for each of the three calls below.
  server.faults.Add({.path = path, .times = 2, .delivery = HttpAnswer::Delivery::CutInTheMiddle});
  server.faults.Add({.path = path, .httpStatus = 500});
  for (int i = 0; i < 3; i++) screen->ReceiveGift();
  ASSERT_TRUE(StepUntil([&] { return screen->IsOpenPopup(); }));
  // Gives the remaining calls time to fail too, so that a second popup would be there to count.
  StepFor(3);
  EXPECT_EQ(screen->popupList->ActivePopupCount(), 1);
  Tap("okBtn");
  EXPECT_EQ(screen->successes, 3);
  EXPECT_FALSE(screen->IsOpenPopup());
}

// The server may have carried it out already.
TEST_F(FailedCallsTest, WhatHangsIsSentAgainOnlyWhenThePlayerSaysSo) {
  server.faults.Add({.path = path, .delivery = HttpAnswer::Delivery::Never});
  screen->ReceiveGift();
  // The connection goes away and comes back while the call hangs. Neither change may send it
  // again, so the server must have seen one request until the button is tapped.
  for (const bool isOffline : {false, true, false}) {
    Device::SetOffline(isOffline);
    StepFor(0.2);
  }
  ASSERT_TRUE(StepUntil([&] { return screen->IsOpenPopup(); }));
  EXPECT_EQ(server.requests.All(path).size(), 1);
  Tap("okBtn");
  EXPECT_EQ(screen->successes, 1);
}

TEST_F(FailedCallsTest, TheQuestionFollowsThePlayerToTheNextScreen) {
  server.faults.Add({.path = path, .httpStatus = 500});
  Tap("giftButton");
  ASSERT_TRUE(screen->IsOpenPopup());
  // The question was open on a screen that is now destroyed, so the new screen has to show it
  // again for the call that still waits in the queue.
  Enter();
  StepFor(1);
  ASSERT_TRUE(screen->IsOpenPopup());
  Tap("okBtn");
  EXPECT_FALSE(screen->IsOpenPopup());
  EXPECT_TRUE(BriscAPIErrorQueue::Instance().IsEmpty());
}

TEST_F(FailedCallsTest, ATaskGoesOnWhateverBecomesOfItsCall) {
  std::vector<bool> answers;
  const auto call = [&]() -> Routine {
    // The task stays suspended while the question is open, which is why there is no answer yet at
    // the first check. A call that fails for good resumes it with an empty result, which counts as
    // false.
    const auto gift = co_await AppMsgPackDataApi::Post<CommonRes>(path, std::nullopt);
    answers.push_back(gift && gift->success);
  };
  server.faults.Add({.path = path, .httpStatus = 500});
  screen->StartTask(call());
  ASSERT_TRUE(StepUntil([&] { return screen->IsOpenPopup(); }));
  EXPECT_TRUE(answers.empty());
  Tap("okBtn");
  for (const Fault& fault : {Fault{.path = path, .errorCode = 10'000}, {.path = path, .httpStatus = 404}}) {
    server.faults.Add(fault);
    const size_t before = answers.size();
    screen->StartTask(call());
    StepUntil([&] { return answers.size() > before; });
  }
  EXPECT_EQ(answers, (std::vector{true, false, false}));
}

TEST_F(FailedCallsTest, WhoHearsOfALostConnectionMayRepeatTheCall) {
  // The first request and the first repeat fail and the second repeat succeeds, so the handler
  // must hear of two losses.
  server.faults.Add({.path = path, .times = 2, .httpStatus = 500});
  int losses = 0;
  bool isOver = false;
  const auto repeat = [&](IBriscAPI& call, const KorvoHttpException&) {
    // The mask must already be lifted when the handler runs, so that it could show the player
    // something to tap.
    EXPECT_TRUE(IsCalm());
    losses++;
    call.Retry(true);
  };
  AppMsgPackDataApi::Post<CommonRes>(path, std::nullopt, [&](const CommonRes&) { isOver = true; }, {},
                                     {.onConnectError = repeat});
  EXPECT_TRUE(StepUntil([&] { return isOver; }));
  EXPECT_EQ(losses, 2);
  Tap("giftButton");
  EXPECT_EQ(screen->successes, 1);
}

// Calls from before a reset no longer count.
TEST_F(FailedCallsTest, AnOldCallLeavesTheMaskOfANewOne) {
  // The fault lets one request pass and holds the answer to the second. The first call, sent
  // before the reset, therefore ends while the newer one is still waiting, and must not lift its
  // mask.
  server.faults.Add({.path = path, .after = 1, .delivery = HttpAnswer::Delivery::Never});
  screen->ReceiveGift();
  AppMsgPackDataApi::ResetConnectionCount();
  screen->ReceiveGift();
  EXPECT_TRUE(StepUntil([&] { return screen->successes == 1; }));
  EXPECT_FALSE(IsCalm());
  Tap("okBtn");
  EXPECT_EQ(screen->successes, 2);
}

TEST_F(FailedCallsTest, ABackgroundCallTouchesNobodysMask) {
  IEventMask::Instance()->Show(MaskType::Scene);
  for (const int code : {0, 10'000}) {
    // Code 0 stands for the round without a fault, so success and failure are both tried under the
    // same mask.
    if (code) server.faults.Add({.path = path, .errorCode = code});
    bool isOver = false;
    AppMsgPackDataApi::Post<CommonRes>(
        path, std::nullopt, [&](const CommonRes&) { isOver = true; }, [&](const auto&) { isOver = true; },
        {.isBackgroundConnection = true});
    EXPECT_TRUE(StepUntil([&] { return isOver; }));
    EXPECT_TRUE(IEventMask::Instance()->CheckIsMask());
  }
  // One Hide has to be enough to restore the calm, which shows that the background calls did not
  // raise a mask of their own either.
  IEventMask::Instance()->Hide(MaskType::Scene);
  EXPECT_TRUE(IsCalm());
}

}  // namespace Standin
