/*
 * Moves effects between a list of live ones and a pool of parked ones, so that a new request
 * reuses a parked object of the same name before it instantiates another.
 */
#include "game/view/effect/EffectManager.h"

#include "game/view/common/stage/EffectDel.h"

namespace Varek::Manager::GvgBattle {

Ref<SceneObject> EffectManager::CreateFromPoolOrInstantiate(const Ref<SceneObject>& effectPrefab) {
  ForgetDestroyed();
  // The oldest is parked before the pool is searched, so with ten live effects of one name it is
  // the one that may be handed out again.
  if (effectList.size() >= effectLimit) HideOldestEffect();
  const std::string& name = effectPrefab->Name();
  Ref<SceneObject> effect;
  if (const auto parked = std::ranges::find(effectPool, name, &SceneObject::Name); parked != effectPool.end()) {
    effect = *parked;
    effectPool.erase(parked);
  } else {
    effect = SceneObject::Instantiate(*effectPrefab);
    // The pool is searched by name, so the new object must carry exactly that of its template.
    effect->SetName(name);
  }
  effect->SetActive(true);
  return effectList.emplace_back(effect);
}

// Taken by value: HideOldestEffect passes the list's own front element, which the erase below
// removes. An effect already parked is not added twice, or two callers could get the same object.
void EffectManager::HideEffect(Ref<SceneObject> effect) {
  std::erase(effectList, effect);
  if (!effect || std::ranges::count(effectPool, effect) > 0) return;
  effect->SetActive(false);
  if (const auto remover = effect->GetComponent<View::Common::EffectDel>()) remover->StopDeleteSequence();
  effectPool.push_back(effect);
}

void EffectManager::HideOldestEffect() {
  if (!effectList.empty()) HideEffect(effectList.front());
}

void EffectManager::EffectAllClear() {
  while (!effectList.empty()) HideOldestEffect();
}

void EffectManager::ForgetDestroyed() {
  const auto isGone = [](const Ref<SceneObject>& effect) { return !effect || effect->IsDying(); };
  std::erase_if(effectList, isGone);
  std::erase_if(effectPool, isGone);
}

}  // namespace Varek::Manager::GvgBattle
