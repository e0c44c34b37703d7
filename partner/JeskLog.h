#pragma once
#include "engine/core/Log.h"
#include "partner/HolvetGameLib.h"

namespace HolvetGameLib {

// The partner library tells its errors, and nothing else.
struct JeskLog {
  static inline bool isDebug = false;
  static bool isDebugBuild() { return isDebug; }
  static void e(const std::string& msg) { Log::Error("{}", msg); }
  static void d(const std::string&) {}
};

}  // namespace HolvetGameLib
