#pragma once
#include "engine/render/Painter.h"
#include "engine/ui/Graphic.h"

namespace Engine {

class Image : public Graphic {
 public:
  enum class Kind { Simple, NinePart, Tiled, Filled };

  const SpritePtr& Sprite() const { return sprite; }
  // None: a plain area of the colour.
  void SetSprite(SpritePtr value);
  // Takes the place of the sprite until it is taken away again with none.
  void SetOverrideSprite(SpritePtr value);
  // The object gets the sprite's own size.
  void SetNativeSize();

  void SetKind(Kind value) { kind = value; }
  void SetKeepsAspect(bool value) { keepsAspect = value; }

  // Setting either makes the image a filled one.
  void SetFill(const Fill& value);
  float FillAmount() const { return fill.amount; }
  void SetFillAmount(float value);

  Vector2 PreferredSize(float width) const override;
  void Draw(Painter& painter, const Paint& paint) const override;

 protected:
  void OnCopied(const Component& original) override;

 private:
  const SpritePtr& Shown() const { return overrideSprite ? overrideSprite : sprite; }

  SpritePtr sprite, overrideSprite;
  Kind kind = Kind::Simple;
  Fill fill;
  bool keepsAspect = false;
};

// Shows a texture, or a part of it, without a sprite: movies, render textures, downloaded pictures.
class RawImage : public Graphic {
 public:
  void SetTexture(TexturePtr value);
  // 0 to 1 from the lower left corner; beyond that the picture repeats if its texture does.
  void SetPart(const Rect& value) { part = value; }

  Vector2 PreferredSize(float width) const override;
  void Draw(Painter& painter, const Paint& paint) const override;

 protected:
  void OnCopied(const Component& original) override;

 private:
  TexturePtr texture;
  Rect part{0, 0, 1, 1};
};

}  // namespace Engine
