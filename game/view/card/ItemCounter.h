#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/common/button/EventButtons.h"

namespace Varek::View::Card {

// Counts out some of the units that the player has of one item, and shows how many would be left.
//
//   counter->onChanged.Add([this](int count) { ShowYield(count); });
//   counter->Begin({.name = item->Name(), .icon = icon, .owned = item->Count(), .cap = unitsUpToTheGoldLimit});
class ItemCounter : public Component, public EventHandler::Common::IPlusMinusButtonEventHandler {
 public:
  struct Item {
    std::string name;
    SpritePtr icon;
    int owned{}, count{};
    int cap{};  // more would be of no use: plus and all end here
  };

  Event<int> onChanged;  // also from Begin

  void Begin(const Item& item);
  int Count() const { return exchangeCurrentValue; }

  void PlusExchange() { SetCount(Count() + 1); }
  void MinusExchange() { SetCount(Count() - 1); }
  void AllExchange() { SetCount(std::max(cap, 1)); }
  void SelectCountReset() { SetCount(0); }

  void OnPlusButtonClicked() override { PlusExchange(); }
  void OnPlusButtonPressed() override { PlusExchange(); }
  void OnMinusButtonClicked() override { MinusExchange(); }
  void OnMinusButtonPressed() override { MinusExchange(); }

 protected:
  void OnCreate() override;

 private:
  void SetCount(int count);

  WIRED(Image, itemIconImage);
  WIRED(Text, itemNameText);
  WIRED(Text, currentNumText);
  WIRED(Text, resultNumText);
  WIRED(Button, resetButton);
  WIRED(Common::CommonMinusButton, minusButton);
  WIRED(Text, exchangeValueText);
  WIRED(Common::CommonPlusButton, plusButton);
  WIRED(Button, allButton);

  int currentNum = 0, cap = 0, exchangeCurrentValue = 0;
};

}  // namespace Varek::View::Card

namespace Varek {
using View::Card::ItemCounter;
}
