#include "game/asset_bundle/item/LoadRewardSpriteManager.h"

#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/model/common/RewardKind.h"

namespace Varek::Model::Item {

RoutineOf<SpritePtr> LoadRewardSpriteManager::LoadSpriteByObjectTypeAndObjectId(int objectType, int objectId) {
  return RewardKind::Of(objectType).icon(objectId);
}

RoutineOf<SpritePtr> LoadRewardSpriteManager::GetSetBonusImage() {
  return ItemAssetLoader::LoadItemSprite("0001", "itemex");
}

}  // namespace Varek::Model::Item
