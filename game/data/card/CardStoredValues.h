#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::Card {

// The card that each growth screen last worked on, and the tab that it was chosen from. Id 0 is none.
struct CardMergeBaseValue : StoredValueBase {
  int cardDataId{}, cardType{};
  RECORD(CardMergeBaseValue, cardDataId, cardType)
};
struct LimitBreakBaseValue : StoredValueBase {
  int cardDataId{}, cardType{};
  RECORD(LimitBreakBaseValue, cardDataId, cardType)
};
struct EvolutionBaseValue : StoredValueBase {
  int cardDataId{}, cardType{};
  RECORD(EvolutionBaseValue, cardDataId, cardType)
};
struct ParameterCustomizeBaseValue : StoredValueBase {
  int cardDataId{};
  RECORD(ParameterCustomizeBaseValue, cardDataId)
};
struct SkillCustomizeBaseValue : StoredValueBase {
  int cardDataId{};
  RECORD(SkillCustomizeBaseValue, cardDataId)
};

// Whether the deck editor lets the player choose one card at a time, or several.
struct CardSelectModeValue : StoredValueBase {
  enum class Mode { None, Single, Multi };

  int mode = static_cast<int>(Mode::Single);
  RECORD(CardSelectModeValue, mode)
};

}  // namespace Varek::Data::Card
