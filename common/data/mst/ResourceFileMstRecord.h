#pragma once
#include "common/data/RecordBase.h"

namespace LuskoCommon::Data::Mst {

// (namespace `LuskoCommon.Data.Mst`, base `RecordBase`; a master-table row, its property names are its wire keys and
// local-table columns, Part 4.103).
struct ResourceFileMstRecord : RecordBase {
  int resourceFileMstId{};
  std::string resourceName;
  int androidFileSize{}, iosFileSize{};
  std::string androidHash, iosHash;
  bool isEveryTimeDownload{};

  RECORD(ResourceFileMstRecord, resourceFileMstId, resourceName, androidFileSize, iosFileSize, androidHash, iosHash,
         isEveryTimeDownload)
  PRIMARY_KEY(resourceFileMstId)
};

}  // namespace LuskoCommon::Data::Mst
