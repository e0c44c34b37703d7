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
using Handler = PurchaseGameLibUnfinishedOrderEventHandler;

namespace {

std::shared_ptr<Handler>& TheHandler() {
  static auto& handler = *new std::shared_ptr<Handler>;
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

void Handler::Initialize(Sequence::MessageHandler handleMessage) {
  if (TheHandler()) return;
  TheHandler().reset(new Handler(std::move(handleMessage)));
  GameLib::LoginAPI::OnAccountChanged().Add({TheHandler().get(), &Handler::ForgetAccount});
}

Ptr<Handler> Handler::Instance() { return TheHandler(); }

void Handler::ForgetAccount() {
  skipShowUnfinishedOrder = false;
  paidOrders.clear();
  waitingOrder.reset();
  PendingOrderData::Clear();
}

void Handler::QueryUnfinishedOrder(OnDone callback) { KorvoCoroutine::Process(Query(), std::move(callback)); }

Routine Handler::Query() {
  co_await Until([this] { return !IsProcessing(); });
  sequence.QueryUnfinishedOrder();
  co_await Until([this] { return !IsProcessing(); });
}

void Handler::OnProcessFinished(const OnDone& action) {
  requests--;
  if (action) action();
}

void Handler::OnQueryUnfinishedOrder(const std::vector<Order>& orders) {
  auto pending = orders;
  std::erase_if(pending, std::not_fn(&Order::isPendingOrder));
  waitingOrder = pending.empty() ? std::nullopt : std::optional(pending.front());
  if (std::exchange(skipShowUnfinishedOrder, true)) return;
  PendingOrderData::AddUnFinishedOrders(pending);
  for (const Order& order : pending)
    Log::Debug("unfinish {}:{}:{}", order.getPurchaseId(), order.getProductName(), order.getFormattedPrice());
}

void Handler::OnPendingOrderPurchased(const Order& order) {
  skipShowUnfinishedOrder = false;
  Log::Debug("finish {}:{}:{}", order.getPurchaseId(), order.getFormattedPrice(), order.getProductName());
  std::erase_if(paidOrders, [&](const Order& known) { return known.getPurchaseId() == order.getPurchaseId(); });
  paidOrders.push_back(order);
}

void Handler::OnQueryUnfinishedOrderNothing() {
  skipShowUnfinishedOrder = true;
  Log::Debug("There is no pendingOrder");
  AskWhatBecameOfPaidOrders();
}

void Handler::OnQueryUnfinishedOrderFailure(const GameLibErrorModel& errorModel) {
  requests--;
  LogError(errorModel);
}

void Handler::ForgetWhatOrdersBrought() {
  if (!std::exchange(hasGranted, false)) return;
  Net::Http::Coin::ForgetWhatPassesBring();
  Net::Http::User::UserApi::GetUserData();  // a pass brings places for cards, too
}

void Handler::OnRestoreOrderFinished() {
  Log::Debug("finish pending order restore");
  hasGranted = true;
  for (const Order& order : std::exchange(paidOrders, {})) Announce(order);
}

void Handler::OnRestoreOrderFailure(const GameLibErrorModel& errorModel) {
  requests--;
  LogError(errorModel);
  OnRestoreRefused(errorModel);
}

void Handler::OnRestoreRefused(const GameLibErrorModel& errorModel) {
  if (errorModel.paymentError.ErrorCode() != PaymentError::SUBMIT_EXCEEDED_PURCHASE_COUNT_LIMIT) return;
  PendingOrderData::AddExceededPurchaseCountError(errorModel);
  AskWhatBecameOfPaidOrders();
}

// A restore may have granted an order although its answer was lost, or was the refusal of another one.
void Handler::AskWhatBecameOfPaidOrders() {
  for (const Order& order : std::exchange(paidOrders, {})) {
    requests++;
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
