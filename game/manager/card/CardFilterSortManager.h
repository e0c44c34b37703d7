#pragma once
#include "framework/common/KorvoSingleton.h"
#include "game/model/card/CardModel.h"

namespace Varek::Manager::Card {

// Narrows a list of cards step by step, one list at a time. None and 0 keep every card.
//
//   const auto cards = CardFilterSortManager::Instance().Filter(all).ByAttribute(CardAttribute::Fire).Sort();
class CardFilterSortManager : public KorvoSingleton<CardFilterSortManager> {
 public:
  CardFilterSortManager& Filter(CardModels cards) {
    cardModelList = std::move(cards);
    return *this;
  }
  CardFilterSortManager& ByAttribute(CardAttribute cardAttribute) { return By(&CardModel::Attribute, cardAttribute); }
  CardFilterSortManager& ByRarity(int rarity) { return By(&CardModel::Rarity, rarity); }
  CardFilterSortManager& ByProtect(CardProtect) { return *this; }
  // What is left, in the order in which it came.
  CardModels Sort() const { return cardModelList; }

 private:
  template <class Value>
  CardFilterSortManager& By(Value (CardModel::*property)() const, Value wanted) {
    if (wanted != Value())
      std::erase_if(cardModelList, [&](const auto& card) { return ((*card).*property)() != wanted; });
    return *this;
  }

  CardModels cardModelList;
};

}  // namespace Varek::Manager::Card

namespace Varek {
using Manager::Card::CardFilterSortManager;
}
