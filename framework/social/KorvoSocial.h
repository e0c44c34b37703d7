#pragma once
#include <cstdint>
#include <functional>
#include <string>

#include "framework/social/IKorvoSocialConfig.h"

namespace Korvo {

// The platform's game service: who plays, and what they have achieved. This device has none, so nobody is ever signed
// in: there is nothing to show, and whatever is asked or reported is answered with false.
class KorvoSocial {
 public:
  using OnResult = std::function<void(bool)>;

  static bool IsAvailable() { return false; }
  static void Authenticate(const OnResult& callback) { Refuse(callback); }
  static void MustAuthenticate(const IKorvoSocialConfig&, const OnResult& callback) { Refuse(callback); }
  static bool IsAuthenticated() { return false; }
  static void ReportProgress(const std::string& achievementId, double progress, const OnResult& callback) {
    Refuse(callback);
  }
  static void ReportScore(const std::string& leaderboardId, int64_t score, const OnResult& callback) {
    Refuse(callback);
  }
  static void ResetAllAchievements(const OnResult& callback) { Refuse(callback); }
  static void ShowAchievements() {}
  static void ShowLeaderboard() {}

 private:
  static void Refuse(const OnResult& callback) {
    if (callback) callback(false);
  }
};

}  // namespace Korvo
