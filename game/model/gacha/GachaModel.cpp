/*
 * Makes one model of the server's answer about all gachas and tells which of its banners are open.
 * The constructor takes the answer over, finds the masters of its lists and turns its times into
 * the device's. The checks rely on that conversion, as they compare the members as they are.
 */
#include "game/model/gacha/GachaModel.h"

#include <set>

#include "game/model/mst/MstSnapshot.h"
#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::Gacha {

namespace {

// The masters of the listed ids, each once. What this device has no master of is left out.
template <class Model>
std::vector<Model> MastersOf(const auto& records, int Model::RecordClass::* id) {
  const Mst::MstSnapshot<Model> masters(id);
  std::set<int> seen;
  std::vector<Model> found;
  // The master is looked up before the id goes into seen, whose insert reports false for a repeat.
  // With masters for 7 and 9 only, the ids 7, 8, 9, 7 give the masters of 7 and 9.
  for (const auto& record : records)
    if (const Model master = masters.Find(record.GetId()); master && seen.insert(record.GetId()).second)
      found.push_back(master);
  return found;
}

// The top banner is no step even if the list has it. With top banner 10 and the list 10, 11, 12,
// only 11 and 12 can be valid, and only between start and end.
bool IsStepValid(int bannerMstId, int topBannerMstId, const std::vector<int>& list, DateTime start, DateTime end) {
  return bannerMstId > 0 && bannerMstId != topBannerMstId && DateUtil::AreBothDatesValid(start, end) &&
         std::ranges::count(list, bannerMstId) > 0;
}

}  // namespace

GachaModel::GachaModel(GetGachaTopRes top) : GetGachaTopRes(std::move(top)) {
  gachaMstModelList = MastersOf<GachaMstModel>(gachaList, &Data::Mst::GachaMstRecord::gachaMstId);
  gachaSeriesMstModelList =
      MastersOf<GachaSeriesMstModel>(gachaSeriesList, &Data::Mst::GachaSeriesMstRecord::gachaSeriesMstId);
  gachaPickupMstModelList =
      MastersOf<GachaPickupMstModel>(gachaPickupList, &Data::Mst::GachaPickupMstRecord::gachaPickupMstId);
  // The members are overwritten, so this may be done just once for an answer; a second pass would
  // convert times that are the device's already.
  for (DateTime* start : {&beginnerGachaStartTime, &recycleGachaStartTime, &comebackGachaStartTime})
    *start = ServerTime::GetConvertTimeFromJst(*start);
  for (DateTime* end : {&beginnerGachaEndTime, &recycleGachaEndTime, &comebackGachaEndTime, &royalUserValidTime})
    *end = Mst::EndOnDevicesClock(*end);
}

bool GachaModel::IsBeginnerTopValid() const {
  return beginnerGachaBannerMstId > 0 && DateUtil::AreBothDatesValid(beginnerGachaStartTime, beginnerGachaEndTime);
}

bool GachaModel::IsBeginnerStepValid(int beginnerGachaStepBannerMstId) const {
  return IsStepValid(beginnerGachaStepBannerMstId, beginnerGachaBannerMstId, beginnerGachaBannerMstIdList,
                     beginnerGachaStartTime, beginnerGachaEndTime);
}

bool GachaModel::IsRecycleTopValid() const {
  return recycleGachaBannerMstId > 0 && DateUtil::AreBothDatesValid(recycleGachaStartTime, recycleGachaEndTime);
}

bool GachaModel::IsRecycleStepValid(int recycleGachaStepBannerMstId) const {
  return IsStepValid(recycleGachaStepBannerMstId, recycleGachaBannerMstId, recycleGachaBannerMstIdList,
                     recycleGachaStartTime, recycleGachaEndTime);
}

// The flag alone is not enough, as it stays set in this model when the time runs out.
bool GachaModel::IsRoyalUserValid() const { return isRoyalUser && DateUtil::IsFutureDate(royalUserValidTime); }

bool GachaModel::IsNotRoyalUserValid(const GachaSeriesMstModel& gachaSeriesMstModel, DateTime startTime,
                                     DateTime endTime) const {
  // A series that is always open passes whatever its times are.
  return !isRoyalUser && (gachaSeriesMstModel->isAlways || DateUtil::AreBothDatesValid(startTime, endTime));
}

}  // namespace Varek::Model::Gacha
