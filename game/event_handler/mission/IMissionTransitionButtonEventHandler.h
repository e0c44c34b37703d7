#pragma once
#include "game/Varek.h"

namespace Varek::Data::Mst {
struct MissionMstRecord;
}

namespace Varek::EventHandler::Mission {

// The player wants to go where a mission can be fulfilled.
class IMissionTransitionButtonEventHandler {
 public:
  virtual void OnMissionTransitionButtonClicked(const Data::Mst::MissionMstRecord& missionMst) = 0;
};

}  // namespace Varek::EventHandler::Mission

namespace Varek {
using EventHandler::Mission::IMissionTransitionButtonEventHandler;
}
