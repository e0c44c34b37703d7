#pragma once

namespace Varek::Controller::VozTournament {

struct VozTournamentBookieTopInitialData {
  int eventId{};
  float guildScrollPositionX{};  // 0: the left end of the list of guilds
};

}  // namespace Varek::Controller::VozTournament

namespace Varek {
using Controller::VozTournament::VozTournamentBookieTopInitialData;
}  // namespace Varek
