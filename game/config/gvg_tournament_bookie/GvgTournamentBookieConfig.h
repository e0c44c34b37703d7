#pragma once
#include "game/config/gvg_tournament_bookie/GvgTournamentBookieTypes.h"
#include "game/global/language/TextKey.h"

namespace Varek::Config::GvgTournamentBookie {

// Texts of the bets on the tournament.
struct GvgTournamentBookieConfig {
  static constexpr const char* BetPopupName = "BetPopup";
  static constexpr const char* PerGainText = "x{0}";
  static constexpr int Movie1MstId = 122, Movie2MstId = 123;
  static constexpr int medalMstId = 1319, ticketMstId = 1320;  // with the pictures of what was staked and won

  static constexpr TextKey BookiePeriodText{52119}, BookieBonusText{52120}, PopupBonusText{52121}, TicketText{20712};
  static constexpr TextKey BookieLoseResultText{22883}, BookieEventEndText{22888}, BookieBetStartText{52122};
  static constexpr TextKey PriorityText{52123}, WinnerGuildName{52124}, TotalText{52135};
  static constexpr TextKey BookieHistoryButtonText{52125}, BookieResultButtonText{22639};

  // A stage in which early bets win more, and groups can be bet on.
  static constexpr bool IsBonus(int status) {
    return status != static_cast<int>(BookieStatus::NoHold) && status != static_cast<int>(BookieStatus::Normal);
  }
  static std::string GetButtonText(bool isWinningDecision) {
    return isWinningDecision ? BookieResultButtonText() : BookieHistoryButtonText();
  }
};

}  // namespace Varek::Config::GvgTournamentBookie

namespace Varek {
using Config::GvgTournamentBookie::GvgTournamentBookieConfig;
}  // namespace Varek
