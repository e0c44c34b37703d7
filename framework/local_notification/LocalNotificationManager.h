#pragma once
#include "engine/data/Record.h"
#include "framework/common/SceneSingleton.h"

namespace Korvo::LocalNotification {

struct LocalNotificationInfo {
  std::string id;  // a later one of the same id takes its place
  std::string title, body, sound, action, s_icon, l_icon;
  int64_t time{};  // Unix seconds
  std::optional<std::string> repeat;
  int64_t start{}, end{};

  RECORD(LocalNotificationInfo, id, title, body, sound, action, s_icon, l_icon, time, repeat, start, end)
};

struct LocalNotificationData {
  std::vector<LocalNotificationInfo> localNotifications;
  RECORD(LocalNotificationData, localNotifications)
};

// Bound in the container.
class ILocalNotificationConfig {
 public:
  virtual ~ILocalNotificationConfig() = default;
  virtual int GetNotificationUpperLimit() const { return 64; }
};

// Hands notifications to the device, which raises them at their time. Nothing is heard of them afterwards.
class LocalNotificationManager : public SceneSingleton<LocalNotificationManager> {
 public:
  void SetLocalNotification(LocalNotificationData localNotificationData);
  void RemoveLocalNotification(const std::string& notificationId);
  void RemoveAllLocalNotifications();

 protected:
  void OnCreate() override;
};

}  // namespace Korvo::LocalNotification
