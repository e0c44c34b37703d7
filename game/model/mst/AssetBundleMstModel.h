#pragma once
#include "game/data/mst/BannerMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Mst {

using AssetBundleMstModel = MstModel<Data::Mst::AssetBundleMstRecord>;
using AssetBundleMstModelRepository = MstRepository<AssetBundleMstModel>;

// What is to be loaded.
struct AssetBundleValue {
  std::string AssetBundleName;
  std::string ResourceName;
};

using AssetBundleReplaceMstModel = MstModel<Data::Mst::AssetBundleReplaceMstRecord>;

struct AssetBundleReplaceMstModelRepository : MstRepository<AssetBundleReplaceMstModel> {
  // What is loaded in its place these days: by the first rule that fits, and no further one.
  static AssetBundleValue CheckReplace(AssetBundleValue value);
};

}  // namespace Varek::Model::Mst
