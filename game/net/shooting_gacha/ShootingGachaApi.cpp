/*
 * Sorts the lists of the top page, finds the player's stored choice among the chances, and drops
 * the item rows after a draw. The position found is that in the list's present order, so the
 * sorting has to come first.
 */
#include "game/net/shooting_gacha/ShootingGachaApi.h"

#include "common/data/Rdb.h"
#include "game/data/item/ItemDataRecord.h"
#include "game/data/shooting_gacha/ShootingGachaStoredValues.h"

namespace Varek::Net::Http::ShootingApi {

void GetShootingGachaTopRes::SortTopData() {
  std::ranges::stable_sort(shootingGachaGetHistoryList, std::greater(),
                           &ShootingGachaGetHistoryDataRecord::createdTime);
  std::ranges::stable_sort(shootingGachaPickupList, {}, &ShootingGachaPickupDataRecord::priority);
  std::ranges::stable_sort(shootingGachaProbabilityList, {}, &ShootingGachaProbabilityDataRecord::probabilityId);
}

size_t GetShootingGachaTopRes::GetLastProbabilityIndice() const {
  const int chosen = ShootingGachaProbabilityConfigValue::GetShootingGachaProbabilityConfigValue().probabilityId;
  const auto& offered = shootingGachaProbabilityList;
  // Ids below 1 count as no choice.
  if (chosen < 1) return 0;
  // With the ids 1, 3, 5, a choice of 3 gives 1, and a choice of 4 gives 3, the list's size.
  // Compare with the size before using it as an index.
  return std::ranges::find(offered, chosen, &ShootingGachaProbabilityDataRecord::probabilityId) - offered.begin();
}

// The answer doesn't say how many tickets are left.
void ShootingGachaApi::AfterExec(const GetShootingGachaExecRes&) {
  Rdb::Instance().DeleteAll<Data::Item::ItemDataRecord>();
}

}  // namespace Varek::Net::Http::ShootingApi
