#pragma once
#include "game/data/quest_out_battle/QuestAreaRecords.h"
#include "game/model/common/OwnedRows.h"
#include "game/model/quest_out_battle/area/QuestMapMstModels.h"

namespace Varek::Model::QuestOutBattle {

struct QuestMapDataModel : MapListRecord {
  bool IsOpen() const { return isView; }
};

struct QuestMapDataModelRepository {
  static std::vector<QuestMapDataModel> GetAll();
  // Asks the server. No list when that fails.
  static RoutineOf<Loaded<QuestMapDataModel>> GetModelList(ApiErrors onError = {});
};

struct QuestMapModel {
  QuestMapDataModel questMapDataModel;
  VarekQuestMapMstModel varekQuestMapMstModel;
  bool doReleaseEffect{};
};

// A map that the masters lack has no model, and is left out of a list.
struct QuestMapModelFactory {
  static Ptr<QuestMapModel> Create(const QuestMapDataModel& map, bool doReleaseEffect);
  static std::vector<Ptr<QuestMapModel>> CreateList(const std::vector<QuestMapDataModel>& maps,
                                                    QuestMapGroupType doReleaseEffectMapGroupType);
};

// The arcs of the story.
struct QuestLibraryModel {
  std::vector<Ptr<QuestMapModel>> questMapList;

  // The arc's map at the stored level when that is open, else its normal one; none when it has neither.
  Ptr<QuestMapModel> GetQuestMapModel(QuestMapGroupType group) const;
  Ptr<QuestMapModel> GetQuestMapModelByMapGroupNum(int group) const {
    return GetQuestMapModel(QuestMapGroupType(group));
  }
  Ptr<QuestMapModel> GetQuestMapModelAsImpulse() const { return GetQuestMapModel(QuestMapGroupType::Impulse); }
  Ptr<QuestMapModel> GetQuestMapModelAsHatred() const { return GetQuestMapModel(QuestMapGroupType::Hatred); }
  Ptr<QuestMapModel> GetQuestMapModelAsReal() const { return GetQuestMapModel(QuestMapGroupType::Real); }
  Ptr<QuestMapModel> GetQuestMapModelAsFusion() const { return GetQuestMapModel(QuestMapGroupType::Fusion); }
  Ptr<QuestMapModel> GetQuestMapModelAsSelection() const { return GetQuestMapModel(QuestMapGroupType::Selection); }
  Ptr<QuestMapModel> GetQuestMapModelByQuestMapMstId(int questMapMstId) const;

 private:
  Ptr<QuestMapModel> Find(QuestMapGroupType group, QuestLevelType level) const;
};

}  // namespace Varek::Model::QuestOutBattle
