/*
 * Decides whether an ad can be watched from the player's row for its type; a missing row becomes
 * an empty model with neither limit nor waiting time.
 */
#include "game/model/ad/UserAdDataModel.h"

#include "common/data/Rdb.h"
#include "framework/http/util/ServerTime.h"

namespace Varek::Model::Ad {

using Data::Ad::UserAdDataRecord;

std::optional<DateTime> UserAdDataModel::NextEnableTime() const {
  return row ? std::optional(ServerTime::GetConvertTimeFromJst(row->nextEnableTime)) : std::nullopt;
}

bool UserAdDataModel::CanWatch() const {
  const auto next = NextEnableTime();
  // The exact moment of nextEnableTime already counts as open.
  return !IsReachedLimit() && (!next || *next <= ServerTime::Now());
}

UserAdDataModel UserAdDataModelRepository::GetByAdType(AdTypes adType) {
  const auto rows =
      Rdb::Instance().GetDataSync<UserAdDataRecord>(Where(&UserAdDataRecord::adType) == static_cast<int>(adType));
  return rows.empty() ? UserAdDataModel() : UserAdDataModel(rows[0]);
}

}  // namespace Varek::Model::Ad
