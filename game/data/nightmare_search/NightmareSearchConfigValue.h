/*
 * Keeps a single stored setting of the nightmare search, a price that starts at 0.
 */
#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::NightmareSearch {

struct NightmareSearchConfigValue : StoredValueBase {
  int expandMaxNightmareSearchPrice{};

  RECORD(NightmareSearchConfigValue, expandMaxNightmareSearchPrice)
};

}  // namespace Varek::Data::NightmareSearch
