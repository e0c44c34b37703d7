/*
 * Plays the game from the title into two small rooms and checks what is heard and which sound
 * files are fetched. The rooms lead to each other, so a change of scene can be watched without the
 * content of real screens. Music is judged by its cue, its position and the recorded peak, and
 * fetches by the server's list of requests.
 */
#include "common/manager/sound/SoundManager.h"
#include "engine/device/sound/SoundRecording.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/login/LoginSequence.h"
#include "game/manager/bgm/BgmManager.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

// Leads to the other room.
class Room : public BaseController {
  void OnStart() override {
    nextButton->onClick.Add([this] { OnTransitionSceneStart(SceneName() == "EastRoom" ? "WestRoom" : "EastRoom"); });
  }
  WIRED(Button, nextButton);
};
SCENE("EastRoom", Room);
SCENE("WestRoom", Room);

struct SoundWalk : PlayFixture {
  void HearMusic(const std::string& cue) {
    WaitUntil(cue + " plays", [&] {
      const auto playing = SoundManager::Instance()->GetPlayingBgm();
      // Exactly one track may be playing, so a moment in which the old one still sounds beside the
      // new one doesn't count.
      return playing.size() == 1 && playing.front().cueName == cue;
    });
  }
  void LogInToRoom() {
    // Has to be set before the tap, since the login that the tap starts ends at this destination.
    Controller::Login::LoginSequence::destination = {"EastRoom"};
    Tap("topStartParts");
    SeeScreen("EastRoom");
  }
  size_t CountFetches(const std::string& file) {
    return server.requests.All("/resource-files/Android/vuz/" + file).size();
  }
};

TEST_F(SoundWalk, TheTitlesMusicAClickAndTheHomeTrackThatGoesOn) {
  // Static, so that the listener can use it without a capture and it still exists if a line is
  // logged after the test.
  static std::atomic<int> missingCues;
  Log::SetOn(true);
  Log::SetListener([](LogLevel, std::string_view line) { missingCues += line.ends_with("がありません。"); });
  SoundRecording heard;
  Return();
  StartAtTitle();
  HearMusic("bgm_buildin@001");
  Pass(1);
  EXPECT_GT(heard.TakePeak(), 0.05);
  LogInToRoom();
  HearMusic("bgm_mypage@001");

  // The moment at which the track must have begun. With 4'000 ms played at second 100 this is 96,
  // so at second 106 the position must be 10 seconds; a track started anew by the room would be
  // behind.
  const double begun = Time::UnscaledNow() - SoundManager::Instance()->PlayingBgmTime() / 1000.;
  for (const char* room : {"WestRoom", "EastRoom"}) {
    TapAndGoOn("nextButton");
    WaitUntil("it clicks", [] { return SoundManager::Instance()->IsPlaying("se_common", "se_common@013"); });
    SeeScreen(room);
  }
  EXPECT_NEAR(SoundManager::Instance()->PlayingBgmTime() / 1000., Time::UnscaledNow() - begun, 0.01);
  // The peak must stay below full scale, also while the click sounds over the music.
  EXPECT_LT(heard.TakePeak(), 1);
  EXPECT_EQ(missingCues, 0);
}

TEST_F(SoundWalk, FilesComeOnceAndAgainAfterTheCacheWasCleared) {
  frameLength = 0.05;
  patience = 120;
  Return();
  StartAtTitle();
  LogInToRoom();
  // Nothing is fetched up to here; the downloads below come from clearing the cache.
  EXPECT_EQ(CountFetches("*"), 0);
  BaseController::Instance()->OnClearCache();
  BaseController::Instance()->OnTransitionSceneStart("Login");
  HearMusic("bgm_buildin@001");
  EXPECT_TRUE(SoundManager::IsAwbFileExist("bgm_buildin"));
  LogInToRoom();

  std::set<std::string> paths;
  for (const auto& request : server.requests.All("/resource-files/*"))
    EXPECT_TRUE(paths.insert(request.path).second) << request.path;
  EXPECT_EQ(CountFetches("bgm_mypage.acb"), 1);
  EXPECT_EQ(CountFetches("longest_night.zid"), 0);  // it waits until it is to be played
}

}  // namespace
}  // namespace Play
