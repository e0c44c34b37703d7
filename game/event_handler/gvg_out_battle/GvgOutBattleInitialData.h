#pragma once
#include "engine/core/Callback.h"
#include "engine/render/Sprite.h"
#include "game/data/gvg_out_battle/GvgScheduleRecord.h"

// What the screens before and after guild battles are opened with.
namespace Varek::Controller::GvgResult {

// "GvgResult"
struct GvgResultInitialData {
  int gvgDataId{}, battleNum{};
  bool isShowBackButton{};
  bool fromGvg{};  // straight from the battle
};

// "GvgResultSelect"
struct GvgResultSelectInitialData {};

// "GvgRewardList"
struct GvgRewardListInitialData {
  int selfGuildRank{};
};

// "GvgUserResult"
struct GvgUserResultInitialData {
  int gvgDataId{}, battleNum{};
};

}  // namespace Varek::Controller::GvgResult

namespace Varek::Controller::GvgOutBattle {

// "GvgHistory": a battle's log.
struct GvgHistoryInitialData {
  int gvgDataId{}, battleNum{};
};

}  // namespace Varek::Controller::GvgOutBattle

namespace Varek::View::GvgOutBattle {

// "SummonGodInfomationPopUpParts": the gods of a battle.
struct SummonGodInfomationInitialData {
  bool isGvgTop{};  // leaves out how often each guild has called them
  Data::GvgOutBattle::GvgUltimateArtInfo gvgUltimateArtInfo;
};

// "HowToPlayGvgPopUpParts": the pages in their order. Those that are still missing appear when they come.
struct HowToPlayGvgInitialData {
  std::shared_ptr<const std::vector<SpritePtr>> howToPlaySprites;
};

// "GvgReplayShowTargetPopupParts": for which guilds a replay shows the lines to targets.
struct GvgReplayShowTargetPopupParam {
  bool isOnOwnTargetLine{}, isOnEnemyTargetLine{};
};

}  // namespace Varek::View::GvgOutBattle

namespace Varek {
using Controller::GvgOutBattle::GvgHistoryInitialData;
using Controller::GvgResult::GvgResultInitialData;
using Controller::GvgResult::GvgResultSelectInitialData;
using Controller::GvgResult::GvgRewardListInitialData;
using Controller::GvgResult::GvgUserResultInitialData;
using View::GvgOutBattle::GvgReplayShowTargetPopupParam;
using View::GvgOutBattle::HowToPlayGvgInitialData;
using View::GvgOutBattle::SummonGodInfomationInitialData;
}  // namespace Varek
