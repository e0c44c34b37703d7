#pragma once
#include "game/view/gvg_battle/GvgBattleButtons.h"

namespace Varek::View::Chat {

// For who fights in a battle that others watch: from the guild's chat to that of the spectators, and back.
class ChatTabs : public Component {
 private:
  WIRED(GvgBattle::VOZOpenChatButton, battleChatButton);
  WIRED(GvgBattle::VOZOpenChatButton, vozChatButton);
};

}  // namespace Varek::View::Chat
