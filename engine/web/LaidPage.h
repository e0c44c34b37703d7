#pragma once
#include <variant>

#include "engine/render/Sprite.h"
#include "engine/render/text/TextLayout.h"

namespace Engine {

class Painter;
struct Paint;

// A web page at one width, as what has to be painted. Places count from its upper left corner with y upwards, so all of
// the page lies below 0.
struct LaidPage {
  struct Word {
    std::string text;
    std::shared_ptr<const TextStyle> style;
    mutable TextLayoutPtr layout;  // made when it first comes into sight
  };
  struct Piece {
    Rect area;
    Color color;
    std::variant<std::monostate, Word, TexturePtr, SpritePtr>
        content;  // the first: a plain area; the last: a round one
  };
  // One for each line of a link.
  struct Link {
    Rect area;
    std::string id, address;  // as the page has written them
  };

  void Draw(Painter& painter, const Paint& paint) const;

  float height{};
  std::vector<Piece> pieces;  // from back to front
  std::vector<Link> links;
  mutable std::vector<Rect> runAreas;  // around each run of pieces, from the first drawing on
};

}  // namespace Engine
