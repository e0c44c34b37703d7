#pragma once
#include <optional>
#include <string>

namespace Engine {

// A component with motions of its own, which the animator on its object plays: a figure.
class IMotionPlayer {
 public:
  struct Timing {
    double length{};
    bool loops{};
  };
  // None when there is no such motion.
  virtual std::optional<Timing> TimingOf(const std::string& motion) const = 0;
  // Takes the motion's pose at that time, within `fade` seconds. The events of that time come with the next call below.
  virtual void BeginMotion(const std::string& motion, double time, double fade) = 0;
  // Goes on to a time of the motion and raises the events on the way; `seconds` have passed meanwhile.
  virtual void PlayMotionTo(double time, double seconds) = 0;

 protected:
  ~IMotionPlayer() = default;
};

}  // namespace Engine
