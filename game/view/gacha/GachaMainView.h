/*
 * Declares the page that ties the two pickup boards to the draw buttons, the period and the
 * related buttons below them. A caller runs one of the set-up methods, then turns pages by flick
 * or index, and uses the returned kind to bring the page in. The stored series, the current kind
 * and the current ids are shared by both boards, so a call for one board changes what the getters
 * say for both. The models and masters are passed into the calls that need them and, apart from
 * the series and its pickups, are not kept as members.
 */
#pragma once
#include "game/view/gacha/GachaPeriodView.h"
#include "game/view/gacha/GachaRateViews.h"
#include "game/view/gacha/button/GachaButtonView.h"
#include "game/view/gacha/pickup/GachaPickupView.h"
#include "game/view/gacha/step_up/GachaStepupPickupView.h"

namespace Varek::View::Gacha {

// The page behind a banner: the pickups of its series on one of two boards, and below them the ways to draw, the time
// that is left, and the ways to other pages. What shows a page says of what kind it is, so that it can be brought in.
class GachaMainView : public Component {
 public:
  using GachaPickupType = GachaContext::GachaPickupType;

  // Set-up. A new player's page has nothing below its board.
  GachaPickupType Initialize(const Ptr<GachaSeriesModel>& gachaSeriesModel, const GachaModel& gachaModel,
                             const GachaMstContainer& gachaMstContainer, bool isTutorial);
  // Returns no kind, unlike the other set-ups; CurrentPickupType has it afterwards.
  void InitializeStepup(const Ptr<GachaSeriesModel>& gachaSeriesModel, const GachaModel& gachaModel,
                        const GachaMstContainer& gachaMstContainer);
  GachaPickupType InitializeRecycle(const Ptr<GachaSeriesModel>& gachaSeriesModel, const GachaModel& gachaModel,
                                    const GachaMstContainer& gachaMstContainer);
  // For a limit-break series whose chosen cards are to be cleared from the board. It leaves the
  // buttons below as they are.
  GachaPickupType ResetLimitBreakPickupView(const Ptr<GachaSeriesModel>& gachaSeriesModel);
  void SetUnsetLimitBreakGachaBoard();

  // The pages of the normal board.
  GachaPickupType RefreshPickup(bool isLeftFlick, const GachaModel& gachaModel,
                                const GachaMstContainer& gachaMstContainer);
  // For a series with words first, index 0 is the page of words and the pickups start at 1.
  GachaPickupType SetNextPickupUI(int pickupIndex, const GachaModel& gachaModel,
                                  const GachaMstContainer& gachaMstContainer);
  GachaPickupType ReloadCurrentPickup(const GachaModel& gachaModel, const GachaMstContainer& gachaMstContainer);
  void FadeoutCurrentPickup();
  // Uses the kind of the last card page, which is None until one has been shown.
  void InitBackground() { gachaPickupView->InitBackground(currentGachaPickupType); }

  // The board of steps.
  void RefreshStepupPickup(bool isLeftFlick, const GachaModel& gachaModel, const GachaMstContainer& gachaMstContainer);
  void RefreshCurrentStepupPickup(const GachaModel& gachaModel, const GachaMstContainer& gachaMstContainer);
  // Despite the shared name, this picks a step by its index, while the overload above turns the
  // page of pickups. It needs the board of steps.
  void RefreshStepupPickup(int stepupIndex) { gachaStepupPickupView->Select(stepupIndex); }
  void FlickStepupPickup(bool isLeftFlick) { gachaStepupPickupView->Flick(isLeftFlick); }
  void RefreshUnderPickupStepupUI(const Ptr<GachaSeriesModel>& gachaSeriesModel, const GachaModel& gachaModel);

  // Both boards.
  void InitializeAllTimer(std::function<void()> automaticGachaPickupViewFlick,
                          std::function<void()> automaticStepupGachaPickupViewFlick);
  void ResetAllPickupTimer();
  void StopAllPickupTimer();
  // Takes the answer ready-made; the page doesn't count its pickups here.
  void SetAllSwipeSurface(bool hasMoreThanOnePickupData);
  void DisableButtonAndRarityEffect();
  void DisableRarityEffect();
  void DisableSpine();
  void FadeoutSpine();
  void FadeoutStepupSpine();

  // The draw buttons after a draw. Each does nothing for a series of another kind.
  void UpdateSSGachaButtonViewUI(const GachaSeriesModel& gachaSeriesModel, const GachaMstContainer& gachaMstContainer,
                                 bool isAnniversary);
  void UpdateFreeGachaButtonViewUI(const Ptr<GachaSeriesModel>& gachaSeriesModel, bool isAnniversary);
  void UpdateRecycleGachaButtonViewUI(const GachaSeriesModel& gachaSeriesModel, bool isAnniversary);
  // True when the series is a limit break and the button view reports true; false for other kinds,
  // whose buttons stay untouched.
  bool UpdateLimitBreakGachaButtonViewUI(const GachaSeriesModel& gachaSeriesModel);
  void UpdateLoopGachaButtonViewUI(const GachaModel& gachaModel, const GachaSeriesModel& gachaSeriesModel);
  void UpdateTicketGachaButtonViewUI(const GachaSeriesModel& gachaSeriesModel);
  void ClearRecycleGachaButtonCardViewUI(const GachaSeriesModel& gachaSeriesModel);
  void SetLimitedGachaButtonViewUIAfterTransition(const Ptr<GachaSeriesModel>& gachaSeriesModel);

  Ref<Gacha::GachaPickupView> GachaPickupView() const { return gachaPickupView; }
  Ref<Gacha::GachaStepupPickupView> GachaStepupPickupView() const { return gachaStepupPickupView; }  // or none
  // Of the card that was shown last. The job is 0 for a card that brings none.
  int CurrentCardMstId() const { return currentCardMstId; }
  // On the board of steps the id can be set although the character itself was not found.
  int CurrentJobMstId() const { return currentJobMstId; }
  // Doesn't tell of collection or unset limit-break pages. Those kinds come back from the calls
  // that show them.
  GachaPickupType CurrentPickupType() const { return currentGachaPickupType; }

 protected:
  void OnCreate() override;

 private:
  using Pickups = std::vector<GachaPickupMstModel>;
  // Initialized by member name, so the order of the members must fit the initializers in
  // CheckStepupPickupUI. An empty one means that nothing can be shown.
  struct StepupPickup {
    CardMstModel weapon, nightmare;
    Ptr<CharacterModel> job;
    Vector2 offset;
  };

  // Callers name the members they want and the others become false. The names must be given in
  // this order.
  struct RelatedButtons {
    bool medal, bonus, shop, campaign;
  };

  void BeginSetup(const Ptr<GachaSeriesModel>& series, const GachaModel& gachaModel,
                  const GachaMstContainer& gachaMstContainer);
  // Expects the series to be set up already; it switches boards and fills nothing.
  void ShowBoard(bool isStepup);
  bool HasWordsFirst() const;  // a page of them before the first pickup
  void PlacePeriod(Vector2 place);
  void ShowCurrentStep();
  void CreateButtonView();
  void SetUnderPickupUI(const GachaModel& gachaModel, const GachaMstContainer& gachaMstContainer);
  // Gives the second draw for the period view, or an empty model when the kind has a single way to
  // draw.
  GachaMstModel SetGachaButtonViewUI(const GachaMstModel& one, const GachaModel& gachaModel,
                                     const GachaMstContainer& gachaMstContainer);
  GachaMstModel SetNormalGachaUI(const GachaMstModel& one, bool isAnniversary);
  void SetGachaRelatedButtons(RelatedButtons shown);
  void SpreadRelatedButtons() const;

  static GachaPickupType TypeOf(int objectType, bool bringsJob);
  void FillPage(const GachaPickupMstModel::RecordClass& pickup, const CardMstModel& card,
                const Ptr<CharacterModel>& job, const GachaMstContainer& gachaMstContainer);
  static GachaPickupMstModel GetPickupMstModel(int gachaPickupMstId, const GachaModel& gachaModel);
  Pickups PickupsThatExist(const GachaModel& gachaModel, const GachaMstContainer& gachaMstContainer) const;
  GachaPickupMstModel GetNormalPickupMstModel(int pickupIndex) const;
  // The one way by which card pages reach the normal board. An empty pickup is allowed and gives
  // None.
  GachaPickupType SetPickupUI(const GachaPickupMstModel& pickup, const GachaMstContainer& gachaMstContainer);
  GachaPickupType SetLimitBreakPickupUI(int pickupIndex, const GachaModel& gachaModel,
                                        const GachaMstContainer& gachaMstContainer);
  GachaPickupType SetCollectionPickupUI(const GachaModel& gachaModel);
  GachaPickupType ShowUnsetLimitBreakPage();
  void UpdateRecycleWarning(const CardMstModel& card, const GachaMstContainer& gachaMstContainer);
  // Records the current kind and ids besides giving the result, so it is not a mere lookup.
  StepupPickup CheckStepupPickupUI(int pickupIndex, const GachaModel& gachaModel,
                                   const GachaMstContainer& gachaMstContainer);
  void ShowStepupPickup(int pickupIndex, const GachaModel& gachaModel, const GachaMstContainer& gachaMstContainer);

  WIRED(Gacha::GachaPickupView, gachaPickupView);
  // Optional parts may be missing from a scene, so code that is shared by all kinds of series
  // tests them before use.
  WIRED_OPTIONAL(Gacha::GachaStepupPickupView, gachaStepupPickupView);
  WIRED_OPTIONAL(GachaPeriodView, gachaPeriodView);
  WIRED(SceneObject, gachaButtonViewParent);
  // CreateButtonView makes a fresh copy of this for every set-up except that of the tutorial.
  WIRED_TEMPLATE(GachaButtonView, gachaButtonViewPrefab);
  WIRED_OPTIONAL(GachaMedalTradeTransitionButton, medalButton);
  WIRED_OPTIONAL(GachaChristmasWebViewButton, christmasButton);
  WIRED_OPTIONAL(GachaShopTransitionButton, shopButton);
  WIRED_OPTIONAL(GachaWebViewContractButton, lawButton);
  WIRED_OPTIONAL(GachaBonusDetailButton, gachaBonusDetailButton);
  WIRED_OPTIONAL(GachaRateButton, gachaRateButton);

  // From the middle of one related button to the next, in the row that SpreadRelatedButtons lays
  // out.
  AUTHORED(float, relatedButtonDistance, 180);

  // Where things lie, by the kind of series.
  AUTHORED(Vector2, noDetailButtonCaseButtonViewGroupVector, 0, -285);
  AUTHORED(Vector2, detailButtonCaseButtonViewGroupVector, 0, -280);
  AUTHORED(Vector2, detailButtonCaseLimitedButtonViewGroupVector, 0, -310);
  AUTHORED(Vector2, collectionFreeGachaButtonViewGroupVector, 0, -240);
  AUTHORED(Vector2, timeAndRateViewGroupVector, 0, -125);
  AUTHORED(Vector2, stepupTimeAndRateViewGroupVector, 0, -135);
  AUTHORED(Vector2, stepupGachaButtonViewGroupVector, 0, -293);
  // For the related buttons, the y of these places is what counts. SpreadRelatedButtons gives a
  // shown button a new x right after it has been placed.
  AUTHORED(Vector2, medalExchangeButtonPosition);
  AUTHORED(Vector2, medalExchangeButtonCenteredPosition, 55, 0);
  AUTHORED(Vector2, christmasButtonDefaultPosition, 0, -2);
  AUTHORED(Vector2, christmasButtonCenteredPosition, 55, -2);
  AUTHORED(Vector2, normalGachaBonusDetailPosition, 255, 575);
  AUTHORED(Vector2, stepupGachaBonusDetailPosition, 255, 585);

  // Empty until CreateButtonView has run. A later set-up destroys the old view, so a reference to
  // it must not be kept across set-ups.
  Ref<GachaButtonView> gachaButtonView;
  Pickups pickups;  // of the series; those without a master or a card are left out
  // Replaced by the set-ups, by ResetLimitBreakPickupView and by RefreshUnderPickupStepupUI. Most
  // other methods read it without a test.
  Ptr<GachaSeriesModel> gachaSeriesModel;
  // True from set-up until SetPickupUI has filled its first card page.
  bool isFirstPickupAppear = false;
  int currentCardMstId = 0, currentJobMstId = 0;
  // Also the kind that the next background change starts from, so it must be written after
  // SwitchBackground.
  GachaPickupType currentGachaPickupType = GachaPickupType::None;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaMainView;
}  // namespace Varek
