/*
 * Defines what the tutorial battle offers its characters and cards, and the handlers through which
 * deaths, taps and art choices reach it. Each body goes through PENDING with its own name. None of
 * them touches the initial data, which only Initialize and the two id getters in the class use.
 */
#include "game/manager/quest_battle/QuestTutorialController.h"

namespace Varek::Manager::QuestBattle {

int QuestTutorialController::GetTutorialNumber() const {
  PENDING("QuestTutorialController::GetTutorialNumber");
  // Value-initialized, so the number is 0.
  return {};
}

void QuestTutorialController::CardDeckEnableChange(bool enable) {
  PENDING("QuestTutorialController::CardDeckEnableChange");
}

// The card's own id comes first and the id of its master data second; both are ints, so the order
// has to be watched.
void QuestTutorialController::SkillCardTouched(int cardDataId, int cardMstId) {
  PENDING("QuestTutorialController::SkillCardTouched");
}

Routine QuestTutorialController::EnemyDieCheck(float delay) {
  PENDING("QuestTutorialController::EnemyDieCheck");
  // Makes the body a coroutine; the delay isn't waited for, so the routine ends in the same run.
  co_return;
}

void QuestTutorialController::ScreenCameraShakeWithTime(float term) {
  PENDING("QuestTutorialController::ScreenCameraShakeWithTime");
}

void QuestTutorialController::ViewCharacterActionValue(Ref<QuestCharacterActionView> target, int damage, int property,
                                                       float typeSize, bool isMyCharacter) {
  PENDING("QuestTutorialController::ViewCharacterActionValue");
}

void QuestTutorialController::OnQuestCharacterDie(Ref<QuestCharacterStatusUiView> characterStatus) {
  PENDING("QuestTutorialController::OnQuestCharacterDie");
}

void QuestTutorialController::OnQuestCharacterLive(Ref<QuestCharacterStatusUiView> characterStatus) {
  PENDING("QuestTutorialController::OnQuestCharacterLive");
}

void QuestTutorialController::OnTapControllButton(bool isSkill) {
  PENDING("QuestTutorialController::OnTapControllButton");
}

void QuestTutorialController::OnClickShowArtDetail(int artMstId, int cardMstId) {
  PENDING("QuestTutorialController::OnClickShowArtDetail");
}

void QuestTutorialController::OnArtPopupClose() { PENDING("QuestTutorialController::OnArtPopupClose"); }

// Here the art's id comes first and the card's second, as in OnClickShowArtDetail.
void QuestTutorialController::OnClickUseArt(int artMstId, int cardMstId) {
  PENDING("QuestTutorialController::OnClickUseArt");
}

}  // namespace Varek::Manager::QuestBattle
