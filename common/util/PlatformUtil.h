/*
 * Answers which platform the game runs on by comparing the name in Device::Platform, a constant
 * expression, and runs an action only where that answer is yes.
 */
#pragma once
#include <string_view>

#include "common/LuskoCommon.h"
#include "engine/device/Device.h"

namespace LuskoCommon {

struct PlatformUtil {
  static constexpr bool IsEditor() { return false; }
  static constexpr bool IsAndroid() { return Device::Platform == std::string_view("Android"); }
  static constexpr bool IsIPhonePlayer() { return Device::Platform == std::string_view("IPhonePlayer"); }
  static constexpr bool IsDebugEnable() { return false; }

  // Call the action at once, or never.
  static void InvokeIfEditor(auto&& action) {
    // The condition is constantly false, yet the action must still compile.
    if (IsEditor()) action();
  }
  static void InvokeIfAndroid(auto&& action) {
    if (IsAndroid()) action();
  }
  static void InvokeIfIPhonePlayer(auto&& action) {
    if (IsIPhonePlayer()) action();
  }
};

}  // namespace LuskoCommon
