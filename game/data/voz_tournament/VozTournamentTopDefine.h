/*
 * Groups the bracket's enumerations in a struct without data, so that their values are named
 * through it.
 */
#pragma once

namespace Varek::Data::VozTournament {

struct VozTournamentTopDefine {
  enum class VozTournamentEffectSeType {
    None,
    TeamHightlight,
    LineAppear,
    LineExtend,
    TableDisappear,
    TableAppear,
    CrownHighlight
  };
  // Numbers of this and the next enumeration are places in the skip flags' tables; keep both in
  // step.
  enum class TournamentType { None, Best16, Best8, Best4 };
  enum class TournamentSwapAnimationType { NoAnimation, FromBest16ToBest8, FromBest16ToBest4, FromBest8ToBest4 };
  enum class TournamentGuildState { Disable, Enable, Hightlight };
  enum class TournamentTeamResultState { None, Defeat, Victory };
};

}  // namespace Varek::Data::VozTournament
