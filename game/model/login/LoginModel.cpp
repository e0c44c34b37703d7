/*
 * Runs one login at a time. Each call drops the old session and results, cancels an operation
 * still under way, queues a new one and waits for it, then copies its outcome into the fields that
 * callers read.
 */
#include "game/model/login/LoginModel.h"

#include "engine/core/Log.h"
#include "engine/ui/Input.h"
#include "framework/common/OperationScheduler.h"
#include "game/model/login/LoginOperation.h"

namespace Varek::Model::Login {

void LoginModel::OnCreate() {
  SceneSingleton::OnCreate();
  Input::OnEvent().Add(Guarded(this, [](const InputEvent& event) {
    const auto* pause = std::get_if<PauseEvent>(&event);
    if (pause && pause->paused) Log::Debug("LoginModel OnApplicationPause");
  }));
}

Routine LoginModel::Login(Callback<> failureAction) {
  ClearSessionId();
  loginError = nullptr;
  isLoginCancel = false;
  if (loginOperation) DefaultOperationScheduler::CancelAll();
  // This local reference still names the call's own operation after a later login has replaced the
  // member.
  const auto operation = MakePtr<LoginOperation>(std::move(failureAction));
  loginOperation = operation;
  DefaultOperationScheduler::Enqueue(operation);
  co_await operation;
  if (!(loginOperation == operation)) co_return;  // a later login has taken its place
  loginError = operation->Error();
  isLoginCancel = operation->IsCancelled();
  hasLostConnection = operation->HasLostConnection();
  loginOperation = nullptr;
}

}  // namespace Varek::Model::Login
