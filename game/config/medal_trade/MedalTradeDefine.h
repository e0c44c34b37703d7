#pragma once
#include "game/global/language/TextKey.h"

namespace Varek::Config {

// The words and popups of the medal exchange.
struct MedalTradeDefine {
  static constexpr TextKey EmptyMedalListStr{21586}, MedalTopTitleText{20483}, MedalMainTitleText{51405};
  // A series by itself, and one that opens a list of others.
  static constexpr TextKey NoGroupMedalButtonText{19488}, GroupMedalButtonText{51403};
  static constexpr TextKey NoGroupMedalNumberTypeText{19910}, GroupMedalNumberTypeText{51404};

  static constexpr const char* MedalTradeExchangeConfirmPopupName = "MedalTradeExchangeConfirmPopup";
  static constexpr const char* MedalTradeDetailPopupName = "MedalTradeDetailPopup";
  static constexpr const char* MedalTradeSortPopupName = "MedalSortingPopupParts";
  static constexpr const char* MedalTradeOverPopupName = "MedalTradeOverPopup";
  static constexpr const char* MedalDetailPopupName = "MedalDetailPopup";
};

}  // namespace Varek::Config

namespace Varek {
using Config::MedalTradeDefine;
}  // namespace Varek
