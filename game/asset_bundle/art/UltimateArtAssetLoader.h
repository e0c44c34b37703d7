#pragma once
#include "engine/assets/Assets.h"
#include "game/Varek.h"

namespace Varek::AssetBundle::Art {

// What shows when a god is called: the parts and pictures of its movie, and its hit.
struct UltimateArtAssetLoader {
  static constexpr const char* ultimateArtPrefabPrefix = "ultimate_art_prefab";

  static RoutineOf<Ptr<Prefab>> LoadUltimateArtMovieParts(int godType, std::string resourceName);
  static RoutineOf<TexturePtr> LoadUltimateArtMovieTexture(int godType, std::string resourceName);
  static RoutineOf<Ptr<Prefab>> LoadUltimateArtAttackEffectParts(int godType);

  static std::string GetAssetBundleName(int godType);
  static std::string GetAttackEffectResourceName(int godType);
};

}  // namespace Varek::AssetBundle::Art

namespace Varek {
using AssetBundle::Art::UltimateArtAssetLoader;
}
