/*
 * Adds and removes random spots in an AtlasPacker, comparing each new one with those still held,
 * and enlarges it halfway while spots are in use.
 */
#include <gtest/gtest.h>

#include <random>

#include "engine/render/AtlasPacker.h"

namespace Engine {

// The comparisons are strict, so spots that only touch are apart: one from 0 to 10 and one that
// begins at 10 share nothing.
static bool Overlap(const AtlasSpot& a, const AtlasSpot& b) {
  return a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
}

// Glyphs and pictures come and go for hours: no spot may be given twice, none may be lost.
TEST(AtlasPacker, GivesEveryPlaceOnceAndTakesItBack) {
  AtlasPacker packer(256, 256);
  // The fixed seed repeats the same run, so the step named by a failure can be found again.
  std::mt19937 random(7);
  std::vector<AtlasSpot> spots;
  for (int step = 0; step < 3000; step++) {
    if (step == 1500) packer.Enlarge(512, 512);
    const auto spot = packer.Add(static_cast<int>(random() % 40) + 1, static_cast<int>(random() % 40) + 1);
    if (spot) {
      for (const AtlasSpot& other : spots) ASSERT_FALSE(Overlap(*spot, other)) << "step " << step;
      ASSERT_LE(spot->x + spot->width, packer.Width());
      ASSERT_LE(spot->y + spot->height, packer.Height());
      spots.push_back(*spot);
    }
    if (!spot || random() % 3 == 0) {
      const size_t gone = random() % spots.size();
      packer.Remove(spots[gone]);
      spots.erase(spots.begin() + static_cast<std::ptrdiff_t>(gone));
    }
  }
  for (const AtlasSpot& spot : spots) packer.Remove(spot);
  // The full size fits only if all freed places were joined into one again.
  EXPECT_TRUE(packer.Add(512, 512)) << "something was not taken back";
}

}  // namespace Engine
