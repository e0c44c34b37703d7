#include "game/asset_bundle/item/LoadRewardSpriteManager.h"

#include "engine/core/Log.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::Model::Item {

RoutineOf<SpritePtr> LoadRewardSpriteManager::LoadSpriteByObjectTypeAndObjectId(ObjectType objectType, int objectId) {
  switch (objectType) {
    case ObjectType::Item:
    case ObjectType::RareItem:
      co_return co_await ItemAssetLoader::LoadItemSprite(ItemMstModelRepository::GetByItemMstId(objectId));
    case ObjectType::Card:
    case ObjectType::RareCard:
      co_return co_await CardAssetLoader::LoadCardSSprite(CardMstModelRepository::GetByCardMstId(objectId));
    case ObjectType::Money: co_return LocalImageAssetProvider::GetGoldImage();
    case ObjectType::CurrentCoin:
    case ObjectType::FreeCoin: co_return LocalImageAssetProvider::GetCrystalLargeImage();
    default: Log::Warning("objectType not found"); co_return nullptr;
  }
}

RoutineOf<SpritePtr> LoadRewardSpriteManager::GetSetBonusImage() {
  return ItemAssetLoader::LoadItemSprite("0001", "itemex");
}

}  // namespace Varek::Model::Item
