/*
 * Walks through a face reading from the navigator's question to the four results and the post
 * about them. AgreeToReading has to come before ReadFace, because it waits until the shutter can
 * be tapped, and Results can be read once ReadFace has seen the last text. The tests compare two
 * readings, refuse one, lose the camera in the middle of one and let its server calls fail.
 */
#include "engine/device/Device.h"
#include "engine/device/DeviceCamera.h"
#include "game/controller/common/BaseController.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// A camera that sees one colour, until it is pulled out.
struct PlainCamera : DeviceCamera {
  // Static because the opener gives the camera away in a unique_ptr, and the test keeps no pointer
  // through which to unplug it.
  static inline bool isPlugged = true;
  std::optional<CameraPicture> Read() override {
    // Four bytes for each of 64 by 48 pixels, all of them 200.
    CameraPicture picture{64, 48, std::vector<uint8_t>(64 * 48 * 4, 200)};
    return isPlugged ? std::optional(picture) : std::nullopt;
  }
  bool IsLost() const override { return !isPlugged; }
};

struct FaceDivinationWalk : PlayFixture {
  FaceDivinationWalk() { frameLength = 0.1; }

  void AgreeToReading() {
    SeeScreen("FaceDivination");
    Tap("navigatorNextTalkButton");
    Tap("answer1BalloonView");
    WaitUntil("the camera", [] { return CanTap("shutterButton"); });
  }
  void ReadFace() {
    Tap("shutterButton");
    SeeWords("behind the ears");
    Tap("navigatorTalkSkipButton");
    WaitUntil("all results", [] { return CanTap("tweetButton") && IsShown("resultTextList3"); });
  }
  std::vector<std::string> Results() {
    std::vector<std::string> results;
    for (int i = 0; i < 4; i++) results.push_back(TextOf(fmt::format("resultTextList{}", i)));
    return results;
  }
  int Gems() {
    int gems = 0;
    OnServer([&](Player& ann) { gems = Standin::GemsOf(ann).Total(); });
    return gems;
  }
};

TEST_F(FaceDivinationWalk, TheSameFaceSaysTheSameAndTheFirstPostIsRewarded) {
  Start("MainMenu");
  std::vector<std::string> opened;
  Device::SetUrlOpener([&](const std::string& url) { opened.push_back(url); });
  const int gems = Gems();
  std::vector<std::string> results[2];
  for (auto& result : results) {
    for (const char* link : {"announceButton", "announcement94", "faceLink"}) Tap(link);
    AgreeToReading();
    ReadFace();
    result = Results();
    Tap("tweetButton");
    Tap("tweetButton");
    SeeText("infoText", "You have got your 100 Magic Crystals");
    // The address tells the first round from the second, so one leaves by the button on the screen
    // and the other by the back key.
    if (&result == &results[0])
      Tap("backButton");
    else
      PressBack();
    SeeScreen("MainMenu");
  }
  EXPECT_EQ(results[0], results[1]);
  EXPECT_EQ(Gems(), gems + 100);
  // Two taps in each of two rounds open the post four times, while the server is asked for the
  // reward once and the gems grow by 100 once.
  ASSERT_EQ(opened.size(), 4);
  EXPECT_NE(opened[0].find("/intent/tweet?text=%5BWhat%20Snuff"), std::string::npos) << opened[0];
  EXPECT_EQ(server.requests.All("/api/face_divination/tweet_result").size(), 1);
}

TEST_F(FaceDivinationWalk, WhoeverKeepsHisFaceToHimselfIsBackAtOnce) {
  Start("MainMenu");
  BaseController::Instance()->OnTransitionSceneStart("FaceDivination");
  SeeScreen("FaceDivination");
  Tap("navigatorNextTalkButton");
  Tap("answer2BalloonView");
  SeeScreen("MainMenu");
  SeeThatPlayerCanGoOn();
}

TEST_F(FaceDivinationWalk, ACameraThatIsPulledOutLeavesTheButtonsFree) {
  // Index 0 is the one camera there is. The opener must be set before the screen starts and looks
  // for it.
  DeviceCamera::SetOpener([](int index) { return index == 0 ? std::make_unique<PlainCamera>() : nullptr; });
  Start("FaceDivination");
  AgreeToReading();
  Tap("toggleButton");  // there is no other: a drawn face
  See("drawnFaces1");
  Tap("toggleButton");
  SeeNo("drawnFaces1");
  Shot("camera");
  PlainCamera::isPlugged = false;
  Pass(0.2);
  // Both buttons are tapped with the camera gone, and a whole reading must still be possible after
  // that.
  Tap("shutterButton");
  Tap("toggleButton");
  ReadFace();
}

TEST_F(FaceDivinationWalk, AfterAnyFailureThePlayerCanGoOn) {
  FailEachCall(
      [this] {
        Start("FaceDivination");
        AgreeToReading();
        ReadFace();
        Tap("tweetButton");
      },
      "/api/face*");
}

}  // namespace Play
