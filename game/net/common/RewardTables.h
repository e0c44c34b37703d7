#pragma once
#include "game/data/battle_character_multiple/BattleCharacterMultipleDataRecord.h"
#include "game/data/card/CardDataRecord.h"
#include "game/data/character/CharacterDataRecord.h"
#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/deck/DeckDataRecord.h"
#include "game/data/item/ItemDataRecord.h"
#include "game/data/storage/CardStorageDataRecord.h"
#include "game/net/common/StoreAnswer.h"

namespace Varek::Net::Http::Common {

// What a reward or a present may change, whatever it is. The decks have their totals from the server.
inline constexpr auto& rewardTables =
    tablesOf<Data::Item::ItemDataRecord, Data::Card::CardDataRecord, Data::Storage::CardStorageDataRecord,
             Data::Character::CharacterDataRecord, Data::Collection::CollectionDataRecord,
             Data::BattleCharacterMultiple::BattleCharacterMultipleDataRecord, Data::Deck::DeckDataRecord>;

}  // namespace Varek::Net::Http::Common
