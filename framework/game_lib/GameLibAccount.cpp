/*
 * Asks the partner library for the player's xuid, once or with a configured number of retries, and
 * hands it on as plain text.
 */
#include "framework/game_lib/GameLibAccount.h"

#include "framework/common/DefaultContainer.h"
#include "framework/game_lib/IGameLibLoginConfig.h"

namespace Korvo::GameLib {

using HolvetGameLib::OnFailure;
using HolvetGameLib::Payment;

// Holds its own copy of the callback, since the answer may come after the caller has returned.
static auto AsText(const GameLibAccount::OnXuid& onSuccess) {
  return [=](const HolvetGameLib::Xuid& answer) {
    if (onSuccess) onSuccess(answer.getXuid());
  };
}

void GameLibAccount::GetXuid(const OnXuid& onSuccess, const OnFailure& onFailure) {
  Payment::queryXuid(AsText(onSuccess), onFailure);
}

void GameLibAccount::GetXuidWithRetry(const OnXuid& onSuccess, const OnFailure& onFailure) {
  const int retryCount = DefaultContainer::Resolve<IGameLibLoginConfig>()->XuidRetryCount();
  Payment::queryXUserIdWithRetry(AsText(onSuccess), onFailure, retryCount);
}

}  // namespace Korvo::GameLib
