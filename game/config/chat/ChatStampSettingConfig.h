/*
 * Holds the ways to sort chat stamps, and the limit, popup names and texts for the list of stamps
 * that a player arranges. The texts are kept as TextKey ids, without any wording here.
 */
#pragma once
#include "game/global/language/TextKey.h"

namespace Varek::Config::ChatStampSetting {

enum class ChatStampSortingType { AvailableTime, Character, Possession };
enum class ChatStampOrderType { Ascending, Descending };

struct ChatStampSettingConfig {
  static constexpr int StampListLimitedNum = 10;  // places in the player's own sequence

  static constexpr const char* ChatStampDetailPopupName = "ChatStampDetailPopup";
  static constexpr const char* ChatStampRefinePopupName = "ChatStampRefinePopup";
  static constexpr const char* ChatStampSortingPopupName = "ChatStampSortingPopup";

  // Saving has a text for each of three outcomes, so the caller must tell an expired stamp from
  // other failures.
  static constexpr TextKey SaveStampListSuccessText{22819};
  static constexpr TextKey SaveStampListExpiredText{22824};
  static constexpr TextKey SaveStampListFailureText{22838};
  static constexpr TextKey NotAvailableStampText{22839};
  static constexpr TextKey AvailabilityPeriodText{22840};  // start, end
};

}  // namespace Varek::Config::ChatStampSetting

namespace Varek {
using Config::ChatStampSetting::ChatStampSettingConfig;
}  // namespace Varek
