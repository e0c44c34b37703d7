#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Costume {

// A costume that the player has.
struct CostumeDataRecord : RecordBase {
  int costumeDataId{}, userId{}, costumeMstId{}, isDeleted{};
  DateTime createdTime, updatedTime;

  RECORD(CostumeDataRecord, costumeDataId, userId, costumeMstId, isDeleted, createdTime, updatedTime)
  PRIMARY_KEY(costumeDataId)
};

}  // namespace Varek::Data::Costume
