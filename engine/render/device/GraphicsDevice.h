#pragma once
#include <functional>

#include "engine/render/Material.h"
#include "engine/render/device/RenderDevice.h"

namespace Engine {

struct DrawVertex {
  Vector2 position;         // pixels of the target, y up
  Vector2 uv;               // pixels of the texture, y down
  uint32_t color;           // premultiplied r, g, b, a
  int16_t maskOffset[2]{};  // from the position to the same place on the mask
  float place[2]{};         // across the drawn rectangle, 0 to 1, y up
  uint16_t bounds[4]{};     // for materials: left, top, right and bottom of the picture on its texture
};

struct DrawCall {
  TextureId texture{};  // none: plain colour
  TextureId mask{};     // none: unmasked
  bool isOpaque{};      // covers what is below
  std::shared_ptr<const Material> material;
  uint32_t firstIndex{}, indexCount{};
};

// A picture in the making. Its texture 0 is the device's own.
struct DrawPass {
  TextureId target{};
  int width{}, height{};
  bool isUpward = false;  // the texture's rows lie from bottom to top, as only masks do
  std::optional<Color> clear;
  std::vector<DrawCall> calls;
};

struct DrawList {
  std::vector<DrawVertex> vertices;
  std::vector<uint32_t> indices;
  std::vector<DrawPass> passes;
};

// What painter, textures and glyphs use of the device. Only this folder and the effects
// over the picture include it.
class GraphicsDevice : public RenderDevice {
 public:
  static GraphicsDevice& Current();
  // Changes when everything that was on the device is gone. Who holds a texture id remembers it beside the id.
  static int Generation();
  // Counts the presented pictures.
  static int Frame();
  // Runs once the picture in the making is presented, or never if everything is lost before: what is painted may lose
  // its last owner before it is drawn.
  static void AfterFrame(std::function<void()> action);

  virtual int MaxTextureSize() const = 0;
  virtual TextureId CreateTexture(int width, int height, const TextureOptions& options) = 0;
  // Premultiplied r, g, b, a.
  virtual void Upload(TextureId texture, int x, int y, int width, int height, const uint8_t* pixels) = 0;
  // A larger texture with the old one's content in its upper left corner; the old one is gone.
  virtual TextureId Enlarge(TextureId texture, int oldWidth, int oldHeight, int width, int height) = 0;
  virtual void DeleteTexture(TextureId texture) = 0;
  virtual void Draw(const DrawList& list) = 0;
  // What has been drawn of the device's own picture so far, stretched over a render texture.
  virtual void CopyPicture(TextureId to) {}

 protected:
  static void LoseEverything();
  static void CountFrame();
  // Adds to the statistics of the frame that is being painted.
  void Count(const DrawList& list);
  Statistics thisFrame;
};

std::unique_ptr<GraphicsDevice> MakeNullDevice(const RenderDevice::Options& options);
// None, with a line in the log, when the machine cannot do it.
std::unique_ptr<GraphicsDevice> MakeGlDevice(const RenderDevice::Options& options);

}  // namespace Engine
