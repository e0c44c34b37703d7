#include "partner/Product.h"

#include <fmt/format.h>

namespace HolvetGameLib {

int Product::getProductType() const {
  if (!mJsonData.Has("product_type") && !getSubscriptionLabel().empty()) return PRODUCT_TYPE_SUBSCRIPTION;
  return readAsInt("product_type");
}

std::string Product::getFormattedPrice() const {
  if (mJsonData.Has("formatted_price") || !mJsonData.Size()) return readAsString("formatted_price");
  const std::string& currency = getCurrencyCode();
  if (currency.empty() || currency == "JPY") return fmt::format("¥{}", getPrice());
  return fmt::format("{} {}", currency, getPrice());
}

// A number, or the unit's first letter.
int Product::readAsPeriodUnit(std::string_view key) const {
  constexpr std::string_view letters = "DWMY";
  const std::string& text = readAsString(key);
  const size_t place = text.size() == 1 ? letters.find(text) : letters.npos;
  return place == letters.npos ? readAsInt(key) : SUBSCRIPTION_PERIOD_UNIT_DAY + static_cast<int>(place);
}

}  // namespace HolvetGameLib
