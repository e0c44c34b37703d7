#pragma once
#include "game/global/language/TextKey.h"

namespace Varek::Config::ItemShop {

// The texts of the screen that sells places for cards, at hand and in the warehouse.
struct ItemShopConfig {
  struct ByBox {
    TextKey atHand, inStorage;
    const TextKey& operator()(bool isStorage) const { return isStorage ? inStorage : atHand; }
  };
  static constexpr ByBox titleTextDic{{20366}, {22659}}, cardListTypeTextDic{{22965}, {22964}},
      possessTypeTextDic{{19910}, {22966}};

  // {0} is a kind of cards, {1} the box.
  static constexpr TextKey titleMessagePart{22967}, addExtensionStr1{22821}, addExtensionStr2{19666},
      currentExtensionStr{22822}, confirmationMessagePart{22820};
  static constexpr TextKey mainMessageParts{50565};  // the price, the kind, the box, the number of places
  static constexpr TextKey noExpansionStr{22962}, lackCoinText{22662}, isFullText{21190};

  static constexpr const char* itemShopTopPopupName = "ItemShopTopExtensionPopup";
};

}  // namespace Varek::Config::ItemShop

namespace Varek {
using Config::ItemShop::ItemShopConfig;
}  // namespace Varek
