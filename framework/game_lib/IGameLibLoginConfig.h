#pragma once
#include <map>
#include <string>

#include "framework/Korvo.h"

namespace Korvo {

// How this game logs in to the partner's payment and moderation services; bound in the container.
class IGameLibLoginConfig {
 public:
  using ConfigKeys = std::map<std::string, std::string>;

  virtual ~IGameLibLoginConfig() = default;
  virtual std::string PaymentAppId() const = 0;
  virtual std::string PaymentAppSecret() const = 0;
  virtual ConfigKeys PaymentConfigKeys() const = 0;
  virtual int XuidRetryCount() const { return 3; }
  virtual std::string ModerationAppId() const = 0;
  virtual std::string ModerationAppSecret() const = 0;
  virtual ConfigKeys ModerationConfigKeys() const = 0;

  // Of the player: "en_US", and by ISO 3166-1.
  virtual std::string Locale() const = 0;
  virtual int NumericCountryCode() const = 0;
};

}  // namespace Korvo
