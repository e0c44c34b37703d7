/*
 * Plays movies from the museum, over the home screen, from a list and from the title, and checks
 * what comes after each of them. Most tests hand over a callback or a target screen and then wait
 * for it, whether the movie ends, is skipped or can't be fetched. Server faults stand for files
 * that are missing or slow, and EarlierRun for what must outlast a restart.
 */
#include "common/manager/resource_file/ResourceFileManager.h"
#include "engine/device/Preferences.h"
#include "engine/device/sound/SoundRecording.h"
#include "game/controller/common/BaseController.h"
#include "game/global/CommonUITools.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/net/my_page/MyPageRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {

struct MovieScreen : PlayFixture {
  MovieScreen() { frameLength = 0.1; }

  static constexpr int longestNight = 1;
  // Passed along as what follows a movie, so that reaching Mypage shows the end was handled.
  static void GoHome() { BaseController::Instance()->OnTransitionSceneStart(SceneType::Mypage); }
  static auto Movie(int id) { return Model::Mst::MovieResourceMstModelRepository::GetByMstId(id); }
  // The sample's only movie that plays once.
  static bool PlaySteward() {
    return MovieResourceManager::CheckPlayMovie(MovieResourceType::questIntroductionMovie, 4, GoHome);
  }
};

TEST_F(MovieScreen, AMovieIsFetchedBehindTheGaugeAndPlaysWithSoundAndSubtitles) {
  Start();
  // The gauge is expected only because the file has to be fetched, so the test stops here if it is
  // already on the device.
  ASSERT_FALSE(ResourceFileManager::IsExist("vuz/longest_night.zid"));
  SoundRecording heard;
  MovieResourceManager::PlayMuseumMovie(Movie(longestNight), GoHome);
  See("gaugeParts");
  SeeText("subtitleText", "The sun went down, and stayed there.");
  // The result is dropped on purpose: the later peak should speak for the sound from here on.
  heard.TakePeak();
  TapAndGoOn("tutorialMovieTransparencyImage");  // this one doesn't end at a tap
  SeeText("subtitleText", "Take your lantern.\nIt is a long way.");
  EXPECT_GT(heard.TakePeak(), 0.05);
  SeeScreen("Mypage");
  SeeThatPlayerCanGoOn();
}

TEST_F(MovieScreen, TheHomeScreenWorksOnAfterAMovieOverItIsSkipped) {
  // Two movies are listed, so the one skip below ends the first and the second still plays.
  server.Run([](World& world) { world.config.One<GetMyPageInfoRes>().movieResourceMstIds = {{longestNight}, {29}}; });
  Start("Mypage");
  SeeWords("The sun went down");
  PressBack();  // never skips
  Tap("okBtn");
  TapAndGoOn("skipButton");
  SeeWords("The lantern is still burning.");
  SeeScreen("Mypage");
  Tap("footerButtonViewList#1");
  SeeScreen("QuestMenu");
}

TEST_F(MovieScreen, AMovieThatPlaysOnceStaysAwayAfterARestart) {
  EarlierRun([&] {
    Start();
    EXPECT_TRUE(PlaySteward());
    // A skipped movie counts as played, and PlaySteward answers false after the restart.
    TapAndGoOn("skipButton");
    SeeScreen("Mypage");
  });
  Start();
  EXPECT_FALSE(PlaySteward());
}

TEST_F(MovieScreen, OneThatPlaysOnceAndDidNotComeIsTriedAgainAfterARestart) {
  EarlierRun([&] {
    Start();
    server.faults.Add({.path = "*/steward.zid", .httpStatus = 404});
    EXPECT_TRUE(PlaySteward());
    SeeScreen("TutorialMovie");
    SeeScreen("Mypage");
    // Within the same run the failed movie isn't offered again; the restart below makes it due
    // once more.
    EXPECT_FALSE(PlaySteward());
  });
  Start();
  EXPECT_TRUE(PlaySteward());
}

TEST_F(MovieScreen, WhatFollowsAMovieThatDidNotComeStillRuns) {
  Start();
  server.faults.Add({.path = "*/longest_night.zid", .httpStatus = 404});
  int ends = 0;
  MovieResourceManager::OnAliveTransitionPlayMovie(Movie(longestNight), [&] { ends++; });
  WaitUntil("the end", [&] { return ends > 0; });
  See("headerGuildButton");
  SeeThatPlayerCanGoOn();
  // The same movie now plays, as the fault no longer applies. With true as the last argument a tap
  // ends it, which brings the count to 2.
  MovieResourceManager::OnAliveTransitionPlayMovie(Movie(longestNight), [&] { ends++; }, true);
  SeeWords("The sun went down");
  Tap("tutorialMovieTransparencyImage");
  EXPECT_EQ(ends, 2);
}

TEST_F(MovieScreen, OneThatIsStillBeingFetchedDoesNotOpenOnTheTitle) {
  Start();
  server.faults.Add({.path = "*/longest_night.zid", .delay = std::chrono::seconds(5)});
  MovieResourceManager::PlayMuseumMovie(Movie(longestNight), GoHome);
  See("gaugeParts");
  CommonUITools::GoToTitle();
  See("topStartParts");
  // Twice the delay of the fetch, so the file has long arrived while the title is showing. A
  // shorter wait would prove nothing.
  Pass(10);
  SeeScreen("Login");
  SeeThatPlayerCanGoOn();
}

TEST_F(MovieScreen, BothHalvesOfAPatternPlayBeforeItLeadsOn) {
  Start("TutorialMovie", TutorialMovieInitialData{.moviePattern = MoviePattern::pattern2});
  const auto first = BaseController::Instance();
  // Both halves play on a screen of the same name, so only the loss of the first controller tells
  // that the second has begun.
  WaitUntil("the second visit", [&] { return !first; });
  EXPECT_EQ(CurrentScreen(), "TutorialMovie");
  SeeWords("There are rules in this world.");
  TapAndGoOn("tapArea");
  SeeWords("I know nearly all of them!");
}

TEST_F(MovieScreen, AListPlaysInTurnAndPassesOverWhatIsMissing) {
  // Three names but two movies: one skip leads from the first straight to the third, past the one
  // in the middle that can't be found.
  Start("TutorialMovie", InitialMovieListData{{"longest_night", "../nowhere", "vuz/walk.zid"}, GoHome});
  SeeWords("One fire is left");
  TapAndGoOn("skipButton");
  SeeWords("The lantern is still burning.");
  SeeScreen("Mypage");
  SeeThatPlayerCanGoOn();
}

TEST_F(MovieScreen, TheTitleShowsTheEndingAgain) {
  Preferences::SetInt("EndingClearFlag", 1);
  Return();
  StartAtTitle();
  Tap("supportButton");
  TapAndGoOn("endingMovieButton");
  SeeWords("It is morning. At last.");
  SeeScreen("Login");
  SeeThatPlayerCanGoOn();
}

}  // namespace Play
