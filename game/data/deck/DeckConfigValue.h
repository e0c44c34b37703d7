#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::Deck {

// From which total power of a deck its further places open, and what they bring.
struct DeckConfigValue : StoredValueBase {
  int gvgSubSetReleaseTotalPower{}, defaultMaxSubSetNum{};
  std::string isGvgDeckMessage;    // the key of a server's text
  std::string isGvgSubSetMessage;  // likewise
  int multipleCharacterReleaseTotalPower{}, supportJobReleaseTotalPower{}, hpBonusByDeckEditSupportJob{};

  RECORD(DeckConfigValue, gvgSubSetReleaseTotalPower, defaultMaxSubSetNum, isGvgDeckMessage, isGvgSubSetMessage,
         multipleCharacterReleaseTotalPower, supportJobReleaseTotalPower, hpBonusByDeckEditSupportJob)
};

}  // namespace Varek::Data::Deck
