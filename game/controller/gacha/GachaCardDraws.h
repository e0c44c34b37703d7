#pragma once
#include "engine/core/Component.h"
#include "engine/core/Log.h"
#include "game/event_handler/gacha/IGachaEventHandler.h"

namespace Engine {
struct AnimatorStateInfo;
}

namespace Varek::Controller::Gacha {

// A card is given for a draw, which a machine presents. Both are parts of the gacha's screen, which hands the events
// over.
class RecycleGachaDraw : public Component {
 public:
  using GachaMstModel = IGachaEventHandler::GachaMstModel;
  using CardResult = IGachaEventHandler::CardResult;

  void OnGachaRecycleCardSelectButtonClick() { PENDING("chooses a card for recycling"); }
  void OnGachaRecycleButtonClick(Ref<View::Gacha::GachaOneTimeButtonView> view) { PENDING("recycles a card"); }
  void OnRecycleGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                        Ref<View::Gacha::RecycleGachaConfirmPopupView> popupView) {
    PENDING("recycles a card");
  }
  void OnRecycleGachaAllBooksAutomaticOpenConfirmClick() {}
  void OnRecycleGachaOneBookResultConfirmClick() {}
  void OnRecycleGachaResultOpenBookButtonClick(CardResult gachaCardResultView) {}
  void OnRecycleGachaAllBooksResultConfirmClick() {}
  void OnRecycleGachaResultDetailButtonClick(CardResult gachaCardResultView) {}

  // The screen's animators: of the pages, and of the presentation.
  void OnEnterState(const AnimatorStateInfo& state) {}
  void OnExitState(const AnimatorStateInfo& state) {}
  void StartAnimation() {}  // the pages have gone
  // The lever was pulled, and then let go.
  void Pull() {}
  void Release() {}
};

// The player chooses cards, and draws for what lets them grow.
class LimitBreakGachaDraw : public Component {
 public:
  using GachaMstModel = IGachaEventHandler::GachaMstModel;

  void OnGachaLimitBreakCardSelectButtonClick(Ref<View::Gacha::GachaLimitBreakButtonView> view) {
    PENDING("chooses cards for a limit-break gacha");
  }
  void OnGachaLimitBreakButtonClick(Ref<View::Gacha::GachaOneTimeButtonView> view) {
    PENDING("draws from a limit-break gacha");
  }
  void OnLimitBreakGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                           Ref<View::Gacha::LimitBreakGachaConfirmPopupView> popupView) {
    PENDING("draws from a limit-break gacha");
  }
  void ClearCurrentGachaSeriesAllLimitBreakData() {}  // after the day's last draw
};

}  // namespace Varek::Controller::Gacha
