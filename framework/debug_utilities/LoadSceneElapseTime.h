#pragma once
#include <optional>
#include <string>

#include "engine/core/Callback.h"
#include "framework/Korvo.h"

namespace Korvo {

// Measures how long a scene takes until its frames are short for good. Started together with the load:
//
//   LoadSceneElapseTime::Start("Mypage");
//
// The result goes to whoever listens, or else to the log. Frames that never settle are never reported.
class LoadSceneElapseTime {
 public:
  static void Start(const std::string& sceneName, std::optional<int> targetStableFPS = {},
                    std::optional<int> targetStableFrameCount = {});

  static void SetTargetStableFPS(int value) { targetStableMSec = FrameTime(value); }
  static void SetTargetStableFrameCount(int value) { targetStableFrameCount = value; }

  // The scene's name, and milliseconds. Safe from any thread.
  using Report = Callback<const std::string&, int>;
  static void AddOnReport(const Report& listener);
  static void RemoveOnReport(const Report& listener);

 private:
  static int FrameTime(int framesPerSecond) { return framesPerSecond == 0 ? 0 : 1000 / framesPerSecond; }

  static inline int targetStableMSec = 40, targetStableFrameCount = 40;
};

}  // namespace Korvo
