#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <vector>

namespace Engine {

struct CameraPicture {
  int width{}, height{};
  std::vector<uint8_t> rgba;  // rows from top to bottom, 4 opaque bytes a pixel
};

// One of the device's cameras. It films as long as this object lives, on any one thread at a time.
class DeviceCamera {
 public:
  struct Wish {
    int width = 640, height = 480, framesPerSecond = 60;  // it gives what comes next to that
  };

  // May take a second. None when there is no camera of that number, or it can't be used now.
  static std::unique_ptr<DeviceCamera> Open(int index, const Wish& wish);
  static std::unique_ptr<DeviceCamera> Open(int index) { return Open(index, Wish()); }
  // For tests: what the device has instead.
  using Opener = std::function<std::unique_ptr<DeviceCamera>(int index)>;
  static void SetOpener(Opener opener);

  virtual ~DeviceCamera() = default;
  // The newest picture since the last call, never waiting for one.
  virtual std::optional<CameraPicture> Read() = 0;
  // It was pulled out.
  virtual bool IsLost() const = 0;

  // What nearly all cameras film in: two pixels in four bytes, brightness and colour in turns.
  static CameraPicture FromYuyv(std::span<const uint8_t> bytes, int width, int height, size_t bytesPerLine);
};

}  // namespace Engine
