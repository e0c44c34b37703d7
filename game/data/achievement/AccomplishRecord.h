#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Achievement {

// How far the player is with one achievement of the platform's game service.
struct AccomplishRecord : RecordBase {
  static constexpr double PROGRESS_COMPLETE = 100;

  std::string achievementId;
  bool isComplete{};
  double progress{};  // percent

  RECORD(AccomplishRecord, achievementId, isComplete, progress)
  PRIMARY_KEY(achievementId)
};

}  // namespace Varek::Data::Achievement
