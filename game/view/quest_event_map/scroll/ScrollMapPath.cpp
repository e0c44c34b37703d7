/*
 * Turns a bent line into evenly spaced places and decides which of them carry stages. The curve is
 * first sampled into straight pieces, whose summed length gives the spacing; CreateRoute then
 * walks over the same samples and sets a place each time one spacing has been covered.
 */
#include "game/view/quest_event_map/scroll/ScrollMapPath.h"

#include "engine/core/Log.h"

namespace Varek::View::QuestEventMap {

namespace {

struct Samples {
  std::vector<Vector2> points;
  float length = 0;

  void Add(Vector2 point) {
    if (!points.empty()) length += (point - points.back()).Length();
    points.push_back(point);
  }
};

Vector2 GetPoint(Vector2 start, Vector2 center, Vector2 end, float t) {
  // Blending twice gives a quadratic Bézier curve, which runs from start to end and is only drawn
  // towards center.
  const auto between = [t](Vector2 from, Vector2 to) { return from * (1 - t) + to * t; };
  return between(between(start, center), between(center, end));
}

Samples GetTotalLengthAndPointPositionList(const std::vector<LinePointData>& way) {
  Samples samples;
  for (size_t i = 0; i + 1 < way.size(); i++) {
    const int count = std::max(way[i].middlePoints, 0) + 1;
    // The samples stop short of t = 1, because the next piece begins at that point; the very last
    // point is added after the loop.
    for (int j = 0; j < count; j++)
      samples.Add(GetPoint(way[i].point, way[i].centerPoint, way[i + 1].point,
                           static_cast<float>(j) / static_cast<float>(count)));
  }
  if (!way.empty()) samples.Add(way.back().point);
  Log::Debug("総距離:{}", samples.length);
  return samples;
}

}  // namespace

std::vector<ScrollMapPlace> CreateRoute(const std::vector<LinePointData>& way, int totalSplitNum, int stageCount) {
  const auto [points, length] = GetTotalLengthAndPointPositionList(way);
  if (way.size() < 2 || totalSplitNum < 2 || stageCount < 2 || length <= 0) {
    Log::Error("DataListor分割数が足りません。\nlinePointDataList:{}\ntotalSplitNum:{}", way.size(), totalSplitNum);
    return {};
  }
  const float spacing = length / static_cast<float>(totalSplitNum - 1);
  const float placesForStage = static_cast<float>(totalSplitNum) / static_cast<float>(stageCount - 1);
  // For 70 places and 8 stages this is 70 / 7 - 1 = 9, which puts the stages at the places 0, 9,
  // 19 and so on up to 69.
  const float dotsForStage = std::floor(placesForStage * 1000) / 1000 - 1;

  std::vector<ScrollMapPlace> places{{points.front(), 0}};
  int stage = 1;
  float walked = 0, sinceStage = 1;
  for (size_t i = 1; i < points.size(); i++) {
    const Vector2 back = points[i - 1] - points[i];
    // Between samples walked stays below spacing, so a piece of length zero never enters the loop
    // and is never divided by.
    for (walked += back.Length(); walked >= spacing;) {
      walked -= spacing;
      const bool isStage = sinceStage >= dotsForStage && stage < stageCount;
      places.push_back({points[i] + back * (walked / back.Length()), isStage ? stage++ : ScrollMapPlace::dot});
      // Subtracting instead of resetting carries the fraction over, so stages stay evenly spread
      // when the division leaves a remainder.
      sinceStage += isStage ? -dotsForStage : 1;
    }
  }
  // Rounding may have lost the last one.
  if (std::ssize(places) < totalSplitNum)
    places.push_back({points.back(), stage < stageCount ? stage : ScrollMapPlace::dot});
  return places;
}

}  // namespace Varek::View::QuestEventMap
