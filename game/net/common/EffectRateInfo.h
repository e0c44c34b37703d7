#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Net::Http::Common {

// How often a special effect shows.
struct EffectRateInfo {
  int numerator{}, denominator{};
  RECORD(EffectRateInfo, numerator, denominator)
};

}  // namespace Varek::Net::Http::Common

namespace Varek {
using Net::Http::Common::EffectRateInfo;
}  // namespace Varek
