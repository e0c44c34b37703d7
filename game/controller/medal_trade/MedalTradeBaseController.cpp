/*
 * Fills the exchange screens with one row for each entry that fits the screen's Goods. Initialize
 * stores the wanted series in a static field shared by these controllers; Open then awaits the
 * item data, checks the master table and lets SetButtons build the rows. AddRow is the one step
 * that a derived screen replaces, as the card screen does with its own template.
 */
#include "game/controller/medal_trade/MedalTradeBaseController.h"

#include "engine/ui/control/ScrollView.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/item/ItemDataModel.h"
#include "game/model/item/ItemMstModel.h"
#include "game/model/medal_trade/MedalTradeModels.h"
#include "game/net/item/ItemApi.h"
#include "game/view/common/Copies.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::Controller::MedalTrade {

using View::MedalTrade::ItemParts;

static bool HasCards() { return !CardMstModelRepository::GetAll().empty(); }
static bool HasItems() { return !ItemMstModelRepository::GetItemMstModelList().empty(); }

// The base keeps only a reference, so these objects have to outlive the controllers. The table
// isn't looked at here, but when Open calls hasMasters.
constexpr MedalTradeBaseController::Goods MedalTradeCardController::cards{12, true, HasCards};
constexpr MedalTradeBaseController::Goods MedalTradeClothesController::clothes{7, false, HasItems};
constexpr MedalTradeBaseController::Goods MedalTradeItemController::roomItems{6, false, HasItems};
constexpr MedalTradeBaseController::Goods MedalTradeMaterialController::materials{7, false, HasItems};

void MedalTradeBaseController::Initialize(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData1>();
  if (!initial) return Log::Error("No such params");
  medalTradeGroupMstId = initial->id;
}

Routine MedalTradeBaseController::Open() {
  // Comes first because SetButtons reads the number of medals held from the item repository.
  if (!co_await ItemApi::GetItemDataList({}, ShowErrors())) co_return;
  if (goods.hasMasters())
    SetButtons();
  else
    OnTransitionSceneStart(SceneType::Login);
}

void MedalTradeBaseController::SetButtons() {
  constexpr int medal = 3;
  const std::string held =
      std::to_string(ItemDataModelRepository::GetNumData(ItemDataModelRepository::GetByItemMstId(medal)));
  for (const auto& entry : MedalTradeMstModelRepository::GetMedalTradeMstModelList()) {
    if (entry->objectType != goods.presentType) continue;
    // With cards, {12, true}, and series 5, an entry needs objectType 12 and series 5; with
    // roomItems, {6, false}, objectType 6 is enough.
    if (goods.ofSeries && entry->medalTradeSeriesMstId != medalTradeGroupMstId) continue;
    Log::Debug("{}", goods.ofSeries ? fmt::format("{} {}", entry->name, entry->medalTradeSeriesMstId) : entry->name);
    const auto row = AddRow();
    row->SetUI(entry->name, std::to_string(entry->maxTradeCount), held, std::to_string(entry->medalNum));
    row->SetItemMstId(entry->medalTradeMstId);
  }
  mainButtonScrollViewObj->GetObject().SetActive(true);
}

Ref<ItemParts> MedalTradeBaseController::AddRow() {
  return AddCopy(Ref<ItemParts>(rowTemplate), mainButtonScrollViewObj->Content().Get());
}
Ref<ItemParts> MedalTradeCardController::AddRow() {
  // A card's row is returned as ItemParts, so SetButtons fills it like the others.
  return AddCopy(Ref<View::MedalTrade::CardParts>(cardTemplate), mainButtonScrollViewObj->Content().Get());
}

void MedalTradeBaseController::OnShowPopup(const std::string& pagePopupName, Ref<ItemParts> itemParts) {
  OnShowPopup(pagePopupName);
  // Finds the popup just opened, so the call above has to come first.
  const auto popup = GetCurrentPopupView();
  if (!popup) return Log::Warning("ポップアップは見つかりませんでした：{}", pagePopupName);
  popup->GetComponentInChildren<ItemParts>()->SetPopUpUI(*itemParts);
}

}  // namespace Varek::Controller::MedalTrade
