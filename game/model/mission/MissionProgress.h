#pragma once
#include <algorithm>

#include "game/Varek.h"

namespace Varek::Model::Mission {

// How far a mission is. One that asks for nothing is never complete.
struct MissionProgress {
  int count{}, goal{};

  static MissionProgress Of(int count, int goal) {
    goal = std::max(goal, 0);
    return {std::clamp(count, 0, goal), goal};
  }
  bool IsCompleted() const { return goal > 0 && count == goal; }
  float Ratio() const { return goal > 0 ? static_cast<float>(count) / static_cast<float>(goal) : 0; }
};

}  // namespace Varek::Model::Mission
