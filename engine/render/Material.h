#pragma once
#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/render/Texture.h"

namespace Engine {

class Material;
using MaterialPtr = std::shared_ptr<Material>;

enum class Blend { Normal, Additive, Multiply, Screen, Opaque };

// How something is drawn when the plain way is not enough: a shader file under scenes/shaders/ (named without its
// ending, "Custom/Blur" being Custom/Blur.glsl), with values, textures and keywords. They are read when the picture is
// finished: two things that differ in a value need two materials. Things that share a material draw together.
class Material : public std::enable_shared_from_this<Material> {
 public:
  // A shader that does not exist is told in the log and draws in the plain way.
  static MaterialPtr Of(const std::string& shader);
  static bool HasShader(const std::string& shader);
  // Its values, textures and keywords reach every shader that names them; a material's own values go first.
  static Material& Globals();
  MaterialPtr Copy() const;

  const std::string& Shader() const { return shader; }
  // False, and no change, when there is none of that name.
  bool SetShader(const std::string& name);

  // Names that the shader does not know are kept and have no effect. Absent ones read as 0, clear or none.
  float GetFloat(const std::string& name) const;
  void SetFloat(const std::string& name, float value) { values[name] = {value}; }
  Color GetColor(const std::string& name) const;
  void SetColor(const std::string& name, const Color& c) { values[name] = {c.r, c.g, c.b, c.a}; }
  void SetVector(const std::string& name, std::vector<float> value) { values[name] = std::move(value); }
  TexturePtr GetTexture(const std::string& name) const;
  void SetTexture(const std::string& name, TexturePtr texture) { textures[name] = std::move(texture); }

  bool HasKeyword(const std::string& keyword) const { return keywords.contains(keyword); }
  void SetKeyword(const std::string& keyword, bool isOn);

  const std::map<std::string, std::vector<float>>& Values() const { return values; }
  const std::set<std::string>& Keywords() const { return keywords; }
  const std::optional<Blend>& OwnBlend() const { return blend; }

 private:
  std::string shader;
  std::map<std::string, std::vector<float>> values;
  std::map<std::string, TexturePtr> textures;
  std::set<std::string> keywords;
  std::optional<Blend> blend;
};

}  // namespace Engine
