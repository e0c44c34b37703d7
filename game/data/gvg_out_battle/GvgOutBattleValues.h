#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

// What the lobby of guild battles and its neighbours have shown already.
namespace Varek::Data::GvgOutBattle {

// The battle whose effect on the guild's rank was told last.
struct GvgOutBattleBaseValue : StoredValueBase {
  int lastGvgDataId{};

  RECORD(GvgOutBattleBaseValue, lastGvgDataId)
};

struct GvgLoginBonusPopupLastShowValue : StoredValueBase {
  int gvgLoginBonusMstId{}, dayCount{};
  int year{}, month{};  // a bonus may run for several months, each of which counts its days anew

  RECORD(GvgLoginBonusPopupLastShowValue, gvgLoginBonusMstId, dayCount, year, month)
};

struct GvgOutBattleWinMovieValue : StoredValueBase {
  bool isWinMovieFinished{};

  RECORD(GvgOutBattleWinMovieValue, isWinMovieFinished)
};

// Of the ultimate battle's result.
struct GvgEventValue : StoredValueBase {
  bool haveClickedResultButton{};

  RECORD(GvgEventValue, haveClickedResultButton)
};

}  // namespace Varek::Data::GvgOutBattle
