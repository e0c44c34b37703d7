/*
 * Turns the number of draws made so far into the place of the coming draw among the bonuses, and
 * holds the player's pick until the answer to the draw is read. Progress by count and progress by
 * lap and step both filter the sorted lists that ComputeAllBonusData fills, so they rely on it
 * having run. What passes the filters is offered as GachaBonuses; the pick goes out as an id, and
 * GetBonusFromResult drops it.
 */
#include <algorithm>
#include <set>

#include "game/model/gacha/GachaSeriesModel.h"
#include "game/net/gacha/GachaExecRes.h"

// How far the player is with the bonuses of a series, and the choice among what the next draw brings.
namespace Varek::Model::Gacha {

namespace {

template <class Model>
std::vector<Model> Where(std::vector<Model> bonuses, auto condition) {
  std::erase_if(bonuses, [&](const Model& bonus) { return !condition(bonus); });
  return bonuses;
}

// The first of each value.
template <class Model>
std::vector<Model> Distinct(const std::vector<Model>& bonuses, int Model::RecordClass::* column) {
  // insert reports true just the first time a value turns up, so the first record of each count or
  // step stays, in list order.
  std::set<int> seen;
  return Where(bonuses, [&](const Model& bonus) { return seen.insert((*bonus).*column).second; });
}

template <class Model>
GachaBonuses Common(const std::vector<Model>& bonuses) {
  GachaBonuses common;
  for (const auto& bonus : bonuses) common.push_back(MakePtr<const Model>(bonus));
  return common;
}

template <class Model>
GachaBonus Find(const std::vector<Model>& bonuses, int bonusMstId) {
  const auto found = std::ranges::find(bonuses, bonusMstId, &Model::BonusMstId);
  return found == bonuses.end() ? GachaBonus() : MakePtr<const Model>(*found);
}

}  // namespace

// The list is sorted by BonusOrder, so its last record has the highest one. IsCountBonusGacha is
// false for an empty list, which keeps back() from being called on one.
int GachaSeriesModel::BonusMaxCount() const {
  return IsCountBonusGacha() ? gachaCountBonusMstModelList.back()->count : 0;
}
// The draw at the limit still brings its own bonus: with a limit of 50 this is false for draw 50
// and true from 51.
bool GachaSeriesModel::IsCountBonusRepeatLimitReached(int limitBonusCount) const {
  return isCountBonusGachaLimitExists && limitBonusCount < CurrentBonusCount();
}
// Past the limit the draw's number gives way to the fixed count that marks repeating records, so
// the same ones come back for each later draw.
std::vector<GachaCountBonusMstModel> GachaSeriesModel::CurrentGachaCountBonusMstModelList() const {
  const int count =
      IsCountBonusRepeatLimitReached() ? GachaContext::GachaBonusRepeatLimitCountValue : CurrentBonusCount();
  return Where(gachaCountBonusMstModelList, [=](const auto& bonus) { return bonus->count == count; });
}
bool GachaSeriesModel::IsBonusCount() const {
  return IsCountBonusGacha() && !CurrentGachaCountBonusMstModelList().empty();
}
bool GachaSeriesModel::IsPreviousOrCurrentCountBonus(int bonusCount) const {
  return BonusCountTargetGachaDataModel() && CurrentBonusCount() >= bonusCount;
}
// upper_bound needs the list sorted by BonusOrder. With orders 10 and 30 and draw 11 coming, it
// stops at the second record.
int GachaSeriesModel::NextBonusCount() const {
  if (!IsCountBonusGacha() || IsBonusCount()) return 0;
  const auto next = std::ranges::upper_bound(gachaCountBonusMstModelList, CurrentBonusCount(), {},
                                             &GachaCountBonusMstModel::BonusOrder);
  return next == gachaCountBonusMstModelList.end() ? 0 : (*next)->count;
}
// NextBonusCount gives 0 for none or now, and max turns the negative difference into 0. With the
// next at 30 and 24 draws made, it is 30 - 25 = 5.
int GachaSeriesModel::RemainingCountUntilNextBonus() const {
  return std::max(0, NextBonusCount() - CurrentBonusCount());
}

// Walks back from the last distinct count to the newest one reached. With a repeating record and
// bonuses at 10 and 30, draw 11 stops at index 1 and returns 0, draw 5 returns -1, and draw 31 is
// past the limit and returns 2. Without a repeating record draw 5 gives 0.
int GachaSeriesModel::NextCountBonusIndex() const {
  if (!IsCountBonusGacha()) return -1;
  const auto bonuses = DistinctCountBonusList(gachaCountBonusMstModelList);
  int index = static_cast<int>(bonuses.size()) - 1;
  if (IsCountBonusRepeatLimitReached()) return index;
  while (index > 0 && !IsPreviousOrCurrentCountBonus(bonuses[index]->count)) index--;
  return isCountBonusGachaLimitExists ? index - 1 : index;  // the repeating one is the first here and the last there
}

std::vector<GachaStepupLapBonusMstModel> GachaSeriesModel::GachaCurrentStepupLapBonusMstModelList() const {
  return Where(GachaCurrentLapBonusMstModelList(),
               [step = CurrentStep()](const auto& bonus) { return bonus->step == step; });
}
std::vector<GachaStepupLapBonusMstModel> GachaSeriesModel::GachaCurrentLapBonusMstModelList() const {
  return Where(gachaStepupLapBonusMstModelList,
               [lap = CurrentLap()](const auto& bonus) { return bonus->lapNum == lap; });
}
int GachaSeriesModel::MaxLapBonusNum() const { return gachaStepupLapBonusLastBonusLap; }
bool GachaSeriesModel::IsStepupLapBonusRepeatLimitReached(int limitBonusLap) const {
  return IsLapBonusStepupGacha() && limitRepeatStepupLapBonus && limitBonusLap < CurrentLap();
}
// Past the last bonus lap each step counts, even if no record names that lap and step, so this can
// be true while the list for the current step is empty.
bool GachaSeriesModel::IsLapBonusStep() const {
  return IsLapBonusStepupGacha() &&
         (IsStepupLapBonusRepeatLimitReached() || !GachaCurrentStepupLapBonusMstModelList().empty());
}
// Pairs compare the lap first: at lap 2, step 1, the bonus of lap 1, step 5 is behind the player
// and that of lap 2, step 3 is not.
bool GachaSeriesModel::IsPreviousOrCurrentStepupLapBonus(int lapNum, int stepNum) const {
  return std::pair(lapNum, stepNum) <= std::pair(CurrentLap(), CurrentStep());
}
bool GachaSeriesModel::IsPreviousOrCurrentStepupLapBonus(const GachaBonus& bonus) const {
  const auto lapBonus = bonus.As<const GachaStepupLapBonusMstModel>();
  return lapBonus && IsPreviousOrCurrentStepupLapBonus((*lapBonus)->lapNum, (*lapBonus)->step);
}
// Finds the last bonus step of this lap that isn't beyond the current one, or else the first. With
// bonuses at steps 2 and 4, step 3 gives 0 and step 4 gives 1. A lap without bonuses gives 0 too,
// so check the list before using it as an index.
int GachaSeriesModel::NextStepupBonusStepIndex() const {
  if (!IsLapBonusStepupGacha()) return -1;
  const auto steps = DistinctStepBonusList(GachaCurrentLapBonusMstModelList());
  int index = static_cast<int>(steps.size()) - 1;
  while (index > 0 && steps[index]->step > CurrentStep()) index--;
  return std::max(index, 0);
}

std::vector<GachaCountBonusMstModel> GachaSeriesModel::DistinctCountBonusList(
    const std::vector<GachaCountBonusMstModel>& all) {
  return Distinct(all, &Data::Mst::GachaCountBonusMstRecord::count);
}
std::vector<GachaStepupLapBonusMstModel> GachaSeriesModel::DistinctStepBonusList(
    const std::vector<GachaStepupLapBonusMstModel>& all) {
  return Distinct(all, &Data::Mst::GachaStepUpLapBonusMstRecord::step);
}

GachaBonuses GachaSeriesModel::GachaBonusCurrentCommonMstModelList() const {
  if (IsLapBonusStep()) return Common(GachaCurrentStepupLapBonusMstModelList());
  return IsBonusCount() ? Common(CurrentGachaCountBonusMstModelList()) : GachaBonuses();
}
bool GachaSeriesModel::IsShowBonusSelectionPopupBeforeDraw() const {
  if (IsCountBonusGacha()) return !IsCountBonusRepeatLimitReached();
  return IsLapBonusStepupGacha() && !IsStepupLapBonusRepeatLimitReached();
}
bool GachaSeriesModel::IsCanSelectBonusCountOrStep(const GachaMstModel& gachaMstModel) const {
  return IsShowBonusSelectionPopupBeforeDraw() && IsBonusSelectable() &&
         (IsStepupGacha() || gachaMstModel.OrBlank().isGachaCountBonus);
}
bool GachaSeriesModel::IsMustShowConfirmPopupBonusText(const GachaMstModel& gachaMstModel) const {
  const bool isCounted = gachaMstModel.OrBlank().isGachaCountBonus;
  return (isCounted && (IsConstantBonusGacha() || IsBonusCount())) || IsLapBonusStep();
}

// Past the limit no popup asks, so the pick is made here. Before it, an earlier pick stays as it
// is.
void GachaSeriesModel::AutomaticallySelectBonusCountModelIfBonusCountLimitReached() {
  if (IsCountBonusRepeatLimitReached()) {
    const auto bonuses = Common(CurrentGachaCountBonusMstModelList());
    selectedBonusMstModel = bonuses.empty() ? nullptr : bonuses[0];
  } else if (IsStepupLapBonusRepeatLimitReached()) {
    selectedBonusMstModel = MakePtr<const GachaStepupLapBonusMstModel>(limitRepeatStepupLapBonus);
  }
}
GachaBonus GachaSeriesModel::GetSelectedGachaBonusMstModel(int bonusMstId) const {
  if (bonusMstId == 0) return nullptr;
  if (IsLapBonusStepupGacha()) return Find(gachaStepupLapBonusMstModelList, bonusMstId);
  return IsCountBonusGacha() ? Find(gachaCountBonusMstModelList, bonusMstId) : nullptr;
}
// Looked up again by id, so a pick that isn't among this series' own records gives none.
GachaBonus GachaSeriesModel::SelectedGachaBonusMstModel() const {
  return selectedBonusMstModel ? GetSelectedGachaBonusMstModel(selectedBonusMstModel->BonusMstId()) : nullptr;
}
int GachaSeriesModel::GachaStepUpLapBonusMstId() const {
  return selectedBonusMstModel && IsLapBonusStep() ? selectedBonusMstModel->BonusMstId() : 0;
}
int GachaSeriesModel::GachaCountBonusMstId() const {
  return selectedBonusMstModel && IsBonusCount() ? selectedBonusMstModel->BonusMstId() : 0;
}

// The result methods judge by the counts in this series, so they need the state from before the
// draw: for a lone bonus at draw 10, the id comes through with 9 draws made, but 10 made gives 0.
GachaSeriesModel::DrawnBonus GachaSeriesModel::GetBonusFromResult(const GachaExecRes& answer) {
  ClearSelectedBonusMstModel();
  return {GetGachaResultBonusMstId(answer), GetGachaResultReleaseCharacterMstId(answer)};
}
int GachaSeriesModel::GetGachaResultBonusMstId(const GachaExecRes& answer) const {
  if (IsLapBonusStep()) return answer.gachaStepUpLapBonusMstId;
  return IsBonusCount() ? answer.gachaCountBonusMstId : 0;
}
int GachaSeriesModel::GetGachaResultReleaseCharacterMstId(const GachaExecRes& answer) const {
  if (IsLapBonusStep()) return answer.gachaStepUpLapBonusReleaseCharacterMstId;
  return IsBonusCount() ? answer.gachaCountBonusReleaseCharacterMstId : 0;
}

}  // namespace Varek::Model::Gacha
