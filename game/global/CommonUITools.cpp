#include "game/global/CommonUITools.h"

#include "framework/http/BriscAPIErrorQueue.h"
#include "game/controller/common/BaseController.h"
#include "game/view/common/GeneralPopupView.h"
#include "game/view/common_canvas/EventMaskCanvas.h"

namespace Quarn {

using Varek::BaseController;
using Varek::EventMaskCanvas;
using Varek::GeneralPopupView;

namespace {

// None before the first screen is there: then nobody can be told.
Ref<BaseController> ScreenWithoutMasks() {
  EventMaskCanvas::Instance()->HideAll();
  return BaseController::Instance();
}

}  // namespace

void CommonUITools::ShowPopup(const std::string& message, bool restart) {
  const auto screen = ScreenWithoutMasks();
  if (!screen) return;
  const Callback<> action = restart ? Callback<>(GoToTitle) : Callback<>();
  screen->OnShowPopup(BaseController::CommonOKPopupName,
                      GeneralPopupView::InitData{.description = message, .okAct = action, .isAndroidBackEnable = true});
  if (restart) screen->AddAndroidBackKeyActionToLastPopup(action);
}

void CommonUITools::ShowPopup(const std::string& pagePopupName, const Varek::BaseInitialData& data) {
  if (const auto screen = ScreenWithoutMasks()) screen->OnShowPopup(pagePopupName, data);
}

void CommonUITools::ShowErrorPopup(const std::vector<BriscResError>& errors) {
  if (const auto screen = ScreenWithoutMasks()) screen->OnShowErrorPopup(errors);
}

void CommonUITools::GoToTitle() {
  BriscAPIErrorQueue::Instance().Abandon();
  if (const auto screen = BaseController::Instance())
    screen->OnTransitionSceneStart(Varek::SceneType::Login, LoadMode::Replace);
}

}  // namespace Quarn
