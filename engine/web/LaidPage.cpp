/*
 * Paints a laid-out page, passing over what is out of sight. Draw goes through the pieces in runs
 * and tests the area around a run before its single pieces. DrawPiece then picks the way of
 * painting by the kind of content.
 */
#include "engine/web/LaidPage.h"

#include <span>

#include "engine/render/Painter.h"

namespace Engine {

namespace {

// Neighbours in the list are neighbours on the page, so that most of a long page is passed over in few steps.
constexpr size_t runLength = 64;

// Needs at least one piece, as it starts from the first.
Rect Around(std::span<const LaidPage::Piece> pieces) {
  Vector2 min = pieces.front().area.Min(), max = pieces.front().area.Max();
  for (const auto& piece : pieces) {
    min = {std::min(min.x, piece.area.x), std::min(min.y, piece.area.y)};
    max = {std::max(max.x, piece.area.Max().x), std::max(max.y, piece.area.Max().y)};
  }
  return Rect::FromCorners(min, max);
}

void DrawPiece(const LaidPage::Piece& piece, Painter& painter, Paint paint) {
  paint.color = paint.color * piece.color;
  if (const auto* word = std::get_if<LaidPage::Word>(&piece.content)) {
    // Laying out text is put off until the word is first drawn, then kept for later frames.
    if (!word->layout) word->layout = TextLayout::Of(word->text, *word->style, piece.area.Size());
    painter.Text(*word->layout, piece.area.Min(), paint);
  } else if (const auto* picture = std::get_if<TexturePtr>(&piece.content)) {
    painter.Picture(*picture, piece.area, paint);
  } else if (const auto* shape = std::get_if<SpritePtr>(&piece.content)) {
    painter.NinePart(*shape, piece.area, paint);
  } else {
    painter.Rectangle(piece.area, paint);
  }
}

}  // namespace

void LaidPage::Draw(Painter& painter, const Paint& paint) const {
  for (size_t first = 0; first < pieces.size(); first += runLength) {
    const auto run = std::span(pieces).subspan(first, std::min(runLength, pieces.size() - first));
    // Runs are visited in order, so a missing area is always the next to append: 130 pieces give
    // runs of 64, 64 and 2. The areas aren't renewed, so the pieces must not change after the
    // first drawing.
    if (runAreas.size() == first / runLength) runAreas.push_back(Around(run));
    if (!painter.IsVisible(runAreas[first / runLength], paint.transform)) continue;
    for (const Piece& piece : run)
      if (painter.IsVisible(piece.area, paint.transform)) DrawPiece(piece, painter, paint);
  }
}

}  // namespace Engine
