#pragma once
#include "common/LuskoCommon.h"
#include "engine/assets/AssetBundle.h"
#include "engine/core/Routine.h"

namespace LuskoCommon {

// The way of one bundle from the cache or the content host into memory. Reading, checking and storing happen beside
// the main thread.
struct AssetBundleDownload {
  struct Result {
    Ptr<AssetBundle> bundle;
    std::string error;    // why there is none
    bool isLost = false;  // on the way, so that another attempt may bring it
  };

  static RoutineOf<Result> Fresh(std::string name, std::string url);
  // Only what has this MD5 is taken and cached.
  static RoutineOf<Result> Cached(std::string name, std::string url, std::string hash);

  // Nothing has come for five seconds, of all that is awaited: on a slow line one file may wait long for the others.
  static bool IsHostSilent();
};

}  // namespace LuskoCommon
