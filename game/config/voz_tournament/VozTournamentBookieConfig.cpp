/*
 * Turns a guild's rank in the championship into the words shown for it.
 */
#include "game/config/voz_tournament/VozTournamentBookieConfig.h"

namespace Varek::Config::VozTournamentBookie {

std::string VozTournamentBookieConfig::GetRankText(int rank) {
  // Tries the largest round first: 9 exceeds 8 and gives BEST 16, 5 gives BEST 8, 3 gives BEST 4,
  // while 1 and 2 match none.
  for (const int best : {16, 8, 4})
    if (rank > best / 2) return VozTournamentScheduleConfig::BestText(best);
  return VozTournamentScheduleConfig::RankText(rank == 0 ? "-" : std::to_string(rank));
}

}  // namespace Varek::Config::VozTournamentBookie
