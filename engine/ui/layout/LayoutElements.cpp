#include "engine/ui/layout/LayoutElements.h"

#include "engine/core/scene/SceneObject.h"

namespace Engine {

void LayoutElement::SetSizes(const Sizes& value) {
  sizes = value;
  GetObject().Note(SceneObject::Measures);
}
void LayoutElement::Change(std::optional<float>& size, float value) {
  if (size == value) return;
  size = value;
  GetObject().Note(SceneObject::Measures);
}
void LayoutElement::SetIgnoresLayout(bool value) {
  ignoresLayout = value;
  GetObject().Note(SceneObject::Measures);
}
void LayoutElement::OnCopied(const Component& original) {
  const auto& other = static_cast<const LayoutElement&>(original);
  sizes = other.sizes;
  ignoresLayout = other.ignoresLayout;
}

void ContentSizeFitter::SetFit(Fit newHorizontal, Fit newVertical) {
  horizontal = newHorizontal;
  vertical = newVertical;
  Changed();
}

void ContentSizeFitter::Arrange() {
  const auto chosen = [](Fit fit, const Wish& wish) { return fit == Fit::Least ? wish.least : wish.preferred; };
  auto& transform = GetObject().GetTransform();
  Vector2 size = transform.Size();
  if (horizontal != Fit::None) size.x = chosen(horizontal, Layout::WidthWish(GetObject()));
  if (vertical != Fit::None) size.y = chosen(vertical, Layout::HeightWish(GetObject(), size.x));
  transform.SetSize(size);
}

void ContentSizeFitter::OnCopied(const Component& original) {
  const auto& other = static_cast<const ContentSizeFitter&>(original);
  horizontal = other.horizontal;
  vertical = other.vertical;
}

void AspectRatioFitter::SetMode(Mode value) {
  mode = value;
  Changed();
}
void AspectRatioFitter::SetRatio(float value) {
  if (value <= 0) return;
  ratio = value;
  Changed();
}

void AspectRatioFitter::Arrange() {
  auto& transform = GetObject().GetTransform();
  const Vector2 size = transform.Size();
  if (mode == Mode::WidthGivesHeight) transform.SetSize({size.x, size.x / ratio});
  if (mode == Mode::HeightGivesWidth) transform.SetSize({size.y * ratio, size.y});
  if (mode < Mode::InsideParent || !GetObject().Parent()) return;
  const Vector2 room = GetObject().Parent()->GetTransform().Size();
  const bool byWidth = (room.x / ratio < room.y) == (mode == Mode::InsideParent);
  transform.SetSize(byWidth ? Vector2{room.x, room.x / ratio} : Vector2{room.y * ratio, room.y});
}

void AspectRatioFitter::OnCopied(const Component& original) {
  const auto& other = static_cast<const AspectRatioFitter&>(original);
  mode = other.mode;
  ratio = other.ratio;
}

}  // namespace Engine
