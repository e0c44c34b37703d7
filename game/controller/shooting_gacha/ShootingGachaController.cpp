/*
 * Runs the gallery page from loading through a draw to the closing of its result. Confirming a
 * draw starts Draw, which books it, reloads the page's data and lays out the belt; then either
 * ShowResult follows directly or a movie starts, whose end OnUpdate notices. Closing the result
 * moves the belt, and OnExitState lifts the mask when that animation is over. The type of the last
 * draw and the movie setting steer the steps along this path.
 */
#include "game/controller/shooting_gacha/ShootingGachaController.h"

#include "common/core/SoundEventTrigger.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "game/controller/common/ControllerFsm.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/TextKey.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/item/ItemMstModel.h"
#include "game/view/common/popup/TicketConfirmPopupView.h"

namespace Varek::Controller::ShootingGacha {

using Define = ShootingGachaDefine;

SCENE("ShootingGachaTop", ShootingGachaController);

void ShootingGachaController::Initialize(const BaseInitialData& data) {
  // Only a notice names a series; otherwise the id stays 0. The page loads its data itself, so the
  // base class is not needed here.
  if (const auto* notice = data.As<InitialDataForNotice>()) shootingGachaSeriesId = notice->shootingGachaSeriesId;
}

void ShootingGachaController::OnCreate() {
  BaseController::OnCreate();
  mainView->BeltConveyor().AddComponent<ControllerFsm>();
  movieSkipToggle->onValueChanged.Add({this, &ShootingGachaController::OnToggleMovieSkipChanged});
}

Routine ShootingGachaController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  BgmManager::PlayCommon();
  // The flag is read and cleared in one step, so it counts for a single return from a list.
  // Opening the page in another way resets the choice.
  if (!std::exchange(isMustUseProbabilitySettings, false))
    ShootingGachaProbabilityConfigValue::ResetLastProbabilityIndice();
  CheckMasterInfo(CardMstModelRepository::GetAll());
  CheckMasterInfo(ItemMstModelRepository::GetItemMstModelList());

  // The page does not move in after a failure, so the mask has to be taken away here.
  if (!co_await LoadTop()) co_return IEventMask::Instance()->Hide(MaskType::Transition);
  mainView->InitView(*getShootingGachaTopRes, false, shootingGachaType);
  movieSkipValue = ShootingGachaMovieSkipValue::GetValue<ShootingGachaMovieSkipValue>();
  // Set silently, because the listener would only store the value that has just been read.
  movieSkipToggle->SetOnSilently(movieSkipValue.isOn);
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

RoutineOf<bool> ShootingGachaController::LoadTop() {
  // Dropped first, so a failed load leaves no data and OnEnable does not draw an outdated lineup.
  getShootingGachaTopRes = {};
  const auto answer = co_await ShootingGachaApi::GetShootingGachaTop({shootingGachaSeriesId}, {},
                                                                     Callback(this, &ShootingGachaController::OnError));
  if (!answer) co_return false;
  // A copy, because sorting changes it. It is published as const only when it is complete.
  GetShootingGachaTopRes top = *answer;
  top.SortTopData();
  getShootingGachaTopRes = MakePtr<const GetShootingGachaTopRes>(std::move(top));
  co_return true;
}

void ShootingGachaController::OnError(const std::vector<BriscResError>& errors) {
  // Failures of a load and of a draw both lead away from the page.
  OnShowErrorPopup(errors, [this] { OnTransitionSceneStart(SceneType::Mypage); });
}

// The player comes back from a card's details.
void ShootingGachaController::OnEnable() {
  // When the page is first enabled nothing has been loaded yet, and Open lays it out later.
  if (getShootingGachaTopRes) mainView->SetLineupView(*getShootingGachaTopRes, false, shootingGachaType);
  BaseController::OnEnable();
}

// --- A draw

const Data::ShootingGacha::ShootingGachaButtonDataRecord& ShootingGachaController::ButtonOf(
    ShootingGachaType type) const {
  // The enumerator's value is the position in the list, so the buttons must stand in the enum's
  // order. A list that is too short makes at throw.
  return getShootingGachaTopRes->shootingGachaButtonList.at(static_cast<size_t>(type));
}

void ShootingGachaController::OnShowShootingGachaConfirmPopup(ShootingGachaType type,
                                                              ShootingGachaExecTypEnum execType) {
  constexpr TextKey noGuild{52750}, specialEnd{52748};
  // References into the loaded data, which the next LoadTop replaces. The popup's callback
  // therefore keeps only the type and looks the button up again.
  const auto& info = getShootingGachaTopRes->shootingGachaInfo;
  const auto& button = ButtonOf(type);
  mainView->CloseCardResultView();
  // The draw before has stopped all sound, and this way past the result does not go through
  // CloseResult, which would bring the music back.
  if (execType == ShootingGachaExecTypEnum::ContinuousType) BgmManager::PlayCommon();
  // With 3 tickets a price of 3 can still be paid. With 2 it cannot, and the note about the guild
  // is left out.
  const bool canDraw = info.ticketNum >= button.price;
  OnShowPopup(
      Define::shootingGachaConfirmOKPopup,
      TicketConfirmPopupView::InitialData{
          .question = Define::GetExecConfirmPopupUpperString(button.price, button.repeatCount),
          .ticketNum = info.ticketNum,
          .price = button.price,
          .notes = {canDraw && !info.isJoinGuild ? noGuild() : "", info.isGainedLimitedRateObject ? specialEnd() : ""},
          .okAct = [this, type] { OnShootingGachaExecConfirmButtonClick(type); }});
}

void ShootingGachaController::OnShootingGachaExecConfirmButtonClick(ShootingGachaType type) {
  // A second tap during a running draw would book another one.
  if (drawing.IsRunning()) return;
  // Stored before the request, because the layout, the result and OnEnable all go by it.
  shootingGachaType = type;
  drawing = StartTask(Draw(ButtonOf(type).shootingGachaMstId));
}

Routine ShootingGachaController::Draw(int shootingGachaMstId) {
  // Lasts for the scope of the routine, so each early return lifts the mask as well.
  const EventMaskCanvasScope mask(MaskType::Transition);
  const auto answer = co_await ShootingGachaApi::ShootingGachaExec({shootingGachaMstId, probabilityId}, {},
                                                                   Callback(this, &ShootingGachaController::OnError));
  if (!answer) co_return;
  // Kept in a member, since after a movie OnUpdate shows the result when this routine has long
  // ended.
  shootingGachaExecRes = *answer;
  if (!co_await LoadTop()) co_return;
  SoundManager::Instance()->StopAll();
  LayOutAfterDraw();
  if (movieSkipValue.isOn) co_return ShowResult();
  mainView->PlayMovie(shootingGachaExecRes, shootingGachaType);
  mainView->SetPickupEffRewardView(false);
}

// Without a movie the belt has moved on by the time that the result is seen. After the last of a special prize it is
// filled anew, as after several shots.
void ShootingGachaController::LayOutAfterDraw() {
  // A single shot that takes the last of a special prize thus gets the layout of several shots.
  const bool isBeltNew = shootingGachaType == ShootingGachaType::Multi || shootingGachaExecRes.IsAnyGone();
  // The second argument is true when a movie follows. The belt then moves in CloseResult, which
  // for the same reason skips that step when movies are off.
  mainView->InitView(*getShootingGachaTopRes, !movieSkipValue.isOn,
                     isBeltNew ? ShootingGachaType::Multi : ShootingGachaType::Single);
}

void ShootingGachaController::OnUpdate() {
  // Checked on each update. With movies off, Draw has shown the result itself and nothing is left
  // to do here.
  if (!mainView->HasMovieEnded()) return;
  mainView->StopMovie();
  ShowResult();
  if (shootingGachaType == ShootingGachaType::Multi || shootingGachaExecRes.IsAnyGone())
    mainView->SetBeltConveyorMultiAnimationIdleView();
}

void ShootingGachaController::ShowResult() {
  SoundEventTrigger::Play(CommonSeType::SeGachaSSRarityPopup);
  if (shootingGachaType == ShootingGachaType::Multi)
    mainView->SetCardMultiResultView(shootingGachaExecRes, movieSkipValue.isOn);
  else
    mainView->SetCardSingleResultView(shootingGachaExecRes, movieSkipValue.isOn);
}

// After a single shot the belt is new only if a special prize has run out; after several shots it
// is new in any case.
void ShootingGachaController::OnGachaResultOkButtonClick() { CloseResult(shootingGachaExecRes.IsAnyGone()); }
void ShootingGachaController::OnGachaMultiResultOkButtonClick() { CloseResult(true); }

void ShootingGachaController::CloseResult(bool isBeltNew) {
  mainView->CloseCardResultView();
  BgmManager::PlayCommon();
  if (movieSkipValue.isOn) return;
  // Stays until OnExitState sees the end of the belt's animation. Meanwhile the back key is
  // ignored, too.
  mainView->SetMask(true);
  if (isBeltNew)
    mainView->SetBeltConveyorMultiAnimationView();
  else
    mainView->SetBeltConveyorAnimationView();
}

void ShootingGachaController::OnExitState(Animator&, const AnimatorStateInfo& state, int) {
  if (state.name == Define::AnimatorStateStockUpAnimationName)
    mainView->RefreshPickupAfterAnimation(*getShootingGachaTopRes);
  if (state.name == Define::AnimatorStateStockSetAnimationName ||
      state.name == Define::AnimatorStateStock5SetAnimationName)
    mainView->SetMask(false);
}

// --- The rest of the page

void ShootingGachaController::OnShootingGachaItemAppearanceListButtonClick() {
  // The lists get the data that is already loaded and share it, so they make no request of their
  // own.
  OnTransitionSceneStart("ShootingGachaRewardList", InitialData{getShootingGachaTopRes});
}
void ShootingGachaController::OnShootingGachaHistoryButtonClick() {
  OnTransitionSceneStart("ShootingGachaHistoryList", InitialData{getShootingGachaTopRes});
}

void ShootingGachaController::OnClick(int objectType, int objectId) {
  if (ObjectModel::IsCardObject(objectType)) return ShowCardDetail(objectId);
  if (ObjectModel::IsItemObject(objectType)) return OnClickItem(objectId);
  Log::Warning("bad object type : {}", objectType);
}

void ShootingGachaController::OnToggleMovieSkipChanged(bool isOn) {
  // The member steers the next draw, while the stored value brings the setting back when the page
  // is opened again.
  movieSkipValue.isOn = isOn;
  ShootingGachaMovieSkipValue::SetValue(movieSkipValue);
}

void ShootingGachaController::OnPressAndroidBackKey() {
  // Leaving is held back while a movie plays or the belt is still moving under the mask.
  if (!mainView->IsMoviePlaying() && !mainView->IsMasked()) BaseController::OnPressAndroidBackKey();
}

}  // namespace Varek::Controller::ShootingGacha
