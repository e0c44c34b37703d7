/*
 * Turns what the game asks for into masks, hints, a loading circle and a gauge on one canvas that
 * outlives scenes. Showing and hiding masks goes through wishes, and Refresh then sets the objects
 * from it, so a change to wishes has to be followed by Refresh. The circle also depends on whether
 * the gauge is up, which is why showing or hiding the gauge refreshes too. Texts and gauge values
 * bypass wishes and go straight to their views.
 */
#include "game/view/common_canvas/mask/EventMaskCanvas.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Input.h"
#include "game/config/SceneKinds.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/common_canvas/mask/ApplicationPauseMaskView.h"
#include "game/view/common_canvas/mask/GaugePartsView.h"
#include "game/view/common_canvas/mask/LoadingCircle.h"
#include "game/view/common_canvas/mask/TipsScreen.h"

namespace Varek::View::CommonCanvas {

namespace {

constexpr double timeToDisplayAPIMaskLoadingParts = 0.5;  // most calls are answered sooner

}  // namespace

PREFAB("Prefab/Varek/Common/EventMaskCanvas", EventMaskCanvas);

// The cast is kept and repeated only while the Ref is empty. The Ref is never deleted, so it can
// still be used while other statics are destroyed at exit.
Ref<EventMaskCanvas> EventMaskCanvas::Instance() {
  static auto& instance = *new Ref<EventMaskCanvas>;
  if (!instance) instance = dynamic_cast<EventMaskCanvas*>(IEventMask::Instance().Get());
  return instance;
}

void EventMaskCanvas::OnCreate() {
  BaseCanvas::OnCreate();
  GetObject().KeepAcrossScenes();
  GetComponent<Canvas>()->SetLayer(Layer::TransitionUI);  // in front of popups
  Input::OnEvent().Add(Guarded(this, [this](const InputEvent& event) {
    if (const auto* pause = std::get_if<PauseEvent>(&event)) OnPause(pause->paused);
  }));
  applicationPauseMask->GetObject().SetActive(false);
  SetActiveLoadingText(false);
  HideAll();
}

void EventMaskCanvas::Init(std::vector<TipsMstModel> tips) { tipsMaskImage->Init(std::move(tips)); }

// --- Masks

void EventMaskCanvas::Show(MaskType type, TipsType tipsType) {
  // An Api mask that isn't forced blocks touches at once but brings no circle yet; ShowApiCircle
  // adds that later.
  wishes.Ask(type, isForceLoading);
  // A second call during the wait doesn't restart it: the circle comes half a second after the
  // first.
  if (type == MaskType::Api && !apiCircle.IsRunning()) apiCircle = StartTask(ShowApiCircle());
  Refresh();
  if (type == MaskType::Tips) tipsMaskImage->SetTips(tipsType);
}

void EventMaskCanvas::Show(MaskType type, bool isForced, TipsType tipsType) {
  // A transition brings its circle anyway, so it needn't set the flag, which would also force the
  // types shown after it.
  if (isForced && type != MaskType::Transition) isForceLoading = true;
  Show(type, tipsType);
}

Routine EventMaskCanvas::ShowApiCircle() {
  co_await UnscaledSeconds(timeToDisplayAPIMaskLoadingParts);
  wishes.AskForCircle(MaskType::Api);
  Refresh();
}

void EventMaskCanvas::Hide(MaskType type) {
  // Hiding whatever type ends the forcing, not just the type that was forced.
  isForceLoading = false;
  // Otherwise a call answered after 0.2 seconds would still get its circle 0.3 seconds later, with
  // its mask already gone.
  if (type == MaskType::Api) apiCircle.Stop();
  wishes.Withdraw(type);
  Refresh();
}

// A screen that comes up takes all masks away. The circle stays until the screen has shown its own, but never over a
// popup, which may wait for the player for long.
void EventMaskCanvas::HideAllMasks() {
  isForceLoading = false;
  apiCircle.Stop();
  wishes.WithdrawAll(!CurrentScreen::IsOpenPopup());
  Refresh();
}

void EventMaskCanvas::HideAll() {
  // The gauge goes off before HideAllMasks, whose Refresh looks at it to decide on the circle.
  HideProcess();
  gaugeParts->SetActive(false);
  HideAllMasks();
}

// Masks stay, so touches remain blocked without a circle.
void EventMaskCanvas::HideLoadingCircle() {
  wishes.HideCircle();
  Refresh();
}

void EventMaskCanvas::Refresh() {
  loadingMaskImageObj->GetObject().SetActive(wishes.IsMask());
  tipsMaskImage->GetObject().SetActive(wishes.IsMask(MaskType::Tips));
  loadingMaskImageObj->SetColor(wishes.MaskColor(isSetColor));
  loadingCircleObj->GetObject().SetActive(wishes.IsCircleShown() && !gaugeParts->IsActive());
}

// Asks the object rather than wishes, because a gauge keeps the circle off. During a download with
// a gauge and no hints this is false, though a mask still blocks the back key.
bool EventMaskCanvas::IsLoading() const {
  return (loadingCircleObj->GetObject().IsActiveSelf() && !wishes.IsCircleOfPage()) || wishes.IsMask(MaskType::Tips);
}

void EventMaskCanvas::SetColor(bool isColor) {
  isSetColor = isColor;
  Refresh();
}

void EventMaskCanvas::OnPause(bool isPaused) {
  const std::string screen = CurrentScreen::SceneName();
  // Switched on at the return, which starts the mask's timer, and off at the pause, so that the
  // next return starts it afresh.
  if (!screen.empty() && !SceneKinds::IsCoreScene(screen)) applicationPauseMask->GetObject().SetActive(!isPaused);
}

// --- Words and gauge

void EventMaskCanvas::SetProcess(const std::string& title) {
  initialProcessText->SetText(title);
  initialProcessText->GetObject().SetActive(!title.empty());
}
void EventMaskCanvas::HideProcess() { SetProcess(""); }

void EventMaskCanvas::SetActiveLoadingText(bool isActive) { loadingNormalText->GetObject().SetActive(isActive); }

void EventMaskCanvas::ShowGauge() {
  gaugeParts->SetActive(true);
  Refresh();
}
void EventMaskCanvas::ShowGauge(LoadingImageType type) {
  ShowGauge();
  SetLoadingImage(type);
}
void EventMaskCanvas::HideGauge() {
  gaugeParts->SetActive(false);
  Refresh();
}

// ProgressGauge counts towards this maximum: after InitializeGauge(4), one step shows 25%.
void EventMaskCanvas::InitializeGauge(int64_t maxVal) {
  maxGaugeValue = maxVal;
  SetGauge(0);
}
void EventMaskCanvas::ProgressGauge() { SetGauge(nowGaugeValue + 1); }

void EventMaskCanvas::SetGauge(int64_t val) {
  nowGaugeValue = val;
  SetGauge(val, maxGaugeValue);
}

// Leaves nowGaugeValue and maxGaugeValue alone, so a later ProgressGauge goes on from the value
// set before. Behind the percentage comes the text of TotalLoading, as in 40%(2/5), or
// downloadNumText for resources.
void EventMaskCanvas::SetGauge(int64_t val, int64_t maxVal, bool isResourcesDownload,
                               const std::string& downloadNumText) {
  gaugeParts->SetGauge({val, maxVal, isResourcesDownload ? " " + downloadNumText : loadCheck});
}

void EventMaskCanvas::SetLoadingBytelText(int64_t val) { gaugeParts->SetLoadingBytelText(val); }
void EventMaskCanvas::SetLoadingImage(LoadingImageType type) { gaugeParts->SetLoadingImage(type); }
void EventMaskCanvas::SetLoadingText(const std::string& text) { gaugeParts->SetLoadingText(text); }

// Below zero resets the number and empties the text, zero starts at 1, and more adds one, however
// large count is. With a total of 3, TotalLoading(0) gives (1/3) and TotalLoading(5) then (2/3).
// The total must be set before, and the text appears with the next SetGauge.
int EventMaskCanvas::TotalLoading(int count) {
  nowLoadNum = count < 0 ? 0 : count == 0 ? 1 : nowLoadNum + 1;
  loadCheck = count < 0 ? "" : fmt::format("({}/{})", nowLoadNum, totalLoadNum);
  return nowLoadNum;
}

void EventMaskCanvas::SetGaugeLoadingNumTextColor(const Color& color) { gaugeParts->SetLoadingNumTextColor(color); }
void EventMaskCanvas::SetLoadingTextColor(const Color& color) { gaugeParts->SetLoadingTextColor(color); }
void EventMaskCanvas::SetLoadingTextColor(const std::string& htmlColor) {
  if (const auto color = Color::FromHtml(htmlColor)) SetLoadingTextColor(*color);
}

}  // namespace Varek::View::CommonCanvas
