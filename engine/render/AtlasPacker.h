#pragma once
#include <optional>
#include <vector>

namespace Engine {

struct AtlasSpot {
  int x{}, y{}, width{}, height{};
};

// Finds places for many small rectangles in a large one and takes them back. Rectangles stand on shelves of similar
// height, from left to right.
class AtlasPacker {
 public:
  AtlasPacker(int width, int height);

  std::optional<AtlasSpot> Add(int width, int height);
  void Remove(const AtlasSpot& spot);
  // Keeps every spot where it is.
  void Enlarge(int width, int height);

  int Width() const { return width; }
  int Height() const { return height; }
  int UsedArea() const { return usedArea; }

 private:
  struct Gap {
    int x, width;
  };
  struct Shelf {
    int y, height;
    std::vector<Gap> gaps;  // from left to right, never touching
  };

  bool IsEmpty(const Shelf& shelf) const { return shelf.gaps.size() == 1 && shelf.gaps[0].width == width; }
  Shelf* FindShelf(int width, int lowest, int tallest);
  Shelf* OpenShelf(int height);
  void JoinEmptyShelves(size_t index);

  int width, height;
  int usedArea = 0;
  std::vector<Shelf> shelves;  // from top to bottom, without space between them
};

}  // namespace Engine
