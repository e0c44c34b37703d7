#pragma once
#include <map>

#include "engine/core/Geometry.h"
#include "game/Varek.h"

namespace Varek::Config::Clean {

struct CleanDefine {
  // Jobs beside which the gauge of a hunt hangs elsewhere than usual.
  static const std::map<int, Vector3>& gaugeBallPosDic() {
    static const auto& places = *new std::map<int, Vector3>{{442, {0, 0.8f, 0}}};
    return places;
  }
};

}  // namespace Varek::Config::Clean
