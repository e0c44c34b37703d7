#pragma once
#include "framework/http/brisc/BriscUserInfo.h"

namespace Korvo {

// Whom a crash report names as its user.
struct FennwickIdentifierManager {
  static std::string UUID() { return BriscUserInfo::uuid; }
};

}  // namespace Korvo
