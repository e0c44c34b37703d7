/*
 * Holds the recordings to choose from by value, so the list doesn't depend on the opener's own,
 * and hands the chosen one to onOk by reference.
 */
#pragma once
#include "engine/core/Callback.h"
#include "game/net/gvg_battle/GvgBattleCalls.h"

namespace Varek::View::GvgOutBattle {

// "GvgReplaySelectionPopup": which recording to watch.
struct GvgReplaySelectionInitData {
  std::vector<Net::Http::GvgBattleReplay::ReplayData> replayDatas;
  Callback<const Net::Http::GvgBattleReplay::ReplayData&> onOk;
};

}  // namespace Varek::View::GvgOutBattle

namespace Varek {
using View::GvgOutBattle::GvgReplaySelectionInitData;
}
