#include "engine/stage/HitBox.h"

#include "engine/stage/Sorting.h"

namespace Engine {

namespace {
std::vector<HitBox*>& Enabled() {
  static auto& boxes = *new std::vector<HitBox*>;
  return boxes;
}
}  // namespace

void HitBox::OnEnable() { Enabled().push_back(this); }
void HitBox::OnDisable() { std::erase(Enabled(), this); }

Ref<HitBox> HitBox::Nearest(const Ray& ray, uint32_t groups) {
  HitBox* nearest = nullptr;
  float shortest = 0;
  for (HitBox* box : Enabled()) {
    const auto distance = groups >> box->group & 1 ? box->DistanceAlong(ray) : std::nullopt;
    if (!distance || (nearest && *distance >= shortest)) continue;
    nearest = box;
    shortest = *distance;
  }
  return nearest;
}

Ref<HitBox> HitBox::OnStage(const SceneObject& object) {
  const auto box = object.GetComponentInChildren<HitBox>();
  return box && Sorting::StageLayerOf(box->GetObject()) ? box : nullptr;
}

std::optional<float> HitBox::DistanceAlong(const Ray& ray) const {
  const Transform& transform = GetObject().GetTransform();
  const Affine2 toStage = transform.ToStage();
  if (ray.direction.z == 0 || toStage.Determinant() == 0) return std::nullopt;
  const float distance = (transform.StagePosition().z + depth - ray.origin.z) / ray.direction.z;
  const Vector2 point = toStage.Inverse().Apply(ray.origin + ray.direction * distance);
  if (distance < 0 || !area.Contains(point)) return std::nullopt;
  if (isRound && ((point - area.Center()) / area.Size()).Length() > 0.5f) return std::nullopt;
  return distance;
}

Vector2 HitBox::PlaceOnScreen() const { return Lens::Of(GetObject()).From(GetObject()).Apply(area.Center()); }

void HitBox::OnCopied(const Component& original) {
  const auto& other = static_cast<const HitBox&>(original);
  area = other.area;
  isRound = other.isRound;
  depth = other.depth;
  group = other.group;
}

}  // namespace Engine
