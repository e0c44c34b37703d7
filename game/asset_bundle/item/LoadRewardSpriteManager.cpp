/*
 * Finds a reward's picture through its RewardKind, and the picture of a set bonus among the item
 * icons.
 */
#include "game/asset_bundle/item/LoadRewardSpriteManager.h"

#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/common/RewardKind.h"

namespace Varek::Model::Item {

RoutineOf<SpritePtr> LoadRewardSpriteManager::LoadSpriteByObjectTypeAndObjectId(int objectType, int objectId) {
  const auto kind = RewardKind::Of(objectType);
  return ObjectModel::IsStone(objectType) ? kind.largePicture(objectId) : kind.icon(objectId);
}

RoutineOf<SpritePtr> LoadRewardSpriteManager::GetSetBonusImage() {
  // With isSIcon left at false the plain prefix applies, so bundle "itemex" is asked for
  // "Item0001".
  return ItemAssetLoader::LoadItemSprite("0001", "itemex");
}

}  // namespace Varek::Model::Item
