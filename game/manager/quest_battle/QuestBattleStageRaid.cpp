/*
 * Holds the raid side of QuestBattlePlayManager: the parts of a raid boss, field effects, focus,
 * camera shake and the stages of a lethal art. The bodies pass their qualified names to PENDING
 * and change no state. RaidBossPartsDead alone looks at the class first, as it depends on
 * questType.
 */
#include "engine/core/Log.h"
#include "game/manager/quest_battle/QuestBattlePlayManager.h"

namespace Varek::Manager::QuestBattle {

void QuestBattlePlayManager::RaidBossPartsDead(int userId) {
  // Parts count only in a Gve quest. In all other quest types the call returns without effect, so
  // callers need not check the type themselves, but questType has to be set before.
  if (questType == QuestType::Gve) PENDING("QuestBattlePlayManager::RaidBossPartsDead");
}

void QuestBattlePlayManager::RaidBossPartsAllDead() { PENDING("QuestBattlePlayManager::RaidBossPartsAllDead"); }

void QuestBattlePlayManager::RaidBossSpSkillFieldEffectPlay(int effectType) {
  PENDING("QuestBattlePlayManager::RaidBossSpSkillFieldEffectPlay");
}

void QuestBattlePlayManager::FocusInvalid() { PENDING("QuestBattlePlayManager::FocusInvalid"); }

void QuestBattlePlayManager::ScreenCameraShakeWithTimeByRaid(float term) {
  PENDING("QuestBattlePlayManager::ScreenCameraShakeWithTimeByRaid");
}

// The lethal art is passed by reference and is certain to exist only until the call returns, which
// goes for the members below as well.
void QuestBattlePlayManager::OnLethalArtPreEffect(const QuestBattleLethalArtValue& lethalArt) {
  PENDING("QuestBattlePlayManager::OnLethalArtPreEffect");
}

void QuestBattlePlayManager::OnLethalArtStart(const QuestBattleLethalArtValue& lethalArt) {
  PENDING("QuestBattlePlayManager::OnLethalArtStart");
}

void QuestBattlePlayManager::OnLethalArtCountdown() { PENDING("QuestBattlePlayManager::OnLethalArtCountdown"); }

void QuestBattlePlayManager::OnLethalArtBlockSuccess(const QuestBattleLethalArtValue& lethalArt) {
  PENDING("QuestBattlePlayManager::OnLethalArtBlockSuccess");
}

void QuestBattlePlayManager::OnLethalArtBlockFailure(const QuestBattleLethalArtValue& lethalArt) {
  PENDING("QuestBattlePlayManager::OnLethalArtBlockFailure");
}

void QuestBattlePlayManager::OnLethalArtEffect(const QuestBattleStartLethalArtData& lethalArtHistory) {
  PENDING("QuestBattlePlayManager::OnLethalArtEffect");
}

void QuestBattlePlayManager::OnLethalArtEnd() { PENDING("QuestBattlePlayManager::OnLethalArtEnd"); }

}  // namespace Varek::Manager::QuestBattle
