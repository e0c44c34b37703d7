// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "framework/common/KorvoSingleton.h"
#include "game/model/card/CardListTypes.h"
#include "game/model/card/CardModel.h"

namespace Varek::Model::User {
class UserModel;
}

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

namespace Varek::ControllerExtension::Card {

// Orders cards by one key alone: equal ones keep their order, and so do all under a key that it doesn't know.
class CardSortFilter {
 public:
  CardSortFilter(CardSortingType cardSortingType, CardOrderType cardOrderType)
      : cardSortingType(cardSortingType), cardOrderType(cardOrderType) {}

  CardModels Sort(CardModels cardModelList) const;
  void Reset() { *this = {CardSortingType::Level, CardOrderType::Ascending}; }

 private:
  CardSortingType cardSortingType;
  CardOrderType cardOrderType;
};

// Hands a list through the CardFilterSortManager.
class CardFilterSortControllerPlugin : public Component {
 public:
  void Initialize(CardModels cards, const Ptr<Model::User::UserModel>&, Callback<const CardModels&> finish) {
    cardModelList = std::move(cards);
    onFinish = std::move(finish);
  }
  void OnSortCard();

 private:
  CardModels cardModelList;
  Callback<const CardModels&> onFinish;
};

}  // namespace Varek::ControllerExtension::Card
