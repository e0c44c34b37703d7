/*
 * Fetches what a shop needs and then moves the current screen there. A MoveMask lives through each
 * routine, and a failed call returns before the move, after showErrors has been given the errors.
 */
#include "game/controller/shop/ShopTransitions.h"

#include "game/controller/common/MoveMask.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/shop/ItemShopExpandInitialData.h"
#include "game/event_handler/shop/ItemShopInitialData.h"
#include "game/global/CommonUITools.h"
#include "game/model/shop/ItemShopMstModel.h"
#include "game/net/shop/ItemShopApi.h"

namespace Varek::ControllerExtension::Shop {

using EventHandler::Common::CurrentScreen;

static constexpr auto showErrors = CommonUITools::ShowErrorPopup;

Routine ShopTransitions::ToItemShop() {
  Common::MoveMask mask;
  // Just the success counts here; the list itself isn't handed on, unlike the terms in
  // ToCardSlots.
  if (!co_await ItemShopCountDataModelRepository::GetItemShopCountDataModelList(showErrors)) co_return;
  mask.LeaveToMove();
  CurrentScreen::GoTo(std::string(NameOf(SceneType::ItemShopMain)),
                      ItemShopMainInitialData{.type = ItemShopTopButtonType::ItemBuy});
}

Routine ShopTransitions::ToCardSlots(bool isStorage) {
  Common::MoveMask mask;
  const auto terms = co_await ItemShopApi::GetExpandCardConfig({}, showErrors);
  if (!terms) co_return;
  // Reached only with an answer in hand; on the early return the mask ends with its scope instead.
  mask.LeaveToMove();
  CurrentScreen::GoTo(std::string(NameOf(SceneType::ItemShopExpand)), ItemShopExpandInitialData{isStorage, *terms});
}

}  // namespace Varek::ControllerExtension::Shop
