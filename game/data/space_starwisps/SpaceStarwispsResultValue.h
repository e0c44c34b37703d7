#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::SpaceStarwisps {

// How the last play has ended, for its result. The next one replaces it.
struct SpaceStarwispsResultValue : StoredValueBase {
  int Score{}, HighScore{};
  bool IsNewHighScore{};

  RECORD(SpaceStarwispsResultValue, Score, HighScore, IsNewHighScore)
};

}  // namespace Varek::Data::SpaceStarwisps

namespace Varek {
using Data::SpaceStarwisps::SpaceStarwispsResultValue;
}
