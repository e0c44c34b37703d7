/*
 * Fetches what a shop needs and then moves there, as coroutines that hold a MoveMask. Each returns
 * early when its call yields nothing, and calls LeaveToMove only right before it really changes
 * the scene. ToCrystals may end in a question instead, whose buttons then do the moving.
 */
#include "game/controller_extension/shop/ShopTransitions.h"

#include "game/controller/common/BaseController.h"
#include "game/controller_extension/common/MoveMask.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/GeneralPopupData.h"
#include "game/event_handler/common/ScreenNames.h"
#include "game/event_handler/shop/ItemShopExpandInitialData.h"
#include "game/event_handler/shop/ItemShopInitialData.h"
#include "game/global/CommonUITools.h"
#include "game/global/language/TextKey.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/present_box/PresentBoxDataModel.h"
#include "game/model/shop/ItemShopMstModel.h"
#include "game/net/present_box/PresentBoxApi.h"
#include "game/net/shop/ItemShopApi.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::ControllerExtension::Shop {

using EventHandler::Common::CurrentScreen;

static constexpr auto showErrors = CommonUITools::ShowErrorPopup;
static constexpr TextKey crystalsWaitText{938732}, presentsText{920302}, shopText{920603};

Routine ShopTransitions::ToItemShop() {
  Common::MoveMask mask;
  if (!co_await ItemShopCountDataModelRepository::GetItemShopCountDataModelList(showErrors)) co_return;
  mask.LeaveToMove();
  CurrentScreen::GoTo(std::string(NameOf(SceneType::ItemShopMain)),
                      ItemShopMainInitialData{.type = ItemShopTopButtonType::ItemBuy});
}

// The back key's answer to the question: it only closes the popup. It needs an action of its own
// because cancelling there means going to the shop.
static void Stay() {
  const auto screen = BaseController::Instance();
  screen->OnHidePopup(screen->GetCurrentPopupView());
}

Routine ShopTransitions::ToCrystals(SceneType shop, Callback<> onError) {
  Common::MoveMask mask;
  const auto box = co_await PresentBoxApi::GetPresentData(
      {}, [onError](const auto& errors) { BaseController::Instance()->OnShowErrorPopup(errors, onError); });
  if (!box) co_return;
  // Adds up the crystals, not the presents: valid ones of 50 and 100 make 150 in the text.
  // Presents that are no longer valid do not count, so they alone never raise the question.
  int waiting = 0;
  for (const auto& present : PresentBoxDataModelRepository::GetByRecord(box->presentData))
    if (ObjectModel::IsStone(present->ObjectType()) && present->IsPresentValid({})) waiting += present->Num();
  // The routine ends here while the popup is still open, so the buttons must keep what they need
  // themselves; cancelAct holds its own copy of shop.
  if (waiting > 0)
    co_return CurrentScreen::ShowPopup(ScreenNames::CommonQuestionPopupName,
                                       GeneralPopupData{.description = crystalsWaitText(waiting),
                                                        .okAct = [] { CurrentScreen::GoTo(SceneType::PresentBox); },
                                                        .cancelAct = [=] { CurrentScreen::GoTo(shop); },
                                                        .okText = presentsText(),
                                                        .cancelText = shopText(),
                                                        .androidBackKeyAction = Stay});
  mask.LeaveToMove();
  CurrentScreen::GoTo(shop);
}

Routine ShopTransitions::ToCardSlots(bool isStorage) {
  Common::MoveMask mask;
  const auto terms = co_await ItemShopApi::GetExpandCardConfig({}, showErrors);
  if (!terms) co_return;
  // The fetched terms travel with the move, so the next screen has them from the start.
  mask.LeaveToMove();
  CurrentScreen::GoTo(std::string(NameOf(SceneType::ItemShopExpand)), ItemShopExpandInitialData{isStorage, *terms});
}

}  // namespace Varek::ControllerExtension::Shop
