#pragma once
#include "game/Varek.h"

namespace Varek::Data::GvgBattle {

// The backgrounds of guild battles: the numbers that the server says, those of their bundles and the order of
// GvgBattleResourceData::backgroundPrefabs.
enum class GvgBackgroundType {
  Normal,
  GrandColosseum,
  SelectionFirst,
  SelectionSecond,
  SelectionThird,
  GrandColosseumWithoutFlag,
  Voz
};

}  // namespace Varek::Data::GvgBattle
