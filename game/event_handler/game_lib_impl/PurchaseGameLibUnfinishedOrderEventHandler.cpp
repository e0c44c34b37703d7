/*
 * Asks for unfinished orders and follows those that get paid. A paid order is held in paidOrders
 * until a restore, or a query about that order, confirms it; Announce then notes it in
 * PendingOrderData and reports its revenue. The counter requests tells what is under way: a start
 * adds one, a finish or failure takes one away, and Query waits for zero both before and after its
 * own run. A change of account drops the orders learned so far.
 */
#include "game/event_handler/game_lib_impl/PurchaseGameLibUnfinishedOrderEventHandler.h"

#include "engine/core/Log.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/game_lib/LoginAPI.h"
#include "game/event_handler/game_lib_impl/PendingOrderData.h"
#include "game/net/coin/BoughtGoods.h"
#include "game/net/user/UserApi.h"
#include "partner/Payment.h"

namespace Varek::EventHandler::GameLibImpl {

using namespace Purchase;

namespace {

// The pointer is allocated once and never freed, so the handler isn't destroyed among the other
// statics at exit.
std::shared_ptr<PurchaseGameLibUnfinishedOrderEventHandler>& TheHandler() {
  static auto& handler = *new std::shared_ptr<PurchaseGameLibUnfinishedOrderEventHandler>;
  return handler;
}

void LogError(const GameLibErrorModel& error) {
  Log::Error("system:{}, code:{}, category:{}, instruction:{}, reason:{}", NameOf(error.system),
             error.paymentError.ErrorCode(), NameOf(error.category), error.instruction, error.reason);
}

void Announce(const Order& order) {
  PendingOrderData::AddFinishedOrder(order.getPurchaseId(), order.getFormattedPrice(), order.getProductName(),
                                     order.getPrice(), order.getCurrencyCode());
  PendingOrderData::SendAdjustEvents();
}

}  // namespace

void PurchaseGameLibUnfinishedOrderEventHandler::Initialize(Sequence::MessageHandler handleMessage) {
  // A second call changes nothing and its message handler is dropped. As the handler is never
  // replaced, the raw pointer given to the account event below stays valid.
  if (TheHandler()) return;
  TheHandler().reset(new PurchaseGameLibUnfinishedOrderEventHandler(std::move(handleMessage)));
  GameLib::LoginAPI::OnAccountChanged().Add(
      {TheHandler().get(), &PurchaseGameLibUnfinishedOrderEventHandler::ForgetAccount});
}

Ptr<PurchaseGameLibUnfinishedOrderEventHandler> PurchaseGameLibUnfinishedOrderEventHandler::Instance() {
  return TheHandler();
}

void PurchaseGameLibUnfinishedOrderEventHandler::ForgetAccount() {
  skipShowUnfinishedOrder = false;
  paidOrders.clear();
  waitingOrder.reset();
  PendingOrderData::Clear();
}

void PurchaseGameLibUnfinishedOrderEventHandler::QueryUnfinishedOrder(OnDone callback) {
  KorvoCoroutine::Process(Query(), std::move(callback));
}

Routine PurchaseGameLibUnfinishedOrderEventHandler::Query() {
  // Lets an earlier run end first; otherwise the wait after the query would also depend on
  // requests that aren't its own.
  co_await Until([this] { return !IsProcessing(); });
  sequence.QueryUnfinishedOrder();
  co_await Until([this] { return !IsProcessing(); });
}

void PurchaseGameLibUnfinishedOrderEventHandler::OnProcessFinished(const OnDone& action) {
  // Lowered before the action runs, so that the action no longer sees this request in
  // IsProcessing.
  requests--;
  if (action) action();
}

void PurchaseGameLibUnfinishedOrderEventHandler::OnQueryUnfinishedOrder(const std::vector<Order>& orders) {
  auto pending = orders;
  std::erase_if(pending, std::not_fn(&Order::isPendingOrder));
  waitingOrder = pending.empty() ? std::nullopt : std::optional(pending.front());
  // Only a list that finds the flag down is noted for the player. The flag then stays up until an
  // order is paid or the account changes, so a second list in between updates just waitingOrder.
  if (std::exchange(skipShowUnfinishedOrder, true)) return;
  PendingOrderData::AddUnFinishedOrders(pending);
  for (const Order& order : pending)
    Log::Debug("unfinish {}:{}:{}", order.getPurchaseId(), order.getProductName(), order.getFormattedPrice());
}

void PurchaseGameLibUnfinishedOrderEventHandler::OnPendingOrderPurchased(const Order& order) {
  skipShowUnfinishedOrder = false;
  Log::Debug("finish {}:{}:{}", order.getPurchaseId(), order.getFormattedPrice(), order.getProductName());
  // An order reported twice replaces its earlier entry, so it is announced once.
  std::erase_if(paidOrders, [&](const Order& known) { return known.getPurchaseId() == order.getPurchaseId(); });
  paidOrders.push_back(order);
}

void PurchaseGameLibUnfinishedOrderEventHandler::OnQueryUnfinishedOrderNothing() {
  skipShowUnfinishedOrder = true;
  Log::Debug("There is no pendingOrder");
  AskWhatBecameOfPaidOrders();
}

void PurchaseGameLibUnfinishedOrderEventHandler::OnQueryUnfinishedOrderFailure(const GameLibErrorModel& errorModel) {
  requests--;
  LogError(errorModel);
}

void PurchaseGameLibUnfinishedOrderEventHandler::ForgetWhatOrdersBrought() {
  // Without a grant since the last call nothing is fetched, so calling this often costs no
  // requests.
  if (!std::exchange(hasGranted, false)) return;
  Net::Http::Coin::ForgetWhatPassesBring();
  Net::Http::User::UserApi::GetUserData();  // a pass brings places for cards, too
}

void PurchaseGameLibUnfinishedOrderEventHandler::OnRestoreOrderFinished() {
  Log::Debug("finish pending order restore");
  hasGranted = true;
  // The restore doesn't say which orders it granted, so all that are known to be paid count as
  // granted.
  for (const Order& order : std::exchange(paidOrders, {})) Announce(order);
}

void PurchaseGameLibUnfinishedOrderEventHandler::OnRestoreOrderFailure(const GameLibErrorModel& errorModel) {
  requests--;
  LogError(errorModel);
  // OnRestoreRefused leaves the counter alone, so that it can also take the refusal of a restore
  // that wasn't counted here.
  OnRestoreRefused(errorModel);
}

void PurchaseGameLibUnfinishedOrderEventHandler::OnRestoreRefused(const GameLibErrorModel& errorModel) {
  // After other errors paidOrders is kept, for a later restore or query to settle.
  if (errorModel.paymentError.ErrorCode() != PaymentError::SUBMIT_EXCEEDED_PURCHASE_COUNT_LIMIT) return;
  PendingOrderData::AddExceededPurchaseCountError(errorModel);
  AskWhatBecameOfPaidOrders();
}

// A restore may have granted an order although its answer was lost, or was the refusal of another one.
void PurchaseGameLibUnfinishedOrderEventHandler::AskWhatBecameOfPaidOrders() {
  for (const Order& order : std::exchange(paidOrders, {})) {
    // Counted one by one: with three paid orders, IsProcessing stays true until the third answer
    // is in.
    requests++;
    // The first lambda copies the order, because the list it comes from is gone after the loop,
    // while the answer may come later.
    HolvetGameLib::Payment::querySubmittedOrder(
        order.getPurchaseId(),
        [=, this](const Order&) {
          hasGranted = true;
          OnProcessFinished([&] { Announce(order); });
        },
        [this](int, const std::string&) { requests--; });
  }
}

}  // namespace Varek::EventHandler::GameLibImpl
