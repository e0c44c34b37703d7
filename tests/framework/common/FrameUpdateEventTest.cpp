/*
 * Checks when handlers registered from another thread start and stop being called with the frames.
 */
#include <gtest/gtest.h>

#include <thread>

#include "engine/core/Frame.h"
#include "framework/common/FrameUpdateEvent.h"
#include "tests/support/ExpectCaught.h"

namespace Korvo {

TEST(FrameUpdateEventTest, HandlersComeAndGoBetweenFrames) {
  ExpectCaught("nothing stops the others");
  FrameUpdateEvent::Initialize();
  std::string seen;
  const Callback<> always([&] { seen += "a"; });
  std::thread([&] {
    FrameUpdateEvent::RegisterAsync(always);
    FrameUpdateEvent::RegisterOnceAsync([&] {
      seen += "o";
      throw std::runtime_error("nothing stops the others");
    });
  }).join();
  const auto next = [&] {
    Frame::Step(0.1);
    return std::exchange(seen, "");
  };
  // In the first frame the one-time handler runs alone; the lasting one joins in the second,
  // despite the exception.
  EXPECT_EQ(next(), "o");
  EXPECT_EQ(next(), "a");
  // Takes effect after one more call, as the two results below show.
  FrameUpdateEvent::UnregisterAsync(always);
  EXPECT_EQ(next(), "a");
  EXPECT_EQ(next(), "");
}

}  // namespace Korvo
