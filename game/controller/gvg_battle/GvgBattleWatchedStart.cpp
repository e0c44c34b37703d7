/*
 * Prepares a watched battle and starts it as a replay, live or with a delay.
 * WaitLoadSceneAndAwakeForReplay leads: it clears the store, takes the battle's context, adds the
 * scenes, begins to read the documents and at last sets the clock and the stage going. For a
 * replay or a delay the documents fill lists on the controller, which GvgBattlePlayback reads by
 * its clock. Live acts and situations pass through two queues to the socket instead.
 */
#include "game/config/LoadedConfig.h"
#include "game/controller/gvg_battle/GvgBattleInitializeFsm.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/model/login/LoginModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/config/FeatureSections.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"

// The start of who watches a guild battle: again, while it is fought, or with a delay. Its documents take the relay's
// place.
namespace Varek::Controller::GvgBattle {

using Data::GvgBattle::GvgBattleDataManager;
using Data::User::UserDataRecord;

// Reckoned like the clock in DelayPlayTimer, so the time doesn't jump when that timer takes over.
static DateTime DelayedNow() {
  return ServerTime::Now().AddSeconds(-LoadedConfig::Get<VOZQualifierConfig>().battleDelayTime);
}

Routine GvgBattleInitializeFsm::WaitLoadSceneAndAwakeForReplay() {
  const auto screen = Controller();
  const auto& watched = *screen->SpectateInitData();
  // Tips are shown only for a start from the beginning; a jump within a replay brings an elapsed
  // time.
  if (watched.elapsedTime == TimeSpan()) EventMaskCanvas::Instance()->Show(MaskType::Tips, Model::Mst::TipsType::Gvg);
  // Has to come before the context is read, which fills this same store.
  GvgBattleDataManager::Instance().Clear();
  const Signal isGetReplayBattleContextComplete;
  GetReplayBattleContext(isGetReplayBattleContextComplete.Give());
  // If there is no recording, the signal is never given and this routine goes no further; the way
  // back to the title has begun by then.
  co_await Until(isGetReplayBattleContextComplete.IsGiven());
  co_await AddScenes();

  HearSocket();
  TaskHandle recording;
  // Reads while the stage is being built; both are awaited below before anything plays.
  if (screen->IsReplay()) recording = StartTask(GetReplayPlayingData());
  if (watched.gvgPlayType == GvgPlayType::RealTime) GetRealTimePlayingData();
  if (watched.gvgPlayType == GvgPlayType::DelayPlay) GetDelayPlayingData();
  if (screen->IsRealTimeSpectator()) StartTask(screen->VOZChatInit());
  co_await InitStage();
  co_await recording;

  if (screen->IsReplay()) {
    // FirstReplayTime needs the first situation, which is there only after the wait for the
    // recording.
    if (watched.isMiddlePlay) ShowSituationBefore(screen->FirstReplayTime() + watched.elapsedTime);
    screen->OnStartReplay(watched.elapsedTime);
  } else if (watched.gvgPlayType == GvgPlayType::RealTime) {
    screen->OnStartRealTimePlay();
  } else {
    // Both clocks get the same value before the play starts, because the feeds hand on from there.
    Hud().gvgTime = screen->nowGvgReplayTime = DelayedNow();
    GvgBattleDataManager::Instance().gvgBattleGeneral->ReplayUpdateTime(ServerTime::GetConvertTimeToJst(Hud().gvgTime));
    screen->OnStartDelayPlay();
  }
  screen->isEnableAndroidBackForReplay = true;
  // In a siege or a recovery the mask isn't taken away here.
  if (OwnMode() == GvgBattleSiegeMode::Field) HideLoadingMask();
  Stage().ExecutePlay(
      screen->userModel, watched.isMiddlePlay, [this] { DeckChangeForReplay(true); }, screen->IsVOZTournament());
  Hud().ExecutePlay(screen->userModel);
  SetOwnTargetMemberRank(0);
  SetEnemyTargetMemberRank(0);
  co_await TransitionNext();
}

// --- How the battle was as it began

void GvgBattleInitializeFsm::GetReplayBattleContext(Callback<> onFinish) {
  const auto& watched = *Controller()->SpectateInitData();
  const auto take = [this, onFinish](const Data::GvgReplay::GvgReplayBattleContext& context) {
    if (!context.gvgData || !context.general) return ReturnToTitle()({});  // there is no such recording
    SetReplayBattleData(context);
    onFinish();
  };
  // A context that was handed on saves the request; the signal is then given before the caller
  // begins to wait.
  if (watched.gvgReplayBattleContext) return take(*watched.gvgReplayBattleContext);
  GvgBattleApi::GetFirestoreReplayBattleContext(watched.battleNum, watched.gvgDataId, Guarded(this, take),
                                                ReturnToTitle());
}

void GvgBattleInitializeFsm::SetReplayBattleData(const Data::GvgReplay::GvgReplayBattleContext& context) {
  // The store must hold the battle before SetUserDataForReplay sets its members and sides.
  GvgBattleDataManager::Instance().SetGvgBattleDataForReplay(context);
  // An own copy, as the reference may end with the call.
  Controller()->gvgReplayBattleContext = MakePtr<const Data::GvgReplay::GvgReplayBattleContext>(context);
  SetUserDataForReplay();
}

void GvgBattleInitializeFsm::SetUserDataForReplay() {
  const auto& watched = *Controller()->SpectateInitData();
  auto& store = GvgBattleDataManager::Instance();
  // Who watches isn't a member of either guild, so an empty record takes the place of the user.
  const UserDataRecord nobody;
  store.SetUserData(nobody);
  Controller()->userModel = UserModelRepository::GetByRecord(nobody);
  // After a jump the members come from whoever asked for it, otherwise from the store's own data.
  if (watched.isMiddlePlay)
    store.SetDefaultMemberForReplay(watched.gvgBattleGuildMemberDefault);
  else
    store.SetDefaultMemberDeepCopy();
  // An OtherReplay has no guild of the viewer's to keep on one side.
  if (watched.gvgPlayType != GvgPlayType::OtherReplay) store.SetOwnGuildFixedSide(watched.ownGuildId);
}

// --- A replay. What a seek hands on is complete; the rest grows while it is read.

Routine GvgBattleInitializeFsm::GetReplayPlayingData() {
  // Fills three lists side by side, each either handed on or requested. The signals say that a
  // list can be used and the flags on the controller that it will grow no more; the routine waits
  // for the signals only.
  const auto screen = Controller();
  const auto& watched = *screen->SpectateInitData();
  const int battleNum = watched.battleNum, gvgDataId = watched.gvgDataId;
  const Signal userData, acts, situations;
  // Returns false when nothing was handed on, and the caller then sends the request. Otherwise the
  // list is complete and usable at once.
  const auto takeAll = [](auto& own, const auto& given, bool& isComplete, const Signal& isThere) {
    if (!given) return false;
    own = given;
    isComplete = *isThere.isGiven = true;
    return true;
  };

  if (!takeAll(screen->userDataHistoryList, watched.userDataHistoryList, screen->isCompleteUserData, userData))
    GvgBattleApi::GetFirestoreReplayGvgBattleUserDataHistory(battleNum, gvgDataId,
                                                             Guarded(this,
                                                                     [screen, userData](const auto& list) {
                                                                       *screen->userDataHistoryList = list;
                                                                       // The user data arrives in one piece, so the flag
                                                                       // and the signal are set together.
                                                                       screen->isCompleteUserData = *userData.isGiven =
                                                                           true;
                                                                     }),
                                                             ReturnToTitle());
  // Signal and completion are separate callbacks here, so the play can begin while the flag is
  // still false and more acts are being read.
  if (!takeAll(screen->historyDataList, watched.historyDataList, screen->isCompleteGvgHistory, acts))
    GvgBattleApi::GetFirestoreReplayGvgHistoryJson(battleNum, gvgDataId, screen->historyDataList, acts.Give(),
                                                   Guarded(this, [screen] { screen->isCompleteGvgHistory = true; }),
                                                   ReturnToTitle());
  // The replay bar has a flag of its own for the situations, so this step is needed for a list
  // that was handed on as well.
  const auto complete = [this, screen] { screen->isCompleteGvgSituation = Hud().replayBar->isCompletedData = true; };
  if (takeAll(screen->situationHistoryList, watched.situationHistoryList, screen->isCompleteGvgSituation, situations))
    complete();
  else
    GvgBattleApi::GetFirestoreReplayGvgSituationHistoryJson(battleNum, gvgDataId, screen->situationHistoryList,
                                                            situations.Give(), Guarded(this, complete),
                                                            ReturnToTitle());
  // An empty list that is complete also ends the second wait, which would otherwise last for ever.
  co_await Until([=] { return *userData.isGiven && *acts.isGiven && *situations.isGiven; });
  // Elapsed times count from the first situation.
  co_await Until([=] { return !screen->situationHistoryList->empty() || screen->isCompleteGvgSituation; });
}

// A replay that goes on in the middle begins with what was last known then.
void GvgBattleInitializeFsm::ShowSituationBefore(DateTime time) {
  // Searches from the end for the latest situation not after the given time: with 10, 20 and 30
  // and a time of 25 it shows that of 20. The feed starts only with entries from that time on, so
  // without this step the screen would lack its state until the next one. If all are later,
  // nothing is shown.
  const auto& list = *Controller()->situationHistoryList;
  for (auto entry = list.rbegin(); entry != list.rend(); ++entry) {
    const auto& situation = entry->scheduleDataList.gvgSituationHistory;
    if (!situation || !situation->general || situation->general->ConvertedTime() > time) continue;
    return GvgBattleSocketClient::Instance()->OnGvgSystemScheduleInfoForReplay(entry->scheduleDataList);
  }
}

// --- Live: what comes in a burst is spread over the frames

void GvgBattleInitializeFsm::GetRealTimePlayingData() {
  const auto screen = Controller();
  const int battleNum = screen->SpectateInitData()->battleNum, gvgDataId = screen->SpectateInitData()->gvgDataId;
  // Acts and situations go into queues, but changes of user data straight into their list, as they
  // aren't sent through the socket.
  screen->documentListeners = {
      GvgBattleApi::ListenFirestoreRealTimeGvgHistoryJson(
          battleNum, gvgDataId,
          Guarded(this, [this](const auto& act) { gvgBattleUserActResForRealTimeList.push(act); })),
      GvgBattleApi::ListenFirestoreRealTimeGvgSituationHistoryJson(
          battleNum, gvgDataId,
          Guarded(this, [this](const auto& situation) { situationForRealTimeList.push(situation); })),
      GvgBattleApi::ListenFirestoreRealTimeGvgBattleUserDataHistory(
          battleNum, gvgDataId,
          Guarded(this, [screen](const auto& change) { screen->userDataHistoryList->push_back(change); }))};
  // Started on the controller, so the task isn't one of this state's own.
  screen->StartTask(InjectToSocket());
}

Routine GvgBattleInitializeFsm::InjectToSocket() {
  const auto take = [](auto& queue) {
    // Moved out before the pop, which destroys the front element.
    auto first = std::move(queue.front());
    queue.pop();
    return first;
  };
  // A reference, so that the loop sees when the controller lets go of its socket.
  const auto& socket = Controller()->socket;
  // Lasts as long as someone listens to OnUserAct, so the listeners must be there before it
  // starts. At most one act and one situation go out in a frame: a burst of five acts and two
  // situations takes five frames.
  for (; socket && !socket->OnUserAct.IsEmpty(); co_await NextFrame()) {
    if (!gvgBattleUserActResForRealTimeList.empty()) socket->OnUserAct(take(gvgBattleUserActResForRealTimeList));
    if (!situationForRealTimeList.empty()) socket->OnGvgSystemScheduleInfoForReplay(take(situationForRealTimeList));
  }
}

// --- With a delay

void GvgBattleInitializeFsm::GetDelayPlayingData() {
  // Leaves the completion flags alone, so the feeds keep waiting for more when they reach the end
  // of a list.
  const auto screen = Controller();
  const int battleNum = screen->SpectateInitData()->battleNum, gvgDataId = screen->SpectateInitData()->gvgDataId;
  constexpr int earlier = 30;  // seconds: the battle may end while the device loads
  // Seconds since 1970 in UTC. At 1000 with a delay of 60 the query begins at 1000 - 60 - 30 =
  // 910.
  const double queryTime = (ServerTime::UtcNow() - DateTime(1970, 1, 1)).TotalSeconds() -
                           LoadedConfig::Get<VOZQualifierConfig>().battleDelayTime - earlier;
  // Acts are placed by their time rather than appended, since the feed goes through the list in
  // order and an entry that isn't due holds back those behind it.
  const auto keepAct = [screen](const auto& act) {
    InsertInOrder(*screen->historyDataList, "historyDataList", act, act.ConvertedTime(), screen->nowGvgReplayTime);
  };
  const auto keepSituation = [screen](const auto& entry) {
    const auto& situation = entry.scheduleDataList.gvgSituationHistory;
    // A situation without a time has no place in the order and is dropped.
    if (situation && situation->general)
      InsertInOrder(*screen->situationHistoryList, "situationHistoryList", entry, situation->general->ConvertedTime(),
                    screen->nowGvgReplayTime);
  };
  // The user data has no delayed query: its changes are appended as they arrive, ahead of the
  // delayed clock.
  screen->documentListeners = {
      GvgBattleApi::ListenFirestoreDelayPlayGvgHistoryJson(battleNum, gvgDataId, queryTime, Guarded(this, keepAct)),
      GvgBattleApi::ListenFirestoreDelayPlayGvgSituationHistoryJson(battleNum, gvgDataId, queryTime,
                                                                    Guarded(this, keepSituation)),
      GvgBattleApi::ListenFirestoreRealTimeGvgBattleUserDataHistory(
          battleNum, gvgDataId,
          Guarded(this, [screen](const auto& change) { screen->userDataHistoryList->push_back(change); }))};
}

}  // namespace Varek::Controller::GvgBattle
