#pragma once
#include <algorithm>

#include "game/net/gvg_out_battle/GetResultRes.h"

namespace Varek::Model::GvgOutBattle {

enum class GvgMvpRankingType {
  guildPoint = 1,
  hpRecover,
  buffAttack,
  buffDefence,
  debuffAttack,
  debuffDefence,
  comboCount,
  useSp  // there it is what the player's job has learned
};

// The result of a battle, with times on the player's clock: GvgOutBattleResultModel{answer}.
struct GvgOutBattleResultModel : Net::Http::GvgOutBattle::GetResultVarekRes {
  static constexpr int stillCounting = -1, noFigure = -2;

  DateTime BattleStartTime() const { return ServerTime::GetConvertTimeFromJst(gvgResult.battleStartTime); }
  DateTime BattleEndTime() const { return ServerTime::GetConvertTimeFromJst(gvgResult.battleEndTime); }
  bool IsWon() const { return gvgResult.selfTotalGuildPoint > gvgResult.enemyTotalGuildPoint; }

  int GetSelfRankUseSp() const {
    if (selfRank.empty()) return stillCounting;
    const auto found = std::ranges::find(selfRank, static_cast<int>(GvgMvpRankingType::useSp),
                                         &Data::GvgOutBattle::SelfRankVarekRecord::type);
    return found == selfRank.end() ? noFigure : found->point;
  }
};

}  // namespace Varek::Model::GvgOutBattle

namespace Varek {
using Model::GvgOutBattle::GvgMvpRankingType;
using Model::GvgOutBattle::GvgOutBattleResultModel;
}  // namespace Varek
