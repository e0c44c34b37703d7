#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Text.h"
#include "game/controller/common/BaseController.h"
#include "game/data/mst_version_summary/MstVersionSummaryRecord.h"
#include "game/model/user/UserModel.h"
#include "game/view/common/PopupView.h"
#include "game/view/common_canvas/EventMaskCanvas.h"
#include "partner/Identity.h"
#include "standin/PlayerRecords.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using Data::MstVersionSummary::MstVersionSummaryRecord;
using HolvetGameLib::Identity;
using Model::User::GameStatusType;

// The program's start, and what the player touches.
class TitleTest : public StandinFixture {
 protected:
  TitleTest() {
    Stage::Open();
    SceneManager::Load("Login", LoadMode::Replace);
  }

  // Makes this device that of somebody who has played before.
  void Return(GameStatusType status = GameStatusType::introductionTutorialCleared) {
    Preferences::SetInt("CountryCode", 840);
    Preferences::SetInt("AccessServerType", 1);
    Identity::Keep({.uuid = "ann", .signingKey = "key of ann", .device = Device::Identifier()});
    server.Run([=](World& world) {
      Player& ann = world.FindOrAdd("ann");
      ann.account.signingKey = "key of ann";
      UserDataOf(ann).gameStatus = static_cast<int>(status);
    });
  }

  static bool CanTap(const char* name) {
    return StepUntil([&] { return Input::PlaceOf(name).has_value(); });
  }
  static void Tap(const char* name) {
    ASSERT_TRUE(CanTap(name)) << name;
    Frame::Step(0.1);
    Input::Tap(name);
  }
  // Each try begins on a title of its own.
  void TapTitle() {
    ASSERT_TRUE(StepUntil([&] { return BaseController::Instance() && !(BaseController::Instance() == title); }));
    Tap("topStartParts");
    title = BaseController::Instance();
  }
  static void ChooseCountry() {
    Tap("selectCountryButton");
    Tap("country840");
    Tap("OkButton");
    Tap("selectFinishButton");
  }

  static std::string OpenPopup() {
    const auto popup = BaseController::Instance()->GetCurrentPopupView();
    return popup ? popup->GetObject().Name() : "";
  }
  static bool IsOpen(const char* popup) {
    return StepUntil([&] { return OpenPopup() == popup; });
  }
  static bool IsIn() {
    return StepUntil([] {
      const auto text = SceneObject::Find("logText");
      return text && !text->GetComponent<Text>()->GetText().empty();
    });
  }

  void ExpectAllTables() {
    server.Run([](World& world) {
      EXPECT_EQ(Rdb::Instance().GetCountSync<MstVersionSummaryRecord>(), world.Master().Tables().size());
    });
  }

  Ref<BaseController> title;  // that was tapped last
};

TEST_F(TitleTest, ANewPlayerChoosesACountryAndAgreesToTheTerms) {
  ChooseCountry();
  TapTitle();
  Tap("agreeButton");
  ASSERT_TRUE(IsIn());
  EXPECT_EQ(Preferences::GetInt("CountryCode"), 840);
  EXPECT_EQ(UserModelRepository::GetOwn()->playerId, Preferences::GetInt("PlayerId"));
  ExpectAllTables();
}

TEST_F(TitleTest, ASlowServerDoesNotMakeTheTitleAskForTheCountryAgain) {
  Return();
  server.faults.Add({.path = "/prelogin/*", .httpStatus = 404, .delay = std::chrono::seconds(1)});
  EXPECT_TRUE(StepUntil([] {
    EXPECT_FALSE(Input::PlaceOf("selectCountryButton"));
    return Input::PlaceOf("topStartParts").has_value();
  }));
}

TEST_F(TitleTest, WhoeverRefusesTheTermsIsAskedAgain) {
  Return(GameStatusType::introductionTutorialIsNotStart);
  TapTitle();
  Tap("refuseButton");
  TapTitle();
  server.faults.Add({.path = "/api/tutorial/agree_legal_document", .errorCode = 10'001});
  Tap("agreeButton");
  ASSERT_TRUE(IsOpen("CommonOKPopup(Clone)"));
  Tap("okBtn");
  TapTitle();
  Tap("agreeButton");
  EXPECT_TRUE(IsIn());
}

TEST_F(TitleTest, AReturningPlayerIsAskedOnlyAboutChangedTerms) {
  Return();
  server.Run([](World& world) { world.shared.One<LegalDocuments>().version++; });
  TapTitle();
  Tap("reagreeButton");
  ASSERT_TRUE(IsIn());
  EXPECT_TRUE(server.requests.All("/api/tutorial/get_next_tutorial_mst_id").empty());

  SceneManager::Load("Login", LoadMode::Replace);
  server.requests.Clear();
  TapTitle();
  ASSERT_TRUE(IsIn());
  EXPECT_EQ(OpenPopup(), "");
  EXPECT_TRUE(server.requests.All("/api/mst/get_*").empty());
}

TEST_F(TitleTest, WhateverFailsIsToldAndTheNextTapWorks) {
  constexpr const char *notice = "CommonOKPopup(Clone)", *failure = "LoginFailurePopup(Clone)",
                       *question = "CommonQuestionPopup(Clone)";
  struct Case {
    Fault fault;
    const char* popup;
  };
  const Case cases[] = {
      {{.path = "/partner/payment_initialized", .errorCode = 14}, "BanPopup(Clone)"},
      {{.path = "/partner/payment_initialized", .errorCode = 99}, failure},
      {{.path = "/api/login", .errorCode = 2001}, "MaintenancePopup(Clone)"},
      {{.path = "/api/user/get_user_data", .errorCode = 10'001}, notice},
      {{.path = "/api/config/get_config", .errorCode = 1004}, notice},  // which only says that the server is busy
      {{.path = "/api/config/get_config", .httpStatus = 401}, notice},
      {{.path = "/api/config/get_config", .httpStatus = 404}, failure},
      {{.path = "/api/mst/check_mst_version", .httpStatus = 500}, question},
      {{.path = "/api/mst/get_tips_mst_list", .delivery = HttpAnswer::Delivery::CutInTheMiddle}, question},
      {{.path = "/api/mst/get_tips_mst_list", .errorCode = 10'001}, question},
  };
  for (const auto& [fault, popup] : cases) {
    SCOPED_TRACE(testing::Message() << fault.path << " " << fault.errorCode << " " << fault.httpStatus);
    Return();
    if (popup == question) Rdb::Instance().DeleteAllLocalDBFile();  // a new device, which needs the tables
    SceneManager::Load("Login", LoadMode::Replace);
    server.faults.Add(fault);
    TapTitle();
    ASSERT_TRUE(IsOpen(popup)) << OpenPopup();
    Tap("okBtn");
    if (popup != question) TapTitle();
    ASSERT_TRUE(IsIn());
    ExpectAllTables();
  }
}

TEST_F(TitleTest, WhoeverGivesUpALostConnectionIsBackOnTheTitleAtOnce) {
  Return();
  server.faults.Add({.path = "/api/config/get_config", .delivery = HttpAnswer::Delivery::CutInTheMiddle});
  TapTitle();
  ASSERT_TRUE(IsOpen("CommonQuestionPopup(Clone)"));
  Tap("cancelBtn");
  ASSERT_TRUE(StepUntil([] { return OpenPopup().empty(); }));
  EXPECT_TRUE(StepUntil([&] {
    EXPECT_EQ(OpenPopup(), "");
    return !(BaseController::Instance() == title);
  }));
  EXPECT_TRUE(BaseController::queueDatas().empty());  // no way back into the game
  TapTitle();
  EXPECT_TRUE(IsIn());
}

TEST_F(TitleTest, AnAccountThatHasMovedOnLeavesANewDevice) {
  Return();
  server.faults.Add({.path = "/partner/payment_initialized", .errorCode = 20});
  TapTitle();
  ASSERT_TRUE(IsOpen("LoginFailurePopup(Clone)"));
  Tap("okBtn");
  TapTitle();
  EXPECT_TRUE(IsOpen("TermsPopup(Clone)"));
}

TEST_F(TitleTest, OnceTheStoryHasEndedForGoodATapSaysSo) {
  Return();
  Preferences::SetInt("EndingClearFlag", 1);
  TapTitle();
  EXPECT_TRUE(IsOpen("CommonOKPopup(Clone)"));
}

TEST_F(TitleTest, OnceTheServiceHasEndedBoughtCrystalsCanBePaidBack) {
  Return();
  Korvo::Deployment ended = server.Deployment();
  ended.serviceEndUtc = DateTime(2020, 1, 1);
  Korvo::Deployment::SetCurrent(ended);
  TapTitle();
  ASSERT_TRUE(IsOpen("ServiceEndPopup(Clone)"));
  Tap("okBtn");
  Tap("supportButton");
  Tap("refundRequestButton");
  EXPECT_FALSE(Input::PlaceOf("cacheClearButton"));
  EXPECT_TRUE(IsOpen("CommonOKPopup(Clone)"));  // this player has bought none
  EXPECT_TRUE(server.requests.All("/api/*").empty());
}

}  // namespace Standin
