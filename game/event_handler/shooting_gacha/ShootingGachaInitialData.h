#pragma once

namespace Varek::Controller::ShootingGacha {

// For who comes from an announcement.
struct ShootingGachaInitialDataForNotice {
  int shootingGachaSeriesId{};
};

}  // namespace Varek::Controller::ShootingGacha

namespace Varek {
using Controller::ShootingGacha::ShootingGachaInitialDataForNotice;
}  // namespace Varek
