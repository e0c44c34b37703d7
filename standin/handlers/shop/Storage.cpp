/*
 * Moves cards between a player's hand and the storage, and sells, locks or advances the stored
 * ones. The handlers that take several cards first get copies from Chosen, then run their checks,
 * and change the player's lists last, so a refused request leaves the cards where they were.
 * RequireRoom serves both directions and is told which list and which limits to count against.
 * Stored cards have ids of their own, drawn from StorageCounter, by which the later requests name
 * them.
 */
#include "game/config/storage/StorageConfig.h"
#include "game/model/card/CardModel.h"
#include "game/net/storage/StorageApi.h"
#include "standin/card/Growth.h"
#include "standin/player/Deeds.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::Storage;
using Data::Card::CardDataRecord;
using Data::User::UserDataRecord;
using Korvo::BriscEmptyReq;

// No stored card gets the id of one that has left.
struct StorageCounter {
  int lastCardStorageDataId{};
  RECORD(StorageCounter, lastCardStorageDataId)
};

namespace {

// For weapons, protectors, nightmares and all else.
using Sizes = std::array<int UserDataRecord::*, 4>;
// Both tables have to keep the order of kinds that RequireRoom uses as an index: card type 1 is
// place 0, type 4 is place 3.
constexpr Sizes atHand = {&UserDataRecord::maxCard, &UserDataRecord::maxProtector, &UserDataRecord::maxNightMare,
                          &UserDataRecord::maxOtherCard};
constexpr Sizes inStorage = {&UserDataRecord::maxStorageCard, &UserDataRecord::maxStorageProtector,
                             &UserDataRecord::maxStorageNightMare, &UserDataRecord::maxStorageOtherCard};

auto& StoredCardsOf(Player& player) { return player.All<CardStorageDataRecord>(); }

// The reference leads into the player's own list, so protect and storyStep change the stored card
// itself. It must not be kept while cards are added or erased.
CardStorageDataRecord& StoredCardOf(Player& player, int cardStorageDataId) {
  auto& cards = StoredCardsOf(player);
  const auto card = std::ranges::find(cards, cardStorageDataId, &CardStorageDataRecord::cardStorageDataId);
  Require(card != cards.end(), "There is no such card in the storage.");
  return *card;
}

// Copies of the cards that a request names.
template <class Card>
std::vector<Card> Chosen(Player& player, const std::vector<int>& ids, Card& (*find)(Player&, int)) {
  // Both bounds are checked before the loop, so the search for duplicates, which goes through the
  // ids once for each id, stays short.
  Require(!ids.empty(), "No card was chosen.");
  Require(ids.size() <= StorageConfig::MaxSelectableCardCount, "Too many cards were chosen.");
  std::vector<Card> cards;
  for (const int id : ids) {
    // With the ids 5, 7, 5 the first 5 is refused already. Otherwise one card would be stored,
    // restored or paid for twice.
    Require(std::ranges::count(ids, id) == 1, "A card was chosen twice.");
    // Copies are needed because the callers erase the originals, or add to the lists these lie in,
    // while they still work with the cards.
    cards.push_back(find(player, id));
  }
  return cards;
}

void RequireRoom(Player& player, const auto& coming, const auto& there, const Sizes& sizes) {
  const auto kindOf = [&](const CardDataRecord& card) {
    // Types beyond 4 share the last place with "all else", and the clamp keeps the index within
    // the four limits.
    return static_cast<size_t>(std::clamp(MasterOf(player, card).cardType, 1, 4) - 1);
  };
  std::array<int, 4> taken{};
  // Cards already there are counted without a check, so a kind that is over its limit blocks only
  // cards of that same kind. With 98 of 100 weapons there, two more pass as 99 and 100, and a
  // third is refused as 101.
  for (const auto& card : there) taken[kindOf(card)]++;
  for (const auto& card : coming)
    Require(++taken[kindOf(card)] <= UserDataOf(player).*sizes[kindOf(card)], "There is no room for these cards.");
}

void TakeOut(Player& player, const std::vector<int>& ids) {
  std::erase_if(StoredCardsOf(player), [&](auto& card) { return std::ranges::count(ids, card.cardStorageDataId); });
}

}  // namespace

static const Handler list(StorageApi::GetCardStorageDataList.url, [](const BriscEmptyReq&, Player& player) {
  return GetCardStorageDataListRes{StoredCardsOf(player)};
});

static const Handler store(StorageApi::StoreCard.url, [](const StoreCardReq& request, Player& player) {
  return OrRefusal(&StoreCardRes::message, [&] {
    const auto cards = Chosen(player, request.cardDataIdList, CardOf);
    for (const auto& card : cards) Require(!card.isDeck && !card.isNightmareSearch, "A card in use was chosen.");
    RequireRoom(player, cards, StoredCardsOf(player), inStorage);
    int& lastId = player.One<StorageCounter>().lastCardStorageDataId;
    // The counter may lag behind the stored ids, so it is raised to the highest one first. With a
    // counter of 7 and a highest id of 9 the next card gets 10; with a highest id of 5 it gets 8,
    // as 6 and 7 may have been given out before.
    for (const auto& stored : StoredCardsOf(player)) lastId = std::max(lastId, stored.cardStorageDataId);
    for (const auto& card : cards) {
      std::erase_if(CardsOf(player), [&](const auto& owned) { return owned.cardDataId == card.cardDataId; });
      StoredCardsOf(player).push_back({card, ++lastId});
    }
    return StoreCardRes{.success = true};
  });
});

static const Handler restore(StorageApi::RestoreCard.url, [](const RestoreCardReq& request, Player& player) {
  return OrRefusal(&RestoreCardRes::message, [&] {
    const auto cards = Chosen(player, request.cardStorageDataIdList, StoredCardOf);
    RequireRoom(player, cards, CardsOf(player), atHand);
    TakeOut(player, request.cardStorageDataIdList);
    // Taken as a plain CardDataRecord, the card leaves its storage id behind and comes back with
    // the cardDataId it had.
    for (const CardDataRecord& card : cards) CardsOf(player).push_back(card);
    return RestoreCardRes{.success = true};
  });
});

static const Handler sell(StorageApi::SellCard.url, [](const StorageCardSellReq& request, Player& player) {
  return OrRefusal(&StorageCardSellRes::message, [&] {
    const auto cards = Chosen(player, request.cardStorageDataIdList, StoredCardOf);
    for (const auto& card : cards) Require(!card.isProtect, "A locked card was chosen.");
    // Sell works on the copies, and the stored cards go only after it has returned a price.
    const int price = Sell(player, {cards.begin(), cards.end()});
    CountDeed(player, Deed::sale, 0, static_cast<int>(cards.size()));
    TakeOut(player, request.cardStorageDataIdList);
    return StorageCardSellRes{.success = true, .sellPrice = price};
  });
});

static const Handler protect(StorageApi::ProtectCard.url, [](const StorageProtectCardReq& request, Player& player) {
  return OrRefusal(&StorageProtectCardRes::message, [&] {
    auto& card = StoredCardOf(player, request.cardStorageDataId);
    card.isProtect = request.isProtect;
    return StorageProtectCardRes{.success = true, .cardStorageData = card};
  });
});

static const Handler storyStep(StorageApi::UpdateCardStoryStep.url,
                               [](const StorageUpdateCardStoryStepReq& request, Player& player) {
                                 auto& card = StoredCardOf(player, request.cardStorageDataId);
                                 // The step can't go back: a request for step 2 leaves a card at
                                 // step 3 as it is.
                                 card.openedStoryStep = std::max(card.openedStoryStep, request.step);
                                 return StorageUpdateCardStoryStepRes{true, card};
                               });

}  // namespace Standin
