/*
 * Carries out one draw that uses up a chosen weapon card, from the choice of the card to the
 * return to the pickup page. After the OK two strands run side by side: the request, whose answer
 * ends up in recycleGachaExecRes, and the show, held in recycleGachaAnimationController. They meet
 * in OnRecycleGachaAnimationBegin, which waits for the answer. From there the animator's states
 * drive the flow through OnEnterState and OnExitState, while the player's taps open the books.
 * OnRecycleGachaEnd comes last: it still reads the answer, then empties both fields so that
 * another draw can start.
 */
#include <algorithm>

#include "game/config/gacha/GachaDefine.h"
#include "game/controller/common/ControllerFsm.h"
#include "game/controller/gacha/GachaAnimationController.h"
#include "game/event_handler/card/RecycleGachaMaterialSelectionData.h"
#include "game/event_handler/common/GeneralPopupData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/net/gacha/GachaApi.h"
#include "game/util/adjust/VarekAdjustHelper.h"
#include "game/view/common/LocalImageAssetProvider.h"
#include "game/view/gacha/animation/GachaAnimationPrefabFactory.h"

namespace Varek::Controller::Gacha {

using namespace View::Gacha;
using Manager::Bgm::BgmManager;
using Show = RecycleGachaAnimationController;

GachaAnimationController& RecycleGachaDraw::Screen() const { return *GetComponent<GachaAnimationController>(); }

// --- The weapon

void RecycleGachaDraw::OnGachaRecycleCardSelectButtonClick() {
  const auto& series = Screen().models->currentGachaSeriesModel;
  if (!Screen().models->CheckIfGachaPeriodIsValid(series)) return;
  const auto data = series->UniqueGachaDataModel();
  // The selection scene begins with the card chosen so far. A series without a unique data model
  // sends 0 as the lowest rarity.
  Screen().OnTransitionSceneStart(
      std::string(NameOf(SceneType::RecycleGachaMaterialSelection)),
      RecycleGachaMaterialSelectionInitialData{.selectedCardDataId = series->RecycleGachaCardDataId(),
                                               .recycleMinRarity = data ? data->Record().recycleMinRarity : 0});
}

// True lets the draw go on. OnGachaRecycleButtonClick has stopped the pickup timers by now, so
// each way to false leads to GachaPickupPopupCancelButtonClickCallback: through the popup's button
// after a refusal, directly after a failed fetch.
RoutineOf<bool> RecycleGachaDraw::CheckCard() {
  // Held by value, because the routine is suspended below and a reference would follow a change of
  // the current series.
  const auto series = Screen().models->currentGachaSeriesModel;
  const auto refuse = [this](const std::string& text) {
    Screen().OnShowPopup(
        GachaDefine::GachaCommonPopupName,
        GeneralPopupData{.description = text,
                         .okAct = {&Screen(), &GachaAnimationController::GachaPickupPopupCancelButtonClickCallback}},
        {}, GachaDefine::GachaPopupResourcesPath);
    return false;
  };
  if (!series->IsRecycleGachaCardDataModelSet()) co_return refuse(GachaDefine::GachaRecycleCardNotSelectedText());
  // The player may have locked it since it was chosen. After a draw of another kind the cards are fetched anew.
  if (!co_await CardDataModelRepository::GetCardModelList(Screen().models->ShowErrors())) {
    Screen().GachaPickupPopupCancelButtonClickCallback();  // the pickups go on
    co_return false;
  }
  // Looked up only after the fetch, or the lock would be judged by the old list. An unlocked card
  // ends the expression at once; otherwise refuse shows its popup and supplies the false.
  const auto now = CardDataModelRepository::GetByCardDataId(series->RecycleGachaCardDataId());
  co_return !now.OrBlank().isProtect || refuse(GachaDefine::GachaRecycleCardLockedRefuseText());
}

// --- The draw

void RecycleGachaDraw::OnGachaRecycleButtonClick(Ref<GachaOneTimeButtonView> view) {
  Screen().pages->StopAllPickupTimer();
  StartTask(OfferDraw(view));
}

Routine RecycleGachaDraw::OfferDraw(Ref<GachaOneTimeButtonView> view) {
  // The order counts: a refused card ends the offer before the coins are looked at, so the two
  // checks don't both answer one tap.
  if (!co_await CheckCard() || !Screen().draw->CheckIfCoinIsEnough(view)) co_return;
  const auto& models = *Screen().models;
  Screen().OnShowPopup(
      GachaDefine::RecycleGachaConfirmOKPopupName,
      GachaConfirmCommonPopupView::InitialData(
          models.currentGachaSeriesModel, *view, Model::User::UserModel::Coin(), models.gachaMstContainer,
          {&Screen(), &GachaAnimationController::GachaPickupPopupCancelButtonClickCallback}),
      {}, GachaDefine::GachaPopupResourcesPath);
}

void RecycleGachaDraw::OnRecycleGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                                        Ref<RecycleGachaConfirmPopupView> popupView) {
  // The field is filled further down in this same call, so a later tap finds it set even while the
  // request is still under way.
  if (recycleGachaAnimationController) return;  // a second tap on OK
  const auto& series = Screen().models->currentGachaSeriesModel;
  // Checked again, since the period may have run out while the popup stood open.
  if (!Screen().models->CheckIfRecycleGachaPeriodIsValid() || !series->IsRecycleGachaCardDataModelSet()) {
    if (popupView)
      Screen().OnHidePopup(popupView,
                           {&Screen(), &GachaAnimationController::GachaPickupPopupCancelButtonClickCallback});
    return;
  }
  // Without a popup the count comes from the master, and the other pay item counts as not wanted.
  const int repeatCount = popupView ? popupView->InitData().repeatCount : gachaMstModel->repeatCount;
  CheckIfRecycleGachaRepeatCountIsValid(repeatCount);
  // The two masks end at different times. Transition goes when the card pictures are loaded, Scene
  // only when the lever can be pulled. Whoever changes the flow has to keep a Hide for each, or
  // the screen stays blocked.
  IEventMask::Instance()->Show(MaskType::Scene);
  IEventMask::Instance()->Show(MaskType::Transition);
  StartTask(Exec(gachaMstModel, popupView && popupView->UseOtherPayItem()));

  BgmManager::PlayGachaAnimation();
  GenerateRecycleGachaAnimationBeforeResultController(repeatCount);
  Screen().presentation->StartGachaAnimation(popupView);
}

bool RecycleGachaDraw::CheckIfRecycleGachaRepeatCountIsValid(int repeatCount) {
  if (GachaContext::CheckRecycleRepeatCount(repeatCount)) return true;
  Log::Warning(GachaDefine::InvalidRecycleRepeatCountWarningText, repeatCount);
  return false;
}

// The master is taken by value: the routine outlives the call that started it, and with it the
// caller's reference.
Routine RecycleGachaDraw::Exec(GachaMstModel gachaMstModel, bool isUseOtherPayItem) {
  const auto answer = co_await Net::Http::Gacha::GachaApi::RecycleGachaExec(
      {.gachaMstId = gachaMstModel->gachaMstId,
       .gachaType = gachaMstModel->gachaType,
       .cardDataId = Screen().models->currentGachaSeriesModel->RecycleGachaCardDataId(),
       .isUsePayItem = isUseOtherPayItem},
      Screen().draw->LeadToTitle());
  // A failed request leaves recycleGachaExecRes empty, and the error belongs to the handler from
  // LeadToTitle. The draw is reported to VarekAdjustHelper only once it has succeeded.
  if (!answer) co_return;
  Util::VarekAdjustHelper::OnExecGacha(gachaMstModel);
  StartTask(RecycleGachaExecPostProcess(*answer));
}

// Owns its copy of the answer, because Exec ends right after starting this and its local answer
// goes with it.
Routine RecycleGachaDraw::RecycleGachaExecPostProcess(RecycleGachaExecRes answer) {
  Screen().models->UpdateItemData(answer.itemDataList);
  co_await StartTask(Screen().presentation->LoadCardImage(answer.gachaDetailLog));
  IEventMask::Instance()->Hide(MaskType::Transition);
  // This assignment is the signal OnRecycleGachaAnimationBegin waits for. Made any earlier, it
  // would let the show begin before the card pictures are loaded.
  recycleGachaExecRes = std::move(answer);
}

// --- The machine

void RecycleGachaDraw::GenerateRecycleGachaAnimationBeforeResultController(int repeatCount) {
  LoadRecycleGachaAnimationBeforeResultController(repeatCount);
  // The exchange empties the screen's field before the object is destroyed, so nobody finds a dead
  // background there. ResetRecycleGachaSceneAfterResult puts a new one in its place.
  if (const auto hall = std::exchange(Screen().gachaAnimationBackgroundView, {})) {
    hall->GetObject().SetActive(false);
    hall->GetObject().Destroy();
  }
  Screen().gachaGeneralView->SetRecycleGachaCamera(true);
}

void RecycleGachaDraw::LoadRecycleGachaAnimationBeforeResultController(int repeatCount) {
  const auto& general = Screen().gachaGeneralView;
  const auto row = GachaAnimationPrefabFactory::LoadRecycleAnimationRootPrefab(repeatCount);
  recycleGachaAnimationController = row->GetComponent<Show>();
  const int weapon = Screen().models->currentGachaSeriesModel->RecycleGachaCardDataMstId();
  // A weapon that isn't among the masters leaves the picture as the prefab has it.
  if (const auto card = Screen().models->gachaMstContainer->CardMstModelList().Find(weapon))
    recycleGachaAnimationController->SetWeapon(LocalImageAssetProvider::GetCardDetailTypeImage(card->cardDetailType));
  row->GetObject().SetParent(general->RecycleGachaAnimationResultParent().Get(), false);
  recycleGachaAnimationController->SetRecycleGachaConversationView(
      general->GachaConversationView()->RecycleGachaConversationView());
  // The true takes in inactive children too, which would otherwise be missed, as the row is
  // switched on only below. Animators that sit beside a Figure are passed over.
  for (const auto& animator : row->GetObject().GetComponentsInChildren<Animator>(true))
    if (!animator->GetComponent<Figure>()) animator->GetObject().AddComponent<ControllerFsm>();
  // Switched on last, so that the weapon, the parent, the conversation and the state machines are
  // in place when the animators start.
  row->GetObject().SetActive(true);
}

void RecycleGachaDraw::StartAnimation() { recycleGachaAnimationController->StartAnimation(); }

// The first matching state wins and the others are ignored. States that still arrive after the
// show has been cleared away end at the guard.
void RecycleGachaDraw::OnEnterState(const AnimatorStateInfo& state) {
  if (!recycleGachaAnimationController) return;
  if (Show::IsRecycleActionWaiting(state)) return OnWaitingForPull();
  if (Show::IsRecycleGachaMultipleBooksResultWaiting(state)) return OnRecycleGachaResult();
  if (Show::IsRecycleGachaTwentyBooksContinue(state)) return recycleGachaAnimationController->SetRecycle20Loop();
  if (Show::IsEndState(state)) OnRecycleGachaEnd();
}
void RecycleGachaDraw::OnExitState(const AnimatorStateInfo& state) {
  if (recycleGachaAnimationController && Show::IsRecyclePullActionWaiting(state)) OnRecycleGachaConversationEnd();
}
void RecycleGachaDraw::OnRecycleGachaConversationEnd() {
  Screen().gachaGeneralView->GachaConversationView()->RecycleGachaConversationView()->End();
}

// Reached once per round. The first time the show has no data yet, so a routine waits for the
// answer and arms the lever later. In further rounds the data is there, and the lever is armed at
// once.
void RecycleGachaDraw::OnWaitingForPull() {
  if (!recycleGachaAnimationController->InitComplete()) return void(StartTask(OnRecycleGachaAnimationBegin()));
  recycleGachaAnimationController->ResetForMultiLoop();
  ArmLever();
}

void RecycleGachaDraw::ArmLever() {
  Screen().ropeSwipeSurfaceManager->GetObject().SetActive(true);
  GachaContext::Instance().SetRecyclePullSwipeMode();
}

Routine RecycleGachaDraw::OnRecycleGachaAnimationBegin() {
  // The animation may well get here before the answer does. ToRecycleGachaAnimation dereferences
  // the answer, so it must not run before this wait is over.
  co_await Until([this] { return recycleGachaExecRes.has_value(); });
  ToRecycleGachaAnimation();
  ArmLever();
  // Lifted last, so that no touch gets through before the lever is armed.
  IEventMask::Instance()->Hide(MaskType::Scene);
}

void RecycleGachaDraw::ToRecycleGachaAnimation() {
  recycleGachaAnimationController->ToGachaAnimation(*recycleGachaExecRes, *Screen().models->gachaMstContainer);
  recycleGachaAnimationController->SetRecycleAnimationType(recycleGachaExecRes->animationType);
  LaunchTenRecycleGachaAnimation();
  recycleGachaAnimationController->SetCondition();
}

void RecycleGachaDraw::LaunchTenRecycleGachaAnimation() {
  // Results() dereferences this view, so it has to be generated before the next line. Automatic
  // opening starts switched off, and each book waits for a tap.
  Screen().presentation->GenerateGachaResultView();
  Results().SetAutomaticModeOn(false);
  recycleGachaAnimationController->LaunchTenRecycleGachaAnimation(*recycleGachaExecRes,
                                                                  *Screen().models->gachaMstContainer);
}

void RecycleGachaDraw::Pull() { recycleGachaAnimationController->WaitForRelease(); }
void RecycleGachaDraw::Release() { recycleGachaAnimationController->Launch(); }

// --- The books

GachaResultView& RecycleGachaDraw::Results() const { return *Screen().presentation->ResultView(); }

// A tile finds its record by its place in the log. With 10 records, place 9 gives the last one and
// 10 gives nullptr; so does -1, which the cast turns into a huge number. The pointer leads into
// recycleGachaExecRes and is dead once that is reset.
const GachaDetailLogRecord* RecycleGachaDraw::RecordOf(const CardResult& tile) const {
  const auto place = static_cast<size_t>(tile->RecycleCurrentBookOrder());
  const bool isThere = recycleGachaExecRes && place < recycleGachaExecRes->gachaDetailLog.size();
  return isThere ? &recycleGachaExecRes->gachaDetailLog[place] : nullptr;
}

void RecycleGachaDraw::OnRecycleGachaResult() {
  recycleGachaAnimationController->SetAllBooksCameraCanvas();
  if (recycleGachaAnimationController->AllBookOpen()) return ShowAllBooks();  // without any book
  recycleGachaAnimationController->SetAllBookEnable(true);
  Results().EnableRecycleOpenAllButton(true);
}

void RecycleGachaDraw::OnRecycleGachaResultOpenBookButtonClick(CardResult tile) {
  const auto* record = RecordOf(tile);
  // A second tap on an opened book, or a tile without a record, does nothing.
  if (!record || tile->Opened()) return;
  Screen().presentation->OpenBook(tile, *record, *recycleGachaAnimationController,
                                  {this, &RecycleGachaDraw::OnRecycleGachaOneBookResultConfirmClick});
}

// Closes one book and decides what follows. In automatic mode this makes a chain: with three
// books, the first and second confirmation each open another, and the third finds all open and
// shows the list. Outside that mode the player gets the books and the button back.
void RecycleGachaDraw::OnRecycleGachaOneBookResultConfirmClick() {
  Results().GachaOneBookResultView()->GetObject().SetActive(false);
  if (recycleGachaAnimationController->AllBookOpen()) return ShowAllBooks();
  if (Results().AutomaticModeOn()) return OpenNextBook();
  Results().EnableRecycleOpenAllButton(true);
  recycleGachaAnimationController->SetAllBookEnable(true);
}

void RecycleGachaDraw::ShowAllBooks() {
  recycleGachaAnimationController->SetAllBookEnable(true);
  // While more rounds are to come, only the list is brought up to date. What is told after the
  // books, and the final list, wait for the last round.
  if (recycleGachaAnimationController->MustGachaAnimationContinue()) return Results().UpdateRecycleAllBooksResult();
  Screen().presentation->TellAfterBooks(recycleGachaExecRes->gachaDetailLog, recycleGachaExecRes->isReviewPromotion);
  const auto& models = *Screen().models;
  Results().ShowRecycleAllBooksResult(recycleGachaAnimationController->GachaMstId(), *models.gachaMstContainer,
                                      *models.currentGachaSeriesModel);
}

void RecycleGachaDraw::OnRecycleGachaAllBooksAutomaticOpenConfirmClick() {
  Results().RecycleOpenAll();
  // Keeps the player from tapping books while they open by themselves. OpenNextBook isn't held up
  // by this, since it calls the click handler directly.
  recycleGachaAnimationController->SetAllBookEnable(false);
  OpenNextBook();
}
void RecycleGachaDraw::OpenNextBook() {
  if (const auto next = recycleGachaAnimationController->GetNextAutomaticOpenBook())
    OnRecycleGachaResultOpenBookButtonClick(next->GachaCardResultView());
}

void RecycleGachaDraw::OnRecycleGachaAllBooksResultConfirmClick() {
  // Between rounds the list is put away and the show goes back for the next one, with isAnimation
  // left as it is. Only the last confirmation clears that flag.
  if (recycleGachaAnimationController->MustGachaAnimationContinue()) {
    Results().HideRecycleAllBooksResult();
    recycleGachaAnimationController->HideAllBooksView();
    return recycleGachaAnimationController->Reset20Gacha();
  }
  Results().GachaRecycleAllBooksResultView()->GetObject().SetActive(false);
  recycleGachaAnimationController->ResetOneBookResult();
  Screen().isAnimation = false;
}

void RecycleGachaDraw::OnRecycleGachaResultDetailButtonClick(CardResult tile) {
  Screen().presentation->ShowResultDetail(tile, RecordOf(tile), false);
}

// --- Back to the page

void RecycleGachaDraw::OnRecycleGachaEnd() {
  ClearAllRecycleCardData();
  // Needs the answer, so it has to stay ahead of ResetRecycleGachaSceneAfterResult, which throws
  // it away.
  UpdateRecycleGachaCount();
  Screen().models->characterModelList = CharacterModelRepository::GetAll();  // one may have come with a weapon
  Screen().drawEnd->ReturnToPickup();
  Screen().gachaTransitionView->SetFirstPickup();
  ResetRecycleGachaSceneAfterResult();
  BgmManager::PlayCommon();
  Screen().UpdateCrystalAndGold();
  Screen().models->CheckIfRecycleGachaPeriodIsValid();
}

// The weapon is gone.
void RecycleGachaDraw::ClearAllRecycleCardData() {
  const auto& series = Screen().models->currentGachaSeriesModel;
  // The spent card is removed from the series, from the scene's initial data and from the button,
  // so that none of them offers it again.
  series->ClearAssociatedRecycleCardDataModel();
  GachaAnimationController::RemoveInitialDataToCurrentScene();
  Screen().gachaTransitionView->GachaMainPageView()->ClearRecycleGachaButtonCardViewUI(*series);
}

void RecycleGachaDraw::UpdateRecycleGachaCount() {
  const auto& models = *Screen().models;
  const auto& masters = models.gachaModel->gachaMstModelList;
  const int id = recycleGachaExecRes->gachaMstId;
  const auto master = std::ranges::find(masters, id, [](const auto& each) { return each->gachaMstId; });
  // The answer names the master it belongs to. One that is no longer listed, or is of another
  // kind, leaves the counts alone; the end must be tested before the iterator is used.
  if (master == masters.end() || !master->IsRecycle()) return;
  const auto& series = models.currentGachaSeriesModel;
  for (const auto& data : series->gachaDataModelList) {
    if (data->Record().gachaMstId != id || !IsMustUpdateRecycleGacha(*data)) continue;
    data->UpdateRecycleCount(*recycleGachaExecRes);
    Screen().gachaTransitionView->GachaMainPageView()->UpdateRecycleGachaButtonViewUI(
        *series, models.gachaModel->isThirdAnniversary);
  }
}
// With 5 draws on record and 6 in the answer the count is updated; with 6 in both, the button
// isn't drawn anew.
bool RecycleGachaDraw::IsMustUpdateRecycleGacha(const GachaDataModel& data) const {
  return data.Record().drawTotalCount != recycleGachaExecRes->drawTotalCount;
}

void RecycleGachaDraw::ResetRecycleGachaSceneAfterResult() {
  // Emptied before the animator is reset, so that states entered or left during the clearing don't
  // start anything. The empty field also lets the next OK pass its guard.
  if (const auto show = std::exchange(recycleGachaAnimationController, {})) {
    show->ResetAnimator();
    Screen().gachaAnimationBackgroundView = Screen().GenerateStartBackground();
    show->GetObject().SetActive(false);
    show->GetObject().Destroy();
  }
  Screen().gachaGeneralView->SetRecycleGachaCamera(false);
  // Otherwise the next draw would find this answer and not wait for its own.
  recycleGachaExecRes.reset();
  Screen().presentation->ForgetReleasedJobs();
}

}  // namespace Varek::Controller::Gacha
