#pragma once

namespace Varek::Controller::VozTournamentSchedule {

// Where the championship's schedule opens.
struct VozTournamentScheduleInitialData {
  int initShowDateNum = -1;  // the round by its place in the list; -1 is the last one
  float initScrollAncherPosY{};
};

}  // namespace Varek::Controller::VozTournamentSchedule
