#pragma once
#include "common/LuskoCommon.h"
#include "engine/data/Record.h"

namespace LuskoCommon {

// Base of every record class that has a local table.
struct RecordBase {
  RECORD(RecordBase)
};

// Rows of these are kept in memory once they were read: the master tables.
struct CachedRecordBase : RecordBase {
  RECORD(CachedRecordBase)
};

// Records of the player that outlive the emptying of local tables at each login.
struct ExcludeDeleteLocalUserRecord : RecordBase {
  RECORD(ExcludeDeleteLocalUserRecord)
};

}  // namespace LuskoCommon
