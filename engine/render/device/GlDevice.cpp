/*
 * Draws recorded lists through OpenGL ES 3 in an SDL window, or offscreen where no window can be
 * opened. A list goes to the device as one vertex and one index buffer; its passes choose the
 * target, and their calls choose program, textures and blending. Textures are known by their GL
 * names, and the size, the framebuffer and the overdraw data kept under such a name must go when
 * the texture goes. When the context is lost, all of these are dropped and the GL objects are made
 * anew.
 */
#include <GLES3/gl3.h>
#include <SDL.h>

#include <cstddef>
#include <cstdlib>
#include <cstring>
#include <string_view>
#include <unordered_map>
#include <utility>

#include "engine/core/Log.h"
#include "engine/render/Overdraw.h"
#include "engine/render/device/GlPrograms.h"
#include "engine/render/device/GraphicsDevice.h"

namespace Engine {

namespace {

constexpr GLenum TextureUnitOfPicture = GL_TEXTURE0;
constexpr GLenum TextureUnitOfMask = GL_TEXTURE1;
// The driver that draws in software has a quick way for upright rectangles, which takes half of the time. For that it
// wants textures in the screen's order of colours, and in one call no more rectangles than it works on at once.
constexpr uint32_t MostIndices = 170 * 6;
constexpr GLenum BlueFirst = 0x80E1;  // GL_BGRA_EXT
// 16,384 pixels, which are 64 KiB at 4 bytes each.
constexpr size_t PixelsTurnedAtOnce = 16 << 10;

class GlDevice final : public GraphicsDevice {
 public:
  bool Start(const Options& options);
  ~GlDevice() override;

  Kind GetKind() const override { return kind; }
  Vector2 Size() const override;
  void Resize(int width, int height) override;
  SDL_Window* Window() const override { return window; }
  void Present() override;
  std::vector<uint8_t> ReadPixels() override;
  void Restore() override;
  void ReleaseCompiler() override;

  int MaxTextureSize() const override { return maxTextureSize; }
  TextureId CreateTexture(int width, int height, const TextureOptions& options) override;
  void Upload(TextureId texture, int x, int y, int width, int height, const uint8_t* pixels) override;
  TextureId Enlarge(TextureId texture, int oldWidth, int oldHeight, int width, int height) override;
  void DeleteTexture(TextureId texture) override;
  void Draw(const DrawList& list) override;
  void CopyPicture(TextureId to) override;

 private:
  bool OpenWindow(const Options& options, Kind kind);
  void CreateObjects();
  GLuint FramebufferOf(TextureId texture);
  void Copy(TextureId from, Vector2 size, TextureId to, bool isTurnedOver);
  TextureId CopyBehind(const DrawPass& pass);
  void Draw(const DrawPass& pass);
  void Draw(const DrawPass& pass, const DrawCall& call);

  Kind kind = Kind::Offscreen;
  SDL_Window* window{};
  SDL_GLContext context{};
  GLint maxTextureSize{};
  GLenum order = GL_RGBA;        // of the colours in a texture
  std::vector<uint32_t> turned;  // a few rows in that order
  GLuint vertexArray{}, vertexBuffer{}, indexBuffer{};
  // Filled by CreateTexture(). Drawing divides by these sizes to turn pixels into texture
  // coordinates, so a texture made elsewhere could not be drawn here.
  std::unordered_map<TextureId, Vector2> sizes;
  // Made by FramebufferOf() when a texture is first drawn on or copied from.
  std::unordered_map<TextureId, GLuint> framebuffers;
  // Holds the copy for shaders that read what was drawn before; kept from call to call and made
  // again when the screen's size changes.
  TextureId behind{};
  Overdraw overdraw;
  std::unique_ptr<GlPrograms> programs;
};

bool GlDevice::Start(const Options& options) {
  kind = options.kind;
  // A failed OpenWindow() leaves `window` null and the video system closed, so that the offscreen
  // attempt below starts afresh.
  if (kind == Kind::Window && !OpenWindow(options, Kind::Window)) {
    Log::Warning("No window can be opened here ({}); drawing offscreen", SDL_GetError());
    kind = Kind::Offscreen;
  }
  if (!window && !OpenWindow(options, Kind::Offscreen)) {
    Log::Error("OpenGL ES 3 is not available ({}); nothing will be drawn", SDL_GetError());
    return false;
  }
  CreateObjects();
  return true;
}

bool GlDevice::OpenWindow(const Options& options, Kind where) {
  // SDL chooses its driver while the video system starts, so the hint has to come before that.
  if (where == Kind::Offscreen) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
  const bool isWindow = where == Kind::Window;
  if (isWindow && !std::getenv("DISPLAY") && !std::getenv("WAYLAND_DISPLAY")) {
    SDL_SetError("there is no display");
    return false;
  }
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
  // What SDL takes by itself when the display does not answer.
  if (isWindow && SDL_GetCurrentVideoDriver() == std::string_view("offscreen")) {
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    SDL_SetError("the display does not answer");
    return false;
  }
  // These count for windows and contexts made afterwards, so they have to stand before
  // SDL_CreateWindow().
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
  SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 0);
  window = SDL_CreateWindow(
      options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, options.width, options.height,
      SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI | (isWindow ? SDL_WINDOW_HIDDEN : 0));
  if (window) context = SDL_GL_CreateContext(window);
  if (context) return true;
  if (window) SDL_DestroyWindow(std::exchange(window, nullptr));
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
  return false;
}

// Needs a current context. Runs at the start and again from Restore(), so whatever a new context
// has to be told belongs here.
void GlDevice::CreateObjects() {
  glGetIntegerv(GL_MAX_TEXTURE_SIZE, &maxTextureSize);
  const auto* driver = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
  if (std::string_view(driver ? driver : "").starts_with("llvmpipe")) order = BlueFirst;
  glGenVertexArrays(1, &vertexArray);
  glGenBuffers(1, &vertexBuffer);
  glGenBuffers(1, &indexBuffer);
  glBindVertexArray(vertexArray);
  glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
  // glVertexAttribPointer() remembers the buffer bound at that moment, hence the binding of
  // vertexBuffer above. The indices match the locations in the vertex shader.
  const auto attribute = [](GLuint index, GLint count, GLenum type, GLboolean isNormalized, size_t offset) {
    glEnableVertexAttribArray(index);
    glVertexAttribPointer(index, count, type, isNormalized, sizeof(DrawVertex), reinterpret_cast<void*>(offset));
  };
  attribute(0, 2, GL_FLOAT, GL_FALSE, offsetof(DrawVertex, position));
  attribute(1, 2, GL_FLOAT, GL_FALSE, offsetof(DrawVertex, uv));
  // Normalized, so a byte of 255 arrives as 1.0; the mask offset and the bounds below are not, and
  // a 40 arrives as 40.0 pixels.
  attribute(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(DrawVertex, color));
  attribute(3, 2, GL_SHORT, GL_FALSE, offsetof(DrawVertex, maskOffset));
  attribute(4, 2, GL_FLOAT, GL_FALSE, offsetof(DrawVertex, place));
  attribute(5, 4, GL_UNSIGNED_SHORT, GL_FALSE, offsetof(DrawVertex, bounds));
  glDisable(GL_DITHER);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  programs = std::make_unique<GlPrograms>();
}

GlDevice::~GlDevice() {
  // Goes first, while the context its GL objects belong to still exists.
  programs.reset();
  if (context) SDL_GL_DeleteContext(context);
  if (window) {
    SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
  }
}

Vector2 GlDevice::Size() const {
  int width, height;
  SDL_GL_GetDrawableSize(window, &width, &height);
  return {static_cast<float>(width), static_cast<float>(height)};
}

void GlDevice::Resize(int width, int height) { SDL_SetWindowSize(window, width, height); }

void GlDevice::Present() {
  SDL_GL_SwapWindow(window);
  if (kind == Kind::Offscreen) glFinish();
  lastFrame = std::exchange(thisFrame, {});
  CountFrame();
  // A new context does not know the name that CreateObjects() made in the old one, which is how
  // the loss is noticed.
  if (!glIsVertexArray(vertexArray)) Restore();  // lost while the phone showed something else
}

void GlDevice::ReleaseCompiler() { glReleaseShaderCompiler(); }

// Reads the window's own picture. It should run before Present(), as a swap may leave the back
// buffer undefined.
std::vector<uint8_t> GlDevice::ReadPixels() {
  const int width = static_cast<int>(Size().x), height = static_cast<int>(Size().y);
  const size_t row = static_cast<size_t>(width) * 4;
  std::vector<uint8_t> upward(row * height), pixels(row * height);
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
  glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, upward.data());
  // GL gives the lowest row first: with 3 rows, row 0 of the result comes from row 2.
  for (int y = 0; y < height; y++) std::memcpy(&pixels[row * y], &upward[row * (height - 1 - y)], row);
  for (size_t i = 3; i < pixels.size(); i += 4) pixels[i] = 255;
  return pixels;
}

// The old names are dropped without deleting them, since a new context may hand out the same
// numbers again.
void GlDevice::Restore() {
  LoseEverything();
  sizes.clear();
  overdraw = {};
  behind = 0;
  framebuffers.clear();
  // A new context is made only if the old one can no longer be made current; otherwise just the
  // objects are renewed.
  if (SDL_GL_GetCurrentContext() != context && SDL_GL_MakeCurrent(window, context) != 0) {
    context = SDL_GL_CreateContext(window);
  }
  CreateObjects();
}

// Leaves the new texture bound to the picture's unit and that unit active. The storage has no
// defined content until something is uploaded or drawn.
TextureId GlDevice::CreateTexture(int width, int height, const TextureOptions& options) {
  GLuint texture;
  glGenTextures(1, &texture);
  glActiveTexture(TextureUnitOfPicture);
  glBindTexture(GL_TEXTURE_2D, texture);
  // The extension for blue first wants the same unsized name as internal format and as format,
  // while RGBA takes a sized one.
  glTexImage2D(GL_TEXTURE_2D, 0, order == GL_RGBA ? GL_RGBA8 : static_cast<GLint>(order), width, height, 0, order,
               GL_UNSIGNED_BYTE, nullptr);
  if (!options.repeats) overdraw.AddTexture(texture, width, height);
  const GLint filter = options.isSmooth ? GL_LINEAR : GL_NEAREST;
  const GLint wrap = options.repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE;
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, filter);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
  sizes[texture] = {static_cast<float>(width), static_cast<float>(height)};
  return texture;
}

void GlDevice::Upload(TextureId texture, int x, int y, int width, int height, const uint8_t* pixels) {
  glActiveTexture(TextureUnitOfPicture);
  glBindTexture(GL_TEXTURE_2D, texture);
  // Gets the pixels as they came, with red first, whatever order the device wants.
  overdraw.Learn(texture, x, y, width, height, pixels);
  if (order == GL_RGBA) return glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, width, height, order, GL_UNSIGNED_BYTE, pixels);
  // Only so many at a time, that they stay in the processor's cache.
  const int most = std::max(1, static_cast<int>(PixelsTurnedAtOnce) / width);
  // A texture 1000 wide goes up 16 rows at a time. The lower limit of one row keeps the loop
  // moving when a single row is longer than the whole portion.
  for (int row = 0; row < height; row += most) {
    const int rows = std::min(most, height - row);
    turned.resize(static_cast<size_t>(rows) * static_cast<size_t>(width));
    std::memcpy(turned.data(), pixels + static_cast<size_t>(row) * static_cast<size_t>(width) * 4, turned.size() * 4);
    // Swaps the first and third byte and keeps green and alpha: 0xff332211 becomes 0xff112233.
    for (uint32_t& c : turned) c = (c & 0xff00ff00) | (c >> 16 & 0xff) | (c & 0xff) << 16;
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y + row, width, rows, order, GL_UNSIGNED_BYTE, turned.data());
  }
}

// Copies on the device, so no pixels need to be decoded again. The old id is gone afterwards and
// callers have to go on with the returned one. The new texture has the default options, smooth and
// not repeating.
TextureId GlDevice::Enlarge(TextureId old, int oldWidth, int oldHeight, int width, int height) {
  const TextureId larger = CreateTexture(width, height, {});
  glBindFramebuffer(GL_FRAMEBUFFER, FramebufferOf(old));
  glBindTexture(GL_TEXTURE_2D, larger);
  glCopyTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, 0, 0, oldWidth, oldHeight);
  overdraw.CopyTexture(old, larger);
  // Last, because both the copy and the overdraw data read from the old texture.
  DeleteTexture(old);
  return larger;
}

void GlDevice::DeleteTexture(TextureId texture) {
  // GL may give the same name to a later texture, which would then find a framebuffer of the
  // deleted one.
  if (const auto found = framebuffers.find(texture); found != framebuffers.end()) {
    glDeleteFramebuffers(1, &found->second);
    framebuffers.erase(found);
  }
  sizes.erase(texture);
  overdraw.Forget(texture);
  glDeleteTextures(1, &texture);
}

// 0 stands for the window's own picture. Making a framebuffer also binds it, so callers must bind
// what they need after this call and not rely on what was bound before.
GLuint GlDevice::FramebufferOf(TextureId texture) {
  if (texture == 0) return 0;
  GLuint& framebuffer = framebuffers[texture];
  if (framebuffer == 0) {
    glGenFramebuffers(1, &framebuffer);
    glBindFramebuffer(GL_FRAMEBUFFER, framebuffer);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
  }
  return framebuffer;
}

void GlDevice::Copy(TextureId from, Vector2 size, TextureId to, bool isTurnedOver) {
  overdraw.Forget(to);
  // Both are fetched before either is bound, as fetching may change the binding.
  const GLuint source = FramebufferOf(from), destination = FramebufferOf(to);
  glBindFramebuffer(GL_READ_FRAMEBUFFER, source);
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, destination);
  const auto width = static_cast<GLint>(sizes[to].x), height = static_cast<GLint>(sizes[to].y);
  // Swapped upper and lower edges of the destination turn the picture over: at a height of 720 it
  // is written from 720 down to 0. Equal sizes need no smoothing.
  glBlitFramebuffer(0, 0, static_cast<GLint>(size.x), static_cast<GLint>(size.y), 0, isTurnedOver ? height : 0, width,
                    isTurnedOver ? 0 : height, GL_COLOR_BUFFER_BIT, size == sizes[to] ? GL_NEAREST : GL_LINEAR);
  // Use() may ask for a copy in the middle of a pass; the pass's target is the source then and
  // must be bound again for the drawing that follows.
  glBindFramebuffer(GL_FRAMEBUFFER, source);
}

void GlDevice::CopyPicture(TextureId to) { Copy(0, Size(), to, true); }

// The copy has the screen's size and lies from bottom to top, whatever the pass draws on.
TextureId GlDevice::CopyBehind(const DrawPass& pass) {
  const Vector2 size = Size();
  // The id is set to 0 before the texture is deleted, so the next line makes one of the new size.
  if (behind && sizes[behind] != size) DeleteTexture(std::exchange(behind, 0));
  if (!behind) behind = CreateTexture(static_cast<int>(size.x), static_cast<int>(size.y), {});
  Copy(pass.target, {static_cast<float>(pass.width), static_cast<float>(pass.height)}, behind,
       pass.target && !pass.isUpward);
  return behind;
}

void GlDevice::Draw(const DrawList& whole) {
  // Counts the list as it was recorded; only the trimmed one is drawn.
  Count(whole);
  const DrawList& list = overdraw.Trim(whole, [&](const Material& material) { return programs->HabitsOf(material); });
  glBindVertexArray(vertexArray);
  // The binding of the array buffer is not part of the vertex array, so this relies on
  // vertexBuffer being bound since CreateObjects(). The index buffer comes with the vertex array.
  glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(list.vertices.size() * sizeof(DrawVertex)),
               list.vertices.data(), GL_STREAM_DRAW);
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(list.indices.size() * sizeof(uint32_t)),
               list.indices.data(), GL_STREAM_DRAW);
  for (const DrawPass& pass : list.passes) Draw(pass);
}

void GlDevice::Draw(const DrawPass& pass) {
  glBindFramebuffer(GL_FRAMEBUFFER, FramebufferOf(pass.target));
  glViewport(0, 0, pass.width, pass.height);
  if (pass.clear) {
    const Color& c = *pass.clear;
    // Premultiplied like everything else that is drawn: (1, 0.5, 0) at alpha 0.5 clears to (0.5,
    // 0.25, 0, 0.5).
    glClearColor(c.r * c.a, c.g * c.a, c.b * c.a, c.a);
    glClear(GL_COLOR_BUFFER_BIT);
  }
  for (const DrawCall& call : pass.calls) Draw(pass, call);
}

// The factors expect colours that are already multiplied by their alpha, which is why the source
// is not multiplied by it again.
void SetBlend(Blend blend) {
  if (blend == Blend::Opaque) return glDisable(GL_BLEND);
  glEnable(GL_BLEND);
  switch (blend) {
    case Blend::Additive: return glBlendFunc(GL_ONE, GL_ONE);
    // Where the source is clear the background stays. An opaque 0.5 over 0.8 gives 0.5 * 0.8 + 0.8
    // * 0 = 0.4.
    case Blend::Multiply: return glBlendFunc(GL_DST_COLOR, GL_ONE_MINUS_SRC_ALPHA);
    // 0.5 over 0.5 gives 0.5 + 0.5 * (1 - 0.5) = 0.75, so the sum never passes 1.
    case Blend::Screen: return glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_COLOR);
    case Blend::Normal:
    case Blend::Opaque: return glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
  }
}

void GlDevice::Draw(const DrawPass& pass, const DrawCall& call) {
  // Has to come first: the uniforms below go to the program in use, and handing over a material
  // may create or upload textures on the picture's unit, which would undo a binding made earlier.
  const GlProgram& program = programs->Use(call, [&] { return CopyBehind(pass); });
  glUniform2f(program.targetSize, static_cast<float>(pass.width), static_cast<float>(pass.height));
  // Textures are stored from top to bottom, the device's own picture from bottom to top.
  const float up = pass.target && !pass.isUpward ? -1.0f : 1.0f;
  // Maps pixels to -1..1: at a width of 800, x = 400 gives 400 * 2 / 800 - 1 = 0. With `up` at -1,
  // y = 0 lands at +1 instead of -1.
  glUniform4f(program.projection, 2.0f / static_cast<float>(pass.width), up * 2.0f / static_cast<float>(pass.height),
              -1, -up);
  const auto bind = [&](GLenum unit, GLint texel, TextureId texture) {
    const Vector2 size = sizes[texture];
    glActiveTexture(unit);
    glBindTexture(GL_TEXTURE_2D, texture);
    // Vertices carry texture coordinates in pixels: 256 on a texture 1024 wide becomes 0.25.
    glUniform2f(texel, 1 / size.x, 1 / size.y);
  };
  if (call.texture) bind(TextureUnitOfPicture, program.texel, call.texture);
  if (call.mask) bind(TextureUnitOfMask, program.maskTexel, call.mask);
  const auto* own = call.material ? &call.material->OwnBlend() : nullptr;
  // A call marked opaque wins, then the material's own blend if it has one, then that of the
  // shader.
  SetBlend(call.isOpaque ? Blend::Opaque : own && *own ? **own : program.blend);
  // 2500 indices go out as 1020, 1020 and 460. The portion has to stay a multiple of 3, or a
  // triangle would be torn apart.
  for (uint32_t drawn = 0; drawn < call.indexCount; drawn += MostIndices)
    glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(std::min(MostIndices, call.indexCount - drawn)), GL_UNSIGNED_INT,
                   reinterpret_cast<void*>(static_cast<size_t>(call.firstIndex + drawn) * sizeof(uint32_t)));
}

}  // namespace

// Null when not even an offscreen context can be had; the destructor copes with a device that
// started only in part.
std::unique_ptr<GraphicsDevice> MakeGlDevice(const RenderDevice::Options& options) {
  auto device = std::make_unique<GlDevice>();
  if (!device->Start(options)) return nullptr;
  return device;
}

}  // namespace Engine
