/*
 * Counts the won gold up in the popup and, once it is closed, lets the way out play before the
 * object is destroyed.
 */
#include "app/VictoryPopup.h"

#include <fmt/format.h>

#include "engine/core/SceneManager.h"
#include "engine/motion/Tween.h"

using namespace Engine;

namespace Sample {

PREFAB("Prefab/Sample/VictoryPopup", VictoryPopup);

void VictoryPopup::OnStart() {
  titleText->SetText("Victory");
  closeButton->onClick.Add([this] { StartTask(Close()); });
}

void VictoryPopup::Show(int gold) {
  Tween::Value(0, gold, 0.8f, [this](int value) { goldText->SetText(fmt::format("{} gold", value)); })
      .SetDelay(0.4f)
      .SetTarget(goldText)
      .OnComplete([this] { Tween::Punch(goldText, {0.2f, 0.2f}, 0.3f); });
}

Routine VictoryPopup::Close() {
  // Keeps a second tap from starting another Close while this one waits.
  closeButton->SetInteractable(false);
  animator->SetBool("TransitionOut", true);
  co_await Until([this] {
    // The name is checked too, since the state before may have reached 1 already.
    const auto state = animator->CurrentState();
    return state.IsName("TransitionOut") && state.normalizedTime >= 1;
  });
  GetObject().Destroy();
}

}  // namespace Sample
