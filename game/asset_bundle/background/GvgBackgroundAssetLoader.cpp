/*
 * Loads the numbered pictures of a guild battle, as sprites or as a texture. The first number
 * picks the bundle and the second the asset in it, and Numbered pads both to three digits. AssetOf
 * builds the asset name and logs the request before VarekAssetLoader is called.
 */
#include "game/asset_bundle/background/GvgBackgroundAssetLoader.h"

#include "engine/core/Log.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Background {

namespace {

// 5 becomes "005"; a number above 999 keeps all its digits.
std::string Numbered(const char* prefix, int number) { return fmt::format("{}{:03}", prefix, number); }

// The picture of that number, which is about to be loaded.
std::string AssetOf(const char* kind, const char* bundlePrefix, const char* assetPrefix, int number) {
  // The log gets the bare prefixes and the unpadded picture number; the number of the bundle isn't
  // in it.
  Log::Debug("<color=lime>{} </color>{}{} {}", kind, bundlePrefix, assetPrefix, number);
  return Numbered(assetPrefix, number);
}

}  // namespace

RoutineOf<SpritePtr> GvgBackgroundAssetLoader::LoadGvgBackgroundSprite(int type, int value, Vector2 pivot) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(
      Numbered(AssetBundleNamePrefix, type),
      AssetOf("ResourceSpriteNamePrefix", AssetBundleNamePrefix, ResourceSpriteNamePrefix, value), pivot);
}

RoutineOf<TexturePtr> GvgBackgroundAssetLoader::LoadGvgBackgroundTexture2D(int type, int value) {
  // Type 2 and value 5 give "texture005Custom" in "gvg_background/002"; the suffix is joined on
  // after logging.
  return VarekAssetLoader::LoadTexture2DFromAssetBundle(
      Numbered(AssetBundleNamePrefix, type),
      AssetOf("ResourceTextureNamePrefix", AssetBundleNamePrefix, ResourceTextureNamePrefix, value) +
          ResourceTextureNameSuffix);
}

RoutineOf<SpritePtr> GvgBackgroundAssetLoader::LoadGvgRevivalBackgroundSprite(int otherType, int value) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(
      Numbered(OtherAssetBundleNamePrefix, otherType),
      AssetOf("RevivalResourceSpriteNamePrefix", OtherAssetBundleNamePrefix, RevivalResourceSpriteNamePrefix, value));
}

RoutineOf<SpritePtr> GvgBackgroundAssetLoader::LoadGvgSpRecoveryBackgroundSprite(int otherType, int value) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(
      Numbered(OtherAssetBundleNamePrefix, otherType),
      AssetOf("SpRecoveryResourceSpriteNamePrefix", OtherAssetBundleNamePrefix, SpRecoveryResourceSpriteNamePrefix,
              value));
}

}  // namespace Varek::AssetBundle::Background
