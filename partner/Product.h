#pragma once
#include "partner/PluginObjectBase.h"

namespace HolvetGameLib {

// Something that the store sells. Its times are texts, as Japan's clocks show them; the start has its offset too.
struct Product : PluginObjectBase {
  using PluginObjectBase::PluginObjectBase;

  enum : int { CAMPAIGN_TYPE_NOT_CAMPAIGN, CAMPAIGN_TYPE_APPLYING_CAMPAIGN, CAMPAIGN_TYPE_CAMPAIGN_ONLY };
  enum : int { PRODUCT_TYPE_GEM, PRODUCT_TYPE_TICKET, PRODUCT_TYPE_SUBSCRIPTION };
  enum : int {
    SUBSCRIPTION_PERIOD_UNIT_NONE,
    SUBSCRIPTION_PERIOD_UNIT_DAY,
    SUBSCRIPTION_PERIOD_UNIT_WEEK,
    SUBSCRIPTION_PERIOD_UNIT_MONTH,
    SUBSCRIPTION_PERIOD_UNIT_YEAR
  };

  const std::string& getProductId() const { return readAsString("product_id"); }
  int getProductType() const;
  const std::string& getName() const { return readAsString("name"); }
  const std::string& getDescription() const { return readAsString("description"); }
  const std::string& getThumbnail() const { return readAsString("thumbnail_url"); }
  int getPriority() const { return readAsInt("priority"); }

  double getPrice() const { return readAsDouble("price"); }
  std::string getFormattedPrice() const;  // the store's text; without one "¥120" or "USD 0.99"
  const std::string& getCountryCode() const { return readAsString("country_code"); }
  const std::string& getCurrencyCode() const { return readAsString("currency_code"); }

  // The gems that it brings.
  int getCharge() const { return readAsInt("charge_gem"); }
  int getFree() const { return readAsInt("free_gem"); }
  int getBonus() const { return readAsInt("bonus_gem"); }
  int getTotal() const { return readAsInt("total_gem"); }

  // A campaign, and the usual product that it stands for.
  int getCampaignType() const { return readAsInt("campaign_type"); }
  int getCampaignMode() const { return readAsInt("campaign_mode"); }
  const std::string& getStartDatetime() const { return readAsString("start_datetime"); }
  const std::string& getEndDatetime() const { return readAsString("end_datetime"); }
  const std::string& getDefaultProductId() const { return readAsString("default_product_id"); }
  int getDefaultTier() const { return readAsInt("default_price_tier"); }
  double getDefaultPrice() const { return readAsDouble("default_price"); }
  int getIncreaseGem() const { return readAsInt("increase_gem"); }

  // What isn't consumable can be bought once, or as often as its count says.
  int getConsumable() const { return readAsInt("consumable"); }
  int getLimitedCount() const { return readAsInt("limited_count"); }
  const std::string& getLimitedDatetime() const { return readAsString("limited_datetime"); }

  // Of a ticket.
  const std::string& getAmenityLabel() const { return readAsString("amenity_label"); }
  int getTicketValidDays() const { return readAsInt("ticket_valid_days"); }
  int getTicketIssuingGem() const { return readAsInt("ticket_issuing_gem"); }

  // Of a subscription.
  const std::string& getSubscriptionLabel() const { return readAsString("subscription_label"); }
  int getSubscriptionTerm() const { return readAsInt("term"); }
  int getSubscriptionTermUnit() const { return readAsPeriodUnit("term_unit"); }
  int getSubscriptionFreeTerm() const { return readAsInt("free_term"); }
  int getSubscriptionFreeTermUnit() const { return readAsPeriodUnit("free_term_unit"); }

 private:
  int readAsPeriodUnit(std::string_view key) const;
};

class ProductList : public PluginObjectBase {
 public:
  ProductList() = default;
  explicit ProductList(Json data) : PluginObjectBase(std::move(data)), mProducts(readList<Product>("products")) {}

  const std::vector<Product>& getProducts() const { return mProducts; }
  int getProductCount() const { return static_cast<int>(mProducts.size()); }
  // None outside the list.
  const Product* getProduct(int index) const {
    return index >= 0 && index < getProductCount() ? &mProducts[static_cast<size_t>(index)] : nullptr;
  }
  int getWelcome() const { return readAsInt("welcome"); }

 private:
  std::vector<Product> mProducts;
};

// A ticket that the player holds, by the label of its product.
struct Ticket : PluginObjectBase {
  using PluginObjectBase::PluginObjectBase;
  const std::string& AmenityLabel() const { return readAsString("amenityLabel"); }
  static std::vector<Ticket> parseList(const PluginObjectBase& answer) { return answer.readList<Ticket>("tickets"); }
};

}  // namespace HolvetGameLib
