#pragma once
#include "game/data/mst/QuestMapMstRecords.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::QuestOutBattle {

// Which story a stage tells, when, and to whom.
class VarekQuestScenarioMstModel : public Mst::MstModel<Data::Mst::VarekQuestScenarioMstRecord> {
 public:
  using MstModel::MstModel;

  QuestScenarioType ScenarioType() const { return static_cast<QuestScenarioType>((*this)->scenarioType); }
  QuestViewType ViewType() const { return static_cast<QuestViewType>((*this)->viewType); }
};

struct VarekQuestScenarioMstModelRepository : Mst::MstRepository<VarekQuestScenarioMstModel> {
  static auto GetByQuestStageMstId(int id) { return GetListBy(&Record::questStageMstId, id); }
  static auto GetByQuestScenarioMstId(int id) { return GetListBy(&Record::questScenarioMstId, id); }
};

// A page of a story. One that IsNull has not been fetched yet (ScenarioApi), or lies behind the last.
class VarekQuestStoryMstModel : public Mst::MstModel<Data::Mst::VarekQuestStoryMstRecord> {
 public:
  using MstModel::MstModel;

  bool IsNull() const { return OrBlank().questStoryMstId < 1; }
};

// Pages and their effects are not kept in memory: each lookup asks the database.
struct VarekQuestStoryMstModelRepository : Mst::MstRepository<VarekQuestStoryMstModel> {
  static std::vector<VarekQuestStoryMstModel> GetByStoryIndex(int storyIndex);
  static std::vector<VarekQuestStoryMstModel> GetByStoryIndexAndStoryNo(int storyIndex, int storyNo);
  static VarekQuestStoryMstModel GetByStoryIndexAndNo(int storyIndex, int storyNo);
};

class VarekQuestStoryEffectMstModel : public Mst::MstModel<Data::Mst::VarekQuestStoryEffectMstRecord> {
 public:
  using MstModel::MstModel;

  QuestStoryEffectType Type() const { return static_cast<QuestStoryEffectType>((*this)->type); }
  bool IsNull() const { return OrBlank().questStoryMstId < 1; }
};

struct VarekQuestStoryEffectMstModelRepository {
  static std::vector<VarekQuestStoryEffectMstModel> GetListByQuestStoryMstId(int questStoryMstId);
};

}  // namespace Varek::Model::QuestOutBattle
