#pragma once
#include <map>

#include "game/controller/deck/EquipmentEditWork.h"

namespace Varek::Controller::Deck {

// The cards that the player has chosen for one kind of slots, in a copy of the deck's six lists without their gaps. A
// card that was taken from the other side goes back to its place there when it is let go again.
class DeckCardChoice {
 public:
  using Ids = std::vector<int>;

  DeckCardChoice(Ptr<EquipmentEditWork> work, DeckSlotType editType);

  const Ids& Chosen() const { return Of(kind.type); }
  const Ids& Of(DeckSlotType type) const { return selectedCardDataIdListDic.at(type); }
  CardModels CardsOf(DeckSlotType type) const;
  CardModels CardsOfSide(bool isSubDeck) const;
  int Limit() const;
  int GetDeckCostTotal() const;
  bool CheckDeckEdited() const { return Chosen() != InWork(kind.type); }
  // The kinds of this side that had cards, and have none now.
  std::vector<CardType> EmptiedKinds() const;

  // Why the card can't be added; none when it can, or has been.
  std::optional<std::string> RefusalOf(const CardModel& card) const;
  void Toggle(const CardModel& card);
  void Replace(Ids ids);
  void Undo() { Replace(InWork(kind.type)); }
  void WriteToWork() const;

 private:
  struct DeckMoveCard {
    DeckSlotType type;
    size_t index;
    int cardDataId;
  };

  Ids InWork(DeckSlotType type) const;
  std::optional<std::string> OnePerDeckRefusalOf(const CardModel& card) const;
  Ptr<CardModel> ProtectorInPlaceOf(const CardModel& card) const;
  void Remove(int cardDataId);
  void CheckOtherDeck(int cardDataId);
  void UndoDeckMoveCard(int cardDataId);

  Ptr<EquipmentEditWork> work;
  DeckSlotKind kind;
  std::map<DeckSlotType, Ids> selectedCardDataIdListDic;
  std::vector<DeckMoveCard> deckMoveCardList;
};

}  // namespace Varek::Controller::Deck
