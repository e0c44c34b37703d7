#pragma once
#include <map>

#include "engine/motion/Particles.h"

namespace Engine {

struct DataAsset;
struct EffectData;
using EffectDataPtr = std::shared_ptr<const EffectData>;

// What an effect is made of; docs/figures-and-effects.md has the file's format. Lengths are pixels, of which a hundred
// are a unit. Effects of a kind share it. Main thread only.
struct EffectData {
  // None, with a line in the log that has the name, when it is no effect.
  static EffectDataPtr From(const Json& file, const std::string& name);
  static EffectDataPtr From(const DataAsset& asset);      // with the pictures of its bundle
  static EffectDataPtr BuiltIn(const std::string& name);  // assets/effects/<name>.json, read once
  // What scene data means by the name: an asset of its bundle, or else one that is built in.
  static EffectDataPtr Named(const std::string& name);

  struct Part {
    enum class Kind { Picture, Beam, Screen, Particles };

    std::string name;
    Kind kind{};
    SpritePtr sprite;  // none: plain colour
    ParticleDataPtr particles;
    Vector2 at, size, pivot;
    Color color;
    bool isAdditive{}, isTinted{}, loops{};
    double delay{}, length{};
    Curve offset, turn, scale, tint, alpha;  // each has a key at least
  };
  struct Variant {
    std::vector<size_t> parts;  // from the back to the front
    Color color;
    float scale = 1;
    bool stopsOthers{};
  };

  std::vector<Part> parts;
  Variant start;
  std::map<int, Variant> triggers;
  Variant otherTrigger;
  bool playsOnce{};  // a second trigger ends it
  bool removesItself{};
};

}  // namespace Engine
