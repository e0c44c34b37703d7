#pragma once
#include "engine/render/Sprite.h"
#include "engine/stage/Sorting.h"

namespace Engine {

// A picture on the stage, with its sprite's pivot at the object's place. It shows nothing without a sprite.
class SpriteRenderer : public StageGraphic {
 public:
  const SpritePtr& Sprite() const { return look.sprite; }
  void SetSprite(SpritePtr value) { look.sprite = std::move(value); }
  // Unless it is set, a hundred pixels are a unit.
  Vector2 Size() const;
  void SetSize(Vector2 value) { look.size = value; }
  void SetAdditive(bool value) { look.isAdditive = value; }

  // Shows only a band of whatever sprite it gets; 0 is that one's lower edge and 1 the upper.
  void SetBand(float from, float to);
  // Slides the picture to the left by so many of its widths. What leaves there comes back on the right.
  float OffsetX() const { return look.offsetX; }
  void SetOffsetX(float value) { look.offsetX = value; }

  void Draw(Painter& painter, const Paint& paint) const override;

 protected:
  void OnCopied(const Component& original) override;

 private:
  struct Look {
    SpritePtr sprite;
    std::optional<Vector2> size;
    float bandFrom = 0, bandHeight = 1, offsetX = 0;
    bool isAdditive = false;
  } look;
};

// A straight line between two points of the stage, wherever its object stands.
class LineRenderer : public StageGraphic {
 public:
  const Vector3& Position(int end) const { return line.points.at(static_cast<size_t>(end)); }
  void SetPosition(int end, const Vector3& point) { line.points.at(static_cast<size_t>(end)) = point; }
  void SetWidth(float units) { line.width = units; }
  void SetColors(const Engine::Color& start, const Engine::Color& end) { line.colors = {start, end}; }
  // Stretched along it, from its left edge to its right one.
  void SetTexture(TexturePtr value) { line.texture = std::move(value); }
  void SetAdditive(bool value) { line.isAdditive = value; }

  void Draw(Painter& painter, const Paint& paint) const override;

 protected:
  void OnCopied(const Component& original) override;

 private:
  struct Line {
    std::array<Vector3, 2> points;
    std::array<Engine::Color, 2> colors;
    float width = 0.1f;
    TexturePtr texture;
    bool isAdditive = false;
  } line;
};

}  // namespace Engine
