/*
 * Finds a sprite by its name, going from one source to the next until one answers. Find asks the
 * current asset source, then the function given to Set, and last the sprites it still remembers or
 * can load. Load draws a shape or a pixel picture from the theme, reads a picture file, or falls
 * back to the sprite for missing names. What was loaded is remembered by weak pointers, so its
 * users decide how long it lives.
 */
#include "engine/ui/looks/SpriteSource.h"

#include <filesystem>
#include <map>

#include "engine/assets/Assets.h"
#include "engine/ui/looks/SceneFiles.h"
#include "engine/ui/looks/Shape.h"

namespace Engine {

namespace {

// Never destroyed, so that it can still be asked while the program's other statics go down.
std::function<SpritePtr(const std::string&)>& Custom() {
  static auto& source = *new std::function<SpritePtr(const std::string&)>;
  return source;
}

// One colour, or two from the top to the bottom.
void ReadColors(const Json& value, Color& top, Color& bottom) {
  const Json& first = value.IsArray() ? value[size_t{0}] : value;
  // A text that names no colour leaves the top as the caller set it; the bottom then follows the
  // top, not its own former value.
  top = SceneFiles::FindColor(first.Text()).value_or(top);
  bottom = value.IsArray() ? SceneFiles::FindColor(value[size_t{1}].Text()).value_or(top) : top;
}

SpritePtr DrawShape(const std::string& name, const Json& json) {
  Shape shape;
  const std::string& corner = json["corner"].Text();
  shape.corner = corner == "cut"       ? Shape::Corner::Cut
                 : corner == "scooped" ? Shape::Corner::Scooped
                                       : Shape::Corner::Round;
  shape.radius = json["radius"].Float(shape.radius);
  ReadColors(json["fill"], shape.top, shape.bottom);
  ReadColors(json["lineColour"], shape.lineTop, shape.lineBottom);
  shape.line = json["line"].Float();
  shape.inset = json["inset"].Float();
  shape.glow = json["glow"].Float();
  shape.glowColor = SceneFiles::FindColor(json["glowColour"].Text()).value_or(shape.glowColor);
  shape.glowOffset = {json["glowOffset"][size_t{0}].Float(), json["glowOffset"][size_t{1}].Float()};
  shape.gloss = json["gloss"].Float();
  return shape.Draw(name);
}

// A letter a pixel, in rows from the top. "colours" says what the letters mean; others are white, and a dot is clear.
SpritePtr DrawPixels(const std::string& name, const Json& json) {
  const auto& rows = json["rows"].Items();
  size_t width = 0;
  for (const Json& row : rows) width = std::max(width, row.Text().size());
  std::vector<uint8_t> pixels;
  for (const Json& row : rows)
    for (size_t x = 0; x < width; x++) {
      // The longest row sets the width, and shorter ones are filled up with clear pixels.
      const char letter = x < row.Text().size() ? row.Text()[x] : '.';
      const auto color = letter == '.' || letter == ' '
                             ? Color::Clear()
                             : SceneFiles::FindColor(json["colours"][{&letter, 1}].Text()).value_or(Color::White());
      // The lowest byte goes first, the order in which a little-endian machine stores the whole
      // packed number.
      for (int shift = 0; shift < 32; shift += 8) pixels.push_back(static_cast<uint8_t>(color.Packed() >> shift));
    }
  return Sprite::Of(
      Texture::FromPixels(static_cast<int>(width), static_cast<int>(rows.size()), pixels, name, {.isSmooth = false}));
}

// Borders of a picture in its own pixels, from the theme: "slices": {"frame": 24} or [left, bottom, right, top].
SpriteBorder BorderOf(const std::string& name) {
  const Json& slice = SceneFiles::Theme()["slices"][name];
  // A single number serves for all four sides.
  const auto side = [&](size_t index) { return slice.IsArray() ? slice[index].Float() : slice.Float(); };
  return {side(0), side(1), side(2), side(3)};
}

// Effects and figures keep only the texture of the sprite that they asked for.
TexturePtr TextureAt(const std::string& path) {
  static auto& known = *new std::map<std::string, std::weak_ptr<Texture>>;
  // The texture may outlive its sprite. When the sprite is loaded again, the texture still in use
  // is shared instead of being read from the file a second time.
  auto texture = known[path].lock();
  if (!texture) known[path] = texture = Texture::FromFile(path);
  return texture;
}

// The order decides between equal names: a shape hides a pixel picture, and both hide a file.
SpritePtr Load(const std::string& name) {
  const Json& shape = SceneFiles::Theme()["shapes"][name];
  if (shape.IsObject()) return DrawShape(name, shape);
  const Json& pixels = SceneFiles::Theme()["pixels"][name];
  if (pixels["rows"].Size() > 0) return DrawPixels(name, pixels);
  const std::string path = SceneFiles::Folder() + "/sprites/" + name + ".png";
  if (std::filesystem::exists(path)) return Sprite::Of(TextureAt(path), BorderOf(name));
  return Sprite::Missing(name);
}

}  // namespace

void SpriteSource::Set(std::function<SpritePtr(const std::string& name)> source) { Custom() = std::move(source); }

SpritePtr SpriteSource::Find(const std::string& name) {
  if (name.empty()) return nullptr;
  // These two sources are asked on each call and their answers aren't kept here, so a function
  // newly given to Set counts at once, even for names that were loaded before.
  if (auto found = AssetSource::Current().FindSprite(name)) return found;
  if (auto found = Custom() ? Custom()(name) : nullptr) return found;
  // Pictures stay only as long as something shows them.
  static auto& known = *new std::map<std::string, std::weak_ptr<const Sprite>>;
  auto& entry = known[name];
  auto sprite = entry.lock();
  // The local pointer keeps the fresh sprite alive until it is returned; the entry alone wouldn't.
  // A sprite for a missing name is remembered in the same way, so a file added later is found only
  // once that sprite has been let go.
  if (!sprite) entry = sprite = Load(name);
  return sprite;
}

TexturePtr SpriteSource::FindTexture(const std::string& name) {
  const SpritePtr sprite = Find(name);
  return sprite ? sprite->texture : nullptr;
}

}  // namespace Engine
