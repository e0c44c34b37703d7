#pragma once
#include "common/data/RecordBase.h"

namespace LuskoCommon::Data::Mst {

// A sound or movie that the device downloads by itself, beside the asset bundles.
struct ResourceFileMstRecord : RecordBase {
  int resourceFileMstId{};
  std::string resourceName;  // its path, here and on the server
  int androidFileSize{}, iosFileSize{};
  std::string androidHash, iosHash;  // MD5 in lower-case digits; empty: not for this platform
  bool isEveryTimeDownload{};        // fetched by those who need it, not with the others

  RECORD(ResourceFileMstRecord, resourceFileMstId, resourceName, androidFileSize, iosFileSize, androidHash, iosHash,
         isEveryTimeDownload)
  PRIMARY_KEY(resourceFileMstId)
};

// The same as it was when the device last had that file.
struct LocalResourceFileMstRecord : RecordBase {
  int resourceFileMstId{};
  std::string resourceName;
  int androidFileSize{}, iosFileSize{};
  std::string androidHash, iosHash;

  RECORD(LocalResourceFileMstRecord, resourceFileMstId, resourceName, androidFileSize, iosFileSize, androidHash,
         iosHash)
  PRIMARY_KEY(resourceFileMstId)
};

}  // namespace LuskoCommon::Data::Mst
