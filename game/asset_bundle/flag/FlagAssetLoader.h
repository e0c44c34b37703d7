#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::AssetBundle::Flag {

struct FlagAssetLoader {
  // By the country's number, or the game's own for guilds; 0 is the flag of no country. None when there is no such one.
  static RoutineOf<SpritePtr> LoadFlagData(int id);
};

}  // namespace Varek::AssetBundle::Flag

namespace Varek {
using AssetBundle::Flag::FlagAssetLoader;
}
