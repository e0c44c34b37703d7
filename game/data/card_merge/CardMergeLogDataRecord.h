/*
 * Carries the outcome of one merge as plain numbers, pairing the state before with the state after
 * so that a reader can show the change without looking up the old card. The card and its front,
 * back, auto, quest and protector skills follow the same pattern of experience and level. The
 * struct has no record base.
 */
#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Data::CardMerge {

// What a merge has done. It travels only inside the merge's answer, and is never stored.
struct CardMergeLogDataRecord {
  // Levels gained are the difference of a pair: beforeLevel 3 and afterLevel 5 mean two levels.
  // Only the card itself has percentages, and a maximum level is given only for the state after.
  int beforeExpPercent{}, afterExpPercent{}, beforeExp{}, afterExp{}, beforeLevel{}, afterLevel{}, afterMaxLevel{};
  int beforeFrontSkillExp{}, afterFrontSkillExp{}, beforeFrontSkillLevel{}, afterFrontSkillLevel{},
      afterFrontSkillMaxLevel{};
  int beforeBackSkillExp{}, afterBackSkillExp{}, beforeBackSkillLevel{}, afterBackSkillLevel{},
      afterBackSkillMaxLevel{};
  int beforeAutoSkillExp{}, afterAutoSkillExp{}, beforeAutoSkillLevel{}, afterAutoSkillLevel{},
      afterAutoSkillMaxLevel{};
  int beforeQuestSkillExp{}, afterQuestSkillExp{}, beforeQuestSkillLevel{}, afterQuestSkillLevel{},
      afterQuestSkillMaxLevel{};
  int beforeProtectorSkillExp{}, afterProtectorSkillExp{}, beforeProtectorSkillLevel{}, afterProtectorSkillLevel{},
      afterProtectorSkillMaxLevel{};
  int costMoney{}, medalCount{};
  bool isMergeGreatSuccess{};

  RECORD(CardMergeLogDataRecord, beforeExpPercent, afterExpPercent, beforeExp, afterExp, beforeLevel, afterLevel,
         afterMaxLevel, beforeFrontSkillExp, afterFrontSkillExp, beforeFrontSkillLevel, afterFrontSkillLevel,
         afterFrontSkillMaxLevel, beforeBackSkillExp, afterBackSkillExp, beforeBackSkillLevel, afterBackSkillLevel,
         afterBackSkillMaxLevel, beforeAutoSkillExp, afterAutoSkillExp, beforeAutoSkillLevel, afterAutoSkillLevel,
         afterAutoSkillMaxLevel, beforeQuestSkillExp, afterQuestSkillExp, beforeQuestSkillLevel, afterQuestSkillLevel,
         afterQuestSkillMaxLevel, beforeProtectorSkillExp, afterProtectorSkillExp, beforeProtectorSkillLevel,
         afterProtectorSkillLevel, afterProtectorSkillMaxLevel, costMoney, medalCount, isMergeGreatSuccess)
};

}  // namespace Varek::Data::CardMerge
