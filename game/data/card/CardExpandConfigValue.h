#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::Card {

// How far the card boxes and the storage can be expanded.
struct CardExpandConfigValue : StoredValueBase {
  int maxCardNumLimit{}, maxProtectorNumLimit{}, maxNightMareNumLimit{}, maxOtherCardNumLimit{},
      maxStorageCardNumLimit{}, maxStorageProtectorNumLimit{}, maxStorageNightMareNumLimit{},
      maxStorageOtherCardNumLimit{};

  RECORD(CardExpandConfigValue, maxCardNumLimit, maxProtectorNumLimit, maxNightMareNumLimit, maxOtherCardNumLimit,
         maxStorageCardNumLimit, maxStorageProtectorNumLimit, maxStorageNightMareNumLimit, maxStorageOtherCardNumLimit)
};

}  // namespace Varek::Data::Card
