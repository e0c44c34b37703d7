/*
 * Sends each request for an asset through the table of replacements and then on to AssetLoader.
 * Callers keep using the original names while a replacement holds. These functions are no
 * coroutines themselves: the replacement is looked up at the call, and the routine that they
 * return does the loading.
 */
#include "game/manager/asset_bundle/VarekAssetLoader.h"

#include "common/asset_bundles/AssetLoader.h"
#include "game/model/mst/AssetBundleMstModel.h"

namespace Varek::Manager::AssetBundle {

// Bundle and resource are checked as a pair, and both names can come back changed. A new kind of
// load has to start here too, or it would miss replacements.
static Model::Mst::AssetBundleValue Replaced(const std::string& assetBundleName, const std::string& resourceName) {
  return Model::Mst::AssetBundleReplaceMstModelRepository::CheckReplace({assetBundleName, resourceName});
}

template <class T>
RoutineOf<Ptr<T>> VarekAssetLoader::LoadFromAssetBundle(std::string assetBundleName, std::string resourceName,
                                                        bool deletion) {
  const auto [bundle, asset] = Replaced(assetBundleName, resourceName);
  return AssetLoader::LoadFromAssetBundle<T>(bundle, asset, deletion);
}
// The template's body is visible only here, so each type that callers use needs such a line;
// without it their code compiles but doesn't link.
template RoutineOf<Ptr<Texture>> VarekAssetLoader::LoadFromAssetBundle(std::string, std::string, bool);
template RoutineOf<Ptr<TextAsset>> VarekAssetLoader::LoadFromAssetBundle(std::string, std::string, bool);
template RoutineOf<Ptr<DataAsset>> VarekAssetLoader::LoadFromAssetBundle(std::string, std::string, bool);
template RoutineOf<Ptr<Prefab>> VarekAssetLoader::LoadFromAssetBundle(std::string, std::string, bool);

RoutineOf<Ptr<Prefab>> VarekAssetLoader::LoadPrefabFromAssetBundle(std::string assetBundleName,
                                                                   std::string resourceName, bool deletion) {
  // Leaves the replacement to the template, so it is applied once.
  return LoadFromAssetBundle<Prefab>(assetBundleName, resourceName, deletion);
}

RoutineOf<TexturePtr> VarekAssetLoader::LoadTexture2DFromAssetBundle(std::string assetBundleName,
                                                                     std::string resourceName, bool deletion) {
  const auto [bundle, asset] = Replaced(assetBundleName, resourceName);
  return AssetLoader::LoadTexture2DFromAssetBundle(bundle, asset, deletion);
}

RoutineOf<SpritePtr> VarekAssetLoader::LoadSpriteFromAssetBundle(std::string assetBundleName, std::string resourceName,
                                                                 Vector2 pivot, bool deletion) {
  const auto [bundle, asset] = Replaced(assetBundleName, resourceName);
  return AssetLoader::LoadSpriteFromAssetBundle(bundle, asset, pivot, deletion);
}

}  // namespace Varek::Manager::AssetBundle
