#pragma once
#include "game/view/card/CardTileParts.h"

// Small parts that stand beside a card. A value that one can't show is logged, and changes nothing.
namespace Varek::View::Card {

class CardName : public Component {
 public:
  void SetCardNameValueView(const std::string& cardNameValueString);

 private:
  WIRED(Text, cardNameValueText);
};

class AttributeIcon : public Component {
 public:
  void SetAttributeIconTypeView(CardAttribute cardAttribute);  // None leaves it as it is

 private:
  WIRED_LIST(Image, attributeIconList, 3);  // from Fire on
};

// The socket of one evolution.
class EvolutionSlot : public Component {
 public:
  WIRED(Image, evolutionIcon);
  WIRED(Image, evolutionShiningIcon);
};

// How often a card has evolved, and how often it can.
class EvolutionIcon : public Component {
 public:
  // The next step shines.
  void SetEvolutionIconTypeView(int evolutionType, int maxEvolutionCount) {
    Show(evolutionType, maxEvolutionCount, true);
  }
  void SetCardDetailEvolutionIconTypeView(int evolutionType, int maxEvolutionCount) {
    Show(evolutionType, maxEvolutionCount, false);
  }

 private:
  void Show(int evolutionType, int maxEvolutionCount, bool isNextShining);

  WIRED_LIST(EvolutionSlot, evolutionIconList, 3);
};

}  // namespace Varek::View::Card

namespace Varek {
using View::Card::AttributeIcon;
using View::Card::CardName;
using View::Card::EvolutionIcon;
}  // namespace Varek
