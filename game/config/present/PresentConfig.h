#pragma once
#include "game/Varek.h"
#include "game/global/language/TextKey.h"

namespace Varek::Config::Present {

struct PresentConfig {
  static constexpr int scrollItemMaxNumberPerPage = 20;
  static constexpr const char* presentAllReceivePopupPartsStr = "PresentAllReceivePopupParts";

  // A text whose name ends in Free leaves out the question whether to expand the slots.
  static constexpr TextKey presentReceiveTitleStr{19659}, presentStrageTitleStr{22768},
      presentStrageTitleStrFree{52195};

  // What stayed in the box: of several presents, and of a single one.
  static constexpr TextKey limitfailureMessageStr{20951}, limitfailureMessageStrFree{52197},
      itemLimitfailureMessageStr{51460}, periodfailureMessageStr{20952};
  static constexpr TextKey oneLimitfailureMessageStr{20953}, oneLimitfailureMessageStrFree{52196},
      oneItemLimitfailureMessageStr{51461}, onePeriodfailureMessageStr{20954};
  static constexpr TextKey moneyReceivedFailureMessageStr{22769}, jobBookFailureMessageStr{52096},
      nothingReceivedMessageStr{916300};

  // What the player had already, and got crystals for.
  static constexpr TextKey ExchangeCharacterExchangeLimitBreakMessageStr{20955},
      ExchangeCharacterExchangeMessageStr{20956}, ExchangeLimitBreakMessageStr{20957},
      ExchangeJobAwakeningMessageStr{52850}, ExchangeCharacterExchangeJobAwakeningMessageStr{52851},
      ExchangeLimitBreakExchangeJobAwakeningMessageStr{52852},
      ExchangeCharacterExchangeLimitBreakExchangeJobAwakeningMessageStr{52853},
      ExchangeBattleCharacterMultipleMessageStr{52095};
};

}  // namespace Varek::Config::Present

namespace Varek {
using Config::Present::PresentConfig;
}  // namespace Varek
