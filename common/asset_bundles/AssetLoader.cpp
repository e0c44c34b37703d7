#include "common/asset_bundles/AssetLoader.h"

#include "common/asset_bundles/AssetBundleManager.h"

namespace LuskoCommon {

RoutineOf<bool> AssetLoader::InitializeAssetBundle() {
  AssetBundleManager::SetDevelopmentAssetBundleServer();
  const auto operation = AssetBundleManager::Initialize();
  co_await *operation;
  co_return AssetBundleManager::IsSetAssetBundleManifest();
}

template <class T>
RoutineOf<Ptr<T>> AssetLoader::LoadFromAssetBundle(std::string assetBundleName, std::string assetName, bool deletion,
                                                   bool isForceUpdate) {
  const auto operation =
      AssetBundleManager::LoadAssetAsync(assetBundleName, assetName, AssetKindOf<T>(), deletion, isForceUpdate);
  co_await *operation;
  if (operation->IsError()) AssetBundleManager::ResetDownloadError(operation->GetAssetBundleName());
  co_return operation->template GetAsset<T>();
}
template RoutineOf<Ptr<Texture>> AssetLoader::LoadFromAssetBundle(std::string, std::string, bool, bool);
template RoutineOf<Ptr<TextAsset>> AssetLoader::LoadFromAssetBundle(std::string, std::string, bool, bool);
template RoutineOf<Ptr<DataAsset>> AssetLoader::LoadFromAssetBundle(std::string, std::string, bool, bool);
template RoutineOf<Ptr<Prefab>> AssetLoader::LoadFromAssetBundle(std::string, std::string, bool, bool);

RoutineOf<Ptr<Prefab>> AssetLoader::LoadPrefabFromAssetBundle(std::string assetBundleName, std::string assetName,
                                                              bool deletion, bool isForceUpdate) {
  return LoadFromAssetBundle<Prefab>(assetBundleName, assetName, deletion, isForceUpdate);
}

RoutineOf<TexturePtr> AssetLoader::LoadTexture2DFromAssetBundle(std::string assetBundleName, std::string assetName,
                                                                bool deletion, bool isForceUpdate) {
  co_return (co_await LoadFromAssetBundle<Texture>(assetBundleName, assetName, deletion, isForceUpdate)).Shared();
}

RoutineOf<SpritePtr> AssetLoader::LoadSpriteFromAssetBundle(std::string assetBundleName, std::string assetName,
                                                            Vector2 pivot, bool deletion, bool isForceUpdate) {
  const auto texture = co_await LoadTexture2DFromAssetBundle(assetBundleName, assetName, deletion, isForceUpdate);
  if (!texture) co_return nullptr;
  co_return std::make_shared<Sprite>(Sprite{.name = assetName, .texture = texture, .pivot = pivot});
}

}  // namespace LuskoCommon
