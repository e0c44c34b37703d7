#pragma once
#include "game/data/mst_version_summary/MstVersionSummaryRecord.h"

namespace Varek::Net::Http::MstVersion {

using Data::MstVersionSummary::MstVersionSummaryRecord;

// Asks which master tables have changed since the versions that the device holds.
struct MstVersionReq {
  std::vector<MstVersionSummaryRecord> mstVersionSummaryList;

  RECORD(MstVersionReq, mstVersionSummaryList)
};

struct MstVersionRes {
  DateTime lastMstVersionCreatedTime;
  std::string lastCreatedTime;  // the mark of the master data, which goes back with every later request
  std::vector<MstVersionSummaryRecord> mstVersionSummaryList;

  RECORD(MstVersionRes, lastMstVersionCreatedTime, lastCreatedTime, mstVersionSummaryList)
};

}  // namespace Varek::Net::Http::MstVersion
