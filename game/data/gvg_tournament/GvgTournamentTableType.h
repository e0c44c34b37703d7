#pragma once
#include "game/Varek.h"

namespace Varek::Config::GvgTournament {

enum class GvgTournamentTableType { Ultimate32, Self };  // Self: the bracket that the player's guild is in

}  // namespace Varek::Config::GvgTournament

namespace Varek {
using Config::GvgTournament::GvgTournamentTableType;
}  // namespace Varek
