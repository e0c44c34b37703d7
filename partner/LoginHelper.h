#pragma once
#include "partner/Payment.h"

namespace HolvetGameLib {

// The operations of Payment that make up a login, each ending with the player's number. While one of those that change
// or verify the account runs, the others fail at once. Main thread only.
class LoginHelper {
 public:
  using OnXuid = Payment::OnAnswer<Xuid>;
  using OnVerified = Payment::OnAnswer<LoginVerifyResult>;
  using Text = const std::string&;

  static constexpr int ERROR_CODE_LOGIN_LOCAL_AUTH_NOT_FOUND_ERROR = 40000, ERROR_CODE_PROCESSING_IS_PROGRESS = 17219;
  static inline int queryXuidRetryCount = 3;

  static bool isAuthError(int code);
  static bool isLoginError(int code);

  static void queryXuid(const OnXuid& onSuccess, const OnFailure& onFailure);
  static void authorize(const OnXuid& onSuccess, const OnFailure& onFailure);
  static void signup(Text payload, const OnXuid& onSuccess, const OnFailure& onFailure);
  static void logout() { Payment::resetAuthorization(); }

  // The present account stays until another one has been moved here.
  static void verifyLoginUserAccount(Text loginID, Text password, const OnVerified& onSuccess,
                                     const OnFailure& onFailure);
  static void verifyLogin3rdPartyUserAccount(int platform, Text accountId, Text accessToken,
                                             const OnVerified& onSuccess, const OnFailure& onFailure);
  static void login(const LoginVerifyResult& result, const OnXuid& onSuccess, const OnFailure& onFailure);
  static void login(Text loginID, Text password, const OnXuid& onSuccess, const OnFailure& onFailure);
  static void login(int platform, Text accountId, Text accessToken, const OnXuid& onSuccess,
                    const OnFailure& onFailure);

  static void requestLoginID(const Payment::OnAnswer<std::string>& onSuccess, const OnFailure& onFailure) {
    Payment::requestMigrationCode(0, onSuccess, onFailure);
  }
  static void registerLoginPassword(Text password, const Payment::OnDone& onSuccess, const OnFailure& onFailure) {
    Payment::registerMigrationPassword(password, onSuccess, onFailure);
  }
  // A social account that is linked with another player is taken from that one.
  static void registerLogin3rdPartyUserAccount(int platform, Text accountId, Text accessToken,
                                               const Payment::OnDone& onSuccess, const OnFailure& onFailure);
};

}  // namespace HolvetGameLib
