/*
 * Draws a list of pieces, each a picture or words, placed relative to the object's rectangle. Draw
 * and PaintedArea both resolve a piece through Placement::Within, so what is reported as painted
 * follows what is drawn. Later pieces cover earlier ones.
 */
#include "engine/ui/looks/Backdrop.h"

namespace Engine {

void Backdrop::SetPieces(std::vector<Piece> value) {
  pieces = std::move(value);
  MeasuresChanged();
}

void Backdrop::Draw(Painter& painter, const Paint& paint) const {
  const Rect area = GetObject().GetTransform().LocalRect();
  for (const Piece& piece : pieces) {
    Paint own = paint;
    own.color = piece.color * paint.color;
    DrawPiece(painter, piece, piece.place.Within(area), own);
  }
}

void Backdrop::DrawPiece(Painter& painter, const Piece& piece, const Rect& area, const Paint& paint) const {
  // Words win over a sprite, and a key wins over the literal text as long as textOfKey is set.
  // Among pictures, tiling comes before the border, and keepsAspect counts only for a plain image.
  if (piece.textKey != 0 || !piece.text.empty()) {
    const std::string text = piece.textKey != 0 && textOfKey ? textOfKey(piece.textKey) : piece.text;
    return painter.Text(*TextLayout::Of(text, piece.style, area.Size()), area.Min(), paint);
  }
  if (piece.isTiled) return painter.Tiled(piece.sprite, area, paint);
  if (piece.sprite && piece.sprite->HasBorder()) return painter.NinePart(piece.sprite, area, paint);
  painter.Image(piece.sprite, piece.keepsAspect && piece.sprite ? area.Fitted(piece.sprite->Size()) : area, paint);
}

Rect Backdrop::PaintedArea() const {
  const Rect area = GetObject().GetTransform().LocalRect();
  // Starts from the object's own rectangle, so pieces can only widen the area.
  Vector2 low = area.Min(), high = area.Max();
  for (const Piece& piece : pieces) {
    const Rect place = piece.place.Within(area);
    low = {std::min(low.x, place.x), std::min(low.y, place.y)};
    high = {std::max(high.x, place.Max().x), std::max(high.y, place.Max().y)};
  }
  return Rect::FromCorners(low, high);
}

void Backdrop::OnCopied(const Component& original) {
  Graphic::OnCopied(original);
  pieces = static_cast<const Backdrop&>(original).pieces;
}

}  // namespace Engine
