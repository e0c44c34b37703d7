#pragma once
#include "framework/common/KorvoSingleton.h"
#include "framework/purchase/PurchaseGameLibAlertSequence.h"
#include "framework/purchase/PurchaseGameLibProductSequence.h"
#include "framework/services/ServiceCall.h"
#include "game/data/coin/CoinData.h"

namespace Varek::Net::Http::Coin {

// The player's crystals, which the partner keeps, for every screen but the one that sells them. After a call that has
// changed them:
//
//   CoinApi::GetCoinFromGameLib(Guarded(this, [this] { ShowResult(); }));
//
// Nothing here shows a mask or a popup, and any callback may be left out. Main thread only.
class CoinApi final : public KorvoSingleton<CoinApi>,
                      Purchase::IPurchaseGameLibShopProductEventHandler,
                      Purchase::IPurchaseGameLibAlertEventHandler {
 public:
  using OnDone = Purchase::OnDone;

  // These bring CoinData up to date, and the first the header too. Who asks for the balance while an answer is under
  // way gets the next one, as that may be from before a purchase; the list of products is shared by all who wait. A
  // balance that didn't come is asked for again until one does.
  static void GetCoinFromGameLib(OnDone onSuccess = {}, OnDone onFailure = {});
  static void GetProductListFromGameLib(OnDone onSuccess = {}, OnDone onFailure = {});

  // The header's figures as the player's own row has them. Does nothing before there is a header or a row.
  static void ShowCrystalAndGold();

  // Their failures are only logged, and so is a call that is refused because the last one of its kind still waits.
  static void GetPurchaseAlertSetting(Purchase::OnAnswer<Purchase::PurchaseAlertSetting> onSuccess);
  static void UpdatePurchaseAlertSetting(bool alert, OnDone onSuccess = {});

  // What was bought counts, though the balance can't be asked for.
  static void AddBought(const Purchase::Product& product);

  // Has the partner grant what the store has charged. The new balance is for the caller to ask for.
  static void RestoreUncompleteOrder(OnDone onSuccess, Purchase::OnFailure onFailure = {});

 private:
  friend KorvoSingleton;
  CoinApi();

  // Those who wait for one answer.
  class Callers {
   public:
    bool Join(OnDone onSuccess, OnDone onFailure);  // true for the first
    bool IsEmpty() const { return callbacks.empty(); }
    void Tell(bool isSuccess);

   private:
    std::vector<std::pair<OnDone, OnDone>> callbacks;
  };

  static void SetBalance(const Purchase::Balance& balance);
  void TellBalanceCallers(bool isSuccess);

  void OnProcessStart() override {}
  void OnProcessFinished(const OnDone& action) override { action(); }
  void OnProductsPopulated(const Purchase::ProductList& productList,
                           const std::vector<Purchase::Ticket>& ticketStatusList) override;
  void OnProductsPopulated(const Purchase::ProductList& productList) override;
  void OnQueryProductListFailure(const Purchase::GameLibErrorModel& error) override;
  void OnQueryBalance(const Purchase::Balance& balance) override;
  void OnQueryBalanceFailure(const Purchase::GameLibErrorModel& error) override;
  void OnQueryPurchaseAlertSetting(const Purchase::PurchaseAlertSetting& setting) override;
  void OnQueryPurchaseAlertSettingFailure(const Purchase::GameLibErrorModel& error) override;
  void OnUpdatePurchaseAlertSetting() override;
  void OnUpdatePurchaseAlertSettingFailure(const Purchase::GameLibErrorModel& error) override;

  Purchase::PurchaseGameLibProductSequence productSequence{*this};
  Purchase::PurchaseGameLibAlertSequence alertSequence{*this};
  Korvo::Backoff backoff{30};
  TaskHandle nextAttempt;  // to learn the balance
  Callers balanceCallers, nextBalanceCallers, productListCallers;
  Purchase::OnAnswer<Purchase::PurchaseAlertSetting> onSuccessAlertSetting;
  OnDone onSuccessAlertUpdate;
};

}  // namespace Varek::Net::Http::Coin

namespace Varek {
using Data::Coin::CoinData;
using Net::Http::Coin::CoinApi;
}  // namespace Varek
