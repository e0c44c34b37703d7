#pragma once
#include <functional>

#include "engine/core/Time.h"

namespace Engine {

// The parts of a frame that other layers of the engine take part in, in this order. Scene activations come after Input,
// start hooks and component updates before Update, late updates before Layout, end-of-frame waits after it, and the
// deferred destruction before Draw.
enum class FramePhase { Input, Update, Layout, Draw };

class Frame {
 public:
  // Runs one frame of this length in seconds, which may be shorter than what has really passed since the last one.
  static void Step(double seconds, double realSeconds);
  static void Step(double seconds) { Step(seconds, seconds); }
  static void On(FramePhase phase, std::function<void()> action);

 private:
  friend class Component;
  friend class SceneObject;
  static void StartComponents();
  static void UpdateComponents(bool isLate);
  static void RunDelayedCalls();
  static void List(class Component& component);
  static void Unlist(class Component& component);
};

// Work that other threads hand to the main thread; it runs at the beginning of the next frame.
class MainThread {
 public:
  static void Post(std::function<void()> action);
  static bool IsCurrent();  // the thread that runs the frames

 private:
  friend class Frame;
  static void Run();
};

}  // namespace Engine
