/*
 * Loads the guild battle explanations, switching to a translated bundle where the language is not
 * Japanese. Sprite names are the same in all languages.
 */
#include "game/asset_bundle/gvg/GvgAssetLoader.h"

#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Gvg {

static bool IsJapanese() { return LocalizationManager::Language() == LanguageType::JP; }

RoutineOf<SpritePtr> GvgAssetLoader::LoadHowToPlayData(int id) {
  // Only pages 3 and 7 have translated bundles; the others come from "gvg_info_1" for everyone.
  const bool isTranslated = !IsJapanese() && (id == 3 || id == 7);
  return VarekAssetLoader::LoadSpriteFromAssetBundle(
      isTranslated ? "quarn_gvginfo_" + LocalizationManager::GetLanguageFolderName() : "gvg_info_1",
      "GvgInfo00" + std::to_string(id));
}

RoutineOf<SpritePtr> GvgColosseumSPInfoAssetLoader::LoadColosseumSpInfoSprite(std::string assetBundleBaseName,
                                                                              const std::string& resourceName) {
  // The language goes in before the slash: "a/b" becomes "quarn_a/<language folder>/b". A name
  // without a slash is left alone.
  if (const size_t slash = assetBundleBaseName.find('/'); !IsJapanese() && slash != std::string::npos)
    assetBundleBaseName =
        "quarn_" + assetBundleBaseName.insert(slash, "/" + LocalizationManager::GetLanguageFolderName());
  return VarekAssetLoader::LoadSpriteFromAssetBundle(assetBundleBaseName, resourceName);
}

}  // namespace Varek::AssetBundle::Gvg
