#include "standin/card/ReceivedCards.h"

#include <algorithm>

#include "game/data/storage/CardStorageDataRecord.h"
#include "game/net/config/ConfigApi.h"
#include "standin/card/Growth.h"

namespace Standin {

using Varek::CardType;
using Varek::Data::Card::CardDataRecord;
using Varek::Data::Mst::CardMstRecord;
using Varek::Data::Storage::CardStorageDataRecord;

static auto IsCopyOf(Player& player, const CardMstRecord& master) {
  return [&world = player.world, id = master.cardUniqueId](const CardDataRecord& card) {
    const auto* other = world.Master().Find(&CardMstRecord::cardMstId, card.cardMstId);
    return other && other->cardUniqueId == id;
  };
}

static bool HasCopyOf(Player& player, const CardMstRecord& master) {
  return std::ranges::any_of(CardsOf(player), IsCopyOf(player, master)) ||
         std::ranges::any_of(player.All<CardStorageDataRecord>(), IsCopyOf(player, master));
}

void KeepForLimitBreak(Player& player, CardDataRecord& card) {
  const CardMstRecord& master = MasterOf(player, card);
  const auto isCopy = IsCopyOf(player, master);
  const auto isWaiting = [&](const CardDataRecord& worn) {
    return worn.isDeck && worn.limitBreakCount < Varek::CardModel::MaxLimitBreakCount && isCopy(worn);
  };
  if (card.isDeck || card.level > 1 || static_cast<CardType>(master.cardType) == CardType::Protector ||
      std::ranges::none_of(CardsOf(player), isWaiting))
    return;
  card.level = 2;
  RefreshCard(player.world, card);
}

CardDataRecord& ReceiveCard(Player& player, int cardMstId) {
  const auto* master = player.world.Master().Find(&CardMstRecord::cardMstId, cardMstId);
  const bool isLocked = player.One<Varek::Net::Http::Config::GetPushNotificationConfigRes>().isAutoCardProtect &&
                        master && master->rarity >= static_cast<int>(Varek::CardRarity::S) &&
                        master->cardType <= static_cast<int>(CardType::Art) && !HasCopyOf(player, *master);
  CardDataRecord& card = GiveCard(player, cardMstId);
  card.isProtect = isLocked;
  KeepForLimitBreak(player, card);
  return card;
}

}  // namespace Standin
