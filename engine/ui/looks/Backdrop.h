#pragma once
#include "engine/render/Painter.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/layout/Placement.h"

namespace Engine {

// What a screen has only to look good: panels, ornaments, fixed words. It lies behind the object's children without
// being a part of the tree, so that code that walks over the children never meets it.
class Backdrop : public Graphic {
 public:
  struct Piece {
    Placement place;
    SpritePtr sprite;
    Engine::Color color;
    std::string text;  // instead of a picture
    int textKey = 0;   // or the number of one
    TextStyle style;
    bool isTiled = false, keepsAspect = false;
  };

  // The game says what the numbers of texts stand for.
  static inline std::string (*textOfKey)(int) = nullptr;

  Backdrop() { SetTouchable(false); }
  const std::vector<Piece>& Pieces() const { return pieces; }
  void SetPieces(std::vector<Piece> value);

  void Draw(Painter& painter, const Paint& paint) const override;
  Rect PaintedArea() const override;

 protected:
  void OnCopied(const Component& original) override;

 private:
  void DrawPiece(Painter& painter, const Piece& piece, const Rect& area, const Paint& paint) const;

  std::vector<Piece> pieces;
};

}  // namespace Engine
