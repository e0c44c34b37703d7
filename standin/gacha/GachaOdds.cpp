/*
 * Computes the chance of each card in a draw, for drawing and for display alike. The constructor
 * gathers the cards of one rate from the odds table; Remove and Choose then change the list or its
 * shares. Each of these ends in Weigh, which must follow any such change, since Draw and Page read
 * only the finished percentages. AtLeast narrows a copy and leaves the original as it was.
 */
#include "standin/gacha/GachaOdds.h"

#include <algorithm>
#include <map>

#include "engine/data/Format.h"
#include "standin/Dice.h"
#include "standin/gacha/Gachas.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek;

namespace {
// Weights within a rarity, where an ordinary card has 1.
constexpr int sharesOfPickup = 3, sharesOfChosen = 10;
}

GachaOdds::GachaOdds(World& world, int gachaRateId) : world(world) {
  for (const auto& row : world.Master().All<GachaOddsRecord>()) {
    if (row.gachaRateId != gachaRateId) continue;
    const auto add = [&](int cardMstId, bool isPickup) {
      // An id without a card in the master table is passed over, and the others of its rarity
      // share its part.
      const auto* card = world.Master().Find(&CardMstRecord::cardMstId, cardMstId);
      if (card) chances.push_back({card, gachaRateId, row.rate, isPickup ? sharesOfPickup : 1, isPickup});
    };
    for (const int id : row.pickupCardMstIds) add(id, true);
    for (const int id : row.cardMstIds) add(id, false);
  }
  // Page needs equal rarities side by side. Being stable, the sort keeps a row's pickups before
  // its other cards.
  std::ranges::stable_sort(chances, std::greater(), [](const Chance& chance) { return chance.card->rarity; });
  Weigh();
}

// A rarity's part is its rate among the rates still present, split by shares. With rates 300 and
// 9700, a pickup beside 7 ordinary cards of the first has 3 of 10 shares: 3 percent * 3 / 10 =
// 0.9. Once the other rarity is removed, it has 30.
void GachaOdds::Weigh() {
  std::map<int, std::pair<int, int>> rarities;  // their rate and all their shares
  for (const Chance& chance : chances) {
    auto& [rate, shares] = rarities[chance.card->rarity];
    // Set, not added: each card carries the rate of its whole rarity.
    rate = chance.rarityRate;
    shares += chance.shares;
  }
  double whole = 0;
  for (const auto& [rarity, sums] : rarities) whole += sums.first;
  for (Chance& chance : chances)
    chance.percent = 100 * chance.rarityRate / whole * chance.shares / rarities[chance.card->rarity].second;
}

void GachaOdds::Remove(const std::function<bool(const CardMstRecord&)>& condition) {
  std::erase_if(chances, [&](const Chance& chance) { return condition(*chance.card); });
  Weigh();
}

void GachaOdds::Choose(const std::vector<int>& cardMstIds) {
  for (Chance& chance : chances) {
    chance.isChosen = std::ranges::count(cardMstIds, chance.card->cardMstId) > 0;
    // Replaces the share, so a chosen pickup has 10, not 13 or 30.
    if (chance.isChosen) chance.shares = sharesOfChosen;
  }
  Weigh();
}

GachaOdds GachaOdds::AtLeast(int rarity) const {
  GachaOdds good = *this;
  good.Remove([=](const CardMstRecord& card) { return card.rarity < rarity; });
  return good;
}

std::vector<const GachaOdds::CardMstRecord*> GachaOdds::Cards() const {
  std::vector<const CardMstRecord*> cards;
  for (const Chance& chance : chances) cards.push_back(chance.card);
  return cards;
}

int GachaOdds::Draw(int64_t& dice) const {
  Require(!chances.empty(), "There is nothing behind this door.");
  constexpr int fine = 1'000'000'000;
  // From 0 to just under 100. With chances of 0.9, 0.3 and so on, 1.0 becomes 0.1 after the first
  // card and falls below 0 at the second, which is drawn.
  double left = 100.0 * Roll(dice, fine) / fine;
  for (const Chance& chance : chances)
    if ((left -= chance.percent) < 0) return chance.card->cardMstId;
  // Reached when rounding leaves the sum of the percentages a little under 100.
  return chances.back().card->cardMstId;
}

GachaRateDetailDataRecord GachaOdds::Page(const std::string& title, const Engine::Culture& culture) const {
  const auto percent = [&](double value) { return Engine::FormatNumber(value, "F3", culture); };
  GachaRateDetailDataRecord page{.rarityRateTitle = title};
  double ofRarity = 0;
  for (const Chance& chance : chances) {
    const int rarity = chance.card->rarity;
    if (page.rarityRate.empty() || page.rarityRate.back().rarity != rarity) {
      page.rarityRate.push_back({.rarity = rarity});
      page.objectRarityRate.push_back({.rarity = rarity});
      ofRarity = 0;
    }
    page.rarityRate.back().objectNum++;
    // The sum so far is written again with each card, so the last one leaves the total. Adding
    // before rounding keeps small chances from being lost.
    page.rarityRate.back().displayRate = percent(ofRarity += chance.percent);
    page.objectRarityRate.back().objectRateList.push_back({.gachaRateId = chance.gachaRateId,
                                                           .objectType = chance.card->cardType,
                                                           .objectId = chance.card->cardMstId,
                                                           .objectLevel = 1,
                                                           .rate = chance.shares,
                                                           .isLimitedRateUp = chance.isPickup,
                                                           .isLimitBreakRateUp = chance.isChosen,
                                                           .rarity = rarity,
                                                           .displayRate = percent(chance.percent),
                                                           .characterMstId = JobBehind(world, chance.card->cardMstId)});
  }
  return page;
}

}  // namespace Standin
