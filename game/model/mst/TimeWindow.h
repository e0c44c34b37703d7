#pragma once
#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/Varek.h"

namespace Varek::Model::Mst {

// Whether a row counts now, by its start and end in Japan's time; both ends excluded.
inline bool IsOpenNow(DateTime start, DateTime end) {
  const DateTime now = ServerTime::JstNow();
  return start < now && (now < end || DateUtil::IsInfinite(end));
}

}  // namespace Varek::Model::Mst
