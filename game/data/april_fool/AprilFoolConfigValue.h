/*
 * Keeps the start and end of a period together as one stored value.
 */
#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::AprilFool {

struct AprilFoolConfigValue : StoredValueBase {
  DateTime startTime, endTime;

  RECORD(AprilFoolConfigValue, startTime, endTime)
};

}  // namespace Varek::Data::AprilFool
