#pragma once
#include "common/data/Rdb.h"
#include "game/data/item/ItemDataRecord.h"
#include "game/data/medal_trade/MedalTradeDataRecord.h"

namespace Varek::Net::Http::Coin {

// To be called when an order has been granted. A pass brings more than crystals: medals, and offers for which they can
// be exchanged. No answer says so; the server is asked when either is next needed.
inline void ForgetWhatPassesBring() {
  Rdb::Instance().DeleteAll<Data::Item::ItemDataRecord>();
  Rdb::Instance().DeleteAll<MedalTradeDataRecord>();
}

}  // namespace Varek::Net::Http::Coin
