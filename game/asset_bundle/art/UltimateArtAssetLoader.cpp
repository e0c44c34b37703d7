/*
 * Loads what belongs to one god from a bundle chosen by godType alone; the caller names the
 * movie's parts and textures, while the name of the hit effect is derived here.
 */
#include "game/asset_bundle/art/UltimateArtAssetLoader.h"

#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Art {

RoutineOf<Ptr<Prefab>> UltimateArtAssetLoader::LoadUltimateArtMovieParts(int godType, std::string resourceName) {
  return VarekAssetLoader::LoadPrefabFromAssetBundle(GetAssetBundleName(godType), std::move(resourceName));
}

RoutineOf<TexturePtr> UltimateArtAssetLoader::LoadUltimateArtMovieTexture(int godType, std::string resourceName) {
  return VarekAssetLoader::LoadTexture2DFromAssetBundle(GetAssetBundleName(godType), std::move(resourceName));
}

RoutineOf<Ptr<Prefab>> UltimateArtAssetLoader::LoadUltimateArtAttackEffectParts(int godType) {
  return LoadUltimateArtMovieParts(godType, GetAttackEffectResourceName(godType));
}

std::string UltimateArtAssetLoader::GetAssetBundleName(int godType) {
  // The number isn't padded here, but it is in the hit's name: god 7 has "GDS007_Hit" in
  // "ultimate_art_prefab/7".
  return fmt::format("{}/{}", ultimateArtPrefabPrefix, godType);
}

std::string UltimateArtAssetLoader::GetAttackEffectResourceName(int godType) {
  return fmt::format("GDS{:03}_Hit", godType);
}

}  // namespace Varek::AssetBundle::Art
