#include "game/model/gacha/GachaMstModel.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"

namespace Varek::Model::Gacha {

DateTime GachaMstModel::StartTime() const { return ServerTime::GetConvertTimeFromJst((*this)->startTime); }
DateTime GachaMstModel::EndTime() const { return ServerTime::GetConvertTimeFromJst((*this)->endTime); }
bool GachaMstModel::IsValid() const { return DateUtil::AreBothDatesValid(StartTime(), EndTime()); }

}  // namespace Varek::Model::Gacha
