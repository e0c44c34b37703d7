#include <gtest/gtest.h>

#include "common/core/TimedWaits.h"
#include "engine/core/Frame.h"
#include "framework/common/KorvoCoroutine.h"

namespace LuskoCommon {

// In how many frames of 0.1 s a wait of 0.3 s ends when the predicate holds from some frame on.
TEST(TimedWaitsTest, EndWithBothOrWithEither) {
  struct {
    int holdsFrom, both, either;
  } const cases[] = {{0, 3, 1}, {2, 3, 2}, {5, 5, 3}};
  for (const auto& each : cases) {
    int frame = 0, both = 0, either = 0;
    const auto holds = [&] { return frame >= each.holdsFrom; };
    KorvoCoroutine::Process(WaitUntilAndForSeconds(holds, 0.3), [&] { both = frame; });
    KorvoCoroutine::Process(WaitUntilOrForSeconds(holds, 0.3), [&] { either = frame; });
    while (frame < 8) {
      frame++;
      Frame::Step(0.1);
    }
    EXPECT_EQ(both, each.both);
    EXPECT_EQ(either, each.either);
  }
}

}  // namespace LuskoCommon
