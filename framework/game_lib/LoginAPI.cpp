/*
 * Posts the login and sorts its endings. A success goes to the caller first, then to those who
 * follow account changes, then to those who wait for a login. Refusals by HTTP status join the
 * server's logical errors, and other failures get the common handling.
 */
#include "framework/game_lib/LoginAPI.h"

#include "framework/http/brisc/BriscDataAPI.h"
#include "framework/http/brisc/BriscUserInfo.h"

namespace Korvo::GameLib {

// The common handling ends a call without a word when another attempt would fare no better.
static bool IsRefusal(const KorvoHttpException& error) {
  constexpr int sessionIsOver = 401;  // of this the player is told
  // A ClientError with status 404 is a refusal, one with 401 is not.
  return error.ErrorReason() == KorvoHttpException::Reason::ClientError && error.StatusCode() != sessionIsOver;
}

static void NoticeOtherAccount() {
  static auto& last = *new std::optional<std::pair<std::string, uint32_t>>;
  const std::pair account(BriscUserInfo::uuid, BriscUserInfo::userId);
  // On the first login value_or compares the account with itself, so no event is raised. Later a
  // change of uuid or userId is enough.
  if (std::exchange(last, account).value_or(account) != account) LoginAPI::OnAccountChanged()();
}

Ptr<IBriscAPI> LoginAPI::Login(LoginReq req, std::function<void(const LoginRes&)> onSucceeded,
                               std::function<void(const BriscResError&, const LoginRes&)> onLogicalError) {
  const auto succeed = [onSucceeded = std::move(onSucceeded)](const LoginRes& answer) {
    // Has to run first: NoticeOtherAccount reads BriscUserInfo, not the answer, and so sees what
    // this callback has stored there.
    onSucceeded(answer);
    NoticeOtherAccount();
    if (answer.status != EUserStatus::ClearUserStatus) OnLoggedIn()();
  };
  const auto fail = [onLogicalError](IBriscAPI& call, const KorvoHttpException& error) {
    if (IsRefusal(error)) return onLogicalError({.code = error.StatusCode(), .reason = error.what()}, {});
    dynamic_cast<BriscAPI&>(call).Handlers.DefaultErrorHandler(call, error);
  };
  return BriscDataAPI::Post<LoginRes>(BriscDataAPI::GetURL("/api/login"), std::move(req), succeed, onLogicalError, {},
                                      fail)
      ->Shared();
}

}  // namespace Korvo::GameLib
