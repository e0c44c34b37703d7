/*
 * Fills the popups that ask for a last OK before cards are sold, stored or taken back.
 * CardConfirmPopup::SetData lays out the tiles, fits the height and asks the derived class for its
 * question. The sale popups call it first and go on only if it succeeds, adding the lines of what
 * the sale brings and, in one of them, a warning about the gold limit. OK is passed on to the
 * current screen.
 */
#include "game/view/card_sale/CardConfirmPopups.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/ConfigRepository.h"
#include "game/config/card_sale/CardSaleConfig.h"
#include "game/config/storage/StorageConfig.h"
#include "game/event_handler/card/CardSaleEvents.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ToStringExtand.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::CardSale {

using Card::ShowPart;
using Common::CommonQuestionPopupView;
using Config::CardSaleConfig;

PREFAB("Popup/Sale/CardSaleConfirmPopupParts", CardSaleConfirmParts);
PREFAB("Popup/Sale/CardLockCannotSelectPopupParts", CardLockCannotSelectPopupPartsView);
PREFAB("Popup/Sale/CardInUseDeckCannotSelectPopupParts", CardInUseDeckCannotSelectPopupPartsView);
PREFAB("Popup/Sale/CardNightmareSearcCannotSelectPopupParts", CardNightmareSearchCannotSelectPopupPartsView);
PREFAB("Prefab/Varek/CommonPopup/CardGoldLimitCannotSelectPopupParts", CardGoldLimitCannotSelectPopupPartsView);
PREFAB("Popup/StorageStoreCardSelection/StorageStoreConfirmPopup", StorageStoreConfirmPopupView);
PREFAB("Popup/StorageRestoreCardSelection/StorageRestoreConfirmPopup", StorageRestoreConfirmPopupView);
PREFAB("Popup/StorageSellCardSelection/StorageSellConfirmPopup", StorageSellConfirmPopupView);
PREFAB("Popup/StorageSellCardSelection/StorageHighRarityIncludedPopup", CommonQuestionPopupView);

bool CardConfirmPopup::SetData(const BaseInitialData& data) {
  const auto* picks = data.As<InitData>();
  // An empty pick is refused; the row count below also relies on this, as size() - 1 would wrap
  // round at 0.
  if (!picks || picks->cards.empty()) return false;
  for (const auto& card : picks->cards) {
    const auto tile = Instantiate(cardPartsPrefab, cardPartsGroup.Get());
    tile->GetObject().SetActive(true);
    tile->InitializeCardSaleConfirmation(card);
  }
  // Counts the rows after the first. If a row held 5 cards, 5 would give 0 further rows and 6
  // would give 1.
  const size_t furtherRows = (picks->cards.size() - 1) / CardSaleConfig::CardListPartsItemCount;
  auto& frame = GetObject().GetTransform();
  // The height is added to the present one, and the tiles to those in the group, so this counts on
  // one call per popup.
  frame.SetSizeDelta(frame.SizeDelta() + Vector2{0, rowHeight * static_cast<float>(furtherRows)});
  confirmText->SetText(Question(ViewDefine::ColorText(std::to_string(picks->cards.size()), ViewDefine::BaseRedColor)));
  okButton->SetAction(
      [] { CurrentScreen::Send<ICardPickConfirmEventHandler>([](auto& screen) { screen.OnClickConfirmOkButton(); }); });
  return true;
}

// The parameters are taken by value because the coroutine outlives the call. The icon is checked
// only after the wait, since it may have gone by then.
static Routine LoadIcon(Ref<Image> icon, int itemMstId) {
  const auto sprite = co_await ItemAssetLoader::LoadItemSprite(ItemMstModelRepository::GetByItemMstId(itemMstId));
  if (!icon || !sprite) co_return;
  icon->SetSprite(sprite);
  ShowPart(icon, true);
}

void GiftItemParts::SetGiftItemParts(int giftTypeNum, const std::string& giftNameValueString, int giftValueNum) {
  // A count of 0 is accepted; a negative count or an empty name leaves the line as it was.
  if (giftValueNum < 0 || giftNameValueString.empty()) return Log::Error("{}", Card::noSuchValue);
  ShowPart(goldIcon, giftTypeNum == 0);
  // Stays hidden until LoadIcon has a sprite, so no stale picture shows while it loads.
  ShowPart(itemIcon, false);
  if (giftTypeNum != 0) PopupView::ExecuteCoroutine(LoadIcon(itemIcon, giftTypeNum));
  giftNameValueText->SetText(giftNameValueString);
  giftValueText->SetText(ToStringExtand::ToStringWithComma(giftValueNum));
}

bool StorageSellConfirmPopupView::SetData(const BaseInitialData& data) {
  if (!CardConfirmPopup::SetData(data)) return false;
  // The data can't be null here, since the base method has already accepted the same type.
  SetGiftItem(data.As<InitData>()->giftItemList);
  return true;
}

int GoldFrom(int price) {
  const auto user = UserModelRepository::GetOwn();
  // With a limit of 1000 and 900 in hand, a price of 300 gives 100 and a price of 50 gives 50. At
  // or above the limit it gives 0. The price must not be negative, as clamp needs its lower bound
  // to be no greater than the upper. Without a user the full price comes back.
  return user ? std::clamp(ConfigRepository::Get<UserModel::UserConfig>().moneyLimit - user->money, 0, price) : price;
}

void StorageSellConfirmPopupView::SetGiftItem(const GiftItemList& gifts) {
  size_t shown = 0;
  // Goes from the end of the list to the front and stops when the lines are full. An unknown item
  // or one with no count is passed over and uses up no line.
  for (auto gift = gifts.rbegin(); gift != gifts.rend() && shown < giftItemList.size(); ++gift) {
    const auto [id, count] = *gift;
    if (id == CardSaleConfig::GoldItemIndex) {
      giftItemList[shown++]->SetGiftItemParts(0, CardSaleConfig::GoldItemName(), GoldFrom(count));
    } else if (const auto item = ItemMstModelRepository::GetByItemMstId(id); item && count > 0) {
      giftItemList[shown++]->SetGiftItemParts(id, item->name, count);
    }
  }
  // An odd count leaves the last line alone in its row: with 3 shown, the one at index 2 is
  // shifted.
  if (shown % 2 == 1) {
    auto& last = giftItemList[shown - 1]->GetObject().GetTransform();
    last.SetAnchoredPosition(last.AnchoredPosition() + Vector2{loneGiftShift, 0});
  }
  for (; shown < giftItemList.size(); shown++) ShowPart(giftItemList[shown], false);
}

bool CardSaleConfirmParts::SetData(const BaseInitialData& data) {
  if (!StorageSellConfirmPopupView::SetData(data)) return false;
  const auto user = UserModelRepository::GetOwn();
  // Held in 64 bits so that adding the user's money can't overflow an int. This is the full gain,
  // not the part that GoldFrom would let through.
  const int64_t gain = data.As<InitData>()->giftItemList.at(CardSaleConfig::GoldItemIndex);
  // Reaching the limit exactly is enough: 900 in hand and a gain of 100 warn at a limit of 1000.
  ShowPart(goldLimitText, user && user->money + gain >= ConfigRepository::Get<UserModel::UserConfig>().moneyLimit);
  return true;
}

std::string StorageSellConfirmPopupView::Question(const std::string& count) const {
  return count + LocalizationManager::Localize(21580, "個のアイテムが選択されています。\n売却してもよろしいですか？");
}

std::string StorageStoreConfirmPopupView::Question(const std::string& count) const {
  // The count arrives already wrapped in its colour, so it goes in as text, not as a number.
  return Format(LocalizationManager::LocalizeScript("{0}個のアイテムが選択されています。\n"), count) +
         LocalizationManager::LocalizeScript("倉庫に格納してもよろしいですか？");
}

std::string StorageRestoreConfirmPopupView::Question(const std::string& count) const {
  return StorageConfig::StorageRestoreConfirmText(count);
}

}  // namespace Varek::View::CardSale
