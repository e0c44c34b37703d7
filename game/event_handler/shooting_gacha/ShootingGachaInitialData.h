#pragma once
#include "game/net/shooting_gacha/ShootingGachaApi.h"

namespace Varek::Controller::ShootingGacha {

// For who comes from an announcement.
struct ShootingGachaInitialDataForNotice {
  int shootingGachaSeriesId{};
};

// The lists show the event as the page has last seen it.
struct ShootingGachaInitialData {
  Ptr<const GetShootingGachaTopRes> getShootingGachaTopRes;
};

}  // namespace Varek::Controller::ShootingGacha

namespace Varek {
using Controller::ShootingGacha::ShootingGachaInitialData;
using Controller::ShootingGacha::ShootingGachaInitialDataForNotice;
}  // namespace Varek
