#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/render/Material.h"

// More kinds of value for AUTHORED; scenes/README.md shows how they are written.
namespace Engine {

struct Vector4 {
  float x{}, y{}, z{}, w{};
};

// A number over time, smooth between its keys. Before the first one and after the last their values hold.
struct AnimationCurve {
  struct Key {
    float time{}, value{};
    std::optional<float> inTangent, outTangent;  // none: straight from or to the neighbour
  };
  std::vector<Key> keys;  // by time

  float Evaluate(float time) const;  // 0 without keys
};

struct Gradient {
  std::vector<std::pair<float, Color>> keys;  // by time

  Color Evaluate(float time) const;  // white without keys
};

// Throws as a reader of Looks does.
MaterialPtr ReadMaterial(const Json& data);
// Of one of its textures; the shader has them as `<name>_ST`.
void SetTextureTiling(Material& material, const std::string& name, Vector2 tiling, Vector2 offset);

bool ReadAuthored(const Json& data, Vector4& value);
bool ReadAuthored(const Json& data, AnimationCurve& value);
bool ReadAuthored(const Json& data, Gradient& value);
bool ReadAuthored(const Json& data, MaterialPtr& value);
bool ReadAuthored(const Json& data, TexturePtr& value);

template <>
inline std::span<float> Authored<Vector4>::Floats() {
  return {&value.x, 4};
}

}  // namespace Engine
