/*
 * Fills the rows of the item shop and hands them to the list view. LoadIcons runs before the list
 * shows and keeps each sprite by itemShopMstId; ShowOffers then stores the offers, and the list
 * asks back through CellSize and CellAt, where SetUI writes one offer into one row. The row keeps
 * that offer, because its buttons read from it, when pressed, what the screen is to open.
 */
#include "game/view/shop/ItemShopPartView.h"

#include <algorithm>

#include "common/util/DateUtil.h"
#include "engine/data/Text.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/ViewDefine.h"
#include "game/config/shop/ShopDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Shop {

void ItemShopBuyPopupButton::Execute(IItemShopMainEventHandler& controller) {
  const auto row = GetComponentInParent<ItemShopPartView>();
  // The popup gets the sprite and the limit text as the row shows them now, so SetUI must have
  // filled the row before a press.
  controller.OnShowItemShopMainBuyPopup(row->ItemShopIconImageSprite(), row->ItemShopMstId(),
                                        row->itemShopNumberLimitStr());
}
void ItemShopCrystalShopTransitionPopupButton::Execute(IItemShopMainEventHandler& controller) {
  const auto row = GetComponentInParent<ItemShopPartView>();
  controller.OnShowCrystalBuyPopup(static_cast<int>(row->PaymentType()), row->PaymentItemModel());
}

void ItemShopPartView::SetUI(const ItemShopOffer& newOffer, const SpritePtr& icon) {
  // Stored before anything else, because SetPrice and SetLimits read the member and not the
  // parameter.
  offer = newOffer;
  const auto& entry = offer.entry;
  itemShopNameText->SetText(entry->name);
  itemShopDescriptionText->SetText(entry->description);
  itemShopIconImage->SetSprite(icon ? icon : LocalImageAssetProvider::GetEmptyImage());
  itemShopSaleBadgeImage->GetObject().SetActive(entry.IsLimited());
  itemShopNewBadgeImage->GetObject().SetActive(!entry.IsLimited() && entry.IsNew());
  SetPrice();
  SetLimits();
  Show(*bonusPartText, offer.HasSeveralContents() ? Join(offer.ContentLines(), "\n") : "");
  announceButton->SetData(entry->announceMstId);
  greyoutForeground->GetObject().SetActive(!offer.StillBuyable());
}

void ItemShopPartView::SetPrice() {
  // Ends a load begun for the row's previous offer, whose late picture would replace this one's
  // icon. LoadIcon stops it too, but crystals and gold return before they get there.
  priceIconLoad.Stop();
  itemShopPriceText->SetText(ToStringExtand::ToStringWithComma(offer.entry->price));
  buyButtonObj->GetObject().SetActive(offer.IsAffordable());
  crystalShopButtonObj->GetObject().SetActive(!offer.IsAffordable());
  switch (PaymentType()) {
    using enum ItemShopOffer::PaymentType;
    case Coin: return priceIconImage->SetSprite(LocalImageAssetProvider::GetCrystalImage());
    case Money: return priceIconImage->SetSprite(LocalImageAssetProvider::GetGoldImage());
    case Item: break;
  }
  // Fills the gap until the item's picture comes, and stays if there is no payItem or the load
  // gives null.
  priceIconImage->SetSprite(LocalImageAssetProvider::GetEmptyImage());
  if (!offer.payItem) return;
  LoadIcon(priceIconLoad, fmt::format("price:{}", offer.entry->payItemId),
           ItemAssetLoader::LoadItemSprite(offer.payItem->Master(), true), [this](const SpritePtr& icon) {
             if (icon) priceIconImage->SetSprite(icon);
           });
}

// A deadline matters only where there is a count.
void ItemShopPartView::SetLimits() {
  const auto& entry = offer.entry;
  const bool isCounted = !entry.IsNoLimitCount();
  const auto& count =
      entry.IsDailyCountLimit() ? ShopDefine::ItemShopDailyCountLimitStr : ShopDefine::ItemShopPeriodCountLimitStr;
  // Show hides a label whose text is empty, so an offer without a count loses both labels.
  Show(*itemShopNumberLimitText, isCounted ? count(offer.RemainingCount()) : "");
  Show(*itemShopDayLimitText, isCounted && !entry.IsPermanent() ? DeadlineText(entry.ConvertEndTime()) : "");
}

std::string ItemShopPartView::DeadlineText(DateTime end) {
  constexpr int minute = 60, hour = 60 * minute, day = 24 * hour;
  // The largest unit that fits is shown, rounded down: 5400 seconds give 1 hour, 90000 give 1 day.
  const int seconds = DateUtil::GetRemainingSecondsLeft(end);
  const auto left = [](int number, const TextKey& unit) {
    return ShopDefine::ItemShopDayLimitStr() + ShopDefine::ItemShopDayLimitBeginStr() +
           ViewDefine::ColorText(std::to_string(number), ViewDefine::labelRedColor) + unit();
  };
  // The clamp keeps a deadline that has passed at 0: -120 seconds would otherwise read as -2
  // minutes.
  if (seconds < hour) return left(std::clamp(seconds / minute, 0, 59), ShopDefine::ItemShopMinuteLimitEndStr);
  if (seconds < day) return left(seconds / hour, ShopDefine::ItemShopHourLimitEndStr);
  return left(seconds / day, ShopDefine::ItemShopDayLimitEndStr);
}

float ItemShopPartView::HeightFor(const ItemShopOffer& of) const {
  // Has to allow for the lines that SetUI puts in bonusPartText. With the default sizes, three
  // lines give 196 + 3 * 27 = 277. It looks at the offer passed in and not at the row's own, so
  // the template can measure a row that isn't made yet.
  return height + (of.HasSeveralContents() ? bonusLineHeight * static_cast<float>(of.ContentLines().size()) : 0);
}

// --- The list

void ItemShopListView::SetBuyItemTitle() {
  SetHeaderText(ShopDefine::ItemShopMainTitleBuyItem());
  SetHeaderFontSize(ShopDefine::ItemShopMainTitleFontSizeBuyItem);
}

// Takes the list by value, since the caller's may be gone when the routine resumes after a load.
// Sprites already held are skipped; one that came back null is asked for again at the next call.
Routine ItemShopListView::LoadIcons(std::vector<ItemShopOffer> list) {
  for (const auto& offer : list) {
    const auto& entry = offer.entry;
    SpritePtr& icon = icons[entry->itemShopMstId];
    if (!icon) icon = co_await ItemAssetLoader::LoadItemSprite(entry->resourceName, entry->assetBundleName);
  }
}

void ItemShopListView::ShowOffers(std::vector<ItemShopOffer> list) {
  // Must be read before the move below replaces the offers. If the last list was empty, the source
  // is simply set again.
  const bool isFirst = offers.empty();
  offers = std::move(list);
  if (isFirst)
    itemShopScrollView->SetSource(this);
  else
    itemShopScrollView->Resize();
}

float ItemShopListView::CellSize(ListView&, int index) {
  return IsLast(index) ? lastRowHeight : rowTemplate->HeightFor(offers[static_cast<size_t>(index)]);
}

Ref<SceneObject> ItemShopListView::CellAt(ListView& list, int index) {
  if (IsLast(index)) return &list.TakeCell<Text>(lastRowTemplate)->GetObject();
  const auto row = list.TakeCell<ItemShopPartView>(rowTemplate);
  const ItemShopOffer& offer = offers[static_cast<size_t>(index)];
  // An offer whose sprite was not loaded gets null here, which SetUI turns into the empty image.
  row->SetUI(offer, icons[offer.entry->itemShopMstId]);
  return &row->GetObject();
}

}  // namespace Varek::View::Shop
