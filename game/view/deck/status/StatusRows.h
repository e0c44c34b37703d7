#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::Model::Deck {
class DeckModel;
}

// The numbers of a deck, and what a choice would do to them.
namespace Varek::View::Deck {

void ShowNumber(Text& text, int value);  // refuses one below 0

// A gain or a loss in its colour, with an arrow. Nothing shows for 0.
class DifferenceLabel : public Component {
 public:
  void ShowOffset(int offsetValue);

 private:
  WIRED(Image, upArrowImage);
  WIRED(Image, downArrowImage);
  WIRED(Text, offsetValueText);
  AUTHORED(bool, hasPlusSign, false);
  AUTHORED(std::string, minusColor, "1E8A7A");
};

// One number; scene data gives it its caption, and may leave out its difference.
class StatusRow : public Component {
 public:
  void SetValue(int value) { ShowNumber(*valueText, value); }
  void SetText(std::string_view text) { valueText->SetText(text); }
  void ShowOffset(int offsetValue);
  void Show(int value, int offsetValue);

 private:
  WIRED(Text, valueText);
  WIRED_OPTIONAL(DifferenceLabel, offset);
};

// The four stats, two in a line.
class DeckStatRows : public Component {
 public:
  void ShowValues(const Model::Deck::DeckModel& deck);
  void ShowOffsets(const Model::Deck::DeckModel& deck);

  WIRED(StatusRow, attack);
  WIRED(StatusRow, magicAttack);
  WIRED(StatusRow, defence);
  WIRED(StatusRow, magicDefence);
};

// How many main weapons there are of each attribute.
class DeckAttributeRows : public Component {
 public:
  void ShowValues(const Model::Deck::DeckModel& deck);
  void ShowOffsets(const Model::Deck::DeckModel& deck);

  WIRED(StatusRow, fire);
  WIRED(StatusRow, water);
  WIRED(StatusRow, wind);
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DifferenceLabel;
using View::Deck::StatusRow;
}  // namespace Varek
