#pragma once
#include <functional>
#include <string>

#include "common/util/DebugTrace.h"

namespace Varek::Util {

// The developers' dialog, which never opens in front of a player: questions count as declined, and faults in the game's
// data go to the debug log.
struct DebugDialog {
  static inline bool isIgnoreError = false;  // they don't even do that

  static void Show(const std::string& title, const std::string& message) {}
  static void Show(const std::string& title, const std::string& message, const std::string& ok,
                   const std::string& cancel, const std::function<void(bool)>& callback) {
    if (callback) callback(false);
  }
  static void Error(std::string_view format, const auto&... args) {
    if (!isIgnoreError) Engine::Log::Warning("{}", LuskoCommon::DebugTrace::Format(format, args...));
  }
};

}  // namespace Varek::Util
