// How ItemShopMonsterCrystalController sells something, from the tap on a product to its crystals.
#include "framework/http/util/ServerTime.h"
#include "game/controller/shop/ItemShopMonsterCrystalController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/game_lib_impl/PendingOrderData.h"
#include "game/event_handler/game_lib_impl/PurchaseGameLibUnfinishedOrderEventHandler.h"
#include "game/global/language/TextKey.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/net/coin/BoughtGoods.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/common/StoreAnswer.h"
#include "game/net/shop/ShopApi.h"
#include "game/util/Awaited.h"
#include "game/util/adjust/VarekAdjust.h"
#include "game/util/notification/NotificationHelper.h"
#include "game/view/shop/ItemShopAgePopups.h"
#include "game/view/shop/ItemShopCrystalPopups.h"
#include "partner/Payment.h"

namespace Varek::Controller::Shop {

using EventHandler::GameLibImpl::PendingOrderData;
using HolvetGameLib::Payment;
using Manager::LocalPush::LocalPushManager;
using Net::Http::Shop::ShopApi;
using UnfinishedOrders = EventHandler::GameLibImpl::PurchaseGameLibUnfinishedOrderEventHandler;
using enum RoyalUserType;

namespace {

constexpr TextKey FAILED_REGIST_AGE{20995}, FAILED_VERIFY_AGE{20996}, CANCEL_ORDER{20997},
    UNSTABLE_NETWORK_TRANCTION{20998}, INVALID_BIRTHDAY{20999}, NOTICE_FOR_SEND_REQUEST{21000}, IS_PURCHASED{22807},
    PENDING_ORDER_CONFIRM_FORMAT{52311}, SUBMIT_CANCELED_MSG{52396}, pendingOrderOpenText{52312}, answerLost{938731};
constexpr int yearsOfAge = 20;

void Warn(const char* event, const GameLibErrorModel& error) {
  Log::Warning("[{}]{}: {}", error.paymentError.ErrorCode(), event, error.reason);
}

// The text for a failed order. Two codes share the text about the network, a purchase that waits
// for the family's consent gets a notice, and a code without a case of its own is shown inside the
// general text.
std::string ReasonOf(const GameLibErrorModel& error) {
  switch (const int code = error.paymentError.ErrorCode()) {
    case PaymentError::SUBMIT_FAMILY_DEFFERED: return NOTICE_FOR_SEND_REQUEST();
    case PaymentError::SUBMIT_CANCELED: return SUBMIT_CANCELED_MSG();
    case PaymentError::SUBMIT_STORE_TRANSACTION_FAILED:
    case PaymentError::COMMON_INTERNAL_CLIENT_ERROR: return UNSTABLE_NETWORK_TRANCTION();
    default: return CANCEL_ORDER(code);
  }
}

}  // namespace

// Counts down before it runs the action, so an action that looks at processCount no longer finds
// this process in it.
void ItemShopMonsterCrystalController::OnProcessFinished(const OnDone& action) {
  processCount--;
  action();
}
// Counter and mask go together. An answer that ends the request has to come through here, or
// OnClickProduct would go on refusing taps while processCount is above zero.
void ItemShopMonsterCrystalController::EndRequest() {
  processCount = 0;
  IEventMask::Instance()->Hide(MaskType::Api);
}

// --- The order

void ItemShopMonsterCrystalController::OnClickProduct(const Product& product) {
  // A tap counts only when no request is open and no purchase routine runs. The routine has its
  // own check because it also covers times when the counter is zero, such as while the question
  // closes.
  if (processCount > 0 || purchase.IsRunning()) return;
  processCount = 0;
  purchaseConfirmProduct = product;
  // Without this the order of an earlier product could still be there, and Confirm would offer it
  // together with the new product.
  order.reset();
  IEventMask::Instance()->Show(MaskType::Api);
  orderSequence.OrderPropriety(product);
}

void ItemShopMonsterCrystalController::OnOrderPurchase(const Order& newOrder, const Product& product,
                                                       const AgeVerification&) {
  purchaseConfirmProduct = product;
  Offer(newOrder, false);
}
// No product comes with this answer, so the one kept at the tap stays in use.
void ItemShopMonsterCrystalController::OnPurchaseAlertLimitation(const Order& newOrder, const PurchaseAlert& alert) {
  Offer(newOrder, alert.DisplayAlert());
}

// Both answers that bring an order meet here. The order is stored before a popup opens because
// Confirm reads it, either at once or after the player has accepted the alert.
void ItemShopMonsterCrystalController::Offer(const Order& newOrder, bool isAlerted) {
  EndRequest();
  order = newOrder;
  if (isAlerted)
    OnShowPopup("ItemShopAgeLimitAlertPopUpParts");
  else
    Confirm();
}

void ItemShopMonsterCrystalController::OnPurchaseMinorChargeLimitation(const AgeVerification& age) {
  EndRequest();
  OnShowPopup("ItemShopAgeLimitNotificationPopUpParts",
              ItemShopAgeLimitNotificationPopUpPartsView::InitialData{age.getGroup()});
}

// Only an unfinished pending order is explained to the player here; other codes end with the
// warning in the log.
void ItemShopMonsterCrystalController::OnOrderProprietyFailure(const GameLibErrorModel& error) {
  Warn("OnOrderProprietyFailure", error);
  EndRequest();
  if (error.paymentError.ErrorCode() == PaymentError::QUERY_ORDER_EXIST_UNFINISHED_PENDING_ORDER)
    StartTask(TellOfPendingOrder());
}

Routine ItemShopMonsterCrystalController::TellOfPendingOrder() {
  {
    // The inner block takes the mask away before the message opens. The query has to end first, as
    // WaitingOrder is read from what it found.
    const EventMaskCanvasScope mask(MaskType::Api);
    co_await Util::Finishes([](Util::OnEnd onEnd) { UnfinishedOrders::Instance()->QueryUnfinishedOrder(onEnd); });
  }
  PendingOrderData::FlushUnfinishedOrders();  // home needn't tell it again
  const auto order = UnfinishedOrders::Instance()->WaitingOrder();
  ShowMessage(
      pendingOrderOpenText(order ? "\n" + order->getProductName() + "\n" + order->getFormattedPrice() + "\n" : ""));
}

// --- The question

void ItemShopMonsterCrystalController::Confirm() {
  // Reached from Offer and from the OK buttons of both age popups, so product and order are
  // checked here and not by the callers.
  if (!purchaseConfirmProduct || !order) return;
  const auto& icons = additions.productIconResourceNameDictionary;
  const auto icon = icons.find(purchaseConfirmProduct->getProductId());
  OnShowPopup("ItemShopCrystalConfirm", ItemShopCrystalConfirmView::InitData{
                                            .product = *purchaseConfirmProduct,
                                            .royalUserServiceDataModel = additions.royalUserServiceDataModel,
                                            .productIconResourceString = icon == icons.end() ? "" : icon->second});
}

// After the month's limit there is no order, and it ends here.
void ItemShopMonsterCrystalController::OnParentalConsentOkButton(Ref<PopupView> popupView) {
  OnHidePopup(popupView, {this, &ItemShopMonsterCrystalController::Confirm});
}
void ItemShopMonsterCrystalController::OnOverPurchaseAlertOkButton(bool, Ref<PopupView> popupView) {
  OnHidePopup(popupView, {this, &ItemShopMonsterCrystalController::Confirm});
}

void ItemShopMonsterCrystalController::OnPurchaseConfirmOkButton(Ref<PopupView> popupView) {
  // A second tap on OK while the routine runs is ignored, so one question can't submit twice.
  if (!purchase.IsRunning()) purchase = StartTask(Purchase(popupView));
}

// Closes the question, asks the server about passes if this shop sells them, and only then
// submits. It runs under the handle in purchase, which keeps other taps out until it ends.
Routine ItemShopMonsterCrystalController::Purchase(Ref<PopupView> question) {
  co_await Util::Finishes([&](Util::OnEnd onEnd) { OnHidePopup(question, onEnd); });
  // Checked after the wait, because the popup takes time to close and the steps below read the
  // order without a check of their own.
  if (!order) co_return;
  if (SellsPasses()) {
    // Three outcomes: with no answer the purchase stops without a further message, as ShowErrors
    // went along with the request; true means the pass is held already and is not sold again;
    // false lets the order go on.
    const auto isHeld = co_await HoldsOrderedPass();
    if (!isHeld) co_return;
    if (*isHeld) co_return ShowMessage(IS_PURCHASED());
  }
  // This mask outlives the routine. It stays until an answer to the submitted order leads to
  // EndRequest.
  IEventMask::Instance()->Show(MaskType::Api);
  OnPurchaseConfirm();
}

void ItemShopMonsterCrystalController::OnPurchaseConfirm() {
  processCount = 0;
  if (!order) return;
  // Moving the order out empties it, so the same order can't be submitted again. The copy in
  // submittedOrder lets OnOrderPurchaseFailure find out later whether it was paid.
  submittedOrder = std::exchange(order, {});
  orderSequence.OrderSubmit(*submittedOrder);
}

// --- Passes

// None when the server can't be asked.
RoutineOf<std::optional<bool>> ItemShopMonsterCrystalController::HoldsOrderedPass() {
  // The model at hand only tells which pass the product is. Whether it is held is read below from
  // the fresh answer, which also replaces that model.
  const RoyalUserType type = additions.royalUserServiceDataModel->GetRoyalUserType(order->getProductId());
  const auto answer = co_await ShopApi::GetRoyalUserService(RoyalCheckType::beforePurchase, {}, ShowErrors());
  if (!answer) co_return std::nullopt;
  const auto passes = MakePtr<const Model::Shop::RoyalUserServiceDataModel>(*answer);
  additions.royalUserServiceDataModel = passes;
  TakeOver(*answer);
  // Any held pass renews the product list, even if it isn't the ordered one. With First held and
  // Second ordered, the list is fetched again and the result is still false.
  const bool holdsAny = answer->isRoyalUser || answer->isRoyalUser2 || answer->isRoyalUser4 || answer->isGoldRoyalUser;
  if (holdsAny) productSequence.GetProductList(productType);
  co_return type == Gold ? passes->IsGoldRoyalUser() : passes->EnabledRoyalUserService(type);
}

// For the reminders of their ends, and for the card slots of the gold pass, which includes the first one.
void ItemShopMonsterCrystalController::TakeOver(const RoyalUserServiceRes& passes) {
  // User data is stored only if the answer carries it; the flags below are set either way.
  if (passes.userData) StoreAnswer(*passes.userData, tablesOf<Data::User::UserDataRecord>);
  NotificationHelper::IsGoldRoyalUser = passes.isGoldRoyalUser;
  NotificationHelper::IsRoyalUser = passes.isRoyalUser;
  NotificationHelper::IsRoyalMashoUser = passes.isRoyalUser2;
  NotificationHelper::IsRoyalMasho2User = passes.isRoyalUser4;
  auto& reminders = LocalPushManager::Instance();
  // Gold takes the place of First: if both flags are set, one reminder is made for Gold with
  // goldValidTime and none for First. Second and Fourth don't depend on it.
  for (const auto& [type, isHeld, end] : {std::tuple{Gold, passes.isGoldRoyalUser, passes.goldValidTime},
                                          {First, passes.isRoyalUser && !passes.isGoldRoyalUser, passes.validTime},
                                          {Second, passes.isRoyalUser2, passes.validTime2},
                                          {Fourth, passes.isRoyalUser4, passes.validTime4}})
    if (isHeld) reminders.StartTask(reminders.UpdateRoyalUserServiceFinishLocalNotification(type, end));
}

// --- What became of it

void ItemShopMonsterCrystalController::OnOrderPurchaseSuccess() {
  // The order is settled, so a failure reported after this has nothing left to ask about.
  submittedOrder.reset();
  Net::Http::Coin::ForgetWhatPassesBring();
  // List and result run side by side. Only the result is held in purchase, so a new tap waits for
  // the result but not for the list.
  StartTask(RefreshList());
  purchase = StartTask(ShowWhatWasBought());
}

Routine ItemShopMonsterCrystalController::ShowWhatWasBought() {
  const EventMaskCanvasScope mask(MaskType::Scene);  // the new list's call takes the other one away
  // A copy taken before the first wait, so the result speaks of this product throughout.
  const Product product = *purchaseConfirmProduct;
  VarekAdjust::OnOrderPurchase(product.getPrice(), product.getCurrencyCode());
  // If the balance can't be fetched, the product's crystals are added to the one at hand instead,
  // so the purchase still shows.
  if (!co_await Util::Succeeds(CoinApi::GetCoinFromGameLib)) CoinApi::AddBought(product);
  const int after = CoinData::balance ? CoinData::balance->getTotal() : 0;
  // The first number is the balance before the purchase, worked out backwards: 1200 now and 200
  // bought gives 1000. An unknown or zero balance shows 0 for both, as the subtraction would go
  // below zero.
  OnShowPopup("ItemShopCrystalResult",
              ItemShopCrystalResultView::InitialData{after == 0 ? 0 : after - product.getTotal(), after});
  EndRequest();
}

// The passes are taken over before the shop's data and the products are loaded. A step that fails
// ends the routine, and the later ones are not asked for.
Routine ItemShopMonsterCrystalController::RefreshList() {
  if (SellsPasses()) {
    const auto passes = co_await ShopApi::GetRoyalUserService(RoyalCheckType::afterPurchase, {}, ShowErrors());
    if (!passes) co_return;
    TakeOver(*passes);
  }
  if (co_await LoadShopData()) productSequence.GetProductList(productType);
}

// Also called by FindOutWhatWasPaid when the submitted order turns out to be waiting. It names the
// product kept since the tap, as the callback brings none.
void ItemShopMonsterCrystalController::OnOrderPurchasePending() {
  submittedOrder.reset();
  EndRequest();
  ShowMessage(
      PENDING_ORDER_CONFIRM_FORMAT(purchaseConfirmProduct->getName(), purchaseConfirmProduct->getFormattedPrice()));
}

void ItemShopMonsterCrystalController::OnOrderPurchaseFailure(const GameLibErrorModel& error) {
  Warn("OnOrderPurchaseFailure", error);
  EndRequest();
  const int code = error.paymentError.ErrorCode();
  // With these two codes nothing was charged, so the reason is shown at once. Any other code, such
  // as a network error, leads to the question of what was paid, provided an order was submitted.
  const bool isUnpaid = code == PaymentError::SUBMIT_CANCELED || code == PaymentError::SUBMIT_FAMILY_DEFFERED;
  if (submittedOrder && !isUnpaid) return void(purchase = StartTask(FindOutWhatWasPaid(error)));
  submittedOrder.reset();
  ShowMessage(ReasonOf(error));
}

// The order may be charged although an answer was lost or a refusal. It is then granted now, before the player can pay
// again. If nobody can tell he reads where to look, and the shop's top has it granted.
Routine ItemShopMonsterCrystalController::FindOutWhatWasPaid(GameLibErrorModel error) {
  // The id is copied because the callbacks run later. The unfinished orders are queried first and
  // the submitted one is asked for by id after that; only an answer with an order counts as
  // success.
  const auto ask = [id = submittedOrder->getPurchaseId()](Util::OnEnd onSuccess, Util::OnEnd onFailure) {
    UnfinishedOrders::Instance()->QueryUnfinishedOrder([=] {
      Payment::querySubmittedOrder(
          id, [=](const Order&) { onSuccess(); }, [=](int, const std::string&) { onFailure(); });
    });
  };
  bool isGranted = false;
  {
    const EventMaskCanvasScope mask(MaskType::Api);
    isGranted = co_await Util::Succeeds(ask);
  }
  if (isGranted) co_return OnOrderPurchaseSuccess();
  // The ids are compared because the waiting order may be a different one, which says nothing
  // about this purchase.
  const auto& waiting = UnfinishedOrders::Instance()->WaitingOrder();
  if (waiting && waiting->getPurchaseId() == submittedOrder->getPurchaseId()) co_return OnOrderPurchasePending();
  submittedOrder.reset();
  const int code = error.paymentError.ErrorCode();
  // With these codes the answer was lost or unreadable, so the outcome is unknown and the player
  // leaves with a text about it. Other codes are a refusal with a reason to show.
  if (code == PaymentError::COMMON_NETWORK_ERROR || code == PaymentError::JSON_PARSE_ERROR)
    StartTask(LeaveWith(answerLost()));
  else
    ShowMessage(ReasonOf(error));
}

// --- The player's age. No store asks for it at present.

void ItemShopMonsterCrystalController::OnOrderFailureByUnregisteredAge(const OnDone& proceed) {
  Log::Warning("OnOrderFailureByUnregisteredAge");
  EndRequest();
  // Kept until the age is registered; OnRegisterAgeFinished then goes on with the interrupted
  // order.
  onProceed = proceed;
  OnShowPopup("ItemShopAgeInputPopUpParts");
}

// Fills up with zeros on the left: "7" with length 2 becomes "07". The min keeps the unsigned
// subtraction from wrapping, so a longer text comes back unchanged.
static std::string Padded(const std::string& number, size_t length) {
  return std::string(length - std::min(length, number.size()), '0') + number;
}

void ItemShopMonsterCrystalController::OnBirthdayInputOk(const std::string& year, const std::string& month,
                                                         const std::string& date, Ref<PopupView> popupView) {
  const auto birthday = DateTime::Parse(Padded(year, 4) + Padded(month, 2) + Padded(date, 2), "yyyyMMdd");
  // Input that isn't a date and a day in the future get the same message, and the input popup
  // stays open for another try.
  if (!birthday || *birthday > ServerTime::Now()) return ShowMessage(INVALID_BIRTHDAY());
  // Someone whose twentieth birthday is still ahead is a minor; the comparison includes the very
  // moment that AddYears gives.
  const bool isMinor = birthday->AddYears(yearsOfAge) >= ServerTime::Now();
  OnHidePopup(popupView, Guarded(this, [=, this] {
                OnShowPopup("ItemShopAgeConfirmationPopUpParts",
                            ItemShopAgeConfirmationPopUpPartsView::InitialData{*birthday, isMinor});
              }));
}

// The popup stays until he is registered, as that may fail.
void ItemShopMonsterCrystalController::OnBirthdayConfirmOkButton(DateTime birthday, bool isMinor,
                                                                 Ref<PopupView> popupView) {
  IEventMask::Instance()->Show(MaskType::Api);
  // OnRegisterAgeFinished is called without a popup, so the one to close is remembered here.
  ageConfirmation = popupView;
  ageSequence.RegisterAge(isMinor, birthday.ToString("yyyy-MM-dd"));
}

void ItemShopMonsterCrystalController::OnRegisterAgeFinished() {
  IEventMask::Instance()->Hide(MaskType::Api);
  // The exchange empties onProceed, so the order goes on once only, and not before the popup is
  // hidden.
  OnHidePopup(ageConfirmation, std::exchange(onProceed, {}));
}
// onProceed is left in place, so a second try from the same popup can still continue the order.
void ItemShopMonsterCrystalController::OnRegisterAgeFailure(const GameLibErrorModel& error) {
  Warn("OnRegisterAgeFailure", error);
  EndRequest();
  ShowMessage(FAILED_REGIST_AGE());
}
void ItemShopMonsterCrystalController::OnVerifyAgeFailure(const GameLibErrorModel& error) {
  Log::Warning("[{}]OnVerifyAgeFailure", error.paymentError.ErrorCode());
  EndRequest();
  ShowMessage(FAILED_VERIFY_AGE());
}

}  // namespace Varek::Controller::Shop
