/*
 * Converts reward records into the models that the stage and result screens show. Both kinds of
 * drop are brought into one boxed form by a shared template, and the stamp card is built by
 * pairing a stage's master rewards with those just earned.
 */
#include "game/model/quest_out_battle/reward/QuestRewardModels.h"

#include "game/model/common/Mapped.h"

namespace Varek::Model::QuestOutBattle {

namespace {

template <class Drop>
IQuestDropRewardModel Boxed(const Drop& drop, IQuestDropRewardModel::TreasureImageType box) {
  return {ObjectType(drop.objectType), drop.objectId, drop.num, drop.originalNum, box, drop.isNew, drop.cardBonusRate};
}

}  // namespace

QuestFirstClearRewardModel::QuestFirstClearRewardModel(const StageListRecord& stage)
    : QuestFirstClearRewardModel(StageDataRecord{.questStageId = stage.questStageMstId,
                                                 .stageStatus = stage.stageStatus,
                                                 .clearRewardObjectType = stage.clearRewardObjectType,
                                                 .clearRewardObjectId = stage.clearRewardObjectId,
                                                 .clearRewardNum = stage.clearRewardNum}) {}

QuestEnemyRewardModel::QuestEnemyRewardModel(const EnemyRewardRecord& drop)
    : IQuestDropRewardModel(Boxed(drop, convertTreasureRarityTypeToTreasureBoxType(drop.treasureRarity))) {}

auto QuestEnemyRewardModel::convertTreasureRarityTypeToTreasureBoxType(int rarity) -> TreasureImageType {
  // Any rarity other than 3 or 2, 0 included, gives Bronze.
  return rarity == 3 ? TreasureImageType::Gold : rarity == 2 ? TreasureImageType::Silver : TreasureImageType::Bronze;
}

// This record already holds the box's number, which must follow the enum: 0 Gold, 1 Silver, 2
// Bronze.
QuestCardBonusRewardModel::QuestCardBonusRewardModel(const QuestCardBonusRewardRecord& drop)
    : IQuestDropRewardModel(Boxed(drop, TreasureImageType(drop.treasureImageType))) {}

std::vector<QuestStageRoundRewardModel> QuestStageRoundRewardModelFactory::CreateList(
    int questStageMstId, const std::vector<StageRoundRewardRecord>& earned) {
  // The master list sets length and order: three stamps with one earned give three entries, two of
  // them without a stageRoundReward.
  return Mapped(QuestStageRewardMstModelRepository::GetListByQuestStageMstId(questStageMstId), [&](const auto& stamp) {
    return QuestStageRoundRewardModel{
        stamp, FirstWith(earned, &StageRoundRewardRecord::questStageRewardMstId, stamp->questStageRewardMstId)};
  });
}

}  // namespace Varek::Model::QuestOutBattle
