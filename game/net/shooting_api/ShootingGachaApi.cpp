/*
 * Puts the lists of the shooting gacha's top page in order, and drops the local item rows after a
 * draw.
 */
#include "game/net/shooting_api/ShootingGachaApi.h"

#include "common/data/Rdb.h"
#include "game/data/item/ItemDataRecord.h"

namespace Varek::Net::Http::ShootingApi {

void GetShootingGachaTopRes::SortTopData() {
  // Each sort is stable, so entries with equal keys keep the server's order: priorities 2, 1, 2
  // become 1, 2, 2 with the two 2s unswapped.
  std::ranges::stable_sort(shootingGachaGetHistoryList, std::greater(),
                           &ShootingGachaGetHistoryDataRecord::createdTime);
  std::ranges::stable_sort(shootingGachaPickupList, {}, &ShootingGachaPickupDataRecord::priority);
  std::ranges::stable_sort(shootingGachaProbabilityList, {}, &ShootingGachaProbabilityDataRecord::probabilityId);
}

// The answer doesn't say how many tickets are left.
void ShootingGachaApi::AfterExec(const GetShootingGachaExecRes&) {
  Rdb::Instance().DeleteAll<Data::Item::ItemDataRecord>();
}

}  // namespace Varek::Net::Http::ShootingApi
