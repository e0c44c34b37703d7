#pragma once
#include <string>

#include "framework/Korvo.h"

namespace Korvo {

// By what the network of rewarded videos knows the game; bound in the container.
class IIronSourceConfig {
 public:
  virtual ~IIronSourceConfig() = default;
  virtual std::string GetAppKey() const = 0;
};

}  // namespace Korvo
