#pragma once
#include "partner/social_kit/SocialKit.h"

namespace HolvetGameLib::SocialKit {

// This device has no apps of the networks. In their place it signs in at the partner's server, with the accounts that
// the deployment names.
class SocialKitEmulator : public ISocialKit {
 public:
  void Init() override;
  void Login(Platform platform) override;
  void Logout(Platform) override { ++attempt; }

 private:
  Json keys;                        // by which the networks know the game
  std::vector<Platform> platforms;  // those that are switched on and have their keys
  int attempt = 0;                  // only the last one is answered
};

}  // namespace HolvetGameLib::SocialKit
