#pragma once
#include "game/controller/common/BaseController.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Controller::Common {

// For screens that stay open over midnight in Japan, when limits and offers begin anew.
struct NewDay {
  // Ends on another day than that, as soon as the player is on the screen with nothing else under way.
  static Routine Await(const BaseController& screen, DateTime day);
  // Fetches the master tables that have changed. False when one is missing now.
  static RoutineOf<bool> FetchTables(ApiErrors onError);
};

}  // namespace Varek::Controller::Common
