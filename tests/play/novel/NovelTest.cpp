/*
 * Reads novels as a player does, by taps, on auto and through log, settings and save, and follows
 * where they lead. A novel opened with a stage and a deck goes on to the battle, while one opened
 * with just a story index ends on Mypage. Movies are hooked in by a record written to the device's
 * table after the start and before the novel opens. The later tests disturb the story's download
 * or its stills and check which question the player is asked and where the answers lead.
 */
#include "common/asset_bundles/AssetBundleManager.h"
#include "engine/device/DataFolders.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "engine/ui/ScreenTurn.h"
#include "game/config/novel/NovelDefine.h"
#include "game/event_handler/novel/NovelInitialData.h"
#include "game/model/mst/MovieResourceMstModel.h"
#include "game/net/novel/NovelMstApi.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

struct Novels : QuestPartyFixture {
  Novels() { frameLength = 0.1; }

  // Taps on as long as there is something to tap and stops at the named scene. Moments without the
  // button, such as fades, are simply waited through.
  void TapUntil(const std::string& scene) {
    WaitUntil(scene, [&] {
      if (CanTap("nextButton")) Input::Tap("nextButton");
      return CurrentScreen() == scene;
    });
  }
};

TEST_F(Novels, ANovelIsReadByTapsAndOnAutoAndEndsInItsBattle) {
  // The stages before 6304 have to be cleared for it to be opened.
  OnServer([](Player& ann) { Standin::SetCleared(ann, {7, 6301, 6302, 6303}); });
  OpenStandBy(6304);
  TapAndGoOn("startOnButton");
  SeeWords("This one is a love story!");
  Tap("navigatorTalkSkipButton");
  SeeWords("The letter is");
  Tap("nextButton");
  SeeText("nameText", "Maren");
  Tap("nextButton");
  SeeWords("WHO KNOCKS?");

  Tap("saveButton");
  // Saving is refused in this novel, and the reading must go on after the message.
  SeeWords("can't be saved");
  Tap("okBtn");
  Tap("configButton");
  Tap("textPartsViews#0/buttons#1");
  Tap("configCloseButton");
  // From here the pages turn by themselves, so the words below are waited for without a tap.
  Tap("autoButton");
  SeeWords("drawn a heart on it.");
  Shot("zoom");
  SeeWords("Go on, deliver it!");
  Tap("logButton");
  SeeWords("【Wick】");
  // The log opens at its latest lines; dragging brings back the first ones.
  Drag("scroller", {-600, 0});
  SeeWords("【Maren】\nThe letter");
  Tap("logCloseButton");
  TapUntil("TutorialMovie");
  SeeWords("The Abbot reads it twice.");
  Shot("abbot");
  SeeScreen("QuestBattleController");
}

TEST_F(Novels, TheMovieAfterANovelLeadsIntoItsBattle) {
  Start("MainMenu");
  // Added on the device alone and after Start, so the movie is known by the time the novel looks
  // for one to follow it.
  Rdb::Instance().RegistrationDataAtLocalDB(
      Data::Mst::MovieResourceMstRecord{.movieResourceMstId = 999,
                                        .resourceName = "walk",
                                        .type = static_cast<int>(Model::Mst::MovieResourceType::afterNovelScene),
                                        .value = 1});
  BaseController::Instance()->OnTransitionSceneStart("Novel", NovelInitialData{1, 1, 1});
  SeeWords("The letter");
  PressBack();
  // The movie plays at its own pace, and so do the words in it, which takes longer than the usual
  // wait.
  patience = 60;
  TapUntil("TutorialMovie");
  SeeWords("The lantern is still burning.");
  SeeScreen("QuestBattleController");
}

TEST_F(Novels, AMovieBeforeItLeavesNoHeaderBehind) {
  Start("MainMenu");
  Rdb::Instance().RegistrationDataAtLocalDB(
      Data::Mst::MovieResourceMstRecord{.movieResourceMstId = 999,
                                        .resourceName = "walk",
                                        .type = static_cast<int>(Model::Mst::MovieResourceType::afterNavigatorTalk),
                                        .value = 13});
  BaseController::Instance()->OnTransitionSceneStart("Novel", NovelInitialData{1, 6304, 1});
  SeeWords("This one is a love story!");
  Tap("navigatorTalkSkipButton");
  // No page is tapped here: the movie has to follow the navigator's talk by itself and come before
  // the novel's first words.
  WaitUntil("the movie", [] { return CurrentScreen() == "TutorialMovie"; });
  patience = 60;
  SeeWords("The letter is");
  Shot("page");
  // Both bars belong to the menu that the novel was opened from. Neither may come back once the
  // movie is over.
  EXPECT_FALSE(IsShown("headerGuildButton") || IsShown("footerButtonViewList#0"));
}

TEST_F(Novels, ThePausedTypingStandsStill) {
  Start("Novel", NovelInitialData{.storyIndex = 1});
  SeeWords("The l");
  TapAndGoOn("loadButton");
  Pass(20);
  // The text was caught at "The l", five characters long. Had the typing gone on behind the popup,
  // "The letter is" alone would make 13.
  EXPECT_LT(TextOf("talkText").size(), 12u);
  Tap("closeBtn");
  SeeWords("nothing urgent.");
  Tap("saveButton");
  PressBack();  // the key did nothing here
  TapUntil("Mypage");
}

// Nobody can turn a window on a desktop, and some desktops don't let it change its shape.
TEST_F(Novels, OnADesktopItStandsUprightWhateverShapeItsWindowHas) {
  ScreenTurn::Allow();
  Start("Novel", NovelInitialData{.storyIndex = 1});
  SeeWords("The letter is");
  // One upright window and two wide ones, the last wider still in proportion. The size changes
  // while the novel is open, so it must adapt without being loaded again.
  for (const auto [width, height] : {std::pair{750, 1334}, {1334, 750}, {1600, 800}}) {
    RenderDevice::Current().Resize(width, height);
    Pass(0.3);
    const Affine2& toWindow = ObjectAt("talkText")->GetTransform().World();
    // A quarter turn would make a and d zero, and a half turn or a mirrored picture would make one
    // of them negative.
    EXPECT_TRUE(toWindow.IsAxisAligned() && toWindow.a > 0 && toWindow.d > 0);
    // Opening and closing the settings shows that taps still land on their buttons in this shape.
    Tap("configButton");
    Shot("upright");
    Tap("configCloseButton");
  }
  TapUntil("Mypage");
  EXPECT_EQ(ScreenTurn::Upright(Screen::Size()), Screen::Size());
}

TEST_F(Novels, AnEmptyNovelLeadsOnAtOnce) {
  // Nothing is tapped: a story without pages must not wait for the player.
  Start("Novel", NovelInitialData{.storyIndex = 2, .questStageMstId = 1, .deckDataId = 1});
  SeeScreen("QuestBattleController");
}

TEST_F(Novels, ThePlayerGoesOnWhenTheStoryDoesNotCome) {
  FailEachCall(
      [&] {
        Start("Novel", NovelInitialData{.storyIndex = 1});
        SeeWords("The letter");
      },
      Controller::Novel::NovelMstApi::GetNovelMstUrl);
}

TEST_F(Novels, AStoryThatTheServerDoesNotKnowIsLeftOut) {
  // The answer 404 counts as a story that doesn't exist, so the battle follows without a question.
  // A connection that breaks off, as in the next test, is asked about instead.
  server.faults.Add({.path = Controller::Novel::NovelMstApi::GetNovelMstUrl, .httpStatus = 404});
  Start("Novel", NovelInitialData{.storyIndex = 1, .questStageMstId = 1, .deckDataId = 1});
  SeeScreen("QuestBattleController");
}

TEST_F(Novels, WhoeverGivesUpALostConnectionGetsNoBattle) {
  server.faults.Add({.path = Controller::Novel::NovelMstApi::GetNovelMstUrl, .delivery = Delivery::CutInTheMiddle});
  Start("Novel", NovelInitialData{.storyIndex = 1, .questStageMstId = 1, .deckDataId = 1});
  SeePopup("CommonQuestionPopup");
  TapAndGoOn("cancelBtn");
  SeeScreen("Login");
  // Leaves time for a battle that might still be on its way, before the requests are counted.
  Pass(3);
  EXPECT_EQ(server.requests.All("*/initialize_stage").size(), 0u);
  EXPECT_EQ(CurrentScreen(), "Login");
}

// It began without its stills in both cases.
TEST_F(Novels, ASlowHostOfStillsIsAwaitedAndASilentOneHasFailed) {
  patience = 20;
  server.Run([](World& world) {
    auto& first = world.Master().All<Data::Mst::NovelImageMstRecord>().front();
    auto& still = const_cast<Data::Mst::NovelImageMstRecord&>(first);
    // Puts the first still into a bundle of its own, so that it can be delayed separately from the
    // story's bundle.
    still.assetBundleName = "flag";
    still.resourceName = "901";
  });
  Start("MainMenu");
  const auto open = [&](std::initializer_list<Fault> faults) {
    // Both the files and the bundles in memory have to go, or the novel would find its stills
    // there and never meet the faults.
    DataFolders::Wipe(DataFolder::Bundles);
    AssetBundleManager::UnloadAssetWholeForce();
    for (const Fault& fault : faults) server.faults.Add(fault);
    BaseController::Instance()->OnTransitionSceneStart("Novel", NovelInitialData{.storyIndex = 1});
  };
  const double begin = Time::UnscaledNow();
  open({{.path = "/assetbundle/*/flag", .delay = std::chrono::seconds(4)},
        {.path = "/assetbundle/*/novel/1", .delay = std::chrono::seconds(8)}});
  SeeWords("The letter is");
  // The two bundles take 4 and 8 seconds. The first words may appear only after the slower one has
  // come and the fade is over.
  EXPECT_GT(Time::UnscaledNow() - begin, 8 + NovelDefine::FadeDuration);

  // From now on no bundle ever arrives, however often it is asked for.
  open({{.path = "/assetbundle/*", .times = Fault::Always, .delivery = Delivery::Never}});
  // Trying again leads to the same question, declining leads to the offer to skip, and accepting
  // that ends the scene.
  for (const auto [question, answer] :
       {std::pair{"Try again?", "okBtn"}, {"Try again?", "cancelBtn"}, {"Skip this scene?", "okBtn"}}) {
    SeeWords(question);
    Shot("a silent host");
    Tap(answer);
  }
  SeeScreen("Mypage");
}

TEST_F(Novels, MissingStillsAreAskedAboutUntilThePlayerSkips) {
  server.Run([](World& world) {
    auto& stills = world.Master().All<Data::Mst::NovelImageMstRecord>();
    // The bundle can still be loaded, but it holds no still of this name. Waiting longer would not
    // help, yet the same questions come.
    const_cast<std::string&>(stills.front().resourceName) = "lost";
  });
  Start("Novel", NovelInitialData{.storyIndex = 1});
  // Declining to skip, in the third step, leads back to the first question, so the player is never
  // left without a choice.
  for (const auto [question, answer] : {std::pair{"Try again?", "okBtn"},
                                        {"Try again?", "cancelBtn"},
                                        {"Skip this scene?", "cancelBtn"},
                                        {"Try again?", "cancelBtn"},
                                        {"Skip this scene?", "okBtn"}}) {
    SeeWords(question);
    Tap(answer);
  }
  SeeScreen("Mypage");
}

}  // namespace Play
