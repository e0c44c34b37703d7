/*
 * Searches the folder of local databases for a damaged one and, if there is one, has them all
 * deleted. FindDamagedTable stops at the first bad file, and IsDamaged tests access, then the log,
 * then the content.
 */
#include "common/data/DamagedTables.h"

#include <unistd.h>

#include <filesystem>
#include <fstream>

#include "common/data/Rdb.h"
#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "framework/sqlite/SQLiteRepository.h"

namespace fs = std::filesystem;

namespace LuskoCommon {
namespace {

// SQLite passes over such a log without a word, and with it over all rows that stand only there.
bool HasDamagedLog(const std::string& table) {
  constexpr std::string_view mark = "\x37\x7f\x06";
  char first[mark.size()];
  // A missing log, or one shorter than the mark, makes the read fail and doesn't count as damaged.
  return std::ifstream(table + "-wal").read(first, sizeof first) && std::string_view(first, sizeof first) != mark;
}

bool IsDamaged(const std::string& table) {
  // A file that can be read but not written counts as damaged too.
  if (access(table.c_str(), R_OK | W_OK) != 0 || HasDamagedLog(table)) return true;
  try {
    SQLiteConnection connection = SQLiteRepository::DirectOpenForRead(table);
    // Stops at the first problem; a sound database gives the single row "ok".
    SQLiteStatement check = connection.Prepare("pragma quick_check(1)");
    return check.Step() && check.Text(0) != "ok";
  } catch (const SQLiteException&) {
    return true;
  }
}

std::optional<std::string> FindDamagedTable() {
  std::error_code error;
  // With the error code, a folder that can't be opened gives an empty loop instead of an
  // exception, and so no damage.
  for (const auto& entry : fs::directory_iterator(DataFolders::Path(DataFolder::Db), error)) {
    const std::string path = entry.path();
    if (!path.ends_with("-wal") && !path.ends_with("-shm") && IsDamaged(path)) return path;
  }
  return std::nullopt;
}

}  // namespace

bool DiscardTablesIfDamaged() {
  const auto damaged = FindDamagedTable();
  if (!damaged) return false;
  Log::Error("{} is damaged or can't be read; the local tables start anew, and the next login fetches them again",
             *damaged);
  Rdb::Instance().DeleteAllLocalDBFile();
  return true;
}

}  // namespace LuskoCommon
