#pragma once
#include "game/model/card/CardListTypes.h"
#include "game/model/card/CardModel.h"

namespace Varek::Model::User {
class UserModel;
}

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
