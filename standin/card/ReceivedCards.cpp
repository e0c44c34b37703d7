/*
 * Hands out a card and decides whether it comes locked. The lock needs the player's setting, a
 * known master of rarity A or higher, a type up to Art, and no earlier copy among the cards or in
 * the storage.
 */
#include "standin/card/ReceivedCards.h"

#include <algorithm>

#include "game/data/mst/CardMstRecords.h"
#include "game/data/storage/CardStorageDataRecord.h"
#include "game/model/card/CardTypes.h"
#include "game/net/config/ConfigApi.h"

namespace Standin {

using Varek::Data::Card::CardDataRecord;
using Varek::Data::Mst::CardMstRecord;
using Varek::Data::Storage::CardStorageDataRecord;

static bool HasCopyOf(Player& player, int cardUniqueId) {
  const auto isCopy = [&](const CardDataRecord& card) {
    const auto* master = player.world.Master().Find(&CardMstRecord::cardMstId, card.cardMstId);
    // Copies are matched by cardUniqueId, so two cards with different cardMstIds can count as the
    // same.
    return master && master->cardUniqueId == cardUniqueId;
  };
  return std::ranges::any_of(CardsOf(player), isCopy) ||
         std::ranges::any_of(player.All<CardStorageDataRecord>(), isCopy);
}

CardDataRecord& ReceiveCard(Player& player, int cardMstId) {
  const auto* master = player.world.Master().Find(&CardMstRecord::cardMstId, cardMstId);
  // This has to be settled before GiveCard, or the new card could be found as its own earlier
  // copy.
  const bool isLocked = player.One<Varek::Net::Http::Config::GetPushNotificationConfigRes>().isAutoCardProtect &&
                        master && master->rarity >= static_cast<int>(Varek::CardRarity::A) &&
                        master->cardType <= static_cast<int>(Varek::CardType::Art) &&
                        !HasCopyOf(player, master->cardUniqueId);
  CardDataRecord& card = GiveCard(player, cardMstId);
  card.isProtect = isLocked;
  return card;
}

}  // namespace Standin
