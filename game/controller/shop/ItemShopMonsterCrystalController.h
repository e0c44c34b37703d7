#pragma once
#include "framework/purchase/PurchaseGameLibAgeSequence.h"
#include "framework/purchase/PurchaseGameLibOrderSequence.h"
#include "framework/purchase/PurchaseGameLibProductSequence.h"
#include "game/controller/shop/ShopScreen.h"
#include "game/net/shop/ShopRecords.h"
#include "game/view/shop/ItemShopCrystalListView.h"

namespace Varek::Controller::Shop {

using namespace Purchase;
using Model::Shop::RoyalCheckType;
using Model::Shop::RoyalUserType;
using Net::Http::Shop::RoyalUserServiceRes;

// The screen "ItemShopCrystal": crystals or passes for money. A purchase goes through these steps, each of which the
// player sees as a popup or a mask:
//
//   OnClickProduct        the partner says whether he may, and makes an order
//   Confirm               a question, sometimes after a notice
//   Purchase              a pass that he holds already isn't bought again; the store's window; the grant
//   ShowWhatWasBought     the crystals before and after, and the list anew
class ItemShopMonsterCrystalController : public ShopScreen,
                                         public IItemShopCrystalEventHandler,
                                         public IPurchaseGameLibAgeEventHandler,
                                         public IPurchaseGameLibShopProductEventHandler,
                                         public IPurchaseGameLibOrderEventHandler {
 public:
  using InitialData = ItemShopCrystalInitialData;

  void Initialize(const BaseInitialData& data) override;

  // --- What the views tell
  void OnBirthdayInputOk(const std::string& year, const std::string& month, const std::string& date,
                         Ref<PopupView> popupView) override;
  void OnBirthdayConfirmOkButton(DateTime birthday, bool isMinor, Ref<PopupView> popupView) override;
  void OnPurchaseConfirmOkButton(Ref<PopupView> popupView) override;
  void OnParentalConsentOkButton(Ref<PopupView> popupView) override;
  void OnOverPurchaseAlertOkButton(bool check, Ref<PopupView> popupView) override;
  void OnClickProduct(const Product& product) override;

  // --- What the partner says
  void OnProcessStart() override { processCount++; }
  void OnProcessFinished(const OnDone& action) override;
  void OnRegisterAgeFinished() override;
  void OnRegisterAgeFailure(const GameLibErrorModel& error) override;
  void OnVerifyAgeFinished(const AgeVerification&) override {}
  void OnVerifyAgeFailure(const GameLibErrorModel& error) override;
  void OnProductsPopulated(const ProductList& productList, const std::vector<Ticket>& ticketStatusList) override;
  void OnProductsPopulated(const ProductList& productList) override;
  void OnQueryProductListFailure(const GameLibErrorModel& error) override;
  void OnQueryBalance(const Balance& balance) override;
  void OnQueryBalanceFailure(const GameLibErrorModel& error) override;
  void OnPurchaseAlertLimitation(const Order& order, const PurchaseAlert& alert) override;
  void OnOrderPurchase(const Order& order, const Product& product, const AgeVerification& ageVerification) override;
  void OnPurchaseMinorChargeLimitation(const AgeVerification& ageVerification) override;
  void OnOrderProprietyFailure(const GameLibErrorModel& error) override;
  void OnOrderPurchaseSuccess() override;
  void OnOrderPurchasePending() override;
  void OnOrderPurchaseFailure(const GameLibErrorModel& error) override;
  void OnOrderFailureByUnregisteredAge(const OnDone& proceed) override;
  void SetOrderProduct(const Product& product) override { purchaseConfirmProduct = product; }
  void OnPurchaseConfirm() override;

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  bool SellsPasses() const { return crystalShopType == CrystalShopType::royalUserServiceType; }
  Routine Open();
  RoutineOf<bool> LoadShopData();
  void FillList(const ProductList& productList, std::optional<GameLibProductType> onlyType);
  Routine AskForBalance();
  Routine LeaveWith(std::string reason);
  void GoToShopTop();

  void EndRequest();
  void Offer(const Order& newOrder, bool isAlerted);
  void Confirm();
  Routine Purchase(Ref<PopupView> question);
  RoutineOf<std::optional<bool>> HoldsOrderedPass();
  static void TakeOver(const RoyalUserServiceRes& passes);
  Routine FindOutWhatWasPaid(GameLibErrorModel error);
  Routine ShowWhatWasBought();
  Routine RefreshList();
  Routine TellOfPendingOrder();

  WIRED(View::Shop::ItemShopCrystalListView, itemShopCrystalListView);
  AUTHORED(GameLibProductType, productType, GameLibProductType::Ticket);

  CrystalShopType crystalShopType{};
  View::Shop::ItemShopCrystalListView::Additions additions;
  bool balanceInitFinished = false, productListInitFinished = false;

  int processCount = 0;  // the partner's requests that are under way; a product can be chosen while there are none
  std::optional<Product> purchaseConfirmProduct;
  std::optional<Order> order;  // of that product, until it is submitted
  TaskHandle purchase;
  std::optional<Order> submittedOrder;  // until its outcome is known
  OnDone onProceed;
  Ref<PopupView> ageConfirmation;

  PurchaseGameLibAgeSequence ageSequence{*this};
  PurchaseGameLibProductSequence productSequence{*this};
  PurchaseGameLibOrderSequence orderSequence{*this};
};

}  // namespace Varek::Controller::Shop
