#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::Model::Item {

// The bare picture of a reward. Each load ends, with none when there is no such picture.
struct LoadRewardSpriteManager {
  static RoutineOf<SpritePtr> LoadSpriteByObjectTypeAndObjectId(int objectType, int objectId);  // of crystals a pile
  static RoutineOf<SpritePtr> GetSetBonusImage();  // a gacha's bonus of several items
};

}  // namespace Varek::Model::Item

namespace Varek {
using Model::Item::LoadRewardSpriteManager;
}  // namespace Varek
