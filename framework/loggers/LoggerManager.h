#pragma once
#include <string>

namespace Korvo {

// The log of this client stays on the device: what would send it to a collector takes its settings and does nothing.
class LoggerManager {
 public:
  struct Setting {
    std::string FluentdHost;
    int FluentdPort{};
    bool EnableEngineLogger{};
    bool EnableNativeLogger{};
    bool AddsEngineStackTrace{};
    bool AddsNativeStackTrace{};
    int EngineStackTraceDepth{};
    std::string DeviceId;
  };

  static void Apply(const Setting& setting) {}
  static void ManageConnection(const std::string& host, int port) {}
  static void Disconnect() {}
  static void EnableEngineLogger(bool enable) {}
  static void EnableNativeLogger(bool enable) {}
  static void AddsEngineStackTrace(bool adds) {}
  static void EngineStackTraceDepth(int depth) {}
  static void AddsNativeStackTrace(bool adds) {}
  static void SetDeviceId(const std::string& deviceId) {}
};

}  // namespace Korvo
