/*
 * Loads story backgrounds, first under the name for the player's language and then under the
 * English one if that gave no picture.
 */
#include "game/asset_bundle/story/StoryAssetLoader.h"

#include "common/asset_bundles/AssetLoader.h"
#include "engine/data/Text.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Story {

std::string StoryAssetLoader::GetConvertResourceName(const std::string& baseName, bool isForceEnglish) {
  if (!IsQuarnResource(baseName)) return baseName;
  const std::string name = Replace(baseName, QuarnPrefix, "");
  if (LocalizationManager::Language() == LanguageType::JP) return name + ".png";
  // An ending already in the name is taken off first, so that the language goes before it: with
  // English forced, "quarn_bg01.png" gives "bg01_en.png".
  return Replace(name, ".png", "") + "_" + (isForceEnglish ? "en" : LocalizationManager::GetLanguageFolderName()) +
         ".png";
}

RoutineOf<SpritePtr> StoryAssetLoader::LoadBackgroundSprite(std::string assetBundleName, std::string bgResourceName) {
  if (assetBundleName.empty() || bgResourceName.empty()) co_return nullptr;
  const std::string own = GetConvertResourceName(bgResourceName, false);
  const std::string english = GetConvertResourceName(bgResourceName, true);
  const auto sprite = co_await AssetLoader::Whole(VarekAssetLoader::LoadSpriteFromAssetBundle(assetBundleName, own));
  // Both names are equal for a resource without the prefix and for a Japanese player, so a second
  // load would only repeat the first.
  if (sprite || english == own) co_return sprite;
  co_return co_await VarekAssetLoader::LoadSpriteFromAssetBundle(assetBundleName, english);
}

}  // namespace Varek::AssetBundle::Story
