/*
 * Stores what two of the raids' calls bring. A result's user data goes to the tables named here,
 * and an opened stage goes through the quest battle's own storing function.
 */
#include "game/net/gve_out_battle/GveOutBattleApi.h"

#include "game/data/card/CardDataRecord.h"
#include "game/data/character/CharacterDataRecord.h"
#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/deck/DeckDataRecord.h"
#include "game/net/common/StoreAnswer.h"
#include "game/net/quest_battle/QuestBattleApi.h"

namespace Varek::Net::Http::GveOutBattle {

void GveOutBattleApi::StoreResult(const GetResultRes& answer) {
  // Only userData is handed on; the score and mission rewards of the result are left to the
  // caller.
  StoreAnswer(answer.userData, tablesOf<Data::User::UserDataRecord, Data::Item::ItemDataRecord,
                                        Data::Card::CardDataRecord, Data::Character::CharacterDataRecord,
                                        Data::Collection::CollectionDataRecord, Data::Deck::DeckDataRecord>);
}

void GveOutBattleApi::StoreRoom(const QuestBattle::QuestBattleInitializeStageRes& answer) {
  QuestBattle::QuestBattleApi::StoreRoomAndUser(answer);
}

}  // namespace Varek::Net::Http::GveOutBattle
