#include "game/asset_bundle/background/GvgBackgroundAssetLoader.h"

#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Background {

namespace {

std::string Numbered(const char* prefix, int number) { return fmt::format("{}{:03}", prefix, number); }

}  // namespace

RoutineOf<SpritePtr> GvgBackgroundAssetLoader::LoadGvgBackgroundSprite(int type, int value, Vector2 pivot) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(Numbered(AssetBundleNamePrefix, type),
                                                     Numbered(ResourceSpriteNamePrefix, value), pivot);
}

RoutineOf<TexturePtr> GvgBackgroundAssetLoader::LoadGvgBackgroundTexture2D(int type, int value) {
  return VarekAssetLoader::LoadTexture2DFromAssetBundle(
      Numbered(AssetBundleNamePrefix, type), Numbered(ResourceTextureNamePrefix, value) + ResourceTextureNameSuffix);
}

RoutineOf<SpritePtr> GvgBackgroundAssetLoader::LoadGvgRevivalBackgroundSprite(int otherType, int value) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(Numbered(OtherAssetBundleNamePrefix, otherType),
                                                     Numbered(RevivalResourceSpriteNamePrefix, value));
}

RoutineOf<SpritePtr> GvgBackgroundAssetLoader::LoadGvgSpRecoveryBackgroundSprite(int otherType, int value) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(Numbered(OtherAssetBundleNamePrefix, otherType),
                                                     Numbered(SpRecoveryResourceSpriteNamePrefix, value));
}

}  // namespace Varek::AssetBundle::Background
