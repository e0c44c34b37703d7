/*
 * Opens, refills and leaves the pages of the gacha by setting parameters on one animator. A page
 * is filled first, which yields the type of its pickup; the type then chooses the trigger that
 * makes the pickup appear, so filling has to come before SetPickup or SetFirstPickup. A move
 * between pages raises one bool parameter and sets isMoving. Its end clears isMoving and lifts the
 * scene mask, whether the state was left, was not entered in time or the component was disabled.
 */
#include "game/view/gacha/GachaTransitionView.h"

#include "engine/core/Log.h"
#include "engine/motion/AnimationEvents.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/event_handler/common/IEventMask.h"

namespace Varek::View::Gacha {

PREFAB("Prefab/Varek/Gacha/GachaAnimation/GachaPageContent", GachaTransitionView);

// The methods that the clips call. SetFirstPickup is among them because Initialize only stores the
// type; the first pickup appears when a clip asks for it.
ANIMATION_EVENT(GachaTransitionView, ShowPickupPage);
ANIMATION_EVENT(GachaTransitionView, SetFirstPickup);
ANIMATION_EVENT(GachaTransitionView, TransitionToPickup);
ANIMATION_EVENT(GachaTransitionView, TransitionToStepupFinish);
ANIMATION_EVENT(GachaTransitionView, TransitionFromBannerToPickup);
ANIMATION_EVENT(GachaTransitionView, TransitionFromPickupToBanner);
ANIMATION_EVENT(GachaTransitionView, TransitionFromStepupToBanner);
ANIMATION_EVENT(GachaTransitionView, ReturnFromStepupToBanner);
ANIMATION_EVENT(GachaTransitionView, TransitionToResult);
ANIMATION_EVENT(GachaTransitionView, ResultToPickupTransition);
ANIMATION_EVENT(GachaTransitionView, NextPickup);
ANIMATION_EVENT(GachaTransitionView, DisableSpine);
ANIMATION_EVENT(GachaTransitionView, FadeoutSpine);
ANIMATION_EVENT(GachaTransitionView, HideSceneMask);
ANIMATION_EVENT(GachaTransitionView, SetScrollView);

namespace {

// By GachaTransitionState.
constexpr const char* stateParameters[] = {GachaDefine::BannerToPickupParameter, GachaDefine::PickupToBannerParameter,
                                           GachaDefine::PickupToResultParameter, GachaDefine::BannerToStepupParameter,
                                           GachaDefine::StepupToBannerParameter, GachaDefine::PickupToStepupParameter};

// By GachaPickupType. Without a trigger there is no such page.
struct Triggers {
  const char *next, *first;
};
// Goes by the ending of the state's name. A move state named otherwise would be taken for one that
// never began, and EndMoveThatDoesNotBegin would lift the mask after a tenth of a second.
bool IsMove(const AnimatorStateInfo& state) { return state.name.ends_with("Transition"); }

// Indexed by the number of the type, so the rows must keep the order of the enum. The rows of
// limit break and step-up have no next trigger: SetPickup only logs a warning there, while
// SetFirstPickup works. The last row has neither.
constexpr Triggers triggers[] = {
    {GachaDefine::PickupWeaponParameter, GachaDefine::PickupWeaponFirstParameter},
    {GachaDefine::PickupSpecialWeaponParameter, GachaDefine::PickupSpecialWeaponFirstParameter},
    {GachaDefine::PickupNightmareParameter, GachaDefine::PickupNightmareFirstParameter},
    {nullptr, GachaDefine::PickupLimitBreakParameter},
    {nullptr, GachaDefine::PickupStepupParameter},
    {GachaDefine::PickupCollectionParameter, GachaDefine::PickupCollectionParameter},
    {nullptr, nullptr}};

}  // namespace

// A page that can't be filled still comes, so that the player can leave it.
template <class F>
void GachaTransitionView::FillPage(F&& fill) {
  try {
    // Whatever the fill has stored before it throws stays stored, so callers set the type that a
    // failed page shall have beforehand.
    fill();
  } catch (...) {
    LogCurrentException("A page of the gacha");
  }
}

void GachaTransitionView::Initialize(const SeriesPtr& series, const ModelPtr& model, const MastersPtr& masters,
                                     bool isTutorial) {
  // If the fill throws, the type stays None and not that of the page opened before.
  type = GachaPickupType::None;
  FillPage([&] { type = gachaMainPageView->Initialize(series, *model, *masters, isTutorial); });
  SetAnimator(GachaTransitionState::BannerToPickup);
}

void GachaTransitionView::InitializeStepupPickup(const SeriesPtr& series, const ModelPtr& model,
                                                 const MastersPtr& masters) {
  const auto group = series->Group();
  FillPage([&] {
    if (GachaContext::IsStepupGacha(group)) {
      if (gachaPageSubjectView) gachaPageSubjectView->SetGroupAndType(group, series);
      GachaContext::Instance().SetStepupPickupMode();
      // Set before the page is filled, so that a failure in InitializeStepup still leaves the type
      // whose trigger shows the step page.
      type = GachaPickupType::Stepup;
      gachaMainPageView->InitializeStepup(series, *model, *masters);
    } else if (group == GachaContext::GachaGroup::RecycleStepup) {
      GachaContext::Instance().SetNormalPickupMode();
      type = gachaMainPageView->InitializeRecycle(series, *model, *masters);
    } else {
      Log::Warning(GachaDefine::InvalidStepupTransitionWarningText, static_cast<int>(group));
    }
  });
  SetAnimator(GachaTransitionState::BannerToPickup);
}

void GachaTransitionView::SetAnimator(GachaTransitionState state) {
  // Clears the bool of the previous move, so that just one is true afterwards. It also enables the
  // animator, which ToGachaAnimation may have switched off.
  ResetAnimator();
  gachaMainPageView->StopAllPickupTimer();
  const auto index = static_cast<size_t>(state);
  // A state beyond the six parameters ends here: all bools are false, the timers are stopped and
  // no move is noted.
  if (index >= std::size(stateParameters)) return;
  animator->SetBool(stateParameters[index], true);
  isMoving = true;
  if (GetObject().IsActive()) StartTask(EndMoveThatDoesNotBegin());
}

// From some pages there is no way to others.
Routine GachaTransitionView::EndMoveThatDoesNotBegin() {
  co_await Seconds(0.1f);
  if (!IsMove(animator->CurrentState())) EndMove();
}

void GachaTransitionView::ResetAnimator() {
  // Only the bools are cleared; triggers already set are left alone.
  for (const char* parameter : stateParameters) animator->SetBool(parameter, false);
  SetAnimator(true);
}

// Whatever ends a move, touches count again.
void GachaTransitionView::OnStateExit(Animator&, const AnimatorStateInfo& state, int layer) {
  // The pages move on layer 0; states left on other layers must not end a move.
  if (layer == 0 && IsMove(state)) EndMove();
}

void GachaTransitionView::EndMove() {
  // The exit of the state, the delayed check and OnDisable may all arrive for one move. The first
  // one finds true and hides the mask, the later ones find false and do nothing.
  if (std::exchange(isMoving, false)) HideSceneMask();
}

// Stores the type that the reset board reports, for the next trigger; nothing is triggered here.
void GachaTransitionView::InitUnSetLimitBreakPickupView(const SeriesPtr& series) {
  type = gachaMainPageView->ResetLimitBreakPickupView(series);
}

void GachaTransitionView::OnGachaPickupViewFlick(bool isLeftFlick, const ModelPtr& model, const MastersPtr& masters) {
  ResetPickupDescriptionView();
  // The neighbouring pickup may be of another type, so the type is renewed before SetPickup reads
  // it to choose the trigger.
  type = gachaMainPageView->RefreshPickup(isLeftFlick, *model, *masters);
  SetPickup();
}

void GachaTransitionView::ResetPickupDescriptionView() { animator->SetTrigger(GachaDefine::PickupResetParameter); }

void GachaTransitionView::SetPickup() { Appear(false); }
void GachaTransitionView::SetFirstPickup() { Appear(true); }

// For a weapon pickup, the first row, isFirst chooses PickupWeaponFirstParameter and otherwise
// PickupWeaponParameter. A missing trigger is logged and the animator stays as it is.
void GachaTransitionView::Appear(bool isFirst) {
  const Triggers& both = triggers[static_cast<int>(type)];
  if (const char* trigger = isFirst ? both.first : both.next) return animator->SetTrigger(trigger);
  Log::Warning(GachaDefine::InvalidPickupTypeWarningText, NameOf(type));
}

void GachaTransitionView::ReloadGachaPickupView(const ModelPtr& model, const MastersPtr& masters) {
  gachaMainPageView->FadeoutCurrentPickup();
  // A reload still waiting is dropped, so that several requests in quick succession fill the board
  // once, with the models of the last.
  reload.Stop();
  reload = StartTask(ReloadCurrentGachaPickupViewCallback(model, masters));
}

// The pointers are taken by value: the routine outlives the call that started it, and references
// could dangle after the wait.
Routine GachaTransitionView::ReloadCurrentGachaPickupViewCallback(ModelPtr model, MastersPtr masters) {
  // Leaves the old pickup time to fade before its content is replaced; the triggers follow once
  // the new type is known.
  co_await Seconds(GachaDefine::PickupRefreshDuration);
  type = gachaMainPageView->ReloadCurrentPickup(*model, *masters);
  ResetPickupDescriptionView();
  SetPickup();
}

void GachaTransitionView::ReloadCurrentGachaPickupView(bool isStepupGacha, const ModelPtr& model,
                                                       const MastersPtr& masters) {
  // A page of words has the board that it was opened with.
  if (gachaMainPageView->CurrentPickupType() != GachaPickupType::None) gachaMainPageView->InitBackground();
  // Steps are refilled at once, pickups only after the fade.
  if (isStepupGacha) {
    ReloadGachaStepupPickupView(model, masters);
  } else {
    ReloadGachaPickupView(model, masters);
  }
}

void GachaTransitionView::OnGachaStepupPickupViewFlick(bool isLeftFlick, const ModelPtr& model,
                                                       const MastersPtr& masters) {
  // The type isn't renewed here, as ShowStepupPickup fires the trigger of the step page directly.
  gachaMainPageView->RefreshStepupPickup(isLeftFlick, *model, *masters);
  ShowStepupPickup();
}

void GachaTransitionView::ShowStepupPickup() {
  ResetPickupDescriptionView();
  animator->SetTrigger(GachaDefine::PickupStepupParameter);
}

void GachaTransitionView::OnSwipeStepupPickup(bool isRightDirection, const ModelPtr& model, const MastersPtr& masters) {
  OnGachaStepupPickupViewFlick(isRightDirection, model, masters);
  // Comes after the flick and only for a swipe; the automatic flick leaves the timers alone.
  gachaMainPageView->ResetAllPickupTimer();
}

void GachaTransitionView::AutomaticStepupGachaPickupViewFlick(const ModelPtr& model, const MastersPtr& masters) {
  const auto board = gachaMainPageView->GachaStepupPickupView();
  // Without a board of steps there is nothing to move on.
  if (!board) return;
  board->BoardSwipeSurfaceManager()->ResetSwipe();
  OnGachaStepupPickupViewFlick(false, model, masters);
}

void GachaTransitionView::ReloadGachaStepupPickupView(const ModelPtr& model, const MastersPtr& masters) {
  gachaMainPageView->RefreshCurrentStepupPickup(*model, *masters);
  ShowStepupPickup();
}

void GachaTransitionView::OnGachaPickupReturnButtonClick() {
  // The list of banners is put in order and enabled before the move begins, so that it is ready
  // when the move uncovers it. The callback is optional.
  gachaTopPageView->Reset();
  gachaTopPageView->OrganizeTopBannerScrollView();
  gachaTopPageView->EnableContent(true);
  if (resetData) resetData();
  SetAnimator(GachaTransitionState::PickupToBanner);
}

// Differs from the way back from a pickup only in the bool, which starts the move that leads from
// the step page.
void GachaTransitionView::OnGachaStepupReturnButtonClick() {
  gachaTopPageView->Reset();
  gachaTopPageView->OrganizeTopBannerScrollView();
  gachaTopPageView->EnableContent(true);
  if (resetData) resetData();
  SetAnimator(GachaTransitionState::StepupToBanner);
}

// Leads back to the banners of steps and not to the top ones, so it prepares that list and calls
// the callback of its own, resetBeginnerData.
void GachaTransitionView::OnGachaPickupToStepupReturnButtonClick() {
  gachaTopPageView->ResetStepup();
  gachaTopPageView->OrganizeStepupBannerScrollView();
  gachaTopPageView->EnableContent(true);
  if (resetBeginnerData) resetBeginnerData();
  SetAnimator(GachaTransitionState::PickupToStepup);
}

void GachaTransitionView::ToGachaAnimation() {
  // ReturnToPickup undoes both steps: it activates the object, and ResetAnimator enables the
  // animator.
  SetAnimator(false);
  GetObject().SetActive(false);
}

void GachaTransitionView::ReturnToPickup() {
  GetObject().SetActive(true);
  ReturnToPickupAfterAdditiveTransition();
  gachaMainPageView->ResetAllPickupTimer();
}

void GachaTransitionView::ReturnToPickupAfterAdditiveTransition() {
  // The bool that led to the result is still true at this point.
  ResetAnimator();  // or the draw would begin again
  animator->Play(GachaDefine::ResultToPickupTransition);
  // Play goes past SetAnimator, which otherwise notes the move. Without this, EndMove would find
  // false and leave the mask up.
  isMoving = true;
}

void GachaTransitionView::FadeOutAllSpine() {
  gachaMainPageView->FadeoutSpine();
  gachaMainPageView->FadeoutStepupSpine();
}

// Lists the pages of weapons, special weapons, nightmares and collections, the first three also
// with their first appearance. For limit break and step-up pages there is no entry.
bool GachaTransitionView::IsTransitionState(const AnimatorStateInfo& stateInfo) {
  constexpr const char* states[] = {
      GachaDefine::PickupWeaponTransition,        GachaDefine::PickupWeaponFirstTransition,
      GachaDefine::PickupSpecialWeaponTransition, GachaDefine::PickupSpecialWeaponFirstTransition,
      GachaDefine::PickupNightmareTransition,     GachaDefine::PickupNightmareFirstTransition,
      GachaDefine::PickupCollectionTransition};
  return std::ranges::any_of(states, [&](const char* name) { return stateInfo.IsName(name); });
}

void GachaTransitionView::TransitionToPickup() {
  if (!gachaPageSubjectView) return;
  // In direct mode the ordinary return button and the top list are used, otherwise the return
  // button and the list of steps. Each pair is set from the same flag, so the two can't disagree.
  const bool isDirect = GachaContext::Instance().IsDirectPickupTransitionMode();
  gachaPageSubjectView->SetReturnButton(isDirect);
  gachaPageSubjectView->SetStepupReturnButton(!isDirect);
  SetScrollView(isDirect);
}

void GachaTransitionView::TransitionToStepupFinish() {
  gachaPageSubjectView->TransitionToStepupFinish();
  SetScrollView(false);
}

void GachaTransitionView::TransitionFromBannerToPickup() {
  if (gachaPageSubjectView) gachaPageSubjectView->SetTitleText();
}

void GachaTransitionView::TransitionFromPickupToBanner() {
  if (!gachaPageSubjectView) return;
  gachaPageSubjectView->ResetGroupAndType();
  gachaPageSubjectView->SetTitleText();
}

void GachaTransitionView::TransitionFromStepupToBanner() {
  // Clears the group and the title as on the way from a pickup, then brings the top list back in
  // place of the steps.
  TransitionFromPickupToBanner();
  SetScrollView(true);
}

void GachaTransitionView::ReturnFromStepupToBanner() {
  if (const auto& legal = gachaTopPageView->GachaTopBannerScrollView()->LegalParts())
    legal->GetObject().SetActive(true);
  gachaTopPageView->GachaStepupBannerScrollView()->DestroyAll();
  // Hides the mask whether or not isMoving is set, so EndMove may hide it a second time.
  HideSceneMask();
}

// The subject view is set from outside and isn't hidden along with this object, so the clips hide
// it for the result and show it again in ResultToPickupTransition.
void GachaTransitionView::TransitionToResult() {
  if (gachaPageSubjectView) gachaPageSubjectView->GetObject().SetActive(false);
}
void GachaTransitionView::ResultToPickupTransition() {
  if (gachaPageSubjectView) gachaPageSubjectView->GetObject().SetActive(true);
}

void GachaTransitionView::NextPickup() {
  ResetPickupDescriptionView();
  gachaMainPageView->GachaPickupView()->GetNextPickupIndex();
}

void GachaTransitionView::HideSceneMask() { IEventMask::Instance()->Hide(MaskType::Scene); }

}  // namespace Varek::View::Gacha
