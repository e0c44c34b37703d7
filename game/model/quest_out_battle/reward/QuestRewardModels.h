#pragma once
#include "game/config/ObjectType.h"
#include "game/data/quest_out_battle/QuestRewardRecords.h"
#include "game/data/quest_out_battle/QuestStageRecords.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"

namespace Varek::Model::QuestOutBattle {

// --- What a stage offers

class IQuestRewardModel {
 public:
  virtual ~IQuestRewardModel() = default;
  virtual int ObjectType() const = 0;
  virtual int ObjectId() const = 0;
  virtual int Num() const = 0;
};

class QuestFirstClearRewardModel : public IQuestRewardModel {
 public:
  explicit QuestFirstClearRewardModel(StageDataRecord stage = {}) : stageDataRecord(std::move(stage)) {}
  // From an area's list. Such a model never says that the reward has been received.
  explicit QuestFirstClearRewardModel(const StageListRecord& stage);

  int ObjectType() const override { return stageDataRecord.clearRewardObjectType; }
  int ObjectId() const override { return stageDataRecord.clearRewardObjectId; }
  int Num() const override { return stageDataRecord.clearRewardNum; }
  bool Exists() const { return true; }  // a stage without a reward has one of no kind
  QuestStageStatueType StageStatus() const { return static_cast<QuestStageStatueType>(stageDataRecord.stageStatus); }
  bool HasGotReward() const { return stageDataRecord.hasGotFirstReward; }

 private:
  StageDataRecord stageDataRecord;
};

using QuestDropRewardModel = DropRewardListRecord;

// The next stamp, as the stand-by shows it.
struct QuestJoinRewardModel : StageNextRewardRecord {
  explicit QuestJoinRewardModel(const std::optional<StageNextRewardRecord>& next = {},
                                bool isStageRewardComplete = false)
      : StageNextRewardRecord(next.value_or(StageNextRewardRecord())), isComplete(isStageRewardComplete) {}

  bool Exists() const { return questStageMstId > 0; }

  bool isComplete{};
};

using QuestUnitCardBonusRewardModel = QuestUnitCardBonusRewardRecord;
using StampRewardModel = StampRewardRecord;
using StampNextRewardModel = StampNextRewardRecord;

// A stage's stamp card.
struct QuestStageRewardModel {
  int questStageMstId{}, clearCount{};
  bool completeStatus{};
  std::vector<StampRewardModel> stampRewardModelList;
  std::optional<StampNextRewardModel> stampNextRewardModel;
};

// --- What a battle has given

using QuestDefaultRewardModel = DefaultRewardRecord;
using QuestStageJoinRewardModel = StageJoinRewardRecord;

// A treasure in its box, whether an enemy has dropped it or the cards' bonus has brought it.
struct IQuestDropRewardModel {
  enum class TreasureImageType { Gold, Silver, Bronze };

  ObjectType type{};
  int objectId{}, num{};
  int originalNum{};  // without the bonus
  TreasureImageType treasureBoxType{};
  bool isNew{};
  float cardBonusRate{};

  bool EffectedCardBonusRate() const { return cardBonusRate > 0; }
};

struct QuestEnemyRewardModel : IQuestDropRewardModel {
  explicit QuestEnemyRewardModel(const EnemyRewardRecord& drop);
  static TreasureImageType convertTreasureRarityTypeToTreasureBoxType(int rarity);
};

struct QuestCardBonusRewardModel : IQuestDropRewardModel {
  explicit QuestCardBonusRewardModel(const QuestCardBonusRewardRecord& drop);
};

// A place on the stamp card after a battle.
struct QuestStageRoundRewardModel {
  QuestStageRewardMstModel stageRewardMstModel;
  std::optional<StageRoundRewardRecord> stageRoundReward;  // when this battle has earned it

  ObjectType Type() const { return static_cast<ObjectType>(stageRewardMstModel->objectType); }
  int ObjectId() const { return stageRewardMstModel->objectId; }
  int Num() const { return stageRewardMstModel->num; }
  int TotalCount() const { return stageRewardMstModel->totalCount; }
  bool IsNowGetReward(int clearCountAfter) const { return stageRoundReward && TotalCount() <= clearCountAfter; }
  bool IsGetReward(int clearCountAfter) const { return TotalCount() < clearCountAfter; }
};

struct QuestStageRoundRewardModelFactory {
  // The whole card.
  static std::vector<QuestStageRoundRewardModel> CreateList(int questStageMstId,
                                                            const std::vector<StageRoundRewardRecord>& earned);
};

}  // namespace Varek::Model::QuestOutBattle
