/*
 * Reads a shader file into one string of code and carries out its "//!" lines on the way. Append()
 * takes a file line by line and hands each instruction to Follow(), where an include leads back
 * into Append(). So all files fill the same ShaderFile, and of several valid blend lines the last
 * one read wins.
 */
#include "engine/render/device/ShaderFile.h"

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

static bool Append(const std::string& path, ShaderFile& file);

// False makes Append() log the line. An unknown blend name leaves the earlier blend in place.
static bool Follow(const std::string& instruction, ShaderFile& file) {
  std::istringstream words(instruction);
  std::string verb, name;
  words >> verb >> name;
  if (verb == "blend") {
    const auto blend = BlendNamed(name);
    file.blend = blend.value_or(file.blend);
    return blend.has_value();
  }
  if (verb == "include") return Append(DataFolders::Package() + "/scenes/shaders/shared/" + name + ".inc", file);
  if (verb == "keeps") return file.keepsClear = name == "clear";
  std::vector<float>& value = file.defaults[name];
  // Stops at the first word that is no number: "default _Cutoff 0.5" adds the single value 0.5.
  for (float part; words >> part;) value.push_back(part);
  return verb == "default" && !value.empty();
}

static bool Append(const std::string& path, ShaderFile& file) {
  std::ifstream stream(path);
  int number = 0;
  for (std::string line; std::getline(stream, line);) {
    file.code += line + '\n';
    number++;
    if (!line.starts_with("//!")) continue;
    if (!Follow(line.substr(3), file)) Log::Warning("{} has a line that nobody understands: {}", path, line);
    file.code += "#line " + std::to_string(number + 1) + '\n';  // what was included doesn't count in messages
  }
  // Still true after reading to the end, so an empty file counts as found.
  return stream.is_open();
}

std::string ShaderFile::PathOf(const std::string& shader) {
  return DataFolders::Package() + "/scenes/shaders/" + shader + ".glsl";
}

std::optional<ShaderFile> ShaderFile::Read(const std::string& shader) {
  ShaderFile file{.path = PathOf(shader)};
  if (!Append(file.path, file)) return std::nullopt;
  return file;
}

}  // namespace Engine
