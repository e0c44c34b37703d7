/*
 * Words the times of a bought batch for the player, with dates in a localized pattern.
 */
#include "game/model/item/TimeLimitedItemDataModel.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/language/TextKey.h"

namespace Varek::Model::Item {

DateTime TimeLimitedItemDataModel::CreatedTime() const { return ServerTime::GetConvertTimeFromJst(createdTime); }
DateTime TimeLimitedItemDataModel::UpdatedTime() const { return ServerTime::GetConvertTimeFromJst(updatedTime); }

std::string TimeLimitedItemDataModel::ValidTimeStr() const {
  static constexpr TextKey validFor{20932};
  return validFor(DateUtil::CreateDaysLeftText(ServerTime::GetConvertTimeFromJst(validTime), false, "#B42F00"));
}

// Passes the stored column, not CreatedTime(), whose conversion could change the day: 0:30 in
// Japan is still the day before in Europe.
std::string TimeLimitedItemDataModel::purchaseDateStr() const { return ConvertDate(createdTime, "yyyy年MM月dd日"); }

std::string TimeLimitedItemDataModel::ConvertDate(DateTime time, std::string_view format) {
  // The pattern is localized before the date goes in, while its wording is the same for all dates.
  return time.ToString(LocalizationManager::LocalizeScript(format));
}

}  // namespace Varek::Model::Item
