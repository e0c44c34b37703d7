/*
 * Turns encoded or raw pictures into premultiplied RGBA pixels, together with their size, opacity
 * and an even area around the middle. Open either notes only the sides from the head or passes the
 * file to Decode, which queues it for a few threads; raw pixels are done at once by the caller.
 * DecodeNow fills the fields and sets the state last, so others read them only after that. Ready
 * after Open alone may mean sides without pixels.
 */
#include "engine/render/PictureFile.h"

#include <SDL_image.h>
#include <webp/decode.h>

#include <algorithm>
#include <condition_variable>
#include <cstring>
#include <deque>
#include <fstream>
#include <mutex>
#include <span>
#include <thread>

#include "engine/core/Log.h"
#include "engine/core/Work.h"

namespace Engine {

static constexpr int LargestSide = 8192;

// True when nothing shines through. With checks on every byte it would take half the time of a battle's walk.
[[clang::no_sanitize("address", "undefined")]] static bool Premultiply(std::vector<uint8_t>& pixels) {
  bool isOpaque = true;
  for (uint8_t *pixel = pixels.data(), *end = pixel + pixels.size(); pixel < end; pixel += 4) {
    const unsigned alpha = pixel[3];
    if (alpha == 255) continue;
    isOpaque = false;
    // Adding 127 rounds to the nearest: 200 at alpha 128 gives (25,600 + 127) / 255 = 100.
    for (int part = 0; part < 3; part++) pixel[part] = static_cast<uint8_t>((pixel[part] * alpha + 127) / 255);
  }
  return isOpaque;
}

// Plain areas draw several times faster than pictures, and most of a panel is one.
static void FindEvenArea(PictureFile& file) {
  const auto at = [&](int x, int y) {
    uint32_t pixel;
    std::memcpy(&pixel,
                &file.pixels[(static_cast<size_t>(y) * static_cast<size_t>(file.width) + static_cast<size_t>(x)) * 4],
                4);
    return pixel;
  };
  // Starts from the middle pixel, with right and bottom exclusive: 100 × 40 starts as 50 to 51 and
  // 20 to 21. Each round tries one more line on each side until none fits, so the result is an
  // even rectangle, but not always the largest one.
  int left = file.width / 2, top = file.height / 2, right = left + 1, bottom = top + 1;
  const uint32_t color = at(left, top);
  const auto isEven = [&](int x0, int y0, int x1, int y1) {
    if (x0 < 0 || y0 < 0 || x1 > file.width || y1 > file.height) return false;
    for (int y = y0; y < y1; y++) {
      for (int x = x0; x < x1; x++) {
        if (at(x, y) != color) return false;
      }
    }
    return true;
  };
  for (bool grows = true; grows;) {
    grows = false;
    if (isEven(left - 1, top, left, bottom)) {
      grows = true;
      left--;
    }
    if (isEven(right, top, right + 1, bottom)) {
      grows = true;
      right++;
    }
    if (isEven(left, top - 1, right, top)) {
      grows = true;
      top--;
    }
    if (isEven(left, bottom, right, bottom + 1)) {
      grows = true;
      bottom++;
    }
  }
  // Smoothing mixes in the pixels next to the area.
  if (left > 0) left++;
  if (top > 0) top++;
  if (right < file.width) right--;
  if (bottom < file.height) bottom--;
  // A single even pixel inside the picture has shrunk to a width of -1 by now, which no area fits
  // into.
  file.even = {static_cast<float>(left), static_cast<float>(top), static_cast<float>(right - left),
               static_cast<float>(bottom - top)};
  const auto part = [&](int shift) { return static_cast<int>(color >> shift & 255); };
  // Back to a colour without alpha in it, as Brush premultiplies again: 100 at alpha 128 becomes
  // 199. The 1 avoids a division by zero for clear pixels.
  const int alpha = std::max(part(24), 1);
  file.evenColor = Color::FromBytes(part(0) * 255 / alpha, part(8) * 255 / alpha, part(16) * 255 / alpha, part(24));
}

static bool IsBearable(int width, int height) {
  return std::min(width, height) > 0 && std::max(width, height) <= LargestSide;
}

// The caller makes sure that the bytes are there. Four bytes from 0x80000000 on turn negative,
// which IsBearable refuses.
static int BigEndian(std::span<const uint8_t> bytes, size_t at, size_t count) {
  uint32_t number = 0;
  for (size_t i = 0; i < count; i++) number = number << 8 | bytes[at + i];
  return static_cast<int>(number);
}

// A JPEG tells them behind other segments.
static PictureFile::Sides SidesOfJpeg(std::span<const uint8_t> bytes) {
  // Starts behind the two bytes of the start marker. Height and width lie 5 and 7 bytes from the
  // start of a segment, hence the 9 bytes.
  for (size_t at = 2; at + 9 <= bytes.size() && bytes[at] == 0xff;) {
    const int marker = bytes[at + 1];
    const bool isTable = marker == 0xc4 || marker == 0xc8 || marker == 0xcc;
    if (marker >= 0xc0 && marker <= 0xcf && !isTable) return {BigEndian(bytes, at + 7, 2), BigEndian(bytes, at + 5, 2)};
    if (marker < 0xc0 || (marker >= 0xd0 && marker <= 0xd9)) break;
    // The length counts its own two bytes but not the marker's: 16 at position 2 leads to 20.
    at += 2 + static_cast<size_t>(BigEndian(bytes, at + 2, 2));
  }
  return {};
}

// None of what is neither a PNG nor a JPEG. The decoder would make room for all pixels before anybody sees them.
static PictureFile::Sides SidesBeforeDecoding(std::span<const uint8_t> bytes) {
  if (bytes.size() < 24) return {};
  if (std::memcmp(bytes.data(), "\x89PNG", 4) == 0) return {BigEndian(bytes, 16, 4), BigEndian(bytes, 20, 4)};
  return std::memcmp(bytes.data(), "\xff\xd8", 2) == 0 ? SidesOfJpeg(bytes) : PictureFile::Sides{};
}

std::optional<PictureFile::Sides> PictureFile::SidesInHead() const {
  // Zeros stay where the file is shorter or can't be read, and an empty head matches neither kind.
  // A JPEG gives nothing here either, so Open decodes it.
  std::vector<uint8_t> head(32);
  if (path.empty()) {
    std::copy_n(encoded.begin(), std::min(head.size(), encoded.size()), head.begin());
  } else {
    std::ifstream(path, std::ios::binary).read(reinterpret_cast<char*>(head.data()), std::ssize(head));
  }
  Sides sides{};
  if (std::memcmp(head.data(), "\x89PNG", 4) == 0) {
    sides = SidesBeforeDecoding(head);
  } else if (!WebPGetInfo(head.data(), head.size(), &sides.width, &sides.height)) {
    return std::nullopt;
  }
  return IsBearable(sides.width, sides.height) ? std::optional(sides) : std::nullopt;
}

static void MakeRoom(PictureFile& file) {
  const size_t size = static_cast<size_t>(file.width) * static_cast<size_t>(file.height) * 4;
  // resize writes zeros and so touches the memory; the hint has to come before that, and reserve
  // keeps the address the same.
  file.pixels.reserve(size);
  PreferHugePages(file.pixels.data(), size);
  file.pixels.resize(size);
}

// The large pictures of bundles go straight to their place, without two copies on the way.
static bool ReadWebP(PictureFile& file) {
  int width = 0, height = 0;
  const auto& bytes = file.encoded;
  if (!WebPGetInfo(bytes.data(), bytes.size(), &width, &height) || !IsBearable(width, height)) return false;
  file.width = width;
  file.height = height;
  MakeRoom(file);
  return WebPDecodeRGBAInto(bytes.data(), bytes.size(), file.pixels.data(), file.pixels.size(), width * 4);
}

// False leaves the reason in SDL_GetError.
static bool ReadEncoded(PictureFile& file) {
  // A file by its path has no encoded bytes, so this fails at once and SDL reads it from disk.
  if (ReadWebP(file)) return true;
  // A file by its path came with the program.
  if (const auto [width, height] = SidesBeforeDecoding(file.encoded); file.path.empty() && !IsBearable(width, height)) {
    SDL_SetError("%d × %d pixels are too many, or it is of an unknown kind", width, height);
    return false;
  }
  SDL_RWops* stream = file.path.empty() ? SDL_RWFromConstMem(file.encoded.data(), static_cast<int>(file.encoded.size()))
                                        : SDL_RWFromFile(file.path.c_str(), "rb");
  const auto free = [](SDL_Surface* surface) { SDL_FreeSurface(surface); };
  // The 1 lets IMG_Load_RW close the stream, also when it fails.
  const std::unique_ptr<SDL_Surface, decltype(free)> decoded(stream ? IMG_Load_RW(stream, 1) : nullptr);
  if (!decoded) return false;
  if (!IsBearable(decoded->w, decoded->h)) {
    SDL_SetError("%d × %d pixels are too many", decoded->w, decoded->h);
    return false;
  }
  const std::unique_ptr<SDL_Surface, decltype(free)> surface(
      SDL_ConvertSurfaceFormat(decoded.get(), SDL_PIXELFORMAT_RGBA32, 0));
  if (!surface) return false;
  file.width = surface->w;
  file.height = surface->h;
  // SDL may pad its rows, so `pitch` can be larger than this and the rows are copied one by one.
  const size_t row = static_cast<size_t>(surface->w) * 4;
  MakeRoom(file);
  for (int y = 0; y < surface->h; y++) {
    const auto* from = static_cast<const uint8_t*>(surface->pixels) + static_cast<std::ptrdiff_t>(y) * surface->pitch;
    std::copy_n(from, row, file.pixels.data() + row * static_cast<size_t>(y));
  }
  return true;
}

static void DecodeNow(PictureFile& file) {
  bool isGood = true;
  if (file.raw.empty()) {
    isGood = ReadEncoded(file);
  } else {
    file.pixels = file.raw;
  }
  if (isGood) {
    // FindEvenArea reads premultiplied pixels, so it comes second.
    file.isOpaque = Premultiply(file.pixels);
    FindEvenArea(file);
    file.room = TextureRoom(file.width, file.height);
  } else {
    Log::Error("The picture {} cannot be shown: {}", file.name, SDL_GetError());
  }
  // Comes last: whoever sees Ready may read the fields written above.
  file.state = isGood ? PictureFile::State::Ready : PictureFile::State::Broken;
  file.state.notify_all();
}

namespace {

// A queue with one to four threads, started as they are needed. The mutex guards the queue and the
// flag, and isn't held during decoding.
class Decoder {
 public:
  // Files still queued are dropped; one being decoded is finished first.
  ~Decoder() {
    {
      std::lock_guard lock(mutex);
      isEnding = true;
    }
    hasWork.notify_all();
    for (std::thread& thread : threads) thread.join();
  }

  void Add(std::shared_ptr<PictureFile> file) {
    std::lock_guard lock(mutex);
    // Counts the files already waiting: up to 15 want one thread, 16 want two, 48 want four, as
    // far as `mostThreads` allows. One call starts one thread at most.
    const size_t wanted = std::min(1 + files.size() / FilesForAThread, mostThreads);
    if (threads.size() < wanted) threads.emplace_back([this] { Run(); });
    files.emplace_back(std::move(file), Work("decoding a picture"));
    hasWork.notify_one();
  }

 private:
  void Run() {
    std::unique_lock lock(mutex);
    while (true) {
      hasWork.wait(lock, [this] { return isEnding || !files.empty(); });
      if (isEnding) return SDL_TLSCleanup();
      const auto [file, work] = std::move(files.front());
      files.pop_front();
      lock.unlock();
      work.AwaitTurn();
      // Wait may have decoded it in the meantime.
      if (file->state == PictureFile::State::Waiting) DecodeNow(*file);
      lock.lock();
    }
  }

  // Another thread joins in when a list asks for many pictures at once.
  static constexpr size_t FilesForAThread = 16;
  // Half the processors: 6 give 3 threads. An unknown number is 0 and still gives 1.
  const size_t mostThreads = std::clamp(std::thread::hardware_concurrency() / 2, 1u, 4u);

  std::mutex mutex;
  std::condition_variable hasWork;
  std::deque<std::pair<std::shared_ptr<PictureFile>, Work>> files;
  bool isEnding = false;
  std::vector<std::thread> threads;
};

}  // namespace

void PictureFile::Open(const std::shared_ptr<PictureFile>& file) {
  const auto sides = decodesAhead || !file->raw.empty() ? std::nullopt : file->SidesInHead();
  if (!sides) return Decode(file);
  file->width = sides->width;
  file->height = sides->height;
  file->state = State::Ready;
}

void PictureFile::Wait() {
  if (state == State::Waiting && Work::TakesTurns()) DecodeNow(*this);  // the decoder's turn comes too late
  // Returns at once in any other state, Asleep too.
  state.wait(State::Waiting);
}

void PictureFile::Decode(const std::shared_ptr<PictureFile>& file) {
  // Set before queueing, since the decoder skips files that don't say Waiting.
  file->state = State::Waiting;
  if (!file->raw.empty()) return DecodeNow(*file);
  static Decoder decoder;
  decoder.Add(file);
}

}  // namespace Engine
