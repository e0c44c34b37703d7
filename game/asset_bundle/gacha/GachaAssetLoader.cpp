/*
 * Loads the presenters' costume textures, the rate pictures and the review picture. The three
 * costume loads each pick a pair of names from the record and share one function that adds the
 * atlas prefix. Only the review picture depends on the language.
 */
#include "game/asset_bundle/gacha/GachaAssetLoader.h"

#include "game/config/gacha/GachaDefine.h"
#include "game/data/gacha/GachaDrawRecords.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Gacha {

// Takes the resource name first, while VarekAssetLoader wants the bundle first. Both are strings,
// so a mix-up would still compile.
RoutineOf<TexturePtr> GachaAssetLoader::LoadGachaCharacterSpineAtlasTexture(std::string resourceName,
                                                                            std::string assetBundleName) {
  return VarekAssetLoader::LoadTexture2DFromAssetBundle(
      std::move(assetBundleName), GachaDefine::GachaCharacterAtlasPrefixName + std::move(resourceName));
}

// The names are copied into the arguments, so the record need not outlive the call.
RoutineOf<TexturePtr> GachaAssetLoader::LoadDuzaviSpineAtlasTexture(const CostumeParamRecord& costume) {
  return LoadGachaCharacterSpineAtlasTexture(costume.duzaviResourceName, costume.duzaviAssetBundleName);
}
RoutineOf<TexturePtr> GachaAssetLoader::LoadRezeSpineAtlasTexture(const CostumeParamRecord& costume) {
  return LoadGachaCharacterSpineAtlasTexture(costume.rezeResourceName, costume.rezeAssetBundleName);
}
RoutineOf<TexturePtr> GachaAssetLoader::LoadRezeHeadSpineAtlasTexture(const CostumeParamRecord& costume) {
  return LoadGachaCharacterSpineAtlasTexture(costume.rezeHeadResourceName, costume.rezeHeadAssetBundleName);
}

// The bundle name comes without its folder: "1" and "a" give "gachaRate1" in "gacha_rate/a".
RoutineOf<SpritePtr> GachaAssetLoader::LoadGachaRateSprite(std::string resourceName, std::string assetBundleName) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle("gacha_rate/" + assetBundleName, "gachaRate" + resourceName);
}

RoutineOf<SpritePtr> GachaPromotionAssetLoader::LoadGachaPromotionData() {
  return LoadSprite(std::string("quarn_reviewpromotionimg_") + LocalizationManager::GetLanguageFolderName());
}
// The sprite has the same name in each bundle, so the bundle alone decides the language.
RoutineOf<SpritePtr> GachaPromotionAssetLoader::LoadSprite(std::string assetBundleName) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(std::move(assetBundleName), "ReviewPromotionImg");
}

}  // namespace Varek::AssetBundle::Gacha
