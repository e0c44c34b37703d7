/*
 * Plays the option screen by tapping its rows through object paths, then checks both sides of each
 * setting: the client's state (volumes, frame rate, battle config) and the notification record on
 * the server. Changes are taken over when the screen is left, so the tests differ in how they
 * leave it: the back button, a pause or quit event, or a cleared cache. A server fault has to be
 * added before the call it should hit.
 */
#include <gmock/gmock.h>

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Time.h"
#include "engine/ui/Input.h"
#include "engine/ui/control/Toggle.h"
#include "game/config/battle/BattleConfig.h"
#include "game/data/option_setting/SoundConfigValues.h"
#include "game/net/config/ConfigApi.h"
#include "standin/player/Guides.h"
#include "tests/play/main_menu/MenuFixture.h"

namespace Play {
namespace {

using Settings = Net::Http::Config::GetPushNotificationConfigRes;

struct OptionWalk : MenuFixture {
  // Returns a copy taken at the time of the call, so a later tap doesn't show in it and has to be
  // read with another call.
  Settings OnTheServer() {
    Settings settings;
    OnServer([&](Player& ann) { settings = ann.One<Settings>(); });
    return settings;
  }
  void Leave() {
    Tap("backButton");
    SeeScreen("MainMenu");
  }
};

TEST_F(OptionWalk, ChangesSurviveARestart) {
  OnServer([](Player& ann) { Standin::SetMiniTutorialFlag(ann, MiniTutorialType::BgmChangeTutorial); });
  // These taps belong to a first run, so what the second StartAtMenu shows has to come from
  // storage or from the server, not from objects still in memory.
  EarlierRun([&] {
    StartAtMenu("optionButton");
    // A tap on a slider sets it to the place that was touched. The middle gives a volume of about
    // 0.5, which the label shows as 50.
    Tap("bgmSliderView/settingSlider");
    EXPECT_NEAR(SoundManager::Instance()->GetVolume(SoundType::Bgm), 0.5, 0.01);
    Tap("BgmParts/dropdown");
    Tap("options#1");
    Tap("energySettingView/settingToggleList#2");
    for (const char* row : {"questCameraZoomSetting", "autoSaleSetting", "overuseSetting", "onOffSlider"})
      Tap(std::string(row) + "/settingSlider");
    Tap("notificationSettingView/settingToggleList#3");
    SeeText("onOffSlider/handleOnText", "ON");
    Leave();
    EXPECT_EQ(Time::TargetFrameRate(), 60);
  });
  const Settings sent = OnTheServer();
  EXPECT_TRUE(sent.isNotification && sent.isCleaningNotification && sent.isGainPresentAutoSale);
  EXPECT_FALSE(sent.isStaminaNotification);

  StartAtMenu("optionButton");
  EXPECT_NEAR(SoundManager::Instance()->GetVolume(SoundType::Bgm), 0.5, 0.01);
  EXPECT_FALSE(Config::Battle::BattleConfig::QuestCameraZoom);
  SeeText("bgmSliderView/settingValueText", "50");
  SeeText("BgmParts/dropdown/label", "BGM2");
  EXPECT_TRUE(ObjectAt("energySettingView/settingToggleList#2")->GetComponent<Toggle>()->IsOn());
  // The same toggle is tapped a second time, so it turns off again, and leaving has to send that
  // too. The copy in `sent` still holds the first run's values.
  Tap("notificationSettingView/settingToggleList#3");
  SeeText("onOffSlider/handleOnText", "OFF");
  Leave();
  EXPECT_FALSE(OnTheServer().isNotification);
}

TEST_F(OptionWalk, AKnobAtTheEndOfItsTrackCanBeGripped) {
  StartAtMenu("optionButton");
  SeeText("seSliderView/settingValueText", "100");
  Drag("seSliderView/settingSlider/handle", {-100, 0});
  EXPECT_LT(SoundManager::Instance()->GetVolume(SoundType::Se), 0.9);
}

TEST_F(OptionWalk, WhoClosesTheGameHereKeepsVolumesAndSwitches) {
  StartAtMenu("optionButton");
  for (const char* row : {"bgmSliderView", "autoSaleSetting", "onOffSlider"}) Tap(std::string(row) + "/settingSlider");
  // No back button is tapped before this, so the pause alone has to bring the changes to the
  // server and into storage.
  Input::Handle(PauseEvent{true});
  Pass(1);
  EXPECT_TRUE(OnTheServer().isGainPresentAutoSale);
  EXPECT_FALSE(OnTheServer().isNotification);
  EXPECT_NEAR(VolumeConfigValue::GetVolumeConfigValue().bgmVolume, 0.5, 0.01);
  // After the return a second change is made, which shows that quitting stores as well and doesn't
  // rely on the earlier pause.
  Input::Handle(PauseEvent{false});
  Tap("seSliderView/settingSlider");
  Input::Handle(QuitEvent());
  EXPECT_NEAR(VolumeConfigValue::GetVolumeConfigValue().seVolume, 0.5, 0.01);
}

TEST_F(OptionWalk, AClearedCacheResetsTheNotificationsAndLeadsToATitleThatLogsIn) {
  // Set to true beforehand, as otherwise the false after clearing would prove nothing. The tapped
  // volume serves the same end: 0.5 has to go back to 1.
  OnServer([](Player& ann) { ann.One<Settings>().isCleaningNotification = true; });
  StartAtMenu("optionButton");
  Tap("bgmSliderView/settingSlider");
  for (const char* button : {"cacheClearButton", "clearButton", "returnButton"}) Tap(button);
  SeeScreen("Login");
  EXPECT_FALSE(OnTheServer().isCleaningNotification);
  EXPECT_EQ(VolumeConfigValue::GetVolumeConfigValue().bgmVolume, 1);
  patience = 120;
  Tap("topStartParts");
  SeeScreen("Mypage");
}

TEST_F(OptionWalk, ARefusedUpdateIsToldAndTheMoveGoesOn) {
  StartAtMenu("optionButton");
  // Added once the screen is open, so that it meets the update sent on going back.
  server.faults.Add({.path = "/api/user_config/update_user_config", .errorCode = 10'001});
  PressBack();
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeScreen("MainMenu");
}

TEST_F(OptionWalk, TheSpendingWarningIsOnWhereItIsStored) {
  // The answer comes after three seconds, later than the tap. Passing four seconds lets it arrive,
  // and it may not undo what the player chose meanwhile.
  server.faults.Add({.path = "/partner/queryPurchaseAlertSetting", .delay = std::chrono::seconds(3)});
  StartAtMenu("optionButton");
  Tap("overuseSetting/settingSlider");
  Pass(4);
  SeeText("overuseSetting/handleOnText", "ON");
  // This update fails, so the slider has to stay at the stored state, ON, although it was tapped.
  server.faults.Add({.path = "/partner/updatePurchaseAlertSetting", .httpStatus = 503});
  Tap("overuseSetting/settingSlider");
  SeeText("overuseSetting/handleOnText", "ON");
}

TEST_F(OptionWalk, AFailedCallLeavesAScreenThatWorks) {
  FailEachCall(
      [&] {
        Start("Option");
        PressBack();
        SeeScreen("MainMenu");
      },
      "/api/user_config/*");
}

}  // namespace
}  // namespace Play
