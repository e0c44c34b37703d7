/*
 * Puts an area's times on the device's clock and looks up areas and their terms by the area's id.
 */
#include "game/model/nightmare_search/NightmareSearchMstModel.h"

#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::NightmareSearch {

DateTime NightmareSearchMstModel::StartTime() const { return ServerTime::GetConvertTimeFromJst((*this)->startTime); }
DateTime NightmareSearchMstModel::EndTime() const { return Mst::EndOnDevicesClock((*this)->endTime); }

bool NightmareSearchMstModel::IsOutOfRealTime() const {
  const DateTime now = ServerTime::Now();
  // Without ActualEnd, an area that never ends would be out of time once its placeholder date had
  // passed.
  return now < StartTime() || now > Mst::ActualEnd(EndTime());
}

NightmareSearchMstModel NightmareSearchMstModelRepository::GetByNightmareSearchMstId(int id) {
  return GetBy(&Record::nightmareSearchMstId, id);
}
std::vector<NightmareSearchTermsMstModel> NightmareSearchTermsMstModelRepository::GetByNightmareSearchMstId(int id) {
  return GetListBy(&Record::nightmareSearchMstId, id);
}

}  // namespace Varek::Model::NightmareSearch
