#pragma once
#include "partner/AccountObjects.h"
#include "partner/GamelibAPI.h"
#include "partner/JeskReceiver.h"
#include "partner/PaymentObjects.h"
#include "partner/Product.h"
#include "partner/Subscription.h"

namespace HolvetGameLib {

// The partner's account and payment services. What is asked of them is answered by one of two callbacks, never before
// the next frame; failures come with a code of PaymentError. Main thread only.
class Payment {
 public:
  using OnDone = std::function<void()>;
  template <class Answer>
  using OnAnswer = std::function<void(const Answer&)>;
  using Config = std::map<std::string, std::string>;

  using MessageCode = GamelibAPI::MessageCode;

  static constexpr const char* JESK_LIBRARY_VERSION = "1.9.15";
  static std::string SDKVersion() { return JESK_LIBRARY_VERSION; }

  static bool initialize(const std::string& applicationId, const std::string& applicationSecret, const Config& config);
  static bool isInitialized();
  static std::string getAppId();
  // Hears that a purchase waits for its payment, that it has been paid since, and that one has been granted.
  static void setMessageHandler(GamelibAPI::MessageHandlerDelegate handler);
  // A line for the partner's staff, once a title and process, from so many of a hundred processes. True when it goes.
  static bool _sendLogOnce(const std::string& title, const std::string& description, const std::string& slackId,
                           float tryPercent);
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
  static void registerXuId(const std::string& xUserId, const std::string& xAppId, const OnDone& onSuccess,
                           const OnFailure& onFailure);

  // --- Moving an account to another device, by a code and password or by an account of a social network

  static void requestMigrationCode(int renew, const OnAnswer<std::string>& onSuccess, const OnFailure& onFailure);
  static void registerMigrationPassword(const std::string& password, const OnDone& onSuccess,
                                        const OnFailure& onFailure);
  static void verifyMigrationCode(const std::string& code, const std::string& password,
                                  const OnAnswer<MigrationCodeVerifyResult>& onSuccess, const OnFailure& onFailure);
  static void registerMigrationUserAccount(const std::string& account, const std::string& password,
                                           const OnDone& onSuccess, const OnFailure& onFailure);
  static void verifyMigrationUserAccount(const std::string& account, const std::string& password,
                                         const OnAnswer<MigrationVerifyResult>& onSuccess, const OnFailure& onFailure);
  static void requestMigration3rdPartyUserAccount(const OnAnswer<std::vector<Migration3rdPartyUserAccount>>& onSuccess,
                                                  const OnFailure& onFailure);
  static void registerMigration3rdPartyUserAccount(int platform, const std::string& accountId,
                                                   const std::string& accessToken, const OnDone& onSuccess,
                                                   const OnFailure& onFailure);
  static void unregisterMigration3rdPartyUserAccount(int platform, const OnDone& onSuccess, const OnFailure& onFailure);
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
  static void requestActiveDeviceInfo(const OnAnswer<LinkedDeviceInfo>& onSuccess, const OnFailure& onFailure);
  // Makes this device the active one.
  static void updateActiveDevice(const OnAnswer<LinkedDeviceInfo>& onSuccess, const OnFailure& onFailure);

  // --- How much a player may spend, and wants to. Birthdays are "yyyy-MM-dd".

  static void registerAge(bool isMinor, const std::string& birthDay, const OnDone& onSuccess,
                          const OnFailure& onFailure);
  // Fails at once without a birthday.
  static void registerBirthday(const std::string& birthday, const OnDone& onSuccess, const OnFailure& onFailure);
  static void registerAdult(const OnDone& onSuccess, const OnFailure& onFailure);
  static void verifyAge(const OnAnswer<AgeVerification>& onSuccess, const OnFailure& onFailure);
  static void queryPurchaseAlert(const Product& product, const OnAnswer<PurchaseAlert>& onSuccess,
                                 const OnFailure& onFailure);
  static void queryPurchaseAlertSetting(const OnAnswer<PurchaseAlertSetting>& onSuccess, const OnFailure& onFailure);
  static void updatePurchaseAlertSetting(const PurchaseAlertSetting& setting, const OnDone& onSuccess,
                                         const OnFailure& onFailure);

  // --- Buying

  static void queryProductList(const OnAnswer<ProductList>& onSuccess, const OnFailure& onFailure);
  // Of the store, as its last product list had them.
  static std::string getCountryCode();
  static std::string getCurrencyCode();
  // An order that calls for caution goes to the last callback in place of the first.
  static void queryOrder(const Product& product, const OnAnswer<Order>& onSuccess, const OnFailure& onFailure,
                         const OnAnswer<Order>& onSuccessNeedCaution);
  // Fails at once when no product list has had this id.
  static void queryOrder(const std::string& productId, const OnAnswer<Order>& onSuccess, const OnFailure& onFailure,
                         const OnAnswer<Order>& onSuccessNeedCaution);
  // The store charges, and then the partner grants. After a failure the order may be charged all the same; it is then
  // an unfinished one.
  static void submit(const Order& order, const OnDone& onSuccess, const OnFailure& onFailure);
  // The player is back from the store: it is asked to drop what it has not charged yet. False when nothing is with it.
  static bool _tryCancelingSubmit();
  // Fails for an order that has not been granted.
  static void querySubmittedOrder(const std::string& purchaseId, const OnAnswer<Order>& onSuccess,
                                  const OnFailure& onFailure);

  // --- What the player holds

  static void queryBalance(int days, const OnAnswer<Balance>& onSuccess, const OnFailure& onFailure);
  static void queryRefundBalance(const OnAnswer<RefundBalance>& onSuccess, const OnFailure& onFailure);
  // The newest come first.
  static void queryTransactionHistory(int offset, int limit, const OnAnswer<TransactionHistory>& onSuccess,
                                      const OnFailure& onFailure);
  static void queryTicketStatus(const OnAnswer<std::vector<Ticket>>& onSuccess, const OnFailure& onFailure);

  // --- Subscriptions

  static void querySubscriptionProductList(const OnAnswer<ProductList>& onSuccess, const OnFailure& onFailure);
  static void querySubscriptionStatus(const OnAnswer<std::vector<Subscription>>& onSuccess, const OnFailure& onFailure);
  static void querySubscriptionHistory(int offset, int limit, const OnAnswer<SubscriptionHistory>& onSuccess,
                                       const OnFailure& onFailure);
  static void restoreSubscriptionTransaction(const OnDone& onSuccess, const OnFailure& onFailure);

  // --- Purchases that were left unfinished: without one the last three fail with RESTORE_ORDER_NO_REMAIN_ORDER

  static void queryRestoreOrderResults(const OnAnswer<std::vector<RestoreResult>>& onSuccess,
                                       const OnFailure& onFailure);
  // Whether something is paid that the player has not got yet; restoring brings it.
  static void confirmPurchaseTransaction(const OnAnswer<bool>& onSuccess, const OnFailure& onFailure);
  static void restoreOrder(const OnDone& onSuccess, const OnFailure& onFailure);
  static void queryUnfinishedOrder(const OnAnswer<Order>& onSuccess, const OnFailure& onFailure);
  static void queryUnfinishedOrders(const OnAnswer<std::vector<Order>>& onSuccess, const OnFailure& onFailure);
};

}  // namespace HolvetGameLib
