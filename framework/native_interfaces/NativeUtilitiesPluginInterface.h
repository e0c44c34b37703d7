/*
 * Declares the device queries of the framework as static functions without state. Some ask the
 * device in the .cpp file, while the inline ones give a fixed answer or do nothing.
 */
#pragma once
#include <cstdint>
#include <string>

namespace Korvo {

enum class NetworkStatus { NotConnected = 0, Carrier = 1, Wifi = 2 };

// What the framework asks of the device. Where an answer is fixed, nothing in this client depends on it.
class NativeUtilitiesPluginInterface {
 public:
  static std::string GetVersionName();
  static int GetVersionCode() { return 0; }
  static std::string GetApplicationPackageName();
  static std::string GetBuildTime() { return ""; }

  static NetworkStatus GetNetworkStatus();
  // Independent of GetNetworkStatus(): offline, this is true while the other says NotConnected.
  static bool IsNetworkConnected() { return true; }

  static int GetUsedMemorySize() { return 0; }
  static int GetSystemMemorySize() { return 0; }
  static int GetFreeStorageSize() { return 0; }
  static int GetBatteryPercentage();
  static int64_t GetElapsedRealTimeSeconds() { return 0; }

  static void SetSleepModeDisabled(bool flag) {}
  static bool IsAppInstalled(const std::string& name) { return false; }
  static bool IsSubAccount() { return false; }
  // Shows nothing and never calls methodName, so no caller may wait for it.
  static void ShowAlert(const std::string& title, const std::string& message, const std::string& button,
                        const std::string& objectName, const std::string& methodName) {}
  static void OpenReviewPage(const std::string& reviewUrl);
};

}  // namespace Korvo
