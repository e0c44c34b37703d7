#pragma once
#include <GLES3/gl3.h>

#include <unordered_map>

#include "engine/render/Overdraw.h"
#include "engine/render/device/GraphicsDevice.h"
#include "engine/render/device/ShaderFile.h"

namespace Engine {

struct GlProgram {
  struct Value {
    std::string name;
    GLint location;
    GLenum type;
  };

  GLuint id{};
  GLint projection{}, texel{}, maskTexel{}, targetSize{};
  Blend blend = Blend::Normal;
  std::vector<Value> values;    // those of the shader file
  std::vector<Value> textures;  // the same; the first one is bound to unit 2
  std::map<std::string, std::vector<float>> defaults;
};

// Compiles a shader file for each set of keywords that is asked for, and hands it the values of its materials.
class GlPrograms {
 public:
  GlPrograms();

  // Makes the program current. No material: the plain one. A shader that does not compile is told in the log once and
  // drawn as plain. `copyBehind` is only called for a shader that reads what lies behind it.
  const GlProgram& Use(const DrawCall& call, const std::function<TextureId()>& copyBehind);
  // Its shader reads what was drawn before it.
  Overdraw::Habits HabitsOf(const Material& material);

 private:
  // None when the material has none that can be read.
  const ShaderFile* FileOf(const Material* material);
  const GlProgram& Find(const DrawCall& call);
  void Hand(const GlProgram& program, const Material& material, const std::function<TextureId()>& copyBehind);

  std::unordered_map<std::string, std::optional<ShaderFile>> files;
  std::unordered_map<std::string, GlProgram> programs;
  const GlProgram* current{};
  TexturePtr white;
};

}  // namespace Engine
