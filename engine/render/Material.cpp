/*
 * Finds shaders by their file and reads named values, with a neutral answer where a name is
 * absent.
 */
#include "engine/render/Material.h"

#include <filesystem>

#include "engine/core/Log.h"
#include "engine/render/device/ShaderFile.h"

namespace Engine {

MaterialPtr Material::Of(const std::string& shader) {
  auto material = std::make_shared<Material>();
  // The material is returned all the same, with an empty shader name, so callers get no null.
  if (!material->SetShader(shader)) Log::Warning("There is no shader {}", ShaderFile::PathOf(shader));
  return material;
}

bool Material::HasShader(const std::string& shader) {
  // Taking the error code keeps a failed lookup from throwing; it counts as no shader.
  std::error_code error;
  return std::filesystem::is_regular_file(ShaderFile::PathOf(shader), error);
}

Material& Material::Globals() {
  static const MaterialPtr globals = std::make_shared<Material>();
  return *globals;
}

// The copy has its own maps but points to the same textures.
MaterialPtr Material::Copy() const { return std::make_shared<Material>(*this); }

bool Material::SetShader(const std::string& name) {
  if (!HasShader(name)) return false;
  shader = name;
  return true;
}

float Material::GetFloat(const std::string& name) const {
  const auto found = values.find(name);
  return found == values.end() || found->second.empty() ? 0 : found->second[0];
}

Color Material::GetColor(const std::string& name) const {
  const auto found = values.find(name);
  // A value set with fewer than four numbers reads as clear too.
  if (found == values.end() || found->second.size() < 4) return Color::Clear();
  return {found->second[0], found->second[1], found->second[2], found->second[3]};
}

TexturePtr Material::GetTexture(const std::string& name) const {
  const auto found = textures.find(name);
  return found == textures.end() ? nullptr : found->second;
}

void Material::SetKeyword(const std::string& keyword, bool isOn) {
  if (isOn) {
    keywords.insert(keyword);
  } else {
    keywords.erase(keyword);
  }
}

}  // namespace Engine
