#pragma once
#include <functional>

#include "common/LuskoCommon.h"
#include "engine/data/Record.h"

namespace LuskoCommon {

// Looks through data for records that derive from `base`: the data itself, arrays, and the fields of other records,
// however deep. Lists and maps are passed over, and what was found is not searched. An array of such records comes as a
// whole, also when it is empty.
void FindRecords(const void* data, const ValueType& type, const RecordType& base,
                 const std::function<void(const RecordType&, const void* first, size_t count)>& onFound);

}  // namespace LuskoCommon
