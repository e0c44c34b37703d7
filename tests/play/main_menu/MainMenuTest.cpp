/*
 * Walks from the home screen into the main menu and what lies behind it: the help, a window that
 * changes its shape, and the deletion of an account. MenuFixture leads to an entry, and the tests
 * then go on by taps and the back key. The deletion compares the server's records and the device's
 * stored values from before and after, to tell what belongs to the player from what belongs to the
 * device.
 */
#include <gmock/gmock.h>

#include "engine/device/DeviceNotifications.h"
#include "engine/render/device/RenderDevice.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "game/data/my_page/MyPageValues.h"
#include "game/data/option_setting/SoundConfigValues.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/model/user/UserModel.h"
#include "standin/player/Notifications.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/Sight.h"
#include "tests/play/main_menu/MenuFixture.h"

namespace Play {
namespace {

using Data::MyPage::MyPageCharacterValue;

struct MainMenuWalk : MenuFixture {};

TEST_F(MainMenuWalk, TheHelpIsReadAndLeftByTheBackKey) {
  StartAtMenu("helpButton");
  EXPECT_EQ(CountRows("helpList/content"), 6);
  SeeText("helpList/content#5", "Account");
  Tap("helpList/content#0");
  SeeText("pageTitle", "Quests");
  Tap("helpList/content#1");
  SeeWords("Every quest costs AP.");
  // This press closes the popup alone; each one after it goes back by one page.
  PressBack();
  SeeNoPopup();
  for (const char* screen : {"Help", "MainMenu", "Mypage"}) {
    PressBack();
    SeeScreen(screen);
  }
}

// Or a device is unfolded, or shares its screen with another program.
TEST_F(MainMenuWalk, HeaderAndPageKeepInLineWhenAWindowChangesItsShape) {
  Start("MainMenu");
  const auto seeInLine = [this] {
    // Both are measured against the page between them, so if both match it they are in line with
    // each other as well.
    for (const char* layer : {"headerCenterParts", "footerParts"})
      EXPECT_EQ(Sight::MiddleOf(*ObjectAt(layer)), Sight::MiddleOf(*ObjectAt("pageParts"))) << layer;
  };
  // Taller first and then lower. Each shape is checked on the menu that was open during the change
  // and on the help that is opened after it.
  for (const int height : {1624, 1334}) {
    SCOPED_TRACE(height);
    RenderDevice::Current().Resize(750, height);
    Pass(0.3);
    seeInLine();
    Tap("helpButton");
    SeeScreen("Help");
    seeInLine();
    Shot("help");
    Tap("backButton");
    SeeScreen("MainMenu");
  }
}

TEST_F(MainMenuWalk, AnAccountIsDeletedAfterTwoQuestionsAndANewPlayerLogsIn) {
  // An odd sum that a new player won't have, which marks the former one.
  OnServer([](Player& ann) { Standin::UserDataOf(ann).money = 4711; });
  StartAtMenu("userDeleteButton");
  StoredValueBase::SetValue(MyPageCharacterValue{.mypageCharacterMstId = 3});
  StoredValueBase::SetValue(VolumeConfigValue{.bgmVolume = 0.5});
  LocalPushManager::Instance().AddLocalNotification(LocalNotificationId::NightmareSearchFinishNotificationId1,
                                                    DateTime::Now().AddDays(1));
  EXPECT_FALSE(DeviceNotifications::Planned().empty());
  // A copy, since the id itself is replaced when the new player logs in.
  const auto formerId = Korvo::BriscUserInfo::userId;
  Tap("okBtn");
  SeeWords("can't be restored");
  // A no to the second question must leave everything as it was; the next round says yes to both.
  Tap("cancelBtn");
  OnServer([](Player& ann) { EXPECT_EQ(Standin::UserDataOf(ann).money, 4711); });
  for (const char* button : {"userDeleteButton", "okBtn", "okBtn"}) Tap(button);
  SeeWords("Your account has been deleted.");
  EXPECT_TRUE(DeviceNotifications::Planned().empty());
  Tap("okBtn");
  Tap("topStartParts");
  SeeScreen("Mypage");
  EXPECT_NE(Korvo::BriscUserInfo::userId, formerId);
  EXPECT_NE(UserModelRepository::GetOwn()->money, 4711);
  server.Run([](World& world) {
    EXPECT_THAT(world.Find(Korvo::BriscUserInfo::userId)->One<Standin::NotificationTarget>().tags,
                testing::ElementsAre("isEventNotification"));
  });
  // The chosen character went with the account, so the default is back.
  EXPECT_EQ(StoredValueBase::GetValue<MyPageCharacterValue>().mypageCharacterMstId, 0);
  EXPECT_EQ(VolumeConfigValue::GetVolumeConfigValue().bgmVolume, 0.5);  // which is the device's
}

}  // namespace
}  // namespace Play
