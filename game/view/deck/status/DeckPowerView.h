#pragma once
#include "game/view/deck/status/StatusRows.h"

namespace Varek::View::Deck {

// A deck in a few numbers: its power, and its weapons of each attribute.
class DeckPowerView : public Component {
 public:
  void Show(int totalPower, int fire, int water, int wind) {
    ShowNumber(*totalPowerValueText, totalPower);
    ShowNumber(*attributeFireCountValueText, fire);
    ShowNumber(*attributeWaterCountValueText, water);
    ShowNumber(*attributeWindCountValueText, wind);
  }
  // Of any record that names them so.
  void Show(const auto& deck) { Show(deck.totalPower, deck.fireCardNum, deck.waterCardNum, deck.windCardNum); }

 private:
  WIRED(Text, totalPowerValueText);
  WIRED(Text, attributeFireCountValueText);
  WIRED(Text, attributeWaterCountValueText);
  WIRED(Text, attributeWindCountValueText);
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckPowerView;
}  // namespace Varek
