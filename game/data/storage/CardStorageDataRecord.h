#pragma once
#include "game/data/card/CardDataRecord.h"

namespace Varek::Data::Storage {

// A card in the warehouse: all that an owned card has, in a table of its own.
struct CardStorageDataRecord : Card::CardDataRecord {
  int cardStorageDataId{}, presentDataId{};

  RECORD(CardStorageDataRecord, cardStorageDataId, presentDataId)
  PRIMARY_KEY(cardStorageDataId)
};

}  // namespace Varek::Data::Storage
