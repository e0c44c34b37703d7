#pragma once
#include "game/data/shop/RoyalUserType.h"
#include "standin/World.h"

// Buying has two parties. The store charges an order, once, and writes a receipt; the partner's ledger grants what a
// receipt stands for, once. An order between the two is unfinished.
namespace Standin {

using Varek::Model::Shop::RoyalUserType;

// A row of the table StoreProduct. Prices are US dollars.
struct StoreProductRecord {
  std::string productId, name, description, iconResourceName;
  double price{};
  int chargeGem{}, freeGem{};
  int campaignMode{};
  std::string defaultProductId;  // of a campaign: the usual product
  int limit{};                   // how often a player may buy it until it ends; 0: any number of times
  Engine::DateTime startTime, endTime;
  int royalUserType{};  // the pass that it is; -1: none
  int validDays{};
  int royalMedals{};    // that come with a pass
  std::string service;  // what the pass does

  RoyalUserType Pass() const { return static_cast<RoyalUserType>(royalUserType); }
  bool IsPass() const { return Pass() != RoyalUserType::None; }
  RECORD(StoreProductRecord, productId, name, description, iconResourceName, price, chargeGem, freeGem, campaignMode,
         defaultProductId, limit, startTime, endTime, royalUserType, validDays, royalMedals, service)
};

// Ordered leads to Charged, or by Pending to PaidLater, and these two to Granted or Refunded.
ENUM(OrderState, Ordered, Cancelled, Pending, Lapsed, Charged, PaidLater, Granted, Refunded)

struct StoreOrder {
  std::string purchaseId, productId;
  double price{};
  OrderState state{};
  Engine::DateTime time;  // of its last step at the store
  std::string receipt;
  Engine::DateTime offerEnd;  // when it was granted: of an offer that comes again, this says the round

  bool WaitsForGrant() const { return state == OrderState::Charged || state == OrderState::PaidLater; }
  bool IsUnfinished() const { return WaitsForGrant() || state == OrderState::Pending; }
  RECORD(StoreOrder, purchaseId, productId, price, state, time, receipt, offerEnd)
};

// What the player does in the store's window: player.One<StoreVisit>().outcome = StoreOutcome::PayLater.
ENUM(StoreOutcome, Pay, Cancel, AskGuardian, PayLater)
struct StoreVisit {
  StoreOutcome outcome{};
  RECORD(StoreVisit, outcome)
};

// Throws ApiError with this code when there is no such product.
const StoreProductRecord& ProductOf(World& world, const std::string& productId, int codeWhenUnknown);
std::string FormatPrice(double price);
// A product's texts stand under its id without the last character.
inline std::string ServiceTextOf(const StoreProductRecord& pass) {
  return "Server/" + pass.productId.substr(0, pass.productId.size() - 1) + "/service";
}

// All of the player's orders; those that have been pending for 72 hours have lapsed.
std::vector<StoreOrder>& OrdersOf(Player& player);
void Charge(Player& player, StoreOrder& order);  // throws ApiError unless it is paid by the end
void PayPendingOrders(Player& player);
// Gives crystals and days. When the product's limit is reached the money goes back, and ApiError says so.
void Grant(Player& player, StoreOrder& order);

// Since the offer last began anew.
int TimesBought(Player& player, const StoreProductRecord& product);
double SpentThisMonth(Player& player);  // with what is pending
// The most that the player's age lets them spend in a month; none when it sets no limit.
std::optional<double> MonthlyLimitOf(Player& player);

Engine::DateTime PassEndOf(Player& player, RoyalUserType type);  // the smallest date-time for one never held
inline bool HoldsPass(Player& player, RoyalUserType type) { return PassEndOf(player, type) > player.world.Now(); }
// How long the player has what every pass brings.
Engine::DateTime RoyalEndOf(Player& player);
inline bool IsRoyal(Player& player) { return RoyalEndOf(player) > player.world.Now(); }

}  // namespace Standin
