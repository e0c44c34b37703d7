#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/render/Material.h"

namespace Engine {

// A file under scenes/shaders/: the function `vec4 Shade()` with what it needs. Lines that begin with "//!" speak to
// the engine: "//! blend additive", "//! default _Cutoff 0.5", "//! keeps clear", "//! include Noise" (for
// shared/Noise.inc). What a shader finds ready made stands in GlPrograms.cpp.
struct ShaderFile {
  std::string path;
  std::string code;
  Blend blend = Blend::Normal;
  std::map<std::string, std::vector<float>> defaults;
  bool keepsClear = false;  // it draws nothing more than two pixels of its picture away from where that has ink

  // None when there is no such file; a faulty "//!" line is told in the log and passed over.
  static std::optional<ShaderFile> Read(const std::string& shader);
  static std::string PathOf(const std::string& shader);
};

}  // namespace Engine
