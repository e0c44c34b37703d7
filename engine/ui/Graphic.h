#pragma once
#include "engine/core/Component.h"
#include "engine/core/IColored.h"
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

  // Multiplied into the colour: what fades and the states of buttons change, so that the colour itself stays.
  Engine::Color Tint() const { return tint; }
  void SetTint(const Engine::Color& value) { tint = value; }
  // Takes the tint's alpha there in game time, or at once while the object is inactive. The object stays active when it
  // has faded out.
  void FadeTo(float alpha, double seconds);

  const MaterialPtr& Material() const { return material; }
  void SetMaterial(MaterialPtr value) { material = std::move(value); }

  // Whether a finger can hit it. Things behind one that can be hit get no touches.
  bool IsTouchable() const { return isTouchable; }
  void SetTouchable(bool value) { isTouchable = value; }

  // What layout groups and fitters give it when nothing else is said. Width: the one it will get, when that is known.
  virtual Vector2 PreferredSize(float width) const { return {}; }

  // The paint has the colour, the tint and what groups leave of them; its transform leads from the object's own space.
  virtual void Draw(Painter& painter, const Paint& paint) const = 0;
  // Nothing shows outside of this; in the object's own space.
  virtual Rect PaintedArea() const;

 protected:
  void OnCopied(const Component& original) override;
  // The painted area or the preferred size may have changed.
  void MeasuresChanged();

 private:
  Engine::Color color, tint;
  MaterialPtr material;
  bool isTouchable = true;
  TaskHandle fade;
};

}  // namespace Engine
