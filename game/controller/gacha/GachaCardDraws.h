#pragma once
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/model/gacha/GachaDataModel.h"
#include "game/model/gacha/GachaMstModel.h"
#include "game/view/gacha/recycle/RecycleGachaAnimationController.h"
#include "game/view/gacha/result/GachaResultView.h"

namespace Varek::Controller::Gacha {

class GachaAnimationController;

// A weapon is given for a draw, which a machine presents: the player chooses it on a screen of its own, confirms, and
// pulls the machine's handle. From the books on, GachaPresentation shows what was drawn. A part of the gacha's screen,
// which hands the events over.
class RecycleGachaDraw : public Component {
 public:
  using GachaMstModel = Model::Gacha::GachaMstModel;
  using CardResult = IGachaEventHandler::CardResult;

  void OnGachaRecycleCardSelectButtonClick();
  void OnGachaRecycleButtonClick(Ref<View::Gacha::GachaOneTimeButtonView> view);
  void OnRecycleGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                        Ref<View::Gacha::RecycleGachaConfirmPopupView> popupView);
  void OnRecycleGachaAllBooksAutomaticOpenConfirmClick();
  void OnRecycleGachaOneBookResultConfirmClick();
  void OnRecycleGachaResultOpenBookButtonClick(CardResult gachaCardResultView);
  void OnRecycleGachaAllBooksResultConfirmClick();
  void OnRecycleGachaResultDetailButtonClick(CardResult gachaCardResultView);

  // The screen's animators: of the pages, and of the presentation.
  void OnEnterState(const AnimatorStateInfo& state);
  void OnExitState(const AnimatorStateInfo& state);
  void StartAnimation();  // the pages have gone
  // The answer is there: the handle can be pulled as soon as it has its pictures.
  Routine RecycleGachaExecPostProcess(RecycleGachaExecRes answer);
  // The handle was pulled, and then let go.
  void Pull();
  void Release();

 private:
  GachaAnimationController& Screen() const;
  View::Gacha::GachaResultView& Results() const;
  const GachaDetailLogRecord* RecordOf(const CardResult& tile) const;  // or none

  Routine OfferDraw(Ref<View::Gacha::GachaOneTimeButtonView> view);
  RoutineOf<bool> CheckCard();  // what is wrong with it has been said when this is false
  static bool CheckIfRecycleGachaRepeatCountIsValid(int repeatCount);
  Routine Exec(GachaMstModel gachaMstModel, bool isUseOtherPayItem);

  void GenerateRecycleGachaAnimationBeforeResultController(int repeatCount);
  void LoadRecycleGachaAnimationBeforeResultController(int repeatCount);
  void OnWaitingForPull();
  void ArmLever();
  Routine OnRecycleGachaAnimationBegin();
  void ToRecycleGachaAnimation();
  void LaunchTenRecycleGachaAnimation();
  void OnRecycleGachaConversationEnd();

  void OnRecycleGachaResult();
  void ShowAllBooks();
  void OpenNextBook();

  void OnRecycleGachaEnd();
  void ClearAllRecycleCardData();
  void UpdateRecycleGachaCount();
  bool IsMustUpdateRecycleGacha(const Model::Gacha::GachaDataModel& data) const;
  void ResetRecycleGachaSceneAfterResult();

  std::optional<RecycleGachaExecRes> recycleGachaExecRes;                // until the draw has ended
  Ref<RecycleGachaAnimationController> recycleGachaAnimationController;  // while it is shown
};

// The player chooses three cards on a screen of its own, and draws for what lets them grow. The draw itself is that of
// every other series.
class LimitBreakGachaDraw : public Component {
 public:
  using GachaMstModel = Model::Gacha::GachaMstModel;

  void OnGachaLimitBreakCardSelectButtonClick(Ref<View::Gacha::GachaLimitBreakButtonView> view);
  void OnGachaLimitBreakButtonClick(Ref<View::Gacha::GachaOneTimeButtonView> view);
  void OnLimitBreakGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                           Ref<View::Gacha::LimitBreakGachaConfirmPopupView> popupView);
  void ClearCurrentGachaSeriesAllLimitBreakData();  // after the day's last draw

 private:
  GachaAnimationController& Screen() const;
  void ShowLimitBreakGachaConfirmPopupView(Ref<View::Gacha::GachaOneTimeButtonView> view);
};

}  // namespace Varek::Controller::Gacha
