/*
 * Posts two or three API calls that fail in different ways and checks that the player can still go
 * on afterwards. A test first plans faults on the server with Plan, since a fault must wait there
 * before its call arrives. Call then puts up the scene mask and posts, and the answer takes the
 * mask away. AnswerEverything taps popups away one after another and ends with the check that no
 * mask is left.
 */
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/view/common/popup/PopupList.h"
#include "standin/server/Handler.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace std::chrono_literals;

constexpr const char *first = "/api/test/first", *second = "/api/test/second", *third = "/api/test/third";

// The handlers themselves succeed, so a failure here comes from a planned fault.
constexpr auto succeed = [](const BriscEmptyReq&, Player&) { return CommonRes{.success = true}; };
const Standin::Handler onFirst(first, succeed), onSecond(second, succeed), onThird(third, succeed);

class TwoCallsScreen : public BaseController {};
SCENE("TwoCalls", TwoCallsScreen);

// In the foreground behind a mask of the screen's own, as screens load their data.
void Call(const char* path, bool isBackground = false, std::function<void()> then = {}) {
  if (!isBackground) IEventMask::Instance()->Show(MaskType::Scene);
  const auto end = [=](const CommonRes&) {
    // Show and Hide are a pair: a foreground call that never reached this line would leave its
    // mask up.
    if (!isBackground) IEventMask::Instance()->Hide(MaskType::Scene);
    if (then) then();
  };
  AppMsgPackDataApi::Post<CommonRes>(path, std::nullopt, end, {}, {.isBackgroundConnection = isBackground});
}

}  // namespace

struct TwoFailures : PlayFixture {
  TwoFailures() { frameLength = 0.1; }

  void Plan(const char* path, Fault fault) {
    fault.path = path;
    server.faults.Add(fault);
  }
  void AnswerEverything() {
    // A second passes before each look, so a popup that follows the last one is still caught.
    for (Pass(1); !CurrentPopup().empty(); Pass(1)) Tap("okBtn");
    EXPECT_FALSE(IEventMask::Instance()->CheckIsMask());
  }
};

// The mask of a call that failed under a popup lay over that popup's buttons for good.
TEST_F(TwoFailures, ThePlayerCanAlwaysGoOn) {
  const Fault faults[] = {
      {.delivery = Delivery::CutInTheMiddle}, {.httpStatus = 500}, {.errorCode = 1004}, {.errorCode = 10'001}};
  Start("TwoCalls");
  // Four by four faults, two kinds of second call and two gaps make 64 rounds on one screen. Each
  // round has to leave it clear for the next.
  for (const Fault& one : faults)
    for (const Fault& other : faults)
      for (const bool isBackground : {false, true})
        for (const double between : {0, 1}) {  // after a second the first one's popup stands
          // The faults are named by their place in the array, so "2 0 true 1" is a 500, then a cut
          // answer in the background a second later.
          SCOPED_TRACE(testing::Message()
                       << &one - faults << " " << &other - faults << " " << isBackground << " " << between);
          Plan(first, one);
          Plan(second, other);
          Call(first);
          if (between > 0) Pass(between);
          Call(second, isBackground);
          AnswerEverything();
          ASSERT_FALSE(HasFailure());
        }
}

TEST_F(TwoFailures, ASlowerCallMayPostAThirdOneThatFailsToo) {
  Start("TwoCalls");
  Plan(first, {.delivery = Delivery::CutInTheMiddle});
  Plan(second, {.delay = 2s});
  Plan(third, {.httpStatus = 500});
  int answers = 0;
  Call(first, false, [&] { answers++; });
  Call(second, false, [&] { Call(third, false, [&] { answers++; }); });
  // Longer than the second call's two seconds, so the third is posted from its answer before the
  // popups are tapped away.
  Pass(3);
  AnswerEverything();
  EXPECT_EQ(answers, 2);
}

TEST_F(TwoFailures, AFailureInTheBackgroundWaitsForTheCallInFront) {
  Start("TwoCalls");
  Plan(first, {.delay = 3s});
  Plan(second, {.httpStatus = 500});
  Call(first);
  Call(second, true);
  // After two seconds the background call has failed, but the first needs three, so its mask must
  // still be up and the popup comes later.
  Pass(2);
  EXPECT_TRUE(IEventMask::Instance()->CheckIsMask(MaskType::Api));
  SeePopup("CommonQuestionPopup");
  AnswerEverything();
}

TEST_F(TwoFailures, ANoticeDoesNotSwallowMaintenanceWhichIsToldOnce) {
  Start("TwoCalls");
  Plan(first, {.errorCode = 1004});
  Plan(second, {.times = 2, .errorCode = 2002});
  Call(first);
  SeePopup("CommonOKPopup");
  for (int i = 0; i < 2; i++) Call(second, true);
  SeePopup("MaintenancePopup");
  Pass(1);
  // Two calls were told of maintenance: the count is the notice plus one popup, not three.
  EXPECT_EQ(BaseController::Instance()->popupList->ActivePopupCount(), 2);
  Tap("okBtn");
  SeeScreen("Login");
}

}  // namespace Play
