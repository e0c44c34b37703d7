/*
 * Loads a photo stamp from the bundle folder that belongs to the player's language.
 */
#include "game/asset_bundle/photo_editor/PhotoStampAssetLoader.h"

#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::PhotoEditor {

RoutineOf<SpritePtr> PhotoStampAssetLoader::LoadStampIconSprite(std::string assetBundleName, std::string resourceName) {
  // Bundle "stamp01" becomes "photoevent/stamp01" in Japanese and "quarn_photoevent/en/stamp01"
  // where the language folder is "en". The resource name is the same for both.
  const std::string folder = LocalizationManager::Language() == LanguageType::JP
                                 ? "photoevent/"
                                 : "quarn_photoevent/" + LocalizationManager::GetLanguageFolderName() + "/";
  return VarekAssetLoader::LoadSpriteFromAssetBundle(folder + assetBundleName, std::move(resourceName));
}

}  // namespace Varek::AssetBundle::PhotoEditor
