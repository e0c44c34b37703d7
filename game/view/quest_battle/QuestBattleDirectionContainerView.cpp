/*
 * Plays the announcements of a battle one after another. The container hides what is shown, stores
 * the action and activates the chosen view; that view watches its animator and reports to the
 * container at the state "End", which runs the action. The action stays stored after it has run,
 * until another Play or the reset replaces it. Two views that end under the same action therefore
 * run it twice.
 */
#include "game/view/quest_battle/QuestBattleDirectionContainerView.h"

#include "game/config/LoadedConfig.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/quest_battle/QuestBattleModel.h"

namespace Varek::View::QuestBattle {

using Model::QuestBattle::QuestBattleModelRepository;

int ShownTotalWaveNum() {
  const auto battle = QuestBattleModelRepository::FindCurrent();
  // The check counts as 1 when it is true: a special stage of 5 waves shows 4, any other shows 5.
  return battle.TotalWaveNum() - LoadedConfig::IsVantorCollaborationSpecialEffectQuestStage(battle.QuestStageMstId());
}

void QuestBattleDirectionView::OnUpdate() {
  if (!animator->CurrentState().IsName("End")) return;
  const auto container = GetComponentInParent<QuestBattleDirectionContainerView>();
  GetObject().SetActive(false);              // first, as the action may show it again
  if (container) container->EndDirection();  // the cleaning game shows some without one
}

void QuestBattleWaveStart::ChangeWaveInfo(int num1, int num2) {
  numFront->SetText(std::to_string(num1));
  numBack->SetText(std::to_string(num2));
}

void QuestBattleDirectionContainerView::Play(const Ref<Direction>& direction, Callback<> action) {
  // A view that is cut short is hidden before it reports its end, so its action is dropped along
  // with it.
  for (const auto& shown : GetObject().GetComponentsInChildren<Direction>()) shown->GetObject().SetActive(false);
  endAction = std::move(action);
  direction->GetObject().SetActive(true);
}

void QuestBattleDirectionContainerView::PlayDefeat(const Ref<Direction>& direction, Callback<> action) {
  // The blackout isn't one of the directions, so Play doesn't hide it again.
  EndInBlack();
  Play(direction, std::move(action));
}

void QuestBattleDirectionContainerView::PlayQuestStartTutorial(Callback<> action, int currentWaveNum,
                                                               int totalWaveNum) {
  WaveStartObject->ChangeWaveInfo(currentWaveNum, totalWaveNum);
  Play(WaveStartObject, std::move(action));
}

void QuestBattleDirectionContainerView::PlayWaveStart(Callback<> action) {
  PlayQuestStartTutorial(std::move(action), QuestBattleModelRepository::FindCurrent().CurrentWaveNum(),
                         ShownTotalWaveNum());
}

void QuestBattleDirectionContainerView::PlayWaveStartTutorial(int currentWaveNum, int totalWaveNum) {
  // Play takes the action by value, so the stored one is copied on the way in and survives being
  // replaced by itself.
  PlayQuestStartTutorial(endAction, currentWaveNum, totalWaveNum);
}

void QuestBattleDirectionContainerView::PlayQuestClear(Callback<> action) {
  const LanguageType language = LocalizationManager::Language();
  Ref<Direction> variant;
  if (language == LanguageType::DE) variant = QuestClearObject_DE;
  if (language == LanguageType::ES) variant = QuestClearObject_ES;
  if (language == LanguageType::FR) variant = QuestClearObject_FR;
  // Covers the other languages as well as a layout that lacks the optional variant for its
  // language.
  if (!variant) variant = QuestClearObject;
  Play(variant, std::move(action));
}

void QuestBattleDirectionContainerView::PlayQuestClearAndCrackQuestClear(Callback<> action) {
  Play(QuestClearObject, std::move(action));
  // Only after Play, which hides every direction that is shown and would take this one with it.
  CrackQuestClearObject->GetObject().SetActive(true);
}

void QuestBattleDirectionContainerView::PlayBossAppear(Callback<> action, const std::string& bossName) {
  WarningObject->BossNameChange(bossName);
  Play(WarningObject, std::move(action));
}

void QuestBattleDirectionContainerView::ResetQuestClearAndHideCrackQuestClear() {
  // Emptied so that an end which is still reported finds nothing to run.
  endAction = {};
  QuestClearObject->GetObject().SetActive(false);
  CrackQuestClearObject->GetObject().SetActive(false);
}

void QuestBattleDirectionContainerView::EndDirection() {
  if (endAction) endAction();
}

}  // namespace Varek::View::QuestBattle
