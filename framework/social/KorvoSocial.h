#pragma once
#include <functional>

#include "engine/core/Log.h"
#include "framework/social/IKorvoSocialConfig.h"

namespace Korvo {

// The platform's game service: who plays, and what they have achieved.
class KorvoSocial {
 public:
  static void Authenticate(const std::function<void(bool)>& callback) {
    PENDING("signs in to the platform's game service");
    callback(false);
  }
  static bool IsAuthenticated() { return false; }
  static void ShowAchievements() { PENDING("shows the achievements of the platform's game service"); }
};

}  // namespace Korvo
