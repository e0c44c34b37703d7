/*
 * Starts the top screen's music and buttons, and puts a server request before the way into the
 * guild battle scene.
 */
#include "game/controller/top/TopController.h"

#include "game/manager/bgm/BgmManager.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Controller::Top {

SCENE("Top", TopController);

void TopController::OnStart() {
  BgmManager::PlayCommon();
  scrollObj->SetActive(true);
  myPageButton->onClick.Add({this, &TopController::OnMyPageButtonClicked});
}

void TopController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) {
  // Holds copies of the arguments, because it may run after this call has returned. The response
  // it takes is ignored, so it serves both as the success handler and for a direct call.
  const auto go = [this, sceneName, mode, callback](const BriscEmptyRes&) {
    BaseController::OnTransitionSceneStart(sceneName, mode, callback);
  };
  if (sceneName != NameOf(SceneType::GvgBattleController)) return go({});
  // The scene changes once the request has succeeded. On errors the popup is shown and the player
  // stays here.
  AppMsgPackDataApi::Post<BriscEmptyRes>(
      "/api/gvg/get_info", std::nullopt, Guarded(this, go),
      Guarded(this, [this](const std::vector<BriscResError>& errors) { OnShowErrorPopup(errors); }));
}

}  // namespace Varek::Controller::Top
