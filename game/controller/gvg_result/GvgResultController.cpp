/*
 * Shows how one guild battle ended and leads on to its ranking, history, rewards, replay and
 * favourites. Initialize keeps which battle is meant and asks for its result. The answer may come
 * before or after OnStart, so both set whether the view is visible, and the transition in doesn't
 * wait for it. The result model filled by ShowResult is what most buttons work from. After a
 * change to the favourites the scene is loaded anew, which fetches the result again.
 */
#include "game/controller/gvg_result/GvgResultController.h"

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "game/config/gvg_battle/GvgReplayDefine.h"
#include "game/controller/common/WordCheck.h"
#include "game/controller/gvg_battle/WatchedBattles.h"
#include "game/controller/gvg_out_battle/GvgGrowth.h"
#include "game/controller/gvg_out_battle/GvgLoginBonusExtension.h"
#include "game/data/gvg_out_battle/GvgOutBattleValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/tutorial/TutorialMovieInitialData.h"
#include "game/global/InputFilter.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/net/guild/GuildApi.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "game/view/gvg_out_battle/GvgRankingInitialData.h"
#include "game/view/gvg_result/GvgResultRewardListPopUpParts.h"

namespace Varek::Controller::GvgResult {

SCENE("GvgResult", GvgResultController);

void GvgResultController::Initialize(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  // Data of another kind starts no request and leaves initialData empty, a case that Leave checks
  // for.
  if (!given) return;
  initialData = *given;
  IEventMask::Instance()->Show(MaskType::Transition);
  // Needs initialData to be set already, since it compares the battle's id with those in the
  // history.
  ForgetWayHere();
  gvgResultView->SetContentBlockData();
  backButton->GetObject().SetActive(initialData->isShowBackButton);
  GvgOutBattleApi::GetVarekResult(initialData->gvgDataId, initialData->battleNum, initialData->fromGvg,
                                  Guarded(this, [this](const auto& answer) { ShowResult(answer); }), LeaveAfterError());
}

// Also when the player comes back from a card's or a job's details, which have other music.
void GvgResultController::OnEnable() {
  GvgOutBattleScreen::OnEnable();
  BgmManager::PlayGvgSiege();
}

void GvgResultController::OnStart() {
  gvgResultView->GetObject().SetActive(gvgOutBattleResultModel.has_value());  // a quick answer comes before this
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  StartTask(Start());
}

// Independent of the request: the screen may come in while the view is still inactive, and
// ShowResult turns the view on later.
Routine GvgResultController::Start() {
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

void GvgResultController::ShowResult(const Net::Http::GvgOutBattle::GetResultVarekRes& answer) {
  // Right after a battle the guild's data is fetched again and the header updated when it has
  // come. The result below doesn't wait for that.
  if (initialData->fromGvg) {
    GvgGrowth::Follow();
    const auto count = Guarded(this, [this](const auto&) { StartTask(AsyncUpdateHeader()); });
    GuildApi::GetGuildData(count, {}, ApiOptions::Quiet());  // its leader may have chosen another hour
  }
  // Has to be stored before PlayWinMovie, which reads from it whether the battle was won.
  gvgOutBattleResultModel = GvgOutBattleResultModel{answer};
  // When the movie starts, the login bonus is passed over for now. The movie leads back to this
  // screen, the result is fetched again, and with the movie marked as shown this call is reached.
  if (!PlayWinMovie())
    GvgLoginBonusExtension::ShowNewDay(answer.gvgLoginBonusData, answer.nextGvgLoginBonusRewardMstId);
  gvgResultView->GetObject().SetActive(true);
  gvgResultView->SetData(*gvgOutBattleResultModel, initialData->battleNum);
  gvgResultView->SetUI();
}

// The first victory on this device. The movie leads back here.
bool GvgResultController::PlayWinMovie() {
  using Shown = Data::GvgOutBattle::GvgOutBattleWinMovieValue;
  // A battle that wasn't won leaves the stored mark untouched, so the movie is still there for the
  // first victory.
  if (!gvgOutBattleResultModel->IsWon() || Shown::GetValue<Shown>().isWinMovieFinished) return false;
  // Stored before the scene changes; otherwise the way back from the movie would start it again.
  StoredValueBase::SetValue(Shown{.isWinMovieFinished = true});
  // The movie gets a copy of this screen's own data, so the same battle can be opened after it.
  OnTransitionSceneStart(
      std::string(NameOf(SceneType::TutorialMovie)),
      TutorialMovieInitialData{.moviePattern = MoviePattern::GvGWinMovie, .initialDataObj = *initialData});
  return true;
}

// The player doesn't go back into the battle that is over, nor to the same result as it stood before the movie.
void GvgResultController::ForgetWayHere() const {
  // The last entry is left alone, and the one before it is dropped until it leads somewhere. From
  // lobby, battle, movie, result first the movie goes, then the battle, and lobby, result remain.
  // Entries further down, behind one that is kept, aren't looked at.
  auto& history = queueDatas();
  const auto leadsNowhere = [this](const QueueData& entry) {
    const auto* result = entry.initial.As<InitialData>();
    return entry.scene == NameOf(SceneType::GvgBattleController) ||
           entry.scene == NameOf(SceneType::GvgBattleControllerVer2) ||
           entry.scene == NameOf(SceneType::TutorialMovie) ||
           (result && entry.scene == SceneName() && result->gvgDataId == initialData->gvgDataId);
  };
  while (history.size() > 1 && leadsNowhere(history[history.size() - 2])) history.erase(history.end() - 2);
}

// Straight from a battle the way out is Mypage. From elsewhere, or without initial data, it is one
// step back as in the base.
void GvgResultController::Leave() {
  if (initialData && initialData->fromGvg) return OnTransitionSceneStart(SceneType::Mypage);
  OnTransitionSceneBackStart();
}

// --- What the battle's page leads to

void GvgResultController::OnGvgRankingListButtonClicked() {
  // Until the answer has come there is no ranking, and the button does nothing.
  if (gvgOutBattleResultModel)
    OnShowPopup("GuildPointRankingPopUpParts", GuildPointRankingInitData{*gvgOutBattleResultModel});
}

void GvgResultController::OnBattleHistoryButtonClicked(int gvgDataId, int battleNum) {
  OnTransitionSceneStart(std::string(NameOf(SceneType::GvgHistory)), GvgHistoryInitialData{gvgDataId, battleNum});
}

void GvgResultController::OnGvgUserResultButtonClicked() {
  OnTransitionSceneStart(std::string(NameOf(SceneType::GvgUserResult)),
                         GvgUserResultInitialData{initialData->gvgDataId, initialData->battleNum});
}

void GvgResultController::OnGvgRewardButtonClicked() {
  if (!gvgOutBattleResultModel)
    return Log::Warning(
        "<color=red>「警告」GvgResultControllerのOnGvgRewardButtonClicked：gvgOutBattleResultModelはnull。</color>");
  // An answer can be there and still carry no rewards, so this is checked apart from the model;
  // the loop below needs both.
  if (!gvgOutBattleResultModel->gvgReward)
    return Log::Warning(
        "<color=red>「警告」GvgResultControllerのOnGvgRewardButtonClicked：gvgOutBattleResultModel.GvgRewardはnull。</"
        "color>");
  View::GvgResult::GvgResultRewardListPopUpParts::InitData data{.useSpReward = gvgOutBattleResultModel->useSpReward};
  for (const auto& row : *gvgOutBattleResultModel->gvgReward) data.gvgRewardModelList.push_back({row});
  OnShowPopup("GvgResultRewardListPopUpParts", data);
}

// --- Watching it again

void GvgResultController::OnGvgReplayButtonClicked() {
  // The order decides: with a recording the flag isGuildMaster doesn't matter. Without one it
  // chooses between a popup and the plain message.
  const auto& replay = gvgOutBattleResultModel->replayData;
  if (replay.isRecording) return OnShowPopup("GvgGoReplayScenePopup");
  if (replay.isGuildMaster) return OnShowPopup("GvgReplayNoRecodingPopup");
  Tell(GvgReplayDefine::NoRecordingDataWarningText());
}

void GvgResultController::OnGvgGoReplaySceneOKButtonClicked() {
  const auto& replay = gvgOutBattleResultModel->replayData;
  // Worked out before the popup closes and captured as a value. A recording with shard id 0 can't
  // be played and ends in the error text.
  const bool canPlay = replay.isRecording && replay.firestoreShardId > 0;
  // The replay or the message comes as the completion of hiding, so it doesn't meet the popup that
  // asked.
  OnHidePopup(GetCurrentPopupView(), [=, this] {
    if (canPlay) return StartReplay();
    Tell(GvgReplayDefine::GvgReplayLoadingErrorText());
  });
}

void GvgResultController::StartReplay() {
  SpectateInitialData data{.battleNum = initialData->battleNum,
                           .gvgDataId = initialData->gvgDataId,
                           .ownGuildId = gvgOutBattleResultModel->gvgResult.selfGuildDataId,
                           .gvgPlayType = GvgPlayType::OwnReplay};
  // The answer counts shards from 1, the replay from 0: 3 becomes 2. It can't fall below 0,
  // because the one caller has made sure that the id is above 0.
  data.firestoreShardId = gvgOutBattleResultModel->replayData.firestoreShardId - 1;
  GvgBattle::WatchRecordedBattle(*this, data);
}

void GvgResultController::OnGvgGoGuildButtonClicked() { OnTransitionSceneStart(SceneType::GuildTop); }

// --- Keeping it

void GvgResultController::OnGvgFavoriteReplayButtonClicked() {
  const auto& replay = gvgOutBattleResultModel->replayData;
  // Tested before isRecording, so a battle with both flags gets this popup, and the next one is
  // for a recording without isFavorite. With neither there is just the message.
  if (replay.isFavorite) return OnShowPopup("GvgFavoriteReplayPopupParts");
  if (replay.isRecording) return OnShowPopup("GvgFavoriteAddErrorGoMuseumPopup");
  Tell(GvgReplayDefine::NoRecordingDataFavoriteErrorText());
}

// Nothing is changed yet; the request goes out when OnUnsetGvgFavoriteLabelOkButtonClicked is
// called.
void GvgResultController::OnGvgFavoriteReplayReleaseButtonClicked() {
  OnShowPopup("GvgUnsetFavoriteRecodingDataPopup");
}

void GvgResultController::OnGvgFavoriteLabelOkButtonClicked(const std::string& labelStr, Ref<PopupView> popupView) {
  // An empty entry gets the default text, which then takes the same way through Trim and the check
  // as a label that was typed.
  const std::string label = labelStr.empty() ? GvgReplayDefine::DefaultFavoriteLabelText() : labelStr;
  StartTask(AddFavorite(Trim(label), std::move(popupView)));
}

// Label and popup are taken by value, since this goes on after the click handler has returned.
Routine GvgResultController::AddFavorite(std::string label, Ref<PopupView> popupView) {
  // On a refusal no request is sent and this routine leaves the popup open.
  if (!co_await Common::MayPublish(InputFilter::TextFilter(label, false))) co_return;
  GvgOutBattleApi::SetGvgRecodingFavoriteData(initialData->battleNum, initialData->gvgDataId, label,
                                              Guarded(this,
                                                      [=, this](const auto& answer) {
                                                        // First the popup goes, then the outcome is told. An
                                                        // answer can arrive and still say isSuccess is
                                                        // false; a request that fails takes the other way,
                                                        // through ShowErrors.
                                                        OnHidePopup(popupView, [=, this] {
                                                          if (answer.isSuccess)
                                                            return OnShowPopup("GvgFavoriteAddEndGoMuseumPopup");
                                                          Tell(GvgReplayDefine::FavoriteErrorText());
                                                        });
                                                      }),
                                              ShowErrors());
}

void GvgResultController::OnUnsetGvgFavoriteLabelOkButtonClicked() {
  // The answer's content isn't used: the reload fetches the result with its new state.
  GvgOutBattleApi::UnSetGvgRecodingFavoriteData(initialData->battleNum, initialData->gvgDataId,
                                                Guarded(this, [this](const auto&) { Reload(); }), ShowErrors());
}

void GvgResultController::OnGvgGoMuseumButtonClicked() { OnTransitionSceneStart(SceneType::MuseumGvgReplay); }
void GvgResultController::OnAddEndFavoriteOkButton() { Reload(); }

void GvgResultController::Reload() {
  // The present entry leaves the history before the scene is started again under the same name.
  // The data is passed on unchanged, so fromGvg, and with it the way out in Leave, stays the same.
  RemoveCurrentQueueData();
  OnReloadSceneStart(SceneName(), *initialData);
}

}  // namespace Varek::Controller::GvgResult
