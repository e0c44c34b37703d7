#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

// Counts and costs against their limits.
namespace Varek::View::Deck {

// "3/5", with the first number in the colour of a warning when that is wanted.
std::string CountOfLimit(int count, int limit, bool warns = false);

class DeckCostParts : public Component {
 public:
  void Initialize(int deckCost, int maxDeckCost) { ViewDeckCost(deckCost, maxDeckCost, false); }
  void ChangeDeckCost(int oldDeckCost, int newDeckCost, int maxDeckCost);
  void ViewDeckCost(int deckCost, int maxDeckCost, bool isCostOver) {
    deckCostText->SetText(CountOfLimit(deckCost, maxDeckCost, isCostOver));
  }

 private:
  WIRED(Text, deckCostText);
};

class DeckCardCountParts : public Component {
 public:
  void Initialize(int cardCount, int maxCardCount) {
    deckCardCountText->SetText(CountOfLimit(cardCount, maxCardCount));
  }

 private:
  WIRED(Text, deckCardCountText);
};
using DeckCountCostParts = DeckCardCountParts;

// How many decks the player has.
class DeckCountParts : public Component {
 public:
  void Initialize(int deckCount, int maxDeckCount);

 private:
  WIRED(Text, deckSetCountValueText);
  WIRED(Text, deckSetCountMaxValueText);
};

// How many of them are chosen as sub sets.
class DeckSubSetCountView : public Component {
 public:
  void SetDeckSubSetCountValueText(int count, int maxCount);

 private:
  WIRED(Text, deckSetCountValueText);
  WIRED(Text, deckSetCountMaxValueText);
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckCardCountParts;
using View::Deck::DeckCostParts;
using View::Deck::DeckCountCostParts;
}  // namespace Varek
