/*
 * Checks how CreateRoute turns a list of line points into evenly spaced places and spreads the
 * stages over them, and when it returns none.
 */
#include <gtest/gtest.h>

#include "game/view/quest_event_map/scroll/ScrollMapPath.h"

namespace Varek::View::QuestEventMap {

// A bent way and a straight one, over 690 units.
static const std::vector<LinePointData> way{{{0, 0}, {100, 0}, 10}, {{200, 0}, {400, 0}, 4}, {{690, 0}, {}, 10}};

TEST(ScrollMapPathTest, StagesAreSpreadEvenlyOverTheWholeWay) {
  struct Case {
    int stages;
    std::vector<int> places;  // of the stages
  };
  const Case cases[] = {
      {11, {0, 6, 13, 20, 27, 34, 41, 48, 55, 62, 69}}, {7, {0, 11, 23, 34, 46, 58, 69}}, {2, {0, 69}}};
  for (const auto& [stages, expected] : cases) {
    const auto places = CreateRoute(way, 70, stages);
    ASSERT_EQ(places.size(), 70u) << stages;
    std::vector<int> found;
    for (size_t i = 0; i < places.size(); i++) {
      // The 70 places leave 69 gaps over 690 units, so they lie 10 apart. Places without a stage
      // are marked dot; the others are numbered from 0 along the way.
      EXPECT_NEAR(places[i].position.x, 10.0f * static_cast<float>(i), 0.1f);
      if (places[i].stage == ScrollMapPlace::dot) continue;
      EXPECT_EQ(places[i].stage, std::ssize(found));
      found.push_back(static_cast<int>(i));
    }
    EXPECT_EQ(found, expected);
  }
}

TEST(ScrollMapPathTest, AWayOrAnAreaThatIsTooShortHasNoPlaces) {
  EXPECT_TRUE(CreateRoute(way, 70, 1).empty());
  EXPECT_TRUE(CreateRoute(way, 1, 11).empty());
  EXPECT_TRUE(CreateRoute({way.front()}, 70, 11).empty());
  // Two points on the same spot make a way without length, which yields no places instead of a
  // division by zero.
  EXPECT_TRUE(CreateRoute({{{5, 5}, {5, 5}}, {{5, 5}, {5, 5}}}, 70, 11).empty());
}

}  // namespace Varek::View::QuestEventMap
