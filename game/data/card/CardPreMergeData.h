#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Data::Card {

// What a merge would make of a card.
struct CardPreMergeData {
  int level{}, afterExp{}, afterLevelupExp{};
  int frontSkillExp{}, frontSkillLevel{}, backSkillExp{}, backSkillLevel{}, autoSkillExp{}, autoSkillLevel{},
      questSkillExp{}, questSkillLevel{}, protectorSkillExp{}, protectorSkillLevel{};
  int afterExpPercent{}, frontSkillExpPercent{}, backSkillExpPercent{}, autoSkillExpPercent{}, questSkillExpPercent{},
      protectorSkillExpPercent{};
  int costMoney{};
  int afterAttack{}, afterDefence{}, afterMagicAttack{}, afterMagicDefence{};
  int additionalExp{};  // from the materials

  RECORD(CardPreMergeData, level, afterExp, afterLevelupExp, frontSkillExp, frontSkillLevel, backSkillExp,
         backSkillLevel, autoSkillExp, autoSkillLevel, questSkillExp, questSkillLevel, protectorSkillExp,
         protectorSkillLevel, afterExpPercent, frontSkillExpPercent, backSkillExpPercent, autoSkillExpPercent,
         questSkillExpPercent, protectorSkillExpPercent, costMoney, afterAttack, afterDefence, afterMagicAttack,
         afterMagicDefence, additionalExp)
};

struct MergeCardExpData {
  int mergeCardExp{};   // the card's own and the materials' together
  int additionalExp{};  // from the materials
};

struct MergeCardLevelUpData {
  int exp{};         // left within the new level
  int levelupExp{};  // needed for the level after it
  int upLevel{};     // levels gained
};

struct SkillLevelData {
  int frontSkillLevel{}, frontSkillExp{}, autoSkillLevel{}, autoSkillExp{}, questSkillLevel{}, questSkillExp{},
      protectorSkillLevel{}, protectorSkillExp{};
};

}  // namespace Varek::Data::Card
