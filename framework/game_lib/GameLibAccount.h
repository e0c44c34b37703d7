#pragma once
#include "framework/Korvo.h"
#include "partner/Payment.h"

namespace Korvo::GameLib {

// This installation's account with the partner.
struct GameLibAccount {
  using OnXuid = std::function<void(const std::string&)>;

  static bool IsDeviceChanged() { return HolvetGameLib::Payment::isDeviceChanged(); }
  static bool IsAuthorized() { return HolvetGameLib::Payment::isAuthorized(); }
  // Calls to the game's server go on in the old name until the next login.
  static void ResetAuthorization() { HolvetGameLib::Payment::resetAuthorization(); }
  static void GetXuid(const OnXuid& onSuccess, const HolvetGameLib::OnFailure& onFailure);
  static void GetXuidWithRetry(const OnXuid& onSuccess, const HolvetGameLib::OnFailure& onFailure);
};

}  // namespace Korvo::GameLib
