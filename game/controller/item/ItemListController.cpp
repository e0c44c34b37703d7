/*
 * Shows the held items as a scrolling list and uses them up on request. Open sets up the list,
 * loads the items and then moves the screen in; the list asks back through CellSize and CellAt for
 * its rows. A tap opens a confirm popup, whose answer leads to Use, and Use reloads the list
 * through the same InitializeItemData as the opening. itemModelList and heights are parallel and
 * have to be renewed together.
 */
#include "game/controller/item/ItemListController.h"

#include <algorithm>

#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/controller/april_fool/AprilFoolControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/TextKey.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/model/common/Mapped.h"
#include "game/net/item/ItemApi.h"
#include "game/net/user/UserApi.h"
#include "game/util/Awaited.h"
#include "game/view/common/ShownPictures.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/item/ItemConfirmPopupView.h"

namespace Varek::Controller::Item {

SCENE("ItemList", ItemListController);

namespace {

using Net::Http::User::UserApi;

constexpr TextKey noItemsText{20557}, wasUsedText{21085}, usedSeveralText{22956};
constexpr float rowSpacing = 10;

std::vector<Ptr<ItemModel>> ListedItems() {
  auto items = ItemModelRepository::GetHoldAll();
  // An item has to pass all four tests to be listed; failing one removes it.
  std::erase_if(items, [](const auto& item) {
    return !(item->IsValid() && item->IsNotDisplayItem() && item->IsNotChatStamp() && item->IsNotTitle());
  });
  // Lower priority values come first, and equal ones keep the repository's order.
  std::ranges::stable_sort(items, {}, [](const auto& item) { return item->Priority(); });
  return items;
}

}  // namespace

Routine ItemListController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // Without item master data no row could be built, so the player is sent to the login before the
  // list is touched.
  if (ItemMstModelRepository::GetItemMstModelList().empty()) co_return OnTransitionSceneStart("Login");
  noDataText->SetText(noItemsText());
  listScroller->SetSpacing(rowSpacing, 0, rowSpacing);
  listScroller->SetSource(this);
  // A failed load doesn't stop the opening: the screen still moves in, and the errors go to
  // ShowErrors.
  co_await InitializeItemData();
  AprilFoolControllerExtension::Of(*this)->SetupAprilFool(MiniTutorialType::AprilFoolItem);
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

// After a failure the rows stay as they are.
Routine ItemListController::InitializeItemData() {
  if (!co_await ItemApi::GetItemDataList({}, ShowErrors())) co_return;
  itemModelList = ListedItems();
  RefreshItemList();
  ResetItemsList();
}

void ItemListController::RefreshItemList() {
  listScroller->GetObject().SetActive(!itemModelList.empty());
  noDataText->GetObject().SetActive(itemModelList.empty());
}

void ItemListController::ResetItemsList() {
  // Measured before Resize, so that the list finds a height for each new row when it lays itself
  // out.
  heights = Mapped(itemModelList, [this](const auto& item) { return itemButtonPrefab->GetLayoutHeight(*item); });
  listScroller->Resize();
}

float ItemListController::CellSize(ListView&, int index) {
  // With three heights, index 2 gives the measured one and index 3 gives 180.
  return std::cmp_less(index, heights.size()) ? heights[index] : defaultCellHeight;
}

Ref<SceneObject> ItemListController::CellAt(ListView& list, int index) {
  const ItemModel& item = *itemModelList.at(index);
  const auto row = list.TakeCell<ItemButtonView>(itemButtonPrefab);
  row->Setup(item, [&](const auto& receiver) {
    ShownPictures::Load(row->iconLoad, row.Get(), "item " + std::to_string(item.ItemMstId()),
                        ItemAssetLoader::LoadItemSprite(item.Master()), receiver);
  });
  return &row->GetObject();
}

void ItemListController::OnItemButtonConfirm(int itemMstId, int itemCount, Ref<Image> itemIconImage) {
  const ItemMstModel item = ItemMstModelRepository::GetByItemMstId(itemMstId);
  OnShowPopup(item.IsType(ItemType::AddJobExp) ? "ItemMultiConfirmPopup" : "ItemConfirmPopup",
              ItemConfirmPopupView::ItemConfirmPopupData{item, itemCount, itemIconImage->Sprite()});
}

void ItemListController::OnItemButtonUse(int itemMstId, Ref<PopupView> confirmPopupView) {
  const ItemMstModel item = ItemMstModelRepository::GetByItemMstId(itemMstId);
  // This type isn't used up here: no request is sent, and the player goes to the scene where it is
  // spent.
  if (item.IsType(ItemType::CleaningOpen)) return OnTransitionSceneStart(SceneType::CleanController);
  StartTask(Use(itemMstId, ItemUseNum, confirmPopupView, item->name + wasUsedText()));
}

void ItemListController::OnItemButtonMultiUse(int itemMstId, int itemUseNum, Ref<PopupView> confirmPopupView) {
  const ItemMstModel item = ItemMstModelRepository::GetByItemMstId(itemMstId);
  StartTask(Use(itemMstId, itemUseNum, confirmPopupView, usedSeveralText(item->name, itemUseNum)));
}

Routine ItemListController::Use(int itemMstId, int num, Ref<PopupView> confirmPopupView, std::string usedText) {
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto answer = co_await ItemApi::UseItemData({.itemMstId = itemMstId, .num = num}, {}, ShowErrors());
  // Without an answer the confirm popup stays open and the list is left alone.
  if (!answer) co_return;
  // User data is fetched only after a success. If that fetch fails, the counters and the
  // notification are skipped, but the item is spent and the success text still appears.
  if (answer->success && co_await UserApi::GetUserData({}, ShowErrors())) {
    UpdateCrystalAndGold();
    LocalPushManager::Instance().AddLocalNotification(LocalNotificationId::ApFullRecoverNotificationId);
  }
  // Runs after a refusal as well, so the rows again match what the server says is held.
  co_await InitializeItemData();
  // Waits until the confirm popup has finished hiding, so the message opens after it and not on
  // top of it.
  co_await Util::Finishes([&](Util::OnEnd onEnd) { OnHidePopup(confirmPopupView, onEnd); });
  OnShowPopup(CommonOKPopupName,
              GeneralPopupView::InitData{.description = answer->success ? usedText : answer->message});
}

std::vector<CardMstModel> ItemListController::GetCardMst() {
  auto cards = CardMstModelRepository::GetAll();
  CheckMasterInfo(cards);
  return cards;
}

}  // namespace Varek::Controller::Item
