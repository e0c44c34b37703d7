#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/model/item/ItemMstModel.h"

namespace Varek::AssetBundle::Item {

// The icons of items. Each load ends, with none when the picture or the master is missing.
struct ItemAssetLoader {
  static constexpr const char* ItemImagePrefix = "Item";
  static constexpr const char* ItemImagePrefixS = "Item_s_";

  static RoutineOf<SpritePtr> LoadItemSprite(const ItemMstModel& itemMstModel, bool isSIcon = false);
  static RoutineOf<SpritePtr> LoadItemSprite(const std::string& resourceName, const std::string& assetBundleName,
                                             bool isSIcon = false);
  static RoutineOf<SpritePtr> LoadItemSpriteAddPrefix(ItemMstModel itemMstModel, std::string prefix);
  static RoutineOf<SpritePtr> LoadShopIconItemSprite(std::string iconResourceString);  // "bundle:asset"
};

}  // namespace Varek::AssetBundle::Item

namespace Varek {
using AssetBundle::Item::ItemAssetLoader;
}
