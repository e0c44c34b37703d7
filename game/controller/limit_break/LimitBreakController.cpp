/*
 * Takes a card through a limit break: preview, payment check, request and animation. Preview()
 * draws the page and, if materials are chosen, asks the server what the break would give and cost.
 * That stored answer feeds the page, the detail popup and CanPay(), which decides whether the
 * button works. Send() keeps the log of the real break, and Present() plays it.
 */
#include "game/controller/limit_break/LimitBreakController.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "framework/common/DefaultContainer.h"
#include "game/global/language/TextKey.h"
#include "game/net/card/CardApi.h"
#include "game/view/limit_break/LimitBreakPopupView.h"

namespace Varek::Controller::LimitBreak {

SCENE("LimitBreak", LimitBreakController);

void LimitBreakController::OnLimitBreakExecute() {
  Log::Debug("LimitBreakExecute");
  Grow();
}

RoutineOf<bool> LimitBreakController::Preview() {
  ShowPage();
  // With no materials chosen there is nothing to ask, so the page counts as ready without a
  // request.
  co_return selectedMaterialModelList.empty() || co_await RequestPreview();
}

// Only the preview itself tells whether there is one; servers needn't set the flag beside it.
RoutineOf<bool> LimitBreakController::RequestPreview() {
  const auto answer =
      co_await CardApi::PreLimitBreak(baseCardModel->CardDataId(), CardDataIdsOf(selectedMaterialModelList),
                                      MaterialItems(), {}, ShowErrors({this, &LimitBreakController::Restart}));
  if (!answer) co_return false;
  // A card with 2 breaks needs a preview of at least 3. If it says 2, the materials bring nothing,
  // and the refusal returns before the preview is stored.
  if (answer->preLimitBreakLogData.afterLimitBreakCount <= baseCardModel->LimitBreakCount()) {
    constexpr TextKey lacksMaterials{20855};
    TellRefusal(answer->errorMessage, lacksMaterials());
    co_return false;
  }
  // Must be set before ShowPage(), which reads it for the frames, the cost and the button.
  cardPreLimitBreakLogDataModel = answer->preLimitBreakLogData;
  ShowPage();
  co_return true;
}

bool LimitBreakController::CanPay() const {
  // Without a preview the cost is unknown, so the answer is no. Having exactly the cost is enough.
  return cardPreLimitBreakLogDataModel && userModel->money >= cardPreLimitBreakLogDataModel->costMoney;
}

void LimitBreakController::ShowPage() {
  const auto& page = *limitBreakConfirmView;
  const auto& preview = cardPreLimitBreakLogDataModel;
  page.baseCardFrame->Initialize(*baseCardModel, preview);
  page.cardStatus->Initialize(*baseCardModel, preview);
  page.skillStatus->Initialize(*baseCardModel, preview);
  // A cost of 0 here only means that no preview exists; CanPay() still keeps the button off.
  page.material->Initialize(preview ? preview->costMoney : 0, selectedMaterialModelList, *baseCardModel);
  limitBreakConfirmView->SetCardLimitBreakButton(CanPay());
}

BaseInitialData LimitBreakController::DetailData() const {
  return LimitBreakPopupView::InitData{baseCardModel, cardPreLimitBreakLogDataModel};
}

void LimitBreakController::ShowGrowing(bool isGrowing) {
  CoverFooter({&cardMergeEffectParts->GetObject(), &effectMaskImage->GetObject()});
  effectMaskImage->GetObject().SetActive(isGrowing);
  // After growth the button returns only if the money still covers the previewed cost.
  limitBreakConfirmView->SetCardLimitBreakButton(!isGrowing && CanPay());
}

RoutineOf<GrowthScreen::Outcome> LimitBreakController::Send() {
  const auto answer = co_await CardApi::LimitBreak(
      baseCardModel->CardDataId(), CardDataIdsOf(selectedMaterialModelList), MaterialItems(), {}, ShowErrors());
  if (answer) limitBreakLog = answer->logData;
  co_return OutcomeOf(answer);
}

// Only a touch that comes when the result has been seen closes it.
Routine LimitBreakController::Present() {
  SoundManager::Instance()->Play(DefaultContainer::Resolve<ICommonSeConfig>()->SeLimitBreakAnimation());
  cardMergeEffectParts->InitializeLimitBreak(*baseCardModel, limitBreakLog);
  limitBreakConfirmView->material->MaterialEffectAnimation();
  co_await Seconds(2);
  limitBreakConfirmView->Animation();
  limitBreakConfirmView->baseCardFrame->ShineLimitBreaks();
  co_await Seconds(2);
  cardMergeEffectParts->GetObject().SetActive(true);
  co_await Seconds(0.5f);
  // Touches made during the 4.5 seconds so far are dropped. Otherwise an early one could end the
  // wait below at once.
  ForgetSkip();
  co_await UntilSkipped();
}

}  // namespace Varek::Controller::LimitBreak
