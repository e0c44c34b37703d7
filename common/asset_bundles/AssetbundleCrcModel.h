#pragma once
#include "common/data/RecordBase.h"

namespace LuskoCommon::Data::Assetbundle {

struct AssetbundleCrcRecord : RecordBase {
  std::string assetbundleName;
  std::string crc;  // in decimal digits

  RECORD(AssetbundleCrcRecord, assetbundleName, crc)
  PRIMARY_KEY(assetbundleName)
};

}  // namespace LuskoCommon::Data::Assetbundle

namespace LuskoCommon {

// The check sum that the content host has published for a bundle.
struct AssetbundleCrcModel {
  explicit AssetbundleCrcModel(const Data::Assetbundle::AssetbundleCrcRecord& record);

  std::string assetbundleName;
  uint32_t crc{};  // 0 when the record has no such number
};

struct AssetbundleCrcModelRepository {
  static std::vector<AssetbundleCrcModel> GetAssetbundleCrcModelList();
  static std::optional<AssetbundleCrcModel> GetAssetbundleCrcModelByAssetbundleName(const std::string& assetbundleName);
};

}  // namespace LuskoCommon
