#pragma once
#include "engine/assets/Assets.h"
#include "game/Varek.h"

namespace Varek::Manager::AssetBundle {

// Where the game gets what the content host has. A feature's loader knows its names and is a line over this:
//
//   RoutineOf<SpritePtr> ItemAssetLoader::LoadIcon(const ItemMstModel& item) {
//     return VarekAssetLoader::LoadSpriteFromAssetBundle(item->assetBundleName, item->resourceName);
//   }
//   if (const auto icon = co_await ItemAssetLoader::LoadIcon(item)) iconImage->SetSprite(icon);
//
// Every load ends, with the asset or with none, and what it gives lasts as long as it is held. The server may have
// replaced an asset for a time. `deletion` lets the bundle go as soon as a detail screen closes.
struct VarekAssetLoader {
  // T is Texture, TextAsset, DataAsset (a rig, an effect, any JSON) or Prefab.
  template <class T>
  static RoutineOf<Ptr<T>> LoadFromAssetBundle(std::string assetBundleName, std::string resourceName,
                                               bool deletion = false);
  static RoutineOf<Ptr<Prefab>> LoadPrefabFromAssetBundle(std::string assetBundleName, std::string resourceName,
                                                          bool deletion = false);
  static RoutineOf<TexturePtr> LoadTexture2DFromAssetBundle(std::string assetBundleName, std::string resourceName,
                                                            bool deletion = false);
  static RoutineOf<SpritePtr> LoadSpriteFromAssetBundle(std::string assetBundleName, std::string resourceName,
                                                        Vector2 pivot = {0.5f, 0.5f}, bool deletion = false);
};

}  // namespace Varek::Manager::AssetBundle

namespace Varek {
using Manager::AssetBundle::VarekAssetLoader;
}
