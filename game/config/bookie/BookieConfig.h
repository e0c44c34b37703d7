#pragma once
#include "game/data/bookie/BookieBetType.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"

namespace Varek::Config::Bookie {

// Names and texts of the bets on a guild event.
struct BookieConfig {
  static constexpr const char *movie1FilePath = "vuz/BetResultMovie1.zid", *movie2FilePath = "vuz/BetResultMovie2.zid";
  static constexpr const char *HowtoPlayPopupName = "BookieHowToPlayPopUp",
                              *BetConfirmPopupName = "BookieBetConfirmPopup";

  static constexpr TextKey BookieBonusText{939001};  // until when, and how many times the medals
  static constexpr TextKey TicketText{20712}, BookieNoTicketText{939002}, BookieLoseResultText{22883};
  static constexpr TextKey BookieExecText{939003}, BookieNoExecText{939004}, BookieResultFailureText{939005},
      BookieEarlyEndTimeText{939006};
  static constexpr TextKey BookieEventEndText{22888}, BookieBetEndText{939007}, BookieRemainTimeText{939008},
      BookieBetStartText{939009};
  static constexpr TextKey BookieDetailTitleText{939010}, BookieDetailTitleDayText{939011};
  static constexpr TextKey BookieResultDayText{939012}, DayText{939013};

  // As the player's language writes it: "1.5", "1,5".
  static std::string RateText(float rate) { return FormatNumber(rate, "0.##", ToStringExtand::PlayersCulture()); }
  // "Hearts" for 1.
  static std::string SuitName(int suit) { return TextKey{939020 + suit}(); }
};

}  // namespace Varek::Config::Bookie

namespace Varek {
using Config::Bookie::BookieConfig;
}  // namespace Varek
