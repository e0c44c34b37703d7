#include <gtest/gtest.h>

#include "engine/device/DeviceCamera.h"

namespace Engine {

// Two pixels share their colour; a line may be longer than its pixels, and a picture may end too early.
TEST(DeviceCamera, TurnsWhatCamerasFilmInIntoColours) {
  const std::vector<uint8_t> bytes = {16, 128, 235, 128, 0, 0, 82, 90, 82, 240};
  const CameraPicture picture = DeviceCamera::FromYuyv(bytes, 2, 3, 6);
  const std::vector<uint8_t> expected = {0,   0, 0, 255, 255, 255, 255, 255, 255, 1, 0, 255,
                                         255, 1, 0, 255, 0,   0,   0,   255, 0,   0, 0, 255};
  ASSERT_EQ(picture.rgba.size(), expected.size());
  for (size_t i = 0; i < expected.size(); i++) EXPECT_NEAR(picture.rgba[i], expected[i], 1) << i;
}

}  // namespace Engine
