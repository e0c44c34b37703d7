/*
 * Keeps CoinData in step with what the partner answers through the handler methods of the two
 * sequences. A static call stores its callbacks in the singleton and starts a query; for balance
 * and products the handler then writes CoinData before it tells those who wait. Balance calls
 * queue in two rounds, product calls share one, and each kind of alert call has room for one
 * callback. Restoring orders goes through the unfinished-order handler, the payment library and
 * the order manager instead.
 */
#include "game/net/coin/CoinApi.h"

#include "framework/common/KorvoCoroutine.h"
#include "framework/game_lib/LoginAPI.h"
#include "framework/purchase/PurchaseGameLibManagers.h"
#include "game/event_handler/game_lib_impl/PurchaseGameLibUnfinishedOrderEventHandler.h"
#include "game/model/user/UserModel.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"
#include "partner/Payment.h"

namespace Varek::Net::Http::Coin {

using namespace Purchase;
using HolvetGameLib::Payment;
using UnfinishedOrders = EventHandler::GameLibImpl::PurchaseGameLibUnfinishedOrderEventHandler;

static void WarnOfDuplicate() { Log::Warning("suspect duplicated api call on same time"); }

CoinApi::CoinApi() {
  GameLib::LoginAPI::OnAccountChanged().Add([this] {
    nextAttempt.Stop();
    CoinData::balance.reset();
    CoinData::productList.reset();
    CoinData::ticketStatusList.clear();
  });
}

// An entry is added even when both callbacks are empty, as its presence is what marks a query as
// under way.
bool CoinApi::Callers::Join(OnDone onSuccess, OnDone onFailure) {
  callbacks.emplace_back(std::move(onSuccess), std::move(onFailure));
  return callbacks.size() == 1;
}

// The list is emptied before anyone is told, so a callback that asks again joins a new round and
// not the one being walked. Empty callbacks are skipped.
void CoinApi::Callers::Tell(bool isSuccess) {
  for (const auto& [onSuccess, onFailure] : std::exchange(callbacks, {}))
    if (const OnDone& tell = isSuccess ? onSuccess : onFailure) Protect("CoinApi", tell);
}

// --- Balance

void CoinApi::GetCoinFromGameLib(OnDone onSuccess, OnDone onFailure) {
  CoinApi& api = Instance();
  // If A asks first, A's query starts; B and C, asking before its answer, go to the next round and
  // share one later query.
  const bool isAsking = !api.balanceCallers.IsEmpty();
  Callers& callers = isAsking ? api.nextBalanceCallers : api.balanceCallers;
  callers.Join(std::move(onSuccess), std::move(onFailure));
  if (!isAsking) api.productSequence.GetBalance();
}

void CoinApi::TellBalanceCallers(bool isSuccess) {
  // The next round moves up and its query starts before the answered callers hear. A callback that
  // asks for the balance again then joins the round after, or starts a query if none runs.
  Callers answered = std::exchange(balanceCallers, std::exchange(nextBalanceCallers, {}));
  if (!balanceCallers.IsEmpty()) productSequence.GetBalance();
  answered.Tell(isSuccess);
}

void CoinApi::SetBalance(const Balance& balance) {
  CoinData::balance = balance;
  if (const auto header = View::CommonCanvas::HeaderCanvas::Instance()) header->SetCrystal(balance.getTotal());
}

void CoinApi::OnQueryBalance(const Balance& balance) {
  nextAttempt.Stop();
  backoff.Reset();
  SetBalance(balance);
  TellBalanceCallers(true);
}

void CoinApi::OnQueryBalanceFailure(const GameLibErrorModel& error) {
  Log::Error("CoinApi :: OnQueryBalanceFailure : [{}] : {}", error.paymentError.ErrorCode(), error.reason);
  // One retry waits at a time: TellBalanceCallers below may start another round that fails too
  // before this wait is over. OnQueryBalance stops the retry once a balance arrives.
  if (!nextAttempt.IsRunning())
    nextAttempt = KorvoCoroutine::Process(backoff.Wait(), [this] {
      if (balanceCallers.IsEmpty()) GetCoinFromGameLib();  // an answer under way tells as well
    });
  TellBalanceCallers(false);
}

// Adds to the known balance, or to a default one if none has come. With 100 charged and 50 free, a
// product of 100 in total, 80 of them charged, gives 180 charged, 50 + 100 - 80 = 70 free and 250
// in total.
void CoinApi::AddBought(const Product& product) {
  const Balance before = CoinData::balance.value_or(Balance());
  SetBalance(Balance(Json::Object({{"balance_charge_gem", before.getCharge() + product.getCharge()},
                                   {"balance_free_gem", before.getFree() + product.getTotal() - product.getCharge()},
                                   {"balance_total_gem", before.getTotal() + product.getTotal()}})));
}

void CoinApi::ShowCrystalAndGold() {
  const auto header = View::CommonCanvas::HeaderCanvas::Instance();
  if (const auto user = UserModelRepository::GetOwn(); user && header) header->SetupCrystalAndGold(*user);
}

// --- Products

void CoinApi::GetProductListFromGameLib(OnDone onSuccess, OnDone onFailure) {
  CoinApi& api = Instance();
  if (api.productListCallers.Join(std::move(onSuccess), std::move(onFailure)))
    api.productSequence.GetProductList(GameLibProductType::General);
}

void CoinApi::OnProductsPopulated(const ProductList& productList, const std::vector<Ticket>& ticketStatusList) {
  // The tickets are stored before the other overload tells the callers, who may then read both.
  CoinData::ticketStatusList = ticketStatusList;
  OnProductsPopulated(productList);
}

void CoinApi::OnProductsPopulated(const ProductList& productList) {
  CoinData::productList = productList;
  productListCallers.Tell(true);
}

void CoinApi::OnQueryProductListFailure(const GameLibErrorModel& error) {
  Log::Error("CoinApi :: OnQueryProductListFailure : [{}] : {}", error.paymentError.ErrorCode(), error.reason);
  productListCallers.Tell(false);
}

// --- The alert

void CoinApi::GetPurchaseAlertSetting(OnAnswer<PurchaseAlertSetting> onSuccess) {
  CoinApi& api = Instance();
  // The stored callback doubles as the mark of a waiting call, so success and failure must both
  // clear it, or later calls would be refused.
  if (api.onSuccessAlertSetting) return WarnOfDuplicate();
  api.onSuccessAlertSetting = std::move(onSuccess);
  api.alertSequence.GetPurchaseAlertSetting();
}

void CoinApi::OnQueryPurchaseAlertSetting(const PurchaseAlertSetting& setting) {
  Log::Debug("OnQueryPurchaseAlertSetting: {},  設定額 : {}", setting.AlertPurchase() ? "設定中" : "未設定中",
             setting.ThresholdAmount());
  if (const auto tell = std::exchange(onSuccessAlertSetting, nullptr)) tell(setting);
}

void CoinApi::OnQueryPurchaseAlertSettingFailure(const GameLibErrorModel& error) {
  Log::Warning("[{}]OnQueryPurchaseAlertSettingFailure: {}", error.paymentError.ErrorCode(), error.reason);
  onSuccessAlertSetting = nullptr;
}

void CoinApi::UpdatePurchaseAlertSetting(bool alert, OnDone onSuccess) {
  CoinApi& api = Instance();
  if (api.onSuccessAlertUpdate) return WarnOfDuplicate();
  Log::Debug("alert: {}", alert);
  api.onSuccessAlertUpdate = std::move(onSuccess);
  api.alertSequence.UpdatePurchaseAlertSetting(alert, 0);
}

void CoinApi::OnUpdatePurchaseAlertSetting() {
  Log::Debug("OnUpdatePurchaseAlertSetting");
  if (const auto tell = std::exchange(onSuccessAlertUpdate, nullptr)) tell();
}

void CoinApi::OnUpdatePurchaseAlertSettingFailure(const GameLibErrorModel& error) {
  Log::Warning("[{}]OnUpdatePurchaseAlertSettingFailure: {}", error.paymentError.ErrorCode(), error.reason);
  onSuccessAlertUpdate = nullptr;
}

// --- Unfinished orders

static void RestoreWaitingOrders(const OnDone& onSuccess, const OnFailure& onFailure) {
  const auto succeed = [=] {
    Log::Debug("溜まっていたオーダーを処理しました");
    UnfinishedOrders::Instance()->OnRestoreOrderFinished();
    UnfinishedOrders::Instance()->ForgetWhatOrdersBrought();
    if (onSuccess) onSuccess();
  };
  // onFailure is called without a check, which holds because RestoreUncompleteOrder passes its own
  // wrapper and not the caller's function, which may be empty.
  const auto fail = [=](int code, const std::string& error) {
    UnfinishedOrders::Instance()->OnRestoreRefused(GameLib::GameLibErrorClassification::GetPaymentErrorModel(code));
    onFailure(code, error);
  };
  // When none is left, a restore that overlapped has done the work.
  PurchaseGameLibOrderManager::RestoreOrder(succeed, fail, onSuccess);
}

// The unfinished orders are queried first, the payment library then says whether any wait, and
// only then are they restored; with none waiting, that is success at once. The lambdas capture by
// value, as they may run after this function has returned.
void CoinApi::RestoreUncompleteOrder(OnDone onSuccess, OnFailure onFailure) {
  const auto fail = [=](int code, const std::string& error) {
    Log::Warning("[{}] {}", code, error);
    if (onFailure) onFailure(code, error);
  };
  const auto restore = [=](bool isWaiting) {
    if (isWaiting) return RestoreWaitingOrders(onSuccess, fail);
    Log::Debug("溜まっているオーダーがありません");
    if (onSuccess) onSuccess();
  };
  UnfinishedOrders::Instance()->QueryUnfinishedOrder([=] {
    UnfinishedOrders::Instance()->ForgetWhatOrdersBrought();
    Payment::confirmPurchaseTransaction(restore, fail);
  });
}

}  // namespace Varek::Net::Http::Coin
