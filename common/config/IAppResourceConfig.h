#pragma once
#include "common/LuskoCommon.h"
#include "engine/data/Record.h"

namespace LuskoCommon {

// Where the client keeps what it has downloaded; bound in the container.
struct IAppResourceConfig {
  virtual ~IAppResourceConfig() = default;
  virtual std::string GetLocalDBFileCachePath(const RecordType& recordType) const = 0;  // the record class's database
  virtual std::string GetLocalCacheUrl(int category, std::string_view filePath) const = 0;
  virtual std::string GetLocalCachePath(int category, std::string_view filePath) const = 0;
};

}  // namespace LuskoCommon
