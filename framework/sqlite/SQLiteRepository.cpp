/*
 * Maps a requested path to the file that is really opened, and opens connections with the flags
 * that the container's ISQLiteConfig gives. Paths inside the program's package are redirected to
 * the database folder; others are used as they are.
 */
#include "framework/sqlite/SQLiteRepository.h"

#include "engine/device/DataFolders.h"
#include "framework/common/DefaultContainer.h"
#include "framework/file/FileManager.h"
#include "framework/sqlite/SQLiteConfig.h"

namespace Korvo {

SQLiteConnection SQLiteStorage::SQLiteOpenForRead() const {
  return SQLiteRepository::DirectOpenForRead(RealStoragePath);
}
SQLiteConnection SQLiteStorage::SQLiteOpenForWrite() const {
  return SQLiteRepository::DirectOpenForWrite(RealStoragePath);
}

SQLiteConnection SQLiteRepository::DirectOpenForRead(const std::string& path) {
  return SQLiteConnection(path, DefaultContainer::Resolve<ISQLiteConfig>()->OpenFlagsForRead());
}
SQLiteConnection SQLiteRepository::DirectOpenForWrite(const std::string& path) {
  return SQLiteConnection(path, DefaultContainer::Resolve<ISQLiteConfig>()->OpenFlagsForReadWrite());
}

SQLiteStorage SQLiteRepository::Create(const std::string& source, StorageUsage usage) {
  const std::string package = FileManager::StreamingAssetsPath() + "/";
  if (source.starts_with(package)) {
    // Subfolders are kept: "cards/a.db" in the package becomes "cards/a.db" under the database
    // folder.
    const std::string real = DataFolders::Path(DataFolder::Db) + "/" + source.substr(package.size());
    // A copy that exists is left alone, so what was written to it stays even when the packaged
    // file differs.
    if (!FileManager::FileExists(real)) {
      const auto bytes = FileManager::ReadBinary(source);
      if (!bytes) throw std::runtime_error("Could not read " + source);
      FileManager::WriteBinary(real, *bytes);
    }
    return {source, real};
  }
  if (usage == StorageUsage::ForWrite || FileManager::FileExists(source)) return {source, source};
  throw std::runtime_error(source);
}

void SQLiteRepository::Create(const std::string& source, StorageUsage usage,
                              const std::function<void(SQLiteStorage)>& onFound,
                              const std::function<void(std::exception_ptr)>& onError) {
  std::optional<SQLiteStorage> found;
  try {
    found = Create(source, usage);
  } catch (...) {
    return onError(std::current_exception());
  }
  // Outside the try, so that an exception from onFound reaches the caller and doesn't call onError
  // as well.
  onFound(*found);
}

}  // namespace Korvo
