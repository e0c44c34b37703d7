/*
 * Puts copies of effect templates on a scenario page and drives them through one interface,
 * whether an animator or an effect component does the showing. InstantiateEffect makes the copy
 * and calls Init, which sets the canvas layer and leaves the effect hidden or stopped. The caller
 * then starts it with Play, and Stop brings it back to that state.
 */
#include "game/view/scenario/ScenarioEffects.h"

#include "engine/effects/Effect.h"
#include "engine/motion/AnimationEvents.h"
#include "engine/motion/Animator.h"
#include "engine/ui/layout/PlainColumn.h"

namespace Varek::View::Scenario {

PREFAB("Prefab/Varek/Scenario/AnimationScenarioEffect", AnimationScenarioEffect);
PREFAB("Prefab/Varek/Scenario/EffectKitScenarioEffect", EffectKitScenarioEffect);
ANIMATION_EVENT(AnimationScenarioEffect, OnFinishAnimation);

void AnimationScenarioEffect::Init(Layer layer) {
  canvas->SetLayer(layer);
  GetObject().SetActive(false);
  animator = GetComponent<Animator>();
}

void AnimationScenarioEffect::Play() {
  GetObject().SetActive(true);
  _isPlaying = true;
}

bool AnimationScenarioEffect::isPlaying() const {
  // The effect counts as over once its state has run through, even if no event has called Stop
  // yet.
  return _isPlaying && animator && animator->CurrentState().normalizedTime < 1;
}

void AnimationScenarioEffect::Stop() {
  GetObject().SetActive(false);
  _isPlaying = false;
}

void EffectKitScenarioEffect::Init(Layer layer) {
  canvas->SetLayer(layer);
  effectInstance = GetObject().NeedComponent<Effect>();
  Stop();
}

void EffectKitScenarioEffect::Play() { effectInstance->Play(); }
bool EffectKitScenarioEffect::isPlaying() const { return effectInstance->IsPlaying(); }
void EffectKitScenarioEffect::Stop() { effectInstance->Stop(); }

Ref<SceneObject> ScenarioEffectExtension::InstantiateEffect(const Ptr<Prefab>& effectPrefab,
                                                            std::string_view effectLayerName) {
  if (!effectPrefab) return {};
  PlainColumn::Dissolve(GetObject());  // effects stand where their own data puts them
  const auto copy = effectPrefab->Instantiate(particleEffectContainer.Get());
  // The kind is read from the copy's own components, so it moves to its container only after it
  // has been made.
  if (copy->GetComponent<EffectKitScenarioEffect>()) copy->SetParent(effectKitEffectContainer.Get());
  if (const auto effect = copy->GetComponent<IScenarioEffect>()) effect->Init(LayerNamed(effectLayerName).value());
  return copy;
}

}  // namespace Varek::View::Scenario
