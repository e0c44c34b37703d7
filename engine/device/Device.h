#pragma once
#include <functional>
#include <string>

#include "engine/device/SystemLanguage.h"

namespace Engine {

enum class Reachability { NotReachable, CarrierDataNetwork, LocalAreaNetwork };

// What the client knows of the device it runs on, and what it asks of it. Questions may be asked from any thread; what
// is asked of the device (opening, vibrating, sleeping, the clipboard) belongs to the main thread.
class Device {
 public:
  // The platform's name wherever one goes into a path or a request.
  static constexpr const char* Platform = "Android";
  static constexpr int ApiLevel = 33;  // of that platform

  // What the program says it is.
  struct Application {
    std::string version = "1.0.0";
    std::string packageName = "client";
  };
  static const Application& GetApplication();

  static const std::string& Model();
  static const std::string& OperatingSystem();
  // 32 hexadecimal digits that stay the same for this device and application, whatever is wiped.
  static std::string Identifier();
  static int ProcessorCount();
  static const std::string& ProcessorType();
  static int SystemMemoryMb();
  // In bytes, of the storage that holds the data folders. Throws std::filesystem::filesystem_error.
  static int64_t FreeStorage();
  static int BatteryPercentage() { return 100; }
  static SystemLanguage Language();

  // The machine itself counts as a local network, so that a server beside the client is reached without a cable.
  static Reachability GetReachability();
  // For tests: as if every network were gone.
  static void SetOffline(bool offline);

  // Hands an http or https address to the player's browser; anything else is refused with a line in the log.
  static bool OpenUrl(const std::string& url);
  // For tests: what gets the address in the browser's place.
  static void SetUrlOpener(std::function<void(const std::string& url)> opener);

  // Once and shortly. False without anything that could vibrate.
  static bool CanVibrate();
  static void Vibrate();

  static bool IsNeverSleep();
  static void SetNeverSleep(bool neverSleep);

  static std::string Clipboard();
  static void SetClipboard(const std::string& text);

  // While an input field is being edited: lets the input method write, its candidates beside this part of the window
  // (in pixels from the upper left).
  static void StartTextInput(int x, int y, int width, int height);
  static void StopTextInput();
};

}  // namespace Engine
