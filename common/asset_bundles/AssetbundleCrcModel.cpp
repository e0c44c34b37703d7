/*
 * Reads check sums from the records in Rdb and finds one by its bundle name; the list is built
 * anew for each lookup, so nothing is kept between calls.
 */
#include "common/asset_bundles/AssetbundleCrcModel.h"

#include <charconv>

#include "common/data/Rdb.h"

namespace LuskoCommon {

using Data::Assetbundle::AssetbundleCrcRecord;

AssetbundleCrcModel::AssetbundleCrcModel(const AssetbundleCrcRecord& record) : assetbundleName(record.assetbundleName) {
  // Stops at the first character that is no digit, so "12x" gives 12; without leading digits, or
  // above 32 bits, crc stays 0.
  std::from_chars(record.crc.data(), record.crc.data() + record.crc.size(), crc);
}

std::vector<AssetbundleCrcModel> AssetbundleCrcModelRepository::GetAssetbundleCrcModelList() {
  std::vector<AssetbundleCrcModel> models;
  for (const auto& record : Rdb::Instance().GetDataSync<AssetbundleCrcRecord>()) models.emplace_back(record);
  return models;
}

std::optional<AssetbundleCrcModel> AssetbundleCrcModelRepository::GetAssetbundleCrcModelByAssetbundleName(
    const std::string& assetbundleName) {
  for (const auto& model : GetAssetbundleCrcModelList())
    if (model.assetbundleName == assetbundleName) return model;
  return std::nullopt;
}

}  // namespace LuskoCommon
