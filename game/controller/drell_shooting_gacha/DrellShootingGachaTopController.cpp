/*
 * Loads the back alley's state, lets the player choose a probability and starts a draw. Open
 * fetches the top response, which the popups, the draw and the two list scenes then work from. The
 * chosen probability decides the draw on offer, the button and the background. A confirmed draw
 * leads to the movie or straight to the result, and a failed call leads home after its errors are
 * shown.
 */
#include "game/controller/drell_shooting_gacha/DrellShootingGachaTopController.h"

#include "game/config/drell_shooting_gacha/DrellShootingGachaDefine.h"
#include "game/controller/common/MoveMask.h"
#include "game/view/common/popup/TicketConfirmPopupView.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/drell_shooting_gacha/DrellShootingGachaBackgroundView.h"
#include "game/view/drell_shooting_gacha/DrellShootingGachaProbabilitySelectPopUpView.h"

namespace Varek::Controller::DrellShootingGacha {

using namespace View::DrellShootingGacha;
using ControllerExtension::Common::MoveMask;
using Define = DrellShootingGachaDefine;

SCENE("DrellShootingGachaTop", DrellShootingGachaTopController);

// The scene comes into view only at the end, after the response has arrived and the views are
// filled. On a failed call it stops early, and TellAndGoHome takes the player away.
Routine DrellShootingGachaTopController::Open() {
  MoveMask mask;
  CheckItemMasters();
  const auto top = co_await DrellShootingGachaApi::GetDrellShootingGachaTop(
      {}, Callback(this, &DrellShootingGachaTopController::TellAndGoHome));
  if (!top) co_return;
  getDrellShootingGachaTopRes = *top;
  const auto& info = getDrellShootingGachaTopRes.boxShootingGachaInfo;
  // A box from an earlier draw is still waiting, so its content is fetched and the result scene
  // opened instead. Nothing of this scene is set up in that case.
  if (top->isTransitionToResult) {
    const auto box = co_await DrellShootingGachaApi::GetDrellShootingGachaContent(
        {}, Callback(this, &DrellShootingGachaTopController::TellAndGoHome));
    if (!box) co_return;
    // Has to come before the move, while the mask is still in scope; the same order is kept in
    // Draw.
    mask.LeaveToMove();
    co_return DoNotAddQueueDataTransitionSceneStart(SceneType::DrellShootingGachaResult,
                                                    DrellShootingGachaResultInitialData{*box});
  }
  if (info.IsShowMiniTutorial()) CheckAndPlayMiniTutorialWithoutUserMiniTutorialData(info.miniTutorialType);
  // Sets the choice through the same method as the popup, so button and background match the
  // default from the start.
  OnSetProbability(info.defaultProbabilityId);
  topView->SetUI(getDrellShootingGachaTopRes);
  webViewButton->SetWebViewUrl(info.howToPlayUrl);
  // Gives the views just filled the rest of the frame before the scene starts to move in.
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

// Stores the id first, as the draw looked up next depends on the choice. There may be no such
// draw: the button view is told so with a null pointer, while the background keeps its present
// picture.
void DrellShootingGachaTopController::OnSetProbability(int value) {
  probabilityId = value;
  const auto* draw = ChosenDraw();
  topView->SetExecButtonUI(draw);
  const auto background = BackCanvas::Instance()->BackGroundObj();
  if (!draw || !background) return;
  if (const auto alley = background->GetComponent<DrellShootingGachaBackgroundView>())
    alley->SetTexture(draw->probabilityId);
}

void DrellShootingGachaTopController::OnProbabilityChoiceButtonClick() {
  OnShowPopup(Define::ProbabilitySelectPopupViewName, DrellShootingGachaProbabilitySelectPopUpView::InitialData{
                                                          getDrellShootingGachaTopRes,
                                                          ChosenDraw()->probabilityId,
                                                          {this, &DrellShootingGachaTopController::OnSetProbability}});
}

// --- A draw

void DrellShootingGachaTopController::OnExecButtonClick() {
  const auto& info = getDrellShootingGachaTopRes.boxShootingGachaInfo;
  const auto& draw = *ChosenDraw();
  // The popup gets all it needs to refuse a draw as well: the tickets held, the price and the text
  // for a refusal. A note that doesn't apply is passed as an empty text.
  OnShowPopup(Define::TopExecConfirmPopupViewName,
              TicketConfirmPopupView::InitialData{
                  .question = draw.isSpecial ? Define::TopSpecialExecConfirmPopupTitleText()
                                             : Define::GetTopExecConfirmPopupTitleText(draw.price, draw.repeatCount),
                  .ticketNum = info.ticketNum,
                  .price = draw.price,
                  .canDraw = draw.canDraw,
                  .refusal = Define::TopExecConfirmPopupErrorText(),
                  .notes = {info.isJoinGuild ? "" : Define::TopExecConfirmPopupNoGuildText(),
                            info.isRemainLimitedRateObject ? "" : Define::TopExecConfirmPopupSpecialEndText(),
                            draw.isShowWarningText ? Define::TopSpecialWarningText() : ""},
                  .okAct = [this, id = draw.probabilityId] { OnExecConfirmButtonClick(id); }});
}

void DrellShootingGachaTopController::OnExecConfirmButtonClick(int value) { StartTask(Draw(value)); }

// The id comes from the popup's callback, which fixed it when the popup was opened, so the draw is
// the one that the player was asked about.
Routine DrellShootingGachaTopController::Draw(int value) {
  MoveMask mask;
  const auto box = co_await DrellShootingGachaApi::DrellShootingGachaExec(
      {value}, {}, Callback(this, &DrellShootingGachaTopController::TellAndGoHome));
  if (!box) co_return;
  mask.LeaveToMove();
  // The player can skip the movie. Both ways carry the same response, and the movie scene passes
  // it on to the result.
  if (topView->ExecAnimationSkipState())
    DoNotAddQueueDataTransitionSceneStart(SceneType::DrellShootingGachaResult,
                                          DrellShootingGachaResultInitialData{*box});
  else
    DoNotAddQueueDataTransitionSceneStart(SceneType::DrellShootingGachaAnimation,
                                          DrellShootingGachaAnimationInitialData{*box});
}

// --- The lists

void DrellShootingGachaTopController::OnHistoryTransitionButtonClick() {
  // Hands the loaded response to the list scene, which can then show its content without another
  // call.
  OnTransitionSceneStart("DrellShootingGachaHistory", InitialData{getDrellShootingGachaTopRes});
}
void DrellShootingGachaTopController::OnRewardTransitionButtonClick() {
  OnTransitionSceneStart("DrellShootingGachaReward", InitialData{getDrellShootingGachaTopRes});
}

}  // namespace Varek::Controller::DrellShootingGacha
