/*
 * Pushes a clip, either a rectangle or a graphic's shape, that End pops again, so each Begin needs
 * its End.
 */
#include "engine/ui/Mask.h"

#include "engine/render/Painter.h"
#include "engine/ui/Graphic.h"

namespace Engine {

void MaskBase::End(Painter& painter) const { painter.PopClip(); }

void RectMask::Begin(Painter& painter) const {
  const auto& transform = GetObject().GetTransform();
  painter.PushClip(transform.LocalRect(), transform.World());
}

void Mask::Begin(Painter& painter) const {
  const auto graphic = GetComponent<Graphic>();
  painter.PushMask([&] {
    // Draw rather than Show: tint, visibility and mesh effects have no say in the shape.
    if (graphic) graphic->Draw(painter, {GetObject().GetTransform().World(), Color::White()});
  });
}

void Mask::OnCopied(const Component& original) { showsGraphic = static_cast<const Mask&>(original).showsGraphic; }

}  // namespace Engine
