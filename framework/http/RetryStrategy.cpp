/*
 * Counts failures and lets a coroutine call goAhead after a delay that grows with the count.
 */
#include "framework/http/RetryStrategy.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Random.h"
#include "framework/common/KorvoCoroutine.h"

namespace Korvo {

bool ExponentialDelayRetryStrategy::MakeChance(std::function<void()> goAhead) {
  // With a maximum of 3, the first two failures get another attempt and the third returns false.
  if (++attempts >= maxAttempts) return false;
  KorvoCoroutine::Process(Seconds(DelayCalculator::ExponentialDelay(attempts, maxDelayInSeconds)), std::move(goAhead));
  return true;
}

double DelayCalculator::ExponentialDelay(int failedAttempts, double maxDelayInSeconds) {
  const double delay = std::min((std::exp2(failedAttempts) - 1) * 0.5, maxDelayInSeconds);
  return delay - delay * 0.1 * Engine::Random::Value();
}

}  // namespace Korvo
