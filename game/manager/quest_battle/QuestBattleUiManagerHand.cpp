/*
 * Holds the side of QuestBattleUiManager that deals with the hand of cards, the arts, summons and
 * the raid boss's lethal arts. Each body goes through PENDING first, with its own name or a short
 * note as the text. The two asset loaders then run their callback before they end, and the methods
 * with a result give back a value-initialized one: false, zero, an empty string or an empty
 * pointer. The routines contain no wait of their own, so they finish in the same run in which they
 * pass PENDING.
 */
#include "game/manager/quest_battle/QuestBattleUiManager.h"

namespace Varek::Manager::QuestBattle {

Routine QuestBattleUiManager::DeckCardAssetLoad(Callback<> callback) {
  PENDING("QuestBattleUiManager::DeckCardAssetLoad");
  // The callback runs before the routine ends, with no wait between. Code in the callback must
  // therefore not count on the routine being over.
  callback();
  // The co_return is what makes this body a coroutine. Without it the function would be an
  // ordinary one that has to return a Routine object.
  co_return;
}

Routine QuestBattleUiManager::DeckArtAssetLoad(Callback<> callback) {
  PENDING("QuestBattleUiManager::DeckArtAssetLoad");
  // Same order as in DeckCardAssetLoad: callback first, then the end of the routine. A caller that
  // starts both loads gets one callback from each, so it has to count two before it treats the
  // hand as loaded.
  callback();
  co_return;
}

void QuestBattleUiManager::DeckAllRefresh() { PENDING("QuestBattleUiManager::DeckAllRefresh"); }

Routine QuestBattleUiManager::DeckReloadFromServer(bool isForce) {
  PENDING("QuestBattleUiManager::DeckReloadFromServer");
  // Needed even though nothing follows it, since no co_await or co_yield here would make the body
  // a coroutine.
  co_return;
}

Routine QuestBattleUiManager::DeckRefreshByUseNormalAttack(float actionDelayTime) {
  PENDING("QuestBattleUiManager::DeckRefreshByUseNormalAttack");
  co_return;
}

bool QuestBattleUiManager::DeckRefreshByUseSkill(int cardDataId, float actionDelayTime, bool isAuto) {
  PENDING("QuestBattleUiManager::DeckRefreshByUseSkill");
  // Value-initializes the bool, so the caller reads false.
  return {};
}

void QuestBattleUiManager::AllActionButtonActivate(bool active) {
  PENDING("QuestBattleUiManager::AllActionButtonActivate");
}

void QuestBattleUiManager::ControllPause(bool val) { PENDING("QuestBattleUiManager::ControllPause"); }

void QuestBattleUiManager::ArtBlockAndSkillGrayout(bool val) {
  PENDING("QuestBattleUiManager::ArtBlockAndSkillGrayout");
}

void QuestBattleUiManager::SkillArtChangeCheck(bool change) { PENDING("QuestBattleUiManager::SkillArtChangeCheck"); }

void QuestBattleUiManager::CardUseEffect(int cardDataId) { PENDING("QuestBattleUiManager::CardUseEffect"); }

int QuestBattleUiManager::CheckUseCardEffectNumber(int realRare) const {
  PENDING("QuestBattleUiManager::CheckUseCardEffectNumber");
  // Gives 0 whatever realRare is, so a caller that uses the number as an index lands on the first
  // entry.
  return {};
}

void QuestBattleUiManager::TouchAttack() { PENDING("QuestBattleUiManager::TouchAttack"); }

SpritePtr QuestBattleUiManager::GetDeckArtAsset(int cardMstId) const {
  PENDING("QuestBattleUiManager::GetDeckArtAsset");
  // Gives an empty SpritePtr, so test the result before reading through it.
  return {};
}

void QuestBattleUiManager::ArtAffectToSkill(int artMstID, bool onOff) {
  PENDING("QuestBattleUiManager::ArtAffectToSkill");
}

void QuestBattleUiManager::ArtUsePopup(bool isNew, const Model::Art::ArtMstModel& artMstModel,
                                       const std::string& playerName,
                                       Ptr<Model::Character::CharacterModel> characterModel) {
  PENDING("QuestBattleUiManager::ArtUsePopup");
}

void QuestBattleUiManager::SkillButtonListChange(bool set) { PENDING("QuestBattleUiManager::SkillButtonListChange"); }

void QuestBattleUiManager::CloseArtTab() { PENDING("QuestBattleUiManager::CloseArtTab"); }

bool QuestBattleUiManager::IsArtWindowOpend() const {
  PENDING("QuestBattleUiManager::IsArtWindowOpend");
  // Gives false, so a caller that waits for the art window to close goes on at once.
  return {};
}

void QuestBattleUiManager::OnArtPopupClose() { PENDING("QuestBattleUiManager::OnArtPopupClose"); }

Routine QuestBattleUiManager::SummonCutinStart(bool isOwn, int artmstId, int userId) {
  PENDING("QuestBattleUiManager::SummonCutinStart");
  // None of the three arguments is kept, and the routine ends without suspending, so a state
  // waiting for it continues straight away.
  co_return;
}

void QuestBattleUiManager::SummonVisibleTimeEnd(bool isOwn) { PENDING("QuestBattleUiManager::SummonVisibleTimeEnd"); }

void QuestBattleUiManager::SummonSkillUseProcess() { PENDING("QuestBattleUiManager::SummonSkillUseProcess"); }

std::string QuestBattleUiManager::GetCurrentRaidBossSkinName() const {
  PENDING("QuestBattleUiManager::GetCurrentRaidBossSkinName");
  // An empty string here means that there is no skin name to look up; check for it before using
  // the result as a key.
  return {};
}

void QuestBattleUiManager::OnLethalArtPreEffect(const QuestBattleLethalArtValue& lethalArt) {
  PENDING("QuestBattleUiManager::OnLethalArtPreEffect");
}

void QuestBattleUiManager::OnLethalArtStart(const QuestBattleLethalArtValue& lethalArt) {
  PENDING("QuestBattleUiManager::OnLethalArtStart");
}

void QuestBattleUiManager::UpdateLethalArtCount(int lethalArtCount) {
  PENDING("QuestBattleUiManager::UpdateLethalArtCount");
}

void QuestBattleUiManager::UpdateLethalArtMethodSkillCard(int lethalArtMethodMstId) {
  PENDING("QuestBattleUiManager::UpdateLethalArtMethodSkillCard");
}

void QuestBattleUiManager::OnLethalArtBlockSuccess(const QuestBattleLethalArtValue& lethalArt) {
  PENDING("QuestBattleUiManager::OnLethalArtBlockSuccess");
}

// The callback is taken by value, so this method has its own Callback object and a caller may pass
// a temporary.
void QuestBattleUiManager::OnLethalArtBlockFailure(const QuestBattleLethalArtValue& lethalArt,
                                                   Callback<> fieldEffectPlay) {
  PENDING("QuestBattleUiManager::OnLethalArtBlockFailure");
}

void QuestBattleUiManager::OnLethalArtEffect(const QuestBattleStartLethalArtData& lethalArtHistory) {
  PENDING("QuestBattleUiManager::OnLethalArtEffect");
}

void QuestBattleUiManager::OnLethalArtEnd() { PENDING("QuestBattleUiManager::OnLethalArtEnd"); }

void QuestBattleUiManager::SetUpHand() {
  PENDING("hands the list of arts to its tabs and to the art timer (QuestBattleArtListView)");
}

void QuestBattleUiManager::StartHand() { PENDING("labels the supply button with ReloadDeckSp, reads isTembrixStage"); }

void QuestBattleUiManager::UpdateDeck(bool isCoolTime) { PENDING("QuestBattleUiManager::UpdateDeck"); }

void QuestBattleUiManager::UpdateArt() { PENDING("QuestBattleUiManager::UpdateArt"); }

void QuestBattleUiManager::EndHand() { PENDING("switches every card off for good"); }

}  // namespace Varek::Manager::QuestBattle
