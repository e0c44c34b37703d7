/*
 * Keeps a player's batches of perishable items beside the plain count of the holding. Giving adds
 * to both, spoiling takes the unspent rest of a batch from the holding, and spending marks off the
 * batches alone. Spending relies on the order by end that giving keeps, and looks at no date
 * itself, so spoiled batches have to be dropped before it.
 */
#include "standin/player/TimeLimitedItems.h"

#include <algorithm>

#include "game/config/ObjectType.h"

namespace Standin {

using Varek::Data::Item::ItemDataRecord;
using Batch = Varek::Data::Item::TimeLimitedItemDataRecord;

// They stand in the order in which they end.
void GiveBatch(Player& player, int itemMstId, int num, Engine::DateTime validTime) {
  GiveObject(player, static_cast<int>(Varek::Config::ObjectType::Item), itemMstId, num);
  auto& batches = player.All<Batch>();
  int lastId = 0;
  // The batch that ends last needn't have the highest id, so all of them are looked through.
  for (const Batch& batch : batches) lastId = std::max(lastId, batch.timeLimitedItemDataId);
  // Among batches that end at the same time the new one goes last, so the older is spent first.
  const auto place = std::ranges::upper_bound(batches, validTime, {}, &Batch::validTime);
  batches.insert(place, {.timeLimitedItemDataId = lastId + 1,
                         .userId = player.account.userId,
                         .itemMstId = itemMstId,
                         .gainNum = num,
                         .validTime = validTime,
                         .createdTime = player.world.Now(),
                         .updatedTime = player.world.Now()});
}

void DropSpoiled(Player& player, std::vector<ItemDataRecord>& items) {
  std::erase_if(player.All<Batch>(), [&](const Batch& batch) {
    if (player.world.Now() < batch.validTime) return false;
    const auto item = std::ranges::find(items, batch.itemMstId, &ItemDataRecord::itemMstId);
    // Of 10 given and 4 used, 6 go. The holding stops at 0 if it has less than that.
    if (item != items.end()) item->num = std::max(item->num - (batch.gainNum - batch.useNum), 0);
    return true;
  });
}

void SpendBatches(Player& player, int itemMstId, int num) {
  for (Batch& batch : player.All<Batch>()) {
    if (batch.itemMstId != itemMstId) continue;
    // Spending 5 where 3 and 4 are left takes 3, then 2. What exceeds the batches is passed over
    // without an error.
    const int spent = std::min(num, batch.gainNum - batch.useNum);
    batch.useNum += spent;
    num -= spent;
  }
}

}  // namespace Standin
