#pragma once
#include "framework/common/Operation.h"
#include "framework/game_lib/GameLibLoginSequence.h"
#include "game/Varek.h"

namespace Varek::Model::Login {

// One login through the partner library. It ends as succeeded or cancelled, or stays open below a popup that tells the
// player more and leads to the title.
class LoginOperation : public BasicOperation, public GameLib::IGameLibLoginEventHandler {
 public:
  explicit LoginOperation(Callback<> failureAction) : failureAction(std::move(failureAction)) {}

  void Prepare() override { loginApi.Login(); }
  bool HasLostConnection() const { return hasLostConnection; }

 private:
  void OnGameLibRestrationRequired(const std::function<void()>& confirmed) override;
  void OnGameLibRestorationSuccess() override;
  void OnGameLibRestorationFailure(int code, const std::string& error) override;
  void OnGameLibServerMaintenance() override;
  void OnGameLibInvalidUser() override { OnBriscBannedUser(true); }
  void OnGameLibMigratedDevice() override;
  void OnGameLibLoginFailure(int code, const std::string& message) override;
  void OnPaymentLoginSuccess() override;
  void OnLoginSuccess(const LoginRes& answer) override;
  void OnBriscBannedUser(bool isPermanent) override;
  void OnBriscLoginFailure(const BriscResError& error, const LoginRes& answer) override;
  void OnLoginFailureWithClearUser() override;

  bool hasLostConnection = false;
  Callback<> failureAction;  // tells the player that the account has moved on
  GameLib::GameLibLoginSequence loginApi{*this};
};

}  // namespace Varek::Model::Login
