#pragma once

namespace Varek::View::GvgTournamentBookie {
class BetPopupView;
}

// What the views of the bets on the tournament tell their screens.
namespace Varek::EventHandler::GvgTournamentBookie {

class IGvgTournamentBookieTopEventHandler {
 public:
  virtual void OnClickHistory() = 0;
};

class IGvgTournamentBookieBetEventHandler {
 public:
  virtual void OnClickBetGuild(int targetType, int targetId) = 0;  // a group and a guild may have the same id
  virtual void OnClickBetPopupOkButton(View::GvgTournamentBookie::BetPopupView& popup) = 0;
};

}  // namespace Varek::EventHandler::GvgTournamentBookie
