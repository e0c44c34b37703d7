/*
 * Brings a battle up from nothing until its first drama can start. WaitLoadScene reads the current
 * wave, adds the play and UI scenes, and then opens the relay while the hand and the stage load.
 * It goes on once relay and hand are done and the hint mask is gone, and follows the link chosen
 * by NextLink or an end text. The flags isHudLoaded and isChatLoaded tie the tasks together, as
 * the stage begins to play only when both are set. WatchRelay and WatchRoom are started once the
 * player is in the room.
 */
#include "game/controller/quest_battle/QuestBattleInitialStageFsm.h"

#include "common/data/Kvs.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/data/Format.h"
#include "game/asset_bundle/battle_effect/BattleEffectAssetLoader.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/quest_battle/QuestBattleDramas.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/login/LoginModel.h"
#include "game/model/quest_out_battle/area/QuestMapMstModels.h"
#include "game/net/quest_battle/QuestBattleApi.h"

namespace Varek::Controller::QuestBattle {
namespace {

using Data::QuestBattle::QuestBattleLastAiModeValue;
using Data::QuestBattle::QuestBattleResultType;

constexpr const char* socketNameSpace = "/march";
constexpr const char* nameSpace = "quest_battle";
constexpr float bgmDelay = 0.5f;
// Four spells of 5 seconds shut out in a row, about 20 seconds, bring the popup. The first three
// each end in a new Join.
constexpr double rejoinSeconds = 5;
constexpr int rejoinAttempts = 4;
constexpr int bossIsThereAlready = 2;  // for PlayBossAppear

// By QuestType.
constexpr struct {
  // The row is found by the number of the QuestType, so the rows must keep the enum's order and a
  // new type needs its own. Number 1 gives GveBattlePlay and GveBattleUI.
  const char *play, *ui;
} viewScenes[] = {{"QuestBattlePlay", "QuestBattleUI"},
                  {"GveBattlePlay", "GveBattleUI"},
                  {"PelqQuestBattlePlay", "PelqQuestBattleUI"},
                  {"QuestBattlePlay", "PigQuestBattleUI"}};

Routine PreloadEffect(int effectId) {
  // An id of 0 or less means that the skill has no such effect.
  if (effectId > 0) co_await BattleEffectAssetLoader::LoadBattleEffectPrefab(effectId);
}

}  // namespace

std::string QuestBattleInitialStageFsm::BattlePlayScene() const {
  return viewScenes[static_cast<int>(Controller()->QuestType())].play;
}
std::string QuestBattleInitialStageFsm::BattleUiScene() const {
  return viewScenes[static_cast<int>(Controller()->QuestType())].ui;
}

// The stage lifts the mask when it stands.
void QuestBattleInitialStageFsm::OnStateBegin() {
  const bool isEnding = EndingQuest::IsEndingQuestStage10(Controller()->QuestStageMstId());
  IEventMask::Instance()->Show(isEnding ? MaskType::Ending : MaskType::Tips);
  // Without a login no task is started, so nothing here leads on to another state.
  if (!LoginModel::Instance().LoggedIn()) return Log::Warning("未ログイン状態");
  StartTask(WaitLoadScene());
}

void QuestBattleInitialStageFsm::OnStateEnd() {
  Log::Warning("#QuestBattleInitialStageFsm TeardownSocketEvent");
  const auto& socket = Controller()->socket;
  // This only writes the log. The teardown is called all the same, as it checks for the room and
  // the client itself.
  if (!socket || !socket->Connection)
    Log::Warning("<color=red>「警告」QuestBattleInitialStageFsmのTeardownSocketEvent：{}はnull。</color>",
                 socket ? "socket.Connection" : "socket");
  // Takes off the hooks of SetupSocketEvent only. Those added by SetupCommonSocketEvent, and
  // OnReturnToRoom, stay on for the later states.
  TeardownSocketEvent();
}

Routine QuestBattleInitialStageFsm::WaitLoadScene() {
  co_await DownloadStageAndWaveData();
  co_await AddViewScene();
  // Chosen before the long waits, from the battle as it was just read. It refers to a member, so
  // nothing is copied.
  const StateLink& link = NextLink();
  GetComponent<QuestBattleJoinMeDramaFsm>()->isJoinInLastWave = CurrentBattle().IsLastWave();

  const bool isOver = CurrentBattle().Result() != QuestBattleResultType::InPlay;
  // A finished battle opens no relay and so no chat. Without this the stage would wait for the
  // chat forever.
  isChatLoaded = isOver;
  const TaskHandle relay = isOver ? TaskHandle() : StartTask(SetupSocket());
  // Started before the relay is awaited, so that connecting and loading overlap. The stage's own
  // task is not awaited at all.
  const TaskHandle hud = StartTask(InitUiManager());
  StartTask(InitPlayManager());
  co_await relay;
  co_await hud;
  // No enemy is to strike while the player still reads the hints.
  const auto masks = IEventMask::Instance();
  while (masks->CheckIsMask(MaskType::Tips) || masks->CheckIsMask(MaskType::Ending)) co_await NextFrame();
  // No link is followed then: a popup or the error's handler has the word.
  if (Controller()->isDisconnected || !isHudLoaded) co_return;

  if (!isOver) RestoreAiMode();
  // Only a battle that was entered midway has anything to catch up on.
  if (!isOver && IsUnderWay()) CatchUp();
  Stage().PreloadEffect();
  SetOwnTargetMemberRank(0);
  SetEnemyTargetMemberRank(0);
  // Runs as a task of its own, so the half second doesn't hold up the transition.
  StartTask(WaitExecuteAsync([this] { PlayBgm(); }, bgmDelay));
  // A battle may have been lost or run out of time before the player came in. The end text then
  // takes the place of the link.
  if (!LeaveIfFailed()) Transition(link);
}

bool QuestBattleInitialStageFsm::IsUnderWay() const {
  const auto start = Controller()->QuestStartType();
  return start == QuestStartType::JoinBattle || start == QuestStartType::RestartFromDisconnect;
}

// The order counts. A finished battle wins over everything, then a fresh start takes onFinish
// whatever its wave, and only a battle under way is split by wave. A reconnect in the last wave
// gives onFinishRestartInBossWave.
const StateLink& QuestBattleInitialStageFsm::NextLink() const {
  Log::Warning("//Controller.QuestStartType : {}", NameOf(Controller()->QuestStartType()));
  if (CurrentBattle().Result() != QuestBattleResultType::InPlay) return onFinishAlreadyClearedAtJoined;
  if (!IsUnderWay()) return onFinish;
  // A boss may also stand in a wave that isn't the last, and such a wave is named by the config.
  const bool isBossWave =
      CurrentBattle().IsLastWave() || LoadedConfig::IsVantorCollaborationFirstBossWave(Controller()->currentWaveMstId);
  return isBossWave ? onFinishRestartInBossWave : onFinishRestartInNormalWave;
}

// After an error the screen is left, and the task ends with it.
Routine QuestBattleInitialStageFsm::DownloadStageAndWaveData() {
  QuestBattleDataManager::Instance().ClearEffectPrefab();
  const auto leave = Guarded(this, [this](const auto&) { Controller()->ReturnToTitle(); });
  // This start type comes without a stage on the server, so one is made before its info is asked
  // for.
  if (Controller()->QuestStartType() == QuestStartType::None) {
    const int anyone = static_cast<int>(QuestJoinStatus::Anyone);
    (co_await QuestBattleApi::InitializeStageForDebug(Controller()->QuestStageMstId(), anyone, {}, leave))
        .EndTaskIfNone();
  }
  const auto screen = Controller();
  QuestBattleApi::GetInfo(
      Guarded(this, [screen](const auto& info) { screen->currentWaveMstId = info.questData.currentQuestWaveMstId; }),
      leave);
  // The callback above only stores the wave, and 0 stands for not read yet. The scenes must not be
  // added before this, since the rest works on the current battle.
  co_await Until([screen] { return screen->currentWaveMstId != 0; });
}

// One after the other, and what fills them after both, as all this would make the battle's longest frame.
Routine QuestBattleInitialStageFsm::AddViewScene() {
  const auto screen = Controller();
  screen->OnAddSceneStart(BattlePlayScene());
  // The pointer on the screen is the sign that the scene stands. The UI scene is waited for in the
  // same way.
  co_await Until([&] { return !!screen->playManager; });
  screen->OnAddSceneStart(BattleUiScene());
  co_await Until([&] { return !!screen->uiManager; });
  screen->SetupPopupMap(BattleUiScene());
  co_await NextFrame();
}

Routine QuestBattleInitialStageFsm::InitUiManager() {
  // Shared with the callbacks, which therefore stay valid even if this routine has ended before
  // they are called.
  const auto loaded = std::make_shared<int>();
  const Callback<> count = [loaded] { ++*loaded; };
  const TaskHandle cards = StartTask(Hud().DeckCardAssetLoad(count, Controller()->ShowErrorsAndLeave()));
  const TaskHandle arts = StartTask(Hud().DeckArtAssetLoad(count, Controller()->ShowErrorsAndLeave()));
  co_await cards;
  co_await arts;
  // Cards and arts each count once. If one fails, the count stays at 1, isHudLoaded stays false,
  // and WaitLoadScene stops before the transition.
  if (*loaded < 2) co_return;
  isHudLoaded = true;
  Hud().ExecutePlay(UserModelRepository::GetOwn());
}

Routine QuestBattleInitialStageFsm::InitPlayManager() {
  Stage().Init();
  // Goes over a copy, as the loop rests for a frame after each skill and the list could change
  // meanwhile.
  for (const auto& skill : std::vector(QuestBattleDataManager::Instance().QuestBattleEnemySkill)) {
    for (const int effectId : {skill.activeEffectId, skill.hitEffectId}) StartTask(PreloadEffect(effectId));
    co_await NextFrame();
  }
  const auto showBoss = [this] {
    // Someone who comes in midway has missed the boss's entrance, so it is put in place here. A
    // fresh start is left alone.
    if (!IsUnderWay() || CurrentBattle().HasBoss() != QuestBattleWaveType::Boss) return;
    Stage().PlayBossAppear(bossIsThereAlready);
    StartTask(Hud().PlayBossAppear(bossIsThereAlready));
  };
  // The condition may be asked after this state has gone, so it holds a Ref and answers false
  // then.
  Stage().ExecutePlay([self = Ref(this)] { return self && self->isChatLoaded && self->isHudLoaded; },
                      Guarded(this, showBoss));
}

void QuestBattleInitialStageFsm::RestoreAiMode() {
  const auto last = Kvs::Instance().GetDataSync<QuestBattleLastAiModeValue>();
  // Needs a stored mode of 1 or a running auto lap. Otherwise the mode is left as it is.
  if (!(last && last->autoMode == 1) && !Controller()->IsAutoLap()) return;
  // Put to off first, so that ChangeAiMode starts from there. Its second argument says that this
  // wasn't the player's own choice.
  Members::FindOwn().SetIsAi(false);
  ChangeAiMode(true, false);
}

Routine QuestBattleInitialStageFsm::SetupSocket() {
  auto& relay = ReflectorConnector::Instance();
  co_await OpenRelay();
  Log::Debug("#SetupSocket get connection");
  const auto client = Controller()->socket = QuestBattleSocketClient::Create(socketNameSpace);
  // Ends on success and on each way of failing: no connection object, a lost connection, or a
  // connector that has given up. Which one it was is sorted out below.
  co_await Until(
      [&] { return !client->Connection || client->IsOpen() || client->Connection->IsLost() || relay.HasGivenUp(); });
  if (!Controller()->socket) co_return;  // the screen is being left
  if (!client->IsOpen()) co_return ShowDisconnectPopup();

  const auto room = Controller()->reflectorRoom =
      MakePtr<QuestBattleReflectorRoom>(nameSpace, CurrentBattle().RoomId(), client->Connection);
  // The hooks go on before Join, so that nothing the server sends in answer to it is missed.
  SetupSocketEvent();
  SetupCommonSocketEvent();
  Log::Debug("#SetupSocket OnConnected");
  room->Join();
  const bool hasJoined = co_await WaitUntilJoined();
  Log::Debug("#SetupSocket end. roomId:{}", room->RoomId);
  if (!hasJoined) {
    Log::Debug("#SetupSocket HasJoinedRoom:false");
    co_return ShowDisconnectPopup();
  }
  // Added only after the first joining, so that it hears returns and not the entry itself.
  room->OnJoinRoomMe.Add({this, &QuestBattleInitialStageFsm::OnReturnToRoom});
  StartTask(WatchRelay());
  StartTask(WatchRoom());
  Log::Debug("#SetupSocket finished");
  // Comes last and isn't awaited. The stage starts to play once this has set the flag.
  StartTask(Controller()->ChatInit(RelayUrl(), Guarded(this, [this] { isChatLoaded = true; })));
}

// When the connection has come back, the server may still fail to let the player into the room. Nothing would be heard
// of the battle any more.
Routine QuestBattleInitialStageFsm::WatchRoom() {
  const auto screen = Controller();
  // A reference to the screen's own pointer, so the loop notices when the room is given up, and
  // ends.
  const auto& room = screen->reflectorRoom;
  const auto isShutOut = [&] {
    // A closed connection doesn't count here, only an open one without the room.
    return room && room->Connection->IsOpen() && !room->HasJoinedRoom() && !screen->isEnding;
  };
  for (int attempts = 0; room;) {
    co_await Until([&] { return !room || isShutOut(); });
    const double end = Time::Now() + rejoinSeconds;
    co_await Until([&] { return !isShutOut() || Time::Now() >= end; });
    // Getting in, losing the connection or ending the battle within the 5 seconds sets the count
    // back to 0, so only failures in a row add up.
    attempts = isShutOut() ? attempts + 1 : 0;
    if (attempts == rejoinAttempts) co_return ShowDisconnectPopup();
    if (attempts > 0) room->Join();
  }
}

void QuestBattleInitialStageFsm::SetupCommonSocketEvent() {
  Controller()->socket->OnUserRetire.Add({this, &QuestBattleInitialStageFsm::OnUserRetire});
  // Bound to this state for the whole battle, so pushes reach its version of the hook even when
  // another state is current.
  Controller()->socket->OnQuestContinue.Add({this, &QuestBattleFsmBase::OnQuestContinue});
  Controller()->reflectorRoom->OnJoinRoomMember.Add({this, &QuestBattleFsmBase::OnJoinRoomMember});
}

void QuestBattleInitialStageFsm::OnUserRetire(const QuestBattleUserRetireRes& res) { ShowRetreat(res.userId); }

// What has happened without the relay: the computer has played for him, and others may have left.
void QuestBattleInitialStageFsm::CatchUp() {
  // Without the hand there is nothing to bring up to date, and after the end the server isn't to
  // be asked again.
  if (!isHudLoaded || Controller()->isEnding) return;
  StartTask(ReadHandAnew());
  StartTask(ReInitMember());
}

// Replaces the shared handling, which passes over some errors: while the battle is being set up,
// each one is shown in a popup.
void QuestBattleInitialStageFsm::OnCauseError(const Json& payload) {
  OnCauseAppError({.reason = Format(LocalizationManager::LocalizeScript("エラーが発生しました\n{0}"),
                                    payload["error_message"].Text())});
}

void QuestBattleInitialStageFsm::OnCauseAppError(const BriscResError& error) {
  // The mask goes first, so that the popup isn't left behind it.
  HideLoadingMask();
  Controller()->OnShowErrorPopup(error);
}

}  // namespace Varek::Controller::QuestBattle
