#pragma once
#include <string>

#include "common/LuskoCommon.h"

namespace LuskoCommon {

// A sound: the sheet that holds it and its name in there.
struct SoundPlayData {
  std::string cueSheetName;
  std::string cueName;

  bool operator==(const SoundPlayData&) const = default;
};

}  // namespace LuskoCommon
