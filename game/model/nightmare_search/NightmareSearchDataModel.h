#pragma once
#include "engine/core/Routine.h"
#include "game/data/nightmare_search/NightmareSearchDataRecord.h"
#include "game/model/nightmare_search/NightmareSearchMstModel.h"

namespace Varek::Model::NightmareSearch {

using Data::NightmareSearch::NightmareSearchDataRecord;
using Data::NightmareSearch::UserNightmareSearchDataRecord;

// A search of the player's, with its area. Its times are on this device's clock.
class NightmareSearchDataModel : public NightmareSearchDataRecord {
 public:
  NightmareSearchDataModel(const NightmareSearchDataRecord& row, NightmareSearchMstModel area)
      : NightmareSearchDataRecord(row), area(std::move(area)) {}

  const NightmareSearchMstModel& MstModel() const { return area; }  // none when the area is no longer listed
  const std::string& Name() const { return area.OrBlank().name; }
  DateTime StartTime() const;
  DateTime EndTime() const;

 private:
  NightmareSearchMstModel area;
};

// The searches as of the server's last answer.
struct NightmareSearchDataModelRepository {
  using Models = std::vector<NightmareSearchDataModel>;

  static Models GetAll();
  static Models GetAllByRecord(std::span<const NightmareSearchDataRecord> records);
  // Asks no server: an empty table means that nobody is away.
  static RoutineOf<Models> GetAllGetData();
};

using UserNightmareSearchDataModel = Mst::MstModel<UserNightmareSearchDataRecord>;

struct UserNightmareSearchDataModelRepository {
  static UserNightmareSearchDataModel Get();  // none before the first answer
};

}  // namespace Varek::Model::NightmareSearch
