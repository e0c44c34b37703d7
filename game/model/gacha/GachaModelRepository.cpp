/*
 * Joins the server's lists with the masters into one model for each series. InitialLoadGachaData
 * fills a GachaSeriesData step by step, the draws first because later steps build on them, and
 * then moves it into a GachaSeriesModel. The GachaModel that it is given should come from the same
 * answer, since the ids of that answer are looked up in its lists of masters.
 */
#include "game/model/gacha/GachaModelRepository.h"

#include "game/data/gacha/LimitBreakGachaSelectedCardValue.h"

namespace Varek::Model::Gacha {

namespace {

// Copies the matching records and keeps their order, which SetLimitBreak relies on when it takes
// the first.
template <class Record>
std::vector<Record> OfSeries(const std::vector<Record>& records, int gachaSeriesMstId) {
  std::vector<Record> found;
  for (const Record& record : records)
    if (record.GetSeriesMstId() == gachaSeriesMstId) found.push_back(record);
  return found;
}

void SetDraws(GachaSeriesData& series, const GetGachaTopRes& top, const GachaModel& gachaModel) {
  const int id = series.gachaSeriesDataRecord.gachaSeriesMstId;
  const auto records = OfSeries(top.gachaList, id);
  // Only draws that both sides count to this series: the first of one list has to be the first of the other, too.
  for (const auto& draw : gachaModel.gachaMstModelList)
    if (draw->gachaSeriesMstId == id && std::ranges::count(records, draw->gachaMstId, &GachaDataRecord::gachaMstId))
      series.gachaMstModelList.push_back(draw);
  // Both lists follow the server's order. If it lists the draws 1, 2 and 3 here but the master of
  // 2 names another series, both end up with 1 and 3.
  for (const auto& record : records)
    if (std::ranges::count(series.gachaMstModelList, record.gachaMstId, [](auto& draw) { return draw->gachaMstId; }))
      series.gachaDataModelList.push_back(MakePtr<GachaDataModel>(record));
}

void SetStepup(GachaSeriesData& series, const GetGachaTopRes& top) {
  const auto& record = series.gachaSeriesDataRecord;
  // Series of other groups keep empty step lists and the maxStep they began with.
  if (!GachaContext::IsStepupGacha(record.gachaGroupId)) return;
  series.gachaStepupDataModelList = OfSeries(top.gachaStepUpList, record.gachaSeriesMstId);
  series.gachaStepupTextDataModelList = OfSeries(top.gachaStepUpTextList, record.gachaSeriesMstId);
  // The steps may come in any order: 2, 3, 1 gives 3.
  for (const auto& step : series.gachaStepupDataModelList) series.maxStep = std::max(series.maxStep, step.step);
}

void SetCampaign(GachaSeriesData& series, const GetGachaTopRes& top) {
  const int id = series.gachaSeriesMstModel->gachaSeriesMstId;
  // Without the test for id > 0, a master's id of 0 would match a campaign's id of 0 and take its
  // URL.
  if (id > 0 && top.christmasGachaSeriesMstId == id) series.christmasAnnounceUrl = top.christmasGachaAnnounceUrl;
  if (id > 0 && top.anniversaryGachaSeriesMstId == id) series.anniversaryAnnounceUrl = top.anniversaryGachaAnnounceUrl;
  series.isAnniversaryGacha = top.anniversaryGachaSeriesMstId == id;
  series.isComebackGacha = top.comebackGachaSeriesMstId == id;
}

void SetLimitBreak(GachaSeriesData& series, const GetGachaTopRes& top) {
  // The type of the first draw decides for the whole series. Reading it needs at least one draw,
  // which the caller makes sure of.
  if (!GachaContext::HasLimitBreakData(series.gachaDataModelList[0]->Record().gachaType)) return;
  const auto settings = OfSeries(top.limitBreakGachaList, series.gachaSeriesDataRecord.gachaSeriesMstId);
  // If the server sends several settings for a series, the first one counts.
  if (!settings.empty()) series.limitBreakGachaDataModel = settings[0];
}

}  // namespace

Ptr<GachaModel> GachaModelRepository::GetGachaModelList(const GetGachaTopRes& initialLoadData) {
  // The model gets a copy of the answer, so its conversion of the times leaves initialLoadData as
  // it was.
  return MakePtr<GachaModel>(initialLoadData);
}

std::vector<Ptr<GachaSeriesModel>> GachaModelRepository::InitialLoadGachaData(
    const GetGachaTopRes& initialLoadData, const GachaModel& gachaModel, const GachaMstContainer& gachaMstContainer) {
  // Read once, so that all series are made with the same selection.
  const auto selectedCards = Data::Gacha::LimitBreakGachaSelectedCardValue::GetValue();
  std::vector<Ptr<GachaSeriesModel>> all;
  for (const auto& record : initialLoadData.gachaSeriesList) {
    const auto master = std::ranges::find(gachaModel.gachaSeriesMstModelList, record.gachaSeriesMstId,
                                          [](auto& master) { return master->gachaSeriesMstId; });
    if (master == gachaModel.gachaSeriesMstModelList.end()) continue;
    GachaSeriesData series{.gachaSeriesMstModel = *master, .gachaSeriesDataRecord = record};
    SetDraws(series, initialLoadData, gachaModel);
    // Has to stay ahead of SetLimitBreak, which reads the first element of this list.
    if (series.gachaDataModelList.empty()) continue;
    series.gachaPickupMstModelList = OfSeries(initialLoadData.gachaPickupList, record.gachaSeriesMstId);
    std::erase_if(series.gachaPickupMstModelList, [&](const auto& pickup) {  // a page without a master would be empty
      return !std::ranges::count(gachaModel.gachaPickupMstModelList, pickup.gachaPickupMstId,
                                 [](auto& master) { return master->gachaPickupMstId; });
    });
    SetStepup(series, initialLoadData);
    SetCampaign(series, initialLoadData);
    SetLimitBreak(series, initialLoadData);
    // series is moved from here and must not be read afterwards.
    all.push_back(MakePtr<GachaSeriesModel>(std::move(series), selectedCards, gachaMstContainer));
  }
  return all;
}

}  // namespace Varek::Model::Gacha
