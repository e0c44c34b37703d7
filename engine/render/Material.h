#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/render/Texture.h"

namespace Engine {

class Material;
using MaterialPtr = std::shared_ptr<Material>;

enum class Blend { Normal, Additive, Multiply, Screen, Opaque };

// How something is drawn when the plain way is not enough: a shader file under scenes/shaders/ (named without its
// ending), with values, textures and keywords. Values are read when the frame is drawn, so two things that differ in a
// value need two materials; things that share a material draw together.
class Material : public std::enable_shared_from_this<Material> {
 public:
  static MaterialPtr Of(const std::string& shader);
  MaterialPtr Copy() const;

  const std::string& Shader() const { return shader; }

  // Values that the shader does not have are kept and ignored.
  void SetFloat(const std::string& name, float value) { values[name] = {value}; }
  void SetVector(const std::string& name, const std::vector<float>& value) { values[name] = value; }
  void SetColor(const std::string& name, const Color& c) { values[name] = {c.r, c.g, c.b, c.a}; }
  void SetTexture(const std::string& name, TexturePtr texture) { textures[name] = std::move(texture); }
  // 0 when never set.
  float GetFloat(const std::string& name) const;

  void SetKeyword(const std::string& keyword, bool isOn);
  bool HasKeyword(const std::string& keyword) const;

  // The shader file names its own; this replaces it.
  void SetBlend(Blend value);

  const std::map<std::string, std::vector<float>>& Values() const { return values; }
  const std::map<std::string, TexturePtr>& Textures() const { return textures; }
  const std::vector<std::string>& Keywords() const { return keywords; }
  const Blend* BlendOverride() const { return hasBlend ? &blend : nullptr; }

 private:
  std::string shader;
  std::map<std::string, std::vector<float>> values;
  std::map<std::string, TexturePtr> textures;
  std::vector<std::string> keywords;  // sorted
  Blend blend = Blend::Normal;
  bool hasBlend = false;
};

}  // namespace Engine
