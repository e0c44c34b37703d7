/*
 * Passes the events of a raid on to the raid object, the cameras and the party, and logs each step
 * of the boss's lethal art. The art is charged at its start, announced again in the countdown, and
 * then either fails when it is blocked or is played when it is not. OnLethalArtEffect then shows
 * the hits on the members, and OnLethalArtEnd closes the sequence. The order is up to the caller,
 * as no step checks that the one before it took place.
 */
#include "engine/core/Log.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/QuarnServerTime.h"
#include "game/manager/quest_battle/stage/QuestBattleStage.h"

namespace Varek::Manager::QuestBattle {

using namespace Stage;

namespace {
constexpr float RaidbattleAllyLeftX = -1.8f, LethalValueSize = 1.5f, RaidCameraTime = 0.1f;
constexpr Vector3 RaidCameraPlace{0, 0, -90};

// The default time is worked out at each call, so every line carries the server time of its own
// event. OnLethalArtEffect passes DateTime::Now() instead.
void LogLethalArt(std::string_view message, std::string_view colour = "red", DateTime time = QuarnServerTime::Now()) {
  Log::Debug("<color={}>{}{}</color>", colour, time.ToString(), message);
}
}  // namespace

void QuestBattlePlayManager::RaidBossPartsDead(int userId) {
  if (questType == QuestType::Gve) raid->RaidBossPartsDead(userId);
}

void QuestBattlePlayManager::RaidBossPartsAllDead() { raid->RaidBossPartsAllDead(); }

void QuestBattlePlayManager::RaidBossSpSkillFieldEffectPlay(int effectType) {
  raid->StartTask(raid->RaidBossSpSkillFieldEffectPlay(effectType));
}

void QuestBattlePlayManager::FocusInvalid() { raid->FocusInvalidWork(false); }

// Does nothing outside a Gve quest or while isRaidbossBattleNow is false. The move itself takes
// 0.1 seconds, so with a delayTime of 2 it ends after 2.1.
void QuestBattlePlayManager::RaidBattleCameraSet(float delayTime) {
  if (questType == QuestType::Gve && isRaidbossBattleNow)
    cameraGroup->MoveCamerasTo(RaidCameraPlace, RaidCameraTime, delayTime);
}

// The shift is relative and adds up: a second call would leave the party 3.6 to the left of where
// it began.
void QuestBattlePlayManager::RaidBattleAllyPosRenew() { avatars->ShiftParty(RaidbattleAllyLeftX); }

// Only stores the length; no shake starts here.
void QuestBattlePlayManager::ScreenCameraShakeWithTimeByRaid(float term) { raidLethalArtShake = term; }

void QuestBattlePlayManager::OnLethalArtPreEffect(const QuestBattleLethalArtValue&) {
  LogLethalArt("レイドボスの必殺技予告開始！！！");
}

void QuestBattlePlayManager::OnLethalArtStart(const QuestBattleLethalArtValue& lethalArt) {
  LogLethalArt("レイドボスの必殺技準備開始！！！");
  raid->RaidBossSpSkillCharge(lethalArt.lethalArtMstId);
}

void QuestBattlePlayManager::OnLethalArtCountdown() {
  LogLethalArt("レイドボスの必殺技準備完了間近！！！");
  raid->RaidBossSpSkillSoon();
}

void QuestBattlePlayManager::OnLethalArtBlockSuccess(const QuestBattleLethalArtValue&) {
  LogLethalArt("レイドボスの必殺技阻止！！！", "green");
  raid->RaidBossSpSkillFail();
}

void QuestBattlePlayManager::OnLethalArtBlockFailure(const QuestBattleLethalArtValue&) {
  LogLethalArt("レイドボスの必殺技発動！！！");
  raid->RaidBossSpSkillPlay();
  // OnLethalArtEffect switches this off again through FocusInvalid.
  raid->FocusInvalidWork(true);
}

void QuestBattlePlayManager::OnLethalArtEffect(const QuestBattleStartLethalArtData& lethalArtHistory) {
  LogLethalArt("レイドボスの必殺技効果！！！", "red", DateTime::Now());
  FocusInvalid();
  for (const auto& hit : lethalArtHistory.lethalArtInfluence) {
    // Entries with another flag are no hits to show, so they get neither motion nor number.
    if (hit.LethalArtActionFlag() != Data::QuestBattle::LethalArtActionFlag::Execute) continue;
    Log::Debug("<color=red> --> target userid : </color>{}, Damage : {}", hit.receivedUserId, hit.actionValue);
    const Avatar avatar = avatars->ByUserId(hit.receivedUserId);
    // A member without an avatar is passed over, and the remaining hits are still shown.
    if (!avatar) continue;
    avatar->DamagedMotion(avatar, hit.actionValue);
    CurrentScreen::Send<IQuestBattlePlayEventHandler>([&](auto& screen) {
      screen.OnShowActionValueWithDelay(0, avatar->UserId, hit.actionValue, static_cast<ActionFlag>(hit.actionFlag),
                                        Validness::Normal, AttackMeansType::None, LethalValueSize, false, true);
    });
  }
}

void QuestBattlePlayManager::OnLethalArtEnd() {
  LogLethalArt("レイドボスの必殺技終了");
  raid->RaidBossSpSkillEnd();
}

}  // namespace Varek::Manager::QuestBattle
