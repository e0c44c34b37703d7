/*
 * Carries presses on the screens before and after guild battles, from the views to whatever screen
 * implements the matching interface. The methods are pure virtual and return nothing, so a view
 * learns no outcome from the call itself. Some calls bring the ids of a battle; others bring
 * nothing, and their implementer must know by itself which battle it shows.
 */
#pragma once
#include <string>

#include "engine/core/Ref.h"
#include "game/Varek.h"

namespace Varek::Data::GvgOutBattle {
struct GvgUltimateArtInfo;
}
namespace Varek::View::Common {
class PopupView;
}

// What the screens before and after guild battles are told.
namespace Varek::EventHandler::GvgOutBattle {

// The lobby, a battle's result and the list of past results.
class IGvgCommonOutBattleEventHandler {
 public:
  virtual void OnGvgEnemyGuildButtonClicked(int guildDataId) = 0;
  virtual void OnUltimateArtInfoButtonClicked(const Data::GvgOutBattle::GvgUltimateArtInfo& gvgUltimateArtInfo) = 0;
  // The button's state comes with the press, which leaves it to the implementer how to treat an
  // inactive one. The ids are two plain ints, gvgDataId first; the museum's handlers take
  // battleNum first, so a swapped pair would still compile.
  virtual void OnGvgResultDetailButtonClicked(bool isActiveButton, int gvgDataId, int battleNum) = 0;
  virtual void OnGvgEnemyGuildCloseButtonClicked() = 0;  // that guild has been dissolved
};

// Where battles are listed: their opponent is a secret for now.
class IGvgBlindEnemyGuildEventHandler {
 public:
  virtual void OnGvgBlindEnemyGuildButtonClicked() = 0;
};

class IGvgTopOutBattleEventHandler {
 public:
  virtual void OnGvgRewardMstListButtonClicked(int guildRank) = 0;
  virtual void OnHowToPlayButtonClicked() = 0;
  virtual void OnGvgResultSelectButtonClicked() = 0;
};

class IGvgResultOutBattleEventHandler {
 public:
  virtual void OnGvgRankingListButtonClicked() = 0;
  virtual void OnBattleHistoryButtonClicked(int gvgDataId, int battleNum) = 0;
  virtual void OnGvgRewardButtonClicked() = 0;
  virtual void OnGvgUserResultButtonClicked() = 0;
};

// No method here names a battle: all of them refer to the one the implementer has open.
class IGvgResultReplayEventHandler {
 public:
  virtual void OnGvgReplayButtonClicked() = 0;
  virtual void OnGvgFavoriteReplayButtonClicked() = 0;
  virtual void OnGvgFavoriteReplayReleaseButtonClicked() = 0;
  virtual void OnGvgGoReplaySceneOKButtonClicked() = 0;
  virtual void OnGvgGoGuildButtonClicked() = 0;
};

class IGvgResultFavoriteEventHandler {
 public:
  // The popup comes with the label, so the implementer can decide when it closes.
  virtual void OnGvgFavoriteLabelOkButtonClicked(const std::string& labelStr,
                                                 Ref<View::Common::PopupView> popupView) = 0;
  virtual void OnUnsetGvgFavoriteLabelOkButtonClicked() = 0;
  virtual void OnGvgGoMuseumButtonClicked() = 0;
  virtual void OnAddEndFavoriteOkButton() = 0;
};

// The list of rewards.
class IGvgRewardEventHandler {
 public:
  enum class GvgRewardTabType { Rank, Combo };

  virtual void OnTabSelected(GvgRewardTabType gvgRewardTabType) = 0;
  virtual void OnShowRankSelectionPopup() = 0;
  // Answers the popup of OnShowRankSelectionPopup with a plain int, not a GvgRewardTabType.
  virtual void OnRankSelectionOKButtonClicked(int guildRankType) = 0;
};

// The player's statistics.
class IGvgUserResultOutBattleEventHandler {
 public:
  enum class GvgUserResultType { Total, Attack, Instrument, Grimoire, Stick };

  virtual void OnClickCategoryTab(GvgUserResultType gvgUserResultType) = 0;
  virtual void OnGvgUserRankingPopupButtonClicked() = 0;
};

// A battle's log.
class IGvgHistoryGuildMemberEventHandler {
 public:
  virtual void OnMemberListClick(int listIndex, int userId) = 0;
};

}  // namespace Varek::EventHandler::GvgOutBattle
