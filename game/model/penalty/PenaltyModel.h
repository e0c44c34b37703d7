#pragma once
#include <optional>

#include "engine/core/Routine.h"
#include "game/data/penalty/PenaltyUserDataRecord.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Model::Penalty {

using PenaltyModel = Data::Penalty::PenaltyUserDataRecord;

struct PenaltyModelRepository {
  // None before the login has asked for it. A penalty that has ended since doesn't count.
  static std::optional<PenaltyModel> GetOwn();
  // Fetched when the row is missing. None when that fails; onError then has the reason.
  static RoutineOf<std::optional<PenaltyModel>> GetPenaltyUserDataFromCacheOrDownload(ApiErrors onError = {});
};

}  // namespace Varek::Model::Penalty
