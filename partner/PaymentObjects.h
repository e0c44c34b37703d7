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
  const std::string& getPaybackCode() const { return readAsString("payback_code"); }
};

// A purchase on its way.
struct Order : PluginObjectBase {
  using PluginObjectBase::PluginObjectBase;
  const std::string& getPurchaseId() const { return readAsString("purchase_id"); }
  const std::string& getProductId() const { return readAsString("product_id"); }
  const std::string& getProductName() const { return readAsString("product_name"); }
  const std::string& getFormattedPrice() const { return readAsString("formatted_price"); }
  const std::string& getCurrencyCode() const { return readAsString("currency_code"); }
  double getPrice() const { return readAsDouble("price"); }
  bool getNeedCaution() const { return mJsonData["need_caution"].Bool(); }
  // Someone else has yet to pay or to allow it, or has just done so.
  bool isPendingOrder() const { return readAsInt("purchase_status") == 3; }
  bool isPurchasedPendingOrder() const { return readAsInt("purchase_status") == 4; }
};

}  // namespace HolvetGameLib
