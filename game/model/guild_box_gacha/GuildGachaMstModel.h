#pragma once
#include "game/data/mst/GuildMstRecords.h"
#include "game/model/mst/MstModel.h"
#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::GuildBoxGacha {

// A time at which guilds have their box. Times are the device's clock readings; those of the record are Japan's.
class GuildGachaMstModel : public Mst::MstModel<Data::Mst::GuildGachaMstRecord> {
 public:
  using MstModel::MstModel;

  int GetId() const { return (*this)->guildGachaMstId; }
  DateTime GetStartTime() const { return ServerTime::GetConvertTimeFromJst((*this)->startTime); }
  DateTime GetEndTime() const { return Mst::EndOnDevicesClock((*this)->endTime); }
  bool IsValid() const { return DateUtil::AreBothDatesValid(GetStartTime(), GetEndTime()); }
  friend bool operator==(const GuildGachaMstModel& one, const GuildGachaMstModel& other) {
    return one.GetId() == other.GetId();
  }
};

// No download fills this table yet.
struct GuildGachaMstModelRepository : Mst::MstRepository<GuildGachaMstModel> {
  static GuildGachaMstModel GetByMstId(int guildGachaMstId) { return GetBy(&Record::guildGachaMstId, guildGachaMstId); }
  static std::vector<GuildGachaMstModel> GetGachaModelList() { return GetAll(); }
  static void DebugDeleteGuildGachaMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};

}  // namespace Varek::Model::GuildBoxGacha

namespace Varek {
using Model::GuildBoxGacha::GuildGachaMstModel;
using Model::GuildBoxGacha::GuildGachaMstModelRepository;
}  // namespace Varek
