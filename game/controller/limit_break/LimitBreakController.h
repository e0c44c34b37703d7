/*
 * Puts a card's limit break on top of MaterialGrowthScreen by overriding its steps. The server's
 * answers are held in two members, so that one step can leave them for the next to show.
 */
#pragma once
#include "game/controller/card/MaterialGrowthScreen.h"
#include "game/view/card_merge/CardMergeEffectView.h"
#include "game/view/limit_break/LimitBreakViews.h"

namespace Varek::Controller::LimitBreak {

// The screen on which a card's level and skills get room to rise, up to four times.
class LimitBreakController : public MaterialGrowthScreen, public ILimitBreakExecuteEventHandler {
 public:
  LimitBreakController() : MaterialGrowthScreen(PageType::LimitBreak) {}

  void OnLimitBreakExecute() override;
  void OnEffectSkip() override { Skip(); }

 private:
  RoutineOf<bool> Preview() override;
  // A card with its last limit break already done can't serve as the base.
  bool IsBase(const CardModel& card) const override { return !card.IsMaxLimitBreakCount(); }
  RoutineOf<bool> RequestPreview();
  void ShowPage();
  void ShowGrowing(bool isGrowing) override;
  RoutineOf<Outcome> Send() override;
  Routine Present() override;
  BaseInitialData DetailData() const override;
  bool CanPay() const;

  WIRED(View::Common::TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(LimitBreakConfirmView, limitBreakConfirmView);
  WIRED(CardMergeEffectView, cardMergeEffectParts);
  WIRED(LimitBreakSkipButton, effectMaskImage);

  // Empty until a preview has been accepted, and CanPay() is false for as long as it is.
  std::optional<CardPreLimitBreakLogDataModel> cardPreLimitBreakLogDataModel;
  // Written by Send() when an answer came, and read by Present() afterwards.
  CardLimitBreakLogDataModel limitBreakLog;
};

}  // namespace Varek::Controller::LimitBreak
