#pragma once
#include "engine/render/Texture.h"

namespace Engine {

struct Sprite;
using SpritePtr = std::shared_ptr<const Sprite>;

struct SpriteBorder {
  float left{}, bottom{}, right{}, top{};
  bool operator==(const SpriteBorder&) const = default;
};

// A part of a texture with what a layout needs to know about it.
struct Sprite {
  std::string name;
  TexturePtr texture;         // none: drawn as a labelled panel
  Rect rect;                  // in pixels of the texture, from its lower left corner; empty: the whole texture
  SpriteBorder border;        // the parts that keep their size in a nine-part image, in pixels
  Vector2 pivot{0.5f, 0.5f};  // 0 to 1 within the rect
  float pixelsPerUnit = 1;

  // Waits for the texture if the rectangle depends on it.
  Rect Area() const;
  // In units of the screen layout.
  Vector2 Size() const { return Area().Size() / pixelsPerUnit; }
  bool HasBorder() const { return border != SpriteBorder{}; }

  // The whole texture.
  static SpritePtr Of(TexturePtr texture, const SpriteBorder& border = {});
  // White with round corners and a border, to be tinted: for buttons and frames without a picture of their own.
  static const SpritePtr& RoundedPanel();
  // A sprite that no bundle has: a quiet panel with its name.
  static SpritePtr Missing(const std::string& name, Vector2 size = {100, 100});
};

}  // namespace Engine
