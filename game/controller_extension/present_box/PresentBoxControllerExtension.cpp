/*
 * Narrows a list of presents by filters. GetRefinedList gathers the ticked categories, one Select
 * makes a single filter from a type and a rarity, and both rely on the other Select to test the
 * presents.
 */
#include "game/controller_extension/present_box/PresentBoxControllerExtension.h"

#include <algorithm>

#include "game/model/common/ObjectModel.h"

namespace Varek::ControllerExtension::PresentBox {

Presents PresentBoxControllerExtension::GetRefinedList(List originalList) const {
  std::vector<PresentFilter> categories;
  for (const PresentFilter& filter : presentFilters)
    if (filter.IsCategory() && presentBoxRefineDic[filter.type]) categories.push_back(filter);
  // With no category ticked the whole list comes back, not an empty one.
  return categories.empty() ? originalList : Select(originalList, categories);
}

Presents PresentBoxControllerExtension::Select(List list, PresentBoxRefineType type,
                                               std::optional<CardRarity> rarity) const {
  PresentFilter filter = PresentFilter::Of(type);
  filter.rarity = rarity;
  return Select(list, std::vector{filter});
}

Presents PresentBoxControllerExtension::Select(List list, const std::vector<PresentFilter>& filters) const {
  Presents selected;
  for (const auto& present : list) {
    const int type = present->ObjectType();
    // Anything but a card is tested with an empty CardMstModel.
    const auto card =
        ObjectModel::IsCardObject(type) ? masters.CardMstModelList().Find(present->ObjectId()) : CardMstModel();
    // A present that fits two filters is still taken once, in its old order.
    if (std::ranges::any_of(filters, [&](const PresentFilter& filter) { return filter.Selects(type, card); }))
      selected.push_back(present);
  }
  return selected;
}

}  // namespace Varek::ControllerExtension::PresentBox
