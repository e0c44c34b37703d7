/*
 * Builds the rows of the join list out of three lists that belong together by questDataId.
 * CreateList pairs each battle with its weapon counts and, if there is one, its lock. The data
 * model decides from the lock whether the battle can be joined, and Create adds the masters.
 * getNotJoinText later puts the terms that were kept into words.
 */
#include "game/model/quest_out_battle/stage/QuestJoinStageModel.h"

#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/model/common/Mapped.h"
#include "game/model/quest_out_battle/stage/QuestInPossibleStageModels.h"

namespace Varek::Model::QuestOutBattle {

QuestJoinStageDataModel::QuestJoinStageDataModel(const UnitQuestStageListRecord& battle,
                                                 const std::optional<InPossibleUnitQuestStageRecord>& reasons,
                                                 const JobRoleTypeNumRecord& weapons)
    : UnitQuestStageListRecord(battle), jobRoleTypeNumRecord(weapons) {
  // No record means no lock: isJoin keeps its default of true and the terms stay 0.
  if (!reasons) return;
  // termsType4 holds 14 digits and needs a wider type, while std::max over a list takes a single
  // one, so it is compared apart. termsType6 to termsType8 don't count here: a battle with only
  // termsType7 = 1 can be joined.
  isJoin = std::max({reasons->termsType1, reasons->termsType2, reasons->termsType3, reasons->termsType5}) < 1 &&
           reasons->termsType4 < 1;
  if (!isJoin) terms = *reasons;
}

std::string QuestJoinStageModel::getNotJoinText() const {
  const auto& terms = questJoinStageDataModel.terms;
  // Handled before the factory, whose own text for this term has no names in it.
  if (terms.termsType3 > 0)
    return QuestOutBattleDefine::joinNotTextAsNotReachedClear(varekQuestAreaMstModel.OrBlank().name,
                                                              questStageMstModel->name);
  // Only these three terms are passed on, so a battle locked by termsType4 alone gets an empty
  // text. The factory's order still holds: with termsType1 = 30 and termsType5 = 7 the text is
  // about stage 7.
  const InPossibleUnitQuestStageRecord told{
      .termsType1 = terms.termsType1, .termsType2 = terms.termsType2, .termsType5 = terms.termsType5};
  return QuestBaseInPossibleStageModelFactory::Create(told)->Message();
}

Ptr<QuestJoinStageModel> QuestJoinStageModelFactory::Create(const QuestJoinStageDataModel& battle) {
  return MakePtr<QuestJoinStageModel>(
      battle, VarekQuestMapMstModelRepository::GetByQuestMapMstId(battle.questMapMstId),
      VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(battle.questAreaMstId),
      QuestStageMstModelRepository::GetByQuestStageMstId(battle.questStageMstId),
      QuestBattle::QuestEnemyMstModelRepository::GetByQuestEnemyMstId(battle.stageBossEnemyId));
}

std::vector<Ptr<QuestJoinStageModel>> QuestJoinStageModelFactory::CreateList(
    const std::vector<UnitQuestStageListRecord>& battles, const std::vector<InPossibleUnitQuestStageRecord>& reasons,
    const std::vector<JobRoleTypeNumRecord>& weapons) {
  std::vector<Ptr<QuestJoinStageModel>> models;
  // The rows keep the order of the battles. If a questDataId occurs twice in the other lists, the
  // first entry is taken.
  for (const auto& battle : battles)
    if (const auto counts = FirstWith(weapons, &JobRoleTypeNumRecord::questDataId, battle.questDataId))
      models.push_back(Create(
          {battle, FirstWith(reasons, &InPossibleUnitQuestStageRecord::questDataId, battle.questDataId), *counts}));
  return models;
}

}  // namespace Varek::Model::QuestOutBattle
