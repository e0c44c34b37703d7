#include <gtest/gtest.h>

#include "engine/device/InputEvents.h"

using namespace Engine;

// The game switches multi-touch off when a screen opens, perhaps while two fingers are down.
TEST(InputSource, SwitchingMultiTouchOffLeavesNoFingerDown) {
  ScriptedInput input;
  const auto second = [&](PointerPhase phase) {
    input.Add(PointerEvent{phase, 1, 5, 5});
    return input.Poll().size();
  };
  EXPECT_EQ(second(PointerPhase::Down), 1u);
  InputSource::SetMultiTouch(false);
  EXPECT_EQ(second(PointerPhase::Up), 1u);

  EXPECT_EQ(second(PointerPhase::Down), 0u);
  InputSource::SetMultiTouch(true);
  EXPECT_EQ(second(PointerPhase::Up), 0u);
  EXPECT_EQ(second(PointerPhase::Down), 1u);
}
