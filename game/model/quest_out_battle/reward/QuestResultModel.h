#pragma once
#include "game/config/SceneType.h"
#include "game/model/card/CardModel.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/quest_out_battle/QuestOutBattleEffectModel.h"
#include "game/model/quest_out_battle/QuestScenarioModel.h"
#include "game/model/quest_out_battle/area/QuestMapMstModels.h"
#include "game/model/quest_out_battle/party/QuestFriendModel.h"
#include "game/model/quest_out_battle/reward/QuestBaseRewardModel.h"
#include "game/model/quest_out_battle/reward/QuestRewardModels.h"
#include "game/model/user/UserLevelupMstModel.h"
#include "game/net/quest_out_battle/QuestOutBattleRecords.h"

namespace Varek::Model::QuestOutBattle {

// The pages of the result screen. Behind the last, the numbers go on.
enum class QuestResultViewType { None, EnemyReward, RoundReward, FriendList };

using QuestRelationshipConfigModel = RelationshipConfig;
using QuestRankupResultDataModel = QuestRankupResultDataRecord;

struct QuestResultDataModel : QuestResultDataRecord {
  QuestJoinType JoinType() const { return static_cast<QuestJoinType>(joinType); }
};

// A reward of the result with what shows it. Without a record it is of no kind.
template <class Record>
struct QuestResultReward : Record {
  Ptr<QuestBaseRewardModel> questRewardModel = ObjectModel::GetQuestBaseRewardModel(this->objectType, this->objectId);

  ObjectType Type() const { return static_cast<ObjectType>(this->objectType); }
  bool Exists() const { return this->objectType != 0; }
  bool IsCharacter() const { return Type() == ObjectType::Character; }
  bool IsReadySprite() const { return questRewardModel->IsReadySprite(); }
};
using QuestResultStageRewardModel = QuestResultReward<StageRewardRecord>;
using QuestResultMissionCompleteModel = QuestResultReward<QuestMissionCompleteRewardRecord>;

// One of the stage's missions after the battle.
struct QuestResultMissionRewardModel {
  QuestMissionRecord questMissionRecord;
  std::optional<QuestMissionRewardRecord> questMissionRewardRecord;  // when this battle has cleared it
  QuestMissionMstModel questMissionMstModel;

  const std::string& Name() const { return questMissionMstModel.OrBlank().name; }
  const std::string& Description() const { return questMissionMstModel.OrBlank().description; }
  bool IsNewClear() const { return questMissionRewardRecord.has_value(); }
  bool IsAlreadyClear() const { return !IsNewClear() && questMissionRecord.isClear; }
  bool IsNewlyGet() const { return IsNewClear() && questMissionRewardRecord->isNew; }
};

// All that the result screen shows and decides by.
struct QuestResultModel {
  QuestStageMstModel questStageMstModel;
  VarekQuestAreaMstModel questAreaMstModel;
  User::UserLevelupMstModel userLevelupMstModel;  // of the rank after the battle
  QuestResultDataModel questResultDataModel;
  QuestRelationshipConfigModel relationshipConfigModel;
  QuestDefaultRewardModel defaultRewardModel;
  std::vector<QuestEnemyRewardModel> enemyRewardModelList;
  std::vector<QuestCardBonusRewardModel> questCardBonusRewardModeList;
  std::vector<QuestStageRoundRewardModel> stageRoundRewardModelList;
  std::vector<Ptr<QuestResultStageRewardModel>> stageRewardModelList;
  std::vector<QuestStageJoinRewardModel> stageJoinRewardModelList;
  std::vector<QuestResultMissionRewardModel> missionRewardModelList;
  QuestResultMissionCompleteModel missionCompleteModel;
  std::vector<Ptr<QuestFriendModel>> friendModelList;
  Ptr<CharacterModel> characterModel;                   // the job that played
  Ptr<CardModel> cardModel;                             // what it holds; the screen sets it
  QuestOutBattleEffectModel questOutBattleEffectModel;  // as stored when this was made
  QuestRankupResultDataModel questRankupResultDataModel;
  Ptr<QuestScenarioModel> questScenarioModel;                    // of the next stage; none after a guild's battle
  std::optional<GveResultHistoryRecord> gveResultHistoryRecord;  // only after one
  bool isTutorial{};
  FixedDeckInfoRes fixedDeckInfoRes;
  QuestResultViewType questResultViewType = QuestResultViewType::EnemyReward;

  std::string StageName() const { return questAreaMstModel.OrBlank().name + " " + questStageMstModel->name; }
  bool IsEventQuest() const { return questResultDataModel.JoinType() == QuestJoinType::Event; }
  Ptr<QuestResultStageRewardModel> FirstClearRewardModel() const {
    return ExistsFirstClearReward() ? stageRewardModelList.front() : nullptr;
  }
  bool ExistsFirstClearReward() const { return !stageRewardModelList.empty(); }
  bool ExistsRoundReward() const { return !stageRoundRewardModelList.empty(); }
  std::vector<IQuestDropRewardModel> DropRewardModelList() const;  // the enemies', then the cards'
  int MedalNum() const;                                            // friend medals

  int NextRankExp() const { return userLevelupMstModel.OrBlank().levelupExp - defaultRewardModel.expAfter; }
  // From 0 to 1; full where the rank needs nothing more.
  float ExpBeforePercentGauge() const { return ShareOfRank(defaultRewardModel.expBefore); }
  float ExpAfterPercentGauge() const { return ShareOfRank(defaultRewardModel.expAfter); }

  Ptr<QuestFriendModel> GetQuestFriendDataModelByUserId(int userId) const;
  void UpdateQuestFriendModel(const QuestFriendModel& changed);

  // Turns the page.
  QuestResultViewType NextViewType();
  // Where the screen leads. The quest menu shows its newly released entries itself, so those count as done.
  SceneType NextScene() const;

  // Whether the next stage's story is about another character, and who that is.
  bool IsNecessaryConfirm() const;
  std::string MatchCharacterText() const { return questScenarioModel ? questScenarioModel->MatchCharacterText() : ""; }

 private:
  float ShareOfRank(int exp) const;
};

// The effects are read from their store, not from the answer.
struct QuestResultModelFactory {
  static Ptr<QuestResultModel> Create(const GetResultRes& answer);
  static Ptr<QuestResultModel> Create(const QuestSkipRes& answer);
  // Of a guild's battle against a boss.
  static Ptr<QuestResultModel> Create(const QuestResultRes& answer,
                                      const std::vector<QuestMissionRewardRecord>& missionRewards,
                                      const GveResultHistoryRecord& score);
};

}  // namespace Varek::Model::QuestOutBattle
