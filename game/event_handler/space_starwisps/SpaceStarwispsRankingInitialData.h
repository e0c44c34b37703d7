#pragma once

namespace Varek::Controller::SpaceStarwisps {

struct SpaceStarwispsRankingInitialData {
  int questAreaMstId{};
  int highScore{};  // the player's own, as the result has shown it
};

}  // namespace Varek::Controller::SpaceStarwisps

namespace Varek {
using Controller::SpaceStarwisps::SpaceStarwispsRankingInitialData;
}
