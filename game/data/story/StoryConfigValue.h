/*
 * Holds the settings for stories that leave the plain order, as nested records with no logic of
 * their own, so the reader of StoryConfigValue does the matching by stage and index.
 */
#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::Story {

struct QuestionPopupButtonInfo {
  std::string buttonText;
  int buttonFlag{};  // what is recorded for the answer

  RECORD(QuestionPopupButtonInfo, buttonText, buttonFlag)
};

// The two buttons are separate members and not a list, so a question has exactly two answers.
struct QuestionPopupInfo {
  std::string questionText;
  QuestionPopupButtonInfo buttonA, buttonB;

  RECORD(QuestionPopupInfo, questionText, buttonA, buttonB)
};

struct BifurcationQuestStage {
  int questStageMstId{}, minitutorialId{};
  std::vector<int> bifurcationScenarioIndexList, bifurcationPoemIndexList;
  std::vector<QuestionPopupInfo> questionPopupList;

  RECORD(BifurcationQuestStage, questStageMstId, minitutorialId, bifurcationScenarioIndexList, bifurcationPoemIndexList,
         questionPopupList)
};

// The stage whose story goes on when one of the arts is used in that wave.
struct NightmareQuestStage {
  int questStageMstId{}, questWaveMstId{};
  std::vector<int> artMstIdList;
  int forceScenarioStoryIndex{};

  RECORD(NightmareQuestStage, questStageMstId, questWaveMstId, artMstIdList, forceScenarioStoryIndex)
};

struct NovelStoryInfo {
  int scenarioStoryIndex{}, novelStoryIndex{};

  RECORD(NovelStoryInfo, scenarioStoryIndex, novelStoryIndex)
};

// Kept as pairs in a vector and not in a map, so one basePoemStoryIndex can stand in several
// entries.
struct DivisionPoemInfo {
  int basePoemStoryIndex{}, divisionPoemStoryIndex{};

  RECORD(DivisionPoemInfo, basePoemStoryIndex, divisionPoemStoryIndex)
};

// Stories that branch, are split, or go on elsewhere.
struct StoryConfigValue : StoredValueBase {
  std::vector<int> bifurcationStoryIndexList;
  // This and the nightmare stage are single objects, not lists, so only one stage of each sort can
  // be named. Their ids are 0 until filled in.
  BifurcationQuestStage bifurcationQuestStageInfo;
  NightmareQuestStage nightmareQuestStageInfo;
  std::vector<NovelStoryInfo> novelStoryInfo;
  std::vector<DivisionPoemInfo> divisionPoemInfo;

  RECORD(StoryConfigValue, bifurcationStoryIndexList, bifurcationQuestStageInfo, nightmareQuestStageInfo,
         novelStoryInfo, divisionPoemInfo)
};

}  // namespace Varek::Data::Story
