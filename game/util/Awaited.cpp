/*
 * Lets a routine co_await work that reports its end through callbacks, and wait for groups of
 * tasks up to a limit. For callbacks, the caller and the waiting routine share one slot, which the
 * routine looks at frame by frame. Waits for tasks only watch: a task that outlasts its limit is
 * left running.
 */
#include "game/util/Awaited.h"

#include "common/asset_bundles/AssetBundleDownload.h"
#include "common/asset_bundles/AssetBundleManager.h"
#include "engine/core/Time.h"
#include "game/config/AppConfig.h"

namespace Varek::Util {

namespace {

// Each callback shares ownership of the slot, so one that comes after the waiting routine has gone
// still writes to live memory.
template <class T>
class Outcome {
 public:
  OnEnd Is(T value) const {
    return [held = held, value] { *held = value; };
  }
  // A callback that came at once ends this without waiting for a frame.
  RoutineOf<T> Wait() const {
    while (!*held) co_await NextFrame();
    co_return **held;
  }

 private:
  std::shared_ptr<std::optional<T>> held = std::make_shared<std::optional<T>>();
};

}  // namespace

Routine Finishes(std::function<void(OnEnd)> start) {
  co_await Succeeds([&](OnEnd onEnd, OnEnd) { start(std::move(onEnd)); });
}

RoutineOf<bool> Succeeds(std::function<void(OnEnd, OnEnd)> start) {
  const Outcome<bool> outcome;
  start(outcome.Is(true), outcome.Is(false));
  co_return co_await outcome.Wait();
}

Routine AtMost(double seconds, std::vector<TaskHandle> tasks) {
  const double latest = Time::UnscaledNow() + seconds;
  co_await Until([&] { return std::ranges::none_of(tasks, &TaskHandle::IsRunning) || Time::UnscaledNow() >= latest; });
}

Routine InTime(std::vector<TaskHandle> tasks) {
  co_await Until(
      [&] { return std::ranges::none_of(tasks, &TaskHandle::IsRunning) || AssetBundleManager::IsPatienceOver(); });
}

Routine WhileHostSpeaks(std::vector<TaskHandle> tasks, double leastSeconds) {
  // Without this first wait, silence from before the call could end the second one at once.
  co_await AtMost(leastSeconds, tasks);
  co_await Until(
      [&] { return std::ranges::none_of(tasks, &TaskHandle::IsRunning) || AssetBundleDownload::IsHostSilent(); });
}

RoutineOf<NotificationPermission> AskNotificationPermission() {
  using enum NotificationPermission;
  const Outcome<NotificationPermission> outcome;
  Config::AppConfig::CheckPushNotificationStatus(outcome.Is(Permitted), outcome.Is(NotChecked), outcome.Is(Denied));
  co_return co_await outcome.Wait();
}

}  // namespace Varek::Util
