#pragma once
#include "common/asset_bundles/AssetbundleCrcModel.h"
#include "engine/core/Callback.h"
#include "framework/http/KorvoHttpException.h"
#include "game/Varek.h"

namespace Varek::Net::Http::Assetbundle {

struct AssetbundleGetCrcListRes {
  std::vector<LuskoCommon::Data::Assetbundle::AssetbundleCrcRecord> crcList;

  RECORD(AssetbundleGetCrcListRes, crcList)
};

// The check sums that the content host publishes for its bundles, a line "name:sum" for each.
struct AssetbundleApi {
  static std::string GetAssetbundleListUrl();
  // The stored list is replaced before the callback runs.
  static void GetCrcList(std::function<void(const AssetbundleGetCrcListRes&)> callback,
                         Callback<const KorvoHttpException&> onError = {});
  static AssetbundleGetCrcListRes CreateAssetbundleGetCrcListRes(std::string_view text);
};

}  // namespace Varek::Net::Http::Assetbundle
