#pragma once
#include "engine/core/scene/Component.h"
#include "game/Varek.h"

namespace Varek::Manager::GvgBattle {

// Lets at most ten effects of a battle live, and keeps those that have ended for the next use. Templates are told apart
// by their names.
//
//   const auto effect = pool->CreateFromPoolOrInstantiate(hitTemplate);
//   EffectDelFactory::AddEffectDelComponent(effect, true, 3)->SetPooling(pool);
class EffectManager : public Component {
 public:
  static constexpr size_t effectLimit = 10;

  Ref<SceneObject> CreateFromPoolOrInstantiate(const Ref<SceneObject>& effectPrefab);
  void HideEffect(Ref<SceneObject> effect);
  void HideOldestEffect();
  void EffectAllClear();

 private:
  std::vector<Ref<SceneObject>> effectList, effectPool;  // the oldest first

  void OnUpdate() override { ForgetDestroyed(); }
  void ForgetDestroyed();
};

}  // namespace Varek::Manager::GvgBattle
