#pragma once
#include "game/controller/common/screen/ScreenHistory.h"

namespace Varek::Controller::Common {

// The player may come back to the current screen later, without having seen another film. The flag says in the screen's
// start data that a film was seen.
template <class InitialData>
void ForgetFilmInHistory(bool InitialData::* flag) {
  const BaseInitialData entry = ScreenHistory::GetCurrentSceneInitialData();
  const auto* data = entry.As<InitialData>();
  if (!data) return;
  InitialData seen = *data;
  seen.*flag = false;
  ScreenHistory::UpdateCurrentInitialData(seen);
}

}  // namespace Varek::Controller::Common
