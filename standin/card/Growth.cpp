/*
 * Finds a player's cards, checks which of them may be spent, and carries out sales and growth. A
 * growth starts with two equal copies from GrowthPlan::For; `after` takes the new values, and
 * CarryOut pays the price and stores that copy. SpareCards yields the kind of copies that UseUp
 * and Sell work on, as both remove cards from the player's list. Checks throw, so they stand
 * before the first change.
 */
#include "standin/card/Growth.h"

#include "game/config/ObjectType.h"
#include "game/model/card/CardTypes.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/card/Decks.h"

namespace Standin {

using Varek::Data::Card::CardDataRecord;
using Varek::Data::Mst::CardMstRecord;

// The reference points into the player's list, so it goes stale when UseUp erases from that list.
CardDataRecord& CardOf(Player& player, int cardDataId) {
  auto& cards = CardsOf(player);
  const auto card = std::ranges::find(cards, cardDataId, &CardDataRecord::cardDataId);
  Require(card != cards.end(), "You have no such card.");
  return *card;
}

const CardMstRecord& MasterOf(Player& player, const CardDataRecord& card) {
  const auto* master = player.world.Master().Find(&CardMstRecord::cardMstId, card.cardMstId);
  Require(master, "This card is not known.");
  return *master;
}

std::vector<CardDataRecord> SpareCards(Player& player, const std::vector<int>& cardDataIds) {
  std::vector<CardDataRecord> cards;
  for (const int id : cardDataIds) {
    const CardDataRecord& card = CardOf(player, id);
    Require(std::ranges::count(cardDataIds, id) == 1, "A card was chosen twice.");
    Require(!card.isProtect, "A locked card was chosen.");
    Require(!card.isDeck, "An equipped card was chosen.");
    Require(!card.isNightmareSearch, "A nightmare that is away was chosen.");
    // Only the throw matters here: UseUp looks up the master after it has erased the card, which
    // is too late to refuse.
    MasterOf(player, card);
    cards.push_back(card);
  }
  return cards;
}

int UseUp(Player& player, const std::vector<CardDataRecord>& cards) {
  int medals = 0;
  for (const CardDataRecord& card : cards) {
    // `cards` must not be the player's own list, since erasing moves the cards behind the gap.
    std::erase_if(CardsOf(player), [&](const auto& owned) { return owned.cardDataId == card.cardDataId; });
    const CardMstRecord& master = MasterOf(player, card);
    if (master.medalCount < 1) continue;
    GiveObject(player, static_cast<int>(Varek::ObjectType::Item), master.giveItemMstId, master.medalCount);
    medals += master.medalCount;
  }
  return medals;
}

int Sell(Player& player, const std::vector<CardDataRecord>& cards) {
  int price = 0;
  for (const CardDataRecord& card : cards) {
    const CardMstRecord& master = MasterOf(player, card);
    // The loop ends before UseUp starts, so one card that is not for sale stops the sale with all
    // cards still there.
    Require(!Varek::Model::Card::IsNotForSale(static_cast<Varek::CardType>(master.cardType)),
            "This card can't be sold.");
    price += master.defaultSellPrice;
  }
  UseUp(player, cards);
  // With a price of 500 of which 120 is kept back, the result is 380.
  return price - GiveObject(player, static_cast<int>(Varek::ObjectType::Money), 0, price).keptBack;
}

void CountGrowth(Player& player, Deed growth, Deed ofWeapons, const CardDataRecord& card) {
  // The three deeds must follow each other in the order of CardType: a type one above Weapon gives
  // kind 1, the deed right after ofWeapons.
  const int kind = MasterOf(player, card).cardType - static_cast<int>(Varek::CardType::Weapon);
  CountDeed(player, growth, card.cardMstId);
  CountDeed(player, static_cast<Deed>(static_cast<int>(ofWeapons) + kind), card.cardMstId);
}

void Price::Add(int itemMstId, int num) {
  Require(num > 0, "A material needs a number.");
  // Sums up by item, so 3 and later 4 of the same one are checked as 7.
  items[itemMstId] += num;
}

void Price::Add(std::span<const Varek::Model::Card::ItemCost> costs) {
  for (const auto [itemMstId, num] : costs)
    if (itemMstId && num) Add(itemMstId, num);
}

void Price::Check(Player& player) const {
  for (const auto [itemMstId, num] : items)
    Require(CountOf(player, itemMstId) >= num, "You don't have enough materials.");
  Require(UserDataOf(player).money >= gold, "You don't have enough gold.");
}

void Price::Pay(Player& player) const {
  // Without this, a lack of gold would show only after the items were taken.
  Check(player);
  for (const auto [itemMstId, num] : items) TakeItem(player, itemMstId, static_cast<int>(num));
  UserDataOf(player).money -= static_cast<int>(gold);
}

GrowthPlan GrowthPlan::For(Player& player, int cardDataId) {
  const CardDataRecord& card = CardOf(player, cardDataId);
  return {card, card};
}

void GrowthPlan::CarryOut(Player& player) const {
  // Paying comes first because it throws when something is short, and the card is then still as it
  // was. After that `after` replaces the whole stored card, so a change made to it since For is
  // lost.
  price.Pay(player);
  CardOf(player, after.cardDataId) = after;
  Collect(player, after);
  UseUp(player, materials);
  FollowDeckPower(player);
}

Varek::MergeTables MergeTablesOf(Player& player) {
  const auto& config = player.world.config.One<Varek::Net::Http::Config::GetConfigRes>();
  return {config.cardMergeConfig.value(), config.skillMergConfig.value(), config.cardRarityConfig.value(),
          config.cardLevelupExpConfig.value(), config.skillLevelupExpConfig.value()};
}

Varek::CardModel ModelOf(Player& player, const CardDataRecord& card) {
  using namespace Varek;
  return {CardDataModel(card), CardMstModel(MakePtr<CardMstRecord>(MasterOf(player, card)))};
}

}  // namespace Standin
