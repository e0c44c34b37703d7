#include "game/controller/bookie/BookieScreen.h"

#include "game/event_handler/common/IEventMask.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Bookie {

Routine BookieScreen::Start() {
  // A link knows no model; the top fetches its own.
  if (!bookieModel && SceneName() != NameOf(SceneType::BookieTop))
    co_return DoNotAddQueueDataTransitionSceneStart(SceneType::BookieTop, {});
  IEventMask::Instance()->Show(MaskType::Transition);
  if (!co_await Fill()) co_return;
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

void BookieScreen::Tell(const std::string& text, Callback<> okAct) {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = text, .okAct = std::move(okAct)});
}

// Whose back button then doesn't lead here again.
void BookieScreen::GoToTop() {
  if (GetBackScene() == NameOf(SceneType::BookieTop)) return OnTransitionSceneBackStart();
  OnTransitionSceneStart(SceneType::BookieTop);
}

ApiErrors BookieScreen::LeaveAfterError() {
  return ShowErrors([this] { OnTransitionSceneBackStart(); });
}

}  // namespace Varek::Controller::Bookie
