#pragma once
#include "engine/data/DateTime.h"
#include "game/Varek.h"

namespace Varek::Util {

// Preferences that are used by their keys.
struct PlayerPrefUtil {
  // All switches of the medal exchange's filter are off again.
  static void ResetMedalRefine();

  // The earliest date-time when none was set.
  static DateTime GetLifeTimeDate();
  static void SetLifeTimeDate(DateTime date);
};

}  // namespace Varek::Util
