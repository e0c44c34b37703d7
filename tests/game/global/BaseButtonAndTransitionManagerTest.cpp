#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "game/global/BaseButtonAndTransitionManager.h"

namespace Quarn {

TEST(BaseButtonAndTransitionManager, GivesTheButtonsBackAfter25Frames) {
  using Buttons = BaseButtonAndTransitionManager;
  Buttons::SetButtonEnabled(false);
  for (int i = 0; i < 20; ++i) Frame::Step(0.1);
  Buttons::SetButtonEnabled(false);  // the next move begins before the first has ended
  for (int i = 0; i < 24; ++i) Frame::Step(0.1);
  EXPECT_FALSE(Buttons::IsButtonEnabled());
  Frame::Step(0.1);
  EXPECT_TRUE(Buttons::IsButtonEnabled());
}

}  // namespace Quarn
