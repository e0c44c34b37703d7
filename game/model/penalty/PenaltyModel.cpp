#include "game/model/penalty/PenaltyModel.h"

#include "framework/http/util/ServerTime.h"
#include "game/net/penalty/PenaltyApi.h"

namespace Varek::Model::Penalty {

std::optional<PenaltyModel> PenaltyModelRepository::GetOwn() {
  const auto rows = Rdb::Instance().GetDataSync<PenaltyModel>();
  if (rows.empty()) return {};
  PenaltyModel own = rows[0];
  own.isPenaltyTime = own.IsInForce(ServerTime::JstNow());
  return own;
}

RoutineOf<std::optional<PenaltyModel>> PenaltyModelRepository::GetPenaltyUserDataFromCacheOrDownload(
    ApiErrors onError) {
  if (auto own = GetOwn()) co_return own;
  co_await Net::Http::Penalty::PenaltyApi::GetPenaltyUserData({}, std::move(onError));
  co_return GetOwn();
}

}  // namespace Varek::Model::Penalty
