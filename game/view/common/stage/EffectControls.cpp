/*
 * Two separate helpers for effects. One turns a step number into a ratio, bends it by an authored
 * curve and writes the value between max and min to particle systems. The other jolts the cameras
 * in steps that each schedule the next one, until a delayed Stop puts them back.
 */
#include "game/view/common/stage/EffectControls.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/motion/Particles.h"
#include "engine/stage/Camera.h"

namespace Varek::View::Common {

namespace {

constexpr const char *shakeStep = "DoShake", *shakeEnd = "Stop";
constexpr double repeatRate = 0.01;

// Reads the curve between its even steps. With {0, 0.2, 1} a ratio of 0.75 lies at 1.5, halfway
// from 0.2 to 1, which gives 0.6. A single value holds for every ratio.
float ValueAt(const std::vector<float>& curve, float ratio) {
  if (curve.size() < 2) return curve.empty() ? ratio : curve.front();
  const float at = ratio * static_cast<float>(curve.size() - 1);
  // At ratio 1 the step would be the last value, which has no successor; the limit takes the pair
  // before it.
  const size_t step = std::min(static_cast<size_t>(at), curve.size() - 2);
  return std::lerp(curve[step], curve[step + 1], at - static_cast<float>(step));
}

void Change(Particles& particles, int changeParamType, float value) {
  switch (static_cast<ChangeParamType>(changeParamType)) {
    case ChangeParamType::None: return;
    case ChangeParamType::Emittion_RateOverTime: return particles.SetRate(value);
    case ChangeParamType::Renderer_MinParticleSize: return particles.SetMinSize(value);
    case ChangeParamType::Renderer_MaxParticleSize: return particles.SetMaxSize(value);
  }
  // Reached by numbers outside the enum, which scene data can hold.
  Log::Error("設定されていないTypeです。\nchangeParamType:{}", changeParamType);
}

}  // namespace

void EffectParticleRateSetting::SetRate(int numerator, int denominator) {
  for (const auto& [path, parameters] : changeParticleSystemInfoList.Get()) {
    const auto object = path.empty() ? Ref(&GetObject()) : GetObject().Child(path);
    const auto particles = object ? object->GetComponent<Particles>() : nullptr;
    if (!particles) continue;
    for (const auto& info : parameters)
      Change(*particles, info.changeParamType, Calculation(info, numerator, denominator));
  }
}

float EffectParticleRateSetting::Calculation(const ChangeParamaterInfo& info, int numerator, int denominator) {
  // Step 1 of 3 gives 0.5, so without a curve max 10 and min 2 become 6. The last step reaches 1.
  const float ratio = denominator < 2 ? 0 : static_cast<float>(numerator) / static_cast<float>(denominator - 1);
  return std::lerp(info.max, info.min, ValueAt(info.animationCurve, std::clamp(ratio, 0.0f, 1.0f)));
}

void CameraShakeEffect::Shake() {
  // The pending end marks a running shake. Places are noted only without one, since the cameras
  // are displaced during it; a further call just postpones the end.
  if (!IsInvoking(shakeEnd)) {
    for (Camera* camera : Camera::All())
      restingPlaces.emplace_back(camera, camera->GetObject().GetTransform().LocalStagePosition());
    DoShake();
  }
  CancelInvoke(shakeEnd);
  Invoke(shakeEnd, shakeLenght, [this] { Stop(); });
}

void CameraShakeEffect::DoShake() {
  if (shakeLenght <= 0) return;
  // One jolt for all cameras keeps them together. Jolts add up from step to step, and z is left as
  // it is.
  const Vector3 jolt = Vector3{Random::Range(-1.0f, 1.0f), Random::Range(-1.0f, 1.0f)} * shakeLenght;
  for (const auto& [camera, place] : restingPlaces) {
    if (!camera) continue;
    Transform& transform = camera->GetObject().GetTransform();
    transform.SetStagePosition(transform.StagePosition() + jolt);
  }
  Invoke(shakeStep, repeatRate, [this] { DoShake(); });
}

void CameraShakeEffect::Stop() {
  CancelInvoke(shakeStep);
  CancelInvoke(shakeEnd);
  // The list is emptied as it is read, so a second Stop moves nothing.
  for (const auto& [camera, place] : std::exchange(restingPlaces, {}))
    if (camera) camera->GetObject().GetTransform().SetLocalStagePosition(place);
}

}  // namespace Varek::View::Common
