#pragma once
#include <string>

#include "engine/device/Preferences.h"
#include "framework/Korvo.h"

namespace Korvo {

// Which game server the client calls; bound in the container. Testers may choose another one than the region's.
class IHostSelectorConfig {
 public:
  virtual ~IHostSelectorConfig() = default;
  virtual std::string Domain() const = 0;  // with its scheme
  virtual void SetDomain(const std::string& address) = 0;
  virtual void ResetHost() = 0;
};

class HostSelectorConfigDefault : public IHostSelectorConfig {
 public:
  explicit HostSelectorConfigDefault(std::string defaultDomain) : defaultDomain(std::move(defaultDomain)) {}

  // The choice counts from the next start on, until the region is switched.
  std::string Domain() const override { return Preferences::GetText(DomainKey, defaultDomain); }
  void SetDomain(const std::string& address) override { Preferences::SetText(DomainKey, address); }
  void ResetHost() override { Preferences::Delete(DomainKey); }

 private:
  static constexpr const char* DomainKey = "debug_domain";
  std::string defaultDomain;
};

}  // namespace Korvo
