#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/medal_trade/MedalTradeEvents.h"

namespace Varek::View::MedalTrade {

// An exchange among those of one kind of goods: its name, its limit, the medals that the player has, and how many one
// exchange costs. In a popup it also asks how often.
class ItemParts : public Component {
 public:
  void SetItemMstId(int value) { itemMstId = value; }
  int ItemMstId() const { return itemMstId; }

  virtual void SetUI(const std::string& itemName, const std::string& limitNum, const std::string& possesNum,
                     const std::string& necessaryNum);
  virtual void SetPopUpUI(const ItemParts& itemParts);  // of the row that opened the popup

  void Increase() { Choose(count + 1); }
  void Decrease() { Choose(count - 1); }
  void All();

 protected:
  void OnCreate() override;

 private:
  void Choose(int value);
  void ShowCount();

  WIRED(Image, itemImage);
  WIRED(Text, itemNameText);
  WIRED(Text, limitNumText);
  WIRED(Text, possesNumText);
  WIRED(Text, necessaryNumText);
  WIRED_OPTIONAL(Text, countNumText);
  WIRED_OPTIONAL(Text, afterNumText);
  WIRED_OPTIONAL(Button, increaseButton);
  WIRED_OPTIONAL(Button, decreaseButton);
  WIRED_OPTIONAL(Button, allButton);
  int itemMstId = 1;  // the exchange's own id
  int count = 0;
};

// The two with a fifth text.
class CardParts : public ItemParts {
 public:
  using ItemParts::SetUI;
  virtual void SetUI(const std::string& itemName, const std::string& limitNum, const std::string& possesNum,
                     const std::string& necessaryNum, const std::string& description);
  void SetPopUpUI(const ItemParts& itemParts) override;

 private:
  WIRED(Text, descriptionText);
};

}  // namespace Varek::View::MedalTrade
