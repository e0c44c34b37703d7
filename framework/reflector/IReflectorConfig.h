#pragma once
#include <string>

#include "framework/Korvo.h"

namespace Korvo {

// How the game uses the relay; bound in the container.
class IReflectorConfig {
 public:
  virtual ~IReflectorConfig() = default;
  virtual std::string GetSslCertListUrl() const = 0;
  // What the relay calls on the game's server when a client enters or leaves one of its rooms.
  virtual std::string GetJoinRoomRedirectUrl(const std::string& roomId) const = 0;
  virtual std::string GetLeaveRoomRedirectUrl(const std::string& roomId) const = 0;
  virtual int GetReflecorTimeout() const { return 10; }  // seconds
  virtual std::string GetDefaultNamespace() const { return "/march"; }
};

}  // namespace Korvo
