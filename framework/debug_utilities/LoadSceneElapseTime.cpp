/*
 * Times a scene load by watching frame lengths in a coroutine. Start fixes the limits and launches
 * Measure, which waits for an unbroken run of short frames and then reports to a copy of the
 * listeners. The listeners sit behind a mutex, since they may be added and removed on any thread.
 */
#include "framework/debug_utilities/LoadSceneElapseTime.h"

#include <mutex>

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "framework/common/KorvoCoroutine.h"

namespace Korvo {
namespace {

using Listeners = Event<const std::string&, int>;

struct SharedListeners {
  std::mutex mutex;
  Listeners event;
};

SharedListeners& All() {
  static SharedListeners& listeners = *new SharedListeners;
  return listeners;
}

// Copies the listeners, so that they are called without the lock and may add or remove listeners
// themselves.
Listeners Snapshot() {
  const std::lock_guard lock(All().mutex);
  return All().event;
}

// Drops the fraction. At 60 frames a second the limit is 1000 / 60 = 16, and a frame of 16.7 ms
// still passes as 16.
int ToMilliseconds(double seconds) { return static_cast<int>(seconds * 1000); }

// The scene counts as loaded with the first frame of the first run of short ones that is long enough.
Routine Measure(std::string sceneName, int stableMSec, int frameCount) {
  const double start = Time::RealNow();
  double last = start;
  int loadTime = 0;
  for (int stableFrames = 0; stableFrames < frameCount;) {
    co_await NextFrame();
    const double now = Time::RealNow();
    const bool isStable = ToMilliseconds(now - last) <= stableMSec;
    last = now;
    // Say the limit is 40 ms and two frames are needed. Frames at 500, 530, 630 and 660 ms set
    // 530, lose it to the long frame at 630 and set 660; one at 690 completes the run, and 660 is
    // reported.
    if (isStable && stableFrames == 0) loadTime = ToMilliseconds(now - start);
    stableFrames = isStable ? stableFrames + 1 : 0;
  }
  const Listeners listeners = Snapshot();
  if (listeners.IsEmpty()) Log::Warning("SCENE LOADED: {}, {}ms", sceneName, loadTime);
  listeners(sceneName, loadTime);
}

}  // namespace

void LoadSceneElapseTime::AddOnReport(const Report& listener) {
  const std::lock_guard lock(All().mutex);
  All().event.Add(listener);
}

void LoadSceneElapseTime::RemoveOnReport(const Report& listener) {
  const std::lock_guard lock(All().mutex);
  All().event.Remove(listener);
}

void LoadSceneElapseTime::Start(const std::string& sceneName, std::optional<int> targetStableFPS,
                                std::optional<int> stableFrameCount) {
  // The defaults are read now, so changing them later doesn't affect a measurement that is under
  // way.
  KorvoCoroutine::Process(Measure(sceneName, targetStableFPS ? FrameTime(*targetStableFPS) : targetStableMSec,
                                  stableFrameCount.value_or(targetStableFrameCount)));
}

}  // namespace Korvo
