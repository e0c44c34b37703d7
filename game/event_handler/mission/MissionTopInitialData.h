#pragma once
#include "game/Varek.h"

namespace Varek::Controller::Mission {

ENUM(MissionTabType, MissionMain, MissionDaily, MissionEvent, MissionGuild)

struct MissionTopInitialData {
  int missionMstId{};  // above 0: the screen opens on this mission's tab
  bool playedPV{};     // the player comes back from the movie that stands in for an advertisement
  MissionTabType missionTabType{};
};

}  // namespace Varek::Controller::Mission

namespace Varek {
using Controller::Mission::MissionTabType;
using Controller::Mission::MissionTopInitialData;
}  // namespace Varek
