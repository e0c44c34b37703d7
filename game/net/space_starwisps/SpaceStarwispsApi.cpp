/*
 * Empties the local tables of what the player holds once a shooting play has ended.
 */
#include "game/net/space_starwisps/SpaceStarwispsApi.h"

#include "common/data/Rdb.h"
#include "game/data/card/CardDataRecord.h"
#include "game/data/character/CharacterDataRecord.h"
#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/deck/DeckDataRecord.h"
#include "game/data/item/ItemDataRecord.h"

namespace Varek::Net::Http::SpaceStarwisps {

// The answer is left unnamed because it has only scores and says nothing of rewards. Whole tables
// go, so code that runs afterwards can't count on rows read earlier still being there.
void SpaceStarwispsApi::ForgetHoldings(const EndRes&) {
  auto& tables = Rdb::Instance();
  tables.DeleteAll<Data::Card::CardDataRecord>();
  tables.DeleteAll<Data::Character::CharacterDataRecord>();
  tables.DeleteAll<Data::Collection::CollectionDataRecord>();
  tables.DeleteAll<Data::Deck::DeckDataRecord>();
  tables.DeleteAll<Data::Item::ItemDataRecord>();
}

}  // namespace Varek::Net::Http::SpaceStarwisps
