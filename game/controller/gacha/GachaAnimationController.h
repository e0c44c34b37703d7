#pragma once
#include "game/controller/common/BaseController.h"
#include "game/controller/gacha/GachaAdMovie.h"
#include "game/controller/gacha/GachaCardDraws.h"
#include "game/controller/gacha/GachaDraw.h"
#include "game/controller/gacha/GachaDrawEnd.h"
#include "game/controller/gacha/GachaPageMoves.h"
#include "game/controller/gacha/GachaPresentation.h"
#include "game/controller/gacha/GachaSceneModels.h"
#include "game/controller/gacha/GachaSidePages.h"
#include "game/event_handler/gacha/GachaAnimationInitialData.h"
#include "game/view/gacha/animation/GachaAnimationBackgroundView.h"
#include "game/view/gacha/animation/GachaGeneralView.h"

namespace Varek::Controller::Gacha {

// The gacha: lists of banners, the pages behind them, and the presentation of draws. The screen itself starts all that,
// finds the first page, and leaves; everything else are parts of it, components on the same object, to which it hands
// the views' events:
//
//   models         what is known, and fetched
//   pages          moves between the lists of banners and the pages of pickups
//   sidePages      rates, details, bonuses, web pages
//   adMovie        the film for one more draw
//   draw           from a draw button to the answer
//   presentation   the books of a draw
//   drawEnd        back to the page, with counters and bonuses
//   recycling, limitBreak   the draws that take or name cards
//
// A part finds the others by GetComponent<GachaAnimationController>(), also on a new player's screen, which derives
// from this one.
class GachaAnimationController : public BaseController, public IGachaEventHandler, public IGachaPickupPage {
 public:
  using InitialData = GachaAnimationInitialData;
  using GachaGroup = GachaContext::GachaGroup;

  Ref<GachaSceneModels> models;
  Ref<GachaPageMoves> pages;
  Ref<GachaSidePages> sidePages;
  Ref<GachaAdMovie> adMovie;
  Ref<GachaDraw> draw;
  Ref<GachaPresentation> presentation;
  Ref<GachaDrawEnd> drawEnd;
  Ref<RecycleGachaDraw> recycling;
  Ref<LimitBreakGachaDraw> limitBreak;

  Ref<GachaTransitionView> gachaTransitionView;                    // the pages, once they are there
  Ref<GachaAnimationBackgroundView> gachaAnimationBackgroundView;  // the hall behind them; none during a draw

  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;

  // Set-up, also of a new player's screen.
  Ref<GachaAnimationBackgroundView> GenerateStartBackground();
  void GenerateGachaTransitionView(const std::string& prefabName);
  void TransitionComplete();  // the first page is there

  // The screen keeps in the history which page is open, so that the player comes back to it.
  void SaveData(int gachaSeriesMstId, int bannerMstId, int reservedBannerMstId);
  void ResetAllSavedData();
  void ResetBeginnerSaveData();  // still in the list behind a banner
  void ReloadGachaPage();        // from the first banners
  int ReservedBannerMstId() const { return initialData.reservedBannerMstId; }
  // Buttons of a page that is on its way out can still be touched.
  bool IsPageOpen() const { return static_cast<bool>(models->currentGachaSeriesModel); }

  // Leaving.
  void OnPressAndroidBackKey() override;
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  static void RemoveInitialDataToCurrentScene();  // forgets the card that was chosen for recycling

  void OnEnterState(Animator& animator, const AnimatorStateInfo& state, int layer) override;
  void OnExitState(Animator& animator, const AnimatorStateInfo& state, int layer) override;

  // For the side pages.
  Shown WhatIsShown() const override;
  bool CheckIfGachaPeriodIsValid() override;
  void StopAllPickupTimer() override;
  void GachaPickupPopupCancelButtonClickCallback() override;
  void ReturnToPickup() override;
  void HideForBonusDetail() override;
  void ReturnFromBonusDetail() override;

  // --- Events of the views

  void OnGachaBannerClick(Ref<GachaBannerView> view) override { pages->OnGachaBannerClick(view); }
  void OnGachaStepupReturnButtonClick(bool returnToStepupBanner) override {
    pages->OnGachaStepupReturnButtonClick(returnToStepupBanner);
  }
  void OnGachaStepupButtonClick(int stepupIndex) override { pages->OnGachaStepupButtonClick(stepupIndex); }
  void OnGachaPickupReturnButtonClick() override { pages->OnGachaPickupReturnButtonClick(); }

  void OnGachaRecycleCardSelectButtonClick() override {
    if (IsPageOpen()) recycling->OnGachaRecycleCardSelectButtonClick();
  }
  void OnGachaRecycleButtonClick(Ref<View::Gacha::GachaOneTimeButtonView> view) override {
    if (IsPageOpen()) recycling->OnGachaRecycleButtonClick(view);
  }
  void OnRecycleGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                        Ref<View::Gacha::RecycleGachaConfirmPopupView> popupView) override {
    recycling->OnRecycleGachaButtonConfirmClick(gachaMstModel, popupView);
  }
  void OnRecycleGachaAllBooksAutomaticOpenConfirmClick() override {
    recycling->OnRecycleGachaAllBooksAutomaticOpenConfirmClick();
  }
  void OnRecycleGachaOneBookResultConfirmClick() override { recycling->OnRecycleGachaOneBookResultConfirmClick(); }
  void OnRecycleGachaResultOpenBookButtonClick(CardResult view) override {
    recycling->OnRecycleGachaResultOpenBookButtonClick(view);
  }
  void OnRecycleGachaAllBooksResultConfirmClick() override { recycling->OnRecycleGachaAllBooksResultConfirmClick(); }
  void OnRecycleGachaResultDetailButtonClick(CardResult view) override {
    recycling->OnRecycleGachaResultDetailButtonClick(view);
  }

  void OnGachaLimitBreakCardSelectButtonClick(Ref<View::Gacha::GachaLimitBreakButtonView> view) override {
    if (IsPageOpen()) limitBreak->OnGachaLimitBreakCardSelectButtonClick(view);
  }
  void OnGachaLimitBreakButtonClick(Ref<View::Gacha::GachaOneTimeButtonView> view) override {
    if (IsPageOpen()) limitBreak->OnGachaLimitBreakButtonClick(view);
  }
  void OnLimitBreakGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                           Ref<View::Gacha::LimitBreakGachaConfirmPopupView> popupView) override {
    limitBreak->OnLimitBreakGachaButtonConfirmClick(gachaMstModel, popupView);
  }

  void OnGachaButtonClick(Ref<View::Gacha::GachaOneTimeButtonView> view) override {
    if (IsPageOpen()) draw->OnGachaButtonClick(view);
  }
  void OnGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                 Ref<View::Gacha::GachaConfirmPopupView> popupView) override {
    draw->OnGachaButtonConfirmClick(gachaMstModel, popupView);
  }
  void OnGachaShopButtonClick() override {
    if (IsPageOpen()) draw->OnGachaShopButtonClick();
  }
  void OnGachaStepupLapBonusSelectionOkButtonClick(Ref<View::Gacha::GachaStepupLapBonusSelectPopup> popup) override {
    draw->OnGachaStepupLapBonusSelectionOkButtonClick(popup);
  }
  void OnGachaShopOkButtonClick() override;
  void OnGachaMedalTradeButtonClick() override;

  void OnGachaRateButtonClick() override {
    if (IsPageOpen()) sidePages->OnGachaRateButtonClick();
  }
  void OnGachaRatePopupCancelButtonClick(Ref<View::Gacha::GachaRateDetailPopupView> popupView) override;
  void OnGachaDetailButtonClick(Ref<GachaMainView> gachaMainView) override;
  void OnGachaLegalButtonClick() override { sidePages->OnGachaLegalButtonClick(); }
  void OnGachaContractButtonClick() override { sidePages->OnGachaContractButtonClick(); }
  void OnGachaDetailButtonClick(const std::string& url) override { sidePages->OnGachaDetailButtonClick(url); }
  void OnGachaBonusDetailButtonClick() override {
    if (IsPageOpen()) sidePages->OnGachaBonusDetailButtonClick();
  }

  void OnGachaConversationSkipButtonClick() override { presentation->OnGachaConversationSkipButtonClick(); }
  void OnGachaOneBookResultConfirmClick() override { presentation->OnGachaOneBookResultConfirmClick(); }
  void OnGachaRareCardGetConfirmClick(const CardMstModel& cardMstModel, const GachaRecord& gachaRecord,
                                      Callback<> nightmareDestroyCallback) override {
    presentation->OnGachaRareCardGetConfirmClick(cardMstModel, gachaRecord, std::move(nightmareDestroyCallback));
  }
  void OnGachaResultDetailButtonClick(CardResult view) override { presentation->OnGachaResultDetailButtonClick(view); }
  void OnGachaResultOpenBookButtonClick(CardResult view) override {
    presentation->OnGachaResultOpenBookButtonClick(view);
  }
  void OnGachaAllBooksResultConfirmClick() override { presentation->OnGachaAllBooksResultConfirmClick(); }
  void OnGachaAllBooksAutomaticOpenConfirmClick() override { presentation->OnGachaAllBooksAutomaticOpenConfirmClick(); }
  void OnOpenPromotionUrl(const std::string& androidUrl, const std::string& iosUrl) override {
    presentation->OnOpenPromotionUrl(androidUrl, iosUrl);
  }
  void OnQuarnGacheRerollButtonClick() override {}  // only a new player's draw can be repeated

  // An answer has been stored and its pictures are there; for screens that derive from this one.
  virtual void GachaExecPostProcessAdd() {}

  WIRED(GachaGeneralView, gachaGeneralView);
  WIRED(SwipeSurfaceManager, ropeSwipeSurfaceManager);  // over everything, while the rope or the lever can be pulled
  WIRED(SceneObject, orthographicPopupParts);           // for a lap's bonus

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;

 private:
  Routine Open();
  void ShowFirstPage(const GetGachaTopRes& top);
  Routine GoToReservedPickup(GachaGroup gachaGroup);
  Routine GoToReservedBannerList(GachaGroup gachaGroup);
  Routine GoToPickupDirectly();
  void PreparePickup();
  void ShowBannersInstead();
  void FadeHall(const AnimatorStateInfo& state);

  InitialData initialData;  // what is saved of the open page
};

}  // namespace Varek::Controller::Gacha

namespace Varek {
using Controller::Gacha::GachaAnimationController;
}  // namespace Varek
