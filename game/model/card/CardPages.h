#pragma once
#include "game/model/card/CardModel.h"

namespace Varek::Model::Card {

// The cards that the detail screen pages through. A card that is not among them stands before the first.
class CardPages {
 public:
  using Key = int (CardModel::*)() const;

  CardPages() = default;
  CardPages(CardModels cardModelList, Key key) : cards(std::move(cardModelList)), key(key) {
    std::erase_if(cards, [](const auto& card) { return !card; });
  }

  Ptr<CardModel> Before(const CardModel& shown) const { return At(IndexOf(shown) - 1); }
  Ptr<CardModel> After(const CardModel& shown) const { return At(IndexOf(shown) + 1); }

 private:
  ptrdiff_t IndexOf(const CardModel& shown) const {
    const auto found = std::ranges::find_if(cards, [&](const auto& card) { return (*card.*key)() == (shown.*key)(); });
    return found == cards.end() ? -1 : found - cards.begin();
  }
  Ptr<CardModel> At(ptrdiff_t index) const {
    return index >= 0 && index < std::ssize(cards) ? cards[static_cast<size_t>(index)] : nullptr;
  }

  CardModels cards;
  Key key = &CardModel::CardDataId;
};

}  // namespace Varek::Model::Card

namespace Varek {
using Model::Card::CardPages;
}
