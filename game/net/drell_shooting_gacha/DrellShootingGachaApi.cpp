/*
 * Picks the button for a way to draw out of the top answer, and clears the local items after a
 * draw so that they are read anew.
 */
#include "game/net/drell_shooting_gacha/DrellShootingGachaApi.h"

#include "common/data/Rdb.h"
#include "game/data/item/ItemDataRecord.h"

namespace Varek::Net::Http::DrellShootingGacha {

const DrellShootingGachaTopButtonDataRecord* GetDrellShootingGachaTopRes::ButtonOf(int probabilityId) const {
  const auto& buttons = boxShootingGachaButtonList;
  const auto found = std::ranges::find(buttons, probabilityId, &DrellShootingGachaTopButtonDataRecord::probabilityId);
  if (found != buttons.end()) return &*found;
  // The pointer leads into this answer's own list, so it must not outlive the answer or a change
  // to the list.
  return buttons.empty() ? nullptr : &buttons.front();
}

// The answer doesn't say how many tickets are left.
void DrellShootingGachaApi::AfterExec(const GetDrellShootingGachaExecRes&) {
  // Dropping the whole table makes the next read fetch the true count.
  Rdb::Instance().DeleteAll<Data::Item::ItemDataRecord>();
}

}  // namespace Varek::Net::Http::DrellShootingGacha
