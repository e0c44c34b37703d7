/*
 * Joins the player's data about a stage with the master rows it refers to, one model for each
 * stage whose master is found. StageMasters holds snapshots of four tables and does the joining;
 * Create builds a set for one stage, while CreateList builds one set and shares it over the whole
 * list. A stage without a master comes back from Join as null, which Create hands on to its caller
 * and CreateList drops.
 */
#include "game/model/quest_out_battle/stage/QuestVarekStageModel.h"

#include "game/model/mst/MstSnapshot.h"

namespace Varek::Model::QuestOutBattle {

namespace {

using namespace Data::Mst;

// The masters that the stages of one list are joined with.
class StageMasters {
 public:
  // Only the stage's own master is required. The area, the boss and the campaigns may stay empty
  // in a finished model.
  Ptr<QuestVarekStageModel> Join(const QuestVarekStageDataModel& data) const {
    const auto stage = stages.Find(data.questStageMstId);
    if (!stage) return nullptr;
    return MakePtr<QuestVarekStageModel>(
        data, stage, places.Find(data.questAreaMstId), MissionsOf(data), MakePtr<QuestFirstClearRewardModel>(data),
        QuestBaseInPossibleStageModelFactory::Create(data.allInPossible), BossOf(data), CampaignsOf(data, stage));
  }

 private:
  std::vector<QuestMissionMstModel> MissionsOf(const QuestVarekStageDataModel& data) const {
    std::vector<QuestMissionMstModel> found;
    // A mission without a master is skipped, so the result can be shorter than the player's list.
    // The sort then drops the player's order: missions 12, 10, 11 come out as 10, 11, 12 if the
    // table has them so.
    for (const auto& mission : data.questMissionList)
      if (const auto master = missions.Find(mission.questMissionMstId)) found.push_back(master);
    // The rows of a table lie in memory in their order.
    std::ranges::sort(found, {}, [](const auto& master) { return &*master; });
    return found;
  }

  QuestBattle::QuestEnemyMstModel BossOf(const QuestVarekStageDataModel& data) const {
    const auto boss = enemies.Find(data.stageBossEnemyId);
    // The repository is asked only when the snapshot lacks the enemy.
    return boss ? boss : QuestBattle::QuestEnemyMstModelRepository::GetByQuestEnemyMstId(data.stageBossEnemyId);
  }

  static std::vector<QuestBattle::QuestCampaignMstModel> CampaignsOf(const QuestVarekStageDataModel& data,
                                                                     const QuestStageMstModel& stage) {
    if (!data.ExistsCampaign()) return {};
    // The area comes from the stage's master here, not from the player's data as in Join.
    const auto map = VarekQuestMapMstModelRepository::GetByQuestAreaMstId(stage->questAreaMstId);
    if (!map) return {};
    return QuestBattle::QuestCampaignMstModelRepository::GetByMapType(map.MapType());
  }

  Mst::MstSnapshot<QuestStageMstModel> stages{&QuestStageMstRecord::questStageMstId};
  Mst::MstSnapshot<VarekQuestAreaGroupMstModel> places{&VarekQuestAreaGroupMstRecord::questAreaMstId};
  Mst::MstSnapshot<QuestMissionMstModel> missions{&QuestMissionMstRecord::questMissionMstId};
  Mst::MstSnapshot<QuestBattle::QuestEnemyMstModel> enemies{&QuestEnemyMstRecord::questEnemyMstId};
};

}  // namespace

QuestMissionMstModel QuestVarekStageModel::GetQuestMissionMstModel(int num) const {
  // With three missions, 0 to 2 are valid, and -1 or 3 gives an empty model. The signed size keeps
  // a negative number from being compared as a huge one.
  return num >= 0 && num < std::ssize(questMissionMstModelList) ? questMissionMstModelList[num]
                                                                : QuestMissionMstModel();
}

bool QuestVarekStageModel::IsClearByMissionNum(int num) const {
  const auto mission = GetQuestMissionMstModel(num);
  // The empty model tests as false, so a number out of range never reaches the record.
  return mission && questVarekStageDataModel.IsMissionClear(mission->questMissionMstId);
}

Ptr<QuestVarekStageModel> QuestVarekStageModelFactory::Create(const QuestVarekStageDataModel& stage) {
  return StageMasters().Join(stage);
}

std::vector<Ptr<QuestVarekStageModel>> QuestVarekStageModelFactory::CreateList(
    const std::vector<QuestVarekStageDataModel>& stages) {
  const StageMasters masters;
  std::vector<Ptr<QuestVarekStageModel>> models;
  for (const auto& stage : stages)
    if (auto model = masters.Join(stage)) models.push_back(std::move(model));
  return models;
}

}  // namespace Varek::Model::QuestOutBattle
