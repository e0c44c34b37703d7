#pragma once
#include "game/view/quest_event_map/board/MapConfigRecords.h"

namespace Varek::View::QuestEventMap {

// A point of the way over a scroll map. Like all places on such a map it counts from the middle of the left edge.
struct LinePointData {
  MapPoint point, centerPoint;  // the second one bends the way to the next point
  int middlePoints = 10;        // samples that are taken on it

  RECORD(LinePointData, point, centerPoint, middlePoints)
};

struct ScrollMapPlace {
  static constexpr int dot = -1;

  Vector2 position;
  int stage = dot;  // that stands there
};

// Evenly spaced places along the way, from its first point to its last one. The stages are spread over them; the places
// between are dots. None for a way or an area that is too short.
std::vector<ScrollMapPlace> CreateRoute(const std::vector<LinePointData>& way, int totalSplitNum, int stageCount);

}  // namespace Varek::View::QuestEventMap
