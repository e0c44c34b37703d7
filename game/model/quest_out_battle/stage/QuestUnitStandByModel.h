#pragma once
#include "game/model/deck/DeckModel.h"
#include "game/model/quest_out_battle/QuestScenarioModel.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/quest_out_battle/QuestOutBattleRecords.h"

namespace Varek::Model::QuestOutBattle {

// What the server has said of the stage that is about to be played.
struct GetStageDataContainer {
  static GetStageDataContainer Of(const GetStageDataRes& answer);

  Ptr<QuestFirstClearRewardModel> questFirstClearRewardModel;
  Ptr<QuestJoinRewardModel> questJoinRewardModel;
  std::vector<QuestDropRewardModel> questDropRewardModelList;
  std::vector<QuestUnitCardBonusRewardModel> questUnitCardBonusRewardModel;
  int totalPower{};  // that a deck needs; 0: any will do
  FixedDeckInfo fixedDeckInfo;
};

struct QuestStageRewardModelFactory {
  static Ptr<QuestStageRewardModel> Create(const GetStageRewardRes& answer);
};

// All that the stand-by shows and checks. QuestUnitStandByModelFactory completes what the screen has gathered:
//
//   model = QuestUnitStandByModelFactory::Create({.questStageMstId = id, …, .stageData =
//   GetStageDataContainer::Of(*answer)});
struct QuestUnitStandByModel {
  int questAreaMstId{};  // of the stored selection
  int questStageMstId{};
  QuestStartType questStartType{};
  bool isEventQuest{};
  int battleNum{}, questDataId{};  // of a battle that is joined
  Ptr<UserModel> userModel;
  GetStageDataContainer stageData;
  Ptr<QuestStageRewardModel> questStageRewardModel;
  std::vector<Ptr<DeckModel>> deckModelList;
  Ptr<QuestScenarioModel> questScenarioModel;      // before the battle, made with the player's jobs
  Ptr<QuestVarekStageModel> questVarekStageModel;  // none without the stage list

  QuestStageMstModel questStageMstModel;
  VarekQuestAreaMstModel varekQuestAreaMstModel;  // the stage's own
  Ptr<DeckModel> selectedDeckModel;

  // Also stores the choice, and tells the story the deck's job.
  void SelectDeckByDeckDataId(int deckDataId);
  int SelectedDeckIndex() const;  // -1: none
  Ptr<DeckModel> LastUseDeckModel() const;
  bool HasModifiedUseDeckModel() const { return selectedDeckModel != LastUseDeckModel(); }
  void UpdateUserModel() { userModel = UserModelRepository::GetOwn(); }

  int TotalPowerThreshold() const { return stageData.totalPower; }
  std::string ValidateTotalPower() const;  // why the selected deck won't do; empty when it will
  int QuestUseStamina() const;
  bool isSpaceStarwispsStage() const;

  bool HasGotFirstReward() const;
  static bool EnableSkipStorySetting();
  bool IsBifurcationQuestStage() const;  // its story depends on what the player does
  bool CanSkipStory() const { return HasGotFirstReward() && EnableSkipStorySetting() && !IsBifurcationQuestStage(); }
  // Whether to warn that the story is about another character, and who that is.
  bool IsNecessaryConfirm() const;
  std::string MatchCharacterText() const { return questScenarioModel->MatchCharacterText(); }
};

struct QuestUnitStandByModelFactory {
  // Adds the masters, and selects the deck of the last quest or else the first.
  static Ptr<QuestUnitStandByModel> Create(QuestUnitStandByModel gathered);
};

}  // namespace Varek::Model::QuestOutBattle
