#pragma once
#include <atomic>
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/render/HugePages.h"

namespace Engine {

// An encoded picture and, between decoding and upload, its pixels. A few threads decode them all.
struct PictureFile {
  enum class State { Asleep, Waiting, Ready, Broken };

  std::string name;
  std::string path;              // read when it is decoded; empty when the bytes are given
  std::vector<uint8_t> encoded;  // kept: the device may lose the picture
  std::vector<uint8_t> raw;      // pixels that came without a file, kept for the same reason

  // Written by the decoder until the state says Ready.
  int width{}, height{};
  std::vector<uint8_t> pixels;  // premultiplied r, g, b, a from top to bottom
  TextureRoom room;
  bool isOpaque{};
  // The area around the middle that has one colour, as panels and buttons do; from the upper left corner.
  Rect even;
  Color evenColor;
  std::atomic<State> state = State::Asleep;

  // Off: a new picture only tells its size, and is decoded when it is first drawn. For whoever draws nearly nothing.
  static inline bool decodesAhead = true;

  static void Open(const std::shared_ptr<PictureFile>& file);
  static void Decode(const std::shared_ptr<PictureFile>& file);
  struct Sides {
    int width, height;
  };
  // Of a WebP or a PNG, also while it is being decoded.
  std::optional<Sides> SidesInHead() const;
  void FreePixels() {
    std::vector<uint8_t>().swap(pixels);
    room = {};
  }
  void Wait();
};

// While one lives, new pictures are decoded only when they are first drawn: for what a screen may never show.
class DecodesWhenDrawn {
 public:
  DecodesWhenDrawn() : before(std::exchange(PictureFile::decodesAhead, false)) {}
  ~DecodesWhenDrawn() { PictureFile::decodesAhead = before; }
  DecodesWhenDrawn(const DecodesWhenDrawn&) = delete;
  DecodesWhenDrawn& operator=(const DecodesWhenDrawn&) = delete;

 private:
  bool before;
};

}  // namespace Engine
