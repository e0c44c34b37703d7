#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::ShootingGacha {

// Draws show their result without a movie.
struct ShootingGachaMovieSkipValue : StoredValueBase {
  bool isOn{};
  RECORD(ShootingGachaMovieSkipValue, isOn)
};

// The chance of a hit that the player chose last; 0: none.
struct ShootingGachaProbabilityConfigValue : StoredValueBase {
  int probabilityId{};

  static ShootingGachaProbabilityConfigValue GetShootingGachaProbabilityConfigValue() {
    return GetValue<ShootingGachaProbabilityConfigValue>();
  }
  static void SetShootingGachaProbabilityConfigValue(const ShootingGachaProbabilityConfigValue& value) {
    SetValue(value);
  }
  static void ResetLastProbabilityIndice() { SetValue(ShootingGachaProbabilityConfigValue()); }

  RECORD(ShootingGachaProbabilityConfigValue, probabilityId)
};

}  // namespace Varek::Data::ShootingGacha

namespace Varek {
using Data::ShootingGacha::ShootingGachaMovieSkipValue;
using Data::ShootingGacha::ShootingGachaProbabilityConfigValue;
}  // namespace Varek
