#pragma once
#include <functional>

#include "game/model/card/CardListExtensionModel.h"

// The filters behind CardListControllerExtension. One is made for each list, with its searches compiled, and holds
// copies of what it needs of the settings.
namespace Varek::ControllerExtension::Card {

using CardFilter = std::function<bool(const CardModel&)>;

// The list is where copies of a card are looked for.
CardFilter OwnedCardFilter(const CardListExtensionModel& settings, const CardModels& baseCardModelList);
CardFilter MaterialCardFilter(const CardListExtensionModel& settings);
CardFilter CollectionFilter(const CardListExtensionModel& settings, CardType page);

// Whether a card or an item of this type is of the kind that a page is narrowed to.
bool IsOfKind(CardType type, CardType refineCardType);
// Whether a family whose entries bear the numbers of a column lets this number through.
template <class Entry>
bool Offers(const std::map<Entry, bool>& family, int value) {
  const auto entry = family.find(static_cast<Entry>(value));
  return (entry != family.end() && entry->second) || CardListExtensionModel::IsAllOff(family);
}

// The families that search the texts of skills and arts. Each is none while all its entries are off.
CardFilter IsRefineByWeponAutoSkill(const CardListExtensionModel& settings);
CardFilter IsRefineByWeponLimitBreakSkillBase(const CardListExtensionModel& settings);
CardFilter IsRefineByWeponLimitBreakSkillEffect(const CardListExtensionModel& settings);
CardFilter IsRefineByProtectorAttribute(const CardListExtensionModel& settings);
CardFilter IsRefineByProtectorWeponType(const CardListExtensionModel& settings);
CardFilter IsRefineByProtectorSetEffectType(const CardListExtensionModel& settings);
CardFilter IsRefineByNightmareEffectType(const CardListExtensionModel& settings);
CardFilter IsRefineByWeponBuffDebuffEffect(const CardListExtensionModel& settings);
CardFilter IsRefineByMaxTergetNum(const CardListExtensionModel& settings);
CardFilter IsRefineByFreeWord(const CardListExtensionModel& settings);

}  // namespace Varek::ControllerExtension::Card
