#pragma once
#include "game/model/gvg_out_battle/GvgOutBattleResultModel.h"
#include "game/model/gvg_out_battle/GvgOutBattleTopModel.h"

namespace Varek::View::GvgOutBattle {

// "GuildPointRankingPopUpParts": who did the most in a battle.
struct GuildPointRankingInitData {
  GvgOutBattleResultModel gvgOutBattleResultModel;
};

// "GvgRankingTreatedPopUpParts": the merits of the last battle have been counted.
struct GvgRankingTreatedInitialData {
  Model::GvgOutBattle::GvgOutBattleTopModel gvgOutBattleTopModel;
};

}  // namespace Varek::View::GvgOutBattle

namespace Varek {
using View::GvgOutBattle::GuildPointRankingInitData;
using View::GvgOutBattle::GvgRankingTreatedInitialData;
}  // namespace Varek
