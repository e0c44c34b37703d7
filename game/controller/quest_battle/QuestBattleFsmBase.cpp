/*
 * Gives the battle's states their common ground: jumps by name, the subscription to the relay,
 * answers to its pushes, and server calls that are tried again. The states share their data
 * through the screen, above all isEnding, currentWaveMstId, reflectorRoom and joinNewMemberList. A
 * state hears the relay from SetupSocketEvent to TeardownSocketEvent, and the pushes then arrive
 * at its virtual hooks. Once isEnding is set, no further end text is started.
 */
#include "game/controller/quest_battle/QuestBattleFsmBase.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/EnvironmentDefine.h"
#include "game/config/LoadedConfig.h"
#include "game/config/quest_battle/IQuestBattleSoundConfig.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/config/FeatureSections.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/net/quest_battle/QuestBattleSocketNames.h"
#include "game/util/PlayerText.h"

namespace Varek::Controller::QuestBattle {

// Counted from 0, so there are up to 31 sendings: 30 silent ones, each followed by a pause of 2
// seconds, and a last one that shows its error. The pauses alone make a minute.
static constexpr int waveStartRetries = 30;
static constexpr float waveStartRetrySeconds = 2;
// With 3 seconds between them, four readings spend at most 9 seconds on pauses.
static constexpr int mostReadings = 4;  // of the hand
static constexpr float readingInterval = 3;

void QuestBattleFsmBase::TransitionDirect(QuestBattleState state) {
  using enum QuestBattleState;
  const bool isEndText = state == RetireTextDrama || state == LoseTextDrama || state == TimeOverTextDrama;
  if (isEndText) {
    // The test and SetDecided follow each other without a wait, so two ends in the same frame
    // can't both pass. If the time-over comes first, the loss after it is dropped.
    if (Controller()->IsDecided()) {
      if (state == LoseTextDrama) Log::Debug("Duplicate send stop!");
      return;
    }
    SetDecided();
  }
  // The graph knows its states by name, so renaming an enumerator means renaming the state there
  // as well.
  Graph()->Transition(NameOf(state));
}

void QuestBattleFsmBase::SetDecided() {
  // Also stops the readings of the hand and the counting of failed rejoins in WatchRoom.
  Controller()->isEnding = true;
  Hud().AllActionButtonActivateForBattleEnd();
}

bool QuestBattleFsmBase::LeaveIfFailed() {
  if (!HasFailed()) return false;
  // The time is asked first, so a battle that is both out of time and lost shows the time-over
  // text.
  TransitionDirect(CurrentBattle().IsOuttime() ? QuestBattleState::TimeOverTextDrama : QuestBattleState::LoseTextDrama);
  // True even if TransitionDirect dropped the jump because the end was already decided. The caller
  // must not follow a link of its own then.
  return true;
}

// The callback is taken by value and so lives in the coroutine through the wait. What it captures
// by reference or pointer must last as long.
Routine QuestBattleFsmBase::WaitExecuteAsync(Callback<> callback, float wait) {
  co_await Seconds(wait);
  callback();
}

const Config::QuestBattle::IQuestBattleSoundConfig& QuestBattleFsmBase::SoundConfig() {
  return *DefaultContainer::Resolve<Config::QuestBattle::IQuestBattleSoundConfig>();
}

void QuestBattleFsmBase::PlayBgm() {
  const auto stage = QuestStageMstModelRepository::GetByQuestStageMstId(CurrentBattle().QuestStageMstId());
  // One flag picks both the sheet and the cue, as a cue has to be played from its own sheet.
  const bool isBoss = CurrentBattle().HasBoss() == QuestBattleWaveType::Boss;
  const auto& sheet = isBoss ? stage->bossWaveBgmQueueSheetName : stage->normalWaveBgmQueueSheetName;
  SoundManager::Instance()->LoadCueSheet(sheet);
  SoundManager::Instance()->Play(sheet, isBoss ? stage->bossWaveBgmQueueName : stage->normalWaveBgmQueueName);
}

void QuestBattleFsmBase::SetupSocketEvent() { HearRelay(true); }
void QuestBattleFsmBase::TeardownSocketEvent() { HearRelay(false); }

void QuestBattleFsmBase::HearRelay(bool hears) {
  const auto& room = Controller()->reflectorRoom;
  const auto& client = Controller()->socket;
  if (!room || !client) return;
  // Adding and removing run through the same list, so a hook entered below is also taken off
  // again. Both need the same pair of object and method.
  const auto connect = [&](auto& event, auto hook) {
    if (hears)
      event.Add({this, hook});
    else
      event.Remove({this, hook});
  };
  auto& connection = *room->Connection;
  connect(connection.OnJoinRoom, &QuestBattleFsmBase::OnJoin);
  connect(connection.OnLeaveRoom, &QuestBattleFsmBase::OnLeave);
  connect(room->OnJoinRoomMe, &QuestBattleFsmBase::OnJoinRoomMe);
  connect(client->OnSystemScheduleInfo, &QuestBattleFsmBase::OnSystemScheduleInfo);
  connect(client->OnUserAct, &QuestBattleFsmBase::OnUserAct);
  connect(connection.OnUnexpectedExeption, &QuestBattleFsmBase::OnCauseError);
  connect(connection.OnLogicalExeption, &QuestBattleFsmBase::OnCauseAppError);
}

std::string QuestBattleFsmBase::RelayUrl() const {
  return Config::EnvironmentDefine::GetReflectorConnectionUrl(Config::ReflectorType::Quest,
                                                              CurrentBattle().ReflectorServerId());
}

void QuestBattleFsmBase::OnJoinRoomMember(const QuestBattleJoinRoomMemberRes& res) {
  // Whose first joining wasn't heard comes without an effect, and isn't on the stage yet.
  if (res.showEffect || !Stage().HasAvatar(res.member.userId))
    Controller()->joinNewMemberList.push_back(res.member.userId);
}

void QuestBattleFsmBase::OnCauseErrorGeneral(const Json& payload) {
  using enum Net::Socket::QuestBattle::QuestBattleSocketReflectorErrorMessage;
  const Json& message = payload["error_message"];
  Log::Debug("QuestBattleFsmExtension OnCauseErrorGeneral: {}", message.Text());
  // A message that isn't text skips all the tests and ends in the general notice.
  if (message.IsText()) {
    const bool reconnects = !LoadedConfig::Get<ConnectionConfigRes>().disableReflectorReconnect;
    // The reconnecting deals with this one. If it is switched off, the same error goes on to the
    // tests below.
    if (reconnects && message.Text() == NameOf(E_HTTP_ERROR)) return;
    const auto& room = Controller()->reflectorRoom;
    // Out of the room nothing more would be heard of the battle, so a passing notice wouldn't do.
    if (message.Text() == NameOf(E_NOT_JOINED_ROOM) || !room || !room->HasJoinedRoom()) {
      Log::Warning("#OnCauseErrorGeneral joinRoom? message:{}", message.Text());
      return ShowDisconnectPopup();
    }
  }
  Hud().ShowMessageText(LocalizationManager::Localize(20987, "不明なエラーが発生しました"));
}

void QuestBattleFsmBase::OnClickContinue() {
  if (const auto& room = Controller()->reflectorRoom) room->QuestContinue();
}

void QuestBattleFsmBase::OnQuestContinueGeneral(const QuestBattleQuestContinueRes& res) {
  const auto member = Members::FindByUserIdAndSide(res.userId, SideType::Lhs);
  // Only members on the player's own side are looked up, so a push about somebody unknown changes
  // nothing.
  if (!res.success || !member) return;
  if (member.IsOwn()) {
    Hud().ShowMessageText(LocalizationManager::Localize(20989, "全員を復活させました"));
    Stage().CharacterAllRevival();
    CoinApi::GetCoinFromGameLib();
  } else {
    Hud().ShowMessageText(
        Format(LocalizationManager::Localize(20990, "{0}さんによって復活しました"), WithoutEffect(member->name)));
  }
  Hud().AllActionButtonActivate(true);
}

Routine QuestBattleFsmBase::SendWaveStartToServer(int waveMstId) {
  // Stops by itself when the state is left or another wave has become the current one, so no late
  // start is sent for an old wave.
  for (int sendWaveStartNum = 0; IsCurrent() && waveMstId == Controller()->currentWaveMstId; sendWaveStartNum++) {
    const bool isLastTry = sendWaveStartNum == waveStartRetries;
    const QuestBattleController::Errors ignore = [](const auto&) {};
    const auto started =
        co_await QuestBattleApi::WaveStart(waveMstId, {}, isLastTry ? Controller()->ShowErrorsAndLeave() : ignore);
    if (started) Hud().SetWaitingPeriod(static_cast<float>(started->waitSeconds));
    if (started || isLastTry) co_return;
    co_await Seconds(waveStartRetrySeconds);
  }
}

Routine QuestBattleFsmBase::ReadHandAnew() {
  // The exchange below hands this to the first reading and leaves a silent handler for the others,
  // so a refusal is told once.
  QuestBattleController::Errors onError = Controller()->ShowErrors();
  for (int reading = 0; reading < mostReadings; reading++) {
    if (reading > 0) co_await Seconds(readingInterval);
    // Asked after the pause, since the battle may have been decided in the meantime.
    if (IsEnding()) co_return;
    if (co_await QuestBattleApi::GetCurrentDeckData({}, std::exchange(onError, [](const auto&) {})))
      co_return Hud().FollowStoredDeck();
  }
}

void QuestBattleFsmBase::MakeEnemyModelDead() {
  Log::Warning("call MakeEnemyModelDead");
  // Changes only the models held here. Nothing is sent to the server.
  for (const auto& enemy : Members::FindBySide(SideType::Rhs)) {
    enemy->hp = 0;
    enemy->modeType = enemy->maxModeChangeNum;  // no other form follows
  }
}

}  // namespace Varek::Controller::QuestBattle
