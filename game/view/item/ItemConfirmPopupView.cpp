/*
 * Fills the two popups that ask before an item is used, and reports the answer to the current
 * screen. ShowItem does the part both share. In the popup for several, every change of the chosen
 * number goes through Choose, which keeps it in range, rewrites the texts and sets which buttons
 * can be used.
 */
#include "game/view/item/ItemConfirmPopupView.h"

#include <algorithm>

#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/item/ItemEvents.h"
#include "game/global/ToStringExtand.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Item {

PREFAB("Popup/ItemList/ItemConfirmPopup", ItemConfirmPopupView);
PREFAB("Popup/ItemList/ItemMultiConfirmPopup", ItemMultiConfirmPopupView);

// Accepts a null button, because allButton may be absent.
static void SetUsable(const Ref<Button>& button, bool isUsable) {
  if (button) button->GetObject().NeedComponent<CommonButtonView>()->SetState(isUsable, false);
}

void ItemUsePopupView::ShowItem(const Holding& holding, Text& notice) {
  const ItemMstModel& item = holding.itemMst;
  itemMstId = item->itemMstId;
  itemNameText->SetText(item->name);
  itemDescriptionText->SetText(item.Description());
  // Written in either case, so that no earlier item's notice stays.
  notice.SetText(item->effectType > 0 ? item->noticeDescription : "");
  if (holding.itemIconImage) itemIconImage->SetSprite(holding.itemIconImage);
  if (holding.itemIconImage != LocalImageAssetProvider::GetEmptyImage()) return;
  // The row was touched before its picture had come.
  iconLoad.Start(this, ItemAssetLoader::LoadItemSprite(item), itemIconImage);
}

bool ItemConfirmPopupView::SetData(const BaseInitialData& data) {
  const auto* holding = data.As<ItemConfirmPopupData>();
  if (!holding) return false;
  ShowItem(*holding, *itemNoticeDescriptionText);
  itemCountText->SetText(ToStringExtand::ToStringWithComma(holding->itemCount));
  itemResultText->SetText(ToStringExtand::ToStringWithComma(holding->itemCount - 1));
  return true;
}

void ItemConfirmPopupView::ItemButtonUse() {
  CurrentScreen::Send<IItemListEventHandler>([this](auto& screen) { screen.OnItemButtonUse(itemMstId, this); });
}

void ItemMultiConfirmPopupView::OnCreate() {
  // The base adds the click of useButton, which would do nothing without this call.
  ItemUsePopupView::OnCreate();
  plusButton->onClick.Add({this, &ItemMultiConfirmPopupView::PlusExchange});
  minusButton->onClick.Add({this, &ItemMultiConfirmPopupView::MinusExchange});
  if (allButton) allButton->onClick.Add({this, &ItemMultiConfirmPopupView::AllExchange});
}

bool ItemMultiConfirmPopupView::SetData(const BaseInitialData& data) {
  const auto* holding = data.As<InitialData>();
  if (!holding) return false;
  ShowItem(*holding, *cautionText);
  // Choose clamps between 0 and currentNum, and std::clamp is undefined when the upper bound is
  // below the lower, so a negative count becomes 0 here. For the same reason this has to be set
  // before Choose(0).
  currentNum = std::max(holding->itemCount, 0);
  currentNumText->SetText(ToStringExtand::ToStringWithComma(currentNum));
  Choose(0);
  return true;
}

void ItemMultiConfirmPopupView::Choose(int count) {
  // Callers may go one step too far, to -1 or currentNum + 1. With 5 owned, Choose(0) turns minus
  // and use off and leaves 5; Choose(5) turns plus and all off and leaves 0.
  exchangeCurrentValue = std::clamp(count, 0, currentNum);
  exchangeValueText->SetText(ToStringExtand::ToStringWithComma(exchangeCurrentValue));
  SetUsable(plusButton, exchangeCurrentValue < currentNum);
  SetUsable(allButton, exchangeCurrentValue < currentNum);
  SetUsable(minusButton, exchangeCurrentValue > 0);
  SetUsable(useButton, exchangeCurrentValue > 0);
  ComputeCurrentResult();
}

void ItemMultiConfirmPopupView::ComputeCurrentResult() {
  resultNumText->SetText(ToStringExtand::ToStringWithComma(currentNum - exchangeCurrentValue));
}

void ItemMultiConfirmPopupView::ItemButtonUse() {
  CurrentScreen::Send<IItemListEventHandler>(
      [this](auto& screen) { screen.OnItemButtonMultiUse(itemMstId, exchangeCurrentValue, this); });
}

}  // namespace Varek::View::Item
