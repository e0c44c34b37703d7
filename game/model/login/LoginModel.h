#pragma once
#include <exception>

#include "engine/core/Ptr.h"
#include "framework/common/SceneSingleton.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "game/Varek.h"

namespace Varek::Model::Login {

class LoginOperation;

// Logs the player in:
//
//   co_await LoginModel::Instance().Login([this] { ShowMovedAccount(); });
//   if (LoginModel::Instance().LoginError()) …       // broke off; the log says why
//   if (LoginModel::Instance().IsLoginCancel()) …    // refused or failed: the caller tells the player
//
// A ban, maintenance and the end of the service have popups of their own, and the caller waits below them: their button
// leads to the title anew, whose next login puts an end to this one.
class LoginModel : public Korvo::SceneSingleton<LoginModel> {
 public:
  // When the account has moved on to another device, the action tells the player in the place of whoever called; the
  // login then counts as cancelled.
  Routine Login(Callback<> failureAction);
  void ClearSessionId() { BriscUserInfo::sessionId.clear(); }

  const std::exception_ptr& LoginError() const { return loginError; }
  bool IsLoginCancel() const { return isLoginCancel; }
  bool HasLostConnection() const { return hasLostConnection; }  // which has cancelled it
  bool LoggedIn() const { return BriscUserInfo::HasSessionId(); }

 protected:
  void OnCreate() override;

 private:
  Ptr<LoginOperation> loginOperation;
  std::exception_ptr loginError;
  bool isLoginCancel = false, hasLostConnection = false;
};

}  // namespace Varek::Model::Login

namespace Varek {
using Model::Login::LoginModel;
}  // namespace Varek
