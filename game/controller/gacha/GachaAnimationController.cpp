/*
 * Opens the gacha screen, chooses its first page and passes events on to the parts that sit on the
 * same object. Control runs from OnCreate, which adds most parts, through OnStart to Open, which
 * fetches the data, builds the hall and the pages, and ends in ShowFirstPage. The parts share
 * models, whose currentGachaSeriesModel also tells whether a page is open: null means none.
 * Alongside it, initialData holds the ids that SaveData writes to the history. The view of the
 * pages exists only from late in Open on, so code that can run earlier has to test it.
 */
#include "game/controller/gacha/GachaAnimationController.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "engine/ui/AppearsWhole.h"
#include "engine/ui/CanvasGroup.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/controller/common/ControllerFsm.h"
#include "game/controller/common/screen/ScreenActions.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/gacha/GachaApi.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::Controller::Gacha {

using Net::Http::Gacha::GachaApi;

// Used for the hall's first appearance and in FadeHall, so both take equally long.
static constexpr double hallFadeTime = 0.2;

SCENE("GachaAnimation", GachaAnimationController);

// Data of another type changes nothing, and initialData keeps its defaults.
void GachaAnimationController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) initialData = *given;
}

// Open relies on models and pages from its first steps, so they are added here. The film's part is
// added by Open itself.
void GachaAnimationController::OnCreate() {
  BaseController::OnCreate();
  models = GetObject().AddComponent<GachaSceneModels>();
  pages = GetObject().AddComponent<GachaPageMoves>();
  sidePages = GetObject().AddComponent<GachaSidePages>();
  draw = GetObject().AddComponent<GachaDraw>();
  presentation = GetObject().AddComponent<GachaPresentation>();
  drawEnd = GetObject().AddComponent<GachaDrawEnd>();
  recycling = GetObject().AddComponent<RecycleGachaDraw>();
  limitBreak = GetObject().AddComponent<LimitBreakGachaDraw>();
  ropeSwipeSurfaceManager->GetObject().SetActive(false);
  ropeSwipeSurfaceManager->InitValues(GachaDefine::RopeSurfaceMinSwipeDistance, GachaDefine::RopeSurfaceMinSwipeSpeed);
  GachaContext::Instance().InitContext();
}

// OnDisable takes back the same list of names, so the two have to stay a pair.
void GachaAnimationController::OnEnable() {
  BaseController::OnEnable();
  OnSetCommonPopup(gachaGeneralView->PopupNameList());
}
void GachaAnimationController::OnDisable() { OnUnsetCommonPopup(gachaGeneralView->PopupNameList()); }

void GachaAnimationController::OnStart() { StartTask(Open()); }

// Turns a task with an answer into a plain Routine, which can run beside another call. The answer
// goes into the caller's variable, so the caller has to wait for the task before that variable
// ends.
static Routine Store(RoutineOf<bool> task, bool& result) { result = co_await std::move(task); }

// When a call fails, the player is told and goes home.
Routine GachaAnimationController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // TransitionComplete sets it again, once the first page is ready.
  isAnimation = false;
  adMovie = GetObject().AddComponent<GachaAdMovie>();
  adMovie->onExtraDraw = Guarded(this, [this] {
    // Thanks may come late, when another page is open, which has prices of its own.
    if (!IsPageOpen() || !GachaLoopButtonView::IsAdLoop(models->currentGachaSeriesModel->UniqueGachaMstModel())) return;
    pages->InitPickup();
    gachaTransitionView->SetFirstPickup();  // nothing else brings it, as the page is open already
  });
  // Coming back from the film is treated like closing a popup: the pickups' timers start anew and
  // the buttons are brought up to date.
  adMovie->onResume = {this, &GachaAnimationController::GachaPickupPopupCancelButtonClickCallback};
  models->limitBreakGachaSelectedCardValue = Data::Gacha::LimitBreakGachaSelectedCardValue::GetValue();
  // While there is no page to stay on, a failed call leads home. This is taken back before
  // ShowFirstPage.
  models->afterError = Guarded(this, [this] { OnTransitionSceneStart(SceneType::Mypage); });
  models->InitMaster(false);

  bool hasJobs = false;
  const TaskHandle jobs = StartTask(Store(models->GetCharacterData(), hasJobs));
  const auto top = co_await GachaApi::GetGachaTopInfo({}, models->ShowErrors());
  // Both calls are under way at the same time. The jobs are waited for even when this one fails,
  // because their task still writes to hasJobs.
  co_await jobs;
  if (!top || !hasJobs) co_return;
  models->SetTop(*top);
  // Waited for before the pages are built, so that by then it is known whether a video was watched
  // today.
  co_await adMovie->Begin(*top, initialData.transitionFromAdMovie);

  gachaAnimationBackgroundView = GenerateStartBackground();
  // FadeHall looks for this component and leaves the hall to it until it has appeared.
  gachaAnimationBackgroundView->GetObject().AddComponent<AppearsWhole>()->FadeIn(hallFadeTime);
  const auto hasTickets = [](const auto& series) { return series->IsTicketGacha(); };
  // The items are fetched just for ticket series; without one, the call is saved and opening goes
  // on.
  if (std::ranges::any_of(models->gachaSeriesModelList, hasTickets) && !co_await models->GetItemData()) co_return;
  // The counts are set before the lists of banners are built, as a series may have to be hidden
  // when it has no ticket.
  for (const auto& series : models->gachaSeriesModelList)
    if (hasTickets(series)) series->SetTicketNum(models->itemDataModelList);
  if (!co_await models->TakeCardForRecycling(initialData.recycleCardDataModel)) co_return;
  GenerateGachaTransitionView(GachaDefine::GachaPageContentName);
  gachaTransitionView->GachaTopPageView()->Initialize(*models->gachaModel);
  pages->SetGachaTopBannerScrollView();
  // From here on, a failed GetNeededData is answered with the banners by the GoTo methods. Left in
  // place, this would send the player home as well.
  models->afterError = {};
  ShowFirstPage(*top);
}

// Can do without a gachaModel, and then takes the name for a day that is no anniversary. The
// camera's field of view is taken from the new hall, so it has to be set again for another one.
Ref<GachaAnimationBackgroundView> GachaAnimationController::GenerateStartBackground() {
  const bool isAnniversary = models->gachaModel && models->gachaModel->isThirdAnniversary;
  const char* name = GachaContext::GetStartBackgroundPrefabName(isAnniversary);
  const auto hall = Prefabs::Instantiate<GachaAnimationBackgroundView>(
      std::string(GachaDefine::GachaResourcesPath) + name, &gachaGeneralView->GachaAnimationBeforeResultParent());
  gachaGeneralView->SetCameraFieldOfView(hall->BackSpriteCamera());
  return hall;
}

// Builds the pages and ties them to the screen: they get the bar from gachaGeneralView, the two
// resets for what is saved, and the timers that let pages flick the pickups. It has to run before
// anything that uses gachaTransitionView without a test, such as the first page's set-up in Open.
void GachaAnimationController::GenerateGachaTransitionView(const std::string& prefabName) {
  const auto view = Prefabs::Instantiate<GachaTransitionView>(GachaDefine::GachaResourcesPath + prefabName);
  gachaTransitionView = view;
  view->GetObject().AddComponent<ControllerFsm>();
  gachaGeneralView->SetGachaTransitionView(view);
  view->SetGachaPageSubjectView(gachaGeneralView->GachaPageSubjectView());
  view->SetResetData({this, &GachaAnimationController::ResetAllSavedData});
  view->SetResetBeginnerData({this, &GachaAnimationController::ResetBeginnerSaveData});
  view->GachaMainPageView()->InitializeAllTimer([this] { pages->AutomaticGachaPickupViewFlick(); },
                                                [this] { pages->AutomaticStepupGachaPickupViewFlick(); });
  gachaGeneralView->GachaPageSubjectView()->Initialize();
}

// --- The first page

void GachaAnimationController::ShowFirstPage(const GetGachaTopRes& top) {
  // The cases run from the most particular to the most general: a page behind a reserved banner,
  // the list behind one, the page of a single series, and last the plain banners.
  const int reserved = initialData.reservedBannerMstId;
  const struct {
    int bannerMstId;
    GachaGroup list, page;
  } reservedBanners[] = {{top.beginnerGachaBannerMstId, GachaGroup::BeginnerTop, GachaGroup::BeginnerStepup},
                         {top.recycleGachaBannerMstId, GachaGroup::RecycleTop, GachaGroup::RecycleStepup}};
  // Both reserved banners are tried for a page before either is tried for a list. A saved page may
  // carry the reserved banner's id too, and would otherwise be taken for its list.
  for (const auto& each : reservedBanners)
    if (GachaContext::IsSkipPickupBeginnerBanner(initialData.bannerMstId, reserved, each.bannerMstId))
      return void(StartTask(GoToReservedPickup(each.page)));
  for (const auto& each : reservedBanners)
    if (GachaContext::IsSkipTopReservedBanner(reserved, each.bannerMstId))
      return void(StartTask(GoToReservedBannerList(each.list)));
  if (GachaContext::IsSkipTopBanner(initialData.gachaSeriesMstId)) return void(StartTask(GoToPickupDirectly()));
  TransitionComplete();
}

void GachaAnimationController::TransitionComplete() {
  isAnimation = true;
  StartTransitionInAnimation();
}

// What the player came for is over. That has been said, and the banners stand behind it.
void GachaAnimationController::ShowBannersInstead() {
  // Without this, the history would still name the page that can't be shown, and coming back would
  // try it again.
  ResetAllSavedData();
  TransitionComplete();
}

Routine GachaAnimationController::GoToReservedBannerList(GachaGroup gachaGroup) {
  if (!models->CheckIfReservedPeriodIsValid(gachaGroup)) co_return ShowBannersInstead();
  // A list has no single series, so the bar gets null for it.
  gachaGeneralView->GachaPageSubjectView()->SetGroupAndType(gachaGroup, nullptr);
  pages->InitStepup(gachaGroup);
  co_await Seconds(GachaDefine::IndirectBeginnerGachaBannerWaitingTime);
  GachaContext::Instance().SetGachaPickupTransitionMode(false);
  TransitionComplete();
}

Routine GachaAnimationController::GoToReservedPickup(GachaGroup gachaGroup) {
  // The series becomes the current one before the checks are done. Each way out below goes through
  // ShowBannersInstead, which clears it again.
  const auto series = models->SetCurrentGachaSeriesModel(initialData.gachaSeriesMstId);
  if (!series) Log::Warning(GachaDefine::InvalidSkipBannerWarningText);
  if (!series || !models->CheckIfReservedPeriodIsValid(gachaGroup)) co_return ShowBannersInstead();
  if (!co_await models->GetNeededData(series)) co_return ShowBannersInstead();
  gachaGeneralView->GachaPageSubjectView()->SetGroupAndType(gachaGroup, series);
  pages->InitStepup(gachaGroup);
  pages->ResetAllPickupTimer();
  GachaContext::Instance().SetGachaPickupTransitionMode(false);
  gachaTransitionView->SetReturnToStepupBanner();
  pages->PrepareStepupToPickupTransition();
  co_await Seconds(GachaDefine::IndirectBeginnerGachaPickupWaitingTime);
  TransitionComplete();
}

// Makes the same kind of checks as GoToReservedPickup, but for the series' own period, and without
// a list behind the page or a wait before it.
Routine GachaAnimationController::GoToPickupDirectly() {
  const auto series = models->SetCurrentGachaSeriesModel(initialData.gachaSeriesMstId);
  if (!series || !models->CheckIfGachaPeriodIsValid(series)) co_return ShowBannersInstead();
  if (!co_await models->GetNeededData(series)) co_return ShowBannersInstead();
  PreparePickup();
}

// Needs a current series, which GoToPickupDirectly has set and checked. Of the two kinds of group
// that can be opened directly, one gets an ordinary pickup and the other a step-up page.
void GachaAnimationController::PreparePickup() {
  const GachaGroup group = models->currentGachaSeriesModel->Group();
  if (!GachaContext::IsDirectGacha(group) && !GachaContext::IsDirectStepupGacha(group)) {
    Log::Warning(GachaDefine::InvalidDirectPickupTransitionWarningText);
    // Reloading clears the saved ids first; with them, the new screen would end up here again.
    return ReloadGachaPage();
  }
  // The pickup is shown without a banner having been touched, so the banners' content has to be
  // taken away here.
  gachaTransitionView->GachaTopPageView()->EnableContent(false);
  GachaContext::Instance().SetGachaPickupTransitionMode(true);
  if (GachaContext::IsDirectGacha(group))
    pages->InitPickup();
  else
    pages->PrepareStepupToPickupTransition();
  TransitionComplete();
}

// --- What is kept in the history

void GachaAnimationController::SaveData(int gachaSeriesMstId, int bannerMstId, int reservedBannerMstId) {
  // Fields not named here fall back to their defaults, so neither a card for recycling nor
  // transitionFromAdMovie lasts beyond the first save.
  initialData = {
      .gachaSeriesMstId = gachaSeriesMstId, .bannerMstId = bannerMstId, .reservedBannerMstId = reservedBannerMstId};
  // During a transition the last entry may belong to another scene already, and must not be
  // overwritten with this one's data. The test for empty comes first, as back() needs an entry.
  const bool isStillHere = !queueDatas().empty() && queueDatas().back().scene == SceneName();
  if (isStillHere) UpdateCurrentInitialData(initialData);
}
void GachaAnimationController::ResetAllSavedData() {
  models->currentGachaSeriesModel = nullptr;
  SaveData(0, 0, 0);
}
// From series 31, banner 4 and reserved banner 12, this leaves 0, 0 and 12, which still names the
// list but no page in it.
void GachaAnimationController::ResetBeginnerSaveData() {
  models->currentGachaSeriesModel = nullptr;
  SaveData(0, 0, initialData.reservedBannerMstId);
}
void GachaAnimationController::ReloadGachaPage() {
  ResetAllSavedData();
  OnTransitionSceneStart(SceneType::GachaAnimation);
}

// Works on the entry in the history and leaves the member initialData as it is. An entry of
// another type is left alone.
void GachaAnimationController::RemoveInitialDataToCurrentScene() {
  const BaseInitialData entry = GetCurrentSceneInitialData();
  const auto* saved = entry.As<InitialData>();
  if (!saved) return;
  InitialData data = *saved;
  data.RemoveInitialData();
  UpdateCurrentInitialData(data);
}

// --- Leaving

void GachaAnimationController::OnPressAndroidBackKey() {
  if (IEventMask::Instance()->BlocksBackKey()) return;
  // A hidden header is taken as the sign of a draw. The key can then still close a popup, but it
  // neither restarts the timers nor leaves the page.
  const bool isDrawShown = !HeaderCanvas::Instance()->GetObject().IsActive();
  if (CloseByBackKey(*this)) {
    // With another popup still open, the pickups stay stopped until that one closes too.
    if (!IsOpenPopup() && !isDrawShown) GachaPickupPopupCancelButtonClickCallback();
    return;
  }
  if (isDrawShown) return;
  // What lies on top is closed first: a bonus result, then the page, then the steps. Home is
  // reached when none of them is there.
  if (gachaGeneralView->IsStepupGachaBonusResultJobReleaseViewDisplay())
    return drawEnd->OnJobReleaseConfirmButtonClick();
  if (const auto bonus = gachaGeneralView->GachaStepupLapBonusResultEffectView();
      bonus && bonus->GetObject().IsActive()) {
    // A bonus that can't be closed yet still uses up the key, so that the page beneath it doesn't
    // react.
    if (bonus->CanBeClosed()) gachaGeneralView->CloseLapBonusPopup([this] { pages->ResetAllPickupTimer(); });
    return;
  }
  const auto bar = gachaGeneralView->GachaPageSubjectView();
  const auto toBanners = bar->GachaReturnButton();
  if (toBanners && toBanners->GetObject().IsActive()) return OnGachaPickupReturnButtonClick();
  const auto toSteps = bar->GachaStepupReturnButton();
  if (toSteps && toSteps->GetObject().IsActive())
    return OnGachaStepupReturnButtonClick(toSteps->ReturnToStepupBanner());
  OnTransitionSceneStart(SceneType::Mypage);
}

// The view is tested because a failed call in Open can send the player home before the pages
// exist.
void GachaAnimationController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  if (gachaTransitionView) gachaTransitionView->DisableRarityEffect();
  pages->FadeoutPickupSpine();
  BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
}

void GachaAnimationController::OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) {
  OnPressCardInternal(cardMstId, cardDataId, std::move(view), true, true, true);
}

// The entry is changed before the transition starts, while it is still the current one.
void GachaAnimationController::OnGachaShopOkButtonClick() {
  RemoveInitialDataToCurrentScene();
  OnTransitionSceneStart(SceneType::ItemShopCrystal);
}
void GachaAnimationController::OnGachaMedalTradeButtonClick() {
  RemoveInitialDataToCurrentScene();
  OnTransitionSceneStart(SceneType::MedalTradeTop);
}

// --- The parts

void GachaAnimationController::OnEnterState(Animator&, const AnimatorStateInfo& state, int) {
  // The hall comes first, because the next line returns for the pages' own transitions. The draw's
  // parts never hear of entering those, though OnExitState passes every state on.
  FadeHall(state);
  if (GachaTransitionView::IsTransitionState(state)) return pages->OnEnterTransitionState();
  presentation->OnEnterState(state);
  recycling->OnEnterState(state);
}
// It goes with the pages, and comes back with them from a detail screen.
void GachaAnimationController::FadeHall(const AnimatorStateInfo& state) {
  const bool comes = state.IsName("TransitionIn"), goes = state.IsName("TransitionOut");
  const auto& hall = gachaAnimationBackgroundView;
  if (!hall || !(comes || goes)) return;
  const auto whole = hall->GetComponent<AppearsWhole>();
  // On the first way in, AppearsWhole is still at work, and a second fade would interfere with it.
  if (comes && whole && !whole->HasAppeared()) return;
  // From now on the tween alone sets the hall's alpha.
  if (whole) whole->SetEnabled(false);
  const auto group = hall->GetObject().NeedComponent<CanvasGroup>();
  // A page can go while the hall is still coming; two tweens would then pull the same group
  // towards 1 and 0.
  Tween::Kill(group);
  Tween::Fade(group, comes ? 1 : 0, hallFadeTime);
}
void GachaAnimationController::OnExitState(Animator&, const AnimatorStateInfo& state, int) {
  presentation->OnExitState(state);
  recycling->OnExitState(state);
}

GachaAnimationController::Shown GachaAnimationController::WhatIsShown() const {
  return {models->currentGachaSeriesModel, models->gachaModel, models->gachaMstContainer, models->characterModelList,
          models->itemDataModelList};
}
bool GachaAnimationController::CheckIfGachaPeriodIsValid() {
  return models->CheckIfGachaPeriodIsValid(models->currentGachaSeriesModel);
}
void GachaAnimationController::StopAllPickupTimer() { pages->StopAllPickupTimer(); }
void GachaAnimationController::GachaPickupPopupCancelButtonClickCallback() {
  const auto& series = models->currentGachaSeriesModel;
  // Closing a popup after the page has gone must not start its timers again.
  if (!series) return;
  pages->ResetAllPickupTimer();
  gachaTransitionView->GachaMainPageView()->SetLimitedGachaButtonViewUIAfterTransition(series);
}
// Popups call this as they come up. The pickups go on when they close.
void GachaAnimationController::ReturnToPickup() {
  gachaTransitionView->ReturnToPickup();
  StopAllPickupTimer();
}

void GachaAnimationController::HideForBonusDetail() {
  if (gachaAnimationBackgroundView) gachaAnimationBackgroundView->SetBackSpriteCamera(false);
  gachaTransitionView->SetBlackFadeImageEnable(false);
}
// Undoes HideForBonusDetail and has the pickup loaded again. It needs an open page, since the
// current series is read at the end.
void GachaAnimationController::ReturnFromBonusDetail() {
  gachaTransitionView->ReturnToPickupAfterAdditiveTransition();
  GachaPickupPopupCancelButtonClickCallback();
  if (gachaAnimationBackgroundView) gachaAnimationBackgroundView->SetBackSpriteCamera(true);
  gachaTransitionView->ReloadCurrentGachaPickupView(models->currentGachaSeriesModel->IsStepupGacha(),
                                                    models->gachaModel, models->gachaMstContainer);
}

void GachaAnimationController::OnGachaRatePopupCancelButtonClick(Ref<View::Gacha::GachaRateDetailPopupView> popupView) {
  sidePages->OnGachaRatePopupCancelButtonClick(popupView);
}
void GachaAnimationController::OnGachaDetailButtonClick(Ref<GachaMainView> page) {
  sidePages->OnGachaDetailButtonClick(page->CurrentPickupType(), page->CurrentCardMstId(), page->CurrentJobMstId());
}

}  // namespace Varek::Controller::Gacha
