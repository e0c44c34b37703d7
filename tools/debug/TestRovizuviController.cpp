/*
 * Plays the page's way in and then brings up the shared scene "Common" with its back, header and
 * footer, as the derived scene asks for them.
 */
#include "tools/debug/TestRovizuviController.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Animator.h"
#include "framework/http/util/ServerTime.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/common_canvas/FooterCanvas.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::Controller::Common {

using namespace View::CommonCanvas;

void TestRovizuviController::OnCreate() {
  if (const auto animator = pageParts->GetComponent<Animator>(); animator && !isWaitTransition)
    animator->SetBool("TransitionIn", true);
  StartTask(LoadCommonScene());
}

Routine TestRovizuviController::LoadCommonScene() {
  constexpr const char* common = "Common";
  co_await NextFrame();
  // A scene that is already loaded is kept, so a move between test scenes doesn't load it twice.
  if (!SceneManager::Get(common)) co_await SceneManager::Load(common);
  BackCanvas::Instance()->Init(backType);
  HeaderCanvas::Instance()->SetActive(IsViewHeader());
  FooterCanvas::Instance()->SetActive(IsViewFooter());
  IEventMask::Instance()->HideAll();  // of the move that has led here
  IEventMask::Instance()->HideLoadingCircle();
  // No server is asked for the time here, so the device's clock is used.
  ServerTime::SetNow(DateTime::Now());
}

}  // namespace Varek::Controller::Common
