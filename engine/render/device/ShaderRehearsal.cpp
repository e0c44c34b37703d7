#include "engine/render/device/ShaderRehearsal.h"

#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "engine/render/HugePages.h"

namespace Engine {

ShaderRehearsal::ShaderRehearsal()
    : ways(Json::Parse(ReadFile(DataFolders::Package() + "/scenes/shaders/rehearsal.json").value_or("[]"))
               .value_or(Json::Array())) {}

// An opaque picture is drawn without blending. Some drivers also mind whether a side is a power of two; few are.
static TexturePtr SmallPicture(int side, bool isOpaque) {
  std::vector<uint8_t> pixels(static_cast<size_t>(side * side) * 4, isOpaque ? 255 : 128);
  pixels[0] = 0;  // one of a single colour would be drawn without its texture
  return Texture::FromPixels(side, side, pixels, "rehearsal", {.isShared = false});
}

static MaterialPtr MaterialOf(const Json& way) {
  if (!way.Has("shader")) return nullptr;
  const MaterialPtr material = Material::Of(way["shader"].Text());
  for (const Json& keyword : way["keywords"].Items()) material->SetKeyword(keyword.Text(), true);
  for (const Json& name : way["textures"].Items()) material->SetTexture(name.Text(), SmallPicture(4, false));
  return material;
}

void ShaderRehearsal::Step() {
  if (next == ways.Size() || framesBefore-- > 0) return;
  const Json& way = ways[next++];
  if (next == ways.Size()) LetHeapShrink();  // the start is over
  const MaterialPtr material = MaterialOf(way);
  painter.Begin(std::nullopt, way["onTexture"].Bool() ? Texture::Target(4, 4, "rehearsal") : nullptr);
  painter.Picture(SmallPicture(way["side"].Int(3), way["opaque"].Bool()), {0, 0, 4, 4}, {.material = material.get()});
  painter.End();
}

}  // namespace Engine
