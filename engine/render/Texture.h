#pragma once
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/core/Geometry.h"

namespace Engine {

class Texture;
struct PictureFile;
// A texture as the device knows it; 0 is none.
using TextureId = uint32_t;
using TexturePtr = std::shared_ptr<Texture>;

struct TextureOptions {
  bool isSmooth = true;  // false: hard pixels when enlarged
  bool repeats = false;  // coordinates outside 0 to 1 repeat the picture
  bool isShared = true;  // small pictures may live together in one texture, so that they draw in one call
};

// A picture that can be drawn. It is decoded beside the main thread and draws nothing until that is done; one that is
// broken says so in the log and draws as a labelled panel. Handles are shared; the last one frees the memory.
class Texture : public std::enable_shared_from_this<Texture> {
 public:
  // PNG, JPEG or WebP. The name is for the log and for the panel of a broken picture.
  static TexturePtr FromFile(const std::string& path, const TextureOptions& options = {});
  static TexturePtr FromBytes(std::vector<uint8_t> encoded, const std::string& name,
                              const TextureOptions& options = {});
  // Rows from top to bottom, 4 bytes (r, g, b, a; not premultiplied) a pixel.
  static TexturePtr FromPixels(int width, int height, std::span<const uint8_t> rgba, const std::string& name = {},
                               const TextureOptions& options = {});
  // A picture that Painter::Begin can paint on.
  static TexturePtr Target(int width, int height, const std::string& name = {});

  ~Texture();

  const std::string& Name() const { return name; }
  bool IsReady() const;  // decoded, or known to be broken
  bool IsBroken() const;
  // In pixels. Waits for the decoder where it has to; (0, 0) when broken.
  Vector2 Size() const;

  // Lets it live with the small pictures although it is larger, as long as there is room: for the sheet of a figure,
  // which is drawn in turns with a weapon. Counts until it is first drawn.
  void ShareAsSheet() { isSheet = true; }

  // For the classes of this folder: where the picture is on the device, in pixels from the upper left corner. No
  // texture as long as there is nothing to show.
  struct Place {
    TextureId texture{};
    Rect area;
    bool isOpaque{};
    Rect even;  // the part of the area that has one colour
    Color evenColor;
  };
  Place OnDevice();
  // In a texture of its own, where 0 to 1 is the whole picture.
  Place AloneOnDevice();

 private:
  Texture(std::string name, const TextureOptions& options);
  void LeaveDevice();
  Place PlaceAt(TextureId texture, Vector2 corner) const;
  bool HasPixels();

  std::string name;
  TextureOptions options;
  std::shared_ptr<PictureFile> file;  // none for a render texture
  Place inAtlas, alone;
  bool isSheet = false;
  int generation = 0;  // of the device that the places are on
};

}  // namespace Engine
