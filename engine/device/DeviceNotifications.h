#pragma once
#include "engine/core/Callback.h"
#include "engine/data/Record.h"

namespace Engine {

// Reminders that the device raises by itself. They lie in a file beside the data folders, which no wipe touches; what
// falls due while the program doesn't run is raised when it runs again. Main thread only.
class DeviceNotifications {
 public:
  struct Notification {
    std::string id, title, body;
    int64_t time{};  // Unix seconds

    RECORD(DeviceNotifications::Notification, id, title, body, time)
  };

  // From now on each frame raises what is due: as a line on the terminal, and to those who listen.
  static void Watch();
  static Event<const Notification&>& OnRaised();
  static void Raise(const Notification& notification);  // at once

  // Of more than so many, those that are due first stay.
  static void SetLimit(int limit);
  // {"localNotifications": [{"id": …, "title": …, "body": …, "time": …}]}. Each takes the place of the one of its id;
  // one whose time is over only takes that away.
  static void Plan(std::string_view json);
  static void Cancel(std::string_view id);
  static void CancelAll();

  static const std::vector<Notification>& Planned();  // the earliest first
};

}  // namespace Engine
