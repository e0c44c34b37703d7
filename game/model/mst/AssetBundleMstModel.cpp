/*
 * Swaps an asset that is about to be loaded for its replacement while a rule's time window is
 * open.
 */
#include "game/model/mst/AssetBundleMstModel.h"

#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::Mst {

AssetBundleValue AssetBundleReplaceMstModelRepository::CheckReplace(AssetBundleValue value) {
  for (const auto& rule : Rdb::Instance().GetDataSync<Record>()) {
    // A rule without a resource name moves the whole bundle: from a to b, a/x becomes b/x.
    const bool isForBundle = rule.beforeResourceName.empty();
    if (rule.beforeAssetBundleName != value.AssetBundleName || !IsOpenNow(rule.startTime, rule.endTime)) continue;
    if (!isForBundle && rule.beforeResourceName != value.ResourceName) continue;
    return {rule.afterAssetBundleName, isForBundle ? value.ResourceName : rule.afterResourceName};
  }
  return value;
}

}  // namespace Varek::Model::Mst
