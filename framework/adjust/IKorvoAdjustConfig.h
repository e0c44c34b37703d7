#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <string>

#include "framework/Korvo.h"

namespace Korvo {

enum class AdjustEnvironment { Sandbox, Production };

// How the service that counts installs and milestones is started; bound in the container.
class IKorvoAdjustConfig {
 public:
  virtual ~IKorvoAdjustConfig() = default;
  virtual std::string GetAppToken() const = 0;
  virtual AdjustEnvironment GetAdjustEnvironment() const { return AdjustEnvironment::Sandbox; }
  virtual int GetAdjustLogLevel() const { return 3; }
  virtual bool GetStartManually() const { return true; }
  virtual bool GetEventBuffering() const { return false; }
  virtual bool GetSendInBackground() const { return false; }
  virtual bool GetLaunchDeferredDeeplink() const { return true; }
  // The secret's id and its four parts.
  virtual std::optional<std::array<int64_t, 5>> GetAppSecret() const { return std::nullopt; }
};

}  // namespace Korvo
