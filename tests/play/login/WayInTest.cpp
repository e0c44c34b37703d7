#include "game/controller/login/UserSettingsSequence.h"
#include "game/net/config/ConfigApi.h"
#include "game/util/PlayerPrefUtil.h"
#include "game/view/common_canvas/EventMaskCanvas.h"
#include "game/view/life_time/LifeTimeView.h"
#include "standin/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using namespace Net::Http::Config;

// From the tap on the title to the home screen.
class WayInTest : public PlayFixture {
 protected:
  WayInTest() { frameLength = 0.1; }

  void TapTitle() {
    StartAtTitle();
    TapAndGoOn("topStartParts");
  }
  void SeeHomeWithoutCounter() {
    WaitUntil("the home screen is there", [] {
      EXPECT_FALSE(IsShown("lifeTimeView"));
      return CurrentScreen() == "Mypage";
    });
  }
};

TEST_F(WayInTest, TheCounterComesOnceADay) {
  Return();
  EarlierRun([&] {
    TapTitle();
    See("lifeTimeView");
    Pass(2.5);
    EXPECT_FALSE(EventMaskCanvas::Instance()->IsLoading());
    Shot("settled");
    std::string digits;
    for (int i = 0; i < 7; i++) digits += TextOf("lifeTimeNumerics#" + std::to_string(i));
    EXPECT_EQ(digits, "0220449");
    SeeScreen("Mypage");
  });
  EarlierRun([&] {
    TapTitle();
    SeeHomeWithoutCounter();
    MoveClock(TimeSpan::FromDays(1));
  });
  TapTitle();
  See("lifeTimeView");
}

TEST_F(WayInTest, WhicheverStepFailsTheNextTapLeadsHome) {
  Return();
  Util::PlayerPrefUtil::SetLifeTimeDate(DateTime::Now());
  for (const char* path : {"/api/life_time/*", "/api/tutorial/get_user_mini_tutorial_data", "/api/guild/guild_data",
                           "/partner/queryBalance", "/api/penalty/*", "/api/user_config/get_user_config",
                           "/api/config/get_client_resource_management_config"}) {
    SCOPED_TRACE(path);
    EarlierRun([&] {
      server.faults.Add({.path = path, .errorCode = 10'001});
      TapTitle();
      SeePopup("CommonOKPopup");
      Tap("okBtn");
      TapAndGoOn("topStartParts");
      SeeHomeWithoutCounter();
    });
  }
}

TEST_F(WayInTest, ANewDeviceAsksBeforeALargeDownloadAndThenComesHome) {
  patience = 120;
  server.Run([](World& world) {
    auto& settings = world.config.One<GetClientResourceManagementConfigRes>().clientResourceManagementConfig;
    settings->attentionResourceDownload.lowerLimitSize = 0;
  });
  StartAtTitle();
  for (const char* step : {"selectCountryButton", "country840", "OkButton", "selectFinishButton", "topStartParts"})
    Tap(step);
  SeeWords("will be downloaded");
  Tap("cancelBtn");
  Tap("topStartParts");
  SeePopup("CommonQuestionPopup");
  EXPECT_TRUE(server.requests.All("/resource-files/*").empty());

  TapAndGoOn("okBtn");
  See("characterImage");  // of a hint
  See("lifeTimeView");
  SeePopup("CommonWebViewPopupParts");
  Tap("closeButton");
  See("questButton");
  std::set<std::string> fetched;
  for (const auto& file : server.requests.All("/resource-files/*")) EXPECT_TRUE(fetched.insert(file.path).second);
  EXPECT_FALSE(fetched.empty());
}

TEST_F(WayInTest, APlayerInTheFirstRunSeesNoCounter) {
  Return();
  OnServer([](Player& ann) { Standin::UserDataOf(ann).gameStatus = 0; });
  TapTitle();
  Tap("agreeButton");
  SeeHomeWithoutCounter();
  SeeThatPlayerCanGoOn();
}

TEST(LifeTime, TheCounterHasTenDigitsWhateverTheServerSays) {
  for (const auto& [text, digits] : {std::pair{"123", "0000000123"},
                                     {"12345678901", "1234567890"},
                                     {"18446744073709551616", "0000000000"},
                                     {"-5", "0000000000"},
                                     {"12x", "0000000000"},
                                     {"", "0000000000"}})
    EXPECT_EQ(View::LifeTime::LifeTimeView::SetDauMeterNumerics(text), digits);
}

TEST(WorldChatRoom, RecommendationsCountOnlyWhenTheyNameEveryRoom) {
  const auto drawn = [](const WorldChatConfigValue& chat) {
    std::set<int> rooms;
    for (int i = 0; i < 200; i++) rooms.insert(Controller::Login::UserSettingsSequence::DrawWorldChatRoom(chat));
    return rooms;
  };
  const std::vector<WorldChatRoomList> rooms{{.flag = 0}, {.flag = 1}, {.flag = 1}};
  EXPECT_EQ(drawn({3, rooms}), (std::set{1, 2}));
  EXPECT_EQ(drawn({4, rooms}), (std::set{0, 1, 2, 3}));
}

}  // namespace Play
