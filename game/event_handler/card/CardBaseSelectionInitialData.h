#pragma once
#include "game/model/card/CardTypes.h"

namespace Varek::Controller::Card {

// What the screens "CardBaseSelection" and "CustomizeCardSelection" are opened with.
struct CardBaseSelectionInitialData {
  enum class PageType { Merge, LimitBreak, Evolution, ParameterCustomize, SkillCustomize };

  PageType pageType = PageType::Merge;
  CardType cardType = CardType::Weapon;  // the tab; the screen keeps the player's last one here
  float offset = 0;                      // how far he had scrolled it when he chose a card
};

}  // namespace Varek::Controller::Card

namespace Varek {
using Controller::Card::CardBaseSelectionInitialData;
}
