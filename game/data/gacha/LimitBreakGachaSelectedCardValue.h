#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::Gacha {

// The cards that the player has chosen as pickups, by limit-break series. Each login forgets them.
struct LimitBreakGachaSelectedCardValue : StoredValueBase {
  using Value = LimitBreakGachaSelectedCardValue;

  std::map<int, std::vector<int>> selectedCardDictionary;

  static Value GetValue() { return StoredValueBase::GetValue<Value>(); }
  // None when nothing was chosen for the series.
  static const std::vector<int>* GetAssociatedValue(const Value& value, int gachaSeriesId) {
    const auto found = value.selectedCardDictionary.find(gachaSeriesId);
    return found == value.selectedCardDictionary.end() ? nullptr : &found->second;
  }
  // These two store the value.
  static void AddOrUpdateValue(Value& value, int gachaSeriesId, std::vector<int> selectedCards) {
    value.selectedCardDictionary[gachaSeriesId] = std::move(selectedCards);
    SetValue(value);
  }
  static void EraseValue(Value& value, int gachaSeriesId) {
    value.selectedCardDictionary.erase(gachaSeriesId);
    SetValue(value);
  }

  RECORD(LimitBreakGachaSelectedCardValue, selectedCardDictionary)
};

}  // namespace Varek::Data::Gacha
