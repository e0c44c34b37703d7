/*
 * Finds a shader's source by its name and reads it whole, following the lines that start with //!
 * on the way: they set the blend, the names to be mip-mapped or default values. Read passes such
 * lines to Follow and warns of those it refuses, but goes on.
 */
#include "engine/render/ShaderFile.h"

#include <fstream>
#include <sstream>

#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"

namespace Engine {

static std::optional<Blend> BlendNamed(const std::string& name) {
  static const std::map<std::string, Blend> names = {{"normal", Blend::Normal},
                                                     {"additive", Blend::Additive},
                                                     {"multiply", Blend::Multiply},
                                                     {"screen", Blend::Screen},
                                                     {"opaque", Blend::Opaque}};
  const auto found = names.find(name);
  return found == names.end() ? std::nullopt : std::optional(found->second);
}

// False for an unknown blend, which leaves the earlier one in place, for a name already listed
// under mips, and for a default without numbers. "default tint 1 0.5 0" stores three values for
// tint.
static bool Follow(const std::string& instruction, ShaderFile& file) {
  std::istringstream words(instruction);
  std::string verb, name;
  words >> verb >> name;
  if (verb == "blend") {
    const auto blend = BlendNamed(name);
    file.blend = blend.value_or(file.blend);
    return blend.has_value();
  }
  if (verb == "mips") return file.mipMapped.insert(name).second;
  std::vector<float>& value = file.defaults[name];
  for (float part; words >> part;) value.push_back(part);
  return verb == "default" && !value.empty();
}

std::string ShaderFile::PathOf(const std::string& shader) {
  return DataFolders::Package() + "/scenes/shaders/" + shader + ".glsl";
}

std::optional<ShaderFile> ShaderFile::Read(const std::string& shader) {
  ShaderFile file{.path = PathOf(shader)};
  std::ifstream stream(file.path);
  if (!stream) return std::nullopt;
  for (std::string line; std::getline(stream, line);) {
    // Instructions stay in the code too, so its lines match those of the file.
    file.code += line + '\n';
    if (line.starts_with("//!") && !Follow(line.substr(3), file)) {
      Log::Warning("{} has a line that nobody understands: {}", file.path, line);
    }
  }
  return file;
}

}  // namespace Engine
