/*
 * Turns letters into sprites and painted pixels back into letters, both by one table of colours.
 * SpriteFrom makes a texture from rows of text, and Paint runs a drawing function for one frame,
 * reads the device and writes each pixel as a letter. Paint works on the current device, which the
 * Drawing fixture opens before each test.
 */
#pragma once
#include <gtest/gtest.h>

#include <functional>
#include <string>

#include "engine/render/Painter.h"
#include "engine/render/device/RenderDevice.h"

namespace Engine {

// Pictures of a few pixels as text, a letter for each colour: what is expected can be read, and so can what came out.
inline constexpr struct {
  char letter;
  Color color;
} letters[] = {{'.', {0, 0, 0}}, {'W', {1, 1, 1}}, {'R', {1, 0, 0}}, {'G', {0, 1, 0}},    {'B', {0, 0, 1}},
               {'Y', {1, 1, 0}}, {'M', {1, 0, 1}}, {'C', {0, 1, 1}}, {'h', {0.5f, 0, 0}}, {'g', {0, 0.5f, 0}}};

inline Color ColorOf(char letter) {
  for (const auto& entry : letters) {
    if (entry.letter == letter) return entry.color;
  }
  // Letters outside the table end here, which is what makes a space clear, while a dot is black.
  return Color::Clear();
}

inline char LetterOf(const uint8_t* pixel) {
  for (const auto& entry : letters) {
    const Color& c = entry.color;
    const float parts[] = {c.r, c.g, c.b};
    bool isSame = true;
    // The margin is about five steps of 255, so half a red read as 127 or 128 is still h. Alpha is
    // not compared.
    for (int i = 0; i < 3; i++) isSame = isSame && std::abs(parts[i] - static_cast<float>(pixel[i]) / 255) < 0.02f;
    if (isSame) return entry.letter;
  }
  return '?';
}

// Rows of equal length, separated by line ends. A space is clear.
inline SpritePtr SpriteFrom(const std::string& rows, const SpriteBorder& border = {}) {
  std::vector<uint8_t> pixels;
  // The first line end gives the width, so even a single row needs one.
  const int width = static_cast<int>(rows.find('\n'));
  for (const char letter : rows) {
    if (letter == '\n') continue;
    const uint32_t packed = ColorOf(letter).Packed();
    // The lowest byte of the packed colour goes first, giving red, green, blue, alpha.
    for (int shift = 0; shift < 32; shift += 8) pixels.push_back(static_cast<uint8_t>(packed >> shift));
  }
  const int height = static_cast<int>(pixels.size()) / 4 / width;
  // Not smooth, so an enlarged pixel keeps hard edges and its exact letter.
  return Sprite::Of(Texture::FromPixels(width, height, pixels, "letters", {.isSmooth = false}), border);
}

inline std::string Paint(int width, int height, const std::function<void(Painter&)>& draw) {
  // Shared by all calls and never destroyed, so nothing of it has to run after the device at the
  // end of the program.
  static Painter& painter = *new Painter;
  RenderDevice& device = RenderDevice::Current();
  device.Resize(width, height);
  painter.Begin();
  draw(painter);
  painter.End();
  device.Present();
  const auto pixels = device.ReadPixels();
  std::string rows;
  for (int i = 0; i < width * height; i++) {
    rows += LetterOf(&pixels[static_cast<size_t>(i) * 4]);
    if (i % width == width - 1) rows += '\n';
  }
  return rows;
}

class Drawing : public testing::Test {
 protected:
  void SetUp() override { RenderDevice::Open({.kind = RenderDevice::Kind::Offscreen, .width = 16, .height = 16}); }
};

}  // namespace Engine
