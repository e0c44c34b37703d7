/*
 * Joins the player's stored searches with the master rows of their areas. GetAll reads the stored
 * rows and passes them to GetAllByRecord, which does the joining for records from any source.
 */
#include "game/model/nightmare_search/NightmareSearchDataModel.h"

#include <algorithm>

#include "framework/http/util/ServerTime.h"

namespace Varek::Model::NightmareSearch {

using Models = NightmareSearchDataModelRepository::Models;

// The inherited field startTime stays in Japan's time; only this method converts it.
DateTime NightmareSearchDataModel::StartTime() const { return ServerTime::GetConvertTimeFromJst(startTime); }
DateTime NightmareSearchDataModel::EndTime() const { return ServerTime::GetConvertTimeFromJst(endTime); }

Models NightmareSearchDataModelRepository::GetAll() {
  const auto rows = Rdb::Instance().GetDataSync<NightmareSearchDataRecord>();
  // The span merely borrows the rows, so they must live until the call returns; each model copies
  // its record.
  return GetAllByRecord({rows.begin(), rows.end()});
}

Models NightmareSearchDataModelRepository::GetAllByRecord(std::span<const NightmareSearchDataRecord> records) {
  const auto areas = NightmareSearchMstModelRepository::GetAll();
  Models models;
  for (const auto& search : records) {
    const auto area = std::ranges::find(areas, search.nightmareSearchMstId,
                                        [](const auto& area) { return area->nightmareSearchMstId; });
    // A search without a listed area is kept, so the result has one model per record, in the same
    // order.
    models.emplace_back(search, area == areas.end() ? NightmareSearchMstModel() : *area);
  }
  return models;
}

RoutineOf<Models> NightmareSearchDataModelRepository::GetAllGetData() { co_return GetAll(); }

UserNightmareSearchDataModel UserNightmareSearchDataModelRepository::Get() {
  const auto rows = Mst::MstRepository<UserNightmareSearchDataModel>::GetAll();
  return rows.empty() ? UserNightmareSearchDataModel() : rows.front();
}

}  // namespace Varek::Model::NightmareSearch
