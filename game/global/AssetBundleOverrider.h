#pragma once
#include "common/asset_bundles/IAssetBundleOverrider.h"
#include "engine/core/Routine.h"
#include "engine/data/Json.h"
#include "framework/common/KorvoSingleton.h"
#include "game/Varek.h"

namespace Quarn {

// Which pictures come out of another bundle in some languages. Nothing is replaced before the table is read.
//
//   {"TitleLogo": {"OriginalAssetBundleName": "title", "OverrideAssetBundleName": "Title", "Languages": ["KR"]}}
class AssetBundleOverrider : public KorvoSingleton<AssetBundleOverrider>, public IAssetBundleOverrider {
 public:
  static constexpr const char* InitAssetBundleName = "overrideassetbundles";
  static constexpr const char* InitAssetName = "OverrideAssetBundles";

  // Reads the table that the server publishes, or else the one that comes with the program.
  Routine Initialize();
  void Initialize(std::string_view json);

  // The bundle that holds the asset for the player's language.
  std::string Resolve(const std::string& assetBundleName, std::string_view assetName) const override;

 private:
  Json AssetBundleOverrideInfo;
};

}  // namespace Quarn
