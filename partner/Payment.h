#pragma once
#include "partner/AccountObjects.h"
#include "partner/JeskReceiver.h"
#include "partner/PaymentObjects.h"

namespace HolvetGameLib {

// The partner's account and payment services. What is asked of them is answered by one of two callbacks, never before
// the next frame; failures come with a code of PaymentError. Main thread only.
class Payment {
 public:
  using OnDone = std::function<void()>;
  template <class Answer>
  using OnAnswer = std::function<void(const Answer&)>;
  using Config = std::map<std::string, std::string>;

  static void initialize(const std::string& applicationId, const std::string& applicationSecret, const Config& config);
  static PaymentError getError(int errorCode) { return PaymentError::Of(errorCode); }

  // --- This installation, which the partner knows from its first authorization on

  static std::string getUUID();  // empty before
  static bool isAuthorized();
  // Forgets who it is: the next authorization makes a new player.
  static void resetAuthorization();
  // Its data were brought here from another device, and its token has to be renewed.
  static bool isDeviceChanged();
  // What the game's server recognises the installation by.
  static std::string sign(const std::string& data);

  static void authorize(const std::string& payload, const OnDone& onSuccess, const OnFailure& onFailure);
  static void updateUserToken(const OnDone& onSuccess, const OnFailure& onFailure);
  static void queryXuid(const OnAnswer<Xuid>& onSuccess, const OnFailure& onFailure);
  // Asks again so many times before it fails.
  static void queryXUserIdWithRetry(const OnAnswer<Xuid>& onSuccess, const OnFailure& onFailure, int retryCount);

  // --- Moving an account to another device, by a code and password or by an account of a social network

  static void requestMigrationCode(int renew, const OnAnswer<std::string>& onSuccess, const OnFailure& onFailure);
  static void registerMigrationPassword(const std::string& password, const OnDone& onSuccess,
                                        const OnFailure& onFailure);
  static void verifyMigrationCode(const std::string& code, const std::string& password,
                                  const OnAnswer<MigrationVerifyResult>& onSuccess, const OnFailure& onFailure);
  static void requestMigration3rdPartyUserAccount(const OnAnswer<std::vector<Migration3rdPartyUserAccount>>& onSuccess,
                                                  const OnFailure& onFailure);
  static void registerMigration3rdPartyUserAccount(int platform, const std::string& accountId,
                                                   const std::string& accessToken, const OnDone& onSuccess,
                                                   const OnFailure& onFailure);
  // Answers with the UUID that was linked.
  static void clearMigration3rdPartyUserAccount(int platform, const std::string& accountId,
                                                const std::string& accessToken, const OnAnswer<std::string>& onSuccess,
                                                const OnFailure& onFailure);
  static void verifyMigration3rdPartyUserAccount(int platform, const std::string& accountId,
                                                 const std::string& accessToken,
                                                 const OnAnswer<MigrationVerifyResult>& onSuccess,
                                                 const OnFailure& onFailure);
  // From here on this installation is the account that was verified.
  static void requestMigration(const MigrationVerifyResult& result, const OnDone& onSuccess,
                               const OnFailure& onFailure);

  // --- Gems, and purchases that were left unfinished: without one the last three fail with
  // RESTORE_ORDER_NO_REMAIN_ORDER

  static void queryBalance(int days, const OnAnswer<Balance>& onSuccess, const OnFailure& onFailure);
  static void queryRefundBalance(const OnAnswer<RefundBalance>& onSuccess, const OnFailure& onFailure);
  // Whether something is paid that the player has not got yet; restoring brings it.
  static void confirmPurchaseTransaction(const OnAnswer<bool>& onSuccess, const OnFailure& onFailure);
  static void restoreOrder(const OnDone& onSuccess, const OnFailure& onFailure);
  static void queryUnfinishedOrder(const OnAnswer<Order>& onSuccess, const OnFailure& onFailure);
  static void queryUnfinishedOrders(const OnAnswer<std::vector<Order>>& onSuccess, const OnFailure& onFailure);
};

}  // namespace HolvetGameLib
