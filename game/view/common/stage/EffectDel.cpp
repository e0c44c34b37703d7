/*
 * Both ways of ending an effect, by the timer and on request, meet in DeleteObject, which chooses
 * between the pool and destruction.
 */
#include "game/view/common/stage/EffectDel.h"

#include "game/view/effect/EffectManager.h"

namespace Varek::View::Common {

static constexpr const char* removal = "removal";

void EffectDel::Init(bool endsByItself, float seconds) {
  selfcheck = endsByItself;
  timerForDelLim = seconds;
  if (!endsByItself) return;
  // A repeated Init starts the time anew instead of adding a second timer.
  StopDeleteSequence();
  Invoke(removal, seconds, [this] {
    DeleteObject();
    if (callback) callback();
  });
}

void EffectDel::StopDeleteSequence() { CancelInvoke(removal); }

void EffectDel::DeleteObject() {
  // A pooled object lives on, and a timer left running would hide it during its next use.
  StopDeleteSequence();
  if (effectManager) {
    effectManager->HideEffect(&GetObject());
  } else {
    GetObject().Destroy();
  }
}

Ref<EffectDel> EffectDelFactory::AddEffectDelComponent(const Ref<SceneObject>& go, bool selfCheck, float timerForDelLim,
                                                       Callback<> callback) {
  if (!go) return {};
  auto remover = go->GetComponent<EffectDel>();
  if (remover) {
    remover->Init(selfCheck, timerForDelLim);
  } else {
    remover = go->AddComponent<EffectDel>();
    // A new component starts its timer in OnStart, so the values are enough; an existing one needs
    // Init.
    remover->selfcheck = selfCheck;
    remover->timerForDelLim = timerForDelLim;
  }
  remover->SetCallback(std::move(callback));
  return remover;
}

}  // namespace Varek::View::Common
