#pragma once
#include "common/config/IAppResourceConfig.h"
#include "game/Varek.h"

namespace Varek::Config {

// Downloads and databases lie flat in their folders, named by the digest of their category and path.
class AppResourceConfig : public IAppResourceConfig {
 public:
  static constexpr int ResourceCategoryBytes = 4;

  std::string GetLocalDBFileCachePath(const RecordType& recordType) const override;
  std::string GetLocalCacheUrl(int category, std::string_view filePath) const override;
  std::string GetLocalCachePath(int category, std::string_view filePath) const override;
};

}  // namespace Varek::Config
