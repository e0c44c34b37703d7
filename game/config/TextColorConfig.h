#pragma once
#include <array>

#include "engine/core/Geometry.h"
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Config {

// The named colours of texts. Some have one for graphics only, or for rich text only: the other is white.
class TextColorConfig {
 public:
  NESTED_ENUM(TextColor, White, Gray, Black, LightBlue, Blue, Red, Navy, Yellow, Orange, RedBrown, MyPageBlue,
              BadgeYellow, Pink, DeepPink, Brown, Beige, Cream)

  static constexpr const char* TextInlineColor = "<color={0}>{1}</color>";

  static constexpr Color GetRgbColor(TextColor tc) { return *Color::FromHtml(Of(tc)[0]); }
  static constexpr const char* GetHtmlColor(TextColor tc) { return Of(tc)[1]; }

 private:
  using Codes = std::array<const char*, 2>;  // for graphics, for rich text
  static constexpr Codes codes[] = {
      {"#ffffff", "#ffffff"},  // White
      {"#a8a8a8", "#a8a8a8"},  // Gray
      {"#382f28", "#ffffff"},  // Black
      {"#c1e7ff", "#c1e7ff"},  // LightBlue
      {"#0062da", "#0062da"},  // Blue
      {"#ef0000", "#ef0000"},  // Red
      {"#002269", "#002269"},  // Navy
      {"#fff600", "#fff600"},  // Yellow
      {"#ff7e00", "#ff7e00"},  // Orange
      {"#57143a", "#57143a"},  // RedBrown
      {"#005ca3", "#005ca3"},  // MyPageBlue
      {"#ffe400", "#ffe400"},  // BadgeYellow
      {"#ffa8df", "#ffa8df"},  // Pink
      {"#ffffff", "#f32570"},  // DeepPink
      {"#b42f00", "#b42f00"},  // Brown
      {"#a09483", "#ffffff"},  // Beige
      {"#e0d8cb", "#ffffff"},  // Cream
  };
  static constexpr const Codes& Of(TextColor tc) {
    const auto place = static_cast<size_t>(tc);
    return codes[place < std::size(codes) ? place : 0];
  }
};

}  // namespace Varek::Config

namespace Varek {
using Config::TextColorConfig;
}  // namespace Varek
