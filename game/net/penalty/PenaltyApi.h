/*
 * Asks for the player's penalty row through a StoringCall that names the matching local table.
 */
#pragma once
#include "game/data/penalty/PenaltyUserDataRecord.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Penalty {

struct PenaltyUserDataRes {
  // Empty when the answer has no such row, so test it before reading.
  std::optional<Data::Penalty::PenaltyUserDataRecord> penaltyUserData;
  RECORD(PenaltyUserDataRes, penaltyUserData)
};

struct PenaltyApi {
  static constexpr StoringCall<PenaltyUserDataRes> GetPenaltyUserData{"/api/penalty/get_penalty_user_data",
                                                                      tablesOf<Data::Penalty::PenaltyUserDataRecord>};
};

}  // namespace Varek::Net::Http::Penalty
