#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::AssetBundle::Object {

// The pictures of rewards that are neither cards nor items.
struct ObjectAssetLoader {
  enum class Type { Gold, Crystal };

  static RoutineOf<SpritePtr> LoadObjectSprite(const std::string& resourceName);
  // None for any other value. One picture serves both sizes.
  static RoutineOf<SpritePtr> LoadLSprite(Type type);
  static RoutineOf<SpritePtr> LoadSSprite(Type type) { return LoadLSprite(type); }
};

}  // namespace Varek::AssetBundle::Object

namespace Varek {
using AssetBundle::Object::ObjectAssetLoader;
}
