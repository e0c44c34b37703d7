#pragma once
#include "partner/PluginObjectBase.h"

namespace HolvetGameLib {

// How many gems a player holds: bought ones, ones that were given away, and both.
struct Balance : PluginObjectBase {
  using PluginObjectBase::PluginObjectBase;
  int getCharge() const { return readAsInt("balance_charge_gem"); }
  int getFree() const { return readAsInt("balance_free_gem"); }
  int getTotal() const { return readAsInt("balance_total_gem"); }
};

// What a player who leaves is paid back, and the code to ask for it with.
struct RefundBalance : PluginObjectBase {
  using PluginObjectBase::PluginObjectBase;
  int getCharge() const { return readAsInt("balance_charge_gem"); }
  int getFree() const { return readAsInt("balance_free_gem"); }
  int getTotal() const { return readAsInt("balance_total_gem"); }
  const std::string& getPaybackCode() const { return readAsString("payback_code"); }
};

// A purchase on its way. It is sent back whole to have it bought.
struct Order : PluginObjectBase {
  using PluginObjectBase::PluginObjectBase;

  enum : int {
    ORDER_PURCHASE_STATUS_NOT_PURCHASE,
    ORDER_PURCHASE_STATUS_COMMITTED,
    ORDER_PURCHASE_STATUS_COMMIT_FAILED,
    ORDER_PURCHASE_STATUS_PENDING,
    ORDER_PURCHASE_STATUS_PENDING_TRANSACTION_PURCHASED,
    ORDER_PURCHASE_STATUS_PURCHASED_OUTSIDE_APP,
    ORDER_PURCHASE_STATUS_PURCHASED_ANOTHER_USER
  };

  const std::string& getPurchaseId() const { return readAsString("purchase_id"); }
  const std::string& getProductId() const { return readAsString("product_id"); }
  const std::string& getProductName() const { return readAsString("product_name"); }
  const std::string& getFormattedPrice() const { return readAsString("formatted_price"); }
  const std::string& getCurrencyCode() const { return readAsString("currency_code"); }
  const std::string& getCountryCode() const { return readAsString("country_code"); }
  double getPrice() const { return readAsDouble("price"); }
  bool getNeedCaution() const { return readAsBool("need_caution"); }
  bool isSubscription() const { return readAsBool("subscription"); }

  // What the store adds when it has been paid. None of it belongs in a log.
  const std::string& getOrderId() const { return readAsString("order_id"); }
  const std::string& getPurchaseToken() const { return readAsString("purchase_token"); }
  const std::string& getPurchaseTime() const { return readAsString("purchase_time"); }
  const std::string& getReceipt() const { return readAsString("receipt"); }
  const std::string& getSignature() const { return readAsString("signature"); }

  int getPurchaseStatus() const { return readAsInt("purchase_status"); }
  // Someone else has yet to pay or to allow it, or has just done so.
  bool isPendingOrder() const { return getPurchaseStatus() == ORDER_PURCHASE_STATUS_PENDING; }
  bool isPurchasedPendingOrder() const {
    return getPurchaseStatus() == ORDER_PURCHASE_STATUS_PENDING_TRANSACTION_PURCHASED;
  }
};

// What the last restore made of one order.
class RestoreResult : public PluginObjectBase {
 public:
  explicit RestoreResult(Json data)
      : PluginObjectBase(std::move(data)), mOrder(mJsonData["order"]), mSuccess(requireBool("success")) {}
  const Order& getOrder() const { return mOrder; }
  bool isSuccess() const { return mSuccess; }
  int getErrorCode() const { return readAsInt("error_code"); }
  const std::string& getErrorMessage() const { return readAsString("error_message"); }

 private:
  Order mOrder;
  bool mSuccess;
};

// One change of the player's gems.
struct Transaction : PluginObjectBase {
  using PluginObjectBase::PluginObjectBase;

  enum : int { TYPE_CONSUME_GEM = 1, TYPE_PURCHASE_CHARGE_GEM, TYPE_ISSUING_FREE_GEM };

  int getType() const { return readAsInt("transaction_type"); }
  const std::string& getDate() const { return readAsString("date"); }
  const std::string& getReason() const { return readAsString("reason"); }
  int getCharge() const { return readAsInt("balance_change_charge"); }
  int getFree() const { return readAsInt("balance_change_free"); }
  double getPrice() const { return readAsDouble("price"); }
  const std::string& getFormattedPrice() const { return readAsString("formatted_price"); }
  const std::string& getChargeExpirationDate() const { return readAsString("expire_charge"); }
  const std::string& getFreeExpirationDate() const { return readAsString("expire_free"); }
};

class TransactionHistory : public HistoryPage {
 public:
  explicit TransactionHistory(Json data)
      : HistoryPage(std::move(data)), mTransactions(readList<Transaction>("transactions")) {}
  const std::vector<Transaction>& getTransactions() const { return mTransactions; }

 private:
  std::vector<Transaction> mTransactions;
};

// How old the player is, and how much that lets them spend.
struct AgeVerification : PluginObjectBase {
  using PluginObjectBase::PluginObjectBase;
  int getGroup() const { return readAsInt("age_group"); }  // 0: unknown, 1: under 16, 2: under 20, 3: older
  const std::string& getBirthday() const { return readAsString("birthday"); }
  double getLimit() const { return readAsDouble("limit"); }
};

// Whether the player wants to be warned of spending much, and whether this product calls for the warning.
struct PurchaseAlert : PluginObjectBase {
  PurchaseAlert() = default;
  explicit PurchaseAlert(Json data) { mJsonData = std::move(data); }  // anything but an object reads as no
  bool AlertPurchase() const { return readAsBool("purchaseAlert"); }
  bool DisplayAlert() const { return readAsBool("displayAlert"); }
};

struct PurchaseAlertSetting : PluginObjectBase {
  static constexpr const char* PURCHASE_ALERT_KEY = "purchaseAlert";
  static constexpr const char* THRESHOLD_AMOUNT_KEY = "thresholdAmount";

  explicit PurchaseAlertSetting(Json data) { mJsonData = std::move(data); }  // anything but an object reads as off
  PurchaseAlertSetting(bool alert, double thresholdAmount)
      : PluginObjectBase(Json::Object({{PURCHASE_ALERT_KEY, alert}, {THRESHOLD_AMOUNT_KEY, thresholdAmount}})) {}
  bool AlertPurchase() const { return readAsBool(PURCHASE_ALERT_KEY); }
  double ThresholdAmount() const { return mJsonData[THRESHOLD_AMOUNT_KEY].Double(); }
};

}  // namespace HolvetGameLib
