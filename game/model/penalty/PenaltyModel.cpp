#include "game/model/penalty/PenaltyModel.h"

#include "game/net/penalty/PenaltyApi.h"

namespace Varek::Model::Penalty {

std::optional<PenaltyModel> PenaltyModelRepository::GetOwn() {
  const auto rows = Rdb::Instance().GetDataSync<PenaltyModel>();
  return rows.empty() ? std::nullopt : std::optional(rows[0]);
}

RoutineOf<std::optional<PenaltyModel>> PenaltyModelRepository::GetPenaltyUserDataFromCacheOrDownload(
    ApiErrors onError) {
  if (auto own = GetOwn()) co_return own;
  co_await Net::Http::Penalty::PenaltyApi::GetPenaltyUserData({}, std::move(onError));
  co_return GetOwn();
}

}  // namespace Varek::Model::Penalty
