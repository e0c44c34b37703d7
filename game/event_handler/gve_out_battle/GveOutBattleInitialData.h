#pragma once
#include "game/net/gve_out_battle/GveRecords.h"

namespace Varek::Model::QuestOutBattle {
struct QuestResultModel;
}

// What the raids' screens are opened with. "GveTop" and "GveQuestStageMenu" have headers of their own.
namespace Varek::Controller::GveOutBattle {

// "GveLevelSelection": whom to summon.
struct GveLevelSelectionInitialData {
  Ptr<const Net::Http::GveOutBattle::GetSummonTopRes> gveSummonTopModel;
  int openNo{};  // into which of the guild's places, from 1
};

// "GveStandBy"
struct GveStandByInitialData {
  Net::Http::GveOutBattle::StageInfo stageInfo;
  int selectedDeckIndex{};
  bool showDeckDetail{};
};

// "GveResult"
struct GveResultInitialData {
  int questDataId{}, questStageMstId{};
  int characterMstId{};  // in a tutorial only
};

}  // namespace Varek::Controller::GveOutBattle

// … and their popups.
namespace Varek::View::GveOutBattle {

// "GveSummonJoinMemberPopup"
struct GveSummonJoinMemberInitData {
  Net::Http::GveOutBattle::StageInfo stageInfo;
};

// "GveSummonConfirmPopup"
struct GveSummonConfirmInitData {
  int stageNo{};
  Net::Http::GveOutBattle::SummonStageInfo summonStageInfo;
  int guildItemNum{};
};

// "GveBattleHistoryPopup" and "GveRankingDetailPopup"
struct GveBattleHistoryInitData {
  Net::Http::GveOutBattle::GveBattleHistory history;
};

// "GveScoreResultPopup"
struct GveScoreResultInitialData {
  Ptr<Model::QuestOutBattle::QuestResultModel> questResultModel;
};

}  // namespace Varek::View::GveOutBattle
