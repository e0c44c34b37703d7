#include "engine/stage/Camera.h"

#include "engine/render/Painter.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Node.h"
#include "engine/ui/Planes.h"
#include "engine/ui/Screen.h"

namespace Engine {

namespace {
std::vector<Camera*>& Enabled() {
  static auto& cameras = *new std::vector<Camera*>;
  return cameras;
}
}  // namespace

const std::vector<Camera*>& Camera::All() { return Enabled(); }
void Camera::OnEnable() { Enabled().push_back(this); }
void Camera::OnDisable() { std::erase(Enabled(), this); }

Lens Camera::LensFor(Layer layer) {
  const auto found = std::find_if(All().rbegin(), All().rend(),
                                  [&](const Camera* camera) { return !camera->target && camera->Shows(layer); });
  return found == All().rend() ? Lens() : (*found)->GetLens();
}

bool Camera::Shows(Layer layer) const { return layers.empty() || std::ranges::count(layers, layer) > 0; }

Lens Camera::GetLens() const {
  return {GetObject().GetTransform().StagePosition(), lens.fieldOfView, lens.orthographicSize};
}

void Camera::SetReplacement(MaterialPtr material, std::function<bool(const Graphic&)> wanted) {
  replacement = std::move(material);
  isWanted = std::move(wanted);
}

void Camera::DrawTextures(Painter& painter) {
  for (const auto& camera : std::vector<Ref<Camera>>(All().begin(), All().end())) {
    if (!camera || !camera->target) continue;
    camera->DrawTarget(painter);
    camera->onTargetDrawn();
  }
}

void Camera::DrawTarget(Painter& painter) const {
  painter.Begin(Color::Clear(), target);
  const Lens view = GetLens();
  for (const Plane& plane : Plane::All()) {
    if (!Shows(plane.seenAs.value_or(plane.layer))) continue;
    if (plane.seenAs)
      DrawGraphics(painter, *plane.object, view.From(*plane.object), plane.alpha);
    else
      DrawCanvas(painter, *plane.object, plane.alpha);
  }
  painter.End();
}

void Camera::DrawGraphics(Painter& painter, SceneObject& object, const Affine2& toScreen, float alpha) const {
  const Affine2 toTarget = Affine2::Scale(painter.TargetSize() / Screen::Size()) * toScreen;
  for (const auto* graphic : Node::Of(object).graphics)
    if (!isWanted || isWanted(*graphic)) graphic->Show(painter, toTarget, alpha, replacement.get());
}

void Camera::DrawCanvas(Painter& painter, SceneObject& object, float alpha) const {
  if (const CanvasGroup* group = Node::Of(object).group) alpha = group->AlphaWithin(alpha);
  DrawGraphics(painter, object, object.GetTransform().World(), alpha);
  for (auto* child : object.Children())
    if (child->IsActive() && !Node::Of(*child).IsPlane()) DrawCanvas(painter, *child, alpha);
}

void Camera::OnCopied(const Component& original) {
  const auto& other = static_cast<const Camera&>(original);
  lens = other.lens;
  layers = other.layers;
}

}  // namespace Engine
