#pragma once
#include "standin/player/PlayerRecords.h"

namespace Standin {

// Gives a card that the player has earned, drawn or bought. Of a rare one the first copy comes locked, unless the
// settings say otherwise; further ones are there to break its limits.
Varek::Data::Card::CardDataRecord& ReceiveCard(Player& player, int cardMstId);

}  // namespace Standin
