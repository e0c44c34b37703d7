/*
 * Answers the payment library's operations from the store's products and the player's own orders.
 * An order is opened by queryForOrder, charged by store_charge, and granted by purchase once the
 * client sends back its receipt; restoreOrder grants the paid ones that were left over. The
 * order's state drives all of this: it decides the status that the client sees, which orders may
 * be cancelled, and which still wait. Failures are thrown as ApiError with the library's own
 * codes.
 */
#include <algorithm>

#include "engine/data/Bytes.h"
#include "partner/GamelibAPI.h"
#include "partner/PaymentError.h"
#include "partner/PaymentObjects.h"
#include "partner/Product.h"
#include "standin/SampleTexts.h"
#include "standin/server/PartnerOperation.h"
#include "standin/shop/Store.h"

namespace Standin {

using namespace Engine;
using enum OrderState;
using enum HolvetGameLib::PaymentError::ErrorCodeType;
using HolvetGameLib::Order;
using HolvetGameLib::Product;

namespace {

constexpr const char *country = "US", *currency = "USD", *timePattern = "yyyy-MM-dd HH:mm:ss";
constexpr int mostPassDays = 180;

// --- Products

bool IsOnSale(const StoreProductRecord& product, DateTime now) {
  // The start is inclusive and the end exclusive; a default end time means that the sale has no
  // end.
  return product.startTime <= now && (product.endTime == DateTime() || now < product.endTime);
}

Json Describe(const StoreProductRecord& product, Player& player) {
  // Meaningful only for a product with a limit. A limit of zero means unlimited: such a product is
  // marked consumable and reports a limited count of 0.
  const int left = product.limit - TimesBought(player, product);
  Json json =
      Json::Object({{"product_id", product.productId},
                    {"product_type", product.IsPass() ? +Product::PRODUCT_TYPE_TICKET : +Product::PRODUCT_TYPE_GEM},
                    {"name", Translated(player, product.name)},
                    {"description", Translated(player, product.description) +
                                        (product.IsPass() ? "\n" + Translated(player, product.service) : "")},
                    {"price", product.price},
                    {"formatted_price", FormatPrice(product.price)},
                    {"country_code", country},
                    {"currency_code", currency},
                    {"charge_gem", std::to_string(product.chargeGem)},
                    {"free_gem", std::to_string(product.freeGem)},
                    {"total_gem", std::to_string(product.chargeGem + product.freeGem)},
                    {"campaign_mode", product.campaignMode},
                    {"consumable", product.limit == 0 ? 1 : 0},
                    {"limited_count", product.limit > 0 ? left : 0},
                    {"start_datetime", product.startTime.ToString(timePattern) + "+09:00"}});
  // Without an end, the field is left out altogether.
  if (product.endTime != DateTime()) json.Set("end_datetime", product.endTime.ToString(timePattern));
  if (product.IsPass()) json.Set("amenity_label", product.productId).Set("ticket_valid_days", product.validDays);
  if (product.defaultProductId.empty()) return json;
  // Compares the product with its usual counterpart. If the usual one gives 100 charged and 20
  // free gems and this one 100 and 50, increase_gem is 30.
  const auto& usual = ProductOf(player.world, product.defaultProductId, QUERY_PRODUCT_LIST_ERROR);
  return json.Set("default_product_id", usual.productId)
      .Set("default_price", usual.price)
      .Set("increase_gem", product.chargeGem + product.freeGem - usual.chargeGem - usual.freeGem);
}

const PartnerOperation listProducts("queryForProductList", [](const Json&, Player& player) {
  Json products = Json::Array();
  for (const auto& product : player.world.Master().All<StoreProductRecord>()) {
    // The first test keeps unlimited products from looking sold out, since any count reaches a
    // limit of zero.
    const bool isSoldOut = product.limit > 0 && TimesBought(player, product) >= product.limit;
    // The priority comes from the size before adding, so the listed products are numbered 1, 2, 3
    // without gaps for those skipped.
    if (IsOnSale(product, player.world.Now()) && !isSoldOut)
      products.Add(Describe(product, player).Set("priority", products.Size() + 1));
  }
  return Json::Object({{"products", products}});
});

const PartnerOperation listTickets("queryTicketStatus", [](const Json&, Player& player) {
  Json tickets = Json::Array();
  // Asks by the kind of pass, so products that share a kind are all listed while the player holds
  // it.
  for (const auto& product : player.world.Master().All<StoreProductRecord>())
    if (HoldsPass(player, product.Pass())) tickets.Add(Json::Object({{"amenityLabel", product.productId}}));
  return Json::Object({{"tickets", tickets}});
});

// --- Orders

int StatusOf(OrderState state) {
  // Charged goes out as a failed commit. The states without a counterpart leave the switch and
  // count as not purchased; they are listed by name instead of a default, so that a compiler can
  // warn when a new state is added.
  switch (state) {
    case Pending: return Order::ORDER_PURCHASE_STATUS_PENDING;
    case PaidLater: return Order::ORDER_PURCHASE_STATUS_PENDING_TRANSACTION_PURCHASED;
    case Charged: return Order::ORDER_PURCHASE_STATUS_COMMIT_FAILED;
    case Granted: return Order::ORDER_PURCHASE_STATUS_COMMITTED;
    case Ordered:
    case Cancelled:
    case Lapsed:
    case Refunded: break;
  }
  return Order::ORDER_PURCHASE_STATUS_NOT_PURCHASE;
}

Json Describe(const StoreOrder& order, Player& player) {
  // The name comes from the product as it is now, but the price is the one stored in the order,
  // which later price changes don't touch.
  const auto& product = ProductOf(player.world, order.productId, SUBMIT_PRODUCT_ID_IS_NOT_EXIST);
  return Json::Object({{"purchase_id", order.purchaseId},
                       {"product_id", order.productId},
                       {"product_name", Translated(player, product.name)},
                       {"price", order.price},
                       {"formatted_price", FormatPrice(order.price)},
                       {"country_code", country},
                       {"currency_code", currency},
                       {"purchase_status", StatusOf(order.state)},
                       {"receipt", order.receipt}});
}

// Of what the client sends back only the id counts, and the receipt.
StoreOrder& OrderIn(const Json& request, Player& player, int codeWhenUnknown = SUBMIT_INVALID_ORDER) {
  // The result refers into the player's list, so callers change the stored order itself. It
  // shouldn't be kept while orders are added or erased.
  auto& orders = OrdersOf(player);
  const auto found = std::ranges::find(orders, request["purchase_id"].Text(), &StoreOrder::purchaseId);
  if (found == orders.end()) throw ApiError(codeWhenUnknown, "There is no such order");
  return *found;
}

bool HasOrder(Player& player, OrderState state) {
  return std::ranges::count(OrdersOf(player), state, &StoreOrder::state) > 0;
}

void CheckMayOrder(const StoreProductRecord& product, Player& player) {
  // The order of the checks decides which error the client sees when several apply.
  const DateTime now = player.world.Now();
  if (!IsOnSale(product, now)) throw ApiError(QUERY_ORDER_PRODUCT_ID_NOT_EXIST, "The product isn't on sale");
  if (HasOrder(player, Pending)) throw ApiError(QUERY_ORDER_EXIST_UNFINISHED_PENDING_ORDER, "A payment is pending");
  // A player without a monthly limit skips this. With a limit of 5,000 and 4,200 spent, a price of
  // 800 is accepted and 801 is refused.
  if (const auto limit = MonthlyLimitOf(player); limit && SpentThisMonth(player) + product.price > *limit)
    throw ApiError(QUERY_ORDER_EXCEEDED_MAX_AMOUNT, "The month's limit is reached");
  // Looks at where the pass would end after this purchase. If it still runs for 160 days, 20 more
  // reach exactly 180 and are accepted, while 30 more are refused.
  if (PassEndOf(player, product.Pass()).AddDays(product.validDays) > now.AddDays(mostPassDays))
    throw ApiError(QUERY_ORDER_TICKET_OVER_MAX_VALID_DAYS, "The pass would last too long");
}

// A new order takes the place of one that was never bought, so that none gets past a limit by waiting.
const PartnerOperation order("queryForOrder", [](const Json& request, Player& player) {
  const auto& product = ProductOf(player.world, request["product_id"].Text(), QUERY_ORDER_PRODUCT_ID_NOT_EXIST);
  CheckMayOrder(product, player);
  auto& orders = OrdersOf(player);
  // Runs after CheckMayOrder, so a refused request keeps the earlier unpaid order. Orders in other
  // states stay.
  std::erase_if(orders, [](const StoreOrder& each) { return each.state == Ordered; });
  // Eight random bytes make an id of 16 hexadecimal digits. The price is fixed here, at the time
  // of ordering.
  orders.push_back({ToHexadecimal(RandomBytes(8)), product.productId, product.price, Ordered, player.world.Now()});
  return Describe(orders.back(), player);
});

const PartnerOperation charge("store_charge", [](const Json& request, Player& player) {
  StoreOrder& order = OrderIn(request, player);
  // Works on the stored order, which is described afterwards so that the answer has its new state
  // and receipt.
  Charge(player, order);
  return Describe(order, player);
});

const PartnerOperation cancel("store_cancel", [](const Json& request, Player& player) {
  // Orders in other states are left as they are, and the answer is the same empty object.
  if (StoreOrder& order = OrderIn(request, player); order.state == Ordered) order.state = Cancelled;
  return Json::Object();
});

const PartnerOperation grant("purchase", [](const Json& request, Player& player) {
  StoreOrder& order = OrderIn(request, player, SUBMIT_INVALID_RECEIPT);
  // The empty test is needed because an order without a receipt would otherwise match a request
  // that has none either.
  if (order.receipt.empty() || order.receipt != request["receipt"].Text())
    throw ApiError(SUBMIT_INVALID_RECEIPT, "The store hasn't written this receipt");
  Grant(player, order);
  return Json::Object();
});

const PartnerOperation submitted("querySubmittedOrder", [](const Json& request, Player& player) {
  const StoreOrder& order = OrderIn(request, player);
  // Orders in earlier states are an error here; queryUnfinishedOrders is the operation that lists
  // those still open.
  if (order.state != Granted) throw ApiError(SUBMIT_INVALID_ORDER, "The order hasn't been granted");
  return Describe(order, player);
});

// --- Unfinished orders

// What the last restore made of an order.
struct RestoredOrder {
  StoreOrder order;
  int errorCode{};
  std::string errorMessage;
  RECORD(RestoredOrder, order, errorCode, errorMessage)
};

bool HasUngrantedOrder(Player& player) { return std::ranges::any_of(OrdersOf(player), &StoreOrder::WaitsForGrant); }

Json UnfinishedOrders(Player& player) {
  Json orders = Json::Array();
  for (const StoreOrder& order : OrdersOf(player))
    if (order.IsUnfinished()) orders.Add(Describe(order, player));
  // Throws instead of giving an empty list, which spares the callers a test of their own.
  if (orders.Size() == 0) throw ApiError(RESTORE_ORDER_NO_REMAIN_ORDER, "There is no unfinished order");
  return orders;
}

const PartnerOperation unfinishedOrder("queryUnfinishedOrder", [](const Json&, Player& player) {
  // There is a first element here, because an empty list has already been thrown as an error.
  return UnfinishedOrders(player).Items().front();
});
const PartnerOperation unfinishedOrders("queryUnfinishedOrders", [](const Json&, Player& player) {
  return Json::Object({{"orders", UnfinishedOrders(player)}});
});

const PartnerOperation confirm("confirmPurchaseTransaction", [](const Json&, Player& player) {
  // The status is text, not a JSON boolean.
  return Json::Object({{"status", HasUngrantedOrder(player) ? "true" : "false"}});
});

// An order that is refused doesn't keep the others from being granted.
const PartnerOperation restore("restoreOrder", [](const Json&, Player& player) {
  // Checked before the old results are cleared, so a call with nothing to restore leaves the last
  // results readable.
  if (!HasUngrantedOrder(player)) throw ApiError(RESTORE_ORDER_NO_REMAIN_ORDER, "There is no paid order");
  auto& results = player.All<RestoredOrder>();
  results.clear();
  for (StoreOrder& order : OrdersOf(player)) {
    if (!order.WaitsForGrant()) continue;
    try {
      Grant(player, order);
      results.push_back({order});
    } catch (const ApiError& error) {
      // Only an ApiError counts as a refusal and lets the loop go on; another exception ends the
      // whole request.
      results.push_back({order, error.code, error.what()});
    }
  }
  // Reports the first failure once all orders were tried. If the second of three is refused, the
  // first and third are granted all the same, and the client gets the second one's code. The full
  // list remains available through queryRestoreOrderResults.
  for (const RestoredOrder& result : results)
    if (result.errorCode) throw ApiError(result.errorCode, result.errorMessage);
  return Json::Object();
});

const PartnerOperation restoreResults("queryRestoreOrderResults", [](const Json&, Player& player) {
  Json results = Json::Array();
  // Reads what the last restore stored and grants nothing itself; before any restore the list is
  // empty.
  for (const RestoredOrder& result : player.All<RestoredOrder>())
    results.Add(Json::Object({{"order", Describe(result.order, player)},
                              {"success", result.errorCode == 0},
                              {"error_code", result.errorCode},
                              {"error_message", result.errorMessage}}));
  return Json::Object({{"results", results}});
});

const PartnerOperation messages("messageHandler", [](const Json&, Player& player) {
  constexpr int paid = static_cast<int>(HolvetGameLib::GamelibAPI::MessageCode::GemPurchased);
  Json messages = Json::Array();
  // Nothing is marked as told, so an order is announced on each call for as long as it stays in
  // this state. The message is the product's id.
  for (const StoreOrder& order : OrdersOf(player))
    if (order.state == PaidLater) messages.Add(Json::Object({{"code", paid}, {"message", order.productId}}));
  return Json::Object({{"messages", messages}, {"has_pending_order", HasOrder(player, Pending)}});
});

// --- This store sells no subscriptions

Json ListNothing(const Json&, Player&) {
  // One answer serves all four operations below, so it has the empty lists of both products and
  // subscriptions.
  return Json::Object({{"products", Json::Array()}, {"subscriptions", Json::Array()}, {"has_next", false}});
}
const PartnerOperation subscriptionProducts("querySubscriptionProductList", ListNothing);
const PartnerOperation subscriptions("querySubscriptionStatus", ListNothing);
const PartnerOperation subscriptionHistory("querySubscriptionHistory", ListNothing);
const PartnerOperation restoreSubscriptions("restoreSubscriptionTransaction", ListNothing);

}  // namespace
}  // namespace Standin
