#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Text.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Deck {

// A deck in a few numbers: its power, and its weapons of each attribute.
class DeckPowerView : public Component {
 public:
  void Show(int totalPower, int fire, int water, int wind) {
    totalPowerValueText->SetText(ToStringExtand::ToStringWithComma(totalPower));
    attributeFireCountValueText->SetText(ToStringExtand::ToStringWithComma(fire));
    attributeWaterCountValueText->SetText(ToStringExtand::ToStringWithComma(water));
    attributeWindCountValueText->SetText(ToStringExtand::ToStringWithComma(wind));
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
