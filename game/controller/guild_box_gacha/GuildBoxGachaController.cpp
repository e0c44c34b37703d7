/*
 * Runs the page on which players draw from the guild's box. Open either hands over to the opening
 * movie or loads and fills the page, and brings back a rare card that is still undecided. A draw
 * passes from the confirmation through GachaExec to SetGachaResultview, and a rare result goes on
 * through AskFor, Decide and GachaConfirmOk. These steps share gachaExecRes as the current result
 * and one task handle, so a draw and a decision do not overlap. Whatever opens or closes a popup
 * or a result ends in TurnPickups, which lets the featured cards turn or holds them.
 */
#include "game/controller/guild_box_gacha/GuildBoxGachaController.h"

#include "common/core/SoundEventTrigger.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "game/asset_bundle/guild_box_gacha/GuildBoxGachaAssetLoader.h"
#include "game/controller/common/ControllerFsm.h"
#include "game/controller/common/screen/ScreenActions.h"
#include "game/controller/guild_box_gacha/GuildBoxGachaOPController.h"
#include "game/event_handler/card/CardDetailPopupData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/guild_box_gacha/GuildBoxGachaInitialData.h"
#include "game/global/language/TextKey.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/mst/MovieResourceMstModel.h"
#include "game/net/coin/CoinApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common/popup/TicketConfirmPopupView.h"
#include "game/view/gacha/GachaTransitionView.h"
#include "game/view/guild_box_gacha/GuildBoxGachaHowToPlayPopupView.h"

namespace Varek::Controller::GuildBoxGacha {

using namespace View::GuildBoxGacha;

SCENE("GuildBoxGachaTop", GuildBoxGachaController);

void GuildBoxGachaController::OnCreate() {
  // Asked once and kept, because TakeOpening uses up the stored flag and a second call would
  // return false. It comes before the base's OnCreate since the header, the footer and the back
  // type depend on it.
  isOpening = GuildBoxGachaOPController::TakeOpening();
  BaseController::OnCreate();
  gachaTransitionView->GetObject().AddComponent<ControllerFsm>();
  Log::Debug("GachaPickupTimerManager");
  // When the timer runs out, the cards move as after a swipe to the left: both pass false to the
  // flick.
  gachaTransitionView->Timer()->Initialize([this] {
    gachaTransitionView->GachaPickupView()->BoardSwipeSurfaceManager()->ResetSwipe();
    gachaTransitionView->OnGachaPickupViewFlick(false);
  });
}

Routine GuildBoxGachaController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // Once the movie plays, nothing is loaded here; the end of the movie starts this scene afresh,
  // with the flag already used up.
  if (isOpening && GuildBoxGachaOPController::PlayOpening()) co_return;
  BgmManager::PlayCommon();
  // The errors have been shown by then, and the mask is taken away so that the player can answer
  // them.
  if (!co_await LoadTop()) co_return IEventMask::Instance()->Hide(MaskType::Transition);
  gachaTransitionView->InitPickup(gachaTopRes);
  gachaTransitionView->InitializeView(gachaTopRes);
  // An undecided card is put back into gachaExecRes as if it had just been drawn, because the
  // question and the decision both read it from there. Its temporary present id is what the
  // decision sends.
  if (const auto& undecided = gachaTopRes.tempPresentData) {
    gachaExecRes.gainObject = {.objectType = undecided->objectType,
                               .objectId = undecided->objectId,
                               .num = undecided->num,
                               .isRare = true,
                               .guildGachaTempPresentDataId = undecided->guildGachaTempPresentDataId,
                               .remainReturnCount = undecided->remainReturnCount};
    guildBoxGachaSSResultView->Initialize(gachaExecRes.gainObject);
    guildBoxGachaSSResultView->GetObject().SetActive(true);
  }
  // Has to follow the activation above, as it looks at whether a result view is active.
  TurnPickups();
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

// The rewards only add to the page: it does without them.
RoutineOf<bool> GuildBoxGachaController::LoadTop() {
  // Without the top data there is no page, so its errors lead home. The reward call needs the id
  // from this answer and therefore comes second.
  const auto top =
      co_await GuildBoxGachaApi::GetGuildBoxGachaTop({}, Callback(this, &GuildBoxGachaController::TellAndGoHome));
  if (!top) co_return false;
  gachaTopRes = *top;
  const auto rewards =
      co_await GuildBoxGachaApi::GetGuildBoxGachaRewardData({gachaTopRes.gachaInfo.guildGachaMstId}, {}, ShowErrors());
  // A failed call replaces the old rewards with an empty answer, so figures from before a draw do
  // not stay on.
  gachaRewardDataRes = rewards ? *rewards : GetGuildBoxGachaRewardDataRes();
  co_return true;
}

void GuildBoxGachaController::TellAndGoHome(const std::vector<BriscResError>& errors) {
  OnShowErrorPopup(errors, [this] { OnTransitionSceneStart(SceneType::Mypage); });
}

// --- The featured cards

bool GuildBoxGachaController::HasResult() const {
  // The views' own active state is the only record of a result, so switching one on or off has to
  // be followed by TurnPickups.
  return guildBoxGachaItemResultView->GetObject().IsActive() || guildBoxGachaSSResultView->GetObject().IsActive();
}

void GuildBoxGachaController::TurnPickups() {
  // Closing a popup over a result leaves the timer stopped, since HasResult is still true.
  if (IsOpenPopup() || HasResult())
    gachaTransitionView->Timer()->StopTimer();
  else
    gachaTransitionView->Timer()->ResetTimer();
}

void GuildBoxGachaController::OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data,
                                          Callback<> callback, const std::string& path) {
  // The base goes first, so that IsOpenPopup already counts the new popup.
  BaseController::OnShowPopup(pagePopupName, data, std::move(callback), path);
  TurnPickups();
}

void GuildBoxGachaController::OnHidePopup(Ref<PopupView> popupView, Callback<> onComplete, Routine parallelAsync) {
  // The timer is looked at when the popup has finished closing, not when closing begins. The
  // caller's callback comes last: if it opens another popup, OnShowPopup stops the timer again.
  const auto end = [this, onComplete = std::move(onComplete)] {
    TurnPickups();
    if (onComplete) onComplete();
  };
  BaseController::OnHidePopup(std::move(popupView), end, std::move(parallelAsync));
}

void GuildBoxGachaController::OnEnterState(Animator&, const AnimatorStateInfo& state, int) {
  // OnSwipe stops the timer, and this starts it anew when the animator enters a transition state,
  // unless a popup or a result lies over the page.
  if (View::Gacha::GachaTransitionView::IsTransitionState(state)) TurnPickups();
}

void GuildBoxGachaController::OnSwipe(SwipeDirection direction, Ref<SceneObject>) {
  // Vertical swipes are ignored and leave the timer running.
  if (direction != SwipeDirection::Left && direction != SwipeDirection::Right) return;
  gachaTransitionView->Timer()->StopTimer();
  gachaTransitionView->OnGachaPickupViewFlick(direction == SwipeDirection::Right);
}

void GuildBoxGachaController::OnGachaDetailButtonClick() {
  const auto card = CardModelRepository::GetCardModel(gachaTransitionView->CurrentCardMstId());
  OnShowPopup("GuildBoxGachaCardDetailPopup", CardDetailPopupData{card, CardDetailPopupType::Gacha});
}

// --- A draw

void GuildBoxGachaController::OnGachaButtonClick() {
  constexpr TextKey notEnough{928630};
  const auto& info = gachaTopRes.gachaInfo;
  // The number stands between two separately translated pieces: a price of 30 gives
  // "キャラクターズの血を30個消費して", then a line break and the question.
  const std::string question = LocalizationManager::LocalizeScript("キャラクターズの血を") +
                               std::to_string(info.price) +
                               LocalizationManager::LocalizeScript("個消費して\nガチャを引きますか？");
  OnShowPopup("GuildBoxGachaConfirmOKPopup",
              TicketConfirmPopupView::InitialData{.question = question,
                                                  .ticketNum = info.itemNum,
                                                  .price = info.price,
                                                  .refusal = notEnough(),
                                                  .okAct = {this, &GuildBoxGachaController::StartDraw}});
}

void GuildBoxGachaController::StartDraw() {
  // A second OK is dropped while a draw or a decision is under way, so it books nothing.
  if (!task.IsRunning()) task = StartTask(GachaExec());
}

Routine GuildBoxGachaController::GachaExec() {
  constexpr int movieResourceMstId = 38;
  {
    // Lives to the end of the block, so the early co_returns take the mask away as well.
    const EventMaskCanvasScope mask(MaskType::Transition);
    const auto answer = co_await GuildBoxGachaApi::GetGuildBoxGachaExec(
        {gachaTopRes.gachaInfo.guildGachaMstId}, {}, Callback(this, &GuildBoxGachaController::TellAndGoHome));
    if (!answer) co_return;
    // Kept in the member because the result is shown from a callback after the movie, when this
    // routine and its answer are gone.
    gachaExecRes = *answer;
    if (!co_await LoadTop()) co_return;
    gachaTransitionView->InitializeView(gachaTopRes);
    // The confirmation has to be closed before the movie starts.
    co_await Until([this] { return !IsOpenPopup(); });
  }  // the movie has a mask of the same kind, which has to outlast this one

  SoundManager::Instance()->StopAll();
  const auto movie = Model::Mst::MovieResourceMstModelRepository::GetByMstId(movieResourceMstId);
  // Outside the movie's period the result follows at once, and the fade is not switched on.
  if (!MovieResourceManager::IsInTime(movie)) co_return SetGachaResultview();
  sceneFade->SetActive(true);
  MovieResourceManager::OnAliveTransitionPlayMovie(movie, {this, &GuildBoxGachaController::SetGachaResultview});
}

void GuildBoxGachaController::SetGachaResultview() {
  Log::Debug("SetGachaResultview()");
  const auto& gain = gachaExecRes.gainObject;
  // Both ways lead through here; with a movie this undoes the fade that GachaExec switched on. The
  // music has to be started again because GachaExec stopped all sound.
  sceneFade->SetActive(false);
  BgmManager::PlayCommon();
  if (gain.isRare) {
    guildBoxGachaSSResultView->Initialize(gain);
    guildBoxGachaSSResultView->GetObject().SetActive(true);
  } else {
    // An ordinary item shows the reached rewards at once. For a rare card they wait for
    // ShowDecision, after the choice.
    guildBoxGachaItemResultView->Initialize(gain, gachaRewardDataRes.Reached());
    guildBoxGachaItemResultView->GetObject().SetActive(true);
  }
  SoundEventTrigger::Play(gain.isRare ? CommonSeType::SeGachaSSRarityPopup : CommonSeType::SeGachaSRarityPopup);
  TurnPickups();
}

void GuildBoxGachaController::OnGachaResultOkButtonClick() {
  // Closes whichever view is open, so the OK button, the back key and GachaConfirmOk can all use
  // it.
  guildBoxGachaItemResultView->GetObject().SetActive(false);
  guildBoxGachaSSResultView->GetObject().SetActive(false);
  TurnPickups();
}

// --- A rare card

void GuildBoxGachaController::AskFor(GetCardType type) {
  OnShowPopup("GuildBoxGachaSSConfirmPopUp",
              GeneralPopupData{.description = QuestionText(gachaExecRes.gainObject, type),
                               .okAct = [this, type] { Decide(type); }});
}

void GuildBoxGachaController::Decide(GetCardType type) {
  if (!task.IsRunning()) task = StartTask(GachaConfirmOk(type));
}

// After a failed call the card can be decided again, unless that has been done meanwhile: from another device, say.
Routine GuildBoxGachaController::GachaConfirmOk(GetCardType type) {
  const EventMaskCanvasScope mask(MaskType::Scene);
  // Errors are only shown here, without the way home that a failed draw takes, because the card is
  // still waiting on this page.
  const auto answer = co_await GuildBoxGachaApi::GetGuildBoxUpdateTempPresent(
      {static_cast<int>(type), gachaExecRes.gainObject.guildGachaTempPresentDataId}, {}, ShowErrors());
  // The coin balance is fetched again just when the decision brought free coins.
  if (answer && answer->freeCoinNum > 0) Net::Http::Coin::CoinApi::GetCoinFromGameLib();
  // Waits for the question, and for an error popup if there is one, before another can open.
  co_await Until([this] { return !IsOpenPopup(); });
  // Reloaded after a failure too: the fresh tempPresentData is what tells whether the card is
  // still undecided.
  if (!co_await LoadTop()) co_return;
  gachaTransitionView->InitializeView(gachaTopRes);
  if (!answer || !answer->success) {
    // If the call failed but the card is no longer waiting, the result closes, as there is nothing
    // left to decide. If it is still waiting, the view stays open for another try.
    if (!gachaTopRes.tempPresentData) OnGachaResultOkButtonClick();
    co_return;
  }
  OnShowPopup("GuildBoxGachaSSCompletePopUp",
              GeneralPopupData{.description = CompleteText(gachaExecRes.gainObject, type),
                               .okAct = [this, type, coins = answer->freeCoinNum] { ShowDecision(type, coins); },
                               .androidBackKeyAction = [this] { CloseByBackKey(*this); }});
}

void GuildBoxGachaController::ShowDecision(GetCardType type, int freeCoinNum) {
  // Runs on the OK of the completion popup. The rewards are those that GachaConfirmOk has just
  // reloaded.
  if (type == GetCardType::ReturnCard)
    guildBoxGachaSSResultView->ShowReturned(freeCoinNum, gachaRewardDataRes.Reached());
  else
    guildBoxGachaSSResultView->ShowTaken(gachaRewardDataRes.Reached());
}

// --- The rest of the page

void GuildBoxGachaController::OnPressAndroidBackKey() {
  // The base handles the key while a popup is open, while no result is shown, or while a mask
  // blocks it.
  if (IsOpenPopup() || !HasResult() || IEventMask::Instance()->BlocksBackKey())
    return BaseController::OnPressAndroidBackKey();
  // A rare card before the choice swallows the key, so it cannot be put away undecided.
  if (guildBoxGachaItemResultView->GetObject().IsActive() || guildBoxGachaSSResultView->AfterChoice())
    OnGachaResultOkButtonClick();
}

void GuildBoxGachaController::OnGachaCountRewardButtonClick() {
  // Hands over the rewards already loaded, so that list makes no request. The content list gets an
  // id and asks for itself.
  OnTransitionSceneStart("GachaCountRewardList", GachaCountRewardListInitialData{gachaRewardDataRes});
}
void GuildBoxGachaController::OnGachaContentListButtonClick() {
  OnTransitionSceneStart("RewardItemList", RewardItemListInitialData{gachaTopRes.gachaInfo.guildGachaMstId});
}

void GuildBoxGachaController::OnGuildBoxGachaOpeningMovieClick() {
  // Replays the movie without touching the first-visit flag or checking the period; the mask goes
  // up if a movie has been started.
  if (GuildBoxGachaOPController::PlayOpening()) IEventMask::Instance()->Show(MaskType::Scene);
}

Routine GuildBoxGachaController::LoadHowToPlayImage() {
  constexpr int pages = 2;
  const EventMaskCanvasScope mask(MaskType::Transition);
  std::vector<SpritePtr> sprites;
  // For Japanese the list stays empty. Other languages load pages 1 and 2, one after the other,
  // before the popup opens.
  if (LocalizationManager::Language() != LanguageType::JP)
    for (int page = 1; page <= pages; page++)
      sprites.push_back(co_await GuildBoxGachaAssetLoader::LoadGuildBoxHowToPlaySprite(page));
  OnShowPopup("HowToPlayGvgPopUp", GuildBoxGachaHowToPlayPopupView::InitialData{sprites});
}

}  // namespace Varek::Controller::GuildBoxGacha
