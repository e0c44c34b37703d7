/*
 * Takes a new player through the first run: the draw, the name, the download, the choice of a
 * character and the way to the home screen or the first battle. BeginAt sets the step on the
 * server before the title logs in, because the server's step decides where the player lands, and
 * StepOnServer reads it back. Small helpers tap through one scene each and assume that the scene
 * before has ended. EarlierRun stands for closing the game midway, and server.faults for calls
 * that fail.
 */
#include <gmock/gmock.h>

#include "app/Road.h"
#include "engine/ui/Input.h"
#include "framework/login/LoginInfo.h"
#include "game/data/tutorial/TutorialResumeValues.h"
#include "game/global/CommonUITools.h"
#include "game/model/card/CardDataModel.h"
#include "game/model/character/CharacterMstModel.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/model/user/UserModel.h"
#include "game/view/deck/job/JobParts.h"
#include "standin/card/Decks.h"
#include "standin/gacha/Gachas.h"
#include "standin/player/FirstRun.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/Sight.h"
#include "tests/support/ExpectCaught.h"
#include "tests/support/FullDisk.h"

namespace Play {
namespace {

using Data::Tutorial::TutorialDownloadStatusData;
using Standin::FirstRunStep;

// What a new player meets behind the first draw, on a device that holds only what the title has fetched.
struct FirstRun : PlayFixture {
  FirstRun() {
    frameLength = 0.1;
    patience = 120;
  }

  void BeginAt(FirstRunStep step) {
    server.Enrol(uuid);
    // The step must be set before EnterTitle, since the login is what reads it.
    OnServer([=](Player& ann) { SkipFirstRun(ann, step); });
    EnterTitle();
  }
  void EnterTitle() {
    StartAtTitle();
    Tap("topStartParts");
  }
  FirstRunStep StepOnServer() {
    FirstRunStep step{};
    OnServer([&](Player& ann) { step = FirstRunStepOf(ann); });
    return step;
  }

  // Nothing more is told on the way to the title.
  void GiveUpConnectionOn(const std::string& screen) {
    SeePopup("CommonQuestionPopup");
    EXPECT_EQ(CurrentScreen(), screen);
    TapAndGoOn("cancelBtn");
    SeeNoPopup();
    WaitUntil("the title", [] {
      // Checked at each look while waiting, so a popup that merely flashes by fails the test as
      // well.
      EXPECT_EQ(CurrentPopup(), "");
      return CurrentScreen() == "Login";
    });
  }
  void GiveName(const std::string& name) {
    SeePopup("TutorialInputNamePopup");
    Type("tutorialInputNameField", name);
    Tap("okButton");
  }
  void BeGreeted() {
    See("readyToStartButtonParts/OKButton");
    Tap("readyToStartButtonParts/OKButton");
    SeePopup("DownloadSizePopup");
  }
  void WatchTwoFilms() {
    for (int film = 0; film < 2; film++) {
      SeeScreen("TutorialMovie");
      Tap("skipButton");
    }
  }
  // A tab is a place in the row and not the ID of a character: tab 1 chooses ID 2 and tab 3
  // chooses ID 5.
  void Choose(int tab) {
    Tap(fmt::format("tutorialCharacterSelectionButton#{}", tab));
    Tap("decideButton");
    SeePopup("CharacterSelectConfirmPopup");
    Tap("okButton");
  }
};

// Nothing is arranged for this player, and the device is new.
TEST_F(FirstRun, LeadsFromTheTitleToAHomeScreenThatCanBeUsed) {
  // Puts the first-run settings back to their defaults, so the whole way is walked.
  server.Run([](World& world) { world.config.One<Standin::FirstRunSettings>() = {}; });
  StartAtTitle();
  Road road;
  // In each round Road touches at most what it finds next, then glides for as long as it needs,
  // and a second passes. The loop ends on arrival or with a reason for failure.
  for (std::string screen; !road.HasArrived() && road.Failure().empty(); Pass(1)) {
    const std::string touched = road.Step();
    while (road.Glide()) Pass(frameLength);
    const std::string now = CurrentScreen();
    // A picture is taken when something was touched or the screen changed, so that waiting does
    // not fill the folder with copies.
    if (!touched.empty() || now != screen) Shot(now + "-" + touched);
    screen = now;
  }
  ASSERT_EQ(road.Failure(), "") << Sight::Describe();
  Pass(2);
  Shot("result");
  Tap("questResultView/okButton");
  SeeScreen("QuestStageMenu");
  Tap("footerButtonViewList#0");
  SeeScreen("Mypage");
  EXPECT_TRUE(UserModelRepository::GetOwn()->IsTutorialCompleted());
  EXPECT_GT(QuestUserStoredDataModelRepository::Get().lastAreaMstIdForDisplayAreaMenu, 0);  // the stories open there
  Pass(10);
  Shot("home");
  Tap("footerButtonViewList#2");
  SeeThatPlayerCanGoOn();

  // What was drawn and chosen is there.
  Tap("footerButtonViewList#3");
  Tap("jobMergeButton");
  SeeScreen("JobSelection");
  int chosen = 0;
  size_t cards = 0;
  // The title enrolled this player itself, so the ID comes from the login and not from the
  // fixture.
  OnServer(Korvo::Login::LoginInfo::Uuid(), [&](Player& newcomer) {
    chosen = UserDataOf(newcomer).gvgCharacterMstId;
    cards = Standin::CardsOf(newcomer).size();
  });
  EXPECT_THAT(ObjectAt("scrollView/content")->Children(), testing::Contains(testing::Truly([=](const auto& tile) {
                return tile->template GetComponent<JobParts>()->CharacterMstId() == chosen;
              })));
  Tap("backButton");
  Tap("cardMergeButton");
  SeeScreen("CardBaseSelection");
  Shot("cards");
  // One draw brings 11 cards, and further ones may have been earned on the way.
  EXPECT_GE(cards, 11u);
  // The client must know exactly as many cards as the server.
  EXPECT_EQ(CardDataModelRepository::GetAll().size(), cards);
}

struct FirstDraw : FirstRun {
  void Draw() {
    Tap("TenButtonsBackgroundImage");
    Pull(300);
  }
  void Pull(float way) {  // half a second long
    See("ropeSwipeSurfaceManager");
    Pass(1);
    Shot("rope");
    // The way is given as a positive length and pulled towards negative y. A pull of 60 is too
    // short to open the door, one of 300 is enough.
    Drag("ropeSwipeSurfaceManager", {0, -way}, true);
  }
  void OpenBooks() {
    WaitUntil("the books", [&] {
      // Talk may come before the books, and it is tapped away inside the wait because its length
      // is not fixed.
      if (CanTap("conversationSkipSurface")) Tap("conversationSkipSurface");
      return CanTap("openAllView");
    });
    Shot("books");
    Tap("openAllView");
    // Which of these views appear depends on the cards drawn, so each is closed if it shows up, in
    // whatever order, until the draw can be repeated.
    WaitUntil("the end of the books", [&] {
      for (const char* each :
           {"gachaResultSRareCardGetView", "gachaResultSSRareCardGetView", "gachaResultJobReleaseView"})
        if (CanTap(std::string(each) + "/okButton")) Tap(std::string(each) + "/okButton");
      return CanTap("rerollButton");
    });
    const Transform& again = ObjectAt("rerollButton")->GetTransform();
    // The lower edge of the button must not lie below the screen's, which is at y = 0.
    EXPECT_GE(again.World().Bounds(again.LocalRect()).Min().y, 0) << "it was cut off";
    Shot("cards");
  }
  size_t CardsOnServer() {
    size_t count = 0;
    OnServer([&](Player& ann) { count = Standin::CardsOf(ann).size(); });
    return count;
  }
};

TEST_F(FirstDraw, IsRepeatedUntilOneIsKept) {
  BeginAt(FirstRunStep::Draw);
  SeeScreen("TutorialGacha");
  Pass(1.5);
  Shot("gears");
  for (int line = 1; line < 5; line++) {
    Pass(4);
    Shot("guides");
  }
  See("TenButtonsBackgroundImage");
  Pass(1);
  Shot("page");
  const size_t before = CardsOnServer();
  Tap("TenButtonsBackgroundImage");
  Pull(60);
  // The short pull lets go of the rope and nothing opens.
  SeeNo("gachaConversationView/view");
  Pull(300);
  OpenBooks();
  Tap("rerollButton");
  OpenBooks();
  // One request for the first draw and one for its repetition, none for the short pull.
  EXPECT_EQ(server.requests.All("*/quarn_tutorial_gacha_drawn_result").size(), 2u);
  // Cards that were shown but not kept do not belong to the player yet.
  EXPECT_EQ(CardsOnServer(), before);
  // Two taps one frame apart, sent straight to the input. They must keep the draw once, so 11
  // cards are added below and not 22.
  for (int tap = 0; tap < 2; tap++) {
    Input::Tap("gachaAllBooksResultView/okButton");
    Pass(frameLength);
  }
  SeeScreen("TutorialName");
  SeePopup("TutorialInputNamePopup");
  EXPECT_EQ(CardsOnServer(), before + 11);
}

TEST_F(FirstDraw, ShowsWhatItsCardsDoAndLeadsNowhereElse) {
  constexpr int nightmare = 301;
  server.Enrol(uuid);
  // The next draw is fixed to hold this card. The player is enrolled beforehand because BeginAt
  // would go on to the title at once, and enrolling her again there must leave the fixed draw
  // alone.
  OnServer([](Player& ann) { ann.One<Standin::StackedDraw>() = {.cardMstIds = {nightmare}}; });
  BeginAt(FirstRunStep::Draw);
  See("TenButtonsBackgroundImage");
  Tap("gachaPickupView/detailButton");
  SeePopup("CardDetailPopup");
  Shot("pickup");
  // Sent straight to the input, since this tap is expected to lead nowhere.
  Input::Tap("cardView");
  Pass(2);
  EXPECT_EQ(CurrentScreen(), "TutorialGacha");
  Tap("okBtn");
  Draw();
  OpenBooks();
  Tap("gch_book_A/detailButton");
  SeePopup("GachaResultCardDetailPopup");
  Shot("nightmare");
  EXPECT_TRUE(server.requests.All("/api/character/get_character_data_list").empty()) << "he has yet to choose one";
}

TEST_F(FirstDraw, AfterAFailedCallThePlayerCanTryAgain) {
  const auto failOnce = [&](const char* path) { server.faults.Add({.path = path, .errorCode = 10'001}); };
  failOnce("/api/mst/get_card_mst_list*");
  failOnce("/api/tutorial/get_tutorial_gacha");
  BeginAt(FirstRunStep::Draw);
  SeeScreen("TutorialGacha");
  // Both spoiled calls belong to opening this screen, so there are two messages to close before
  // the page can be used.
  for (int told = 0; told < 2; told++) Tap("okBtn");
  See("TenButtonsBackgroundImage");
  failOnce("*/quarn_tutorial_gacha_drawn_result");
  Tap("TenButtonsBackgroundImage");
  Tap("okBtn");
  // The failed draw left the player on the page, and the button works again.
  Draw();
  OpenBooks();
  failOnce("*/quarn_tutorial_gacha_drawn_result");
  Tap("rerollButton");
  Tap("okBtn");
  Draw();
  OpenBooks();
  // This is the call that keeps the cards. When it fails the results stay open, and the same
  // button sends it again.
  failOnce("*/quarn_tutorial_gacha_exec");
  Tap("gachaAllBooksResultView/okButton");
  Tap("okBtn");
  Tap("gachaAllBooksResultView/okButton");
  SeeScreen("TutorialName");
}

// Whoever comes back finds his last cards behind the door, also when the answer that brings them is lost.
TEST_F(FirstDraw, TheLastCardsAreThereAgain) {
  const auto cards = [this] {
    std::string all;
    // The last draw as the server has stored it, written out as text so that two of them can be
    // compared.
    OnServer([&](Player& ann) { all = ann.Write()["FirstBooks"]["cardMstIds"].Write(); });
    return all;
  };
  EarlierRun([&] {
    BeginAt(FirstRunStep::Draw);
    Draw();
    OpenBooks();
  });
  const std::string last = cards();
  // This counts characters and not cards. Eleven IDs take at least 11 digits and 10 commas, so a
  // text of 11 or fewer cannot hold a whole draw.
  EXPECT_GT(last.size(), 11u) << last;
  EnterTitle();
  // First cancelBtn, which leads to the title and from there back to the page, then okBtn, which
  // repeats the lost request. Only the second leaves the rope ready for the pull below.
  for (const char* answer : {"cancelBtn", "okBtn"}) {  // back at the title he begins anew
    See("TenButtonsBackgroundImage");
    server.faults.Add({.path = "*/quarn_tutorial_gacha_drawn_result", .delivery = Delivery::CutInTheMiddle});
    Tap("TenButtonsBackgroundImage");
    SeePopup("CommonQuestionPopup");
    SeeWords("Cancel returns you to the title");
    TapAndGoOn(answer);
    if (answer == std::string("cancelBtn")) Tap("topStartParts");
  }
  Pull(300);
  OpenBooks();
  // Asking again brought the stored draw and did not make a new one.
  EXPECT_EQ(cards(), last);
}

// A failed download was told on the way to the title.
TEST_F(FirstDraw, WhoeverGivesUpALostConnectionIsToldNothingMore) {
  server.faults.Add({.path = "/api/mst/get_gacha_mst_list", .delivery = Delivery::CutInTheMiddle});
  BeginAt(FirstRunStep::Draw);
  GiveUpConnectionOn("TutorialGacha");
}

TEST_F(FirstRun, LeadsFromTheNameToTheCleaning) {
  BeginAt(FirstRunStep::Name);
  SeeScreen("TutorialName");
  GiveName("Ann");
  See("readyToStartButtonParts/OKButton");
  Tap("readyToStartButtonParts/OKButton");
  See("introductionText2");
  Pass(3);
  SeeText("introductionText1", "Ann");
  SeePopup("DownloadSizePopup");
  SeeWords(" MB");
  Tap("okButton");
  SeeScreen("TutorialResourceDownload");
  Pass(3);
  Shot("download");
  WatchTwoFilms();
  SeeScreen("TutorialCharacterSelection");
  See("tutorialCharacterNameValueText");
  SeeText("tutorialCharacterNameValueText", "Maren, Lamplighter");
  SeeWords("blades, hammers, guns and spears");
  Pass(2);
  Shot("characters");
  // Tab 3 is the character with ID 5, as checked on the server below.
  Choose(3);
  Pass(3);
  Shot("companion");
  WatchTwoFilms();
  SeeScreen("Mypage");
  // The home screen is reached, yet the first run is not over: the server now waits for the
  // cleaning.
  EXPECT_EQ(StepOnServer(), FirstRunStep::Cleaning);
  OnServer([](Player& ann) {
    EXPECT_EQ(UserDataOf(ann).name, "Ann");
    EXPECT_EQ(UserDataOf(ann).gvgCharacterMstId, 5);
  });
}

// Each run is closed at some point, and the next must begin at the last step the server has on
// record, not at the last screen seen.
TEST_F(FirstRun, GoesOnWhereItWasLeft) {
  EarlierRun([&] {
    BeginAt(FirstRunStep::Draw);
    // The draw was asked for but not kept, so the next run is back at its page.
    Tap("TenButtonsBackgroundImage");
    See("ropeSwipeSurfaceManager");
  });
  EarlierRun([&] {
    EnterTitle();
    See("TenButtonsBackgroundImage");
    // Done on the server alone, so the next run can know of it only from there.
    OnServer([](Player& ann) { CompleteFirstRunStep(ann, FirstRunStep::Draw); });
  });
  EarlierRun([&] {
    EnterTitle();
    SeePopup("TutorialInputNamePopup");
  });
  EarlierRun([&] {
    EnterTitle();
    GiveName("Ann");
    // Closing the game before the server has the name would bring the name popup back in the next
    // run.
    WaitUntil("the server knows the name", [&] { return StepOnServer() == FirstRunStep::Character; });
  });
  EarlierRun([&] {
    EnterTitle();
    SeePopup("DownloadSizePopup");
    // Refusing the download leads to the title, and the question returns at the next start.
    Tap("cancelButton");
    Tap("topStartParts");
    SeePopup("DownloadSizePopup");
    Tap("okButton");
    // The films follow the finished download, so the next run goes straight to the characters.
    SeeScreen("TutorialMovie");
  });
  EarlierRun([&] {
    EnterTitle();
    SeeScreen("TutorialCharacterSelection");
    Choose(1);
    SeeScreen("TutorialMovie");
  });
  EnterTitle();
  SeeScreen("Mypage");
  OnServer([](Player& ann) { EXPECT_EQ(UserDataOf(ann).gvgCharacterMstId, 2); });
}

// Once in the life of the process was not often enough.
TEST_F(FirstRun, TheNextOneToBeginIsLedToTheQuestsToo) {
  BeginAt(FirstRunStep::Battle);
  See("tutorialConversationParts");
  // Back to the title within the same process, so whatever the client remembered about Ann is
  // still in memory when Bob logs in.
  CommonUITools::GoToTitle();
  uuid = "bob";
  server.Enrol(uuid);
  OnServer([](Player& bob) { SkipFirstRun(bob, FirstRunStep::Battle); });
  Tap("topStartParts");
  SeeScreen("Mypage");
  See("tutorialConversationParts");
}

TEST_F(FirstRun, ANameThatIsRefusedCanBeChanged) {
  BeginAt(FirstRunStep::Name);
  SeePopup("TutorialInputNamePopup");
  // Blanks alone make no name, and the button stays away.
  Type("tutorialInputNameField", "  ");
  SeeNo("okButton");
  Tap("tutorialInputNameField");
  Input::Handle(TextEvent{"A"});
  See("okButton");  // also while the name is still being written
  // Blanks and the emoji are dropped first and the rest is cut to 10 characters: 7 of Annabel and
  // 3 of Lee. Cutting first would have lost Lee.
  Type("tutorialInputNameField", " Annabel😀 Lee of Emberfall");
  SeeText("tutorialInputNameField", "AnnabelLee");
  GiveName("ngword");
  SeeWords("can't be used");
  Tap("okBtn");
  // The word filter is asked before the game's server, so its failure and that of set_user_name
  // are met one after the other. Each time the popup must be there again for GiveName.
  server.faults.Add({.path = "/partner/keywordfilter_filter", .delivery = Delivery::CutInTheMiddle});
  GiveName("Ann");
  SeeWords("The connection is unstable.");
  Tap("okBtn");
  server.faults.Add({.path = "/api/tutorial/set_user_name", .errorCode = 10'001});
  GiveName("Ann");
  Tap("okBtn");
  GiveName("Ann");
  BeGreeted();
}

TEST_F(FirstRun, ACharacterWhomTheServerRefusesCanBeChosenAgain) {
  // With the download marked as finished, the title leads straight to the characters.
  StoredValueBase::SetValue(TutorialDownloadStatusData{.isDownloadFinished = true});
  Return();
  OnServer([](Player& ann) { SkipFirstRun(ann, FirstRunStep::Character); });
  EnterTitle();
  server.faults.Add({.path = "/api/tutorial/set_character", .errorCode = 10'001});
  Choose(2);
  Tap("okBtn");
  Choose(2);
  SeeScreen("TutorialMovie");
  // The server has the choice already while the films are still running.
  EXPECT_EQ(StepOnServer(), FirstRunStep::Cleaning);
}

TEST_F(FirstRun, TheChosenCharacterIsNamedInThePlayersLanguage) {
  OnServer([](Player& ann) { SkipFirstRun(ann, FirstRunStep::Character); });
  Start("TutorialCharacterSelection");
  auto job = *CharacterMstModelRepository::GetByCharacterMstId(2);
  // The row for ID 2, which tab 1 chooses, is copied, renamed and stored again. The popup must
  // show the name from this data and not a fixed one.
  job.characterUniqueName = "티브";
  Rdb::Instance().RegistrationDataAtLocalDB(job);
  Choose(1);
  SeeText("characterSelectValueText", "티브\nhas been chosen.");
}

TEST_F(FirstRun, AfterAFailedCallThePlayerCanGoOn) {
  OnServer([](Player& ann) { SkipFirstRun(ann, FirstRunStep::Name); });
  FailEachCall(
      [&] {
        Start("TutorialName");
        GiveName("Ann");
        See("readyToStartButtonParts");
      },
      "/api/tutorial/*");
  // The second walk starts one step later, so the server is moved on between the two.
  OnServer([](Player& ann) { SkipFirstRun(ann, FirstRunStep::Character); });
  FailEachCall(
      [&] {
        Start("TutorialCharacterSelection");
        Choose(2);
        SeeScreen("TutorialMovie");
      },
      "/api/tutorial/*");
}

TEST_F(FirstRun, LeadsBackIntoABattleThatWasLeft) {
  Return();
  // The device remembers the stage and the server stands at the battle. Together they lead into
  // the quest instead of the home screen.
  StoredValueBase::SetValue(Data::Tutorial::TutorialQuestData{.questStageMstId = 1});
  OnServer([](Player& ann) { SkipFirstRun(ann, FirstRunStep::Battle); });
  EnterTitle();
  SeeScreen("QuestTutorialController");
  Tap("clickButton");
}

// The call, and whether the server refuses it; otherwise its connection is cut.
struct FirstDownloadFails : FirstRun, testing::WithParamInterface<std::pair<const char*, bool>> {};
// One failure for each stage of the download: the version check, a list of data and a resource
// file.
INSTANTIATE_TEST_SUITE_P(At, FirstDownloadFails,
                         testing::Values(std::pair("/api/mst/check_mst_version", true),
                                         std::pair("/api/mst/get_item_mst_list", true),
                                         std::pair("/resource-files/*se_quest.acb", false)));

TEST_P(FirstDownloadFails, AndCountsOnlyOnceItIsComplete) {
  BeginAt(FirstRunStep::Character);
  SeePopup("DownloadSizePopup");
  const auto& [path, isRefused] = GetParam();
  // The fault lasts until Clear, so a client that tries again by itself cannot get past it.
  server.faults.Add(isRefused ? Fault{.path = path, .times = Fault::Always, .errorCode = 10'001}
                              : Fault{.path = path, .times = Fault::Always, .delivery = Delivery::CutInTheMiddle});
  Tap("okButton");
  Tap("okBtn");
  SeeScreen("Login");
  // Had a broken download been marked as finished, the next start would go on without the rest of
  // the data.
  EXPECT_FALSE(StoredValueBase::GetValue<TutorialDownloadStatusData>().isDownloadFinished);
  server.faults.Clear();
  Tap("topStartParts");
  SeePopup("DownloadSizePopup");
  Tap("okButton");
  SeeScreen("TutorialMovie");
  EXPECT_TRUE(StoredValueBase::GetValue<TutorialDownloadStatusData>().isDownloadFinished);
}

// A failed download was told on the way to the title.
TEST_F(FirstRun, WhoeverGivesUpALostConnectionIsToldNothingMore) {
  BeginAt(FirstRunStep::Character);
  for (const char* path : {"/api/mst/check_mst_version", "/api/mst/get_item_mst_list"}) {
    SCOPED_TRACE(path);
    SeePopup("DownloadSizePopup");
    // The fault is added once the question is open, so it meets the download itself. One cut is
    // enough here, because the player gives up instead of trying again.
    server.faults.Add({.path = path, .delivery = Delivery::CutInTheMiddle});
    Tap("okButton");
    GiveUpConnectionOn("TutorialResourceDownload");
    // Brings the question back for the next path.
    Tap("topStartParts");
  }
}

TEST_F(FirstRun, AFullDiskIsToldAndCountsAsNoDownload) {
  ExpectCaught("Storing");
  BeginAt(FirstRunStep::Character);
  SeePopup("DownloadSizePopup");
  {
    // The disk is full only within this block, so the title that follows has room again.
    const FullDisk disk;
    Tap("okButton");
    SeeWords("no space left");
    Tap("okBtn");
  }
  SeeScreen("Login");
  Tap("topStartParts");
  // The question comes again because the download that failed was not marked as finished.
  SeePopup("DownloadSizePopup");
}

}  // namespace
}  // namespace Play
