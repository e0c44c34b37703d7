/*
 * Collects the bonus records of a series while it is being built, and answers from the stored
 * lists afterwards. ComputeAllBonusData picks the records out of the container, sorts them and
 * notes the limits; ComputeBonusPages then groups them. Whether the series goes by count, constant
 * bonus or lap depends on which lists have entries, so the questions about its kind are settled
 * only once the lists are filled. The container isn't kept, so methods that need names or details
 * get it again.
 */
#include <algorithm>

#include "game/config/gacha/GachaDefine.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/model/gacha/GachaSeriesModel.h"

// The bonuses of a series: which there are, how they stand on pages, and what they are called.
namespace Varek::Model::Gacha {

namespace {

// An item that isn't in the container gives false, just as a medal does. The id is read as an
// item's, so check the object type first.
bool IsNoMedal(const GachaMstContainer& container, const GachaBonusMstModel& bonus) {
  const auto item = container.ItemMstModelList().Find(bonus.ObjectId());
  return item && !item.IsType(ItemType::Medal);
}
bool IsTarget(const GachaMstContainer& container, const GachaBonusMstModel& bonus) {
  return !ObjectModel::IsItemObject(bonus.ObjectType()) || IsNoMedal(container, bonus);
}
// Unlike IsTarget, this leaves out objects that are neither card nor item.
bool IsSetItem(const GachaMstContainer& container, const GachaBonusMstModel& bonus) {
  return ObjectModel::IsCardObject(bonus.ObjectType()) ||
         (ObjectModel::IsItemObject(bonus.ObjectType()) && IsNoMedal(container, bonus));
}

template <class Model>
GachaBonusDetails Details(const std::vector<Model>& models) {
  GachaBonusDetails details;
  for (const auto& model : models) details.push_back(MakePtr<const Model>(model));
  return details;
}

}  // namespace

// Laps come first because BonusCountTargetGachaMstId asks IsLapBonusStepupGacha in a step-up
// series, and that is false while the lap list is empty. The constant bonuses and the pages are
// appended, so a second run would double them.
void GachaSeriesModel::ComputeAllBonusData(const GachaMstContainer& container) {
  auto& laps = gachaStepupLapBonusMstModelList;
  if (IsStepupGacha()) laps = container.GachaStepupLapBonusMstModelList().FindAll(GachaSeriesMstId());
  std::ranges::stable_sort(laps, {}, [](const auto& bonus) { return std::pair(bonus->lapNum, bonus->step); });
  if (!laps.empty()) gachaStepupLapBonusLastBonusLap = laps.back()->lapNum;

  for (const auto& draw : gachaMstModelList)
    for (const auto& bonus : container.GachaBonusMstModelList().FindAll(draw->gachaMstId)) {
      gachaBonusMstModelList.push_back(bonus);
      if (draw->isGachaCountBonus && IsTarget(container, bonus)) gachaBonusTargetMstModelList.push_back(bonus);
    }
  isSetItemIncluded =
      std::ranges::any_of(gachaBonusMstModelList, [&](const auto& bonus) { return IsSetItem(container, bonus); });

  auto& counts = gachaCountBonusMstModelList;
  counts = container.GachaCountBonusMstModelList().FindAll(BonusCountTargetGachaMstId());
  // NextBonusCount searches by this order and BonusMaxCount takes the last record. Being stable,
  // the sort leaves records of equal order as the container had them.
  std::ranges::stable_sort(counts, {}, &GachaCountBonusMstModel::BonusOrder);
  isCountBonusGachaLimitExists =
      IsCountBonusGacha() && std::ranges::any_of(counts, &GachaCountBonusMstModel::IsLimitRepeat);

  // A mix of kinds is logged but kept. With all three, just the first warning appears.
  const bool hasConstant = !gachaBonusMstModelList.empty(), hasLaps = !laps.empty(), hasCounts = !counts.empty();
  if (hasConstant && hasLaps)
    Log::Warning(GachaDefine::InvalidGachaBonusConstantAndStepupLapBonusWarningText, GachaSeriesMstId());
  else if (hasConstant && hasCounts)
    Log::Warning(GachaDefine::InvalidGachaBonusConstantAndCountBonusWarningText, GachaSeriesMstId());
  else if (hasLaps && hasCounts)
    Log::Warning(GachaDefine::InvalidGachaBonusStepupLapAndCountBonusWarningText, GachaSeriesMstId());
  ComputeBonusPages();
}

// The map brings the keys into rising order and joins equal ones: records of order 10, 10 and 30
// make two pages, the first with two bonuses.
void GachaSeriesModel::ComputeBonusPages() {
  std::map<int, GachaBonuses> pages;
  const auto group = [&]<class Model>(const std::vector<Model>& bonuses) {
    for (const auto& bonus : bonuses) pages[bonus.BonusOrder()].push_back(MakePtr<const Model>(bonus));
  };
  if (IsCountBonusGacha())
    group(gachaCountBonusMstModelList);
  else if (IsConstantBonusGacha())
    group(gachaBonusTargetMstModelList);
  else if (IsLapBonusStepupGacha()) {
    group(gachaStepupLapBonusMstModelList);
    // A key exists only once a bonus was pushed under it, so [0] is there. With keys 0, 1 and 2
    // the pages are 1 and 2, and the bonus from 0 stands at the end of 2.
    if (const auto repeating = pages.extract(0)) {  // has no page of its own but ends the last one
      const GachaBonus& bonus = repeating.mapped()[0];
      limitRepeatStepupLapBonus = *bonus.As<const GachaStepupLapBonusMstModel>();
      if (!pages.empty()) pages.rbegin()->second.push_back(bonus);
    }
  }
  for (auto& [key, bonuses] : pages) bonusPages.push_back({key, std::move(bonuses)});
}

bool GachaSeriesModel::IsCountBonusGacha() const {
  return !IsStepupGacha() && IsBonusCountGachaTarget() && !gachaCountBonusMstModelList.empty();
}
bool GachaSeriesModel::IsLapBonusStepupGacha() const {
  return IsStepupGacha() && UniqueGachaMstModel().IsLapBonusStepupGacha() && !gachaStepupLapBonusMstModelList.empty();
}

GachaMstModel GachaSeriesModel::BonusCountTargetGachaMstModel() const {
  if (IsStepupGacha()) return IsLapBonusStepupGacha() ? UniqueGachaMstModel() : GachaMstModel();
  const auto counted = std::ranges::find_if(gachaMstModelList, [](auto& draw) { return draw->isGachaCountBonus; });
  return counted == gachaMstModelList.end() ? GachaMstModel() : *counted;
}
bool GachaSeriesModel::IsBonusCountGachaTarget() const {
  return BonusCountTargetGachaMstModel().OrBlank().isGachaCountBonus;
}
// Matched by id, as the counted draw needn't be the first in the list.
Ptr<GachaDataModel> GachaSeriesModel::BonusCountTargetGachaDataModel() const {
  const auto data = std::ranges::find(gachaDataModelList, BonusCountTargetGachaMstId(),
                                      [](auto& data) { return data->Record().gachaMstId; });
  return data == gachaDataModelList.end() ? nullptr : *data;
}
int GachaSeriesModel::BonusCountTargetGachaDataTotalDraw() const {
  const auto data = BonusCountTargetGachaDataModel();
  return data ? data->Record().drawTotalCount : 0;
}

// A constant bonus is its own detail. The filter works on a copy, so the series keeps its whole
// list.
GachaBonusDetails GachaSeriesModel::GetGachaBonusDetailCommonMstModelList(int bonusMstId,
                                                                          const GachaMstContainer& container) const {
  if (IsLapBonusStepupGacha()) return Details(container.GachaStepupLapBonusDetailMstModelList().FindAll(bonusMstId));
  if (IsCountBonusGacha()) return Details(container.GachaCountBonusDetailMstModelList().FindAll(bonusMstId));
  auto itself = gachaBonusMstModelList;
  std::erase_if(itself, [&](const auto& bonus) { return bonus.BonusMstId() != bonusMstId; });
  return IsConstantBonusGacha() ? Details(itself) : GachaBonusDetails();
}

// An index outside the pages gives an empty page. For laps the index replaces the stored key, so
// the page at index 1 says 1 whatever its key was.
GachaSeriesModel::BonusPage GachaSeriesModel::GetGachaCommonBonusMstModelAt(int index) const {
  if (index < 0 || index >= static_cast<int>(bonusPages.size())) return {};
  const BonusPage& page = bonusPages[index];
  const bool isLap = !IsCountBonusGacha() && !IsConstantBonusGacha();
  return {isLap ? index : page.key, page.bonuses};
}

// For laps these are rows, one for each step and one more for the repeating bonus once the player
// reaches the last bonus lap: with 5 steps and last lap 3, lap 2 gives 5 and lap 3 gives 6.
int GachaSeriesModel::GachaCommonBonusMstModelDictionaryCountPerPage() const {
  if (!IsLapBonusStepupGacha()) return static_cast<int>(bonusPages.size());
  const bool showsRepeating = limitRepeatStepupLapBonus && CurrentLap() >= gachaStepupLapBonusLastBonusLap;
  return maxStep + (showsRepeating ? 1 : 0);
}

int GachaSeriesModel::GachaCommonBonusMstModelDictionaryCurrentPageBonusCount(int index, int currentPage) const {
  if (!IsLapBonusStepupGacha()) return static_cast<int>(GetGachaCommonBonusMstModelAt(index).bonuses.size());
  const int step = StepToSearch(index, currentPage);
  return static_cast<int>(std::ranges::count_if(GetGachaCommonBonusMstModelAt(currentPage).bonuses, [&](auto& bonus) {
    const auto lapBonus = bonus.template As<const GachaStepupLapBonusMstModel>();
    return lapBonus && (*lapBonus)->step == step;
  }));
}

// Rows and pages count from 0, steps and laps from 1. With 5 steps and last lap 3, row 5 on page 2
// gives 0, by which the repeating bonus is looked for; on page 1 it gives 6.
int GachaSeriesModel::StepToSearch(int index, int currentPage) const {
  const bool isRepeating = index + 1 > maxStep && currentPage + 1 == gachaStepupLapBonusLastBonusLap;
  return isRepeating ? 0 : index + 1;
}

// Several details go together under the bonus's own name, with the number 1; a single one gives
// its object's name and number. No bonus or no details gives an empty name and 0.
GachaSeriesModel::BonusWords GachaSeriesModel::GetBonusDetailMstModelCommonData(const GachaMstContainer& container,
                                                                                const GachaBonus& bonus,
                                                                                bool isResultPopup) const {
  if (!bonus) return {};
  const auto details = GetGachaBonusDetailCommonMstModelList(bonus->BonusMstId(), container);
  if (details.empty()) return {};
  if (details.size() > 1) return {bonus->Name(), 1};
  const auto& detail = *details[0];
  // Outside the result popup a weapon goes by the bonus's name, if it has one.
  if (!isResultPopup && ObjectModel::IsCardObject(detail.ObjectType()) && !bonus->Name().empty())
    if (const auto card = container.CardMstModelList().Find(detail.ObjectId()); card && card.IsWeapon())
      return {bonus->Name(), detail.Num()};
  return {ObjectModel::GetObjectName(detail.ObjectType(), detail.ObjectId()), detail.Num()};
}

}  // namespace Varek::Model::Gacha
