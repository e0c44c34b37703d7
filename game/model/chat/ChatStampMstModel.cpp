/*
 * Converts a stamp's recorded times anew at each call, and judges validity by the converted start
 * and end, so that both bounds are on one clock.
 */
#include "game/model/chat/ChatStampMstModel.h"

#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::Chat {

DateTime ChatStampMstModel::StartTime() const { return ServerTime::GetConvertTimeFromJst((*this)->startTime); }
DateTime ChatStampMstModel::EndTime() const { return Mst::EndOnDevicesClock((*this)->endTime); }
DateTime ChatStampMstModel::CreatedTime() const { return ServerTime::GetConvertTimeFromJst((*this)->createdTime); }
bool ChatStampMstModel::IsValid() const { return DateUtil::AreBothDatesValid(StartTime(), EndTime()); }

}  // namespace Varek::Model::Chat
