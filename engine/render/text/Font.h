#pragma once
#include <string>

namespace Engine {

// Fonts are found by themselves: a text takes each character from the first font that has it, beginning with the one
// its style names. Files are opened when a character first needs them.
class Font {
 public:
  // Makes a font file known under a name: a path, or the bare name of a file where fonts are installed. False, with a
  // line in the log, when it cannot be read.
  static bool Add(const std::string& name, const std::string& path);
  // What the font of that name lacks comes from this one before any other.
  static void Extend(const std::string& name, const std::string& path);
};

}  // namespace Engine
