#pragma once
#include "game/data/gacha/GachaDataRecords.h"

namespace Varek::Net::Http::Gacha {
struct GachaExecRes;
struct RecycleGachaExecRes;
}  // namespace Varek::Net::Http::Gacha

namespace Varek::Model::Gacha {

// How often the player has drawn in one way, in a Ptr: model->Record().drawTotalCount. Each draw brings it up to date.
class GachaDataModel {
 public:
  using GachaExecRes = Net::Http::Gacha::GachaExecRes;
  using RecycleGachaExecRes = Net::Http::Gacha::RecycleGachaExecRes;

  explicit GachaDataModel(GachaDataRecord record) : record(std::move(record)) { UpdateCountdownTime(); }

  const GachaDataRecord& Record() const { return record; }
  // When the next day of draws begins, which is at 14:00 in Japan. The device's time.
  DateTime NextCanDrawDayEarliestTime() const { return nextCanDrawDayEarliestTime; }

  void UpdateCountdownTime();
  void UpdateCount(const GachaExecRes& answer);
  void UpdateRecycleCount(const RecycleGachaExecRes& answer);
  void UpdateIsCollectionGachaComplete(const GachaExecRes& answer);

 private:
  GachaDataRecord record;
  DateTime nextCanDrawDayEarliestTime;
};

}  // namespace Varek::Model::Gacha

namespace Varek {
using Model::Gacha::GachaDataModel;
}  // namespace Varek
