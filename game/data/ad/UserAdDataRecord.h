#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Ad {

// How the player stands with one kind of rewarded film.
struct UserAdDataRecord : RecordBase {
  int adType{};             // Model::Ad::AdTypes
  DateTime nextEnableTime;  // Japan's
  int isExcessive{};        // 1: no more for now

  RECORD(UserAdDataRecord, adType, nextEnableTime, isExcessive)
};

}  // namespace Varek::Data::Ad
