#include "engine/ui/Graphic.h"

#include "engine/core/Time.h"

namespace Engine {

namespace {
Routine Fade(Graphic& graphic, float from, float to, double seconds) {
  for (double passed = 0; passed < seconds; passed += Time::Delta()) {
    graphic.SetTint(graphic.Tint().WithAlpha(from + (to - from) * static_cast<float>(passed / seconds)));
    co_await NextFrame();
  }
  graphic.SetTint(graphic.Tint().WithAlpha(to));
}
}  // namespace

void Graphic::FadeTo(float alpha, double seconds) {
  fade.Stop();
  if (!GetObject().IsActive()) return SetTint(tint.WithAlpha(alpha));
  fade = StartTask(Fade(*this, tint.a, alpha, seconds));
}

Rect Graphic::PaintedArea() const { return GetObject().GetTransform().LocalRect(); }

void Graphic::MeasuresChanged() { GetObject().Note(SceneObject::Inside | SceneObject::Measures); }

void Graphic::OnCopied(const Component& original) {
  const auto& other = static_cast<const Graphic&>(original);
  color = other.color;
  tint = other.tint;
  material = other.material;
  isTouchable = other.isTouchable;
}

}  // namespace Engine
