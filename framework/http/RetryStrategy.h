#pragma once
#include <functional>

#include "framework/Korvo.h"

namespace Korvo {

// Decides whether a failed call gets another attempt, and when.
class IRetryStrategy {
 public:
  virtual ~IRetryStrategy() = default;
  // False when no attempt is left; otherwise goAhead is called after a delay.
  virtual bool MakeChance(std::function<void()> goAhead) = 0;
  virtual void Reset() = 0;
  virtual int Attempts() const = 0;
};

// Grants one attempt less than the maximum, with growing delays between them.
class ExponentialDelayRetryStrategy : public IRetryStrategy {
 public:
  ExponentialDelayRetryStrategy(int maxAttempts, float maxDelayInSeconds)
      : maxAttempts(maxAttempts), maxDelayInSeconds(maxDelayInSeconds) {}
  bool MakeChance(std::function<void()> goAhead) override;
  void Reset() override { attempts = 0; }
  int Attempts() const override { return attempts; }

 private:
  int attempts = 0;
  int maxAttempts;
  float maxDelayInSeconds;
};

namespace DelayCalculator {
// About 0.5, 1.5, 3.5 … seconds, up to the maximum; a random tenth shorter, so that clients don't return all at once.
double ExponentialDelay(int failedAttempts, double maxDelayInSeconds);
}  // namespace DelayCalculator

}  // namespace Korvo
