#include "engine/ui/Image.h"

namespace Engine {

void Image::SetSprite(SpritePtr value) {
  if (value == sprite) return;
  sprite = std::move(value);
  PreferredSizeChanged();
}
void Image::SetOverrideSprite(SpritePtr value) {
  if (value == overrideSprite) return;
  overrideSprite = std::move(value);
  PreferredSizeChanged();
}

void Image::SetNativeSize() {
  if (Shown()) GetObject().GetTransform().SetSize(Shown()->Size());
}

void Image::SetKind(Kind value) { kind = value; }
void Image::SetKeepsAspect(bool value) { keepsAspect = value; }
void Image::SetHasCenter(bool value) { hasCenter = value; }
void Image::SetPartScale(float value) { partScale = value; }

void Image::SetFill(const Fill& value) {
  fill = value;
  kind = Kind::Filled;
}
void Image::SetFillAmount(float value) {
  fill.amount = std::clamp(value, 0.0f, 1.0f);
  kind = Kind::Filled;
}

Vector2 Image::PreferredSize(float width) const { return Shown() ? Shown()->Size() : Vector2{}; }

void Image::OnCopied(const Component& original) {
  Graphic::OnCopied(original);
  const auto& other = static_cast<const Image&>(original);
  sprite = other.sprite;
  overrideSprite = other.overrideSprite;
  kind = other.kind;
  fill = other.fill;
  partScale = other.partScale;
  keepsAspect = other.keepsAspect;
  hasCenter = other.hasCenter;
}

void RawImage::SetTexture(TexturePtr value) {
  if (value == texture) return;
  texture = std::move(value);
  PreferredSizeChanged();
}
void RawImage::SetPart(const Rect& value) { part = value; }

void RawImage::OnCopied(const Component& original) {
  Graphic::OnCopied(original);
  const auto& other = static_cast<const RawImage&>(original);
  texture = other.texture;
  part = other.part;
}

}  // namespace Engine
