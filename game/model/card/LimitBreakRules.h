#pragma once
#include "game/model/card/CardModel.h"
#include "game/model/item/ItemModel.h"

namespace Varek::Model::Card {

// Whether an item, or another card, is a material for a limit break of this card.
bool BreaksLimitOf(const ItemModel& item, const CardModel& card);
bool BreaksLimitOf(const CardModel& other, const CardModel& card);

}  // namespace Varek::Model::Card
