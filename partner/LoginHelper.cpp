/*
 * Runs the partner's login flows as chains of Payment calls, one flow at a time. Begin takes a
 * shared flag, and the callbacks wrapped by Ending give it back. A flow that logs in holds the
 * flag through its first call and on through queryXuid, whose end is the end of the flow. Linking
 * a social account stays outside the flag.
 */
#include "partner/LoginHelper.h"

#include <algorithm>

namespace HolvetGameLib {

namespace {

// 3000 stands in both lists, so isAuthError and isLoginError can both be true for one code.
constexpr int authErrorCodes[] = {4, 14, 15, 17, 18, 20, 3000, 8012, 40000};
constexpr int loginErrorCodes[] = {7002, 7003, 7004, 8073, 3000};

bool isInProgress = false;

// The exchange yields the old value: the first caller finds false and goes on, a second finds true
// and fails at once. The second gets its bare onFailure, since one wrapped by Ending would free
// the flag that the first still holds.
bool Begin(const OnFailure& onFailure) {
  if (!std::exchange(isInProgress, true)) return true;
  if (onFailure) onFailure(LoginHelper::ERROR_CODE_PROCESSING_IS_PROGRESS, "The process is already in progress");
  return false;
}

template <class... Args>
std::function<void(Args...)> Ending(const std::function<void(Args...)>& callback) {
  return [callback](Args... args) {
    // Freed before the callback runs, so that the callback can start the next flow. ThenLogin
    // depends on this: its login would otherwise be refused by Begin.
    isInProgress = false;
    if (callback) callback(args...);
  };
}

auto EndingVerified(const LoginHelper::OnVerified& onSuccess) {
  return [end = Ending(onSuccess)](const MigrationVerifyResult& result) { end(LoginVerifyResult(result.getJson())); };
}

// Doesn't free the flag, because the flow goes on until queryXuid has ended.
Payment::OnDone ThenQueryXuid(const LoginHelper::OnXuid& onSuccess, const OnFailure& onFailure) {
  return [=] { LoginHelper::queryXuid(onSuccess, onFailure); };
}

LoginHelper::OnVerified ThenLogin(const LoginHelper::OnXuid& onSuccess, const OnFailure& onFailure) {
  return [=](const LoginVerifyResult& result) { LoginHelper::login(result, onSuccess, onFailure); };
}

}  // namespace

bool LoginHelper::isAuthError(int code) { return std::ranges::count(authErrorCodes, code) > 0; }
bool LoginHelper::isLoginError(int code) { return std::ranges::count(loginErrorCodes, code) > 0; }

// Takes no flag itself: as the last step of a flow it would be refused by the flag which that flow
// holds.
void LoginHelper::queryXuid(const OnXuid& onSuccess, const OnFailure& onFailure) {
  Payment::queryXUserIdWithRetry(Ending(onSuccess), Ending(onFailure), queryXuidRetryCount);
}

void LoginHelper::authorize(const OnXuid& onSuccess, const OnFailure& onFailure) {
  if (!Begin(onFailure)) return;
  // A changed device is looked for first and gets a new token instead of a plain authorization.
  // Without a UUID no call is made, yet the failure goes through Ending, as Begin has already
  // taken the flag.
  if (Payment::isDeviceChanged())
    Payment::updateUserToken(ThenQueryXuid(onSuccess, onFailure), Ending(onFailure));
  else if (Payment::getUUID().empty())
    Ending(onFailure)(ERROR_CODE_LOGIN_LOCAL_AUTH_NOT_FOUND_ERROR, "Not found Auth info in local storage");
  else
    Payment::authorize("", ThenQueryXuid(onSuccess, onFailure), Ending(onFailure));
}

void LoginHelper::signup(Text payload, const OnXuid& onSuccess, const OnFailure& onFailure) {
  if (!Begin(onFailure)) return;
  // Comes after Begin, so that a refused signup leaves the present authorization alone.
  Payment::resetAuthorization();
  Payment::authorize(payload, ThenQueryXuid(onSuccess, onFailure), Ending(onFailure));
}

void LoginHelper::verifyLoginUserAccount(Text loginID, Text password, const OnVerified& onSuccess,
                                         const OnFailure& onFailure) {
  if (Begin(onFailure)) Payment::verifyMigrationCode(loginID, password, EndingVerified(onSuccess), Ending(onFailure));
}

void LoginHelper::verifyLogin3rdPartyUserAccount(int platform, Text accountId, Text accessToken,
                                                 const OnVerified& onSuccess, const OnFailure& onFailure) {
  if (!Begin(onFailure)) return;
  Payment::verifyMigration3rdPartyUserAccount(platform, accountId, accessToken, EndingVerified(onSuccess),
                                              Ending(onFailure));
}

void LoginHelper::login(const LoginVerifyResult& result, const OnXuid& onSuccess, const OnFailure& onFailure) {
  if (Begin(onFailure)) Payment::requestMigration(result, ThenQueryXuid(onSuccess, onFailure), Ending(onFailure));
}

void LoginHelper::login(Text loginID, Text password, const OnXuid& onSuccess, const OnFailure& onFailure) {
  // Two flows in a row: the verification frees the flag, then login takes it again with the
  // result. onFailure goes in bare, as each of them wraps it itself.
  verifyLoginUserAccount(loginID, password, ThenLogin(onSuccess, onFailure), onFailure);
}

void LoginHelper::login(int platform, Text accountId, Text accessToken, const OnXuid& onSuccess,
                        const OnFailure& onFailure) {
  verifyLogin3rdPartyUserAccount(platform, accountId, accessToken, ThenLogin(onSuccess, onFailure), onFailure);
}

void LoginHelper::registerLogin3rdPartyUserAccount(int platform, Text accountId, Text accessToken,
                                                   const Payment::OnDone& onSuccess, const OnFailure& onFailure) {
  // Tried once only: if the second registration fails, even with the same code, onFailure hears of
  // it and nothing is cleared again.
  const auto again = [=](Text) {
    Payment::registerMigration3rdPartyUserAccount(platform, accountId, accessToken, onSuccess, onFailure);
  };
  Payment::registerMigration3rdPartyUserAccount(platform, accountId, accessToken, onSuccess, [=](int code, Text error) {
    if (code == PaymentError::REGISTER_3RD_PARTY_ACCOUNT_ALREADY_REGISTERED_ACCOUNT)
      Payment::clearMigration3rdPartyUserAccount(platform, accountId, accessToken, again, onFailure);
    else if (onFailure)
      onFailure(code, error);
  });
}

}  // namespace HolvetGameLib
