#pragma once
#include "engine/core/scene/AuthoredRecord.h"
#include "game/Varek.h"

namespace Engine {
class Camera;
}

namespace Varek::View::Common {

enum class ChangeParamType { None, Emittion_RateOverTime, Renderer_MinParticleSize, Renderer_MaxParticleSize };

struct ChangeParamaterInfo {
  int changeParamType{};
  float max{}, min{};
  std::vector<float> animationCurve;  // its values at even steps from 0 to 1; a straight rise without them

  RECORD(ChangeParamaterInfo, changeParamType, max, min, animationCurve)
};

struct ChangeParticleSystemInfo {
  std::string targetParticleSystem;  // the path from the effect's object; empty for that itself
  std::vector<ChangeParamaterInfo> changeParamaterInfoList;

  RECORD(ChangeParticleSystemInfo, targetParticleSystem, changeParamaterInfoList)
};

// Makes the particles of an effect fewer or smaller, step by step.
class EffectParticleRateSetting : public Component {
 public:
  AUTHORED(std::vector<ChangeParticleSystemInfo>, changeParticleSystemInfoList);

  // Step `numerator` of `denominator` steps, counted from 0. A single step is the first.
  void SetRate(int numerator, int denominator);
  static float Calculation(const ChangeParamaterInfo& paramaterInfo, int numerator, int denominator);
};

// Lets all cameras stagger, and puts them back.
class CameraShakeEffect : public Component {
 public:
  AUTHORED(float, shakeLenght, 0.2f);  // both how far, in units, and how long, in seconds

  void Shake();
  void Stop();

 private:
  std::vector<std::pair<Ref<Camera>, Vector3>> restingPlaces;

  void OnDestroy() override { Stop(); }
  void DoShake();
};

}  // namespace Varek::View::Common
