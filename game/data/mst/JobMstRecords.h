#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One job.
struct JobMstRecord : CachedRecordBase {
  int jobMstId{};
  std::string name;
  int maxLevel{}, roleType{};
  std::string levelBonus;
  int bonusType{}, bonusValue{}, priority{};
  std::string resourceName, assetBundleName;

  RECORD(JobMstRecord, jobMstId, name, maxLevel, roleType, levelBonus, bonusType, bonusValue, priority, resourceName,
         assetBundleName)
};

// An ability that the job awakening of a character unlocks.
struct JobAwakeningAbilityMstRecord : CachedRecordBase {
  int jobAwakeningAbilityMstId{}, characterMstId{};
  std::string name;
  int cardType{}, effectType{}, effectValue{};

  RECORD(JobAwakeningAbilityMstRecord, jobAwakeningAbilityMstId, characterMstId, name, cardType, effectType,
         effectValue)
};

// The skill a weapon gains by limit breaks.
struct LimitBreakSkillMstRecord : CachedRecordBase {
  int limitBreakSkillMstId{};
  std::string name, description;
  int skillMstId{}, limitBreakSkillAbilityUniqueId{};

  RECORD(LimitBreakSkillMstRecord, limitBreakSkillMstId, name, description, skillMstId, limitBreakSkillAbilityUniqueId)
  PRIMARY_KEY(limitBreakSkillMstId)
};

// The link from a nightmare card to its limit-break effect group.
struct LimitBreakNightmareSkillMstRecord : CachedRecordBase {
  int limitBreakNightmareSkillMstId{}, cardUniqueId{}, uniqueEffectId{};

  RECORD(LimitBreakNightmareSkillMstRecord, limitBreakNightmareSkillMstId, cardUniqueId, uniqueEffectId)
  PRIMARY_KEY(limitBreakNightmareSkillMstId)
};

// One step of a nightmare card's limit-break effect.
struct LimitBreakNightmareEffectMstRecord : CachedRecordBase {
  int limitBreakNightmareEffectMstId{}, uniqueEffectId{};
  std::string description;
  int limitBreakCount{};

  RECORD(LimitBreakNightmareEffectMstRecord, limitBreakNightmareEffectMstId, uniqueEffectId, description,
         limitBreakCount)
  PRIMARY_KEY(limitBreakNightmareEffectMstId)
};

}  // namespace Varek::Data::Mst
