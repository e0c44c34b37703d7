/*
 * Walks through the mission screen as a player does, against a server that runs within the test. A
 * test first sets the player's deeds on the server through OnServer, then starts the game at a
 * screen, taps its way on, and compares what is shown with what the server holds. Faults added to
 * the server break chosen calls, to show that rewards are neither lost nor given twice. The order
 * matters: what is set before Start is there when the screen loads, and what is changed later is
 * news to it.
 */
#include <filesystem>

#include "engine/device/DataFolders.h"
#include "engine/device/Device.h"
#include "framework/iron_source/KorvoIronSource.h"
#include "game/controller/common/BaseController.h"
#include "game/data/chat_stamp_setting/ChatStampRecords.h"
#include "game/event_handler/mission/IMissionTopEventHandler.h"
#include "standin/player/Deeds.h"
#include "standin/player/Missions.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/server/Reports.h"
#include "standin/shop/Films.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Model::Mission::MissionMstModelRepository;
using Standin::Deed;

struct MissionWalk : PlayFixture {
  // The first missions of the road: three stages, one after the other.
  void WinStages(const std::vector<int>& stages) {
    OnServer([=](Player& ann) {
      for (const int stage : stages) Standin::CountDeed(ann, Deed::questEnd, stage);
    });
  }
};

TEST_F(MissionWalk, RewardsAreReceivedSinglyAndAllAtOnce) {
  WinStages({1, 3});
  OnServer([](Player& ann) { Standin::SetCleared(ann, {2}); });  // opens the market and its missions
  Start();
  int complete = 0, crystals = 0;
  // The locals are filled through references, so OnServer must have run the function by the time
  // it returns.
  OnServer([&](Player& ann) {
    complete = Standin::CountClearedMissions(ann);
    crystals = Standin::GemsOf(ann).Total();
  });
  EXPECT_GT(complete, 0);
  // The badge has to agree with the server's own count, not with a number written here that new
  // missions would make wrong.
  SeeText("missionButton/badge", std::to_string(complete));
  Tap("missionButton");
  SeeScreen("MissionTop");
  SeeWords("Win \"The First Lamp\"");
  Tap("getRewardButton");
  SeePopup("MissionRewardResultPopupParts");
  Shot("one reward");
  Tap("okButton");
  // The single receipt brings 30 crystals, counted from the total taken before the first tap.
  OnServer([&](Player& ann) { EXPECT_EQ(Standin::GemsOf(ann).Total(), crystals + 30); });
  SeeWords("Win \"The Gatehouse\"");
  Tap("allReceiveButton");
  Tap("navigatorTalkSkipButton");
  SeePopup("MissionRewardResultPopupParts");
  Tap("okButton");
  SeeWords("Win \"Before Dawn\"");
  // The step that comes up after the receipts starts at 0: the wins of stages 1 and 3 don't count
  // for it.
  OnServer([](Player& ann) { EXPECT_EQ(Standin::MissionCountOf(ann, 6), 0); });

  Tap("missionTabViews#1/missionTabOff");
  SeeWords("Win three quests");
  Tap("missionTabViews#2/missionTabOff");
  SeeWords("The Wandering Market Is Here");
}

TEST_F(MissionWalk, AMissionSaysWhatItIsForAndLeadsThere) {
  WinStages({1, 3});
  OnServer([](Player& ann) {
    // Receiving 1 and then 2 brings the road to mission 6, the one the screen is opened with.
    Standin::ReceiveMissionRewards(ann, {1});
    Standin::ReceiveMissionRewards(ann, {2});
  });
  Start("MissionTop", MissionTopInitialData{.missionMstId = 6});
  SeeWords("Win \"Before Dawn\"");
  Tap("missionScrollView/scrollView#1/descriptionButton");
  SeePopup("MissionDescriptionPopupParts");
  SeeWords("Wake me when it gets light.");
  Shot("description");
  Tap("missionTransitonButton");
  SeeScreen("QuestMenu");
}

TEST_F(MissionWalk, TheMarketsMissionsLeadToTheMarket) {
  OnServer([](Player& ann) { Standin::SetCleared(ann, {2}); });  // opens it
  Start("MissionTop");
  Tap("missionTabViews#2/missionTabOff");
  SeeWords("Win \"Browsing\" 5 times");
  Tap("eventMissionScrollView/scrollView#1/descriptionButton");
  Tap("missionTransitonButton");
  SeeScreen("QuestEventTop");
  PressBack();
  SeeScreen("MissionTop");
  // No tab is tapped after the way back, so the screen has to remember that the market's tab was
  // open.
  SeeWords("Win \"Browsing\" 5 times");
}

// The list of stamps says that it comes from there.
TEST_F(MissionWalk, TheMarketGivesItsStamp) {
  using Stamp = Data::ChatStampSetting::ChatStampDataListRecord;
  constexpr int browsing = 41, everybodyOut = 5;
  OnServer([](Player& ann) {
    Standin::SetCleared(ann, {2});
    // Five wins at once reach the goal of the mission that asks for five, so its reward can be
    // received as soon as the tab is open.
    Standin::CountDeed(ann, Deed::questEnd, browsing, 5);
  });
  Start("MissionTop");
  Tap("missionTabViews#2/missionTabOff");
  Shot("the market's rewards");
  Tap("getRewardButton");
  SeePopup("MissionRewardResultPopupParts");
  SeeWords("Everybody out x 1");
  Tap("okButton");
  // Counts the stamp in the server's records: exactly one, where a second receipt would leave two.
  OnServer(
      [=](Player& ann) { EXPECT_EQ(std::ranges::count(ann.All<Stamp>(), everybodyOut, &Stamp::chatStampMstId), 1); });
}

TEST_F(MissionWalk, TheDaysMissionsBeginAnewAtMidnightInJapan) {
  OnServer([](Player& ann) { Standin::CountDeed(ann, Deed::questEnd, 41, 3); });
  Start("MissionTop", MissionTopInitialData{.missionTabType = MissionTabType::MissionDaily});
  SeeWords("3/3");
  // Japan is nine hours ahead of UTC, so its midnight is 15:00 on a device that runs on UTC.
  SeeWords("every day at 15:00");  // on this device's clock
  // The clock has to pass 15:00 within these 13 hours, which it does from any start between 02:00
  // and 15:00.
  MoveClock(TimeSpan(13, 0, 0));
  SeePopup("CommonOKPopup");
  SeeWords("A new day has begun");
  SeeWords("What you had earned is in your present box");
  Shot("midnight");
  Tap("okBtn");
  SeeWords("0/3");
  EXPECT_FALSE(CanTap("getRewardButton"));
  // Gives a second notice time to turn up, as one midnight may be announced only once.
  Pass(2);
  SeeNoPopup();
}

TEST_F(MissionWalk, ARefusedReceiptSaysWhyAndABrokenOneCanBeTriedAgain) {
  WinStages({1, 3});
  Start("MissionTop");
  // The reward is taken on the server while the screen is already open. The screen still offers
  // it, and the tap that follows asks for something that is no longer there.
  OnServer([](Player& ann) { Standin::ReceiveMissionRewards(ann, {1}); });
  Tap("getRewardButton");
  SeePopup("CommonOKPopup");
  SeeWords("This mission isn't complete.");
  Tap("okBtn");
  SeeWords("Win \"The Gatehouse\"");  // the list is up to date again
  SeeThatPlayerCanGoOn();
}

TEST_F(MissionWalk, ReceivedRewardsAreShownOnceTheProgressIsThere) {
  WinStages({1});
  Start("MissionTop");
  // Added after the start, so that it meets the fetch of progress that follows the receipt and not
  // the loading of the screen. The reward is already given by then, and its popup has to wait
  // until the second try has brought the progress.
  server.faults.Add({.path = "/api/mission/get_mission_data", .errorCode = 10'001});
  Tap("getRewardButton");
  SeePopup("CommonQuestionPopup");
  SeeWords("Try again?");
  Tap("okBtn");
  SeePopup("MissionRewardResultPopupParts");
}

TEST_F(MissionWalk, WithoutItsCallsThePlayerCanGoOn) {
  // The whole walk is handed over as a function, the start included, so that it can be played
  // again from the beginning with another call failing.
  FailEachCall(
      [&] {
        WinStages({1});
        Start("MissionTop");
        Tap("getRewardButton");
        Tap("okButton");
      },
      "/api/mission/*");
}

TEST_F(MissionWalk, ARewardWhoseAnswerIsLostIsGivenOnce) {
  WinStages({1, 3});
  Start("MissionTop");
  int before = 0;
  OnServer([&](Player& ann) { before = Standin::GemsOf(ann).Total(); });
  // The server does its work but the answer never arrives, so the game can't know that it was
  // paid. Trying again must not pay twice: the total has to be 30 above the one before, not 60.
  server.faults.Add({.path = "/api/mission/get_mission_reward", .delivery = Delivery::Never});
  Tap("getRewardButton");
  SeePopup("CommonQuestionPopup");
  Tap("okBtn");
  SeePopup("MissionRewardResultPopupParts");
  OnServer([=](Player& ann) { EXPECT_EQ(Standin::GemsOf(ann).Total(), before + 30); });
}

TEST_F(MissionWalk, WhatIsDoneOutsideTheGameCountsAfterAQuestion) {
  std::string opened;
  Device::SetUrlOpener([&](const std::string& url) { opened = url; });
  Start("MissionTop");
  for (const int id : {31, 32, 33}) {
    // Sends the click straight to the screen's handler, so the test doesn't depend on where these
    // missions stand in the list.
    EventHandler::Common::CurrentScreen::Send<IMissionTopEventHandler>([=](auto& screen) {
      screen.OnMissionDetailPopupButtonClick(MissionMstModelRepository::GetByMissionMstId(id), nullptr);
    });
    SeePopup("CommonQuestionPopup");
    Tap("okBtn");
    OnServer([=](Player& ann) { EXPECT_EQ(Standin::MissionCountOf(ann, id), 1); });
    // Not each of these missions ends with a notice. One left open would stand before the question
    // of the next round.
    if (CurrentPopup() == "CommonOKPopup") Tap("okBtn");
  }
  // Each opening overwrites the address before it, so this is the last one opened.
  EXPECT_EQ(opened, server.Deployment().us.gameServer + "/web/announce");
  SeeScreen("MissionTop");
  Tap("allReceiveButton");
  SeePopup("MissionRewardResultPopupParts");
  SeeWords("Magic Crystals x 50");
}

TEST_F(MissionWalk, WithoutABrowserTheNewsOpenInTheGame) {
  Device::SetUrlOpener({});
  // Closes the other way to a browser: with no opener set, a program looked up by its name isn't
  // found on this path either.
  setenv("PATH", "/nowhere", 1);
  Start("MissionTop");
  EventHandler::Common::CurrentScreen::Send<IMissionTopEventHandler>([](auto& screen) {
    screen.OnMissionDetailPopupButtonClick(MissionMstModelRepository::GetByMissionMstId(33), nullptr);
  });
  Tap("okBtn");
  SeePopup("CommonWebViewPopupParts");
  See("announcement1");
  Tap("closeButton");
  SeeScreen("MissionTop");
  SeeThatPlayerCanGoOn();
}

TEST_F(MissionWalk, AVideoBringsCrystalsOnceInAWhile) {
  int before = 0;
  OnServer([&](Player& ann) { before = Standin::GemsOf(ann).Total(); });
  Start("MissionTop", MissionTopInitialData{.missionTabType = MissionTabType::MissionDaily});
  // The network needs a while to load a video, and the tap below is meant for the time when it has
  // one.
  WaitUntil("a video is ready", [] { return Korvo::KorvoIronSource::Instance().IsRewardedVideoAvailable(); });
  Tap("adMovieButton");
  Tap("navigatorTalkSkipButton");
  SeePopup("AdMovieShowConfirmPopup");
  Tap("showButton");
  SeePopup("CommonOKPopup");
  SeeWords("You got 5 Magic Crystals.");
  Tap("okBtn");
  SeeWords("You watched the video.");
  OnServer([&](Player& ann) { EXPECT_EQ(Standin::GemsOf(ann).Total(), before + 5); });
  PressBack();
  Tap("missionButton");
  Tap("missionTabViews#1/missionTabOff");
  // The wait is an hour, shown in hours and minutes, and a little of it has gone by. It has to
  // come from the records and not from the screen, which was left and opened anew.
  SeeWords("Next video in 00:59");
  EXPECT_FALSE(CanTap("adMovieButton"));
  // Goes to another screen and back before the wait is over, so that the countdown has to carry on
  // in a screen that was returned to.
  BaseController::Instance()->OnPressCard(109, 0, {});
  SeeScreen("CardDetail");
  Tap("backButton");
  SeeScreen("MissionTop");
  MoveClock(TimeSpan(1, 0, 0));
  Pass(2);
  EXPECT_TRUE(CanTap("adMovieButton"));
}

// They were promised at once, and never came when the game had ended before the network heard of the video.
TEST_F(MissionWalk, CrystalsForAVideoComeWhenTheConnectionIsBackEvenInTheNextRun) {
  int before = 0;
  OnServer([&](Player& ann) { before = Standin::GemsOf(ann).Total(); });
  // The report that the video was watched breaks off however often it is sent, until the faults
  // are cleared.
  server.faults.Add({.path = "*/ads/watched", .times = Fault::Always, .delivery = Delivery::CutInTheMiddle});
  EarlierRun([this] {
    // Tells the test when the film is over. There is no popup to wait for, as the crystals may not
    // be promised while the report fails.
    struct Viewer final : Korvo::IRewardedVideoEventHandler {
      bool isAtEnd = false;
      void OnRewardedVideoAdEndedEvent() override { isAtEnd = true; }
    } viewer;
    Start("MissionTop", MissionTopInitialData{.missionTabType = MissionTabType::MissionDaily});
    Korvo::KorvoIronSource::Instance().Register(&viewer);
    WaitUntil("a video is ready", [] { return Korvo::KorvoIronSource::Instance().IsRewardedVideoAvailable(); });
    Tap("adMovieButton");
    Tap("navigatorTalkSkipButton");
    TapAndGoOn("showButton");
    WaitUntil("the film is over", [&] { return viewer.isAtEnd; });
    Pass(2);
    Shot("the film is over");
    Tap("RewardedVideo/closeButton");
    SeeNoPopup();
    BaseController::Instance()->OnClearCache();  // as before another account is taken over
  });
  // From here on the report can get through. The new run has only what the earlier one left on the
  // device, and this must have outlived the clearing of the cache.
  server.faults.Clear();
  Start();
  SeeText("headerCoinButton", std::to_string(before + 5));
}

// The gacha took them for its own, and promised a draw that the server refused.
TEST_F(MissionWalk, LateCrystalsForAVideoAreNoDraw) {
  int before = 0;
  OnServer([&](Player& ann) { before = Standin::GemsOf(ann).Total(); });
  Start("MissionTop", MissionTopInitialData{.missionTabType = MissionTabType::MissionDaily});
  server.faults.Add({.path = "*/ads/watched", .times = Fault::Always, .delivery = Delivery::CutInTheMiddle});
  WaitUntil("a video is ready", [] { return Korvo::KorvoIronSource::Instance().IsRewardedVideoAvailable(); });
  Tap("adMovieButton");
  Tap("navigatorTalkSkipButton");
  TapAndGoOn("showButton");
  // The file is the sign that the film was seen to its end and that this is noted on the device,
  // which has to come before the film is closed.
  WaitUntil("the film is over", [] { return std::filesystem::exists(DataFolders::WatchedVideoFile()); });
  Tap("RewardedVideo/closeButton");
  // Moves on while the report is still failing, so that the crystals arrive in the middle of the
  // gacha. They have to show in the header there, without any popup.
  BaseController::Instance()->OnTransitionSceneStart("GachaAnimation");
  SeeScreen("GachaAnimation");
  server.faults.Clear();
  SeeText("headerCoinButton", std::to_string(before + 5));
  SeeNoPopup();
}

TEST_F(MissionWalk, TheDaysLimitOfVideosHoldsWhenTheWaitIsOver) {
  OnServer([](Player& ann) {
    // The time for the next video passed an hour ago, so nothing but isExcessive can keep the
    // button shut.
    ann.All<Data::Ad::UserAdDataRecord>().push_back({.adType = static_cast<int>(Standin::AdTypes::Mission),
                                                     .nextEnableTime = ann.world.Now() - TimeSpan(1, 0, 0),
                                                     .isExcessive = 1});
  });
  Start("MissionTop", MissionTopInitialData{.missionTabType = MissionTabType::MissionDaily});
  See("adCappedText");
  EXPECT_FALSE(CanTap("adMovieButton"));
}

// It plays where the network has no video.
TEST_F(MissionWalk, TheGamesOwnFilmCountsOnce) {
  int before = 0;
  OnServer([&](Player& ann) {
    before = Standin::GemsOf(ann).Total();
    ann.world.config.One<Standin::AdNetworkRules>().hasVideos = false;
  });
  Start("MissionTop", MissionTopInitialData{.missionTabType = MissionTabType::MissionDaily});
  Tap("adMovieButton");
  Tap("navigatorTalkSkipButton");
  SeePopup("AdMovieShowConfirmPopup");
  TapAndGoOn("showButton");
  WaitUntil("the film", [] { return CurrentScreen() == "TutorialMovie"; });
  // The film is left to play to its end without a tap, which takes longer than the usual wait for
  // a screen.
  patience = 120;
  SeeScreen("MissionTop");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  See("adMovieButton");
  // Leaves the mission screen and comes back, since a film that was still noted as just watched
  // would be paid a second time on the return.
  Tap("missionTabViews#0/missionTabOff");
  Tap("missionScrollView/scrollView#0/descriptionButton");
  Tap("missionTransitonButton");
  SeeScreen("Sale");
  BaseController::Instance()->OnTransitionSceneBackStart();
  SeeScreen("MissionTop");
  SeeNoPopup();
  OnServer([&](Player& ann) { EXPECT_EQ(Standin::GemsOf(ann).Total(), before + 5); });
  // The next step back leads to Mypage: the film's screen must not have stayed on the way back.
  BaseController::Instance()->OnTransitionSceneBackStart();
  SeeScreen("Mypage");
}

}  // namespace
}  // namespace Play
