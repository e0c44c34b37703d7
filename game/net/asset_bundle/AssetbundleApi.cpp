/*
 * Downloads the platform's text list of bundle check sums, parses it and replaces the stored
 * AssetbundleCrcRecord rows with it.
 */
#include "game/net/asset_bundle/AssetbundleApi.h"

#include "common/asset_bundles/AssetBundleManager.h"
#include "common/data/Rdb.h"
#include "engine/data/Text.h"
#include "framework/http/Connection.h"
#include "game/config/EnvironmentDefine.h"

namespace Varek::Net::Http::Assetbundle {

using LuskoCommon::Data::Assetbundle::AssetbundleCrcRecord;

std::string AssetbundleApi::GetAssetbundleListUrl() {
  // Nothing is put between the server's URL and the platform name, so a slash there has to come
  // from one of the two.
  return Varek::Config::EnvironmentDefine::GetAssetBundleServerUrl() + AssetBundles::Utility::GetPlatformName() +
         "/hashList.txt";
}

void AssetbundleApi::GetCrcList(std::function<void(const AssetbundleGetCrcListRes&)> callback,
                                Callback<const KorvoHttpException&> onError) {
  const auto store = [callback](WWW& www) {
    const auto answer = CreateAssetbundleGetCrcListRes(www.Text());
    // Emptied first, so that a bundle gone from the new list leaves no old sum behind.
    Rdb::Instance().DeleteAll<AssetbundleCrcRecord>();
    Rdb::Instance().RegistrationDataAtLocalDB(answer.crcList);
    if (callback) callback(answer);
  };
  GetConnection::Create(GetAssetbundleListUrl())->SetEventHandlers(store, std::move(onError))->Start();
}

AssetbundleGetCrcListRes AssetbundleApi::CreateAssetbundleGetCrcListRes(std::string_view text) {
  AssetbundleGetCrcListRes answer;
  for (const auto& line : Split(text, "\n")) {
    const auto parts = Split(line, ":");
    // "ui:123" gives the bundle ui with the sum 123. A line without a colon, such as a blank one,
    // has fewer than two parts and is skipped; parts after the second are ignored.
    if (parts.size() >= 2) answer.crcList.push_back({.assetbundleName = parts[0], .crc = parts[1]});
  }
  return answer;
}

}  // namespace Varek::Net::Http::Assetbundle
