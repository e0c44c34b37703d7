#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::DrellShootingGacha {

// Draws lead to the box without a movie.
struct DrellShootingGachaExecAnimationSkipValue : StoredValueBase {
  bool isOn{};
  RECORD(DrellShootingGachaExecAnimationSkipValue, isOn)
};

}  // namespace Varek::Data::DrellShootingGacha

namespace Varek {
using Data::DrellShootingGacha::DrellShootingGachaExecAnimationSkipValue;
}  // namespace Varek
