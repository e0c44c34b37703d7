/*
 * Takes a store order from payment to delivery, with order.state as its memory. Charge settles a
 * new order by the outcome in the player's StoreVisit, PayPendingOrders pays what was left
 * pending, and Grant hands out crystals, pass and medals. The orders are read through OrdersOf,
 * which first lets pending ones lapse, so counts and sums see their present state.
 */
#include "standin/shop/Store.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/data/Bytes.h"
#include "game/model/medal_trade/MedalTradeModels.h"
#include "partner/PaymentError.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/TimeLimitedItems.h"
#include "standin/server/ApiError.h"
#include "standin/shop/Purse.h"

namespace Standin {

using namespace Engine;
using Varek::MedalTradeSeriesMstModel;
using Varek::Data::Mst::MedalTradeSeriesMstRecord;
using enum OrderState;
using enum HolvetGameLib::PaymentError::ErrorCodeType;

namespace {

constexpr int hoursToPay = 72, medalDays = 60;

struct HeldPass {
  int royalUserType{};
  DateTime endTime;
  RECORD(HeldPass, royalUserType, endTime)
};

void TakePayment(Player& player, StoreOrder& order, OrderState state) {
  order.state = state;
  order.time = player.world.Now();
  // The receipt marks an order as paid; Charge takes a settled one without it as cancelled.
  order.receipt = ToHexadecimal(RandomBytes(16));
}

// The days come after those that are left.
void ExtendPass(Player& player, const StoreProductRecord& product) {
  // With 10 days left, a pass of 30 days ends in 40. One that is over, or was never held, has an
  // end before now, so the 30 days start now.
  const DateTime end = std::max(PassEndOf(player, product.Pass()), player.world.Now()).AddDays(product.validDays);
  auto& passes = player.All<HeldPass>();
  std::erase_if(passes, [&](const HeldPass& pass) { return pass.royalUserType == product.royalUserType; });
  passes.push_back({product.royalUserType, end});
  if (product.Pass() == RoyalUserType::Gold) UserDataOf(player).goldRoyalVaildTime = end;
}

void GiveRoyalMedals(Player& player, int num) {
  const auto* series = player.world.Master().Find(&MedalTradeSeriesMstRecord::medalTradeSeriesMstId,
                                                  MedalTradeSeriesMstModel::royalMedalTradeSeriesMstId);
  // When the tables lack the series, the purchase goes through without medals.
  if (series && num > 0) GiveBatch(player, series->itemMstId, num, player.world.Now().AddDays(medalDays));
}

}  // namespace

// The reference points into the master data, which the server replaces when a new day begins, so
// it mustn't be kept beyond the call.
const StoreProductRecord& ProductOf(World& world, const std::string& productId, int codeWhenUnknown) {
  const auto& products = world.Master().All<StoreProductRecord>();
  const auto found = std::ranges::find(products, productId, &StoreProductRecord::productId);
  if (found == products.end()) throw ApiError(codeWhenUnknown, "There is no such product");
  return *found;
}

std::string FormatPrice(double price) { return fmt::format("${:.2f}", price); }

std::vector<StoreOrder>& OrdersOf(Player& player) {
  auto& orders = player.All<StoreOrder>();
  for (StoreOrder& order : orders) {
    order.time = player.world.Past(order.time);
    // No timer does this: an order pending since Monday 10:00 lapses when it is first read after
    // Thursday 10:00, and can't be paid any more.
    if (order.state == Pending && player.world.Now() >= order.time.AddHours(hoursToPay)) order.state = Lapsed;
  }
  return orders;
}

// Only a new order is decided here. A repeated call skips that block and reports the same result:
// it returns for a paid order and throws for a pending or cancelled one.
void Charge(Player& player, StoreOrder& order) {
  const StoreOutcome outcome = player.One<StoreVisit>().outcome;
  if (order.state == Ordered) {
    if (outcome == StoreOutcome::Pay) return TakePayment(player, order, Charged);
    order.state = outcome == StoreOutcome::Cancel ? Cancelled : Pending;
    order.time = player.world.Now();
    // The order is Pending in this case, too, but the first call gets an error of its own; later
    // ones get SUBMIT_PENDING.
    if (outcome == StoreOutcome::AskGuardian) throw ApiError(SUBMIT_FAMILY_DEFFERED, "A guardian has been asked");
  }
  if (order.state == Pending) throw ApiError(SUBMIT_PENDING, "The payment is pending");
  if (order.receipt.empty()) throw ApiError(SUBMIT_CANCELED, "The purchase was cancelled");
}

void PayPendingOrders(Player& player) {
  for (StoreOrder& order : OrdersOf(player))
    if (order.state == Pending) TakePayment(player, order, PaidLater);
}

void Grant(Player& player, StoreOrder& order) {
  if (order.state == Granted) throw ApiError(SUBMIT_DUPLICATE_PURCHASE_ID, "The receipt has been used");
  const auto& product = ProductOf(player.world, order.productId, SUBMIT_PRODUCT_ID_IS_NOT_EXIST);
  // With a limit of 1, a second order finds 1 >= 1 and is refunded. The state is set before the
  // throw, so another try with this order ends the same way.
  if (product.limit > 0 && TimesBought(player, product) >= product.limit) order.state = Refunded;
  if (order.state == Refunded) throw ApiError(SUBMIT_EXCEEDED_PURCHASE_COUNT_LIMIT, "The product was bought too often");
  ChangeGems(player, {product.chargeGem, product.freeGem}, product.name, order.price);
  if (product.IsPass()) ExtendPass(player, product);
  GiveRoyalMedals(player, product.royalMedals);
  order.state = Granted;
  // Notes in which run of the offer this was bought, for TimesBought.
  order.offerEnd = product.endTime;
}

// A limit holds for one run of an offer, told by its end: a purchase from the run until 31 May
// doesn't count in the one until 30 June.
int TimesBought(Player& player, const StoreProductRecord& product) {
  int times = 0;
  for (StoreOrder& order : OrdersOf(player)) {
    if (order.productId != product.productId || order.state != Granted) continue;
    if (order.offerEnd == DateTime()) order.offerEnd = product.endTime;  // older orders may have none yet
    if (order.offerEnd == product.endTime) times++;
  }
  return times;
}

double SpentThisMonth(Player& player) {
  const DateTime now = player.world.Now(), first(now.Year(), now.Month(), 1);
  double spent = 0;
  for (const StoreOrder& order : OrdersOf(player))
    if (order.time >= first && (order.state == Granted || order.IsUnfinished())) spent += order.price;
  return spent;
}

// Without such a pass the end is the default DateTime, which lies before any real time, so callers
// can compare it with now.
DateTime PassEndOf(Player& player, RoyalUserType type) {
  const auto& passes = player.All<HeldPass>();
  const auto found = std::ranges::find(passes, static_cast<int>(type), &HeldPass::royalUserType);
  return found == passes.end() ? DateTime() : found->endTime;
}

DateTime RoyalEndOf(Player& player) {
  DateTime end;
  for (const HeldPass& pass : player.All<HeldPass>()) end = std::max(end, pass.endTime);
  return end;
}

}  // namespace Standin
