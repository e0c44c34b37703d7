/*
 * Chooses what an image paints and how large it would like to be. The override sprite goes before
 * the sprite wherever a picture or its size is needed, and the kind then selects the painter's
 * call. A raw image does the same with a texture and a part of it. A new picture reports changed
 * measures, because the preferred size follows from it.
 */
#include "engine/ui/Image.h"

namespace Engine {

void Image::SetSprite(SpritePtr value) {
  if (value == sprite) return;
  sprite = std::move(value);
  MeasuresChanged();
}
void Image::SetOverrideSprite(SpritePtr value) {
  if (value == overrideSprite) return;
  overrideSprite = std::move(value);
  MeasuresChanged();
}

void Image::SetNativeSize() {
  // Without any sprite the object keeps its size.
  if (Shown()) GetObject().GetTransform().SetSize(Shown()->Size());
}

void Image::SetFill(const Fill& value) {
  fill = value;
  kind = Kind::Filled;
}
void Image::SetFillAmount(float value) {
  // Held between 0 and 1, so 1.3 fills the whole image and -0.2 none of it.
  fill.amount = std::clamp(value, 0.0f, 1.0f);
  kind = Kind::Filled;
}

Vector2 Image::PreferredSize(float width) const { return Shown() ? Shown()->Size() : Vector2{}; }

void Image::Draw(Painter& painter, const Paint& paint) const {
  const Rect area = GetObject().GetTransform().LocalRect();
  // Only with a sprite is there a proportion to keep; a plain area takes the whole rectangle.
  const Rect fitted = keepsAspect && Shown() ? area.Fitted(Shown()->Size()) : area;
  switch (kind) {
    case Kind::Simple: return painter.Image(Shown(), fitted, paint);
    case Kind::NinePart:
      // A picture that has taken the place of a shape has no border to stretch between.
      return painter.NinePart(Shown(), Shown() && Shown()->HasBorder() ? area : fitted, paint);
    // Tiles take the whole area, even when the image keeps its aspect.
    case Kind::Tiled: return painter.Tiled(Shown(), area, paint);
    case Kind::Filled: return painter.Filled(Shown(), fitted, fill, paint);
  }
}

void Image::OnCopied(const Component& original) {
  // The base copies colour, tint, visibility, material and touchability; only the image's own
  // fields are left to do here.
  Graphic::OnCopied(original);
  const auto& other = static_cast<const Image&>(original);
  sprite = other.sprite;
  overrideSprite = other.overrideSprite;
  kind = other.kind;
  fill = other.fill;
  keepsAspect = other.keepsAspect;
}

void RawImage::SetTexture(TexturePtr value) {
  if (value == texture) return;
  texture = std::move(value);
  MeasuresChanged();
}

// Only the shown part counts: a texture of 200 by 100 with a part 0.5 wide and 1 high asks for 100
// by 100.
Vector2 RawImage::PreferredSize(float width) const { return texture ? texture->Size() * part.Size() : Vector2{}; }

void RawImage::Draw(Painter& painter, const Paint& paint) const {
  const Rect area = GetObject().GetTransform().LocalRect();
  if (texture)
    painter.Picture(texture, area, paint, part);
  else
    painter.Rectangle(area, paint);
}

void RawImage::OnCopied(const Component& original) {
  Graphic::OnCopied(original);
  const auto& other = static_cast<const RawImage&>(original);
  texture = other.texture;
  part = other.part;
}

}  // namespace Engine
