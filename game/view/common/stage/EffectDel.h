#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"

namespace Varek::Manager::GvgBattle {
class EffectManager;
}

namespace Varek::View::Common {

// Ends an effect after a time or on request: destroys it, or hands it back to its pool. The time runs from its first
// frame or from Init, also while it is switched off.
//
//   EffectDelFactory::AddEffectDelComponent(effect, true, 3);
class EffectDel : public Component {
 public:
  AUTHORED(float, timerForDelLim);
  AUTHORED(bool, selfcheck);  // whether it ends by itself
  Ref<SceneObject> target;    // the part of the effect that its maker fills in

  void Init(bool selfcheck, float timerForDelLim);
  void SetCallback(Callback<> value) { callback = std::move(value); }  // called when the time has ended it
  void SetPooling(Ref<Manager::GvgBattle::EffectManager> pool) { effectManager = std::move(pool); }
  void StopDeleteSequence();
  void DeleteObject();

 private:
  Ref<Manager::GvgBattle::EffectManager> effectManager;
  Callback<> callback;

  void OnStart() override { Init(selfcheck, timerForDelLim); }
};

struct EffectDelFactory {
  static Ref<EffectDel> AddEffectDelComponent(const Ref<SceneObject>& go, bool selfCheck, float timerForDelLim,
                                              Callback<> callback = {});
};

}  // namespace Varek::View::Common
