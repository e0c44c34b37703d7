// Draws a list of 1,000 rows (picture, two texts, button) and scrolls it by 13 pixels a frame, straight with the
// painter. Prints what a frame takes, how many draw calls, the memory, and the time from the start to the first picture.
#include <sys/resource.h>

#include <algorithm>
#include <chrono>
#include <fstream>

#include "engine/core/Log.h"
#include "engine/render/Painter.h"
#include "engine/render/RenderDevice.h"

using namespace Engine;
using Clock = std::chrono::steady_clock;

// In 600 frames the list moves by 7,800 of its 80,000 pixels, so about 98 rows pass, with nine or
// ten in view at a time.
static constexpr int Rows = 1000, Frames = 600;
static constexpr float RowHeight = 80, Step = 13;

static double Milliseconds(Clock::duration time) { return std::chrono::duration<double, std::milli>(time).count(); }

// Some pictures with their own colour and pattern.
static std::vector<SpritePtr> MakePictures() {
  std::vector<SpritePtr> pictures;
  for (int n = 0; n < 50; n++) {
    // Every byte starts at 255 and the loop writes just the first three of each pixel, so the
    // fourth, the alpha, stays opaque.
    std::vector<uint8_t> pixels(64 * 64 * 4, 255);
    for (int i = 0; i < 64 * 64; i++) {
      // The factors keep each value within a byte: 63 * 4 is 252 and 49 * 5 is 245.
      pixels[static_cast<size_t>(i) * 4] = static_cast<uint8_t>((i % 64) * 4);
      pixels[static_cast<size_t>(i) * 4 + 1] = static_cast<uint8_t>((i / 64) * 4);
      pixels[static_cast<size_t>(i) * 4 + 2] = static_cast<uint8_t>(n * 5);
    }
    pictures.push_back(Sprite::Of(Texture::FromPixels(64, 64, pixels)));
  }
  return pictures;
}

// Draws one row whose lower edge is at y; y grows upwards, which is why the title at 40 stands
// above the detail at 10.
static void DrawRow(Painter& painter, int row, float y, const std::vector<SpritePtr>& pictures) {
  // Made on the first call and shared by all rows. That call has to come after main has opened the
  // device.
  static const SpritePtr button = Sprite::Of(Texture::FromPixels(8, 8, std::vector<uint8_t>(8 * 8 * 4, 255)), {3, 3, 3, 3});
  static const TextStyle title{.size = 26, .isBold = true}, detail{.size = 20};
  static const TextStyle label{.size = 22, .alignX = AlignX::Center, .alignY = AlignY::Middle};
  const Affine2 place = Affine2::Translation({0, y});
  // Leaves before any text is formatted or laid out, so a row out of view costs little more than
  // this test.
  if (!painter.IsVisible({0, 0, 1280, RowHeight}, place)) return;
  painter.NinePart(button, {8, 4, 1264, RowHeight - 8}, {place, row % 2 ? Color{0.93f, 0.94f, 0.97f} : Color{1, 1, 1}});
  painter.Image(pictures[static_cast<size_t>(row) % pictures.size()], {20, 8, 64, 64}, {place});
  painter.Text(*TextLayout::Of(fmt::format("Weapon number {}", row), title, {700, 32}), {100, 40}, {place, {0.1f, 0.1f, 0.2f}});
  painter.Text(*TextLayout::Of(fmt::format("限界突破 {} / 攻撃力 {}", row % 5, row * 37), detail, {700, 26}), {100, 10},
               {place, {0.4f, 0.4f, 0.5f}});
  painter.NinePart(button, {1080, 16, 170, 48}, {place, {0.25f, 0.5f, 0.9f}});
  painter.Text(*TextLayout::Of("装備する", label, {170, 48}), {1080, 16}, {place});
}

// The highest use so far, not the present one. Linux gives ru_maxrss in kilobytes, hence the
// division by 1,024.
static double MegabytesOfMemory() {
  rusage usage{};
  getrusage(RUSAGE_SELF, &usage);
  return static_cast<double>(usage.ru_maxrss) / 1024;
}

int main(int argc, char** argv) {
  // Taken before the device is opened, so the time to the first picture includes that and making
  // the pictures.
  const auto start = Clock::now();
  RenderDevice& device = RenderDevice::Open({.kind = RenderDevice::Kind::Offscreen, .width = 1280, .height = 720});
  Painter painter;
  const auto pictures = MakePictures();
  std::vector<double> times;
  double painting = 0;
  int calls = 0;
  for (int frame = 0; frame < Frames; frame++) {
    const auto begin = Clock::now();
    painter.Begin(Color{0.85f, 0.87f, 0.9f});
    const float scroll = static_cast<float>(frame) * Step;
    for (int row = 0; row < Rows; row++) {
      // Row 0 starts at 640, right under the top edge of 720, and row 9 at -80, just out of view.
      // Scrolling adds to y, so rows leave at the top: in frame 100 row 0 is at 1,940 and row 16
      // at 660.
      DrawRow(painter, row, 720 - static_cast<float>(row + 1) * RowHeight + scroll, pictures);
    }
    painter.End();
    // Painting ends here, before Present; the time stored below covers both.
    painting += Milliseconds(Clock::now() - begin);
    device.Present();
    times.push_back(Milliseconds(Clock::now() - begin));
    calls = std::max(calls, device.LastFrame().drawCalls);
    if (frame == 0) fmt::print("first picture after {:.0f} ms\n", Milliseconds(Clock::now() - start));
    // After the frame's time has been stored, so writing the file doesn't spoil the figures.
    if (frame == Frames / 2 && argc > 1) device.SavePng(argv[1]);
  }
  double sum = 0;
  for (const double time : times) sum += time;
  std::ranges::sort(times);
  // Once sorted, the times give percentiles by index: of 600 frames, p95 is entry 570 and p99
  // entry 594.
  fmt::print("frame {:.2f} ms (painting {:.2f}), p95 {:.2f}, p99 {:.2f}; {} draw calls; {:.0f} MB\n", sum / Frames,
             painting / Frames, times[Frames * 95 / 100], times[Frames * 99 / 100], calls, MegabytesOfMemory());
}
