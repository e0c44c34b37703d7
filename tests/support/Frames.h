#pragma once
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/core/Work.h"
#include "engine/data/DateTime.h"

namespace Engine {

// Waits for the calls, downloads, pushes and tasks of the store that are under way, however busy the machine is.
inline void FinishWork() {
  for (const std::string& left : Work::WaitForAll(DateTime::UtcNow().Ticks(), 100)) FAIL() << left << " doesn't end";
}

// Runs frames for so long. Their time stands while work is under way.
inline void StepFor(double seconds, double frameLength = 0.1) {
  for (double passed = 0; passed < seconds - frameLength / 2; passed += frameLength) {
    FinishWork();
    Frame::Step(frameLength);
  }
}

// Runs frames until the condition holds; false after so many without it. Their time stands while work is under way.
inline bool StepUntil(const std::function<bool()>& condition, int frames = 500, double frameLength = 0.1) {
  for (; frames > 0 && !condition(); frames--) {
    FinishWork();
    Frame::Step(frameLength);
  }
  return condition();
}

}  // namespace Engine
