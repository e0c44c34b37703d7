/*
 * Passes notifications to the device as JSON, one batch at a time, and cancels them by id or all
 * together. OnCreate sets the device's limit from the bound configuration, which is 64 unless that
 * overrides it.
 */
#include "framework/local_notification/LocalNotificationManager.h"

#include "engine/data/RecordJson.h"
#include "engine/device/DeviceNotifications.h"
#include "framework/common/DefaultContainer.h"

namespace Korvo::LocalNotification {

void LocalNotificationManager::OnCreate() {
  SceneSingleton::OnCreate();
  DeviceNotifications::SetLimit(DefaultContainer::Resolve<ILocalNotificationConfig>()->GetNotificationUpperLimit());
}

// Taken by value, so the blanks filled in below don't reach the caller's data.
void LocalNotificationManager::SetLocalNotification(LocalNotificationData localNotificationData) {
  for (auto& info : localNotificationData.localNotifications)
    for (std::string* text : {&info.title, &info.body})
      if (text->empty()) *text = " ";  // a device shows nothing for an empty one
  DeviceNotifications::Plan(ToJson(localNotificationData).Write());
}

void LocalNotificationManager::RemoveLocalNotification(const std::string& notificationId) {
  DeviceNotifications::Cancel(notificationId);
}

void LocalNotificationManager::RemoveAllLocalNotifications() { DeviceNotifications::CancelAll(); }

}  // namespace Korvo::LocalNotification
