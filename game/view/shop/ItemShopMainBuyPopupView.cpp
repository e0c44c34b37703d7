/*
 * Lets the player choose how many of one shop offer to buy and what to pay with. SetData stores
 * the offer, fills the fixed texts and ends in OfferOtherItem, which decides the starting way to
 * pay. From then on a change of payment goes through SetUsePayOtherItem and a change of number
 * through Step; both end in ShowResult, which redraws the cost, the balances and the buttons from
 * currentInputNumber and usePayOtherItem. The other item may be absent, so usePayOtherItem may be
 * true only while OtherItem returns one.
 */
#include "game/view/shop/ItemShopMainBuyPopupView.h"

#include <algorithm>

#include "common/util/DateUtil.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/ViewDefine.h"
#include "game/config/shop/ShopDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/view/common/Copies.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Shop {

PREFAB("Popup/ItemShopMain/ItemShopMainBuyPopup", ItemShopMainBuyPopupView);

static void Show(Text& label, const std::string& text) {
  label.SetText(text);
  label.GetObject().SetActive(!text.empty());
}

// As long as the shop's list says; its last day ends in hours and minutes.
static std::string TimeLeft(DateTime end) {
  // Whole days only: 90,000 seconds give 1 day, while 86,399 give 0 and use the finer text, as
  // does an end that has passed.
  const int days = DateUtil::GetRemainingSecondsLeft(end) / 86'400;
  return days > 0 ? ShopDefine::BuyConfirmationItemShopDayLimitStr(ToStringExtand::ToStringWithComma(days))
                  : DateUtil::CreateDaysLeftText(end, false, "");
}

void ItemShopBuyConfirmationPopupButton::Execute(IItemShopMainEventHandler& controller) {
  // Passes the popup itself, so the controller can work with the choice made in it.
  controller.OnShowItemShopMainBuyConfirmationPopup(GetComponentInParent<ItemShopMainBuyPopupView>());
}

bool ItemShopMainBuyPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  // Everything below reads the stored offer, so it is set before the first helper runs.
  offer = initial->offer;
  itemIconImage->SetSprite(initial->itemIconImageSprite);
  itemNameText->SetText(offer.entry->name);
  itemDescriptionText->SetText(offer.entry->description);
  ShowContents();
  Show(*itemShopNumberLimitText, offer.entry.IsNoLimitCount() ? "" : initial->limitCountStr);
  Show(*itemShopDayLimitText, offer.entry.IsPermanent() ? "" : TimeLeft(offer.entry.ConvertEndTime()));
  ShowPayment();
  OfferOtherItem();
  return true;
}

void ItemShopMainBuyPopupView::ShowContents() {
  bonusScrollRect->GetObject().SetActive(offer.HasSeveralContents());
  if (!offer.HasSeveralContents()) return;
  for (const auto& line : offer.ContentLines())
    AddCopy(Ref<Text>(bonusTextTemplate), bonusScrollRect->Content().Get())->SetText(line);
  // The area grows with the contents up to the threshold and scrolls vertically beyond it. With a
  // threshold of 3, two contents get two lines and no scrolling, five get the height of three and
  // scroll. This assumes one line for each content.
  const int count = static_cast<int>(offer.contents.size()),
            shown = std::min(count, minimumBonusCountForScrollEnabling.Get());
  bonusScrollRect->SetDirections(false, count > shown);
  Transform& area = bonusScrollRect->GetObject().GetTransform();
  area.SetSize(
      {area.Size().x, static_cast<float>(shown) * (bonusHeight + spaceBetweenBonus) + minimumScrollViewHeight});
}

void ItemShopMainBuyPopupView::ShowPayment() {
  Show(*annotationText, offer.IsPaidWithItem() ? ShopDefine::ItemBuyAnnotationStr() : "");
  // Cleared up front because the coin and money cases return early; only an item with a period
  // fills it again.
  Show(*endDateText, "");
  switch (offer.entry.ItemPaymentType()) {
    using enum ItemShopOffer::PaymentType;
    case Coin:
      crystalParts->priceLabelText->SetText(ShopDefine::BuyConfirmationCoinUnderText());
      return crystalParts->priceLabelImage->SetSprite(LocalImageAssetProvider::GetCrystalImage());
    case Money:
      crystalParts->priceLabelText->SetText(ShopDefine::BuyConfirmationMoneyUnderText());
      return crystalParts->priceLabelImage->SetSprite(LocalImageAssetProvider::GetGoldImage());
    case Item: break;
  }
  crystalParts->priceLabelText->SetText(ShopDefine::BuyConfirmationItemUnderText(CurrencyName()));
  // Blank until the item's icon has loaded, and it stays blank if the load yields none.
  crystalParts->priceLabelImage->SetSprite(LocalImageAssetProvider::GetEmptyImage());
  if (!offer.payItem) return;
  Show(*endDateText, SelectablePayItemView::PeriodText(offer.payItem->EndTime()));
  priceIconLoad.Start(this, ItemAssetLoader::LoadItemSprite(offer.payItem->Master(), true),
                      [this](const SpritePtr& icon) {
                        if (icon) crystalParts->priceLabelImage->SetSprite(icon);
                      });
}

std::string ItemShopMainBuyPopupView::CurrencyName() const {
  switch (offer.entry.ItemPaymentType()) {
    using enum ItemShopOffer::PaymentType;
    case Coin: return ShopDefine::LocalizeTextCrystal();
    case Money: return ShopDefine::LocalizeTextGold();
    case Item: break;
  }
  return offer.payItem ? offer.payItem->Name() : "";
}

// Who can pay in one way only has no choice.
void ItemShopMainBuyPopupView::OfferOtherItem() {
  const auto other = OtherItem();
  // With a price of 10, funds of 4 and another item that can pay, the popup starts on the other
  // item. If both can pay it starts on the usual one.
  const bool hasEnough = offer.funds >= Price(), canPayWithOther = other && other->CanUseOtherPayItem(Price());
  otherPayItemView->SetActive(static_cast<bool>(other));
  if (other) otherPayItemView->SetInfo(other->Name(), other->Count(), other->Count(), Price(), other->EndTime());
  const Callback<> choose(this, &ItemShopMainBuyPopupView::OnClickOtherPayCheckButton);
  // The check button gets an action only when both ways work; otherwise there is nothing to
  // switch.
  if (other) otherPayItemView->SetCheckButtonAction(hasEnough && canPayWithOther ? choose : nullptr);
  SetUsePayOtherItem(!hasEnough && canPayWithOther);
}

void ItemShopMainBuyPopupView::SetUsePayOtherItem(bool value) {
  usePayOtherItem = value;
  // The most that can be bought differs between the two ways to pay, so a number chosen for one is
  // not carried over to the other.
  currentInputNumber = 0;
  if (OtherItem()) otherPayItemView->SetUseState(value);
  ShowResult();
}

int ItemShopMainBuyPopupView::MaxBuyableCount() const {
  // Also keeps the division below from dividing by zero; such an offer has no number to choose.
  if (Price() <= 0) return 0;
  // Funds of 250 at a price of 100 allow 2, but only 1 if a single one remains.
  return std::min((usePayOtherItem ? OtherItem()->Count() : offer.funds) / Price(), offer.RemainingCount());
}

void ItemShopMainBuyPopupView::Step(int step) {
  // The inner max keeps the upper bound from falling below 0, which clamp does not allow.
  currentInputNumber = std::clamp(currentInputNumber + step, 0, std::max(MaxBuyableCount(), 0));
  ShowResult();
}

void ItemShopMainBuyPopupView::ShowResult() {
  // Step keeps the number within what the chosen payment covers, so the cost does not exceed it
  // and the remainders below do not turn negative.
  const int cost = Price() * currentInputNumber;
  inputParts->Show(currentInputNumber, currentInputNumber > 0, currentInputNumber < MaxBuyableCount());
  CheckBuyButton(currentInputNumber > 0);
  AmountChange& amount = *crystalParts->amountParts;
  // Funds below the price of a single one show just the amount held, without a change. When the
  // other item pays, the usual balance stays the same on both sides and the cost comes off the
  // item's count instead.
  if (offer.funds >= Price()) {
    amount.Show(offer.funds, usePayOtherItem ? offer.funds : offer.funds - cost);
  } else {
    amount.ShowHeld(offer.funds);
  }
  amount.SetColors(ViewDefine::labelBlack2Color,
                   usePayOtherItem ? ViewDefine::labelBlack2Color : ViewDefine::labelRed2Color);
  if (const auto other = OtherItem())
    otherPayItemView->SetRemainingCount(usePayOtherItem, other->Count() - (usePayOtherItem ? cost : 0));
  confirmationText->SetText(ShopDefine::ItemBuyConfirmationStr(ToStringExtand::ToStringWithComma(cost),
                                                               usePayOtherItem ? OtherItem()->Name() : CurrencyName()));
}

}  // namespace Varek::View::Shop
