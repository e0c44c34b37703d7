/*
 * Evaluates authored curves and gradients and reads them, along with vectors, materials and
 * textures, from JSON. Each ReadAuthored tells by its result whether the JSON fits its type. The
 * curve and gradient readers sort their keys by time, which both Evaluate methods rely on for
 * their binary search.
 */
#include "engine/motion/AuthoredValues.h"

#include "engine/motion/CurveReader.h"
#include "engine/ui/looks/Looks.h"
#include "engine/ui/looks/SpriteSource.h"

namespace Engine {

float AnimationCurve::Evaluate(float time) const {
  if (keys.empty()) return 0;
  // The first key strictly later than the time. The stretch between the two keys is thus never 0
  // long, and of several keys at one time the last one counts from that time on.
  const auto to = std::ranges::upper_bound(keys, time, {}, &Key::time);
  if (to == keys.begin()) return to->value;
  const Key& from = *(to - 1);
  if (to == keys.end()) return from.value;
  const float length = to->time - from.time, rise = to->value - from.value;
  // Tangents are slopes, so times the length they become a rise over the whole stretch.
  const float start = from.outTangent ? *from.outTangent * length : rise;
  const float end = to->inTangent ? *to->inTangent * length : rise;
  const float t = (time - from.time) / length;
  // A cubic Hermite curve. With both tangents missing, the square and cubic terms cancel and a
  // straight line remains. From 0 at time 0 to 10 at time 2 with both slopes 0, time 0.5 gives t =
  // 0.25 and 0.25 * 0.25 * (30 - 5) = 1.5625.
  return from.value + t * (start + t * (3 * rise - 2 * start - end + t * (start + end - 2 * rise)));
}

Color Gradient::Evaluate(float time) const {
  if (keys.empty()) return Color::White();
  const auto to = std::ranges::upper_bound(keys, time, {}, &std::pair<float, Color>::first);
  if (to == keys.begin()) return to->second;
  const auto& [start, color] = *(to - 1);
  return to == keys.end() ? color : Color::Lerp(color, to->second, (time - start) / (to->first - start));
}

void SetTextureTiling(Material& material, const std::string& name, Vector2 tiling, Vector2 offset) {
  material.SetVector(name + "_ST", {tiling.x, tiling.y, offset.x, offset.y});
}

// The JSON type picks the kind of property: a text is a colour, so a texture has to be written as
// an object even when it needs no tiling.
static void ReadValue(Material& material, const std::string& name, const Json& value) {
  if (value.IsText()) return material.SetColor(name, Looks::ReadColor(value));
  if (value.IsObject()) {
    material.SetTexture(name, SpriteSource::FindTexture(value["texture"].Text()));
    return SetTextureTiling(material, name, ReadVector(value["tiling"], {1, 1}), ReadVector(value["offset"]));
  }
  if (!value.IsArray()) return material.SetFloat(name, value.Float());
  std::vector<float> parts;
  for (const Json& part : value.Items()) parts.push_back(part.Float());
  material.SetVector(name, std::move(parts));
}

MaterialPtr ReadMaterial(const Json& data) {
  // The data is either the shader's name itself or an object that has it under "shader".
  const MaterialPtr material = Material::Of(data.Text(data["shader"].Text()));
  for (const Json& keyword : data["keywords"].Items()) material->SetKeyword(keyword.Text(), true);
  for (const auto& [name, value] : data.Members())
    if (name != "shader" && name != "keywords") ReadValue(*material, name, value);
  return material;
}

bool ReadAuthored(const Json& data, Vector4& value) {
  if (!data.IsArray() || data.Size() != 4) return false;
  value = {data[0].Float(), data[1].Float(), data[2].Float(), data[3].Float()};
  return true;
}

bool ReadAuthored(const Json& data, AnimationCurve& value) {
  if (!data.IsArray()) return false;
  const auto tangent = [](const Json& slope) { return slope.IsNumber() ? std::optional(slope.Float()) : std::nullopt; };
  value.keys.clear();
  for (const Json& key : data.Items())
    value.keys.push_back({key[0].Float(), key[1].Float(), tangent(key[2]), tangent(key[key.Size() > 3 ? 3 : 2])});
  // Stable, so two keys of one time stay in written order and make a jump.
  std::ranges::stable_sort(value.keys, {}, &AnimationCurve::Key::time);
  return true;
}

bool ReadAuthored(const Json& data, Gradient& value) {
  // Cleared before anything is checked, so a failed read doesn't keep the old gradient.
  value.keys.clear();
  const bool isRead = ForEachItem(data, [&](const Json& key) {
    return ReadAuthored(key[1], value.keys.emplace_back(key[0].Float(), Color()).second);
  });
  std::ranges::stable_sort(value.keys, {}, &std::pair<float, Color>::first);
  return isRead;
}

bool ReadAuthored(const Json& data, MaterialPtr& value) {
  if (!data.IsText() && !data.Has("shader")) return false;
  value = ReadMaterial(data);
  return true;
}

bool ReadAuthored(const Json& data, TexturePtr& value) {
  // Assigned even when nothing is found, which leaves the value null.
  value = SpriteSource::FindTexture(data.Text());
  return value != nullptr;
}

}  // namespace Engine
