/*
 * Keeps boost items in one slot for each entry of questBoostTypes, in that array's order. The
 * factory fills the lists, PlaceOf turns a type into its slot, and the queries ask the listed
 * items whether they run or are held.
 */
#include "game/model/item/BoostItemContainerModel.h"

#include <algorithm>

namespace Varek::Model::Item {

BoostItemContainerModel::BoostItemContainerModel(const ByType<Items>& lists) {
  for (size_t i = 0; i < kinds.size(); i++) kinds[i] = {lists[i].empty() ? nullptr : lists[i].front(), lists[i]};
}

BoostItemContainerModel::BoostItemContainerModel(const ByType<Ptr<BoostItemModel>>& singles) {
  // The lists stay empty, so GetBoosted returns none and HaveBoostItem is false, whatever the
  // singles hold.
  for (size_t i = 0; i < kinds.size(); i++) kinds[i].single = singles[i];
}

size_t BoostItemContainerModel::PlaceOf(ItemEffectType type) {
  // A type outside questBoostTypes yields the array's length, for which kinds.at throws
  // std::out_of_range.
  return std::ranges::find(questBoostTypes, type) - questBoostTypes;
}

Ptr<BoostItemModel> BoostItemContainerModel::GetBoosted(ItemEffectType type) const {
  const Items& items = ListOf(type);
  if (items.empty()) return {};
  const auto running = std::ranges::find_if(items, &BoostItemModel::IsBoost);
  return running == items.end() ? items.front() : *running;
}

bool BoostItemContainerModel::HaveBoostItem() const {
  return std::ranges::any_of(
      kinds, [](const Kind& kind) { return std::ranges::any_of(kind.list, &BoostItemModel::HaveItem); });
}

bool BoostItemContainerModel::Runs(bool (*isWanted)(ItemEffectType)) const {
  return std::ranges::any_of(questBoostTypes, [&](ItemEffectType type) {
    return isWanted(type) && std::ranges::any_of(ListOf(type), &BoostItemModel::IsBoost);
  });
}

Ptr<BoostItemContainerModel> BoostItemContainerModelFactory::Create() {
  BoostItemContainerModel::ByType<BoostItemContainerModel::Items> lists;
  // Keeps lists[i] in step with questBoostTypes[i], which PlaceOf relies on.
  std::ranges::transform(questBoostTypes, lists.begin(), BoostItemModelFactory::CreateAll);
  return MakePtr<BoostItemContainerModel>(lists);
}

}  // namespace Varek::Model::Item
