#include "game/controller_extension/shop/ShopTransitions.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/shop/ItemShopExpandInitialData.h"
#include "game/event_handler/shop/ItemShopInitialData.h"
#include "game/global/CommonUITools.h"
#include "game/model/shop/ItemShopMstModel.h"
#include "game/net/shop/ItemShopApi.h"

namespace Varek::ControllerExtension::Shop {

using EventHandler::Common::CurrentScreen;
using EventHandler::Common::EventMaskCanvasScope;

static constexpr auto showErrors = CommonUITools::ShowErrorPopup;

Routine ShopTransitions::ToItemShop() {
  const EventMaskCanvasScope mask(MaskType::Transition);
  if (!co_await ItemShopCountDataModelRepository::GetItemShopCountDataModelList(showErrors)) co_return;
  CurrentScreen::GoTo(std::string(NameOf(SceneType::ItemShopMain)),
                      ItemShopMainInitialData{.type = ItemShopTopButtonType::ItemBuy});
}

Routine ShopTransitions::ToCardSlots(bool isStorage) {
  const EventMaskCanvasScope mask(MaskType::Transition);
  const auto terms = co_await ItemShopApi::GetExpandCardConfig({}, showErrors);
  if (!terms) co_return;
  CurrentScreen::GoTo(std::string(NameOf(SceneType::ItemShopExpand)), ItemShopExpandInitialData{isStorage, *terms});
}

}  // namespace Varek::ControllerExtension::Shop
