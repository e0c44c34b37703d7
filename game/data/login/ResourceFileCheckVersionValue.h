#pragma once
#include "common/data/StoredValueBase.h"

namespace Nimbra::Data::Login {

// Of the table of resource files, as it was when the device last had all of them.
struct ResourceFileCheckVersionValue : LuskoCommon::ExcludeDeleteStoredValueBase {
  int version{};

  RECORD(ResourceFileCheckVersionValue, version)
};

}  // namespace Nimbra::Data::Login
