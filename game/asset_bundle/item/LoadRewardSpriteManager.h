#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"
#include "game/config/ObjectType.h"

namespace Varek::Model::Item {

// The bare picture of a reward. Each load ends, with none when there is no such picture.
struct LoadRewardSpriteManager {
  // Of an item, a card, gold or crystals.
  static RoutineOf<SpritePtr> LoadSpriteByObjectTypeAndObjectId(ObjectType objectType, int objectId);
  static RoutineOf<SpritePtr> GetSetBonusImage();  // a gacha's bonus of several items
};

}  // namespace Varek::Model::Item

namespace Varek {
using Model::Item::LoadRewardSpriteManager;
}  // namespace Varek
