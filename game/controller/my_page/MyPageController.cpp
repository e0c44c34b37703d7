/*
 * Takes the home screen from its creation to the moment it moves in, and handles leaving and
 * coming back. OnCreate locks the page and lays a shield over it, OnStart raises the transition
 * mask and runs the load, and MoveIn lifts the shield and starts the animation. The flags
 * hasMovedIn and isLeaving tell OnEnable how to resume, and isLeaving also holds back steps that
 * wait in UntilUndisturbed.
 */
#include "game/controller/my_page/MyPageController.h"

#include "engine/core/Log.h"
#include "engine/ui/Canvas.h"
#include "game/config/LoadedConfig.h"
#include "game/data/gvg/GvgConfigValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/model/extra_mission/ExtraMissionModel.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/common_canvas/FooterCanvas.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::Controller::MyPage {

SCENE("Mypage", MyPageController);
SCENE("Mypage", HomeArrival);

namespace {

// While one home screen replaces another there are two of each.
template <class T>
T& InSceneOf(const Component& part) {
  Ref<T> found;
  // Only the roots of the part's own scene are searched, and the first match wins. One of them
  // must carry a T, because the result is dereferenced.
  for (const auto* root : part.GetObject().GetScene()->Roots())
    if (!found) found = root->GetComponent<T>();
  return *found;
}

}  // namespace

MyPageController& HomeStep::Home() const { return InSceneOf<MyPageController>(*this); }

ApiErrors HomeStep::ShowErrors(Callback<> okAction) {
  return Guarded(this, [this, okAction](const auto& errors) { Home().OnShowErrorPopup(errors, okAction); });
}

std::string HomeStep::AnnouncementUrl(int announceMstId) {
  return fmt::format("/web/announce/body?announceMstId={}&isHideBackButton=1", announceMstId);
}

HomeArrival& MyPageController::Arrival() const { return InSceneOf<HomeArrival>(*this); }

void MyPageController::Reload(MyPageTutorialType myPageTutorialType) {
  Instance()->OnTransitionSceneStart(defaultScene, InitialData{myPageTutorialType});
}

// --- Coming and going

// Background and shield are there while the page still waits out of sight.
void MyPageController::OnCreate() {
  BaseController::OnCreate();
  backCanvas->SetParent(sceneCanvasRoot.Get(), false);
  arrivalShield->GetObject().SetParent(sceneCanvasRoot.Get(), false);
  // Both cover the footer, whose layer they share.
  extraMissionContentParts->GetComponent<Canvas>()->SetOrder(1);
  // Above the extra missions with their order of 1, so the shield covers these too.
  arrivalShield->GetComponent<Canvas>()->SetOrder(2);
  // The page takes no touches until MoveIn turns them on again.
  myPageFadeView->GetObject().NeedComponent<CanvasGroup>()->SetBlocksTouches(false);
}

void MyPageController::Initialize(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // With data of another type the tutorial type keeps its default.
  if (!initial) return;
  myPageTutorialType = initial->myPageTutorialType;
  Log::Debug("myPageTutorialType {}", static_cast<int>(myPageTutorialType));
}

void MyPageController::OnStart() {
  // Only the newest entry of the history stays: of four, the first three go. An empty history has
  // to be skipped, since end() - 1 would be invalid there.
  if (auto& history = queueDatas(); !history.empty()) history.erase(history.begin(), history.end() - 1);
  if (const auto common = BackCanvas::Instance()) common->HideLastSceneRemainingBackground();
  IEventMask::Instance()->Show(MaskType::Transition);
  BgmManager::PlayCommon();
  backgrounds->MakeOwn();
  ExtraMissionModel::ResetExtraMissionTriggerType();
  StartTask(load->Run());
}

void MyPageController::OnEnable() {
  const bool isBack = isAliveScene;
  isLeaving = false;
  BaseController::OnEnable();
  // On the first start OnStart does the work, so the rest is for a return to a living scene.
  if (!isBack) return;
  backgrounds->HideCommonBackground();
  // A page that was left before MoveIn has no finished arrival to come back to and goes to
  // SetPageShown(false) instead.
  if (hasMovedIn) return ShowFooterBadges();
  SetPageShown(false);
}

void MyPageController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  // Set before the base class begins the move, so that a step waiting in UntilUndisturbed doesn't
  // go on during it.
  isLeaving = true;
  load->KeepGreetings();
  BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
}

void MyPageController::OnDisable() {
  if (const auto common = BackCanvas::Instance()) common->Init(ViewBackType());
  isShowAnnounce = true;
}

void MyPageController::OnHidePopupImmediate(Ref<View::Common::PopupView> popupView) {
  isShowAnnounce = true;
  BaseController::OnHidePopupImmediate(std::move(popupView));
}

void MyPageController::HeaderCanvasAction() {
  // One flag for all instances, used up by the first call even when the config then says no.
  static bool isHeaderCanvasFirstTime = true;
  if (std::exchange(isHeaderCanvasFirstTime, false) &&
      LoadedConfig::Get<Data::Gvg::GvgConfigValue>().useCurrentSchedule)
    HeaderCanvas::Instance()->SetCurrentGvgSchedule({});
}

// --- The arrival

bool MyPageController::IsUndisturbed() const {
  return !isLeaving && GetObject().IsActive() && !IsOpenPopup() &&
         !IEventMask::Instance()->CheckIsMask(MaskType::Popup);
}

// A move that a popup's button has asked for begins only with the next frame.
Routine MyPageController::UntilUndisturbed() {
  // The state is checked again after the two frames, and the wait starts over if a move or another
  // popup has begun by then. A screen that is undisturbed at the call costs no frame.
  while (!IsUndisturbed()) {
    co_await Until([this] { return IsUndisturbed(); });
    co_await NextFrame();
    co_await NextFrame();
  }
}

Routine MyPageController::LetPlayerWatch(std::function<bool()> isOver) {
  IEventMask::Instance()->HideAll();
  IEventMask::Instance()->HideLoadingCircle();
  co_await Until(std::move(isOver));
}

void MyPageController::MoveIn() {
  hasMovedIn = true;
  ShowFooterBadges();
  arrivalShield->GetObject().SetActive(false);
  myPageFadeView->GetObject().NeedComponent<CanvasGroup>()->SetBlocksTouches(true);
  // LetPlayerWatch may have hidden all masks during the arrival, so this one is raised again for
  // the animation.
  IEventMask::Instance()->Show(MaskType::Transition);
  StartTransitionInAnimation();
}

// Needs the loaded data model, which is why OnEnable calls it only after the page has moved in. It
// switches badges on but never off.
void MyPageController::ShowFooterBadges() const {
  const auto footer = FooterCanvas::Instance();
  if (myPageDataModel->gachaConduction) footer->ActivateGachaConduction(true);
  if (myPageDataModel->freeBaseGachaConduction) footer->ActivateGachaBadgeImage(true);
}

}  // namespace Varek::Controller::MyPage
