/*
 * Lets an object state its own sizes to the layout, or take on the size that its content wishes.
 * Setters store the value and leave a note for the next layout update, which reads the sizes or
 * calls Arrange.
 */
#include "engine/ui/layout/LayoutElements.h"

#include "engine/core/scene/SceneObject.h"

namespace Engine {

void LayoutElement::SetSizes(const Sizes& value) {
  sizes = value;
  GetObject().Note(SceneObject::Measures);
}
void LayoutElement::SetPreferredHeight(float value) {
  // A size that isn't set equals no number, so the first value is always taken.
  if (sizes.preferredHeight == value) return;
  sizes.preferredHeight = value;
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
  // An axis without a fit keeps this present size.
  Vector2 size = transform.Size();
  // All enabled components of the object are asked, the fitter included, which itself wishes
  // nothing.
  if (horizontal != Fit::None) size.x = chosen(horizontal, Layout::WidthWish(GetObject()));
  // Needs the width chosen just above: with the old one, text would be measured with the wrong
  // line breaks.
  if (vertical != Fit::None) size.y = chosen(vertical, Layout::HeightWish(GetObject(), size.x));
  transform.SetSize(size);
}

void ContentSizeFitter::OnCopied(const Component& original) {
  const auto& other = static_cast<const ContentSizeFitter&>(original);
  horizontal = other.horizontal;
  vertical = other.vertical;
}

}  // namespace Engine
