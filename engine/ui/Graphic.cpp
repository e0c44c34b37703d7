/*
 * Paints a graphic in its colour times its tint, with the visibility and what the groups leave
 * multiplied into the alpha. Without mesh effects it draws straight to the painter; with them its
 * triangles are collected, changed and then painted. Tint and visibility change over time in tasks
 * that write the fields themselves, each with a handle of its own, so a tint and a fade can run
 * side by side.
 */
#include "engine/ui/Graphic.h"

#include "engine/core/Time.h"
#include "engine/render/Painter.h"
#include "engine/ui/MeshEffect.h"
#include "engine/ui/Node.h"

namespace Engine {

namespace {
// Takes a value of the component itself to another one.
template <class T, class F>
Routine Change(T* value, T to, double seconds, F mix) {
  const T from = *value;
  // The first step counts the current frame: over 0.5 seconds, a frame of 0.1 gives a fifth of the
  // way at once. The exact end value is set after the loop.
  for (double passed = Time::Delta(); passed < seconds; passed += Time::Delta()) {
    *value = mix(from, to, static_cast<float>(passed / seconds));
    co_await NextFrame();
  }
  *value = to;
}
}  // namespace

void Graphic::TintTo(const Engine::Color& value, double seconds) {
  // Stopped first, or the old task would write over the new tint in a later frame. SetTint comes
  // here with 0 seconds and so ends a change, too.
  tinting.Stop();
  if (seconds <= 0 || !GetObject().IsActive()) {
    tint = value;
  } else if (!(tint == value)) {
    tinting = StartTask(Change(&tint, value, seconds, Engine::Color::Lerp));
  }
}

void Graphic::FadeTo(float value, double seconds) {
  fading.Stop();
  if (seconds <= 0 || !GetObject().IsActive()) {
    visibility = value;
  } else {
    fading = StartTask(Change(&visibility, value, seconds, [](float a, float b, float t) { return a + (b - a) * t; }));
  }
}

void Graphic::Show(Painter& painter, const Affine2& transform, float alpha, const Engine::Material* instead) const {
  Engine::Color shown = color * tint;
  shown.a *= alpha * visibility;
  if (shown.a <= 0) return;
  const Paint paint{transform, shown, instead ? instead : material.get()};
  const auto& effects = Node::Of(GetObject()).meshEffects;
  if (effects.empty()) return Draw(painter, paint);
  // One list for all graphics, never freed; it must be cleared before each use.
  static auto& vertices = *new std::vector<UIVertex>;
  vertices.clear();
  CollectTriangles(paint, [&] { Draw(painter, paint); }, vertices);
  for (const MeshEffect* effect : effects) effect->ModifyMesh(vertices);
  PaintTriangles(paint, vertices);
}

Rect Graphic::PaintedArea() const { return GetObject().GetTransform().LocalRect(); }

void Graphic::MeasuresChanged() { GetObject().Note(SceneObject::Inside | SceneObject::Measures); }

void Graphic::OnCopied(const Component& original) {
  const auto& other = static_cast<const Graphic&>(original);
  color = other.color;
  tint = other.tint;
  visibility = other.visibility;
  material = other.material;
  isTouchable = other.isTouchable;
}

}  // namespace Engine
