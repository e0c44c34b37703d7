/*
 * Keeps the one current device, together with the counters and postponed actions that outlast it,
 * and supplies a device that draws nothing but still counts. Opening a device closes the old one
 * first and falls back to the null device when no other can be made. Presenting a picture moves
 * the frame number on and runs the postponed actions, while a loss moves the generation on and
 * drops them.
 */
#include "engine/render/device/RenderDevice.h"

#include <SDL_image.h>

#include <utility>

#include "engine/core/Log.h"
#include "engine/device/FileMemory.h"
#include "engine/render/Atlas.h"
#include "engine/render/device/GraphicsDevice.h"

namespace Engine {

namespace {

class NullDevice final : public GraphicsDevice {
 public:
  explicit NullDevice(const Options& options) : size(options.width, options.height) {}

  Kind GetKind() const override { return Kind::Null; }
  Vector2 Size() const override { return size; }
  void Resize(int width, int height) override { size = {static_cast<float>(width), static_cast<float>(height)}; }
  void Present() override {
    // The statistics change hands before the actions run: an action that asks for LastFrame() gets
    // the picture just presented, and what it draws counts for the next one.
    lastFrame = std::exchange(thisFrame, {});
    CountFrame();
  }
  std::vector<uint8_t> ReadPixels() override { return {}; }
  void Restore() override { LoseEverything(); }

  int MaxTextureSize() const override { return 4096; }
  // Numbers begin at 1, as 0 stands for no texture, and none is given out twice.
  TextureId CreateTexture(int, int, const TextureOptions&) override { return ++lastTexture; }
  void Upload(TextureId, int, int, int, int, const uint8_t*) override {}
  TextureId Enlarge(TextureId, int, int, int, int) override { return ++lastTexture; }
  void DeleteTexture(TextureId) override {}
  void Draw(const DrawList& list) override { Count(list); }

 private:
  Vector2 size;
  TextureId lastTexture = 0;
};

int generation = 1;
int frame = 1;

// Textures in other statics may be destroyed after the device: they then find that it is gone.
struct Holder {
  std::unique_ptr<GraphicsDevice> device;
  ~Holder() { Close(); }
  void Close() {
    device.reset();
    Lose();
  }
  static void Lose() {
    generation++;
    Later().clear();
  }
  // The list is never destroyed, so statics that go after the holder can still add to it.
  static std::vector<std::function<void()>>& Later() {
    static auto& actions = *new std::vector<std::function<void()>>;
    return actions;
  }
} current;

}  // namespace

std::unique_ptr<GraphicsDevice> MakeNullDevice(const RenderDevice::Options& options) {
  return std::make_unique<NullDevice>(options);
}

int GraphicsDevice::Generation() { return generation; }
int GraphicsDevice::Frame() { return frame; }
void GraphicsDevice::LoseEverything() { Holder::Lose(); }
void GraphicsDevice::AfterFrame(std::function<void()> action) { Holder::Later().push_back(std::move(action)); }
void GraphicsDevice::CountFrame() {
  frame++;
  // The list is emptied before the first action runs: an action that calls AfterFrame() adds to a
  // fresh list, which leaves this loop undisturbed, and waits for the next picture.
  for (const auto& action : std::exchange(Holder::Later(), {})) action();
}

void GraphicsDevice::Count(const DrawList& list) {
  for (const DrawPass& pass : list.passes) thisFrame.drawCalls += static_cast<int>(pass.calls.size());
  thisFrame.vertices += static_cast<int>(list.vertices.size());
  thisFrame.triangles += static_cast<int>(list.indices.size() / 3);
}

GraphicsDevice& GraphicsDevice::Current() {
  if (!current.device) current.device = MakeNullDevice({});
  return *current.device;
}

RenderDevice& RenderDevice::Current() { return GraphicsDevice::Current(); }

RenderDevice& RenderDevice::Open(const Options& options) {
  Close();
  if (options.kind != Kind::Null) {
    Atlas::Prepare();
    const int before = CountLibraries();
    current.device = MakeGlDevice(options);
    ReleaseCode(before);  // to link the drivers took 25 MB of them
  }
  // Without a device here, either Kind::Null was asked for or MakeGlDevice() gave none. The null
  // device then takes over the requested size.
  if (!current.device) current.device = MakeNullDevice(options);
  return *current.device;
}

void RenderDevice::Close() { current.Close(); }

bool RenderDevice::FillsScreen() const {
  return Window() && (SDL_GetWindowFlags(Window()) & SDL_WINDOW_FULLSCREEN) != 0;
}

bool RenderDevice::SavePng(const std::string& path) {
  std::vector<uint8_t> pixels = ReadPixels();
  if (pixels.empty()) {
    Log::Warning("There is no picture to write to {}", path);
    return false;
  }
  const int width = static_cast<int>(Size().x), height = static_cast<int>(Size().y);
  // The surface borrows the pixels and doesn't copy them, so the vector must live until the
  // surface is freed. A row has four bytes a pixel: 3000 for a width of 750.
  SDL_Surface* surface =
      SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), width, height, 32, width * 4, SDL_PIXELFORMAT_RGBA32);
  const bool isWritten = surface && IMG_SavePNG(surface, path.c_str()) == 0;
  if (!isWritten) Log::Error("The picture {} cannot be written: {}", path, SDL_GetError());
  SDL_FreeSurface(surface);
  return isWritten;
}

}  // namespace Engine
