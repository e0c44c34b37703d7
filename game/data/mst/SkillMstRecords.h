/*
 * Declares plain rows for skills, protector skills, protector sets and the charge conditions of
 * ultimate arts. The structs carry data only, and each passes its fields to RECORD in the order of
 * declaration without naming a PRIMARY_KEY. Skills and sets point at each other by id: a skill has
 * setEffectSeriesId, and a set has skillMstId. Nothing here checks that the two agree.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One skill.
struct SkillMstRecord : CachedRecordBase {
  // setEffectSeriesId is the link back to a set; it is 0 in a row that was not filled.
  int skillMstId{}, category{}, setEffectSeriesId{};
  std::string name, description;
  int attackEffect{}, sp{}, maxLevel{};
  std::string resourceName;
  int type{};
  std::string typeLabel;
  // skillEffectParam1 and skillEffectParam2 are bare numbers that have to be read together with
  // skillEffectType.
  int primaryIcon{}, secondaryIcon{}, rangeIcon{}, autoSkillPercentageType{}, skillEffectType{}, skillEffectParam1{},
      skillEffectParam2{};

  RECORD(SkillMstRecord, skillMstId, category, setEffectSeriesId, name, description, attackEffect, sp, maxLevel,
         resourceName, type, typeLabel, primaryIcon, secondaryIcon, rangeIcon, autoSkillPercentageType, skillEffectType,
         skillEffectParam1, skillEffectParam2)
};

// One protector skill.
struct ProtectorSkillMstRecord : CachedRecordBase {
  int protectorSkillMstId{}, attribute{}, cardDetailType{}, rate{};
  std::string name, description;
  int maxLevel{};

  RECORD(ProtectorSkillMstRecord, protectorSkillMstId, attribute, cardDetailType, rate, name, description, maxLevel)
};

// A set of four protector parts and the skill the full set grants.
struct SetEffectSeriesMstRecord : CachedRecordBase {
  int setEffectSeriesMstId{}, skillMstId{}, kind{}, rate{};
  std::string headName, breastName, footName, armName;
  // These run parallel to the four names above: headName goes with headCardUniqueId, and so on. A
  // change to one part has to touch both its name and its id.
  int headCardUniqueId{}, breastCardUniqueId{}, footCardUniqueId{}, armCardUniqueId{};
  DateTime createdTime;

  RECORD(SetEffectSeriesMstRecord, setEffectSeriesMstId, skillMstId, kind, rate, headName, breastName, footName,
         armName, headCardUniqueId, breastCardUniqueId, footCardUniqueId, armCardUniqueId, createdTime)
};

// The display name of a set group.
struct SetEffectSeriesGroupNameMstRecord : CachedRecordBase {
  // Tied to a card through cardUniqueId, not to a SetEffectSeriesMstRecord through its id.
  int setEffectSeriesGroupNameMstId{}, cardUniqueId{};
  std::string name;
  DateTime createdTime;

  RECORD(SetEffectSeriesGroupNameMstRecord, setEffectSeriesGroupNameMstId, cardUniqueId, name, createdTime)
};

// The charge condition of an ultimate art.
struct UltimateArtMethodMstRecord : CachedRecordBase {
  // Up to four elements share the single needCount; there is no count for each element.
  int ultimateArtMethodMstId{}, methodTypeId{}, element1{}, element2{}, element3{}, element4{}, needCount{};
  std::string description;
  DateTime startTime, endTime;

  RECORD(UltimateArtMethodMstRecord, ultimateArtMethodMstId, methodTypeId, element1, element2, element3, element4,
         needCount, description, startTime, endTime)
};

}  // namespace Varek::Data::Mst
