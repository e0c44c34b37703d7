#pragma once
#include <algorithm>

#include "game/data/gvg_battle/GvgBackgroundType.h"
#include "game/model/gvg_out_battle/CurrentGvgScheduleModel.h"

namespace Standin {

// Of the ship and of the hunt for SP there is one set of pictures for all battles.
constexpr int recoverySiegeBackground = 0;

// The background on which guilds fight a battle of this kind. The tournament's rounds count from 1; from the third on
// it stays the same.
constexpr auto BackgroundOf(Varek::Model::GvgOutBattle::gvgType kind, int round = 1) {
  using enum Varek::Model::GvgOutBattle::gvgType;
  using enum Varek::Data::GvgBattle::GvgBackgroundType;
  constexpr Varek::Data::GvgBattle::GvgBackgroundType rounds[] = {SelectionFirst, SelectionSecond, SelectionThird};
  switch (kind) {
    case UltimateGvg: return GrandColosseum;
    case TournamentGvg: return rounds[std::clamp(round, 1, 3) - 1];
    case SpecialGvg: return GrandColosseumWithoutFlag;
    case VozQualifier: return Voz;
    case None:
    case Prohibit:
    case BaseGvg: break;
  }
  return Normal;
}

}  // namespace Standin
