/*
 * Brings a guild battle from the first request to the state in which it is played.
 * WaitLoadSceneAndAwake asks for the battle, adds the scenes for stage and display, then opens the
 * socket while cards and arts load, and goes on when all three are done. InitSocket creates the
 * room and joins it, and reports its success through a Signal. TransitionNext chooses the next
 * state by the clock and the own guild's mode, so that who comes late lands in the middle of the
 * battle. AddGvgBattleStates links this state with those that follow.
 */
#include "game/controller/gvg_battle/GvgBattleInitializeFsm.h"

#include "engine/core/Log.h"
#include "engine/device/FileMemory.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/CanvasGroup.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/gvg_battle/GvgBattleModeChangeFsm.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/model/login/LoginModel.h"
#include "game/net/config/FeatureSections.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/util/adjust/VarekAdjustHelper.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"

namespace Varek::Controller::GvgBattle {

using Data::GvgBattle::GvgBattleDataManager;
using Manager::Common::ResourceFileDownloadManager;
using Model::GvgBattle::GvgBgmModel;
using Model::GvgBattle::GvgBgmMstModelRepository;

static constexpr const char* nameSpace = "gvg";
static constexpr const char* socketNameSpace = "/march";
static constexpr float startMenuSeconds = 0.1f;

std::string GvgBattleInitializeFsm::BattleUiScene() const {
  const auto screen = Controller();
  // The live kinds are asked for first, so IsSpectate only has to tell a replay from an ordinary
  // battle.
  if (screen->IsRealTimeSpectator()) return "GvgVOZSupporterUIVer2";
  if (screen->IsRealTimeParticipant()) return "GvgVOZPlayerUIVer2";
  return screen->IsSpectate() ? "GvgReplayUIVer2" : "GvgBattleUIVer2";
}

GvgBgmModel GvgBattleInitializeFsm::getGvgBgmModel(int uniqueId) {
  auto music = GvgBgmMstModelRepository::GetByUniqueId(uniqueId);
  const auto sheets = music.GetAllQueueSheetNames();
  // all_of is true for an empty list, so a piece of music without sheets has to be ruled out
  // separately. One missing file is enough to fall back to the default music.
  const bool isComplete =
      !sheets.empty() && std::ranges::all_of(sheets, ResourceFileDownloadManager::IsExistSoundResourceFile);
  return isComplete ? music : GvgBgmMstModelRepository::GetDefaultModel();
}

void GvgBattleInitializeFsm::OnStateBegin() {
  // Without a login nothing is started, and no transition leads out of this state.
  if (!LoginModel::Instance().LoggedIn()) return Log::Warning("未ログイン状態");
  StartTask(Controller()->IsSpectate() ? WaitLoadSceneAndAwakeForReplay() : WaitLoadSceneAndAwake());
}

GvgBattleInitializeFsm::Errors GvgBattleInitializeFsm::ReturnToTitle() {
  // The errors themselves aren't shown: without the battle's data there is nothing to go on with,
  // so each failure ends at the login.
  return Guarded(this, [this](const std::vector<BriscResError>&) {
    HideLoadingMask();
    Controller()->OnTransitionSceneStart(SceneType::Login, LoadMode::Replace);
  });
}

// --- The start of who takes part

Routine GvgBattleInitializeFsm::WaitLoadSceneAndAwake() {
  EventMaskCanvas::Instance()->Show(MaskType::Tips, Model::Mst::TipsType::Gvg);
  // Emptied before anything of this battle is asked for; done later, it could wipe out fresh data.
  GvgBattleDataManager::Instance().Clear();
  if (!co_await GvgBattleApi::GetInfo({}, ReturnToTitle())) co_return;
  co_await AddScenes();
  co_await InitStage();

  // Connecting and loading run at the same time to shorten the wait. Give() shares the flag with
  // the callback, so it stays valid however late the callback comes.
  const Signal isInitSocket;
  StartTask(InitSocket(isInitSocket.Give()));
  const TaskHandle cards = StartTask(DeckCardAssetLoad()), arts = StartTask(DeckArtAssetLoad());
  co_await cards;
  co_await arts;
  // The signal is given only when the room is joined, maybe after several attempts. Until then
  // nothing below runs, so Send finds a room there.
  co_await Until(isInitSocket.IsGiven());
  StartTask(WatchRelay());
  // Until the player was there, the computer may have played from this hand.
  co_await GvgBattleApi::GetCurrentDeckData({}, Controller()->ShowErrors());
  // Set after the first join, for which the line above has already read the deck; it serves the
  // joins that come later.
  Send([this](auto& room) { room.OnJoin = Guarded(this, [this](const Json&) { ReadHand(); }); });

  // Only the field may be seen this early. For siege and recovery the mask stays until
  // TransitionNext has both stage and display ready.
  if (OwnMode() == GvgBattleSiegeMode::Field) HideLoadingMask();
  Stage().ExecutePlay(Controller()->userModel, false, {}, Controller()->IsVOZTournament());
  Hud().ExecutePlay(Controller()->userModel);
  SetOwnTargetMemberRank(0);
  SetEnemyTargetMemberRank(0);
  VarekAdjustHelper::OnJoinGvg();
  co_await TransitionNext();
}

// One after the other, and the stage's set-up after both, as all this would make the longest frame of all.
Routine GvgBattleInitializeFsm::AddScenes() {
  const auto screen = Controller();
  screen->OnAddSceneStart(BattlePlayScene);
  // A scene counts as there when its manager appears in the controller. What follows uses these
  // managers, so neither wait can be dropped.
  co_await Until([=] { return !!screen->playManager; });
  screen->OnAddSceneStart(BattleUiScene());
  co_await Until([=] { return !!screen->uiManager; });
  screen->SetPopupMap();
  const auto display = screen->uiManager->GetComponent<CanvasGroup>();
  display->SetAlpha(0);  // to draw it for the first time takes as long as to build it
  // Gives the display a frame of its own in which it is drawn, still transparent.
  co_await NextFrame();
  display->SetAlpha(1);
  ReleaseCode();  // nothing takes more memory than what comes now
  RenderDevice::Current().ReleaseCompiler();
  co_await NextFrame();
}

Routine GvgBattleInitializeFsm::InitStage() {
  const auto battle = CurrentBattle();
  // The music's ids are one higher than the sound types: type 0 asks for id 1.
  Music().gvgBgmModel = getGvgBgmModel(battle.SoundType() + 1);
  const Signal isStageInited;
  Stage().Init(battle.BackgroundType(), battle.RecoverySiegeBackgroundType(), isStageInited.Give());
  co_await Until(isStageInited.IsGiven());
  Stage().BackgroundOpenDisable(true, false);
}

// InitSocket calls this only when the client is open. The client is also kept in the controller,
// as it is used beyond this state.
void GvgBattleInitializeFsm::HearSocket() {
  const auto socket = Controller()->socket = GvgBattleSocketClient::Instance();
  socket->OnUserAct.Add({this, &GvgBattleInitializeFsm::OnUserAct});
  socket->OnSystemScheduleInfo.Add({this, &GvgBattleInitializeFsm::OnSystemScheduleInfo});
}

Routine GvgBattleInitializeFsm::InitSocket(Callback<> callback) {
  auto& relay = ReflectorConnector::Instance();
  Log::Debug("ReflectorConnector.Open");
  // A failure isn't dealt with here: the client then stays closed, and the check after the wait
  // below shows the disconnect popup.
  if (co_await OpenRelay()) Log::Debug("ReflectorConnector.IsOpen OK");
  const auto client = GvgBattleSocketClient::Instance();
  Log::Debug("socket.Open");
  if (relay.IsOpen()) client->Open(socketNameSpace);
  // Ends on success as well as on each way to fail, so that the wait can't hang on a dead
  // connection. A missing Connection is tested first, as IsLost() is called through it.
  co_await Until(
      [&] { return !client->Connection || client->IsOpen() || client->Connection->IsLost() || relay.HasGivenUp(); });
  if (!client->IsOpen()) co_return ShowDisconnectPopup();
  Log::Debug("socket.IsOpen OK");
  HearSocket();

  const auto room = Controller()->reflectorRoom =
      MakePtr<GvgBattleReflectorRoom>(nameSpace, CurrentBattle().RoomId(), client->Connection);
  // The handlers are added before the join begins, so that errors raised during it are heard.
  room->OnJoinRoomMember.Add({this, &GvgBattleFsmBase::OnJoinRoomMember});
  room->Connection->OnUnexpectedExeption.Add({this, &GvgBattleFsmBase::OnCauseError});
  room->Connection->OnLogicalExeption.Add({this, &GvgBattleFsmBase::OnCauseAppError});
  Log::Debug("socket JoinRoom");
  // The handle lets OnCauseError see that an attempt is running. The callback is passed on from
  // attempt to attempt and runs after the one that succeeds.
  joinRoomCoroutine = StartTask(JoinRoom([this, callback] {
    Log::Debug("socket JoinRoom OK");
    Log::Debug("isInitSocket is OK");
    // Started on the controller, since the chat has to outlast this state.
    Controller()->StartTask(Controller()->ChatInit(RelayUrl()));
    callback();
  }));
}

// --- Where the battle goes on

Routine GvgBattleInitializeFsm::TransitionNext() {
  const auto screen = Controller();
  const auto battle = CurrentBattle();
  const int opening = Stage().NeedOpeningTime(), delay = LoadedConfig::Get<VOZQualifierConfig>().battleDelayTime;
  // The opening must still fit in before the start. With a start at 20:00:00 and an opening of 10
  // seconds, a participant gets the eve until 19:59:50; a live spectator with a delay of 30 gets
  // it until 20:00:20. A replay has no eve.
  const bool isEve =
      (!screen->IsSpectate() && battle.StartTime() >= battle.Time().AddSeconds(opening)) ||
      (screen->IsRealTimeSpectator() && battle.StartTime().AddSeconds(delay) >= ServerTime::Now().AddSeconds(opening));
  if (isEve) {
    HideLoadingMask();
    Stage().BackgroundOpenDisable(false, false);
    Music().PlayFieldBgm(true);
    co_return Transition(onFinishToEveStart);
  }
  // From here on the battle is already running, so the stage and the display are put straight into
  // the present mode, without the states that lead from one mode to another.
  Stage().BackgroundOpenDisable(true, true);
  Stage().CharacterScaleUp();
  Hud().HeaderInit();
  Hud().StartBattleFlag(screen->IsRealTimeSpectator());

  const auto mode = OwnMode();
  Log::Debug("onFinishTo{}", mode == GvgBattleSiegeMode::Recovery ? "Recovery"
                             : mode == GvgBattleSiegeMode::Siege  ? "Siege"
                                                                  : "Field");
  // Stage and display are built up side by side, and each reports with its own signal.
  const Signal isUiCompleted, isPlayCompleted;
  const auto always = [] { return true; };
  if (mode == GvgBattleSiegeMode::Recovery) {
    StartTask(Hud().SetBattleModeRecovery(false, isUiCompleted.Give()));
    StartTask(Stage().SetBattleModeRecoveryInitializable(isPlayCompleted.Give(),
                                                         {&Hud(), &GvgBattleUiManager::CreateSoulDischarge02Effect}));
  } else if (mode == GvgBattleSiegeMode::Siege) {
    StartTask(Hud().SetBattleModeSiege(false, always, false, isUiCompleted.Give()));
    StartTask(Stage().SetBattleModeSiegeInitializable(isPlayCompleted.Give()));
  } else {
    // The field has nothing to wait for, so the mask goes at once and the signals stay unused.
    HideLoadingMask();
    StartTask(Hud().SetBattleModeField(false, startMenuSeconds, always));
    Stage().SetBattleModeFieldInitializable();
    Music().PlayFieldBgm(false);
    co_return Transition(onFinishToField);
  }
  // The mask may go only when both are ready, or a half-built scene would be seen. The copies in
  // the lambda share their flags with the signals handed out above.
  co_await Until([=] { return *isUiCompleted.isGiven && *isPlayCompleted.isGiven; });
  HideLoadingMask();
  Music().PlayBgmOf(mode);
  Transition(mode == GvgBattleSiegeMode::Recovery ? onFinishToRecovery : onFinishToSiege);
}

void AddGvgBattleStates(StateGraph& graph) {
  // A link names its target, so it can be set before that state is added. Siege and recovery are
  // reached from here directly or from the field through a state in between, and both lead back
  // only to the field; there is no way from one to the other.
  const auto initialize = graph.Add<GvgBattleInitializeFsm>("Initialize");
  initialize->onFinishToEveStart = {"Eve"};
  initialize->onFinishToField = {"Field"};
  initialize->onFinishToSiege = {"Siege"};
  initialize->onFinishToRecovery = {"Recovery"};

  graph.Add<GvgBattleEveFsm>("Eve")->onFinishToField = {"Field"};
  const auto field = graph.Add<GvgBattleFieldFsm>("Field");
  field->onFinishToSiege = {"FieldToSiege"};
  field->onFinishToRecovery = {"FieldToRecovery"};
  graph.Add<GvgBattleFieldToSiegeFsm>("FieldToSiege")->onFinish = {"Siege"};
  graph.Add<GvgBattleFieldToRecoveryFsm>("FieldToRecovery")->onFinish = {"Recovery"};
  graph.Add<GvgBattleSiegeFsm>("Siege")->onFinishToField = {"SiegeToField"};
  graph.Add<GvgBattleRecoveryFsm>("Recovery")->onFinishToField = {"RecoveryToField"};
  graph.Add<GvgBattleSiegeToFieldFsm>("SiegeToField")->onFinish = {"Field"};
  graph.Add<GvgBattleRecoveryToFieldFsm>("RecoveryToField")->onFinish = {"Field"};
}

}  // namespace Varek::Controller::GvgBattle
