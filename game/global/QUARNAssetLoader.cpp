/*
 * Passes requests for texts and sprites on to VarekAssetLoader.
 */
#include "game/global/QUARNAssetLoader.h"

#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Quarn {

using Varek::VarekAssetLoader;

RoutineOf<std::string> QUARNAssetLoader::LoadTranslateJson(std::string assetBundleName, std::string resourceName) {
  const auto asset = co_await VarekAssetLoader::LoadFromAssetBundle<TextAsset>(assetBundleName, resourceName);
  // A missing asset becomes an empty text, which is no JSON; InputFilter::SetKeywords then keeps
  // its old words.
  co_return asset ? asset->text : "";
}

RoutineOf<SpritePtr> QUARNAssetLoader::LoadSprite(std::string assetBundleName, std::string resourceName) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(assetBundleName, resourceName);
}

}  // namespace Quarn
