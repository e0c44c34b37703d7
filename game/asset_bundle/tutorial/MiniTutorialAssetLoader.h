/*
 * Builds the bundle and asset names of a mini tutorial's picture from its number and the player's
 * language, and loads it.
 */
#pragma once
#include "engine/data/Format.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Tutorial {

// The picture that a mini tutorial explains, by the number of its kind.
struct MiniTutorialAssetLoader {
  static constexpr const char* assetBundleBaseName = "minitutorial";
  static constexpr const char* resourceBaseName = "MiniTutorial";

  // Number 7 gives "minitutorial/7" in Japanese and "quarn_minitutorial_new/en/7" where the
  // language folder is "en".
  static std::string GetAssetBundleName(int objectId) {
    if (LocalizationManager::Language() == LanguageType::JP) return Format("{0}/{1}", assetBundleBaseName, objectId);
    return Format("{0}/{1}/{2}", "quarn_minitutorial_new", LocalizationManager::GetLanguageFolderName(), objectId);
  }
  // Unlike in the bundle name, the number is padded to three digits here: 7 gives
  // "MiniTutorial007", and 1234 keeps all four.
  static std::string GetResourceName(int objectId) { return Format("{0}{1:D3}", resourceBaseName, objectId); }
  static RoutineOf<SpritePtr> LoadMinitutorialSprite(int objectId) {
    return VarekAssetLoader::LoadSpriteFromAssetBundle(GetAssetBundleName(objectId), GetResourceName(objectId));
  }
};

}  // namespace Varek::AssetBundle::Tutorial

namespace Varek {
using AssetBundle::Tutorial::MiniTutorialAssetLoader;
}  // namespace Varek
