#pragma once
#include "game/net/shop/ItemShopRecords.h"

namespace Varek::Controller::Shop {

// What the screen "ItemShopExpand", which sells places for cards, is opened with.
struct ItemShopExpandInitialData {
  bool isStorage{};  // the warehouse's
  ExpandMaxCardInfoRes expandMaxCardInfo;
};

}  // namespace Varek::Controller::Shop

namespace Varek {
using Controller::Shop::ItemShopExpandInitialData;
}  // namespace Varek
