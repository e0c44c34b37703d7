/*
 * Gathers the fixed values of the shooting gacha as static members, so no instance is needed.
 * Texts without values are keys that the caller calls directly, while those with numbers, times or
 * names go through the static functions, which format the values and call keys of their own. The
 * limits of the history serve its paging and also the text that tells its size, so both change
 * together.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "game/global/language/TextKey.h"

namespace Varek::Config::DrellShootingGacha {

// The names, limits and texts of the back alley's shooting gacha. Each text is in the player's present language:
// DrellShootingGachaDefine::TopTitle().
struct DrellShootingGachaDefine {
  // Of boxes, prizes and ways to draw.
  enum class BoxColor { None, Gold, Red, Silver };

  // Only the number of a text is fixed at compile time. The text itself is made by the call, so a
  // stored result keeps the language it was made in.
  static constexpr TextKey TopTitle{52708}, TopGuildNotJoinStr{52741}, TopTicketLabelText{52710},
      TopProbabilitySelectHeaderText{52719}, TopProbabilitySelectDescriptionCommonText{52718},
      TopSpecialProbabilitySelectDescriptionText{52746}, TopSpecialExecConfirmPopupTitleText{52735},
      TopExecConfirmPopupNoGuildText{52750}, TopExecConfirmPopupSpecialEndText{52748},
      TopExecConfirmPopupErrorText{52740}, TopSpecialWarningText{52745};
  // The line with the points themselves comes from GetRewardPointText.
  static constexpr TextKey HistoryTitleText{52721}, HistoryNoItemText{52743}, RewardTitleText{52722},
      RewardPointCellLabelText{52715};
  static constexpr TextKey ResultTitle{52727}, ResultNoItemText{52742}, ResultSpecialNoItemText{52744},
      ResultReceiveWarningTitleText{52738}, ResultReceiveTitleText{52736}, ResultReceiveConfirmTitleText{52739},
      ResultExchangeTitleText{52737}, ResultExchangeWarningText{52749};

  // Case matters: MM is the month and mm the minutes, and HH runs from 00 to 23. The end of the
  // event and the history share this pattern, so a change shows in both.
  static constexpr const char* endTimeFormat = "yyyy/MM/dd HH:mm";
  // Says that a box colour is unknown; the braces take that colour.
  static constexpr const char* RewardTitleViewWarningText = "警告：不明なbox color：{}";  // for the log

  // The compiler can't check these strings, so a popup must be renamed here as well.
  static constexpr const char* ProbabilitySelectPopupViewName = "DrellShootingGachaProbabilitySelectPopup";
  static constexpr const char* TopExecConfirmPopupViewName = "DrellShootingGachaTopExecConfirmPopup";
  static constexpr const char* ResultReceivePopupName = "DrellShootingGachaResultReceivePopup";
  static constexpr const char* ResultReceiveConfirmPopupName = "DrellShootingGachaResultReceiveConfirmPopup";
  static constexpr const char* ResultExchangePopupName = "DrellShootingGachaResultExchangePopup";

  // Pages of the lists; only the history ends after some.
  static constexpr int HistoryMaxItem = 20, HistoryMaxPage = 5, RewardPointMaxItem = 20, ResultMaxItem = 20;

  // Times are the device's. Points are light red when they have reached the most.
  static std::string GetEventDateString(DateTime endTime);
  // A point above maxPoint is shown as it is, in colour.
  static std::string GetGuildSharePointString(int point, int maxPoint);
  static std::string GetTicketNumString(int num);
  static std::string GetTopProbabilitySelectButtonDescriptionText(int num, int count);
  static std::string GetTopProbabilitySelectButtonDescriptionSpecialProbabilityText(int minimumNum);
  static std::string GetTopExecConfirmPopupTitleText(int num, int repeatCount);
  static std::string GetTopPickupRemainingCountText(int remainingCount);
  static std::string GetTopPickupNumText(int num);
  // Takes no argument because the size comes from HistoryMaxItem and HistoryMaxPage.
  static std::string HistoryMaxItemInfoText();
  static std::string GetHistoryDateString(DateTime time);
  static std::string GetRewardRemainingCountText(int remainingCount);
  static std::string GetRewardPointText(int point, int maxPoint);
  static std::string GetResultExchangeText(const std::string& typeName);
  // The count is left out below 2, so a single item shows only its type and name.
  static std::string GetResultItemText(const std::string& type, const std::string& name, int num);
};

}  // namespace Varek::Config::DrellShootingGacha

namespace Varek {
using Config::DrellShootingGacha::DrellShootingGachaDefine;
}  // namespace Varek
