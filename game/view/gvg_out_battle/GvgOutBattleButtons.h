/*
 * Defines buttons that pass a tap on to the screen's event handler. Plain ones name a handler
 * method as a template argument of ClickButton; those that need to say which battle, guild or rank
 * derive from BaseButton, store the values given by a setter and send them from Execute. The view
 * that owns a button must set its values before the tap, or the defaults are sent. The handler
 * interface in the template decides which screens a button can serve.
 */
#pragma once
#include "game/data/gvg_out_battle/GvgScheduleRecord.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleEvents.h"
#include "game/view/common/button/BaseButton.h"

// The buttons of the lobby of guild battles, and of a battle's result.
namespace Varek::View::GvgOutBattle {

using namespace EventHandler::GvgOutBattle;

// --- On battles, wherever they are listed

class GvgEnemyGuildButton : public BaseButton<IGvgCommonOutBattleEventHandler> {
 public:
  // GvgOpponentView sets this on each Show, even when it displays the close button instead.
  void SetGuildDataId(int value) { guildDataId = value; }  // below 1: it leads nowhere

 private:
  void Execute(IGvgCommonOutBattleEventHandler& controller) override {
    // The default id is 0, so a tap before any guild is set does nothing.
    if (guildDataId > 0) controller.OnGvgEnemyGuildButtonClicked(guildDataId);
  }

  int guildDataId{};
};

// In place of the one above, for a guild that there isn't any more.
class GvgEnemyGuildCloseButton
    : public ClickButton<&IGvgCommonOutBattleEventHandler::OnGvgEnemyGuildCloseButtonClicked> {};

class GvgBlindEnemyGuildButton
    : public ClickButton<&IGvgBlindEnemyGuildEventHandler::OnGvgBlindEnemyGuildButtonClicked> {};

// Holds its own copy of the info, so the record it was set from may go away before the tap.
class GvgUltimateArtButton : public BaseButton<IGvgCommonOutBattleEventHandler> {
 public:
  void SetGvgUltimateArtInfo(const Data::GvgOutBattle::GvgUltimateArtInfo& value) { gvgUltimateArtInfo = value; }

 private:
  void Execute(IGvgCommonOutBattleEventHandler& controller) override {
    controller.OnUltimateArtInfoButtonClicked(gvgUltimateArtInfo);
  }

  Data::GvgOutBattle::GvgUltimateArtInfo gvgUltimateArtInfo;
};

class GvgResultDetailButton : public BaseButton<IGvgCommonOutBattleEventHandler> {
 public:
  // The flag doesn't block the tap: Execute sends it with the ids even when it is false, and the
  // handler has to tell the cases apart. Call this again whenever the button is reused for another
  // battle, as all three values belong together.
  void SetData(bool isActive, int id, int number) {
    isActiveButton = isActive;
    gvgDataId = id;
    battleNum = number;
  }

 private:
  void Execute(IGvgCommonOutBattleEventHandler& controller) override {
    controller.OnGvgResultDetailButtonClicked(isActiveButton, gvgDataId, battleNum);
  }

  bool isActiveButton{};
  int gvgDataId{}, battleNum{};
};

// --- In the lobby

class GvgRewardMstListButton : public BaseButton<IGvgTopOutBattleEventHandler> {
 public:
  // The rank goes to the handler unchecked, and is 0 until set.
  void SetGuildRank(int value) { guildRank = value; }

 private:
  void Execute(IGvgTopOutBattleEventHandler& controller) override {
    controller.OnGvgRewardMstListButtonClicked(guildRank);
  }

  int guildRank{};
};

class GvgHowToPlayGvgButton : public ClickButton<&IGvgTopOutBattleEventHandler::OnHowToPlayButtonClicked> {};
class GvgResultSelectButton : public ClickButton<&IGvgTopOutBattleEventHandler::OnGvgResultSelectButtonClicked> {};

// --- On a battle's result

class GvgRankingListButton : public ClickButton<&IGvgResultOutBattleEventHandler::OnGvgRankingListButtonClicked> {};
class GvgRewardDataListButton : public ClickButton<&IGvgResultOutBattleEventHandler::OnGvgRewardButtonClicked> {};
class GvgUserResultButton : public ClickButton<&IGvgResultOutBattleEventHandler::OnGvgUserResultButtonClicked> {};

class GvgHistoryButton : public BaseButton<IGvgResultOutBattleEventHandler> {
 public:
  // Sets both numbers at once, since the history is asked for by the pair; changing one alone
  // would name a different battle.
  void SetGvgDataId(int id, int number) {
    gvgDataId = id;
    battleNum = number;
  }

 private:
  void Execute(IGvgResultOutBattleEventHandler& controller) override {
    controller.OnBattleHistoryButtonClicked(gvgDataId, battleNum);
  }

  int gvgDataId{}, battleNum{};
};

// These three report to IGvgResultReplayEventHandler, not to the IGvgResultOutBattleEventHandler
// of the buttons above, though they belong to the same screen.
class GvgReplayButton : public ClickButton<&IGvgResultReplayEventHandler::OnGvgReplayButtonClicked> {};
class GvgFavoriteReplayButton : public ClickButton<&IGvgResultReplayEventHandler::OnGvgFavoriteReplayButtonClicked> {};
class GvgUnsetFavoriteReplayButton
    : public ClickButton<&IGvgResultReplayEventHandler::OnGvgFavoriteReplayReleaseButtonClicked> {};

// --- In the popups of that screen

class GvgGoReplayScenePopupOkButton
    : public ClickButton<&IGvgResultReplayEventHandler::OnGvgGoReplaySceneOKButtonClicked> {};
class GvgGoGuildInfoButton : public ClickButton<&IGvgResultReplayEventHandler::OnGvgGoGuildButtonClicked> {};
// From here on the popup buttons report to the favorite handler, while the two before it use the
// replay handler. None of them carries data, so the handler must already know which battle is
// meant.
class GvgAddFavoriteEndOkButton : public ClickButton<&IGvgResultFavoriteEventHandler::OnAddEndFavoriteOkButton> {};
class GvgUnsetFavoriteRecodingDataOKButton
    : public ClickButton<&IGvgResultFavoriteEventHandler::OnUnsetGvgFavoriteLabelOkButtonClicked> {};
class GvgResFavoriteGoMuseumButton : public ClickButton<&IGvgResultFavoriteEventHandler::OnGvgGoMuseumButtonClicked> {};

}  // namespace Varek::View::GvgOutBattle

namespace Varek {
using View::GvgOutBattle::GvgEnemyGuildButton;
using View::GvgOutBattle::GvgEnemyGuildCloseButton;
using View::GvgOutBattle::GvgResultDetailButton;
using View::GvgOutBattle::GvgUltimateArtButton;
}  // namespace Varek
