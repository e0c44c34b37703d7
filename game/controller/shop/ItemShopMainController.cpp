/*
 * Lists what can be bought with coins, money or items, and sells it. Open checks the master data,
 * loads the player's holdings and builds the offers from both. The popups then look up their entry
 * in offers, and after a purchase holdings and offers are loaded and built again, so that limits
 * and money are up to date.
 */
#include "game/controller/shop/ItemShopMainController.h"

#include <algorithm>

#include "game/config/shop/ShopDefine.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/shop/ItemShopApi.h"
#include "game/util/Awaited.h"

namespace Varek::Controller::Shop {

SCENE("ItemShopMain", ItemShopMainController);

static constexpr TextKey errorText{20785};

Routine ItemShopMainController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // Without initial data this screen can't be shown, so it passes on to the shop's top.
  if (!hasInitialData) co_return DoNotAddQueueDataTransitionSceneStart(SceneType::ItemShopTop, {});
  CheckMasterInfo(ItemShopMstModelRepository::GetItemShopMstModelList());
  CheckMasterInfo(ItemShopDetailMstModelRepository::GetAll());
  CheckMasterInfo(ItemMstModelRepository::GetItemMstModelList());
  CheckMasterInfo(CardMstModelRepository::GetAll());
  if (!co_await LoadHoldings()) co_return;
  itemShopListView->SetBuyItemTitle();
  co_await ShowOffers();
  co_await Appear();
}

// The three requests run one after the other, and the first that fails ends it with false.
// ShowOffers needs the results of all three.
RoutineOf<bool> ItemShopMainController::LoadHoldings() {
  if (!co_await UserModelRepository::GetUserData(ShowErrors())) co_return false;
  if (!co_await ItemShopCountDataModelRepository::GetItemShopCountDataModelList(ShowErrors())) co_return false;
  co_return (co_await ItemDataModelRepository::GetItemModelList(ShowErrors())).has_value();
}

Routine ItemShopMainController::ShowOffers() {
  using enum ItemShopMstModel::PaymentType;
  auto entries = ItemShopMstModelRepository::GetItemShopMstModelList();
  // Keeps the payment types from Coin to Item, which relies on their order in the enum.
  std::erase_if(entries, [](const ItemShopMstModel& entry) {
    return entry.ItemPaymentType() < Coin || entry.ItemPaymentType() > Item;
  });
  const auto counters = ItemShopCountDataModelRepository::GetAll();
  const int gold = UserModelRepository::GetOwn()->money;
  offers.clear();
  for (const auto& entry : ItemShopOffer::GetValidAndUniqueItem(entries, counters))
    offers.push_back(ItemShopOffer::Of(entry, counters, gold));
  ItemShopOffer::SortByPriority(offers);
  // The icons are loaded before the offers are shown, so this has to stay ahead of the next line.
  co_await itemShopListView->LoadIcons(offers);
  itemShopListView->ShowOffers(offers);
}

void ItemShopMainController::OnShowItemShopMainBuyPopup(const SpritePtr& itemIconImageSprite, int itemShopMstId,
                                                        const std::string& limitCountStr) {
  const auto found =
      std::ranges::find(offers, itemShopMstId, [](const auto& offer) { return offer.entry->itemShopMstId; });
  if (found == offers.end()) return;
  // A copy, as the payment item may be removed for the popup while the entry in the list must keep
  // it.
  ItemShopOffer offer = *found;
  if (!offer.IsPaidWithItem() && offer.payItem && !offer.payItem->IsVisibleOtherPayItem()) offer.payItem = {};
  OnShowPopup(ShopDefine::ItemShopMainBuyPopupName,
              ItemShopMainBuyPopupView::InitialData{itemIconImageSprite, offer, limitCountStr});
}

void ItemShopMainController::OnShowCrystalBuyPopup(int paymentType, const Ptr<ItemModel>& paymentItemModel) {
  using enum ItemShopMstModel::PaymentType;
  // The number is cast unchecked, so it may match no case. It then falls out of the switch and is
  // logged.
  switch (ItemShopMstModel::PaymentType(paymentType)) {
    case Coin: return OnShowPopup(ShopDefine::CrystalBuyPopupName);
    case Money: return ShowMessage(ShopDefine::NotEnoughItemStr(ShopDefine::LocalizeTextGold()));
    case Item:
      // Without a model there is no name to put into the text, so nothing is shown.
      if (paymentItemModel) ShowMessage(ShopDefine::NotEnoughItemStr(paymentItemModel->Name()));
      return;
  }
  Log::Warning(fmt::runtime(Format(ShopDefine::ItemShopInvalidPaymentTypeStr, paymentType)));
}

void ItemShopMainController::OnShowItemShopMainBuyConfirmationPopup(Ref<ItemShopMainBuyPopupView> popupView) {
  if (!purchase.IsRunning() && popupView->CurrentInputNumber() > 0) purchase = StartTask(Buy(popupView));
}

Routine ItemShopMainController::Buy(Ref<ItemShopMainBuyPopupView> popupView) {
  const EventMaskCanvasScope mask(MaskType::Scene);
  // Everything needed from the popup is read before it closes, as it may be gone after the wait.
  const std::string name = popupView->ItemName();
  const int id = popupView->ItemShopMstId(), count = popupView->CurrentInputNumber();
  const bool isUsePayItem = popupView->UsePayOtherItem();
  co_await Util::Finishes([&](Util::OnEnd onEnd) { OnHidePopup(popupView, onEnd); });

  const auto answer = co_await ItemShopApi::BuyItem(id, count, isUsePayItem, ShowErrors());
  if (!answer) co_return;
  // An answer that refuses gets a general text; with no answer at all the routine ends above.
  if (!answer->success) co_return ShowMessage(errorText());
  UpdateCrystalAndGold();
  // If reloading fails, the old offers stay on screen. The confirmation comes in either case,
  // because the purchase itself has succeeded.
  if (co_await LoadHoldings()) co_await ShowOffers();
  ShowMessage(ShopDefine::BuyConfirmationStr(name));
}

}  // namespace Varek::Controller::Shop
