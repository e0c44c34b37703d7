/*
 * Derives the local place of downloads and databases from a digest of category and path, so the
 * same input leads to the same file at each start.
 */
#include "game/config/AppResourceConfig.h"

#include <fmt/format.h>

#include "engine/data/Bytes.h"
#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "framework/file/FileManager.h"

namespace Varek::Config {

static std::string HashedName(int category, std::string_view filePath) {
  // The line break is part of what is hashed. Any change to this format gives new names, and files
  // stored before are no longer found.
  return ToUpper(ToHexadecimal(Sha1(fmt::format("{}-{}\n", category, filePath))));
}

std::string AppResourceConfig::GetLocalDBFileCachePath(const RecordType& recordType) const {
  // A type named "ItemRecord" is hashed as "GameData/Item.db" in category 4.
  const std::string path = "GameData/" + Replace(recordType.Name(), "Record", ".db");
  return DataFolders::Path(DataFolder::Db) + "/" + HashedName(ResourceCategoryBytes, path);
}

std::string AppResourceConfig::GetLocalCacheUrl(int category, std::string_view filePath) const {
  return "file://" + GetLocalCachePath(category, filePath);
}

std::string AppResourceConfig::GetLocalCachePath(int category, std::string_view filePath) const {
  return FileManager::GetPersistentDataPath(HashedName(category, filePath));
}

}  // namespace Varek::Config
