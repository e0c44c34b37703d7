#pragma once
#include <cstdint>
#include <functional>
#include <stdexcept>
#include <string>
#include <utility>
#include <variant>

#include "framework/Korvo.h"

struct sqlite3;
struct sqlite3_stmt;

namespace Korvo {

class SQLiteException : public std::runtime_error {
 public:
  SQLiteException(int result, const std::string& message) : std::runtime_error(message), result(result) {}
  const int result;  // SQLite's primary result code
};

// A value as a column holds it; the first alternative is the null of SQL. The text is someone else's.
using SQLiteValue = std::variant<std::monostate, int64_t, double, std::string_view>;

class SQLiteStatement {
 public:
  SQLiteStatement(SQLiteStatement&& other) noexcept : statement(std::exchange(other.statement, nullptr)) {}
  SQLiteStatement& operator=(SQLiteStatement&&) = delete;
  ~SQLiteStatement();

  // Positions count from 1. A bound text must stay as it is until the statement has run.
  void Bind(int position, const SQLiteValue& value);
  // True while there is a row to read. After the last one the statement can run again, with other values.
  bool Step();

  int ColumnCount() const;
  std::string_view ColumnName(int column) const;
  bool IsNull(int column) const;
  // The row's values until the next step, converted when they are of another type.
  int64_t Integer(int column) const;
  double Real(int column) const;
  std::string_view Text(int column) const;

 private:
  friend class SQLiteConnection;
  explicit SQLiteStatement(sqlite3_stmt* statement) : statement(statement) {}
  sqlite3_stmt* statement;
};

// An open database file, used by one thread at a time. Other connections to the same file go on reading what was
// committed while this one writes; a second writer waits some seconds for its turn. Every operation throws
// SQLiteException.
class SQLiteConnection {
 public:
  SQLiteConnection(const std::string& path, int openFlags);
  SQLiteConnection(SQLiteConnection&& other) noexcept : database(std::exchange(other.database, nullptr)) {}
  SQLiteConnection& operator=(SQLiteConnection&&) = delete;
  ~SQLiteConnection();

  SQLiteStatement Prepare(std::string_view sql);
  void Execute(std::string_view sql) { Prepare(sql).Step(); }
  // All that the action does, or nothing of it when it throws.
  void RunInTransaction(const std::function<void()>& action);

  static std::string Quote(std::string_view name);

 private:
  sqlite3* database = nullptr;
};

}  // namespace Korvo
