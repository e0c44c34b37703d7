#pragma once
#include "common/LuskoCommon.h"
#include "engine/assets/Assets.h"

namespace LuskoCommon {

// Turns a load of the bundle manager into a task with a result. Every load ends: with the asset, or with none when it
// or its bundle can't be had; the next one then tries again. Only a sprite is there after five seconds at the latest:
// one that the host still owes draws nothing, and gets its texture, and with it its size, once that has come.
struct AssetLoader {
  // Names the content host and fetches its manifest; false when there is none.
  static RoutineOf<bool> InitializeAssetBundle();

  // T is Texture, TextAsset, DataAsset or Prefab.
  template <class T>
  static RoutineOf<Ptr<T>> LoadFromAssetBundle(std::string assetBundleName, std::string assetName,
                                               bool deletion = false, bool isForceUpdate = false);
  static RoutineOf<Ptr<Prefab>> LoadPrefabFromAssetBundle(std::string assetBundleName, std::string assetName,
                                                          bool deletion = false, bool isForceUpdate = false);
  static RoutineOf<TexturePtr> LoadTexture2DFromAssetBundle(std::string assetBundleName, std::string assetName,
                                                            bool deletion = false, bool isForceUpdate = false);
  // The whole picture, a pixel to a unit of the canvas.
  static RoutineOf<SpritePtr> LoadSpriteFromAssetBundle(std::string assetBundleName, std::string assetName,
                                                        Vector2 pivot = {0.5f, 0.5f}, bool deletion = false,
                                                        bool isForceUpdate = false);
  // For whoever holds up nobody, and takes the texture out of the sprite or leaves what is shown until then: with the
  // texture, however late it comes, or none.
  static RoutineOf<SpritePtr> Whole(RoutineOf<SpritePtr> load);
};

}  // namespace LuskoCommon
