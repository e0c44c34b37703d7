#pragma once
#include "game/model/card_sale/CardPickRules.h"
#include "game/view/card/CardView.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::View::CardSale {

// As much as fits beside what the player has.
int GoldFrom(int price);

// Shows the picked cards once more, and is as high as their rows need. The screen hears of OK when it has closed.
class CardConfirmPopup : public PopupView {
 public:
  struct InitData {
    CardModels cards;
    GiftItemList giftItemList;  // of a sale
  };

  bool SetData(const BaseInitialData& data) override;

 protected:
  virtual std::string Question(const std::string& count) const = 0;

 private:
  WIRED(Text, titleText);
  WIRED(SceneObject, cardPartsGroup);
  WIRED_TEMPLATE(CardView, cardPartsPrefab);
  WIRED(Text, confirmText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(HidePagePopupButton, okButton);
  AUTHORED(float, rowHeight, 0.0f);
};

// One line of what a sale brings.
class GiftItemParts : public Component {
 public:
  // The type is the item's master id, or 0 for gold.
  void SetGiftItemParts(int giftTypeNum, const std::string& giftNameValueString, int giftValueNum);

 private:
  WIRED(Image, goldIcon);
  WIRED(Image, itemIcon);
  WIRED(Text, giftNameValueText);
  WIRED(Text, giftValueText);
};

// With what the sale brings; of more kinds than it has lines for, the first.
class StorageSellConfirmPopupView : public CardConfirmPopup {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  std::string Question(const std::string& count) const override;
  void SetGiftItem(const GiftItemList& gifts);

  WIRED_LIST(GiftItemParts, giftItemList, 4);
  AUTHORED(float, loneGiftShift, 0.0f);  // to the middle of its row of two
};

// The same, and a warning when the gold would reach its limit.
class CardSaleConfirmParts : public StorageSellConfirmPopupView {
 public:
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, goldLimitText);
};

class StorageStoreConfirmPopupView : public CardConfirmPopup {
  std::string Question(const std::string& count) const override;
};
class StorageRestoreConfirmPopupView : public CardConfirmPopup {
  std::string Question(const std::string& count) const override;
};

// These take no data: their words stand in their layouts.
class CannotSelectPopupView : public GeneralPopupView {
 public:
  bool SetData(const BaseInitialData&) override { return true; }
};
class CardLockCannotSelectPopupPartsView : public CannotSelectPopupView {};
class CardInUseDeckCannotSelectPopupPartsView : public CannotSelectPopupView {};
class CardNightmareSearchCannotSelectPopupPartsView : public CannotSelectPopupView {};
class CardGoldLimitCannotSelectPopupPartsView : public CannotSelectPopupView {};

}  // namespace Varek::View::CardSale
