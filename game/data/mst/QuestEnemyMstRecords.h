/*
 * Describes the enemies of a quest, the talk before a boss wave, and stage missions with their
 * rewards. Talk lines and missions name their stage by questStageMstId, and talk lines also the
 * wave. A reward names its mission by questMissionMstId, so the way from a stage to its mission
 * rewards leads through QuestMissionMstRecord.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One enemy.
struct QuestEnemyMstRecord : CachedRecordBase {
  int questEnemyMstId{};
  std::string name, spineAssetBundleName, spineResourceName, resourceName, assetBundleName, bgm;
  // modeChangeQuestEnemyMstId points to a row of this table, so the changed form of an enemy is a
  // full enemy with its own hp and attack. The info columns are stored apart from the battle
  // values: raising attack leaves infoAttack as it was.
  int isBoss{}, isRare{}, modeType{}, modeChangeHpPercent{}, modeChangeQuestEnemyMstId{}, questEnemySkillSetMstId{},
      kind{}, kindDetail{}, attribute{}, attributeLevel{}, otherTexture{}, size{}, hp{}, attack{}, magicAttack{},
      defence{}, magicDefence{}, actionInterval{}, appearEffectType{}, destroyEffectType{}, infoAttack{}, infoDefence{},
      infoMagicAttack{}, infoMagicDefence{}, infoAttackSpeed{}, infoAttackArea{};
  std::string infoDetail;

  RECORD(QuestEnemyMstRecord, questEnemyMstId, name, spineAssetBundleName, spineResourceName, resourceName,
         assetBundleName, bgm, isBoss, isRare, modeType, modeChangeHpPercent, modeChangeQuestEnemyMstId,
         questEnemySkillSetMstId, kind, kindDetail, attribute, attributeLevel, otherTexture, size, hp, attack,
         magicAttack, defence, magicDefence, actionInterval, appearEffectType, destroyEffectType, infoAttack,
         infoDefence, infoMagicAttack, infoMagicDefence, infoAttackSpeed, infoAttackArea, infoDetail)
};

// One line of the talk shown before a boss wave.
struct QuestBossStoryMstRecord : CachedRecordBase {
  // A line is tied to both stage and wave; storyNo numbers the lines of one talk.
  int questBossStoryMstId{}, questStageMstId{}, questWaveMstId{}, storyNo{};
  std::string storyText;
  int storyViewTime{}, thumbPosition{};
  std::string thumbResourceName, assetBundleName, voiceQueueSheet, voiceQueueName;
  DateTime createdTime;

  RECORD(QuestBossStoryMstRecord, questBossStoryMstId, questStageMstId, questWaveMstId, storyNo, storyText,
         storyViewTime, thumbPosition, thumbResourceName, assetBundleName, voiceQueueSheet, voiceQueueName, createdTime)
};

// One mission (condition) of a stage.
struct QuestMissionMstRecord : CachedRecordBase {
  int questMissionMstId{}, questStageMstId{};
  std::string name, description;
  int level{}, missionType{}, missionValue{}, missionValue2{};
  DateTime createdTime;

  RECORD(QuestMissionMstRecord, questMissionMstId, questStageMstId, name, description, level, missionType, missionValue,
         missionValue2, createdTime)
};

// The reward of a mission.
struct QuestMissionRewardMstRecord : CachedRecordBase {
  int questMissionRewardMstId{}, questMissionMstId{};
  // Text here, though QuestStageRewardMstRecord has int for the same two names; convert before
  // comparing them.
  std::string objectType, objectId;
  int num{};
  DateTime createdTime;

  RECORD(QuestMissionRewardMstRecord, questMissionRewardMstId, questMissionMstId, objectType, objectId, num,
         createdTime)
};

}  // namespace Varek::Data::Mst
