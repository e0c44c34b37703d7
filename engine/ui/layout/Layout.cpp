/*
 * Gathers how large objects want to be and runs the arrangers where something has changed. Update
 * walks the active objects from the top down and lets a parent arrange before its children, so
 * that these start from the size they were given. Arrangers ask for wishes on the way, and those
 * questions can go down through nested groups. Setters only leave a note; the places change at the
 * next update.
 */
#include "engine/ui/layout/Layout.h"

#include "engine/core/scene/SceneObject.h"
#include "engine/render/text/TextLayout.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/layout/LayoutElements.h"

namespace Engine {

namespace {

// Places can depend on sizes that are only found while others are placed; this is as deep as that goes.
constexpr int MostPasses = 4;

void Widen(Wish& wish, const Wish& other) {
  wish.least = std::max(wish.least, other.least);
  // The other's least counts too, so the preferred size doesn't fall below it: 50 joined with a
  // least of 80 and a preferred of 60 gives 80.
  wish.preferred = std::max({wish.preferred, other.preferred, other.least});
  wish.share = std::max(wish.share, other.share);
}

// What the components of the object wish, and then what a layout element says in their place.
template <class OfArranger, class OfGraphic>
Wish WishOf(const SceneObject& object, OfArranger ofArranger, OfGraphic ofGraphic,
            std::optional<float> LayoutElement::Sizes::* least, std::optional<float> LayoutElement::Sizes::* preferred,
            std::optional<float> LayoutElement::Sizes::* flexible) {
  Wish wish;
  const LayoutElement* element = nullptr;
  for (const auto& component : object.Components()) {
    if (!component->IsEnabled()) continue;
    if (const auto* arranger = dynamic_cast<Arranger*>(component.get())) {
      Widen(wish, ofArranger(*arranger));
    } else if (const auto* graphic = dynamic_cast<Graphic*>(component.get())) {
      // A graphic has no least size, so it can be squeezed to nothing unless a layout element sets
      // one.
      Widen(wish, {0, ofGraphic(*graphic)});
    } else if (const auto* found = dynamic_cast<LayoutElement*>(component.get())) {
      // Kept for the end, as it overrides the others wherever it stands in the list. Of several,
      // the last enabled one counts.
      element = found;
    }
  }
  if (!element) return wish;
  const auto& sizes = element->GetSizes();
  wish.least = (sizes.*least).value_or(wish.least);
  // The least size wins over a smaller preferred one: a content that prefers 40 under a set
  // minimum of 60 gets 60 for both.
  wish.preferred = std::max((sizes.*preferred).value_or(wish.preferred), wish.least);
  wish.share = (sizes.*flexible).value_or(wish.share);
  return wish;
}

}  // namespace

void Arranger::Changed() { GetObject().Note(SceneObject::Measures); }

Wish Layout::WidthWish(const SceneObject& object) {
  return WishOf(
      object, [](const Arranger& arranger) { return arranger.WidthWish(); },
      [](const Graphic& graphic) { return graphic.PreferredSize(TextLayout::Unlimited).x; },
      &LayoutElement::Sizes::minWidth, &LayoutElement::Sizes::preferredWidth, &LayoutElement::Sizes::flexibleWidth);
}

Wish Layout::HeightWish(const SceneObject& object, float width) {
  // Wrapped text grows taller as it gets narrower, so the width has to be settled before this is
  // asked.
  return WishOf(
      object, [width](const Arranger& arranger) { return arranger.HeightWish(width); },
      [width](const Graphic& graphic) { return graphic.PreferredSize(width).y; }, &LayoutElement::Sizes::minHeight,
      &LayoutElement::Sizes::preferredHeight, &LayoutElement::Sizes::flexibleHeight);
}

void Layout::Visit(SceneObject& object) {
  // An object without a note ends the walk here, together with everything below it.
  if (!object.IsActive() || !object.TakeNotes(SceneObject::Measures)) return;
  for (const auto& component : object.Components())
    if (auto* arranger = component->IsEnabled() ? dynamic_cast<Arranger*>(component.get()) : nullptr)
      arranger->Arrange();
  for (auto* child : object.Children()) Visit(*child);
}

void Layout::Update() {
  // A child can change its size after its parent has placed it; a further pass lets the parent
  // take that in.
  for (int pass = 0; pass < MostPasses; pass++) {
    SceneObject::ForEachRoot([](SceneObject& root) {
      Visit(root);
      return true;
    });
  }
}

void Layout::Update(SceneObject& object) {
  for (int pass = 0; pass < MostPasses; pass++) Visit(object);
}

}  // namespace Engine
