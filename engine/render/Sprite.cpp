#include "engine/render/Sprite.h"

namespace Engine {

Rect Sprite::Area() const {
  if (!rect.IsEmpty() || !texture) return rect;
  const Vector2 size = texture->Size();
  return {0, 0, size.x, size.y};
}

SpritePtr Sprite::Of(TexturePtr texture, const SpriteBorder& border) {
  auto sprite = std::make_shared<Sprite>();
  sprite->name = texture->Name();
  sprite->texture = std::move(texture);
  sprite->border = border;
  return sprite;
}

SpritePtr Sprite::Missing(const std::string& name, Vector2 size) {
  auto sprite = std::make_shared<Sprite>();
  sprite->name = name;
  sprite->rect = {0, 0, size.x, size.y};
  return sprite;
}

}  // namespace Engine
