#include "game/controller/tutorial/MiniTutorialControllerExtension.h"

#include "engine/core/Log.h"
#include "game/controller/common/BaseController.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/tutorial/MiniTutorialApi.h"

namespace Varek::ControllerExtension::Tutorial {

static void TellAndGoHome(const std::vector<BriscResError>& errors) {
  BaseController::Instance()->OnShowErrorPopup(
      errors, [] { BaseController::Instance()->OnTransitionSceneStart(SceneType::Mypage); });
}

bool MiniTutorialControllerExtension::hasFinishMiniTutorial(MiniTutorialType type) {
  return UserMiniTutorialDataModelRepository::GetMiniTutorialModel().IsMiniTutorialFinishedByType(type);
}

void MiniTutorialControllerExtension::FinishMiniTutorialByType(MiniTutorialType type, Callback<> onFinish) {
  const auto tell = [onFinish](const auto&) {
    if (onFinish) onFinish();
  };
  MiniTutorialApi::FinishMiniTutorial(type, tell, TellAndGoHome);
}

std::optional<MiniTutorialInitData> MiniTutorialControllerExtension::SetupMiniTutorial(MiniTutorialType type) {
  PENDING("finds a mini tutorial due (MiniTutorialPopupParts)");
  return std::nullopt;
}

std::optional<MiniTutorialInitData> MiniTutorialControllerExtension::SetupMiniTutorialWithOutUserMiniTutorialData(
    MiniTutorialType type) {
  PENDING("finds a mini tutorial due on this device (MiniTutorialPopupParts)");
  return std::nullopt;
}

void MiniTutorialControllerExtension::SetupMiniTutorialWithoutConversation(MiniTutorialType type, Callback<> callback) {
  if (!hasFinishMiniTutorial(type)) FinishMiniTutorialByType(type, std::move(callback));
}

}  // namespace Varek::ControllerExtension::Tutorial
