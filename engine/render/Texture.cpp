/*
 * Hands pictures from a file, from encoded bytes or from raw pixels to the decoder, and puts them
 * on the device when a draw first asks for their place. A small picture tries the shared atlas
 * first; otherwise it gets a texture of its own, if the upload budget allows. The pixels are freed
 * after the upload. Places count only for the device generation they were made on, so both ways to
 * a place compare generations before they trust a stored id.
 */
#include "engine/render/Texture.h"

#include <atomic>

#include "engine/render/Atlas.h"
#include "engine/render/PictureFile.h"
#include "engine/render/TextureCount.h"
#include "engine/render/UploadBudget.h"
#include "engine/render/device/GraphicsDevice.h"

namespace Engine {

// Larger pictures gain little from sharing and would fill the atlas.
static constexpr int LargestInAtlas = 256, LargestSheetInAtlas = 768;

static std::atomic<int> textureCount;

int CountTextures() { return textureCount; }

Texture::Texture(std::string name, const TextureOptions& options) : name(std::move(name)), options(options) {
  textureCount++;
}

Texture::~Texture() {
  LeaveDevice();
  textureCount--;
}

static TexturePtr Begin(TexturePtr texture, const std::shared_ptr<PictureFile>& file) {
  PictureFile::Open(file);
  return texture;
}

TexturePtr Texture::FromFile(const std::string& path, const TextureOptions& options) {
  TexturePtr texture(new Texture(path, options));
  texture->file = std::make_shared<PictureFile>();
  texture->file->name = texture->file->path = path;
  return Begin(texture, texture->file);
}

TexturePtr Texture::FromBytes(std::vector<uint8_t> encoded, const std::string& name, const TextureOptions& options) {
  TexturePtr texture(new Texture(name, options));
  texture->file = std::make_shared<PictureFile>();
  texture->file->name = name;
  texture->file->encoded = std::move(encoded);
  return Begin(texture, texture->file);
}

TexturePtr Texture::FromPixels(int width, int height, std::span<const uint8_t> rgba, const std::string& name,
                               const TextureOptions& options) {
  TexturePtr texture(new Texture(name, options));
  texture->file = std::make_shared<PictureFile>();
  texture->file->name = name;
  texture->file->width = width;
  texture->file->height = height;
  texture->file->raw.assign(rgba.begin(), rgba.end());
  // Pads short input with zeros and cuts long input, so that the upload finds exactly width *
  // height * 4 bytes.
  texture->file->raw.resize(static_cast<size_t>(width) * static_cast<size_t>(height) * 4);
  return Begin(texture, texture->file);
}

TexturePtr Texture::Target(int width, int height, const std::string& name) {
  TexturePtr texture(new Texture(name, {}));
  // There is no file to ask for the size, so Size() reads it from this area.
  texture->alone.area = {0, 0, static_cast<float>(width), static_cast<float>(height)};
  return texture;
}

bool Texture::IsReady() const { return !file || file->state != PictureFile::State::Waiting; }
bool Texture::IsBroken() const { return file && file->state == PictureFile::State::Broken; }

Vector2 Texture::Size() const {
  if (!file) return alone.area.Size();
  file->Wait();
  if (IsBroken()) return {};
  return {static_cast<float>(file->width), static_cast<float>(file->height)};
}

// Ids from an older generation are only forgotten, as the present device may use the same numbers
// for something else. The queued calls hold copies of the id or spot and not `this`, because the
// destructor comes through here too.
void Texture::LeaveDevice() {
  if (generation == GraphicsDevice::Generation()) {
    if (alone.texture) {
      GraphicsDevice::AfterFrame([id = alone.texture] { GraphicsDevice::Current().DeleteTexture(id); });
    }
    if (inAtlas.texture) {
      const auto whole = [](float f) { return static_cast<int>(f); };
      const Rect& a = inAtlas.area;
      // The spot includes a margin of one pixel around the picture: an area of 30 x 20 at (11, 41)
      // gives back 32 x 22 at (10, 40).
      const AtlasSpot spot{whole(a.x) - 1, whole(a.y) - 1, whole(a.width) + 2, whole(a.height) + 2};
      GraphicsDevice::AfterFrame([spot] { Atlas::Current().Remove(spot); });
    }
  }
  // The areas stay, since that of `alone` is the size of a render texture.
  inAtlas.texture = alone.texture = 0;
}

// Pixels are freed once they are on the device, and decoded again when a new device or a second place needs them.
bool Texture::HasPixels() {
  if (file->state == PictureFile::State::Ready && file->pixels.empty()) PictureFile::Decode(file);
  return file->state == PictureFile::State::Ready;
}

Texture::Place Texture::PlaceAt(TextureId texture, Vector2 corner) const {
  const Rect& even = file->even;
  return {.texture = texture,
          .area = {corner.x, corner.y, static_cast<float>(file->width), static_cast<float>(file->height)},
          .isOpaque = file->isOpaque,
          .even = {corner.x + even.x, corner.y + even.y, even.width, even.height},
          .evenColor = file->evenColor};
}

Texture::Place Texture::OnDevice() {
  if (generation != GraphicsDevice::Generation()) {
    LeaveDevice();
    generation = GraphicsDevice::Generation();
  }
  if (inAtlas.texture) return inAtlas;
  if (alone.texture || !file || IsBroken()) return AloneOnDevice();
  if (!HasPixels()) return {};

  // Wrapping and filtering are set for a whole texture, so a picture that repeats or has hard
  // pixels cannot live in the atlas.
  const bool mayShare = options.isShared && !options.repeats && options.isSmooth &&
                        std::max(file->width, file->height) <= (isSheet ? LargestSheetInAtlas : LargestInAtlas);
  const auto spot =
      mayShare ? Atlas::Current().AddPicture(file->width, file->height, file->pixels.data()) : std::nullopt;
  // An empty place means not yet, and the next draw asks again. After a picture of 400,000 pixels
  // a second one of that size would make 800,000, above the budget's 600,000, and waits.
  if (!spot) return UploadBudget::Take(file->width * file->height) ? AloneOnDevice() : Place{};
  inAtlas = PlaceAt(Atlas::Id, {static_cast<float>(spot->x + 1), static_cast<float>(spot->y + 1)});
  file->FreePixels();
  return inAtlas;
}

Texture::Place Texture::AloneOnDevice() {
  auto& device = GraphicsDevice::Current();
  // Checked here as well, because materials come straight to this method without passing
  // OnDevice().
  if (generation != GraphicsDevice::Generation()) {
    LeaveDevice();
    generation = GraphicsDevice::Generation();
  }
  if (alone.texture) return alone;
  if (file && !HasPixels()) return {};
  const Vector2 size = Size();
  if (std::max(size.x, size.y) > static_cast<float>(device.MaxTextureSize())) return {};
  const int width = static_cast<int>(size.x), height = static_cast<int>(size.y);
  if (!file) {
    alone.texture = device.CreateTexture(width, height, options);
  } else {
    // `alone` has to be set by the time this returns, as the upload reads its id.
    file->room.OfferDuring([&] { alone = PlaceAt(device.CreateTexture(width, height, options), {}); });
    device.Upload(alone.texture, 0, 0, width, height, file->pixels.data());
    file->FreePixels();
  }
  return alone;
}

}  // namespace Engine
