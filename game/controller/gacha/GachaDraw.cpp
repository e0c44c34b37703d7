/*
 * Takes a tap on a draw button through payment check, bonus choice and confirmation to the
 * server's draw, and hands the answer to the presentation. Each step that needs the player opens a
 * popup, which carries the callbacks for going on and for cancelling, so control returns through
 * the popup's events rather than to the caller. The current series in the screen's models is the
 * state the steps share: the chosen bonus is stored on it and read from it when the request is
 * built. Request and opening animation run side by side and meet in GachaExecPostProcess.
 */
#include "game/controller/gacha/GachaDraw.h"

#include <algorithm>

#include "game/config/gacha/GachaDefine.h"
#include "game/controller/gacha/GachaAnimationController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/gacha/GachaApi.h"
#include "game/util/adjust/VarekAdjustHelper.h"
#include "game/view/gacha/GachaRefusePopupView.h"
#include "game/view/gacha/step_up/GachaStepupLapBonusSelectPopup.h"

namespace Varek::Controller::Gacha {

using namespace View::Gacha;
using Model::User::UserModel;

static void ShowGachaPopup(const char* name, const BaseInitialData& data) {
  CurrentScreen::ShowPopup(name, data, {}, GachaDefine::GachaPopupResourcesPath);
}

GachaAnimationController& GachaDraw::Screen() const { return *GetComponent<GachaAnimationController>(); }

// Whichever popup the player closes without drawing, the page goes on.
Callback<> GachaDraw::Cancel() const {
  return {&Screen(), &GachaAnimationController::GachaPickupPopupCancelButtonClickCallback};
}

void GachaDraw::OnGachaButtonClick(DrawButton view) {
  // The timers stop before the checks because a refusal opens a popup too. The popups opened from
  // here get Cancel() as their way back to the page.
  Screen().pages->StopAllPickupTimer();
  // Payment comes before the advertisement: a player who can't meet the price is refused and isn't
  // offered the movie.
  if (!CheckIfHaveEnoughToDraw(view)) return;
  const auto& series = Screen().models->currentGachaSeriesModel;
  const auto& adMovie = Screen().adMovie;
  if (adMovie->IsOffered(*series, view->GachaMstModel()))
    return void(StartTask(adMovie->ShowAdMovieConfirmPopup(series->GachaSeriesMstId())));
  // The function may be called at once or much later, after the player has chosen a bonus in a
  // popup.
  SelectBonus(view, Guarded(this, [this](DrawButton view) { ShowGachaConfirmPopupView(view); }));
}

// --- Whether the player can pay

bool GachaDraw::CheckIfHaveEnoughToDraw(const DrawButton& view) {
  return Screen().models->currentGachaSeriesModel->IsTicketGacha() ? CheckIfTicketIsEnough(view)
                                                                   : CheckIfCoinIsEnough(view);
}
bool GachaDraw::CheckIfCoinIsEnough(const DrawButton& view) {
  // The other pay item is looked at only when the coins fall short. With 200 coins, a price of 300
  // and 300 of the item, the draw is allowed; with 299 of it the refusal appears and names the
  // coins.
  if (UserModel::Coin() >= view->Price() || CheckOtherPayItemIsEnough(view)) return true;
  ShowRefusal(UserModel::Coin(), true, view);
  return false;
}
// Tickets have no substitute: the price is compared with the ticket number alone, and other pay
// items aren't considered.
bool GachaDraw::CheckIfTicketIsEnough(const DrawButton& view) {
  const int tickets = Screen().models->currentGachaSeriesModel->TicketNum();
  if (tickets >= view->Price()) return true;
  ShowRefusal(tickets, true, view);
  return false;
}

// Says yes only if the series allows such an item, the player has an entry for it, it counts as
// visible and its number covers the price. The price is the same figure as for coins, so 300 coins
// compare with 300 items.
bool GachaDraw::CheckOtherPayItemIsEnough(const DrawButton& view) const {
  const auto& models = *Screen().models;
  const auto& series = models.currentGachaSeriesModel;
  if (!series->IsOtherItemPayGacha()) return false;
  const int itemMstId = series->UniqueGachaMstModel()->payItemId;
  const auto& held = models.itemDataModelList;
  const auto holding = std::ranges::find(held, itemMstId, [](const auto& each) { return each->itemMstId; });
  // The test against end() must stay first, as the two after it dereference the entry.
  return holding != held.end() &&
         ItemModel::IsVisibleOtherPayItem(*holding, models.gachaMstContainer->ItemMstModelList().Find(itemMstId)) &&
         (*holding)->num >= view->Price();
}

void GachaDraw::OnGachaShopButtonClick() {
  Screen().pages->StopAllPickupTimer();
  // False and the null button tell the popup that it was opened from the shop button and not by a
  // draw that couldn't be paid.
  ShowRefusal(UserModel::Coin(), false, nullptr);
}

void GachaDraw::ShowRefusal(int currentAmount, bool gachaRefused, const DrawButton& view) {
  const auto& models = *Screen().models;
  ShowGachaPopup(GachaDefine::GachaRefusePopupPopupName,
                 GachaRefusePopupView::InitialData(currentAmount, gachaRefused, models.currentGachaSeriesModel,
                                                   models.gachaMstContainer, Cancel(), view));
}

// --- What the player is asked

// The player chooses among several. What repeats for ever comes with the draw that is counted, and not with the others
// of its series.
void GachaDraw::SelectBonus(DrawButton view, std::function<void(DrawButton)> onShowGachaConfirmPopupView) {
  const auto& series = Screen().models->currentGachaSeriesModel;
  // Cleared before anything is asked, so that a bonus chosen for an earlier draw and then
  // cancelled doesn't stay on the series.
  series->ClearSelectedBonusMstModel();
  if (series->IsCanSelectBonusCountOrStep(view->GachaMstModel()))
    return ShowBonusSelectionPopup(view, std::move(onShowGachaConfirmPopupView));
  if (series->IsStepupGacha() || view->GachaMstModel()->isGachaCountBonus)
    series->AutomaticallySelectBonusCountModelIfBonusCountLimitReached();
  // With nothing to choose, the confirmation follows directly, within the same call.
  onShowGachaConfirmPopupView(view);
}

void GachaDraw::ShowBonusSelectionPopup(DrawButton view, std::function<void(DrawButton)> onShowGachaConfirmPopupView) {
  const auto& models = *Screen().models;
  const auto& series = models.currentGachaSeriesModel;
  // The popup takes over the continuation together with the button, as both are needed again when
  // the player presses OK.
  ShowGachaPopup(GachaDefine::GachaStepupLapBonusSelectPopup,
                 GachaStepupLapBonusSelectPopup::InitData{
                     .gachaMstContainer = models.gachaMstContainer,
                     .gachaSeriesModel = series,
                     .bonusMstModelList = series->GachaBonusCurrentCommonMstModelList(),
                     .onShowGachaConfirmPopupView = std::move(onShowGachaConfirmPopupView),
                     .gachaOneTimeButtonView = view,
                     .cancelAct = Cancel(),
                     .resumeAnimatorAction = {&Screen(), &GachaAnimationController::ReturnToPickup},
                     .itemDataModelList = models.itemDataModelList,
                     .characterModelList = models.characterModelList});
}

void GachaDraw::OnGachaStepupLapBonusSelectionOkButtonClick(Ref<GachaStepupLapBonusSelectPopup> popup) {
  // The popup is hidden first and still read afterwards, so hiding must leave its choice and its
  // continuation intact.
  Screen().OnHidePopupImmediate(popup);
  const auto& series = Screen().models->currentGachaSeriesModel;
  // A constant bonus isn't a choice, so nothing is stored for such a series. Otherwise the bonus
  // must be set before the confirmation is shown.
  if (!series->IsConstantBonusGacha()) series->SetSelectedBonusMstModel(popup->SelectBonusMstModel());
  popup->OnShowGachaConfirmPopupView();
}

void GachaDraw::ShowGachaConfirmPopupView(DrawButton view) {
  const auto& models = *Screen().models;
  const auto& series = models.currentGachaSeriesModel;
  ShowGachaPopup(GachaDefine::GachaConfirmOKPopupName,
                 GachaConfirmCommonPopupView::InitialData(series, *view, series->CurrentAmount(),
                                                          models.gachaMstContainer, Cancel()));
}

void GachaDraw::OnGachaButtonConfirmClick(const GachaMstModel& gachaMstModel, Ref<GachaConfirmPopupView> popupView) {
  // The card list stays empty here; only a limit break draw has cards to send.
  OnCommonGachaExec(gachaMstModel, popupView, popupView->InitData().repeatCount, {}, popupView->UseOtherPayItem());
}

// --- The draw

void GachaDraw::OnCommonGachaExec(const GachaMstModel& gachaMstModel, Ref<View::Common::PopupView> popupView,
                                  int repeatCount, std::vector<int> limitBreakCardMstIdList, bool isUseOtherPayItem) {
  const auto masks = IEventMask::Instance();
  const auto& presentation = Screen().presentation;
  if (presentation->IsUnderWay()) return;  // a second tap on OK
  const auto& series = Screen().models->currentGachaSeriesModel;
  // Checked again at this point because the period can run out while the popup is open. Nothing
  // has been sent yet, so closing the popup, if there is one, is all it takes.
  if (!Screen().models->CheckIfGachaPeriodIsValid(series)) {
    if (popupView) Screen().OnHidePopup(popupView, Cancel());
    return;
  }
  masks->Show(MaskType::Scene);
  // An unexpected count is logged and the draw goes on with it.
  if (!GachaContext::CheckRepeatCount(repeatCount))
    Log::Warning(GachaDefine::InvalidRepeatCountWarningText, repeatCount);
  // This mask stays up until GachaExecPostProcess has the presentation prepared.
  masks->Show(MaskType::Transition);
  StartTask(Exec(gachaMstModel, std::move(limitBreakCardMstIdList), isUseOtherPayItem));

  // The curtain rises while the server draws.
  presentation->SwapGachaAnimationBeforeResultPrefab(repeatCount);
  const auto& music = series->gachaSeriesDataRecord;
  GachaPresentation::PlayGachaAnimationBGM(music.cueSheetName, music.cueName);
  GachaContext::Instance().SetRopeSwipeMode();
  presentation->StartGachaAnimation(popupView);
}

// The parameters are values because the routine outlives the call that started it. The series is
// read only while the request is being built, before the wait.
Routine GachaDraw::Exec(GachaMstModel gachaMstModel, std::vector<int> limitBreakCardMstIdList, bool isUseOtherPayItem) {
  const auto& series = Screen().models->currentGachaSeriesModel;
  const auto answer =
      co_await Net::Http::Gacha::GachaApi::GachaExec({.gachaMstId = gachaMstModel->gachaMstId,
                                                      .gachaType = gachaMstModel->gachaType,
                                                      .cardMstIds = std::move(limitBreakCardMstIdList),
                                                      .gachaStepUpLapBonusMstId = series->GachaStepUpLapBonusMstId(),
                                                      .gachaCountBonusMstId = series->GachaCountBonusMstId(),
                                                      .isUsePayItem = isUseOtherPayItem},
                                                     LeadToTitle());
  // Without an answer neither the tracking nor the presentation takes place, so a failed draw
  // isn't counted as one. The errors go to the handler from LeadToTitle.
  if (!answer) co_return;
  Util::VarekAdjustHelper::OnExecGacha(gachaMstModel);
  StartTask(GachaExecPostProcess(*answer));
}

// Both functions run later and at different times, the first when the request fails and the second
// from the popup's callback, so each is guarded on its own.
ApiErrors GachaDraw::LeadToTitle() {
  return Guarded(this, [this](const std::vector<BriscResError>& errors) {
    Screen().OnShowErrorPopup(errors, Guarded(this, [this] { Screen().OnTransitionSceneStart(SceneType::Login); }));
  });
}

Routine GachaDraw::GachaExecPostProcess(GachaExecRes answer) {
  const auto& presentation = Screen().presentation;
  Screen().models->UpdateItemData(answer.itemDataList);
  // The id must be read before the answer is moved into Prepare on the next line. Held items are
  // updated before that for the same reason.
  UpdateGachaCountDownTime(answer.gachaMstId);
  co_await presentation->Prepare(std::move(answer));
  // Lifted only after Prepare is done, so taps don't reach a presentation that lacks its pictures.
  IEventMask::Instance()->Hide(MaskType::Transition);
  Screen().GachaExecPostProcessAdd();
}

// Updates the first entry with this id and stops. An id the series doesn't have, or no current
// series, changes nothing.
void GachaDraw::UpdateGachaCountDownTime(int gachaMstId) {
  const auto& series = Screen().models->currentGachaSeriesModel;
  if (!series) return;
  for (const auto& data : series->gachaDataModelList)
    if (data->Record().gachaMstId == gachaMstId) return data->UpdateCountdownTime();
}

}  // namespace Varek::Controller::Gacha
