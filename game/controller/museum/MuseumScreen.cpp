/*
 * Opens a museum screen: the mask goes up, the derived class loads, and then follow the music, the
 * transition and OnAppeared, which can rely on a Load that succeeded.
 */
#include "game/controller/museum/MuseumScreen.h"

#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/view/common_canvas/BackCanvas.h"

namespace Varek::Controller::Museum {

// Those two screens build their own background over the common one.
void MuseumScreen::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  if (sceneName == NameOf(SceneType::QuestMenu) || sceneName == NameOf(SceneType::GachaAnimation))
    BackCanvas::Instance()->Init(BackType::Default);
  BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
}

Routine MuseumScreen::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // A Load that fails through ShowErrorsAndLeave has the mask lifted there, ahead of the popup, as
  // the steps below are skipped.
  if (!co_await Load()) co_return;
  BgmManager::LoadMuseum();
  BgmManager::PlayMuseum();
  co_await EndOfFrame();
  StartTransitionInAnimation();
  OnAppeared();
}

ApiErrors MuseumScreen::ShowErrorsAndLeave() {
  return Guarded(this, [this](const std::vector<BriscResError>& errors) {
    IEventMask::Instance()->Hide(MaskType::Transition);
    OnShowErrorPopup(errors, [this] { OnTransitionSceneBackStart(); });
  });
}

}  // namespace Varek::Controller::Museum
