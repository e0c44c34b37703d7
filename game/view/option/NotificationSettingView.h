#pragma once
#include "engine/ui/control/Toggle.h"
#include "game/net/config/ConfigApi.h"
#include "game/view/option/SettingControls.h"

namespace Varek::View::Option {

// A toggle for each kind of notification, and a master switch that is on as long as any of them is.
class NotificationSettingView : public Component {
 public:
  using Settings = Net::Http::Config::GetPushNotificationConfigRes;
  // In the order of the toggles.
  enum class PushNotification {
    Gvg,
    Event,
    Guerrilla,
    Cleaning,
    Stamina,
    NightmareSearch,
    RoyalUserService,
    GroupChat,
    GuildChat,
    DirectChat,
    GuildInvitation,
    LockQuestOpen
  };

  // The view writes the player's changes into the record.
  void Initialize(Ptr<Settings> record);
  const Ptr<Settings>& GetPushNotificationConfigRes() const { return currentGetPushNotificationConfigRes; }

  void SetNotificationSettingAllView(bool isOn);
  void SetOnePushNotification(PushNotification kind, bool isOn);
  void SetOnOffSliderSettingView(bool isOn);
  bool CheckAllNotificationSetting() const;  // whether any kind is on
  void SetCurrentPushNotificationSwitch() { currentGetPushNotificationConfigRes->isNotification = isNotificationOn; }
  void SetCurrentPushNotificationConfigResToDefault();

 protected:
  void OnCreate() override;

 private:
  WIRED(CommonSettingOnOffSlider, onOffSlider);
  WIRED_LIST(Toggle, settingToggleList, 12);
  bool isNotificationOn{};
  Ptr<Settings> currentGetPushNotificationConfigRes;
};

}  // namespace Varek::View::Option
