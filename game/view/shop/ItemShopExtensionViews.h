/*
 * Declares the entry for one kind of cards, the popup that sells more places for it, and the
 * button that belongs to each. The buttons hold no data: they look up their parent and ask it for
 * the kind and, in the popup, the number of steps. SetUI or SetData therefore has to run before a
 * press means anything.
 */
#pragma once
#include "game/event_handler/shop/CardPlaces.h"
#include "game/event_handler/shop/ShopEvents.h"
#include "game/view/common/AmountChange.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/shop/CountStepper.h"

namespace Varek::View::Shop {

using Controller::Shop::CardPlaceTerms;

// Of a kind of cards: "Weapon".
std::string CardKindText(ItemShopTopButtonType type);

class ItemShopExtentionPopupButton : public BaseButton<IItemShopExtensionEventHandler> {
  void Execute(IItemShopExtensionEventHandler& controller) override;
};

// How many cards of a kind the player has and can have, and what more places cost.
class ItemShopExtensionPartsView : public Component {
 public:
  void SetUI(ItemShopTopButtonType kind, bool isStorage, int currentCount, int maxCount, const CardPlaceTerms& terms);
  ItemShopTopButtonType Type() const { return type; }

 private:
  WIRED(Text, titleText);
  WIRED(Text, currentExtensionText);
  WIRED(Text, addExtensionText);
  WIRED(Text, priceText);
  WIRED(ItemShopExtentionPopupButton, expandButton);
  // Value-initialized until SetUI sets it.
  ItemShopTopButtonType type{};
};

class ItemShopExtentionButton : public BaseButton<IItemShopExtensionEventHandler> {
  void Execute(IItemShopExtensionEventHandler& controller) override;
};

// "ItemShopTopExtensionPopup": how many steps to buy; afterwards it says that it is done.
class ItemShopTopExtensionPopupView : public PopupView {
 public:
  struct InitialData {
    ItemShopTopButtonType type{};
    bool isStorage{};
    CardPlaceTerms terms;
  };
  bool SetData(const BaseInitialData& data) override;

  ItemShopTopButtonType Type() const { return initialData.type; }
  int ExpandNum() const { return expandNum; }
  void PlusAddNum() { Step(1); }
  void MinusAddNum() { Step(-1); }
  void SetConfirmation();

 protected:
  // Bound once at creation, so the stepper drives the same Step as PlusAddNum and MinusAddNum.
  void OnCreate() override { stepper->SetAction({this, &ItemShopTopExtensionPopupView::Step}); }

 private:
  void Step(int step);
  void ShowResult();
  int Places() const;  // the player's, now

  WIRED(Text, titleText);
  WIRED(Text, messageText);
  WIRED(CountStepper, stepper);
  WIRED(Text, crystalText);
  WIRED(AmountChange, crystalAmount);
  WIRED(Text, extensionText);
  WIRED(AmountChange, extensionAmount);
  WIRED(Text, noExtensionsText);
  WIRED(Text, extensionConfirmationText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(ItemShopExtentionButton, okButton);
  // Wired under the same name as okButton: this one carries the button's state, the other its
  // action.
  WIRED_AS(CommonButtonView, okButtonView, "okButton");
  WIRED(HidePagePopupButton, returnButton);

  // Used by SetConfirmation as the height of the finished popup.
  AUTHORED(float, confirmationHeight, 360);

  InitialData initialData;
  // Counts steps, not places: 3 steps of 5 places add 15.
  int expandNum = 0;
};

}  // namespace Varek::View::Shop

namespace Varek {
using View::Shop::ItemShopTopExtensionPopupView;
}  // namespace Varek
