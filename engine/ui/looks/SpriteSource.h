#pragma once
#include <functional>
#include <string>

#include "engine/render/Sprite.h"

namespace Engine {

// Finds the sprites that scene data names: a shape of the theme, or what was set here, or a picture under
// scenes/sprites/. A name that nobody knows gives a quiet panel with that name.
class SpriteSource {
 public:
  static SpritePtr Find(const std::string& name);
  static TexturePtr FindTexture(const std::string& name);  // the sprite's whole picture; none when it has none
  // Asked first, for instance among the asset bundles; it answers none for what it doesn't have.
  static void Set(std::function<SpritePtr(const std::string& name)> source);
};

}  // namespace Engine
