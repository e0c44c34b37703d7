/*
 * Picks presents by category. GetRefinedList gathers the category filters that are switched on,
 * and Select keeps each present that at least one of them accepts, in the order given. CardOf
 * supplies the card by which a filter can judge a present.
 */
#include "game/controller/present_box/PresentBoxControllerExtension.h"

#include <algorithm>

#include "game/model/common/ObjectModel.h"

namespace Varek::ControllerExtension::PresentBox {

Presents PresentBoxControllerExtension::GetRefinedList(List originalList) const {
  std::vector<PresentFilter> categories;
  for (const PresentFilter& filter : presentFilters)
    if (filter.IsCategory() && presentBoxRefineDic[filter.type]) categories.push_back(filter);
  // The empty case needs its own branch: Select with no filters would match nothing and return an
  // empty list.
  return categories.empty() ? originalList : Select(originalList, categories);
}

Presents PresentBoxControllerExtension::Select(List list, PresentBoxRefineType type,
                                               std::optional<CardRarity> rarity) const {
  PresentFilter filter = PresentFilter::Of(type);
  // The given rarity replaces the one that Of(type) set, even when it is empty.
  filter.rarity = rarity;
  return Select(list, std::vector{filter});
}

Presents PresentBoxControllerExtension::Select(List list, const std::vector<PresentFilter>& filters) const {
  Presents selected;
  for (const auto& present : list) {
    const auto card = CardOf(*present);
    const auto selects = [&](const PresentFilter& filter) { return filter.Selects(present->ObjectType(), card); };
    // A present that suits several filters is still added only once.
    if (std::ranges::any_of(filters, selects)) selected.push_back(present);
  }
  return selected;
}

CardMstModel PresentBoxControllerExtension::CardOf(const Model::PresentBox::PresentBoxDataModel& present) const {
  if (ObjectModel::IsCardObject(present.ObjectType())) return masters.CardMstModelList().Find(present.ObjectId());
  if (!ObjectModel::IsItemObject(present.ObjectType())) return {};
  const auto item = itemMasters.Find(present.ObjectId());
  if (!item || !item.IsMaterialItem()) return {};
  // A material item is no card, so a temporary record carries just its two card types to the
  // filters. The other fields keep their defaults and say nothing about the item.
  auto look = MakePtr<Data::Mst::CardMstRecord>();
  look->cardType = item->cardType;
  look->cardDetailType = item->cardDetailType;
  return CardMstModel(look);
}

}  // namespace Varek::ControllerExtension::PresentBox
