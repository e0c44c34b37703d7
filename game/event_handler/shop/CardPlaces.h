#pragma once
#include <algorithm>

#include "game/data/user/UserDataRecord.h"
#include "game/event_handler/shop/ItemShopInitialData.h"
#include "game/net/shop/ItemShopRecords.h"

namespace Varek::Controller::Shop {

// Where a player's row has how many cards of a kind fit, at hand and in the warehouse.
struct CardPlaces {
  using Size = int Data::User::UserDataRecord::*;

  ItemShopTopButtonType type;
  Size atHand, inStorage;

  Size In(bool isStorage) const { return isStorage ? inStorage : atHand; }
  // None for what isn't a kind of cards.
  static const CardPlaces* Of(ItemShopTopButtonType type);
};

constexpr CardPlaces allCardPlaces[] = {
    {ItemShopTopButtonType::WeaponExtension, &Data::User::UserDataRecord::maxCard,
     &Data::User::UserDataRecord::maxStorageCard},
    {ItemShopTopButtonType::ProtectorExtension, &Data::User::UserDataRecord::maxProtector,
     &Data::User::UserDataRecord::maxStorageProtector},
    {ItemShopTopButtonType::ArtExtension, &Data::User::UserDataRecord::maxNightMare,
     &Data::User::UserDataRecord::maxStorageNightMare},
    {ItemShopTopButtonType::OtherExtension, &Data::User::UserDataRecord::maxOtherCard,
     &Data::User::UserDataRecord::maxStorageOtherCard}};

inline const CardPlaces* CardPlaces::Of(ItemShopTopButtonType type) {
  const auto* found = std::ranges::find(allCardPlaces, type, &CardPlaces::type);
  return found == std::end(allCardPlaces) ? nullptr : found;
}

// What a step to more places brings and costs, and the most that a kind of cards can have. The last step may lead
// beyond that.
struct CardPlaceTerms {
  int places{}, limit{}, price{};

  static CardPlaceTerms Of(const Net::Http::Shop::ExpandMaxCardInfoRes& terms, bool isStorage) {
    const auto& [step, limit, price] = terms.expandMaxCardInfo;
    const auto& [storageStep, storageLimit, storagePrice] = terms.expandMaxStorageCardInfo;
    return isStorage ? CardPlaceTerms{storageStep, storageLimit, storagePrice} : CardPlaceTerms{step, limit, price};
  }
};

}  // namespace Varek::Controller::Shop
