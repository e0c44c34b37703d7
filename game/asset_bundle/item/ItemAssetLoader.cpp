/*
 * Turns an item master, bare names or a shop's icon string into a bundle name and an asset name,
 * and has VarekAssetLoader load the picture.
 */
#include "game/asset_bundle/item/ItemAssetLoader.h"

#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Item {

static std::string Prefix(bool isSIcon) {
  return isSIcon ? ItemAssetLoader::ItemImagePrefixS : ItemAssetLoader::ItemImagePrefix;
}

RoutineOf<SpritePtr> ItemAssetLoader::LoadItemSprite(const ItemMstModel& itemMstModel, bool isSIcon) {
  return LoadItemSpriteAddPrefix(itemMstModel, Prefix(isSIcon));
}

RoutineOf<SpritePtr> ItemAssetLoader::LoadItemSprite(const std::string& resourceName,
                                                     const std::string& assetBundleName, bool isSIcon) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(assetBundleName, Prefix(isSIcon) + resourceName);
}

// Master and prefix are taken by value because a coroutine keeps its parameters across a
// suspension, when a caller's temporaries may be gone.
RoutineOf<SpritePtr> ItemAssetLoader::LoadItemSpriteAddPrefix(ItemMstModel item, std::string prefix) {
  if (!item) co_return nullptr;
  co_return co_await VarekAssetLoader::LoadSpriteFromAssetBundle(item->assetBundleName, prefix + item->resourceName);
}

RoutineOf<SpritePtr> ItemAssetLoader::LoadShopIconItemSprite(std::string icon) {
  const size_t colon = icon.find(':');
  // Exactly one colon is accepted: "shop:Icon01" asks bundle "shop" for "Icon01", while "Icon01"
  // and "a:b:c" end with none.
  if (colon == std::string::npos || colon != icon.rfind(':')) co_return nullptr;
  co_return co_await VarekAssetLoader::LoadSpriteFromAssetBundle(icon.substr(0, colon), icon.substr(colon + 1));
}

}  // namespace Varek::AssetBundle::Item
