#pragma once
#include "standin/player/PlayerRecords.h"

// Items that come in batches, each of which keeps until a date. What is left of one then goes from the holding; the
// batches that end first are spent first.
namespace Standin {

void GiveBatch(Player& player, int itemMstId, int num, Engine::DateTime validTime);

// For those who read and change the holdings.
void DropSpoiled(Player& player, std::vector<Varek::Data::Item::ItemDataRecord>& items);
void SpendBatches(Player& player, int itemMstId, int num);

}  // namespace Standin
