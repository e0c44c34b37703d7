/*
 * Sells crystals through the real purchase sequences with a scene of two buttons, and gives tests
 * a fixture to drive it. A tap starts a sequence, the sequence reports through the handler
 * methods, and these leave a short word or an error code in heard. The fixture waits until no
 * request is running and then takes that word away. A purchase needs both taps in order, because
 * the first one supplies the order that the second one submits.
 */
#pragma once
#include <gmock/gmock.h>

#include "engine/ui/Button.h"
#include "framework/purchase/PurchaseGameLibOrderSequence.h"
#include "framework/purchase/PurchaseGameLibProductSequence.h"
#include "game/controller/common/BaseController.h"
#include "game/net/coin/CoinApi.h"
#include "standin/Purse.h"
#include "standin/Store.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using namespace Korvo::Purchase;

// Notes what a sequence tells, and how many of its requests seem to be running.
struct Listener : virtual IPurchaseGameLibEventHandler {
  void OnProcessStart() override { busy++; }
  // The action may start a further request, which then raises the count again, so a wait for 0
  // covers the whole chain.
  void OnProcessFinished(const OnDone& action) override {
    busy--;
    action();
  }
  // A failure counts its request down by itself. If a sequence told both this and
  // OnProcessFinished for one request, busy would fall below 0 and the wait in Heard would never
  // end.
  void Fail(const GameLibErrorModel& error) {
    busy--;
    heard = std::to_string(error.paymentError.ErrorCode());
  }

  int busy = 0;
  std::string heard;
};

// The least that sells crystals: one button chooses the wanted product, the other confirms.
class TestShop : public BaseController,
                 public Listener,
                 public IPurchaseGameLibShopProductEventHandler,
                 public IPurchaseGameLibOrderEventHandler {
 public:
  std::string wanted;
  ProductList products;
  std::vector<Ticket> tickets;
  // Filled when the chosen product is ready or has raised an alert; the confirm button submits
  // whatever was stored last.
  Order order;
  PurchaseGameLibProductSequence productSequence{*this};

 private:
  void OnStart() override {
    productSequence.GetProductList(GameLibProductType::Ticket);
    // wanted is read at the tap and not here, so a test can set another product before each
    // choice. The product is built from its id alone.
    chooseButton->onClick.Add(
        [this] { orderSequence.OrderPropriety(Product(Json::Object({{"product_id", wanted}}))); });
    confirmButton->onClick.Add([this] { orderSequence.OrderSubmit(order); });
  }

  void OnProductsPopulated(const ProductList& list, const std::vector<Ticket>& held) override {
    products = list, tickets = held;
  }
  void OnProductsPopulated(const ProductList& list) override { products = list; }
  void OnQueryProductListFailure(const GameLibErrorModel& error) override { Fail(error); }
  void OnQueryBalance(const Balance& balance) override { heard = std::to_string(balance.getTotal()); }
  void OnQueryBalanceFailure(const GameLibErrorModel& error) override { Fail(error); }
  // The order is kept here too, so a test can still confirm after the alert.
  void OnPurchaseAlertLimitation(const Order& ready, const PurchaseAlert&) override { order = ready, heard = "alert"; }
  void OnOrderPurchase(const Order& ready, const Product&, const AgeVerification&) override {
    order = ready, heard = "confirm";
  }
  void OnPurchaseMinorChargeLimitation(const AgeVerification& age) override {
    heard = "limit of group " + std::to_string(age.getGroup());
  }
  void OnOrderProprietyFailure(const GameLibErrorModel& error) override { Fail(error); }
  // The purchase alone doesn't renew the balance on the device, so it is asked for here.
  void OnOrderPurchaseSuccess() override {
    heard = "bought";
    CoinApi::GetCoinFromGameLib();
  }
  void OnOrderPurchasePending() override { heard = "pending"; }
  void OnOrderPurchaseFailure(const GameLibErrorModel& error) override { Fail(error); }

  WIRED(Button, chooseButton);
  WIRED(Button, confirmButton);
  PurchaseGameLibOrderSequence orderSequence{*this};
};

constexpr const char* pouch = "crystals.pouch.1";  // 300 bought and 20 free crystals for $9.99

struct TestShopFixture : PlayFixture {
  static TestShop& Shop() { return *SceneObject::FindFirst<TestShop>(); }

  void OpenShop() {
    Start("TestShop");
    Heard(Shop());
  }
  // How the listener's request ends.
  std::string Heard(Listener& listener) {
    // This also holds when nothing has begun yet, so the request has to be started before the
    // wait.
    WaitUntil("the sequence ends", [&] { return listener.busy == 0; });
    // Empties heard, so that the next wait can't return an old answer.
    return std::exchange(listener.heard, "");
  }
  std::string Choose(const std::string& productId) {
    Shop().wanted = productId;
    Tap("chooseButton");
    return Heard(Shop());
  }
  std::string Confirm() {
    Tap("confirmButton");
    return Heard(Shop());
  }
  // Confirms only a plain "confirm". Anything else, such as "alert", a limit or an error code,
  // ends the attempt and is the answer.
  std::string Buy(const std::string& productId) {
    const std::string answer = Choose(productId);
    return answer == "confirm" ? Confirm() : answer;
  }

  void AtTheStore(Standin::StoreOutcome outcome) {
    OnServer([=](Player& ann) { ann.One<Standin::StoreVisit>().outcome = outcome; });
  }
  // total is written through a reference, so this relies on OnServer having run the function by
  // the time it returns.
  int Gems() {
    int total = 0;
    OnServer([&](Player& ann) { total = GemsOf(ann).Total(); });
    return total;
  }
};

}  // namespace Play
