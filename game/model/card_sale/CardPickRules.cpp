/*
 * Holds the rules for picking cards to sell or store: which tab a card belongs to, how full that
 * tab is, which cards are suggested, and what they yield. Tables of member pointers link each tab
 * to its size in the user record and its limit in the configuration, so one function serves both
 * the cards at hand and the storage. The suggestion functions don't check tabs themselves and
 * expect a list such as CardsOfTab returns.
 */
#include "game/model/card_sale/CardPickRules.h"

#include "framework/http/util/ServerTime.h"
#include "game/config/ConfigRepository.h"
#include "game/config/card_sale/CardSaleConfig.h"
#include "game/data/card/CardExpandConfigValue.h"
#include "game/model/user/UserModel.h"

namespace Varek::Model::CardSale {

namespace {

using Config::CardSaleConfig;
using Limits = Data::Card::CardExpandConfigValue;
using Sizes = Data::User::UserDataRecord;
using Tab = CollectionObjectType;

// One row ties a tab to the user's present size and to the configured limit for it. A new tab
// needs a row in both tables, or SlotsOf returns empty Slots for it.
struct SlotColumns {
  Tab tab;
  int Sizes::* size;
  int Limits::* limit;
};
using SlotTable = SlotColumns[4];
constexpr SlotTable atHand = {{Tab::Weapon, &Sizes::maxCard, &Limits::maxCardNumLimit},
                              {Tab::Protector, &Sizes::maxProtector, &Limits::maxProtectorNumLimit},
                              {Tab::NightMare, &Sizes::maxNightMare, &Limits::maxNightMareNumLimit},
                              {Tab::Material, &Sizes::maxOtherCard, &Limits::maxOtherCardNumLimit}};
constexpr SlotTable inStorage = {{Tab::Weapon, &Sizes::maxStorageCard, &Limits::maxStorageCardNumLimit},
                                 {Tab::Protector, &Sizes::maxStorageProtector, &Limits::maxStorageProtectorNumLimit},
                                 {Tab::NightMare, &Sizes::maxStorageNightMare, &Limits::maxStorageNightMareNumLimit},
                                 {Tab::Material, &Sizes::maxStorageOtherCard, &Limits::maxStorageOtherCardNumLimit}};

// A card whose master is missing stands on no tab.
bool IsOnTab(const CardModel& card, Tab tab) {
  if (!card.Master()) return false;
  // Types beyond Art share the material tab. The others are cast, which needs both enums to give
  // them the same numbers.
  return tab == (card.CardType() > CardType::Art ? Tab::Material : static_cast<Tab>(card.CardType()));
}

Slots SlotsOf(const SlotTable& table, const CardModels& cards, Tab tab, const Sizes& user) {
  const auto* row = std::ranges::find(table, tab, &SlotColumns::tab);
  if (row == std::end(table)) return {};
  return {.taken = static_cast<int>(std::ranges::count_if(cards, [&](auto& card) { return IsOnTab(*card, tab); })),
          .size = user.*row->size,
          .limit = ConfigRepository::Get<Limits>().*row->limit};
}

bool IsSpare(const CardModel& card) {
  return !card.IsDeck() && !card.IsProtect() && !card.IsNightmareSearch() &&
         card.Rarity() < CardSaleConfig::CardSaleRecommendationRarity;
}

// On the material tab, being in a deck and rarity play no part; just the detail type and the
// protection count.
bool IsRecommended(const CardModel& card, Tab tab) {
  if (tab != Tab::Material) return IsSpare(card);
  return card.CardDetailType() == CardDetailType::SellMaterial && !card.IsProtect();
}

// Adds in 64 bits, so that a large sum stops at the highest int instead of overflowing.
void AddUpToMax(int& sum, int more) {
  sum = static_cast<int>(std::min<int64_t>(int64_t{sum} + more, std::numeric_limits<int>::max()));
}

}  // namespace

CardModels CardsOfTab(const CardModels& cards, Tab tab) {
  CardModels kept;
  std::ranges::copy_if(cards, std::back_inserter(kept), [&](const auto& card) { return IsOnTab(*card, tab); });
  return kept;
}

Slots Slots::AtHand(const CardModels& owned, Tab tab, const UserModel& user) {
  return SlotsOf(atHand, owned, tab, user);
}
Slots Slots::InStorage(const CardModels& stored, Tab tab, const UserModel& user) {
  return SlotsOf(inStorage, stored, tab, user);
}

int RoyalPassSlots(Tab tab, const UserModel& user) {
  // The extra slots are gone at the very moment of expiry. SlotsOf doesn't include them.
  if (ServerTime::JstNow() >= user.goldRoyalVaildTime) return 0;
  switch (tab) {
    case Tab::Weapon: return user.goldRoyalCardWeaponAdd;
    case Tab::Protector: return user.goldRoyalCardProtectorAdd;
    case Tab::NightMare: return user.goldRoyalCardNightMareAdd;
    default: return 0;
  }
}

GiftItemList YieldOf(const CardModels& cards) {
  GiftItemList gifts;
  int gold = 0;
  for (const auto& card : cards) {
    AddUpToMax(gold, card->DefaultSellPrice());
    AddUpToMax(gifts[card->GiveItemMstId()], card->MedalCount());
  }
  // Written after the loop, so gold replaces whatever was gathered under this index. An empty list
  // still yields this entry, with 0.
  gifts[CardSaleConfig::GoldItemIndex] = gold;
  return gifts;
}

bool HasHighRarity(const CardModels& cards) {
  return std::ranges::any_of(cards, [](const auto& card) {
    return card->CardType() != CardType::SellMaterial && card->Rarity() >= CardSaleConfig::ShowWarningHighRarity;
  });
}

CardModels Recommendation(const CardModels& cards, Tab tab) {
  CardModels best = cards;
  std::erase_if(best, [&](const auto& card) { return !IsRecommended(*card, tab); });
  // Cards go from the lowest rarity up, materials from the highest down, so the cut below drops
  // the least suitable.
  std::ranges::stable_sort(best, {},
                           [&](auto& card) { return tab == Tab::Material ? -card->Rarity() : card->Rarity(); });
  // The smaller size is taken because resize would otherwise lengthen a short list with empty
  // entries.
  best.resize(std::min<size_t>(best.size(), CardSaleConfig::MaxSelectableCardCount));
  return best;
}

bool OffersRecommendation(const CardModels& cards, Tab tab) {
  return std::ranges::any_of(cards, [&](const auto& card) { return IsRecommended(*card, tab) || IsSpare(*card); });
}

// Rounds up, so the last unit may pass the limit: with 950 of 1000 gold and a price of 30, 2 units
// are allowed. Without a price all owned units are, and with no room left none.
int UnitsUpToGoldLimit(int owned, int price, int gold, int goldLimit) {
  const int64_t room = int64_t{goldLimit} - gold;
  if (room <= 0) return 0;
  return price < 1 ? owned : static_cast<int>(std::min<int64_t>(owned, (room + price - 1) / price));
}

}  // namespace Varek::Model::CardSale
