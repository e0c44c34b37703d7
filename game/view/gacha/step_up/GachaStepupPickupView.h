#pragma once
#include "game/manager/common/SwipeSurfaceManager.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/view/gacha/pickup/GachaPickupPages.h"
#include "game/view/gacha/pickup/GachaPickupTimerManager.h"
#include "game/view/gacha/step_up/GachaStepSelector.h"

namespace Varek::View::Gacha {

class GachaStepupPickupTransitionIconsView : public GachaPickupTransitionIconsView {
 public:
  static constexpr int fixedSpacing = 10;

  void Init(int pickupNum);  // a single page has no dots
};

class GachaStepupReturnButton : public BaseButton<IGachaEventHandler> {
 public:
  bool ReturnToStepupBanner() const { return returnToStepupBanner; }
  void SetReturnToStepupBanner(bool value) { returnToStepupBanner = value; }

 private:
  void Execute(IGachaEventHandler& controller) override {
    controller.OnGachaStepupReturnButtonClick(returnToStepupBanner);
  }
  bool returnToStepupBanner = false;  // to the list of steps, not to the first banners
};

// The board of a series that is drawn in steps: its pickups one after another, and beside them what the chosen step
// brings. Of the card, the job and the nightmare one is given; none leaves the place empty.
class GachaStepupPickupView : public GachaPickupCommonView {
 public:
  using GachaPickupType = GachaContext::GachaPickupType;

  void Init(Ptr<GachaSeriesModel> gachaSeriesModel, const CardMstModel& weaponCardMstModel,
            const Ptr<CharacterModel>& jobCharacterModel, const CardMstModel& nightmareCardMstModel,
            Vector2 offsetPosition);
  Routine RefreshPickup(CardMstModel weaponCardMstModel, Ptr<CharacterModel> jobCharacterModel,
                        CardMstModel nightmareCardMstModel, Vector2 offsetPosition);
  static GachaPickupType GetGachaPickupType(const CardMstModel& weaponCardMstModel,
                                            const Ptr<CharacterModel>& jobCharacterModel,
                                            const CardMstModel& nightmareCardMstModel);

  void Refresh(int currentStep, int currentLap, bool isOver, bool isLapBonusGacha);  // after a draw
  void Select(int selectedIndex);
  void Flick(bool isLeftFlick) { Select(stepupToggleMainView->Flick(isLeftFlick)); }

  int GetNextPickupIndex() { return TurnTo(currentPickupIndex + 1); }
  int GetPreviousPickupIndex() { return TurnTo(currentPickupIndex - 1); }
  int CurrentPickupIndex() const { return currentPickupIndex; }
  void ResetIconView() { gachaStepupPickupTransitionIconsView->Reset(); }
  void DisableAllPickups() { ClearPickup(); }
  void DisableWeaponPickup() { ClearWeapon(); }
  void EnableStepupMainTextAppearanceDustEffect(bool enable) { stepupMainText->GetObject().SetActive(enable); }

  Ref<GachaStepupPickupTransitionIconsView> StepupPickupTransitionIconsView() const {
    return gachaStepupPickupTransitionIconsView;
  }
  Ref<GachaPickupTimerManager> PickupTimerManager() const { return gachaPickupTimerManager; }
  Ref<SwipeSurfaceManager> BoardSwipeSurfaceManager() const { return boardSwipeSurfaceManager; }
  Ref<GachaDetailButton> DetailButton() const { return detailButton; }

 protected:
  void OnCreate() override;
  void OnEnable() override { firstPickup = StartTask(ShowFirstPickup()); }

 private:
  int TurnTo(int index);
  void Keep(const CardMstModel& weapon, const Ptr<CharacterModel>& job, const CardMstModel& nightmare, Vector2 offset);
  Routine ShowFirstPickup();
  void ShowPickup();
  void ShowBackground(double seconds);
  void SetCycleText(int currentLap, bool isLapBonusGacha);

  WIRED(Image, weaponNightmareBackgroundImage);
  WIRED(Image, jobBackgroundImage);
  WIRED(SwipeSurfaceManager, boardSwipeSurfaceManager);
  WIRED(GachaStepupPickupTransitionIconsView, gachaStepupPickupTransitionIconsView);
  WIRED_SELF(GachaPickupTimerManager, gachaPickupTimerManager);
  WIRED(GachaPickupStepupToggleMainView, stepupToggleMainView);
  WIRED(Text, stepupText);
  WIRED(GachaPickupStepupVerticalGroupView, bonusLines);
  WIRED(GachaSignboardView, stepupMainText);
  WIRED(Text, stepupCycleText);
  WIRED(GachaDetailButton, detailButton);  // of the card that is shown, which has no words here

  Ptr<GachaSeriesModel> gachaSeriesModel;
  int currentPickupIndex = 0, lastPickupIndex = 0;
  int turns = 0;  // only the last one of several counts
  TaskHandle firstPickup;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaStepupPickupView;
using View::Gacha::GachaStepupReturnButton;
}  // namespace Varek
