/*
 * Keeps the list of active canvases and fits the outermost ones to the screen. A scaler says how
 * many pixels a unit has, and FitScreen turns that into a size and a scale; each change of a
 * scaler's settings comes back to it through Fit. Inner canvases take their layer from outside
 * unless they have their own.
 */
#include "engine/ui/Canvas.h"

#include "engine/core/scene/SceneObject.h"
#include "engine/ui/Screen.h"
#include "engine/ui/ScreenTurn.h"

namespace Engine {

namespace {
constexpr float PointsPerInch = 72;
}

std::optional<Layer> LayerNamed(std::string_view name) {
  // The place in this list is cast to the enum, so both must keep the same order.
  static constexpr std::string_view names[] = {"BackUI",      "BackSprite",   "FrontSprite", "UpperFrontSprite",
                                               "MainUI",      "HeaderUI",     "FooterUI",    "PopupUI",
                                               "CutinSprite", "TransitionUI", "SystemUI"};
  const auto found = std::ranges::find(names, name);
  return found == std::end(names) ? std::nullopt : std::optional(static_cast<Layer>(found - names));
}

std::vector<Canvas*>& Canvas::All() {
  // Never destroyed, so canvases that are disabled while the program ends can still take
  // themselves out.
  static auto& canvases = *new std::vector<Canvas*>;
  return canvases;
}

void Canvas::OnEnable() {
  All().push_back(this);
  FitScreen();
}
void Canvas::OnDisable() { std::erase(All(), this); }

void Canvas::SetLayer(Layer value) {
  layer = value;
  hasLayer = true;
  GetObject().Note(SceneObject::Parts);
}

Layer Canvas::GetLayer() const {
  if (hasLayer) return layer;
  const auto outer = OuterCanvas();
  return outer ? outer->GetLayer() : layer;
}

Ref<Canvas> Canvas::OuterCanvas() const {
  const SceneObject* parent = GetObject().Parent();
  // The search starts at the parent, or the canvas would find itself.
  return parent ? parent->GetComponentInParent<Canvas>() : Ref<Canvas>();
}

void Canvas::FitScreen() {
  if (OuterCanvas()) return;
  const auto scaler = GetComponent<CanvasScaler>();
  const float pixels = scaler && scaler->IsEnabled() ? scaler->PixelsPerUnit() : Screen::Scale();
  auto& transform = GetObject().GetTransform();
  transform.SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
  transform.SetPivot({0.5f, 0.5f});
  transform.SetAnchoredPosition({});
  // With a picture 1500 pixels wide and 2 pixels a unit the canvas is 750 units wide. If
  // Screen::Scale() is 4, its scale becomes 0.5, and 750 * 0.5 * 4 is 1500 again.
  transform.SetSizeDelta(ScreenTurn::Upright(Screen::Picture().Size()) / pixels);
  transform.SetScale(Vector2{1, 1} * (pixels / Screen::Scale()));
}

void Canvas::OnCopied(const Component& original) {
  const auto& other = static_cast<const Canvas&>(original);
  layer = other.layer;
  hasLayer = other.hasLayer;
  order = other.order;
}

float CanvasScaler::PixelsPerUnit() const {
  if (mode == Mode::ConstantPixels) return scale;
  if (mode == Mode::ConstantPhysical) return Screen::PixelsPerInch() / PointsPerInch;
  const Vector2 ratio = ScreenTurn::Upright(Screen::Picture().Size()) / reference;
  // A weighted geometric mean of both ratios. For ratios of 2 and 1, a match of 0 gives 2, 1 gives
  // 1 and 0.5 gives about 1.41.
  return std::pow(ratio.x, 1 - match) * std::pow(ratio.y, match);
}

void CanvasScaler::SetMode(Mode value) {
  mode = value;
  Fit();
}
void CanvasScaler::SetReference(Vector2 value) {
  // PixelsPerUnit divides by both sides, so the old reference stays.
  if (value.x <= 0 || value.y <= 0) return;
  reference = value;
  Fit();
}
void CanvasScaler::SetMatch(float value) {
  match = std::clamp(value, 0.0f, 1.0f);
  Fit();
}
void CanvasScaler::SetScale(float value) {
  // FitScreen divides by this in ConstantPixels mode.
  if (value <= 0) return;
  scale = value;
  Fit();
}

void CanvasScaler::Fit() {
  if (const auto canvas = GetComponent<Canvas>()) canvas->FitScreen();
}
void CanvasScaler::OnEnable() { Fit(); }

void CanvasScaler::OnCopied(const Component& original) {
  const auto& other = static_cast<const CanvasScaler&>(original);
  mode = other.mode;
  reference = other.reference;
  match = other.match;
  scale = other.scale;
}

}  // namespace Engine
