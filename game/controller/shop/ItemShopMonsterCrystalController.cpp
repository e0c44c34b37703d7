/*
 * Opens the shop for crystals or passes and fills its list. Open first loads the shop's own data,
 * then has productSequence fetch the balance and after it the products. The answers come back
 * through the handlers here, which set balanceInitFinished and productListInitFinished, and Open
 * polls these two before it lets the screen appear. FillList needs the additions that LoadShopData
 * has stored, so that order matters. Where the list can't be had, LeaveWith takes the player to
 * ItemShopTop.
 */
#include "game/controller/shop/ItemShopMonsterCrystalController.h"

#include "game/event_handler/common/GeneralPopupData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/TextKey.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/shop/ShopApi.h"
#include "game/util/Awaited.h"

namespace Varek::Controller::Shop {

SCENE("ItemShopCrystal", ItemShopMonsterCrystalController);

using Net::Http::Shop::ShopApi;

static constexpr TextKey errorText{20785}, signInText{51640}, unreadableAccountText{21001};

void ItemShopMonsterCrystalController::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<InitialData>()) crystalShopType = initial->crystalShopType;
}

// --- Opening

Routine ItemShopMonsterCrystalController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  if (!co_await LoadShopData()) co_return;
  // OnQueryBalanceFailure sets the awaited flag as well, so a failed balance doesn't hold up the
  // products.
  productSequence.GetBalance();
  co_await Until([this] { return balanceInitFinished; });
  productSequence.GetProductList(GameLibProductType::Ticket);
  // The products alone don't end this wait: AskForBalance must succeed too, or the query must fail
  // with COMMON_INTERNAL_CLIENT_ERROR. After other failures the flag stays down, the screen
  // doesn't appear and LeaveWith takes over.
  co_await Until([this] { return productListInitFinished; });
  co_await Appear();
}

template <class Entry>
static std::map<std::string, std::string> ById(const std::vector<Entry>& entries, std::string Entry::* text) {
  std::map<std::string, std::string> texts;
  // When a product has two entries, emplace keeps the first text.
  for (const Entry& entry : entries) texts.emplace(entry.productId, entry.*text);
  return texts;
}

// False means that the call failed and ShowErrors has told the player; Open then has to stop.
RoutineOf<bool> ItemShopMonsterCrystalController::LoadShopData() {
  if (SellsPasses()) {
    const auto answer = co_await ShopApi::GetRoyalUserService(RoyalCheckType::none, {}, ShowErrors());
    if (!answer) co_return false;
    additions.royalUserServiceDataModel = MakePtr<const Model::Shop::RoyalUserServiceDataModel>(*answer);
  } else {
    using namespace Net::Http::Shop;
    const auto answer = co_await ShopApi::GetShopInfo({}, ShowErrors());
    if (!answer) co_return false;
    additions.excludeProductIdList = answer->excludeList;
    additions.productDescriptionDictionary = ById(answer->descriptionList, &ProductDescription::description);
    additions.productIconResourceNameDictionary =
        ById(answer->iconResourceNameList, &IconResourceNameList::iconResourceName);
  }
  itemShopCrystalListView->SetHeaderText(SellsPasses() ? 1 : 0);
  co_return true;
}

// --- The list

void ItemShopMonsterCrystalController::OnProductsPopulated(const ProductList& productList, const std::vector<Ticket>&) {
  // An empty optional sets no limit on the type, whereas the overload below passes on productType.
  FillList(productList, {});
}
void ItemShopMonsterCrystalController::OnProductsPopulated(const ProductList& productList) {
  FillList(productList, productType);
}

void ItemShopMonsterCrystalController::FillList(const ProductList& productList,
                                                std::optional<GameLibProductType> onlyType) {
  itemShopCrystalListView->SetEmptyListText(productList.getProductCount() < 1);
  itemShopCrystalListView->Clear();
  itemShopCrystalListView->SetProductsPopulated(productList, additions, onlyType);
  itemShopCrystalListView->SetButtonParts();
  StartTask(AskForBalance());
}

// Has the coins fetched once more after the list is filled; a failure here ends in leaving the
// screen, even though the products are there.
Routine ItemShopMonsterCrystalController::AskForBalance() {
  if (!co_await Util::Succeeds(CoinApi::GetCoinFromGameLib)) co_return co_await LeaveWith(errorText());
  productListInitFinished = true;
}

// A purchase that is under way ends first, and the player reads what he has bought.
Routine ItemShopMonsterCrystalController::LeaveWith(std::string reason) {
  // All of these must be over at once: the partner's requests, an order with unknown outcome, the
  // purchase task and an open popup.
  co_await Until([this] { return processCount <= 0 && !submittedOrder && !purchase.IsRunning() && !IsOpenPopup(); });
  OnShowPopup(CommonOKPopupName,
              GeneralPopupData{.description = reason, .okAct = Guarded(this, [this] { GoToShopTop(); })});
}

// The way back mustn't lead here again.
void ItemShopMonsterCrystalController::GoToShopTop() {
  processCount = 0;
  // A step back is enough when ItemShopTop is the scene behind; from elsewhere it is opened
  // without an entry in the queue.
  if (GetBackScene() == NameOf(SceneType::ItemShopTop))
    OnTransitionSceneBackStart();
  else
    DoNotAddQueueDataTransitionSceneStart(SceneType::ItemShopTop, {});
}

// Without a list the player still finds the way to his history and to the support.
void ItemShopMonsterCrystalController::OnQueryProductListFailure(const GameLibErrorModel& error) {
  const int code = error.paymentError.ErrorCode();
  Log::Error("ItemShopMonsterCrystalController :: OnQueryProductListFailure");
  Log::Error("[{}] {} : {}", code, error.reason, error.paymentError.ErrorMessage());
  // LeaveWith waits for this count to fall to zero, so it is reset before that task starts.
  processCount = 0;
  if (code != PaymentError::COMMON_INTERNAL_CLIENT_ERROR)
    return void(StartTask(LeaveWith(code == PaymentError::PAYMENT_NOT_PERMITTED ? signInText() : errorText())));
  itemShopCrystalListView->SetEmptyListText(true, unreadableAccountText());
  itemShopCrystalListView->Clear();
  itemShopCrystalListView->SetButtonParts();
  // There is no balance to ask for with an empty list, so the flag is set directly and Open can go
  // on to Appear.
  productListInitFinished = true;
}

void ItemShopMonsterCrystalController::OnQueryBalance(const Balance&) { balanceInitFinished = true; }
void ItemShopMonsterCrystalController::OnQueryBalanceFailure(const GameLibErrorModel& error) {
  Log::Error("ItemShopMonsterCrystalController :: OnQueryBalanceFailure : [{}] : {}", error.paymentError.ErrorCode(),
             error.reason);
  processCount = 0;
  balanceInitFinished = true;
}

}  // namespace Varek::Controller::Shop
