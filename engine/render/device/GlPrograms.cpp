/*
 * Makes the GL program for each kind of draw call and fills in the values and textures of its
 * material. A program is put together from a common head, the shader file's code and a common main
 * function, and is kept under the file's path, the use of a picture and the definitions it was
 * built with. Shader files are kept too, so a repeated call costs only lookups. A shader that
 * fails to build is replaced by the plain one for pictures or colours. Use() is the entry for
 * drawing and needs the device's context to be current.
 */
#include "engine/render/device/GlPrograms.h"

#include "engine/core/Log.h"

namespace Engine {

// The locations must match the attributes set in CreateObjects(). Positions and texture
// coordinates come in pixels; `projection` and `texel` scale them. The version line is missing
// here because Link() puts it in front of the definitions.
static constexpr const char* VertexCode = R"(
uniform vec4 projection;
uniform vec2 texel;
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 textureUv;
layout(location = 2) in vec4 color;
out vec4 tint;
out vec2 uv;
#ifdef MASKED
uniform vec2 maskTexel;
layout(location = 3) in vec2 maskOffset;
out vec2 maskUv;
#endif
#ifdef WITH_PLACE
layout(location = 4) in vec2 placeInRectangle;
out vec2 place;
#endif
#ifdef WITH_SCREEN
uniform vec2 targetSize;
out vec2 screenPlace;
#endif
#ifdef WITH_BOUNDS
layout(location = 5) in vec4 boundsInPixels;
flat out vec4 bounds;
#endif

void main() {
  gl_Position = vec4(position * projection.xy + projection.zw, 0.0, 1.0);
  uv = textureUv * texel;
  tint = color;
#ifdef MASKED
  maskUv = (position + maskOffset) * maskTexel;
#endif
#ifdef WITH_PLACE
  place = placeInRectangle;
#endif
#ifdef WITH_SCREEN
  screenPlace = position / targetSize;
#endif
#ifdef WITH_BOUNDS
  bounds = boundsInPixels * texel.xyxy;
#endif
}
)";

// What the function of a shader file finds. Colours are premultiplied by their alpha, the result as well.
static constexpr const char* FragmentCode = R"(
precision highp float;
precision highp sampler2D;
uniform sampler2D picture;
in vec4 tint;      // the colour it is drawn in
in highp vec2 uv;  // on the picture
#ifdef MASKED
uniform sampler2D mask;
in highp vec2 maskUv;
#endif
#ifdef WITH_PLACE
in highp vec2 place;  // across the drawn rectangle, (0, 0) being its lower left corner
#endif
#ifdef WITH_SCREEN
in highp vec2 screenPlace;  // the same across the whole screen
uniform highp vec2 targetSize;  // in pixels
#endif
#ifdef WITH_BOUNDS
flat in highp vec4 bounds;
// Small pictures share a texture. These two lead from uv to 0..1 across the drawn picture, y up, and back to its colour.
highp vec2 OwnUv() { return (uv - bounds.xw) / (bounds.zy - bounds.xw); }
vec4 OwnPicture(highp vec2 at) {
  return at == clamp(at, 0.0, 1.0) ? texture(picture, mix(bounds.xw, bounds.zy, at)) : vec4(0);
}
#endif
#ifdef WITH_BEHIND
uniform sampler2D behind;  // what was drawn before, by screenPlace
#endif
// A texture of the material, upright and repeating, with its tiling and offset: `uniform vec4 _MaskTex_ST;`.
#define TILED(name, scaleAndOffset, at) texture(name, vec2(0, 1) + fract((at) * scaleAndOffset.xy + scaleAndOffset.zw) * vec2(1, -1))
// Who needs the seconds of the game declares `uniform highp float _Time;`.
out vec4 fragment;
)";

// QUICK spares the result the clamp in the main function, unless there is a mask.
static constexpr const char* PictureCode = "#define QUICK\nvec4 Shade() { return texture(picture, uv) * tint; }\n";
static constexpr const char* PlainCode = "#define QUICK\nvec4 Shade() { return tint; }\n";

// A driver that draws in software has a quick way for shaders that only multiply. There it takes the parts of a colour
// for one another when they are used singly, as that of a mask is; to limit a colour changes nothing but keeps it away.
// It also needs the tint in one piece, which it is when it comes before uv.
static constexpr const char* MainCode = R"(
void main() {
#ifdef MASKED
  fragment = clamp(Shade() * texture(mask, maskUv).a, 0.0, 1.0);
#elif defined(QUICK)
  fragment = Shade();
#else
  fragment = clamp(Shade(), 0.0, 1.0);
#endif
}
)";

// A shader that failed is returned all the same; linking then fails, and that is where Link()
// notices.
static GLuint Compile(GLenum kind, const std::string& code, const std::string& path) {
  const GLuint shader = glCreateShader(kind);
  const char* text = code.c_str();
  glShaderSource(shader, 1, &text, nullptr);
  glCompileShader(shader);
  GLint isGood = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &isGood);
  if (!isGood) {
    char reason[1024] = "";
    glGetShaderInfoLog(shader, sizeof(reason), nullptr, reason);
    Log::Error("The shader {} does not compile: {}", path, reason);
  }
  return shader;
}

// GL lists only the uniforms that the linked program really uses, so a declared but unused one
// costs nothing in Hand().
static void ListValues(GlProgram& program) {
  GLint count = 0;
  glGetProgramiv(program.id, GL_ACTIVE_UNIFORMS, &count);
  for (GLint i = 0; i < count; i++) {
    char name[128];
    GLint size;
    GLenum type;
    glGetActiveUniform(program.id, static_cast<GLuint>(i), sizeof(name), nullptr, &size, &type, name);
    const std::string_view known = name;
    static constexpr std::string_view readyMade[] = {"projection", "texel", "maskTexel",
                                                     "picture",    "mask",  "targetSize"};
    // These are set by Link() and by the device for each call. `behind` is not among them on
    // purpose: it has to land in `textures`, where Hand() looks for it.
    if (std::ranges::count(readyMade, known) > 0) continue;
    auto& list = type == GL_SAMPLER_2D ? program.textures : program.values;
    list.push_back({name, glGetUniformLocation(program.id, name), type});
  }
}

static std::optional<GlProgram> Link(const ShaderFile& file, const std::string& definitions) {
  static constexpr std::pair<const char*, const char*> extras[] = {{"place", "PLACE"},       {"screenPlace", "SCREEN"},
                                                                   {"targetSize", "SCREEN"}, {"OwnUv", "BOUNDS"},
                                                                   {"OwnPicture", "BOUNDS"}, {"(behind,", "BEHIND"}};
  // GLSL accepts the version only at the very start, before any definition.
  std::string head = "#version 300 es\n" + definitions;
  // A plain search in the text: a file that mentions OwnUv gets WITH_BOUNDS, and with it the
  // bounds from the vertex shader. A mention in a comment counts as well and merely adds an input.
  for (const auto& [word, extra] : extras)
    if (file.code.find(word) != std::string::npos) head += std::string("#define WITH_") + extra + '\n';
  const GLuint vertex = Compile(GL_VERTEX_SHADER, head + VertexCode, file.path);
  // The line directive makes the compiler's messages count from the first line of the shader file
  // and not from that of the joined text.
  const GLuint fragment =
      Compile(GL_FRAGMENT_SHADER, head + FragmentCode + "#line 1\n" + file.code + MainCode, file.path);
  GlProgram program{.id = glCreateProgram(), .blend = file.blend, .defaults = file.defaults};
  glAttachShader(program.id, vertex);
  glAttachShader(program.id, fragment);
  glLinkProgram(program.id);
  // GL keeps the shaders alive as long as they are attached, so they now go together with the
  // program.
  glDeleteShader(vertex);
  glDeleteShader(fragment);
  GLint isGood = 0;
  glGetProgramiv(program.id, GL_LINK_STATUS, &isGood);
  if (!isGood) {
    glDeleteProgram(program.id);
    return std::nullopt;
  }
  // A uniform that the program does not use has location -1, which GL ignores when it is set; so
  // the device can set these without asking.
  program.projection = glGetUniformLocation(program.id, "projection");
  program.texel = glGetUniformLocation(program.id, "texel");
  program.maskTexel = glGetUniformLocation(program.id, "maskTexel");
  program.targetSize = glGetUniformLocation(program.id, "targetSize");
  ListValues(program);
  // glUniform works on the program in use. This goes past `current`, which does no harm: a program
  // just linked cannot be `current` yet, so Use() selects it anyway.
  glUseProgram(program.id);
  glUniform1i(glGetUniformLocation(program.id, "picture"), 0);
  glUniform1i(glGetUniformLocation(program.id, "mask"), 1);
  for (size_t i = 0; i < program.textures.size(); i++) {
    // Units 0 and 1 belong to the picture and the mask; the material's textures follow from 2 in
    // the order of this list, which Hand() repeats.
    glUniform1i(program.textures[i].location, static_cast<GLint>(i + 2));
  }
  return program;
}

GlPrograms::GlPrograms() {
  static constexpr uint8_t pixel[] = {255, 255, 255, 255};
  // Stands in for textures that are not set or not ready. Multiplying by white changes nothing.
  white = Texture::FromPixels(1, 1, pixel, "white", {.isShared = false});
}

const ShaderFile* GlPrograms::FileOf(const Material* material) {
  if (!material || material->Shader().empty()) return nullptr;
  const auto [found, isNew] = files.try_emplace(material->Shader());
  // A failed read is remembered as well, so a file that cannot be read is not tried again for
  // every call.
  if (isNew) found->second = ShaderFile::Read(material->Shader());
  return found->second ? &*found->second : nullptr;
}

Overdraw::Habits GlPrograms::HabitsOf(const Material& material) {
  const ShaderFile* file = FileOf(&material);
  if (!file) return {};
  // An opaque blend replaces the background even where the result is clear, so the file's promise
  // does not hold then. The material's own blend goes before the file's, as it does in drawing.
  return {.looksBehind = file->code.find("(behind,") != std::string::npos,
          .keepsClear = file->keepsClear && material.OwnBlend().value_or(file->blend) != Blend::Opaque};
}

const GlProgram& GlPrograms::Find(const DrawCall& call) {
  const ShaderFile* file = FileOf(call.material.get());
  const std::string masked = call.mask ? "#define MASKED\n" : "";
  std::string definitions = masked;
  if (file) {
    // Only keywords that the file looks at make another program.
    for (const auto* keywords : {&call.material->Keywords(), &Material::Globals().Keywords()}) {
      for (const std::string& keyword : *keywords) {
        const std::string line = "#define " + keyword + '\n';
        // The whole line is compared, so that a keyword A is not taken for present because of AB.
        // One that is set both on the material and globally is defined once.
        if (file->code.find(keyword) != std::string::npos && definitions.find(line) == std::string::npos)
          definitions += line;
      }
    }
  }
  const ShaderFile usual{.path = "for pictures", .code = call.texture ? PictureCode : PlainCode};
  if (!file) file = &usual;
  // The key names all that changes the code: a masked picture without a shader is "for pictures",
  // a line break and the definition of MASKED.
  const auto [found, isNew] = programs.try_emplace(file->path + (call.texture ? "\n" : " or none\n") + definitions);
  if (!isNew) return found->second;
  std::optional<GlProgram> program = Link(*file, definitions);
  // The substitute is stored under the key of the failed shader, so the build and its error
  // message come once and not with each frame.
  if (!program) program = Link(usual, masked);
  return found->second = program.value_or(GlProgram{});
}

const GlProgram& GlPrograms::Use(const DrawCall& call, const std::function<TextureId()>& copyBehind) {
  const GlProgram& program = Find(call);
  if (current != &program) glUseProgram(program.id);
  // Holds the address of an entry in `programs`, so that container must not move its entries when
  // it grows.
  current = &program;
  if (call.material) Hand(program, *call.material, copyBehind);
  return program;
}

// Every value is written each time, as the program is shared by materials that set different ones.
void GlPrograms::Hand(const GlProgram& program, const Material& material,
                      const std::function<TextureId()>& copyBehind) {
  for (const GlProgram::Value& value : program.values) {
    // Begins at zero, so a value that nobody sets is 0, and a vec4 given three numbers gets 0 as
    // its fourth.
    float parts[16]{};
    // The first source that knows the name wins: the material, then the global values, then the
    // defaults of the shader file.
    for (const auto* source : {&material.Values(), &Material::Globals().Values(), &program.defaults}) {
      const auto found = source->find(value.name);
      if (found == source->end()) continue;
      std::copy_n(found->second.begin(), std::min<size_t>(found->second.size(), 16), parts);
      break;
    }
    switch (value.type) {
      case GL_FLOAT: glUniform1fv(value.location, 1, parts); break;
      case GL_FLOAT_VEC2: glUniform2fv(value.location, 1, parts); break;
      case GL_FLOAT_VEC3: glUniform3fv(value.location, 1, parts); break;
      case GL_FLOAT_VEC4: glUniform4fv(value.location, 1, parts); break;
      case GL_FLOAT_MAT4: glUniformMatrix4fv(value.location, 1, GL_FALSE, parts); break;
      // Integers and switches are kept as floats too; the fraction is cut off, so 2.7 arrives as
      // 2.
      default: glUniform1i(value.location, static_cast<GLint>(parts[0])); break;
    }
  }
  for (size_t i = 0; i < program.textures.size(); i++) {
    const std::string& name = program.textures[i].name;
    TexturePtr texture = material.GetTexture(name);
    if (!texture) texture = Material::Globals().GetTexture(name);
    // A texture of its own is needed here, because shaders address these from 0 to 1 and a place
    // in the atlas would show its neighbours.
    TextureId id = name == "behind" ? copyBehind() : (texture ? texture : white)->AloneOnDevice().texture;
    // Still 0 while the picture is being decoded, when it is broken or when it is too large for
    // the device.
    if (!id) id = white->AloneOnDevice().texture;
    // Chosen only now, since getting the id may create or upload a texture and leave another unit
    // active.
    glActiveTexture(static_cast<GLenum>(GL_TEXTURE2 + i));
    glBindTexture(GL_TEXTURE_2D, id);
  }
}

}  // namespace Engine
