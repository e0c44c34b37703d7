/*
 * Builds the result screen's model from a battle's answer and decides which page and scene come
 * next. Each Create overload goes through ResultOf, which looks up master data, copies the answer
 * and lets AddRewards pair rewards with their definitions. The two overloads without a guild score
 * then add the next stage's story. Afterwards NextViewType steps through the pages and NextScene
 * tells where to go.
 */
#include "game/model/quest_out_battle/reward/QuestResultModel.h"

#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/common/Mapped.h"

namespace Varek::Model::QuestOutBattle {

namespace {

using MissionRewards = std::vector<QuestMissionRewardRecord>;

void AddRewards(QuestResultModel& result, const QuestResultRes& answer, const MissionRewards& missionRewards) {
  result.defaultRewardModel = answer.defaultReward;
  result.enemyRewardModelList = Wrapped<QuestEnemyRewardModel>(answer.enemyReward);
  result.questCardBonusRewardModeList = Wrapped<QuestCardBonusRewardModel>(answer.cardBonusReward);
  result.stageRoundRewardModelList =
      QuestStageRoundRewardModelFactory::CreateList(answer.resultData.questStageMstId, answer.stageRoundReward);
  result.stageRewardModelList =
      Mapped(answer.stageReward, [](const auto& reward) { return MakePtr<QuestResultStageRewardModel>(reward); });
  result.stageJoinRewardModelList = answer.stageJoinReward;
  // Every mission of the answer gets an entry; one without a matching reward record keeps an empty
  // optional and so does not count as newly cleared.
  result.missionRewardModelList = Mapped(answer.questMissionList, [&](const QuestMissionRecord& mission) {
    const int id = mission.questMissionMstId;
    return QuestResultMissionRewardModel{mission,
                                         FirstWith(missionRewards, &QuestMissionRewardRecord::questMissionMstId, id),
                                         QuestMissionMstModelRepository::GetByQuestMissionMstId(id)};
  });
  // Only the first record is used. With none, the model stays blank and Exists() is false.
  if (!answer.questMissionCompleteReward.empty()) result.missionCompleteModel = {answer.questMissionCompleteReward[0]};
}

Ptr<QuestResultModel> ResultOf(const QuestResultRes& answer, const MissionRewards& missionRewards,
                               FixedDeckInfoRes deck) {
  const auto result = MakePtr<QuestResultModel>();
  // The stage must be found first, since its area id is the key for the next lookup.
  result->questStageMstModel = QuestStageMstModelRepository::GetByQuestStageMstId(answer.resultData.questStageMstId);
  result->questAreaMstModel =
      VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(result->questStageMstModel->questAreaMstId);
  result->userLevelupMstModel = User::UserLevelupMstModelRepository::GetByLevel(answer.defaultReward.levelAfter);
  result->questResultDataModel = {answer.resultData};
  result->relationshipConfigModel = answer.relationshipInfo;
  result->friendModelList = QuestFriendModelFactory::CreateList(answer.friendRelationshipDataRecordList);
  // An enabled fixed deck brings its own character, which replaces the one named in the result.
  result->characterModel = CharacterModelRepository::GetByCharacterMstId(
      deck.enable ? deck.characterMstId : answer.resultData.characterMstId);
  result->questOutBattleEffectModel = QuestOutBattleEffectModelRepository::Get();
  result->questRankupResultDataModel = answer.rankupResultData;
  result->fixedDeckInfoRes = deck;
  AddRewards(*result, answer, missionRewards);
  return result;
}

// Must run after ResultOf, because it reads nextStageMstId and characterModel from the finished
// result.
Ptr<QuestResultModel> WithNextStory(const Ptr<QuestResultModel>& result) {
  result->questScenarioModel = QuestScenarioModelFactory::Create(
      QuestViewType::Pre, result->questResultDataModel.nextStageMstId, result->characterModel);
  return result;
}

SceneType SceneAfterStory(const QuestOutBattleEffectModel& effects) {
  // Either release flag marks both as done and wins over news of areas, maps or movies. The flags
  // come from the copy taken when the result was made, so marking the store does not change what a
  // second call returns.
  if (effects.doReleaseEventRelease || effects.doReleaseUnitRelease) {
    QuestOutBattleEffectModelRepository::DoneUnitReleaseEffect();
    QuestOutBattleEffectModelRepository::DoneEventReleaseEffect();
    return SceneType::QuestMenu;
  }
  const bool hasNews = effects.doReleaseNewArea || effects.doReleaseNewMap || effects.doNoticeMovie;
  return hasNews ? SceneType::QuestAreaMenu : SceneType::QuestStageMenu;
}

}  // namespace

std::vector<IQuestDropRewardModel> QuestResultModel::DropRewardModelList() const {
  // Copies only the base part of each reward; the derived types add no fields, so nothing is lost.
  std::vector<IQuestDropRewardModel> drops(enemyRewardModelList.begin(), enemyRewardModelList.end());
  drops.insert(drops.end(), questCardBonusRewardModeList.begin(), questCardBonusRewardModeList.end());
  return drops;
}

int QuestResultModel::MedalNum() const {
  // The first matching entry gives the number; without one it is 0.
  for (const auto& reward : stageJoinRewardModelList)
    if (ObjectType(reward.objectType) == ObjectType::Item &&
        reward.objectId == QuestOutBattleDefine::frinedMedalItemMstId)
      return reward.num;
  return 0;
}

float QuestResultModel::ShareOfRank(int exp) const {
  const int needed = userLevelupMstModel.OrBlank().levelupExp;
  // Testing needed first avoids a division by zero. With 200 needed, 50 gives 0.25 and 250 is held
  // at 1.
  return needed < 1 ? 1 : std::clamp(static_cast<float>(exp) / static_cast<float>(needed), 0.0f, 1.0f);
}

Ptr<QuestFriendModel> QuestResultModel::GetQuestFriendDataModelByUserId(int userId) const {
  for (const auto& member : friendModelList)
    if (member->questFriendDataModel.userId == userId) return member;
  return nullptr;
}

void QuestResultModel::UpdateQuestFriendModel(const QuestFriendModel& changed) {
  // Only the data is replaced; hasSetJoinFriend and the character stay, and a user who is not in
  // the list is ignored.
  if (const auto member = GetQuestFriendDataModelByUserId(changed.questFriendDataModel.userId))
    member->SetQuestFriendDataModel(changed.questFriendDataModel);
}

QuestResultViewType QuestResultModel::NextViewType() {
  // Without a stamp card, EnemyReward (1) jumps by 2 to FriendList (3); otherwise it goes to
  // RoundReward (2). A card counts even if this battle earned nothing on it.
  const bool skipsStamps = questResultViewType == QuestResultViewType::EnemyReward && !ExistsRoundReward();
  return questResultViewType = QuestResultViewType(static_cast<int>(questResultViewType) + (skipsStamps ? 2 : 1));
}

SceneType QuestResultModel::NextScene() const {
  switch (questResultDataModel.JoinType()) {
    case QuestJoinType::Normal: return SceneAfterStory(questOutBattleEffectModel);
    case QuestJoinType::Event:
      return questResultDataModel.hasEventEnded ? SceneType::QuestMenu : SceneType::QuestStageMenu;
    case QuestJoinType::Join: return SceneType::QuestUnitTop;
  }
  return SceneType::QuestAreaMenu;
}

bool QuestResultModel::IsNecessaryConfirm() const {
  // The null check comes first because a guild's result carries no story.
  return questScenarioModel && !questScenarioModel->IsMatchCharacter() &&
         questScenarioModel->GetQuestScenarioTypeWhenNotMatchCharacter() == QuestScenarioType::CharacterMatch;
}

Ptr<QuestResultModel> QuestResultModelFactory::Create(const GetResultRes& answer) {
  return WithNextStory(ResultOf(answer, answer.questMissionReward, answer.fixedDeckInfo));
}

Ptr<QuestResultModel> QuestResultModelFactory::Create(const QuestSkipRes& answer) {
  // A skip passes no mission rewards, so no mission shows as newly cleared.
  return WithNextStory(ResultOf(answer, {}, {}));
}

Ptr<QuestResultModel> QuestResultModelFactory::Create(const QuestResultRes& answer,
                                                      const MissionRewards& missionRewards,
                                                      const GveResultHistoryRecord& score) {
  const auto result = ResultOf(answer, missionRewards, {});
  result->gveResultHistoryRecord = score;
  return result;
}

}  // namespace Varek::Model::QuestOutBattle
