#pragma once
#include "engine/core/scene/Component.h"
#include "engine/render/text/TextLayout.h"

namespace Engine {

// What a text's style says about its edge and its shadow, as components of their own on the same object.
class TextEffect : public Component {
 public:
  const Color& EffectColor() const { return color; }
  void SetEffectColor(const Color& value);
  Vector2 Distance() const { return distance; }

 protected:
  TextEffect(const Color& color, Vector2 distance) : color(color), distance(distance) {}
  void OnEnable() override { Show(true); }
  void OnDisable() override { Show(false); }
  void OnCopied(const Component& original) override;
  virtual void Change(TextStyle& style, bool isOn) const = 0;

 private:
  void Show(bool isOn);

  Color color;
  Vector2 distance;
};

class Shadow : public TextEffect {
 public:
  Shadow() : TextEffect({0, 0, 0, 0.5f}, {1, -1}) {}

 protected:
  void Change(TextStyle& style, bool isOn) const override;
};

class Outline : public TextEffect {
 public:
  Outline() : TextEffect(Color::Black(), {1, 1}) {}

 protected:
  void Change(TextStyle& style, bool isOn) const override;
};

}  // namespace Engine
