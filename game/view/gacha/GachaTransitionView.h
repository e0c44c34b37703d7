#pragma once
#include "engine/core/Callback.h"
#include "engine/motion/Animator.h"
#include "game/view/gacha/GachaMainView.h"
#include "game/view/gacha/GachaPageSubjectView.h"
#include "game/view/gacha/GachaTopView.h"

namespace Varek::View::Gacha {

// Holds the gacha's pages and moves between them: the banners, the banners of steps, and the pickups of a series. Its
// animator does the moves, and calls what switches titles, lists and buttons on the way. "GachaPageContent" is the
// scene's.
//
//   const auto pages = Instantiate(template, pageParts);
//   pages->SetGachaPageSubjectView(subject);
//   pages->Initialize(series, gachaModel, container, false);        // a banner was chosen
//   pages->SetAnimator(GachaTransitionState::PickupToResult);       // a draw begins
class GachaTransitionView : public Component, public IAnimatorListener {
 public:
  using GachaTransitionState = GachaContext::GachaTransitionState;
  using GachaPickupType = GachaContext::GachaPickupType;
  using SeriesPtr = Ptr<GachaSeriesModel>;
  using ModelPtr = Ptr<const GachaModel>;
  using MastersPtr = Ptr<const GachaMstContainer>;

  // Set-up, and the moves between pages.
  void Initialize(const SeriesPtr& gachaSeriesModel, const ModelPtr& gachaModel, const MastersPtr& gachaMstContainer,
                  bool isTutorial);
  void InitializeStepup() { SetAnimator(GachaTransitionState::BannerToStepup); }
  void InitializeStepupPickup(const SeriesPtr& gachaSeriesModel, const ModelPtr& gachaModel,
                              const MastersPtr& gachaMstContainer);
  void SetAnimator(GachaTransitionState state);
  void SetAnimator(bool enable) { animator->SetEnabled(enable); }
  void ResetAnimator();
  void SetReturnToStepupBanner() { gachaPageSubjectView->SetReturnToStepupBanner(); }
  void InitUnSetLimitBreakPickupView(const SeriesPtr& gachaSeriesModel);

  // The board of pickups.
  void OnGachaPickupViewFlick(bool isLeftFlick, const ModelPtr& gachaModel, const MastersPtr& gachaMstContainer);
  void ResetPickupDescriptionView();
  void SetPickup();
  void SetFirstPickup();  // also after a draw
  void ReloadGachaPickupView(const ModelPtr& gachaModel, const MastersPtr& gachaMstContainer);
  void ReloadCurrentGachaPickupView(bool isStepupGacha, const ModelPtr& gachaModel,
                                    const MastersPtr& gachaMstContainer);

  // The board of steps.
  void OnGachaStepupPickupViewSelect(int stepupIndex) { gachaMainPageView->RefreshStepupPickup(stepupIndex); }
  void OnGachaStepupPickupViewFlick(bool isLeftFlick, const ModelPtr& gachaModel, const MastersPtr& gachaMstContainer);
  void OnSwipeStepupPickup(bool isRightDirection, const ModelPtr& gachaModel, const MastersPtr& gachaMstContainer);
  void AutomaticStepupGachaPickupViewFlick(const ModelPtr& gachaModel, const MastersPtr& gachaMstContainer);
  void ReloadGachaStepupPickupView(const ModelPtr& gachaModel, const MastersPtr& gachaMstContainer);

  // Back to the banners.
  void OnGachaPickupReturnButtonClick();
  void OnGachaStepupReturnButtonClick();
  void OnGachaPickupToStepupReturnButtonClick();

  // To a draw and back.
  void ToGachaAnimation();
  void ReturnToPickup();
  void ReturnToPickupAfterAdditiveTransition();
  void SetBlackFadeImageEnable(bool enable) { blackFadeImage->SetEnabled(enable); }
  void DisableRarityEffect() { gachaMainPageView->DisableButtonAndRarityEffect(); }
  void FadeOutAllSpine();
  // Whether a page of pickups lies open in that state.
  static bool IsTransitionState(const AnimatorStateInfo& stateInfo);

  // Called by the animator's clips.
  void ShowPickupPage() { gachaMainPageView->GachaPickupView()->ShowPage(); }
  void TransitionToPickup();
  void TransitionToStepupFinish();
  void TransitionFromBannerToPickup();
  void TransitionFromPickupToBanner();
  void TransitionFromStepupToBanner();
  void ReturnFromStepupToBanner();
  void TransitionToResult();
  void ResultToPickupTransition();
  void NextPickup();
  void DisableSpine() { gachaMainPageView->DisableSpine(); }
  void FadeoutSpine() { gachaMainPageView->FadeoutSpine(); }
  void HideSceneMask();
  void SetScrollView(bool isTopView) { gachaTopPageView->SetScrollView(isTopView); }

  Ref<GachaTopView> GachaTopPageView() const { return gachaTopPageView; }
  Ref<GachaMainView> GachaMainPageView() const { return gachaMainPageView; }
  Ref<Gacha::GachaPageSubjectView> GachaPageSubjectView() const { return gachaPageSubjectView; }
  void SetGachaPageSubjectView(const Ref<Gacha::GachaPageSubjectView>& value) { gachaPageSubjectView = value; }
  void SetResetData(Callback<> value) { resetData = std::move(value); }
  void SetResetBeginnerData(Callback<> value) { resetBeginnerData = std::move(value); }

 protected:
  void OnCreate() override { SetBlackFadeImageEnable(false); }
  void OnStateExit(Animator& animator, const AnimatorStateInfo& state, int layer) override;
  void OnDisable() override { EndMove(); }

 private:
  template <class F>
  void FillPage(F&& fill);
  void EndMove();
  Routine EndMoveThatDoesNotBegin();
  void Appear(bool isFirst);
  void ShowStepupPickup();
  Routine ReloadCurrentGachaPickupViewCallback(ModelPtr gachaModel, MastersPtr gachaMstContainer);

  WIRED_SELF(Animator, animator);
  WIRED(GachaTopView, gachaTopPageView);
  WIRED(GachaMainView, gachaMainPageView);
  WIRED(Image, blackFadeImage);

  GachaPickupType type = GachaPickupType::None;
  bool isMoving = false;
  TaskHandle reload;
  Ref<Gacha::GachaPageSubjectView> gachaPageSubjectView;
  Callback<> resetData, resetBeginnerData;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaTransitionView;
}  // namespace Varek
