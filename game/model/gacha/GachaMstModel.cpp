/*
 * Converts a draw's start and end from Japan's time to the device's, anew on each call, and checks
 * whether it is open.
 */
#include "game/model/gacha/GachaMstModel.h"

#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::Gacha {

DateTime GachaMstModel::StartTime() const { return ServerTime::GetConvertTimeFromJst((*this)->startTime); }
DateTime GachaMstModel::EndTime() const { return Mst::EndOnDevicesClock((*this)->endTime); }
bool GachaMstModel::IsValid() const { return DateUtil::AreBothDatesValid(StartTime(), EndTime()); }

}  // namespace Varek::Model::Gacha
