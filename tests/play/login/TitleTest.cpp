#include <filesystem>

#include "common/data/Rdb.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Preferences.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/data/mst_version_summary/MstVersionSummaryRecord.h"
#include "game/global/CommonUITools.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/user/UserModel.h"
#include "game/net/mst/MstTable.h"
#include "game/net/user/UserApi.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using Data::MstVersionSummary::MstVersionSummaryRecord;
using Model::User::GameStatusType;

// The program's start, and what the player touches.
class TitleTest : public PlayFixture {
 protected:
  TitleTest() {
    frameLength = 0.1;
    patience = 120;  // a new device fetches all its sounds
  }

  void ReturnToTitle() {
    Return();
    StartAtTitle();
  }
  // The default Place is evaluated at the call, so a failed wait can point to the test's line and
  // not to this helper.
  void ChooseCountry(Place place = Place::current()) {
    StartAtTitle();
    Tap("selectCountryButton", place);
    Tap("country840", place);
    Tap("OkButton", place);
    TapAndGoOn("selectFinishButton", place);
  }
  void TapTitle(Place place = Place::current()) { Tap("topStartParts", place); }

  void SeeThatPlayerIsIn(Place place = Place::current()) {
    WaitUntil("he is logged in", [] { return CurrentScreen() != "Login" || IsShown("lifeTimeView"); }, place);
  }

  // Each table fetched leaves a version summary on the device, so the counts agree only when none
  // is missing.
  void ExpectAllTables() {
    server.Run([](World& world) {
      EXPECT_EQ(Rdb::Instance().GetCountSync<MstVersionSummaryRecord>(), world.Master().Tables().size());
    });
  }

  // The question is asked once.
  void GiveUpTheConnection() {
    TapTitle();
    SeePopup("CommonQuestionPopup");
    const auto title = BaseController::Instance();
    TapAndGoOn("cancelBtn");
    SeeNoPopup();
    // The title begins anew with another controller, so the change of instance is the sign. The
    // popup is checked at every step of the wait, as a second question might show only briefly.
    WaitUntil("a fresh title is there", [&] {
      EXPECT_EQ(CurrentPopup(), "");
      return !(BaseController::Instance() == title);
    });
  }
};

TEST_F(TitleTest, ANewPlayerChoosesACountryAndGetsAllTables) {
  ChooseCountry();
  EXPECT_FALSE(CanTap("selectFinishButton"));  // a second tap would decide again
  TapTitle();
  SeeThatPlayerIsIn();
  EXPECT_EQ(Preferences::GetInt("CountryCode"), 840);
  EXPECT_EQ(UserModelRepository::GetOwn()->playerId, Preferences::GetInt("PlayerId"));
  ExpectAllTables();
}

// Header and footer have been there since the program's start.
TEST_F(TitleTest, WhoChoosesGermanReadsItFromTheHeaderToTheFirstStory) {
  ChooseCountry();
  Tap("supportButton");
  Tap("changeLanguageDropdown");
  Tap("options#2");
  Tap("clearButton");
  TapTitle();
  SeePopup("CommonWebViewPopupParts");  // the news
  Tap("closeButton");
  SeeText("footerButtonViewList#3/captionText", "Stärken");
  SeeText("headerGvgButton/buttonText", "Nächstes Kolosseum");
  for (const char* button :
       {"footerButtonViewList#1", "storyQuestButton", "columns#0/questAreaButtonList#0/questAreaOpenButton",
        "scroller#0/questSelectStageButton", "startOnButton"})
    Tap(button);
  SeeWords("Jeden Abend");
}

TEST_F(TitleTest, WhereRegionsHaveServersOfTheirOwnThePlayerChoosesOne) {
  StartAtTitle();
  // The title writes this status itself, so a 0 set before its answer has come could be
  // overwritten.
  WaitUntil("the title has asked what is published", [] { return Preferences::Has("Server#Migration#Status"); });
  Preferences::SetInt("Server#Migration#Status", 0);
  Tap("serverDiscriptionButton");
  SeeText("descriptionText", LocalizationManager::Localize(50905));
  Tap("okBtn");
  Tap("selectCountryButton");
  Tap("country840");
  Tap("OkButton");
  Tap("selectServerButton");
  Tap("serverSelectButtons#0");
  Tap("OkButton");
  Tap("selectFinishButton");
  // Server 0 is a valid choice, so the default of -1 tells it from nothing stored.
  EXPECT_EQ(Preferences::GetInt("AccessServerType", -1), 0);
}

TEST_F(TitleTest, ASilentServerNeitherHoldsTheTitleForLongNorMakesItAskForTheCountryAgain) {
  server.faults.Add({.path = "/prelogin/*", .delivery = Delivery::Never});
  ReturnToTitle();
  // After 4 seconds the title still waits; by 14 seconds it has to give up on the answer and offer
  // the start.
  Pass(4);
  EXPECT_TRUE(EventMaskCanvas::Instance()->IsLoading());  // the logo has gone
  Pass(10);
  EXPECT_FALSE(CanTap("selectCountryButton"));
  EXPECT_TRUE(CanTap("topStartParts"));
}

TEST_F(TitleTest, WhoeverRefusesTheTermsIsAskedAgain) {
  OnServer([](Player& player) {
    UserDataOf(player).gameStatus = static_cast<int>(GameStatusType::introductionTutorialIsNotStart);
  });
  ReturnToTitle();
  TapTitle();
  Tap("refuseButton");
  TapTitle();
  // Refusing and failing to agree both have to lead back to the same question. The fault meets the
  // first agreement only, so the third time the terms are shown the player gets in.
  server.faults.Add({.path = "/api/tutorial/agree_legal_document", .errorCode = 10'001});
  Tap("agreeButton");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  TapTitle();
  Tap("agreeButton");
  SeeThatPlayerIsIn();
}

TEST_F(TitleTest, AReturningPlayerIsAskedOnlyAboutChangedTerms) {
  Return();
  server.Run([](World& world) { world.config.One<Standin::LegalDocuments>().version++; });
  EarlierRun([&] {
    StartAtTitle();
    TapTitle();
    Tap("reagreeButton");
    SeeThatPlayerIsIn();
    EXPECT_TRUE(server.requests.All("/api/tutorial/get_next_tutorial_mst_id").empty());
  });

  // The second start has neither question nor download: the new version is agreed to and the
  // tables are there from the run before.
  StartAtTitle();
  TapTitle();
  SeeThatPlayerIsIn();
  EXPECT_TRUE(server.requests.All("/api/mst/get_*").empty());
}

TEST_F(TitleTest, WhateverFailsIsToldAndTheNextTapWorks) {
  constexpr const char *notice = "CommonOKPopup", *failure = "LoginFailurePopup", *question = "CommonQuestionPopup";
  struct Case {
    Fault fault;
    const char* popup;
  };
  const Case cases[] = {
      {{.path = "/partner/payment_initialized", .errorCode = 14}, "BanPopup"},
      {{.path = "/partner/payment_initialized", .errorCode = 99}, failure},
      {{.path = "/partner/payment_initialized", .delivery = Delivery::Never}, question},
      {{.path = "/api/login", .errorCode = 2001}, "MaintenancePopup"},
      {{.path = "/api/user/get_user_data", .errorCode = 10'001}, notice},
      {{.path = "/api/config/get_config", .errorCode = 1004}, notice},  // which only says that the server is busy
      {{.path = "/api/config/get_config", .httpStatus = 401}, notice},
      {{.path = "/api/config/get_config", .httpStatus = 404}, notice},
      {{.path = "/api/mst/check_mst_version", .httpStatus = 500}, question},
      {{.path = "/api/mst/get_tips_mst_list", .delivery = Delivery::CutInTheMiddle}, question},
      {{.path = "/api/mst/get_tips_mst_list", .errorCode = 10'001}, question},
      {{.path = "/api/mst/get_tips_mst_list", .errorCode = 2002}, "MaintenancePopup"},
      {{.path = "/api/mst/get_tips_mst_list", .errorCode = 2003}, notice},
  };
  // Deleting this entry makes the next login fetch the tips again; otherwise the last four cases
  // would not meet their fault.
  const MstVersionSummaryRecord tips{.mstTableId = static_cast<int>(Net::Http::Mst::MstTable::TipsMst)};
  Return();
  for (const Case& each : cases) {
    SCOPED_TRACE(testing::Message() << each.fault.path << " " << each.fault.errorCode << " " << each.fault.httpStatus);
    server.faults.Add(each.fault);
    EarlierRun([&] {
      StartAtTitle();
      Rdb::Instance().DeleteList<MstVersionSummaryRecord>(std::vector{tips});  // as if the device had never held them
      TapTitle();
      SeePopup(each.popup);
      // A second popup might follow and cover the first, so it has to be the same one a second
      // later.
      Pass(1);
      EXPECT_EQ(CurrentPopup(), each.popup);
      Tap("okBtn");
      // The question's OK repeats the call by itself, while the others lead back to the title. The
      // comparison is of pointers, so a case has to use the constant question and not spell out
      // its text again.
      if (each.popup != question) TapTitle();
      SeeThatPlayerIsIn();
      ExpectAllTables();
    });
  }
}

TEST_F(TitleTest, ABanIsToldAsFinalUnlessItHasAnEnd) {
  server.faults.Add({.path = "/api/login", .times = 2, .errorCode = 41'001});  // with nothing beside the code
  ReturnToTitle();
  TapTitle();
  See("permanentBanText");
  Tap("okBtn");
  // Both taps get the same code; only the end that the account now carries turns the second
  // message into one of a limited ban.
  OnServer([](Player& player) { player.account.banExpire = 1'900'000'000; });
  TapTitle();
  See("nonPermanentBanText");
}

TEST_F(TitleTest, WhoeverGivesUpALostConnectionIsBackOnTheTitleAtOnce) {
  server.faults.Add({.path = "/api/config/get_config", .delivery = Delivery::CutInTheMiddle});
  ReturnToTitle();
  GiveUpTheConnection();
  EXPECT_TRUE(BaseController::queueDatas().empty());  // no way back into the game
  TapTitle();
  SeeThatPlayerIsIn();
}

// The title asked once more before it began anew.
TEST_F(TitleTest, WhoeverGivesUpATableThatIsMissingIsAskedOnce) {
  Return();
  server.faults.Add({.path = "/api/mst/get_tips_mst_list", .delivery = Delivery::CutInTheMiddle});
  StartAtTitle();
  const MstVersionSummaryRecord tips{.mstTableId = static_cast<int>(Net::Http::Mst::MstTable::TipsMst)};
  Rdb::Instance().DeleteList<MstVersionSummaryRecord>(std::vector{tips});
  GiveUpTheConnection();
  TapTitle();
  SeeThatPlayerIsIn();
}

TEST_F(TitleTest, AnAccountThatHasMovedOnLeavesANewDevice) {
  // The refusal makes the device drop its account, so the next tap logs in a new player whose id
  // is not ann's.
  server.faults.Add({.path = "/partner/payment_initialized", .errorCode = 20});
  ReturnToTitle();
  TapTitle();
  SeePopup("LoginFailurePopup");
  Tap("okBtn");
  TapTitle();
  SeeThatPlayerIsIn();
  OnServer([](Player& ann) { EXPECT_NE(UserModelRepository::GetOwn()->userId, ann.account.userId); });
}

// Answers to the one before replaced what the tables held, or led into a battle.
TEST_F(TitleTest, NothingOfThePlayerBeforeReachesTheNextOne) {
  const std::string soundOfGuilds = DataFolders::Path(DataFolder::Files) + "/vuz/bgm_gvg_01.acb";
  Start();
  // Both answers take 25 seconds, so they are still on their way when the player changes.
  for (const char* path : {"/api/user/get_user_data", "*/initialize_stage"})
    server.faults.Add({.path = path, .delay = std::chrono::seconds(25)});
  const auto late = Net::Http::User::UserApi::GetUserData();
  QuestOutBattleControllerExtension::TransitionToQuestSceneAsCreateBattle(1, 0, false);
  // Lets both calls set out before the title is opened.
  Pass(1);
  Preferences::SetInt("OfTheFormerPlayer", 1);
  EXPECT_TRUE(std::filesystem::remove(soundOfGuilds));  // as if she had no guilds yet
  CommonUITools::GoToTitle();
  const int next = AddPlayer("bob");
  uuid = "bob";
  Return();
  TapTitle();
  SeeScreen("Mypage");
  EXPECT_TRUE(late->IsDone());
  EXPECT_FALSE(late->SharedPayload());
  // Longer than the 25 seconds, so a late answer would have had its effect by now.
  Pass(30);
  SeeScreen("Mypage");
  const auto users = Rdb::Instance().GetDataSync<Data::User::UserDataRecord>();
  ASSERT_EQ(users.size(), 1u);
  EXPECT_EQ(users[0].userId, next);
  EXPECT_FALSE(Preferences::Has("OfTheFormerPlayer"));
  EXPECT_TRUE(std::filesystem::exists(soundOfGuilds));
}

TEST_F(TitleTest, OnceTheStoryHasEndedForGoodATapSaysSo) {
  Preferences::SetInt("EndingClearFlag", 1);
  ReturnToTitle();
  TapTitle();
  SeePopup("CommonOKPopup");
}

TEST_F(TitleTest, OnceTheServiceHasEndedBoughtCrystalsCanBePaidBack) {
  // A copy of the server's settings with an end in the past, put in place before the title starts.
  Korvo::Deployment ended = server.Deployment();
  ended.serviceEndUtc = DateTime(2020, 1, 1);
  Korvo::Deployment::SetCurrent(ended);
  ReturnToTitle();
  TapTitle();
  SeePopup("ServiceEndPopup");
  Tap("okBtn");
  Tap("supportButton");
  Tap("refundRequestButton");
  EXPECT_FALSE(CanTap("cacheClearButton"));
  SeePopup("CommonOKPopup");  // this player has bought none
  // The tap on the title must stop before the login, so none of the game's own calls has been
  // made.
  EXPECT_TRUE(server.requests.All("/api/*").empty());

  Tap("okBtn");
  OnServer([](Player& player) { Standin::ChangeGems(player, {.charge = 120}, "bought"); });
  server.faults.Add({.path = "*/queryRefundBalance", .delivery = Delivery::CutInTheMiddle});
  Tap("refundRequestButton");
  SeePopup("CommonQuestionPopup");
  // The first query has used up its fault. This one delays the repeated query by 2 seconds, so a
  // second after OK the button has to be locked while the refund popup is still to come.
  server.faults.Add({.path = "*/queryRefundBalance", .delay = std::chrono::seconds(2)});
  TapAndGoOn("okBtn");
  Pass(1);
  EXPECT_FALSE(CanTap("refundRequestButton"));  // a second tap would open it twice
  SeePopup("RefundRequestPopup");
  SeeWords("120");
  Pass(1);
  Shot("refund");
  PressBack();
  SeePopup("SupportPagePopup");
}

TEST_F(TitleTest, ABannedPlayerReadsWhyAndStaysOnTheTitle) {
  OnServer([](Player& player) { player.account.isBanned = true; });
  ReturnToTitle();
  TapTitle();
  SeePopup("BanPopup");
  Pass(1);
  Shot("banned");
  // The ban still holds, so the player must remain here with the title usable rather than be let
  // in.
  Tap("okBtn");
  SeeScreen("Login");
  SeeThatPlayerCanGoOn();
}

}  // namespace Play
