#pragma once
#include "game/config/gacha/GachaContext.h"
#include "game/controller/gacha/GachaSceneModels.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/manager/common/SwipeSurfaceManager.h"
#include "game/view/gacha/GachaTransitionView.h"

namespace Varek::Controller::Gacha {

class GachaAnimationController;

// Moves between the gacha's lists of banners and its pages of pickups, and turns those pages. All swipes of the scene
// come here first: what they do depends on GachaContext's swipe mode.
class GachaPageMoves : public Component,
                       public ISwipeSurfaceEventHandler,
                       public IMiniTutorialConversationPopupEventHandler {
 public:
  using GachaGroup = GachaContext::GachaGroup;
  using SeriesPtr = GachaSceneModels::SeriesPtr;

  // --- Banners

  void SetGachaTopBannerScrollView();
  void InitStepup(GachaGroup gachaGroup);  // moves to the list behind a banner
  void OnGachaBannerClick(Ref<GachaBannerView> view);

  // --- Pages of the current series

  void InitPickup();
  void PrepareStepupToPickupTransition();
  void SetUnsetLimitBreakGachaBoard();  // no cards are chosen yet
  void OnEnterTransitionState();        // the page has come
  void OnGachaStepupButtonClick(int stepupIndex);
  void OnGachaPickupReturnButtonClick();
  void OnGachaStepupReturnButtonClick(bool returnToStepupBanner);

  // --- Their pickups, which turn by themselves

  void ResetAllPickupTimer();  // only where there is more than one
  void StopAllPickupTimer();
  void AutomaticGachaPickupViewFlick();
  void AutomaticStepupGachaPickupViewFlick();
  void OnGachaPickupViewFlick(bool isLeftFlick);
  void FadeoutPickupSpine();
  void OnSwipe(SwipeDirection direction, Ref<SceneObject> surface) override;
  void OnRelease(Ref<SceneObject> surface) override;

  void WhenMiniTutorialConversationFinished() override;

 private:
  GachaAnimationController& Screen() const;
  GachaSceneModels& Models() const;
  GachaTransitionView& Pages() const;

  bool IsBannerPeriodValid(const GachaBannerView& view);
  void OpenAnew(const GachaBannerView& view);
  Routine Leave(Ref<GachaBannerView> view);
  void ProcessBannerTransition(const Ref<GachaBannerView>& view);
  void PrepareBannerToPickupTransition(const Ref<GachaBannerView>& view);
  void PrepareStepupBannerToPickupTransition(const Ref<GachaBannerView>& view);
  void PrepareBannerToStepupTransition(const Ref<GachaBannerView>& view);
  void PrepareBannerToStepupPickupTransition(const Ref<GachaBannerView>& view);

  bool PullRope(SwipeDirection direction);
  void ExecuteMiniTutorial();
  void CheckGachaDetail();
};

}  // namespace Varek::Controller::Gacha
