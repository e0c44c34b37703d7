#include "common/data/StoreFailure.h"

#include "framework/sqlite/SQLiteConnection.h"

namespace LuskoCommon {

bool StoreFailure::IsLackOfRoom(const std::exception& error) {
  constexpr int writeFailed = 10, full = 13, cannotOpen = 14;  // SQLite's result codes
  const auto* failure = dynamic_cast<const Korvo::SQLiteException*>(&error);
  return failure && (failure->result == writeFailed || failure->result == full || failure->result == cannotOpen);
}

std::function<void()>& StoreFailure::OnLostRows() {
  static auto& callback = *new std::function<void()>;
  return callback;
}

}  // namespace LuskoCommon
