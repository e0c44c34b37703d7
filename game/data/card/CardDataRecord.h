/*
 * Holds one owned card as a flat row, with its growth, skills, stats and costs side by side. The
 * row is keyed by cardDataId, so several rows may share one cardMstId.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Card {

// A card that the player owns.
struct CardDataRecord : RecordBase {
  // The front, back, auto, quest and protector skills each have an id, a level, exp and a highest
  // level here, and an exp percentage further down. The limit break skill has only its id.
  int cardDataId{}, cardMstId{}, userId{}, level{}, maxLevel{}, exp{}, levelupExp{}, frontSkillMstId{},
      frontSkillLevel{}, frontSkillExp{}, frontSkillMaxLevel{}, backSkillMstId{}, backSkillLevel{}, backSkillExp{},
      backSkillMaxLevel{}, autoSkillMstId{}, autoSkillLevel{}, autoSkillExp{}, autoSkillMaxLevel{}, questSkillMstId{},
      questSkillLevel{}, questSkillExp{}, questSkillMaxLevel{}, limitBreakSkillMstId{}, protectorSkillMstId{},
      protectorSkillLevel{}, protectorSkillExp{}, protectorSkillMaxLevel{}, plusAttack{}, plusMagicAttack{},
      plusDefence{}, plusMagicDefence{}, limitBreakCount{}, status{};
  bool isDeck{}, isProtect{}, isLeaderCard{}, isNightmareSearch{};
  int roomItemDataId{};
  // Kept as text, not as DateTime, so they have to be parsed before any reckoning with time.
  std::string createdTime, updatedTime;
  int cardExpPercent{}, attack{}, defence{}, magicAttack{}, magicDefence{}, frontSkillExpPercent{},
      backSkillExpPercent{}, autoSkillExpPercent{}, questSkillExpPercent{}, protectorSkillExpPercent{}, baseMergeCost{},
      baseLimitBreakCost{}, openedStoryStep{};

  // Names the fields in the order of their declaration. The macro sees only what it is given, so a
  // new field must be added in both places.
  RECORD(CardDataRecord, cardDataId, cardMstId, userId, level, maxLevel, exp, levelupExp, frontSkillMstId,
         frontSkillLevel, frontSkillExp, frontSkillMaxLevel, backSkillMstId, backSkillLevel, backSkillExp,
         backSkillMaxLevel, autoSkillMstId, autoSkillLevel, autoSkillExp, autoSkillMaxLevel, questSkillMstId,
         questSkillLevel, questSkillExp, questSkillMaxLevel, limitBreakSkillMstId, protectorSkillMstId,
         protectorSkillLevel, protectorSkillExp, protectorSkillMaxLevel, plusAttack, plusMagicAttack, plusDefence,
         plusMagicDefence, limitBreakCount, status, isDeck, isProtect, isLeaderCard, isNightmareSearch, roomItemDataId,
         createdTime, updatedTime, cardExpPercent, attack, defence, magicAttack, magicDefence, frontSkillExpPercent,
         backSkillExpPercent, autoSkillExpPercent, questSkillExpPercent, protectorSkillExpPercent, baseMergeCost,
         baseLimitBreakCost, openedStoryStep)
  PRIMARY_KEY(cardDataId)
};

}  // namespace Varek::Data::Card
