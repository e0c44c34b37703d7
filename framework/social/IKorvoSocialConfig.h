#pragma once
#include "framework/Korvo.h"

namespace Korvo {

// What the game uses of the platform's game service; bound in the container.
class IKorvoSocialConfig {
 public:
  virtual ~IKorvoSocialConfig() = default;
  virtual bool CanUseSocialAchivement() const { return true; }
  virtual bool CanLoadFriends() const { return false; }
  virtual bool CanLoadAchievements() const { return false; }
  virtual bool CanLoadAchievementDescriptions() const { return false; }
};

}  // namespace Korvo
