#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Geometry.h"

struct SDL_Window;

namespace Engine {

// Where pictures go: a window, an invisible surface with the same result, or nowhere (the null device, for tests and
// tools; sizes, layouts and draw call counts are the same). Everything here belongs to the main thread.
class RenderDevice {
 public:
  enum class Kind { Null, Offscreen, Window };
  struct Options {
    Kind kind = Kind::Null;
    int width = 750, height = 1334;
    std::string title;
  };
  // What the last frame took.
  struct Statistics {
    int drawCalls{}, vertices{}, triangles{};
  };

  // Replaces the current device. When the machine has no usable display, Window becomes Offscreen and says so; without
  // OpenGL ES 3 it becomes Null.
  static RenderDevice& Open(const Options& options);
  // The null device until one is opened.
  static RenderDevice& Current();
  static void Close();

  virtual ~RenderDevice() = default;
  virtual Kind GetKind() const = 0;
  // In pixels; follows the window.
  virtual Vector2 Size() const = 0;
  virtual void Resize(int width, int height) = 0;
  // None without a window. It is hidden until SDL_ShowWindow, and its events are read by whoever owns the frame.
  virtual SDL_Window* Window() const { return nullptr; }
  // It has the whole screen for itself, as on a phone.
  bool FillsScreen() const;

  // Shows what was painted since the last call. Offscreen it waits until the picture is complete.
  virtual void Present() = 0;
  // The last presented picture. False, with a line in the log, when it could not be written.
  bool SavePng(const std::string& path);
  // Rows from top to bottom, 4 bytes (r, g, b, a) a pixel; empty without a picture.
  virtual std::vector<uint8_t> ReadPixels() = 0;

  // The phone took the graphics context away while the client was paused: everything that can be made again is.
  virtual void Restore() = 0;
  // Lets go of what compiles shaders, some 7 MB. The next new shader brings it back, which takes 2 ms.
  virtual void ReleaseCompiler() {}

  const Statistics& LastFrame() const { return lastFrame; }

 protected:
  Statistics lastFrame;
};

}  // namespace Engine
