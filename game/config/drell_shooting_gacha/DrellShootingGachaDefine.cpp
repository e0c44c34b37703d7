#include "game/config/drell_shooting_gacha/DrellShootingGachaDefine.h"

#include "game/config/ViewDefine.h"
#include "game/global/ToStringExtand.h"

namespace Varek::Config::DrellShootingGacha {

namespace {

using Define = DrellShootingGachaDefine;

constexpr TextKey endTimeStr{52725}, topGuildSharePointStr{52712}, topTicketNumText{52711},
    topProbabilitySelectButtonDescriptionText{52732},
    topProbabilitySelectButtonDescriptionSpecialProbabilityText{52733}, topExecConfirmPopupTitleText{52734},
    topPickupRemainingCountText{52724}, historyMaxItemInfoText{52747}, rewardPointTitleText{52714},
    resultExchangeText{52730};
constexpr std::string_view lightRed = ViewDefine::DrellShootingGachaLabelLightRedColor, red = "B42F00";

std::string Number(int value) { return ToStringExtand::ToStringWithComma(value); }
std::string Points(int value, int most) {
  return value >= most ? ViewDefine::ColorText(Number(value), lightRed) : Number(value);
}

}  // namespace

std::string Define::GetEventDateString(DateTime endTime) { return endTimeStr(endTime.ToString(endTimeFormat)); }
std::string Define::GetGuildSharePointString(int point, int maxPoint) {
  return topGuildSharePointStr(Points(point, maxPoint), Number(maxPoint));
}
std::string Define::GetTicketNumString(int num) { return topTicketNumText(Number(num)); }
std::string Define::GetTopProbabilitySelectButtonDescriptionText(int num, int count) {
  return topProbabilitySelectButtonDescriptionText(Number(num), count);
}
std::string Define::GetTopProbabilitySelectButtonDescriptionSpecialProbabilityText(int minimumNum) {
  return topProbabilitySelectButtonDescriptionSpecialProbabilityText(Number(minimumNum));
}
std::string Define::GetTopExecConfirmPopupTitleText(int num, int repeatCount) {
  return topExecConfirmPopupTitleText(Number(num), repeatCount);
}
std::string Define::GetTopPickupRemainingCountText(int remainingCount) {
  return topPickupRemainingCountText(ViewDefine::ColorText(Number(remainingCount), lightRed));
}
std::string Define::GetTopPickupNumText(int num) { return "X" + Number(num); }
std::string Define::HistoryMaxItemInfoText() { return historyMaxItemInfoText(HistoryMaxItem * HistoryMaxPage); }
std::string Define::GetHistoryDateString(DateTime time) { return time.ToString(endTimeFormat); }
std::string Define::GetRewardRemainingCountText(int remainingCount) {
  return topPickupRemainingCountText(ViewDefine::ColorText(Number(remainingCount), red));
}
std::string Define::GetRewardPointText(int point, int maxPoint) {
  return rewardPointTitleText(Points(point, maxPoint), Number(maxPoint));
}
std::string Define::GetResultExchangeText(const std::string& typeName) { return resultExchangeText(typeName); }
std::string Define::GetResultItemText(const std::string& type, const std::string& name, int num) {
  const std::string line = ViewDefine::ColorText("[" + type + "]", red) + " " + name;
  return num >= 2 ? line + " x" + Number(num) : line;
}

}  // namespace Varek::Config::DrellShootingGacha
