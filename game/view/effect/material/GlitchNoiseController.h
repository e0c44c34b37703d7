#pragma once
#include "engine/data/Record.h"
#include "engine/ui/Image.h"
#include "game/view/effect/material/MaterialDrivers.h"

namespace Varek::View::Effect {

ENUM(NoiseType, None, DuskbellBeforeNoiseLevel1, DuskbellBeforeNoiseLevel2, DuskbellBeforeNoiseLevel3,
     DuskbellAfterNoiseLevel1, DuskbellAfterNoiseLevel2, DuskbellAfterNoiseLevel3, SnowBeforeNoiseLevel1,
     SnowBeforeNoiseLevel2, SnowBeforeNoiseLevel3, SnowAfterNoise)

struct NoiseTypeSet {
  NoiseType noiseType{};
  float noiseSpeed{};
  Vector4 noiseScale;
  float lineNoise{}, lineNoisInversion{};
  Vector4 blockNoiseScale;
  float blockNoiseSpeed{}, blockNoiseAmounte{};
  Vector2 chromaticOffset;
  bool syncChromaticLineNoise{};
};
bool ReadAuthored(const Json& data, NoiseTypeSet& set);

// An overlay that fills its parent and tears what was drawn behind it, as long as its object is on. It brings its
// image, material and presets; fingers reach through it.
//
//   WIRED_TEMPLATE(GlitchNoiseController, noiseObject);
//   noise->SetNoiseType(NoiseType::SnowAfterNoise);
//   noise->GetObject().SetActive(true);
class GlitchNoiseController : public TearingNoiseDriver {
 public:
  AUTHORED(float, lineNoisInversion, 1.0f);  // the share of lines whose colours are turned round
  AUTHORED(Vector2, chromaticOffset);
  AUTHORED(bool, syncChromaticLineNoise, true);  // colours split only in torn lines

  void SetNoiseType(NoiseType noiseType);

 private:
  void OnCreate() override;

  AUTHORED(std::vector<NoiseTypeSet>, noiseTypeSetList);
  WIRED_SELF(Image, targetGraphic);
  NoiseType currentNoiseType{};
};

// Five more presets, for the events of clips.
class GlitchNoiseAnimationView : public Component {
 public:
  enum class NoiseType { Noise1, Noise2, Noise3, Noise4, Noise5, Stop };

  void PlayNoise(NoiseType noiseType);
  void PlayNoiseNumber(int number) { PlayNoise(static_cast<NoiseType>(number)); }  // as a clip calls it

  WIRED_SELF(GlitchNoiseController, controller);
};

}  // namespace Varek::View::Effect

namespace Varek {
using View::Effect::GlitchNoiseController;
using View::Effect::NoiseType;
}  // namespace Varek
