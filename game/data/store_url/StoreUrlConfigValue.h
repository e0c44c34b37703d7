#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::StoreUrl {

// The game's pages in the stores.
struct StoreUrlConfigValue : StoredValueBase {
  std::string ios, android;

  RECORD(StoreUrlConfigValue, ios, android)
};

}  // namespace Varek::Data::StoreUrl
