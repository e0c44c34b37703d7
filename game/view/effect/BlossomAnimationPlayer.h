#pragma once
#include "engine/motion/AuthoredValues.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Image.h"
#include "game/net/common/EffectRateInfo.h"
#include "game/view/common/stage/EffectControls.h"

// The blossom of spring on the home screen: one layer behind the character and one in front of it.
namespace Varek::View::Effect {

class BlossomBackCanvasRefrence : public Component {
 public:
  void SetRate(int numerator, int denominator) { effectParticleRateSetting->SetRate(numerator, denominator); }

  WIRED(Particles, pollenObject);
  WIRED(Particles, petalObject);
  WIRED(Particles, shakeParticleLeft);
  WIRED(Particles, shakeParticleRight);
  WIRED(Image, shakeImageL);
  WIRED(Image, shakeImageR);

 private:
  WIRED_SELF(Common::EffectParticleRateSetting, effectParticleRateSetting);
};

// One of the two boughs, with the pollen that it throws in front.
class BlossomItem : public Component {
 public:
  AUTHORED(float, loopTime, 10.0f);
  WIRED_SELF(Particles, particle);
  Ref<Image> shakeTargetImage;
  Ref<Particles> backParticle;
  MaterialPtr defaultMatrial, iMaterial;
  TaskHandle shakeTask;
};

class BlossomAnimationPlayer : public Component {
 public:
  enum class PlayType { Pollen, Petal };

  // The rate counts for pollen only.
  void SetBackCanvas(Ref<BlossomBackCanvasRefrence> blossomBackCanvasRefrence, int displayType,
                     const EffectRateInfo& effectRateInfo);
  void Play(PlayType type);
  void Stop();

 private:
  void OnEnable() override;
  void OnDestroy() override { Stop(); }
  void initialize();
  Routine updateProtertyAsync(Ref<BlossomItem> item, double delay);

  WIRED(Particles, frontPetalObject);
  WIRED(Particles, frontPollenObject);
  WIRED_LIST(BlossomItem, blossomItemList, 2);
  WIRED_SELF(Common::EffectParticleRateSetting, effectParticleRateSetting);
  AUTHORED(AnimationCurve, moveCurve);  // what a frame adds to the sway
  Ref<BlossomBackCanvasRefrence> backCanvas;
  std::map<PlayType, std::vector<Ref<Particles>>> activeTeagetDic;
  bool isSwaying{};
};

}  // namespace Varek::View::Effect
