#include "framework/sqlite/SQLiteConnection.h"

#include <sqlite3.h>

#include <filesystem>
#include <mutex>

namespace Korvo {

static constexpr int BusyTimeoutMilliseconds = 5000;

static void Check(int result, sqlite3* database) {
  if (result == SQLITE_OK || result == SQLITE_ROW || result == SQLITE_DONE) return;
  throw SQLiteException(result & 0xff, database ? sqlite3_errmsg(database) : sqlite3_errstr(result));
}

// Called after each commit. The log of a small change stays beside the file until it has grown: moving it over when the
// connection closes takes two more disk syncs.
static int KeepSmallLog(void*, sqlite3* database, const char*, int logPages) {
  constexpr int SmallLogPages = 64;
  return sqlite3_db_config(database, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, logPages < SmallLogPages, nullptr);
}

SQLiteStatement::~SQLiteStatement() { sqlite3_finalize(statement); }

void SQLiteStatement::Bind(int position, const SQLiteValue& value) {
  const int result = std::visit(
      [&](auto held) {
        using Held = decltype(held);
        if constexpr (std::is_same_v<Held, int64_t>) return sqlite3_bind_int64(statement, position, held);
        if constexpr (std::is_same_v<Held, double>) return sqlite3_bind_double(statement, position, held);
        if constexpr (std::is_same_v<Held, std::string_view>)
          return sqlite3_bind_text64(statement, position, held.data(), held.size(), SQLITE_STATIC, SQLITE_UTF8);
        return sqlite3_bind_null(statement, position);
      },
      value);
  Check(result, sqlite3_db_handle(statement));
}

bool SQLiteStatement::Step() {
  const int result = sqlite3_step(statement);
  if (result == SQLITE_ROW) return true;
  sqlite3_reset(statement);
  Check(result, sqlite3_db_handle(statement));
  return false;
}

int SQLiteStatement::ColumnCount() const { return sqlite3_column_count(statement); }
std::string_view SQLiteStatement::ColumnName(int column) const { return sqlite3_column_name(statement, column); }

bool SQLiteStatement::IsNull(int column) const { return sqlite3_column_type(statement, column) == SQLITE_NULL; }
int64_t SQLiteStatement::Integer(int column) const { return sqlite3_column_int64(statement, column); }
double SQLiteStatement::Real(int column) const { return sqlite3_column_double(statement, column); }

std::string_view SQLiteStatement::Text(int column) const {
  const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement, column));
  return std::string_view(text, sqlite3_column_bytes(statement, column));
}

SQLiteConnection::SQLiteConnection(const std::string& path, int openFlags) {
  // In the shared cache a reader is refused while another connection writes, whatever the time-out.
  int flags = (openFlags & ~SQLITE_OPEN_SHAREDCACHE) | SQLITE_OPEN_PRIVATECACHE;
  // Connections agree in the memory of this process, the only one that uses the files. Otherwise each would make and
  // remove another file for that, which takes longer than to read a small table. Readers need the right to write for
  // it.
  const bool isForReading = flags & SQLITE_OPEN_READONLY;
  if (isForReading) flags ^= SQLITE_OPEN_READONLY | SQLITE_OPEN_READWRITE;
  const int result = sqlite3_open_v2(path.c_str(), &database, flags, "unix-excl");
  try {
    Check(result, database);
    sqlite3_busy_timeout(database, BusyTimeoutMilliseconds);
    // A misspelt column name is an error, not a text.
    sqlite3_db_config(database, SQLITE_DBCONFIG_DQS_DML, 0, nullptr);
    if (isForReading) {
      sqlite3_db_config(database, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);
      return;
    }
    // Two connections that switch a new file at once would refuse each other.
    static std::mutex switching;
    const std::lock_guard lock(switching);
    // An empty file has nothing that a journal could bring back, and each costs two disk syncs.
    std::error_code isMissing;
    const auto size = std::filesystem::file_size(path, isMissing);
    if (isMissing || size == 0) Execute("pragma journal_mode = memory");
    Execute("pragma journal_mode = wal");
    Execute("pragma synchronous = full");  // what is committed outlives a power cut
    sqlite3_wal_hook(database, KeepSmallLog, nullptr);
  } catch (...) {
    sqlite3_close_v2(database);
    throw;
  }
}

SQLiteConnection::~SQLiteConnection() { sqlite3_close_v2(database); }

SQLiteStatement SQLiteConnection::Prepare(std::string_view sql) {
  sqlite3_stmt* statement = nullptr;
  Check(sqlite3_prepare_v2(database, sql.data(), static_cast<int>(sql.size()), &statement, nullptr), database);
  return SQLiteStatement(statement);
}

void SQLiteConnection::RunInTransaction(const std::function<void()>& action) {
  Execute("begin immediate");
  try {
    action();
    Execute("commit");
  } catch (...) {
    // Some failures, a full disk among them, have ended the transaction already.
    if (!sqlite3_get_autocommit(database)) Execute("rollback");
    throw;
  }
}

std::string SQLiteConnection::Quote(std::string_view name) {
  std::string quoted = "\"";
  for (const char c : name) quoted.append(c == '"' ? 2 : 1, c);
  return quoted + '"';
}

}  // namespace Korvo
