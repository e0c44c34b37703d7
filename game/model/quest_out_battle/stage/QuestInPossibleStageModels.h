#pragma once
#include "engine/core/Ptr.h"
#include "game/data/quest_out_battle/QuestStageRecords.h"

namespace Varek::Model::QuestOutBattle {

class QuestStageMstModel;

// Why a stage can't be played yet, in the player's words. Without a message nothing is in the way.
class QuestBaseInPossibleStageModel {
 public:
  explicit QuestBaseInPossibleStageModel(std::string message = {}) : message(std::move(message)) {}
  virtual ~QuestBaseInPossibleStageModel() = default;

  virtual bool CanPushSelectStageButton() const { return message.empty(); }
  virtual const std::string& Message() const { return message; }

 private:
  std::string message;
};

// The time left is that of the moment when it is made.
struct QuestStartTimePossibleStageModel : QuestBaseInPossibleStageModel {
  explicit QuestStartTimePossibleStageModel(int64_t startTime);
};
struct QuestStageMstIdPossibleStageModel : QuestBaseInPossibleStageModel {
  QuestStageMstIdPossibleStageModel();
};
struct QuestMissionCompletePossibleStageModel : QuestBaseInPossibleStageModel {
  explicit QuestMissionCompletePossibleStageModel(const QuestStageMstModel& stage);
};
struct QuestLevelPossibleStageModel : QuestBaseInPossibleStageModel {
  explicit QuestLevelPossibleStageModel(int level);
};
struct QuestTotalPowerPossibleStageModel : QuestBaseInPossibleStageModel {
  explicit QuestTotalPowerPossibleStageModel(int totalPower);
};
struct QuestMedalNumPossibleStageModel : QuestBaseInPossibleStageModel {
  explicit QuestMedalNumPossibleStageModel(int medalNum);
};
struct QuestMissionPossibleStageModel : QuestBaseInPossibleStageModel {
  QuestMissionPossibleStageModel();
  bool CanPushSelectStageButton() const override { return true; }
};
struct QuestMiniTutorialPossibleStageModel : QuestBaseInPossibleStageModel {
  QuestMiniTutorialPossibleStageModel();
};

struct QuestBaseInPossibleStageModelFactory {
  // Of several conditions the player is told one.
  static Ptr<QuestBaseInPossibleStageModel> Create(const InPossibleUnitQuestStageRecord& terms);
};

}  // namespace Varek::Model::QuestOutBattle
