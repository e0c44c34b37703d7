/*
 * Builds a series from its data and works out what kind it is, which step and lap it is on, and
 * whether it can be drawn today or tomorrow. The kind decides which limit applies: lapLimit times
 * maxStep for step-ups, limitedCount and dailyLimitedCount for other limited series. Progress is
 * computed anew from the stored records at each question, while the number of tickets has to be
 * set with SetTicketNum before it is asked for.
 */
#include "game/model/gacha/GachaSeriesModel.h"

#include "game/config/gacha/GachaDefine.h"
#include "game/data/gacha/GachaStoredValues.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/model/mst/TimeWindow.h"
#include "game/model/user/UserModel.h"

// What kind a series is, and what can be drawn from it now.
namespace Varek::Model::Gacha {

using Data::Gacha::TicketGachaShowStateValue;

// The base takes the data first, since both calls in the body read it. Too many pickups are only
// logged; the list isn't cut.
GachaSeriesModel::GachaSeriesModel(GachaSeriesData data, const SelectedCards& selectedCards,
                                   const GachaMstContainer& container)
    : GachaSeriesData(std::move(data)) {
  ComputeAllBonusData(container);
  SetLimitBreakAssociatedCardModels(selectedCards);
  const int most = GachaContext::CollectionGachaMaxPickupCount,
            count = static_cast<int>(gachaPickupMstModelList.size());
  if ((IsCollectionGacha() || IsPaidCollectionGacha()) && count > most)
    Log::Warning(GachaDefine::CollectionGachaPickupMaxCountOverWarningMessage, GachaSeriesMstId(), count, most);
}

GachaMstModel GachaSeriesModel::UniqueGachaMstModel() const {
  return gachaMstModelList.empty() ? GachaMstModel() : gachaMstModelList[0];
}
// GachaType and TotalDraws dereference this, so questions about type or progress need a series
// with at least one data record.
Ptr<GachaDataModel> GachaSeriesModel::UniqueGachaDataModel() const {
  return gachaDataModelList.empty() ? nullptr : gachaDataModelList[0];
}

bool GachaSeriesModel::IsNormalGacha() const {
  return std::ranges::all_of(gachaMstModelList, &GachaMstModel::IsNormal);
}
bool GachaSeriesModel::IsSSDrawCollectionGacha() const {
  return IsCollectionGacha() && UniqueGachaDataModel()->Record().isFirstMinRarity;
}
bool GachaSeriesModel::IsCompletedCollectionGacha() const {
  return IsCollectionGacha() && UniqueGachaDataModel()->Record().isCollectionComplete;
}
bool GachaSeriesModel::IsCompletedPaidCollectionGacha() const {
  return IsPaidCollectionGacha() && UniqueGachaDataModel()->Record().isCollectionComplete;
}
bool GachaSeriesModel::IsLimitedSeriesGacha() const {
  if (IsMultipleGachaMst()) return false;
  if (IsStepupGacha()) return !IsInfiniteStepupGacha();
  return UniqueGachaMstModel().IsLimitedGacha() || UniqueGachaMstModel().IsDailyLimitedGacha();
}
bool GachaSeriesModel::IsLimitedGachaGroup() const {
  return UniqueGachaMstModel().IsLimitedGachaGroup() && !IsCampaignGacha();
}
// A collection needs one pickup and other series two; a limit-break series goes by the cards the
// player chose, where one is enough.
bool GachaSeriesModel::HasMoreThanOnePickupData() const {
  if (IsLimitBreakGacha()) return IsLimitBreakGachaCardMstModelListSet();
  return gachaPickupMstModelList.size() >= (IsCollectionGacha() || IsPaidCollectionGacha() ? 1 : 2);
}

std::string GachaSeriesModel::CampaignUrl() const {
  if (IsChristmasGacha()) return christmasAnnounceUrl;
  return isAnniversaryGacha ? anniversaryAnnounceUrl : "";
}

// With 3 laps of 5 steps this is true once 15 draws are made. The cast comes before the product,
// so that it can't overflow int. A lapLimit of 0 makes it true at once, so IsComplete rules out an
// infinite series first.
bool GachaSeriesModel::IsTotalDrawExceed() const {
  return TotalDraws() >= static_cast<int64_t>(gachaSeriesDataRecord.lapLimit) * maxStep;
}
// After 7 draws with 5 steps: 7 % 5 + 1 = 3. The check for 0 prevents a division by zero.
int GachaSeriesModel::IncompleteCurrentStep() const {
  return (maxStep == 0 ? TotalDraws() : TotalDraws() % maxStep) + 1;
}
// After all 15 draws of 3 laps the remainder would point to step 1 again, so a finished series
// gives maxStep instead.
int GachaSeriesModel::CurrentStep() const { return IsComplete() ? maxStep : IncompleteCurrentStep(); }
int GachaSeriesModel::CurrentLap() const { return maxStep == 0 ? 1 : TotalDraws() / maxStep + 1; }
// Points into gachaStepupDataModelList, so it must not outlive the series.
const GachaStepupDataRecord* GachaSeriesModel::CurrentStepupDataModel() const {
  const auto step = std::ranges::find(gachaStepupDataModelList, CurrentStep(), &GachaStepupDataRecord::step);
  return step == gachaStepupDataModelList.end() ? nullptr : &*step;
}
bool GachaSeriesModel::IsFreeStepupGacha() const {
  const auto* step = IsStepupGacha() ? CurrentStepupDataModel() : nullptr;
  return step && step->IsFree();
}

int GachaSeriesModel::TotalRemainingCount() const { return UniqueGachaMstModel()->limitedCount - TotalDraws(); }

// A loop looks only at the daily count, and a series without a daily limit only at the total. With
// both, 3 a day, 1 drawn today and 6 left in all give 2; none left in all gives 0. Counts out of
// range are logged, not corrected.
int GachaSeriesModel::TodayRemainingCount() const {
  const GachaMstModel draw = UniqueGachaMstModel();
  const int drawnToday = UniqueGachaDataModel()->Record().drawDailyCount;
  const int left = TotalRemainingCount(), today = draw->dailyLimitedCount - drawnToday;
  if (draw.IsLoop()) return today;
  if (left < 0 || left > draw->limitedCount)
    Log::Warning(GachaDefine::GachaButtonViewLimitedRemainingCountErrorWarningText, draw->limitedCount, TotalDraws());
  if (!draw.IsDailyLimitedGacha()) return left;
  if (today < 0 || today > draw->dailyLimitedCount)
    Log::Warning(GachaDefine::GachaButtonViewDailyLimitedRemainingCountErrorWarningText, draw->dailyLimitedCount,
                 drawnToday);
  return left < 1 ? 0 : today;
}

bool GachaSeriesModel::CanDrawToday() const {
  if (IsStepupGacha()) return !IsComplete();
  return !IsLimitedSeriesGacha() || TodayRemainingCount() > 0;
}

// For a series with a total limit, the next possible draw is measured against the end of the
// series; 0 days left still counts.
bool GachaSeriesModel::CanDrawTomorrow() const {
  if (!IsLimitedSeriesGacha() || IsLoopGacha()) return true;
  if (IsStepupGacha()) return !IsComplete();
  if (TotalRemainingCount() < 1) return false;
  return DateUtil::GetRemainingDaysLeft(UniqueGachaDataModel()->NextCanDrawDayEarliestTime(),
                                        Mst::ActualEnd(UniqueGachaMstModel().EndTime())) >= 0;
}

// Starts from 0, so a ticket that isn't in the list leaves no old number behind.
void GachaSeriesModel::SetTicketNum(const std::vector<ItemDataModel>& itemDataModelList) {
  ticketNum = 0;
  if (!IsTicketGacha()) return;
  const int ticket = UniqueGachaMstModel()->payItemId;
  const auto held = std::ranges::find(itemDataModelList, ticket, [](auto& item) { return item->itemMstId; });
  if (held != itemDataModelList.end()) ticketNum = (*held)->num;
}
int GachaSeriesModel::CurrentAmount() const { return IsTicketGacha() ? ticketNum : UserModel::Coin(); }
bool GachaSeriesModel::HaveTicket() const { return IsTicketGacha() && ticketNum > 0; }
// With a price of 10 and 3 tickets this is false while HaveTicket is true.
bool GachaSeriesModel::HaveEnoughTicketToDraw() const {
  return IsTicketGacha() && ticketNum >= UniqueGachaMstModel()->price;
}
bool GachaSeriesModel::MustHideWhenNoTicket() const {
  return IsTicketGacha() && gachaSeriesMstModel->isHiddenWhenNoTicket && ticketNum < 1;
}

GachaSeriesModel::BadgeState GachaSeriesModel::CheckBannerBadgeState(bool needDBUpdate) const {
  if (!IsTicketGacha()) return {};
  // Read before the update below, so the call that marks the series still reports how it stood
  // before.
  const bool isNew = TicketGachaShowStateValue::IsShowed(GachaSeriesMstId());
  if (needDBUpdate) TicketGachaShowStateValue::SetShowed(GachaSeriesMstId());
  return {isNew, HaveTicket()};
}
// Passes needDBUpdate on, so asking for the tab can mark the series too.
GachaSeriesModel::BadgeState GachaSeriesModel::CheckTabBadgeState(bool needDBUpdate) const {
  return {CheckBannerBadgeState(needDBUpdate).isNew, HaveEnoughTicketToDraw()};
}

}  // namespace Varek::Model::Gacha
