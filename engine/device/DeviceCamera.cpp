/*
 * Films through Linux's V4L2 and turns the pictures from YUYV into RGBA. Opening picks a device
 * file that can film; Start then settles the format, maps the driver's buffers, queues them and
 * sets the stream going. From there the buffers circulate: the driver fills them, Read takes them
 * out, converts them and queues them again. A failure sets isLost, after which Read gives nothing
 * more and a new camera has to be opened. An opener set by SetOpener takes the place of all this.
 */
#include "engine/device/DeviceCamera.h"

#include <fcntl.h>
#include <linux/videodev2.h>
#include <sys/ioctl.h>
#include <sys/mman.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstring>
#include <string>

#include "engine/core/Log.h"

namespace Engine {
namespace {

constexpr int deviceFiles = 64;
// A wish: the driver may grant another number, and Start goes by its answer.
constexpr uint32_t wantedBuffers = 4;

// The system's files for one camera are several; only one of them films.
bool Films(int file) {
  v4l2_capability capability{};
  constexpr uint32_t needed = V4L2_CAP_VIDEO_CAPTURE | V4L2_CAP_STREAMING;
  // device_caps describes this very file, whereas capabilities covers the whole device.
  return ioctl(file, VIDIOC_QUERYCAP, &capability) == 0 && (capability.device_caps & needed) == needed;
}

class VideoCamera : public DeviceCamera {
 public:
  // Owns the file from here on; the destructor closes it even if Start has failed.
  VideoCamera(int file, const Wish& wish) : file(file) { isLost = !Start(wish); }
  ~VideoCamera() override {
    int type = V4L2_BUF_TYPE_VIDEO_CAPTURE;
    // Comes before unmapping, so that the driver has stopped filling the buffers.
    ioctl(file, VIDIOC_STREAMOFF, &type);
    for (const auto& buffer : buffers) munmap(buffer.data(), buffer.size());
    close(file);
  }

  bool IsLost() const override { return isLost; }

  std::optional<CameraPicture> Read() override {
    std::optional<CameraPicture> newest;
    // Empties the queue, so that a caller who asks seldom gets the latest picture instead of one
    // that has waited.
    for (v4l2_buffer filled = Buffer(0); !isLost; filled = Buffer(0)) {
      if (ioctl(file, VIDIOC_DQBUF, &filled) != 0) {
        // The file doesn't block: EAGAIN merely says that no further picture is ready, and EINTR
        // that a signal came in between.
        isLost = errno != EAGAIN && errno != EINTR;
        break;
      }
      // A damaged picture is skipped, but its buffer is still queued again below. The length is
      // held to what is mapped.
      if (filled.index < buffers.size() && !(filled.flags & V4L2_BUF_FLAG_ERROR))
        newest = FromYuyv(buffers[filled.index].first(std::min<size_t>(filled.bytesused, buffers[filled.index].size())),
                          width, height, bytesPerLine);
      // After the conversion, since the driver may overwrite the buffer from now on. Buffers kept
      // back would leave it with none to fill.
      isLost = ioctl(file, VIDIOC_QBUF, &filled) != 0;
    }
    return newest;
  }

 private:
  static v4l2_buffer Buffer(uint32_t index) {
    v4l2_buffer buffer{};
    buffer.type = V4L2_BUF_TYPE_VIDEO_CAPTURE;
    buffer.memory = V4L2_MEMORY_MMAP;
    buffer.index = index;
    return buffer;
  }

  bool Start(const Wish& wish) {
    v4l2_format format{};
    format.type = V4L2_BUF_TYPE_VIDEO_CAPTURE;
    format.fmt.pix.width = static_cast<uint32_t>(wish.width);
    format.fmt.pix.height = static_cast<uint32_t>(wish.height);
    format.fmt.pix.pixelformat = V4L2_PIX_FMT_YUYV;
    // The driver may alter the wish and still report success, so the pixel format is checked and
    // the size is taken from its answer.
    if (ioctl(file, VIDIOC_S_FMT, &format) != 0 || format.fmt.pix.pixelformat != V4L2_PIX_FMT_YUYV) return false;
    width = static_cast<int>(format.fmt.pix.width);
    height = static_cast<int>(format.fmt.pix.height);
    bytesPerLine = format.fmt.pix.bytesperline;

    v4l2_streamparm speed{};
    speed.type = V4L2_BUF_TYPE_VIDEO_CAPTURE;
    // Seconds per picture as a fraction: 30 pictures a second are 1/30.
    speed.parm.capture.timeperframe = {1, static_cast<uint32_t>(wish.framesPerSecond)};
    ioctl(file, VIDIOC_S_PARM, &speed);  // one that can't be told films at its own speed

    v4l2_requestbuffers request{};
    request.type = V4L2_BUF_TYPE_VIDEO_CAPTURE;
    request.memory = V4L2_MEMORY_MMAP;
    request.count = wantedBuffers;
    if (ioctl(file, VIDIOC_REQBUFS, &request) != 0) return false;
    for (uint32_t index = 0; index < request.count; index++)
      if (!Map(index)) return false;
    int type = V4L2_BUF_TYPE_VIDEO_CAPTURE;
    return !buffers.empty() && ioctl(file, VIDIOC_STREAMON, &type) == 0;
  }

  bool Map(uint32_t index) {
    v4l2_buffer buffer = Buffer(index);
    if (ioctl(file, VIDIOC_QUERYBUF, &buffer) != 0) return false;
    void* memory = mmap(nullptr, buffer.length, PROT_READ | PROT_WRITE, MAP_SHARED, file, buffer.m.offset);
    if (memory == MAP_FAILED) return false;
    // Noted before it is queued, so the destructor unmaps it even if that fails. As Start maps
    // from 0 upwards, the position here equals the driver's index, on which Read relies.
    buffers.emplace_back(static_cast<uint8_t*>(memory), buffer.length);
    return ioctl(file, VIDIOC_QBUF, &buffer) == 0;
  }

  const int file;
  int width{}, height{};
  size_t bytesPerLine{};
  std::vector<std::span<uint8_t>> buffers;
  bool isLost = false;
};

std::unique_ptr<DeviceCamera> OpenOfSystem(int index, const DeviceCamera::Wish& wish) {
  for (int number = 0; number < deviceFiles; number++) {
    const std::string path = "/dev/video" + std::to_string(number);
    const int file = open(path.c_str(), O_RDWR | O_NONBLOCK | O_CLOEXEC);
    if (file < 0) continue;
    // The index counts down only at files that film. If video0 and video2 do and video1 doesn't,
    // index 1 passes over video0, then video1, and takes video2.
    if (!Films(file) || index-- > 0) {
      close(file);
      continue;
    }
    auto camera = std::make_unique<VideoCamera>(file, wish);
    if (!camera->IsLost()) return camera;
    Log::Warning("The camera {} can't be used: {}", path, std::strerror(errno));
    // The camera closes the file as it goes; no further file is tried.
    return nullptr;
  }
  return nullptr;
}

DeviceCamera::Opener& OpenerOfTests() {
  static auto& opener = *new DeviceCamera::Opener;
  return opener;
}

uint8_t ToByte(int value) { return static_cast<uint8_t>(std::clamp(value, 0, 255)); }

}  // namespace

std::unique_ptr<DeviceCamera> DeviceCamera::Open(int index, const Wish& wish) {
  // An opener of the tests learns the index but not the wish.
  return OpenerOfTests() ? OpenerOfTests()(index) : OpenOfSystem(index, wish);
}

void DeviceCamera::SetOpener(Opener opener) { OpenerOfTests() = std::move(opener); }

// By ITU-R BT.601, in 256ths. What is missing of a short picture stays black.
CameraPicture DeviceCamera::FromYuyv(std::span<const uint8_t> bytes, int width, int height, size_t bytesPerLine) {
  CameraPicture picture{width, height, std::vector<uint8_t>(static_cast<size_t>(width) * height * 4)};
  uint8_t* to = picture.rgba.data();
  for (int y = 0; y < height; y++) {
    // Lines may be padded, so the driver's length counts, unless it is less than two bytes per
    // pixel.
    const size_t line = y * std::max<size_t>(bytesPerLine, static_cast<size_t>(width) * 2);
    for (int x = 0; x < width; x++, to += 4) {
      // Two neighbours share four bytes: brightness, blue, brightness, red. For x = 5 the group
      // starts 8 bytes into the line, with the brightness at 10, blue at 9 and red at 11.
      const size_t pair = line + static_cast<size_t>(x / 2) * 4;
      to[3] = 255;
      if (pair + 4 > bytes.size()) continue;
      // Stretches 16 to 235 over the full range; 128 is half of a 256th's unit, for rounding. 235
      // gives 65390, which is 255 after the shift.
      const int brightness = (bytes[pair + (x % 2) * 2] - 16) * 298 + 128;
      const int blue = bytes[pair + 1] - 128, red = bytes[pair + 3] - 128;
      // Strong colours leave the range, hence ToByte: brightness 235 with a red of 112 comes to
      // 434 and is held at 255.
      to[0] = ToByte((brightness + 409 * red) >> 8);
      to[1] = ToByte((brightness - 100 * blue - 208 * red) >> 8);
      to[2] = ToByte((brightness + 516 * blue) >> 8);
    }
  }
  return picture;
}

}  // namespace Engine
