/*
 * Keeps planned reminders in a list sorted by time, mirrors it in one JSON file and raises those
 * that fall due. The file is read at the first use of the list; planning, cancelling and raising
 * change the list in memory and then write the whole file again. Once Watch has been called, each
 * frame's update looks only at the front, so the order by time must hold.
 */
#include "engine/device/DeviceNotifications.h"

#include <algorithm>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/data/RecordJson.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"

namespace Engine {
namespace {

using Notification = DeviceNotifications::Notification;

struct NotificationFile {
  std::vector<Notification> localNotifications;
  RECORD(NotificationFile, localNotifications)
};

size_t limit = 64;

std::vector<Notification> Read(std::string_view text) {
  NotificationFile file;
  std::string error;
  const auto json = Json::Parse(text, &error);
  if (json && FromJson(*json, file, error)) return std::move(file.localNotifications);
  Log::Error("Notifications can't be read: {}", error);
  return {};
}

std::vector<Notification>& All() {
  static auto& all = *new std::vector(Read(ReadFile(DataFolders::NotificationsFile()).value_or("{}")));
  return all;
}

void Save() { WriteFile(DataFolders::NotificationsFile(), ToJson(NotificationFile{All()}).Write()); }

bool Drop(std::string_view id) {
  return std::erase_if(All(), [&](const Notification& each) { return each.id == id; }) > 0;
}

void RaiseDue() {
  // The entry leaves the list and the file before its listeners run, so a listener may plan or
  // cancel, and a crash in one doesn't raise it again at the next start.
  while (!All().empty() && All().front().time <= DateTime::UtcNow().ToUnixSeconds()) {
    const Notification due = std::move(All().front());
    All().erase(All().begin());
    Save();
    DeviceNotifications::Raise(due);
  }
}

}  // namespace

void DeviceNotifications::Watch() {
  static bool isWatching = false;
  if (!std::exchange(isWatching, true)) Frame::On(FramePhase::Update, RaiseDue);
}

Event<const Notification&>& DeviceNotifications::OnRaised() {
  static auto& event = *new Event<const Notification&>;
  return event;
}

void DeviceNotifications::Raise(const Notification& notification) {
  fmt::print("[{}] {}\n", notification.title, notification.body);
  OnRaised()(notification);
}

// A negative number would turn into a huge size_t. A lower limit cuts nothing until the next Plan.
void DeviceNotifications::SetLimit(int value) { limit = std::max(value, 0); }

void DeviceNotifications::Plan(std::string_view json) {
  for (Notification& notification : Read(json)) {
    Drop(notification.id);
    if (notification.time < DateTime::UtcNow().ToUnixSeconds()) continue;
    // Equal times keep the order they were planned in: into 10, 20, 20 a new 20 goes last.
    const auto place = std::ranges::upper_bound(All(), notification.time, {}, &Notification::time);
    All().insert(place, std::move(notification));
  }
  // The list is sorted, so the cut takes the latest: of 70 with a limit of 64, the last 6 go.
  if (All().size() > limit) All().resize(limit);
  Save();
}

void DeviceNotifications::Cancel(std::string_view id) {
  if (Drop(id)) Save();
}

void DeviceNotifications::CancelAll() {
  if (!std::exchange(All(), {}).empty()) Save();
}

const std::vector<Notification>& DeviceNotifications::Planned() { return All(); }

}  // namespace Engine
