/*
 * Answers the framework's questions about the application, network and battery by asking Device
 * each time, and opens review pages through it; nothing is kept between calls.
 */
#include "framework/native_interfaces/NativeUtilitiesPluginInterface.h"

#include "engine/device/Device.h"
#include "framework/Korvo.h"

namespace Korvo {

std::string NativeUtilitiesPluginInterface::GetVersionName() { return Device::GetApplication().version; }

std::string NativeUtilitiesPluginInterface::GetApplicationPackageName() { return Device::GetApplication().packageName; }

NetworkStatus NativeUtilitiesPluginInterface::GetNetworkStatus() {
  switch (Device::GetReachability()) {
    case Reachability::CarrierDataNetwork: return NetworkStatus::Carrier;
    case Reachability::LocalAreaNetwork: return NetworkStatus::Wifi;
    // Leaves the switch for the return below, which also catches a value that no case names.
    case Reachability::NotReachable: break;
  }
  return NetworkStatus::NotConnected;
}

int NativeUtilitiesPluginInterface::GetBatteryPercentage() { return Device::BatteryPercentage(); }

void NativeUtilitiesPluginInterface::OpenReviewPage(const std::string& reviewUrl) { Device::OpenUrl(reviewUrl); }

}  // namespace Korvo
