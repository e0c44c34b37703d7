/*
 * Opens in two steps, first the balance and then the first page of the log, and appears when both
 * have been answered. Open waits on two flags that the sequence's callbacks set on success and on
 * failure. Later the arrows and the refresh button ask the same sequence, and its answers come
 * back through the same callbacks into the list and the pager.
 */
#include "game/controller/shop/ItemShopCrystalHistoryController.h"

#include "engine/data/Text.h"
#include "game/config/AppUrl.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Controller::Shop {

SCENE("ItemShopCrystalHistory", ItemShopCrystalHistoryController);

Routine ItemShopCrystalHistoryController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  frontParts->ShowPage(0, false);
  contactUsButton->SetUrl(Config::AppUrl::GetContactUsUrl());
  ShowColumnTitles();
  sequence.GetBalance();
  co_await Until([this] { return balanceInitFinished; });
  sequence.LoadFirstPage();
  co_await Until([this] { return getCoinLogInitFinished; });
  co_await Appear();
}

void ItemShopCrystalHistoryController::ShowColumnTitles() {
  // One text holds the four titles, separated by slashes. If it has only two parts, the last two
  // columns stay empty.
  const auto titles = Split(LocalizationManager::Localize(HistoryTitleTML), "/");
  Text* const columns[] = {usageDateTitleText.Get(), purposeTitleText.Get(), paidTitleText.Get(), freeTitleText.Get()};
  for (size_t i = 0; i < std::size(columns); i++) columns[i]->SetText(i < titles.size() ? titles[i] : "");
}

void ItemShopCrystalHistoryController::OnPagerPrevArrowClicked() {
  // There is no page before 0. The other arrow has no such check; whether more follows is passed
  // to the front parts with each page.
  if (onProcess || sequence.PageNo() == 0) return;
  IEventMask::Instance()->Show(MaskType::Api);
  sequence.LoadPrevPage();
}
void ItemShopCrystalHistoryController::OnPagerNextArrowClicked() {
  if (onProcess) return;
  IEventMask::Instance()->Show(MaskType::Api);
  sequence.LoadNextPage();
}

// A page that was fetched before comes from memory; the wait shows that something was done.
Routine ItemShopCrystalHistoryController::Refresh() {
  constexpr double shownWait = 0.5;
  const EventMaskCanvasScope mask(MaskType::Transition);
  sequence.LoadFirstPage();
  co_await Seconds(shownWait);
}

void ItemShopCrystalHistoryController::OnProcessFinished(const Purchase::OnDone& action) {
  // Cleared before the action runs, so the action already finds the screen free.
  onProcess = false;
  action();
}

void ItemShopCrystalHistoryController::OnGetCoinLogFinished(const Purchase::TransactionHistory& history) {
  IEventMask::Instance()->Hide(MaskType::Api);
  if (history.getTransactions().empty())
    frontParts->ShowEmpty();
  else
    frontParts->ShowPage(sequence.PageNo(), history.hasMore());
  view->SetTransactionHistory(history);
  getCoinLogInitFinished = true;
}
void ItemShopCrystalHistoryController::OnGetCoinLogFailure(const Purchase::GameLibErrorModel& error) {
  IEventMask::Instance()->Hide(MaskType::Api);
  Log::Warning("[{}]OnGetCoinLogFailure: {}", error.paymentError.ErrorCode(), error.reason);
  // Lets the arrows work again after a failure, and the flag below lets Open go on without a log.
  onProcess = false;
  getCoinLogInitFinished = true;
}

void ItemShopCrystalHistoryController::OnQueryBalance(const Purchase::Balance& balance) {
  view->SetBalance(balance);
  balanceInitFinished = true;
}
void ItemShopCrystalHistoryController::OnQueryBalanceFailure(const Purchase::GameLibErrorModel& error) {
  IEventMask::Instance()->Hide(MaskType::Api);
  Log::Warning("[{}]OnQueryBalanceFailure: {}", error.paymentError.ErrorCode(), error.reason);
  onProcess = false;
  balanceInitFinished = true;
}

}  // namespace Varek::Controller::Shop
