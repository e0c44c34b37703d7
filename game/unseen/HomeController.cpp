// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/HomeController.h"

#include "game/net/gvg_battle/GvgBattleApi.h"

namespace Varek::Controller::Home {

// Holds back the move to "GvgPlayBattleLogic" until GvgBattleApi::GetInfo has answered: success
// goes on to the base class, while errors refuse the transition and then show a popup. A move to
// another scene goes on at once.
void HomeController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) {
  const auto go = [=, this](const auto&...) { BaseController::OnTransitionSceneStart(sceneName, mode, callback); };
  if (sceneName != "GvgPlayBattleLogic") return go();
  GvgBattleApi::GetInfo(Guarded(this, go), Guarded(this, [=, this](const auto& errors) {
                          RefuseTransition(callback);
                          OnShowErrorPopup(errors);
                        }));
}

}  // namespace Varek::Controller::Home
