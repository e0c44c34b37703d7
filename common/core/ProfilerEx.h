#pragma once

namespace LuskoCommon {

// Marks for a profiler that this client is built without.
struct ProfilerEx {
  static void BeginSample() {}
  static void EndSample() {}
};

}  // namespace LuskoCommon
