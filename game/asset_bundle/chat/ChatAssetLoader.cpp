/*
 * Finds the bundle that holds a stamp's picture in the wanted language and loads the sprite from
 * it. Both stamp loads leave the folder to GetAssetBundleName, and their sprite names do not
 * depend on the language. Items of other kinds are passed on to ItemAssetLoader.
 */
#include "game/asset_bundle/chat/ChatAssetLoader.h"

#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Chat {

RoutineOf<SpritePtr> ChatAssetLoader::LoadStampSprite(ChatStampMstModel stamp, LanguageType language) {
  if (!stamp) co_return nullptr;
  co_return co_await VarekAssetLoader::LoadSpriteFromAssetBundle(
      GetAssetBundleName(language, stamp->assetBundleName, ChatStampImageType::ChatStampImage),
      ChatStampImagePrefix + stamp->resourceName);
}

RoutineOf<SpritePtr> ChatAssetLoader::LoadStampItemSprite(ItemMstModel item, LanguageType language) {
  if (!item) co_return nullptr;
  co_return co_await VarekAssetLoader::LoadSpriteFromAssetBundle(
      GetAssetBundleName(language, item->assetBundleName, ChatStampImageType::ItemImage),
      ItemImagePrefix + item->resourceName);
}

// A null item takes the ItemAssetLoader way, as the test for a stamp needs an item.
RoutineOf<SpritePtr> ChatAssetLoader::LoadItemOrStampSprite(const ItemMstModel& item) {
  return item && item.IsChatStampItem() ? LoadStampItemSprite(item) : ItemAssetLoader::LoadItemSprite(item);
}

// Japanese names stay as they are. For another language the item bundle "a" becomes
// "quarn_item/<language folder>/a".
std::string ChatAssetLoader::GetAssetBundleName(LanguageType language, const std::string& name,
                                                ChatStampImageType type) {
  if (language == LanguageType::JP) return name;
  const std::string folder = type == ChatStampImageType::ItemImage ? "quarn_item/" : "quarn_chatstamp/";
  return folder + LocalizationManager::GetLanguageFolderName(language) + "/" + name;
}

}  // namespace Varek::AssetBundle::Chat
