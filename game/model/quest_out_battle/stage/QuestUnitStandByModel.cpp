/*
 * Prepares the stand-by before a battle and answers its checks. Server answers become models
 * first, the screen gathers them with the decks and the story, and QuestUnitStandByModelFactory
 * adds the masters and selects a deck. The checks then work on selectedDeckModel. Change it
 * through SelectDeckByDeckDataId, which also updates the stored choice and the story's character.
 */
#include "game/model/quest_out_battle/stage/QuestUnitStandByModel.h"

#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/data/option_setting/SwitchConfigValues.h"
#include "game/data/story/StoryConfigValue.h"
#include "game/global/ToStringExtand.h"
#include "game/model/common/Mapped.h"
#include "game/model/deck/DeckRepositories.h"

namespace Varek::Model::QuestOutBattle {

GetStageDataContainer GetStageDataContainer::Of(const GetStageDataRes& answer) {
  // The values follow the order of the container's members, so totalPowerThreshold ends up in
  // totalPower. Moving a member means moving its value here.
  return {MakePtr<QuestFirstClearRewardModel>(answer.stageData),
          MakePtr<QuestJoinRewardModel>(answer.stageNextReward, answer.stageData.isStageRewardComplete),
          answer.dropRewardList,
          answer.cardBonusRewardList,
          answer.stageData.totalPowerThreshold,
          answer.fixedDeckInfo};
}

Ptr<QuestStageRewardModel> QuestStageRewardModelFactory::Create(const GetStageRewardRes& answer) {
  return MakePtr<QuestStageRewardModel>(answer.questStageMstId, answer.clearCount, answer.completeStatus,
                                        answer.stampRewardList, answer.stampNextReward);
}

void QuestUnitStandByModel::SelectDeckByDeckDataId(int deckDataId) {
  const auto found = std::ranges::find(deckModelList, deckDataId, [](const auto& deck) { return deck->DeckDataId(); });
  // An id that isn't in the list clears the selection; the total power then counts as 0.
  selectedDeckModel = found == deckModelList.end() ? nullptr : *found;
  DeckModelRepository::SetLastSelectDeckDataId(deckDataId);
  // questScenarioModel must be set by the time a deck can be found, which includes the factory's
  // own call.
  if (selectedDeckModel) questScenarioModel->ChangeCharacter(selectedDeckModel->CharacterDataId());
}

int QuestUnitStandByModel::SelectedDeckIndex() const {
  // Compares the pointers, not the ids, so the selected deck has to be the very object from
  // deckModelList.
  const auto found = std::ranges::find(deckModelList, selectedDeckModel);
  return found == deckModelList.end() ? -1 : static_cast<int>(found - deckModelList.begin());
}

Ptr<DeckModel> QuestUnitStandByModel::LastUseDeckModel() const {
  for (const auto& deck : deckModelList)
    if (deck->IsQuest()) return deck;
  return nullptr;
}

std::string QuestUnitStandByModel::ValidateTotalPower() const {
  // No deck counts as 0, which passes only if the threshold is 0 too. With a threshold of 50000, a
  // deck of 49999 gets the message and one of 50000 doesn't.
  if ((selectedDeckModel ? selectedDeckModel->TotalPower() : 0) >= TotalPowerThreshold()) return "";
  return QuestOutBattleDefine::selectedDeckNotReachedTotalPower(
      ToStringExtand::ToStringWithComma(TotalPowerThreshold()));
}

int QuestUnitStandByModel::QuestUseStamina() const {
  // The master's cost stands in when the stand-by was opened without the stage list.
  return questVarekStageModel ? questVarekStageModel->QuestUseStamina() : questStageMstModel->useStamina;
}

bool QuestUnitStandByModel::isSpaceStarwispsStage() const {
  return ConfigRepository::Get<Varek::Config::SpaceStarwispsConfigModel>().IsTargetStage(questStageMstId);
}

bool QuestUnitStandByModel::HasGotFirstReward() const {
  return QuestVarekStageDataModelRepository::HasGotFirstRewardByQuestStageMstId(questStageMstId);
}

bool QuestUnitStandByModel::EnableSkipStorySetting() {
  return StoredValueBase::GetValue<Data::OptionSetting::PoemSkipConfigValue>().isSkip;
}

bool QuestUnitStandByModel::IsBifurcationQuestStage() const {
  const auto& story = ConfigRepository::Get<Data::Story::StoryConfigValue>();
  return questStageMstId == story.bifurcationQuestStageInfo.questStageMstId ||
         questStageMstId == story.nightmareQuestStageInfo.questStageMstId;
}

bool QuestUnitStandByModel::IsNecessaryConfirm() const {
  // Only the player who creates the battle is asked; one who joins never is.
  if (questStartType != QuestStartType::CreateBattle || questScenarioModel->IsMatchCharacter()) return false;
  const QuestScenarioType type = questScenarioModel->GetQuestScenarioTypeWhenNotMatchCharacter();
  if (type != QuestScenarioType::CharacterMatch && type != QuestScenarioType::PoemCharacterMatch) return false;
  // No warning once the stage's rewards are complete or when the story can be skipped.
  // questStageRewardModel is read without a test, so it must be set for a battle that is created.
  return !questStageRewardModel->completeStatus && !CanSkipStory();
}

Ptr<QuestUnitStandByModel> QuestUnitStandByModelFactory::Create(QuestUnitStandByModel gathered) {
  const auto model = MakePtr<QuestUnitStandByModel>(std::move(gathered));
  model->questStageMstModel = QuestStageMstModelRepository::GetByQuestStageMstId(model->questStageMstId);
  // The area is taken from the stage's master, so the stage has to be looked up first;
  // questAreaMstId of the selection isn't used for it.
  model->varekQuestAreaMstModel =
      VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(model->questStageMstModel->questAreaMstId);
  // Without decks front() below would have nothing to return.
  if (model->deckModelList.empty()) return model;
  const auto lastUsed = model->LastUseDeckModel();
  // Goes through the method rather than setting the member, so making the model already stores the
  // choice and tells the story the character.
  model->SelectDeckByDeckDataId((lastUsed ? lastUsed : model->deckModelList.front())->DeckDataId());
  return model;
}

}  // namespace Varek::Model::QuestOutBattle
