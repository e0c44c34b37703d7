#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

// The sections of the server's configuration that give single quest stages a presentation of their own.
namespace Varek::Net::Http::Config {

struct DieDelayValue {
  float minTime{}, maxTime{};

  RECORD(DieDelayValue, minTime, maxTime)
};

struct SubjugationTimeTable {
  int subjugationId{};
  DateTime startTime, endTime;

  RECORD(SubjugationTimeTable, subjugationId, startTime, endTime)
};

struct DigHotSpring {
  int funMovieResourceMstId{}, howToPlayAnnounceMstId{}, baseQuestAreaMstId{};

  RECORD(DigHotSpring, funMovieResourceMstId, howToPlayAnnounceMstId, baseQuestAreaMstId)
};

struct SelectionPart1Config {
  int dialogQuestAreaMstId{};  // entering this area gives away how others end

  RECORD(SelectionPart1Config, dialogQuestAreaMstId)
};

struct TembrixConfig {
  std::vector<int> tembrixQuestStageMstIds;

  RECORD(TembrixConfig, tembrixQuestStageMstIds)
};

struct QuestConfigValue : StoredValueBase {
  DieDelayValue dieDelay;
  bool disableGameOverByHp{};
  std::vector<SubjugationTimeTable> subjugationTimeTableList;
  std::optional<DigHotSpring> digHotSpring;
  std::optional<SelectionPart1Config> selectionPart1;
  TembrixConfig tembrix;

  RECORD(QuestConfigValue, dieDelay, disableGameOverByHp, subjugationTimeTableList, digHotSpring, selectionPart1,
         tembrix)
};

struct ContinueQuestStageConfig {
  int questStageMstId{};
  int continueQuestStageMstId{};  // goes on where that one ends

  RECORD(ContinueQuestStageConfig, questStageMstId, continueQuestStageMstId)
};

struct WhiteFadeoutQuestStageConfig {
  std::vector<int> questStageMstIdList;
  float fadeoutStartWait{};  // seconds
  float fadeoutDuration{};   // seconds

  RECORD(WhiteFadeoutQuestStageConfig, questStageMstIdList, fadeoutStartWait, fadeoutDuration)
};

// Where the player goes after the first clear of a stage: to another area, home, or back to the map.
struct FirstClearTransitonStageConfig {
  int questStageMstId{}, questAreaMstId{};

  RECORD(FirstClearTransitonStageConfig, questStageMstId, questAreaMstId)
};

struct FirstClearTransitionToMypageConfig {
  std::vector<int> questStageMstIdList;

  RECORD(FirstClearTransitionToMypageConfig, questStageMstIdList)
};

struct FirstClearTransitionToQuestMapConfig : StoredValueBase {
  std::vector<int> questStageMstIdList;

  RECORD(FirstClearTransitionToQuestMapConfig, questStageMstIdList)
};

struct PelqConfig {
  std::vector<int> mapGroup;

  RECORD(PelqConfig, mapGroup)
};

struct BossDestroyEffectPosMyCharacterQuestStageConfig {
  std::vector<int> questStageMstIdList;

  RECORD(BossDestroyEffectPosMyCharacterQuestStageConfig, questStageMstIdList)
};

// The arts that lead to a small tutorial when they are used in that wave.
struct NightmareMiniTutorialQuestStageConfig {
  int questWaveMstId{};
  std::vector<int> questArtMstIdList;
  int minitutorialId{};

  RECORD(NightmareMiniTutorialQuestStageConfig, questWaveMstId, questArtMstIdList, minitutorialId)
};

struct HideRestartButtonQuestStageConfig {
  std::vector<int> questStageMstIdList;

  RECORD(HideRestartButtonQuestStageConfig, questStageMstIdList)
};

// How far the battle's controls turn into those of an old console.
struct PigStageConfig {
  NESTED_ENUM(BitLv, None, Lv1, Lv2, Lv3)

  int questStageMstId{}, bitLevel{};

  bool IsBit(BitLv threshold) const { return bitLevel >= static_cast<int>(threshold); }

  RECORD(PigStageConfig, questStageMstId, bitLevel)
};

struct PhotoEventConfig : StoredValueBase {
  int photoEditorQuestAreaId{}, photoEventSceneTypeScenario4th{}, photoEventSceneTypeScenario5th{},
      photoEventSceneTypeScenario7th{};

  static PhotoEventConfig Missing() { return {{}, -1, -1, -1, -1}; }

  RECORD(PhotoEventConfig, photoEditorQuestAreaId, photoEventSceneTypeScenario4th, photoEventSceneTypeScenario5th,
         photoEventSceneTypeScenario7th)
};

struct QuestSkipConfigValue {
  int questSkipItemUseLimit{};  // tickets at once

  static QuestSkipConfigValue Missing() { return {10}; }

  RECORD(QuestSkipConfigValue, questSkipItemUseLimit)
};

struct SelectStoryPlayModeStoryIndexInfo {
  int scenarioStoryIndex{}, poemStoryIndex{};

  RECORD(SelectStoryPlayModeStoryIndexInfo, scenarioStoryIndex, poemStoryIndex)
};

// A stage whose stories before and after the battle the player sees as a scene or reads as a poem.
struct SelectStoryPlayModeConfig {
  int targetStageMstId{};
  SelectStoryPlayModeStoryIndexInfo preStoryIndex, postStoryIndex;

  RECORD(SelectStoryPlayModeConfig, targetStageMstId, preStoryIndex, postStoryIndex)
};

// The part of the story that a battle lost in that wave leads to.
struct FailureToResultConfig {
  int questWaveMstId{}, divideStoryNo{};

  RECORD(FailureToResultConfig, questWaveMstId, divideStoryNo)
};

struct VantorCollaborationConfig {
  int specialEffectQuestStageMstId{}, firstBossWaveMstId{};

  static VantorCollaborationConfig Missing() { return {-1, -1}; }

  RECORD(VantorCollaborationConfig, specialEffectQuestStageMstId, firstBossWaveMstId)
};

}  // namespace Varek::Net::Http::Config
