#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"
#include "game/data/voz_tournament/VozTournamentTopDefine.h"

namespace Varek::Data::VozTournament {

// What the player has already watched of the championship's bracket. An answer about another championship empties it.
struct VozTournamentTopAnimationSkipValue : StoredValueBase {
  using TournamentType = VozTournamentTopDefine::TournamentType;
  using TournamentSwapAnimationType = VozTournamentTopDefine::TournamentSwapAnimationType;

  int tournamentEventId{};
  // The lines of each bracket, and the champion.
  bool best16AnimationSkipValue{}, best8AnimationSkipValue{}, best4AnimationSkipValue{}, victoryAnimationSkipValue{};
  // The changes from one bracket to the next.
  bool fromBest16ToBest8AnimationSkipValue{}, fromBest16ToBest4AnimationSkipValue{},
      fromBest8ToBest4AnimationSkipValue{};

  // What is stored, whichever championship it is of, or a fresh value for this one.
  static VozTournamentTopAnimationSkipValue GetVozTournamentTopSwapAnimationSkipValue(int tournamentEventId);

  static bool IsTournamentSwapAnimationSkip(int tournamentEventId, TournamentSwapAnimationType type);
  static bool IsTournamentLineAnimationSkip(int tournamentEventId, TournamentType type);
  static bool IsTournamentVictoryAnimationSkip(int tournamentEventId);
  static void SetVozTournamentTopSwapAnimationSkipValue(int tournamentEventId, TournamentSwapAnimationType type);
  static void SetVozTournamentTopLineAnimationSkipValue(int tournamentEventId, TournamentType type);
  static void SetVozTournamentTopVictoryAnimationSkipValue(int tournamentEventId);

  static void CheckIfNewTournament(int tournamentEventId);
  static void DeleteVozTournamentTopSwapAnimationSkipValue();

  RECORD(VozTournamentTopAnimationSkipValue, tournamentEventId, best16AnimationSkipValue, best8AnimationSkipValue,
         best4AnimationSkipValue, victoryAnimationSkipValue, fromBest16ToBest8AnimationSkipValue,
         fromBest16ToBest4AnimationSkipValue, fromBest8ToBest4AnimationSkipValue)
};

}  // namespace Varek::Data::VozTournament

namespace Varek {
using Data::VozTournament::VozTournamentTopAnimationSkipValue;
}  // namespace Varek
