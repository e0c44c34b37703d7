#pragma once
#include "framework/Korvo.h"

namespace Korvo {

class IConnectionConfig {
 public:
  virtual ~IConnectionConfig() = default;
  virtual float GetRequestTimeout() = 0;  // seconds without a byte in either direction
  virtual int GetConnectMaxRetry() = 0;
  virtual int GetMaxConcurrentConnection() = 0;
  virtual int GetMaxConcurrentLocalConnection() = 0;  // 0: no limit
  virtual int GetDownloaderBufferSize() = 0;
};

class ConnectionDefaultConfig : public IConnectionConfig {
 public:
  float GetRequestTimeout() override { return 30; }
  int GetConnectMaxRetry() override { return 1; }
  int GetMaxConcurrentConnection() override { return 5; }
  int GetMaxConcurrentLocalConnection() override { return 0; }
  int GetDownloaderBufferSize() override { return 65536; }
};

// A server may configure anything as a time-out: what is no sensible number of seconds means 30.
inline float SoundTimeout(float seconds) { return seconds > 0 && seconds < 1e6f ? seconds : 30; }

}  // namespace Korvo
