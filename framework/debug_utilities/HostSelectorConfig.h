#pragma once
#include <string>

#include "engine/core/Callback.h"
#include "engine/data/Record.h"
#include "engine/device/Preferences.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/brisc/BriscUserInfo.h"

namespace Korvo {

// Which game server the client calls; bound in the container. Testers may choose another one than the region's.
class IHostSelectorConfig {
 public:
  virtual ~IHostSelectorConfig() = default;
  virtual std::string Domain() const = 0;  // with its scheme
  virtual void SetDomain(const std::string& address) = 0;
  virtual std::string UUID() const = 0;  // of the player's account
  virtual void ResetHost() = 0;
  virtual void RenewUUID() = 0;
};

class HostSelectorConfigDefault : public IHostSelectorConfig {
 public:
  explicit HostSelectorConfigDefault(std::string defaultDomain) : defaultDomain(std::move(defaultDomain)) {}

  // The choice counts from the next start on, until the region is switched.
  std::string Domain() const override { return Preferences::GetText(DomainKey, defaultDomain); }
  void SetDomain(const std::string& address) override { Preferences::SetText(DomainKey, address); }
  std::string UUID() const override { return BriscUserInfo::uuid; }
  void ResetHost() override { Preferences::Delete(DomainKey); }
  void RenewUUID() override {}  // the partner gives out accounts

 private:
  static constexpr const char* DomainKey = "debug_domain";
  std::string defaultDomain;
};

struct HostSelectorConfigManager {
  static void SetConfig(std::shared_ptr<IHostSelectorConfig> config) {
    DefaultContainer::Bind<IHostSelectorConfig>(std::move(config));
    OnChange()();
  }
  static Ptr<IHostSelectorConfig> GetConfig() {
    return DefaultContainer::Find<IHostSelectorConfig>();
  }  // none: unbound
  // The client calls another server from now on.
  static Event<>& OnChange() {
    static Event<>& event = *new Event<>;
    return event;
  }
};

// Whether this is a machine on which the game is developed.
struct HostSelectorDevVmManager {
  static constexpr const char* devVmKey = "isDevVm";
  static bool IsDevVm() { return Preferences::GetInt(devVmKey) == 1; }
  static void SetDevVm(bool isDevVm) { Preferences::SetInt(devVmKey, isDevVm ? 1 : 0); }
};

// One environment with its servers.
struct HostGroupsRes {
  std::string env;
  std::vector<std::string> hosts;
  RECORD(HostGroupsRes, env, hosts)
};

}  // namespace Korvo
