#pragma once
#include "engine/ui/Image.h"
#include "game/event_handler/shop/ShopEvents.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/button/EventButtons.h"

namespace Varek::View::Shop {

// Opens the page about what is on sale, if it has one.
class ItemShopAnnounceButton : public BaseButton<IItemShopEventHandler> {
 public:
  void SetData(int id) {
    announceMstId = id;
    GetObject().SetActive(id > 0);
  }

 private:
  void Execute(IItemShopEventHandler& controller) override { controller.OnItemShopAnnounceButtonClick(announceMstId); }

  int announceMstId = 0;
};

// Something on sale, for money or for crystals: what it is, its price, and how long and how often it can be bought.
class ShopRow : public Component {
 protected:
  static void Show(Text& label, const std::string& text) {
    label.SetText(text);
    label.GetObject().SetActive(!text.empty());
  }
  // Loads a row's picture. One that the list has had by this name shows at once, so that a list that is made anew
  // doesn't flicker.
  void LoadIcon(PictureLoad& load, const std::string& name, RoutineOf<SpritePtr> picture,
                std::function<void(const SpritePtr&)> show);

  WIRED(Image, itemShopIconImage);
  WIRED(Image, itemShopNewBadgeImage);
  WIRED(Image, itemShopSaleBadgeImage);
  WIRED(Text, itemShopNameText);
  WIRED(Text, itemShopDescriptionText);
  WIRED(Text, itemShopDayLimitText);
  WIRED(Text, itemShopNumberLimitText);
  WIRED(Text, itemShopPriceText);
  WIRED(ItemShopAnnounceButton, announceButton);
};

}  // namespace Varek::View::Shop
