/*
 * Runs the common course of a growth screen and leaves the differing steps to virtual methods.
 * Open prepares the page, and Grow starts GrowOnce, which sends, presents and restarts. The task
 * handle growth keeps a second run from starting beside the first, and the flag isSkipped links
 * touches and the back key to the waits.
 */
#include "game/controller/common/GrowthScreen.h"

#include "engine/ui/Canvas.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Common {

void GrowthScreen::OnPressAndroidBackKey() {
  if (IsGrowing() && !IsOpenPopup())
    Skip();
  else
    BaseController::OnPressAndroidBackKey();
}

Routine GrowthScreen::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // A failed load passes over the base and the preview but still reaches the move-in; a missing
  // base leaves without it.
  if (co_await Load()) {
    if (!FindBase()) co_return ChooseBase();
    co_await Preview();
  }
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

void GrowthScreen::Grow() {
  if (!IsGrowing()) growth = StartTask(GrowOnce());
}

// Whatever goes wrong on the way, the page is given back; once the growth is paid, with the card as it has become.
Routine GrowthScreen::GrowOnce() {
  // Declared outside the try block, so that the handler can tell whether the growth was already
  // paid.
  bool isDone = false;
  try {
    ForgetSkip();
    ShowGrowing(true);
    const Outcome outcome = co_await Send();
    isDone = outcome.kind == Outcome::Done;
    if (isDone) {
      co_await Present();
      co_return OnPresented();
    }
    ShowGrowing(false);
    if (outcome.kind == Outcome::Refused) Tell(outcome.reason);
  } catch (...) {
    if (isDone)
      Restart();
    else
      ShowGrowing(false);
    throw;
  }
}

Routine GrowthScreen::UntilSkipped(std::function<bool()> orWhen) {
  co_await Until([this, orWhen = std::move(orWhen)] { return isSkipped || (orWhen && orWhen()); });
  // Cleared also when orWhen has ended the wait.
  ForgetSkip();
}

Routine GrowthScreen::ShowMeanwhile(TaskHandle presentation) {
  IEventMask::Instance()->Hide(MaskType::Api);
  // The skip isn't forgotten here, so it also ends the next UntilSkipped unless ForgetSkip comes
  // between.
  co_await Until([&] { return isSkipped || !presentation.IsRunning() || !AppMsgPackDataApi::IsBusy(); });
  if (AppMsgPackDataApi::IsBusy()) IEventMask::Instance()->Show(MaskType::Api);
}

void GrowthScreen::CoverFooter(std::initializer_list<Ref<SceneObject>> effects) {
  // Three effects get the orders 1, 2 and 3.
  for (int order = 1; const auto& effect : effects) effect->NeedComponent<Canvas>()->SetOrder(order++);
}

void GrowthScreen::Restart() {
  UpdateCurrentInitialData({});
  if (const auto scene = ValueOf<SceneType>(SceneName())) DoNotAddQueueDataTransitionSceneStart(*scene, {});
}

void GrowthScreen::Tell(const std::string& text, Callback<> okAct) {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = text, .okAct = std::move(okAct)});
}

ApiErrors GrowthScreen::ShowErrorsAndLeave() {
  return ShowErrors([this] { OnTransitionSceneStart(Menu()); });
}

}  // namespace Varek::Controller::Common
