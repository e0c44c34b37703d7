// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/TopController.h"

#include "game/manager/bgm/BgmManager.h"
#include "game/net/gvg_battle/GvgBattleApi.h"

namespace Varek::Controller::Top {

// Opens a hub with music and a way home, and holds back one change of scene: the guild battle
// waits for GetInfo, while all others go straight on.
SCENE("Top", TopController);

void TopController::OnStart() {
  BgmManager::PlayCommon();
  scrollObj->SetActive(true);
  myPageButton->onClick.Add({this, &TopController::OnMyPageButtonClicked});
}

void TopController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) {
  // Ignores whatever arguments it gets, so it serves both as a direct call and as the handler of
  // GetInfo's success.
  const auto go = [=, this](const auto&...) { BaseController::OnTransitionSceneStart(sceneName, mode, callback); };
  if (sceneName != NameOf(SceneType::GvgBattleController)) return go();
  GvgBattleApi::GetInfo(Guarded(this, go), Guarded(this, [=, this](const auto& errors) {
                          // The scene change never runs here, so the callback is passed to the
                          // refusal instead.
                          RefuseTransition(callback);
                          OnShowErrorPopup(errors);
                        }));
}

}  // namespace Varek::Controller::Top
