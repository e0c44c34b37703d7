/*
 * Loads card pictures and keeps their textures in memory. Each public load settles on a bundle
 * name and a prefix, then ends in Load, which skips cards without a resource name and puts the
 * loaded texture into one shared set. The set only grows until UnloadTextureCache empties it.
 */
#include "game/asset_bundle/card/CardAssetLoader.h"

#include <unordered_set>

#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Card {

static auto& TextureCacheList() {
  // Made once and never deleted, so static destructors release no texture through it when the
  // program exits.
  static auto& textures = *new std::unordered_set<TexturePtr>();
  return textures;
}

// The strings are taken by value so that the coroutine still has them after the caller's are gone;
// prefix must outlive it, as the constants do.
static RoutineOf<SpritePtr> Load(std::string bundle, const char* prefix, std::string resourceName,
                                 bool deletion = false) {
  if (resourceName.empty()) co_return nullptr;
  auto sprite =
      co_await VarekAssetLoader::LoadSpriteFromAssetBundle(bundle, prefix + resourceName, {0.5f, 0.5f}, deletion);
  if (sprite) TextureCacheList().insert(sprite->texture);
  co_return sprite;
}

static std::string BundleUnder(const char* root, const std::string& assetBundleName, const std::string& resourceName) {
  // The brackets make a std::string first, as two plain character pointers can't be added. "set1"
  // and "0012" under "cardl" give "cardl/set1/0012".
  return root + (CardAssetLoader::Delimiter + assetBundleName) + CardAssetLoader::Delimiter + resourceName;
}

RoutineOf<SpritePtr> CardAssetLoader::LoadCardLSprite(const CardMstModel& cardMstModel, bool deletion) {
  const auto& card = cardMstModel.OrBlank();
  return Load(BundleUnder(CardLRoot, card.assetBundleName, card.resourceName), CardLImagePrefix, card.resourceName,
              deletion);
}

RoutineOf<SpritePtr> CardAssetLoader::LoadCardSSprite(const CardMstModel& cardMstModel) {
  return LoadCardSSprite(cardMstModel.OrBlank().resourceName, cardMstModel.OrBlank().assetBundleName);
}

RoutineOf<SpritePtr> CardAssetLoader::LoadCardSSprite(const std::string& cardMstResourceName,
                                                      const std::string& cardMstAssetBundleName) {
  return Load(cardMstAssetBundleName, CardSImagePrefix, cardMstResourceName);
}

RoutineOf<SpritePtr> CardAssetLoader::LoadCardWeaponSprite(const std::string& cardMstResourceName,
                                                           const std::string& cardMstAssetBundleName) {
  return Load(cardMstAssetBundleName, CardWeaponImagePrefix, cardMstResourceName);
}

RoutineOf<SpritePtr> CardAssetLoader::LoadCardCrystalSprite(const std::string& assetBundleName,
                                                            const std::string& resourceName) {
  return Load(BundleUnder(CardCrystalLRoot, assetBundleName, resourceName), CardCrystalImagePrefix, resourceName);
}

void CardAssetLoader::UnloadTextureCache() { TextureCacheList().clear(); }

}  // namespace Varek::AssetBundle::Card
