/*
 * Tells whether the ranking of the preliminaries can be seen now.
 */
#include "game/data/gvg_event/GvgEventRecords.h"

#include "common/util/DateUtil.h"

namespace Varek::Data::GvgEvent {

bool GvgEventScheduleDataRecord::IsTodayRankingDisplay() const {
  // The converting getters are used because the stored fields hold Japan's time.
  return DateUtil::AreBothDatesValid(DispRankingStartDate(), DispRankingEndDate());
}

}  // namespace Varek::Data::GvgEvent
