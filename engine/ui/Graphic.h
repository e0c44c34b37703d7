#pragma once
#include "engine/core/IColored.h"
#include "engine/core/scene/Component.h"
#include "engine/render/Material.h"

namespace Engine {

class Painter;
struct Paint;

// Base of everything on a canvas that can be seen: images and texts.
class Graphic : public Component, public IColored, public IFadeable {
 public:
  Engine::Color Color() const override { return color; }
  void SetColor(const Engine::Color& value) override { color = value; }
  float Alpha() const override { return color.a; }
  void SetAlpha(float value) override { color.a = value; }

  // Both are multiplied into the colour, so that the colour itself stays: the tint shows the states of buttons, the
  // visibility lets things fade. An object that has faded out stays active. The time is that of the game.
  const Engine::Color& Tint() const { return tint; }
  void SetTint(const Engine::Color& value) { TintTo(value, 0); }
  void TintTo(const Engine::Color& value, double seconds);
  float Visibility() const { return visibility; }
  void SetVisibility(float value) { FadeTo(value, 0); }
  void FadeTo(float value, double seconds);

  const MaterialPtr& Material() const { return material; }
  void SetMaterial(MaterialPtr value) { material = std::move(value); }

  // Whether a finger can hit it. Things behind one that can be hit get no touches.
  bool IsTouchable() const { return isTouchable; }
  void SetTouchable(bool value) { isTouchable = value; }

  // What layout groups and fitters give it when nothing else is said. Width: the one it will get, when that is known.
  virtual Vector2 PreferredSize(float width) const { return {}; }

  // The paint has the colour, the tint and what groups leave of them; its transform leads from the object's own space.
  virtual void Draw(Painter& painter, const Paint& paint) const = 0;
  // Draws it with its colours and its material, or with another one; alpha is what groups leave of it.
  void Show(Painter& painter, const Affine2& transform, float alpha, const Engine::Material* instead = nullptr) const;
  // Nothing shows outside of this; in the object's own space.
  virtual Rect PaintedArea() const;

 protected:
  void OnCopied(const Component& original) override;
  // The painted area or the preferred size may have changed.
  void MeasuresChanged();

 private:
  Engine::Color color, tint;
  float visibility = 1;
  MaterialPtr material;
  bool isTouchable = true;
  TaskHandle tinting, fading;
};

}  // namespace Engine
