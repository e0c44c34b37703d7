/*
 * Receives presents as a coroutine: it posts the ids, waits for the answer, then waits for the
 * coin request before handing the answer back.
 */
#include "game/net/present_box/PresentBoxApi.h"

#include "game/net/coin/CoinApi.h"
#include "game/net/common/RewardTables.h"
#include "game/net/common/StoringCall.h"
#include "game/util/Awaited.h"

namespace Varek::Net::Http::PresentBox {

RoutineOf<std::optional<ReceivePresentRes>> PresentBoxApi::ReceivePresent(bool sendCardStorageFlag,
                                                                          std::vector<int> presentDataId,
                                                                          ApiErrors onError) {
  static constexpr StoringCall<ReceivePresentRes, ReceivePresentReq> gain{GainPresentUrl, Common::rewardTables};
  const auto answer = co_await gain({sendCardStorageFlag, std::move(presentDataId)}, {}, onError);
  if (!answer) co_return std::nullopt;
  // The outcome is dropped on purpose: the presents are received by now, and a failed balance
  // request must not turn that into nullopt.
  co_await Util::Succeeds(CoinApi::GetCoinFromGameLib);
  co_return *answer;
}

}  // namespace Varek::Net::Http::PresentBox
