/*
 * Describes the way from a quest map to the pages of its stories. A VarekQuestAreaGroupMstRecord
 * joins map, character and area. For a stage and a character, a VarekQuestScenarioMstRecord gives
 * the index of the story to play; the VarekQuestStoryMstRecord rows with that storyIndex are its
 * pages, and extra effects hang on a page by questStoryMstId.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One map (a chapter page of a quest route).
struct VarekQuestMapMstRecord : CachedRecordBase {
  // mapType takes its numbers from QuestMapType and mapCategory from QuestMapCategory; both count
  // from 0, so a fresh row is a Normal map in either sense.
  int questMapMstId{}, mapType{}, mapGroup{}, mapGroupLv{}, mapCategory{};
  std::string name, description, announceUrl;
  DateTime createdTime;

  RECORD(VarekQuestMapMstRecord, questMapMstId, mapType, mapGroup, mapGroupLv, mapCategory, name, description,
         announceUrl, createdTime)
};

// One area of a map.
struct VarekQuestAreaMstRecord : CachedRecordBase {
  int questAreaMstId{}, questMapMstId{};
  std::string name;
  int collectItemId{};
  std::string exchangesSceneName;
  int specialCharacterAbilityMstId{};
  std::string assetBundleName, bgResourceName, cueSheetName, cueName, bgm, description;
  bool isComingSoon{}, unCombatFlag{}, isGve{}, disableMultipleCharacter{};
  DateTime createdTime;

  RECORD(VarekQuestAreaMstRecord, questAreaMstId, questMapMstId, name, collectItemId, exchangesSceneName,
         specialCharacterAbilityMstId, assetBundleName, bgResourceName, cueSheetName, cueName, bgm, description,
         isComingSoon, unCombatFlag, isGve, disableMultipleCharacter, createdTime)
};

// Places an area in a map for one character's route.
struct VarekQuestAreaGroupMstRecord : CachedRecordBase {
  // The same area can stand in several rows, one for each character's route, so the place in the
  // route is kept here and not in VarekQuestAreaMstRecord.
  int questAreaGroupMstId{}, questMapMstId{}, characterUniqueId{}, characterOrderNo{}, questAreaType{}, questAreaNo{},
      questAreaMstId{};
  DateTime createdTime;

  RECORD(VarekQuestAreaGroupMstRecord, questAreaGroupMstId, questMapMstId, characterUniqueId, characterOrderNo,
         questAreaType, questAreaNo, questAreaMstId, createdTime)
};

// Which story plays at a stage.
struct VarekQuestScenarioMstRecord : CachedRecordBase {
  // Two story indexes stand side by side, one for a match of the character and one for the other
  // case, so a single row serves both.
  int questScenarioMstId{}, questStageMstId{}, characterUniqueId{}, matchQuestStoryIndex{}, otherQuestStoryIndex{},
      scenarioType{}, viewType{};
  DateTime createdTime;

  RECORD(VarekQuestScenarioMstRecord, questScenarioMstId, questStageMstId, characterUniqueId, matchQuestStoryIndex,
         otherQuestStoryIndex, scenarioType, viewType, createdTime)
};

// One line (page) of a story.
struct VarekQuestStoryMstRecord : RecordBase {
  // storyIndex is shared by the pages of one story and storyNo numbers them: a story of three
  // pages is three rows with one storyIndex and three different questStoryMstId.
  int questStoryMstId{}, storyIndex{}, storyNo{}, storyType{}, positionX{}, positionY{}, direction{}, isFin{};
  // Three pairs of bundle and image; the suffix ties them, so bgResourceName1 goes with
  // assetBundleName1.
  std::string storyText, assetBundleName, bgResourceName, assetBundleName1, bgResourceName1, assetBundleName2,
      bgResourceName2, bgmQueueSheet, bgmQueueName, voiceQueueSheet, voiceQueueName;
  DateTime createdTime;

  RECORD(VarekQuestStoryMstRecord, questStoryMstId, storyIndex, storyNo, storyType, positionX, positionY, direction,
         isFin, storyText, assetBundleName, bgResourceName, assetBundleName1, bgResourceName1, assetBundleName2,
         bgResourceName2, bgmQueueSheet, bgmQueueName, voiceQueueSheet, voiceQueueName, createdTime)
  PRIMARY_KEY(questStoryMstId)  // a page that is fetched again replaces its row
};

// An extra effect of a story line.
struct VarekQuestStoryEffectMstRecord : RecordBase {
  int questStoryEffectMstId{}, questStoryMstId{}, type{};
  std::string assetBundleName, resourceName, seQueueSheet, seQueueName, shakeInfo;
  DateTime createdTime;

  RECORD(VarekQuestStoryEffectMstRecord, questStoryEffectMstId, questStoryMstId, type, assetBundleName, resourceName,
         seQueueSheet, seQueueName, shakeInfo, createdTime)
  PRIMARY_KEY(questStoryEffectMstId)
};

}  // namespace Varek::Data::Mst
