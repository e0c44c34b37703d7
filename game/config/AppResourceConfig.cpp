#include "game/config/AppResourceConfig.h"

#include <fmt/format.h>
#include <openssl/evp.h>

#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "framework/file/FileManager.h"

namespace Varek::Config {

static std::string HashedName(int category, std::string_view filePath) {
  const std::string named = fmt::format("{}-{}\n", category, filePath);
  uint8_t digest[20];
  EVP_Digest(named.data(), named.size(), digest, nullptr, EVP_sha1(), nullptr);
  std::string name;
  for (const uint8_t byte : digest) name += fmt::format("{:02X}", byte);
  return name;
}

std::string AppResourceConfig::GetLocalDBFileCachePath(const RecordType& recordType) const {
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
