#pragma once
#include "game/data/quest_out_battle/QuestAreaRecords.h"
#include "game/model/common/OwnedRows.h"
#include "game/model/quest_out_battle/area/QuestMapMstModels.h"
#include "game/model/quest_out_battle/area/QuestScheduleMstModel.h"

namespace Varek::Model::QuestOutBattle {

using QuestEventAreaDataModel = EventAreaListRecord;
using QuestEventLockQuestInfoModel = LockQuestInfoRecord;

// An event area that is opened with a key.
struct QuestEventLockQuestAreaDataModel : LockQuestAreaListRecord {
  LockQuestOpenType OpenType() const { return static_cast<LockQuestOpenType>(openType); }
  DateTime StartTime() const;  // on this device's clock
  DateTime EndTime() const;
  TimeSpan RemainTimeSpan() const;
  std::string RemainTimeText() const;  // what is left of its time, its plays or its clears
  void UpdateQuestEventLockQuestAreaDataModel(const QuestEventLockQuestInfoModel& unlocked);
};

struct QuestEventDataModel {
  std::vector<QuestEventAreaDataModel> questEventAreaDataModelList;
  std::vector<QuestEventLockQuestAreaDataModel> questEventLockQuestAreaDataModelList;
};

// Both ask the server, and give none when that fails.
struct QuestEventDataModelRepository {
  static RoutineOf<Ptr<QuestEventDataModel>> GetModel(ApiErrors onError = {});
};
struct QuestEventAreaDataModelRepository {
  static RoutineOf<Loaded<QuestEventAreaDataModel>> GetModelList(ApiErrors onError = {});
  static std::vector<QuestEventAreaDataModel> GetAll();  // as last fetched
};

// In these two a master that is missing is none.
struct QuestEventAreaModel {
  QuestEventAreaDataModel questEventAreaDataModel;
  QuestScheduleMstModel questScheduleMstModel;
  VarekQuestMapMstModel varekQuestMapMstModel;
  VarekQuestAreaMstModel varekQuestAreaMstModel;

  std::vector<int> JoinableAreaMstIds() const;  // of its two levels, those at which players fight together
};

struct QuestEventLockQuestAreaModel {
  QuestEventLockQuestAreaDataModel questEventLockQuestAreaDataModel;
  VarekQuestMapMstModel varekQuestMapMstModel;
  VarekQuestAreaMstModel varekQuestAreaMstModel;

  void UpdateQuestEventLockQuestAreaDataModel(const QuestEventLockQuestInfoModel& unlocked) {
    questEventLockQuestAreaDataModel.UpdateQuestEventLockQuestAreaDataModel(unlocked);
  }
};

struct QuestEventAreaModelFactory {
  static Ptr<QuestEventAreaModel> Create(const QuestEventAreaDataModel& area);
  static std::vector<Ptr<QuestEventAreaModel>> CreateList(const std::vector<QuestEventAreaDataModel>& areas);
};

struct QuestEventLockQuestAreaModelFactory {
  static Ptr<QuestEventLockQuestAreaModel> Create(const QuestEventLockQuestAreaDataModel& area);
  static std::vector<Ptr<QuestEventLockQuestAreaModel>> CreateList(
      const std::vector<QuestEventLockQuestAreaDataModel>& areas);
};

struct QuestEventTopModel {
  enum class TabType { EventQuest, LockQuest };

  std::vector<Ptr<QuestEventAreaModel>> questEventAreaModelList;
  std::vector<Ptr<QuestEventLockQuestAreaModel>> questEventLockQuestAreaModelList;
  TabType tab = TabType::EventQuest;

  void SetTab(TabType value) { tab = value; }
  std::vector<Ptr<QuestEventAreaModel>> DisplayQuestEventAreaModelList()
      const;  // without those that their schedule hides
};

}  // namespace Varek::Model::QuestOutBattle
