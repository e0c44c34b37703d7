/*
 * Stores rows as a whole table and logs any exception, so callers get no sign of a failure.
 */
#include "game/model/common/SingleRow.h"

#include "engine/core/Callback.h"

namespace Varek::Model::Common {

void ReplaceTable(const AnyRows& rows) {
  try {
    Rdb::Instance().StoreTable(rows, true);
  } catch (...) {
    LogCurrentException(__PRETTY_FUNCTION__);
  }
}

}  // namespace Varek::Model::Common
