#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Geometry.h"
#include "game/Varek.h"

namespace Varek::Model::FaceDivination {

// A square that was cut out of the screen.
struct FacePicture {
  int width{}, height{};
  std::vector<uint8_t> rgba;  // rows from top to bottom, 4 bytes a pixel

  // As wide as the picture that stands on the screen, and just above the footer, whose height is that on a screen of
  // 750 x 1334 units. A longer one has the rest of its length above and below. Parts beyond the screen stay clear.
  static FacePicture CutOut(const std::vector<uint8_t>& screen, Vector2 screenSize, const Rect& shown,
                            float footerHeight);

  // The amounts of red, green and blue as hexadecimal numbers, one written after the other. From the lower left corner.
  int ColorCodeAt(int x, int y) const;
};

// What a face says of this player: a number up to 100, a desire, a likeness and a story. The same picture always says
// the same to him.
std::vector<std::string> ReadFace(uint32_t userId, const FacePicture& picture);

}  // namespace Varek::Model::FaceDivination
