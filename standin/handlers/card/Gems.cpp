#include "engine/data/Bytes.h"
#include "partner/PaymentError.h"
#include "partner/PaymentObjects.h"
#include "standin/SampleTexts.h"
#include "standin/server/PartnerOperation.h"
#include "standin/shop/Purse.h"
#include "standin/shop/Store.h"

namespace Standin {

using namespace Engine;
using HolvetGameLib::PaymentError;
using HolvetGameLib::Transaction;

namespace {

struct Payback {
  std::string code;
  RECORD(Payback, code)
};

Json Describe(const Gems& gems) {
  return Json::Object(
      {{"balance_charge_gem", gems.charge}, {"balance_free_gem", gems.free}, {"balance_total_gem", gems.Total()}});
}

Json Describe(const GemTransaction& change, const Player& player) {
  const int type = change.charge + change.free < 0 ? Transaction::TYPE_CONSUME_GEM
                   : change.charge > 0             ? Transaction::TYPE_PURCHASE_CHARGE_GEM
                                                   : Transaction::TYPE_ISSUING_FREE_GEM;
  return Json::Object({{"transaction_type", std::to_string(type)},
                       {"date", change.date.ToString("yyyy-MM-dd HH:mm:ss")},
                       {"reason", Translated(player, change.reason)},
                       {"balance_change_charge", std::to_string(change.charge)},
                       {"balance_change_free", std::to_string(change.free)},
                       {"price", change.price},
                       {"formatted_price", change.price > 0 ? FormatPrice(change.price) : ""}});
}

const PartnerOperation balance("queryBalance", [](const Json&, Player& player) { return Describe(GemsOf(player)); });

const PartnerOperation refund("queryRefundBalance", [](const Json&, Player& player) {
  std::string& code = player.One<Payback>().code;
  if (code.empty()) code = ToHexadecimal(RandomBytes(5));
  return Describe(GemsOf(player)).Set("payback_code", code);
});

const PartnerOperation history("queryTransactionHistory", [](const Json& request, Player& player) {
  const int64_t offset = request["offset"].Int(), limit = request["limit"].Int();
  if (offset < 0 || limit < 1) throw ApiError(PaymentError::COMMON_PAYMENT_INVALID_PARAMETER, "There is no such page");
  const auto& changes = player.All<GemTransaction>();
  Json page = Json::Array();
  for (int64_t i = offset; i < offset + limit && i < std::ssize(changes); i++)
    page.Add(Describe(changes.rbegin()[i], player));
  return Json::Object({{"offset", std::to_string(offset)},
                       {"limit", std::to_string(limit)},
                       {"has_next", offset + limit < std::ssize(changes)},
                       {"transactions", page}});
});

}  // namespace
}  // namespace Standin
