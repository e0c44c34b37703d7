/*
 * Evaluates the rows of the medal exchange: series, their entries and pickups. All three share one
 * test for being open, which works on the times that each model converts to the device's clock.
 * Entries also work out how many exchanges are left and whether their last reset period is
 * running, and sort what they offer into the categories of the exchange list, by way of the card
 * masters or the item list that the caller passes in.
 */
#include "game/model/medal_trade/MedalTradeModels.h"

#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/card/CardMstContainer.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::MedalTrade {

namespace {

constexpr const char* daysLeftColor = "#B42F00";

// Works for any model with isDeleted and both time getters. The test for none comes first, since
// the rest reads the row.
template <class Model>
bool IsOpen(const Model& model) {
  return model && !model->isDeleted && DateUtil::AreBothDatesValid(model.GetStartTime(), model.GetEndTime());
}

}  // namespace

// --- Series

bool MedalTradeSeriesMstModel::IsValid() const { return IsOpen(*this); }
DateTime MedalTradeSeriesMstModel::GetStartTime() const {
  return ServerTime::GetConvertTimeFromJst((*this)->startTime);
}
DateTime MedalTradeSeriesMstModel::GetEndTime() const {
  const DateTime end = (*this)->endTime;
  return DateUtil::IsInfinite(end) ? DateUtil::EpochEnd() : ServerTime::GetConvertTimeFromJst(end);
}

std::string MedalTradeSeriesMstModel::Description() const {
  std::string text = LocalizationManager::ReplaceLinebreaker((*this)->description);
  const DateTime end = GetEndTime();
  // Relies on GetEndTime giving exactly EpochEnd for an endless series, which then gets no expiry
  // line.
  if (end != DateUtil::EpochEnd()) text += "\n" + DateUtil::GetExpiration(end);
  return text;
}

std::string MedalTradeSeriesMstModel::WayToGet() const {
  const std::string text = LocalizationManager::ReplaceLinebreaker((*this)->wayToGet);
  // Only a text with the placeholder is formatted; others are returned without the days left.
  if (text.find("{0}") == std::string::npos) return text;
  return Format(text, DateUtil::CreateDaysLeftText(GetEndTime(), false, daysLeftColor));
}

// --- Entries

bool MedalTradeMstModel::IsValid() const { return IsOpen(*this); }
DateTime MedalTradeMstModel::GetStartTime() const { return ServerTime::GetConvertTimeFromJst((*this)->startTime); }
DateTime MedalTradeMstModel::GetEndTime() const { return Mst::EndOnDevicesClock((*this)->endTime); }
bool MedalTradeMstModel::IsPermanent() const { return DateUtil::IsInfinite(GetEndTime()); }

bool MedalTradeMstModel::IsLastDate() const {
  const DateTime end = Mst::ActualEnd((*this)->endTime), today = ServerTime::JstNow().Date();
  // Goes back to the first of the month, then one month on: on 15 March that is 1 March, then 1
  // April. An end at or before 1 April, 0:00, means that no further monthly reset follows.
  if (ResetType() == MedalResetType::MonthReset) return end <= today.AddDays(1 - today.Day()).AddMonths(1);
  // The same for daily resets, with tomorrow's start as the limit. Entries with any other reset
  // type have no last date.
  return ResetType() == MedalResetType::DayReset && end <= today.AddDays(1);
}

int MedalTradeMstModel::ComputeRemaining(int exchangedNum) const {
  // Raised to 0 because std::clamp needs an upper bound no lower than the lower one. With a
  // maximum of 5, 2 exchanges leave 3, 7 leave 0 and -1 leaves 5.
  const int most = std::max((*this)->maxTradeCount, 0);
  return most - std::clamp(exchangedNum, 0, most);
}

const char* MedalTradeMstModel::GetMatchKey(SortingType type) {
  constexpr const char* keys[] = {
      "Refine_Weapon", "Refine_Protector", "Refine_Merge_Material", "Refine_Evolution_Material",
      "Refine_Art",    "Refine_Other_Item"};
  // Checks the number of keys but not their order, which must follow the enum's values since they
  // serve as the index.
  static_assert(std::size(keys) == GetMedalExchangeCardSortingTypeCount());
  // A negative value becomes a huge index, so the one comparison below catches it as well.
  const auto index = static_cast<size_t>(type);
  if (index < std::size(keys)) return keys[index];
  Log::Warning("不明のMedalExchangeCardSortingType {}", static_cast<int>(type));
  return "";
}

MedalExchangeCardSortingType MedalTradeMstModel::GetCardMatchType(int cardType) {
  switch (static_cast<CardType>(cardType)) {
    case CardType::Weapon: return SortingType::Weapon;
    case CardType::Protector: return SortingType::Protector;
    case CardType::Art: return SortingType::Art;
    default: return SortingType::OtherItem;
  }
}

MedalExchangeCardSortingType MedalTradeMstModel::GeItemMatchType(int itemType, int cardType) {
  const auto look = static_cast<CardType>(cardType);
  // The card type is tested before the item type: an Evolve item that has the card type
  // SkillMaterial counts as merge material.
  if (look == CardType::MergeMaterial || look == CardType::SkillMaterial) return SortingType::MergeMaterial;
  return static_cast<ItemType>(itemType) == ItemType::Evolve ? SortingType::EvolutionMaterial : SortingType::OtherItem;
}

// The object type decides whether objectId is looked up among the cards or the items. Whatever is
// neither, or isn't found, falls under OtherItem.
MedalExchangeCardSortingType MedalTradeMstModel::ObjectTypeMatching(int objectType, int objectId,
                                                                    const Card::CardMstContainer& cardMstContainer,
                                                                    std::span<const ItemMstModel> itemMstModelList) {
  if (ObjectModel::IsCardObject(objectType)) {
    const auto card = cardMstContainer.CardMstModelList().Find(objectId);
    return card ? GetCardMatchType(card->cardType) : SortingType::OtherItem;
  }
  if (!ObjectModel::IsItemObject(objectType)) return SortingType::OtherItem;
  const auto item = std::ranges::find(itemMstModelList, objectId, [](const auto& item) { return item->itemMstId; });
  return item == itemMstModelList.end() ? SortingType::OtherItem : GeItemMatchType((*item)->type, (*item)->cardType);
}

Card::CardMstModel MedalTradeMstModel::GetCardMst(int objectType, int objectId) {
  // An id of another kind of object isn't looked up, as it could equal some card's id.
  return ObjectModel::IsCardObject(objectType) ? CardMstModelRepository::GetByCardMstId(objectId)
                                               : Card::CardMstModel();
}

// --- Pickups

bool MedalTradePickupMstModel::IsValid() const { return IsOpen(*this); }
DateTime MedalTradePickupMstModel::GetStartTime() const {
  return ServerTime::GetConvertTimeFromJst((*this)->startTime);
}
DateTime MedalTradePickupMstModel::GetEndTime() const { return Mst::EndOnDevicesClock((*this)->endTime); }

}  // namespace Varek::Model::MedalTrade
