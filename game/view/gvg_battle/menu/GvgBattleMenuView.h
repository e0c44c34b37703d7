#pragma once
#include "game/view/common/popup/PopupButtons.h"
#include "game/view/gvg_battle/GvgBattleButtons.h"
#include "game/view/gvg_battle/menu/GvgMenuButtons.h"
#include "game/view/gvg_battle/menu/GvgMenuView.h"
#include "game/view/gvg_battle/replay/GvgReplayButtons.h"

namespace Varek::View::GvgBattle {

// The menu of a guild battle: its button, and the sheet that slides in from the side.
class GvgBattleMenuView : public Component {
 public:
  class Sheet : public Component {
   public:
    WIRED(GvgBattleDeckChangeButtonView, deckChangeButton);
    WIRED(Common::ShowPagePopupButton, partySequenceChangeButton);
    WIRED(Animator, autoModeMaskMenu);  // over what the computer does for the player; "End" lets it fade
    WIRED(Gvg::GvgBattleUltimateArtInfoButtonView, ultimateArtInfoButton);
    WIRED(GvgReplayBattleLogButton, battleLogButton);
    WIRED(Gvg::GvgBattleNotifyToGuildMemberButton, notifyToGuildMemberButton);
    WIRED(Gvg::GvgBattleHomeButtonView, homeButton);
  };

  WIRED(Sheet, sheet);
  WIRED(GvgMenuView, menuButton);
  WIRED(Image, menuButtonBadge);  // the player can take another deck
  WIRED_SELF(GvgMenuViewAnimatorControll, menuGroup);

  void Close() {
    menuGroup->SetIsOpen(false);
    animator->SetBool("View", false);
  }

 private:
  WIRED_SELF(Animator, animator);

  void OnCreate() override { menuButton->menuAnimater = animator; }
};

}  // namespace Varek::View::GvgBattle
