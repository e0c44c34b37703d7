/*
 * Wraps the partner's Payment calls for the purchase sequences and remembers three kinds of
 * answer: age verification, balance and transaction history. Each kind has its own Cache, shared
 * by the whole program, and a remembered answer reaches the caller before the call returns.
 * Failures go straight to the caller and are not kept, so the next call asks again. Telling and
 * Except wrap a failure callback before it is handed to Payment, to show the failure to the player
 * or to split off one code as an outcome of its own.
 */
#include "framework/purchase/PurchaseGameLibManagers.h"

#include "framework/common/DefaultContainer.h"
#include "framework/purchase/IPurchaseHost.h"
#include "partner/Payment.h"

namespace Korvo::Purchase {

using HolvetGameLib::Payment;

namespace {

// Answers by a key. One that was asked for before the cache was cleared still reaches its caller, but isn't kept.
template <class Answer>
class Cache {
 public:
  // Puts a new map in place and leaves the old one alone, because requests under way still hold it
  // and write their answers there.
  static void Clear() { Answers() = std::make_shared<Map>(); }

  template <class Ask>
  static void Get(int key, const OnAnswer<Answer>& onSuccess, Ask ask) {
    // Holding the map matters on a hit too: the answer is then a reference into it, and stays
    // valid even if onSuccess clears the cache. When two requests for one key overlap, emplace
    // keeps the first answer, but each caller gets its own.
    const OnAnswer<Answer> keep = [=, answers = Answers()](const Answer& answer) {
      answers->emplace(key, answer);
      if (onSuccess) onSuccess(answer);
    };
    if (Answers()->contains(key))
      keep(Answers()->at(key));
    else
      ask(keep);
  }

 private:
  using Map = std::map<int, Answer>;
  static std::shared_ptr<Map>& Answers() {
    // One map for each Answer type, never destroyed, so it can still be used while the program's
    // other statics are torn down.
    static auto& answers = *new std::shared_ptr<Map>(std::make_shared<Map>());
    return answers;
  }
};

}  // namespace

OnFailure Telling(const OnFailure& onFailure) {
  return [=](int code, const std::string& message) {
    if (onFailure) onFailure(code, message);
    DefaultContainer::Resolve<IPurchaseHost>()->ShowRefusal(code, message);
  };
}

// Exactly one side is chosen. If the code matches and onCode is empty, nobody is called; the
// failure doesn't fall back to onFailure.
OnFailure Except(int code, const OnDone& onCode, const OnFailure& onFailure) {
  return [=](int failure, const std::string& description) {
    if (failure == code && onCode) onCode();
    if (failure != code && onFailure) onFailure(failure, description);
  };
}

// --- Age

void PurchaseGameLibAgeManager::RegisterAge(bool isMinor, const std::string& birthday, const OnDone& onSuccess,
                                            const OnFailure& onFailure) {
  const auto succeed = [=](const AgeVerification&) {
    if (onSuccess) onSuccess();
  };
  // Runs only once the registration has succeeded. The second clearing makes VerifyAge ask Payment
  // instead of finding an answer from before; onFailure serves both steps.
  const auto verify = [=] {
    ClearCache();  // a verification may have come meanwhile
    VerifyAge(succeed, onFailure);
  };
  ClearCache();
  Payment::registerAge(isMinor, birthday, verify, onFailure);
}

void PurchaseGameLibAgeManager::VerifyAge(const OnAnswer<AgeVerification>& onSuccess, const OnFailure& onFailure) {
  // There is one answer to remember, so the key is fixed at 0. Get calls the lambda before it
  // returns, which is why capturing by reference is enough.
  Cache<AgeVerification>::Get(0, onSuccess, [&](const auto& keep) { Payment::verifyAge(keep, onFailure); });
}

void PurchaseGameLibAgeManager::ClearCache() { Cache<AgeVerification>::Clear(); }

// --- Balance

void PurchaseGameLibBalanceManager::QueryBalance(const OnAnswer<Balance>& onSuccess, const OnFailure& onFailure) {
  constexpr int allDays = -1;
  Cache<Balance>::Get(0, onSuccess, [&](const auto& keep) { Payment::queryBalance(allDays, keep, onFailure); });
}

void PurchaseGameLibBalanceManager::ClearCache() { Cache<Balance>::Clear(); }

// --- Orders

void PurchaseGameLibOrderManager::GetOrder(const std::string& productId, const OnAnswer<Order>& onSuccess,
                                           const OnDone& onMinorLimitation, const OnFailure& onFailure) {
  // Telling sits inside Except, so exceeding the maximum amount calls onMinorLimitation without
  // showing a refusal. Both success callbacks are the same, so the caller can't tell which way the
  // order came.
  Payment::queryOrder(productId, onSuccess,
                      Except(PaymentError::QUERY_ORDER_EXCEEDED_MAX_AMOUNT, onMinorLimitation, Telling(onFailure)),
                      onSuccess);
}

void PurchaseGameLibOrderManager::OrderSubmit(const Order& order, const OnDone& onSuccess, const OnFailure& onFailure) {
  Payment::submit(order, onSuccess, onFailure);
}

void PurchaseGameLibOrderManager::QueryUnfinishedOrder(const OnAnswer<Order>& onSuccess, const OnFailure& onFailure,
                                                       const OnDone& onNothing) {
  Payment::queryUnfinishedOrder(onSuccess, Except(PaymentError::RESTORE_ORDER_NO_REMAIN_ORDER, onNothing, onFailure));
}

void PurchaseGameLibOrderManager::QueryUnfinishedOrder(const OnAnswer<std::vector<Order>>& onSuccess,
                                                       const OnFailure& onFailure, const OnDone& onNothing) {
  Payment::queryUnfinishedOrders(onSuccess, Except(PaymentError::RESTORE_ORDER_NO_REMAIN_ORDER, onNothing, onFailure));
}

void PurchaseGameLibOrderManager::RestoreOrder(const OnDone& onSuccess, const OnFailure& onFailure,
                                               const OnDone& onNothing) {
  Payment::restoreOrder(onSuccess, Except(PaymentError::RESTORE_ORDER_NO_REMAIN_ORDER, onNothing, onFailure));
}

// --- Products

void PurchaseGameLibProductManager::GetProductList(const OnAnswer<ProductList>& onSuccess, const OnFailure& onFailure) {
  Payment::queryProductList(onSuccess, onFailure);
}

void PurchaseGameLibProductManager::GetTicketStatusList(const OnAnswer<std::vector<Ticket>>& onSuccess,
                                                        const OnFailure& onFailure) {
  Payment::queryTicketStatus(onSuccess, onFailure);
}

// For example, mode 0 with consumable 0 and limitedCount 3 gives CountLimited, and with
// limitedCount 0 FirstLimited. Mode 5 gives IncreaseLimited, but CampaignNone when consumable
// isn't 0. Unqualified names here are sale types; those of campaigns need Mode.
GameLibProductSaleType PurchaseGameLibProductManager::GetProductSaleType(int campaignMode, int consumable,
                                                                         int limitedCount) {
  using enum GameLibProductSaleType;
  using Mode = GameLibCampaignMode;
  switch (static_cast<Mode>(campaignMode)) {
    case Mode::CampaignNone: return consumable ? CampaignNone : limitedCount ? CountLimited : FirstLimited;
    case Mode::CampaignIncrease: return Increase;
    case Mode::CampaignBargain: return PriceDown;
    case Mode::CampaignLimitedAmountUp: return consumable ? CampaignNone : IncreaseLimited;
    case Mode::CampaignLimitedPriceDown: return consumable ? CampaignNone : PriceDownLimited;
  }
  // Reached by numbers without a campaign name, such as 1 or 3.
  return Exception;
}

// --- The alert

void PurchaseGameLibAlertManager::QueryPurchaseAlert(const Product& product, const OnAnswer<PurchaseAlert>& onSuccess,
                                                     const OnFailure& onFailure) {
  Payment::queryPurchaseAlert(product, onSuccess, onFailure);
}

void PurchaseGameLibAlertManager::QueryPurchaseAlertSetting(const OnAnswer<PurchaseAlertSetting>& onSuccess,
                                                            const OnFailure& onFailure) {
  Payment::queryPurchaseAlertSetting(onSuccess, onFailure);
}

void PurchaseGameLibAlertManager::UpdatePurchaseAlertSetting(bool alert, double thresholdAmount,
                                                             const OnDone& onSuccess, const OnFailure& onFailure) {
  Payment::updatePurchaseAlertSetting({alert, thresholdAmount}, onSuccess, onFailure);
}

// --- The history

void PurchaseGameLibCoinLogManager::ResetHistoryCache() { Cache<TransactionHistory>::Clear(); }

void PurchaseGameLibCoinLogManager::GetCoinLog(int pageNo, int limit, int offset,
                                               const OnAnswer<TransactionHistory>& onSuccess,
                                               const OnFailure& onFailure) {
  // The key is pageNo alone, while Payment is given only offset and limit. A caller must therefore
  // use the same offset and limit for a page until ResetHistoryCache.
  Cache<TransactionHistory>::Get(
      pageNo, onSuccess, [&](const auto& keep) { Payment::queryTransactionHistory(offset, limit, keep, onFailure); });
}

}  // namespace Korvo::Purchase
