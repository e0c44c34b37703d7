/*
 * Clears the locally stored item records after answers that can mean a change in what the player
 * owns.
 */
#include "game/net/voz_tournament_bookie/VozTournamentBookieApi.h"

#include "common/data/Rdb.h"
#include "game/data/item/ItemDataRecord.h"

namespace Varek::Net::Http::VozTournamentBookie {

void VozTournamentBookieApi::ForgetItems(const CommonRes&) { Rdb::Instance().DeleteAll<Data::Item::ItemDataRecord>(); }

void VozTournamentBookieApi::ForgetItemsAfterWinnings(const BookieHistoryRes& answer) {
  // An answer with 0 here keeps the stored items; with 7, say, they are all deleted, just as after
  // a vote.
  if (answer.movieResourceMstId != 0) ForgetItems({});
}

}  // namespace Varek::Net::Http::VozTournamentBookie
