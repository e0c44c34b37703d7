#pragma once
#include <algorithm>

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/Varek.h"

namespace Varek::Model::Mst {

// For comparing an end with the present, on any clock: what never ends has a date all the same, and that will come.
inline DateTime ActualEnd(DateTime end) { return DateUtil::IsInfinite(end) ? DateTime::MaxValue() : end; }

// Whether a row counts now, by its start and end in Japan's time; both ends excluded.
inline bool IsOpenNow(DateTime start, DateTime end) {
  const DateTime now = ServerTime::JstNow();
  return start < now && now < ActualEnd(end);
}

// A row's end, which is given in Japan's time, on the device's clock. One that never ends does so in no time zone.
inline DateTime EndOnDevicesClock(DateTime end) {
  const DateTime onDevice = ServerTime::GetConvertTimeFromJst(end);
  return DateUtil::IsInfinite(end) ? std::max(onDevice, DateUtil::EpochEnd()) : onDevice;
}

}  // namespace Varek::Model::Mst
