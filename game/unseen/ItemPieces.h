// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/common/button/BaseButton.h"
#include "game/view/medal_trade/ItemParts.h"

// For lists of things, and for their exchange.
namespace Varek::View::MedalTrade {

class FurnitureParts : public ItemParts {
 public:
  using ItemParts::SetUI;
  virtual void SetUI(const std::string& itemName, const std::string& limitNum, const std::string& possesNum,
                     const std::string& necessaryNum, const std::string& size);
  void SetPopUpUI(const ItemParts& itemParts) override;

 private:
  WIRED(Text, sizeText);
};

// Opens the popup of that name for the row that it stands on.
class ShowTradePopupButton : public BaseButton<IMedalTradeEventHandler> {
 public:
  void SetPagePopUpName(const std::string& value) { pagePopUpName = value; }

 private:
  void Execute(IMedalTradeEventHandler& controller) override {
    controller.OnShowPopup(pagePopUpName, GetComponentInParent<ItemParts>());
  }

  AUTHORED(std::string, pagePopUpName);
};

// A medal with its time limit.
class MedalParts : public Component {
 public:
  void SetUI(const std::string& name, const std::string& limitDate, const std::string& description);
  void SetItemMstId(int value) { itemMstId = value; }
  int ItemMstId() const { return itemMstId; }

 private:
  WIRED(Image, banarImage);
  WIRED(Text, nameText);
  WIRED(Text, limitDateText);
  WIRED(Text, descriptionText);
  int itemMstId = 1;
};

}  // namespace Varek::View::MedalTrade

namespace Varek::View::Item {

class ItemCountValue : public Component {
 public:
  void SetItemCountValueNumView(int itemCountValueNum);

 private:
  WIRED(Text, itemCountValueText);
};

}  // namespace Varek::View::Item
