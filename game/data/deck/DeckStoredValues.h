#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::Deck {

struct DeckLastEditValue : StoredValueBase {
  int deckDataId{};
  RECORD(DeckLastEditValue, deckDataId)
};

struct DeckLastSelectValue : StoredValueBase {
  int deckDataId{};
  RECORD(DeckLastSelectValue, deckDataId)
};

// How many places for support jobs the player had when the deck's screen last looked.
struct MaxSupportJobStoredValue : StoredValueBase {
  int lastMaxSupportJob{};
  RECORD(MaxSupportJobStoredValue, lastMaxSupportJob)
};

}  // namespace Varek::Data::Deck
