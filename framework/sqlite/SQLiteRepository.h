#pragma once
#include "framework/sqlite/SQLiteConnection.h"

namespace Korvo {

enum class StorageUsage { AlwaysReadOnly, ForRead, ForWrite };

class SQLiteStorage {
 public:
  SQLiteStorage(std::string source, std::string real)
      : SourceStoragePath(std::move(source)), RealStoragePath(std::move(real)) {}

  SQLiteConnection SQLiteOpenForRead() const;
  SQLiteConnection SQLiteOpenForWrite() const;
  static std::string GetVersion(std::string_view path) { return "0"; }

  std::string SourceStoragePath;  // what was asked for
  std::string RealStoragePath;    // the file that is opened
};

class SQLiteRepository {
 public:
  // Finds a database file; one that comes with the program is first copied to where it can be written, unless a copy is
  // there. A missing file is an error except for writing, which creates it.
  static SQLiteStorage Create(const std::string& source, StorageUsage usage);
  // Calls one of the two before it returns.
  static void Create(const std::string& source, StorageUsage usage, const std::function<void(SQLiteStorage)>& onFound,
                     const std::function<void(std::exception_ptr)>& onError);

  static SQLiteConnection DirectOpenForRead(const std::string& path);
  static SQLiteConnection DirectOpenForWrite(const std::string& path);
};

}  // namespace Korvo
