/*
 * Connects a row of toggles and a master switch to the flags of one settings record. Initialize
 * shows the record and keeps it, and from then on each change of a toggle is written straight into
 * it through the kinds table. The master state stays in isNotificationOn until
 * SetCurrentPushNotificationSwitch copies it into the record.
 */
#include "game/view/option/NotificationSettingView.h"

#include <algorithm>

namespace Varek::View::Option {

namespace {

using Settings = NotificationSettingView::Settings;

// By PushNotification.
constexpr struct {
  // A pointer to the member that holds this kind's flag. The row's position must equal the enum
  // value and the toggle's index: Stamina is 4, and kinds[4] names isStaminaNotification.
  bool Settings::* isOn;
  bool byDefault;
} kinds[] = {{&Settings::isGvgNotification, true},
             {&Settings::isEventNotification, true},
             {&Settings::isGuerrillaNotification, false},
             {&Settings::isCleaningNotification, false},
             {&Settings::isStaminaNotification, true},
             {&Settings::isNightmareSearchNotification, true},
             {&Settings::isRoyalUserServiceNotification, true},
             {&Settings::isGroupChatNotification, false},
             {&Settings::isGuildChatNotification, false},
             {&Settings::isDirectChatNotification, true},
             {&Settings::isGuildInvitation, true},
             {&Settings::isLockQuestOpen, false}};

}  // namespace

void NotificationSettingView::OnCreate() {
  for (size_t i = 0; i < settingToggleList.size(); i++)
    settingToggleList[i]->onValueChanged.Add([this, i](bool isOn) {
      // The flag is written first, then the master follows the toggles: turning off the last one
      // turns it off, and turning one on brings it back.
      SetOnePushNotification(static_cast<PushNotification>(i), isOn);
      SetOnOffSliderSettingView(CheckAllNotificationSetting());
    });
}

void NotificationSettingView::Initialize(Ptr<Settings> record) {
  // Comes before the loop, which reads isNotificationOn. With the master off, the toggles all show
  // off, while the flags in the record keep their values.
  SetOnOffSliderSettingView(record->isNotification);
  for (size_t i = 0; i < std::size(kinds); i++)
    settingToggleList.at(i)->SetOnSilently(isNotificationOn && (*record).*kinds[i].isOn);
  // Moved last, as the loop still reads through record.
  currentGetPushNotificationConfigRes = std::move(record);
}

void NotificationSettingView::SetNotificationSettingAllView(bool isOn) {
  for (size_t i = 0; i < settingToggleList.size(); i++) {
    // A silent change doesn't run the handler from OnCreate, so the flag is written by hand in the
    // next step.
    settingToggleList[i]->SetOnSilently(isOn);
    SetOnePushNotification(static_cast<PushNotification>(i), isOn);
  }
  SetOnOffSliderSettingView(isOn);
}

void NotificationSettingView::SetOnePushNotification(PushNotification kind, bool isOn) {
  const auto index = static_cast<size_t>(kind);
  // Does nothing before Initialize has given a record, or for a kind beyond the table.
  if (currentGetPushNotificationConfigRes && index < std::size(kinds))
    (*currentGetPushNotificationConfigRes).*kinds[index].isOn = isOn;
}

void NotificationSettingView::SetOnOffSliderSettingView(bool isOn) {
  isNotificationOn = isOn;
  onOffSlider->UpdateSliderSettingView(isOn);
}

bool NotificationSettingView::CheckAllNotificationSetting() const {
  return std::ranges::any_of(settingToggleList, [](const auto& toggle) { return toggle->IsOn(); });
}

void NotificationSettingView::SetCurrentPushNotificationConfigResToDefault() {
  // Needs a record from Initialize. Only the record changes here; the toggles show the defaults
  // after Initialize is called with it again.
  Settings& record = *currentGetPushNotificationConfigRes;
  for (const auto& kind : kinds) record.*kind.isOn = kind.byDefault;
  record.isNotification = record.isSubmitChatHighRarityCardGain = record.isAutoCardProtect = true;
}

}  // namespace Varek::View::Option
