/*
 * Builds those texts of the shooting gacha that carry a number, a time or a name. Most functions
 * first turn their raw values into strings and then call a TextKey with them, so the sentence
 * comes from the key and only the values from here. The rest put the string together themselves.
 * Nothing is kept between calls, so the order of calls doesn't matter.
 */
#include "game/config/drell_shooting_gacha/DrellShootingGachaDefine.h"

#include "game/config/ViewDefine.h"
#include "game/global/ToStringExtand.h"

namespace Varek::Config::DrellShootingGacha {

namespace {

// These keys take arguments, in the order in which the functions below pass them.
constexpr TextKey endTimeStr{52725}, topGuildSharePointStr{52712}, topTicketNumText{52711},
    topProbabilitySelectButtonDescriptionText{52732},
    topProbabilitySelectButtonDescriptionSpecialProbabilityText{52733}, topExecConfirmPopupTitleText{52734},
    topPickupRemainingCountText{52724}, historyMaxItemInfoText{52747}, rewardPointTitleText{52714},
    resultExchangeText{52730};
// Six hex digits without a leading #.
constexpr std::string_view lightRed = ViewDefine::DrellShootingGachaLabelLightRedColor, red = "B42F00";

std::string Number(int value) { return ToStringExtand::ToStringWithComma(value); }
// Reaching the limit is enough: of 1000, 999 stays plain while 1000 and 1200 are coloured. The
// value isn't cut down to the limit.
std::string Points(int value, int most) {
  return value >= most ? ViewDefine::ColorText(Number(value), lightRed) : Number(value);
}

}  // namespace

std::string DrellShootingGachaDefine::GetEventDateString(DateTime endTime) {
  return endTimeStr(endTime.ToString(endTimeFormat));
}
std::string DrellShootingGachaDefine::GetGuildSharePointString(int point, int maxPoint) {
  return topGuildSharePointStr(Points(point, maxPoint), Number(maxPoint));
}
std::string DrellShootingGachaDefine::GetTicketNumString(int num) { return topTicketNumText(Number(num)); }
// Only num gets commas; count goes to the key as a plain int.
std::string DrellShootingGachaDefine::GetTopProbabilitySelectButtonDescriptionText(int num, int count) {
  return topProbabilitySelectButtonDescriptionText(Number(num), count);
}
std::string DrellShootingGachaDefine::GetTopProbabilitySelectButtonDescriptionSpecialProbabilityText(int minimumNum) {
  return topProbabilitySelectButtonDescriptionSpecialProbabilityText(Number(minimumNum));
}
std::string DrellShootingGachaDefine::GetTopExecConfirmPopupTitleText(int num, int repeatCount) {
  return topExecConfirmPopupTitleText(Number(num), repeatCount);
}
// Coloured whatever the count is, 0 too, unlike the points.
std::string DrellShootingGachaDefine::GetTopPickupRemainingCountText(int remainingCount) {
  return topPickupRemainingCountText(ViewDefine::ColorText(Number(remainingCount), lightRed));
}
std::string DrellShootingGachaDefine::GetTopPickupNumText(int num) { return "X" + Number(num); }
// 20 items on each of 5 pages give 100, so the text follows the limits.
std::string DrellShootingGachaDefine::HistoryMaxItemInfoText() {
  return historyMaxItemInfoText(HistoryMaxItem * HistoryMaxPage);
}
std::string DrellShootingGachaDefine::GetHistoryDateString(DateTime time) { return time.ToString(endTimeFormat); }
// The same key as on the top page, in the darker red; a change to that sentence shows in both
// places.
std::string DrellShootingGachaDefine::GetRewardRemainingCountText(int remainingCount) {
  return topPickupRemainingCountText(ViewDefine::ColorText(Number(remainingCount), red));
}
std::string DrellShootingGachaDefine::GetRewardPointText(int point, int maxPoint) {
  return rewardPointTitleText(Points(point, maxPoint), Number(maxPoint));
}
std::string DrellShootingGachaDefine::GetResultExchangeText(const std::string& typeName) {
  return resultExchangeText(typeName);
}
// Only the bracketed type is coloured. With type A and name B, a num of 1 gives "[A] B" and 3
// gives "[A] B x3".
std::string DrellShootingGachaDefine::GetResultItemText(const std::string& type, const std::string& name, int num) {
  const std::string line = ViewDefine::ColorText("[" + type + "]", red) + " " + name;
  return num >= 2 ? line + " x" + Number(num) : line;
}

}  // namespace Varek::Config::DrellShootingGacha
