/*
 * Collects news about purchases until it is fetched, in lists where a purchase id stands at most
 * once, and in a plain list of errors. A finished order enters the finished list and a pool of
 * revenue, and leaves the waiting list. Flushing or sending empties a list as it is read, so no
 * entry is handed out twice.
 */
#include "game/event_handler/game_lib_impl/PendingOrderData.h"

#include <algorithm>

#include "game/util/adjust/VarekAdjust.h"

namespace Varek::EventHandler::GameLibImpl {

// The predicate holds a reference to the id, which must outlive it; a temporary lasts through the
// call it is passed in.
static auto HasId(const std::string& purchaseId) {
  return [&purchaseId](const auto& entry) { return entry.first == purchaseId; };
}

template <class Value>
static void Put(std::vector<std::pair<std::string, Value>>& entries, const std::string& purchaseId, Value value) {
  // A known id keeps its place and gets the new value: after A, B and A again, the order is still
  // A, B.
  const auto found = std::ranges::find_if(entries, HasId(purchaseId));
  if (found == entries.end())
    entries.emplace_back(purchaseId, std::move(value));
  else
    found->second = std::move(value);
}

void PendingOrderData::AddFinishedOrder(const std::string& purchaseId, const std::string& price,
                                        const std::string& productName, double rawPrice,
                                        const std::string& currencyCode) {
  Put(Instance().finishedOrderDic, purchaseId, {price, productName});
  Put(Instance().poolOrderDicForAdjustEvent, purchaseId, {rawPrice, currencyCode});
  // Otherwise the player would be told that the same order is both finished and waiting.
  std::erase_if(Instance().unfinishedOrderDic, HasId(purchaseId));
}

void PendingOrderData::AddUnFinishedOrders(const std::vector<Purchase::Order>& orders) {
  for (const auto& order : orders) {
    if (std::ranges::any_of(Instance().finishedOrderDic, HasId(order.getPurchaseId()))) continue;
    Put(Instance().unfinishedOrderDic, order.getPurchaseId(), {order.getFormattedPrice(), order.getProductName()});
  }
}

void PendingOrderData::AddExceededPurchaseCountError(const Purchase::GameLibErrorModel& errorModel) {
  Instance().exceededPurchaseCountErrorList.push_back(errorModel);
}

std::vector<PendingOrderData::Order> PendingOrderData::Flush(ByPurchaseId<Order>& orders) {
  std::vector<Order> flushed;
  for (auto& [purchaseId, order] : std::exchange(orders, {})) flushed.push_back(std::move(order));
  return flushed;
}

std::vector<std::string> PendingOrderData::FlushExceededPurchaseCountProductIds() {
  // Clearing still counts: it makes HasExceededPurchaseCountOrders false again, so the notice
  // comes once.
  Instance().exceededPurchaseCountErrorList.clear();
  return {};
}

void PendingOrderData::SendAdjustEvents() {
  // The pool is emptied before the first event goes out, so a second call finds nothing to report.
  for (const auto& [purchaseId, revenue] : std::exchange(Instance().poolOrderDicForAdjustEvent, {}))
    VarekAdjust::OnOrderPurchase(revenue.rawPrice, revenue.currencyCode);
}

void PendingOrderData::Clear() {
  Instance().unfinishedOrderDic.clear();
  Instance().finishedOrderDic.clear();
  Instance().poolOrderDicForAdjustEvent.clear();
  Instance().exceededPurchaseCountErrorList.clear();
}

}  // namespace Varek::EventHandler::GameLibImpl
