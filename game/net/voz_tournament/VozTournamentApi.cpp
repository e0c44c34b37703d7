/*
 * Asks for the championship's bracket and tells the server which of its changes the player has
 * already watched. The watched state is read before sending and checked against the answer's event
 * afterwards.
 */
#include "game/net/voz_tournament/VozTournamentApi.h"

#include "game/data/voz_tournament/VozTournamentTopAnimationSkipValue.h"

namespace Varek::Net::Http::VozTournament {

namespace {

using Watched = VozTournamentTopAnimationSkipValue;

// Only the answer tells which championship is current, so the check can't be made before the
// request.
void ForgetFormerEvent(const GetVozTournamentTopRes& answer) {
  Watched::CheckIfNewTournament(answer.vozTournamentData.tournamentData.tournamentEventId);
}

constexpr PlainCall<GetVozTournamentTopRes, GetVozTournamentTopReq> getTop{VozTournamentApi::GetTournamentTopTopUrl,
                                                                           ForgetFormerEvent};

}  // namespace

ApiCall<GetVozTournamentTopRes, GetVozTournamentTopReq> VozTournamentApi::GetTournamentTop(
    const AnswerCallback<GetVozTournamentTopRes>& callback, const ApiErrors& onError) {
  // Read anew for each request, so that changes watched since the last one are counted.
  const auto watched = Watched::GetVozTournamentTopSwapAnimationSkipValue(0);
  return getTop({.tournamentEventId = watched.tournamentEventId,
                 .fromBest16ToBest8 = watched.fromBest16ToBest8AnimationSkipValue,
                 .fromBest16ToBest4 = watched.fromBest16ToBest4AnimationSkipValue,
                 .fromBest8ToBest4 = watched.fromBest8ToBest4AnimationSkipValue},
                callback, onError);
}

}  // namespace Varek::Net::Http::VozTournament
