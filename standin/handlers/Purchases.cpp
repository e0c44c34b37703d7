/*
 * Answers the client's questions about gems, refunds and orders. The two balances read the
 * player's gems, and each question about an unfinished order ends in the same error.
 */
#include "engine/data/Bytes.h"
#include "standin/PartnerOperation.h"
#include "standin/Purse.h"

namespace Standin {

using namespace Engine;

namespace {

constexpr int noUnfinishedOrder = 17'000;

struct Payback {
  std::string code;
  RECORD(Payback, code)
};

const PartnerOperation balance("queryBalance", [](const Json&, Player& player) {
  const Gems& gems = GemsOf(player);
  return Json::Object({{"balance_charge_gem", gems.charge},
                       {"balance_free_gem", gems.free},
                       {"balance_total_gem", gems.charge + gems.free}});
});

const PartnerOperation refund("queryRefundBalance", [](const Json&, Player& player) {
  std::string& code = player.One<Payback>().code;
  // The code is made at the first request and kept with the player, so later requests show the
  // same one. Five random bytes make ten hexadecimal digits.
  if (code.empty()) code = ToHexadecimal(RandomBytes(5));
  // The balance goes out as text here, but as a number in queryBalance.
  return Json::Object({{"balance_charge_gem", std::to_string(GemsOf(player).charge)}, {"payback_code", code}});
});

// What is bought here is delivered at once.
Json FindNoOrder(const Json&, Player&) { throw ApiError(noUnfinishedOrder, "There is no unfinished order"); }
const PartnerOperation unfinishedOrder("queryUnfinishedOrder", FindNoOrder);
const PartnerOperation unfinishedOrders("queryUnfinishedOrders", FindNoOrder);
const PartnerOperation restoreOrder("restoreOrder", FindNoOrder);
// The status is the text "false", not a JSON boolean.
const PartnerOperation confirmPurchase("confirmPurchaseTransaction",
                                       [](const Json&, Player&) { return Json::Object({{"status", "false"}}); });

}  // namespace

}  // namespace Standin
