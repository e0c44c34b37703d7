/*
 * Prepares the shops' entrance and leads from there into the single shops. Load fetches user data,
 * purchase counts and the terms of expansion, and a failure in one of these ends the opening; the
 * partner's calls after them may fail. ShowDoors and ShowBadges then work from what was loaded, so
 * they come after it and before Appear. The terms are kept and handed to the expansion screen on a
 * click.
 */
#include "game/controller/shop/ItemShopTopController.h"

#include <algorithm>

#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/shop/ItemShopExpandInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/shop/ItemShopApi.h"
#include "game/util/Awaited.h"
#include "game/view/shop/ItemShopCrystalPartView.h"

namespace Varek::Controller::Shop {

SCENE("ItemShopTop", ItemShopTopController);

using enum ItemShopTopButtonType;

static constexpr TextKey lockText{22763};

Routine ItemShopTopController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  CheckMasterInfo(ItemShopMstModelRepository::GetItemShopMstModelList());
  if (!co_await Load()) co_return;
  ShowDoors();
  ShowBadges();
  co_await Appear();
}

// The partner's part may fail: the badges are then as old as his last answer.
RoutineOf<bool> ItemShopTopController::Load() {
  if (!co_await UserModelRepository::GetUserData(ShowErrors())) co_return false;
  const auto counts = co_await ItemShopCountDataModelRepository::GetItemShopCountDataModelList(ShowErrors());
  if (!counts) co_return false;
  // Kept for ShowBadges, where CanBuy checks each entry against these counts.
  itemShopCountDataModelList = *counts;
  const auto terms = co_await ItemShopApi::GetExpandCardConfig({}, ShowErrors());
  if (!terms) co_return false;
  expandMaxCardInfo = *terms;

  co_await Util::Succeeds(CoinApi::GetProductListFromGameLib);
  // Orders may have been delivered although this fails.
  co_await Util::Finishes(
      [](Util::OnEnd onEnd) { CoinApi::RestoreUncompleteOrder(onEnd, [=](int, const std::string&) { onEnd(); }); });
  // Asked for after the restore, so that the answer can already include what was delivered.
  co_await Util::Succeeds(CoinApi::GetCoinFromGameLib);
  co_return true;
}

// Slots are sold while "ExpandFree" is off. The storage's button needs "Storage" besides: with
// both off, the extension shows and the storage doesn't.
void ItemShopTopController::ShowDoors() {
  const auto isOn = [](const char* content) { return ContentsBlocker::Instance().IsContentAvailable(content); };
  const bool areSlotsSold = !isOn("ExpandFree");
  extensionButton->GetObject().SetActive(areSlotsSold);
  storageButton->GetObject().SetActive(areSlotsSold && isOn("Storage"));
  // Being visible and being open are separate: the button can show while the mini tutorial hasn't
  // released the storage yet.
  storageButton->SetOpen(UserMiniTutorialDataModelRepository::GetMiniTutorialModel().HasStorageReleased());
}

void ItemShopTopController::ShowBadges() {
  using View::Shop::ItemShopCrystalPartView;
  const auto isCampaign = [](const auto& product) {
    return ItemShopCrystalPartView::SaleTypeOf(product) != ItemShopCrystalPartView::SaleType::CampaignNone;
  };
  // The list is tested first, as it may not be there; then there is no campaign badge.
  const bool hasCampaign =
      CoinData::productList && std::ranges::any_of(CoinData::productList->getProducts(), isCampaign);
  itemShopTopView->crystalBuyButton->SetBadge(false, hasCampaign);

  // This is a copy, so the erasing below leaves the repository's list as it is. Entries that are
  // invalid or can't be bought any more mustn't light a badge.
  auto entries = ItemShopMstModelRepository::GetItemShopMstModelList();
  std::erase_if(entries, [this](const ItemShopMstModel& entry) {
    return !entry.IsValid() || !entry.CanBuy(itemShopCountDataModelList);
  });
  itemShopTopView->itemBuyButton->SetBadge(std::ranges::any_of(entries, &ItemShopMstModel::IsNew),
                                           std::ranges::any_of(entries, &ItemShopMstModel::IsLimited));
}

// Crystals and passes share one scene. Without initial data it keeps its default type, which is
// why just the passes hand one over.
void ItemShopTopController::OnTransitionItemShop(ItemShopTopButtonType type) {
  switch (type) {
    case CrystalBuy: return OnTransitionSceneStart(SceneType::ItemShopCrystal);
    case RoyalUserService:
      return OnTransitionSceneStart("ItemShopCrystal",
                                    ItemShopCrystalInitialData{CrystalShopType::royalUserServiceType});
    case ItemBuy: return OnTransitionSceneStart("ItemShopMain", ItemShopMainInitialData{ItemBuy});
    case ExtensionBuy:
    case StorageExtensionBuy:
      // The flag tells the storage's slots from the others; the terms are those from Load, so the
      // target gets them without a new call.
      return OnTransitionSceneStart("ItemShopExpand",
                                    ItemShopExpandInitialData{type == StorageExtensionBuy, expandMaxCardInfo});
    default: Log::Warning("不明のItemShopTopButtonType : {}", NameOf(type));
  }
}

void ItemShopTopController::OnClickLockCautionButton() { ShowMessage(lockText()); }

}  // namespace Varek::Controller::Shop
