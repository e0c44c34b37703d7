#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/shop/ShopEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Shop {

class ItemShopTransitionButton : public BaseButton<IItemShopTopEventHandler> {
  void Execute(IItemShopTopEventHandler& controller) override;
};
class ItemShopMenuLockButton : public ClickButton<&IItemShopTopEventHandler::OnClickLockCautionButton> {};

// The door to one of the shops. Scene data says to which.
class ItemShopTopButtonView : public Component {
 public:
  ItemShopTopButtonType ExtensionType() const { return extensionType; }
  // What is limited is more urgent than what is new.
  void SetBadge(bool newBadge, bool limitedBadge);
  void SetCount(int currentCount, int maxCount);

 private:
  WIRED_SELF(ItemShopTransitionButton, button);
  WIRED(Image, newBadgeImage);
  WIRED(Image, limitedBadgeImage);
  WIRED(Text, nameText);
  WIRED(Text, possessionText);
  AUTHORED(ItemShopTopButtonType, extensionType, ItemShopTopButtonType::CrystalBuy);
};

// The two whose offers change.
class ItemShopTopView : public Component {
 public:
  WIRED(ItemShopTopButtonView, crystalBuyButton);
  WIRED(ItemShopTopButtonView, itemBuyButton);
};

// The way to the warehouse's slots, which the story opens.
class StorageDoor : public Component {
 public:
  void SetOpen(bool isOpen) {
    storageExtensionButton->GetObject().SetActive(isOpen);
    storageExtensionLockButton->GetObject().SetActive(!isOpen);
  }

 private:
  WIRED(ItemShopTopButtonView, storageExtensionButton);
  WIRED(ItemShopMenuLockButton, storageExtensionLockButton);
};

}  // namespace Varek::View::Shop
