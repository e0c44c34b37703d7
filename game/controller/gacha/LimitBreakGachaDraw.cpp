/*
 * Handles the limit-break part of the gacha screen, working through the GachaAnimationController
 * found beside it. The card select button leads to the screen where cards are chosen, while the
 * draw button goes through checks, the choice of a bonus and a confirmation popup before the draw
 * itself runs. The series model that is current at each step is read anew from the screen's
 * models. The cards to draw for come from the id list of that series, so they must be set before
 * the draw button gets past its first check.
 */
#include "game/config/gacha/GachaDefine.h"
#include "game/controller/gacha/GachaAnimationController.h"
#include "game/event_handler/gacha/LimitBreakGachaMaterialSelectionData.h"
#include "game/view/gacha/GachaRefusePopupView.h"
#include "game/view/gacha/button/GachaCardDrawButtonViews.h"

namespace Varek::Controller::Gacha {

using namespace View::Gacha;
using Value = Data::Gacha::LimitBreakGachaSelectedCardValue;

GachaAnimationController& LimitBreakGachaDraw::Screen() const { return *GetComponent<GachaAnimationController>(); }

// Opens the choice of cards unless the period of the series is over. The pickup type is copied
// when the series has limit-break data; otherwise the default of the initial data stands.
void LimitBreakGachaDraw::OnGachaLimitBreakCardSelectButtonClick(Ref<GachaLimitBreakButtonView>) {
  const auto& models = *Screen().models;
  const auto& series = models.currentGachaSeriesModel;
  if (!Screen().models->CheckIfGachaPeriodIsValid(series)) return;
  LimitBreakGachaMaterialSelectionInitialData data{.gachaSeriesMstId = series->GachaSeriesMstId()};
  if (const auto& given = series->limitBreakGachaDataModel)
    data.pickupType = static_cast<GachaContext::LimitBreakGachaPickupType>(given->pickupType);
  // Only pickups of this series are handed on, because the next screen reports every flagged card
  // that is missing from this list.
  for (const auto& pickup : models.gachaModel->gachaPickupMstModelList)
    if (pickup->gachaSeriesMstId == data.gachaSeriesMstId) data.gachaPickupMstModelList.push_back(pickup);
  Screen().OnTransitionSceneStart(std::string(NameOf(SceneType::LimitBreakGachaMaterialSelection)), data);
}

void LimitBreakGachaDraw::OnGachaLimitBreakButtonClick(Ref<GachaOneTimeButtonView> view) {
  const auto& series = Screen().models->currentGachaSeriesModel;
  // This check comes before the timers are stopped, so a player who is only warned about missing
  // cards still sees the pickups move on.
  if (!series->IsLimitBreakGachaCardMstModelListSet())
    return Screen().OnShowPopup(GachaDefine::LimitBreakGachaWarningPopupName, {}, {},
                                GachaDefine::GachaPopupResourcesPath);
  Screen().pages->StopAllPickupTimer();
  if (!Screen().draw->CheckIfCoinIsEnough(view)) return;
  Screen().draw->SelectBonus(
      view, Guarded(this, [this](Ref<GachaOneTimeButtonView> view) { ShowLimitBreakGachaConfirmPopupView(view); }));
}

// Runs once a bonus has been selected. Cancelling the popup goes to the screen's own callback,
// which lets the pickups go on.
void LimitBreakGachaDraw::ShowLimitBreakGachaConfirmPopupView(Ref<GachaOneTimeButtonView> view) {
  const auto& models = *Screen().models;
  Screen().OnShowPopup(
      GachaDefine::LimitBreakGachaConfirmOKPopupName,
      GachaConfirmCommonPopupView::InitialData(
          models.currentGachaSeriesModel, *view, Model::User::UserModel::Coin(), models.gachaMstContainer,
          {&Screen(), &GachaAnimationController::GachaPickupPopupCancelButtonClickCallback}),
      {}, GachaDefine::GachaPopupResourcesPath);
}

void LimitBreakGachaDraw::OnLimitBreakGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                                              Ref<LimitBreakGachaConfirmPopupView> popupView) {
  const auto& series = Screen().models->currentGachaSeriesModel;
  // The draw is the common one; what makes it a limit-break draw is the list of chosen card ids.
  Screen().draw->OnCommonGachaExec(gachaMstModel, popupView, popupView->InitData().repeatCount,
                                   series->LimitBreakGachaCardMstIdList(), popupView->UseOtherPayItem());
}

void LimitBreakGachaDraw::ClearCurrentGachaSeriesAllLimitBreakData() {
  const auto& series = Screen().models->currentGachaSeriesModel;
  // The choice is held in the selected card value, in the series and in the view. The view comes
  // last, as it is given the series with its list already reset.
  Value::EraseValue(Screen().models->limitBreakGachaSelectedCardValue, series->GachaSeriesMstId());
  series->ResetLimitBreakGachaCardMstIdList();
  Screen().gachaTransitionView->InitUnSetLimitBreakPickupView(series);
}

}  // namespace Varek::Controller::Gacha
