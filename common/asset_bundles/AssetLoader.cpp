/*
 * Turns the manager's operations into coroutines that return the asset itself. Most loads simply
 * wait for their operation, but a sprite can be handed out without a texture when the host takes
 * too long. FillLate then goes on in the background, repeats lost loads and fills that same
 * Sprite, which Whole can wait for. Until then the sprite has neither texture nor name; the
 * texture of Nothing() marks one that stays without a picture.
 */
#include "common/asset_bundles/AssetLoader.h"

#include <array>

#include "common/asset_bundles/AssetBundleManager.h"
#include "engine/ui/Image.h"
#include "framework/common/KorvoCoroutine.h"

namespace LuskoCommon {

RoutineOf<bool> AssetLoader::InitializeAssetBundle() {
  // The address has to be set first, because the download that Initialize starts puts it before
  // the manifest's name.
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
// The template's body is visible in this file only, so each type used elsewhere needs its line
// here; another one would fail to link.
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

// Stands for a picture that came too late to be none.
static const TexturePtr& Nothing() {
  // It is the same texture at each call, so Whole can recognise it by comparison.
  static const auto& clear = *new TexturePtr(Texture::FromPixels(1, 1, std::array<uint8_t, 4>{}, "nothing"));
  return clear;
}

static bool Fill(Sprite& sprite, const AssetBundleManager::Operation& load, const std::string& assetName) {
  if (load->IsError()) AssetBundleManager::ResetDownloadError(load->GetAssetBundleName());
  const auto texture = load->GetAsset<Texture>();
  // Also the way out for a load that isn't done. The sprite is left untouched, and its empty name
  // keeps it late for Whole.
  if (!texture) return false;
  sprite.name = assetName;
  sprite.texture = texture.Shared();
  return true;
}

// For what has had no size until now.
static void MeasureAnew(const SpritePtr& sprite) {
  if (!sprite) return;
  SceneObject::ForEachRoot([&](SceneObject& root) {
    for (const auto& image : root.GetComponentsInChildren<Image>(true)) {
      if (image->Sprite() != sprite) continue;
      const Transform& place = image->GetObject().GetTransform();
      // An image that has a size already, or whose anchors differ, keeps its size.
      if (place.SizeDelta() == Vector2() && place.AnchorMin() == place.AnchorMax()) image->SetNativeSize();
      // The pointer is the same as before and only the texture behind it is new, so the sprite is
      // taken off and set again.
      image->SetSprite(nullptr);
      image->SetSprite(sprite);
    }
    return true;
  });
}

// As soon as the host speaks, if anybody still holds the sprite.
static Routine FillLate(std::weak_ptr<Sprite> late, std::string assetBundleName, std::string assetName, bool deletion,
                        AssetBundleManager::Operation load) {
  constexpr double pause = 1;
  while (true) {
    if (!load->IsDone()) co_await *load;
    // The sprite is held only within this statement. During the waits just the weak_ptr is left,
    // so the loop ends once everybody else has dropped the sprite.
    if (const auto sprite = late.lock(); !sprite || Fill(*sprite, load, assetName)) {
      co_return MeasureAnew(sprite);
    } else if (!load->IsLost()) {
      // Another attempt would bring nothing, and this texture ends the waiting in Whole.
      sprite->texture = Nothing();
      co_return;
    }
    co_await UnscaledSeconds(pause);
    load = AssetBundleManager::LoadAssetAsync(assetBundleName, assetName, AssetKind::Texture, deletion);
  }
}

RoutineOf<SpritePtr> AssetLoader::LoadSpriteFromAssetBundle(std::string assetBundleName, std::string assetName,
                                                            Vector2 pivot, bool deletion, bool isForceUpdate) {
  const auto load =
      AssetBundleManager::LoadAssetAsync(assetBundleName, assetName, AssetKind::Texture, deletion, isForceUpdate);
  // Patience counts only while a bundle has to come from the host; a cached one is awaited to its
  // end.
  co_await Until([&] { return load->IsDone() || (load->AwaitsHost() && AssetBundleManager::IsPatienceOver()); });
  const auto sprite = std::make_shared<Sprite>(Sprite{.pivot = pivot});
  if (!Fill(*sprite, load, assetName)) {
    // A load that ended without being lost has no picture to give. One that was lost or is still
    // running leaves a sprite without a texture to FillLate.
    if (load->IsDone() && !load->IsLost()) co_return nullptr;
    KorvoCoroutine::Process(FillLate(sprite, assetBundleName, assetName, deletion, load));
  }
  co_return sprite;
}

RoutineOf<SpritePtr> AssetLoader::Whole(RoutineOf<SpritePtr> load) {
  const auto sprite = co_await std::move(load);
  // Fill sets both fields and a final failure sets the texture alone; either ends the wait.
  // Holding the sprite here also keeps FillLate from giving up.
  const auto isLate = [&] { return sprite && !sprite->texture && sprite->name.empty(); };
  if (isLate()) co_await Until([&] { return !isLate(); });
  co_return sprite && sprite->texture == Nothing() ? nullptr : sprite;
}

}  // namespace LuskoCommon
