/*
 * Checks how a square picture is cut out of a screen's RGBA bytes, how one of its pixels becomes a
 * colour code, and how a user id and a picture together give the four readings.
 */
#include <gtest/gtest.h>

#include "game/model/face_divination/FacePicture.h"

namespace Varek::Model::FaceDivination {

using Bytes = std::vector<uint8_t>;

static Bytes Filled(int pixels, const Bytes& pixel) {
  Bytes bytes;
  for (int i = 0; i < pixels; i++) bytes.insert(bytes.end(), pixel.begin(), pixel.end());
  return bytes;
}

TEST(FacePicture, ColoursAreWrittenWithoutLeadingZeros) {
  const FacePicture picture{1, 1, {10, 255, 1, 255}};
  // The parts are joined as hex digits, "a", "ff" and "1". Different colours can share a code, as
  // {1, 17, 1} and {17, 1, 1} both give 0x1111, so a code can't be turned back into its colour.
  EXPECT_EQ(picture.ColorCodeAt(0, 0), 0xaff1);
  EXPECT_EQ((FacePicture{1, 1, {0, 0, 0, 255}}).ColorCodeAt(5, 5), 0);
}

TEST(FacePicture, IsWhatStandsAboveTheFooter) {
  struct Case {
    int width, height, bottom;
  };
  // On a long screen the footer stands higher, as the page is in its middle.
  for (const auto [width, height, bottom] : {Case{75, 133, 30}, Case{75, 162, 44}}) {
    Bytes screen(static_cast<size_t>(width) * height * 4);
    // The first byte of each row holds the number of rows below it, so a byte of the cut picture
    // tells which screen row it came from.
    for (int y = 0; y < height; y++) screen[static_cast<size_t>(y) * width * 4] = static_cast<uint8_t>(height - 1 - y);
    const auto picture = FacePicture::CutOut(screen, Vector2(width, height), {0, 0, float(width), float(height)}, 300);
    EXPECT_EQ(picture.width, 75);
    EXPECT_EQ(picture.height, 75);
    EXPECT_NEAR(picture.rgba[74 * 75 * 4], bottom, 1);
    EXPECT_NEAR(picture.rgba[0], bottom + 74, 1);
  }
  // Without any screen bytes the result can still be asked for a colour and answers 0.
  EXPECT_EQ(FacePicture::CutOut({}, {75, 133}, {0, 0, 75, 133}, 300).ColorCodeAt(9, 9), 0);
}

TEST(FacePicture, EveryPlayerGetsAReadingOfEveryColour) {
  const auto score = [](uint32_t user, const Bytes& pixel) {
    return ReadFace(user, {8, 8, Filled(64, pixel)}).front();
  };
  EXPECT_EQ(score(5, {0, 0, 0, 255}), "0");
  EXPECT_EQ(score(0, {255, 255, 254, 255}), "100");
  // The user id moves the reading: the same black picture gives 0 for user 5 and 2 here.
  EXPECT_EQ(score(500'000, {0, 0, 0, 255}), "2");
  // These ids lie at both ends of the unsigned range and on either side of the sign bit, each with
  // the largest colour code.
  for (const uint32_t user : {0u, 0x7fffffffu, 0x80000000u, 0xffffffffu})
    EXPECT_EQ(ReadFace(user, {8, 8, Filled(64, {255, 255, 255, 255})}).size(), 4);
}

}  // namespace Varek::Model::FaceDivination
