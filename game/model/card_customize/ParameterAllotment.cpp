/*
 * Shares out held materials among the four stats and works out what each stat would become. The
 * choices live in selectedItemList, one entry for each pair of item and stat, and the figures in
 * categoryDataDic are derived from them. Add, AddAll, Remove and the Reset of one item go through
 * Select, which ends in Update; the Reset of a whole stat calls Update itself. Whatever changes
 * the list has to do the same, or the figures go stale.
 */
#include "game/model/card_customize/ParameterAllotment.h"

#include <algorithm>
#include <numeric>

namespace Varek::Model::CardCustomize {

// Sets up an entry for each of the four stats, which Of and Update need because they look stats up
// with at(). With nothing chosen, upParameterValue starts at the plus the card already has and
// afterParameterValue at its current value.
ParameterAllotment::ParameterAllotment(const CardModel& card, const Data::Mst::CardParameterCustomMstRecord& limits,
                                       std::vector<Material> materials)
    : materials(std::move(materials)) {
  const struct {
    ParameterCategory category;
    int current, plus, maxPlus;
  } stats[] = {
      {ParameterCategory::Attack, card.Attack(), card.PlusAttack(), limits.maxPlusAttack},
      {ParameterCategory::Defence, card.Defence(), card.PlusDefence(), limits.maxPlusDefence},
      {ParameterCategory::MagicAttack, card.MagicAttack(), card.PlusMagicAttack(), limits.maxPlusMagicAttack},
      {ParameterCategory::MagicDefence, card.MagicDefence(), card.PlusMagicDefence(), limits.maxPlusMagicDefence}};
  for (const auto& [category, current, plus, maxPlus] : stats)
    categoryDataDic[category] = {.parameterCategory = category,
                                 .cardMstId = card.CardMstId(),
                                 .basePlusParameterValue = plus,
                                 .maxParameterValue = maxPlus,
                                 .upParameterValue = plus,
                                 .currentParameterValue = current,
                                 .afterParameterValue = current};
}

static int SumOf(const Config::CardCustomize::CategoryDataDic& stats,
                 int Config::CardCustomize::CategoryData::* value) {
  return std::accumulate(stats.begin(), stats.end(), 0,
                         [=](int sum, const auto& stat) { return sum + stat.second.*value; });
}

int ParameterAllotment::AllSelectedNum() const {
  return SumOf(categoryDataDic, &CategoryData::currentCategorySelectValue);
}
// Can exceed AllMaxParameterValue, since upParameterValue isn't capped.
int ParameterAllotment::AllUpParameterValue() const { return SumOf(categoryDataDic, &CategoryData::upParameterValue); }
int ParameterAllotment::AllMaxParameterValue() const {
  return SumOf(categoryDataDic, &CategoryData::maxParameterValue);
}
int ParameterAllotment::AllAfterParameterValue() const {
  return SumOf(categoryDataDic, &CategoryData::afterParameterValue);
}
bool ParameterAllotment::IsMaxParameterWeapon() const {
  // Looks at the plus from before this allotment, so choosing materials doesn't change the answer.
  return SumOf(categoryDataDic, &CategoryData::basePlusParameterValue) >= AllMaxParameterValue();
}

int ParameterAllotment::HeldNum() const {
  return std::accumulate(materials.begin(), materials.end(), 0,
                         [](int sum, const auto& material) { return sum + material.num; });
}

// The pointer leads into materials and is null for an item that isn't among them; PlusOf and
// GetRemainingItemNum turn that into 0.
const ParameterAllotment::Material* ParameterAllotment::Find(int itemMstId) const {
  const auto found = std::ranges::find(materials, itemMstId, [](const auto& one) { return one.item->itemMstId; });
  return found == materials.end() ? nullptr : &*found;
}

int ParameterAllotment::PlusOf(int itemMstId) const {
  const auto* material = Find(itemMstId);
  return material ? material->item->plusParameterValue : 0;
}

int ParameterAllotment::SelectedNum(int itemMstId, ParameterCategory category) const {
  for (const SelectedItem& item : selectedItemList)
    if (item.itemMstId == itemMstId && item.parameterCategory == category) return item.num;
  return 0;
}

int ParameterAllotment::GetUseItemNum(int itemMstId) const {
  int used = 0;
  for (const SelectedItem& item : selectedItemList)
    if (item.itemMstId == itemMstId) used += item.num;
  return used;
}

// The stock is shared by the four stats: of 10 held, 3 on attack and 2 on defence leave 5 for any
// stat.
int ParameterAllotment::GetRemainingItemNum(int itemMstId) const {
  const auto* material = Find(itemMstId);
  return material ? material->num - GetUseItemNum(itemMstId) : 0;
}

bool ParameterAllotment::CanAdd(int itemMstId, ParameterCategory category) const {
  // Asks only whether some room is left, not whether the whole plus fits. At 95 of 100 an item
  // worth 10 may still be added, which takes upParameterValue to 105 and closes the stat.
  return GetRemainingItemNum(itemMstId) > 0 && Of(category).upParameterValue < Of(category).maxParameterValue;
}

void ParameterAllotment::Add(int itemMstId, ParameterCategory category) {
  if (CanAdd(itemMstId, category)) Select(itemMstId, category, SelectedNum(itemMstId, category) + 1);
}

void ParameterAllotment::AddAll(int itemMstId, ParameterCategory category) {
  const int plus = PlusOf(itemMstId), room = Of(category).maxParameterValue - Of(category).upParameterValue;
  // Rounds down, unlike Add: with room for 25 and items worth 10 it adds 2, and a further Add can
  // fill the last 5. An earlier overshoot makes room negative, which the clamp turns into 0. The
  // check of plus also prevents a division by zero.
  const int fitting = plus > 0 ? std::clamp(room / plus, 0, GetRemainingItemNum(itemMstId)) : 0;
  Select(itemMstId, category, SelectedNum(itemMstId, category) + fitting);
}

void ParameterAllotment::Remove(int itemMstId, ParameterCategory category) {
  if (CanRemove(itemMstId, category)) Select(itemMstId, category, SelectedNum(itemMstId, category) - 1);
}

void ParameterAllotment::Reset(ParameterCategory category) {
  std::erase_if(selectedItemList, [=](const auto& item) { return item.parameterCategory == category; });
  Update(categoryDataDic.at(category));
}

// Takes the new total for this item and stat, not a difference.
void ParameterAllotment::Select(int itemMstId, ParameterCategory category, int num) {
  const auto found = std::ranges::find_if(selectedItemList, [=](const auto& item) {
    return item.itemMstId == itemMstId && item.parameterCategory == category;
  });
  if (found != selectedItemList.end()) {
    // An entry set to 0 stays in the list, so readers of SelectedItemList can meet a num of 0.
    found->num = num;
  } else if (num > 0) {
    selectedItemList.push_back({itemMstId, num, category});
  }
  Update(categoryDataDic.at(category));
}

// The limit holds for what earlier materials have added and for these together.
void ParameterAllotment::Update(CategoryData& data) const {
  // Recomputes from the whole list instead of adjusting the old figures, so repeated calls can't
  // drift.
  int added = 0, units = 0;
  for (const SelectedItem& item : selectedItemList) {
    if (item.parameterCategory != data.parameterCategory) continue;
    added += PlusOf(item.itemMstId) * item.num;
    units += item.num;
  }
  // Only afterParameterValue is capped. With a base plus of 95, a limit of 100 and 10 added,
  // upParameterValue becomes 105 while afterParameterValue rises by 5.
  const int room = std::max(data.maxParameterValue - data.basePlusParameterValue, 0);
  data.upParameterValue = data.basePlusParameterValue + added;
  data.afterParameterValue = data.currentParameterValue + std::min(added, room);
  data.currentCategorySelectValue = units;
}

}  // namespace Varek::Model::CardCustomize
