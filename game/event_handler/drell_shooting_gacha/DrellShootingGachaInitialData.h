#pragma once
#include "game/net/drell_shooting_gacha/DrellShootingGachaApi.h"

namespace Varek::Controller::DrellShootingGacha {

// What the screen of the history and that of the rewards show.
struct DrellShootingGachaInitialData {
  GetDrellShootingGachaTopRes getDrellShootingGachaTopRes;
};

// For the draw's movie, and for the box.
struct DrellShootingGachaAnimationInitialData {
  GetDrellShootingGachaExecRes res;
};
struct DrellShootingGachaResultInitialData {
  GetDrellShootingGachaExecRes res;
};

}  // namespace Varek::Controller::DrellShootingGacha
