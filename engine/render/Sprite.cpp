/*
 * Builds sprites from a texture, from pixels computed in code or from a bare name, and works out
 * which part of the texture they cover.
 */
#include "engine/render/Sprite.h"

namespace Engine {

Rect Sprite::Area() const {
  if (!rect.IsEmpty() || !texture) return rect;
  const Vector2 size = texture->Size();
  return {0, 0, size.x, size.y};
}

SpritePtr Sprite::Of(TexturePtr texture, const SpriteBorder& border) {
  auto sprite = std::make_shared<Sprite>();
  // Read before the move below, which leaves the parameter null.
  sprite->name = texture->Name();
  sprite->texture = std::move(texture);
  sprite->border = border;
  return sprite;
}

const SpritePtr& Sprite::RoundedPanel() {
  static constexpr int Radius = 12, Side = Radius * 2 + 4;
  static const SpritePtr sprite = [] {
    std::vector<uint8_t> pixels(Side * Side * 4, 255);
    for (int i = 0; i < Side * Side; i++) {
      const auto beyond = [](int at) {
        const float middle = static_cast<float>(at) + 0.5f;
        return std::max({Radius - middle, middle - (Side - Radius), 0.0f});
      };
      const float distance = Vector2{beyond(i % Side), beyond(i / Side)}.Length();
      // With Radius 12, pixel (0, 13) lies 11.5 from the middle strip and stays solid, while the
      // corner pixel (0, 0) lies 16.3 away and gets alpha 0; in between the edge fades over one
      // pixel.
      const float alpha = std::clamp(Radius + 0.5f - distance, 0.0f, 1.0f);
      pixels[static_cast<size_t>(i) * 4 + 3] = static_cast<uint8_t>(alpha * 255);
    }
    return Of(Texture::FromPixels(Side, Side, pixels, "panel"), {Radius, Radius, Radius, Radius});
  }();
  return sprite;
}

SpritePtr Sprite::Missing(const std::string& name, Vector2 size) {
  auto sprite = std::make_shared<Sprite>();
  sprite->name = name;
  sprite->rect = {0, 0, size.x, size.y};
  return sprite;
}

}  // namespace Engine
