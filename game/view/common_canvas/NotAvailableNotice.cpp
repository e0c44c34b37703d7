/*
 * Shows a short notice by switching its object off and on, which makes OnEnable start Appear; that
 * fades it in, waits and fades it out, about 2.3 seconds in all.
 */
#include "game/view/common_canvas/NotAvailableNotice.h"

#include "engine/motion/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "game/global/LocalizationManager.h"
#include "game/view/common_canvas/SystemCanvas.h"

namespace Varek::View::CommonCanvas {

namespace {
constexpr int notAvailableText = 930800;
constexpr double secondsToAppear = 0.12, secondsToRead = 1.8, secondsToFade = 0.4;
}  // namespace

void NotAvailableNotice::Show() {
  const auto canvas = SystemCanvas::Instance();
  // Without a system canvas the tap gets no answer.
  if (!canvas) return;
  SceneObject& notice = canvas->notAvailableNotice->GetObject();
  notice.SetActive(false);  // a second tap begins it anew
  notice.SetActive(true);
}

Routine NotAvailableNotice::Appear() {
  noticeText->SetText(LocalizationManager::LocalizeBoot(notAvailableText).value_or(""));
  const auto group = GetObject().NeedComponent<Engine::CanvasGroup>();
  // A fade left from an earlier tap would go on changing the alpha that is set next.
  Tween::Kill(group);
  group->SetAlpha(0);
  co_await Tween::Fade(group, 1, secondsToAppear).SetUnscaled();
  co_await Tween::Fade(group, 0, secondsToFade).SetDelay(secondsToRead).SetUnscaled();
  GetObject().SetActive(false);
}

}  // namespace Varek::View::CommonCanvas
