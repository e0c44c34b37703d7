#pragma once
#include <cstdint>

namespace LuskoCommon {

class StorageManager {
 public:
  static constexpr int byteNum = 1024;

  // Of the storage that the client writes to. Throws std::filesystem::filesystem_error.
  static int64_t GetFreeDiscSpaceMB();
  // A kilobyte short of a megabyte counts as a whole one.
  static constexpr int64_t ToMegabytes(int64_t bytes) { return (bytes + byteNum) / (byteNum * byteNum); }
};

}  // namespace LuskoCommon
