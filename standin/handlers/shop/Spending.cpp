/*
 * Keeps a player's registered age and spending alert, and answers the operations that ask for them
 * or change them. registerAge stores what the player tells, and AgeGroupOf derives the group from
 * it at the world's present time, so a child becomes a youth and later an adult without
 * registering again. MonthlyLimitOf turns the group into a limit, which verifyAge reports. The
 * alert is stored apart from the age and has no influence on that limit.
 */
#include "partner/PaymentError.h"
#include "standin/server/PartnerOperation.h"
#include "standin/shop/Store.h"

// How much a player may spend in a month, and from how much on they want to be warned.
namespace Standin {

using namespace Engine;
using enum HolvetGameLib::PaymentError::ErrorCodeType;

namespace {

constexpr const char* birthdayPattern = "yyyy-MM-dd";
enum AgeGroup { Unknown, Child, Youth, Adult };

struct RegisteredAge {
  bool isRegistered{};
  std::string birthday;  // an adult needn't tell

  AgeGroup GroupAt(DateTime now) const {
    if (!isRegistered) return Unknown;
    const auto born = DateTime::Parse(birthday, birthdayPattern);
    // Somebody born on 2010-05-01 is a child up to the first instant of 2026-05-01, a youth after
    // it, and an adult after that of 2030-05-01. A birthday that can't be parsed counts as an
    // adult's, which is why registerAge checks the text first.
    return !born || born->AddYears(20) < now ? Adult : born->AddYears(16) < now ? Youth : Child;
  }
  RECORD(RegisteredAge, isRegistered, birthday)
};

struct SpendingAlert {
  bool isOn{};
  double threshold{};
  RECORD(SpendingAlert, isOn, threshold)
};

AgeGroup AgeGroupOf(Player& player) { return player.One<RegisteredAge>().GroupAt(player.world.Now()); }

const PartnerOperation registerAge("registerAge", [](const Json& request, Player& player) {
  const DateTime now = player.world.Now();
  const RegisteredAge told{true, request["birthday"].Text()};
  // MaxValue stands in for text that can't be parsed, so one comparison refuses both nonsense and
  // a birthday in the future.
  if (!told.birthday.empty() && DateTime::Parse(told.birthday, birthdayPattern).value_or(DateTime::MaxValue()) > now)
    throw ApiError(COMMON_PAYMENT_INVALID_PARAMETER, "That is no birthday");
  const bool isMinor = told.GroupAt(now) != Adult;
  if (isMinor != request["is_minor"].Bool())
    throw ApiError(REGISTER_AGE_CONTRADICT_AGE_GROUP_BIRTHDAY, "The birthday says otherwise");

  RegisteredAge& known = player.One<RegisteredAge>();
  // The group comes from the old record, so it has to be read before that is overwritten. Unknown
  // passes both checks below: a first registration is free to tell either age.
  const AgeGroup group = known.GroupAt(now);
  if (group == Adult && isMinor) throw ApiError(REGISTER_AGE_CHANGE_ADULT_TO_MINOR, "An adult stays one");
  if ((group == Child || group == Youth) && told.birthday != known.birthday)
    throw ApiError(REGISTER_AGE_UPDATE_MINOR_USER_BIRTHDAY, "A minor's birthday can't be changed");
  known = told;
  return Json::Object();
});

const PartnerOperation verifyAge("verifyAge", [](const Json&, Player& player) {
  // A limit of 0 means that there is none, as for an adult or an unknown age.
  return Json::Object({{"age_group", static_cast<int>(AgeGroupOf(player))},
                       {"birthday", player.One<RegisteredAge>().birthday},
                       {"limit", MonthlyLimitOf(player).value_or(0)}});
});

const PartnerOperation queryAlert("queryPurchaseAlert", [](const Json& request, Player& player) {
  const auto& product =
      ProductOf(player.world, request["product_id"].Text(), QUERY_PURCHASE_ALERT_PRODUCT_ID_NOT_EXIST);
  const SpendingAlert& alert = player.One<SpendingAlert>();
  // The product asked about counts as if it were bought already. With a threshold of 100 and 80
  // spent, a price of 20 gives no warning, one of 21 does.
  const bool isAbove = SpentThisMonth(player) + product.price > alert.threshold;
  return Json::Object({{"purchaseAlert", alert.isOn}, {"displayAlert", alert.isOn && isAbove}});
});

const PartnerOperation querySetting("queryPurchaseAlertSetting", [](const Json&, Player& player) {
  const SpendingAlert& alert = player.One<SpendingAlert>();
  return Json::Object({{"purchaseAlert", alert.isOn}, {"thresholdAmount", alert.threshold}});
});

const PartnerOperation updateSetting("updatePurchaseAlertSetting", [](const Json& request, Player& player) {
  player.One<SpendingAlert>() = {request["purchaseAlert"].Bool(), request["thresholdAmount"].Double()};
  return Json::Object();
});

}  // namespace

std::optional<double> MonthlyLimitOf(Player& player) {
  switch (AgeGroupOf(player)) {
    case Child: return 50;
    case Youth: return 200;
    case Unknown:
    case Adult: break;
  }
  return std::nullopt;
}

}  // namespace Standin
