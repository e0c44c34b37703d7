#pragma once
#include <cstdint>

namespace Engine {

// The clock of the frame that runs. Frames are given their length from outside and never read a clock.
class Time {
 public:
  static double Delta() { return delta * scale; }
  static double UnscaledDelta() { return delta; }
  static double Now() { return now; }  // seconds of game time since the start
  static double UnscaledNow() { return unscaledNow; }
  // As a clock on the wall: it also counts what frames leave out, such as the time in which the player was elsewhere.
  static double RealNow() { return realNow; }
  static int64_t FrameCount() { return frameCount; }

  static double Scale() { return scale; }
  static void SetScale(double value) { scale = value < 0 ? 0 : value; }
  // Frames a second that the game asks for (30 or 60).
  static int TargetFrameRate() { return targetFrameRate; }
  static void SetTargetFrameRate(int value) { targetFrameRate = value; }

 private:
  friend class Frame;
  static inline double delta = 0, now = 0, unscaledNow = 0, realNow = 0, scale = 1;
  static inline int64_t frameCount = 0;
  static inline int targetFrameRate = 60;
};

}  // namespace Engine
