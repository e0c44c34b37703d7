#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::MstVersionSummary {

// The version of a master table that this device holds.
struct MstVersionSummaryRecord : RecordBase {
  int mstTableId{};
  int version{};

  RECORD(MstVersionSummaryRecord, mstTableId, version)
  PRIMARY_KEY(mstTableId)
};

}  // namespace Varek::Data::MstVersionSummary
