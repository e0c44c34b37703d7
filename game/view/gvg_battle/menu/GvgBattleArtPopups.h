/*
 * Fits the art confirmation popup of the quest battle to the guild battle, with its own parameter,
 * art repository and button. Its button passes the art's id to the battle state.
 */
#pragma once
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/model/gvg_battle/GvgBattleHandModels.h"
#include "game/view/gvg_battle/GvgBattlePopupData.h"
#include "game/view/quest_battle/QuestBattleArtPopups.h"

namespace Varek::View::GvgBattle {

using GvgArtPopupClose = QuestBattle::QuestArtPopupClose;

class GvgBattlePrepareArtButton : public BaseButton<EventHandler::GvgBattle::IGvgBattleStateEventHandler> {
 public:
  int artMstId{};

 private:
  // Sends artMstId as it stands, so it must be set before the tap.
  void Execute(EventHandler::GvgBattle::IGvgBattleStateEventHandler& state) override { state.OnPrepareArt(artMstId); }
};

class GvgBattleConfirmArtPopupView
    : public QuestBattle::ConfirmArtPopup<
          GvgBattleConfirmArtPopupParam, Model::GvgBattle::GvgBattleUserArtModelRepository, GvgBattlePrepareArtButton> {
};

}  // namespace Varek::View::GvgBattle
