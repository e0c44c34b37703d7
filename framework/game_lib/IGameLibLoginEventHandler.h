#pragma once
#include <functional>

#include "framework/game_lib/LoginRecords.h"
#include "framework/http/brisc/BriscResContainer.h"

namespace Korvo::GameLib {

// Hears how a login goes. After each of these the sequence is over, but for the three that say otherwise.
class IGameLibLoginEventHandler {
 public:
  virtual ~IGameLibLoginEventHandler() = default;

  // --- The partner library

  // The installation came here from another device. The login goes on when `confirmed` is called, and says whether that
  // worked; after a success it begins anew.
  virtual void OnGameLibRestrationRequired(const std::function<void()>& confirmed) = 0;
  virtual void OnGameLibRestorationSuccess() = 0;
  virtual void OnGameLibRestorationFailure(int code, const std::string& error) = 0;
  virtual void OnGameLibServerMaintenance() = 0;
  virtual void OnGameLibInvalidUser() = 0;
  virtual void OnGameLibMigratedDevice() = 0;  // the account has moved on to another device
  virtual void OnGameLibLoginFailure(int code, const std::string& message) = 0;
  virtual void OnPaymentLoginSuccess() = 0;  // the login goes on

  // --- The game's server

  virtual void OnLoginSuccess(const LoginRes& answer) = 0;
  virtual void OnBriscBannedUser(bool isPermanent) = 0;
  virtual void OnBriscLoginFailure(const BriscResError& error, const LoginRes& answer) = 0;
  virtual void OnLoginFailureWithClearUser() = 0;  // the service has ended
};

}  // namespace Korvo::GameLib
