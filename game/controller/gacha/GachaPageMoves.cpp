/*
 * Takes the player from a tapped banner to a pickup page or to a further list of banners, and back
 * again. A tap is checked against the banner's period and raises the scene mask. It then either
 * starts the scene anew, when the day has changed, or fetches data and goes on by the banner's
 * group. The chosen series is kept in the scene's models, where the page methods read it, so it
 * must be set before they run. Swipes are sorted by the mode in GachaContext, which the steps
 * before them have set.
 */
#include "game/controller/gacha/GachaPageMoves.h"

#include <algorithm>

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/controller/gacha/GachaAnimationController.h"
#include "game/controller/gacha/GachaBannerLists.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/data/gacha/GachaStoredValues.h"
#include "game/event_handler/common/IEventMask.h"

namespace Varek::Controller::Gacha {

using Data::Gacha::GachaDetailValue;

namespace {

// Stays silent when the config has no sound for this type.
void PlayEnd() {
  const auto config = DefaultContainer::Resolve<ICommonSeConfig>();
  if (const auto sound = config->GetSoundPlayData(CommonSeType::SeGachaEnd)) SoundManager::Instance()->Play(*sound);
}
GachaContext& Context() { return GachaContext::Instance(); }

// What was used up for the day can be drawn again, and only the server knows the rest.
bool IsNewDay(const GachaSceneModels& models) {
  // The time is read once, so the series are compared with the same moment. One series whose next
  // day has begun is enough; an empty list gives false.
  return std::ranges::any_of(models.gachaSeriesModelList, [now = ServerTime::Now()](const auto& series) {
    return series->UniqueGachaDataModel()->NextCanDrawDayEarliestTime() <= now;
  });
}

// The door of a ticket that the player has won here, after the banners were made.
bool LacksADoor(const GachaSceneModels& models) {
  // A held record counts only with a number above 0. With a hidden series paid by item 7, a record
  // of item 7 with num 1 gives true, one with num 0 doesn't.
  return std::ranges::any_of(models.gachaSeriesModelList, [&](const auto& series) {
    return series->MustHideWhenNoTicket() && std::ranges::any_of(models.itemDataModelList, [&](const auto& held) {
             return held->itemMstId == series->UniqueGachaMstModel()->payItemId && held->num > 0;
           });
  });
}

// The first banners can't be shown again as they were.
bool AreBannersOld(const GachaSceneModels& models) { return IsNewDay(models) || LacksADoor(models); }

}  // namespace

// These three shortcuts dereference without a check. They need the controller on the same object,
// and its models and transition view already set.
GachaAnimationController& GachaPageMoves::Screen() const { return *GetComponent<GachaAnimationController>(); }
GachaSceneModels& GachaPageMoves::Models() const { return *Screen().models; }
GachaTransitionView& GachaPageMoves::Pages() const { return *Screen().gachaTransitionView; }

// --- Banners

void GachaPageMoves::SetGachaTopBannerScrollView() {
  // The banners are loaded before the list is initialised. The group None asks for no particular
  // list, unlike InitStepup, which names one.
  const auto topPage = Pages().GachaTopPageView();
  GachaBannerLists(Models(), *topPage).LoadAllBanners(GachaGroup::None);
  topPage->GachaTopBannerScrollView()->InitTopBannerList();
}

// The group is that of the tapped banner, and the associated group tells which banners stand
// behind it. The old ones are destroyed first, or those of a list opened earlier would stay beside
// the new ones.
void GachaPageMoves::InitStepup(GachaGroup gachaGroup) {
  const auto topPage = Pages().GachaTopPageView();
  topPage->GachaStepupBannerScrollView()->DestroyAll();
  GachaBannerLists(Models(), *topPage).LoadAllBanners(GachaContext::GetAssociatedGachaGroup(gachaGroup));
  Screen().gachaGeneralView->InitStepup();
}

// Beginner and recycle banners are judged by the reserved period of their group, direct ones by
// the period of their own series. Other banners have no period to fail and pass.
bool GachaPageMoves::IsBannerPeriodValid(const GachaBannerView& view) {
  const GachaGroup group = view.GachaGroup();
  if (GachaContext::IsBeginnerBanner(group) || GachaContext::IsRecycleBanner(group))
    return Models().CheckIfReservedPeriodIsValid(group);
  return !GachaContext::IsDirectGacha(group) || Models().CheckIfGachaPeriodIsValid(view.GachaSeriesModel());
}

// The period is checked before the mask goes up, so a refused tap leaves the list usable. From
// then on, each way that ends without a new page has to hide the mask itself.
void GachaPageMoves::OnGachaBannerClick(Ref<GachaBannerView> view) {
  if (!IsBannerPeriodValid(*view)) return Log::Warning(GachaDefine::BannerClickInvalidPeriodWarningText);
  IEventMask::Instance()->Show(MaskType::Scene);  // until the next page has come
  if (IsNewDay(Models())) return OpenAnew(*view);
  StartTask(Leave(view));
}

// With what stands behind that banner.
void GachaPageMoves::OpenAnew(const GachaBannerView& view) {
  const GachaGroup group = view.GachaGroup();
  const int banner = view.BannerDataModel()->bannerMstId;
  GachaAnimationInitialData page;
  // An indirect banner leads to a list, so its own id is the reserved one. A direct banner gives
  // its series, and a step-up banner also itself and the list it stood in: banner 30 of series 5,
  // reached through banner 12, gives series 5, banner 30 and reserved 12.
  if (GachaContext::IsIndirectGacha(group)) {
    page.reservedBannerMstId = banner;
  } else {
    page.gachaSeriesMstId = view.GachaSeriesModel()->GachaSeriesMstId();
    if (GachaContext::IsStepupBanner(group)) {
      page.bannerMstId = banner;
      page.reservedBannerMstId = Screen().ReservedBannerMstId();
    }
  }
  Screen().OnTransitionSceneStart(std::string(NameOf(SceneType::GachaAnimation)), page);
}

// The transition waits for the series' data. Without it the mask is taken away and the player
// stays on the list.
Routine GachaPageMoves::Leave(Ref<GachaBannerView> view) {
  const bool hasData = co_await Models().GetNeededData(view->GachaSeriesModel());
  if (hasData)
    ProcessBannerTransition(view);
  else
    IEventMask::Instance()->Hide(MaskType::Scene);
}

// Only the beginner and recycle top banners lead to a further list; the other known groups go to a
// page of pickups. None falls through to the warning, and the mask from the tap is hidden there,
// since no page will come.
void GachaPageMoves::ProcessBannerTransition(const Ref<GachaBannerView>& view) {
  switch (view->GachaGroup()) {
    case GachaGroup::StepupTop: return PrepareBannerToStepupPickupTransition(view);
    case GachaGroup::BeginnerStepup:
    case GachaGroup::RecycleStepup: return PrepareStepupBannerToPickupTransition(view);
    case GachaGroup::BeginnerTop:
    case GachaGroup::RecycleTop: return PrepareBannerToStepupTransition(view);
    case GachaGroup::NormalTop:
    case GachaGroup::TicketTop:
    case GachaGroup::LoopTop: return PrepareBannerToPickupTransition(view);
    case GachaGroup::None: break;
  }
  Log::Warning(GachaDefine::BannerClickInvalidGroupWarningText, static_cast<int>(view->GachaGroup()));
  IEventMask::Instance()->Hide(MaskType::Scene);
}

// The series of a tapped banner. None when it has gone, and then the player stays.
static GachaSceneModels::SeriesPtr Choose(GachaSceneModels& models, const GachaBannerView& view) {
  // Besides returning the series, this makes it the current one in the models, which InitPickup
  // and PrepareStepupToPickupTransition read afterwards.
  const auto series = models.SetCurrentGachaSeriesModel(view.GachaSeriesModel()->GachaSeriesMstId());
  if (!series) IEventMask::Instance()->Hide(MaskType::Scene);
  return series;
}

void GachaPageMoves::PrepareBannerToPickupTransition(const Ref<GachaBannerView>& view) {
  const auto series = Choose(Models(), *view);
  if (!series) return;
  Context().SetGachaPickupTransitionMode(true);
  Pages().GachaTopPageView()->PrepareTransitionTopPickup(view);
  // The page was reached straight from the top list, so there is no banner in between to remember
  // and both banner ids are 0.
  Screen().SaveData(series->GachaSeriesMstId(), 0, 0);
  PlayEnd();
  InitPickup();
}

// Also starts at the top list, and so saves the series alone, but it arrives by the general view's
// step-up transition instead of InitPickup.
void GachaPageMoves::PrepareBannerToStepupPickupTransition(const Ref<GachaBannerView>& view) {
  const auto series = Choose(Models(), *view);
  if (!series) return;
  Context().SetGachaPickupTransitionMode(true);
  Screen().SaveData(series->GachaSeriesMstId(), 0, 0);
  PlayEnd();
  Screen().gachaGeneralView->PrepareBannerToStepupPickupTransition(view);
  PrepareStepupToPickupTransition();
}

void GachaPageMoves::PrepareStepupBannerToPickupTransition(const Ref<GachaBannerView>& view) {
  const auto series = Choose(Models(), *view);
  if (!series) return;
  Context().SetGachaPickupTransitionMode(false);
  PlayEnd();
  Screen().gachaGeneralView->OnGachaBannerClick(view);
  // The whole way is saved: the series, the tapped banner and the banner of the list it stood in.
  // PrepareBannerToStepupTransition stored that last id when the list was opened.
  Screen().SaveData(series->GachaSeriesMstId(), view->BannerDataModel()->bannerMstId, Screen().ReservedBannerMstId());
  PrepareStepupToPickupTransition();
}

// No series is chosen yet, since this leads only to another list. The old ids are cleared and the
// banner is saved as the reserved one, which a later tap in that list reads back.
void GachaPageMoves::PrepareBannerToStepupTransition(const Ref<GachaBannerView>& view) {
  Context().SetGachaPickupTransitionMode(false);
  Screen().ResetAllSavedData();
  Screen().SaveData(0, 0, view->BannerDataModel()->bannerMstId);
  Screen().gachaGeneralView->PrepareBannerToStepupTransition(view);
  InitStepup(view->GachaGroup());
}

// --- Pages

void GachaPageMoves::InitPickup() {
  const auto& series = Models().currentGachaSeriesModel;
  // A limit break series without chosen cards has nothing to show as pickups: it gets the unset
  // board, and the mode is reset instead of becoming the normal pickup mode.
  if (series->IsLimitBreakGacha() && !series->IsLimitBreakGachaCardMstModelListSet()) {
    SetUnsetLimitBreakGachaBoard();
  } else {
    // This must come before the general view's InitPickup below, which is handed the gacha model
    // and master container belonging to the series.
    Models().SetCurrentGachaSeriesModelAndAssociatedModels(series);
    Context().SetNormalPickupMode();
  }
  const auto& general = Screen().gachaGeneralView;
  general->GachaPageSubjectView()->SetGroupAndType(series->Group(), series);
  general->InitPickup(series, Models().gachaModel, Models().gachaMstContainer);
  Context().SetGachaPickupTransitionMode(true);
  ExecuteMiniTutorial();
}

// Sets the models of the series before handing them to the view, then does the work of
// OnEnterTransitionState itself. The current series must have been chosen already.
void GachaPageMoves::PrepareStepupToPickupTransition() {
  const auto& series = Models().currentGachaSeriesModel;
  Models().SetCurrentGachaSeriesModelAndAssociatedModels(series);
  Screen().gachaGeneralView->PrepareStepupToPickupTransition(series, Models().gachaModel, Models().gachaMstContainer);
  OnEnterTransitionState();
  ExecuteMiniTutorial();
}

void GachaPageMoves::SetUnsetLimitBreakGachaBoard() {
  Pages().GachaMainPageView()->SetUnsetLimitBreakGachaBoard();
  Context().ResetMode();
}

void GachaPageMoves::OnEnterTransitionState() {
  const auto page = Pages().GachaMainPageView();
  if (const auto& series = Models().currentGachaSeriesModel) {
    // Swiping is of use only with two or more pickups, so a page with one gets false.
    page->SetAllSwipeSurface(series->HasMoreThanOnePickupData());
    page->SetLimitedGachaButtonViewUIAfterTransition(series);
  }
  // The pickups don't start turning behind a popup or a bonus. For the mini tutorial,
  // WhenMiniTutorialConversationFinished starts them later.
  if (!CurrentScreen::IsOpenPopup() && !Screen().gachaGeneralView->IsBonusShown()) ResetAllPickupTimer();
}

void GachaPageMoves::OnGachaStepupButtonClick(int stepupIndex) { Pages().OnGachaStepupPickupViewSelect(stepupIndex); }

void GachaPageMoves::OnGachaPickupReturnButtonClick() {
  IEventMask::Instance()->Show(MaskType::Scene);
  // With old banners the whole page is loaded again, and the transition back, the mode and the
  // fading below are skipped.
  if (AreBannersOld(Models())) return Screen().ReloadGachaPage();
  Screen().gachaGeneralView->OnGachaPickupReturnButtonClick();
  Context().ResetMode();
  FadeoutPickupSpine();
}

void GachaPageMoves::OnGachaStepupReturnButtonClick(bool returnToStepupBanner) {
  IEventMask::Instance()->Show(MaskType::Scene);
  // The age of the banners matters only on the way to the top list. A return to the step-up
  // banners never reloads.
  if (!returnToStepupBanner && AreBannersOld(Models())) return Screen().ReloadGachaPage();
  // The recycle cards tied to the series are dropped when its page is left, whichever list comes
  // next.
  if (const auto& series = Models().currentGachaSeriesModel) series->ClearAssociatedRecycleCardDataModel();
  if (returnToStepupBanner) {
    Screen().gachaGeneralView->ReturnToStepupBanner();
    FadeoutPickupSpine();
  } else {
    Screen().gachaGeneralView->ReturnToTopBanner();
  }
  Context().ResetMode();
}

// --- Pickups

void GachaPageMoves::ResetAllPickupTimer() {
  // Callers needn't know how many pickups there are: without a series, or with a single pickup,
  // the timers are stopped instead of restarted.
  const auto& series = Models().currentGachaSeriesModel;
  if (!series || !series->HasMoreThanOnePickupData()) return StopAllPickupTimer();
  Pages().GachaMainPageView()->ResetAllPickupTimer();
}
void GachaPageMoves::StopAllPickupTimer() { Pages().GachaMainPageView()->StopAllPickupTimer(); }

void GachaPageMoves::AutomaticGachaPickupViewFlick() {
  // The board's swipe is reset before the page turns by itself. The false below is the value that
  // a swipe to the left gives in OnSwipe.
  Pages().GachaMainPageView()->GachaPickupView()->BoardSwipeSurfaceManager()->ResetSwipe();
  OnGachaPickupViewFlick(false);
}
void GachaPageMoves::AutomaticStepupGachaPickupViewFlick() {
  Pages().AutomaticStepupGachaPickupViewFlick(Models().gachaModel, Models().gachaMstContainer);
}
void GachaPageMoves::OnGachaPickupViewFlick(bool isLeftFlick) {
  Pages().OnGachaPickupViewFlick(isLeftFlick, Models().gachaModel, Models().gachaMstContainer);
}
void GachaPageMoves::FadeoutPickupSpine() {
  // Asks the view directly instead of through Pages(), which would dereference an empty one.
  if (const auto& pages = Screen().gachaTransitionView) pages->FadeOutAllSpine();
}

// --- Swipes

// Downwards, while it can be pulled.
bool GachaPageMoves::PullRope(SwipeDirection direction) {
  // Only a test; the caller does the pulling. Once the surface has been switched off, further
  // pulls are refused.
  return direction == SwipeDirection::Down && Screen().ropeSwipeSurfaceManager->GetObject().IsActive();
}

void GachaPageMoves::OnSwipe(SwipeDirection direction, Ref<SceneObject>) {
  using enum GachaContext::SwipeMode;
  const bool isSideways = direction == SwipeDirection::Left || direction == SwipeDirection::Right;
  // The flag is true for a swipe to the right, the opposite of what its name suggests.
  const bool isLeftFlick = direction == SwipeDirection::Right;
  const auto mode = Context().CurrentSwipeMode();
  switch (mode) {
    case Rope:
      if (!PullRope(direction)) return;
      // Mode and surface are put away before the launch, so a second pull can't start the show
      // again.
      Context().ResetSwipeMode();
      Screen().ropeSwipeSurfaceManager->GetObject().SetActive(false);
      return Screen().presentation->Launch();
    case NormalPickup:
      if (!isSideways) return;
      StopAllPickupTimer();
      return OnGachaPickupViewFlick(isLeftFlick);
    case StepupPickup:
      if (!isSideways) return;
      StopAllPickupTimer();
      return Pages().OnSwipeStepupPickup(isLeftFlick, Models().gachaModel, Models().gachaMstContainer);
    case RecyclePull:
      if (!PullRope(direction)) return;
      // The surface stays active here, because the pull is finished by OnRelease, which acts in
      // this mode alone.
      Context().SetRecycleReleaseSwipeMode();
      return Screen().recycling->Pull();
    case None:
    case RecycleRelease: break;
  }
  Log::Warning(GachaDefine::InvalidSwipeTypeWarningText, mode == RecycleRelease ? "RecycleRelease" : "None");
}

// A release in another mode is ignored. After a recycling pull, the mode and the surface are
// cleared before the release is passed on, so it counts once.
void GachaPageMoves::OnRelease(Ref<SceneObject>) {
  if (Context().CurrentSwipeMode() != GachaContext::SwipeMode::RecycleRelease) return;
  Context().ResetSwipeMode();
  Screen().ropeSwipeSurfaceManager->GetObject().SetActive(false);
  Screen().recycling->Release();
}

// --- The first visit

void GachaPageMoves::ExecuteMiniTutorial() {
  // When a tutorial is due, the announcement of the series is put off until the conversation has
  // finished, so that the two don't compete. The pickup timers rest meanwhile.
  const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(MiniTutorialType::GachaTutorialTutorial);
  if (!due) return CheckGachaDetail();
  StopAllPickupTimer();
  CurrentScreen::ShowPopup(GachaDefine::MiniTutorialPopupNameText, *due);
}

void GachaPageMoves::WhenMiniTutorialConversationFinished() {
  if (const auto talk = Screen().GetCurrentPopupView()) Screen().OnHidePopup(talk);
  ResetAllPickupTimer();
  CheckGachaDetail();
}

// A series announces itself once on each device.
void GachaPageMoves::CheckGachaDetail() {
  const auto& series = Models().currentGachaSeriesModel;
  if (!series || series->gachaSeriesMstModel->announceUrl.empty()) return;
  // The ids already announced are read from storage. Series 5 is missing on the first visit, so
  // its page opens and 5 is added; on the next visit it is found and nothing opens. A series
  // without an address is never recorded.
  GachaDetailValue seen = GachaDetailValue::GetGachaDetailValue();
  if (GachaDetailValue::IsGachaDetailValueContained(seen, series->GachaSeriesMstId())) return;
  Screen().OnGachaDetailButtonClick(series->gachaSeriesMstModel->announceUrl);
  GachaDetailValue::UpdateGachaDetailValue(seen, series->GachaSeriesMstId());
}

}  // namespace Varek::Controller::Gacha
