/*
 * Declares a screen that is its own event handler: it hands itself to the coin log sequence, which
 * reports balance, pages and errors back through the overrides. The flags at the end are what
 * links these callbacks to the waiting Open routine and to the arrows.
 */
#pragma once
#include "framework/purchase/PurchaseGameLibCoinLogSequence.h"
#include "game/controller/shop/ShopScreen.h"
#include "game/view/common/button/EventButtons.h"
#include "game/view/shop/ItemShopCrystalHistoryViews.h"

namespace Varek::Controller::Shop {

// The screen "ItemShopCrystalHistory": how many crystals the player has bought and been given, and where they went.
// Without an answer of the partner it opens all the same.
class ItemShopCrystalHistoryController : public ShopScreen,
                                         public Purchase::IPurchaseGameLibShopCoinLogEventHandler,
                                         public IRefreshCoinHistoryEventHandler,
                                         public IPagerEventHandler {
 public:
  // The key of a single text with the titles for date, purpose, paid and free, in this order.
  static constexpr int HistoryTitleTML = 249;

  void OnPagerPrevArrowClicked() override;
  void OnPagerNextArrowClicked() override;
  void OnClickRefreshCoinHistory() override { StartTask(Refresh()); }

  void OnProcessStart() override { onProcess = true; }
  void OnProcessFinished(const Purchase::OnDone& action) override;
  void OnGetCoinLogFinished(const Purchase::TransactionHistory& history) override;
  void OnGetCoinLogFailure(const Purchase::GameLibErrorModel& error) override;
  void OnQueryBalance(const Purchase::Balance& balance) override;
  void OnQueryBalanceFailure(const Purchase::GameLibErrorModel& error) override;

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();
  Routine Refresh();
  void ShowColumnTitles();

  WIRED(Text, titleText);
  WIRED(Text, usageDateTitleText);
  WIRED(Text, purposeTitleText);
  WIRED(Text, paidTitleText);
  WIRED(Text, freeTitleText);
  WIRED(View::Shop::ItemShopCrystalHistoryListView, view);
  WIRED(View::Shop::ItemShopCrystalHistoryFrontPartsView, frontParts);
  WIRED(OpenUrlButton, contactUsButton);

  static constexpr int logCountPerPage = 20;
  // Keeps a reference to this screen and reports to it, so the two belong together for the
  // screen's whole life.
  Purchase::PurchaseGameLibCoinLogSequence sequence{*this, logCountPerPage};
  bool onProcess = false;  // a request is under way
  // Set by the first answer, good or bad, and not reset after that, so they serve the opening
  // only. Refresh doesn't wait for them.
  bool balanceInitFinished = false, getCoinLogInitFinished = false;
};

}  // namespace Varek::Controller::Shop
