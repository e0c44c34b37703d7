#pragma once
#include "partner/PluginObjectBase.h"

namespace HolvetGameLib {

// A subscription that the player holds or has held.
struct Subscription : PluginObjectBase {
  using PluginObjectBase::PluginObjectBase;
  const std::string& getSubscriptionLabel() const { return readAsString("subscription_label"); }
  const std::string& getStartDatetime() const { return readAsString("start_datetime"); }
  const std::string& getEndDatetime() const { return readAsString("end_datetime"); }
  const std::string& getProvider() const { return readAsString("provider"); }
  int getAutoRenew() const { return readAsInt("auto_renew"); }
  int getStatus() const { return readAsInt("status"); }
  int getTermType() const { return readAsInt("term_type"); }
  int getGracePeriodType() const { return readAsInt("grace_period_type"); }
  int getCountPurchase() const { return readAsInt("count_purchase"); }

  static std::vector<Subscription> parseList(const PluginObjectBase& answer) {
    return answer.readList<Subscription>("subscriptions");
  }
};

// Something that a store has said about a subscription.
struct SubscriptionNotification : PluginObjectBase {
  using PluginObjectBase::PluginObjectBase;
  const std::string& getSubscriptionLabel() const { return readAsString("subscription_label"); }
  const std::string& getProvider() const { return readAsString("provider"); }
  const std::string& getNotificationType() const { return readAsString("notification_type"); }
  const std::string& getNotificationDatetime() const { return readAsString("notification_datetime"); }
};

class SubscriptionHistory : public HistoryPage {
 public:
  explicit SubscriptionHistory(Json data)
      : HistoryPage(std::move(data)), mSubscriptions(readList<SubscriptionNotification>("subscriptions")) {}
  const std::vector<SubscriptionNotification>& getSubscriptions() const { return mSubscriptions; }

 private:
  std::vector<SubscriptionNotification> mSubscriptions;
};

}  // namespace HolvetGameLib
