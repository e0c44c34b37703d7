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

class RarityIcon : public Component {
 public:
  void SetRarityIconTypeView(int rarityType);

 private:
  WIRED_LIST(Image, rarityIconList, 8);  // from 0 on, which is no rarity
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

// A sample of a base card, which starts with fixed numbers.
class BaseCardView : public Component {
 public:
  void Initialize();
  void SetBaseCardLevelValueNumText(int cardLevelValueNum);
  void SetBaseCardLimitBreakValueText(int cardLimitBreakValueNum);
  void SetBaseCardImage(const std::string& cardImageString) {}

 protected:
  void OnStart() override { Initialize(); }

 private:
  WIRED(Image, baseCardImage);
  WIRED(Text, baseCardLimitBreakValueText);
  WIRED(Text, baseCardLevelValueText);
};

}  // namespace Varek::View::Card

namespace Varek {
using View::Card::AttributeIcon;
using View::Card::CardName;
using View::Card::EvolutionIcon;
using View::Card::RarityIcon;
}  // namespace Varek
