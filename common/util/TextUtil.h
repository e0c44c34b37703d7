#pragma once
#include <string>
#include <string_view>

#include "common/LuskoCommon.h"

namespace Engine {
class Text;
}

namespace LuskoCommon {

// Words measured as a label would show them in one line.
struct TextUtil {
  static float GetPreferredWidth(const Text& text, std::string_view str);
  // What fits the label: the whole, or its beginning with "..." behind it.
  static std::string GetEllipseString(const Text& text, std::string_view str);
};

}  // namespace LuskoCommon
