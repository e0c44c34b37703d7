#pragma once
#include <string>

#include "framework/Korvo.h"

namespace Korvo {
class IBriscAPI;
}

namespace Korvo::GameLib {

struct APISigning {
  // Puts the partner library's signature of a call's body, exactly as it is sent, into the call's headers.
  static void Sign(IBriscAPI& api, const std::string& data);
};

}  // namespace Korvo::GameLib
