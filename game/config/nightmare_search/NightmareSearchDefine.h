/*
 * Declares the popup names, number formats and text functions of the nightmare search, all static
 * so that no object is needed. Wording that is localized comes from functions, looked up at each
 * call, while the plain number patterns are constants to be filled by Format.
 */
#pragma once
#include <string>

#include "game/Varek.h"

namespace Varek::Config {

// The popups and texts of the nightmare search's screens.
struct NightmareSearchDefine {
  static constexpr const char* SearchResultPopupName = "NightmareSearchResultPopupParts";
  static constexpr const char* TeamFormationConfirmPopupName = "NightmareSearchTeamFormationConfirmPopupView";
  static constexpr const char* ErrorConfirmPopupView = "NightmareSearchErrorConfirmPopupView";
  static constexpr const char* SearchSpaceBuyPopupName = "NightmareSearchSpaceBuyPopup";

  // Minutes and seconds are padded to two digits, hours are not: 1, 2 and 5 give 1:02:05.
  static constexpr const char* remainingTimeFormat = "{0:D1}:{1:D2}:{2:D2}";
  static constexpr const char* nightmareSearchResultLevelPercentFormat = "{0}%";
  // The text ends with the slash: 50 gives 50/, and whatever is to follow has to be added by the
  // caller.
  static constexpr const char* nightmareSearchResultLevelFormat = "{0}/";

  static std::string GetNumericString(int num);
  static std::string GetRedString(const std::string& str);
  static std::string NightmareSearchQuestNewText();  // of an empty slot

  static std::string remainingTimeText();
  static std::string timeUpText();
  static std::string setRemainingTimeText(int seconds);  // whole days are left out
  static std::string getRemainingTimeText(bool clear, int seconds);

  static std::string GetNightmareSearchResultLevelPercentText(int percent);
  static std::string GetNightmareSearchResultBeforeLevel(int beforeLevel);
  static std::string GetNightmareSearchResultAfterLevel(int afterLevel);
  static std::string nightmareSearchTeamFormationConfirmLevelFormat();
  static std::string GetNightmareSearchTeamFormationConfirmLevel(int currentLevel, int maxLevel);
};

}  // namespace Varek::Config
