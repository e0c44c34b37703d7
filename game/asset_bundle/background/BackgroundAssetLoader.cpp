/*
 * Loads the picture and the effect of a quest background, each from a bundle of its own named
 * after the background. The name goes into both the bundle path, after a slash, and the asset
 * name, after an underscore. For an ending, the language is added to the name first.
 */
#include "game/asset_bundle/background/BackgroundAssetLoader.h"

#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Background {

namespace {

const char* EndingSuffix() {
  const auto language = LocalizationManager::Language();
  // Every language other than KR and EN falls to "eu".
  return language == LanguageType::KR ? "kr" : language == LanguageType::EN ? "en" : "eu";
}

}  // namespace

RoutineOf<SpritePtr> BackgroundAssetLoader::LoadQuestBackgroundTexture(std::string name, bool isEnding) {
  // The suffix must go on before the names are built, as both use it: "stage" in English gives
  // "quest_background_texture/stageen".
  if (isEnding) name += EndingSuffix();
  return VarekAssetLoader::LoadSpriteFromAssetBundle(GetTextureAssetBundleName(name), GetTextureResourceName(name));
}

RoutineOf<Ptr<Prefab>> BackgroundAssetLoader::LoadQuestBackgroundEffect(const std::string& name) {
  return VarekAssetLoader::LoadPrefabFromAssetBundle(GetEffectAssetBundleName(name), GetEffectResourceName(name));
}

std::string BackgroundAssetLoader::GetTextureAssetBundleName(const std::string& name) {
  return fmt::format("{}/{}", QuestBackgroundTextureAssetBundleNamePrefix, name);
}

std::string BackgroundAssetLoader::GetTextureResourceName(const std::string& name) {
  return fmt::format("{}_{}", QuestBackgroundTextureResourceNamePrefix, name);
}

std::string BackgroundAssetLoader::GetEffectAssetBundleName(const std::string& name) {
  return fmt::format("{}/{}", QuestBackgroundEffectAssetBundleNamePrefix, name);
}

std::string BackgroundAssetLoader::GetEffectResourceName(const std::string& name) {
  return fmt::format("{}_{}", QuestBackgroundEffectResourceNamePrefix, name);
}

}  // namespace Varek::AssetBundle::Background
