#pragma once
#include "game/model/deck/DeckModel.h"
#include "game/view/deck/DeckButtons.h"
#include "game/view/deck/job/JobParts.h"

namespace Varek::View::Deck {

// A deck in any list of decks: its job, name and power, and what it is used for.
class DeckRow : public Component {
 public:
  int DeckId() const { return deckId; }
  void SetDeckTotalPowerValueText(int deckTotalPowerValue);

 protected:
  void Show(const DeckModel& deck, bool showLevel, const JobParts::SpecialEffects& effects);

 private:
  WIRED(JobParts, deckJobParts);
  WIRED(Text, deckNameValueText);
  WIRED(Text, deckTotalPowerValueText);
  WIRED(SceneObject, DeckGvgUsedIcon);
  WIRED(SceneObject, DeckGvgSubUsedIcon);
  int deckId{};
};

// The row of the screen "DeckTop".
class DeckParts : public DeckRow {
 public:
  void Initialize(const DeckModel& deck, const JobParts::SpecialEffects& effects);

 private:
  WIRED(DeckEditButton, deckEditButton);
  WIRED(DeckGvgSetButton, deckGvgSetButton);
};

// The row of a popup in which decks are ticked.
class DeckChoiceParts : public DeckRow {
 public:
  void Initialize(const DeckModel& deck, const JobParts::SpecialEffects& effects, Callback<> onClick);
  // From now on the row takes no taps.
  void Cover(const std::string& reason);
  void ShowSelectedNumber(int number, bool showsNumber = true);
  void HideSelectedNumber();

 private:
  WIRED(Button, selectButton);
  WIRED(Image, effectIconSelectImage);
  WIRED(Card::CardTileLabel, deckSelectCount);
  WIRED(Image, deckListBlackBackgroundImage);
  WIRED(Text, notDeckDeleteText);
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckParts;
}
