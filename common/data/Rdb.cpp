/*
 * Reads and changes the local SQLite tables, one database file per record class, with RecordCache
 * in front of them. A row read asks the cache first, then fills fresh rows from the file and
 * offers them to the cache with the version taken before reading, so that a change in between
 * keeps them out. Changes to a table go through ChangeTable, which runs them in one transaction
 * and empties the cache before and after. Connections opened here live under a shared lock on the
 * files; deleting files takes that lock exclusively.
 */
#include "common/data/Rdb.h"

#include <shared_mutex>

#include "common/config/IAppResourceConfig.h"
#include "common/config/ScriptText.h"
#include "common/data/FindRecords.h"
#include "common/data/RecordCache.h"
#include "common/data/StoreFailure.h"
#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "framework/common/DefaultContainer.h"
#include "framework/file/FileManager.h"
#include "framework/sqlite/SQLiteAsync.h"
#include "framework/sqlite/SQLiteRepository.h"
#include "framework/sqlite/SQLiteTable.h"

namespace LuskoCommon {

namespace {

constexpr int GenericError = 1, CannotOpen = 14;  // SQLite's result codes for a missing table and a missing file

std::string PathOf(const RecordType& record) {
  return DefaultContainer::Resolve<IAppResourceConfig>()->GetLocalDBFileCachePath(record);
}

// Shared by everyone who has a file open, so that the files are deleted only while nobody has.
std::shared_mutex& FilesInUse() {
  // Never destroyed, so threads that still run while the process ends can lock it.
  static auto& mutex = *new std::shared_mutex;
  return mutex;
}

template <class Action>
void ReadTable(const RecordType& record, Action action) {
  // Declared before the connection, so it is released after the connection is gone.
  const std::shared_lock lock(FilesInUse());
  SQLiteConnection connection = SQLiteRepository::DirectOpenForRead(PathOf(record));
  SQLiteTable table(connection, record);
  action(table);
}

// After a power cut the game begins with a login, which empties these tables and fetches them again. So nobody waits
// until the disk has their rows.
bool IsFetchedAtLogin(const RecordType& record) {
  return record.Name().find("Mst") == std::string::npos &&
         !record.DerivesFrom(RecordTypeOf<ExcludeDeleteLocalUserRecord>());
}

// The cache is emptied once more after the change: a read in between may have kept the old rows.
template <class Action>
void ChangeTable(const RecordType& record, Action action) {
  RecordCache::Delete(record);
  {
    const std::shared_lock lock(FilesInUse());
    SQLiteConnection connection = SQLiteRepository::DirectOpenForWrite(PathOf(record));
    // The setting holds for this connection only, so each opening makes it anew, and SQLite
    // refuses the change inside a transaction.
    if (IsFetchedAtLogin(record)) connection.Execute("pragma synchronous = normal");
    SQLiteTable table(connection, record);
    connection.RunInTransaction([&] { action(table); });
  }
  RecordCache::Delete(record);
}

void WarnOfMissingTable(const RecordType& record) {
  Log::Warning("{}はローカルに存在しないため、Delete処理は実行されませんでした。",
               Replace(record.Name(), "Record", "Table"));
}

template <class Action>
void ChangeExistingFile(const RecordType& record, Action action) {
  // Opening for writing would make the file, so a missing one is found out first.
  if (FileManager::FileExists(PathOf(record))) return ChangeTable(record, action);
  RecordCache::Delete(record);
  WarnOfMissingTable(record);
}

// A file keeps standing when its table is dropped, as each login does with the player's own.
template <class Action>
void DeleteRows(const RecordType& record, Action action) {
  ChangeExistingFile(record, [&](SQLiteTable& table) {
    if (!table.Exists()) return WarnOfMissingTable(record);
    action(table);
  });
}

// All rows, or none when it throws.
void Fill(const AnyRows& rows, const Predicate& predicate) {
  try {
    // Append lengthens the vector by one and returns the new last element; its address holds only
    // until the next growth.
    ReadTable(rows.Record(), [&](SQLiteTable& table) { table.Read(predicate, [&] { return rows.Append(); }); });
  } catch (...) {
    rows.type->Resize(rows.rows.get(), 0);
    throw;
  }
}

}  // namespace

AnyRows Rdb::Read(AnyRows fresh, const Predicate& predicate) {
  RecordCache& cache = RecordCache::Of(fresh.Record());
  if (auto known = cache.Get(predicate)) return *known;
  const int64_t version = cache.Version();
  try {
    Fill(fresh, predicate);
    cache.Save(fresh, predicate, version);
  } catch (const std::exception& error) {
    // Fill has emptied the rows by now, so the caller gets an empty result, which the cache
    // doesn't keep.
    Log::Warning("Exception {}", error.what());
  }
  return fresh;
}

void Rdb::ReadAsync(AnyRows fresh, const Predicate& predicate, std::function<void(const AnyRows&)> onSuccess,
                    ErrorCallback onError) {
  RecordCache& cache = RecordCache::Of(fresh.Record());
  if (auto known = cache.Get(predicate)) return onSuccess(*known);
  // Both lambdas copy fresh, but the copies share one vector, so finish sees the rows that read
  // has filled in.
  const auto read = [fresh, predicate] {
    try {
      Fill(fresh, predicate);
    } catch (const SQLiteException& error) {
      if (error.result == CannotOpen || error.result == GenericError) return;
      Log::Error("{}", error.what());
      throw;
    }
  };
  // The version is taken here, as the task is queued, not when finish runs. The cache may be held
  // by reference because RecordCache never removes one.
  const auto finish = [fresh, predicate, &cache, version = cache.Version(), onSuccess = std::move(onSuccess)] {
    cache.Save(fresh, predicate, version);
    onSuccess(fresh);
  };
  SQLiteAsync::AddTaskAndMainThreadCallback(read, finish, std::move(onError));
}

int64_t Rdb::GetCountSync(const RecordType& record, const Predicate& predicate) {
  int64_t count = 0;
  ReadTable(record, [&](SQLiteTable& table) { count = table.Count(predicate); });
  return count;
}

void Rdb::Register(const void* data, const ValueType& type) {
  // RegisterRows is called for each record or array found, with a transaction and error handling
  // of its own, so one database error doesn't stop the others.
  FindRecords(data, type, RecordTypeOf<RecordBase>(), &RegisterRows);
}

void Rdb::RegisterRows(const RecordType& record, const void* rows, size_t count) {
  try {
    ChangeTable(record, [&](SQLiteTable& table) {
      // Runs before each insert, so an empty array also gets its table made.
      table.Create();
      table.InsertOrReplace(rows, count);
    });
  } catch (const std::exception& error) {
    Log::Error("{}: {}", record.Name(), error.what());
    // This may be any thread, so the handler, if one is set, is posted to the main thread.
    if (StoreFailure::IsLackOfRoom(error) && StoreFailure::OnLostRows()) MainThread::Post(StoreFailure::OnLostRows());
  }
}

void Rdb::StoreTable(const AnyRows& rows, bool replacesAll) {
  ChangeTable(rows.Record(), [&](SQLiteTable& table) {
    // Dropping and refilling share one transaction, so a failed insert brings the old table back.
    if (replacesAll) table.DropIfExists();
    table.Create();
    table.InsertOrReplace(rows.All().first, rows.All().count);
  });
}

void Rdb::Insert(const void* data, const ValueType& type) {
  if (type.kind == Kind::Optional) {
    const Elements held = type.Held(const_cast<void*>(data));
    if (held.count == 0) throw std::invalid_argument(LocalizeScript("オブジェクトがないよ。"));
    return Insert(held.first, *type.element);
  }
  // Asked before ChangeTable, whose opening for writing makes the file.
  const bool isNew = !FileManager::FileExists(PathOf(*type.record));
  ChangeTable(*type.record, [&](SQLiteTable& table) {
    if (isNew) table.Create();
    table.InsertOrReplace(data, 1);
  });
}

void Rdb::DeleteKey(const RecordType& record, const void* primaryKey, const ValueType& type) {
  const SQLiteValue key = ToColumn(primaryKey, type);
  if (std::holds_alternative<std::monostate>(key)) throw std::invalid_argument(LocalizeScript("PKを設定してね。"));
  DeleteRows(record, [&](SQLiteTable& table) { table.Delete({key}); });
}

void Rdb::DeleteRecords(const RecordType& record, const void* records, size_t count) {
  DeleteRows(record, [&](SQLiteTable& table) {
    std::vector<SQLiteValue> keys;
    for (size_t i = 0; i < count; ++i)
      keys.push_back(table.PrimaryKeyOf(static_cast<const char*>(records) + i * record.size));
    table.Delete(keys);
  });
}

void Rdb::DeleteMatching(const RecordType& record, const Predicate& predicate) {
  // Elsewhere an empty predicate means all rows; here it would empty the table, which is left to
  // DeleteAll.
  if (!predicate) throw std::invalid_argument(LocalizeScript("条件が設定されていないため削除できませんでした。"));
  Log::Warning("delete from {}{}", record.Name(), predicate.Clause());
  DeleteRows(record, [&](SQLiteTable& table) { table.Delete(predicate); });
}

static void Drop(const RecordType& record, void (SQLiteTable::*drop)()) {
  try {
    ChangeExistingFile(record, [&](SQLiteTable& table) { (table.*drop)(); });
  } catch (const SQLiteException& error) {
    Log::Warning("table might not exist: {}", error.what());
  }
}

void Rdb::DropTable(const RecordType& record) { Drop(record, &SQLiteTable::Drop); }

void Rdb::DeleteAll(const RecordType& record) {
  // Asks for the file first because ChangeExistingFile would log a warning when it is missing.
  if (FileManager::FileExists(PathOf(record))) Drop(record, &SQLiteTable::DropIfExists);
}

template <class Action>
static void DeleteFiles(Action action) {
  const std::string folder = DataFolders::Path(DataFolder::Db);
  Log::Debug("DeleteAllLocalDBFile: {}", folder);
  {
    // Waits until every shared lock is released. A thread that holds one, as inside an action of
    // ReadTable or ChangeTable, must not come here: it would wait for itself.
    const std::unique_lock lock(FilesInUse());
    action(folder);
  }
  // Raises all versions too, so a read that ended before the deletion but isn't saved yet is not
  // kept.
  RecordCache::Clear();
}

void Rdb::DeleteAllLocalDBFile() {
  DeleteFiles([](const std::string& folder) { FileManager::DeleteAllFilesInDirectory(folder); });
}

void Rdb::DeleteAllLocalDBFile(const std::vector<std::string>& ignoreExtensions) {
  DeleteFiles([&](const std::string& folder) { FileManager::DeleteAllFilesInDirectory(folder, ignoreExtensions); });
}

void Rdb::ClearRecordCache() { RecordCache::Clear(); }

const std::vector<std::string>& Rdb::IgnoreExtensionList() {
  static const auto& extensions = *new std::vector<std::string>{".acb", ".awb", ".zid", ".acf"};
  return extensions;
}

}  // namespace LuskoCommon
