#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Shop {

// How many the player has bought of an entry of the item shop.
struct ItemShopCountDataRecord : RecordBase {
  int itemShopCountDataId{}, userId{}, itemShopMstId{};
  std::string dailyKey;  // the server's, for a limit that begins anew
  int purchaseCount{};
  DateTime createdTime, updatedTime;

  RECORD(ItemShopCountDataRecord, itemShopCountDataId, userId, itemShopMstId, dailyKey, purchaseCount, createdTime,
         updatedTime)
  PRIMARY_KEY(itemShopCountDataId)
};

}  // namespace Varek::Data::Shop

namespace Varek {
using Data::Shop::ItemShopCountDataRecord;
}  // namespace Varek
